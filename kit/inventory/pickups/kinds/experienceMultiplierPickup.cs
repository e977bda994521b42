/*
 * Multiplies a player's experience for a limited time. Strength and duration come from its own
 * fields, not from amountTaken, and giftPickup does the checking and removal.
 */
namespace Qorvel;

public class experienceMultiplierPickup : giftPickup
{
    public float experienceMultiplierAmount;
    /// <summary>Seconds.</summary>
    public float experienceMultiplierDuration;

    protected override string Message => $"Exp Multiplier x {experienceMultiplierAmount} during {experienceMultiplierDuration} seconds";
    protected override void Give() => applyDamage.setExperienceMultiplier(experienceMultiplierAmount, player, experienceMultiplierDuration);
}
