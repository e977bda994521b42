namespace Qorvel;

/// <remarks>Sights, silencers and magazines on the weapon in hand.</remarks>
public partial class playerWeaponsManager
{
    public bool openWeaponAttachmentsMenuEnabled = true, openWeaponAttachmentsMenuPaused;
    public bool ignoreCheckUsingDevicesOnWeaponAttachmentsActive;
    public bool setFirstPersonForAttachmentEditor;
    /// <summary>What is picked up fits every weapon.</summary>
    public bool useUniversalAttachments;
    public bool useForwardDirectionOnLaserAttachments;

    [RunTime] public bool editingWeaponAttachments;
    /// <summary>The one that attachments change now.</summary>
    [RunTime] public playerWeaponSystem currentWeaponSystemWithAttachment;

    public void inputEditWeaponAttachments() { }
    public void editWeaponAttachmentsByCheckingBusyState() { }
    public void editWeaponAttachments() { }
    public void openOrCloseWeaponAttachmentEditor(bool state, bool disableHUDWhenEditingAttachments) { }
    public void cancelWeaponAttachmentEditor(bool disableHUDWhenEditingAttachments) { }
    public void checkPressedAttachmentButton(Button button) { }
    public void enableAllAttachmentsInCurrentWeapon() { }
    public bool pickupAttachment(string weaponName, string attachmentName) => false;
    public void setOpenWeaponAttachmentsMenuEnabledState(bool state) => openWeaponAttachmentsMenuEnabled = state;
    public void setOpenWeaponAttachmentsMenuPausedState(bool state) => openWeaponAttachmentsMenuPaused = state;
    public void setIgnoreCheckUsingDevicesOnWeaponAttachmentsActiveState(bool state) => ignoreCheckUsingDevicesOnWeaponAttachmentsActive = state;
    public void setCurrentWeaponSystemWithAttachment(playerWeaponSystem newWeaponSystem) => currentWeaponSystemWithAttachment = newWeaponSystem;
    public void assignCurrentWeaponSystemForAttachmentUsage()
    {
        if (currentWeaponSystem != null) currentWeaponSystemWithAttachment = currentWeaponSystem;
    }
}
