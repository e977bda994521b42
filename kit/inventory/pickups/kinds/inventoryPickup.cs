/*
 * Goes into the player's inventory and has no effect of its own; what doesn't fit can stay behind.
 */
namespace Qorvel;

/// <summary>Any object that players can own.</summary>
public class inventoryPickup : pickupType
{
    public override bool checkIfCanBePicked() => finderIsPlayer && Store();

    public override void confirmTakePickup()
    {
        if (!finderIsPlayer) return;

        string name = mainPickupObject.getPickupObjectName();
        // Five of them read "Arrow x 5", a single one "Arrow Stored".
        if (storePickupOnInventory) Tell(amountTaken > 1 ? $"{name} x {amountTaken}" : $"{name} Stored");
        VanishOrLeaveRest();
        checkIfUseInventoryObjectWhenPicked();
    }
}
