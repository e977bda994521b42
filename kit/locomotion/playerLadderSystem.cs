namespace Qorvel;

/// <summary>Knows the ladder that a character can reach. In first person, where he has no body, it also moves him along it.</summary>
/// <remarks>Whoever has a body climbs with <see cref="LadderClimber"/>.</remarks>
public class playerLadderSystem : Behaviour
{
    /// <summary>Metres a second.</summary>
    public float ladderMoovementSpeed = 5;
    // how far ahead of the body it moves to, for a whole input
    public float ladderVerticalMovementAmount = .3f, ladderHorizontalMovementAmount = .1f;
    /// <summary>Degrees; who looks farther away from the ladder climbs down by going ahead.</summary>
    public float minAngleToInverseDirection = 100;
    public bool useAlwaysHorizontalMovementOnLadder;
    public bool useAlwaysLocalMovementDirection;
    /// <summary>Degrees between which he looks at it from the side.</summary>
    public float minAngleVerticalDirection = 60, maxAngleVerticalDirection = 120;
    /// <summary>The ladder, and the ground below it.</summary>
    public int layerToCheckLadderEnd;
    public string climbLadderFootStepStateName = "Climb Ladders";
    public bool jumpOnThirdPersonEnabled, jumpOnFirstPersonEnabled;
    /// <summary>Y along his up, Z along where he looks.</summary>
    public Vector3 impulseOnJump, impulseOnJump2_5d = new(0, 15, -30);
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public bool showDebugPrint;
    public bool useEventsOnThirdPerson;
    public EventList eventOnLocatedLadderOnThirdPerson = new(), eventOnRemovedLadderOnThirdPerson = new();
    public bool useEventsOnJump;
    public EventList eventOnJump = new();
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;

    /// <summary>He can reach one; and climbs it in first person, or has a body for it.</summary>
    [RunTime] public bool ladderLocated, ladderFoundFirstPerson, ladderFoundThirdPerson;
    [RunTime] public bool ladderEndDetected, ladderStartDetected, movingOnLadder;
    [RunTime] public ladderSystem currentLadderSystem, previousLadderSystem;
    // as the ladder wants it, until an event says otherwise
    [RunTime] public bool useLadderHorizontalMovement, moveInLadderCenter, useLocalMovementDirection;
    [RunTime] public Transform ladderDirectionTransform, ladderRaycastDirectionTransform;

    Vector3 lastPosition;
    Routine jumpCoroutine;

    bool MovesAside => useAlwaysHorizontalMovementOnLadder || useLadderHorizontalMovement;

    public bool isLadderFound() => ladderFoundFirstPerson;
    public void setLadderDirectionTransform(Transform newLadderDirectionTransform, Transform newLadderRaycastDirectionTransform) =>
        (ladderDirectionTransform, ladderRaycastDirectionTransform) = (newLadderDirectionTransform, newLadderRaycastDirectionTransform);
    public void setLadderHorizontalMovementState(bool state) => useLadderHorizontalMovement = state;
    public void setMoveInLadderCenterState(bool state) => moveInLadderCenter = state;
    public void setUseLocalMovementDirectionState(bool state) => useLocalMovementDirection = state;

    public void setLadderFoundState(bool state, ladderSystem newLadderSystem)
    {
        var who = playerControllerManager;
        if (who is null) return;

        // whoever is on one ladder passes others by
        if (state && (who.ignoreExternalActionsActiveState || ladderFoundFirstPerson) || !state && newLadderSystem != currentLadderSystem) return;

        if (!who.firstPersonActive)
        {
            checkLadderEventsOnThirdPerson(state);
            ladderFoundThirdPerson = state;
        }
        if (currentLadderSystem != newLadderSystem) previousLadderSystem = currentLadderSystem;
        (ladderLocated, currentLadderSystem) = (state, newLadderSystem);
        if (state) TakeOver(newLadderSystem);
        if (who.firstPersonActive || !state && ladderFoundFirstPerson) ClimbInFirstPerson(state);
    }

    void TakeOver(ladderSystem ladder)
    {
        setLadderDirectionTransform(ladder.ladderDirectionTransform ?? ladder.Transform, ladder.ladderRaycastDirectionTransform ?? ladder.Transform);
        useLadderHorizontalMovement = ladder.useLadderHorizontalMovement;
        moveInLadderCenter = ladder.moveInLadderCenter;
        useLocalMovementDirection = ladder.useLocalMovementDirection;
    }

    public void checkLadderEventsOnThirdPerson(bool state)
    {
        if (useEventsOnThirdPerson) (state ? eventOnLocatedLadderOnThirdPerson : eventOnRemovedLadderOnThirdPerson).Call();
    }

    public void checkEventOnJump()
    {
        if (useEventsOnJump) eventOnJump.Call();
        currentLadderSystem?.checkEventOnJump();
    }

    public void inputJumpFromLadder()
    {
        if (ladderLocated) activeJumpOnLadder();
    }

