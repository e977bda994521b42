/*
 * Turns look input into the rotation of the camera rig. ReadLook fills horizontalInput and
 * verticalInput from the player's hand, or from SteerTowardsDirection when a target, the
 * navigation or an AI leads. clampLookAngle adds them to lookAngle and limits the pitch, and Turn
 * carries lookAngle over to the transforms, so each step builds on what the one before has left.
 * On the ground lookAngle.X is a debt of yaw that the root pays off, while lookAngle.Y is a
 * lasting pitch held by the pivot. Returning behind the character takes the place of the normal
 * turning while it lasts.
 */
namespace Qorvel;

/// <summary>Looking around: by the player's hand, towards a wanted direction, or back behind the character.</summary>
public partial class playerCamera
{
    // degrees for an input of 1
    public float firstPersonVerticalRotationSpeed = 5, firstPersonHorizontalRotationSpeed = 5;
    public float thirdPersonVerticalRotationSpeed = 5, thirdPersonHorizontalRotationSpeed = 5;
    public float firstPersonVerticalRotationSpeedZoomIn = 2.5f, firstPersonHorizontalRotationSpeedZoomIn = 2.5f;
    public float thirdPersonVerticalRotationSpeedZoomIn = 2.5f, thirdPersonHorizontalRotationSpeedZoomIn = 2.5f;

    /// <summary>Softens the turning; the general switch and that of the view.</summary>
    public bool useSmoothCameraRotation, useSmoothCameraRotationThirdPerson, useSmoothCameraRotationFirstPerson;
    /// <summary>
    /// Rates for Maths.Approach, used only while the general switch and that of the view are both
    /// on. Otherwise the whole turn happens in one frame.
    /// </summary>
    public float smoothCameraRotationSpeedVerticalThirdPerson = 10, smoothCameraRotationSpeedHorizontalThirdPerson = 10;
    public float smoothCameraRotationSpeedVerticalFirstPerson = 10, smoothCameraRotationSpeedHorizontalFirstPerson = 10;

    /// <summary>The limits of the pitch hold on the ground and in the air.</summary>
    public bool horizontalCameraLimitActiveOnGround = true, horizontalCameraLimitActiveOnAir = true;
    /// <summary>In third person the camera turns back behind a character that is left alone for so many seconds.</summary>
    public bool resetCameraRotationAfterTime;
    /// <summary>
    /// Counted from lastTimeCameraRotated, which walking and automatic steering renew as well as
    /// the hand.
    /// </summary>
    public float timeToResetCameraRotation;
    public float resetCameraRotationSpeed;

    public bool setExtraCameraRotationEnabled = true;
    /// <summary>A quick turn, starting from where the camera looks or else from where the character does.</summary>
    public float extraCameraRotationAmount = 180, extraCameraRotationSpeed = 3;
    public bool useCameraForwardDirection = true;

    public bool canRotateForwardOnZeroGravityModeOn;
    public float rotateForwardOnZeroGravitySpeed;

    public bool useEventOnFreeCamereToo;
    public EventList eventOnStartMovingLockedCamera = new(), eventOnKeepMovingLockedCamera = new(), eventOnStopMovingLockedCamera = new();

    /// <summary>X: degrees still to turn to the right. Y: the pitch, positive downwards.</summary>
    [RunTime] public Vector2 lookAngle;
    /// <summary>
    /// What the hand gave, before the ignore flags and the turn-based combat take effect on the two
    /// inputs below.
    /// </summary>
    [RunTime] public Vector2 axisValues;
    [RunTime] public float horizontalInput, verticalInput;
    [RunTime] public float currentVerticalRotationSpeed, currentHorizontalRotationSpeed;
    /// <summary>
    /// X is the lowest pitch and Y the highest. As the pitch is positive downwards, X limits the
    /// look up and Y the look down.
    /// </summary>
    [RunTime] public Vector2 currentYLimits;
    [RunTime] public bool isMoving;
    [RunTime] public float lastTimeMoved, lastTimeCameraRotated;
    /// <summary>
    /// While true the pitch is led into its limits at 250 degrees a second; LimitPitch clears it on
    /// arrival.
    /// </summary>
    [RunTime] public bool adjustPivotAngle;
    [RunTime] public bool resetingCameraActive, resetVerticalCameraRotationActive;
    [RunTime] public bool usingAutoCameraRotation;
    [RunTime] public bool playerNavMeshEnabled;
    /// <summary>Where an AI character, or one on its way to a clicked point, looks.</summary>
    [RunTime] public Vector3 navMeshCurrentLookPos;
    [RunTime] public bool ignoreHorizontalCameraRotationOnFBA, ignoreVerticalCameraRotationOnFBA;
    [RunTime] public float targetForwardRotationAngle;

