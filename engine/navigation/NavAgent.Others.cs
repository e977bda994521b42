namespace Engine;

// Agents go round each other. Of two that meet, the older one goes its way, and the younger one gives way, back through a door if need be.
partial class NavAgent
{
    /// <summary>Metres that an agent looks ahead.</summary>
    const float Foresight = 1.6f;

    /// <summary>Seconds that an agent waits for those who stand in its way, and seconds for which it then pushes on.</summary>
    const float Courtesy = .5f, Push = 1;

    static readonly List<NavAgent> all = [];

    /// <summary>From the straight way, in degrees.</summary>
    static readonly float[] turns = [0, 25, -25, 50, -50, 80, -80, 110, -110, 145, -145, 180];

    /// <summary>Where it went last, and when.</summary>
    Vector3 heading;
    int headedAt = -1;
    float waited, pushesUntil;

    Vector3 GoRoundOthers(Vector3 wish)
    {
        if (headedAt == Time.FrameCount) return heading * wish.Length();

        Span<(Vector3 Place, Vector3 Way)> near = stackalloc (Vector3, Vector3)[8];
        int count = FindOthers(near);
        var ahead = wish.Normalized;
        heading = count == 0 ? ahead : ChooseWay(ahead, near[..count]);
        headedAt = Time.FrameCount;
        waited = heading == default ? waited + Time.FrameTime : 0;
        if (waited > Courtesy) pushesUntil = Time.Now + Push;
        return heading * wish.Length();
    }

    /// <summary>For a body that is led by somebody else: tells the others where it is going, in every frame.</summary>
    public void Announce(Vector3 way) => (heading, headedAt) = (way.Length() < .1f ? default : way.WithY(0).Normalized, Time.FrameCount);

    /// <summary>Where an agent that only stands there should step, with length 1, because another one wants to pass; else zero.</summary>
    public Vector3 GiveWay()
    {
        Span<(Vector3 Place, Vector3 Way)> near = stackalloc (Vector3, Vector3)[8];
        int count = FindOthers(near, passing: true);
        float least = count == 0 ? 0 : Crowding(default, near[..count]);
        if (least < .4f) return default;

        Vector3 best = default;
        foreach (float turn in turns)
        {
            var way = Quaternion.About(Vector3.UnitY, turn) * Vector3.UnitZ;
            float cost = Crowding(way * Foresight, near[..count]);
            if (cost < least && !Map.Raycast(Transform.Position, Transform.Position + way * Foresight / 2, AreaMask, out _)) (best, least) = (way, cost);
        }
        return best;
    }

    /// <summary>Lists those who are near and won't give way: whoever stands, and whoever was here first.</summary>
    /// <param name="passing">Only those who are on their way, all of them.</param>
    int FindOthers(Span<(Vector3, Vector3)> near, bool passing = false)
    {
        int count = 0;
        if (Time.Now < pushesUntil && !passing) return 0;

        float reach = Foresight * 2, radius = Map.Settings.Radius;
        var position = Transform.Position;
        foreach (var other in all)
        {
            if (ReferenceEquals(other, this)) continue;

            var place = other.Transform.Position - position;
            if (place.X * place.X + place.Z * place.Z > reach * reach || Math.Abs(place.Y) > Map.Settings.Height) continue;

            // whoever stands at the goal may be the goal
            bool goes = other.headedAt >= Time.FrameCount - 1 && other.heading != default;
            if (passing ? !goes : goes && Id < other.Id || Vector3.DistanceSquared(other.Transform.Position, destination) < radius * radius) continue;

            near[count++] = (place.WithY(0), goes ? other.heading * Foresight : default);
            if (count == near.Length) break;
        }
        return count;
    }

    Vector3 ChooseWay(Vector3 ahead, ReadOnlySpan<(Vector3 Place, Vector3 Way)> near)
    {
        Vector3 best = default;
        float least = .5f + Crowding(default, near);
        foreach (float turn in turns)
        {
            var way = turn == 0 ? ahead : Quaternion.About(Vector3.UnitY, turn) * ahead;
            // a little for every change of mind, or it would sway
            float cost = (1 - Vector3.Dot(way, ahead)) * .5f + (1 - Vector3.Dot(way, heading)) * .1f + Crowding(way * Foresight, near);
            if (cost >= least || turn != 0 && Map.Raycast(Transform.Position, Transform.Position + way * Foresight / 2, AreaMask, out _)) continue;

            (best, least) = (way, cost);
        }
        return best;
    }

    /// <summary>How much a way leads into others, who go on as they do now; 0 where it is free.</summary>
    float Crowding(Vector3 way, ReadOnlySpan<(Vector3 Place, Vector3 Way)> near)
    {
        float crowding = 0, room = Map.Settings.Radius * 2;
        foreach (var (place, theirWay) in near)
        {
            var approach = theirWay - way;
            float squared = approach.LengthSquared();
            float when = squared < 1e-6f ? 0 : Math.Clamp(-Vector3.Dot(place, approach) / squared, 0, 1);
            float distance = (place + approach * when).Length();
            // Who stands can be gone round later, even beyond a door.
            if (distance < room) crowding += (1 - distance / room) * (theirWay == default ? 4 * (1 - when) * (1 - when) : 2 * (2 - when));
        }
        return crowding;
    }
}
