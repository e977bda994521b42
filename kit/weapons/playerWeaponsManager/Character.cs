/*
 * Carries news between the character and its weapons. One way, death, pauses, jumps and running
 * become flags or reach the weapons in use through ForEachInUse. The other way, a weapon's ids,
 * speeds and shakes go on to playerManager, the camera and the head bob, and come to nothing where
 * those are null. Dying is the longest path: it ends what is under way before the weapons fall.
 * The time of the last reload is shared: setReloadingWithAnimationActiveState writes it, and
 * reloadingActionNotActive reads and clears it.
 */
namespace Qorvel;

/// <remarks>What the character does and suffers, and what its weapons want of it.</remarks>
public partial class playerWeaponsManager
{
    public bool pauseCurrentWeaponSwayMovementInputActive, pauseRecoilOnWeaponActive, pauseWeaponReloadActive;

    [RunTime] public bool running;
    /// <summary>Running has changed the field of view.</summary>
    [RunTime] public bool playerRunningWithNewFov;
    [RunTime] public bool carryingPhysicalObject;
    [RunTime] public bool turnBasedCombatActionActive;
    /// <summary>The hands are busy with a magazine.</summary>
    [RunTime] public bool reloadingWithAnimationActive;
    [RunTime] public float lastTimeReload;

    public void setDeadState(bool state)
    {
        // Coming back to life does not return canMove here; updateCanMoveValue works it out from
        // playerIsDead and playerManager, so playerIsDead has to be written before that is called.
        playerIsDead = state;
        if (state)
        {
            canMove = false;
            LetGoOfKeys();
            BreakOffEditing();
            StopRoutine(ref cameraFovCoroutine);
            TurnUpperBody(false);
            lockCursorAgain();
            dropWeaponWhenPlayerDies();
        }
        else if (anyWeaponAvailable) getCurrentWeaponRotation(aimedWeapon);
    }

    // what happens after a while begins anew
    public void setGamePausedState(bool state)
    {
        // The state is not read: pausing and resuming both let go of the keys and start both times
        // afresh.
        LetGoOfKeys();
        setLastTimeFired();
        setLastTimeMoved();
    }

    public void setUsingDeviceState(bool state) => setGamePausedState(state);
    public void setLastTimeMoved() => ForEachInUse(weapon => weapon.setLastTimeMoved());
    public void setLastTimeUsed() => lastTimeWeaponUsed = Time.Now;
    /// <summary>
    /// Without a playerManager the pattern fails, and the character counts as unable to move.
    /// </summary>
    public void updateCanMoveValue() => canMove = !playerIsDead && playerManager is { canMove: true };
    public void setWeaponsJumpStartPositionState(bool state) => EachJumping(weapon => weapon.playerOnJumpStart = state);
    public void setWeaponsJumpEndPositionState(bool state) => EachJumping(weapon => weapon.playerOnJumpEnd = state);
    /// <summary>
    /// Clears both flags on the weapons in use without asking weaponUseJumpPositions, unlike the
    /// two setters above.
    /// </summary>
    public void disableWeaponJumpState() => ForEachInUse(static weapon => weapon.playerOnJumpStart = weapon.playerOnJumpEnd = false);

    public void setRunningState(bool state) => running = state;

    /// <summary>Who runs with this weapon sees more, or less.</summary>
    public void setPlayerRunningState(bool state, IKWeaponSystem weapon)
    {
        if (weapon == null) return;

        // Both flags are set before the camera is looked for, so they hold for a character without
        // one too.
        weapon.playerRunning = playerRunningWithNewFov = state;
        if (playerCameraManager is not { } view) return;

        // An aimed weapon decides the field of view and its speed, even when another weapon was
        // passed in.
        var run = (aimedWeapon == null ? weapon : aimedWeapon).firstPersonWeaponInfo;
        view.setMainCameraFov(state ? run.newFovOnRun : view.getOriginalCameraFov(), run.changeFovSpeed);
        // Only the start of a run ends a zoom. The weapons camera goes back to its original field
        // of view as well, so that the two cameras do not part.
        if (!state || !view.usingZoomOn) return;

        changeWeaponsCameraFov(false, originalWeaponsCameraFov, weapon.aimFovSpeed);
        view.setUsingZoomOnValue(false);
    }

    public void disablePlayerRunningState()
    {
        // The call clears playerRunning on the aimed weapon, so a second one in a row does
        // nothing.
        if (aimedWeapon is { playerRunning: true }) setPlayerRunningState(false, aimedWeapon);
    }

    public void resetPlayerRunningState()
    {
        // Needs no weapon, and so takes the camera's own zoomSpeed; playerRunning on the weapons
        // stays as it is.
        playerRunningWithNewFov = false;
        if (playerCameraManager is { } view) view.setMainCameraFov(view.getOriginalCameraFov(), view.zoomSpeed);
    }

    public void setCarryingPhysicalObjectState(bool state) => carryingPhysicalObject = state;
    /// <summary>What is fired in a turn costs no rounds and no time.</summary>
    public void setTurnBasedCombatActionActiveState(bool state)
    {
        turnBasedCombatActionActive = state;
        // Infinite ammo may have been on before the turn, so the end of the turn restores the
        // original setting instead of switching it off. The two calls below simply follow the
        // state.
        if (state) enableOrDisableInfiniteAmmoOnAllWeapons(true);
        else setOriginalInfiniteAmmo();
        setIgnoreReloadAnimationAndDelayActiveStateOnAllWeapons(state);
        setIgnoreUseAmmoActiveStateOnAllWeapons(state);
    }

