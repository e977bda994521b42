namespace Qorvel;

/// <remarks>What the player is shown about the weapons in hand.</remarks>
public partial class playerWeaponsManager
{
    public SceneObject weaponsHUD;
    public bool weaponsHUDEnabled = true, weaponsHUDCanBeActive = true;
    public bool disableWeaponsHUDAfterDelayEnabled;
    public float delayToDisableWeaponsHUD = 3;

    public SceneObject singleWeaponHUD, dualWeaponHUD;
    public Label currentWeaponNameText, currentWeaponAmmoText, remainAmmoWeaponText;
    /// <summary>The rounds besides have a text of their own.</summary>
    public bool useRemainAmmoWeaponText;
    public bool showRemainAmmoText = true;
    public Slider ammoSlider;
    public Image currentWeaponIcon;
    public Label currentRightWeaponAmmoText, currentLeftWeaponAmmoText;

    public SceneObject attachmentPanel, rightAttachmentPanel, leftAttachmentPanel;
    public Label attachmentAmmoText;
    public Image currentAttachmentIcon;

    [RunTime] public bool weaponsHUDActive;

    public void enableOrDisableWeaponsHUD(bool state) { }
    /// <summary>Hides it from those who want to see the scene alone.</summary>
    public void enableOrDisableHUD(bool state) { }
    public void updateWeaponHUDInfo() { }
    public void updateAmmo() { }
    public void setWeaponsHUDEnabledState(bool state) => weaponsHUDEnabled = state;
    public void setAttachmentIcon(Texture attachmentIcon) { }
    public void setAttachmentPanelAmmoText(string ammoText) { }
    public void setAttachmentPanelState(bool state) { }
    public void setRightWeaponAttachmentPanelState(bool state) { }
    public void setLeftWeaponAttachmentPanelState(bool state) { }
}
