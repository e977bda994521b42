namespace Qorvel;

/// <remarks>The rounds in the magazine and those besides.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>Shots take no rounds.</summary>
    [RunTime] public bool ignoreUseAmmoActive;

    /// <summary>What was left in the magazine of a weapon that comes out of an inventory.</summary>
    int? projectilesInMagazine;

    /// <summary>Rounds that fit into the magazine, together with what its bearer can do.</summary>
    int capacity => weaponSettings.ammoPerClip + extraCapacity;
    int extraCapacity => weaponsManager == null ? 0 : weaponsManager.magazineExtraSizeStat;

    void setAmmoValues()
    {
        if (weaponSettings.ammoPerClip == 0) weaponSettings.ammoPerClip = weaponSettings.clipSize;
        weaponSettings.clipSize = projectilesInMagazine ?? (weaponSettings.startWithEmptyClip ? 0 : weaponSettings.clipSize + extraCapacity);
        weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo;
    }

    public void setInitialProjectilesInMagazine(int newProjectilesInMagazine)
    {
        projectilesInMagazine = newProjectilesInMagazine < 0 ? null : newProjectilesInMagazine;
        if (projectilesInMagazine is not null) setAmmoValues();
    }

    /// <summary>Takes rounds out of the magazine.</summary>
    public void useAmmo(int amount)
    {
        weaponSettings.clipSize = Math.Max(weaponSettings.clipSize - amount, 0);
        ShowAmmo();
    }

    /// <summary>Takes rounds of those besides.</summary>
    public void useRemainAmmo(int amount)
    {
        SetReserve(weaponSettings.remainAmmo - amount);
        updateAmmoInfo();
    }

    public void getAmmo(int amount)
    {
        bool wasEmpty = weaponSettings.remainAmmo == 0 && weaponSettings.clipSize == 0;
        if (isUseRemainAmmoFromInventoryActive())
        {
            SetReserve(weaponSettings.remainAmmo - amount);
            weaponSettings.clipSize += amount;
        }
        else SetReserve(weaponSettings.remainAmmo + amount);

        if (wasEmpty && weaponSettings.autoReloadWhenClipEmpty && (carryingWeaponInFirstPerson || aimingInThirdPerson)) manualReload();
        updateAmmoInfo();
    }

    public void getAndUpdateAmmo(int amount)
    {
        getAmmo(amount);
        if (weaponsManager != null) weaponsManager.updateAmmo();
    }

    public void setRemainAmmoAmount(int newRemainAmmoAmount)
    {
        if (newRemainAmmoAmount == weaponSettings.remainAmmo) return;

        SetReserve(newRemainAmmoAmount);
        ShowAmmo();
    }

    public void setWeaponClipSizeValue(int newValue) => weaponSettings.clipSize = newValue;

    public void setCurrentProjectilesInMagazine(int newAmount)
    {
        weaponSettings.clipSize = newAmount;
        ShowMagazine();
    }

    public void setMagazineSize(int magazineSize)
    {
        weaponSettings.ammoPerClip = magazineSize;
        ShowMagazine();
    }

    public void setOriginalMagazineSize()
    {
        int size = original.ammoPerClip, tooMany = weaponSettings.clipSize - size;
        if (tooMany > 0)
        {
            weaponSettings.clipSize = size;
            SetReserve(weaponSettings.remainAmmo + tooMany);
        }
        setMagazineSize(size);
    }

    void SetReserve(int rounds) => weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo = Math.Max(rounds, 0);

    void ShowAmmo()
    {
        updateAmmoInfo();
        if (weaponsManager != null) weaponsManager.updateAmmo();
    }

    void ShowMagazine()
    {
        if (weaponsManager != null) weaponsManager.updateWeaponHUDInfo();
        updateAmmoInfo();
    }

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

    // what pickups on their way have promised counts as if it were here
    public bool hasAmmoLimit() => weaponSettings.useAmmoLimit;
    public bool hasMaximumAmmoAmount() => weaponSettings.useAmmoLimit && weaponSettings.remainAmmo >= weaponSettings.ammoLimit;
    public bool canIncreaseRemainAmmo() => weaponSettings.auxRemainAmmo < weaponSettings.ammoLimit;
    public int ammoAmountToMaximumLimit() => weaponSettings.ammoLimit - weaponSettings.auxRemainAmmo;
    public void addAuxRemainAmmo(int amount) => weaponSettings.auxRemainAmmo += amount;

    /// <summary>What it has besides the magazine lies in the inventory.</summary>
    public bool isUseRemainAmmoFromInventoryActive() => weaponSettings.useRemainAmmoFromInventory ||
        weaponsManager != null && weaponsManager.useAmmoFromInventoryInAllWeapons;

    public void setIgnoreUseAmmoActiveState(bool state) => ignoreUseAmmoActive = state;
}
