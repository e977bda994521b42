namespace HollowHunt;

/// <summary>What trams let one hear that go nowhere.</summary>
public static class TramSounds
{
    public static readonly Sound
        /// <summary>It hides steps beside it.</summary>
        Motor = new("tram motor", 3, i => Wave.Tone(6, t => 74 + 5 * i + 1.2f * MathF.Sin(t * 2.1f), Wave.Saw).Band(260 + 40 * i, 2).Normalized(1)
            .With(Wave.Tone(6, 148 + 10 * i), .25f).With(Wave.Noise(6, i + 3).Band(1300, 1.1f), .16f)
            .Shape(t => .8f + .2f * MathF.Sin(t * (1.05f + .2f * i))).Seamless(.5f).Loud(-25).Samples),
        Bell = new("tram bell", () => Clang(5, .26f).Loud(-14).Samples),
        /// <summary>One that leaves, streets away.</summary>
        FarBell = new("far tram", 3, i => Clang(2, .34f).Low(1500).InRoom(.5f, 3)
            .With(Wave.Noise(4, i).Band(340 + 40 * i, 1.4f).Swell(1.5f, 2).Normalized(.35f))
            .Loud(-30).Samples),
        Switch = new("headlight switch", () => Knocks.Steel.Struck(2600, 5, 1.4f).With(Wave.Tone(.5f, t => 190 - 260 * t, Wave.Saw).Low(700).Struck(.4f), .4f)
            .Loud(-20).Samples);

    static Wave Clang(int strokes, float apart)
    {
        var all = Wave.Silence(strokes * apart + 1.6f);
        for (int i = 0; i < strokes; i++)
            foreach (var (hertz, loud) in ((float, float)[])[(812, 1), (1630, .6f), (2187, .5f), (3420, .25f)])
                all.With(Wave.Tone(1.4f, hertz).Struck(1.3f - hertz / 4000), loud * (i % 2 == 0 ? 1 : .8f), i * apart);
        return all.With(Knocks.Steel.Struck(4000, 3), .5f);
    }
}
