namespace Qorvel;

/// <summary>Hanging by his hands, and every way on from there.</summary>
public partial class climbLedgeSystem
{
    /// <summary>Seconds after which he can be led on.</summary>
    public float minWaitToClimbAfterHoldOnLedge = .6f;
    /// <summary>Seconds from hanging until he stands above.</summary>
    public float timeToClimbLedgeThirdPerson = 2, timeToClimbLedgeFirstPerson = 1;
    public bool autoClimbInThirdPerson, autoClimbInFirstPerson;
    public bool canJumpWhenHoldLedge;
    /// <summary>He leaps to where he is led; else always up.</summary>
    public bool checkMoveInputDirectionOnJump;
    // metres a second: up, and away from the wall or along it
    public float jumpForceWhenHoldLedge = 10, jumpForceWhenHoldLedgeOnOppositeDirection = 15;
    /// <summary>Metres a second, along the edge.</summary>
    public float movesAlong = .75f;

    /// <summary>Seconds in which he catches an edge, and in which he gets down over one.</summary>
    const float Catches = .42f, Lowers = 1.48f;

    UpperEdge edge;
    Approach approach;
    /// <summary>Lets go to climb on down.</summary>
    bool climbsOn;
    bool leaves, feetHang;
    /// <summary>From outside, too: round a corner, or else he would be hidden by the wall down which he goes.</summary>
    bool turnsView;
    float letGoAt = float.NegativeInfinity, wantsUpAt = float.NegativeInfinity, heldSince, speed;

    void TakeHold(UpperEdge found, bool isWall)
    {
        var (who, up) = (playerControllerManager, Up);
        float falls = -Vector3.Dot(who.mainRigidbody.Velocity, up);
        BeHeld(found, new()
        {
            On = found.On, Movement = catchActionID, Leap = PullUpOrLeap, PullUp = startClimbLedgeAction, HangFreely = () => feetHang = !feetHang
        });
        (climbingLedge, grabbingSurface) = (!isWall, isWall);

        // his weight pulls his arms long
        float sinks = Math.Clamp(falls * .03f, .04f, .16f);
        var turn = found.On.Rotation.Inverted * found.Facing(up);
        approach = new(playerTransform, found.On, (.15f, found.On.ToLocalPoint(HangsAt(found) - up * sinks), turn),
            (Catches, found.On.ToLocalPoint(HangsAt(found)), turn));
        TakeLimbs();
        FreeHands(true);
        Tell(eventOnLedgeGrabbed);
    }

    /// <summary>Over an edge before his chest or his knees, without hanging from it.</summary>
    void PullOver(UpperEdge found)
    {
        var (who, up) = (playerControllerManager, Up);
        if (!canClimbCurrentLedgeZone || !CanBeClimbed(found) || !found.HasRoom(up, layerMaskToCheck)) return;

        bool isLow = Vector3.Dot(found.Place - playerTransform.Position, up) < .75f;
        BeHeld(found, new() { On = found.On, Movement = isLow ? kneesActionID : chestActionID, PassesThrough = true });
        leaves = true;
        approach = found.Over(playerTransform, up, isLow ? UpperEdge.ToKnees : UpperEdge.ToChest, SetPace(), StandsAt(found));
        TakeLimbs();
        if (limbs != null) limbs.stay = limbs.feetAreLoose = true;
        FreeHands(true);
        Tell(eventOnLedgeGrabbed);
        Tell(eventOnStartLedgeClimb);
    }

    void BeHeld(UpperEdge found, Grasp grasp)
    {
        playerControllerManager.BeHeld(this, grasp, Release);
        playerControllerManager.setCurrentCustomActionCategoryID(customActionCategoryID);
        edge = found;
        climbingLedge = true;
        grabbingSurface = false;
        heldSince = Time.Now;
        speed = 0;
        leaves = feetHang = turnsView = false;
    }

