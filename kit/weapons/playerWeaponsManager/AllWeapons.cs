namespace Qorvel;

/// <remarks>Switches for every weapon of the character.</remarks>
public partial class playerWeaponsManager
{
    public void enableOrDisableInfiniteAmmoOnAllWeapons(bool state)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponSystemManager != null) weapon.weaponSystemManager.setInfiniteAmmoValue(state);
    }

    public void setOriginalInfiniteAmmo()
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponSystemManager != null) weapon.weaponSystemManager.setOriginalInfiniteAmmo();
    }

    public void setIgnoreReloadAnimationAndDelayActiveStateOnAllWeapons(bool state)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponSystemManager != null) weapon.weaponSystemManager.setIgnoreReloadAnimationAndDelayActiveState(state);
    }

    public void setIgnoreUseAmmoActiveStateOnAllWeapons(bool state)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponSystemManager != null) weapon.weaponSystemManager.setIgnoreUseAmmoActiveState(state);
    }

    public void setKillInOneShootToAllWeaponsState(bool state)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponSystemManager != null) weapon.weaponSystemManager.setKillOneShotState(state);
    }
}
