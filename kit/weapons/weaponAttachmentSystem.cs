namespace Qorvel;

/// <summary>The attachments of one weapon, and where on it they go.</summary>
public class weaponAttachmentSystem : Behaviour
{
    public playerWeaponsManager weaponsManager;
    public playerWeaponSystem weaponSystem;
    public IKWeaponSystem IKWeaponManager;

    public bool canEditWeaponWithoutAttchments = true;
    public bool disableHUDWhenEditingAttachments;
    /// <summary>The camera comes to this weapon; of a pair, only to the right one.</summary>
    public bool adjustThirdPersonCameraActive = true;

    [RunTime] public bool attachmentsActiveInWeapon, editingAttachments;
    [RunTime] public bool usingDualWeapon;
    /// <summary>Of the other one of the pair.</summary>
    [RunTime] public weaponAttachmentSystem secondaryWeaponAttachmentSystem;

    // whoever edits would be left without his hands
    protected override void OnDisable() => cancelWeaponAttachmentEditor();

    public void assignWeaponToAttachment(IKWeaponSystem newWeapon) => (IKWeaponManager, weaponsManager, weaponSystem) = (newWeapon, newWeapon?.weaponsManager, newWeapon?.weaponSystemManager);

    public bool canBeOpened() => canEditWeaponWithoutAttchments || attachmentsActiveInWeapon;

    public void openOrCloseWeaponAttachmentEditor(bool state)
    {
        editingAttachments = state;
        IKWeaponManager?.enableOrDisableEditAttachment(state);
        weaponsManager?.openOrCloseWeaponAttachmentEditor(state, disableHUDWhenEditingAttachments);
    }

    /// <summary>Ends it at once.</summary>
    public void cancelWeaponAttachmentEditor()
    {
        if (!editingAttachments) return;

        editingAttachments = false;
        IKWeaponManager?.stopEditAttachment();
        weaponsManager?.cancelWeaponAttachmentEditor(disableHUDWhenEditingAttachments);
    }

    public void checkPressedAttachmentButton(Button button) { }
    public bool pickupAttachment(string attachmentName) => false;
    public bool isAttachmentAlreadyActiveOnWeapon(string attachmentName) => false;
    public void enableAllAttachments() { }
    public void checkAttachmentsHUD() { }
}
