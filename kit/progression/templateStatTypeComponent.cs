/*
 * Holds one amount and one yes-or-no state as plain fields that the stat events overwrite, raise
 * or lower, with no lower or upper limit and no report back.
 */
namespace Qorvel;

/// <summary>Keeps a stat as it is; a pattern for owners of other stats.</summary>
public class templateStatTypeComponent : statType
{
    public float currentStatAmount;
    public bool currentStateBoolValue;

    public override void eventToInitializeStat(float newValue) => currentStatAmount = newValue;
    public override void eventToIncreaseStat(float newValue) => currentStatAmount += newValue;
    /// <summary>
    /// newValue is what was used, not what is left: 10 with 3 used leaves 7.
    /// </summary>
    public override void eventToUseStat(float newValue) => currentStatAmount -= newValue;
    public override void eventToAddAmount(float newValue) => currentStatAmount += newValue;
    public override void eventToInitializeBoolStat(bool newValue) => currentStateBoolValue = newValue;
    public override void eventToActivateBoolStat(bool newValue) => currentStateBoolValue = newValue;
    public override void updateStatAmountWithoutUpdatingStatManager(int statId, float amount) => currentStatAmount = amount;
}
