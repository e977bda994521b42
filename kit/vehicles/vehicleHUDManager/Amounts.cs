namespace Qorvel;

/// <summary>Health, energy and fuel, and what pickups on their way have promised.</summary>
public partial class vehicleHUDManager
{
    [Kept] public float healthAmount;
    public float maxHealthAmount = 100;
    public bool regenerateHealth, constantHealthRegenerate;
    public float regenerateHealthSpeed, regenerateHealthTime, regenerateHealthAmount;

    public bool vehicleUseBoost = true;
    public bool infiniteBoost;
    [Kept] public float boostAmount;
    public float maxBoostAmount;
    /// <summary>Per second.</summary>
    public float boostUseRate;
    public bool regenerateBoost, constantBoostRegenerate;
    public float regenerateBoostSpeed, regenerateBoostTime, regenerateBoostAmount;

    public bool vehicleUseFuel, pauseVehicleUseFuel;
    public bool infiniteFuel;
    [Kept] public float fuelAmount;
    public float maxFuelAmount = 100;
    /// <summary>Per second.</summary>
    public float fuelUseRate;
    public bool startWithGasTankEmpty;
    public bool regenerateFuel, constantFuelRegenerate;
    public float regenerateFuelSpeed, regenerateFuelTime, regenerateFuelAmount;
    /// <summary>Takes fuel from a driver's inventory.</summary>
    public SceneObject gasTankGameObject;
    public useInventoryObject gasTankManager;

    public EventList<float> eventToSendCurrentFuelAmount = new(), eventToSendCurrentHealthAmount = new(), eventToSendCurrentBoostAmount = new();

    [RunTime] public float auxHealthAmount, auxPowerAmount, auxFuelAmount;
    /// <summary>When each of them last fell, or grew by a step.</summary>
    [RunTime] public float lastDamageTime, lastBoostTime, lastFuelTime;

    /// <summary>Its tank holds what was left in it, and not what it began with.</summary>
    [Kept] bool hasBegun;

    public float getCurrentEnergyAmount() => boostAmount;
    public float getMaxEnergyAmount() => maxBoostAmount;
    public float getAuxEnergyAmount() => auxPowerAmount;
    public float getEnergyAmountToLimit() => maxBoostAmount - auxPowerAmount;
    public void addAuxEnergyAmount(float amount) => auxPowerAmount += amount;
    public bool checkIfMaxEnergy() => boostAmount >= maxBoostAmount;

    public float getCurrentFuelAmount() => fuelAmount;
    public float getMaxFuelAmount() => maxFuelAmount;
    public float getAuxFuelAmount() => auxFuelAmount;
    public float getFuelAmountToLimit() => maxFuelAmount - auxFuelAmount;
    public void addAuxFuelAmount(float amount) => auxFuelAmount += amount;
    public bool checkIfMaxFuel() => fuelAmount >= maxFuelAmount;

    public float getMaxHealthAmount() => maxHealthAmount;
    public float getAuxHealthAmount() => auxHealthAmount;
    public float getHealthAmountToLimit() => maxHealthAmount - auxHealthAmount;
    public void addAuxHealthAmount(float amount) => auxHealthAmount += amount;
    public bool checkIfMaxHealth() => healthAmount >= maxHealthAmount;

    /// <summary>Promises as much of the amount as there is room for.</summary>
    public float getHealthAmountToPick(float amount)
    {
        float taken = Math.Clamp(getHealthAmountToLimit(), 0, MathF.Max(amount, 0));
        auxHealthAmount += taken;
        return taken;
    }

    public void setHealthAmount(float newValue) => healthAmount = newValue;
    public void setRemainHealth(float newValue) => healthAmount = newValue;
    public void setRemainBoost(float newValue) => boostAmount = newValue;
    public void setRemainFuel(float newValue) => fuelAmount = newValue;
    public void setVehicleUseFuelState(bool state) => vehicleUseFuel = state;
    public void setPauseVehicleUseFuelState(bool state) => pauseVehicleUseFuel = state;
    public void setInvencibleState(bool state) => invincible = state;
    public void setInfiniteEnergyState(bool state) => infiniteBoost = state;
    public void setInfiniteFuelState(bool state) => infiniteFuel = state;

    public void activateEventToSendCurrentFuelAmount() => eventToSendCurrentFuelAmount.Call(fuelAmount);
    public void activateEventToSendCurrentHealthAmount() => eventToSendCurrentHealthAmount.Call(healthAmount);
    public void activateEventToSendCurrentBoostAmount() => eventToSendCurrentBoostAmount.Call(boostAmount);

    public void getHealth(float amount)
    {
        if (destroyed) return;

        Heal(amount);
        damageInScreenManager?.showScreenInfo(amount, false, Vector3.Zero, healthAmount, 0);
    }

    public void getEnergy(float amount)
    {
        if (!destroyed) SetBoost(MathF.Min(boostAmount + amount, maxBoostAmount));
    }

