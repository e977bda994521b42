namespace Qorvel;

/// <summary>Walks along beams and ropes, one foot before the other.</summary>
public class walkOnBalanceSystem : hurriedWay
{
    public bool systemEnabled = true;
    /// <summary>The share of a bend that he turns by in a second; and out of his own eyes.</summary>
    public float lookDirectionSpeed = 10, lookDirectionSpeedFBA = 10;
    /// <summary>Metres a second with which he comes onto the middle of the beam.</summary>
    public float adjustPlayerToMovementSpeed = 5;
    // metres a second
    public float movementSpeed = 5, turboSpeed = 4, backwardSpeed = .6f;
    /// <summary>Seconds for turning round.</summary>
    public float delayToResumeMovementOnReverseDirection = .7f;
    public bool stopMovementIfLastPointReached = true, stopMovementIfFirstPointReached = true;
    public float speedOnAimMultiplier;
    public bool jumpOnEndStateEnabled = true;
    /// <summary>Y along his up, Z along where he looks.</summary>
    public Vector3 impulseOnJump, endOfSurfaceImpulse;
    /// <summary>The most by which an end changes his speed; 0 for any.</summary>
    public float maxVelocityChangeOnJump;
    /// <summary>How he walks, and how he turns round.</summary>
    public int actionID = 8632946, turningID;
    /// <summary>Seconds in which his movement follows.</summary>
    public float inputLerpSpeed = .1f;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    /// <summary>Loses his balance when he has stood still, or gone on without a rest, for so many seconds; he is seen to sway before.</summary>
    public bool fallAfterDelayIfNotMoving, fallAfterDelayIfMoving;
    public float delayToFallIfNotMoving, delayToFallIfMoving;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new(), eventBeforeActivatingState = new(), eventBeforeDeactivatingState = new();

    [RunTime] public bool movementSystemActive;
    [RunTime] public simpleWaypointSystem currentSimpleWaypointSystem;
    /// <summary>Leaves the end with a jump; a beam says so.</summary>
    [RunTime] public bool jumpOnEndState;
    [RunTime] public bool setPlayerAsChildActive;
    [RunTime] public Transform playerParentTransform;
    [RunTime] public BendingBeam bends;

    /// <summary>Metres beside, above and below the beam from which he gets onto it, and from its ends within which he has to want that.</summary>
    const float Beside = .8f, Above = .15f, AtEnd = .7f;
    /// <summary>How far round his eyes are before his body follows: the cosine.</summary>
    const float LooksBack = -.25f;
    /// <summary>Seconds after he has fallen off, and what pushes him aside then.</summary>
    const float Rests = .9f, Aside = 3.6f, Upwards = 1;
    /// <summary>Metres a second by which he gets faster in a second, and slower.</summary>
    const float SpeedsUp = 7, Brakes = 9;
    /// <summary>Seconds before a fall in which he sways more and more, and how fast he does.</summary>
    const float Sways = 4, SwaysBy = 4.6f;

    Approach approach;
    float at, speed, fellAt = float.NegativeInfinity, turnsUntil, movingSince, stillSince, sway;
    /// <summary>He looks to the beam's end; has gone a step since he came; and has lost his balance.</summary>
    bool looksAhead, hasWalked, falls;
    Quaternion turned = Quaternion.Identity;

    public void setMovementSystemActivestate(bool state)
    {
        if (state == movementSystemActive) return;
        if (state) StepOn();
        else disableExternalControllerState();
    }

    void StepOn()
    {
        var who = mainPlayerController;
        if (!systemEnabled || currentSimpleWaypointSystem is not { wayPoints.Count: > 1 } path || Time.Now < fellAt + Rests) return;

        Vector3 up = who.currentNormal, here = playerTransform.Position;
        float nearest = path.Nearest(here), length = path.Length, wish = Wish(path, nearest);
        var off = here - path.At(nearest);
        float high = Vector3.Dot(off, up), rises = Vector3.Dot(mainRigidbody.Velocity, up);
        if (off.OnPlane(up).Length() > Beside || MathF.Abs(high) > Above || !who.playerOnGround && rises > .3f) return;
        if (nearest < AtEnd && wish <= 0 || nearest > length - AtEnd && wish >= 0) return;

        float came = Vector3.Dot(mainRigidbody.Velocity, path.Ahead(nearest));
        if (!Begin(new()
        {
            On = setPlayerAsChildActive ? playerParentTransform : null, Movement = actionID, KeepsSpeed = true, HasSteps = true,
            CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "", Leap = () => setJumpActive(impulseOnJump),
        })) return;

        eventBeforeActivatingState.Call();
        movementSystemActive = true;
        at = nearest;
        speed = Math.Clamp(came, -turboSpeed, turboSpeed);
        sway = 0;
        hasWalked = false;
        (movingSince, stillSince) = (Time.Now, Time.Now);
        turnsUntil = 0;
        looksAhead = wish != 0 ? wish > 0 : Vector3.Dot(playerTransform.Forward, path.Ahead(at)) >= 0;
        if (!who.playerOnGround) bends?.Jolt(-rises);
        var on = playerParentTransform ?? path.Transform;
        // he goes on meanwhile
        float seconds = Math.Clamp(off.Length() / adjustPlayerToMovementSpeed, .08f, .5f), then = Math.Clamp(at + speed * seconds, 0, length);
        approach = new(playerTransform, on, (seconds, on.ToLocalPoint(path.At(then)), on.Rotation.Inverted * Facing()));
        at = then;
        eventOnStateEnabled.Call();
    }

