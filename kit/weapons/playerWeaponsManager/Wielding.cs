namespace Qorvel;

/// <remarks>One weapon in one hand or in both.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>The character goes and stands in its own way, whatever is in its hands.</summary>
    public bool ignoreNewAnimatorWeaponIDSettings;
    /// <summary>The weapon in its hands lets its pivot turn.</summary>
    [RunTime] public bool pivotPointRotationActiveOnCurrentWeapon;

    public void inputSetCurrentWeaponAsOneOrTwoHandsWield() { }
    public void setCurrentWeaponAsOneHandWield() { }
    public void setCurrentWeaponAsTwoHandsWield() { }
}
