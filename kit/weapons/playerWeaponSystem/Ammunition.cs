/*
 * Keeps count of the rounds in the magazine, which is clipSize, and of those besides, which is
 * remainAmmo. ammoPerClip is the magazine's size, to which the bearer may add. When the reserve
 * lies in an inventory, Load takes rounds from there or gives them back and then reads the reserve
 * anew. Methods that change a count update the display themselves, except for the plain setters,
 * which leave that to the caller.
 */
namespace Qorvel;

/// <remarks>How its bearer, an inventory and attachments change its rounds.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>Shots take no rounds.</summary>
    [RunTime] public bool ignoreUseAmmoActive;

    /// <summary>What was left in the magazine of a weapon that comes out of an inventory.</summary>
    int? projectilesInMagazine;

    /// <summary>
    /// A weapon without a bearer has no extra room.
    /// </summary>
    int extraCapacity => weaponsManager == null ? 0 : weaponsManager.magazineExtraSizeStat;
    protected override int capacity => base.capacity + extraCapacity;

    void setAmmoValues()
    {
        // A size of 0 means that clipSize gives it. This must be read before the next line turns
        // clipSize into the number of rounds loaded.
        if (weaponSettings.ammoPerClip == 0) weaponSettings.ammoPerClip = weaponSettings.clipSize;
        // A remembered count wins over an empty start, and that over a full magazine: 30 with 10
        // extra gives 40. Without a remembered count a second call would add the extra again.
        weaponSettings.clipSize = projectilesInMagazine ?? (weaponSettings.startWithEmptyClip ? 0 : weaponSettings.clipSize + extraCapacity);
        weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo;
    }

    public void setInitialProjectilesInMagazine(int newProjectilesInMagazine)
    {
        // A negative number means that nothing is remembered; 0 is a real, empty magazine. Only a
        // real count sets the values again.
        projectilesInMagazine = newProjectilesInMagazine < 0 ? null : newProjectilesInMagazine;
        if (projectilesInMagazine is not null) setAmmoValues();
    }

    internal override void Recall(int inMagazine, int besides)
    {
        setInitialProjectilesInMagazine(inMagazine);
        SetReserve(besides);
    }

    protected override void UseRound()
    {
        if (!ignoreUseAmmoActive) useAmmo(1);
    }

    /// <summary>Takes rounds of those besides.</summary>
    public void useRemainAmmo(int amount)
    {
        SetReserve(weaponSettings.remainAmmo - amount);
        updateAmmoInfo();
    }

    public void getAmmo(int amount)
    {
        // Has to be read before the rounds are added, or the weapon would no longer count as
        // empty.
        bool wasEmpty = weaponSettings.remainAmmo == 0 && weaponSettings.clipSize == 0;
        if (isUseRemainAmmoFromInventoryActive())
        {
            // The rounds move from the reserve into the magazine: with 90 besides and an amount of
            // 10, 80 stay there and clipSize grows by 10.
            SetReserve(weaponSettings.remainAmmo - amount);
            weaponSettings.clipSize += amount;
        }
        else SetReserve(weaponSettings.remainAmmo + amount);

        // Reloads by itself only while the weapon is at the ready: carried in first person or
        // aimed in third.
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
        // Nothing has changed, so the display is left alone.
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
        // Works out the surplus before the size changes: 45 rounds in a magazine of 30 unload 15.
        int size = original.ammoPerClip, tooMany = weaponSettings.clipSize - size;
        if (tooMany > 0) Load(-tooMany);
        setMagazineSize(size);
    }

    protected override void Load(int rounds)
    {
        bool outOfInventory = weaponsManager != null && isUseRemainAmmoFromInventoryActive();
        // what finds no room there stays in the magazine
        if (outOfInventory && rounds < 0) rounds = -weaponsManager.GiveBackAmmo(weaponSettings.ammoName, -rounds);
        base.Load(rounds);
        // Nothing moved, or there is no bearer to tell.
        if (rounds == 0 || weaponsManager == null) return;

        if (outOfInventory && rounds > 0) weaponsManager.useAmmoFromInventory(weaponSettings.ammoName, rounds);
        // Reads the reserve after the inventory has changed, so that both agree.
        if (outOfInventory) weaponsManager.setWeaponRemainAmmoFromInventory(this);
        weaponsManager.checkToUpdateInventoryWeaponAmmoText();
    }

    protected override void ShowAmmo()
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
    public int getMagazineSize() => weaponSettings.ammoPerClip;
    public int getRegularRemainAmmo() => weaponSettings.remainAmmo;
    /// <summary>
    /// An endless reserve adds nothing to the sum, so this gives only the magazine.
    /// </summary>
    public int getAllRemainAmmoOnWeapon() => weaponSettings.clipSize + (weaponSettings.infiniteAmmo ? 0 : weaponSettings.remainAmmo);
    /// <summary>
    /// Leaves out the extra capacity, so it can go below zero: 40 rounds in a magazine of 30 give
    /// -10.
    /// </summary>
    public int getAmmoAmountToRefillMagazine() => weaponSettings.ammoPerClip - weaponSettings.clipSize;
    public string getWeaponSystemAmmoName() => weaponSettings.ammoName;
    public void setWeaponSystemAmmoName(string newAmmoName) => weaponSettings.ammoName = newAmmoName;
    public bool isCurrentMagazineEmpty() => weaponSettings.clipSize == 0;
    public bool isRemainAmmoEmpty() => weaponSettings.remainAmmo == 0;

    /// <summary>What it has besides the magazine lies in the inventory.</summary>
    public bool isUseRemainAmmoFromInventoryActive() => weaponSettings.useRemainAmmoFromInventory ||
        weaponsManager != null && weaponsManager.useAmmoFromInventoryInAllWeapons;

    public void setIgnoreUseAmmoActiveState(bool state) => ignoreUseAmmoActive = state;
}
