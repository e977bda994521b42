/*
 * Raises the weight limit of the player's inventory bag by the amount taken, through giftPickup.
 */
namespace Qorvel;

/// <summary>Its owner can carry more.</summary>
public class inventoryWeightBagPickup : giftPickup
{
    protected override string Message => $"Inventory Weight Bag + {amountTaken}";
    protected override void Give() => applyDamage.increaseInventoryBagWeight(amountTaken, player);
}
