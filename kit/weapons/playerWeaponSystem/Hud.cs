/*
 * Shows the rounds on a display attached to the weapon, and switches and places that display.
 * enableHUD sets its visibility for good and then has updateAmmoInfo refresh the numbers, while
 * enableHUDTemporarily only switches it. The methods do nothing for a weapon without a HUD object.
 */
namespace Qorvel;

/// <remarks>The display on the weapon itself.</remarks>
public partial class playerWeaponSystem
{
    bool hasHud => weaponSettings.HUD != null;

    public void updateAmmoInfo()
    {
        if (fullBodyAwarenessActive || !weaponSettings.useHUD || !hasHud) return;

        Show(weaponSettings.clipSizeText, weaponSettings.clipSize);
        // With infinite ammo only the reserve reads "Inf"; the magazine still shows its count.
        // Either label may be missing.
        if (!weaponSettings.infiniteAmmo) Show(weaponSettings.remainAmmoText, weaponSettings.remainAmmo);
        else if (weaponSettings.remainAmmoText != null) weaponSettings.remainAmmoText.Text = "Inf";

        static void Show(Label label, int number)
        {
            if (label != null) label.Text = number.ToString();
        }
    }

    public void enableHUD(bool state)
    {
        if (!hasHud) return;

        if (state && fullBodyAwarenessActive) state = weaponSettings.useHUDOnFBA;
        // A display that is turned off in the settings is hidden whatever state was asked for.
        if (!weaponSettings.useHUD)
        {
            weaponSettings.HUD.Active = false;
            return;
        }
        // A single weapon follows state; one of a pair does so only if its settings allow a
        // display in the view it is carried in.
        if (!usingDualWeapon || carryingWeaponInThirdPerson && weaponSettings.useHUDDualWeaponThirdPerson
            || carryingWeaponInFirstPerson && weaponSettings.useHUDDualWeaponFirstPerson)
            weaponSettings.HUD.Active = state;
        updateAmmoInfo();
    }

    public void enableHUDTemporarily(bool state)
    {
        if (weaponSettings.useHUD && hasHud) weaponSettings.HUD.Active = state && !fullBodyAwarenessActive;
    }

    public void changeHUDPosition(bool thirdPerson)
    {
        if (!weaponSettings.useHUD || !hasHud || weaponSettings.ammoInfoHUD == null) return;

        // Picks by single or dual, then hand, then view: the right one of a pair in first person
        // takes HUDRightHandTransformFirstPerson. If moving is turned off the result is null and
        // the display stays where it is.
        var place = !usingDualWeapon
            ? weaponSettings.changeHUDPosition ? thirdPerson ? weaponSettings.HUDTransformInThirdPerson : weaponSettings.HUDTransformInFirstPerson : null
            : !weaponSettings.changeHUDPositionDualWeapon ? null
            : usingRightHandDualWeapon ? thirdPerson ? weaponSettings.HUDRightHandTransformThirdPerson : weaponSettings.HUDRightHandTransformFirstPerson
            : thirdPerson ? weaponSettings.HUDLeftHandTransformThirdPerson : weaponSettings.HUDLeftHandTransformFirstPerson;
        if (place != null) weaponSettings.ammoInfoHUD.Transform.Position = place.Position;
    }
}
