/*
 * Translates the character's movement state into animator parameters, once per physics step,
 * through updateAnimator. The order matters: WriteTurn decides tankModeActive and WriteMode
 * decides scrollModeActive, and WriteInput relies on both. On the way forwardAmount, turnAmount
 * and verticalInput are changed in place, so later steps see the adjusted numbers. Float
 * parameters mostly approach their target by damping, while bools and forced zeros take effect at
 * once. A custom character controller takes a shorter path, in which it is handed the amounts and
 * animates itself.
 */
namespace Qorvel;

/// <summary>What the animator is told in each physics step.</summary>
public partial class playerController
{
    /// <summary>Movement as a locked camera sees it.</summary>
    [RunTime] public Vector3 lockedCameraMoveInput;

    /// <summary>Shown to the animator: moving like a tank, or along a line.</summary>
    bool tankModeActive, scrollModeActive;
    /// <summary>The last time that there was movement input, and that it kept a strafing character from turning; 0 once released.</summary>
    float lastTimeInput, lastTimePlayerUserInput;
    float currentMovementSpeed;
    /// <summary>
    /// Kept between steps for the air, where the leg moves on gradually from its last value; the
    /// ground branch writes its own value and leaves this alone.
    /// </summary>
    float currentJumpLeg;
    bool pressesAgainstWall;

    bool MovesByLockedCamera => lockedCameraActive && useRelativeMovementToLockedCamera && !useTankControls && !usedByAI;
    bool HasMoveInput => horizontalInput != 0 || verticalInput != 0;

    public void updateAnimator()
    {
        // Full body awareness without root motion moves by its own speeds, so it switches root
        // motion off even where that is set to be always active.
        bool byOwnSpeeds = fullBodyAwarenessActive && !useRootMotionOnFullBodyAwareness;
        setApplyRootMotionState(!byOwnSpeeds && (applyRootMotionAlwaysActive || useRootMotionActive && playerOnGround));
        // Doubled in place: 1 becomes 2 for a sprint, and the custom body and the jump leg see the
        // 2 as well.
        if (running && isSprintEnabled()) forwardAmount *= 2;
        // nobody runs on the spot
        pressesAgainstWall = PressesAgainstWall();
        if (pressesAgainstWall) forwardAmount = 0;
        // Stands before the check for an animator, so a custom body is animated even when the
        // character has none of its own.
        if (customCharacterControllerActive)
        {
            AnimateCustomBody(currentCustomCharacterControllerBase);
            return;
        }
        if (animator == null) return;

        WriteForward();
        WriteTurn();
        WriteGround();
        WriteMode();
        WriteInput();
        if (!playerOnGround) WriteAir();
        WriteJumpLeg();
        animator.SetBool(aimingModeActiveAnimatorID, HoldsToAim());
        updateAnimatorSpeed();
        WriteVariants();
    }

    void AnimateCustomBody(customCharacterControllerBase body)
    {
        // The returned pair isn't needed here; the call is made because it refreshes
        // lockedCameraMoveInput.
        if (MovesByLockedCamera) InputByLockedCamera();
        if (body.updateForwardAmountInputValueFromPlayerController) body.updateForwardAmountInputValue(forwardAmount);
        if (body.updateTurnAmountInputValueFromPlayerController) body.updateTurnAmountInputValue(turnAmount);
        if (body.updateUsingInputValueFromPlayerController) body.updatePlayerUsingInputValue(playerUsingInput);
        updateAnimatorSpeed();
        body.updateCharacterControllerAnimator();
    }

    /// <summary>Brings a parameter nearer to a value.</summary>
    void Write(int id, float value, float damping) => animator.SetFloat(id, value, damping, currentFixedUpdateDeltaTime);
    void Write(int id, float value) => Write(id, value, updateSetFloatAnimatorSpeed);

    void WriteForward()
    {
        // For .2 seconds after the last check the weapon still counts as held up, so the forward
        // value doesn't flicker between shots.
        bool keepsWeaponUp = usingFreeFireMode || checkToKeepWeaponAfterAimingWeaponFromShooting || Time.Now < lastTimeCheckToKeepWeapon + .2f;
        bool forward = !playerIsAiming || lockedCameraActive && isPlayerMovingOn2_5dWorld() || !lookInCameraDirectionOnFreeFireActive && keepsWeaponUp;
        // Flying, the jetpack and the pause overrule every reason above.
        if (usingJetpack || flyModeActive || turnAndForwardAnimatorValuesPaused) forward = false;

        // The amount is approached gradually, but ruling forward out drops the parameter to 0
        // without a blend.
        if (forward) Write(forwardAnimatorID, forwardAmount, animatorForwardInputLerpSpeed);
        else animator.SetFloat(forwardAnimatorID, 0);
    }

