namespace HollowHunt;

/// <summary>Now and then, where a way opens before it, it stands there for a moment, and nothing of it moves.</summary>
public sealed class Lingers : MindState
{
    /// <summary>Seconds for which it stands.</summary>
    static readonly Vector2 stands = new(1, 2.5f);

    /// <summary>Seconds after which it has come to rest.</summary>
    const float Settles = .5f;

    /// <summary>Metres from its goal: there it has something to do.</summary>
    const float Busy = 5;

    /// <summary>Metres to the posts of a door, at most, on both sides.</summary>
    const float Narrow = 1;

    /// <summary>Degrees by which it has turned at the end of a corridor.</summary>
    const float Turned = 50;

    /// <summary>Degrees that are left to turn when it looks along the next corridor.</summary>
    const float Straight = 22;

    /// <summary>Seconds for which a turn counts.</summary>
    const float Remembers = .5f;

    /// <summary>Seconds after which it looks again whether it is in a door.</summary>
    const float Looks = .1f;

    Vector3 lately;
    bool turns;
    float next, since, until, nextLook;

    public override bool IsStill => Time.Now > since + Settles;

    public override bool IsPlay => true;
    public override bool IsDue => Time.Now < until;
    public override float Pace => Pursuit.OnTheSpot;

    public override void Forget() => until = 0;

    public void For(float seconds)
    {
        since = Time.Now;
        until = since + seconds;
    }

    public override void Notice()
    {
        if (next == 0) next = Time.Now + Chance.Range(Temper.Lingers);
        if (Time.Now < next || senses.isOnSpotted() || legs.currentMovementDirection == default || legs.agent.RemainingDistance < Busy
            || !IsRoundCorner() && !IsInDoorway()) return;

        For(Chance.Range(stands));
        next = until + Chance.Range(Temper.Lingers);
    }

    bool IsRoundCorner()
    {
        var ahead = mind.Transform.Forward;
        lately = Vector3.Blend(lately, ahead, Time.FrameTime / Remembers);
        float left = lately == default ? 0 : Vector3.Angle(lately, ahead);
        bool ends = turns && left < Straight;
        turns = left > Turned || turns && !ends;
        return ends;
    }

    bool IsInDoorway()
    {
        // too tall for one, it is glad to be through
        if (Time.Now < nextLook || Temper.Kneels > 0) return false;

        nextLook = Time.Now + Looks;
        var (breast, aside) = (Here + Vector3.UnitY * 1.2f, mind.Transform.Right);
        return Physics.Ray(breast, aside, Narrow, GameLayers.Built, triggers: false) && Physics.Ray(breast, -aside, Narrow, GameLayers.Built, triggers: false);
    }
}
