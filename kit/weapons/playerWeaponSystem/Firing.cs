/*
 * Turns a key press or release into a shot, with its recoil, noise, spread, push and wear.
 * shootWeapon hands over to Shoot, which drops out early if the weapon is busy, empty or not
 * ready, and otherwise runs the effects, FireProjectiles and WearDown in that order. A burst
 * begins in Shoot and is carried on by GoOnWithBurst, which calls shootWeapon again as if the key
 * were pressed; shootingBurst and burstShotsLeft link the two. The KeepGoing routine drives
 * updateWeaponState after physics steps while the weapon is in use.
 */
namespace Qorvel;

/// <remarks>From the key to the shot.</remarks>
public partial class playerWeaponSystem
{
    [RunTime] public bool shootingBurst;
    /// <summary>Since somebody last began to count.</summary>
    [RunTime] public int lastAmountOfFiredProjectiles;

    /// <summary>
    /// Shots of the burst still to account for, the one just fired included. It means something
    /// only while shootingBurst is true.
    /// </summary>
    int burstShotsLeft;
    Routine weaponUpdate;

    /// <summary>
    /// The multiplier scales the time between shots, not the number per second: 0.2 with a
    /// multiplier of 0.5 gives 0.1, which is faster.
    /// </summary>
    protected override float fireInterval => weaponSettings.fireRate * (weaponsManager == null ? 1 : weaponsManager.fireRateMultiplierStat);

    /// <param name="shootAtKeyDown">False as the key is let go.</param>
    public void shootWeapon(bool isThirdPersonView, bool shootAtKeyDown, bool fullbodyAwarenessActive)
    {
        // Has to come before ForgetTargets, as a homing weapon decides in here whether to fire at
        // what is marked.
        Shoot(isThirdPersonView, shootAtKeyDown, fullbodyAwarenessActive);
        // whether it could fire or not
        if (!shootAtKeyDown) ForgetTargets();
    }

    void Shoot(bool isThirdPersonView, bool shootAtKeyDown, bool fullbodyAwarenessActive)
    {
        // Leaves before the key events, so a reload also holds back the down and up actions of an
        // ability.
        if (reloading || reloadingWithAnimationActive) return;
        if (IKWeaponManager != null && (IKWeaponManager.moving || !IKWeaponManager.weaponCanFire())) return;

        // Comes before the checks for ammo and readiness, so the key actions of an ability are
        // called even with an empty magazine or between two shots.
        CallKeyEvents(shootAtKeyDown, fullbodyAwarenessActive);
        if (weaponSettings.clipSize < 1 && weaponSettings.weaponUsesAmmo)
        {
            // Only a press counts as a try; letting the key go on an empty magazine does nothing
            // more.
            if (shootAtKeyDown) FireDry();
            return;
        }
        if (!readyToFire) return;

        if (weaponSettings.shootAProjectile || weaponSettings.launchProjectile) character?.setVisibleToAIState(true);
        bool fires = weaponSettings.isHommingProjectile ? FiresAtMarked(shootAtKeyDown) : shootAtKeyDown;
        if (!fires || WaitsForClip()) return;

        // A burst needs automatic as well as useBurst. The check of shootingBurst keeps the later
        // shots of a burst, which also pass here, from setting the count back to full.
        if (weaponSettings is { automatic: true, useBurst: true, burstAmount: >= 1 } && !shootingBurst)
            (shootingBurst, burstShotsLeft) = (true, weaponSettings.burstAmount);
        // Counts passes through here, not the projectiles that FireProjectiles launches.
        lastAmountOfFiredProjectiles++;
        Shake(isThirdPersonView);
        MakeNoise();
        PlayShot();
        LightMuzzle();
        PlayFireClip();
        if (!weaponSettings.createShellsOnReload) ejected = false;

        FireProjectiles(isThirdPersonView, fullbodyAwarenessActive);

        if (weaponSettings.weaponWithAbility)
        {
            lastShoot = Time.Now;
            if (weaponSettings.useEventOnFireWeapon) weaponSettings.eventOnFireWeapon.Call();
        }
        if (weaponSettings.applyForceAtShoot) PushCharacter();
        WearDown();
    }

    /// <summary>
    /// A homing weapon takes the target marked for this muzzle's index; any other leaves the search
    /// to the base class.
    /// </summary>
    protected override SceneObject FindTarget(Transform muzzle, int muzzleIndex) =>
        weaponSettings.isHommingProjectile ? MarkedFor(muzzleIndex) : base.FindTarget(muzzle, muzzleIndex);

    /// <summary>
    /// The up action is left out only in full body awareness with ignoreUpButtonActionOnFBA set,
    /// and even then free fire mode lets it through.
    /// </summary>
    void CallKeyEvents(bool pressed, bool fullBodyAwareness)
    {
        if (!weaponSettings.weaponWithAbility) return;

        if (pressed)
        {
            if (weaponSettings.useDownButton) weaponSettings.downButtonAction.Call();
        }
        else if (weaponSettings.useUpButton
            && (!fullBodyAwareness || !weaponSettings.ignoreUpButtonActionOnFBA || weaponsManager != null && weaponsManager.isUsingFreeFireMode()))
            weaponSettings.upButtonAction.Call();
    }

    /// <summary>
    /// Independent of Shoot: neither ammo, reloading nor the fire interval is looked at here.
    /// </summary>
    public void checkWeaponAbilityHoldButton()
    {
        if (weaponSettings is { weaponWithAbility: true, useHoldButton: true }) weaponSettings.holdButtonAction.Call();
    }

