namespace HollowHunt;

/// <summary>What things sound like that are swung, knocked and dropped.</summary>
public static class Blows
{
    /// <summary>Something cuts through the air; the heavier, the deeper.</summary>
    public static Sound Swing(string name, float hertz, float seconds = .32f) => new($"{name} swung", () =>
        Wave.Noise(seconds, 7).Band(t => hertz * (.5f + 1.3f * MathF.Sin(MathF.PI * MathF.Min(t / seconds, 1))), 1.6f)
            .Shape(t => MathF.Pow(MathF.Sin(MathF.PI * MathF.Min(t / seconds, 1)), 2)).Loud(-22).Samples);

    /// <summary>Wood on something hard: a knock that dies quickly, and the boards around it.</summary>
    public static Sound Wood(string name, float hertz, float loud = .6f) =>
        new($"{name} knocked", () => Knock(hertz, .13f).With(Knock(hertz * 2.3f, .06f), .6f).With(Knock(hertz * .7f, .16f), .5f, .045f)
        .With(Wave.Noise(.05f, 3).Band(hertz * 6, 1).Struck(.04f), .5f).Loud(Level(loud)).Samples);

    /// <summary>Metal that rings for so many seconds.</summary>
    public static Sound Metal(string name, float hertz, float ring, float loud = .6f) => new($"{name} struck", () =>
    {
        var all = Wave.Noise(.03f, 9).High(2200).Struck(.025f).With(Knock(hertz * .4f, .08f), .9f);
        foreach (var (off, share) in (ReadOnlySpan<(float, float)>)[(1, .5f), (1.51f, .4f), (2.74f, .3f), (4.17f, .2f), (5.9f, .1f)])
            all.With(Wave.Tone(ring, hertz * off).Struck(ring / MathF.Sqrt(off)), share);
        return all.Loud(Level(loud)).Samples;
    });

    /// <summary>Something soft falls or is squeezed.</summary>
    public static Sound Soft(string name, float hertz, float loud = .4f) => new($"{name} dropped", () =>
        Wave.Noise(.2f, 5).Low(hertz * 5).Struck(.16f).With(Wave.Tone(.14f, t => hertz * (.6f + MathF.Exp(-t * 50))).Struck(.12f), .9f)
            .Loud(Level(loud)).Samples);

    /// <summary>Two catches snap open, and cloth is torn off a roll.</summary>
    public static Sound Opened(string name) => new($"{name} opened", () =>
        Gunfire.Clack(2600, .04f, 2).With(Gunfire.Clack(2450, .04f, 3), 1, .13f)
            .With(Wave.Noise(.5f, 6).Band(t => 2100 + 1800 * t, 1.4f).Shape(t => (.6f + .4f * MathF.Sin(t * 170)) * MathF.Sin(MathF.PI * t / .5f)), .5f, .42f)
            .Loud(-22).Samples);

    /// <summary>A string that is let go: its slap, its hum, and what it sends past the ear.</summary>
    public static readonly Sound Twang = new("bowstring", () =>
        Wave.Tone(.32f, t => 118 * (1 + .5f * MathF.Exp(-t * 45))).Struck(.13f).With(Wave.Tone(.25f, 237).Struck(.08f), .5f).With(Knock(420, .05f), .7f)
            .With(Wave.Noise(.22f, 8).Band(t => 2600 - 6000 * t, 1.3f).Struck(.1f), .45f, .015f).Loud(-20).Samples);

    /// <summary>In LUFS: a hammer is .8, cloth .1.</summary>
    static float Level(float loud) => 20 * MathF.Log10(loud) - 14;

    static Wave Knock(float hertz, float ring) => Wave.Tone(ring + .02f, t => hertz * (1 + .4f * MathF.Exp(-t * 70))).Struck(ring);
}