    /// <summary>Turns his back to the depth, and lets himself down.</summary>
    void LowerOver(UpperEdge found)
    {
        var up = Up;
        BeHeld(found, new()
        {
            On = found.On, Movement = lowerActionID, PassesThrough = true, Leap = PullUpOrLeap, PullUp = startClimbLedgeAction,
            HangFreely = () => feetHang = !feetHang
        });
        turnsView = playerControllerManager.LooksTo(found.Outwards);
        var turn = found.On.Rotation.Inverted * found.Facing(up);
        (float Time, float High, float Inwards)[] way =
            [(.55f, -.06f, .2f), (.73f, -.5f, -.14f), (.96f, -.98f, -.31f), (1.2f, -1.42f, -.36f), (Lowers, -UpperEdge.Hangs, -UpperEdge.Away)];
        approach = new(playerTransform, found.On,
            [.. way.Select(step => (step.Time, found.On.ToLocalPoint(step.Time == Lowers ? HangsAt(found) : found.At(up, step.High, step.Inwards)), turn))]);
        FreeHands(true);
        Tell(eventOnLedgeGrabbed);
    }

    /// <summary>Where his feet are while he hangs there.</summary>
    Vector3 HangsAt(UpperEdge found) => (FromWithin ? holdOnLedgeOffsetFBA : holdOnLedgeOffset) is { } off ? Off(found, off) : found.Below(Up);

    /// <summary>Above his feet, in the measure of a grown man.</summary>
    float HandsAbove => Vector3.Dot(edge.Place - HangsAt(edge), Up) / edge.Size;

    /// <summary>Where he stands after he has climbed over it; null where no designer says so.</summary>
    Vector3? StandsAt(UpperEdge found) =>
        (FromWithin ? climdLedgeTargetPositionOffsetFirstPerson : climbLedgeTargetPositionOffsetThirdPerson) is { } off ? Off(found, off) : null;

    /// <summary>To his right, up, and towards the wall.</summary>
    Vector3 Off(UpperEdge found, Vector3 off) => found.Place + found.Facing(Up) * off;

    /// <summary>What was in them is drawn again afterwards.</summary>
    void FreeHands(bool state) => mainExternalControllerBehaviorManager?.setExternalControllerState(rulesForHands, state);

    void TakeLimbs() => limbs?.Take(Find, HangsAt(edge), edge.Facing(Up), handsHigh: HandsAbove + .02f, closes: grabbingSurface);

    GrippingLimbs.Hold? Find(LimbGoal limb, Vector3 near)
    {
        if (limb < LimbGoal.LeftHand) return limbs.Find(limb, near);
        if (grabbingSurface) return freeClimbSystemIK.On(limb, edge.Place + (near - edge.Place).Along(playerTransform.Right), edge.Outwards, Up, edge.On);

        // where the hand comes to lie the edge may be a little higher or deeper
        var from = near + edge.Outwards * .5f;
        return UpperEdge.Find(from - Up * .3f, -edge.Outwards, Up, .6f, 1.1f, layerMaskToCheck) is { } there
            ? freeClimbSystemIK.On(limb, there.Place, there.Outwards, Up, there.On) : null;
    }

    void Hang()
    {
        var who = playerControllerManager;
        if (!who.IsHeldBy(this)) return;

        who.currentVelocity = Vector3.Zero;
        if (approach is { } way)
        {
            var before = playerTransform.Rotation;
            bool goesOn = way.GoOn(Time.FrameTime);
            // whoever sees himself from outside keeps his view when he catches an edge, and is led by it as before
            if (turnsView || FromWithin) who.TurnViewFrom(before);
            if (goesOn)
            {
                if (leaves && way.Share > .66f) limbs?.LetGo();
                if (!leaves && limbs is { IsHolding: false } && way.Share > .36f)
                {
                    TakeLimbs();
                    limbs.stay = true;
                }
                return;
            }
            approach = null;
            if (leaves)
            {
                who.LetGo();
                return;
            }
            if (limbs != null) limbs.stay = false;
            who.PassThrough(false);
            who.ChangeMovement(holdActionID);
        }
        Lead();
    }