    void FireDry()
    {
        // with rounds to load it reloads by itself
        if (weaponSettings.remainAmmo != 0 || weaponSettings.infiniteAmmo) return;

        // Asks the inventory first, since it may have rounds the weapon doesn't know of. If
        // remainAmmo is no longer 0 after that, there is no click and no change of weapon.
        if (weaponsManager != null) weaponsManager.setWeaponRemainAmmoFromInventory(this);
        if (weaponSettings.remainAmmo != 0 || !Click()) return;
        if (weaponsManager == null || weaponsManager.pauseWeaponReloadActive) return;

        if (weaponsManager.changeToNextWeaponIfAmmoEmpty) weaponsManager.changeToNextWeaponWithAmmo();
        else weaponsManager.checkWeaponStateOnEmptyAmmo();
    }

    /// <summary>
    /// Fires the next shot of a running burst once the weapon is ready again. With a burstAmount of
    /// 3 the key fires the first, this method the second and third as the count falls to 2 and 1,
    /// and at 0 it passes a release instead.
    /// </summary>
    void GoOnWithBurst()
    {
        // Without this a burst would go on after its owner's death, as no key is needed for it.
        if (character is { isDead: true }) shootingBurst = false;
        if (!shootingBurst || !readyToFire || WaitsForClip()) return;

        // Counted before Shoot decides, so a shot that is blocked there is used up as well.
        bool fires = --burstShotsLeft > 0;
        shootWeapon(!firstPerson, fires, fullBodyAwarenessActive);
        // an empty magazine or a wall may have come between
        if (!fires || weaponSettings.clipSize < 1 && weaponSettings.weaponUsesAmmo) shootingBurst = false;
    }

    void Shake(bool isThirdPersonView)
    {
        if (weaponsManager != null)
        {
            if (weaponsManager.useCameraShakeOnShootEnabled) weaponsManager.checkWeaponCameraShake(usingRightHandDualWeapon);
            // A dual weapon looks only at its own shake setting; the single-weapon one doesn't
            // stand in for it.
            if (usingDualWeapon)
            {
                if (weaponSettings.shakeUpperBodyShootingDualWeapons)
                    weaponsManager.checkDualWeaponShakeUpperBodyRotationCoroutine(weaponSettings.dualWeaponShakeAmount, weaponSettings.dualWeaponShakeSpeed,
                        usingRightHandDualWeapon);
            }
            else if (weaponSettings.shakeUpperBodyWhileShooting)
                weaponsManager.checkShakeUpperBodyRotationCoroutine(weaponSettings.shakeAmount, weaponSettings.shakeSpeed);
        }
        if (IKWeaponManager == null) return;

        IKWeaponManager.startRecoil(isThirdPersonView);
        IKWeaponManager.setLastTimeMoved();
        IKWeaponManager.setShotCameraNoise();
    }

    protected override float SpreadOf(in Shot shot)
    {
        if (!carryingWeapon()) return 0;

        // In third person the weapon counts as aimed unless free fire mode is on; in first person
        // it must really be aimed.
        bool aimed = !shot.IsThirdPerson ? aimingInFirstPerson : weaponsManager == null || !weaponsManager.isUsingFreeFireMode();
        // FromBehind picks the pair of amounts, while IsThirdPerson above only picks how aiming is
        // judged.
        float most = (shot.FromBehind, aimed) switch
        {
            (true, true) => weaponSettings.thirdPersonSpreadAmountAiming,
            (true, false) => weaponSettings.thirdPersonSpreadAmountNoAiming,
            (false, true) => weaponSettings.firstPersonSpreadAmountAiming,
            (false, false) => weaponSettings.firstPersonSpreadAmountNoAiming,
        };
        if (weaponsManager == null) return most;

        // A multiplier of 0 counts as not set rather than as perfect accuracy. A spread of 2 with
        // a stat of 1.5 and an external multiplier of 0 gives 3.
        if (weaponsManager.spreadMultiplierStat > 0) most *= weaponsManager.spreadMultiplierStat;
        return weaponsManager.externalSpreadMultiplier == 0 ? most : most * weaponsManager.externalSpreadMultiplier;
    }

    protected override void SayWhomToHit(projectileInfo info)
    {
        // Without a manager the info keeps the layers and tags it came with.
        if (weaponsManager == null) return;

        info.targetToDamageLayer = weaponsManager.targetToDamageLayer;
        info.targetForScorchLayer = weaponsManager.targetForScorchLayer;
        info.useCustomIgnoreTags = weaponsManager.useCustomIgnoreTags;
        info.customTagsToIgnoreList = weaponsManager.customTagsToIgnoreList;
    }

    void PushCharacter()
    {
        if (character is not { } pushed) return;

        var (_, view) = Eyes();
        var push = weaponSettings.forceDirection;
        // forceAmount scales Z alone: a direction of (0, 1, -1) with an amount of 5 becomes (0, 1,
        // -5), which is then turned by the view.
        pushed.externalForce(view * new Vector3(push.X, push.Y, push.Z * weaponSettings.forceAmount));
    }

    public void resetLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles = 0;

    /// <summary>Keeps it going from now on, until it has been out of use for a while.</summary>
    public void activateWeaponUpdate()
    {
        if (ActiveAndEnabled) StartRoutine(ref weaponUpdate, KeepGoing());
    }

    public void stopActivateWeaponUpdate() => StopRoutine(ref weaponUpdate);

    public bool isWeaponUpdateActive() => weaponUpdate is { IsRunning: true };

    IEnumerator<Wait> KeepGoing()
    {
        const float afterUse = 5;
        // Put away at second 20, the weapon is updated until second 25. Taken up again within that
        // time, it goes on in the same routine.
        while (currentWeapon || Time.Now <= lastTimeWeaponActive + afterUse)
        {
            yield return Wait.PhysicsStep;
            updateWeaponState();
        }
    }
}
