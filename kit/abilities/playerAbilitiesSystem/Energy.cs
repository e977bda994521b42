namespace Qorvel;

/// <remarks>What abilities cost: one of the character's stats.</remarks>
public partial class playerAbilitiesSystem
{
    public bool ignoreUseOfEnergy;
    public string energyStatName = "Current Energy";

    float Energy => mainPlayerStatsSystem?.getStatValue(energyStatName) ?? -1;

    public void usePowerBar(float amount)
    {
        mainPlayerStatsSystem?.usePlayerStat(energyStatName, amount);
        mainOtherPowers?.PauseRegeneration();
    }

    public bool isThereEnergyAvailable() => Energy > 0;

    /// <returns>True if there is as much as the chosen ability costs.</returns>
    public bool checkIfAbilityNeedsEnergy() =>
        ignoreUseOfEnergy || currentAbilityInfo is not { useEnergyOnAbility: true } || Energy >= currentAbilityInfo.energyAmountUsed;

    public void checkAbilityUseEnergy()
    {
        if (!ignoreUseOfEnergy && currentAbilityInfo is { useEnergyOnAbility: true, useEnergyWithRate: false })
            usePowerBar(currentAbilityInfo.energyAmountUsed);
    }

    /// <summary>Charges one step of an ability that costs as long as it lasts.</summary>
    /// <returns>False if it has to end.</returns>
    public bool checkAbilityUseEnergyInUpdate(bool useEnergyOnAbility, bool useEnergyWithRate, float energyAmountUsed)
    {
        if (!useEnergyOnAbility || !useEnergyWithRate || ignoreUseOfEnergy) return true;
        if (!isThereEnergyAvailable()) return false;

        usePowerBar(energyAmountUsed);
        return true;
    }
}
