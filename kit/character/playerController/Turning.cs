/*
 * Works out how far the character has to turn, and turns it towards its movement, the camera or a
 * given transform. getMoveInput sets turnAmount and forwardAmount afresh; lookCameraDirection may
 * add to turnAmount and rotate the body, and addExtraRotation uses both values, so getMoveInput
 * has to come first in each step. rotateCharacterTowardDirection works apart from these: its
 * routine takes control away and steers through the override of the turn amount, until
 * stopRotateCharacterTowardDirectionCoroutine gives control back.
 */
namespace Qorvel;

/// <summary>Turning: towards the movement, towards the camera, and on the spot.</summary>
public partial class playerController
{
    // degrees a second, standing and at full speed
    public float stationaryTurnSpeed = 180;
    public float movingTurnSpeed = 200;
    public bool useTurnSpeedOnAim = true;
    /// <summary>
    /// Not degrees, unlike the speeds above: TurnTo takes this as a share of the remaining angle. 2
    /// closes 4 percent of it in a step of .02 seconds.
    /// </summary>
    public float autoTurnSpeed = 2;
    public float aimTurnSpeed = 10;
    public float thresholdAngleDifference = 5;
    public bool ignorePlayerExtraRotationOnAirEnabled;
    public bool useMoveInpuptMagnitedeToForwardAmount;
    public bool rotateDirectlyTowardCameraOnStrafe;
    public float turnAmountClampValue = 1;

    [RunTime] public float turnAmount, forwardAmount;
    [RunTime] public bool addExtraRotationPaused;
    /// <summary>The AI wants to face the camera's direction.</summary>
    [RunTime] public bool lookInCameraDirection;
    [RunTime] public bool ignoreCameraDirectionOnStrafeMovement;
    [RunTime] public bool ignoreLookInCameraDirection;
    [RunTime] public bool rotateInCameraDirectionOnAirOnExternalActionActive;
    [RunTime] public bool lookCameraDirectionInFBAIsCurrentlyActive;
    [RunTime] public bool pausePlayerRotateToCameraDirectionOnFirstPersonActive;
    /// <summary>Gravity is turning the character to another surface.</summary>
    [RunTime] public bool characterRotatingToSurface;

    float overrideTurnAmount;
    bool overrideTurnAmountActive;

    Routine rotateCharacterCoroutine;
    /// <summary>Turns where it was told to; until then it does nothing else.</summary>
    bool turnsAsTold;

    /// <summary>How far the movement that is asked for lies to the side of the character, and ahead of it.</summary>
    public void getMoveInput()
    {
        var local = playerTransform.ToLocalDirection(currentMoveInput);
        // In radians: 0 for straight ahead, 1.57 for movement along the local X axis, 3.14 for
        // straight back.
        turnAmount = currentMoveInput == Vector3.Zero ? 0 : MathF.Atan2(local.X, local.Z);
        if (isPlayerMovingOn2_5dWorld() && !usedByAI) MoveOnLine();
        // With the magnitude in use the amount is never negative, so walking backwards counts as
        // forward. walkSpeed must not be negative, or Math.Clamp throws.
        forwardAmount = Math.Clamp(useMoveInpuptMagnitedeToForwardAmount ? currentMoveInput.Length() : local.Z, -walkSpeed, walkSpeed);
        if (checkQuickMovementTurn180DegreesOnRun) updatecheckQuickMovementTurn180DegreesOnRun(local);
    }

    /// <summary>Turns the body to the camera's direction where aiming, moving sideways or the AI asks for it.</summary>
    public void lookCameraDirection()
    {
        // Cleared in each call and set again by TurnToCamera or TurnInFloating, so it only speaks
        // for the latest call.
        lookCameraDirectionInFBAIsCurrentlyActive = false;
        if (wallRunningActive) updateWallRunningState();
        else if (!MovesByAnimation)
        {
            if (!characterRotatingToSurface && !pausePlayerRotateToCameraDirectionOnFirstPersonActive && playerCameraTransform != null)
                playerTransform.Rotation = playerCameraTransform.Rotation;
        }
        else if (playerOnGround || !isPlayerOnFFOrZeroGravityModeOn())
        {
            if (playerCameraTransform != null && FacesCamera()) TurnToCamera();
        }
        else if (!firstPersonActive && !characterRotatingToSurface && playerCameraTransform != null) TurnInFloating();
    }

