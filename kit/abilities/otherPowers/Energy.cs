namespace Qorvel;

/// <remarks>What powers, and some other things, cost.</remarks>
public partial class otherPowers
{
    public bool infinitePower;
    public bool regeneratePower, constantRegenerate;
    public float regenerateSpeed, regenerateTime, regenerateAmount;
    public playerStatsSystem playerStatsManager;
    public string energyStatName = "Current Energy";

    /// <summary>Energy together with all that pickups on their way have promised.</summary>
    [RunTime] public float auxPowerAmount;

    public void getEnergy(float amount) { }
    public void removeEnergy(float amount) { }
    public void usePowerBar(float amount) { }
    public bool isThereEnergy() => infinitePower;
    public float getCurrentEnergyAmount() => 0;
    public float getMaxEnergyAmount() => 0;
    public float getEnergyAmountToLimit() => 0;
    public void addAuxEnergyAmount(float amount) { }
    public void increaseMaxPowerAmount(float amount) { }
    public void setPowerAmountOnMaxValue() { }
}
