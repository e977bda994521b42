namespace Qorvel;

/// <remarks>Rounds that the character finds, has and runs out of.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>What the weapons have besides their magazines lies in the inventory.</summary>
    public bool useAmmoFromInventoryInAllWeapons;
    public bool changeToNextWeaponIfAmmoEmpty;
    public bool removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled;
    public bool useEventOnEmptyAmmoOnCurrentWeapon;
    public EventList eventOnEmptyAmmoOnCurrentWeapon = new();

    public void AddAmmo(int amount, string weaponName) { }
    public void addAmmoToCurrentWeapon(float amount) { }
    public void addAmmoForAllWeapons(float amount) { }
    /// <returns>-1 for an unknown weapon.</returns>
    public int getAllRemainAmmoOnWeapon(string weaponName) => getWeaponSystemByName(weaponName) is var weapon && weapon != null ? weapon.getAllRemainAmmoOnWeapon() : -1;
    /// <returns>-1 for an unknown weapon.</returns>
    public int getWeaponAmmoAmountFromInventory(string weaponName) => -1;
    public bool hasAmmoLimit(string weaponName) => false;
    public bool hasMaximumAmmoAmount(string weaponName) => false;
    /// <returns>-1 for a weapon that the character doesn't have.</returns>
    public int getAmmoAmountToMaximumLimit(string weaponName) => -1;
    public void setWeaponRemainAmmoFromInventory(playerWeaponSystem weapon) { }
    public void useAmmoFromInventory(string ammoName, int amount) { }

    /// <summary>The weapon in hand is empty.</summary>
    public void checkWeaponStateOnEmptyAmmo() { }
    public void changeToNextWeaponWithAmmo() { }
}