    /// <summary>Up, along or down, as he is led.</summary>
    void Lead()
    {
        var who = playerControllerManager;
        var wish = playerTransform.ToLocalDirection(who.currentMoveInput);
        if (limbs != null) limbs.feetAreLoose = feetHang;
        bool mayGoOn = Time.Now > heldSince + minWaitToClimbAfterHoldOnLedge;
        if (Time.Now < wantsUpAt + Catches) startClimbLedgeAction();
        if (leaves) return;
        if (mayGoOn && (wish.Z > .5f || (FromWithin ? autoClimbInFirstPerson : autoClimbInThirdPerson)))
        {
            startClimbLedgeAction();
            if (leaves) return;
        }
        // from a bare wall only the keys lead away
        if (mayGoOn && wish.Z < -.7f && !grabbingSurface)
        {
            startLoseLedgeAction();
            return;
        }
        if (limbs != null && limbs.Tire(feetHang ? 1 : -.5f, Time.FrameTime)) who.LetGo();
        else MoveAlong(MathF.Abs(wish.X) > .4f ? MathF.Sign(wish.X) : 0);
    }

    void MoveAlong(float side)
    {
        float seconds = Time.FrameTime;
        var (up, aside) = (Up, playerTransform.Right * side);
        if (side != 0 && (grabbingSurface || !GetsOn(aside))) side = 0;
        if (!climbingLedge || approach is not null) return;

        float pull = limbs is { IsReaching: true } ? .5f : 1.4f;
        speed = Maths.MoveTowards(speed, side * movesAlong * pull, 5 * seconds);
        if (speed != 0 && EdgeAhead(playerTransform.Position + playerTransform.Right * (speed * seconds), playerTransform.Forward) is { } next)
        {
            edge = next;
            playerControllerManager.HoldOn(next.On);
            var turn = Quaternion.Slerp(playerTransform.Rotation, next.Facing(up), Maths.Approach(8, seconds));
            var along = playerTransform.Position + playerTransform.Right * (speed * seconds);
            playerTransform.SetPose(Vector3.Lerp(along, HangsAt(next), Maths.Approach(12, seconds)), turn);
        }
        if (limbs != null) limbs.speed = playerTransform.Right * speed;
        var animator = playerControllerManager.animator;
        animator.SetFloat("Horizontal Action", side, .12f, seconds);
        animator.SetFloat("Vertical Action", limbs?.Lean ?? 0, .08f, seconds);
    }

    /// <summary>Whether the edge goes on there; round a corner it takes him along.</summary>
    bool GetsOn(Vector3 aside)
    {
        var feet = playerTransform.Position;
        var up = Up;
        var ahead = playerTransform.Forward;
        bool isBlocked = Physics.Ray(feet + up, aside, .5f, layerMaskToCheck, triggers: false);
        if (!isBlocked && EdgeAhead(feet + aside * .32f, ahead) is { } straight) return HasRoomAt(straight);

        var corner = isBlocked ? EdgeAhead(feet - ahead * .25f, aside) : EdgeAhead(feet + aside * .75f + ahead * .8f, -aside);
        if (corner is not { } next || MathF.Abs(Vector3.Dot(next.Place - edge.Place, up)) > .3f || !HasRoomAt(next)) return false;

        (edge, turnsView) = (next, true);
        playerControllerManager.HoldOn(next.On);
        approach = new(playerTransform, next.On, (.55f, next.On.ToLocalPoint(HangsAt(next)), next.On.Rotation.Inverted * next.Facing(up)));
        TakeLimbs();
        return false;
    }

    /// <summary>Nobody squeezes himself between two walls.</summary>
    bool HasRoomAt(UpperEdge found)
    {
        var chest = found.Place - Up * (.9f * found.Size) + found.Outwards * .05f;
        return !Physics.Ray(chest, found.Outwards, UpperEdge.Away * found.Size + .3f, layerMaskToCheck, triggers: false);
    }

