namespace Qorvel;

/// <summary>Climbs ropes hand over hand, turns on them, swings with them, and leaps from one to the next.</summary>
public class climbRopeSystem : hurriedWay
{
    public bool systemEnabled = true;
    /// <summary>The share of the way in which turning follows the keys, for each second.</summary>
    public float lookDirectionSpeed;
    /// <summary>Metres a second with which he comes to the rope.</summary>
    public float adjustPlayerToMovementSpeed = 5;
    // metres a second
    public float movementUpSpeed = 5, movementUpTurboSpeed = 10, movementDownSpeed = 10, movementDownTurboSpeed = 15;
    public bool stopClimbOnTopReached, stopCLimbOnBottomReached;
    /// <summary>Whoever leaps off looks for the next rope within so many degrees behind him.</summary>
    public bool checkClimbRopeTriggerMatchSystemListOnJump;
    public float minAngleWithClimbRopeTriggerMatchSystem;
    /// <summary>Instead of backwards he leaps to where he is led, or else to where he looks.</summary>
    public bool leapsWhereHeLooks;
    /// <summary>Turns to where he leaps, twice in a second. Who looks there anyway in his own eyes isn't turned.</summary>
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public float minDistanceToReachTopOrBottom = .18f;
    public float speedOnAimMultiplier;
    public bool setMainColliderAsTriggerOnStateActive;
    /// <summary>Y along his up, Z along where he looks: below 0 away from the rope, or towards the next one.</summary>
    public Vector3 impulseOnJump, endOfSurfaceTopImpulse, endOfSurfaceBottomImpulse;
    /// <summary>The most by which an end changes his speed; 0 for any.</summary>
    public float maxVelocityChangeOnJump;
    public int actionID = 8632946;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new(), eventBeforeActivatingState = new(), eventBeforeDeactivatingState = new();
    /// <summary>Hands and feet on the rope.</summary>
    public HandOverHand limbs;
    /// <summary>By which he throws himself about in each second while he hangs freely.</summary>
    public float throwsHimself = 3.4f;

    [RunTime] public bool movementSystemActive, movingUp, movingDown;
    /// <summary>By his hands alone, so that he can swing.</summary>
    [RunTime] public bool hangsFreely;
    [RunTime] public bool setPlayerAsChildActive;
    [RunTime] public Transform playerParentTransform, bottomTransform, topTransform;
    [RunTime] public climbRopeTriggerSystem currentClimbRopeTriggerSystem;
    [RunTime] public List<climbRopeTriggerMatchSystem> climbRopeTriggerMatchSystemList = [];

    /// <summary>Metres from his feet to his hands, and from there to a rope that they reach in flight.</summary>
    const float ToHands = 1.4f, ArmsReach = .9f;
    /// <summary>By how much he still comes nearer when he reaches for it.</summary>
    const float Passes = .8f;
    /// <summary>Metres by which his hands hold lower while he looks past them.</summary>
    const float BelowEyes = .3f;
    /// <summary>Metres from his feet to the end of what he can reach.</summary>
    const float Reach = 2.05f;
    /// <summary>Degrees by which he turns in a second, and seconds after which he may take hold of the same rope again.</summary>
    const float TurnsBy = 150, Rests = 1.2f;

    int originalActionID;
    Approach approach;
    climbRopeTriggerSystem left;
    /// <summary>By the key that lets go.</summary>
    bool dropped;
    Routine turnsRound;
    float at, pullsUpTo, turning, leftAt = float.NegativeInfinity;

    protected override void OnStart() => originalActionID = actionID;

    protected override void OnFrame()
    {
        if (mainPlayerController is not { playerOnGround: false }) dropped = false;
        else if (!movementSystemActive && systemEnabled) ReachForRope();
    }

    /// <summary>Whoever flies past one stretches out his hands.</summary>
    void ReachForRope()
    {
        var who = mainPlayerController;
        if (who.IsHeld || Time.Now < who.letGoAt + Rests) return;

        foreach (var near in climbRopeTriggerMatchSystemList)
        {
            if (near == null || near.mainClimbRopeTriggerSystem is not { ActiveAndEnabled: true, movementZoneActive: true } rope) continue;

            var chest = playerTransform.Position + playerTransform.Up * (ToHands * Size);
            var away = getClosestPointToLine(chest, rope.bottomTransform.Position, rope.topTransform.Position) - chest;
            if (FallsPast(rope) || away.Length() > ArmsReach * Size || Vector3.Dot(away, mainRigidbody.Velocity.OnPlane(playerTransform.Up)) > Passes) continue;

            rope.GiveTo(this);
            return;
        }
    }