    public void activeJumpOnLadder()
    {
        var (who, ladder) = (playerControllerManager, currentLadderSystem);
        if (ladder == null) return;

        bool may = ladderFoundThirdPerson ? jumpOnThirdPersonEnabled && ladder.jumpOnThirdPersonEnabled
            : ladderFoundFirstPerson && jumpOnFirstPersonEnabled && ladder.jumpOnFirstPersonEnabled;
        if (!may) return;

        Log.If(showDebugPrint, "activate jump on ladder");
        bool inSpace = who.isPlayerMovingOn3dWorld();
        var impulse = inSpace ? impulseOnJump : impulseOnJump2_5d;
        ladder.checkEventOnJump();
        ladder.checkTriggerInfo(who.mainCollider, false);
        who.stopAllActionsOnActionSystem();
        who.resetLastMoveInputOnJumpValue();
        who.useJumpPlatform(who.playerTransform.Up * impulse.Y + who.playerTransform.Forward * impulse.Z, ForceMode.Impulse);
        rotateCharacterOnJump();
        if (inSpace) return;

        who.resetPlayerControllerInput();
        who.setMoveInputPausedWithDuration(true, .2f);
        who.currentVelocity = Vector3.Zero;
    }

    public void rotateCharacterOnJump() => StartRoutine(ref jumpCoroutine, TurnAway());
    public void stopRotateCharacterOnJumpCoroutine() => StopRoutine(ref jumpCoroutine);

    protected override void OnPhysicsStep()
    {
        if (!ladderFoundFirstPerson) return;
        if (currentLadderSystem is not { ActiveAndEnabled: true } || !playerControllerManager.IsHeldBy(this)) ClimbInFirstPerson(false);
        else Climb();
    }

    void ClimbInFirstPerson(bool state)
    {
        var who = playerControllerManager;
        if (state == ladderFoundFirstPerson) return;

        ladderFoundFirstPerson = state;
        if (state) who.BeHeld(this, new() { Faces = false, Leap = inputJumpFromLadder }, () => ClimbInFirstPerson(false));
        else who.BeFree(this);
        who.setLadderFoundState(state);
        who.physicMaterialAssigmentPaused = who.update2_5dClampedPositionPaused = state;
        if (state) who.setZeroFrictionMaterial();
        if (playerCameraManager == null) return;

        if (state) playerCameraManager.changeCameraViewEnabled = false;
        else playerCameraManager.setOriginalchangeCameraViewEnabledValue();
    }

    void Climb()
    {
        var who = playerControllerManager;
        var body = playerControllerManager.mainRigidbody;
        var eyes = playerCameraManager.Transform;
        var (frame, ahead) = (ladderDirectionTransform, ladderRaycastDirectionTransform.Forward);

        float angle = Vector3.Angle(eyes.Forward, frame.Forward), sign = angle > minAngleToInverseDirection ? -1 : 1;
        var (up, aside) = (who.verticalInput, who.horizontalInput);
        if ((useLocalMovementDirection || useAlwaysLocalMovementDirection) && angle >= minAngleVerticalDirection && angle <= maxAngleVerticalDirection)
        {
            (up, aside) = (aside, -up);
            sign = Vector3.SignedAngle(eyes.Forward, frame.Forward, eyes.Up) < 0 ? -1 : 1;
        }
        up *= sign;
        aside *= sign;

        var from = body.Position;
        if (moveInLadderCenter && MovesAside && MathF.Abs(aside) < .01f) from = frame.Position.WithY(from.Y);
        ladderEndDetected = !Physics.Ray(body.Position, ahead, 2, layerToCheckLadderEnd);
        ladderStartDetected = Physics.Ray(body.Position + eyes.Up * .1f, -eyes.Up, .13f, layerToCheckLadderEnd);
        // over the top, and back from the foot
        bool steps = ladderEndDetected || ladderStartDetected && up < 0;
        var goal = from + (steps ? ahead * up : frame.Up * (ladderVerticalMovementAmount * up));
        if (MovesAside) goal += frame.Right * (aside * ladderHorizontalMovementAmount);
        body.Position = Vector3.MoveTowards(body.Position, goal, Time.FrameTime * ladderMoovementSpeed);

        bool moves = Vector3.DistanceSquared(body.Position, lastPosition) > 1e-4f;
        if (moves) lastPosition = body.Position;
        if (moves == movingOnLadder) return;

        movingOnLadder = moves;
        if (moves) who.stepManager?.setFootStepState(climbLadderFootStepStateName);
        else who.stepManager?.setDefaultGroundFootStepState();
    }

    IEnumerator<Wait> TurnAway()
    {
        var who = playerControllerManager;
        if (who is null) yield break;

        var turned = who.firstPersonActive || who.fullBodyAwarenessActive ? who.playerCameraTransform : who.playerTransform;
        var (from, goal) = (turned.Rotation, Quaternion.Look(-turned.Forward, turned.Up));
        float seconds = .5f / (who.firstPersonActive ? jumpRotationSpeedFirstPerson : jumpRotationSpeedThirdPerson);
        for (float passed = 0; passed < seconds;)
        {
            passed += Time.FrameTime;
            turned.Rotation = Quaternion.Slerp(from, goal, MathF.Min(passed / seconds, 1));
            yield return Wait.Frame;
        }
    }
}