    /// <summary>The feet are on something, be it a ladder or a wall.</summary>
    public bool isPlayerOnGroundForWeapons() => playerOnGround || playerManager is { ladderFound: true } or { wallRunningActive: true };

    public void cancelReloadIfActive()
    {
        if (currentIKWeapon != null && currentIKWeapon.isReloadingWeapon()) currentIKWeapon.cancelReloadIfActive();
    }

    public void setReloadingWithAnimationActiveState(bool state)
    {
        reloadingWithAnimationActive = state;
        // The rest in reloadingActionNotActive counts from the end of a reload, not from its
        // start.
        if (!state) lastTimeReload = Time.Now;
    }

    /// <summary>An AI may act.</summary>
    public bool reloadingActionNotActive()
    {
        const float rest = .8f;
        // Zero means that there is no reload to wait for. After one that ended at 10, the answer
        // is false up to and including 10.8; the first call after that clears the time and returns
        // true.
        if (lastTimeReload > 0 && Time.Now <= lastTimeReload + rest) return false;

        lastTimeReload = 0;
        return true;
    }

    public void setPauseCurrentWeaponSwayMovementInputActiveState(bool state) => pauseCurrentWeaponSwayMovementInputActive = state;
    public void setPauseRecoilOnWeaponActiveState(bool state) => pauseRecoilOnWeaponActive = state;
    public void setPauseWeaponReloadActiveState(bool state) => pauseWeaponReloadActive = state;

    public void setUsedByAIState(bool state) => usedByAI = state;
    /// <summary>A player takes the character over, or leaves it to its own mind.</summary>
    public void startOverride() => usedByAI = false;
    public void stopOverride() => usedByAI = true;

    /// <summary>
    /// The state is turned round: true puts a player at the turret, so usedByAI becomes false.
    /// </summary>
    public void overrideTurretControlState(bool state) => usedByAI = !state;

    // what a weapon changes in its bearer
    public void setUsingNewWeaponID(bool state) => playerManager?.usingNewWeaponID = state;

    public void setCurrentWeaponID(int newWeaponID)
    {
        playerManager?.setCurrentWeaponID(newWeaponID);
        playerManager?.updateWeaponID();
    }

    public void setCurrentWeaponIDSmoothly(int newWeaponID)
    {
        playerManager?.setCurrentWeaponID(newWeaponID);
        playerManager?.updateWeaponIDSmoothly();
    }

    public void setCurrentCrouchID(int newCrouchID) => playerManager?.setCurrentCrouchIDValue(newCrouchID);
    public void setPlayerControllerCurrentIdleIDValue(int newIdleID) => playerManager?.setCurrentIdleIDValue(newIdleID);

    public void setPlayerControllerMovementValues(bool useNewCarrySpeed, float newCarrySpeed)
    {
        // False changes nothing; the way back is setPlayerControllerMovementOriginalValues.
        if (useNewCarrySpeed) SetSpeed(newCarrySpeed, false);
    }

    public void setPlayerControllerCanRunValue(bool canRun) => SetCanRun(canRun, false);

    public void setPlayerControllerMovementOriginalValues()
    {
        // With asBefore set, the 0 here and the false below are only fillers for the value.
        SetSpeed(0, true);
        SetCanRun(false, true);
    }

    void SetSpeed(float speed, bool asBefore)
    {
        // The view at the moment of the call decides which of playerManager's two speeds is meant;
        // SetCanRun chooses in the same way.
        if (firstPersonActive) playerManager?.setNoAnimatorGeneralMovementSpeed(speed, asBefore);
        else playerManager?.setAnimatorGeneralMovementSpeed(speed, asBefore);
    }

    void SetCanRun(bool state, bool asBefore)
    {
        if (firstPersonActive) playerManager?.setNoAnimatorCanRunState(state, asBefore);
        else playerManager?.setAnimatorCanRunState(state, asBefore);
    }

    public void activateCustomAction(string actionName) => playerManager?.activateCustomAction(actionName);
    public void setHeadBobShotShakeState(IKWeaponSystem.weaponShotShakeInfo shotShakeInfo) => headBobManager?.setShotShakeState(shotShakeInfo);

    public void checkWeaponCameraShake(bool isRightWeapon)
    {
        // The side counts only for a pair; a single weapon shakes the camera whichever side is
        // passed.
        var weapon = !usingDualWeapon ? currentIKWeapon : isRightWeapon ? currentRightIKWeapon : currentLeftIkWeapon;
        if (weapon == null) return;

        // A weapon with sameValueBothViews skips this branch and uses its third person values in
        // first person too. One without it, fired with full body awareness but without
        // useShotShakeInFirstPerson, can still reach the third person values through the next
        // branch.
        if (weapon.useShotShakeInFirstPerson && !weapon.sameValueBothViews && (carryingWeaponInFirstPerson || fullBodyAwarenessActive))
            setHeadBobShotShakeState(weapon.firstPersonshotShakeInfo);
        else if (weapon.sameValueBothViews || weapon.useShotShakeInThirdPerson && carryingWeaponInThirdPerson)
            setHeadBobShotShakeState(weapon.thirdPersonshotShakeInfo);
    }

    public void setShotCameraNoise(Vector2 noiseAmount) => playerCameraManager?.setShotCameraNoise(noiseAmount.X, noiseAmount.Y);
    public void setShotCameraNoiseWithDuration(Vector2 noiseAmount, float duration) =>
        playerCameraManager?.setShotCameraNoiseWithDuration(noiseAmount.X, noiseAmount.Y, duration);

    void EachJumping(Action<IKWeaponSystem> act) => ForEachInUse(weapon =>
    {
        if (weapon.weaponUseJumpPositions()) act(weapon);
    });
}