    void WriteTurn()
    {
        if (isTankModeActive())
        {
            // Aiming ends tank mode when the player may move while aiming; when he may not, the
            // mode stays on.
            tankModeActive = !playerIsAiming || !playerCanMoveOnAimInTankMode;
            if (HasMoveInput) turnAmount = 0;
        }
        else
        {
            tankModeActive = false;
            KeepFacing();
        }
        // Comes after the zeroing above, so an ordered turn wins over the stick. The limit below
        // still holds for it: with a clamp value of 1, an order of 1.6 is shown as 1.
        if (overrideTurnAmountActive) turnAmount = overrideTurnAmount;
        turnAmount = Math.Clamp(turnAmount, -turnAmountClampValue, turnAmountClampValue);

        // whoever is told to turn does so even where the stick turns him otherwise
        bool still = tankModeActive && !playerIsAiming && !overrideTurnAmountActive || usingJetpack || flyModeActive || turnAndForwardAnimatorValuesPaused;
        if (still) animator.SetFloat(turnAnimatorID, 0);
        else Write(turnAnimatorID, turnAmount, animatorTurnInputLerpSpeed);
    }

    /// <summary>Who moves sideways doesn't turn, until the stick is released.</summary>
    void KeepFacing()
    {
        // The request is used up here: strafing ends in this step, and with the time at 0 the
        // character may turn immediately, even with the stick still held.
        if (ignoreStrafeModeInputCheckActive)
        {
            ignoreStrafeModeInputCheckActive = strafeModeActive = false;
            lastTimePlayerUserInput = 0;
        }
        else if (strafeModeActive && (playerUsingInput || lookAlwaysInCameraDirection && lookOnlyIfMoving && !playerIsAiming))
        {
            turnAmount = 0;
            lastTimePlayerUserInput = Time.Now;
        }
        // Above 0 means that strafing has held the turn back. If strafing ends while the stick is
        // pushed, turning stays at 0 until the input is released, which sets the time to 0 again.
        if (lastTimePlayerUserInput <= 0) return;

        if (HasMoveInput) turnAmount = 0;
        else lastTimePlayerUserInput = 0;
    }

    /// <remarks>Only when it changes, because actions write it as well.</remarks>
    void WriteGround()
    {
        bool state = playerOnGround;
        if (overrideOnGroundAnimatorValueActive)
        {
            state = playerOnGroundAnimatorStateOnOverrideOnGround;
            // Checked after the state was taken, so the step that finds the time over still shows
            // the override, and the next one returns to playerOnGround. Without the time flag it
            // doesn't run out.
            overrideOnGroundAnimatorValueActive = !playerOnGroundAnimatorStateOnOverrideOnGroundWithTime || Time.Now <= overriddenOnGroundUntil;
        }
        if (state == previousValueOnGroundAnimatorState) return;

        previousValueOnGroundAnimatorState = state;
        setOnGroundAnimatorIDValueWithoutCheck(state);
    }

    void WriteMode()
    {
        // Found before the writes below, because strafing isn't shown while moving along a line.
        scrollModeActive = lockedCameraActive && isPlayerMovingOn2_5dWorld() && !(playerUsingMeleeWeapons && playerIsAiming);
        animator.SetBool(crouchAnimatorID, crouching);
        animator.SetBool(strafeModeActiveAnimatorID, strafeModeActive && !scrollModeActive);
        animator.SetBool(movementRelativeToCameraAnimatorID, MovesByLockedCamera);
        animator.SetBool(carryingWeaponAnimatorID, isPlayerUsingWeapons());
        Write(movementIDAnimatorID, playerIsAiming || fullBodyAwarenessActive && playerUsingWeapons ? 1 : 0);
        // Moving along a line is asked first, so it wins where tank mode is active too.
        Write(playerModeIDAnimatorID, scrollModeActive ? 2 : tankModeActive ? 1 : 0);

        currentMovementSpeed = strafeModeActive && running ? defaultStrafeRunSpeed : defaultStrafeWalkSpeed;
        Write(movementSpeedAnimatorID, currentMovementSpeed, strafeLerpSpeed);
    }

