namespace Qorvel;

/// <remarks>One weapon in one hand or in both.</remarks>
public partial class playerWeaponsManager
{
    public void inputSetCurrentWeaponAsOneOrTwoHandsWield() { }
    public void setCurrentWeaponAsOneHandWield() { }
    public void setCurrentWeaponAsTwoHandsWield() { }
}
