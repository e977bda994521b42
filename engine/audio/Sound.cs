namespace Engine;

/// <summary>Something to be heard: samples in memory, made in code or read from a file.</summary>
public sealed class Sound : DataAsset
{
    /// <summary>Samples a second of everything that is mixed.</summary>
    public const int Rate = 48000;

    /// <summary>Samples of 16 bits, which take half the memory, and how loud a step of them is.</summary>
    internal readonly record struct Stored(short[] Samples, float Step)
    {
        public static Stored Of(float[] samples)
        {
            float most = 0;
            foreach (float sample in samples) most = MathF.Max(most, MathF.Abs(sample));
            // a power of two keeps round numbers as they are
            float step = most > 0 ? MathF.ScaleB(1, (int)MathF.Ceiling(MathF.Log2(most / short.MaxValue))) : 1;
            return new(Array.ConvertAll(samples, sample => (short)MathF.Round(sample / step)), step);
        }
    }

    readonly Lazy<Stored> stored;
    readonly Sound[] others = [];
    int last;
    bool isPrepared;

    public Sound(string name, float[] samples, int channels = 1) : this(name, () => samples, channels) => _ = Held;

    /// <summary>Made at the first use; call <see cref="Prepare"/> while a scene is made, so that no frame has to wait.</summary>
    public Sound(string name, Func<float[]> make, int channels = 1)
    {
        Name = name;
        Channels = channels;
        stored = new(() => Stored.Of(FullScale.Keep(make(), channels)));
    }

    /// <summary>One that comes often: it has several versions, and none is played twice in a row.</summary>
    public Sound(string name, int versions, Func<int, float[]> make) : this(name, () => make(0)) =>
        others = [.. Enumerable.Range(1, versions - 1).Select(i => new Sound(name, () => make(i)))];

    /// <summary>1, or 2 with left and right in turns.</summary>
    public int Channels { get; }

    /// <summary>How much pitch and loudness differ each time it plays from a place, as a share; nothing for music.</summary>
    public float Variety { get; init; } = .03f;

    internal Stored Held => stored.Value;

    /// <summary>A copy.</summary>
    public float[] Samples => Array.ConvertAll(Held.Samples, sample => sample * Held.Step);

    public int Frames => Held.Samples.Length / Channels;

    internal bool IsMade => stored.IsValueCreated;

    public float Seconds => Frames / (float)Rate;

    /// <summary>It is heard as soon as it is made.</summary>
    internal void MakeAside()
    {
        if (!IsMade) Background.Run(() => Held);
    }

    /// <summary>Makes all versions.</summary>
    public void Prepare()
    {
        isPrepared = true;
        _ = Held;
        foreach (var other in others) _ = other.Held;
    }

    /// <summary>The one to play now. Versions that nobody has prepared are made beside the game, and played from then on.</summary>
    internal Sound Next()
    {
        if (others.Length == 0) return this;

        if (!isPrepared) Background.Prepare(Prepare);
        isPrepared = true;
        int next = (last + 1 + Random.Shared.Next(others.Length)) % (others.Length + 1);
        if (next > 0 && !others[next - 1].IsMade) next = 0;
        last = next;
        return next == 0 ? this : others[next - 1];
    }
}
