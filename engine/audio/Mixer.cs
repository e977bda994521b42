namespace Engine;

/// <summary>Adds up all voices. The sound device draws blocks from it on a thread of its own; without one the voices just go on in time.</summary>
public static class Mixer
{
    /// <summary>From what matters most to what gives way to all the others.</summary>
    static readonly SoundGroup[] order = [SoundGroup.Danger, SoundGroup.Effects, SoundGroup.Music, SoundGroup.Ambience, SoundGroup.Interface];

    /// <summary>How loud a group is when what comes after it becomes half as loud; and the least that is left of that.</summary>
    static readonly float[] outcries = [.03f, .25f, float.MaxValue, float.MaxValue, float.MaxValue];
    const float Least = .3f;

    /// <summary>How fast the others give way in each part, and come back.</summary>
    const float GivesWay = .25f, ComesBack = .006f, Hushes = .03f;

    /// <summary>How loud all those may be together whom a player has to hear: what one of them does last is louder than several at once.</summary>
    const float Crowd = .095f;

    static readonly List<Voice> voices = [];
    /// <summary>Enough for a crowd, so that none has to be made while somebody fires.</summary>
    static readonly Stack<Voice> resting = new(Enumerable.Range(0, 64).Select(static _ => new Voice()));
    static readonly Lock gate = new();
    static readonly Echo echo = new();
    static readonly Limiter limiter = new(Voice.Part * 2);
    static readonly float[] part = new float[Voice.Part * 2], toLeft = new float[Voice.Part], toRight = new float[Voice.Part], toRoom = new float[Voice.Part],
        givesWay = [1, 1, 1, 1, 1];
    static int given = part.Length;
    /// <summary>How much of music and places is left while all hold their breath.</summary>
    static float calm;
    /// <summary>How much is left of a crowd.</summary>
    static float tamed = 1;
    static float echoShare, echoSeconds = 1, echoSize = 1, rings = 1;
    static double heardAt = double.MinValue;
    static Scene scene;

    public static int VoiceCount => voices.Count;

    /// <summary>Frames until a new scene is seen. What begins in it waits for that: beside its first picture no sound goes on evenly.</summary>
    internal static int SeenIn;

    /// <summary>Called with each sound that begins, and how many metres away it does; 0 if it is heard everywhere.</summary>
    public static Action<Sound, float> Begins = static (_, _) => { };

    /// <summary>Fills a block with left and right samples in turns, between -1 and 1.</summary>
    public static void Fill(Span<float> block)
    {
        heardAt = Time.RealClock;
        while (block.Length > 0)
        {
            if (given == part.Length) MixPart();
            int count = Math.Min(block.Length, part.Length - given);
            part.AsSpan(given, count).CopyTo(block);
            given += count;
            block = block[count..];
        }
    }

    static void MixPart()
    {
        given = 0;
        Array.Clear(toLeft);
        Array.Clear(toRight);
        Array.Clear(toRoom);
        lock (gate)
        {
            calm += ((Sounds.Hushed ? 0 : 1) - calm) * (Sounds.Hushed ? Hushes : ComesBack);
            float share = 1, energy = 0;
            for (int i = 0; i < order.Length; i++)
            {
                var group = order[i];
                float left = group switch
                {
                    SoundGroup.Interface => 1,
                    SoundGroup.Ambience => share * calm,
                    // goes on behind a cry
                    SoundGroup.Music => MathF.Sqrt(share) * calm,
                    _ => share,
                };
                bool waits = Sounds.Paused && group != SoundGroup.Interface;
                foreach (var voice in voices)
                    if (voice.Group == group && !voice.Ended) voice.Mix(toLeft, toRight, toRoom, waits, left);
                if (group == SoundGroup.Danger) Tame();
                share *= LeftBeside(i, ref energy);
            }
        }
        foreach (ref float sample in toRoom.AsSpan()) sample *= echoShare;
        // in a pause no hall rings on
        rings += ((Sounds.Paused ? 0 : echoSeconds) - rings) * (Sounds.Paused ? GivesWay : 1);
        echo.Add(toRoom, toLeft, toRight, rings, echoSize);
        for (int i = 0; i < Voice.Part; i++) (part[2 * i], part[2 * i + 1]) = (toLeft[i], toRight[i]);
        limiter.Pass(part);
    }

