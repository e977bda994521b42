/*
 * Turns the vehicle's rotation and collisions into values that the bodies in the seats can follow.
 * The vehicle hands in an angular direction or a force; updateSeatsStates lets the angular one
 * fade and copies it to the taken seats, while a collision is written to them at once. Both need a
 * driver and their own switch, and both leave out passengers in first person.
 */
namespace Qorvel;

/// <summary>Bodies follow what the vehicle does.</summary>
public partial class IKDrivingSystem
{
    public bool addCollisionForceDirectionToPassengers, addAngularDirectionToPassengers;
    public Vector3 extraCollisionForceAmount = Vector3.One, extraAngularDirectioAmount;
    public bool useMinCollisionForce;
    public float minCollisionForce;
    public float vehicleStabilitySpeed = 1;

    [RunTime] public Vector3 newAngularDirection;

    /// <summary>Once a frame while somebody drives.</summary>
    public void updateSeatsStates()
    {
        if (!isVehicleBeingDriven()) return;

        // Fades towards zero by a share of what is left: with a frame of 0.02 seconds and speed 1,
        // a value of 10 becomes 9.8. The limit of 1 keeps a long frame from overshooting to the
        // other side.
        newAngularDirection = Vector3.Lerp(newAngularDirection, default, MathF.Min(Time.FrameTime * vehicleStabilitySpeed, 1));
        foreach (var seat in IKVehiclePassengersList)
        {
            if (seat.vehicleSeatInfo is not { currentPassenger: { } } info) continue;

            if (addAngularDirectionToPassengers)
                seat.currentAngularDirection = info.currentlyOnFirstPerson ? default : new(newAngularDirection.Z, newAngularDirection.Y, newAngularDirection.X);
            if (seat.setSteeringWheelAnimationFromInput) seat.currentSteeringWheelInputValue = HUDManager.getHorizontalAxis();
        }
    }

    /// <summary>
    /// Scaled per axis; extraAngularDirectioAmount starts at zero, so nobody leans until it is set.
    /// </summary>
    public void setNewAngularDirection(Vector3 newDirection) => newAngularDirection = newDirection * extraAngularDirectioAmount;

    public void setCollisionForceDirectionToPassengers(Vector3 forceDirection)
    {
        // The force is measured before it is scaled, and one equal to the minimum is still
        // ignored: with a minimum of 5, a length of 5 does nothing.
        if (!addCollisionForceDirectionToPassengers || !isVehicleBeingDriven() || useMinCollisionForce && forceDirection.Length() <= minCollisionForce) return;

        var force = forceDirection * extraCollisionForceAmount;
        foreach (var seat in IKVehiclePassengersList)
            if (seat is { useIKOnVehicle: true, vehicleSeatInfo: { currentPassenger: { }, currentlyOnFirstPerson: false } })
                seat.currentSeatShake = new(force.Z, force.Y, force.X);
    }

    /// <summary>Whoever looks out of the vehicle keeps still, or he would be sick.</summary>
    public void setPassengerFirstPersonState(bool state, SceneObject passenger)
    {
        // Noted while at least one of the two effects is on; a passenger without a seat here is
        // ignored.
        if (addCollisionForceDirectionToPassengers || addAngularDirectionToPassengers)
            if (getIKVehiclePassengerInfo(passenger) is { } seat) seat.vehicleSeatInfo.currentlyOnFirstPerson = state;
    }
}
