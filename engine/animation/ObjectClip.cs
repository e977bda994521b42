namespace Engine;

/// <summary>A movement of an object and its parts: a door swings, a chest opens.</summary>
/// <example><code>new ObjectClip("Open", .9f) { Tracks = [new("Hinge/Lid") { Angles = [(0, default), (.9f, new(-110, 0, 0))] }] }</code></example>
public sealed class ObjectClip : DataAsset
{
    public readonly float Length;

    public ObjectClip(string name, float length)
    {
        Name = name;
        Length = length;
    }

    public bool Loops { get; init; }
    public ObjectTrack[] Tracks { get; init; } = [];
    /// <summary>What arms reach for, on a skeleton alone.</summary>
    public LimbTrack[] Limbs { get; init; } = [];
    /// <summary>Told by an <see cref="Animator"/> alone.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>
    /// Its movement for the states of an <see cref="Animator"/>, whose body or machine isn't human: each track moves the
    /// bone that it names. Sizes stay as they are.
    /// </summary>
    public Clip On(Skeleton skeleton)
    {
        var moved = Array.ConvertAll(Tracks, track => skeleton.Find(track.Path[(track.Path.LastIndexOf('/') + 1)..]));
        for (int i = 0; i < moved.Length; i++)
            if (moved[i] == null) Log.Warning($"{Name}: {skeleton.Name} has no {Tracks[i].Path}");
        if (Limbs.Length > 0)
        {
            // in a row, since each turn goes on from the one before
            Lazy<float[][]> all = new(() => Reach(skeleton, Read));
            return new(Name, Length, Loops, time => all.Value[(int)MathF.Round(time * (all.Value.Length - 1) / Length)], events: Events);
        }
        return new(Name, Length, Loops, Read, events: Events);

        float[] Read(float time)
        {
            var numbers = (float[])skeleton.Rest.Clone();
            for (int i = 0; i < moved.Length; i++)
                if (moved[i] is { } bone) Tracks[i].Read(time, skeleton.Offset(bone), skeleton.Angles(bone),
                    numbers.AsSpan((int)bone * Figure.NumbersOfBone));
            return numbers;
        }
    }

    float[][] Reach(Skeleton skeleton, Func<float, float[]> read)
    {
        Figure figure = new(skeleton);
        var all = new float[Math.Max(1, (int)MathF.Round(Length * Clip.FramesPerSecond)) + 1][];
        for (int i = 0; i < all.Length; i++)
        {
            float time = Length * i / (all.Length - 1);
            var numbers = all[i] = read(time);
            figure.Take(numbers);
            foreach (var limb in Limbs)
                foreach (var bone in limb.Reach(time, figure))
                {
                    int at = (int)bone * Figure.NumbersOfBone;
                    Vector3 before = new(all[Math.Max(i - 1, 0)].AsSpan(at)), turn = figure.LocalTurn(bone).Angles - skeleton.Angles(bone);
                    Nearest(turn, before).CopyTo(numbers, at);
                    (figure.LocalPlace(bone) - skeleton.Offset(bone)).CopyTo(numbers, at + 3);
                }
        }
        return all;
    }

    /// <summary>A turn in the numbers that are nearest to others: what lies between two frames is between them in numbers, too.</summary>
    static Vector3 Nearest(Vector3 angles, Vector3 to)
    {
        Vector3 one = Wound(angles), other = Wound(new(180 - angles.X, angles.Y + 180, angles.Z + 180));
        return Vector3.DistanceSquared(one, to) <= Vector3.DistanceSquared(other, to) ? one : other;

        Vector3 Wound(Vector3 turn) => turn - new Vector3(MathF.Round((turn.X - to.X) / 360), MathF.Round((turn.Y - to.Y) / 360),
            MathF.Round((turn.Z - to.Z) / 360)) * 360;
    }
}

/// <summary>What a clip does to one part, told from the place that carries it; what is left out stays as it is.</summary>
/// <param name="path">Names from the animated object down, such as "Hinge/Lid"; empty for the object itself.</param>
public sealed class ObjectTrack(string path)
{
    Curve[] position, angles, scale;

    public string Path => path;
    public (float Time, Vector3 Value)[] Position { init => position = Curves(value); }
    /// <summary>Pitch, yaw and roll; more than a whole turn is a whole turn.</summary>
    public (float Time, Vector3 Value)[] Angles { init => angles = Curves(value); }
    public (float Time, Vector3 Value)[] Scale { init => scale = Curves(value); }

    internal static Curve[] Curves((float Time, Vector3 Value)[] keys) =>
    [
        new([.. keys.Select(k => (k.Time, k.Value.X))]), new([.. keys.Select(k => (k.Time, k.Value.Y))]), new([.. keys.Select(k => (k.Time, k.Value.Z))]),
    ];

    internal static Vector3 At(Curve[] curves, float time) => new(curves[0].At(time), curves[1].At(time), curves[2].At(time));

    /// <summary>How far the part is turned and moved from where it rests.</summary>
    internal void Read(float time, Vector3 restPlace, Vector3 restAngles, Span<float> numbers)
    {
        if (angles != null) (At(angles, time) - restAngles).CopyTo(numbers);
        if (position != null) (At(position, time) - restPlace).CopyTo(numbers[3..]);
    }

    /// <summary>Brings the part to where it belongs at a time; with a share below 1 only so far from where it was.</summary>
    internal void Apply(Transform part, float time, in PartPose from, float share)
    {
        if (position != null) part.LocalPosition = Vector3.Lerp(from.Position, At(position, time), share);
        if (angles != null)
        {
            var turn = Quaternion.Euler(At(angles, time));
            part.LocalRotation = share >= 1 ? turn : Quaternion.Slerp(from.Rotation, turn, share);
        }
        if (scale != null) part.LocalScale = Vector3.Lerp(from.Scale, At(scale, time), share);
    }
}

record struct PartPose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