    /// <summary>While nothing else has been mixed.</summary>
    static void Tame()
    {
        float loud = Loudness(Energy(), SoundGroup.Danger), wanted = MathF.Min(Crowd / MathF.Max(loud, .001f), 1), before = tamed;
        tamed += (wanted - tamed) * (wanted < tamed ? GivesWay : ComesBack);
        if (before + tamed > 1.999f) return;

        for (int i = 0; i < Voice.Part; i++)
        {
            float left = before + (tamed - before) * i / Voice.Part;
            toLeft[i] *= left;
            toRight[i] *= left;
            toRoom[i] *= left;
        }
    }

    static float Energy()
    {
        float energy = 0;
        for (int i = 0; i < Voice.Part; i++) energy += (toLeft[i] * toLeft[i] + toRight[i] * toRight[i]) / Voice.Part / 2;
        return energy;
    }

    /// <summary>Whoever plays at half volume hears the same mix.</summary>
    static float Loudness(float energy, SoundGroup group) => MathF.Sqrt(MathF.Max(energy, 0)) / MathF.Max(Sounds.VolumeOf(group) * Sounds.Volume, .01f);

    /// <summary>How much is left of what comes after a group that is as loud as now.</summary>
    /// <param name="energy">Of all that was mixed before it.</param>
    static float LeftBeside(int group, ref float energy)
    {
        if (outcries[group] == float.MaxValue) return 1;

        float before = energy;
        energy = Energy();
        float loud = Loudness(energy - before, order[group]);
        float wanted = MathF.Max(1 / (1 + loud / outcries[group]), Least);
        return givesWay[group] += (wanted - givesWay[group]) * (wanted < givesWay[group] ? GivesWay : ComesBack);
    }

    internal static Voice Take(Sound sound, SoundGroup group) => (resting.TryPop(out var voice) ? voice : new()).Begin(sound, group);

    internal static void Play(Voice voice)
    {
        voice.Sound = voice.Sound.Next();
        voice.Sound.MakeAside();
        voice.Hear(SoundListener.Current);
        Begins(voice.Sound, voice.Spatial > 0 && SoundListener.Current is { } ears ? Vector3.Distance(voice.Place, ears.Transform.Position) : 0);
        lock (gate) voices.Add(voice);
    }

    internal static void Move(Voice voice, double at)
    {
        lock (gate) (voice.At, voice.From) = (at, 0);
    }

    /// <summary>Once a frame, after the cameras have moved.</summary>
    internal static void Advance(float realSeconds)
    {
        var listener = SoundListener.Current;
        if (SeenIn > 0) SeenIn--;
        // a new place is heard little by little
        if (scene != Scenes.Current) (scene, calm) = (Scenes.Current, 0);
        if (listener is not null)
        {
            echoSize = Math.Clamp(listener.Room.Size, .25f, 1.3f);
            echoSeconds = listener.EchoSeconds * MathF.Min(.3f + .7f * echoSize, 1);
        }
        echoShare += ((listener is null ? 0 : listener.Echo * listener.Room.Closed) - echoShare) * .2f;
        // a device asks every few hundredths of a second; when none does, time still passes
        bool silent = Time.RealClock > heardAt + .5;
        bool anyEnded = false;
        foreach (var voice in voices)
        {
            if (voice.Source is { } source)
            {
                if (source.IsDestroyed) voice.Stops = true;
                else if (!voice.Stops) source.Describe(voice);
            }
            else if (voice.Scene != Scenes.Current && voice.Group != SoundGroup.Interface) voice.Stops = true;
            voice.Hear(listener);
            if (silent) PassUnheard(voice, realSeconds);
            anyEnded |= voice.Ended;
        }
        if (anyEnded) LetRest();
    }

    static void PassUnheard(Voice voice, float realSeconds)
    {
        if (voice.Stops) voice.Ended = true;
        else if (!voice.Paused && (!Sounds.Paused || voice.Group == SoundGroup.Interface)) voice.Skip(voice.Step * realSeconds * Sound.Rate);
    }

    static void LetRest()
    {
        lock (gate)
            for (int i = voices.Count - 1; i >= 0; i--)
                if (voices[i] is { Ended: true } voice)
                {
                    voice.Source?.Forget(voice);
                    voice.Source = null;
                    voice.Scene = null;
                    voice.Sound = null;
                    resting.Push(voice);
                    voices.RemoveAt(i);
                }
    }
}
