namespace HollowHunt;

/// <summary>What things sound like that are swung, knocked and dropped.</summary>
public static class Blows
{
    const int Versions = 5;

    /// <summary>Something cuts through the air; the heavier, the deeper.</summary>
    public static Sound Swing(string name, float hertz, float seconds = .32f) => new($"{name} swung", Versions, i =>
    {
        float top = hertz * (1.1f + .08f * i), latest = .45f + .06f * i;
        return Wave.Noise(seconds, 7 + i).Band(t => hertz * .5f + top * 1.3f * Cords.Hump(t, (latest - .5f) * seconds, seconds), 1.6f)
            .Shape(t => Cords.Hump(t, 0, seconds)).Loud(-22).Samples;
    });

    /// <summary>Wood on something hard: a knock that dies quickly, and the boards around it.</summary>
    public static Sound Wood(string name, float hertz, float loud = .6f) => new($"{name} knocked", Versions, i =>
        Knocks.Board.Struck(2600, i + 1, hertz / 180).With(Knocks.Board.Struck(1300, i + 7, hertz / 130), .4f, .03f + .008f * i).Normalized(1).Drive(2)
            .Loud(Level(loud)).Samples);

    /// <summary>Metal that rings for so many seconds.</summary>
    public static Sound Metal(string name, float hertz, float ring, float loud = .6f) => new($"{name} struck", Versions, i =>
    {
        Random chance = new(i + 1);
        var all = Wave.Noise(.03f, 9 + i).High(2200).Struck(.025f).With(Knock(hertz * .4f, .08f), .7f);
        foreach (var (off, share) in (ReadOnlySpan<(float, float)>)[(1, .5f), (1.51f, .4f), (2.74f, .3f), (4.17f, .2f), (5.9f, .1f)])
            if (hertz * off < 18000) all.With(Wave.Tone(ring, hertz * off).Struck(ring / MathF.Sqrt(off)), share * (.4f + chance.NextSingle()));
        return all.Loud(Level(loud)).Samples;
    });

    /// <summary>Something soft falls, is squeezed or is hit: what gives way, and the skin or cloth over it.</summary>
    public static Sound Soft(string name, float hertz, float loud = .4f) => new($"{name} dropped", Versions, i =>
        Wave.Noise(.16f, 5 + i).Band(hertz * (1.5f + .15f * i), 1.1f).Struck(.13f).Normalized(1)
            .With(Wave.Noise(.03f, 15 + i).Band(1500 + 240 * i, .8f).Struck(.022f).Normalized(1), .55f)
            .With(Wave.Tone(.1f, t => hertz * (.7f + .8f * MathF.Exp(-t * 60))).Struck(.08f), .6f).With(Knocks.Scrape(2600, .1f, i), .12f, .02f)
            .Normalized(1).Drive(2.5f).Loud(Level(loud)).Samples);

    /// <summary>Somebody slides over the ground on his heels until he has no more speed.</summary>
    public static readonly Sound Slide = new("slide", Versions, i =>
        Knocks.Scrape(1500 + 90 * i, 1.15f, i, 1500).With(Wave.Noise(1.15f, i + 4).Band(t => 620 - 260 * t, .9f).Normalized(1), .7f)
            .Shape(t => MathF.Min(1, t * 14) * MathF.Pow(1 - t / 1.15f, .8f)).Loud(-22).Samples);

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