    /// <summary>Metres from the rope to his middle; who looks out of his own eyes has it before them.</summary>
    float Away => (FromWithin ? .4f : .19f) * Size;
    float Size => mainPlayerController.Size;
    bool FromWithin => mainPlayerController.fullBodyAwarenessActive;
    Vector3 RopeUp => Vector3.Normalize(topTransform.Position - bottomTransform.Position);
    float Length => Vector3.Distance(topTransform.Position, bottomTransform.Position);

    public void setMovementSystemActivestate(bool state)
    {
        if (state == movementSystemActive) return;
        if (state) TakeHold();
        else disableExternalControllerState();
    }

    /// <summary>Whoever has let himself drop from it takes hold of it again only where he is led to it, or once he has stood.</summary>
    bool FallsPast(climbRopeTriggerSystem rope)
    {
        if (rope != left || rope == null) return false;
        return Time.Now < leftAt + Rests || dropped && !IsLedTo(rope);
    }

    /// <summary>One that swings against him as he stands there doesn't take him along.</summary>
    internal bool ComesTo(climbRopeTriggerSystem rope) => mainPlayerController is not { playerOnGround: true } || IsLedTo(rope);

    bool IsLedTo(climbRopeTriggerSystem rope)
    {
        var way = (getClosestPointToLine(playerTransform.Position, rope.bottomTransform.Position, rope.topTransform.Position) - playerTransform.Position)
            .OnPlane(playerTransform.Up);
        return Vector3.Dot(mainPlayerController.currentMoveInput, way.Normalized) >= .3f;
    }

    void TakeHold()
    {
        if (!systemEnabled || bottomTransform == null || topTransform == null) return;
        if (FallsPast(currentClimbRopeTriggerSystem)) return;

        var who = mainPlayerController;
        if (who is null) return;

        var speed = who.mainRigidbody.Velocity;
        if (!Begin(new()
        {
            On = setPlayerAsChildActive ? playerParentTransform : null, Movement = actionID, TurnsGravity = false,
            PassesThrough = setMainColliderAsTriggerOnStateActive, CameraState = setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "",
            Leap = () => setJumpActive(impulseOnJump), PullUp = () => pullsUpTo = at + limbs.stride,
            HangFreely = () => limbs.feetAreLoose = hangsFreely = !hangsFreely,
        })) return;

        eventBeforeActivatingState.Call();
        movementSystemActive = true;
        hangsFreely = false;
        pullsUpTo = turning = 0;
        var feet = getClosestPointToLine(playerTransform.Position, bottomTransform.Position, topTransform.Position);
        at = Math.Clamp(Vector3.Distance(bottomTransform.Position, feet), 0, MathF.Max(0, Length - Reach * Size));
        var facing = Facing(feet - playerTransform.Position);
        if (playerParentTransform == null) playerParentTransform = bottomTransform;
        var place = OnRope(facing);
        float seconds = Math.Clamp(Vector3.Distance(playerTransform.Position, place) / adjustPlayerToMovementSpeed, .14f, 2);
        approach = new(playerTransform, playerParentTransform,
            (seconds, playerParentTransform.ToLocalPoint(place), playerParentTransform.Rotation.Inverted * facing));
        limbs.feetTogether = true;
        limbs.Take(Hold, at);
        currentClimbRopeTriggerSystem?.swing?.Push(speed * .5f, Length - at);
        eventOnStateEnabled.Call();
    }

    public override void disableExternalControllerState()
    {
        bool was = movementSystemActive;
        if (was) eventBeforeDeactivatingState.Call();
        movementSystemActive = movingUp = movingDown = false;
        approach = null;
        if (was)
        {
            (left, leftAt) = (currentClimbRopeTriggerSystem, Time.Now);
            dropped = mainPlayerController.letGoAt == Time.Now;
            enableOrDisableTurbo(false);
            limbs.LetGo();
        }
        base.disableExternalControllerState();
        if (was) eventOnStateDisabled.Call();
    }

