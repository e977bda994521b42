namespace Engine;

/// <summary>Adds up all voices. The sound device draws blocks from it on a thread of its own; without one the voices just go on in time.</summary>
public static class Mixer
{
    static readonly List<Voice> voices = [];
    static readonly Lock gate = new();
    static readonly Echo echo = new();
    static float echoShare, echoSeconds = 1;
    static double heardAt = double.MinValue;

    public static int VoiceCount
    {
        get { lock (gate) return voices.Count; }
    }

    /// <summary>Fills a block with left and right samples in turns, between -1 and 1.</summary>
    public static void Fill(Span<float> block)
    {
        block.Clear();
        lock (gate)
        {
            heardAt = Time.RealClock;
            foreach (var voice in voices)
                if (IsHeard(voice)) voice.Mix(block);
            voices.RemoveAll(static v => v.Rests = v.Ended);
            echo.Add(block, echoShare, echoSeconds);
        }
        foreach (ref float sample in block) sample = Limit(sample);
    }

    internal static void Play(Voice voice)
    {
        voice.Sound.Prepare();
        voice.Hear(SoundListener.Current);
        lock (gate) voices.Add(voice);
    }

    internal static void Change(Voice voice, Action<Voice> change)
    {
        lock (gate) change(voice);
    }

    /// <summary>Once a frame, after the cameras have moved.</summary>
    internal static void Advance(float realSeconds)
    {
        var listener = SoundListener.Current;
        lock (gate)
        {
            (echoShare, echoSeconds) = listener is null ? (0, 1) : (listener.Echo, listener.EchoSeconds);
            // a device asks every few hundredths of a second; when none does, time still passes
            bool silent = Time.RealClock > heardAt + .5;
            foreach (var voice in voices)
            {
                if (voice.Source is { } source)
                {
                    if (source.IsDestroyed) voice.Ended = true;
                    else source.Describe(voice);
                }
                voice.Hear(listener);
                if (silent && IsHeard(voice)) voice.Skip(Math.Clamp(voice.Pitch, 0, 8) * realSeconds * Sound.Rate, voice.Sound.Frames);
            }
            if (silent) voices.RemoveAll(static v => v.Rests = v.Ended);
        }
    }

    static bool IsHeard(Voice voice) => !voice.Ended && !voice.Paused && (!Sounds.Paused || voice.Group == SoundGroup.Interface);

    // straight up to 0.7, then bent so that many voices at once never crackle
    static float Limit(float x)
    {
        float size = MathF.Abs(x);
        return size <= .7f ? x : MathF.CopySign(.7f + .3f * MathF.Tanh((size - .7f) / .3f), x);
    }
}
