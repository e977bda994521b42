/*
 * Refills the magazine, by hand, by itself when empty, or round by round. manualReload, CheckClip
 * and ReloadAsItIsAimed lead to reloadWeapon, which either refills at once or starts the Reload
 * routine with its delays, events and sounds. While reloading or reloadingWithAnimationActive is
 * true, Shoot refuses to fire. cancelReloadIfActive ends the routine early and does the rest of
 * its work itself.
 */
namespace Qorvel;

/// <remarks>Fresh rounds into the magazine.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>
    /// Seconds from aiming to a reload that starts by itself: aimed at 10.0, the weapon may reload
    /// after 10.3.
    /// </summary>
    const float BeforeReload = 0.3f;

    [RunTime] public bool reloading;
    /// <summary>An animation of the hands reloads it; until it ends, it can't fire.</summary>
    [RunTime] public bool reloadingWithAnimationActive;
    /// <summary>
    /// Makes reloadWeapon refill on the spot. No routine runs, so reloading isn't set and nothing
    /// has to be waited for.
    /// </summary>
    [RunTime] public bool ignoreReloadAnimationAndDelayActive;

    Routine reload;
    SceneObject magazineInHand;
    /// <summary>
    /// Both automatic reloads take it as a time of aiming only if it is above 0.
    /// </summary>
    float lastTimeAimWeapon;

    public void manualReload()
    {
        // A second press during a reload is ignored, as is one with a full magazine.
        if (!reloading && weaponSettings.weaponUsesAmmo && weaponSettings.clipSize < capacity) reloadWeapon();
    }

    void reloadWeapon()
    {
        if (weaponsManager is { pauseWeaponReloadActive: true }) return;

        if (ignoreReloadAnimationAndDelayActive) Refill();
        else if (ActiveAndEnabled) StartRoutine(ref reload, Reload());
    }

    IEnumerator<Wait> Reload()
    {
        // Otherwise the rest of an interrupted burst would go off by itself once the magazine is
        // full.
        shootingBurst = false;
        // Leaves before reloading is set, so an empty reserve gives a click and doesn't block the
        // weapon.
        if (weaponSettings.remainAmmo <= 0 && !weaponSettings.infiniteAmmo)
        {
            Click();
            yield break;
        }
        if (weaponSettings.ignoreAnyWaitTimeOnReload)
        {
            Refill();
            yield break;
        }

        // From here until the end the weapon can't fire. The waits add up: 0.2 before, 0.3 to drop
        // the magazine, 0.1 of delay and 1.5 of reload time hold it for 2.1 seconds.
        reloading = true;
        // the view may change meanwhile; the hands go on as they began
        bool within = firstPerson;
        if (within ? weaponSettings.usePreReloadDelayFirstPerson : weaponSettings.usePreReloadDelayThirdPerson)
            yield return Wait.Seconds(within ? weaponSettings.preReloadDelayFirstPerson : weaponSettings.preReloadDelayThirdPerson);

        if (within && IKWeaponManager != null) IKWeaponManager.reloadWeaponFirstPerson();
        if (weaponSettings.useReloadEvent) CallReloadEvent(within);

        if (weaponSettings.dropClipWhenReload && (within ? weaponSettings.dropClipWhenReloadFirstPerson : weaponSettings.dropClipWhenReloadThirdPerson))
        {
            yield return Wait.Seconds(within ? weaponSettings.delayDropClipWhenReloadFirstPerson : weaponSettings.delayDropClipWhenReloadThirdPerson);
            DropMagazine();
        }
        if (weaponSettings is { useShellOnWeaponShootEnabled: true, createShellsOnReload: true })
        {
            yield return Wait.Seconds(within ? weaponSettings.createShellsOnReloadDelayFirstPerson : weaponSettings.createShellsOnReloadDelayThirdPerson);
            EjectShells();
        }
        if (within ? weaponSettings.useReloadDelayFirstPerson : weaponSettings.useReloadDelayThirdPerson)
            yield return Wait.Seconds(within ? weaponSettings.reloadDelayFirstPerson : weaponSettings.reloadDelayThirdPerson);

        // A name for which the animation has no clip is passed over; the sound and the wait below
        // come all the same.
        if (useReloadClip && weaponAnimation[weaponSettings.reloadAnimationName] is { } run)
        {
            (run.Speed, run.Time) = (weaponSettings.reloadAnimationSpeed, 0);
            weaponAnimation.Play(weaponSettings.reloadAnimationName);
        }
        playSound(weaponSettings.reloadAudioElement);
        yield return Wait.Seconds(within ? weaponSettings.reloadTimeFirstPerson : weaponSettings.reloadTimeThirdPerson);

        // The rounds go in before the flag falls, so the weapon is never free to fire with the old
        // count.
        Refill();
        reloading = false;
    }

    bool useReloadClip => weaponSettings.useReloadAnimation && weaponAnimation != null
        && (firstPerson ? weaponSettings.useReloadOnFirstPerson : weaponSettings.useReloadOnThirdPerson);

    void CallReloadEvent(bool within)
    {
        // Full body awareness counts as first person here, unless the settings ask for the
        // third-person event. The outer check picks the view, the inner one whether that view has
        // an event at all.
        if (within || fullBodyAwarenessActive && !weaponSettings.useThirdPersonEventOnReloadOnFBAView)
        {
            if (weaponSettings.useReloadEventFirstPerson)
                (usingDualWeapon ? weaponSettings.reloadDualWeaponFirstPersonEvent : weaponSettings.reloadSingleWeaponFirstPersonEvent).Call();
        }
        else if (weaponSettings.useReloadEventThirdPerson)
            (usingDualWeapon ? weaponSettings.reloadDualWeaponThirdPersonEvent : weaponSettings.reloadSingleWeaponThirdPersonEvent).Call();
    }

    /// <summary>One round, of a weapon that is loaded round by round.</summary>
    public void reloadSingleProjectile()
    {
        if (!weaponSettings.weaponUsesAmmo || weaponSettings.clipSize >= capacity) return;

        // Infinite ammo adds a round without touching the reserve. Otherwise at most one is
        // loaded, and 0 if the reserve is empty.
        if (weaponSettings.infiniteAmmo) weaponSettings.clipSize++;
        else Load(Math.Min(weaponSettings.remainAmmo, 1));
        ShowAmmo();
    }

    /// <summary>Who is interrupted has the rounds in already.</summary>
    public void cancelReloadIfActive()
    {
        if (!reloading && !reloadingWithAnimationActive) return;

        // Stopped first, or the routine would wake later and refill a second time. As it no longer
        // reaches its own end, reloading is reset below.
        StopRoutine(ref reload);
        Refill();
        reloading = false;
        placeMagazineInPlayerHand(false);
        // its pieces, and the marks of the hands, are where they belong again
        if (useReloadClip && weaponAnimation[weaponSettings.reloadAnimationName] is { } run) run.Time = run.Length;
        if (weaponSettings.useEventOnCancelReload) weaponSettings.eventOnCancelReload.Call();
    }

    // after each physics step
    void CheckClip()
    {
        if (WaitsForClip() || weaponSettings is not { clipSize: 0, weaponUsesAmmo: true, autoReloadWhenClipEmpty: true }) return;
        // Asked here, before any reload starts, so that an empty reserve doesn't bring a click
        // from Reload at each step.
        if (weaponSettings.remainAmmo <= 0 && !weaponSettings.infiniteAmmo) return;
        // A weapon still moving or being raised waits for a later step.
        if (IKWeaponManager is { moving: true } or { aimingWeaponInProcess: true }) return;

        // In first person it reloads at once; otherwise only if it has been aimed, and
        // BeforeReload has passed since.
        if (carryingWeaponInFirstPerson || lastTimeAimWeapon > 0 && Time.Now > lastTimeAimWeapon + BeforeReload) reloadWeapon();
    }

    void ReloadAsItIsAimed()
    {
        // Goes through manualReload, so a reload that already runs isn't started again.
        if (weaponSettings is { clipSize: 0, weaponUsesAmmo: true, autoReloadWhenClipEmpty: true } && lastTimeAimWeapon > 0
            && Time.Now > lastTimeAimWeapon + BeforeReload)
            manualReload();
    }

    /// <summary>Shows a magazine in the hand that doesn't hold the weapon, or puts it away.</summary>
    public void placeMagazineInPlayerHand(bool state)
    {
        // Only hidden, not destroyed, so that the same clone serves the next reload.
        if (!state && magazineInHand != null) magazineInHand.Active = false;
        if (!state || weaponSettings.clipModel == null || weaponSettings.magazineInHandGameObject == null) return;

        // Cloned at first need and shown again from then on.
        if (magazineInHand == null) magazineInHand = weaponSettings.magazineInHandGameObject.Clone();
        magazineInHand.Active = true;
        if (IKWeaponManager != null) IKWeaponManager.placeMagazineInPlayerHand(magazineInHand.Transform, weaponSettings.magazineInHandTransform);
    }

    public bool isWeaponReloading() => reloading;
    /// <summary>
    /// While this is true Shoot refuses to fire, so whoever sets it must also clear it when the
    /// animation ends.
    /// </summary>
    public void setReloadingWithAnimationActiveState(bool state) => reloadingWithAnimationActive = state;
    public void setIgnoreReloadAnimationAndDelayActiveState(bool state) => ignoreReloadAnimationAndDelayActive = state;
}