    /// <summary>
    /// X is horizontal and Y vertical, the other way round from the arguments of
    /// changeRotationSpeedValue.
    /// </summary>
    Vector2 originalFirstPersonSpeed, originalThirdPersonSpeed;
    /// <summary>What an input of 1 counts in this frame: 1 for a mouse, which tells how far it moved, less for whatever goes on with time.</summary>
    float inputShare = 1;
    float forwardRotationAngle, lastTimeInputUsedWhenLookInPlayerDirectionActive;
    bool aimedInAir, movingCamera;
    /// <summary>A yaw and roll that the pivot got from a bone, and how much of it is left.</summary>
    Quaternion twist;
    /// <summary>
    /// Runs down by 2 a second, so a value of 1 lasts half a second.
    /// </summary>
    float twistLeft;
    /// <summary>Degrees that are left of a quick turn.</summary>
    float quickTurn;

    public bool checkIfCameraRotatingWithTolerance(float tolerance) => MathF.Max(MathF.Abs(horizontalInput), MathF.Abs(verticalInput)) > tolerance;
    public bool isCameraRotating() => isMoving;
    public float getHorizontalInput() => horizontalInput;
    public float getVerticalInput() => verticalInput;
    public void sethorizontalCameraLimitActiveOnAirState(bool state) => horizontalCameraLimitActiveOnAir = state;
    public void setLastTimeMoved() => lastTimeMoved = Time.Now;
    public override float getLastTimeMoved() => lastTimeMoved;
    public void setLastTimeCameraRotated() => lastTimeCameraRotated = Time.Now;

    /// <summary>
    /// Kept the other way round: false sets the claim on turning, true lifts it.
    /// </summary>
    public void changeCameraRotationState(bool state) => Claims.Set(Claims.Anybody, Claim.Turning, !state);
    public void setCameraRotationInputEnabled(bool state) => cameraRotationInputEnabled = state;
    public void enableCameraRotationInput() => cameraRotationInputEnabled = true;
    public void disableCameraRotationInput() => cameraRotationInputEnabled = false;
    public void setIgnoreHorizontalCameraRotationOnFBAState(bool state) => ignoreHorizontalCameraRotationOnFBA = state;
    public void setIgnoreVerticalCameraRotationOnFBAState(bool state) => ignoreVerticalCameraRotationOnFBA = state;
    public void setIgnorePlayerRotationToCameraOnFBAState(bool state) => ignorePlayerRotationToCameraOnFBA = state;
    public void setPlayerCameraTransformFollowsPlayerTransformRotationOnFBAState(bool state) =>
        playerCameraTransformFollowsPlayerTransformRotationOnFBA = state;
    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
    public void setZeroGravityModeOnState(bool state)
    {
        zeroGravityModeOn = state;
        // Both go to 0, so that no roll is carried over into the new mode or out of the old one.
        forwardRotationAngle = targetForwardRotationAngle = 0;
    }
    public void setfreeFloatingModeOnState(bool state) => freeFloatingModeOn = state;
    public void setForwardRotationValue(float newValue) => targetForwardRotationAngle = newValue;
    public void setPlayerNavMeshEnabledState(bool state) => playerNavMeshEnabled = state;
    public void setResetCameraRotationAfterTimeState(bool state) => resetCameraRotationAfterTime = state;
    public void setResetVerticalCameraRotationActiveState(bool state) => resetVerticalCameraRotationActive = state;

