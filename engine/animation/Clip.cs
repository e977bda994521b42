namespace Engine;

/// <summary>A movement of the whole body over time, with the way that the body covers meanwhile.</summary>
public sealed class Clip : Motion
{
    public const int FramesPerSecond = 30;

    public readonly float Length;
    public readonly bool Loops;
    /// <summary>What happens when, in order of time.</summary>
    public readonly ClipEvent[] Events;

    /// <summary>One more frame than there are steps between frames; that of a loop equals the first. Most clips are never played, and have none.</summary>
    float[][] frames;
    readonly Func<float, float[]> numbers;
    readonly Way[] ways;
    readonly bool isHuman;

    /// <param name="pose">The pose at a time, its lengths seen from the spot that the body has reached.</param>
    /// <param name="way">Where the body has got to at a time.</param>
    public Clip(string name, float length, bool loops, Func<float, Pose> pose, Func<float, Way> way = null, params ClipEvent[] events)
        : this(name, length, loops, time => Pose.ReadNumbers(pose(time)).ToArray(), way, events) => isHuman = true;

    /// <param name="numbers">The pose at a time as its skeleton counts it.</param>
    internal Clip(string name, float length, bool loops, Func<float, float[]> numbers, Func<float, Way> way = null, params ClipEvent[] events)
    {
        Name = name;
        Length = length;
        Loops = loops;
        Events = [.. events.OrderBy(e => e.Time)];

        this.numbers = numbers;
        ways = new Way[Math.Max(1, (int)MathF.Round(length * FramesPerSecond)) + 1];
        for (int i = 0; i < ways.Length && way != null; i++)
        {
            ways[i] = way(TimeOf(i));
            Moves |= ways[i] != default;
        }
    }

    float[][] Frames
    {
        get
        {
            if (frames != null) return frames;

            var all = new float[ways.Length][];
            for (int i = 0; i < all.Length; i++) all[i] = Loops && i == all.Length - 1 ? all[0] : numbers(TimeOf(i));
            return frames = all;
        }
    }

    float TimeOf(int frame) => Length * frame / (ways.Length - 1);

    /// <summary>Where whoever has stood begins to go, as a share of its length, so that his feet needn't slide; null for wherever he happens to be.</summary>
    public float? SetsOut { get; init; }

    /// <summary>Whether the body leaves its spot.</summary>
    internal readonly bool Moves;

    Way Covers => ways[^1];

    internal override void Collect(ParameterValues parameters, float share, List<ClipShare> to) => to.Add(new(this, share));

    /// <summary>The pose at a time in seconds; past its ends a clip that doesn't loop holds still.</summary>
    public Pose At(float time)
    {
        Pose pose = default;
        Add(time / Length, 1, Pose.Numbers(ref pose), Skeleton.Human);
        return pose;
    }

    /// <summary>Adds the pose at a share of the length (1 is the end), weighted, to the numbers of another of that body.</summary>
    internal void Add(float share, float weight, Span<float> to, Skeleton body)
    {
        int frame = Frame(share, out float between);
        float[] a = Frames[frame], b = Frames[frame + 1];
        // made for another body; some have as many numbers as a human
        if (isHuman != body.IsHuman || a.Length != to.Length) return;

        float weightB = weight * between, weightA = weight - weightB;

        int i = 0;
        for (int wide = Vector<float>.Count; i <= to.Length - wide; i += wide)
            (new Vector<float>(to[i..]) + new Vector<float>(a, i) * weightA + new Vector<float>(b, i) * weightB).CopyTo(to[i..]);
        for (; i < to.Length; i++) to[i] += a[i] * weightA + b[i] * weightB;
    }

    /// <summary>The way from one share of the length to a later or earlier one, seen from where the body is at the first; loops go on past 1.</summary>
    public Way Between(float from, float to)
    {
        if (!Loops) return WayAt(to).From(WayAt(from));

        float rounds = MathF.Floor(from);
        (from, to) = (from - rounds, to - rounds);
        var way = WayAt(from).Undone;
        for (; to > 1; to--) way = way.Then(Covers);
        for (; to < 0; to++) way = way.Then(Covers.Undone);
        return way.Then(WayAt(to));
    }

    Way WayAt(float share)
    {
        int frame = Frame(share, out float between);
        return Way.Lerp(ways[frame], ways[frame + 1], between);
    }

    int Frame(float share, out float between)
    {
        if (Loops && share is < 0 or > 1) share -= MathF.Floor(share);
        float at = Math.Clamp(share, 0, 1) * (ways.Length - 1);
        int frame = Math.Min((int)at, ways.Length - 2);
        between = at - frame;
        return frame;
    }
}

/// <summary>Something that happens at a moment of a clip: the animated object gets a message of that name.</summary>
public record struct ClipEvent(float Time, string Message, string Argument = null);

/// <summary>A way along the ground: metres on a man of 1.8 m, and degrees to the right.</summary>
public record struct Way(Vector3 Place, float Heading = 0)
{
    /// <summary>This way, and then another that starts where it ends.</summary>
    public readonly Way Then(Way next) => new(Place + Turned(next.Place, Heading), Heading + next.Heading);

    public readonly Way Undone => new(Turned(-Place, -Heading), -Heading);

    /// <summary>What is left of this way for one who has gone <paramref name="gone"/> of it.</summary>
    public readonly Way From(Way gone) => gone.Undone.Then(this);

    public static Way Lerp(Way a, Way b, float t) => new(Vector3.Lerp(a.Place, b.Place, t), a.Heading + (b.Heading - a.Heading) * t);

    static Vector3 Turned(Vector3 v, float degrees)
    {
        if (degrees == 0) return v;

        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(v.X * cos + v.Z * sin, v.Y, v.Z * cos - v.X * sin);
    }
}
