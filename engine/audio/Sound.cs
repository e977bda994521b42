namespace Engine;

/// <summary>Something to be heard: samples in memory, made in code or read from a file.</summary>
public sealed class Sound : DataAsset
{
    /// <summary>Samples a second of everything that is mixed.</summary>
    public const int Rate = 48000;

    readonly Lazy<float[]> samples;

    public Sound(string name, float[] samples, int channels = 1) : this(name, () => samples, channels) => _ = Samples;

    /// <summary>Made at the first use; call <see cref="Prepare"/> while a scene is made, so that no frame has to wait.</summary>
    public Sound(string name, Func<float[]> make, int channels = 1)
    {
        Name = name;
        Channels = channels;
        samples = new(make);
    }

    /// <summary>1, or 2 with left and right in turns.</summary>
    public int Channels { get; }

    public float[] Samples => samples.Value;

    public int Frames => Samples.Length / Channels;

    public float Seconds => Frames / (float)Rate;

    public void Prepare() => _ = Samples;
}
