using System.Buffers.Binary;

namespace HollowHunt.Bench;

/// <summary>What loudspeakers would get while the game runs without a sound device.</summary>
sealed class Recording
{
    public const float Frame = 1 / 60f;

    /// <summary>How loud it is, and how loud on speakers that have no depths.</summary>
    public readonly LoudnessMeter All = new(), Small = new(200);

    readonly float[] block = new float[Sound.Rate / 60 * 2];
    readonly MemoryStream samples = new();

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
        if (Name == null) return;

        Span<byte> number = stackalloc byte[2];
        foreach (float sample in block)
        {
            BinaryPrimitives.WriteInt16LittleEndian(number, (short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
            samples.Write(number);
        }
    }

    /// <summary>Writes a wave file into the folder.</summary>
    public void Write(string folder)
    {
        using BinaryWriter file = new(File.Create(Path.Combine(folder, Name + ".wav")));
        file.Write("RIFF"u8);
        file.Write((int)samples.Length + 36);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Sound.Rate);
        file.Write(Sound.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write((int)samples.Length);
        samples.WriteTo(file.BaseStream);
    }
}