    public void removeEnergy(float amount) => SetBoost(MathF.Max(boostAmount - amount, 0));

    public void getFuel(float amount)
    {
        if (destroyed) return;

        if (fuelAmount + amount > maxFuelAmount) OpenTank(false);
        SetFuel(MathF.Min(fuelAmount + amount, maxFuelAmount));
    }

    public void removeFuel(float amount)
    {
        if (!vehicleUseFuel) return;

        if (infiniteFuel) SetFuel(maxFuelAmount);
        else SpendFuel(amount);
    }

    /// <summary>For one frame.</summary>
    /// <returns>Whether there was any left.</returns>
    public bool useBoost(bool moving)
    {
        if (!moving || !infiniteBoost && boostAmount <= 0) return false;

        SetBoost(infiniteBoost ? maxBoostAmount : MathF.Max(boostAmount - Time.FrameTime * boostUseRate, 0));
        lastBoostTime = Time.Now;
        return true;
    }

    /// <summary>For one frame.</summary>
    /// <returns>Whether there was any left.</returns>
    public bool useFuel()
    {
        if (!vehicleUseFuel || pauseVehicleUseFuel) return true;
        if (!infiniteFuel && fuelAmount <= 0) return false;

        removeFuel(Time.FrameTime * fuelUseRate);
        lastFuelTime = Time.Now;
        return true;
    }

    public bool hasFuel() => fuelAmount > 0 || !vehicleUseFuel;

    /// <summary>With what the tank was given last.</summary>
    public void refillFuelTank()
    {
        if (gasTankManager is { currentAmountUsed: > 0 and var amount }) getFuel(amount);
    }

    /// <summary>The driver fills it up from his bag.</summary>
    public void refillFuelTankByInventoryObject()
    {
        if (!isBeingDriven || gasTankManager is not { } tank || getCurrentDriver() is not { } driver) return;

        tank.useInventoryType = useInventoryObject.useInventoryObjectType.automatic;
        tank.setCharacterDirectly(driver);
        tank.setOriginalUseInventoryType();
    }

    public void inputRefillFuelTankByInventoryObject() => refillFuelTankByInventoryObject();

    void PrepareAmounts()
    {
        if (maxHealthAmount == 0) maxHealthAmount = healthAmount;
        if (maxBoostAmount == 0) maxBoostAmount = boostAmount;
        if (maxFuelAmount == 0) maxFuelAmount = fuelAmount;
        if (startWithGasTankEmpty && !hasBegun) fuelAmount = 0;
        OpenTank(hasBegun ? fuelAmount < maxFuelAmount : startWithGasTankEmpty);
        hasBegun = true;
        auxHealthAmount = healthAmount;
        auxPowerAmount = boostAmount;
        auxFuelAmount = fuelAmount;
    }

    void Regenerate()
    {
        if (destroyed) return;

        if (regenerateHealth && healthAmount < maxHealthAmount
            && Grown(constantHealthRegenerate, regenerateHealthSpeed, regenerateHealthTime, regenerateHealthAmount, ref lastDamageTime) is > 0 and var healed)
        {
            // no number rises for each frame's share
            if (constantHealthRegenerate) Heal(healed);
            else getHealth(healed);
        }
        if (regenerateBoost && boostAmount < maxBoostAmount)
            getEnergy(Grown(constantBoostRegenerate, regenerateBoostSpeed, regenerateBoostTime, regenerateBoostAmount, ref lastBoostTime));
        if (regenerateFuel && fuelAmount < maxFuelAmount)
            getFuel(Grown(constantFuelRegenerate, regenerateFuelSpeed, regenerateFuelTime, regenerateFuelAmount, ref lastFuelTime));
    }

    /// <returns>What comes back in this frame.</returns>
    static float Grown(bool constant, float speed, float delay, float step, ref float lastTime)
    {
        if (Time.Now <= lastTime + delay) return 0;
        if (constant) return Time.FrameTime * MathF.Max(speed, 0);

        lastTime = Time.Now;
        return step;
    }

    void Heal(float amount)
    {
        healthAmount = auxHealthAmount = MathF.Min(healthAmount + amount, maxHealthAmount);
        updateHealthSlider(healthAmount);
        if (useDamageParticles) UpdateFire(-amount);
    }

    void SetBoost(float value)
    {
        boostAmount = auxPowerAmount = value;
        updateEnergySlider(value);
    }

    void SetFuel(float value)
    {
        fuelAmount = auxFuelAmount = value;
        updateFuelSlider(value);
    }

    void SpendFuel(float amount)
    {
        SetFuel(MathF.Max(fuelAmount - amount, 0));
        if (fuelAmount < maxFuelAmount) OpenTank(true);
    }

    void OpenTank(bool state)
    {
        if (gasTankGameObject != null) gasTankManager?.enableOrDisableTrigger(state);
    }
}
