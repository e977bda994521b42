/*
 * Turns wishes to jump into upward speed. A wish comes in through setJumpActive, which passes it
 * to wall running or to an external behaviour with its own jump, or else notes it in jumpInput for
 * the ground and doubleJump for the air. On the ground StartJump checks that the wish is fresh and
 * the footing ready, may put WaitToJump in between, and ends in activateJumpInput, which sets
 * currentVelocity anew; JumpInAir adds to that velocity instead. The times and flags set on the
 * way decide when the next jump is allowed, and ForgetJump drops what is pending.
 */
namespace Qorvel;

/// <summary>Jumps from the ground and in the air.</summary>
public partial class playerController
{
    /// <summary>Metres a second upwards.</summary>
    public float jumpPower = 12;
    public bool enabledRegularJump;
    public bool enabledDoubleJump;
    public int maxNumberJumpsInAir;
    public bool useNewDoubleJumpPower;
    public float doubleJumpPower = 10;
    /// <summary>
    /// Seconds after a jump from the ground before one in the air is allowed. With .2 and a jump at
    /// 3.0, a press at 3.1 sets doubleJumpWaits, one at 3.3 can set doubleJump.
    /// </summary>
    public float readyToDoubleJumpTime = .2f;
    public bool removeVerticalSpeedOnDoubleJump;
    public float readyToJumpTime = .25f;
    public bool ignoreAnimatorGroundStateOnJumpCheck;
    public bool addJumpForceWhileButtonPressed;
    public float addJumpForceDuration;
    public float jumpForceAmontWhileButtonPressed;
    /// <summary>
    /// Counted from the press, like addJumpForceDuration, so it has to be the shorter of the two
    /// for any push: with .1 and .3 the force acts between .1 and .3 seconds of holding.
    /// </summary>
    public float minWaitToAddJumpForceAfterButtonPressed;
    public bool useJumpForceOnAirJumpEnabled;
    public bool keepLastMovementInputOnJump;
    public float keepLastMovementInputOnJumpDuration;
    public bool allowRegularAirInputControlOnAirAfterJumpDuration;

    public bool useDelayOnGroundJump;
    public float delayOnGroundJump;
    public bool useDelayOnGroundJumpOnlyIfNotMoving;
    public bool ignoreDelayOnGroundJumpOnFBA = true;
    public bool useEventOnDelayOnGroundJump;
    public EventList eventOnDelayOnGroundJump = new();
    public bool useEventOnJump;
    public EventList eventOnJump = new();
    public bool useEventOnGroundJump;
    public EventList eventOnGroundJump = new();
    public bool useEventOnLandFromJumpInput;
    public EventList eventOnLandFromJumpInput = new();
    public bool useEventOnLand;
    public EventList eventOnLand = new();
    public bool useEventOnDoubleJump;
    public EventList eventOnDoubleJump = new();
    public bool useEventOnAirborne;
    public EventList eventOnAirborne = new();

    public bool stopCrouchOnJumpEnabled;
    public bool getUpIfJumpOnCrouchInThirdPerson;
    public bool getUpIfJumpOnCrouchInFirstPerson;
    public bool checkObstacleAbovePlayerOnJumpEnabled;
    public float checkObstacleAbovePlayerOnJumpRaycastDistance;
    public int checkObstacleAbovePlayerOnJumpLayermask;

    /// <summary>Asked for, and due with the next step on the ground.</summary>
    [RunTime] public bool jumpInput;
    /// <summary>A jump from the ground is under way, until the next landing.</summary>
    [RunTime] public bool jump;
    [RunTime] public bool canJumpActive = true;
    [RunTime] public bool jumpInputPaused;
    [RunTime] public bool ignoreUseDelayOnGroundJumpActive;
    /// <summary>Jumps in the air since the last landing.</summary>
    [RunTime] public int jumpsAmount;
    [RunTime] public float lastJumpTime, lastDoubleJumpTime;
    /// <summary>
    /// Set by platforms and ejection; StartJump then skips both the age test and the delay before
    /// the jump.
    /// </summary>
    [RunTime] public bool lastJumpActivatedExternally;
    /// <summary>The key is down, whether he could jump or not.</summary>
    [RunTime] public bool holdsJump;

