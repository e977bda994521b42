namespace HollowHunt;

/// <summary>The sounds of menus and of the hunt's turning points.</summary>
public static class Signals
{
    /// <summary>The pointer is over something that can be pressed.</summary>
    public static readonly Sound Hover = new("hover", () => Wave.Noise(.05f, 3).Band(1900, 6).Struck(.05f).Loud(-28).Samples);
    public static readonly Sound Press = new("press", () =>
        Knocks.Board.Struck(2500, 5, .9f).With(Wave.Tone(.12f, t => 130 + 90 * MathF.Exp(-t * 60)).Struck(.1f), .2f).Loud(-22).Samples);
    /// <summary>One step back: softer than the one that led there.</summary>
    public static readonly Sound Back = new("back", () =>
        Knocks.Board.Struck(1400, 9, .75f).With(Wave.Tone(.12f, t => 95 + 60 * MathF.Exp(-t * 60)).Struck(.1f), .3f).Loud(-25).Samples);
    /// <summary>The game stands still.</summary>
    public static readonly Sound Halted = new("halted", () =>
        Knocks.Panel.Struck(700, 5, .9f).With(Wave.Noise(.3f, 15).Band(t => 250 + 1400 * MathF.Exp(-t * 14), 1.2f).Struck(.26f), .8f)
            .With(Wave.Tone(.3f, t => 62 + 130 * MathF.Exp(-t * 12)).Struck(.25f), .4f).Loud(-24).Samples);
    /// <summary>What was asked for can't be done here.</summary>
    public static readonly Sound Refused = new("refused", () =>
        Knocks.Board.Struck(700, 6, .8f).With(Wave.Tone(.16f, t => 84 + 40 * MathF.Exp(-t * 50)).Struck(.13f), .5f).Loud(-28).Samples);
    /// <summary>One picture of a draw rolls past.</summary>
    public static readonly Sound Roll = new("roll", 5, i => Knocks.Board.Struck(4200, i + 1, 1.9f + .12f * i).Loud(-31).Samples);
    /// <summary>Something to choose from snaps out: a ratchet that is let go.</summary>
    public static readonly Sound Wheel = new("wheel", () =>
    {
        var all = Wave.Silence(.24f);
        for (int i = 0; i < 4; i++) all.With(Knocks.Board.Struck(3200, i + 21, 1.3f + .16f * i), .45f + .18f * i, .03f * i + .006f * i * i);
        return all.Loud(-27).Samples;
    });
    /// <summary>A button comes.</summary>
    public static readonly Sound Appear = new("appear", () =>
        Wave.Tone(.5f, 220).Struck(.45f).With(Wave.Tone(.5f, 331).Struck(.35f), .5f).InRoom(.15f, .6f).Loud(-28).Samples);
    /// <summary>A drawn monster or map shows itself; four do at once.</summary>
    public static readonly Sound Reveal = new("reveal", () =>
        Knocks.Panel.Struck(2200, 4, .8f).With(Wave.Tone(1.4f, t => 55 + 30 * MathF.Exp(-t * 14)).Struck(.9f), .3f)
            .With(Wave.Noise(.5f, 4).Band(t => 2800 - 4000 * t, 2).Struck(.4f).Normalized(1), .8f).Drive(1.4f).InRoom(.25f, 1.2f).Loud(-24).Samples);
    /// <summary>The hunt begins.</summary>
    public static readonly Sound Horn = new("horn", () => Horns([98, 147, 197.2f], 4.2f).InRoom(.3f, 2.5f).Loud(-15).Samples);
    /// <summary>Something has seen the player.</summary>
    public static readonly Sound Seen = new("seen", () =>
        Strings([311, 330, 349, 370], 1.8f, t => MathF.Min(1, t * 14) * MathF.Exp(-t * 1.8f)).InRoom(.25f, 1.6f).Loud(-14).Samples);
    /// <summary>All lights go out at once.</summary>
    public static readonly Sound Dark = new("dark", () =>
        Knocks.Panel.Struck(900, 3, 1.4f).With(Wave.Tone(1.1f, t => 38 + 60 * MathF.Exp(-t * 9)).Struck(.8f), .7f).InRoom(.3f, 1.8f).Loud(-17).Samples);
    /// <summary>A last heartbeat.</summary>
    public static readonly Sound Heart = new("heart", 5, i => Beat(i).With(Beat(i + 5), .62f + .04f * i, .225f + .008f * i).Loud(-22).Samples);
    public static readonly Sound Revived = new("revived", () =>
        Strings([196, 294, 392], 2.6f, t => MathF.Min(1, t * 1.2f) * MathF.Min(1, (2.6f - t) * 1.2f)).InRoom(.3f, 2).Loud(-22).Samples);

    // what one hears of a heart on a small loudspeaker is the valve
    static Wave Beat(int seed) => Wave.Tone(.2f, t => (60 + seed % 5) * MathF.Exp(-t * 5) + 38).Struck(.17f)
        .With(Wave.Tone(.11f, t => 250 - 500 * t).Shape(t => Cords.Hump(t, 0, .11f)), .5f)
        .With(Wave.Noise(.07f, seed + 4).Band(360 + 12 * (seed % 4), 1.5f).Struck(.06f), .9f);

    static Wave Horns(float[] notes, float length)
    {
        var all = Wave.Silence(length);
        foreach (float note in notes)
            all.With(Wave.Tone(length, t => note * (1 + .004f * MathF.Sin(t * 27) - .03f * MathF.Exp(-t * 8)), Wave.Saw)
                .Low(t => 140 + 900 * Cords.Held(t, length, .8f, .7f)).Swell(.25f, 1.6f), .5f);
        return all.Drive(1.5f);
    }

    /// <summary>Bowed strings, each a little out of tune with itself.</summary>
    internal static Wave Strings(float[] notes, float length, Func<float, float> loudness)
    {
        var all = Wave.Silence(length);
        int voice = 0;
        foreach (float note in notes)
            for (int i = -1; i <= 1; i++)
            {
                float off = 1 + i * .0035f, shiver = 5 + voice++ * .37f;
                all.With(Wave.Tone(length, t => note * off * (1 + .004f * MathF.Sin(t * shiver * 6.28f)), Wave.Saw).Low(note * 5).High(note * .7f), .3f);
            }
        return all.Shape(loudness);
    }
}
