/*
 * Finds the vehicle behind an object and passes orders on to its vehicleHUDManager, which is
 * reached through Target. Ridden creatures without a healthManagement are found by Rider, which
 * only isVehicle and getVehicleDriver use. Orders to what is no vehicle are dropped silently.
 */
namespace Qorvel;

/// <summary>Vehicles, their drivers and what can be done to them from outside.</summary>
public static partial class applyDamage
{
    public static SceneObject getVehicle(SceneObject objectToCheck) => Target(objectToCheck)?.getVehicleWithHealthManagement();
    public static vehicleHUDManager getVehicleHUDManager(SceneObject objectToCheck) => Target(objectToCheck)?.getVehicleHUDManagerWithHealthManagement();
    /// <returns>-1 for what is no vehicle.</returns>
    public static float getVehicleRadius(SceneObject objectToCheck) => getVehicleHUDManager(objectToCheck)?.vehicleRadius ?? -1;

    /// <summary>
    /// A target has the last word. Rider is asked only without one, and a creature then counts as a
    /// vehicle only while somebody drives it.
    /// </summary>
    public static bool isVehicle(SceneObject objectToCheck) =>
        Target(objectToCheck) is { } target ? target.isVehicleWithHealthManagement() : Rider(objectToCheck) is { isBeingDriven: true };

    /// <summary>
    /// Chooses between target and rider just as isVehicle does; keep the two in step, or something
    /// could have a driver without being a vehicle.
    /// </summary>
    public static SceneObject getVehicleDriver(SceneObject objectToCheck) =>
        Target(objectToCheck) is { } target ? target.getVehicleDriverWithHealthManagement()
        : Rider(objectToCheck) is { isBeingDriven: true } rider ? rider.getCurrentDriver() : null;

    /// <summary>The seat of a ridden creature, or of the one that a socket stands for.</summary>
    static QorvelSimpleRiderSystem Rider(SceneObject owner)
    {
        if (owner == null) return null;

        // A seat below the object comes before one that a socket points to. A socket without a
        // riderSystem gives null.
        return owner.GetBelow<QorvelSimpleRiderSystem>()
            ?? (owner.GetBelow<QorvelRiderSocketSystem>()?.riderSystem is { } system ? system.Get<QorvelSimpleRiderSystem>() : null);
    }

    public static void setVehicleInteractionTriggerState(SceneObject objectToCheck, bool state) =>
        getVehicleHUDManager(objectToCheck)?.setVehicleInteractionTriggerState(state);
    public static void ejectAllPassengersFromVehicle(SceneObject objectToCheck) => getVehicleHUDManager(objectToCheck)?.ejectFromVehicle();
    public static void activateSelfDestructionOnVehicleExternally(SceneObject objectToCheck, float newSelfDestructDelayTime) =>
        getVehicleHUDManager(objectToCheck)?.activateSelfDestructionOnVehicleExternally(newSelfDestructDelayTime);
    public static void setNewVehicleGravityForce(SceneObject objectToCheck, float value) =>
        getVehicleHUDManager(objectToCheck)?.setNewVehicleGravityForce(value);
    /// <summary>
    /// Takes no value, so the vehicle itself has to know the force that setNewVehicleGravityForce
    /// replaced.
    /// </summary>
    public static void setOriginalGravityForce(SceneObject objectToCheck) => getVehicleHUDManager(objectToCheck)?.setOriginalGravityForce();
    public static void setReducedVehicleSpeed(SceneObject objectToCheck, float reducedVehicleSpeedMultiplier) =>
        getVehicleHUDManager(objectToCheck)?.setReducedVehicleSpeed(reducedVehicleSpeedMultiplier);
}