    void WriteInput()
    {
        // Set before it is compared, so input in this very step counts. With the last input at 10
        // and .5 seconds to wait, the idle flag rises after 10.5.
        if (HasMoveInput) lastTimeInput = Time.Now;
        bool stopped = obstacleToAvoidMovementFound || pressesAgainstWall,
            holdsStill = isTankModeActive() && playerIsAiming && !playerCanMoveOnAimInTankMode || movementInputIgnoredOnAimActive;
        animator.SetBool(lastTimeInputPressedAnimatorID, stopped || useTankControls || Time.Now > lastTimeInput + minTimeToSetIdleOnStrafe);
        animator.SetBool(movingAnimatorID, isMoving && !stopped);
        // Stricter than the moving flag: it also drops when aiming is set to keep the character in
        // place.
        animator.SetBool(movementInputActiveAnimatorID, playerUsingInput && !stopped && !holdsStill);
        // Input towards a wall counts as none while floating, as soon as the ray finds something
        // within 1.25.
        Write(inputAmountID, playerUsingInput && !FloatsAtWall ? 1 : 0);

        var (horizontal, vertical) = InputForAnimation();
        Write(horizontalAnimatorID, horizontal, useTankControls ? inputTankControlsHorizontalLerpSpeed : inputHorizontalLerpSpeed);
        Write(verticalAnimatorID, vertical, useTankControls ? inputTankControlsVerticalLerpSpeed : inputVerticalLerpSpeed);

        // The plain pair was written above and keeps the input; only the strafe pair goes to zero
        // against an obstacle, or for an AI that neither aims nor strafes.
        if (stopped || usedByAI && !playerIsAiming && !AIStrafeModeActive) horizontal = vertical = 0;
        var aside = new Vector2(horizontal, vertical);
        // Keeps diagonals from being faster: (1, 1) becomes about (.71, .71), and with a walkSpeed
        // of .5 about (.35, .35). Shorter input keeps its length.
        if (aside.LengthSquared() > 1) aside = Vector2.Normalize(aside);
        // InputByLockedCamera has already applied the walking speed, so a second factor would slow
        // that movement twice.
        if (!usedByAI && !MovesByLockedCamera) aside *= walkSpeed;
        Write(horizontalStrafeAnimatorID, aside.X, useTankControls ? inputTankControlsHorizontalStrafeLerpSpeed : inputStrafeHorizontalLerpSpeed);
        Write(verticalStrafeAnimatorID, aside.Y, useTankControls ? inputTankControlsVerticalStrafeLerpSpeed : inputStrafeVerticalLerpSpeed);
    }

    /// <summary>He would lie in it with his head and arms, and straightens up before.</summary>
    bool FloatsAtWall => isPlayerOnFFOrZeroGravityModeOn() && currentMoveInput is var way && way != default
        && Physics.Ray(playerTransform.Position + playerTransform.Up, way.Normalized, 1.25f, layer, triggers: false);

    (float Horizontal, float Vertical) InputForAnimation()
    {
        // an input that is running out isn't read anew, and must not grow from step to step
        if (tankModeActive && !MovesByLockedCamera && canMove && !moveIputPaused)
        {
            // A sprint turns 1 into 2; otherwise forward input is cut to walkSpeed, so 1 becomes
            // .5 at a walkSpeed of .5. Backward input has no such cut.
            if (running && isSprintEnabled()) verticalInput *= 2;
            else if (verticalInput > 0) verticalInput = MathF.Min(verticalInput, playerIsAiming ? 1 : walkSpeed);
        }
        var (horizontal, vertical) = MovesByLockedCamera ? InputByLockedCamera() : (horizontalInput, verticalInput);
        bool inAir = (flyModeActive || swimModeActive || externalControlBehaviorForAirTypeActive) && !firstPersonActive && !characterRotatingToSurface;
        // Flying, swimming or the like in third person, a character that aims while moving is
        // shown without any direction.
        if (inAir && playerIsAiming && isMoving) return (0, 0);

        return (inAir && flyModeActive && scrollModeActive ? 0 : horizontal, vertical);
    }

    (float Horizontal, float Vertical) InputByLockedCamera()
    {
        // With a free cursor and no aiming the locked camera is passed over, and the directions
        // come from the player's camera, or from the character where there is none.
        bool byFreeCamera = !playerIsAiming && playerCameraManager is { } free && free.isShowCameraCursorWhenNotAimingActive();
        var locked = byFreeCamera ? null : playerCameraManager?.getLockedCameraTransform();
        Vector3 forward = (locked ?? playerCameraTransform ?? playerTransform).Forward, right = (locked ?? mainCameraTransform ?? playerTransform).Right;
        // Clamped before scaling: full input on both axes has length 1.41, becomes 1, and at a
        // walkSpeed of .5 ends at .5. Aiming keeps the full 1.
        lockedCameraMoveInput = (verticalInput * forward + horizontalInput * right).ClampLength(1) * (playerIsAiming ? 1 : walkSpeed);
        // Turned into the character's own axes, so X is sideways and Z is ahead of him whatever
        // way the camera looks.
        var local = playerTransform.ToLocalVector(lockedCameraMoveInput);
        return (local.X, local.Z);
    }