    public void setLookAngleValue(Vector2 newValue) => lookAngle = newValue;
    /// <summary>Turns it by so many degrees, as a hand would; not while something else has the view.</summary>
    public void Lead(Vector2 by)
    {
        if (cameraCanBeUsed) lookAngle += by;
    }
    /// <summary>
    /// Replaces the yaw still to be turned and leaves the pitch alone.
    /// </summary>
    public void setCurrentCameraUpRotationValue(float newValue) => lookAngle.X = newValue;
    public void setPlayerCameraTransformRotation(Quaternion newRotation) => playerCameraTransform.Rotation = newRotation;
    /// <summary>Where the character looks, at once.</summary>
    public void LookAhead()
    {
        setPlayerCameraTransformRotation(Character.Rotation);
        // A rest of yaw would turn the view away from the character again in the next frames.
        lookAngle = default;
    }
    /// <summary>Towards a direction in the world, as the navigation asks.</summary>
    public void Rotate(Vector3 newDirection) => navMeshCurrentLookPos = newDirection;

    /// <summary>
    /// Has to run after a change of view or of the speeds, because clampLookAngle reads only these
    /// copies.
    /// </summary>
    public void checkCurrentRotationSpeed() => (currentVerticalRotationSpeed, currentHorizontalRotationSpeed) = firstPersonActive
        ? (firstPersonVerticalRotationSpeed, firstPersonHorizontalRotationSpeed)
        : (thirdPersonVerticalRotationSpeed, thirdPersonHorizontalRotationSpeed);

    /// <summary>Of the present view.</summary>
    public void changeRotationSpeedValue(float verticalRotationValue, float horizontalRotationValue)
    {
        if (firstPersonActive) (firstPersonVerticalRotationSpeed, firstPersonHorizontalRotationSpeed) = (verticalRotationValue, horizontalRotationValue);
        else (thirdPersonVerticalRotationSpeed, thirdPersonHorizontalRotationSpeed) = (verticalRotationValue, horizontalRotationValue);
    }

    /// <summary>
    /// Needs SaveRotationSpeeds to have run before the speeds were changed. The speeds in use
    /// follow at the next checkCurrentRotationSpeed.
    /// </summary>
    public void setOriginalRotationSpeed()
    {
        (firstPersonVerticalRotationSpeed, firstPersonHorizontalRotationSpeed) = (originalFirstPersonSpeed.Y, originalFirstPersonSpeed.X);
        (thirdPersonVerticalRotationSpeed, thirdPersonHorizontalRotationSpeed) = (originalThirdPersonSpeed.Y, originalThirdPersonSpeed.X);
    }

    /// <summary>Turns back behind the character.</summary>
    public void resetCameraRotation()
    {
        // Only asks for it: Turn does the work frame by frame, and a movement of the hand calls it
        // off.
        if (isCameraTypeFree() && !firstPersonActive && !fullBodyAwarenessActive && cameraCanBeUsed) resetingCameraActive = true;
    }

    /// <summary>Leaving the ground eases the pitch into its limits instead of holding it there.</summary>
    public void onGroundOrOnAir(bool state)
    {
        onGround = state;
        if (!state) adjustPivotAngle = true;
    }

    /// <summary>A quick turn, as if somebody called from behind.</summary>
    public void setExtraRotationToCamera()
    {
        var from = useCameraForwardDirection ? playerCameraTransform.Forward : Character.Forward;
        // Measured from where the camera looks now. With a character facing 90 degrees to the
        // right and an amount of 180, 270 degrees are to be turned. A second call replaces what is
        // left of the first.
        quickTurn = Vector3.SignedAngle(playerCameraTransform.Forward, from, playerCameraTransform.Up) + extraCameraRotationAmount;
    }

