namespace Qorvel;

/// <summary>Rides along rails on his feet. He doesn't steer: he hurries, brakes, turns back and leaps.</summary>
public class railSystem : hurriedWay
{
    public bool railSystemEnabled = true;
    /// <summary>The share of a curve that his body turns by in a second.</summary>
    public float lookDirectionSpeed = 12;
    /// <summary>Metres a second with which he comes onto the rail.</summary>
    public float adjustPlayerToRailSpeed = 5;
    public bool canChangeDirectionEnabled;
    /// <summary>Seconds between two changes of direction; and those for which he brakes before he turns back.</summary>
    public float minWaitToChangeDirection = .8f, delayToReverseDirection = 1;
    /// <summary>He goes on slowly while he brakes, instead of coming to a stand.</summary>
    public bool reduceSlideSpeedOnReversingDirection;
    public float reduceSlideSpeedOnReversingDirectionMultiplier = .2f;
    /// <summary>Times as fast with all his strength.</summary>
    public float turboSpeed = 1.5f;
    // by which the time for the whole way is multiplied
    public float speedOnAimMultiplier = 1;
    public bool adjustSpeedBasedOnInclination;
    public float speedMultiplierOnInclinationUp = 1, speedMultiplierOnInclinationDown = 1;
    /// <summary>Degrees from which on a slope counts, and the share by which he follows it in a second.</summary>
    public float minInclinationDifferenceToAffectSpeed, speedMultiplierOnInclinationLerp;
    /// <summary>Y along his up, Z along where he rides.</summary>
    public Vector3 impulseOnJump, endOfSurfaceImpulse;
    /// <summary>The most by which an end changes his speed; 0 for any.</summary>
    public float maxVelocityChangeOnJump;
    public int actionID = 8632946;
    /// <summary>Seconds in which his movement follows.</summary>
    public float inputLerpSpeed = .15f;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    /// <summary>Keeps his feet on the rail.</summary>
    public Footing feet;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new(), eventBeforeActivatingState = new(), eventBeforeDeactivatingState = new();

    [RunTime] public bool railSystemActive, movingForward;
    /// <summary>Seconds from one end to the other.</summary>
    [RunTime] public float bezierDuration;
    [RunTime] public BezierSpline currentSpline;
    /// <summary>Where he is on the rail: from 0 to 1.</summary>
    [RunTime] public float progress;
    /// <summary>Metres a second, and how hard he brakes: from 0 to 1.</summary>
    [RunTime] public float speed, brakes;

    /// <summary>Metres from the rail within which his feet find it, and from its ends within which he has to want that.</summary>
    const float Beside = .8f, Below = .5f, Above = .25f, AtEnd = .7f;
    /// <summary>Seconds after which he finds the same rail again.</summary>
    const float Rests = .5f;
    /// <summary>Metres a second by which he gets faster in a second, and slower.</summary>
    const float SpeedsUp = 6, Brakes = 11;
    /// <summary>Metres between his ankles and the rail, and from foot to foot.</summary>
    const float Ankle = .085f, Apart = .5f;

    BezierSpline left, measured;
    bool originalCanChangeDirectionEnabled;
    float length, slope = 1, leftAt = float.NegativeInfinity, changedAt, turnsBackAt;
    Approach approach;

    protected override void OnStart() => originalCanChangeDirectionEnabled = canChangeDirectionEnabled;

    /// <summary>Where the rail leads him.</summary>
    Vector3 Ahead => currentSpline.GetDirection(progress) * (movingForward ? 1 : -1);
    bool ByEyes => mainPlayerController.fullBodyAwarenessActive || mainPlayerController.firstPersonActive;

    public void setRailSystemActivestate(bool state)
    {
        if (state == railSystemActive) return;
        if (state) StepOn();
        else disableExternalControllerState();
    }

