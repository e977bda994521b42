namespace Qorvel;

/// <summary>Lifting what is carried in both hands, and setting it down: the body bends as low as the hands have to go.</summary>
public partial class grabObjects
{
    /// <summary>The part of a lift until the hands are on the thing, and the part after which he may go on.</summary>
    const float Reaching = .35f, GoesOn = .75f;
    /// <summary>Of the way down: until then its place moves with him.</summary>
    const float Settled = .4f;
    /// <summary>Metres between the feet and what is set down, and how far below them it still is.</summary>
    const float BeforeFeet = .2f, OverEdge = .1f;
    /// <summary>Metres from his middle to the near side of what he can take up, and metres a second on the way there.</summary>
    const float ArmsAhead = .6f, StepsAt = 1.5f;
    const float StraightensIn = .3f, TurnsTo = 600;

    /// <summary>Seconds from the press until a thing is up: one that weighs nothing, and the heaviest that he can lift.</summary>
    public float lightestLift = .38f, heaviestLift = .96f;

    /// <summary>Metres by which a load is drawn in before a throw, and by which the arms push it then, upwards and ahead.</summary>
    static readonly Vector3 drawnIn = new(0, -.14f, -.06f), pushed = new(0, .26f, .34f);
    /// <summary>The part of a swing in which the load is still drawn in.</summary>
    const float Gathers = .3f;

    bool lifting, lowering, isSettingDown;
    float drawn;
    /// <summary>How far the hands are on their way to the thing, and the thing on its way up.</summary>
    float reached, risen;
    float lowHands, burden;
    /// <summary>Where it lies or shall lie, on what carries its carrier.</summary>
    Vector3 restPlace;
    Quaternion restTurn;

    /// <summary>Of what he can lift at most.</summary>
    float Heaviness => objectHeldRigidbody == null ? 0 : Math.Clamp(objectHeldRigidbody.Mass / (strengthAmount > 0 ? strengthAmount : 40), 0, 1);
    float LiftSeconds => Maths.Lerp(lightestLift, heaviestLift, Heaviness * Heaviness);
    bool TakesBothHands => carryingPhysicalObject && IsHuman && !isFirstPersonActive() && currentGrabPhysicalObjectSystem is { useMeleeAttackSystem: false }
        && !currentGrabPhysicalObjectSystem.keepGrabbedObjectState;

    void BeginLift(Vector3 place, Quaternion turn)
    {
        lifting = true;
        lowering = isSettingDown = false;
        reached = risen = 0;
        RestAt(place, turn);
        currentPhysicalObjectGrabbed.Transform.SetPose(place, turn);
        playerControllerManager.Claims.Take(this, Claim.Steering);
    }

    void EndLift()
    {
        if (!lifting) return;

        lifting = false;
        playerControllerManager.Claims.GiveBack(this, Claim.Steering);
    }

    /// <summary>What is on its way up goes down again, and the other way round; what the hands haven't reached stays where it is.</summary>
    void TurnLiftRound()
    {
        if (reached < 1) DropInAnyCase();
        else lowering = !lowering;
    }

    /// <summary>Somebody needs his hands for something else.</summary>
    /// <returns>Whether there is a load that he now sets down.</returns>
    public bool setDownLoad()
    {
        if (!TakesBothHands || !grabbed && !lifting) return false;

        if (!lifting) SetDown();
        else if (!lowering) TurnLiftRound();
        return true;
    }

    /// <summary>Bends and puts it before his feet, or on whatever is there.</summary>
    void SetDown()
    {
        lifting = lowering = isSettingDown = true;
        reached = risen = 1;
        FindPlace();
        playerControllerManager.Claims.Take(this, Claim.Steering);
    }

    void FindPlace()
    {
        var half = currentGrabPhysicalObjectSystem.colliderScale / 2;
        var (place, turn) = HeldPose;
        var up = Transform.Up;
        float ahead = Physics.BoxCast(place, half, turn, Transform.Forward, out var wall, BeforeFeet, layer, triggers: false) ? wall.Distance : BeforeFeet;
        place += Transform.Forward * ahead;
        float deepest = Vector3.Dot(place - Transform.Position, up) + OverEdge;
        if (Physics.BoxCast(place, half, turn, -up, out var ground, deepest, layer, triggers: false))
        {
            place -= up * ground.Distance;
            if (Vector3.Angle(ground.Normal, up) < 40) turn = Quaternion.Between(up, ground.Normal) * turn;
        }
        // over an edge it falls the rest of the way
        else place -= up * (deepest - OverEdge - half.Y);
        RestAt(place, turn);
    }