    /// <summary>Helps the animation to turn the body to where it goes.</summary>
    public void addExtraRotation()
    {
        if (addExtraRotationPaused || fullBodyAwarenessActive || !usingAnimator || wallRunningActive || quickTurnEnds > 0) return;
        // In these cases the body is turned to the camera's direction, and a turn towards the
        // movement would work against that.
        if (lookInCameraDirectionActive || playerIsAiming && lookInCameraDirectionOnFreeFireActive || AIStrafeModeActive && lookInCameraDirection) return;
        if (playerIsAiming && !useTurnSpeedOnAim && (usedByAI || !lockedCameraActive)) return;

        bool floats = isPlayerOnFFOrZeroGravityModeOn();
        if (isPlayerMovingOn3dWorld() && (flyModeActive || floats && !playerOnGround)) return;
        // A jump that keeps its first movement doesn't turn until it is steered; one from standing
        // has no such movement and may turn.
        if (!playerOnGround
            && (ignorePlayerExtraRotationOnAirEnabled || !floats && keepLastMovementInputOnJump && !steeredSinceJump && movementAtJump != Vector3.Zero)) return;

        // With the default speeds, a forwardAmount of .5 gives 190 degrees a second. Movement
        // straight to the side multiplies that by 1.57, and a step of .02 seconds turns the body
        // by about 9 degrees.
        float speed = Maths.Lerp(stationaryTurnSpeed, movingTurnSpeed, forwardAmount);
        speed *= isTankModeActive() && !usedByAI ? horizontalInput * tankModeRotationSpeed : turnAmount;
        float angle = speed * currentFixedUpdateDeltaTime * 1.5f;
        if (MathF.Abs(angle) > .001f) playerTransform.Turn(playerTransformUp, angle);
    }

    /// <summary>Turns until the character faces where the transform does.</summary>
    public void rotateCharacterTowardDirection(Transform directionTransform, float minRotationAngle, float minRotationAmount, float maxRotationAmount) =>
        StartRoutine(ref rotateCharacterCoroutine, TurnToward(directionTransform, minRotationAngle, minRotationAmount, maxRotationAmount));

    public void stopRotateCharacterTowardDirectionCoroutine()
    {
        StopRoutine(ref rotateCharacterCoroutine);
        // Without a turn in progress the flags below belong to other actions, and clearing them
        // would cut those short and let the character move too early.
        if (!turnsAsTold) return;

        turnsAsTold = false;
        setOverrideTurnAmount(0, false);
        applyRootMotionAlwaysActive = actionActiveWithMovement = actionActive = false;
        lastTimeActionActive = Time.Now;
        setCanMoveState(true, this);
    }

    public void setOverrideTurnAmount(float newValue, bool state) => (overrideTurnAmount, overrideTurnAmountActive) = (newValue, state);
    public void setTurnAmountClampValue(float newValue) => turnAmountClampValue = newValue;
    public void setAutoTurnSpeed(float newValue) => autoTurnSpeed = newValue;
    public void setAimTurnSpeed(float newValue) => aimTurnSpeed = newValue;
    public void setNewStationaryTurnSpeedValue(float newValue) => stationaryTurnSpeed = newValue;
    public void setOriginalStationaryTurnSpeed() => stationaryTurnSpeed = original.stationaryTurnSpeed;
    public void setAddExtraRotationPausedState(bool state) => addExtraRotationPaused = state;
    public void setIgnoreCameraDirectionOnStrafeMovementState(bool state) => ignoreCameraDirectionOnStrafeMovement = state;
    public void setIgnoreLookInCameraDirectionValue(bool state) => ignoreLookInCameraDirection = state;
    public void setRotateInCameraDirectionOnAirOnExternalActionActiveState(bool state) => rotateInCameraDirectionOnAirOnExternalActionActive = state;
    public void setPausePlayerRotateToCameraDirectionOnFirstPersonActiveState(bool state) => pausePlayerRotateToCameraDirectionOnFirstPersonActive = state;
    public void setLookInCameraDirectionState(bool state) => lookInCameraDirection = state;
    public bool isLookCameraDirectionInFBAIsCurrentlyActive() => lookCameraDirectionInFBAIsCurrentlyActive;
    public void setCharacterRotatingToSurfaceState(bool state) => characterRotatingToSurface = state;
    public bool isPlayerRotatingToSurface() => characterRotatingToSurface;

    bool FacesCamera()
    {
        // Comes first because it outweighs even full body awareness.
        if (ignoreLookInCameraDirection) return false;
        if (fullBodyAwarenessActive) return true;
        if (playerOnGround) return playerIsAiming && lookInCameraDirectionOnFreeFireActive || lookInCameraDirection || lookInCameraDirectionActive;

        return playerIsAiming && !usingFreeFireMode || rotateInCameraDirectionOnAirOnExternalActionActive && (playerIsAiming || usingFreeFireMode);
    }

