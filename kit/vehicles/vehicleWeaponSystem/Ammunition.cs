/*
 * Each weapon has rounds in its clip and a reserve behind it: UseRound takes from the clip,
 * getAmmo adds to the reserve, and Load refills the clip after a wait. Reload chooses between that
 * wait and the empty click. The reloading field lets one load run at a time, and shootWeapon
 * refuses to fire that weapon meanwhile. The questions by name pass over disabled weapons, and the
 * room left is counted from auxRemainAmmo, which getAmmo sets equal to the real reserve again.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Clips and reserves, and what pickups ask before they give some.</summary>
public partial class vehicleWeaponSystem
{
    public Sound outOfAmmo;
    public AudioElement outOfAmmoAudioElement = new();

    /// <summary>The one that is being loaded, whatever the driver has in hand meanwhile.</summary>
    [RunTime] public vehicleWeapons reloading;

    public bool checkIfWeaponIsAvailable(string weaponName) => Find(weaponName) is not null;
    public bool hasAmmoLimit(string weaponName) => Find(weaponName) is { useAmmoLimit: true };
    public bool hasMaximumAmmoAmount(string weaponName) => Find(weaponName) is { } weapon && hasMaximumAmmoAmount(weapon);
    public bool hasMaximumAmmoAmount(vehicleWeapons weaponToCheck) => weaponToCheck.useAmmoLimit && weaponToCheck.remainAmmo >= weaponToCheck.ammoLimit;
    public bool canIncreaseRemainAmmo(vehicleWeapons weaponToCheck) => weaponToCheck.auxRemainAmmo < weaponToCheck.ammoLimit;
    /// <summary>
    /// With a limit of 90 and 60 counted, there is room for 30. addAuxRemainAmmo raises that count
    /// without touching the reserve itself.
    /// </summary>
    public int ammoAmountToMaximumLimit(vehicleWeapons weaponToCheck) => weaponToCheck.ammoLimit - weaponToCheck.auxRemainAmmo;
    public void addAuxRemainAmmo(vehicleWeapons weaponToCheck, int amount) => weaponToCheck.auxRemainAmmo += amount;

    public void getAmmo(string ammoName, int amount)
    {
        // Unlike Find, this also accepts a weapon that is disabled, so it can collect rounds
        // before it is usable.
        if (weapons.Find(weapon => weapon.Name == ammoName) is not { } weapon) return;

        // Read before the amount is added, since the reserve is no longer zero afterwards.
        bool wasEmpty = weapon is { remainAmmo: 0, clipSize: 0 };
        weapon.auxRemainAmmo = weapon.remainAmmo += amount;
        if (weapon == currentWeapon) ShowAmmo();
        if (wasEmpty && weapon.autoReloadWhenClipEmpty) Reload(weapon);
    }

    vehicleWeapons Find(string weaponName) => weapons.Find(weapon => weapon.enabled && weapon.Name == weaponName);

    void UseRound(vehicleWeapons weapon)
    {
        weapon.clipSize = Math.Max(weapon.clipSize - 1, 0);
        if (weapon == currentWeapon) hudManager?.useAmmo(weapon.clipSize, weapon.infiniteAmmo ? -1 : weapon.remainAmmo);
    }

    void ShowAmmo()
    {
        if (!weaponsActivate || hudManager == null || currentWeapon is not { } weapon) return;

        hudManager.setWeaponName(weapon.Name, weapon.ammoPerClip, weapon.clipSize);
        hudManager.useAmmo(weapon.clipSize, weapon.infiniteAmmo ? -1 : weapon.remainAmmo);
    }

    void Reload(vehicleWeapons weapon = null)
    {
        weapon ??= currentWeapon;
        // The laser goes out even if the next line then refuses the load.
        if (weapon == currentWeapon) SwitchLaser(false);
        if (reloading is not null || !ActiveAndEnabled) return;

        if (weapon.remainAmmo <= 0 && !weapon.infiniteAmmo) Click();
        else StartRoutine(Load(weapon));
    }

    IEnumerator<Wait> Load(vehicleWeapons weapon)
    {
        reloading = weapon;
        Sound(weapon.reloadAudioElement);
        yield return Wait.Seconds(weapon.reloadTime);

        weapon.Refill();
        reloading = null;
        // The driver may have changed weapons during the wait, and then the display belongs to
        // another one.
        if (weapon == currentWeapon) ShowAmmo();
    }

    void Click()
    {
        // lastShoot is shared with real shots, so a trigger held on an empty clip clicks once per
        // fireRate and not at each call.
        if (Time.Now <= lastShoot + currentWeapon.fireRate) return;

        Sound(outOfAmmoAudioElement);
        lastShoot = Time.Now;
        NoteShotOnCursor();
    }

    void Sound(AudioElement element)
    {
        if (weaponsEffectsSource != null) (element.audioSource, element.audioSourceAssigned) = (weaponsEffectsSource, true);
        AudioPlayer.PlayOneShot(element, SceneObject);
    }
}
