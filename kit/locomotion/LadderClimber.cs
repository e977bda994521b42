namespace Qorvel;

/// <summary>Goes up and down ladders, rung by rung, and over their upper ends. He takes hold of one by walking or jumping at it.</summary>
public class LadderClimber : externalControllerBehavior
{
    /// <summary>The animator's "Action ID" on a ladder, and on the way over its upper end; backwards it leads down from there.</summary>
    public const int Climbing = 8632951, OverTheTop = 8632952, FromTheTop = 8632953;

    /// <summary>Metres a second.</summary>
    public float up = 1.35f, fastUp = 2.3f, down = 1.6f, slides = 4.2f;
    /// <summary>Metres a second with which he leaps off, backwards and up.</summary>
    public Vector2 leap = new(3.4f, 2.8f);
    public playerLadderSystem mainPlayerLadderSystem;
    public HandOverHand limbs;

    /// <summary>Metres from the rungs to his middle, and below the upper floor from which on he steps over.</summary>
    const float Away = .4f, StepsOverFrom = .62f;
    /// <summary>Metres from the rungs to where he stands above, and seconds in which he gets there.</summary>
    const float Beyond = .5f, StepsOver = .85f;
    /// <summary>Degrees by which he leans out, and seconds in which he does.</summary>
    const float Opens = 78, LeansOut = .35f;
    /// <summary>Seconds after which he may take hold again.</summary>
    const float Rests = .6f;
    /// <summary>Half the breadth between his hands and between his feet, and of the rails above it.</summary>
    const float Hands = .16f, Feet = .11f, HalfBroad = .36f;

    ladderSystem ladder;
    Approach approach;
    bool leaves, leansOut;
    /// <summary>The key that led him over the edge still leads down, until he lets go of it.</summary>
    bool leadsDown;
    /// <summary>From above he turns his back to the depth, and whoever looks down there turns with him.</summary>
    bool turnsView;
    float leaning, at, letGoAt = float.NegativeInfinity, pullsUpTo;

    Transform Frame => ladder.ladderDirectionTransform;
    Vector3 Ahead => ladder.ladderRaycastDirectionTransform.Forward;

    protected override void OnFrame()
    {
        if (mainPlayerController is null || mainPlayerLadderSystem is null) return;

        // below he slows down first
        leadsDown &= behaviorCurrentlyActive ? mainPlayerController.rawAxisValues != default : mainPlayerController.currentMoveInput.Length() > .1f;
        if (behaviorCurrentlyActive || leadsDown || !mainPlayerLadderSystem.ladderLocated || Time.Now < letGoAt + Rests) return;
        if (mainPlayerLadderSystem.currentLadderSystem
            is not { ActiveAndEnabled: true, ladderDirectionTransform: not null, ladderRaycastDirectionTransform: not null } near) return;

        var who = mainPlayerController;
        var seen = near.ladderDirectionTransform.ToLocalPoint(playerTransform.Position);
        float towards = Vector3.Dot(who.currentMoveInput, near.ladderRaycastDirectionTransform.Forward);
        bool isAbove = seen.Y > near.height - .4f && seen.Z > -.2f;
        if (MathF.Abs(seen.X) > .45f || seen.Z < -1 || !(isAbove ? who.playerOnGround && towards < -.4f && seen.Z < .9f : towards > .5f)) return;

        ladder = near;
        Grasp grasp = new()
        {
            On = Frame, Movement = isAbove ? FromTheTop : Climbing, Leap = LeapOff, PullUp = () => pullsUpTo = at + limbs.stride, HangFreely = LeanOut
        };
        if (Begin(grasp)) TakeHold(seen, isAbove);
    }

    void TakeHold(Vector3 seen, bool isAbove)
    {
        leaves = leansOut = false;
        leaning = pullsUpTo = 0;
        leadsDown = isAbove;
        turnsView = isAbove && mainPlayerController.LooksTo(-Ahead);
        var facing = Frame.Rotation.Inverted * Quaternion.Look(Ahead, Frame.Up);
        if (isAbove)
        {
            at = ladder.height - StepsOverFrom * Size;
            mainPlayerController.PassThrough(true);
            approach = new(playerTransform, Frame, (.35f, new(0, ladder.height, Beyond), facing), (.35f + StepsOver, OnRungs(at), facing));
            return;
        }
        at = Math.Clamp(seen.Y + (mainPlayerController.lastTimeAir < Time.Now - .1f ? .2f : 0), 0, ladder.height - StepsOverFrom * Size);
        approach = new(playerTransform, Frame, (.28f, OnRungs(at), facing));
        limbs.Take(Hold, at);
    }

    Vector3 OnRungs(float high) => new(0, high, -Away * Size);
    float Size => mainPlayerController.Size;

    public override void updateControllerBehavior()
    {
        if (!behaviorCurrentlyActive || ladder is null) return;

        mainPlayerController.currentVelocity = Vector3.Zero;
        if (approach is { } way)
        {
            var before = playerTransform.Rotation;
            bool goesOn = way.GoOn(Time.FrameTime);
            if (turnsView) mainPlayerController.TurnViewFrom(before);
            if (goesOn)
            {
                // from above the hands find the rungs on the way
                if (!leaves && !limbs.IsHolding && way.Share > .6f) limbs.Take(Hold, at);
                if (leaves && way.Share > .35f) limbs.LetGo();
                return;
            }
            approach = null;
            mainPlayerController.PassThrough(false);
            if (leaves)
            {
                disableExternalControllerState();
                return;
            }
            mainPlayerController.ChangeMovement(Climbing);
        }
        Climb();
    }

