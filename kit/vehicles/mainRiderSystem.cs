namespace Qorvel;

/// <summary>Base of the seats in which a character rides.</summary>
public class mainRiderSystem : Behaviour
{
    public bool isExternalVehicleController;
    /// <summary>It takes only the one character who was told to ride it.</summary>
    public bool vehicleOnlyForOnePlayer = true;

    /// <returns>The seats of a vehicle, on it or elsewhere.</returns>
    public static mainRiderSystem Of(SceneObject vehicle)
    {
        if (vehicle == null) return null;

        return vehicle.GetBelow<mainRiderSystem>() ?? vehicle.GetBelow<QorvelRiderSocketSystem>()?.getMainRiderSystem()
            ?? vehicle.Get<vehicleHUDManager>()?.IKDrivingManager;
    }

    public virtual SceneObject getVehicleCameraGameObject() => null;
    public virtual vehicleGravityControl getVehicleGravityControl() => null;
    public virtual SceneObject getVehicleGameObject() => null;
    /// <summary>The one to whom the vehicle is offered, as if he had come near.</summary>
    public virtual void setTriggerToDetect(Collider newCollider) { }
    public virtual void setPlayerVisibleInVehicleState(bool state) { }
    public virtual void setResetCameraRotationWhenGetOnState(bool state) { }
    public virtual void setEjectPlayerWhenDestroyedState(bool state) { }
    public virtual Transform getCustomVehicleTransform() => null;
    public virtual void setEnteringOnVehicleFromDistanceState(bool state) { }
    public virtual void setCurrentPassenger(SceneObject passenger) { }

    /// <summary>Takes somebody off at once: he dies, for instance.</summary>
    public virtual void letGo(SceneObject passenger) { }

    public bool isVehicleOnlyForOnePlayerActive() => vehicleOnlyForOnePlayer;
}