    /// <summary>Asked for, and due with the next step in the air.</summary>
    bool doubleJump;
    /// <summary>Asked for so soon after the first jump that it has to wait for a moment.</summary>
    bool doubleJumpWaits;
    bool jumpActivatedByInput;
    float lastTimeJumpActivated;
    // the wait before a jump from the ground is under way, or over
    bool waitsToJump, waitedToJump;
    Routine waitToJump;
    bool jumpButtonHeld;
    float jumpButtonHeldSince;
    /// <summary>
    /// Extra upward speed for the next jump from the ground, added to jumpPower once and then
    /// zeroed.
    /// </summary>
    float ejection;
    /// <summary>The movement with which the ground was left, or what the stick has made of it since.</summary>
    Vector3 movementAtJump;
    bool steeredSinceJump;

    /// <summary>Seconds by which a jump may be asked for before the landing, and after an edge.</summary>
    const float Early = .15f, Late = .1f;

    /// <summary>Has walked over an edge a moment ago.</summary>
    bool JustLeftEdge => !playerOnGround && !jump && Time.Now < lastTimeFalling + Late && Time.Now > lastJumpTime + 2 * Late;

    // the fastest rise at which the ground is still looked for
    float halfJumpPower => jumpPower / 2;

    public void inputJump()
    {
        // Noted before the checks below, so a press that is refused still counts as held as long
        // as canMove is on.
        holdsJump = canMove;
        if (MayAct && canJumpActive && !jumpInputPaused && !HeadIsBlocked()) setJumpActive(false);
    }

    public void inputReleaseJumpButton()
    {
        holdsJump = false;
        if (MayAct && canJumpActive) releaseJumpButton();
    }

    public void activateJump() => setJumpActive(false);
    public void releaseJumpButton() => jumpButtonHeld = false;

    /// <summary>
    /// Passing true demands a jump in the air without asking MayJumpInAir; passing false lets the
    /// present state decide.
    /// </summary>
    public void setJumpActive(bool activateJumpOnAir)
    {
        // Wall running takes the press even if it is disabled meanwhile, so no wish is left over
        // for the ground.
        if (wallRunningActive)
        {
            if (wallRunningEnabled) wallRunningExternalControllerBehavior.setJumpActiveForExternalForce();
            return;
        }
        if (externalControllBehaviorActive && currentExternalControllerBehavior.externalControllerJumpEnabled
            && currentExternalControllerBehavior.isBehaviorCurrentlyActive())
        {
            currentExternalControllerBehavior.setJumpActiveForExternalForce();
            return;
        }
        if (!enabledRegularJump) return;

        jumpActivatedByInput = true;
        // Also set in the air, so that a press just before landing can still count. On a ladder it
        // stays false, and the jump goes through MayJumpInAir.
        jumpInput = !activateJumpOnAir && !ladderFound;
        // An earlier wish is kept by the |=. Just after an edge the press remains a jump from the
        // ground and doesn't use up one in the air.
        doubleJump |= activateJumpOnAir || MayJumpInAir() && !JustLeftEdge;
        if (waitsToJump)
        {
            // The jump from the ground is still to come, so a second press during its delay
            // mustn't add one in the air.
            doubleJump = false;
            Log.Info("cancel jump on air");
        }
        doubleJumpWaits = jump && Time.Now <= lastJumpTime + readyToDoubleJumpTime;

        if (addJumpForceWhileButtonPressed && (playerOnGround || useJumpForceOnAirJumpEnabled)) (jumpButtonHeld, jumpButtonHeldSince) = (true, Time.Now);
        if (jumpInput || doubleJump) lastTimeJumpActivated = Time.Now;
    }

    /// <summary>Leaves the ground at once.</summary>
    public void activateJumpInput()
    {
        // The ground may have been lost during the delay; the jump then lapses.
        if (waitedToJump && !playerOnGround) return;

        if (playerOnGround) StepAs(footStepState.Jumping);
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.activateJumpAnimatorState();
        else setJumpAnimatorIDValue(0);

        playerOnGround = false;
        if (keepLastMovementInputOnJump) movementAtJump = currentMoveInput;
        // Replaces the old velocity, so an earlier fall doesn't weaken the jump. Standing still
        // without momentum, a jumpPower of 12 and an ejection of 5 give 17 upwards.
        currentVelocity = currentMoveInput * (MovesByAnimation ? airSpeed : noAnimatorAirSpeed) + momentum + playerTransform.Up * (jumpPower + ejection);
        ejection = 0;
        (jump, doubleJumpWaits) = (true, false);
        lastJumpTime = Time.Now;
        BobAs(headbobState.Jump_Start);
        weaponsManager?.setWeaponsJumpStartPositionState(true);
        StandUpToJump();

        // Called last, so that listeners find jump, lastJumpTime and the new velocity already set.
        if (useEventOnJump) eventOnJump.Call();
        if (useEventOnGroundJump) eventOnGroundJump.Call();
    }

