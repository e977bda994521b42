/*
 * Fills, empties and reports the stores of a character or vehicle by forwarding to the component
 * that owns them. Health, shield and fuel go through Target, energy through otherPowers or else
 * the vehicle, and stamina, oxygen, money and experience through the Hub. Most of the methods
 * ending in AmountToPick pass the free room to Promise, which cuts the wanted amount down to it
 * and books the result as an auxiliary amount with the same owner. If the owner is missing, giving
 * and taking do nothing, and the questions answer 0 or false.
 */
namespace Qorvel;

/// <summary>Gives health, energy, breath and whatever else runs low, and takes it.</summary>
public static partial class applyDamage
{
    public static void setHeal(float healAmount, SceneObject objectToHeal) => Target(objectToHeal)?.setHealWithHealthManagement(healAmount);
    public static void setShield(float shieldAmount, SceneObject objectToShield) => Target(objectToShield)?.setShieldWithHealthManagement(shieldAmount);
    public static float getAuxHealthAmount(SceneObject character) => Target(character)?.getAuxHealthAmountWithHealthManagement() ?? 0;
    public static void addAuxHealthAmount(SceneObject character, float amount) => Target(character)?.addAuxHealthAmountWithHealthManagement(amount);

    public static void setFuel(float fuelAmount, SceneObject vehicle) => Target(vehicle)?.setFuelWithHealthManagement(fuelAmount);
    public static void removeFuel(float fuelAmount, SceneObject vehicle) => Target(vehicle)?.removeFuelWithHealthManagement(fuelAmount);
    public static float getCurrentFuelAmount(SceneObject vehicle) => Target(vehicle)?.getCurrentFuelAmountWithHealthManagement() ?? 0;
    public static bool checkIfMaxFuel(SceneObject vehicle) => Target(vehicle)?.checkIfMaxFuelWithHealthManagement() ?? false;
    public static float getMaxFuelAmount(SceneObject vehicle) => getVehicleHUDManager(vehicle)?.maxFuelAmount ?? 0;
    public static float getAuxFuelAmount(SceneObject vehicle) => getVehicleHUDManager(vehicle)?.auxFuelAmount ?? 0;
    public static void addAuxFuelAmount(SceneObject vehicle, float amount) => getVehicleHUDManager(vehicle)?.addAuxFuelAmount(amount);

    public static void setEnergy(float energyAmount, SceneObject objectToRecharge)
    {
        // The powers come before the target, so an object with both gets energy in its powers
        // only. removeEnergy and getCurrentEnergyAmount choose in the same order; change one alone
        // and energy would be given to one store and taken from or read in another.
        if (Own<otherPowers>(objectToRecharge) is { } powers) powers.getEnergy(energyAmount);
        else Target(objectToRecharge)?.setEnergyWithHealthManagement(energyAmount);
    }

    public static void removeEnergy(float energyAmount, SceneObject objectToRecharge)
    {
        if (Own<otherPowers>(objectToRecharge) is { } powers) powers.removeEnergy(energyAmount);
        else Target(objectToRecharge)?.removeEnergyWithHealthManagement(energyAmount);
    }

    /// <summary>
    /// The target is asked only when otherPowers is missing. A character whose powers are at 0
    /// answers 0 and is not asked again as a vehicle.
    /// </summary>
    public static float getCurrentEnergyAmount(SceneObject character) =>
        Own<otherPowers>(character)?.getCurrentEnergyAmount() ?? Target(character)?.getCurrentEnergyAmountWithHealthManagement() ?? 0;
    /// <summary>
    /// For a vehicle the boost maximum counts as the energy maximum.
    /// </summary>
    public static float getMaxEnergyAmount(SceneObject character) =>
        Own<otherPowers>(character)?.getMaxEnergyAmount() ?? getVehicleHUDManager(character)?.maxBoostAmount ?? 0;
    public static float getAuxEnergyAmount(SceneObject character) =>
        Own<otherPowers>(character)?.auxPowerAmount ?? getVehicleHUDManager(character)?.auxPowerAmount ?? 0;

