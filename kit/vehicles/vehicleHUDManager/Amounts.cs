namespace Qorvel;

/// <summary>Health, energy and fuel, and what pickups on their way have promised.</summary>
public partial class vehicleHUDManager
{
    public float healthAmount, maxHealthAmount = 100;
    public bool regenerateHealth, constantHealthRegenerate;
    public float regenerateHealthSpeed, regenerateHealthTime, regenerateHealthAmount;

    public bool vehicleUseBoost = true;
    public bool infiniteBoost;
    public float boostAmount, maxBoostAmount;
    /// <summary>Per second.</summary>
    public float boostUseRate;
    public bool regenerateBoost, constantBoostRegenerate;
    public float regenerateBoostSpeed, regenerateBoostTime, regenerateBoostAmount;

    public bool vehicleUseFuel;
    public bool infiniteFuel;
    public float fuelAmount, maxFuelAmount = 100;
    /// <summary>Per second.</summary>
    public float fuelUseRate;
    public bool startWithGasTankEmpty;
    public bool regenerateFuel, constantFuelRegenerate;
    public float regenerateFuelSpeed, regenerateFuelTime, regenerateFuelAmount;
    /// <summary>Takes fuel from a driver's inventory.</summary>
    public SceneObject gasTankGameObject;
    public useInventoryObject gasTankManager;

    [RunTime] public float auxHealthAmount, auxPowerAmount, auxFuelAmount;

    public void getHealth(float amount) { }
    public void getEnergy(float amount) { }
    public void getFuel(float amount) { }
    public void removeEnergy(float amount) { }
    public void removeFuel(float amount) { }
    /// <returns>Whether there was any left.</returns>
    public bool useBoost(bool moving) => false;
    public bool useFuel() => true;
    public bool hasFuel() => fuelAmount > 0 || !vehicleUseFuel;

    public float getEnergyAmountToLimit() => maxBoostAmount - auxPowerAmount;
    public void addAuxEnergyAmount(float amount) => auxPowerAmount += amount;
    public float getFuelAmountToLimit() => maxFuelAmount - auxFuelAmount;
    public void addAuxFuelAmount(float amount) => auxFuelAmount += amount;
    public void refillFuelTank() { }
}
