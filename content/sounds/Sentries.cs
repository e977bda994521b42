namespace HollowHunt;

/// <summary>What a gun that guards a place lets one hear: it is known before it fires.</summary>
public static class Sentries
{
    /// <summary>Its turntable, recorded at the pace at which it looks around.</summary>
    public static readonly Sound Turns = new("sentry turns", () =>
        Wave.Tone(3, t => 88 + 3 * MathF.Sin(t * 4.2f), Wave.Saw).Low(520).With(Wave.Noise(3, 41).Band(1700, 3).Shape(t => .6f + .4f * MathF.Sin(t * 88)), .35f)
            .Seamless(.4f).Loud(-27).Samples);

    /// <summary>It isn't sure; it has found somebody; he has escaped; it is on another's side; it is off.</summary>
    public static readonly Sound Wonders = Beeps("wonders", 520, 660), Finds = Beeps("finds", 990, 990, 1480), Calms = Beeps("calms", 660, 440),
        Agrees = Beeps("agrees", 523, 659, 784, 1046);

    public static readonly Sound GoesOff = new("sentry goes off", () =>
        Wave.Tone(1.3f, t => 300 * MathF.Exp(-t * 2.4f) + 24, Wave.Saw).Low(t => 900 * MathF.Exp(-t * 2) + 60).Swell(.01f, .5f)
            .With(Knocks.Sheet.Struck(900, 5, 1.2f), .6f, .95f).Loud(-22).Samples);

    /// <summary>A belt runs in, and the bolt closes.</summary>
    public static readonly Sound Loads = new("sentry loads", () =>
    {
        var all = Wave.Silence(2.3f).With(Knocks.Steel.Struck(1900, 3, .9f), .7f).With(Knocks.Steel.Struck(2600, 8, 1.1f), 1, 1.95f);
        for (int i = 0; i < 14; i++) all.With(Knocks.Sheet.Struck(3400 + i % 3 * 240, i + 2, .5f), .3f, .35f + i * .1f);
        return all.Loud(-22).Samples;
    });

    public static readonly Sound[] All = [Turns, Wonders, Finds, Calms, Agrees, GoesOff, Loads];

    static Sound Beeps(string name, params float[] notes) => new($"sentry {name}", () =>
    {
        var all = Wave.Silence(notes.Length * .1f + .25f);
        for (int i = 0; i < notes.Length; i++) all.With(Wave.Tone(.09f, notes[i], Wave.Triangle).Swell(.004f, .03f), 1, i * .1f);
        return all.InRoom(.1f, .3f).Loud(-20).Samples;
    });
}
