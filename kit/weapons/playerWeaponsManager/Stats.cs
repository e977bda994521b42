/*
 * Keeps bonus values shared by the character's weapons as plain running totals: the weaponStat
 * methods add to or subtract from a total, while the initialize methods replace it, so an
 * initialize call made after increases discards them.
 */
namespace Qorvel;

/// <remarks>How good the character is with all of its weapons.</remarks>
public partial class playerWeaponsManager
{
    public float damageMultiplierStat = 1, extraDamageStat;
    public float spreadMultiplierStat = 1, fireRateMultiplierStat = 1;
    public float extraReloadSpeedStat = 1;
    /// <summary>Rounds that fit into every magazine besides.</summary>
    public int magazineExtraSizeStat;
    /// <summary>Of who runs, stands or crouches; 0 as long as nobody says.</summary>
    [RunTime] public float externalSpreadMultiplier;

    public void weaponStatIncreaseDamageMultiplierStat(float amount) => damageMultiplierStat += amount;
    public void initializeDamageMultiplierStatAmount(float newValue) => damageMultiplierStat = newValue;
    public void weaponStatIncreaseExtraDamageStat(float amount) => extraDamageStat += amount;
    public void initializeExtraDamageStatAmount(float newValue) => extraDamageStat = newValue;
    /// <summary>
    /// Subtracts, unlike its siblings, so a positive amount lowers the value: from 1, an amount of
    /// 0.25 leaves 0.75.
    /// </summary>
    public void weaponStatDecreaseSpreadMultiplierStat(float amount) => spreadMultiplierStat -= amount;
    public void initializeSpreadMultiplierStatAmount(float newValue) => spreadMultiplierStat = newValue;
    public void weaponStatIncreaseFireRateMultiplierStat(float amount) => fireRateMultiplierStat += amount;
    public void initializeFireRateMultiplierStatAmount(float newValue) => fireRateMultiplierStat = newValue;
    public void weaponStatIncreaseExtraReloadSpeedStat(float amount) => extraReloadSpeedStat += amount;
    public void initializeExtraReloadSpeedStatAmount(float newValue) => extraReloadSpeedStat = newValue;
    /// <summary>
    /// The cast drops the fraction of each amount before it is added, so 2.9 adds 2, and two calls
    /// with 0.5 add 0 rather than 1.
    /// </summary>
    public void weaponStatIncreaseMagazineExtraSizeStat(float amount) => magazineExtraSizeStat += (int)amount;
    public void initializeMagazineExtraSizeStatAmount(float newValue) => magazineExtraSizeStat = (int)newValue;
    public void setExternalSpreadMultiplier(float newValue) => externalSpreadMultiplier = newValue;
}
