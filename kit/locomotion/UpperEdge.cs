namespace Qorvel;

/// <summary>The upper edge of a face, to hang from and to climb over.</summary>
/// <param name="Place">Where hands lie, on the face's side.</param>
/// <param name="Outwards">Away from the face, level.</param>
public readonly record struct UpperEdge(Vector3 Place, Vector3 Outwards, Vector3 Top, Transform On)
{
    /// <summary>Of whoever hangs from it, beside a grown man.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Degrees by which what lies above may slope, so that one can stand there.</summary>
    const float Steepest = 38;
    /// <summary>Metres from one look to the next, and above the edge that are free for a hand.</summary>
    const float Step = .12f, Free = .12f;
    /// <summary>Metres by which the wall has to lie back above it, if it goes on there.</summary>
    const float Deep = .15f;

    /// <summary>Seconds from hanging by stretched arms until he stands above, and until his chest and his knees are at the edge.</summary>
    public const float Seconds = 1.45f, ToChest = .35f, ToKnees = .95f;

    /// <summary>Metres from the edge down to the feet of a grown man who hangs from it, and from the face to his middle.</summary>
    public const float Hangs = 1.9f, Away = .33f;

    /// <summary>Looks up along the face that lies ahead.</summary>
    /// <param name="from">Before the face, at the lowest place that counts.</param>
    public static UpperEdge? Find(Vector3 from, Vector3 ahead, Vector3 up, float height, float reach, int layers)
    {
        Hit face = default;
        for (float high = 0; high <= height; high += Step)
        {
            float length = face.Collider is null ? reach : face.Distance + Deep;
            if (Physics.Ray(from + up * high, ahead, out var next, length, layers, triggers: false))
            {
                face = next;
                continue;
            }
            if (face.Collider is null) continue;

            // the face has ended since the last look
            var above = from + up * (high + Free) + ahead * (face.Distance + .07f);
            if (!Physics.Ray(above, -up, out var top, Step * 2 + Free, layers, triggers: false) || Vector3.Angle(top.Normal, up) > Steepest) return null;

            var place = face.Point + up * Vector3.Dot(top.Point - face.Point, up);
            return new(place, face.Normal.OnPlane(up).Normalized, top.Normal, top.Transform);
        }
        return null;
    }

    /// <summary>Somebody has room to stand there, if only bent.</summary>
    public bool HasRoom(Vector3 up, int layers)
    {
        var stands = Place - Outwards * (.42f * Size);
        return !Physics.TouchesCapsule(stands + up * (.55f * Size), stands + up * (1.2f * Size), .22f * Size, layers, triggers: false);
    }

    public Quaternion Facing(Vector3 up) => Quaternion.Look(-Outwards, up);

    /// <summary>Where the feet of somebody are who hangs from it.</summary>
    public Vector3 Below(Vector3 up) => At(up, -Hangs, -Away);

    /// <summary>So far above the edge and behind it, in the measure of a grown man.</summary>
    public Vector3 At(Vector3 up, float high, float inwards) => Place + (up * high - Outwards * inwards) * Size;

    /// <summary>Pulls him up from where he hangs until he stands above.</summary>
    /// <param name="since">Seconds that are left out, for whoever is higher already.</param>
    /// <param name="pace">How many times as fast as usual.</param>
    /// <param name="to">Where he stands then; null for just behind the edge.</param>
    public Approach Over(Transform who, Vector3 up, float since = 0, float pace = 1, Vector3? to = null)
    {
        var (edge, thing) = (this, On);
        var turn = thing.Rotation.Inverted * Facing(up);
        (float Time, float High, float Inwards)[] way =
            [(ToChest, -1.42f, -.36f), (.65f, -.98f, -.31f), (.95f, -.5f, -.14f), (1.18f, -.1f, .16f), (Seconds, .02f, .42f)];
        return new(who, thing, [.. from step in way where step.Time > since + .08f
                                let place = step.Time == Seconds && to is { } there ? there : edge.At(up, step.High, step.Inwards)
                                select ((step.Time - since) / pace, thing.ToLocalPoint(place), turn)]);
    }
}
