/*
 * Lets one part of a vehicle answer for the whole of it. Blows, lasting harm, healing, fuel and
 * energy go on to a vehicleHUDManager, and questions are answered from its values, so parts that
 * share a hub report the same state. Receive also runs a check for the part itself. The hub has to
 * be supplied first, through setVehicle or the public field: without it requests do nothing and
 * questions get a fallback such as 0, false, null or -1.
 */
namespace Qorvel;

/// <summary>A part of a vehicle that can be hit. It passes on all that is done to it, and can break on its own.</summary>
public partial class vehicleDamageReceiver : healthManagement
{
    /// <summary>
    /// Scales a direct blow before anything else sees it: at 1.5 a blow of 20 counts as 30, at 0 as
    /// nothing.
    /// </summary>
    public float damageMultiplier = 1;
    public SceneObject vehicle;
    public vehicleHUDManager hudManager;

    public void setVehicle(SceneObject currentVehicle, vehicleHUDManager currentHUDManager) => (vehicle, hudManager) = (currentVehicle, currentHUDManager);
    public vehicleHUDManager getHUDManager() => hudManager;

    public override void Receive(in Damage blow)
    {
        float amount = blow.Amount * damageMultiplier;
        // The hub gets a copy with the scaled amount; the rest of the blow stays as it came.
        hudManager?.Receive(blow with { Amount = amount });
        // A blow that kills is left to the hub alone. Any other is also checked against this part,
        // with the same scaled amount.
        if (!blow.Kills) checkHealthAmountOnSpot(amount);
    }

    /// <summary>
    /// Passed on as it is: damageMultiplier doesn't touch harm that lasts.
    /// </summary>
    public override void ReceiveOverTime(LastingDamage harm) => hudManager?.ReceiveOverTime(harm);

    /// <summary>
    /// Killing through a single part takes down the whole vehicle.
    /// </summary>
    public override void killCharacterWithHealthManagement() => destroyVehicle();
    public override void removeDamagetTargetOverTimeStateWithHealthManagement() => removeDamagetTargetOverTimeState();

    public void removeDamagetTargetOverTimeState() => hudManager?.stopDamageOverTime();
    public void destroyVehicle() => hudManager?.destroyVehicle();
    public bool isVehicleDestroyed() => hudManager?.destroyed ?? false;

    public override bool checkIfDeadWithHealthManagement() => isVehicleDestroyed();
    /// <summary>
    /// 0 is also the answer without a hub, so it doesn't prove a wreck. isVehicleDestroyed reads
    /// the hub's own flag instead, and says false in that case.
    /// </summary>
    public override float getCurrentHealthAmount() => hudManager?.healthAmount ?? 0;
    public override bool checkIfMaxHealthWithHealthManagement() => hudManager?.checkIfMaxHealth() ?? false;
    public override float getCurrentHealthAmountWithHealthManagement() => getCurrentHealthAmount();
    public override float getMaxHealthAmountWithHealthManagement() => getMaxHealthAmount();
    public override float getAuxHealthAmountWithHealthManagement() => getAuxHealthAmount();
    public override void addAuxHealthAmountWithHealthManagement(float amount) => addAuxHealthAmount(amount);
    public override float getHealthAmountToPickWithHealthManagement(float amount) => hudManager?.getHealthAmountToPick(amount) ?? 0;
    public override void setHealWithHealthManagement(float healAmount) => setHeal(healAmount);
    public void setHeal(float amount) => hudManager?.getHealth(amount);
    public float getMaxHealthAmount() => hudManager?.maxHealthAmount ?? 0;
    public float getAuxHealthAmount() => hudManager?.auxHealthAmount ?? 0;
    public void addAuxHealthAmount(float amount) => hudManager?.addAuxHealthAmount(amount);

    public override void setFuelWithHealthManagement(float fuelAmount) => getFuel(fuelAmount);
    public override void removeFuelWithHealthManagement(float fuelAmount) => removeFuel(fuelAmount);
    public override float getCurrentFuelAmountWithHealthManagement() => getCurrentFuelAmount();
    public override bool checkIfMaxFuelWithHealthManagement() => hudManager?.checkIfMaxFuel() ?? false;
    /// <summary>
    /// Returns nothing in spite of its name: it hands an amount to the hub, and
    /// getCurrentFuelAmount reads the level.
    /// </summary>
    public void getFuel(float amount) => hudManager?.getFuel(amount);
    public void removeFuel(float amount) => hudManager?.removeFuel(amount);
    public float getCurrentFuelAmount() => hudManager?.fuelAmount ?? 0;
    public float getMaxFuelAmount() => hudManager?.maxFuelAmount ?? 0;

    public override void setEnergyWithHealthManagement(float energyAmount) => getEnergy(energyAmount);
    public override void removeEnergyWithHealthManagement(float energyAmount) => removeEnergy(energyAmount);
    public override float getCurrentEnergyAmountWithHealthManagement() => getCurrentEnergyAmount();
    public override bool checkIfMaxEnergyWithHealthManagement() => hudManager?.checkIfMaxEnergy() ?? false;
    public void getEnergy(float amount) => hudManager?.getEnergy(amount);
    public void removeEnergy(float amount) => hudManager?.removeEnergy(amount);
    /// <summary>
    /// What is called energy here is the hub's boostAmount, with maxBoostAmount as its limit and
    /// auxPowerAmount as its auxiliary value.
    /// </summary>
    public float getCurrentEnergyAmount() => hudManager?.boostAmount ?? 0;
    public float getMaxEnergyAmount() => hudManager?.maxBoostAmount ?? 0;
    public float getAuxEnergyAmount() => hudManager?.auxPowerAmount ?? 0;
    public void addAuxEnergyAmount(float amount) => hudManager?.addAuxEnergyAmount(amount);

    public override bool isVehicleWithHealthManagement() => hudManager?.isVehicleWithHealthManagement() ?? false;
    public override vehicleHUDManager getVehicleHUDManagerWithHealthManagement() => hudManager;
    public override SceneObject getVehicleWithHealthManagement() => vehicle;
    public override SceneObject getCharacterOrVehicleWithHealthManagement() => vehicle;
    public override SceneObject getVehicleDriverWithHealthManagement() => hudManager?.getCurrentDriver();

    public override Transform getPlaceToShootWithHealthManagement() => hudManager?.placeToShoot;
    /// <summary>
    /// Either the hub or its place to shoot may be missing, and both cases give null.
    /// </summary>
    public override SceneObject getPlaceToShootGameObjectWithHealthManagement() => hudManager?.placeToShoot?.SceneObject;
    public override bool isUseImpactSurfaceActiveWithHealthManagement() => hudManager?.useImpactSurface ?? false;
    public override int getDecalImpactIndexWithHealthManagement() => getDecalImpactIndex();
    /// <summary>
    /// Without a hub the answer is -1, which can't be taken for the first index, 0.
    /// </summary>
    public int getDecalImpactIndex() => hudManager?.impactDecalIndex ?? -1;
    public void ignoreCollisionWithSolidVehicleColliderList(Collider newCollider, bool state) =>
        hudManager?.ignoreCollisionWithSolidVehicleColliderList(newCollider, state);
}
