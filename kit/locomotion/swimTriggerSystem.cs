/*
 * Lets characters swim in this water and applies its effects to vehicles. For a character, Enter
 * gives his swimSystem the collider, surface and waves and then switches it on; Leave takes the
 * collider back and switches him off once no other water holds him. Vehicles come through the
 * trigger callbacks instead, and vehicleDetectedList remembers which are inside, so that effects
 * aren't repeated for one already listed. Switching the zone off or disabling the component
 * empties that list too.
 */
namespace Qorvel;

/// <summary>Water that one swims in, and that vehicles sink in.</summary>
public class swimTriggerSystem : WayVolume
{
    public bool swimZoneActive = true;

    public int vehicleLayerToCheck;
    /// <summary>
    /// Leaving does nothing for a vehicle that wasn't listed on entering. Without the second flag a
    /// listed one is still taken off, but its gravity isn't restored and no event is sent.
    /// </summary>
    public bool checkVehiclesOnEnteringWater, checkVehiclesOnExitingWater;
    public bool disableVehiclesInteractionOnEnterWater, ejectPassengersOnVehicleOnEnterWater;
    public bool explodeVehiclesAfterXTime;
    public float timeToExplodeVehiclesAfterXTime;
    public bool setVehicleGravityForce;
    public float newVehicleGravityForce;
    public bool reduceVehicleSpeedOnEnterWater;
    public float reducedVehicleSpeedMultiplier;

    /// <summary>Lies at the height of the surface; its own place if there is none.</summary>
    public Transform swimZoneTransform;
    /// <summary>Knows the waves.</summary>
    public waterSurfaceSystem mainWaterSurfaceSystem;
    /// <summary>
    /// If false, swimmers are given no wave system, even where one is set.
    /// </summary>
    public bool updateSurfaceTransformDynamically = true;
    public Collider mainTrigger;

    // as they are called for water
    public bool useRemoteEventOnSwimStart { get => useRemoteEventOnStart; set => useRemoteEventOnStart = value; }
    public bool useRemoteEventOnSwimEnd { get => useRemoteEventOnEnd; set => useRemoteEventOnEnd = value; }
    public List<string> remoteEventNameListOnSwimStart { get => remoteEventNameListOnStart; set => remoteEventNameListOnStart = value; }
    public List<string> remoteEventNameListOnSwimEnd { get => remoteEventNameListOnEnd; set => remoteEventNameListOnEnd = value; }

    [RunTime] public List<SceneObject> vehicleDetectedList = [];

    protected override bool IsOn => swimZoneActive;

    protected override void OnCreate()
    {
        mainTrigger ??= Get<Collider>();
        swimZoneTransform ??= Transform;
        mainWaterSurfaceSystem ??= Get<waterSurfaceSystem>();
    }

    /// <summary>
    /// Switches the swimmer on last, when he already has a surface to measure from. Leave calls
    /// this too, on the water that takes over.
    /// </summary>
    protected override bool Enter(playerComponentsManager who)
    {
        if (who.swimExternalControllerBehavior is not swimSystem swimmer) return false;

        swimmer.addSwimTrigger(mainTrigger);
        swimmer.setSwimZoneTransform(swimZoneTransform);
        swimmer.setCurrentWaterSurfaceSystem(updateSurfaceTransformDynamically ? mainWaterSurfaceSystem : null);
        swimmer.setSwimSystemActivestate(true);
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.swimExternalControllerBehavior is not swimSystem swimmer) return false;

        swimmer.removeSwimTrigger(mainTrigger);
        // Asked after the removal, so the list holds just the other waters. If he is in A and B
        // with B's surface, leaving B lets A set its own; leaving A keeps B's.
        if (swimmer.isSwimTriggerListEmpty())
        {
            swimmer.setSwimSystemActivestate(false);
            swimmer.setSwimZoneTransform(null);
            swimmer.setCurrentWaterSurfaceSystem(null);
        }
        // of two waters the other one counts from now on
        else if (swimmer.currentSwimZoneTransform == swimZoneTransform && swimmer.swimTriggerList[^1].Get<swimTriggerSystem>() is { } other) other.Enter(who);
        return true;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        // A further collider of a listed vehicle stops here, so passengers aren't ejected again.
        if (!checkVehiclesOnEnteringWater || Vehicle(other) is not { } vehicle || vehicleDetectedList.Contains(vehicle)) return;

        vehicleDetectedList.Add(vehicle);
        if (disableVehiclesInteractionOnEnterWater) applyDamage.setVehicleInteractionTriggerState(vehicle, false);
        if (ejectPassengersOnVehicleOnEnterWater) applyDamage.ejectAllPassengersFromVehicle(vehicle);
        if (explodeVehiclesAfterXTime) applyDamage.activateSelfDestructionOnVehicleExternally(vehicle, timeToExplodeVehiclesAfterXTime);
        if (setVehicleGravityForce) applyDamage.setNewVehicleGravityForce(vehicle, newVehicleGravityForce);
        if (reduceVehicleSpeedOnEnterWater) applyDamage.setReducedVehicleSpeed(vehicle, reducedVehicleSpeedMultiplier);
        checkRemoteEvents(true, vehicle);
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        // whoever has left it comes into it anew the next time, even if leaving changes nothing
        if (Vehicle(other) is { } vehicle) LetGo(vehicle);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        // The zone's flag is a plain field, so its change is noticed here. While it is off,
        // Vehicle gives null and exits can't shorten the list.
        if (!IsOn) LetVehiclesGo();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LetVehiclesGo();
    }

    void LetVehiclesGo()
    {
        while (vehicleDetectedList.Count > 0) LetGo(vehicleDetectedList[^1]);
    }

    void LetGo(SceneObject vehicle)
    {
        // Remove comes first: it ends the loop in LetVehiclesGo even when the vehicle is null or
        // exits aren't checked.
        if (!vehicleDetectedList.Remove(vehicle) || vehicle == null || !checkVehiclesOnExitingWater) return;

        if (setVehicleGravityForce) applyDamage.setOriginalGravityForce(vehicle);
        checkRemoteEvents(false, vehicle);
    }

    /// <summary>Of one with several colliders only one counts.</summary>
    SceneObject Vehicle(Collider other)
    {
        if (!swimZoneActive || !Layers.Has(vehicleLayerToCheck, other.SceneObject.Layer)
            || applyDamage.getVehicle(other.Body?.SceneObject ?? other.SceneObject) is not { } vehicle) return null;
        // Where a main collider is set, a wheel's collider gives null; where none is, whichever
        // collider touches gives the vehicle.
        return vehicle.Get<regularVehicleOnWater>() is { mainCollider: { } main } && main != other ? null : vehicle;
    }
}
