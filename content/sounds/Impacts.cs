namespace HollowHunt;

/// <summary>What a bullet sounds like where it lands.</summary>
public static class Impacts
{
    public static readonly Sound
        Wood = new("hit wood", () => Thud(210, .1f, 2).With(Crack(1500, .05f, 3), .8f).With(Crack(2600, .09f, 4), .3f, .04f).Loud(-18).Samples),
        Metal = new("hit metal", () => Gunfire.Clack(1650, .3f, 5).With(Whine(), .35f, .02f).Loud(-18).Samples),
        Stone = new("hit stone", () => Crack(2400, .05f, 6).With(Thud(160, .07f, 7), .7f).With(Grit(.35f, 3100), .45f, .05f).Loud(-18).Samples),
        Cloth = new("hit cloth", () => Thud(120, .09f, 8).With(Crack(800, .05f, 9), .4f).Loud(-23).Samples),
        Flesh = new("hit flesh",
            () => Thud(95, .12f, 10).With(Wave.Noise(.11f, 11).Band(t => 1100 - 5000 * t, 2).Struck(.09f), .7f, .01f).Loud(-20).Samples),
        Water = new("hit water", () => Wave.Noise(.45f, 12).Band(t => 700 + 1500 * MathF.Exp(-t * 9), .8f).Struck(.4f)
            .With(Wave.Tone(.12f, t => 320 + 1900 * t).Struck(.11f), .5f, .03f).Loud(-20).Samples),
        Glass = new("broken glass",
            () => Crack(5200, .05f, 16).With(Crack(3400, .09f, 17), .7f, .01f).With(Grit(.9f, 5600), .8f, .04f).Loud(-18).Samples),
        Earth = new("hit earth", () => Thud(85, .13f, 13).With(Grit(.3f, 1400), .4f, .03f).Loud(-20).Samples),
        Explosion = new("explosion", () =>
        {
            var blast = Wave.Noise(.9f, 14).Low(t => 2600 * MathF.Exp(-t * 9) + 120).Struck(.8f)
                .With(Wave.Tone(.9f, t => 30 + 90 * MathF.Exp(-t * 12)).Struck(.85f), 1.5f).Drive(3);
            return blast.With(Wave.Noise(2.4f, 15).Low(t => 700 * MathF.Exp(-t * 2) + 90).Struck(2.3f), .8f, .05f).With(Grit(1.4f, 1700), .16f, .5f)
                .InRoom(.12f, 1.4f).Loud(-7).Samples;
        });

    static Wave Thud(float hertz, float ring, int seed) =>
        Wave.Tone(ring + .02f, t => hertz * (.7f + .8f * MathF.Exp(-t * 60))).Struck(ring).With(Wave.Noise(.02f, seed).Low(2500).Struck(.015f), .6f);
    static Wave Crack(float hertz, float ring, int seed) => Wave.Noise(ring + .01f, seed).Band(hertz, 1.2f).Struck(ring).Normalized(1);

    /// <summary>The bullet goes on and sings.</summary>
    static Wave Whine() => Wave.Tone(.5f, t => 2900 * MathF.Exp(-t * 1.6f) + 60 * MathF.Sin(t * 240)).Shape(t => MathF.Min(1, t * 40) * MathF.Exp(-t * 7));

    /// <summary>Small things that rain down.</summary>
    static Wave Grit(float seconds, float hertz)
    {
        Random chance = new(3);
        var all = Wave.Silence(seconds + .02f);
        for (int i = 0; i < 60 * seconds; i++)
        {
            float at = MathF.Pow(chance.NextSingle(), 1.6f);
            all.With(Crack(hertz * (.6f + .9f * chance.NextSingle()), .014f, 50 + i), 1 - .8f * at, at * seconds);
        }
        return all;
    }
}