    /// <summary>Where it is while he carries it.</summary>
    (Vector3 Place, Quaternion Turn) HeldPose
    {
        get
        {
            var (place, turn) = ReferencePose;
            return currentPhysicalObjectGrabbed.Transform.Parent is { } hands ? (hands.ToWorldPoint(place), hands.Rotation * turn) : (place, turn);
        }
    }

    void RestAt(Vector3 place, Quaternion turn) =>
        (restPlace, restTurn) = Transform.Parent is { } carrier ? (carrier.ToLocalPoint(place), carrier.Rotation.Inverted * turn) : (place, turn);

    void MoveLoad()
    {
        // whoever was walking goes on a little
        if (lowering && risen > Settled && isSettingDown) FindPlace();
        var (place, turn) = Transform.Parent is { } carrier ? (carrier.ToWorldPoint(restPlace), carrier.Rotation * restTurn) : (restPlace, restTurn);
        float step = Time.FrameTime / LiftSeconds;
        if (reached < 1)
        {
            reached = MathF.Min(reached + step / Reaching, 1);
            ComeNear(place);
        }
        else risen = Maths.MoveTowards(risen, lowering ? 0 : 1, step / (1 - Reaching));

        var (held, heldTurn) = HeldPose;
        float share = Maths.SmoothStep(risen);
        currentPhysicalObjectGrabbed.Transform.SetPose(Vector3.Lerp(place, held, share), Quaternion.Slerp(turn, heldTurn, share));

        if (lowering && risen <= 0)
        {
            EndLift();
            grabbed = true;
            launchObject();
        }
        else if (!lowering && risen >= GoesOn) playerControllerManager.Claims.GiveBack(this, Claim.Steering);
        if (!lowering && risen >= 1) EndLift();
    }

    /// <summary>Nobody lifts what is behind him, or farther than his arms are long.</summary>
    void ComeNear(Vector3 place)
    {
        var way = Transform.ToLocalPoint(place).WithY(0);
        float angle = MathF.Atan2(way.X, way.Z) / Maths.Radians, most = TurnsTo * Time.FrameTime;
        float far = way.Length() - currentGrabPhysicalObjectSystem.colliderScale.Length() / 3 - ArmsAhead;
        if (far > 0) Transform.Position += Transform.ToWorldDirection(way.Normalized) * MathF.Min(far, Time.FrameTime * StepsAt);
        if (way.Length() > .1f && playerCameraManager is not { fullBodyAwarenessActive: true }) Transform.Turn(Transform.Up, Math.Clamp(angle, -most, most));
    }

    /// <summary>Whoever charges a throw gathers for it.</summary>
    void Gather()
    {
        float goal = holdingLaunchInputActive && holdTimer > minTimeToIncreaseThrowForce ? .4f + .6f * Maths.Share(0, maxThrowForce, holdTimer) : 0;
        if (drawn == goal) return;

        drawn = Maths.MoveTowards(drawn, goal, Time.FrameTime / StraightensIn * 2);
        Sway(drawnIn * drawn);
    }

    void Sway(Vector3 by)
    {
        var (place, turn) = ReferencePose;
        currentPhysicalObjectGrabbed.Transform.SetLocalPose(place + by, turn);
    }

    /// <summary>The hands take it along until it flies.</summary>
    IEnumerator<Wait> Heave(float seconds)
    {
        var from = drawnIn * drawn;
        for (float passed = 0; passed < seconds && currentPhysicalObjectGrabbed != null; passed += Time.FrameTime)
        {
            float share = passed / seconds;
            Sway(share < Gathers ? Vector3.Lerp(from, drawnIn * 1.2f, share / Gathers)
                : Vector3.Lerp(drawnIn * 1.2f, pushed, MathF.Pow((share - Gathers) / (1 - Gathers), 1.6f)));
            yield return Wait.Frame;
        }
        drawn = 0;
        launchObject();
    }

    void Bend()
    {
        float low = 0, weight = 0;
        if (TakesBothHands && currentPhysicalObjectGrabbed != null)
        {
            low = (IKManager?.HowLow(Transform.ToLocalPoint(currentPhysicalObjectGrabbed.Transform.Position).Y) ?? 0) * Maths.SmoothStep(reached);
            weight = MathF.Max(Heaviness * risen, drawn * .8f);
        }
        if (low == lowHands && weight == burden) return;

        lowHands = low > lowHands ? low : MathF.Max(low, lowHands - Time.FrameTime / StraightensIn);
        burden = Maths.MoveTowards(burden, weight, Time.FrameTime / StraightensIn);
        IKManager?.BendForLoad(lowHands, burden);
    }
}
