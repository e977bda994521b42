namespace Qorvel;

/// <summary>What pickups ask before they give ammunition, and where they give it.</summary>
public partial class vehicleWeaponSystem
{
    public bool checkIfWeaponIsAvailable(string weaponName) => Find(weaponName) is not null;
    public bool hasAmmoLimit(string weaponName) => Find(weaponName) is { useAmmoLimit: true };
    public bool hasMaximumAmmoAmount(string weaponName) => Find(weaponName) is { } weapon && hasMaximumAmmoAmount(weapon);
    public bool hasMaximumAmmoAmount(vehicleWeapons weaponToCheck) => weaponToCheck.useAmmoLimit && weaponToCheck.remainAmmo >= weaponToCheck.ammoLimit;
    public bool canIncreaseRemainAmmo(vehicleWeapons weaponToCheck) => weaponToCheck.auxRemainAmmo < weaponToCheck.ammoLimit;
    public int ammoAmountToMaximumLimit(vehicleWeapons weaponToCheck) => weaponToCheck.ammoLimit - weaponToCheck.auxRemainAmmo;
    public void addAuxRemainAmmo(vehicleWeapons weaponToCheck, int amount) => weaponToCheck.auxRemainAmmo += amount;

    public void getAmmo(string ammoName, int amount)
    {
        if (weapons.Find(weapon => weapon.Name == ammoName) is { } weapon) weapon.auxRemainAmmo = weapon.remainAmmo += amount;
    }

    vehicleWeapons Find(string weaponName) => weapons.Find(weapon => weapon.enabled && weapon.Name == weaponName);
}
