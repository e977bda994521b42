namespace Qorvel;

/// <summary>What the animator is told about the movement.</summary>
public partial class playerController
{
    // seconds over which the animator's values follow
    public float inputHorizontalLerpSpeed = .03f;
    public float inputVerticalLerpSpeed = .03f;
    public float inputStrafeHorizontalLerpSpeed = .3f;
    public float inputStrafeVerticalLerpSpeed = .3f;
    public float inputTankControlsHorizontalLerpSpeed = .3f;
    public float inputTankControlsVerticalLerpSpeed = .3f;
    public float inputTankControlsHorizontalStrafeLerpSpeed = .06f;
    public float inputTankControlsVerticalStrafeLerpSpeed = .06f;
    public float animatorForwardInputLerpSpeed = .1f;
    public float animatorTurnInputLerpSpeed = .1f;
    public float playerStatusIDLerpSpeed = .1f;
    public float strafeLerpSpeed = .1f;
    public float updateSetFloatAnimatorSpeed = .1f;

    public float animSpeedMultiplier = 1;
    public float minTimeToSetIdleOnStrafe = .5f;
    public float defaultStrafeWalkSpeed = 1;
    public float defaultStrafeRunSpeed = 2;
    public bool updateUseStrafeLandingEnabled;
    public float runCycleLegOffset = .2f;

    // which variant of each movement is played
    public float currentIdleID;
    public int currentStrafeID;
    public int currentAirID;
    public int currentCrouchID;
    public int currentAirSpeed = 1;
    public int currentShieldActive;
    public int currentUseStrafeLanding;
    public int currentWeaponID;
    public bool usingNewWeaponID;
    public int playerStatusID;
    public int regularAirboneID = -1;
    /// <summary>In the air while aiming in third person.</summary>
    public int regularAirID;

    [RunTime] public bool overrideAnimationSpeedActive;
    [RunTime] public bool animatorSpeedUpdatePaused;
    [RunTime] public float currentAnimatorSpeed = -2;
    [RunTime] public bool animSpeedMultiplierChangedDuringXTimeActive;
    [RunTime] public bool turnAndForwardAnimatorValuesPaused;
    [RunTime] public bool jumpLegExternallyActiveState;
    [RunTime] public bool playerOnGroundAnimatorStateOnOverrideOnGround = true, playerOnGroundAnimatorStateOnOverrideOnGroundWithTime = true;
    [RunTime] public bool previousValueOnGroundAnimatorState, pauseResetAnimatorStateFOrGroundAnimator;

    /// <summary>Movement as a locked camera sees it.</summary>
    [RunTime] public Vector3 lockedCameraMoveInput;

    public Animator getCharacterAnimator() => animator;
    public void updateAnimator() { }
    public void updateAnimatorSpeed() { }

    public void setPlayerStatusIDValue(int newValue) => playerStatusID = newValue;
    public void resetPlayerStatusID() => playerStatusID = 0;
    public int getPlayerStatusID() => playerStatusID;
    public void setCurrentIdleIDValue(int newValue) => currentIdleID = newValue;
    public void setCurrentIdleIDValueFloat(float newValue) => currentIdleID = newValue;
    public float getCurrentIdleID() => currentIdleID;
    public void setCurrentStrafeIDValue(int newValue) => currentStrafeID = newValue;
    public int getCurrentStrafeIDValue() => currentStrafeID;
    public void setCurrentCrouchIDValue(int newValue) => currentCrouchID = newValue;
    public int getCurrentCrouchIDValue() => currentCrouchID;
    public void setCurrentAirIDValue(int newValue) => currentAirID = newValue;
    public int getCurrentAirID() => currentAirID;
    public void setOriginalAirIDValue() => currentAirID = regularAirboneID;
    public void setCurrentAirSpeedValue(int newValue) => currentAirSpeed = newValue;
    public void setCurrentShieldActiveValue(int newValue) => currentShieldActive = newValue;
    public void setCurrentWeaponID(int newValue) => currentWeaponID = newValue;
    public void setUsingNewWeaponID(bool state) => usingNewWeaponID = state;

