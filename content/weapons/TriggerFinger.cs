namespace HollowHunt;

/// <summary>
/// Whoever pulls the trigger while he is struck, or a little early, fires as soon as he can, and whoever keeps pulling
/// goes on where he was interrupted.
/// </summary>
public class TriggerFinger : Behaviour
{
    /// <summary>Seconds: so long a short press is remembered, so often it is tried, and after so long a silence somebody was interrupted.</summary>
    const float Remembers = .8f, Tries = .1f, Interrupted = .3f;

    public playerWeaponsManager weapons;
    /// <summary>Somebody pulls who has no gun at all.</summary>
    public EventList eventOnNoGun = new();

    bool pulls, owes;
    float pulledAt, triedAt;

    // who draws with it doesn't fire yet
    public void Pull()
    {
        pulls = true;
        owes = weapons.isPlayerCarringWeapon();
        pulledAt = Time.Now;
        triedAt = Time.Now;
        if (!weapons.checkIfWeaponsAvailable()) eventOnNoGun.Call();
    }

    public void LetGo() => pulls = false;

    protected override void OnFrame()
    {
        if (!pulls && !owes) return;

        var gun = weapons.currentWeaponSystem;
        if (gun == null || weapons.usingDualWeapon || !weapons.isPlayerCarringWeapon() || gun.reloading || gun.weaponSettings.weaponWithAbility
            || gun.getProjectilesInMagazine() <= 0 || weapons.lastTimeFired >= pulledAt || !pulls && Time.Now > pulledAt + Remembers) owes = false;
        bool goesOn = pulls && gun is { reloading: false, weaponSettings: { automatic: true, useBurst: false, weaponWithAbility: false, clipSize: > 0 } }
            && Time.Now > MathF.Max(weapons.lastTimeFired, pulledAt) + Interrupted && weapons.isPlayerCarringWeapon() && !weapons.usingDualWeapon;
        if (!owes && !goesOn || Time.Now < triedAt + Tries) return;

        triedAt = Time.Now;
        weapons.inputHoldOrReleaseShootWeapon(true);
        if (!pulls) weapons.inputHoldOrReleaseShootWeapon(false);
    }
}
