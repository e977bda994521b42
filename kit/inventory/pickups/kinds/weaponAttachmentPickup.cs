/*
 * Fits a part to a player's weapon, or stores it if storePickupOnInventory is set. The work is
 * done in the check; confirmTakePickup only tells and removes.
 */
namespace Qorvel;

/// <summary>A part for a weapon, fitted at once or kept.</summary>
public class weaponAttachmentPickup : pickupType
{
    public string weaponName = "", attachmentName = "";

    public void setAttachmentName(string newName) => attachmentName = newName;

    public override bool checkIfCanBePicked()
    {
        if (storePickupOnInventory) return Store();
        if (!finderIsPlayer || player.Get<playerComponentsManager>()?.mainPlayerWeaponsManager is not { } weapons) return false;

        // This already fits the attachment, so the check isn't a mere question and shouldn't be
        // called just to look.
        canPickCurrentObject = weapons.pickupAttachment(weaponName, attachmentName);
        if (!canPickCurrentObject) weapons.showCantPickAttacmentMessage(attachmentName);
        return canPickCurrentObject;
    }

    public override void confirmTakePickup()
    {
        Tell($"Attachment {attachmentName}{(storePickupOnInventory ? Stored : " Picked")}");
        Vanish();
    }
}