    public void removeJumpInputState() => jumpInput = lastJumpActivatedExternally = false;

    public void useJumpPlatform(Vector3 direction, ForceMode forceMode)
    {
        if (mainRigidbody is null) return;

        jumpInput = lastJumpActivatedExternally = true;
        // Earlier speed is wiped from the body and from currentVelocity alike, or one of them
        // would carry it into the push.
        if (forceMode == ForceMode.VelocityChange) mainRigidbody.Velocity = currentVelocity = Vector3.Zero;
        mainRigidbody.AddForce(direction, forceMode);
    }

    public void useJumpPlatformWithKeyButton(bool state, float newJumpPower) => jumpPower = state ? newJumpPower : original.jumpPower;

    public void ejectPlayerFromVehicle(float force)
    {
        ejection = force;
        jumpInput = lastJumpActivatedExternally = true;
    }

    public void setJumpPower(float newValue) => jumpPower = newValue;
    public void setOriginalJumpPower() => jumpPower = original.jumpPower;

    /// <summary>For good: he has it again after whatever changes it for a while, like a run.</summary>
    public void LearnToJump(float power, float sprintPower)
    {
        jumpPower = power;
        // The getters back to normal, setOriginalJumpPower and useJumpPlatformWithKeyButton, read
        // this value and would otherwise undo what was learnt.
        original?.jumpPower = power;
        sprintJumpPower = sprintPower;
    }
    public void enableOrDisableJump(bool state) => enabledRegularJump = state;
    public void enableOrDisableDoubleJump(bool state) => enabledDoubleJump = state;
    /// <summary>
    /// The cast cuts off the fraction: 2.9 allows two jumps.
    /// </summary>
    public void setMaxNumberJumpsInAir(float amount) => maxNumberJumpsInAir = (int)amount;
    public void setJumpsAmountValue(int newValue) => jumpsAmount = newValue;
    public void setcanJumpActiveState(bool state) => canJumpActive = state;
    public void setJumpInputPausedState(bool state) => jumpInputPaused = state;
    public void setIgnoreUseDelayOnGroundJumpActiveState(bool state) => ignoreUseDelayOnGroundJumpActive = state;
    public void enableOrDisableUseDelayOnGroundJumpState(bool state, float delayAmount) => (useDelayOnGroundJump, delayOnGroundJump) = (state, delayAmount);
    public void resetLastMoveInputOnJumpValue() => (movementAtJump, steeredSinceJump) = (Vector3.Zero, false);

    public float getLastJumpTime() => lastJumpTime;
    public float getLastDoubleJumpTime() => lastDoubleJumpTime;
    public bool isLastJumpActivatedExternally() => lastJumpActivatedExternally;

    /// <summary>The longer the button is held, the higher the jump.</summary>
    void PushHeldJump()
    {
        if (!jumpButtonHeld) return;

        // Measured from the press and not from leaving the ground, so a delay before the jump uses
        // up part of the time.
        float held = Time.Now - jumpButtonHeldSince;
        if (held > addJumpForceDuration) jumpButtonHeld = false;
        else if (held > minWaitToAddJumpForceAfterButtonPressed)
            mainRigidbody.AddForce(currentNormal * (jumpForceAmontWhileButtonPressed * mainRigidbody.Mass * jumpMassMultiplier));
    }

    /// <summary>In each physics step on the ground: begins the jump that was asked for.</summary>
    void StartJump()
    {
        // With Early at .15, a wish made at 10.0 is dropped in a step at 10.2, unless it came from
        // outside.
        bool late = Time.Now > lastTimeJumpActivated + Early;
        // whoever asked for it high up in the air doesn't jump again as he lands
        if (late && !lastJumpActivatedExternally) jumpInput = false;
        if (!jumpInput && !waitedToJump) return;

        // Both are needed: a firm stance, and more than readyToJumpTime since lastTimeAir.
        bool ready = StandsFirmly() && Time.Now > lastTimeAir + readyToJumpTime;
        if (jumpInput && ready)
        {
            // Cleared before the jump, so that the check for a finished wait further down can't
            // start a second one in the same step.
            waitsToJump = waitedToJump = false;
            if (lastJumpActivatedExternally || !WaitsBeforeJump()) activateJumpInput();
            else StartRoutine(ref waitToJump, WaitToJump());
        }
        if (waitedToJump && ready) activateJumpInput();
        // A finished wait is good for one step; if the footing isn't ready then, the jump lapses.
        waitedToJump = false;
        // Until one of the two holds, a fresh wish is tried again in the next step. Platforms and
        // ejection don't renew lastTimeJumpActivated, so without a recent press theirs gets this
        // one step.
        if (ready || late) removeJumpInputState();
    }

