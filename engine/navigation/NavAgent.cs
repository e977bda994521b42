namespace Engine;

/// <summary>Plans ways over the ground for a character: it tells where to go next, and whoever owns the character goes there.</summary>
/// <remarks>An agent is where its object is, and works out from there what it is asked for.</remarks>
public sealed partial class NavAgent : Behaviour
{
    /// <summary>This near to a corner, the way to the next one is taken as soon as it is free, or at once.</summary>
    const float CornerReach = 1, CornerTouch = .1f;

    /// <summary>Seconds in which an agent slows down where its path ends.</summary>
    const float BrakingTime = .1f;

    /// <summary>Seconds between two new paths for an agent that was pushed away from its own.</summary>
    const float Patience = .2f;

    const float TurningSpeed = 360;

    /// <summary>It keeps to the ground for bodies of this size.</summary>
    public float Radius = .4f;
    public float Speed = 3.5f;
    public float StoppingDistance;
    public int AreaMask = NavMesh.AllAreas;

    /// <summary>Lets the agent itself move and turn its object, without physics.</summary>
    public bool MovesObject;

    /// <summary>The corner that the agent heads for.</summary>
    int next;
    Vector3 destination, followedFrom;
    float plannedAt;
    NavCrossing crossing;

    [RunTime] public bool IsStopped { get; set; }

    /// <summary>Setting it finds a path at once; for a goal that moves, set it as often as you like.</summary>
    [RunTime]
    public Vector3 Destination
    {
        get => destination;
        set
        {
            destination = value;
            Plan();
        }
    }

    public NavMap Map => NavMesh.MapFor(Radius);

    public NavPath Path { get; } = new();

    /// <summary>The jump, drop or ladder that the agent has come to; null on plain ground.</summary>
    public NavCrossing Crossing
    {
        get
        {
            Follow();
            return crossing;
        }
    }

    public Vector3 CrossingStart { get; private set; }
    public Vector3 CrossingEnd { get; private set; }

    /// <summary>Along the path; 0 without one.</summary>
    public float RemainingDistance
    {
        get
        {
            Follow();
            return Path.Count == 0 ? 0 : Vector3.Distance(Transform.Position, Path[next]) + Path.LengthFrom(next);
        }
    }

    /// <summary>Which way to go and how fast, along the level; zero when there is nowhere to go.</summary>
    public Vector3 DesiredVelocity
    {
        get
        {
            float left = RemainingDistance;
            if (IsStopped || left <= StoppingDistance || !ActiveAndEnabled) return default;
            return GoRoundOthers((Path[next] - Transform.Position).WithY(0).Normalized * Math.Min(Speed, left / BrakingTime));
        }
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    protected override void OnFrame()
    {
        if (!MovesObject) return;

        var velocity = DesiredVelocity;
        if (velocity == default) return;

        var position = Transform.Position;
        if (crossing is not null) position = Vector3.MoveTowards(position, CrossingEnd, Speed * Time.FrameTime);
        else if (Map.Sample(position + velocity * Time.FrameTime, NavMap.Reach, AreaMask, out var ground)) position = ground.Position;
        Transform.SetPose(position, Quaternion.RotateTowards(Transform.Rotation, Quaternion.Look(velocity), TurningSpeed * Time.FrameTime));
    }

    /// <summary>Finds a path without following it; false if there is none.</summary>
    public bool FindPath(Vector3 to, NavPath path) => Map.FindPath(crossing is null ? Transform.Position : CrossingEnd, to, AreaMask, path);

    /// <summary>Forgets where to go.</summary>
    public void ResetPath()
    {
        Path.Clear();
        crossing = null;
    }

    /// <summary>Places the object, and goes on from there.</summary>
    public void Warp(Vector3 position)
    {
        if (Transform.Position != position) Transform.Position = position;
        crossing = null;
        if (Path.Count > 0) Plan();
    }

    /// <summary>Tells that the character has arrived at the other end, or has given up; nothing happens on plain ground.</summary>
    public void LeaveCrossing()
    {
        if (crossing is null) return;

        crossing = null;
        next = Math.Min(next + 1, Path.Count - 1);
    }

    void Plan()
    {
        FindPath(destination, Path);
        plannedAt = Time.Now;
        followedFrom = new(float.NaN);
        // Whoever is on a crossing has to arrive first.
        next = crossing is null ? Math.Min(1, Path.Count - 1) : 0;
    }

    /// <summary>Finds out how far along the path the object has come.</summary>
    void Follow()
    {
        var position = Transform.Position;
        if (Path.Count == 0 || position == followedFrom) return;

        followedFrom = position;
        if (crossing is not null)
        {
            if (!IsNear(CrossingEnd, Map.Settings.Radius)) return;
            LeaveCrossing();
        }
        while (next < Path.Count - 1)
        {
            if (Path.CrossingFrom(next) is { } ahead)
            {
                if (!IsNear(Path[next], Map.Settings.Radius)) break;
                crossing = ahead;
                (CrossingStart, CrossingEnd) = (Path[next], Path[next + 1]);
                next++;
                return;
            }
            if (!IsNear(Path[next], CornerTouch) && !(IsNear(Path[next], CornerReach) && IsFree(Path[next + 1]))) break;
            next++;
        }
        if (Time.Now > plannedAt + Patience && !IsFree(Path[next])) Plan();
    }

    bool IsNear(Vector3 corner, float distance)
    {
        var way = corner - Transform.Position;
        return way.WithY(0).LengthSquared() <= distance * distance && Math.Abs(way.Y) <= Map.Settings.Height;
    }

    /// <summary>Whether the straight way over the ground leads to a corner.</summary>
    bool IsFree(Vector3 corner)
    {
        Map.Raycast(Transform.Position, corner, AreaMask, out var end);
        return Vector3.DistanceSquared(end.Position, corner) < .01f;
    }
}
