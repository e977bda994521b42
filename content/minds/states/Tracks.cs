namespace HollowHunt;

/// <summary>
/// Where it has come across its prey's way it follows that, with all his detours, and its nose on the floor. Where he crossed it himself it takes the older
/// arm.
/// </summary>
/// <remarks>It passes whoever stands beside that, and looks up only for who runs.</remarks>
public sealed class Tracks : MindState
{
    /// <summary>Metres within which it smells a mark, and how many marks its nose is ahead.</summary>
    const float Smells = 1.3f;
    const int Ahead = 4;

    /// <summary>Seconds without a new mark after which it gives the trail up, as where he has jumped down.</summary>
    const float Puzzled = 4;

    /// <summary>Seconds until it takes a trail up again.</summary>
    const float Again = 7;

    /// <summary>Marks within which he was somewhere only once, as he just went on there.</summary>
    const int Beside = 6;

    /// <summary>Marks between two times at which he was somewhere that make a detour.</summary>
    const int Detour = 12;

    /// <summary>Marks between two such times that make a ring at most.</summary>
    const int Ring = 110;

    /// <summary>Seconds for which it stands where a detour begins.</summary>
    const float Sniffs = 1.4f;

    /// <summary>Seconds for which it stands at each bend.</summary>
    const float Briefly = .45f;

    /// <summary>Seconds until it is heard to sniff again, at the least.</summary>
    const float Often = 1.6f;

    /// <summary>Seconds more where there is no bend.</summary>
    const float Seldom = 1.2f;

    /// <summary>Degrees of a bend, over so many marks.</summary>
    const float Bend = 40;
    const int Along = 3;

    /// <summary>Marks before the end of the trail up to which it minds nothing else; metres to whoever runs past it all the same, and his speed.</summary>
    const int Fresh = 9;
    const float Hears = 6, Runs = 4.5f;

    static readonly Sound sniff = new("sniffs at a trail", 3, static i => Nearby.Sniffs(i).Loud(-16).Samples);

    /// <summary>Marks from the end of the trail back to where it looks for it.</summary>
    const int Back = 50;

    /// <summary>Metres around the end of the trail in which he may hide.</summary>
    const float Ends = 3;

    Scent trail;
    /// <summary>Where it is on the trail, and the mark up to which it has been led round.</summary>
    int at = -1, passed;
    float smeltAt, next, sniffs, sniffsAgain, nose;
    bool back;
    /// <summary>Marks since he was there before.</summary>
    int since = int.MaxValue;
    /// <summary>It goes round in a ring.</summary>
    bool circles;

    /// <summary>Where its prey was some time ago: it doesn't come to where he is.</summary>
    public Vector3 Behind => trail.At(trail.Newest - Back);

    public override bool IsDue => at >= 0 && mind.IsSentOut && !mind.IsInEarnest
        && mind.Prey is { } prey && (prey.isCharacterVisibleToAI() || at < trail.Newest);
    public override float Pace => Time.Now < sniffs ? Pursuit.OnTheSpot : mind.FastestPace;

    public override void Notice()
    {
        if (!Temper.Trails || mind.Player == null) return;

        // it lies there from the beginning
        trail ??= Scent.Of(mind.Player.SceneObject);
        mind.IsBlind = mind.Now == this && (at < trail.Newest - Fresh || CrossesAhead())
            && !(mind.Distance < Hears && mind.Prey is { } prey && mind.See(prey.SceneObject).Speed > Runs);
        if (at >= 0 || !mind.IsSentOut || Time.Now < next || trail.Find(Here, Smells) is not { } mark) return;

        at = mark;
        smeltAt = Time.Now;
    }

    public override void Begin() => (smeltAt, nose) = (Time.Now, 0);

    public override void GoOn()
    {
        int last = at;
        at = Math.Max(at, trail.Oldest);
        for (int mark = Math.Min(at + Ahead, trail.Newest); mark > at; mark--)
            if (Vector3.Distance(Here, trail.At(mark)) < Smells) at = mark;
        if (LosesItselfInRing()) return;

        if (Time.Now > sniffsAgain && IsAtBend()) Sniff(Briefly);
        else if (Time.Now > sniffsAgain + Seldom) Sniff(0);
        LowerNose();
        if (at != last) smeltAt = Time.Now;
        if (Time.Now > smeltAt + Puzzled)
        {
            (at, next) = (-1, Time.Now + Again);
            return;
        }

        var goal = at + Ahead < trail.Newest ? trail.At(at + Ahead) : mind.Prey.Transform.Position;
        if (!errand.IsOnItsWay || errand.Goal != goal) errand.GoTo(goal);
        if (at == trail.Newest && !mind.Prey.isCharacterVisibleToAI()) mind.State<LooksInside>().Choose(goal, Ends);
    }

    /// <summary>It has still to be led round: he has crossed his own way once more before the end of it.</summary>
    bool CrossesAhead()
    {
        for (int mark = Math.Max(at, passed + 1); mark <= trail.Newest; mark++)
            if (trail.FindLast(trail.At(mark), Smells, mark - Detour) is { } older && mark - older < Ring) return true;
        return false;
    }

    /// <summary>Where he crossed his own way there are two of him, and the older one smells better. Whoever ran in a ring isn't at its end.</summary>
    bool LosesItselfInRing()
    {
        if (circles && at >= passed)
        {
            circles = false;
            (at, next) = (-1, Time.Now + Again);
            mind.BelieveGone();
            return true;
        }

        int last = since;
        since = trail.FindLast(Here, Smells, at - Beside) is { } older ? at - older : int.MaxValue;
        // where he turned back, or went the same way twice, it isn't led round
        if (at <= passed || since is < Detour or >= Ring || since > last - Beside) return false;

        (passed, circles) = (at, true);
        at -= since;
        Sniff(Sniffs);
        return false;
    }

    bool IsAtBend()
    {
        Vector3 here = trail.At(at), came = here - trail.At(at - Along), goes = trail.At(at + Along) - here;
        return came != default && goes != default && Vector3.Angle(came, goes) > Bend;
    }

    /// <summary>So loud that he hears where it is on his way.</summary>
    void Sniff(float seconds)
    {
        sniffs = Time.Now + seconds;
        sniffsAgain = sniffs + Often;
        mind.Announce(sniff);
    }

    /// <summary>To and fro over the floor.</summary>
    void LowerNose()
    {
        if (mind.Get<Guise>() is not { } guise || !guise.Shown.CurrentState().Is("Stand")) return;

        var beast = mind.creature.Beast;
        if (nose > beast.Sniffs.Y) back = true;
        else if (nose < beast.Sniffs.X) back = false;
        nose += back ? -Time.FrameTime : Time.FrameTime;
        guise.Play("Stand", nose / beast.Stand.Length);
    }
}