    void SaveRotationSpeeds()
    {
        originalFirstPersonSpeed = new(firstPersonHorizontalRotationSpeed, firstPersonVerticalRotationSpeed);
        originalThirdPersonSpeed = new(thirdPersonHorizontalRotationSpeed, thirdPersonVerticalRotationSpeed);
    }

    void ReadLook(float seconds)
    {
        // Comes first because it may let go of the target, which decides who steers, and because
        // it sets the direction to steer in.
        KeepTarget();
        // A player who aims takes the view back from the navigation, but not from a target.
        usingAutoCameraRotation = usedByAI || lookingAtTarget || playerNavMeshEnabled && !playerAiming;
        inputShare = 1;
        horizontalInput = verticalInput = 0;
        if (!usedByAI && !lookingAtTarget && cameraCanRotate && !characterRotatingToSurface) ReadHand();
        if (usingAutoCameraRotation)
        {
            SteerTowardsDirection();
            // The steering is meant for steps of .02 seconds. A frame of .01 counts half, so the
            // view turns about as fast at any frame rate.
            inputShare = seconds / .02f;
        }
        // After both sources, so that it stops the steering as well as the hand.
        if (!cameraCanRotate || !cameraCanBeUsed || !cameraRotationInputEnabled) horizontalInput = verticalInput = 0;
        isMoving = checkIfCameraRotatingWithTolerance(.1f);
        if (isMoving) setLastTimeMoved();
    }

    void ReadHand()
    {
        axisValues = playerInput == null ? Vector2.Zero : playerInput.getPlayerMouseAxis();
        if (useEventOnFreeCamereToo) checkEventOnMoveCamera(axisValues);
        horizontalInput = ignoreHorizontalCameraRotationOnFBA || turnBasedCombatActionActive ? 0 : axisValues.X;
        verticalInput = ignoreVerticalCameraRotationOnFBA || turnBasedCombatActionActive ? 0 : axisValues.Y;
        // Looks at the inputs after the ignore flags: an axis that is ignored doesn't interrupt
        // the return behind the character.
        if (horizontalInput != 0 || verticalInput != 0) resetingCameraActive = false;
        if (horizontalInput != 0 || verticalInput != 0 || playerControllerManager.isPlayerMoving(0)) setLastTimeCameraRotated();
    }

    /// <summary>Metres to a target, and degrees a second by which the view turns to one that is nearer.</summary>
    const float NearTarget = 1.5f, TurnOfNear = 150;

    /// <summary>
    /// Takes the sideways and upward parts of the unit direction, seen from the root and the pivot,
    /// as if they were input. A level target 30 degrees to the right gives .5, which at a rotation
    /// speed of 5 is 2.5 degrees a step before the target speed is applied. The turn slows down by
    /// itself as the angle closes.
    /// </summary>
    void SteerTowardsDirection()
    {
        setLastTimeCameraRotated();
        var direction = navMeshCurrentLookPos.Normalized;
        // A direction of zero means that there is nowhere to look. Within one degree the root
        // rests, while the pitch goes on being corrected.
        bool isThere = direction == Vector3.Zero || Vector3.Angle(direction, playerCameraTransform.Forward) < 1;
        horizontalInput = isThere ? 0 : playerCameraTransform.ToLocalDirection(direction).X;
        // straight behind there is no side, and the turn has to begin somewhere
        if (!isThere && MathF.Abs(horizontalInput) < .01f && Vector3.Dot(direction, playerCameraTransform.Forward) < 0) horizontalInput = .2f;
        verticalInput = pivotCameraTransform.ToLocalDirection(direction).Y;
        if (!lookingAtTarget) return;

        // The 2.5D view comes before the other locked ones. The free camera uses lookAtTargetSpeed
        // until it is within half a degree and lookCloserAtTargetSpeed from then on.
        float speed = using2_5ViewActive ? lookAtTargetSpeed2_5dView
            : !isCameraTypeFree() ? lookAtTargetSpeedOthersLockedViews
            : Vector3.Angle(mainCameraTransform.Forward, direction) > .5f ? lookAtTargetSpeed : lookCloserAtTargetSpeed;
        (horizontalInput, verticalInput) = (horizontalInput * speed, verticalInput * speed);
        // a step of somebody so near would throw the view round
        if (targetToLook == null || (targetToLook.Position - playerCameraTransform.Position).WithY(0).Length() > NearTarget) return;

        // The input that makes 150 degrees a second: at a rotation speed of 5 it is .6, or 3
        // degrees for each .02 seconds. The floor of .01 keeps a speed of 0 from dividing by zero.
        float most = TurnOfNear * .02f / MathF.Max(currentHorizontalRotationSpeed, .01f);
        horizontalInput = Math.Clamp(horizontalInput, -most, most);
    }

