namespace HollowHunt;

/// <summary>
/// Stands and looks at him before it comes: when it first finds him, when he turns up close by or runs straight at it, and when it is seen after a
/// long quiet. It looks on as well while another has him.
/// </summary>
/// <remarks>Until it knows him its touch harms nobody, wherever somebody runs into it.</remarks>
public sealed class Stares : MindState
{
    /// <summary>Seconds: once in a hunt, when it has found him, half asleep and awake; and rigid, before somebody who is so many metres away.</summary>
    const float AtFirst = 4, Later = 2, Rigid = .3f, Near = 8;

    /// <summary>Seconds that it takes later to know him, half asleep and awake: nobody dies of a corner behind which somebody stood.</summary>
    const float Drowsy = 5, Recognizes = 1.5f;

    /// <summary>The share of either that it takes, by lot.</summary>
    static readonly Vector2 takes = new(.75f, 1.4f);

    /// <summary>Seconds of a hunt in which it only plays with whoever it reaches, and in which it spares whoever hasn't stirred.</summary>
    /// <remarks>One that hunts alone, and soon has enough of him, spares him for longer.</remarks>
    const float Dazed = 36, Spares = 31, SparesAlone = 43;
    const int Soon = 2;

    /// <summary>Seconds for which one that he has provoked is in earnest all the same.</summary>
    const float Furious = 9;

    /// <summary>Seconds for which it is taken aback by whoever runs at it, and until that happens again; its distance, and his speed.</summary>
    const float Baffled = 2.4f, BaffledAgain = 8, Ahead = 9, AtIt = 3.5f;

    /// <summary>Seconds after which it comes when he looks away, half asleep and awake.</summary>
    const float Hesitates = 2, Unseen = .5f;

    /// <summary>Metres within which it may touch him.</summary>
    const float Beside = 1.5f;

    /// <summary>How quickly its head comes round.</summary>
    const float Snaps = 26;

    /// <summary>Seconds after which nothing moves any more of one who lurks, but his eyes.</summary>
    const float Settles = .6f;

    headTrack head;
    float since, until, seenAt, knowsFrom, sentFor, usualTurn, nextBaffled, furious;
    bool hasFound, sees, looksOn;

    /// <summary>It knows him, and nothing keeps it from him any more.</summary>
    public bool MayKill { get; private set; }

    public bool IsDazed => mind.Hunt != null && (sentFor < Dazed && Time.Now > furious || sentFor < SparesFor && !mind.HasStirred);

    float SparesFor => mind.IsAlone && Temper.Bears <= Soon ? SparesAlone : Spares;

    /// <summary>It has come to him once, and knows where he is.</summary>
    public bool HasPlayed { get; set; }

    /// <summary>He has done what he shouldn't.</summary>
    public void Wake() => furious = Time.Now + Furious;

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
        if (mind.IsSentOut) sentFor += Time.FrameTime;
        // where there is no half minute before a hunt, it knows him from the first
        if (mind.Hunt == null) knowsFrom = 0;
        else if (!sees || !mind.IsHunting) knowsFrom = Time.Now + Looks;
        else if (!saw) knowsFrom = Time.Now + Looks * Chance.Range(takes);
        else if (Time.Now >= knowsFrom) hasFound = true;
        knowsFrom = MathF.Max(knowsFrom, until);
        looksOn = Seizes.HolderOf(mind.Player) is { } holder && holder != mind;
        bool kills = mind.IsHunting && Time.Now >= knowsFrom && !IsDazed && !looksOn
            && !mind.Withholds && mind.Blackout is not { IsOn: true } && mind.Now is not Tails and not Scatters and not Teases and not Rears
            && mind.State<Seizes>() is not { IsDue: true, HasLooked: false };
        // it may lay a hand on him first
        mind.SceneObject.Tag = kills && (MayKill || mind.Hunt == null) ? Passers.Hunter : Passers.Wanderer;
        MayKill = kills;
        // two who have come to rest side by side wouldn't feel that its touch kills now
        if (kills && mind.Distance < Beside) mind.Get<Body>()?.WakeUp();
    }

    /// <summary>With open eyes, while it comes itself.</summary>
    bool IsRunInto => sees && mind.IsSentOut && Time.Now > nextBaffled && mind.Distance < Ahead && mind.IsSeen
        && Vector3.Dot(mind.Player.Get<Body>().Velocity, (Here - mind.Player.Transform.Position).Normalized) > AtIt;

    /// <summary>Seconds that it takes to know him.</summary>
    float Looks => hasFound ? float.Lerp(Drowsy, Recognizes, mind.Awake)
        : IsDazed && mind.Distance < Near ? Recognizes : float.Lerp(AtFirst, Later, mind.Awake);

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