    public override void disableExternalControllerState()
    {
        bool was = movementSystemActive;
        if (was) eventBeforeDeactivatingState.Call();
        movementSystemActive = falls = false;
        approach = null;
        if (was) enableOrDisableTurbo(false);
        base.disableExternalControllerState();
        if (!was) return;

        if (mainPlayerController.letGoAt == Time.Now) FallOff();
        eventOnStateDisabled.Call();
    }

    protected override void OnFrame()
    {
        if (!falls) return;

        falls = false;
        mainPlayerController.inputLetGo();
    }

    protected override void OnRootMotion()
    {
        // in other views the controller does so itself
        if (Time.Now < turnsUntil && mainPlayerController is { fullBodyAwarenessActive: true, useRootMotionOnFullBodyAwareness: false })
            turned = mainAnimator.DeltaRotation * turned;
    }

    public override void updateControllerBehavior()
    {
        if (!movementSystemActive) return;

        var who = mainPlayerController;
        if (currentSimpleWaypointSystem is not { wayPoints.Count: > 1 } path || path == null)
        {
            disableExternalControllerState();
            return;
        }
        float wish = Wish(path, at), length = path.Length;
        if (approach is { } way)
        {
            if (way.GoOn(Time.FrameTime)) return;
            approach = null;
        }
        if (who.running != turboActive) enableOrDisableTurbo(who.running);
        if (falls = LosesBalance(wish != 0)) return;

        // whoever looks out of his own eyes turns with them, and feels his way back
        bool byEyes = who.fullBodyAwarenessActive || who.firstPersonActive, goesBack = wish != 0 && wish > 0 != looksAhead, turns = Time.Now < turnsUntil;
        if (!turns && (byEyes ? Vector3.Dot(playerCameraTransform.Forward, playerTransform.Forward) < LooksBack : goesBack))
        {
            TurnRound();
            (turns, goesBack) = (Time.Now < turnsUntil, false);
        }
        float pace = turns || wish == 0 ? 0 : goesBack ? backwardSpeed : turboActive ? turboSpeed : movementSpeed,
            aims = !who.firstPersonActive && who.isPlayerAiming() ? speedOnAimMultiplier : 1, wanted = pace * aims * MathF.Sign(wish);
        speed = Maths.MoveTowards(speed, wanted, (MathF.Abs(wanted) > MathF.Abs(speed) ? SpeedsUp : Brakes) * Time.FrameTime);
        if (speed != 0 && IsInTheWay(path.Ahead(at) * MathF.Sign(speed))) speed = 0;
        float before = at;
        at = Math.Clamp(at + speed * Time.FrameTime, 0, length);
        bends?.Bear(at / length, at - before);

        var wasTurned = playerTransform.Rotation;
        playerTransform.SetPose(path.At(at), Turn(turns));
        if (!turns) who.TurnViewFrom(wasTurned);
        who.currentVelocity = default;
        Show();
        if (at >= length && speed > 0 && stopMovementIfLastPointReached || at <= 0 && speed < 0 && stopMovementIfFirstPointReached)
            if (JumpsOff || LeadsOn(path)) stopMovement();
    }

    bool IsInTheWay(Vector3 way)
    {
        const float room = .4f, breast = 1.2f;
        return Physics.Ray(playerTransform.Position + playerTransform.Up * breast, way, room, mainPlayerController.layer, triggers: false);
    }

    /// <summary>There is something to step onto; a line that ends at a wall has nothing there.</summary>
    bool LeadsOn(simpleWaypointSystem path)
    {
        const float step = .3f;
        Vector3 up = mainPlayerController.currentNormal, next = path.At(at) + path.Ahead(at) * (speed > 0 ? step : -step);
        return Physics.Ray(next + up * step, -up, out var ground, step * 2, mainPlayerController.layer, triggers: false)
            && !ground.Transform.IsBelow(path.Transform);
    }

    /// <summary>Above 0 to the beam's end, below to its beginning; whoever steers across it stands.</summary>
    float Wish(simpleWaypointSystem path, float where)
    {
        float along = Vector3.Dot(mainPlayerController.currentMoveInput, path.Ahead(where));
        return MathF.Abs(along) < .35f ? 0 : along;
    }

    void TurnRound()
    {
        looksAhead = !looksAhead;
        if (!mainPlayerController.isPlayerMovingOn3dWorld()) return;

        turnsUntil = Time.Now + delayToResumeMovementOnReverseDirection;
        turned = Quaternion.Identity;
        if (turningID != 0) mainPlayerController.ChangeMovement(turningID);
    }