    void TurnToCamera()
    {
        if (fullBodyAwarenessActive)
        {
            // the camera turns the body
            lookCameraDirectionInFBAIsCurrentlyActive = true;
            turnAmount = 0;
            return;
        }

        var opponent = TowardsTarget();
        Vector3 ahead = opponent ?? playerCameraTransform.Forward, level = ahead.OnPlane(playerTransformUp).Normalized;
        bool near = Vector3.Angle(ahead, playerTransformForward) < MathF.Abs(thresholdAngleDifference);
        // Lets the camera swing round a character that stands and doesn't aim, without the body
        // following.
        bool stays = ignoreCameraDirectionOnStrafeMovement || lookAlwaysInCameraDirection && lookOnlyIfMoving && !isPlayerUsingInput() && !playerIsAiming;
        if (near) turnAmount = Maths.MoveTowards(turnAmount, 0, 2 * currentFixedUpdateDeltaTime);
        else if (!stays)
        {
            var local = playerTransform.ToLocalDirection(level);
            // Added to what the movement asks for: a camera 30 degrees to the side adds 1.8.
            turnAmount += MathF.Atan2(local.X, local.Z) * Maths.Degrees * .06f;
        }
        if (rotateDirectlyTowardCameraOnStrafe) turnAmount = 0;
        // A view straight up or down leaves no level direction to look in. With the default
        // speeds, a step of .02 seconds closes half of the remaining angle to a near opponent and
        // a fifth to a far one; without an opponent it is a fifth when near and 4 percent
        // otherwise.
        if (!stays && level != Vector3.Zero) TurnTo(Quaternion.Look(level, playerTransformUp),
            // whoever turns late goes round in a spiral
            opponent != null ? near ? 25 : aimTurnSpeed : near ? aimTurnSpeed : autoTurnSpeed);
    }

    /// <param name="speed">The share of the way for each second.</param>
    void TurnTo(Quaternion rotation, float speed)
    {
        // Each step takes a share of what is left, so the turn slows down: at speed 10 and .02
        // seconds, 90 degrees become 72, then 57.6. The threshold ends the approach.
        if (Quaternion.Angle(playerTransform.Rotation, rotation) > .01f)
            playerTransform.Rotation = Quaternion.Blend(playerTransform.Rotation, rotation, currentFixedUpdateDeltaTime * speed);
    }

    /// <summary>
    /// Aiming turns at once, otherwise the body follows gradually. TurnAboutMiddle keeps the point
    /// one unit above the origin in place: from upright at (0, 0, 0), a new up direction of (1, 0,
    /// 0) moves the origin to (-1, 1, 0).
    /// </summary>
    void TurnInFloating()
    {
        if (fullBodyAwarenessActive) lookCameraDirectionInFBAIsCurrentlyActive = true;
        else if (playerIsAiming) TurnAboutMiddle(playerCameraTransform.Rotation);
        else if (isPlayerMovingOn3dWorld() && Quaternion.Angle(playerTransform.Rotation, playerCameraTransform.Rotation) > .01f)
            TurnAboutMiddle(Quaternion.Blend(playerTransform.Rotation, playerCameraTransform.Rotation,
                currentFixedUpdateDeltaTime * zeroGravityLookCameraSpeed));
    }

    /// <summary>Whoever floats doesn't stand on his feet.</summary>
    internal void TurnAboutMiddle(Quaternion rotation) => playerTransform.SetPose(playerTransform.ToWorldPoint(Vector3.Up) - rotation.Up, rotation);

    IEnumerator<Wait> TurnToward(Transform goal, float nearestAngle, float least, float most)
    {
        turnsAsTold = applyRootMotionAlwaysActive = actionActiveWithMovement = actionActive = true;
        setCanMoveState(false, this);
        resetPlayerControllerInput();
        resetOtherInputFields();

        while (goal != null && usingAnimator && !isDead)
        {
            float angle = Vector3.SignedAngle(playerTransform.Forward, goal.Forward, playerTransform.Up);
            if (MathF.Abs(angle) <= nearestAngle) break;

            // Radians, held between the limits: with least .3 and most 1, 90 degrees give 1
            // instead of 1.57, and 5 degrees give .3 instead of .09, so the turn doesn't creep at
            // its end. The inner Max keeps Clamp from throwing when most is below least.
            float turn = Math.Clamp(MathF.Abs(angle) * Maths.Radians, least, MathF.Max(least, most));
            setOverrideTurnAmount(MathF.CopySign(turn, angle), true);
            yield return Wait.Frame;
        }
        // Reached however the loop ends, also when the goal vanishes or the character dies;
        // otherwise he would stay unable to move.
        stopRotateCharacterTowardDirectionCoroutine();
    }
}