    void StepOn()
    {
        if (!railSystemEnabled || currentSpline == null || bezierDuration <= 0 || currentSpline == left && Time.Now < leftAt + Rests) return;

        var who = mainPlayerController;
        Measure();
        Vector3 up = who.currentNormal, here = playerTransform.Position, came = mainRigidbody.Velocity;
        var on = currentSpline.FindNearestPointTo(here, out float at, 100, 30, .025f);
        float high = Vector3.Dot(here - on, up);
        if ((here - on).OnPlane(up).Length() > Beside || high < -Below || high > Above || !who.playerOnGround && Vector3.Dot(came, up) > .5f) return;

        var way = currentSpline.GetDirection(at);
        float wish = Vector3.Dot(who.currentMoveInput, way), along = Vector3.Dot(came, way), end = AtEnd / length;
        bool ahead = MathF.Abs(along) > 1 ? along > 0 : MathF.Abs(wish) > .3f ? wish > 0 : Vector3.Dot(playerTransform.Forward, way) > 0;
        if (at < end && (!ahead || wish <= 0 && along < 1) || at > 1 - end && (ahead || wish >= 0 && along > -1)) return;
        if (!Begin(new()
        {
            On = currentSpline.Transform, KeepsSpeed = true, Faces = false, TurnsGravity = false, Movement = actionID, Meanwhile = While.InAir,
            CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "",
        })) return;

        eventBeforeActivatingState.Call();
        railSystemActive = true;
        movingForward = ahead;
        progress = at;
        slope = 1;
        brakes = turnsBackAt = 0;
        (speed, changedAt) = (MathF.Max(MathF.Abs(along), 1.5f), Time.Now);
        float seconds = Math.Clamp(Vector3.Distance(here, on) / adjustPlayerToRailSpeed, .06f, .4f);
        GoOn(speed * seconds);
        var to = currentSpline.Transform;
        approach = new(playerTransform, to, (seconds, to.ToLocalPoint(currentSpline.GetPoint(progress)),
            to.Rotation.Inverted * (ByEyes ? playerTransform.Rotation : Quaternion.Look(Ahead, up))));
        feet?.Take(OnRail);
        eventOnStateEnabled.Call();
    }

    /// <summary>Places on a spline lie evenly over its curves, not over its metres.</summary>
    void Measure()
    {
        if (measured == currentSpline) return;

        const int Parts = 100;
        (measured, length) = (currentSpline, 0);
        for (int i = 0; i < Parts; i++)
            length += Vector3.Distance(currentSpline.GetPoint((float)i / Parts), currentSpline.GetPoint((i + 1f) / Parts));
    }

    void GoOn(float metres)
    {
        float perMetre = 1 / MathF.Max(.01f, currentSpline.GetVelocity(progress).Length() * currentSpline.CurveCount);
        progress = Math.Clamp(progress + (movingForward ? metres : -metres) * perMetre, 0, 1);
    }

    public override void disableExternalControllerState()
    {
        bool was = railSystemActive;
        if (was) eventBeforeDeactivatingState.Call();
        (railSystemActive, approach) = (false, null);
        if (was)
        {
            (left, leftAt) = (currentSpline, Time.Now);
            enableOrDisableTurbo(false);
            feet?.LetGo();
        }
        base.disableExternalControllerState();
        if (was) eventOnStateDisabled.Call();
    }

    public override void updateControllerBehavior()
    {
        if (!railSystemActive) return;

        var who = mainPlayerController;
        if (currentSpline == null)
        {
            disableExternalControllerState();
            return;
        }
        if (approach is { } way)
        {
            if (way.GoOn(Time.FrameTime)) return;
            approach = null;
        }
        if (who.running != turboActive) enableOrDisableTurbo(who.running);
        FeelSlope();
        bool aims = !ByEyes && (who.isPlayerAiming() || who.usingFreeFireMode);
        if (!aims) SteerBack();

        float seconds = bezierDuration * slope * (aims ? speedOnAimMultiplier : 1) / (turboActive ? turboSpeed : 1), wanted = length / MathF.Max(.1f, seconds);
        if (turnsBackAt > 0) wanted *= reduceSlideSpeedOnReversingDirection ? reduceSlideSpeedOnReversingDirectionMultiplier : 0;
        speed = Maths.MoveTowards(speed, wanted, (wanted > speed ? SpeedsUp : Brakes) * Time.FrameTime);
        brakes = Maths.MoveTowards(brakes, turnsBackAt > 0 ? 1 : 0, 6 * Time.FrameTime);

        Vector3 up = who.currentNormal, before = Ahead;
        GoOn(speed * Time.FrameTime);
        float curve = Vector3.SignedAngle(before.OnPlane(up), Ahead.OnPlane(up), up);
        if (ByEyes) playerCameraTransform.Turn(up, curve);
        playerTransform.SetPose(currentSpline.GetPoint(progress), aims || ByEyes ? playerTransform.Rotation
            : Quaternion.Blend(playerTransform.Rotation, Quaternion.Look(Ahead, up), MathF.Min(1, lookDirectionSpeed * Time.FrameTime)));
        who.currentVelocity = default;

        mainAnimator.SetFloat("Horizontal Action", Math.Clamp(curve / Time.FrameTime / 60, -1, 1), inputLerpSpeed, Time.FrameTime);
        mainAnimator.SetFloat("Vertical Action", turboActive ? MathF.Max(-1, 1 - 2 * brakes) : -brakes, inputLerpSpeed, Time.FrameTime);
        if (progress >= 1 && movingForward || progress <= 0 && !movingForward) stopRail();
    }

