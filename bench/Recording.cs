namespace HollowHunt.Bench;

/// <summary>What loudspeakers would get while the game runs without a sound device.</summary>
sealed class Recording
{
    public const float Frame = 1 / 60f;

    /// <summary>How loud it is, and how loud on speakers that have no depths.</summary>
    public readonly LoudnessMeter All = new(), Small = new(200);

    readonly float[] block = new float[Sound.Rate / 60 * 2];
    readonly List<float> samples = [];

    /// <summary>Null to forget what was heard.</summary>
    public string Name { get; init; }

    public float Seconds => All.Seconds;

    /// <summary>The last frame's left and right samples in turns.</summary>
    public ReadOnlySpan<float> Heard => block;

    public void Run(float seconds, Action eachFrame = null)
    {
        for (int frames = (int)MathF.Round(seconds / Frame); frames > 0; frames--)
        {
            eachFrame?.Invoke();
            RunFrame();
        }
    }

    public void RunFrame()
    {
        GameLoop.Frame(Frame);
        Mixer.Fill(block);
        All.Add(block);
        Small.Add(block);
        if (Name != null) samples.AddRange(block);
    }

    /// <summary>Writes a wave file into the folder.</summary>
    public void Write(string folder) => File.WriteAllBytes(Path.Combine(folder, Name + ".wav"), SoundFiles.ToWav(samples));
}
