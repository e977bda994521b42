/*
 * Drives the weapon display: whether its panel is up, for how long, and what its texts, slider and
 * icon say. Visibility runs from enableOrDisableWeaponsHUD or enableOrDisableHUD through ShowHud,
 * which switches the panel and restarts the timer that may hide it again. The wish to show it
 * (weaponsHUDActive) and the leave to show it (weaponsHUDCanBeActive) are kept apart, so that
 * either can change while the other holds the panel back. Contents run from updateWeaponHUDInfo to
 * updateAmmo and ShowRounds, with usingDualWeapon and changingDualWeapon choosing between the
 * single layout and the pair's.
 */
namespace Qorvel;

/// <remarks>What the player is shown about the weapons in hand.</remarks>
public partial class playerWeaponsManager
{
    public SceneObject weaponsHUD;
    /// <summary>
    /// Masks the panel only: ShowHud reads it when called, while weaponsHUDActive goes on recording
    /// what was asked for.
    /// </summary>
    public bool weaponsHUDEnabled = true;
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

    /// <summary>
    /// What was last asked for, not what is on screen: the delay hides the panel without clearing
    /// it.
    /// </summary>
    [RunTime] public bool weaponsHUDActive;
    /// <summary>Nobody else has hidden it.</summary>
    [RunTime] public bool weaponsHUDCanBeActive = true;

    Routine hidesHud;

    /// <summary>Comes and goes with what is in the hands.</summary>
    public void enableOrDisableWeaponsHUD(bool state)
    {
        // Without a gun the call goes on, so empty hands can still have the display taken away. A
        // gun with useCanvasHUD off ends it here, and weaponsHUDActive stays as it was.
        if (weaponsHUD == null || shownGun is { weaponSettings.useCanvasHUD: false }) return;

        singleWeaponHUD?.Active = state && !usingDualWeapon;
        dualWeaponHUD?.Active = state && usingDualWeapon;
        if (weaponsHUDCanBeActive) ShowHud(state);
        // Recorded even while weaponsHUDCanBeActive is false, so that enableOrDisableHUD(true) can
        // bring the panel back later.
        weaponsHUDActive = state;
    }

    /// <summary>Hides it from those who want to see the scene alone.</summary>
    public void enableOrDisableHUD(bool state)
    {
        if (weaponsHUDActive) ShowHud(state);
        weaponsHUDCanBeActive = state;
    }

    void ShowHud(bool state)
    {
        setWeaponsHUDActiveState(state && weaponsHUDEnabled);
        checkDisableWeaponsHUDAfterDelay(state);
    }

    public void setWeaponsHUDActiveState(bool state) => weaponsHUD?.Active = state;

    public void checkDisableWeaponsHUDAfterDelay(bool state)
    {
        if (!disableWeaponsHUDAfterDelayEnabled) return;

        // An earlier wait must end first, or it would hide a panel that has just been shown again.
        // With state false no new wait begins.
        stopDisableWeaponsHUDAfterDelay();
        if (state) StartRoutine(ref hidesHud, disableWeaponsHUDAfterDelayCoroutine());
    }

    public void stopDisableWeaponsHUDAfterDelay() => StopRoutine(ref hidesHud);

    IEnumerator<Wait> disableWeaponsHUDAfterDelayCoroutine()
    {
        yield return Wait.Seconds(delayToDisableWeaponsHUD);
        setWeaponsHUDActiveState(false);
    }

    /// <summary>Another weapon, or another magazine.</summary>
    public void updateWeaponHUDInfo()
    {
        if (!showsPair && shownGun is { weaponSettings: var gun })
        {
            if (currentWeaponNameText != null) currentWeaponNameText.Text = gun.Name;
            // Most goes in before updateAmmo writes Value, so the rounds are set against the new
            // magazine's size.
            if (ammoSlider != null) ammoSlider.Most = gun.ammoPerClip;
            updateElementsEnabledOnHUD();
        }
        updateAmmo();
    }

    public void updateElementsEnabledOnHUD()
    {
        if (showsPair || shownGun is not { weaponSettings: var gun }) return;

        currentWeaponNameText?.SceneObject?.Active = gun.showWeaponNameInHUD;
        ammoSlider?.SceneObject?.Active = gun.showWeaponAmmoSliderInHUD;
        currentWeaponAmmoText?.SceneObject?.Active = gun.showWeaponAmmoTextInHUD;
        remainAmmoWeaponText?.SceneObject?.Active = gun.showWeaponAmmoTextInHUD;
        currentWeaponIcon?.SceneObject?.Active = gun.showWeaponIconInHUD;
        if (currentWeaponIcon != null && gun.showWeaponIconInHUD) currentWeaponIcon.Texture = gun.weaponIConHUD;
    }

    public void updateAmmo()
    {
        if (showsPair)
        {
            ShowRounds(currentRightWeaponSystem, currentRightWeaponAmmoText, null);
            ShowRounds(currentLeftWeaponSystem, currentLeftWeaponAmmoText, null);
            return;
        }

        ShowRounds(shownGun, currentWeaponAmmoText, useRemainAmmoWeaponText ? remainAmmoWeaponText : null);
        if (ammoSlider != null && shownGun != null) ammoSlider.Value = shownGun.getWeaponClipSize();
    }

    /// <param name="rest">For the rounds besides; without it they follow those in the magazine.</param>
    void ShowRounds(playerWeaponSystem gun, Label text, Label rest)
    {
        if (gun == null || text == null) return;

        // With 12 loaded and 48 besides, a single label reads 12/48, while two labels read 12 and
        // 48. Infinite ammo gives 12/Inf. With showRemainAmmoText off the first reads 12 and the
        // second is emptied.
        string loaded = gun.getWeaponClipSize().ToString(),
            besides = !showRemainAmmoText ? "" : gun.weaponSettings.infiniteAmmo ? "Inf" : gun.getRegularRemainAmmo().ToString();
        text.Text = rest != null || besides == "" ? loaded : $"{loaded}/{besides}";
        if (rest != null) rest.Text = besides;
    }

    /// <summary>
    /// Already true while a pair is on its way, when shownGun is still the single weapon; the
    /// single texts are left alone then.
    /// </summary>
    bool showsPair => usingDualWeapon || changingDualWeapon;
    /// <summary>What the display and the reticle are about; the right one stands for a pair.</summary>
    playerWeaponSystem shownGun => usingDualWeapon ? currentRightWeaponSystem : currentWeaponSystem;

    public bool isWeaponsHUDActive() => weaponsHUDActive;
    public void setWeaponsHUDEnabledState(bool state) => weaponsHUDEnabled = state;
    public void setAttachmentIcon(Texture attachmentIcon) => currentAttachmentIcon?.Texture = attachmentIcon;
    public void setAttachmentPanelAmmoText(string ammoText) => attachmentAmmoText?.Text = ammoText;
    public void setAttachmentPanelState(bool state) => attachmentPanel?.Active = state;
    public void setRightWeaponAttachmentPanelState(bool state) => rightAttachmentPanel?.Active = state;
    public void setLeftWeaponAttachmentPanelState(bool state) => leftAttachmentPanel?.Active = state;
}
