namespace HollowHunt;

/// <summary>
/// Stands and looks at him before it comes: when it first finds him, when he turns up close by or runs straight at it, and when it is seen after a
/// long quiet. It looks on as well while another has him.
/// </summary>
/// <remarks>Until it knows him its touch harms nobody, wherever somebody runs into it.</remarks>
public sealed class Stares : MindState
{
    /// <summary>Seconds for which it looks at him once in a hunt, when it has found him, half asleep.</summary>
    const float AtFirst = 4;

    /// <summary>Seconds for which it looks at him once in a hunt, when it has found him, awake.</summary>
    const float Later = 2;

    /// <summary>Seconds for which it is rigid before somebody who turns up close by.</summary>
    const float Rigid = .3f;

    /// <summary>Metres within which somebody turns up close by.</summary>
    const float Near = 8;

    /// <summary>Seconds that it takes later to know him, half asleep.</summary>
    const float Drowsy = 5;

    /// <summary>Seconds that it takes later to know him, awake: nobody dies of a corner behind which somebody stood.</summary>
    const float Recognizes = 1.5f;

    /// <summary>The share of either that it takes, by lot.</summary>
    static readonly Vector2 takes = new(.75f, 1.4f);

    /// <summary>Seconds for which it is taken aback by whoever runs at it.</summary>
    const float Baffled = 2.4f;

    /// <summary>Seconds until it can be taken aback again.</summary>
    const float BaffledAgain = 8;

    /// <summary>Metres within which whoever runs at it takes it aback.</summary>
    const float Ahead = 9;

    /// <summary>Metres a second at which he has to run at it for that.</summary>
    const float AtIt = 3.5f;

    /// <summary>Seconds after which it comes when he looks away, half asleep.</summary>
    const float Hesitates = 2;

    /// <summary>Seconds after which it comes when he looks away, awake.</summary>
    const float Unseen = .5f;

    /// <summary>How quickly its head comes round.</summary>
    const float Snaps = 26;

    /// <summary>Seconds after which nothing moves any more of one who lurks, but his eyes.</summary>
    const float Settles = .6f;

    headTrack head;
    float since, until, seenAt, knowsFrom, usualTurn, nextBaffled;
    bool hasFound, sees, looksOn;

    bool IsLookedAt => !mind.IsSentOut || Time.Now < seenAt + float.Lerp(Hesitates, Unseen, mind.Awake);

    public override bool IsPlay => true;
    public override bool IsDue => Time.Now < until && IsLookedAt
        || sees && (!hasFound && Time.Now < knowsFrom || looksOn);
    public override float Pace => Pursuit.OnTheSpot;
    public override bool IsHushed => true;
    public override bool IsStill => Temper.Lurks && Time.Now > since + Settles;

    /// <param name="steadfast">Whether he looks at it or not.</param>
    public void For(float seconds, bool steadfast = false)
    {
        until = Time.Now + seconds;
        if (steadfast) seenAt = until;
    }

    public override void Notice()
    {
        bool saw = sees;
        if (Time.Now > until || mind.IsSeen) seenAt = MathF.Max(seenAt, Time.Now);
        sees = senses.isOnSpotted();
        if (sees && !saw && senses.getDistanceToTarget() < Near) For(Rigid);
        if (IsRunInto)
        {
            For(Baffled);
            nextBaffled = until + BaffledAgain;
        }

        if (!mind.IsHunting) hasFound = false;
        // by its nose or its ear it knows him already
        else if (mind.Now is Tracks or Asks) hasFound = true;
        mind.Mercy.Pass();
        // where there is no half minute before a hunt, it knows him from the first
        if (mind.Hunt == null) knowsFrom = 0;
        else if (!sees || !mind.IsHunting) knowsFrom = Time.Now + Looks;
        else if (!saw) knowsFrom = Time.Now + Looks * Chance.Range(takes);
        else if (Time.Now >= knowsFrom) hasFound = true;
        knowsFrom = MathF.Max(knowsFrom, until);
        looksOn = Seizes.HolderOf(mind.Player) is { } holder && holder != mind;
        mind.Mercy.Judge(Time.Now >= knowsFrom && !looksOn);
    }

    /// <summary>With open eyes, while it comes itself.</summary>
    bool IsRunInto => sees && mind.IsSentOut && Time.Now > nextBaffled && mind.Distance < Ahead && mind.IsSeen
        && Vector3.Dot(mind.Player.Get<Body>().Velocity, (Here - mind.Player.Transform.Position).Normalized) > AtIt;

    /// <summary>Seconds that it takes to know him.</summary>
    float Looks => hasFound ? float.Lerp(Drowsy, Recognizes, mind.Awake)
        : mind.Mercy.IsDazed && mind.Distance < Near ? Recognizes : float.Lerp(AtFirst, Later, mind.Awake);

    public override void Forget() => until = 0;

    public override void Begin()
    {
        since = Time.Now;
        head ??= mind.Get<headTrack>();
        (usualTurn, head.rotationSpeed) = (head.rotationSpeed, Snaps);
        if (!sees) legs.removeTarget();
    }

    public override void GoOn()
    {
        if (sees || mind.Player == null) return;

        var towards = mind.Player.Transform.Position - Here;
        (legs as Striding)?.Face(towards.WithY(0));
        senses.lookAtDirection(towards);
    }

    public override void End() => head.rotationSpeed = usualTurn;
}
