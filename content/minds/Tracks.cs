namespace HollowHunt;

/// <summary>Where it has come across its prey's way it follows that, with all his detours. Where he crossed it himself it takes the older arm.</summary>
public sealed class Tracks : MindState
{
    /// <summary>Metres within which it smells a mark, and how many marks its nose is ahead.</summary>
    const float Smells = 1.3f;
    const int Ahead = 4;

    /// <summary>Seconds without a new mark after which it gives the trail up, as where he has jumped down, and until it takes it up again.</summary>
    const float Puzzled = 4, Again = 7;

    /// <summary>Marks from one time at which he was somewhere to the next: while he only went on there, for a detour, and the most for a ring.</summary>
    const int Beside = 6, Detour = 12, Ring = 60;

    /// <summary>Seconds for which it stands where a detour begins.</summary>
    const float Sniffs = 1.4f;

    /// <summary>Marks from the end of the trail back to where it looks for it.</summary>
    const int Back = 50;

    /// <summary>Metres around the end of the trail in which he may hide.</summary>
    const float Ends = 3;

    Scent trail;
    /// <summary>Where it is on the trail, and the mark up to which it has been led round.</summary>
    int at = -1, passed;
    float smeltAt, next, sniffs;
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
        if (at >= 0 || !mind.IsSentOut || Time.Now < next || trail.Find(Here, Smells) is not { } mark) return;

        at = mark;
        smeltAt = Time.Now;
    }

    public override void Begin() => smeltAt = Time.Now;

    public override void GoOn()
    {
        int last = at;
        at = Math.Max(at, trail.Oldest);
        for (int mark = Math.Min(at + Ahead, trail.Newest); mark > at; mark--)
            if (Vector3.Distance(Here, trail.At(mark)) < Smells) at = mark;
        if (LosesItselfInRing()) return;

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
        if (at <= passed || since < Detour || since > last - Beside) return false;

        (passed, circles) = (at, since < Ring);
        at -= since;
        sniffs = Time.Now + Sniffs;
        return false;
    }
}
