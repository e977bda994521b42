namespace HollowHunt;

/// <summary>What a creature's throat is like; all its sounds are made from this.</summary>
public sealed partial class Throat : DataAsset
{
    /// <summary>Hertz of the calm voice: 40 is a cellar, 400 a child.</summary>
    public float Pitch { get; init; } = 90;
    /// <summary>Length against a human's: 2 belongs to something large, 0.6 to something small.</summary>
    public float Length { get; init; } = 1;
    /// <summary>From a clear tone at 0 to gravel at 1.</summary>
    public float Rough { get; init; } = .4f;
    /// <summary>Air beside the tone; at 1 it only whispers.</summary>
    public float Breath { get; init; } = .4f;
    /// <summary>Clicks and bubbles.</summary>
    public float Wet { get; init; } = .2f;
    /// <summary>A second, slightly wrong voice that sings along, as a factor of the pitch; 0 for none.</summary>
    public float Second { get; init; }
    public int Seed { get; init; } = 1;

    /// <summary>What it hums to itself while it has found nobody, written as a <see cref="Song"/>: A is its own pitch. Without one it only breathes.</summary>
    public string Hums { get; init; } = "";
    /// <summary>Seconds for each note of that.</summary>
    public float Beat { get; init; } = .4f;
    /// <summary>What it says when it has noticed something, if that is a word.</summary>
    public string Says { get; init; }
    /// <summary>How it hums: with its mouth closed at 0, and singing at 1.</summary>
    public float Open { get; init; } = .5f;
    /// <summary>Where its tongue is: 0 hums an "o", 1 an "i".</summary>
    public float Front { get; init; } = .3f;
    /// <summary>On what it sings if not with its voice. Such a one needs no <see cref="Breath"/>.</summary>
    public Instrument Plays { get; init; }
    /// <summary>What it shouts when it has noticed something; the last note rises.</summary>
    public string Calls { get; init; } = "A G c5";
    /// <summary>What it sings when somebody has got the better of it. Else it does what <see cref="Stays"/> says, or draws its breath in.</summary>
    public string Misses { get; init; }
    /// <summary>What it does at the ear of whom it has killed, each time in another way. Else it breathes.</summary>
    public Func<int, Wave> Stays { get; init; }
    /// <summary>Hertz up to which it is heard through whatever it is wrapped in.</summary>
    public float Wrapped { get; init; }
    /// <summary>Whatever it says begins with its end.</summary>
    public bool Backwards { get; init; }

    /// <summary>What is heard while it runs, in several versions, if it doesn't pant its tune.</summary>
    public Func<int, Wave> Runs { get; init; }

    /// <summary>How long its breaths are while it runs, and into how many parts it breaks each of them: more than one is a giggle.</summary>
    public float Pants { get; init; } = 1;
    public int Giggles { get; init; } = 1;

    /// <summary>What it lets out into its victim's face.</summary>
    public Func<Wave> Cry { get; init; } = Screams.Torn;

    /// <summary>As loud as each is from near, in LUFS. A place at rest has -30.</summary>
    const float Calm = -16, Hunting = -15, Death = -10, Whisper = -27;

    /// <summary>The most that a sample of it may be at one's ear.</summary>
    const float Softest = .13f;

    /// <summary>It never says the same thing twice in the same way.</summary>
    const int Versions = 3;

    Sound idle, notice, loss, warning, chase, scream, afterwards;

    /// <summary>Never stops, and tells who comes before anybody is seen.</summary>
    public Sound Idle => idle ??= new("breath", Versions, i => Said(Hums == "" ? Breathe(i) : Hum(i)).Loud(Calm).Samples);
    /// <summary>It has noticed something.</summary>
    public Sound Notice => notice ??= new("notice",
        () => Said(Says != null ? new Speech(Pitch, Rough, Length).Say(Says) : Call(Calls, .35f)).Loud(Hunting).Samples);
    /// <summary>Somebody has got the better of it.</summary>
    public Sound Loss => loss ??= new("loss", () =>
        (Misses != null ? Said(Call(Misses, -.1f)) : Shortly(Stays?.Invoke(0) ?? Breathe(0))).Loud(Hunting).Samples);
    /// <summary>It has left somebody where he is for the last time: its call, far too low.</summary>
    public Sound Warning => warning ??= new("warning", () => Said(Call(Calls, -.1f, .5f)).Loud(Hunting).Samples);
    /// <summary>It runs.</summary>
    public Sound Chase => chase ??= new("chase", Versions, i => Said(Runs?.Invoke(i) ?? Pant(i)).Loud(Hunting).Samples);
    /// <summary>It has got you.</summary>
    public Sound Scream => scream ??= new("scream", () => Cry().Loud(Death, 1).Samples);
    /// <summary>It is still there, at one's ear.</summary>
    public Sound Afterwards => afterwards ??= new("breath at the ear", () => AtEar(Calmly()), 2);

