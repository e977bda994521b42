namespace Qorvel;

/// <remarks>One weapon in one hand or in both.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>The character goes and stands in its own way, whatever is in its hands.</summary>
    public bool ignoreNewAnimatorWeaponIDSettings;
    /// <summary>The weapon in its hands lets its pivot turn.</summary>
    [RunTime] public bool pivotPointRotationActiveOnCurrentWeapon;

    public void inputSetCurrentWeaponAsOneOrTwoHandsWield()
    {
        if (!generalWeaponsInputActive || !canUseCarriedWeaponsInput() || usingDualWeapon || !isThirdPersonView || isAimingWeapons()) return;
        if (currentIKWeapon is not { moving: false } weapon || weapon.isReloadingWeapon() || !weapon.usingWeaponAsOneHandWield && !fitsOneHand(weapon)) return;

        Log.If(showDebugLog, "change hand");
        if (weapon.usingWeaponAsOneHandWield) setCurrentWeaponAsTwoHandsWield();
        else setCurrentWeaponAsOneHandWield();
    }

    public void setCurrentWeaponAsOneHandWield()
    {
        if (currentIKWeapon == null) return;

        currentIKWeapon.setUsingDualWeaponState(true);
        currentIKWeapon.setCurrentWeaponAsOneHandWield();
        getCurrentWeaponRotation(currentIKWeapon);
    }

    public void setCurrentWeaponAsTwoHandsWield()
    {
        if (currentIKWeapon == null) return;

        currentIKWeapon.setUsingDualWeaponState(false);
        currentIKWeapon.setCurrentWeaponAsTwoHandsWield();
        getCurrentWeaponRotation(currentIKWeapon);
    }
}
