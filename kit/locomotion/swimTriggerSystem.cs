namespace Qorvel;

/// <summary>Water that one swims in, and that vehicles sink in.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class swimTriggerSystem : WayVolume
{
    public bool swimZoneActive = true;
    public bool updateSurfaceTransformDynamically;
    public bool checkVehiclesOnEnteringWater;
    public bool disableVehiclesInteractionOnEnterWater;
    public bool ejectPassengersOnVehicleOnEnterWater;
    public bool explodeVehiclesAfterXTime;
    public float timeToExplodeVehiclesAfterXTime;
    public bool setVehicleGravityForce;
    public float newVehicleGravityForce;
    public bool reduceVehicleSpeedOnEnterWater;
    public float reducedVehicleSpeedMultiplier;
    public int vehicleLayerToCheck;
    public bool checkVehiclesOnExitingWater;
    public bool useRemoteEventOnSwimStart;
    public List<string> remoteEventNameListOnSwimStart = [];
    public bool useRemoteEventOnSwimEnd;
    public List<string> remoteEventNameListOnSwimEnd = [];

    /// <summary>Lies at the height of the surface.</summary>
    public Transform swimZoneTransform;
    public waterSurfaceSystem mainWaterSurfaceSystem;
    public Collider mainTrigger;
}