    // a large chest takes its time, and what rattles in it is heard farther than its air
    Wave Breathe(int version)
    {
        float half = (1 + .8f * Length) * (.9f + .12f * version), rest = .4f + .3f * version;
        var air = Cords.Air(half * 2 + rest, t => t < half ? .7f : .35f, t => t < half ? .5f : .1f, Seed + version, Length).Normalized(1)
            .Shape(t => Cords.Hump(t, .05f, .75f * half) * .5f + Cords.Hump(t, half, .95f * half));
        var tone = Voice(half * 2 + rest, t => .8f - .15f * Maths.Share(half, 2 * half, t), _ => .9f, _ => .5f)
            .Shape(t => Cords.Hump(t, half * 1.05f, .8f * half));
        return air.Louder(.35f + .5f * Breath).With(tone, 1.1f - .6f * Breath).With(Bubbles(half * 2, 9, Seed + version), Wet);
    }

    /// <summary>The tune, and then it draws breath. The last time it breaks off, as if it had heard something.</summary>
    Wave Hum(int version)
    {
        const float inhales = 1.3f;
        var notes = Song.Notes(Hums);
        if (version == Versions - 1) notes = [.. notes[..(notes.Length * 2 / 3)], (0, 5)];
        float beat = Beat * (1 + .06f * version), length = notes.Sum(n => n.Beats) * beat;
        float[] hertz = new float[(int)(length * Sound.Rate) + 1], loud = new float[hertz.Length];
        float at = 0, pitch = 1;
        foreach (var (note, beats) in notes)
        {
            float seconds = beats * beat, last = pitch;
            if (note > 0) pitch = note / 440;
            for (int i = (int)(at * Sound.Rate), end = Math.Min(hertz.Length, (int)((at + seconds) * Sound.Rate) + 1); i < end; i++)
            {
                float t = i / (float)Sound.Rate - at;
                hertz[i] = float.Lerp(pitch, last, MathF.Exp(-t * 28)) * (1 + .012f * MathF.Sin(t * (31 + 2 * version)) * MathF.Min(1, t));
                // each note is begun with the tongue
                loud[i] = note > 0 ? MathF.Min(1, t * 70) * MathF.Min(1, (seconds - t) * 14) * (.55f + .45f * MathF.Exp(-t * 5)) : 0;
            }
            at += seconds;
        }
        int Moment(float t) => Math.Min((int)(t * Sound.Rate), hertz.Length - 1);
        var tone = Sing(length, t => hertz[Moment(t)], t => Open * (.4f + .6f * loud[Moment(t)]), _ => Front)
            .With(Cords.Air(length, _ => Open, _ => Front, Seed, Length).Normalized(1), Breath * .45f);
        var air = Cords.Air(inhales, _ => .6f, _ => .4f, Seed, Length).Normalized(1).Shape(t => Cords.Hump(t, .2f, 1));
        return tone.Shape(t => loud[Moment(t)]).With(air, Breath > 0 ? .2f + Breath * .3f : 0, length).With(Bubbles(length, 5, Seed), Wet * .5f);
    }