    public static void addAuxEnergyAmount(SceneObject character, float amount)
    {
        if (Own<otherPowers>(character) is { } powers) powers.addAuxEnergyAmount(amount);
        else getVehicleHUDManager(character)?.addAuxEnergyAmount(amount);
    }

    /// <summary>
    /// Either store being full is enough. The target is asked even when the powers exist but aren't
    /// full: powers at 40 of 100 with a target that reports full give true.
    /// </summary>
    public static bool checkIfMaxEnergy(SceneObject character) =>
        Own<otherPowers>(character) is { } powers && powers.getCurrentEnergyAmount() >= powers.getMaxEnergyAmount()
        || (Target(character)?.checkIfMaxEnergyWithHealthManagement() ?? false);

    /// <summary>
    /// The limit is left to the target here, without a pass through Promise.
    /// </summary>
    public static float getHealthAmountToPick(SceneObject character, float amount) => Target(character)?.getHealthAmountToPickWithHealthManagement(amount) ?? 0;

    /// <summary>
    /// Needs a characterDamageReceiver on the object itself; anything else has no room for shield
    /// and gets 0.
    /// </summary>
    public static float getShieldAmountToPick(SceneObject character, float amount) =>
        Own<characterDamageReceiver>(character) is { } receiver ? Promise(receiver.getShieldAmountToLimit(), amount, receiver.addAuxShieldAmount) : 0;

    public static float getEnergyAmountToPick(SceneObject character, float amount)
    {
        // Room and booking must come from the same component, which is why its own method is
        // handed over as keepFree.
        if (Own<otherPowers>(character) is { } powers) return Promise(powers.getEnergyAmountToLimit(), amount, powers.addAuxEnergyAmount);

        return getVehicleHUDManager(character) is { } vehicle
            ? Promise(vehicle.getEnergyAmountToLimit(), amount, vehicle.addAuxEnergyAmount, isTold: false) : 0;
    }

    public static float getFuelAmountToPick(SceneObject vehicle, float amount) =>
        getVehicleHUDManager(vehicle) is { } found ? Promise(found.getFuelAmountToLimit(), amount, found.addAuxFuelAmount) : 0;

    public static float getStaminaAmountToPick(SceneObject character, float amount) =>
        Hub(character)?.mainStaminaSystem is { } stamina ? Promise(stamina.getStaminaAmountToLimit(), amount, stamina.addAuxStaminaAmount) : 0;

    public static float getOxygenAmountToPick(SceneObject character, float amount) =>
        Hub(character)?.mainOxygenSystem is { } oxygen ? Promise(oxygen.getOxygenAmountToLimit(), amount, oxygen.addAuxOxygenAmount, isTold: false) : 0;

    public static int getPlayerWeaponAmmoAmountToPick(playerWeaponsManager weaponsManager, string weaponName, int ammoAmuntToAdd)
    {
        // When several enabled weapons share the name, the last in the list wins. The result is
        // null without a manager, without a match, or when the match has no weapon system, and the
        // next line turns each of these into 0.
        var weapon = weaponsManager?.weaponsList.FindLast(w => w != null && w.weaponEnabled && w.getWeaponSystemName() == weaponName)?.weaponSystemManager;
        // The refusal is checked before Promise, so a weapon that can't take ammo gets nothing
        // booked. Promise works in floats, and the casts bring the number of rounds back to int.
        return weapon is null || !weapon.canIncreaseRemainAmmo() ? 0
            : (int)Promise(weapon.ammoAmountToMaximumLimit(), ammoAmuntToAdd, amount => weapon.addAuxRemainAmmo((int)amount));
    }

    /// <summary>
    /// Here the weapon is only an entry, so limit, permission and booking are asked of the weapons
    /// manager with the entry as argument.
    /// </summary>
    public static int getVehicleWeaponAmmoAmountToPick(vehicleWeaponSystem weaponsManager, string weaponName, int ammoAmuntToAdd) =>
        weaponsManager?.weapons.FindLast(w => w.enabled && w.Name == weaponName) is { } weapon && weaponsManager.canIncreaseRemainAmmo(weapon)
            ? (int)Promise(weaponsManager.ammoAmountToMaximumLimit(weapon), ammoAmuntToAdd, amount => weaponsManager.addAuxRemainAmmo(weapon, (int)amount),
                isTold: false) : 0;

