namespace HollowHunt;

/// <summary>Now and then, where a way opens before it, it stands there for a moment, and nothing of it moves.</summary>
public class Lingering : Behaviour
{
    /// <summary>Seconds from one time to the next, and for which it stands.</summary>
    static readonly Vector2 again = new(8, 15), stands = new(1, 2.5f);

    /// <summary>Seconds after which it has come to rest.</summary>
    const float Settles = .5f;

    /// <summary>Metres from its goal: there it has something to do.</summary>
    const float Busy = 5;

    /// <summary>Metres to the posts of a door, at most, on both sides.</summary>
    const float Narrow = 1;

    /// <summary>Degrees by which it has turned at the end of a corridor, and how many are left when it looks along the next.</summary>
    const float Turned = 50, Straight = 22;

    /// <summary>Seconds for which a turn counts, and after which it looks again whether it is in a door.</summary>
    const float Remembers = .5f, Looks = .1f;

    findObjectivesSystem mind;
    AINavMesh legs;
    Vector3 lately;
    bool turns;
    float next, since, until, nextLook;

    /// <summary>It has come to rest: now only its eyes move.</summary>
    public bool IsStill => Time.Now < until && Time.Now > since + Settles;

    /// <summary>How fast it is to go, or null while it does whatever it likes.</summary>
    public float? Pace => Time.Now < until ? Pursuit.OnTheSpot : null;

    protected override void OnStart()
    {
        (mind, legs) = (Get<findObjectivesSystem>(), Get<AINavMesh>());
        next = Time.Now + Chance.Range(again);
    }

    protected override void OnFrame()
    {
        if (mind.isOnSpotted()) until = 0;
        if (Time.Now < next || mind.isAIPaused() || mind.isOnSpotted() || legs.currentMovementDirection == default
            || legs.agent.RemainingDistance < Busy) return;

        if (!IsRoundCorner() && (Time.Now < nextLook || !IsInDoorway())) return;

        since = Time.Now;
        until = since + Chance.Range(stands);
        next = until + Chance.Range(again);
    }

    bool IsRoundCorner()
    {
        lately = Vector3.Blend(lately, Transform.Forward, Time.FrameTime / Remembers);
        float left = lately == default ? 0 : Vector3.Angle(lately, Transform.Forward);
        bool ends = turns && left < Straight;
        turns = left > Turned || turns && !ends;
        return ends;
    }

    bool IsInDoorway()
    {
        nextLook = Time.Now + Looks;
        var breast = Transform.Position + Vector3.UnitY * 1.2f;
        return Physics.Ray(breast, Transform.Right, Narrow, GameLayers.Built, triggers: false)
            && Physics.Ray(breast, -Transform.Right, Narrow, GameLayers.Built, triggers: false);
    }
}