    void FeelSlope()
    {
        if (!adjustSpeedBasedOnInclination) return;

        float steep = 90 - Vector3.Angle(Ahead, mainPlayerController.currentNormal),
            wanted = MathF.Abs(steep) <= minInclinationDifferenceToAffectSpeed ? 1
                : steep < 0 ? speedMultiplierOnInclinationDown : speedMultiplierOnInclinationUp;
        slope = Maths.Lerp(slope, wanted, MathF.Min(1, speedMultiplierOnInclinationLerp * Time.FrameTime));
    }

    /// <summary>Whoever pushes against the way he rides brakes, and rides back.</summary>
    void SteerBack()
    {
        if (turnsBackAt > 0)
        {
            if (Time.Now >= turnsBackAt) calculateMovementDirection(movingForward ? -1 : 1);
            return;
        }
        if (canChangeDirectionEnabled && Time.Now > changedAt + minWaitToChangeDirection && Vector3.Dot(mainPlayerController.currentMoveInput, Ahead) < -.5f)
            turnsBackAt = Time.Now + delayToReverseDirection;
    }

    /// <summary>Above 0 to the rail's end, below to its beginning; at 0 where he faces.</summary>
    public void calculateMovementDirection(float inputDirection)
    {
        if (playerTransform is null || currentSpline is null) return;

        if (inputDirection == 0) inputDirection = Vector3.Dot(playerTransform.Forward, currentSpline.GetDirection(progress));
        movingForward = inputDirection > 0;
        changedAt = Time.Now;
        turnsBackAt = speed = 0;
    }

    /// <summary>Leaves an end of the rail, as fast as he came.</summary>
    public void stopRail() => Leave(endOfSurfaceImpulse, maxVelocityChangeOnJump);

    public void setJumpActive(Vector3 newImpulseOnJumpAmount)
    {
        if (railSystemActive) Leave(newImpulseOnJumpAmount);
    }

    void Leave(Vector3 impulse, float most = 0)
    {
        if (!railSystemActive) return;

        Vector3 up = mainPlayerController.currentNormal, ahead = Ahead, push = up * impulse.Y + ahead.OnPlane(up).Normalized * impulse.Z;
        if (most > 0) push = push.ClampLength(most);
        // no faster than that down into the ground
        var goes = ahead * speed;
        goes -= up * MathF.Min(0, Vector3.Dot(goes, up));
        disableExternalControllerState();
        mainPlayerController.externalForce(push + goes);
    }

    /// <summary>Across the rail, one before the other.</summary>
    (Vector3, Quaternion) OnRail(LimbGoal foot)
    {
        Vector3 ahead = Ahead, up = playerTransform.Up.OnPlane(ahead).Normalized, aside = Vector3.Cross(up, ahead);
        float along = foot == LimbGoal.LeftFoot ? Apart / 2 : -Apart / 2;
        var toes = ahead * (foot == LimbGoal.LeftFoot ? .72f : .25f) + aside;
        return (playerTransform.Position + ahead * along + up * Ankle - aside * .05f, Quaternion.Look(toes, up));
    }

    public void setImpulseForce(Vector3 forceAmount, bool useCameraDirection) => Fling(forceAmount, maxVelocityChangeOnJump);

    public override void setJumpActiveForExternalForce() => setJumpActive(impulseOnJump);
    public override void setExternalForceActiveState(bool state) => setRailSystemActivestate(state);
    public override void setExternalForceEnabledState(bool state) => setRailEnabledState(state);
    public override void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) => setImpulseForce(forceAmount, useCameraDirection);

    public void setRailEnabledState(bool state)
    {
        if (!state) setRailSystemActivestate(false);
        railSystemEnabled = state;
    }

    /// <summary>The faster he goes, the wider he sees.</summary>
    public override void enableOrDisableTurbo(bool state)
    {
        bool before = turboActive;
        base.enableOrDisableTurbo(state);
        if (turboActive != before) mainPlayerCamera?.changeCameraFov(state);
    }

    public void setCanChangeDirectionEnabledState(bool state) => canChangeDirectionEnabled = state;
    public void setOriginalCanChangeDirectionEnabled() => canChangeDirectionEnabled = originalCanChangeDirectionEnabled;
    public void setCurrentSpline(BezierSpline newSpline) => currentSpline = newSpline;
    public void setCurrentBezierDuration(float newValue) => bezierDuration = newValue;
}