    /// <summary>
    /// Start and stop are called once for each change, keep on each call with movement. On the
    /// first one keep comes before start.
    /// </summary>
    public void checkEventOnMoveCamera(Vector2 axis)
    {
        bool moves = axis != Vector2.Zero;
        if (moves) eventOnKeepMovingLockedCamera.Call();
        if (moves == movingCamera) return;

        movingCamera = moves;
        (moves ? eventOnStartMovingLockedCamera : eventOnStopMovingLockedCamera).Call();
    }

    /// <summary>Turns the look input into angles, and keeps the pitch inside its limits.</summary>
    public void clampLookAngle(float seconds)
    {
        // A frame without time adds nothing. The hand's input isn't scaled by time, so it would
        // otherwise go on turning the view while time stands still.
        if (cameraCanRotate && cameraCanBeUsed && seconds > 0)
        {
            var look = new Vector2(horizontalInput, verticalInput) * inputShare + Noise(seconds);
            // The vertical input is negated because the pitch grows downwards: .5 upwards at a
            // speed of 5 takes 2.5 degrees off.
            lookAngle += new Vector2(look.X * currentHorizontalRotationSpeed, -look.Y * currentVerticalRotationSpeed);
        }
        currentYLimits = lookingAtTarget && currentState.useYLimitsOnLookAtTargetActive ? currentState.YLimitsOnLookAtTargetActive : currentState.yLimits;

        // Floating has no limits. On the ground the pitch is held in the state's limits, or within
        // 85 degrees either way when those are off. In the air it is cut off at the limits at
        // once, or limited only while somebody aims.
        bool floats = zeroGravityModeOn && !onGround;
        if (floats)
        {
            aimedInAir = false;
            if (MathF.Abs(lookAngle.Y) > 360) lookAngle.Y = 0;
        }
        else if (onGround) LimitPitch(seconds, horizontalCameraLimitActiveOnGround ? currentYLimits : new(-85, 85));
        else if (horizontalCameraLimitActiveOnAir) lookAngle.Y = Math.Clamp(lookAngle.Y, currentYLimits.X, currentYLimits.Y);
        else LimitPitchWhileAimingInAir(seconds);
    }

    void LimitPitchWhileAimingInAir(float seconds)
    {
        bool aims = !firstPersonActive && (powersManager is { aimingInThirdPerson: true } || weaponsManager?.isUsingWeapons() == true);
        // Only at the moment aiming begins: the free pitch may be far outside the limits then, and
        // is eased in instead of jumping.
        if (aims && !aimedInAir) adjustPivotAngle = true;
        aimedInAir = aims;
        if (aims) LimitPitch(seconds, currentYLimits);
        // Without aiming the pitch is free in the air and starts again from 0 past a full turn.
        if (MathF.Abs(lookAngle.Y) > 360) lookAngle.Y = 0;
    }

    /// <summary>Whoever comes from the air with a steep look is brought back gradually.</summary>
    void LimitPitch(float seconds, Vector2 limits)
    {
        float inside = Math.Clamp(lookAngle.Y, limits.X, limits.Y);
        // A pitch of 120 under a limit of 85 goes down by 5 degrees in .02 seconds and arrives
        // after seven such steps. From then on it is held hard.
        lookAngle.Y = adjustPivotAngle ? Maths.MoveTowards(lookAngle.Y, inside, 250 * seconds) : inside;
        if (lookAngle.Y == inside) adjustPivotAngle = false;
    }