    void WriteAir()
    {
        // Floating has no rise or fall to show, so the value is dropped at once; otherwise it
        // follows the vertical speed at half the usual pace.
        if (gravityPowerActive || isPlayerOnFFOrZeroGravityModeOn()) animator.SetFloat(jumpAnimatorID, 0);
        else
            animator.SetFloat(jumpAnimatorID, jumpLegExternallyActiveState ? -9 : getVerticalSpeed(), updateSetFloatAnimatorSpeed,
                currentFixedUpdateDeltaTime / 2);
    }

    /// <summary>Which leg is in front: above 0 the right one.</summary>
    void WriteJumpLeg()
    {
        // The cycle repeats from 0 to 1: .9 plus an offset of .2 wraps to .1 and gives
        // forwardAmount, while .4 gives .6 and the negative. Standing still gives 0 in both
        // halves.
        float phase = Maths.Repeat(animator.CurrentState(baseLayerIndex).Time + runCycleLegOffset, 1), leg = phase < .5f ? forwardAmount : -forwardAmount;
        if (playerOnGround) animator.SetFloat(jumpLegAnimatorID, leg);
        else if (isPlayerOnFFOrZeroGravityModeOn())
        {
            // Zero gravity shows 1 immediately. Free floating starts from the present leg if
            // nothing is stored and moves towards 1 by 1 per second.
            currentJumpLeg = zeroGravityModeOn ? 1 : Maths.MoveTowards(currentJumpLeg == 0 ? leg : currentJumpLeg, 1, currentFixedUpdateDeltaTime);
            animator.SetFloat(jumpLegAnimatorID, currentJumpLeg);
        }
        // What follows is for gravity power or an outside order in the air, and is written after
        // the floating value, so it has the last word.
        if (playerOnGround || !gravityPowerActive && !jumpLegExternallyActiveState) return;

        // Half a step at a time, so going from 0 to 1 takes two seconds.
        currentJumpLeg = Maths.MoveTowards(currentJumpLeg, playerUsingWeapons || aimingPowers ? 1 : 0, currentFixedUpdateDeltaTime / 2);
        animator.SetFloat(jumpLegAnimatorID, currentJumpLeg, updateSetFloatAnimatorSpeed, currentFixedUpdateDeltaTime / 2);
    }

    /// <summary>Whether the arms hold something as for aiming.</summary>
    bool HoldsToAim()
    {
        if (playerIsAiming && !usingFreeFireMode && !checkToKeepWeaponAfterAimingWeaponFromShooting) return true;
        // Without full body awareness, free fire counts as aiming just for weapons that use the
        // new ID.
        if (!fullBodyAwarenessActive) return playerIsAiming && usingNewWeaponID;

        // Both must be true: the weapon is being put away or drawn, and the animation for it is
        // still running.
        bool changes = weaponsManager != null && weaponsManager.isHolsteringWeaponInProcess() && weaponsManager.isdrawKeepWeaponAnimationInProcess();
        return isPlayerUsingWeapons() || changes || playerIsAiming && weaponsManager is { aimModeInputPressed: true };
    }

    void WriteVariants()
    {
        Write(playerStatusIDAnimatorID, playerStatusID, playerStatusIDLerpSpeed);
        Write(idleIDAnimatorID, currentIdleID);
        Write(strafeIDAnimatorID, currentStrafeID);
        Write(crouchIDAnimatorID, currentCrouchID);
        // on its way it would pass through those between, and he would swim for a moment
        updateAirIDOnAnimator();
        Write(airSpeedAnimatorID, currentAirSpeed);
        Write(shieldActiveAnimatorID, currentShieldActive);
        // Otherwise the landing value that StartAnimator wrote stays as it is.
        if (!updateUseStrafeLandingEnabled && !fullBodyAwarenessActive) return;

        // In the air strafing counts unless ignoreStrafeStateOnAirEnabled is set, and full body
        // awareness lifts that exception.
        currentUseStrafeLanding = strafeModeActive && (playerOnGround || !ignoreStrafeStateOnAirEnabled || fullBodyAwarenessActive) ? 1 : 0;
        animator.SetInteger(useStrafeLandingID, currentUseStrafeLanding);
    }
}
