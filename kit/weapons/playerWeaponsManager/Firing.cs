/*
 * Turns presses of the fire keys into drawing, aiming and shots. Each of three Trigger objects,
 * one for a single weapon and two for a pair, keeps the state of its key. A press goes through
 * PressOrRelease to Hold, whose routine calls Pull on physics steps; Pull has Raise bring the
 * weapon up and then calls Fire. Letting go ends in LetGo, which stops the routine and may leave
 * the aim to a timer that checkForDisableFreeFireModeAfterStopFiring watches. shootWeapon and
 * shootDualWeapon go straight to Fire, past the checks in MayFire and Raise.
 */
namespace Qorvel;

/// <remarks>From the key, or the mind of an AI, to the weapon that fires.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// The first gates firing, reloading, secondary actions, melee by key and the splitting of a
    /// pair; of these, the second gates firing alone.
    /// </summary>
    public bool generalWeaponsInputActive = true, fireWeaponsInputActive = true;
    [RunTime] public bool shootWeaponEnabled = true;

    /// <summary>The key to fire aims by itself as long as it is held.</summary>
    public bool canFireWeaponsWithoutAiming;
    public bool useAimCameraOnFreeFireMode;
    /// <summary>
    /// Counted from lastTimeFired, which shots and a running reload animation push forward.
    /// </summary>
    public float timeToStopAimAfterStopFiring = 0.85f;
    public bool drawWeaponIfFireButtonPressed, drawAndAimWeaponIfFireButtonPressed;
    public bool useCameraShakeOnShootEnabled;
    public bool ignoreShakeUpperBodyEnabled;

    // whom and what shots can meet
    public int targetToDamageLayer, targetForScorchLayer;
    public bool useCustomLayerToCheck;
    public int customLayerToCheck;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];

    /// <summary>
    /// The first is for a single weapon, the others for a pair; Shoots picks the one that belongs
    /// to a trigger.
    /// </summary>
    [RunTime] public bool shootingSingleWeapon, shootingRightWeapon, shootingLeftWeapon;
    [RunTime] public bool aimingWeaponFromShooting;
    /// <summary>
    /// Set while the trigger that raised the weapon is held; after that
    /// checkToKeepWeaponAfterAimingWeaponFromShooting takes over. isUsingFreeFireMode covers both.
    /// </summary>
    [RunTime] public bool usingFreeFireMode;
    /// <summary>The aim for firing ends a little after the last shot.</summary>
    [RunTime] public bool checkToKeepWeaponAfterAimingWeaponFromShooting;
    /// <summary>That end of the aim for a character that moves in a plane.</summary>
    [RunTime] public bool checkToKeepWeaponAfterAimingWeaponFromShooting2_5d;
    [RunTime] public float lastTimeFired;

    /// <summary>Seconds in which a weapon still comes out.</summary>
    const float JustDrawn = 0.2f;

    /// <summary>What fires one weapon: the only one, or either of a pair.</summary>
    sealed class Trigger
    {
        /// <summary>
        /// OfPair must equal usingDualWeapon for the trigger to fire. Right matters only together
        /// with OfPair.
        /// </summary>
        public bool OfPair, Right;
        public Routine Held;
        /// <summary>The shot of the last press is still to come.</summary>
        public bool OwesShot;
        /// <summary>The key is up already.</summary>
        public bool Released;
    }

    readonly Trigger single = new(), right = new() { OfPair = true, Right = true }, left = new() { OfPair = true };
    bool ignoreDisableAimModeIfActive;

    public void inputHoldOrReleaseShootWeapon(bool holding) => PressOrRelease(single, holding);

    public void inputHoldOrReleaseShootRightWeapon(bool holding)
    {
        // The key has three roles, tested in this order: it aims, it does nothing because the left
        // key fires both, or it fires the right weapon.
        if (aimDualWeaponsWithRightShootInputEnabled) inputStartOrStopAimWeapon(holding);
        else if (!shootDualWeaponsWithSingleInputEnabled) PressOrRelease(right, holding);
    }

    public void inputHoldOrReleaseShootLeftWeapon(bool holding)
    {
        PressOrRelease(left, holding);
        if (shootDualWeaponsWithSingleInputEnabled) PressOrRelease(right, holding);
    }

    public void setHoldShootWeaponState(bool state)
    {
        // Hold leaves OwesShot false, so unlike a press this owes no first shot: an automatic
        // weapon fires from the routine, a semi-automatic one gets only its held ability.
        if (state) Hold(single);
        else LetGo(single);
    }

    void PressOrRelease(Trigger trigger, bool pressed)
    {
        // A release is passed on even when firing isn't allowed, so a trigger can't stay held
        // because the pair was split or input was switched off in between.
        if (!pressed) Release(trigger);
        else if (MayFire(trigger) && !(fullBodyAwarenessActive && Weapon(trigger) is var weapon && weapon != null && !weapon.weaponCanFire()))
        {
            // Hold comes first because it clears OwesShot, which is then set before Raise can draw
            // a weapon.
            Hold(trigger);
            // who draws with this key doesn't fire yet
            trigger.OwesShot = isUsingWeapons();
            // An automatic weapon is only raised now and fires from the routine on a later physics
            // step; any other tries its shot at once.
            if (FiresWhileHeld(trigger)) Raise(trigger);
            else Pull(trigger);
        }
    }

    void Hold(Trigger trigger)
    {
        trigger.OwesShot = trigger.Released = false;
        StartRoutine(ref trigger.Held, KeepPulling(trigger));
    }

    IEnumerator<Wait> KeepPulling(Trigger trigger)
    {
        do
        {
            // The wait comes first, since a press has already done its own Raise or Pull.
            yield return Wait.PhysicsStep;
            // Splitting the pair ends the hold here, as MayFire compares the trigger with
            // usingDualWeapon. Reloading ends it too, so the key must be pressed again afterwards.
            if (!MayFire(trigger) || Gun(trigger) is not { } gun || gun.isWeaponReloading() || Weapon(trigger).isReloadingWeapon()) break;

            Pull(trigger);
        }
        while (!trigger.Released || ShotIsComing(trigger));

        LetGo(trigger);
    }

    void Pull(Trigger trigger)
    {
        var gun = Gun(trigger);
        // OwesShot stays set while the weapon isn't ready, so the next step tries again. After a
        // tap with a lowered semi-automatic weapon, the press starts the aim, the key comes up,
        // the routine goes on while ShotIsComing holds, and the shot leaves on the first step with
        // the hands in position.
        if (!Raise(trigger) || gun == null || Weapon(trigger) is { moving: true }) return;

        // Three cases under a held key: plain automatic fires on each step; automatic with burst
        // fires for the press and then does nothing here; semi-automatic fires for the press and
        // then only feeds the held ability.
        if (trigger.OwesShot || FiresWhileHeld(trigger)) Fire(trigger, true);
        else if (!gun.weaponSettings.automatic) gun.checkWeaponAbilityHoldButton();
        trigger.OwesShot = false;
    }

    /// <summary>Aims, if the character may fire without having aimed.</summary>
    /// <returns>Whether the weapon points ahead.</returns>
    bool Raise(Trigger trigger)
    {
        if (!handsAreFree) return false;

        // A character moved by the nav mesh doesn't draw or aim through this; one without a
        // playerManager may.
        bool mayAct = playerManager is not { playerNavMeshEnabled: true };
        if (!isUsingWeapons())
        {
            // Even if a draw starts here the result is false, so no shot follows in the same call.
            if (mayAct && drawWeaponIfFireButtonPressed && !currentWeaponIsMoving()) drawOrKeepWeapon(true);
            return false;
        }
        if (mayAct && canFireWeaponsWithoutAiming && carryingWeaponInThirdPerson && !aimingInThirdPerson && isThirdPersonView) AimToFire();
        // In first person carrying is enough; third person also needs the aim and the hands in
        // position.
        return carryingWeaponInFirstPerson || aimingInThirdPerson && HoldsInPosition(trigger);
    }

    void AimToFire()
    {
        // In a plane only a flag for the timer is set; free fire mode is for movement in space.
        if (!movesInSpace) checkToKeepWeaponAfterAimingWeaponFromShooting2_5d = true;
        else
        {
            enableFreeFireModeState();
            // Marks the aim as not coming from the aim key; disableFreeFireModeState keeps the
            // upper body bent only for that key.
            aimModeInputPressed = false;
            aimingWeaponFromShooting = true;
            // Right after a quick draw the aim has to wait: drawn at 5.0, it doesn't start until
            // after 5.2. Raise reports false meanwhile, and the routine asks again on later steps.
            if (useQuickDrawWeapon && Time.Now <= lastTimeDrawWeapon + JustDrawn) return;
        }
        aimCurrentWeapon(true);
    }

    void Release(Trigger trigger)
    {
        trigger.Released = true;
        // With a shot still to come the routine stays alive and calls LetGo itself afterwards;
        // otherwise the hold ends now.
        if (trigger.Held is not { IsRunning: true } || !ShotIsComing(trigger)) LetGo(trigger);
    }

    // whatever has come between, nothing goes on firing or aiming that nobody holds any more
    void LetGo(Trigger trigger)
    {
        // Nothing held and nothing firing means nothing to undo, so a repeated call leaves aim and
        // free fire alone.
        if (trigger.Held is null && !Shoots(trigger)) return;

        StopRoutine(ref trigger.Held);
        // The gun is told to stop only if the trigger could still fire and the hands are free;
        // otherwise just the flag is cleared.
        if (MayFire(trigger) && handsAreFree) Fire(trigger, false);
        else Shoots(trigger) = false;

        if (aimingWeaponFromShooting && movesInSpace && isThirdPersonView)
        {
            // An aim begun by firing isn't lowered at once but handed to the timer. If the key
            // came up just after a draw, before the aim began, free fire is cancelled instead.
            if (aimingInThirdPerson) KeepAimingForNow(true);
            else if (Time.Now < lastTimeDrawWeapon + JustDrawn) disableFreeFireModeState();
        }
        // Cleared only after the branch above, which depends on it.
        aimingWeaponFromShooting = false;
        SetFreeFire(false);
    }

    void LetGoOfTriggers()
    {
        // All three, because the pair may have been formed or split since a key went down.
        LetGo(single);
        LetGo(right);
        LetGo(left);
    }

    /// <summary>Nobody hears of keys that come up while a menu is open.</summary>
    void LetGoOfKeys()
    {
        LetGoOfTriggers();
        StopCharging();
        if (aimKeyHeld) inputStartOrStopAimWeapon(false);
    }

    /// <summary>A short press counts as well, though the weapon is still on its way up.</summary>
    bool ShotIsComing(Trigger trigger) => trigger.OwesShot && handsAreFree && (aimingInThirdPerson || carryingWeaponInFirstPerson && !currentWeaponIsMoving());

    bool handsAreFree => cursorLocked && !weaponsAreMoving();
    /// <summary>
    /// Without a playerManager, movement in space is assumed.
    /// </summary>
    bool movesInSpace => playerManager == null || playerManager.isPlayerMovingOn3dWorld();

    bool MayFire(Trigger trigger) =>
        generalWeaponsInputActive && fireWeaponsInputActive && shootWeaponEnabled && trigger.OfPair == usingDualWeapon && canUseWeaponsInput();

    IKWeaponSystem Weapon(Trigger trigger) => !trigger.OfPair ? currentIKWeapon : trigger.Right ? currentRightIKWeapon : currentLeftIkWeapon;
    playerWeaponSystem Gun(Trigger trigger) => Weapon(trigger) is var weapon && weapon != null ? weapon.weaponSystemManager : null;
    /// <summary>
    /// Burst weapons are left out even if automatic, so a held key doesn't start burst after burst.
    /// </summary>
    bool FiresWhileHeld(Trigger trigger) => Gun(trigger) is var gun && gun != null && gun.weaponSettings is { automatic: true, useBurst: false };

    bool HoldsInPosition(Trigger trigger) => trigger.OfPair ? currentDualWeaponWithHandsInPosition(trigger.Right) : currentWeaponWithHandsInPosition();

    ref bool Shoots(Trigger trigger)
    {
        // Returned by reference, so that callers can assign to it: Shoots(right) = false clears
        // shootingRightWeapon.
        if (!trigger.OfPair) return ref shootingSingleWeapon;
        if (trigger.Right) return ref shootingRightWeapon;
        return ref shootingLeftWeapon;
    }

    /// <summary>Fires, or lets the trigger go; an AI has no other key.</summary>
    public void shootWeapon(bool state) => Fire(single, state);

    public void shootDualWeapon(bool state, bool isRightWeapon, bool bothWeapons)
    {
        // bothWeapons overrides isRightWeapon: (false, false, true) stops both, (true, false,
        // false) fires the left alone.
        if (isRightWeapon || bothWeapons) Fire(right, state);
        if (!isRightWeapon || bothWeapons) Fire(left, state);
    }

    void Fire(Trigger trigger, bool state)
    {
        // Cleared ahead of the early return, so a busy player or a missing gun can't leave the
        // weapon marked as firing.
        if (!state) Shoots(trigger) = false;
        var gun = Gun(trigger);
        // A running burst blocks a new shot, but not the release.
        if (playerCurrentlyBusy || gun == null || state && gun.shootingBurst) return;

        if (state)
        {
            if (Weapon(trigger) is { cursorHidden: true } weapon)
            {
                enableOrDisableGeneralWeaponCursor(true);
                weapon.cursorHidden = false;
            }
            disablePlayerRunningState();
            // Read before the gun fires, so a shot with one round left still counts as shooting.
            // With an empty magazine the flag is false, though the gun is called all the same.
            Shoots(trigger) = !gun.isWeaponReloading() && gun.getProjectilesInMagazine() > 0;
        }
        gun.shootWeapon(isThirdPersonView, state, fullBodyAwarenessActive);
        if (!state) return;

        // These times move even when the magazine is empty, so such a pull prolongs the aim too.
        setLastTimeFired();
        setLastTimeUsed();
        if (!trigger.OfPair) checkToUpdateInventoryWeaponAmmoText();
        gun.checkWeaponAbilityHoldButton();
    }

    public void setLastTimeFired()
    {
        lastTimeFired = Time.Now;
        playerManager?.setLastTimeFiring();
    }

    public void enableFreeFireModeState()
    {
        // The held mode and the timer take turns, so the timer is cleared before the mode goes on.
        KeepAimingForNow(false);
        SetFreeFire(true);
    }

    public void disableFreeFireModeState()
    {
        aimingWeaponFromShooting = checkToKeepWeaponAfterAimingWeaponFromShooting2_5d = false;
        KeepAimingForNow(false);
        SetFreeFire(false);
        if (!fullBodyAwarenessActive) setOriginalCameraBodyWeightValue();
        if (ignoreUpperBodyRotationSystem) headTrackManager?.setHeadTrackActiveWhileAimingState(false);
        else if (!pauseUpperBodyRotationSystemActive) BendUpperBody(aimingInThirdPerson && aimModeInputPressed);
    }

    void SetFreeFire(bool state)
    {
        // playerManager gets the same value, so writing the field directly would let the two
        // differ; KeepAimingForNow works alike.
        usingFreeFireMode = state;
        playerManager?.setUsingFreeFireModeState(state);
    }

    void KeepAimingForNow(bool state)
    {
        checkToKeepWeaponAfterAimingWeaponFromShooting = state;
        playerManager?.setCheckToKeepWeaponAfterAimingWeaponFromShootingState(state);
    }

    /// <summary>Called in every frame of third person.</summary>
    public void checkForDisableFreeFireModeAfterStopFiring()
    {
        if (!carryingWeaponInThirdPerson || !aimingInThirdPerson) return;
        if (!checkToKeepWeaponAfterAimingWeaponFromShooting && !checkToKeepWeaponAfterAimingWeaponFromShooting2_5d) return;

        if (reloadingWithAnimationActive) setLastTimeFired();
        // With the last shot at 10.0 and the default of 0.85 seconds, the aim is lowered on the
        // first check after 10.85.
        if (Time.Now > lastTimeFired + timeToStopAimAfterStopFiring) disableFreeFireModeAfterStopFiring();
    }

    public void disableFreeFireModeAfterStopFiring()
    {
        if (!fullBodyAwarenessActive) setOriginalCameraBodyWeightValue();
        aimModeInputPressed = false;
        // Clears the flags that let the timer run, so the next frame doesn't lower the weapon
        // again.
        ForgetShots();
        aimCurrentWeapon(false);
    }

    /// <summary>Nothing is held up any longer because it has fired.</summary>
    void ForgetShots()
    {
        checkToKeepWeaponAfterAimingWeaponFromShooting2_5d = false;
        KeepAimingForNow(false);
    }

    /// <returns>Whether it was firing.</returns>
    public bool stopShootingFireWeaponIfActive()
    {
        if (!isPlayerCarringWeapon() || !isCharacterShooting()) return false;

        LetGoOfTriggers();
        resetWeaponFiringAndAimingIfPlayerDisabled();
        return true;
    }

    public bool stopShootingFireWeaponIfActiveWithoutChangingAimState()
    {
        // resetWeaponFiringAndAimingIfPlayerDisabled reads this and then leaves the aim as it is.
        // It has to be false again afterwards, or later stops would keep the aim too.
        ignoreDisableAimModeIfActive = true;
        bool fired = stopShootingFireWeaponIfActive();
        ignoreDisableAimModeIfActive = false;
        return fired;
    }

    public void stopFreeFireOnDrawWeaponWithAnimation()
    {
        // Asks for free fire rather than for shooting, so it also ends an aim that is only waiting
        // for the timer.
        if (!isUsingFreeFireMode()) return;

        LetGoOfTriggers();
        resetWeaponFiringAndAimingIfPlayerDisabled();
    }

    public void resetWeaponFiringAndAimingIfPlayerDisabled()
    {
        if (!weaponsModeActive) return;

        if (!ignoreDisableAimModeIfActive)
        {
            // Remembered first, since disableFreeFireModeState clears both flags behind
            // isUsingFreeFireMode and the weapon would otherwise not be lowered.
            bool aimsToFire = isUsingFreeFireMode();
            disableFreeFireModeState();
            if (aimsToFire) aimCurrentWeapon(false);
        }
        if (usingDualWeapon) shootDualWeapon(false, false, true);
        else shootWeapon(false);
    }

    public void setShootingState(bool state)
    {
        if (usingDualWeapon) shootingRightWeapon = shootingLeftWeapon = state;
        else shootingSingleWeapon = state;
    }

    public bool isCharacterShooting() => usingDualWeapon ? shootingRightWeapon || shootingLeftWeapon : shootingSingleWeapon;
    public bool isUsingFreeFireMode() => usingFreeFireMode || checkToKeepWeaponAfterAimingWeaponFromShooting;
    public bool isAimingWeaponFromShootingActive() => aimingWeaponFromShooting;

    /// <summary>
    /// For a pair, the burst state and the shot count are read from the right gun.
    /// </summary>
    playerWeaponSystem firedWeapon => usingDualWeapon ? currentRightWeaponSystem : currentWeaponSystem;

    public bool isShootingBurst() => firedWeapon != null && firedWeapon.shootingBurst;
    public int getLastAmountOfFiredProjectiles() => firedWeapon == null ? 0 : firedWeapon.lastAmountOfFiredProjectiles;
    public void resetLastAmountOfFiredProjectiles() => EachGun(static gun => gun.resetLastAmountOfFiredProjectiles());

    void EachGun(Action<playerWeaponSystem> act) => ForEachInUse(weapon =>
    {
        if (weapon.weaponSystemManager != null) act(weapon.weaponSystemManager);
    });

    /// <summary>
    /// Doesn't ask for fireWeaponsInputActive, so reloading and secondary actions still work while
    /// firing is switched off.
    /// </summary>
    bool mayUseWhatItHolds => generalWeaponsInputActive && canUseCarriedWeaponsInput();

    public void inputReloadWeapon()
    {
        if (mayUseWhatItHolds) EachGun(static gun => gun.manualReload());
    }

    public void inputActivateSecondaryAction()
    {
        if (mayUseWhatItHolds) EachGun(static gun => gun.activateSecondaryAction());
    }

    public void inputActivateSecondaryActionOnPressDown()
    {
        if (mayUseWhatItHolds) EachGun(static gun => gun.activateSecondaryActionOnDownPress());
    }

    public void inputActivateSecondaryActionOnPressUp()
    {
        if (mayUseWhatItHolds) EachGun(static gun => gun.activateSecondaryActionOnUpPress());
    }

    public void inputActivateSecondaryActionOnPressHold()
    {
        if (mayUseWhatItHolds) EachGun(static gun => gun.activateSecondaryActionOnUpHold());
    }

    public void activateForwardAcion() => EachGun(static gun => gun.activateForwardAcion());
    public void activateBackwardAcion() => EachGun(static gun => gun.activateBackwardAcion());

    public void inputWeaponMeleeAttack()
    {
        // The key needs shootWeaponEnabled; a direct call of useMeleeAttack doesn't.
        if (shootWeaponEnabled && mayUseWhatItHolds) useMeleeAttack();
    }

    public void useMeleeAttack() => Strike(static weapon => weapon.walkOrMeleeAttackWeaponPosition());
    public void checkMeleeAttackExternally() => Strike(static weapon => weapon.checkMeleeAttackExternally());

    void Strike(Action<IKWeaponSystem> how)
    {
        if (usingDualWeapon)
        {
            // Each hand is judged alone: while the right weapon fires, the left can still strike.
            // A single weapon in third person also needs its hands in position to aim.
            if (currentRightIKWeapon != null && !shootingRightWeapon) how(currentRightIKWeapon);
            if (currentLeftIkWeapon != null && !shootingLeftWeapon) how(currentLeftIkWeapon);
        }
        else if (currentIKWeapon != null && !shootingSingleWeapon && (carryingWeaponInFirstPerson || currentIKWeapon.isWeaponHandsOnPositionToAim()))
            how(currentIKWeapon);
    }

    public void setFireWeaponsInputActiveState(bool state) => fireWeaponsInputActive = state;
    public void setGeneralWeaponsInputActiveState(bool state) => generalWeaponsInputActive = state;
}
