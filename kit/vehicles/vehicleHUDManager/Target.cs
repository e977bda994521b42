/*
 * Answers the calls of healthManagement, the base class, out of the vehicle's own state, so that a
 * caller can treat it like any other target. Questions read fields such as destroyed, healthAmount
 * and fuelAmount, while changes go on to the vehicle's own methods. Nothing is stored here, so a
 * rule about amounts belongs in those methods and not in these overrides.
 */
namespace Qorvel;

/// <summary>What it answers to whoever hurts, mends or examines it.</summary>
public partial class vehicleHUDManager
{
    /// <summary>
    /// Ignores the amount of health left and goes straight to destroyVehicle.
    /// </summary>
    public override void killCharacterWithHealthManagement() => destroyVehicle();
    public override void removeDamagetTargetOverTimeStateWithHealthManagement() => stopDamageOverTime();

    public override bool isDead() => destroyed;
    public override bool checkIfDeadWithHealthManagement() => destroyed;
    public override float getCurrentHealthAmount() => healthAmount;
    public override bool checkIfMaxHealthWithHealthManagement() => checkIfMaxHealth();
    public override float getCurrentHealthAmountWithHealthManagement() => healthAmount;
    public override float getMaxHealthAmountWithHealthManagement() => maxHealthAmount;
    public override float getAuxHealthAmountWithHealthManagement() => auxHealthAmount;
    public override void addAuxHealthAmountWithHealthManagement(float amount) => addAuxHealthAmount(amount);
    public override float getHealthAmountToPickWithHealthManagement(float amount) => getHealthAmountToPick(amount);
    /// <summary>
    /// Despite its name, getHealth takes the amount to heal as its argument; getFuel and getEnergy
    /// below are used in the same way.
    /// </summary>
    public override void setHealWithHealthManagement(float healAmount) => getHealth(healAmount);

    public override void setFuelWithHealthManagement(float fuelAmount) => getFuel(fuelAmount);
    public override void removeFuelWithHealthManagement(float fuelAmount) => removeFuel(fuelAmount);
    public override float getCurrentFuelAmountWithHealthManagement() => fuelAmount;
    public override bool checkIfMaxFuelWithHealthManagement() => checkIfMaxFuel();
    public override void setEnergyWithHealthManagement(float energyAmount) => getEnergy(energyAmount);
    public override void removeEnergyWithHealthManagement(float energyAmount) => removeEnergy(energyAmount);
    /// <summary>
    /// Energy is the vehicle's boost: this reads boostAmount, so there is no separate energy field
    /// to keep in step.
    /// </summary>
    public override float getCurrentEnergyAmountWithHealthManagement() => boostAmount;
    public override bool checkIfMaxEnergyWithHealthManagement() => checkIfMaxEnergy();

    /// <summary>A wreck is none.</summary>
    public override bool isVehicleWithHealthManagement() => !destroyed;
    /// <summary>
    /// Still answers with the object after destruction, when isVehicleWithHealthManagement already
    /// says false; whoever needs a working vehicle has to ask both.
    /// </summary>
    public override SceneObject getCharacterOrVehicleWithHealthManagement() => SceneObject;
    public override SceneObject getVehicleWithHealthManagement() => SceneObject;
    public override vehicleHUDManager getVehicleHUDManagerWithHealthManagement() => this;
    /// <summary>
    /// May be null, as the vehicle can stand without a driver.
    /// </summary>
    public override SceneObject getVehicleDriverWithHealthManagement() => getCurrentDriver();
    public override bool isVehicleBeingDrivenWithHealthManagement() => isBeingDriven;
    public override bool checkIfDetectSurfaceBelongToVehicleWithHealthManagement(Collider surfaceFound) => checkIfDetectSurfaceBelongToVehicle(surfaceFound);

    public override Transform getPlaceToShootWithHealthManagement() => placeToShoot;
    /// <summary>
    /// Null where no placeToShoot is set, so callers need a target of their own for that case.
    /// </summary>
    public override SceneObject getPlaceToShootGameObjectWithHealthManagement() => placeToShoot?.SceneObject;
    public override bool isUseImpactSurfaceActiveWithHealthManagement() => useImpactSurface;
    public override int getDecalImpactIndexWithHealthManagement() => impactDecalIndex;
}