    public override void updateControllerBehavior()
    {
        if (!movementSystemActive) return;

        var who = mainPlayerController;
        who.currentVelocity = Vector3.Zero;
        if (bottomTransform == null || topTransform == null)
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

        Vector2 wish = who.rawAxisValues;
        if (wish.Y != 0) pullsUpTo = 0;
        else if (pullsUpTo > at) wish.Y = 1;
        float aims = !who.firstPersonActive && who.isPlayerAiming() ? speedOnAimMultiplier : 1;
        int end = hangsFreely ? 0 : Climb(wish.Y, aims);
        if (hangsFreely) Swing(wish);
        turning = Maths.Lerp(turning, hangsFreely ? 0 : wish.X, MathF.Min(1, lookDirectionSpeed * Time.FrameTime));

        // round the rope, with his face to it
        var facing = Quaternion.About(RopeUp, turning * TurnsBy * Time.FrameTime) * Facing(playerTransform.Forward);
        playerTransform.SetPose(OnRope(facing), facing);
        limbs.way = at;
        limbs.handsLower = FromWithin ? BelowEyes : 0;
        mainAnimator.SetFloat("Vertical Action", limbs.Lean, .05f, Time.FrameTime);
        mainAnimator.SetFloat("Horizontal Action", hangsFreely ? 1 : 0, .12f, Time.FrameTime);
        if (end != 0) stopMovement(end > 0);
    }

    /// <returns>1 at the upper end, -1 at the lower one, where these let go of him.</returns>
    int Climb(float wish, float share)
    {
        float length = MathF.Max(0, Length - Reach * Size);
        movingUp = wish > 0 && at < length - minDistanceToReachTopOrBottom;
        movingDown = wish < 0 && at > minDistanceToReachTopOrBottom;
        if (wish > 0 && !movingUp) return stopClimbOnTopReached ? 1 : 0;
        if (wish < 0 && !movingDown) return stopCLimbOnBottomReached ? -1 : 0;

        float speed = movingUp ? turboActive ? movementUpTurboSpeed : movementUpSpeed
            : movingDown ? -(turboActive ? movementDownTurboSpeed : movementDownSpeed) : 0;
        at = Math.Clamp(at + speed * share * Time.FrameTime, 0, length);
        return 0;
    }

    void Swing(Vector2 wish)
    {
        if (currentClimbRopeTriggerSystem?.swing is not { } rope || wish == default) return;

        var view = mainPlayerController.fullBodyAwarenessActive ? playerTransform : playerCameraTransform;
        rope.Push((view.Forward.WithY(0).Normalized * wish.Y + view.Right.WithY(0).Normalized * wish.X) * (throwsHimself * Time.FrameTime), Length - at);
    }

    /// <summary>Leaves an end of the rope.</summary>
    void stopMovement(bool atTop)
    {
        var impulse = atTop ? endOfSurfaceTopImpulse : endOfSurfaceBottomImpulse;
        var push = playerTransform.Forward * impulse.Z + playerTransform.Up * impulse.Y;
        disableExternalControllerState();
        setImpulseForce(push, false);
    }

    public void setImpulseForce(Vector3 forceAmount, bool useCameraDirection) => Fling(forceAmount, maxVelocityChangeOnJump);

    public void setJumpActive(Vector3 newImpulseOnJumpAmount)
    {
        if (!movementSystemActive) return;

        Vector3 up = mainPlayerController.currentNormal, ahead = playerTransform.Forward.OnPlane(up).Normalized, to = -ahead;
        var wish = mainPlayerController.currentMoveInput.OnPlane(up);
        if (leapsWhereHeLooks) to = (wish.Length() > .3f ? wish : playerCameraTransform.Forward.OnPlane(up)).Normalized;
        // out of his own eyes he does so anyway, if that isn't at the rope
        else if (mainPlayerController.fullBodyAwarenessActive && Vector3.Angle(playerCameraTransform.Forward, ahead) > 45) to = playerCameraTransform.Forward;
        if (NextRope(to) is { } next) to = next;
        disableExternalControllerState();
        mainPlayerController.externalForce(to * -newImpulseOnJumpAmount.Z + up * newImpulseOnJumpAmount.Y);
        mainPlayerController.TurnRoundInAir(to, .5f / jumpRotationSpeedThirdPerson);
        if (!leapsWhereHeLooks && mainPlayerController is { fullBodyAwarenessActive: true } or { firstPersonActive: true })
            StartRoutine(ref turnsRound, mainPlayerController.TurnInAir(Vector3.SignedAngle(playerCameraTransform.Forward.OnPlane(up), to, up),
                .5f / jumpRotationSpeedFirstPerson));
    }

