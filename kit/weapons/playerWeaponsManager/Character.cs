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

    public void setDeadState(bool state) { }
    public void setGamePausedState(bool state) { }
    public void setUsingDeviceState(bool state) { }
    public void setLastTimeMoved() => ForEachInUse(weapon => weapon.setLastTimeMoved());
    public void setLastTimeUsed() => lastTimeWeaponUsed = Time.Now;
    public void updateCanMoveValue() { }
    public void setWeaponsJumpStartPositionState(bool state) { }
    public void setWeaponsJumpEndPositionState(bool state) { }
    public void disableWeaponJumpState() { }
    public void setRunningState(bool state) => running = state;
    public void setPlayerRunningState(bool state, IKWeaponSystem weapon) { }
    public void resetPlayerRunningState() { }
    public void setCarryingPhysicalObjectState(bool state) => carryingPhysicalObject = state;
    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;

    public void cancelReloadIfActive()
    {
        if (currentIKWeapon != null && currentIKWeapon.isReloadingWeapon()) currentIKWeapon.cancelReloadIfActive();
    }

    public void setReloadingWithAnimationActiveState(bool state)
    {
        reloadingWithAnimationActive = state;
        if (!state) lastTimeReload = Time.Now;
    }

    /// <summary>An AI may act.</summary>
    public bool reloadingActionNotActive() => true;

    public void setPauseCurrentWeaponSwayMovementInputActiveState(bool state) => pauseCurrentWeaponSwayMovementInputActive = state;
    public void setPauseRecoilOnWeaponActiveState(bool state) => pauseRecoilOnWeaponActive = state;
    public void setPauseWeaponReloadActiveState(bool state) => pauseWeaponReloadActive = state;

    public void setUsedByAIState(bool state) => usedByAI = state;
    /// <summary>A player takes the character over, or leaves it to its own mind.</summary>
    public void startOverride() => usedByAI = false;
    public void stopOverride() => usedByAI = true;

    // what a weapon changes in its bearer
    public void setUsingNewWeaponID(bool state) { }
    public void setCurrentWeaponID(int newWeaponID) { }
    public void setCurrentWeaponIDSmoothly(int newWeaponID) { }
    public void setCurrentCrouchID(int newCrouchID) { }
    public void setPlayerControllerCurrentIdleIDValue(int newIdleID) { }
    public void setPlayerControllerMovementValues(bool useNewCarrySpeed, float newCarrySpeed) { }
    public void setPlayerControllerCanRunValue(bool canRun) { }
    public void setPlayerControllerMovementOriginalValues() { }
    public void activateCustomAction(string actionName) { }
    public void setHeadBobShotShakeState(IKWeaponSystem.weaponShotShakeInfo shotShakeInfo) { }
    public void checkWeaponCameraShake(bool isRightWeapon) { }
    public void setShotCameraNoise(Vector2 noiseAmount) { }
    public void setShotCameraNoiseWithDuration(Vector2 noiseAmount, float duration) { }
}