    // at once instead of over the next steps
    public void updatePlayerStatusIDOnAnimator() { }
    public void updateIdleIDOnAnimator() { }
    public void updateStrafeIDOnAnimator() { }
    public void updateAirIDOnAnimator() { }
    public void updateAirIDAnimatorID() => updateAirIDOnAnimator();
    public void updateWeaponID() { }
    public void updateWeaponIDSmoothly() { }
    public void stopUpdateWeaponIDSmoothlyCoroutine() { }

    public void setAnimatorTrigger(int triggerID) => animator.SetTrigger(triggerID);
    public void setAnimatorTrigger(string triggerName) => animator.SetTrigger(triggerName);
    public void resetAnimatorTrigger(int triggerID) => animator.ResetTrigger(triggerID);
    public void resetAnimatorTrigger(string triggerName) => animator.ResetTrigger(triggerName);
    public void setRightArmdIDAnimatorIDValue(int newValue) => animator.SetInteger(rightArmdIDAnimatorID, newValue);
    public void setLeftArmIDAnimatorIDValue(int newValue) => animator.SetInteger(leftArmIDAnimatorID, newValue);
    public void setJumpAnimatorIDValue(float newValue) { }
    public void setTimeOnAirAnimatorIDValue() { }
    public void setOnGroundAnimatorIDValue(bool state) { }
    public void setOnGroundAnimatorIDValueWithoutCheck(bool state) { }
    public void overrideOnGroundAnimatorValue(float duration) { }
    public void disableOverrideOnGroundAnimatorValue() { }
    public void setPlayerOnGroundAnimatorStateOnOverrideOnGround(bool state) => playerOnGroundAnimatorStateOnOverrideOnGround = state;
    public void setPlayerOnGroundAnimatorStateOnOverrideOnGroundWithTime(bool state) => playerOnGroundAnimatorStateOnOverrideOnGroundWithTime = state;
    public void setPreviousValueOnGroundAnimatorStateValue(bool state) => previousValueOnGroundAnimatorState = state;
    public void setPauseResetAnimatorStateFOrGroundAnimatorState(bool state) => pauseResetAnimatorStateFOrGroundAnimator = state;
    public void setTurnAndForwardAnimatorValuesPausedState(bool state) => turnAndForwardAnimatorValuesPaused = state;
    public void setJumpLegExternallyActiveState(bool state) => jumpLegExternallyActiveState = state;

    public void resetAnimatorState() { }
    public void resetAnimator() { }
    public void resetAndRebindAnimator() { }
    public void resetAnimatorEvenIfFullBodyAwarenessActive() => resetAndRebindAnimator();
    public void setAnimatorUnscaledTimeState(bool state) => animator.InRealTime = state;
    public void playerCrossFadeInFixedTime(string actionName) { }
    public void setAnimatorLayerWeight(string layerName, float newWeight) => animator.SetLayerWeight(animator.LayerIndex(layerName), newWeight);
    public void enableAnimatorLayerWeight(string layerName) => setAnimatorLayerWeight(layerName, 1);
    public void disableAnimatorLayerWeight(string layerName) => setAnimatorLayerWeight(layerName, 0);
    public void setAnimatorState(bool state) => animator.Enabled = state;
    public void checkAnimatorIsEnabled(bool state) { }

    public void setAnimatorSpeedUpdatePausedState(bool state) => animatorSpeedUpdatePaused = state;
    public void setOverrideAnimationSpeedActiveState(bool state) => overrideAnimationSpeedActive = state;
    public void updateCurrentAnimatorSpeed(float newValue) => currentAnimatorSpeed = newValue;
    public void setReducedVelocity(float newValue) => animSpeedMultiplier = newValue;
    public void setAnimSpeedMultiplierValue(float newValue) => animSpeedMultiplier = newValue;
    public float getAnimSpeedMultiplier() => animSpeedMultiplier;
    public void setNormalVelocity() { }
    /// <summary>Keeps the speed that was set before for so many seconds.</summary>
    public void setNewAnimSpeedMultiplierDuringXTime(float duration) { }
    public void stopSetNewAnimSpeedMultiplierDuringXTimeCoroutine() { }
    public void setRegularAnimSpeedMultiplier() { }
    public bool isAnimSpeedMultiplierChangedDuringXTimeActive() => animSpeedMultiplierChangedDuringXTimeActive;

    void StartAnimator() { }
}