    /// <summary>His feet turn him round; along a bend he turns gently.</summary>
    Quaternion Turn(bool turns)
    {
        if (turns)
        {
            var step = Quaternion.Normalize(turned * playerTransform.Rotation);
            turned = Quaternion.Identity;
            return step;
        }
        if (turnsUntil > 0)
        {
            turnsUntil = 0;
            if (turningID != 0) mainPlayerController.ChangeMovement(actionID);
        }
        float bendsBy = mainPlayerController.fullBodyAwarenessActive ? lookDirectionSpeedFBA : lookDirectionSpeed;
        return mainPlayerController.isPlayerMovingOn3dWorld()
            ? Quaternion.Blend(playerTransform.Rotation, Facing(), MathF.Min(1, bendsBy * Time.FrameTime)) : Facing();
    }

    Quaternion Facing()
    {
        Vector3 up = mainPlayerController.currentNormal, way = currentSimpleWaypointSystem.Ahead(at).OnPlane(up);
        return Quaternion.Look(looksAhead ? way : -way, up);
    }

    /// <summary>1 for a walk, 2 for a run, below 0 for going back; and to which side he sways.</summary>
    void Show()
    {
        float goes = looksAhead ? speed : -speed,
            how = goes < 0 ? goes / backwardSpeed : goes <= movementSpeed ? goes / movementSpeed
                : 1 + (goes - movementSpeed) / MathF.Max(.01f, turboSpeed - movementSpeed);
        mainAnimator.SetFloat("Horizontal Action", Math.Clamp(how, -1, 2));
        mainAnimator.SetFloat("Vertical Action", sway * MathF.Sin(Time.Now * SwaysBy), inputLerpSpeed, Time.FrameTime);
    }

    bool LosesBalance(bool moves)
    {
        if (moves) (stillSince, hasWalked) = (Time.Now, true);
        else movingSince = Time.Now;

        float left = float.PositiveInfinity;
        if (fallAfterDelayIfMoving && moves) left = movingSince + delayToFallIfMoving - Time.Now;
        if (fallAfterDelayIfNotMoving && !moves && hasWalked) left = stillSince + delayToFallIfNotMoving - Time.Now;
        sway = Maths.MoveTowards(sway, Math.Clamp(1 - left / Sways, 0, 1), 2 * Time.FrameTime);
        return left < 0;
    }

    /// <summary>Beside the beam, to where he sways or wants to go.</summary>
    void FallOff()
    {
        fellAt = Time.Now;
        var who = mainPlayerController;
        var aside = playerTransform.Right * (Vector3.Dot(who.currentMoveInput, playerTransform.Right) is var wish && MathF.Abs(wish) > .3f ? MathF.Sign(wish)
            : MathF.Sin(Time.Now * SwaysBy) < 0 ? -1 : 1);
        who.externalForce(aside * Aside + playerTransform.Up * Upwards);
    }

    /// <summary>Leaves an end of the beam.</summary>
    void stopMovement()
    {
        var push = playerTransform.Forward * endOfSurfaceImpulse.Z + playerTransform.Up * endOfSurfaceImpulse.Y;
        bool jumps = JumpsOff;
        disableExternalControllerState();
        if (jumps) setImpulseForce(push, false);
    }

    /// <summary>At the ends of this one he needs no ground ahead.</summary>
    bool JumpsOff => jumpOnEndState && jumpOnEndStateEnabled && (endOfSurfaceImpulse.Y, endOfSurfaceImpulse.Z) != default;

    public void setImpulseForce(Vector3 forceAmount, bool useCameraDirection) => Fling(forceAmount, maxVelocityChangeOnJump);

    public void setJumpActive(Vector3 newImpulseOnJumpAmount)
    {
        if (!movementSystemActive) return;

        var push = playerTransform.Up * newImpulseOnJumpAmount.Y
            + playerTransform.Forward * (newImpulseOnJumpAmount.Z * Math.Clamp(MathF.Abs(speed) / movementSpeed, 0, 1.6f));
        disableExternalControllerState();
        mainPlayerController.externalForce(push);
    }

    public override void setJumpActiveForExternalForce() => setJumpActive(impulseOnJump);
    public override void setExternalForceActiveState(bool state) => setMovementSystemActivestate(state);
    public override void setExternalForceEnabledState(bool state) => setMovementEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setImpulseForce(forceAmount, useCameraDirection);

    public void setMovementEnabledState(bool state)
    {
        if (!state) setMovementSystemActivestate(false);
        systemEnabled = state;
    }

    public void setCurrentWaypoint(simpleWaypointSystem newSimpleWaypointSystem) => currentSimpleWaypointSystem = newSimpleWaypointSystem;
    public void setSetPlayerAsChildStateState(bool state, Transform newPlayerParentTransform) =>
        (setPlayerAsChildActive, playerParentTransform) = (state, newPlayerParentTransform);
    public void setJumpOnEndState(bool state) => jumpOnEndState = state;
}
