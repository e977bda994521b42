namespace HollowHunt;

/// <remarks>Where it is when nobody looks, and how it gets away from where it can't go on.</remarks>
public partial class Mind
{
    /// <summary>Metres from him to where it is when it has vanished, at least.</summary>
    const float Nearest = 15;

    /// <summary>Metres from him to where it is when it has vanished, at most.</summary>
    const float Farthest = 30;

    /// <summary>Metres from its middle to its side, where he might see it still.</summary>
    const float Broad = 1.2f;

    const int Tries = 48;

    /// <summary>Metres behind it that have to be free.</summary>
    const float Behind = .5f;

    /// <summary>Seconds after which it gives up a way that is blocked.</summary>
    const float Blocked = 10;

    /// <summary>Metres within which it has got nowhere.</summary>
    const float Nowhere = 1;

    /// <summary>Metres to him within which it may stand and wait.</summary>
    const float Beside = 5;

    /// <summary>Seconds between two looks for another place to come from.</summary>
    const float LooksForWay = 1;

    /// <summary>Metres ahead by which it is helped over what its feet were caught in.</summary>
    const float Step = .25f;

    /// <summary>Metres up by which it is helped over what its feet were caught in.</summary>
    const float Lift = .06f;

    /// <summary>The share of its pace below which its body holds it back.</summary>
    const float Held = .1f;
    readonly NavPath way = new();

    /// <summary>Metres around one of them in which no other finds room, those by which one stands on another's head, and metres a second there.</summary>
    const float Shoulders = 1;
    static readonly Vector2 heads = new(.7f, 2.3f);
    const float Slides = 2.4f;

    Vector3 stood;
    float looksForWay;

    /// <summary>Another of them stands there.</summary>
    bool IsTaken(Vector3 place) =>
        SpawnManager.Instance.monstersSpawned.Exists(other => other != null && other.Transform != Transform
            && Vector3.Distance(other.Transform.Position, place) < Shoulders);

    /// <summary>Nobody stays on another's head, however he has come there.</summary>
    void SlideOff()
    {
        foreach (var other in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            if (other == null || other.Transform == Transform) continue;

            var way = Transform.Position - other.Transform.Position;
            if (way.Y < heads.X || way.Y > heads.Y || way.WithY(0).Length() > Shoulders / 2) continue;

            var aside = way.WithY(0).Length() > .01f ? way.WithY(0).Normalized : Transform.Right;
            Transform.Position += aside * (Slides * Time.FrameTime);
        }
    }

    /// <summary>A machine stands between them, and no way that it knows leads round that.</summary>
    bool IsShutOff => !IsClearTo(Player, 1 << GameLayers.Vehicles);

    /// <summary>Whatever stands in its way, a machine or a door, no hunt waits for that.</summary>
    void GetOn()
    {
        // a door on its rope holds it by right
        bool goes = IsSentOut && Player != null && (Distance > Beside || IsShutOff) && Now.Pace > Pursuit.OnTheSpot && Share > Held;
        if (!goes || Vector3.Distance(Transform.Position, stood) > Nowhere) (stood, looksForWay) = (Transform.Position, Time.Now + Blocked);
        if (Time.Now < looksForWay) return;

        looksForWay = Time.Now + LooksForWay;
        // before his eyes it only gets over whatever its feet were caught in
        if (!Vanish() && Get<Pursuit>().IsGoing && NavMesh.FindPath(Transform.Position, Player.Transform.Position, NavMesh.AllAreas, way)
            && way.Corners.Length > 1)
            Transform.Position += (way.Corners[1] - Transform.Position).WithY(0).Normalized * Step + new Vector3(0, Lift, 0);
    }

    /// <summary>Goes backwards, where there is room.</summary>
    public void StepBack(Vector3 away, float speed)
    {
        if (!NavMesh.Raycast(Transform.Position, Transform.Position + away.Normalized * Behind, NavMesh.AllAreas, out _)
            && NavMesh.Sample(Transform.Position + away.Normalized * (speed * Time.FrameTime), Behind, NavMesh.AllAreas, out var ground))
            Transform.Position = ground.Position;
    }

    /// <summary>Where he sees neither how it goes nor how it comes, it is somewhere else.</summary>
    /// <returns>Whether it is.</returns>
    public bool Vanish()
    {
        if (!IsHiddenFromHim(Transform.Position) || Elsewhere() is not { } place) return false;

        Senses.placeAIOnNewPosition(place);
        return true;
    }

    /// <summary>It is there, or somewhere else if he would see it come.</summary>
    public void TurnUpAt(Vector3 place) => Senses.placeAIOnNewPosition(IsBehindSomething(place) ? place : Elsewhere() ?? place);

    /// <summary>A room out of his sight, neither near nor far.</summary>
    public Vector3? Elsewhere()
    {
        var him = Player.Transform.Position;
        var rooms = SpawnManager.Instance?.patrol?.patrolList[0].wayPoints ?? [];
        for (int i = 0; i < Tries && rooms.Count > 0; i++)
        {
            var room = Chance.Pick(rooms).Position;
            if (Vector3.Distance(room, him) is > Nearest and < Farthest && IsBehindSomething(room) && !IsTaken(room)
                && NavMesh.FindPath(room, him, NavMesh.AllAreas, way)) return room;
        }
        return null;
    }

    /// <summary>The whole of it, wherever he looks.</summary>
    public bool IsBehindSomething(Vector3 place)
    {
        var him = Player.Transform.Position;
        var aside = Vector3.Cross(Vector3.UnitY, (place - him).Normalized) * Broad;
        return IsHidden(place) && IsHidden(place + aside) && IsHidden(place - aside);

        bool IsHidden(Vector3 there) => Physics.Line(him + eyes, there + breast, GameLayers.Opaque, triggers: false);
    }

    /// <summary>And neither side of it either, nor who goes behind it.</summary>
    bool IsHiddenFromHim(Vector3 place)
    {
        var aside = Player.Transform.Right * Broad;
        return !WouldBeSeen(place) && !WouldBeSeen(place + aside) && !WouldBeSeen(place - aside)
            && Get<Guise>()?.bodies.Exists(one => WouldBeSeen(one.Transform.Position)) != true;
    }
}
