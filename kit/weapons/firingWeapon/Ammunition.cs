namespace Qorvel;

/// <remarks>The rounds in the magazine and those besides.</remarks>
public abstract partial class firingWeapon
{
    /// <summary>Rounds that fit into the magazine, together with what its bearer can do.</summary>
    protected virtual int capacity => weaponSettings.ammoPerClip;

    /// <summary>What has the rounds that it fires.</summary>
    protected virtual weaponInfo loaded => weaponSettings;

    /// <summary>Takes rounds out of the magazine.</summary>
    public void useAmmo(int amount)
    {
        weaponSettings.clipSize = Math.Max(weaponSettings.clipSize - amount, 0);
        ShowAmmo();
    }

    /// <summary>Each muzzle takes one.</summary>
    protected virtual void UseRound() => useAmmo(1);

    protected virtual void ShowAmmo() { }

    /// <summary>Fills the magazine with what there is.</summary>
    protected void Refill()
    {
        if (!weaponSettings.weaponUsesAmmo) return;

        if (weaponSettings.infiniteAmmo) weaponSettings.clipSize = capacity;
        else
        {
            if (weaponSettings is { removePreviousAmmoOnClip: true, remainAmmo: > 0 }) weaponSettings.clipSize = 0;
            Load(Math.Min(weaponSettings.remainAmmo, capacity - weaponSettings.clipSize));
        }
        ShowAmmo();
    }

    /// <param name="rounds">Below 0 where a smaller magazine gives some back.</param>
    protected virtual void Load(int rounds)
    {
        weaponSettings.clipSize += rounds;
        SetReserve(weaponSettings.remainAmmo - rounds);
    }

    /// <summary>Its rounds are as they were in a saved game. To be called before its first frame.</summary>
    internal virtual void Recall(int inMagazine, int besides)
    {
        if (weaponSettings.ammoPerClip == 0) weaponSettings.ammoPerClip = weaponSettings.clipSize;
        (weaponSettings.clipSize, weaponSettings.startWithEmptyClip) = (inMagazine, false);
        SetReserve(besides);
    }

    protected void SetReserve(int rounds) => weaponSettings.auxRemainAmmo = weaponSettings.remainAmmo = Math.Max(rounds, 0);

    public string getWeaponSystemName() => weaponSettings.Name;
    public int getWeaponClipSize() => loaded.clipSize;
    public string getCurrentAmmoText() => $"{loaded.clipSize}/{(loaded.infiniteAmmo ? "Inf" : loaded.remainAmmo)}";
    public bool remainAmmoInClip() => loaded.clipSize > 0;
    public bool hasAnyAmmo() => loaded.remainAmmo > 0 || loaded.clipSize > 0 || loaded.infiniteAmmo || !loaded.weaponUsesAmmo;

    // what pickups on their way have promised counts as if it were here
    public bool hasAmmoLimit() => loaded.useAmmoLimit;
    public bool hasMaximumAmmoAmount() => loaded.useAmmoLimit && loaded.remainAmmo >= loaded.ammoLimit;
    public bool canIncreaseRemainAmmo() => loaded.auxRemainAmmo < loaded.ammoLimit;
    public int ammoAmountToMaximumLimit() => loaded.ammoLimit - loaded.auxRemainAmmo;
    public void addAuxRemainAmmo(int amount) => loaded.auxRemainAmmo += amount;
}
