using Qorvel.Audio;

namespace Qorvel;

/// <remarks>The rounds in the magazine and those besides.</remarks>
public partial class playerWeaponSystem
{
    public Sound outOfAmmo;
    public AudioElement outOfAmmoAudioElement = new();

    [RunTime] public bool ignoreUseAmmoActive;

    public int getProjectilesInMagazine() => weaponSettings.clipSize;
    public int getWeaponClipSize() => weaponSettings.clipSize;
    public int getMagazineSize() => weaponSettings.ammoPerClip;
    public int getRegularRemainAmmo() => weaponSettings.remainAmmo;
    public int getAllRemainAmmoOnWeapon() => weaponSettings.clipSize + (weaponSettings.infiniteAmmo ? 0 : weaponSettings.remainAmmo);
    public int getAmmoAmountToRefillMagazine() => weaponSettings.ammoPerClip - weaponSettings.clipSize;
    public string getWeaponSystemAmmoName() => weaponSettings.ammoName;
    public string getCurrentAmmoText() => $"{weaponSettings.clipSize}/{(weaponSettings.infiniteAmmo ? "Inf" : weaponSettings.remainAmmo)}";

    public bool remainAmmoInClip() => weaponSettings.clipSize > 0;
    public bool isCurrentMagazineEmpty() => weaponSettings.clipSize == 0;
    public bool isRemainAmmoEmpty() => weaponSettings.remainAmmo == 0;
    public bool hasAnyAmmo() => weaponSettings.remainAmmo > 0 || weaponSettings.clipSize > 0 || weaponSettings.infiniteAmmo || !weaponSettings.weaponUsesAmmo;

    public bool hasAmmoLimit() => weaponSettings.useAmmoLimit;
    public bool hasMaximumAmmoAmount() => weaponSettings.useAmmoLimit && weaponSettings.remainAmmo >= weaponSettings.ammoLimit;
    public bool canIncreaseRemainAmmo() => weaponSettings.auxRemainAmmo < weaponSettings.ammoLimit;
    public int ammoAmountToMaximumLimit() => weaponSettings.ammoLimit - weaponSettings.auxRemainAmmo;
    public void addAuxRemainAmmo(int amount) => weaponSettings.auxRemainAmmo += amount;

    public bool isUseRemainAmmoFromInventoryActive() => weaponSettings.useRemainAmmoFromInventory ||
        weaponsManager != null && weaponsManager.useAmmoFromInventoryInAllWeapons;

    /// <summary>Takes rounds out of the magazine.</summary>
    public void useAmmo(int amount) { }
    /// <summary>Takes rounds of those besides.</summary>
    public void useRemainAmmo(int amount) { }
    public void getAmmo(int amount) { }
    public void getAndUpdateAmmo(int amount) { }
    public void setRemainAmmoAmount(int newRemainAmmoAmount) { }
    public void setInitialProjectilesInMagazine(int newProjectilesInMagazine) { }
    public void setCurrentProjectilesInMagazine(int newAmount) { }
    public void setIgnoreUseAmmoActiveState(bool state) => ignoreUseAmmoActive = state;
}