    void Climb()
    {
        var who = mainPlayerController;
        // whoever has no keys goes on as he took hold of it: towards it up, and away from it down
        float wish = leadsDown ? -1 : who.usedByAI ? MathF.Sign(Vector3.Dot(who.moveInput, Ahead)) : who.rawAxisValues.Y;
        if (wish != 0) (pullsUpTo, leansOut) = (0, false);
        else if (pullsUpTo > at) wish = 1;
        // who looks away out of his own eyes goes where he looks
        if (!leadsDown && who.fullBodyAwarenessActive && Vector3.Dot(playerCameraTransform.Forward, Ahead) < -.2f) wish = -wish;

        bool slidesDown = wish < 0 && who.running;
        at += wish * Time.FrameTime * (wish > 0 ? who.running ? fastUp : up : slidesDown ? slides : down);
        if (at <= 0 && wish < 0)
        {
            disableExternalControllerState();
            return;
        }
        float highest = ladder.height - StepsOverFrom * Size;
        if (at >= highest && wish > 0)
        {
            StepOver();
            return;
        }
        at = Math.Clamp(at, 0, highest);
        limbs.way = at;
        limbs.leftIsLoose = leansOut;
        leaning = Maths.MoveTowards(leaning, leansOut ? 1 : 0, Time.FrameTime / LeansOut);
        float open = Maths.SmoothStep(leaning);
        mainAnimator.SetFloat("Vertical Action", limbs.Lean, .05f, Time.FrameTime);
        mainAnimator.SetFloat("Horizontal Action", open);
        playerTransform.SetPose(Frame.ToWorldPoint(OnRungs(at) + new Vector3(.16f, 0, -.1f) * open),
            Quaternion.Look(Ahead, Frame.Up) * Quaternion.About(Vector3.UnitY, -Opens * open));
    }

    /// <summary>Like a door, on his right hand and foot, to look round or to rest.</summary>
    void LeanOut()
    {
        if (approach is null) leansOut = !leansOut;
    }

    void StepOver()
    {
        leaves = true;
        var facing = Frame.Rotation.Inverted * Quaternion.Look(Ahead, Frame.Up);
        mainPlayerController.PassThrough(true);
        mainPlayerController.ChangeMovement(OverTheTop);
        approach = new(playerTransform, Frame, (StepsOver * .55f, new(0, ladder.height - .08f, -Away * .8f * Size), facing),
            (StepsOver, new(0, ladder.height + .02f, Beyond), facing));
    }

    void LeapOff()
    {
        if (ladder is not { jumpOnThirdPersonEnabled: true } || !mainPlayerLadderSystem.jumpOnThirdPersonEnabled || approach is not null && leaves) return;

        ladder.checkEventOnJump();
        var (away, upwards) = (-Ahead.OnPlane(mainPlayerController.currentNormal).Normalized, mainPlayerController.currentNormal);
        disableExternalControllerState();
        mainPlayerController.externalForce(away * leap.X + upwards * leap.Y);
        mainPlayerController.TurnRoundInAir(away);
    }

    public override void setJumpActiveForExternalForce() => LeapOff();

    public override void disableExternalControllerState()
    {
        if (behaviorCurrentlyActive) (approach, letGoAt) = (null, Time.Now);
        limbs?.LetGo();
        base.disableExternalControllerState();
    }

    /// <summary>A rung, or above the last one the rails on both sides.</summary>
    HandOverHand.Hold Hold(LimbGoal limb, float high)
    {
        var (frame, ahead) = (Frame, Ahead);
        float side = limb is LimbGoal.RightFoot or LimbGoal.RightHand ? 1 : -1;
        Vector3 upwards = frame.Up, aside = frame.Right * side;
        float rung = MathF.Round(high / ladder.rungs) * ladder.rungs;
        if (limb < LimbGoal.LeftHand)
        {
            var sole = frame.ToWorldPoint(new(side * Feet, Math.Clamp(rung, 0, ladder.height), 0));
            return new(sole + upwards * .09f - ahead * .13f, Quaternion.Look(ahead * .97f - upwards * .2f, upwards), sole + upwards * .5f + aside * .3f);
        }
        if (rung <= ladder.height + .01f)
        {
            var grip = frame.ToWorldPoint(new(side * Hands, rung, 0));
            Vector3 fingers = ahead * .5f + upwards * .86f, back = upwards * .5f - ahead * .86f;
            return new(grip - fingers * .085f + back * .025f, Quaternion.Look(fingers, back), grip - upwards * .45f + aside * .4f - ahead * .2f);
        }
        var rail = frame.ToWorldPoint(new(side * HalfBroad, high, 0));
        Vector3 round = ahead * .9f - aside * .4f, outside = aside * .9f + ahead * .4f;
        return new(rail - round * .08f + outside * .03f, Quaternion.Look(round, outside), rail - upwards * .4f + aside * .4f - ahead * .2f);
    }
}