    /// <summary>The way to the one that lies nearest to where he would leap.</summary>
    Vector3? NextRope(Vector3 to)
    {
        if (!checkClimbRopeTriggerMatchSystemListOnJump) return null;

        (Vector3? best, float least) = (null, minAngleWithClimbRopeTriggerMatchSystem);
        foreach (var target in climbRopeTriggerMatchSystemList)
        {
            if (target == null || target.mainClimbRopeTriggerSystem == currentClimbRopeTriggerSystem) continue;

            var way = (target.Transform.Position - playerTransform.Position).WithY(0).Normalized;
            float angle = Vector3.Angle(way, to);
            if (way != default && angle < least) (best, least) = (way, angle);
        }
        return best;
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

    public void setTransformElements(Transform newBottomTransform, Transform newTopTransform) =>
        (bottomTransform, topTransform) = (newBottomTransform, newTopTransform);
    public void setSetPlayerAsChildStateState(bool state, Transform newPlayerParentTransform) =>
        (setPlayerAsChildActive, playerParentTransform) = (state, newPlayerParentTransform);
    public void setCurrentClimbRopeTriggerSystem(climbRopeTriggerSystem newClimbRopeTriggerSystem) => currentClimbRopeTriggerSystem = newClimbRopeTriggerSystem;
    public void setNewClimbActionID(int newValue) => actionID = newValue;
    public void setOriginalClimbActionID() => actionID = originalActionID;

    public void addClimbRopeTriggerMatchSystem(climbRopeTriggerMatchSystem target)
    {
        if (!climbRopeTriggerMatchSystemList.Contains(target)) climbRopeTriggerMatchSystemList.Add(target);
    }

    public void removeClimbRopeTriggerMatchSystem(climbRopeTriggerMatchSystem target) => climbRopeTriggerMatchSystemList.Remove(target);

    public Vector3 getClosestPointToLine(Vector3 point, Vector3 line_start, Vector3 line_end)
    {
        var way = line_end - line_start;
        float length = way.Length();
        if (length > 1e-5f) way /= length;
        return line_start + way * Math.Clamp(Vector3.Dot(point - line_start, way), 0, length);
    }

    /// <summary>Upright along the rope.</summary>
    Quaternion Facing(Vector3 ahead)
    {
        var up = RopeUp;
        var level = ahead.OnPlane(up);
        return Quaternion.Look(level.Length() > .05f ? level : playerTransform.Forward.OnPlane(up), up);
    }

    Vector3 OnRope(Quaternion facing) => bottomTransform.Position + RopeUp * at - facing.Forward * Away;

    HandOverHand.Hold Hold(LimbGoal limb, float high)
    {
        Vector3 up = RopeUp, ahead = playerTransform.Forward, aside = playerTransform.Right * (limb is LimbGoal.RightFoot or LimbGoal.RightHand ? 1 : -1),
            grip = bottomTransform.Position + up * MathF.Min(high, Length);
        if (limb < LimbGoal.LeftHand)
        {
            // it lies between his feet
            var toes = ahead * .86f - up * .5f;
            return new(grip + aside * .055f - ahead * .07f, Quaternion.Look(toes, up * .86f + ahead * .5f), grip + up * .5f + aside * .34f + ahead * .5f);
        }
        Vector3 fingers = ahead * .62f - aside * .72f + up * .3f, back = aside * .76f + ahead * .65f;
        return new(grip - fingers.Normalized * .075f + back * .028f, Quaternion.Look(fingers, back), grip - up * .4f + aside * .42f - ahead * .1f);
    }
}
