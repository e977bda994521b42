namespace HollowHunt;

/// <summary>What a small machine in the air lets one hear: its wings, its joints, and what it has to say.</summary>
public static class Rotors
{
    /// <summary>Recorded hanging still; played faster the more it has to do.</summary>
    public static readonly Sound Wings = new("small wings", () =>
        Wave.Tone(3, t => 142 + 2 * MathF.Sin(t * 7), Wave.Saw).Low(900).With(Wave.Tone(3, 287, Wave.Saw).Band(1250, 2), .5f)
            .With(Wave.Noise(3, 31).Band(2300, 1.2f), .6f).Shape(t => .75f + .25f * MathF.Sin(t * 131)).Seamless(.4f).Loud(-27).Samples);

    public static readonly Sound Joints = new("small joints", () =>
        Wave.Tone(2, t => 610 + 24 * MathF.Sin(t * 19), Wave.Saw).Band(1500, 3).With(Wave.Noise(2, 33).Band(3100, 3), .3f).Seamless(.3f).Loud(-30).Samples);

    /// <summary>It has found somebody; it has nobody left.</summary>
    public static readonly Sound Found = Chirp("found", 880, 1320, 1320), Calm = Chirp("calm", 990, 660);

    public static readonly Sound Breaks = new("small machine breaks", () =>
        Knocks.Steel.Struck(5200, 7, 1.2f).With(Knocks.Sheet.Struck(2600, 3, 1.3f), .8f, .02f)
            .With(Wave.Tone(.9f, t => 620 * MathF.Exp(-t * 3.2f) + 40, Wave.Saw).Low(1500).Struck(.7f), .5f, .03f).Drive(1.5f).Loud(-16).Samples);

    public static readonly Sound Drops = new("small machine drops", 5, i => Knocks.Sheet.Struck(2100 + 200 * i, i + 1, 1.1f + .1f * i).Loud(-24).Samples);

    public static readonly Sound[] All = [Wings, Joints, Found, Calm, Breaks, Drops];

    static Sound Chirp(string name, params float[] notes) => new($"small machine {name}", () =>
    {
        var all = Wave.Silence(notes.Length * .075f + .2f);
        for (int i = 0; i < notes.Length; i++)
            all.With(Wave.Tone(.13f, notes[i]).With(Wave.Tone(.13f, notes[i] * 2.01f), .3f).Swell(.006f, .09f), 1, i * .075f);
        return all.InRoom(.08f, .3f).Loud(-24).Samples;
    });
}
