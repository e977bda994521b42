namespace HollowHunt;

/// <summary>What there is to hear afterwards.</summary>
partial class Hands
{
    readonly List<float> heard = [];
    readonly List<string> began = [];
    readonly float[] block = new float[(int)(FrameTime * Sound.Rate) * 2];
    string recording;

    /// <summary>Somebody listens already, and the mixer can't play for two.</summary>
    public bool IsHeard { get; init; }

    float Heard => heard.Count / 2f / Sound.Rate;

    /// <summary>All that is heard from now on, and beside it when each sound begins.</summary>
    IEnumerable<float> Hear(string name)
    {
        KeepHeard();
        heard.Clear();
        began.Clear();
        recording = name;
        Mixer.Begins = (sound, metres) => began.Add($"{Heard:0.00} {sound.Name}{(metres > 0 ? $", {metres:0.0} m away" : "")}");
        yield break;
    }

    void Listen()
    {
        if (recording == null || IsHeard) return;

        Mixer.Fill(block);
        heard.AddRange(block);
    }

    void KeepHeard()
    {
        if (recording == null || IsHeard) return;

        Keep(recording, ".wav", SoundFiles.ToWav(heard));
        Keep(recording, ".sounds.txt", System.Text.Encoding.UTF8.GetBytes(string.Join('\n', began)));
    }
}
