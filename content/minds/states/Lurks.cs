namespace HollowHunt;

/// <summary>Now and then it stands with its back to a wall, and only its eyes move.</summary>
public sealed class Lurks : MindState
{
    /// <summary>Seconds from one time at which it stands at a wall to the next.</summary>
    static readonly Vector2 again = new(8, 18);

    /// <summary>Seconds for which it stands at a wall.</summary>
    static readonly Vector2 stands = new(2.5f, 4.5f);

    const float Tries = 8;

    /// <summary>Metres to the wall at most.</summary>
    const float Near = 4;

    /// <summary>Metres into the room that have to be free before it, as it wants something to look at.</summary>
    const float Room = 3.5f;

    /// <summary>Metres from its back to the wall at most.</summary>
    const float Behind = .7f;

    /// <summary>Metres from its middle to a shoulder, behind which there has to be a wall too: no post will do.</summary>
    const float Shoulder = .3f;

    /// <summary>Metres from its place from which on it goes backwards.</summary>
    const float There = .9f;

    /// <summary>Metres that are left to its place when it leans there.</summary>
    const float Touches = .06f;

    /// <summary>Metres a second at which it goes backwards.</summary>
    const float Backwards = .7f;

    /// <summary>Metres from the player: elsewhere nobody would see it.</summary>
    const float Seen = 24;

    /// <summary>Degrees from the wall at which it stands straight.</summary>
    const float Straight = 12;

    /// <summary>Seconds after which it looks for a wall again.</summary>
    const float Looks = .5f;

    /// <summary>No loom and no railing will do either.</summary>
    static readonly Vector3 breast = new(0, 1.2f, 0), knee = new(0, .4f, 0), crown = new(0, 1.85f, 0);

    Vector3 place, away;
    float next, until;
    bool straight;

    public override bool IsPlay => true;
    public override bool IsDue => Time.Now < until;
    public override float Pace => .5f;
    public override bool IsStill => straight;

    public override void Forget() => until = 0;

    public override void Notice()
    {
        if (!MayLurk(mind)) return;
        if (next == 0) next = Time.Now + Chance.Range(again);
        if (Time.Now < next || mind.Distance > Seen || senses.isOnSpotted() || legs.currentMovementDirection == default) return;

        next = Time.Now + Looks;
        if (WallNear(Here, out place, out away)) until = Time.Now + Tries;
    }

    /// <summary>Whoever did that while the hunt begins would find nobody.</summary>
    public static bool MayLurk(Mind mind) => mind.Temper.Lurks && mind.IsSentOut && mind.Awake == 1;

    /// <summary>Where one stands with his back to it and looks into the room.</summary>
    public static bool WallNear(Vector3 spot, out Vector3 place, out Vector3 away)
    {
        (place, away) = (spot, default);
        if (!NavMesh.NearestEdge(spot, NavMesh.AllAreas, out var edge) || edge.Distance > Near) return false;

        (place, away) = (edge.Position, edge.Normal);
        var (chest, shoulder) = (place + breast, Vector3.Cross(Vector3.UnitY, away) * Shoulder);
        return IsBuilt(chest, -away, Behind) && IsBuilt(chest + shoulder, -away, Behind) && IsBuilt(chest - shoulder, -away, Behind)
            && IsBuilt(place + knee, -away, Behind) && IsBuilt(place + crown, -away, Behind) && !IsBuilt(chest, away, Room);
    }

    static bool IsBuilt(Vector3 from, Vector3 way, float within) => Physics.Ray(from, way, within, GameLayers.Built, triggers: false);

    public override void Begin()
    {
        straight = false;
        mind.TakeOver();
        errand.GoTo(place);
    }

    public override void GoOn()
    {
        if (straight || errand.IsOnItsWay) return;
        if (Vector3.Distance(Here, place) > There)
        {
            Forget();
            return;
        }

        (legs as Striding)?.Face(away);
        if (Vector3.Angle(mind.Transform.Forward, away) > Straight) return;

        var stand = place.WithY(Here.Y);
        mind.Transform.Position = Vector3.MoveTowards(Here, stand, Backwards * Time.FrameTime);
        if (Vector3.Distance(Here, stand) > Touches) return;

        straight = true;
        until = Time.Now + Chance.Range(stands);
    }

    public override void End()
    {
        next = Time.Now + Chance.Range(again);
        mind.LetGo();
    }
}