    /// <summary>A thing itself may say that its edge only holds.</summary>
    bool CanBeClimbed(UpperEdge found) => RulesOf(found.On) is not { ledgeZoneCanBeClimbed: false };

    /// <summary>His movement goes as fast as he does.</summary>
    float SetPace()
    {
        float pace = UpperEdge.Seconds / (FromWithin ? timeToClimbLedgeFirstPerson : timeToClimbLedgeThirdPerson);
        playerControllerManager.animator.SetFloat("Raw Vertical Action", pace);
        return pace;
    }

    /// <summary>He hangs from an edge with room to stand above.</summary>
    public bool CanPullUp => climbingLedge && !leaves && canClimbCurrentLedgeZone && CanBeClimbed(edge) && edge.HasRoom(Up, layerMaskToCheck);

    /// <summary>Up and over, if he isn't led elsewhere.</summary>
    void PullUpOrLeap()
    {
        var wish = playerControllerManager.currentMoveInput;
        bool isLedElsewhere = wish.Length() > .3f && Vector3.Dot(wish.Normalized, playerTransform.Forward) < .5f;
        if (isLedElsewhere || !CanPullUp) inputJumpOnHoldLedge();
        else wantsUpAt = Time.Now;
    }

    /// <summary>Pulls himself up, if there is room above.</summary>
    public void startClimbLedgeAction()
    {
        if (approach is not null || !CanPullUp) return;

        leaves = true;
        wantsUpAt = float.NegativeInfinity;
        playerControllerManager.PassThrough(true);
        playerControllerManager.ChangeMovement(climbLedgeActionID);
        approach = edge.Over(playerTransform, Up, pace: SetPace(), to: StandsAt(edge));
        if (limbs != null) limbs.stay = limbs.feetAreLoose = true;
        Tell(eventOnStartLedgeClimb);
    }

    /// <summary>Climbs on down where he can, else falls.</summary>
    public void startLoseLedgeAction()
    {
        if (!climbingLedge && !grabbingSurface) return;

        climbsOn = true;
        playerControllerManager.LetGo();
        climbsOn = false;
        var climber = freeClimbSystemBehavior as freeClimbSystem;
        climber?.GoOnFromEdge();
        if (climber is not { climbActive: true }) FreeHands(false);
        Tell(eventOnLedgeLose);
    }

    public void inputJumpOnHoldLedge()
    {
        if (!canJumpWhenHoldLedge || leaves || !climbingLedge && !grabbingSurface) return;

        var who = playerControllerManager;
        var up = Up;
        var ahead = playerTransform.Forward;
        var wish = who.currentMoveInput.OnPlane(up);
        bool looksAway = FromWithin && Vector3.Dot(who.playerCameraTransform.Forward, ahead) < .2f;
        var to = !checkMoveInputDirectionOnJump ? default
            : looksAway ? who.playerCameraTransform.Forward.OnPlane(up).Normalized : wish.Length() > .3f ? wish.Normalized : default;
        bool leadsUp = to == default || Vector3.Dot(to, ahead) > .5f, leadsAway = Vector3.Dot(to, ahead) < -.4f;

        who.LetGo();
        who.externalForce(leadsUp ? up * jumpForceWhenHoldLedge : to * jumpForceWhenHoldLedgeOnOppositeDirection + up * (jumpForceWhenHoldLedge * .7f));
        if (leadsAway) who.TurnRoundInAir(to);
        Tell(eventOnLedgeJump);
    }

    /// <summary>Whatever ends it.</summary>
    void Release()
    {
        if (!climbingLedge && !grabbingSurface) return;

        climbingLedge = grabbingSurface = leaves = false;
        approach = null;
        letGoAt = Time.Now;
        playerControllerManager.animator.SetFloat("Raw Vertical Action", 0);
        limbs?.LetGo();
        playerControllerManager.BeFree(this);
        playerControllerManager.setCurrentCustomActionCategoryID(0);
        if (!climbsOn) FreeHands(false);
        Tell(eventOnLedgeClimbed);
    }
}
