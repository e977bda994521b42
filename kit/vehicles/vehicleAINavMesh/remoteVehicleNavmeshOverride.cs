namespace Qorvel;

/// <summary>Gives a vehicle without a driver somewhere to go, or takes it away.</summary>
public class remoteVehicleNavmeshOverride : Behaviour
{
    public vehicleAINavMesh mainVehicleAINavMesh;
    /// <summary>By default this object.</summary>
    public Transform targetTranform;
    public bool targetIsFriendly, targetIsObject;
    /// <summary>Also says whether it brakes when it has no target any more.</summary>
    public bool setAutoBrakeOnRemoveTargetState, autoBrakeOnRemoveTarget;

    public void setVehicleNavMeshTargetPosition()
    {
        if (mainVehicleAINavMesh is not { } driver) return;

        driver.follow(targetTranform ?? Transform);
        driver.setTargetType(targetIsFriendly, targetIsObject);
        SayWhetherItBrakes();
    }

    public void removeVehicleNavmeshTarget()
    {
        SayWhetherItBrakes();
        mainVehicleAINavMesh?.removeTarget();
    }

    void SayWhetherItBrakes()
    {
        if (setAutoBrakeOnRemoveTargetState) mainVehicleAINavMesh?.setAutoBrakeOnRemoveTargetState(autoBrakeOnRemoveTarget);
    }
}
