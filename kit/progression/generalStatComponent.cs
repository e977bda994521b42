/*
 * Casts each value to int before it counts, which cuts the fraction off towards zero: adding 0.6
 * twice changes nothing, and using 2.9 takes away 2.
 */
namespace Qorvel;

/// <summary>Keeps a stat in whole numbers.</summary>
public class generalStatComponent : statType
{
    public int currentStatAmount;

    public override void eventToInitializeStat(float newValue) => currentStatAmount = (int)newValue;
    public override void eventToIncreaseStat(float newValue) => currentStatAmount += (int)newValue;
    /// <summary>
    /// There is no lower bound: using 5 of 3 leaves -2.
    /// </summary>
    public override void eventToUseStat(float newValue) => currentStatAmount -= (int)newValue;
    public override void eventToAddAmount(float newValue) => currentStatAmount += (int)newValue;
    public override void updateStatAmountWithoutUpdatingStatManager(int statId, float amount) => currentStatAmount = (int)amount;
}
