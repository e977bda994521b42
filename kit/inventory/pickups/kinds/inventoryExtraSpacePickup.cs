namespace Qorvel;

/// <summary>As many slots as there are units of it.</summary>
public class inventoryExtraSpacePickup : giftPickup
{
    protected override string Message => $"+{amountTaken} slots added to inventory";
    protected override void Give() => player?.Get<playerComponentsManager>()?.mainInventoryManager?.addInventoryExtraSpace(amountTaken);
}
