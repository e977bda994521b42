namespace HollowHunt;

/// <summary>What a place sounds like when nothing happens, and the music under it; loops without a seam.</summary>
/// <remarks>Whatever could be recognised when it comes again is no part of a bed: those are <see cref="Strays"/>.</remarks>
public static class Beds
{
    /// <summary>In LUFS: what is always there is hardly noticed. Music says how loud it is when it is played.</summary>
    const float Rest = -35.5f, Music = -17;

    public static readonly Sound
        Title = new("title", () => Wide(Drone([55, 82.4f, 110], 24, 1).Louder(.5f).With(Breathed([220, 261.6f, 329.6f], 24, 3), .8f)
            .Seamless(3).With(Chimes(21, [659.3f, 622.3f, 493.9f, 466.2f], 5), .7f).Round(21).Loud(Music)), 2),
        /// <summary>Under every hunt; louder the closer it is. Bows that hardly move, and something that scrapes.</summary>
        Dread = new("dread", () => Wide(Drone([55, 58.3f], 16, 4).Louder(.35f).With(Breathed([277.2f, 293.7f, 415.3f, 440], 16, 4), 1)
            .With(Wave.Noise(16, 6).Band(t => 1500 + 500 * MathF.Sin(t * .8f), 14).Shape(t => MathF.Pow(MathF.Max(0, MathF.Sin(t * .785f)), 3)).Normalized(1),
                .35f)
            .Seamless(2).Loud(Music)), 2),
        /// <summary>While something runs after the player.</summary>
        Pursuit = new("pursuit", () => Drums(Bars * 8).With(Signals.Strings([146.8f, 155.6f, 220, 311.1f], Bars * Bar + .3f,
            t => .5f + .5f * MathF.Sin(t * MathF.PI / Bar) * MathF.Sin(t * MathF.PI / Bar)).Seamless(.3f), .5f).Round(Bars * Bar).Loud(Music + 4).Samples);

    /// <summary>Seconds of eight beats of the drums, and how many of those there are.</summary>
    const float Bar = 1.82f;
    const int Bars = 4;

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

    static Wave Drums(int beats)
    {
        var all = Wave.Silence(0);
        for (int i = 0; i < beats; i++)
        {
            float loud = (i % 8) switch { 0 => 1, 3 => .75f, 6 => .6f, _ => .22f };
            all.With(Knocks.Panel.Struck(1400, i % 8 + 3, .85f).With(Wave.Tone(.3f, t => 90 * MathF.Exp(-t * 18) + 45).Struck(.2f), .5f), loud, i * Bar / 8);
        }
        return all;
    }
}
