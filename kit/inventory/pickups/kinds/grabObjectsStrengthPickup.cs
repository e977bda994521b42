/*
 * Raises the player's grabbing strength by the amount taken, with giftPickup deciding who may have
 * it.
 */
namespace Qorvel;

public class grabObjectsStrengthPickup : giftPickup
{
    protected override string Message => $"Grab Objects Strength + {amountTaken}";
    protected override void Give() => applyDamage.increaseStrengthAmountAndUpdateStat(amountTaken, player);
}