    void Turn(float seconds)
    {
        // Nothing is written to the transforms while that routine turns the camera.
        if (standingUpright is { IsRunning: true }) return;

        bool smooth = useSmoothCameraRotation && (firstPersonActive ? useSmoothCameraRotationFirstPerson : useSmoothCameraRotationThirdPerson);
        float sideways = firstPersonActive ? smoothCameraRotationSpeedHorizontalFirstPerson : smoothCameraRotationSpeedHorizontalThirdPerson;
        float upwards = firstPersonActive ? smoothCameraRotationSpeedVerticalFirstPerson : smoothCameraRotationSpeedVerticalThirdPerson;

        bool mayReturn = isCameraTypeFree() && !firstPersonActive && !fullBodyAwarenessActive;
        // Set again in each frame once the wait is over, so whatever ends the return has to renew
        // lastTimeCameraRotated.
        if (resetCameraRotationAfterTime && mayReturn && Time.Now > lastTimeCameraRotated + timeToResetCameraRotation) resetingCameraActive = true;
        if (resetingCameraActive && mayReturn)
        {
            lookInPlayerDirection(resetCameraRotationSpeed, true, true);
            return;
        }

        if (resetVerticalCameraRotationActive)
        {
            lookAngle.Y *= 1 - Maths.Approach(10, seconds);
            // Shrinking by a share never quite reaches 0, so the last bit is cut off to end the
            // reset.
            if (MathF.Abs(lookAngle.Y) < .05f) (lookAngle.Y, resetVerticalCameraRotationActive) = (0, false);
        }
        TurnPivot(smooth ? Maths.Approach(upwards, seconds) : 1, seconds);
        // The root is turned in one of three ways. TurnsWithCharacter is more than a question:
        // when it answers true it has already turned the root.
        if (zeroGravityModeOn && !onGround) TurnInZeroGravity(smooth ? Maths.Approach(sideways, seconds) : 1, seconds);
        else if (!TurnsWithCharacter()) TurnRoot(smooth ? Maths.Approach(sideways, seconds) : 1, seconds);
    }

    void TurnPivot(float share, float seconds)
    {
        if (fullBodyAwarenessActive) RollHead(seconds);
        var wanted = Quaternion.Euler(lookAngle.Y, 0, fullBodyAwarenessActive ? currentPivotRotationZ : 0);
        if (twistLeft > 0)
        {
            twistLeft -= seconds * 2;
            // Starts near the twist and fades to the wanted rotation, so the view doesn't snap
            // when the bone lets go of the pivot.
            wanted = Quaternion.Blend(wanted, twist, Maths.SmoothStep(twistLeft));
        }
        // A share of 1 sets the rotation exactly; a smaller one closes only that part of the gap
        // in this frame.
        pivotCameraTransform.LocalRotation = share == 1 ? wanted : Quaternion.Blend(pivotCameraTransform.LocalRotation, wanted, share);
    }

    void TurnRoot(float share, float seconds)
    {
        if (quickTurn != 0)
        {
            float part = extraCameraRotationSpeed > 0 ? Maths.Approach(extraCameraRotationSpeed * 3, seconds) : 1;
            // With a part of .1, 180 degrees give 18 now and 16.2 in the next frame. The last
            // degree is taken whole, so that quickTurn ends at exactly 0. The pitch is levelled by
            // the same part.
            float way = MathF.Abs(quickTurn) < 1 ? quickTurn : quickTurn * part;
            lookAngle = new(lookAngle.X + way, lookAngle.Y * (1 - part));
            quickTurn -= way;
        }
        // the rest stays for the next frames, so that no movement of the hand gets lost
        float by = lookAngle.X * share;
        // With 10 degrees to go and a share of .25, 2.5 are turned now and 7.5 are left.
        lookAngle.X -= by;
        if (by != 0) playerCameraTransform.Turn(playerCameraTransform.Up, by);
    }

