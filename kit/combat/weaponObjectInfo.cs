namespace Qorvel;

/// <summary>A weapon as an object: its name, its kind and its ammunition.</summary>
public class weaponObjectInfo : Behaviour
{
    public virtual string getWeaponName() => "";
    public virtual bool isMeleeWeapon() => false;
    public virtual bool isFireWeapon() => false;
    public virtual string getAmmoText() => "";
    /// <returns>-1 for a weapon without rounds.</returns>
    public virtual int getProjectilesInWeaponMagazine() => -1;
    public virtual string getWeaponAmmoName() => "";
    public virtual void setWeaponRemainAmmoAmount(int newRemainAmmoAmount) { }
    public virtual bool isWeaponUseRemainAmmoFromInventoryActive() => false;
}