    /// <summary>It runs, and each breath that it lets out is the next note of its tune.</summary>
    Wave Pant(int version)
    {
        float breath = (.3f + .28f * Length) * Pants, at = 0;
        var notes = Array.FindAll(Song.Notes(Hums == "" ? "A B A2 G" : Hums), static note => note.Hertz > 0);
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 5 + version; i++)
        {
            var (hertz, beats) = notes[(i + version * 2) % notes.Length];
            float inhales = .38f * breath, lasts = breath * (.3f + .28f * MathF.Min(beats, 3)), pitch = hertz / 440 * 1.25f;
            all.With(Cords.Air(inhales, _ => .5f, _ => .8f, Seed + i, Length).Normalized(1)
                .Shape(t => Cords.Hump(t, 0, inhales)), Breath > 0 ? .15f + .35f * Breath : 0, at);
            at += inhales;

            float part = lasts / Giggles;
            float Rise(float t) => Cords.Hump(t % part, 0, part);
            var tone = Sing(lasts, t => pitch * (1 + .3f * Rise(t)), t => .35f + .65f * Rise(t), _ => Front, .3f);
            tone.With(Cords.Air(lasts, _ => .9f, _ => Front, Seed + 20 + i, Length).Normalized(1), Breath > 0 ? .1f + .6f * Breath : 0)
                .With(Bubbles(lasts, 18, Seed + i), Wet);
            all.With(tone.Shape(t => MathF.Min(1, t % part * 45) * MathF.Min(1, (part - t % part) * 9 * Giggles)), i % 2 == 0 ? 1 : .75f, at);
            at += lasts + .03f;
        }
        return all.Drive(1.4f);
    }

    /// <param name="rise">By which share of its pitch the last note rises.</param>
    Wave Call(string tune, float rise, float low = 1)
    {
        float beat = (.08f + .06f * Length) / low, at = 0;
        var notes = Song.Notes(tune);
        var all = Wave.Silence(.1f);
        for (int i = 0; i < notes.Length; at += notes[i++].Beats * beat)
        {
            if (notes[i].Hertz == 0) continue;

            bool ends = i == notes.Length - 1;
            float lasts = notes[i].Beats * beat * .92f, pitch = notes[i].Hertz / 440 * 1.5f * low, rises = ends ? rise : 0;
            var tone = Sing(lasts, t => pitch * (1 + rises * t), t => .6f + .4f * MathF.Min(1, t * 5), t => Front + .2f - .3f * t, .3f);
            tone.With(Cords.Air(lasts, _ => .8f, _ => Front, Seed + 7 + i, Length).Normalized(1), Breath * .6f).With(Bubbles(lasts, 12, Seed + i), Wet);
            all.With(tone.Shape(t => Cords.Held(t, lasts, 60, ends ? 4 : 20)), ends ? 1 : .75f, at);
        }
        return all.Drive(1.3f);
    }

    static Wave Shortly(Wave what)
    {
        const float most = 1.3f;
        float seconds = MathF.Min(what.Seconds, most);
        return what.First(seconds).Shape(t => MathF.Min(1, (seconds - t) * 5));
    }

    /// <summary>Two breaths, or what it does instead, and the beginning of its tune.</summary>
    Wave Calmly()
    {
        float breath = 1.5f + .6f * Length;
        var all = Wave.Silence(.5f);
        if (Stays != null)
            for (int i = 0; i < 3; i++) all.With(Stays(i).Normalized(1), 1 - .2f * i, all.Seconds + .3f * i);
        else
            for (int i = 0; i < 2; i++)
                all.With(Cords.Air(breath, t => t < breath * .45f ? .35f : .75f, t => t < breath * .45f ? .7f : .2f, Seed + i, Length).Normalized(1)
                    .Shape(t => .7f * Cords.Hump(t, 0, .42f * breath) + Cords.Hump(t, .46f * breath, .54f * breath)), 1, .4f + i * (breath + .35f));
        if (Hums != "") all.With(Said(Hum(0).Normalized(1)).First(Beat * 9), .35f, all.Seconds + .3f);
        return all.With(Wave.Silence(.8f), 1, all.Seconds);
    }

    /// <summary>The other ear hears it later, and around one's head.</summary>
    static float[] AtEar(Wave near)
    {
        // a drop or a click may not startle
        near.Loud(Whisper);
        if (near.Samples.Max(MathF.Abs) > Softest) near.Normalized(Softest);
        float[] far = near.Copy().Low(1100).Samples, both = new float[far.Length * 2];
        const int later = (int)(.0007f * Sound.Rate);
        for (int i = 0; i < far.Length; i++) (both[2 * i], both[2 * i + 1]) = (i < later ? 0 : far[i - later] * .35f, near.Samples[i] * 1.4f);
        return both;
    }

    Wave Said(Wave what)
    {
        if (Wrapped > 0) what.Low(Wrapped).Low(Wrapped);
        return Backwards ? what.Reversed() : what;
    }

    Wave Sing(float length, Func<float, float> glide, Func<float, float> open, Func<float, float> front, float torn = 0) =>
        Plays?.Invoke(length, t => Pitch * glide(t), Seed).Normalized(1) ?? Voice(length, glide, open, front, torn);

    /// <param name="torn">How much rougher than calm.</param>
    Wave Voice(float length, Func<float, float> glide, Func<float, float> open, Func<float, float> front, float torn = 0)
    {
        float rough = MathF.Min(1, Rough * .7f + torn);
        var cords = Cords.Sing(length, t => Pitch * glide(t), _ => rough, Seed);
        if (Second > 0) cords.With(Cords.Sing(length, t => Pitch * Second * glide(t) * (1 + .01f * MathF.Sin(t * 11)), _ => rough * .6f, Seed + 5), .7f);
        return cords.Through(open, front, Length).Drive(1 + Rough * 3).Normalized(1);
    }

    internal static Wave Bubbles(float length, float perSecond, int seed)
    {
        Random chance = new(seed + 13);
        var all = Wave.Silence(length);
        for (int i = 0; i < length * perSecond; i++)
        {
            float from = 350 + 1100 * (float)chance.NextDouble(), up = 1 + 2 * (float)chance.NextDouble();
            all.With(Wave.Tone(.05f, t => from * (1 + up * t * 12)).Struck(.05f), .3f + .5f * (float)chance.NextDouble(),
                (float)chance.NextDouble() * (length - .1f));
        }
        return all;
    }
}
