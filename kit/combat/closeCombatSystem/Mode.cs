/*
 * Switches the fighting mode and fits stance, strafing, camera weight and triggers to it.
 * setCurrentPlayerMode is the full switch, while activateAttackWithoutCombatActive borrows only
 * the core in SetMode for one combo, and EndTemporaryCombat gives it back. currentPlayerMode is
 * true in both cases; combatModeActivatedTemporally tells them apart. What has to be restored
 * later, such as the strafe id or weapons taken out of the hands' control, is kept in fields on
 * the way in. RestIdle runs from OnFrame while no attack is being timed.
 */
namespace Qorvel;

/// <summary>The character's stance while it fights, and attacks outside of that.</summary>
public partial class closeCombatSystem
{
    /// <summary>Another way to stand while fighting.</summary>
    public bool setCombatIdleID;
    public int combatIdleID = 1;
    /// <summary>Not before the first attack.</summary>
    public bool setCombatIdleAfterFirstAttack;
    /// <summary>Stands at ease again so many seconds after the last attack.</summary>
    public bool setRegularIdleAfterAttackActive;
    public float minWaitToSetRegularIdAfterAttackActive;
    public bool keepCombatIdleOnFBAActiveEnabled = true;

    public bool useStrafeMode;
    public int strafeIDUsed;
    public bool setPreviousStrafeModeOnDisableMode;
    public bool activateStrafeModeOnLockOnTargetActive;
    public bool toggleStrafeModeIfRunningActive;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool useEventOnFBAViewChange;
    public EventList eventOnEnableFBA = new(), eventOnDisableFBA = new();

    /// <summary>One attack at a time is possible outside the mode, too.</summary>
    public bool canUseAttacksWithoutCombatActiveEnabled;
    public bool hideMeleeWeaponsOnExternalCombat = true, hideFireWeaponsOnExternalCombat;

    [RunTime] public bool currentPlayerMode;
    /// <summary>For one combo alone.</summary>
    [RunTime] public bool combatModeActivatedTemporally;
    [RunTime] public bool fullBodyAwarenessActive;

    // 0 while it stands at ease
    float lastTimeClombatPlaying;
    bool previousStrafeMode;
    /// <summary>
    /// -1 stands for nothing remembered.
    /// </summary>
    int previousStrafeID = -1;
    bool carryingWeaponsPreviously;

    public void setCurrentPlayerMode(bool state)
    {
        // Has to come first: a temporary attack has already set currentPlayerMode, so switching
        // the mode on would otherwise look like no change and skip all the set-up below.
        EndTemporaryCombat();
        if (currentPlayerMode == state) return;

        SetMode(state);
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
        if (state) enableOrDisableCloseCombatTriggers(true);
        else if (timerCombat <= 0) enableOrDisableCloseCombatTriggers(false);
        // Waiting for the first attack holds back only the fighting stance; the way out always
        // returns to the regular one.
        if (setCombatIdleID && !(state && setCombatIdleAfterFirstAttack)) Stand(ready: state);

        if (playerControllerManager is { } who)
        {
            if (toggleStrafeModeIfRunningActive) who.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(state);
            if (state) BeginToStrafe(who);
            else EndStrafing(who);
            // Follows SetMode because camera weight and stance depend on the new
            // currentPlayerMode.
            setFullBodyAwarenessActiveState(who.fullBodyAwarenessActive);
        }
        if (!state)
        {
            // The flag and the routine go before the block is lowered, since either of them could
            // raise it again.
            blockActivePreviously = false;
            StopRoutine(ref raisingBlock);
            if (blockActive) disableBlockState();
            stopDisableMeleeAttackInputPausedStateWithDurationCoroutine();
        }
        lastTimeCheckResetAttackIndex = 0;
        ClearStack();
    }

    void SetMode(bool state)
    {
        currentPlayerMode = state;
        playerControllerManager?.setUsingCloseCombatActiveState(state);
        playerControllerManager?.Claims.Set(this, While.Fists, state);
        if (ignoreParryOnPerfectBlock) mainHealth?.setIgnoreParryActiveState(state);
    }

    void Stand(bool ready)
    {
        // Starts the wait that RestIdle measures. Standing at ease leaves the time alone, and
        // RestIdle clears it.
        if (ready) lastTimeClombatPlaying = Time.Now;
        playerControllerManager?.setCurrentIdleIDValue(ready ? combatIdleID : 0);
    }

    void BeginToStrafe(playerController who)
    {
        previousStrafeMode = who.isStrafeModeActive();
        // Remembered even if useStrafeMode is off, as EndStrafing puts the id back either way. An
        // id already held is not overwritten.
        if (previousStrafeID == -1) previousStrafeID = who.getCurrentStrafeIDValue();
        if (!useStrafeMode) return;

        who.activateOrDeactivateStrafeMode(true);
        who.setCurrentStrafeIDValue(strafeIDUsed);
    }

