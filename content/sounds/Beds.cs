namespace HollowHunt;

/// <summary>What a place sounds like when nothing happens, and the music under it; loops without a seam.</summary>
/// <remarks>Whatever could be recognised when it comes again is no part of a bed: those are <see cref="Strays"/>.</remarks>
public static class Beds
{
    /// <summary>In LUFS: what is always there is hardly noticed. Music says how loud it is when it is played.</summary>
    const float Rest = -35.5f, Music = -17;

    public static readonly Sound
        /// <summary>Longer than anybody stays: three times the same bells, and each time another end.</summary>
        Title = new("title", () => Wide(Drone([55, 82.4f, 110], 66, 1).Louder(.5f).With(Breathed([220, 261.6f, 329.6f], 66, 3), .8f).Seamless(3)
            .With(Chimes(63, [659.3f, 622.3f, 493.9f, 466.2f, 659.3f, 622.3f, 493.9f, 440, 659.3f, 698.5f, 523.3f, 466.2f], 5), .7f).Round(63).Loud(Music)), 2),
        /// <summary>Under every hunt; louder the closer it is. It lies below every voice, so that one hears who is near.</summary>
        Dread = new("dread", () => Wide(Drone([55, 58.3f, 82.4f], 16, 4).With(Breathed([138.6f, 146.8f, 207.7f], 16, 4), .8f).Low(Voices).Low(Voices)
            .Seamless(2).Loud(Music)), 2);

    /// <summary>While something runs after the player: drums, what rattles between them, and bows.</summary>
    /// <remarks>None has as many bars as the others, so that they never meet in the same way.</remarks>
    public static readonly Sound
        Drums = new("drums", () => Drummed(8, (bar, beat) => (beat, bar) switch
        {
            (0, _) => 1, (_, 5) => 0, (7, 7) => .8f, (3, _) => .75f, (6, _) => .6f, _ => 0
        }).Loud(Music + 2).Samples),
        Rattle = new("rattle", () => Drummed(7, (bar, beat) => beat % 3 == 0 ? 0 : bar == 3 ? .15f : .3f + .1f * (beat * 5 % 3), 1.9f).Loud(Music - 1).Samples),
        Bows = new("bows", () => Signals.Strings([146.8f, 155.6f, 220, 311.1f], 5 * Bar + .3f,
            t => .5f + .5f * MathF.Sin(t * MathF.PI / Bar) * MathF.Sin(t * MathF.PI / Bar)).Seamless(.3f).Loud(Music - 1).Samples);

    /// <summary>Hertz from which on somebody is known by his voice.</summary>
    const float Voices = 250;

    /// <summary>Seconds of eight beats.</summary>
    const float Bar = 1.82f;

    public static readonly Sound
        Pipes = Of("pipes", () => Wind(20, 210, 2).With(Wind(20, 900, 3), .2f).With(Hum(20, 49), .1f)),
        Halls = Of("halls", () => Wind(20, 260, 5).With(Hum(20, 100), .12f).With(Wind(20, 1900, 6), .06f)),
        Rooms = Of("rooms", () => Wind(20, 170, 15).With(Hum(20, 50), .08f).With(Wind(20, 2600, 16), .04f)),
        Night = Of("night", () => Wind(24, 420, 7).With(Wind(24, 1700, 8), .2f)),
        Hull = Of("hull", () => Wind(24, 130, 9).With(Hum(24, 43.7f), .3f).With(Wind(24, 620, 10), .3f)),
        Looms = Of("looms", () => Wind(20, 300, 12).With(Wind(20, 1300, 13), .15f)),
        Snowfall = Of("snowfall", () => Wind(24, 600, 21).With(Wind(24, 1500, 22), .25f)),
        /// <summary>Open air by day.</summary>
        Breeze = Of("breeze", () => Wind(16, 500, 41).With(Wind(16, 2100, 42), .15f));

    /// <summary>Below the surface of water.</summary>
    public static readonly Sound Deep = new("deep", () => Wave.Noise(12, 31).Low(260).Shape(t => .7f + .3f * MathF.Sin(t * .9f)).Normalized(.8f)
        .With(Throat.Bubbles(12, 1.5f, 14).Low(900), .5f).Seamless(1.5f).Loud(-28).Samples);

