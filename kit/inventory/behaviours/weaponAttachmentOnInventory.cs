namespace Qorvel;

/// <summary>A part that is fitted to a weapon.</summary>
public class weaponAttachmentOnInventory : objectOnInventory
{
    public weaponAttachmentPickup mainWeaponAttachmentPickup;

    public override void activateCombineObjectActionOnInventory(SceneObject currentPlayer, inventoryInfo inventoryInfoToUse)
    {
        if (Hub(currentPlayer) is not { mainInventoryManager: { } inventory } hub) return;

        string attachment = mainWeaponAttachmentPickup?.attachmentName ?? "";
        inventoryInfo first = inventory.getCurrentFirstObjectToCombine(),
            weapon = first is { isWeapon: true } ? first : inventory.getCurrentSecondObjectToCombine();
        bool fitted = weapon is { isWeapon: true } && hub.mainPlayerWeaponsManager?.pickupAttachment(weapon.Name, attachment) == true;
        if (!fitted && weapon is { isWeapon: true }) hub.mainPlayerWeaponsManager?.showCantPickAttacmentMessage(attachment);
        inventory.setCombineObjectsWithNewBehaviorResult(1, fitted);
    }
}