    /// <summary>Keeps as much of the amount free as there is room for, so that pickups on their way don't give too much.</summary>
    static float Promise(float room, float amount, Action<float> keepFree, bool isTold = true)
    {
        // A full or overfull store answers 0 and books nothing.
        if (room <= 0) return 0;

        // Room 30 and amount 50 give 30; room 80 and amount 50 give 50. The booking and the answer
        // both use this number, so they can't drift apart.
        amount = MathF.Min(room, amount);
        if (isTold)
        {
            Log.Info($"amount to refill {room}");
            Log.Info($"{amount}");
        }
        // This changes the owner, and nothing here takes it back, so don't call one of the
        // AmountToPick methods just to look.
        keepFree(amount);
        return amount;
    }

    public static void setStamina(float staminaAmount, SceneObject objectToAddAmount, bool refillFullStamina)
    {
        if (Hub(objectToAddAmount)?.mainStaminaSystem is not { } stamina) return;

        // A full refill ignores the amount passed in and takes what is missing: 100 originally and
        // 35 now give 65.
        if (refillFullStamina) staminaAmount = stamina.originalStaminaAmount - stamina.staminaAmount;
        // A full refill of 0 or less is dropped, as happens when stamina already stands at or
        // above its original value. Without the flag the amount goes through whatever its sign.
        if (staminaAmount > 0 || !refillFullStamina) stamina.getStamina(staminaAmount);
    }

    public static void setOxygen(float oxygenAmount, SceneObject objectToAddAmount) => Hub(objectToAddAmount)?.mainOxygenSystem?.getOxygen(oxygenAmount);
    public static void refillFullOxygen(SceneObject character) => Hub(character)?.mainOxygenSystem?.refillOxygen(0);

    public static void setMoney(float moneyAmount, SceneObject objectToAddAmount, bool useMoneyRandomRange, Vector2 moneyRandomRange) =>
        Hub(objectToAddAmount)?.mainCurrencySystem?.increaseTotalMoneyAmount(Drawn(moneyAmount, useMoneyRandomRange, moneyRandomRange));

    /// <summary>
    /// The cast comes after the draw. A drawn number is already whole, but a fixed amount loses its
    /// fraction: 12.9 gives 12.
    /// </summary>
    public static void setExperience(float experienceAmount, SceneObject objectToAddAmount, Transform objectTransform, bool useExperienceRandomRange,
        Vector2 experienceRandomRange) =>
        Hub(objectToAddAmount)?.mainPlayerExperienceSystem?.getExperienceAmount((int)Drawn(experienceAmount, useExperienceRandomRange, experienceRandomRange),
            objectTransform, true, "");

    /// <summary>
    /// When drawn by lot, the fixed amount is ignored and not added. Rounding goes to the nearest
    /// whole number and halves go to the even one, so 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    static float Drawn(float amount, bool byLot, Vector2 range) => byLot ? MathF.Round(Chance.Range(range)) : amount;

    public static void setExperienceMultiplier(float experienceMultiplierAmount, SceneObject objectToAddAmount, float experienceMultiplierDuration) =>
        Hub(objectToAddAmount)?.mainPlayerExperienceSystem?.setExperienceMultiplier(experienceMultiplierAmount, experienceMultiplierDuration);
    /// <summary>
    /// The fraction is cut off, so 2.9 gives 2 points and anything between 0 and 1 gives none.
    /// </summary>
    public static void setSkillPoints(float skillPointsAmount, SceneObject objectToAddAmount) =>
        Hub(objectToAddAmount)?.mainPlayerExperienceSystem?.getSkillPoints((int)skillPointsAmount);
    public static void increaseInventoryBagWeight(float weightToIncrease, SceneObject objectToAddAmount) =>
        Hub(objectToAddAmount)?.mainInventoryWeightManager?.increaseInventoryBagWeight(weightToIncrease);
    public static void increaseStrengthAmountAndUpdateStat(float strengthToIncrease, SceneObject objectToAddAmount) =>
        Hub(objectToAddAmount)?.mainGrabObjects?.increaseStrengthAmountAndUpdateStat(strengthToIncrease);
}
