/*
 * Keeps the numbers that choose which variant of a movement plays and how fast, and writes to the
 * animator what can't wait for the next step. Many setters here just store a value, which
 * updateAnimator passes on later; the update...OnAnimator methods write the stored value
 * immediately through WriteAtOnce. The weapon ID has its own path, either at once or through a
 * routine that approaches it over several frames. Animation speed is picked by updateAnimatorSpeed
 * from a multiplier and two flags, and KeepAnimationSpeed can hold that multiplier for a while.
 * The hashed parameter IDs must exist before anything is written.
 */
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
    /// <summary>
    /// WriteInput reports the stick as idle once this many seconds have passed since the last
    /// movement input, so a short gap between two directions doesn't count as stopping.
    /// </summary>
    public float minTimeToSetIdleOnStrafe = .5f;
    public float defaultStrafeWalkSpeed = 1;
    public float defaultStrafeRunSpeed = 2;
    public bool updateUseStrafeLandingEnabled;
    /// <summary>
    /// Added to the animation's phase in WriteJumpLeg before it is split in halves: with .2, a
    /// phase of .4 counts as .6 and belongs to the second half.
    /// </summary>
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
    /// <summary>
    /// Also the mark by which checkOtherStatesOnAirID knows the normal air variant: it swaps in
    /// regularAirID only while currentAirID equals this.
    /// </summary>
    public int regularAirboneID = -1;
    /// <summary>In the air while aiming in third person.</summary>
    public int regularAirID;

    [RunTime] public bool overrideAnimationSpeedActive;
    [RunTime] public bool animatorSpeedUpdatePaused;
    [RunTime] public float currentAnimatorSpeed = -2;
    [RunTime] public bool animSpeedMultiplierChangedDuringXTimeActive;
    [RunTime] public bool turnAndForwardAnimatorValuesPaused;
    [RunTime] public bool jumpLegExternallyActiveState;
    /// <summary>
    /// The first is the ground state shown while the override lasts; the second decides whether the
    /// override ends by time or stays until disableOverrideOnGroundAnimatorValue.
    /// </summary>
    [RunTime] public bool playerOnGroundAnimatorStateOnOverrideOnGround = true, playerOnGroundAnimatorStateOnOverrideOnGroundWithTime = true;
    [RunTime] public bool previousValueOnGroundAnimatorState, pauseResetAnimatorStateFOrGroundAnimator;

    /// <summary>
    /// Differs from the usual speed of 1, so the first update that has an animator writes its speed
    /// instead of taking it as unchanged.
    /// </summary>
    float previousAnimatorSpeed = -1;
    float overriddenOnGroundUntil;
    bool overrideOnGroundAnimatorValueActive;
    /// <summary>The air has the variant for aiming and floating.</summary>
    bool regularAirboneIDActivePreviously;
    Routine changeAnimSpeedMultiplierCoroutine, weaponIDSmoothlyCoroutine;

    public Animator getCharacterAnimator() => animator;

    /// <summary>
    /// Storing is enough for status, idle, strafe, crouch, air, air speed and shield: WriteVariants
    /// reads these fields in each animator update that reaches it.
    /// </summary>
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
    /// <summary>
    /// WriteVariants doesn't pass this one on, so a new weapon shows only after updateWeaponID or
    /// updateWeaponIDSmoothly.
    /// </summary>
    public void setCurrentWeaponID(int newValue) => currentWeaponID = newValue;
    public void setUsingNewWeaponID(bool state) => usingNewWeaponID = state;

    // at once instead of over the next steps
    public void updatePlayerStatusIDOnAnimator() => WriteAtOnce(playerStatusIDAnimatorID, playerStatusID);
    public void updateIdleIDOnAnimator() => WriteAtOnce(idleIDAnimatorID, currentIdleID);
    public void updateStrafeIDOnAnimator() => WriteAtOnce(strafeIDAnimatorID, currentStrafeID);
    public void updateAirIDOnAnimator() => WriteAtOnce(airIDAnimatorID, currentAirID);
    public void updateAirIDAnimatorID() => updateAirIDOnAnimator();

    public void updateWeaponID()
    {
        // A routine still under way would go on writing damped values after the exact one.
        stopUpdateWeaponIDSmoothlyCoroutine();
        WriteAtOnce(weaponIDAnimatorID, currentWeaponID);
    }

    public void updateWeaponIDSmoothly() => StartRoutine(ref weaponIDSmoothlyCoroutine, ChangeWeaponID());
    public void stopUpdateWeaponIDSmoothlyCoroutine() => StopRoutine(ref weaponIDSmoothlyCoroutine);

    /// <summary>
    /// These direct setters do nothing without an animator but, unlike WriteAtOnce, don't ask
    /// whether a custom character controller is active.
    /// </summary>
    public void setAnimatorTrigger(int triggerID) => animator?.SetTrigger(triggerID);
    public void setAnimatorTrigger(string triggerName) => animator?.SetTrigger(triggerName);
    public void resetAnimatorTrigger(int triggerID) => animator?.ResetTrigger(triggerID);
    public void resetAnimatorTrigger(string triggerName) => animator?.ResetTrigger(triggerName);
    public void setRightArmdIDAnimatorIDValue(int newValue) => animator?.SetInteger(rightArmdIDAnimatorID, newValue);
    public void setLeftArmIDAnimatorIDValue(int newValue) => animator?.SetInteger(leftArmIDAnimatorID, newValue);
    public void setJumpAnimatorIDValue(float newValue) => animator?.SetFloat(jumpAnimatorID, newValue);
    /// <summary>
    /// A start time that lies ahead gives 0 and not a negative duration.
    /// </summary>
    public void setTimeOnAirAnimatorIDValue() => animator?.SetFloat(timeOnAirAnimatorID, MathF.Max(0, Time.Now - lastTimeOnAirAnimator));

    public void setOnGroundAnimatorIDValue(bool state)
    {
        if (!customCharacterControllerActive) setOnGroundAnimatorIDValueWithoutCheck(state);
    }

    public void setOnGroundAnimatorIDValueWithoutCheck(bool state)
    {
        // Ground state and air time are written together, so a landing or a jump comes with the
        // duration that belongs to it.
        animator?.SetBool(onGroundAnimatorID, state);
        setTimeOnAirAnimatorIDValue();
    }

    /// <summary>
    /// At time 10 with a duration of .5 the override holds until 10.5. Calling again replaces the
    /// deadline and doesn't add to it. WriteGround is what ends it.
    /// </summary>
    public void overrideOnGroundAnimatorValue(float duration) => (overrideOnGroundAnimatorValueActive, overriddenOnGroundUntil) = (true, Time.Now + duration);
    public void disableOverrideOnGroundAnimatorValue() => overrideOnGroundAnimatorValueActive = false;
    public void setPlayerOnGroundAnimatorStateOnOverrideOnGround(bool state) => playerOnGroundAnimatorStateOnOverrideOnGround = state;
    public void setPlayerOnGroundAnimatorStateOnOverrideOnGroundWithTime(bool state) => playerOnGroundAnimatorStateOnOverrideOnGroundWithTime = state;
    /// <summary>
    /// WriteGround compares with this value and writes only on a difference, so storing the
    /// opposite of the present state makes it write again.
    /// </summary>
    public void setPreviousValueOnGroundAnimatorStateValue(bool state) => previousValueOnGroundAnimatorState = state;
    public void setPauseResetAnimatorStateFOrGroundAnimatorState(bool state) => pauseResetAnimatorStateFOrGroundAnimator = state;
    public void setTurnAndForwardAnimatorValuesPausedState(bool state) => turnAndForwardAnimatorValuesPaused = state;
    public void setJumpLegExternallyActiveState(bool state) => jumpLegExternallyActiveState = state;

    public void resetAnimatorState()
    {
        // Leaving the crouch comes first and happens for a custom body too; the direct writes
        // below are for the character's own animator.
        setCrouchState(false);
        if (!customCharacterControllerActive && animator != null)
        {
            animator.SetBool(crouchAnimatorID, false);
            animator.SetFloat(jumpAnimatorID, 0);
            animator.SetFloat(jumpLegAnimatorID, 0);
            StandStill();
            if (!pauseResetAnimatorStateFOrGroundAnimator) setOnGroundAnimatorIDValueWithoutCheck(true);
        }
        // The pause counts for one reset. It is cleared even where the block above was skipped, so
        // it can't reach into a later reset.
        pauseResetAnimatorStateFOrGroundAnimator = false;
    }

    public void resetAnimator()
    {
        // Without a camera manager the comparison yields true and the animator is reset;
        // resetAnimatorEvenIfFullBodyAwarenessActive goes round this check.
        if (playerCameraManager?.isFullBodyAwarenessEnabled() != true) resetAndRebindAnimator();
    }

    public void resetAndRebindAnimator()
    {
        animator?.Rebind();
        animator?.Advance(0);
    }

    public void resetAnimatorEvenIfFullBodyAwarenessActive() => resetAndRebindAnimator();
    /// <summary>
    /// The blend length is the same field that damps the float parameters, so tuning one changes
    /// the other.
    /// </summary>
    public void playerCrossFadeInFixedTime(string actionName) => animator?.CrossFade(actionName, updateSetFloatAnimatorSpeed);
    public void setAnimatorLayerWeight(string layerName, float newWeight) => animator?.SetLayerWeight(animator.LayerIndex(layerName), newWeight);
    public void enableAnimatorLayerWeight(string layerName) => setAnimatorLayerWeight(layerName, 1);
    public void disableAnimatorLayerWeight(string layerName) => setAnimatorLayerWeight(layerName, 0);

    public void setAnimatorUnscaledTimeState(bool state)
    {
        if (animator != null) animator.InRealTime = state;
    }

    public void setAnimatorState(bool state)
    {
        if (animator != null) animator.Enabled = state;
    }

    /// <summary>Animates the character, or has its body moved by physics alone.</summary>
    public void checkAnimatorIsEnabled(bool state)
    {
        // The flag is inverted: true switches the animator off. usingAnimator is then read back
        // from the animator, so it is also false when there is none, and the footsteps follow it.
        if (animator != null) animator.Enabled = !state;
        usingAnimator = animator is { Enabled: true };
        if (updateFootStepStateActive) stepManager?.changeFootStespType(usingAnimator);
    }

    public void updateAnimatorSpeed()
    {
        // With a multiplier of .5, walking on the ground gives .5, while standing or being in the
        // air gives 1. While paused, the value from updateCurrentAnimatorSpeed stays in place.
        if (!animatorSpeedUpdatePaused) currentAnimatorSpeed = playerOnGround && currentMoveInput != Vector3.Zero ? animSpeedMultiplier : 1;
        // Comes after the pause check and so wins over it: an override applies the multiplier in
        // the air and at rest as well.
        if (overrideAnimationSpeedActive) currentAnimatorSpeed = animSpeedMultiplier;
        float speed = regularMovementOnBulletTime ? currentAnimatorSpeed * getCurrentScaleTime() : currentAnimatorSpeed;
        // The previous speed is stored only along with a real write, so a speed chosen while there
        // is no animator is still written once there is one.
        if (speed == previousAnimatorSpeed || animator == null) return;

        animator.Speed = previousAnimatorSpeed = speed;
    }

    public void setAnimatorSpeedUpdatePausedState(bool state) => animatorSpeedUpdatePaused = state;
    public void setOverrideAnimationSpeedActiveState(bool state) => overrideAnimationSpeedActive = state;
    public void updateCurrentAnimatorSpeed(float newValue) => currentAnimatorSpeed = newValue;
    public void setReducedVelocity(float newValue) => animSpeedMultiplier = newValue;
    public void setAnimSpeedMultiplierValue(float newValue) => animSpeedMultiplier = newValue;
    public float getAnimSpeedMultiplier() => animSpeedMultiplier;
    /// <summary>
    /// Returns to the multiplier kept in original, which need not be 1.
    /// </summary>
    public void setNormalVelocity() => animSpeedMultiplier = original.animSpeedMultiplier;

    /// <summary>Keeps the speed that was set before for so many seconds.</summary>
    public void setNewAnimSpeedMultiplierDuringXTime(float duration)
    {
        // Set the multiplier before calling this; only the duration is passed. Stopping first
        // clears the flags of an earlier run, and the new routine raises them again when it runs.
        stopSetNewAnimSpeedMultiplierDuringXTimeCoroutine();
        StartRoutine(ref changeAnimSpeedMultiplierCoroutine, KeepAnimationSpeed(duration));
    }

    public void stopSetNewAnimSpeedMultiplierDuringXTimeCoroutine()
    {
        StopRoutine(ref changeAnimSpeedMultiplierCoroutine);
        // The multiplier itself stays as it is. Whoever wants the normal speed back as well calls
        // setRegularAnimSpeedMultiplier.
        animSpeedMultiplierChangedDuringXTimeActive = overrideAnimationSpeedActive = false;
    }

    public void setRegularAnimSpeedMultiplier()
    {
        // Does early what KeepAnimationSpeed does at its end, including letting an AI move again.
        // With no timed change running it leaves a multiplier that was set by hand alone.
        if (!animSpeedMultiplierChangedDuringXTimeActive) return;

        stopSetNewAnimSpeedMultiplierDuringXTimeCoroutine();
        setNormalVelocity();
        if (usedByAI) setCanMoveAIState(true);
    }

    public bool isAnimSpeedMultiplierChangedDuringXTimeActive() => animSpeedMultiplierChangedDuringXTimeActive;

    /// <summary>Begins with values that the first update is sure to write.</summary>
    void StartAnimator()
    {
        // A character found standing is stored as airborne, so WriteGround sees a change as soon
        // as playerOnGround agrees with the raycast.
        previousValueOnGroundAnimatorState = !checkIfPlayerOnGroundWithRaycast();
        // Needs the ID from initilizeAnimatorIDValues, which therefore has to run earlier.
        animator?.SetInteger(useStrafeLandingID, currentUseStrafeLanding);
    }

    void WriteAtOnce(int id, float value)
    {
        // A custom character controller has its own animation, so these writes are dropped while
        // it is active.
        if (!customCharacterControllerActive) animator?.SetFloat(id, value);
    }

    /// <summary>Tells the animator at once that there is no movement.</summary>
    void StandStill()
    {
        WriteAtOnce(forwardAnimatorID, 0);
        WriteAtOnce(turnAnimatorID, 0);
    }

    /// <summary>Aiming and floating have an air variant of their own.</summary>
    void checkOtherStatesOnAirID(bool state)
    {
        // With the defaults, -1 becomes 0. A variant that something else has chosen isn't touched,
        // and the flag remembers that the swap was made here, so only such a swap is undone later.
        if (state && !regularAirboneIDActivePreviously && currentAirID == regularAirboneID)
            (currentAirID, regularAirboneIDActivePreviously) = (regularAirID, true);
        else if (!state && regularAirboneIDActivePreviously)
        {
            regularAirboneIDActivePreviously = false;
            // While floating the variant stays, although the flag is already cleared; it then
            // takes setOriginalAirIDValue or another setter to return to the normal one.
            if (!isPlayerOnFFOrZeroGravityModeOn()) currentAirID = regularAirboneID;
        }
    }

    IEnumerator<Wait> KeepAnimationSpeed(float duration)
    {
        // Both flags rise together: one makes updateAnimatorSpeed use the multiplier everywhere,
        // the other lets setRegularAnimSpeedMultiplier see that there is something to end.
        animSpeedMultiplierChangedDuringXTimeActive = overrideAnimationSpeedActive = true;
        yield return Wait.Seconds(duration);

        setNormalVelocity();
        animSpeedMultiplierChangedDuringXTimeActive = overrideAnimationSpeedActive = false;
        if (usedByAI) setCanMoveAIState(true);
    }

    IEnumerator<Wait> ChangeWeaponID()
    {
        // Ends when the value is within .001 of the target, after 10 seconds, or when the animator
        // is gone. The target is read anew in each pass, so a weapon changed on the way is
        // followed.
        for (float until = Time.Now + 10; animator != null && Time.Now < until && MathF.Abs(animator.GetFloat(weaponIDAnimatorID) - currentWeaponID) > .001f;)
        {
            animator.SetFloat(weaponIDAnimatorID, currentWeaponID, updateSetFloatAnimatorSpeed, 2 * currentFixedUpdateDeltaTime);
            yield return Wait.Frame;
        }
        // Cleared before updateWeaponID, which stops whatever routine this field holds and would
        // otherwise stop the one that is calling it. That last call writes the exact number, which
        // damping only comes near.
        weaponIDSmoothlyCoroutine = null;
        updateWeaponID();
    }
}
