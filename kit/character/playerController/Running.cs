/*
 * Starts and ends a run from a button and swaps in the sprint values while it lasts. A held button
 * feeds checkIfCanRun, which counts the time and begins the run; its release goes to
 * checkIfStopRun, which tells a tap from a hold. Both meet in Run, where setRunnningState changes
 * speeds, events and camera. After a tap the run goes on without the button, so EndRunWithoutInput
 * watches for the movement to end.
 */
namespace Qorvel;

/// <summary>Running, with what it changes about jumps, air control and the camera.</summary>
public partial class playerController
{
    public bool sprintEnabled = true;
    public bool changeCameraFovOnSprint = true;
    public bool shakeCameraOnSprintThirdPerson = true;
    public string sprintThirdPersonCameraShakeName = "Sprint Shake";
    public bool canRunThirdPersonActive = true;
    public bool useSecondarySprintValues = true;
    public float sprintVelocity = 1;
    public float sprintJumpPower = 15;
    public float sprintAirSpeed = 20;
    public float sprintAirControl = 4;
    public bool runOnCrouchEnabled = true;
    public bool useEventOnSprint;
    public EventList eventOnStartSprint = new();
    public EventList eventOnStopSprint = new();

    [RunTime] public bool running;
    [RunTime] public bool runInputPaused;
    [RunTime] public bool sprintCanBeUsed = true;
    [RunTime] public float runButtonPressedTimer;

    /// <summary>What <see cref="runButtonPressedTimer"/> was when the run began.</summary>
    float lastTimeRun;
    float lastTimeMovingOnRun;

    /// <summary>Called in every frame while the button is held.</summary>
    public void inputStartToRun()
    {
        if (!runInputPaused && !playerIsBusy() && canMove && isSprintEnabled()) checkIfCanRun();
    }

    public void inputStopToRun()
    {
        if (!playerIsBusy() && canMove) checkIfStopRun();
    }

    public void checkIfCanRun()
    {
        bool held = playerOnGround || wallRunningActive || externalControlBehaviorForAirTypeActive;
        bool mayStart = currentMoveInput != Vector3.Zero && !gravityPowerActive && held && gravityManager?.isSearchingSurface() != true;
        // Input, ground and gravity only matter for starting: a run that is on keeps counting in
        // the air. Where playerCanRunNow fails, or crouching forbids it, the timer stands still
        // but the run isn't stopped here.
        if (!mayStart && !running || !playerCanRunNow() || crouching && !runOnCrouchEnabled) return;

        runButtonPressedTimer += Time.FrameTime;
        if (running) return;

        activateRun();
        lastTimeRun = runButtonPressedTimer;
    }

    /// <summary>The button was released: a tap keeps running until the movement stops.</summary>
    public void checkIfStopRun()
    {
        // The second test is the time held since the run began. A tap of .08 seconds stays below
        // .12 and the run goes on, but the timer isn't cleared: another such tap brings the
        // difference to about .14 at 60 frames a second and ends the run.
        if (running && (runButtonPressedTimer > .5f || runButtonPressedTimer - lastTimeRun > .12f)) forceStopRun();
    }

    public void activateRun()
    {
        // Without a fresh stamp, EndRunWithoutInput would stop a run that was started with no move
        // input at its very first check.
        lastTimeMovingOnRun = Time.Now;
        Run(true);
    }

    public void stopRun() => Run(false);
    public void stopSprint() => stopRun();

    public void forceStopRun()
    {
        stopRun();
        runButtonPressedTimer = lastTimeRun = 0;
    }

    public void setRunnningState(bool state)
    {
        // Read before the flag is overwritten: a run that ends must put the camera back even if
        // sprinting has been disabled meanwhile.
        bool ends = running && !state;
        running = state;
        if (useEventOnSprint) (state ? eventOnStartSprint : eventOnStopSprint).Call();
        if (useSecondarySprintValues)
        {
            var from = original;
            jumpPower = state ? sprintJumpPower : from.jumpPower;
            (moveSpeedMultiplier, animSpeedMultiplier) = state ? (sprintVelocity, sprintVelocity) : (from.moveSpeedMultiplier, from.animSpeedMultiplier);
            (airSpeed, noAnimatorAirSpeed, airControl) = state ? (sprintAirSpeed, sprintAirSpeed, sprintAirControl)
                : (from.airSpeed, from.noAnimatorAirSpeed, from.airControl);
        }
        if (ends || isSprintEnabled()) ShowSprint();
        stopCrouchSliding();
        if (playerOnGround) setCurrentFootStepsState();
    }

    public bool playerCanRunNow() =>
        !firstPersonActive && canRunThirdPersonActive || firstPersonActive && noAnimatorCanRun && (verticalInput > 0 || noAnimatorCanRunBackwards);
    public bool isPlayerRunning() => running;
    public float getRunButtonPressedTimer() => runButtonPressedTimer;

    public bool isSprintEnabled() => sprintEnabled && sprintCanBeUsed;
    public void setSprintEnabledState(bool state) => sprintEnabled = state;
    public void setSprintCanBeUsedState(bool state) => sprintCanBeUsed = state;
    public void setRunInputPausedState(bool state) => runInputPaused = state;

    public void setOriginalSprintEnabledValue()
    {
        if (!original.sprintEnabled) stopRun();
        sprintEnabled = original.sprintEnabled;
    }

    /// <summary>
    /// False only when both arguments are: setOriginalValue outweighs state.
    /// </summary>
    public void setAnimatorCanRunState(bool state, bool setOriginalValue) => canRunThirdPersonActive = state || setOriginalValue;
    public void changeSprintFovThirdPerson(bool state) => playerCameraManager?.changeCameraFov(state);

    void Run(bool state)
    {
        setRunnningState(state);
        if (weaponsManager != null) weaponsManager.running = state;
    }

    /// <summary>Widens the view and shakes the camera, in place of the bob.</summary>
    void ShowSprint()
    {
        if (lockedCameraActive) setHeadbodStatesPaused = false;
        if (firstPersonActive)
        {
            if (!updateHeadbobState || !setHeadbodStatesPaused) return;

            setHeadbodStatesPaused = false;
            resetHeadBodState();
            playerCameraManager?.setShakeCameraState(false, "");
            return;
        }
        if (changeCameraFovOnSprint) playerCameraManager?.changeCameraFov(running);
        if (!updateHeadbobState || !shakeCameraOnSprintThirdPerson) return;

        playerCameraManager?.setShakeCameraState(running, sprintThirdPersonCameraShakeName);
        // Holds back BobAs during the run; the reset below makes the first state after it count as
        // new, even when it is the one from before.
        setHeadbodStatesPaused = running;
        resetHeadBodState();
    }

    void EndRunWithoutInput()
    {
        if (usedByAI || !running) return;
        if (currentMoveInput == Vector3.Zero && Time.Now > lastTimeMovingOnRun + .26f) stopRun();

        // Zero once the body rests and no input is used, so the next call can end the run; a body
        // that still moves renews the stamp and keeps running.
        lastTimeMovingOnRun = isPlayerMoving(.05f) || playerUsingInput ? Time.Now : 0;
    }
}