    /// <summary>
    /// Matters only where animation moves the character: it waits for the Grounded state, but no
    /// longer than half a second after lastTimeGround.
    /// </summary>
    bool StandsFirmly() =>
        !MovesByAnimation || customCharacterControllerActive || fullBodyAwarenessActive || ignoreAnimatorGroundStateOnJumpCheck ||
        Time.Now > lastTimeGround + .5f || animator.CurrentState(baseLayerIndex).Is("Grounded");

    bool WaitsBeforeJump() =>
        useDelayOnGroundJump && !ignoreUseDelayOnGroundJumpActive && !(useDelayOnGroundJumpOnlyIfNotMoving && isMoving)
            && !(fullBodyAwarenessActive && ignoreDelayOnGroundJumpOnFBA);

    /// <summary>
    /// Only flips the flags. The jump itself is left to the next StartJump, which checks the
    /// footing again.
    /// </summary>
    IEnumerator<Wait> WaitToJump()
    {
        waitsToJump = true;
        if (useEventOnDelayOnGroundJump) eventOnDelayOnGroundJump.Call();
        yield return Wait.Seconds(delayOnGroundJump);
        (waitsToJump, waitedToJump) = (false, true);
    }

    void ForgetJump()
    {
        // A routine left running would set waitedToJump later and bring the forgotten jump back.
        StopRoutine(ref waitToJump);
        jump = jumpInput = doubleJump = doubleJumpWaits = waitsToJump = waitedToJump = jumpButtonHeld = false;
    }

    /// <summary>
    /// A ladder lifts the limit on the count and the need for enabledDoubleJump, but not the wait
    /// since the last jump.
    /// </summary>
    bool MayJumpInAir() =>
        !playerOnGround && !gravityPowerActive && !isPlayerOnFFOrZeroGravityModeOn() && Time.Now > lastJumpTime + readyToDoubleJumpTime &&
        (ladderFound || enabledDoubleJump && jumpsAmount < maxNumberJumpsInAir);

    void JumpInAir()
    {
        doubleJumpWaits = false;
        if (removeVerticalSpeedOnDoubleJump) currentVelocity = currentVelocity.OnPlane(playerTransformUp);
        // Added to the present speed: falling at 8 with a power of 12 leaves 4 upwards, or the
        // full 12 if the vertical part was removed before.
        currentVelocity += currentMoveInput * (MovesByAnimation ? airSpeed : noAnimatorAirSpeed)
            + playerTransformUp * (useNewDoubleJumpPower ? doubleJumpPower : jumpPower);
        if (!ladderFound) jumpsAmount++;
        lastDoubleJumpTime = Time.Now;
        if (useEventOnJump) eventOnJump.Call();
        if (useEventOnDoubleJump) eventOnDoubleJump.Call();
    }

    /// <summary>The movement that steers in the air: what is asked for now, or for a while that with which the ground was left.</summary>
    Vector3 InputInAir()
    {
        if (!keepLastMovementInputOnJump) return currentMoveInput;

        // With a jump at 4.0 and a duration of .5, the kept movement steers until 4.5. Walking off
        // an edge long after the last jump ends up here at once.
        if (Time.Now > lastJumpTime + keepLastMovementInputOnJumpDuration)
        {
            resetLastMoveInputOnJumpValue();
            return allowRegularAirInputControlOnAirAfterJumpDuration ? currentMoveInput : Vector3.Zero;
        }
        // The stick's movement replaces the kept one and goes on steering after it is let go.
        if (allowRegularAirInputControlOnAirAfterJumpDuration && isPlayerUsingInput()) (movementAtJump, steeredSinceJump) = (currentMoveInput, true);
        return movementAtJump;
    }

    /// <summary>
    /// Asked by inputJump alone; activateJump and setJumpActive go past it. The ray starts one unit
    /// up along the character, and his own colliders don't count.
    /// </summary>
    bool HeadIsBlocked() =>
        checkObstacleAbovePlayerOnJumpEnabled &&
        Physics.Ray(playerTransform.Position + playerTransform.Up, playerTransform.Up, out var above, checkObstacleAbovePlayerOnJumpRaycastDistance,
            checkObstacleAbovePlayerOnJumpLayermask, triggers: false) &&
        !isColliderPartOfCharacter(above.Collider);
}