    static Sound Of(string name, Func<Wave> make) => new(name, () => Wide(make().Seamless(2).Loud(Rest)), 2);

    /// <summary>One ear hears what the other heard a while ago, so that it is all around.</summary>
    static float[] Wide(Wave loop)
    {
        float[] one = loop.Samples, both = new float[one.Length * 2];
        int ago = one.Length * 3 / 8;
        for (int i = 0; i < one.Length; i++) (both[2 * i], both[2 * i + 1]) = (one[i], one[(i + ago) % one.Length]);
        return both;
    }

    static Wave Drone(float[] notes, float length, int seed)
    {
        var all = Wave.Silence(length);
        for (int i = 0; i < notes.Length; i++)
        {
            float note = notes[i], slow = .11f + .07f * i + .013f * seed;
            all.With(Wave.Tone(length, t => note * (1 + .003f * MathF.Sin(t * slow * 9)), Wave.Saw)
                .Low(t => note * (5 + 3.5f * MathF.Sin(t * slow * 3 + i))).Shape(t => .6f + .4f * MathF.Sin(t * slow * 6.28f + i * 2)), 1f / (i + 1));
        }
        return all.Normalized(1);
    }

    /// <summary>Bows on the edge of a string: more breath than tone, each coming and going by itself.</summary>
    static Wave Breathed(float[] notes, float length, int seed)
    {
        var all = Wave.Silence(length);
        for (int i = 0; i < notes.Length; i++)
        {
            float note = notes[i], slow = .31f + .09f * i;
            int own = i;
            all.With(Wave.Tone(length, t => note * (1 + .004f * MathF.Sin(t * (4.1f + own))), Wave.Saw).Low(note * 4).High(note * .8f)
                .With(Wave.Noise(length, seed + i).Band(note * 2, 30), 2.5f).Shape(t => MathF.Pow(.5f + .5f * MathF.Sin(t * slow * 2 + own * 1.9f), 2)), .4f);
        }
        return all.Normalized(1);
    }

    static Wave Wind(float length, float hertz, int seed) =>
        Wave.Noise(length, seed).Band(t => hertz * (1 + .35f * MathF.Sin(t * .7f + seed) + .2f * MathF.Sin(t * 1.9f)), 1.3f)
            .Shape(t => .55f + .3f * MathF.Sin(t * .5f + seed) + .15f * MathF.Sin(t * 1.3f)).Normalized(1);

    static Wave Hum(float length, float hertz) =>
        Wave.Tone(length, hertz).With(Wave.Tone(length, hertz * 2.004f), .6f)
            .With(Wave.Tone(length, hertz * 4.002f, Wave.Saw).Low(hertz * 9), .3f).Normalized(1);

    static Wave Chimes(float length, float[] notes, int seed)
    {
        Random chance = new(seed);
        var all = Wave.Silence(length);
        for (int i = 0; i < notes.Length * 2; i++)
        {
            float note = notes[i % notes.Length], at = (i + chance.NextSingle()) / (notes.Length * 2) * (length - 3);
            all.With(Wave.Tone(3, note).Struck(2.8f).With(Wave.Tone(3, note * 2.76f).Struck(1.2f), .3f), .4f + .6f * chance.NextSingle(), at);
        }
        return all.InRoom(.3f, 3);
    }

    /// <param name="loud">Of each beat of each bar.</param>
    static Wave Drummed(int bars, Func<int, int, float> loud, float tune = .85f)
    {
        var all = Wave.Silence(0);
        for (int i = 0; i < bars * 8; i++)
            if (loud(i / 8, i % 8) is var now and > 0)
                all.With(Knocks.Panel.Struck(1400, i % 8 + 3, tune).With(Wave.Tone(.3f, t => (90 * MathF.Exp(-t * 18) + 45) * tune / .85f).Struck(.2f), .5f),
                    now, i * Bar / 8);
        return all.Round(bars * Bar);
    }
}
