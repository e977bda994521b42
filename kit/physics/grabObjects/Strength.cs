/*
 * Holds the strength that MayTake compares with a thing's weight unless useInfiniteStrength is on.
 */
namespace Qorvel;

/// <summary>How much a character can lift.</summary>
public partial class grabObjects
{
    public bool useInfiniteStrength = true;
    public float strengthAmount;
    public playerStatsSystem playerStatsManager;
    /// <summary>The stat that tells the same.</summary>
    public string strengthAmountStatName = "Strength";

    public void setUseInfiniteStrengthState(bool state) => useInfiniteStrength = state;
    public void initializeStrengthAmount(float newValue) => strengthAmount = newValue;
    public void increaseStrengthAmount(float extraValue) => strengthAmount += extraValue;
    /// <summary>
    /// Replaces the total and ignores statId; nothing is written back to the stats.
    /// </summary>
    public void updateStrengthAmountWithoutUpdatingStatManager(int statId, float amount) => strengthAmount = amount;

    /// <summary>
    /// Raises the amount first, so the stat receives the new total and not the increase.
    /// </summary>
    public void increaseStrengthAmountAndUpdateStat(float extraValue)
    {
        increaseStrengthAmount(extraValue);
        playerStatsManager?.updateStatValue(strengthAmountStatName, strengthAmount);
    }
}
