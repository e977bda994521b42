/*
 * Switches weapon objects and their camera on or off, with Show as the common step that sets
 * Active and skips a null weapon or one without an object.
 */
namespace Qorvel;

/// <remarks>Which weapons can be seen.</remarks>
public partial class playerWeaponsManager
{
    public bool overrideOptionToHideWeaponMeshWhenNotUsed, hideWeaponMeshWhenNotUsed;

    public void enableOrDisableWeaponsMesh(bool state) => weaponsList.ForEach(weapon => Show(weapon, state));
    public void enableOrDisableEnabledWeaponsMesh(bool state) => weaponsList.FindAll(Usable).ForEach(weapon => Show(weapon, state));

    public void enableOrDisableCurrentWeaponsMesh(bool state)
    {
        if (isUsingWeapons()) ForEachInUse(weapon => Show(weapon, state));
    }

    /// <summary>
    /// Calls the weapon's own method and leaves Active alone here.
    /// </summary>
    public void enableOrDisableAllWeaponsMeshes(bool state)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null) weapon.enableOrDisableWeaponMesh(state);
    }

    static void Show(IKWeaponSystem weapon, bool state)
    {
        if (weapon != null && weapon.weaponGameObject != null) weapon.weaponGameObject.Active = state;
    }

    /// <summary>
    /// The manager's choice counts only with the override on: override true and hide false gives
    /// false even if hidesByItself is true.
    /// </summary>
    public bool checkIfHideWeaponMeshWhenNotUsed(bool hidesByItself) => overrideOptionToHideWeaponMeshWhenNotUsed ? hideWeaponMeshWhenNotUsed : hidesByItself;

    public void enableOrDisableWeaponsCamera(bool state)
    {
        if (weaponsCamera != null) weaponsCamera.Enabled = state;
    }
}