    void EndStrafing(playerController who)
    {
        // Strafing goes on after the mode only if it was on before and
        // setPreviousStrafeModeOnDisableMode asks for it.
        if (useStrafeMode) who.activateOrDeactivateStrafeMode(setPreviousStrafeModeOnDisableMode && previousStrafeMode);
        if (previousStrafeID != -1) who.setCurrentStrafeIDValue(previousStrafeID);
        (previousStrafeMode, previousStrafeID) = (false, -1);
    }

    void RestIdle()
    {
        if (!setCombatIdleID || combatPlaying || lastTimeClombatPlaying == 0) return;

        // Without a timed return only the time is forgotten and the fighting stance stays. With
        // one, a wait of 5 after a time of 20 ends once the clock has passed 25, unless full body
        // awareness keeps the stance.
        if (!setRegularIdleAfterAttackActive) lastTimeClombatPlaying = 0;
        else if (!(fullBodyAwarenessActive && keepCombatIdleOnFBAActiveEnabled) && Time.Now > lastTimeClombatPlaying + minWaitToSetRegularIdAfterAttackActive)
        {
            Stand(ready: false);
            lastTimeClombatPlaying = 0;
        }
    }

    public void checkIfFullBodyAwarenessActive() => setFullBodyAwarenessActiveState(playerControllerManager is { fullBodyAwarenessActive: true });

    public void setFullBodyAwarenessActiveState(bool state)
    {
        // Turning it off twice does nothing, but turning it on again runs through, which lets
        // setCurrentPlayerMode renew the camera weight after a change of mode.
        if (!state && !fullBodyAwarenessActive) return;

        fullBodyAwarenessActive = state;
        if (state && currentPlayerMode) mainHeadTrack?.setCameraBodyWeightValue(1);
        else mainHeadTrack?.setOriginalCameraBodyWeightValue();
        if (currentPlayerMode && setCombatIdleID && (!state || keepCombatIdleOnFBAActiveEnabled)) Stand(ready: state);
        if (useEventOnFBAViewChange) (state ? eventOnEnableFBA : eventOnDisableFBA).Call();
    }

    /// <summary>The player looks at one enemy, or no longer.</summary>
    public void checkLookAtTargetActiveState()
    {
        if (currentPlayerMode && activateStrafeModeOnLockOnTargetActive && playerControllerManager is { } who)
            who.activateOrDeactivateStrafeMode(who.isPlayerLookingAtTarget());
    }

    public void checkLookAtTargetDeactivateState()
    {
        if (currentPlayerMode && activateStrafeModeOnLockOnTargetActive) playerControllerManager?.activateOrDeactivateStrafeMode(false);
    }

    /// <summary>Strikes outside the mode, and goes on as before.</summary>
    public void activateAttackWithoutCombatActive(string attackName)
    {
        // The full mode is refused here, yet a temporary one passes, so the same call can carry a
        // combo on.
        if (!canUseAttacksWithoutCombatActiveEnabled || currentPlayerMode && !combatModeActivatedTemporally || !canUseInput()) return;
        if (playerControllerManager is not { actionActive: false, ignoreExternalActionsActiveState: false } who
            || who.weaponsManager != null && !who.checkPlayerIsNotCarringWeapons()) return;

        if (!combatModeActivatedTemporally)
        {
            // Both are set before the attack is asked for: canUseCombat is false without
            // currentPlayerMode, and the temporary flag lifts its check for weapons in use.
            combatModeActivatedTemporally = true;
            SetMode(true);
            enableOrDisableCloseCombatTriggers(true);
        }
        inputAttack(attackName);
        // If no attack is playing after the request, the mode is handed back at once, or it would
        // stay on with nothing to end it here.
        if (!combatPlaying)
        {
            Log.Info("attack wasn't able to be activated, cancelling temporal state");
            EndTemporaryCombat();
            return;
        }

        // The call is made every time, and an earlier true survives a later false. So a second
        // blow, when the weapons are already released, doesn't lose the need to restore them.
        carryingWeaponsPreviously |= Qorvel_Utils.enableOrDisableIKOnWeaponsDuringAction(SceneObject, false);
        ShowWeapons(false);
    }

    void EndTemporaryCombat()
    {
        if (!combatModeActivatedTemporally) return;

        combatModeActivatedTemporally = false;
        SetMode(false);
        enableOrDisableCloseCombatTriggers(false);
        if (carryingWeaponsPreviously) Qorvel_Utils.enableOrDisableIKOnWeaponsDuringAction(SceneObject, true);
        carryingWeaponsPreviously = false;
        ShowWeapons(true);
    }

    void ShowWeapons(bool state)
    {
        // The same two settings govern hiding and showing, so a kind of weapon that is not hidden
        // is not touched on the way back either.
        if (hideFireWeaponsOnExternalCombat) Qorvel_Utils.enableOrDisableFireWeaponMeshActiveState(SceneObject, state);
        if (hideMeleeWeaponsOnExternalCombat) Qorvel_Utils.enableOrDisableMeleeWeaponMeshActiveState(SceneObject, state);
    }
}