    /// <summary>Around the middle of the floating body, on every axis.</summary>
    void TurnInZeroGravity(float share, float seconds)
    {
        var middle = playerCameraTransform.Position + playerCameraTransform.Up;
        var by = lookAngle * share;
        // Here the pitch is a debt as well and is taken off once turned, unlike on the ground,
        // where it stays in lookAngle.Y.
        lookAngle -= by;
        playerCameraTransform.TurnAround(middle, playerCameraTransform.Right, by.Y);
        // The up axis is read after the pitch has been applied, so the yaw goes around the body as
        // it is tilted now. Swapping the two would give another rotation.
        playerCameraTransform.TurnAround(middle, playerCameraTransform.Up, by.X);
        if (!canRotateForwardOnZeroGravityModeOn) return;

        // whoever is turned by something else would never get there
        forwardRotationAngle = characterRotatingToSurface ? 0 : Maths.Lerp(forwardRotationAngle, targetForwardRotationAngle, Maths.Approach(10, seconds));
        // The angle works as a speed: 30 at a rotation speed of 2 rolls by 1.2 degrees in .02
        // seconds, and goes on until the target value is back at 0.
        playerCameraTransform.TurnAround(middle, playerCameraTransform.Forward, forwardRotationAngle * rotateForwardOnZeroGravitySpeed * seconds);
    }

    /// <summary>In states that look where the character does; the player's hand may interrupt that for a while.</summary>
    bool TurnsWithCharacter()
    {
        if (!currentState.lookInPlayerDirection || !isCameraTypeFree()) return false;

        if (currentState.allowRotationWithInput)
        {
            if (checkIfCameraRotatingWithTolerance(.01f)) lastTimeInputUsedWhenLookInPlayerDirectionActive = Time.Now;
            // Each input starts the wait anew; until it is over the view turns by hand as usual.
            if (Time.Now < lastTimeInputUsedWhenLookInPlayerDirectionActive + currentState.timeToResetRotationAfterInput) return false;
        }
        // The pivot is left out, so the player keeps the pitch even while the root follows the
        // character.
        lookInPlayerDirection(currentState.lookInPlayerDirectionSpeed, true, false);
        return true;
    }

    public void lookInPlayerDirection(float speed, bool rotateRoot, bool rotatePivot)
    {
        float share = Maths.Approach(speed, getCurrentDeltaTime());
        // Yaw that is still owed would work against the turn towards the character.
        lookAngle.X = 0;
        if (rotatePivot)
        {
            lookAngle.Y = Maths.Lerp(lookAngle.Y, currentState.pivotRotationOffset, share);
            pivotCameraTransform.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
        }
        var character = Character;
        // The character's forward is laid flat on the camera's own plane, so only the turn
        // sideways counts and not a slope.
        float way = Vector3.SignedAngle(playerCameraTransform.Forward, character.Forward.OnPlane(playerCameraTransform.Up), playerCameraTransform.Up);
        if (rotateRoot)
        {
            // In a vehicle only the yaw follows; on foot the root takes over the character's whole
            // rotation, tilt included.
            if (driving) playerCameraTransform.Turn(playerCameraTransform.Up, way * share);
            else playerCameraTransform.Rotation = Quaternion.Blend(playerCameraTransform.Rotation, character.Rotation, share);
        }
        // A return ends as soon as the player uses input, or when the pitch is within 1 degree and
        // the yaw within 1, or 3 while driving. Calls outside a return stop here.
        if (!resetingCameraActive || playerControllerManager?.isPlayerUsingInput() != true
            && (MathF.Abs(lookAngle.Y - currentState.pivotRotationOffset) > 1 || MathF.Abs(way) > (driving ? 3 : 1))) return;

        resetingCameraActive = false;
        // Starts the wait anew, or Turn would ask for the next return in the following frame.
        setLastTimeCameraRotated();
    }
}
