namespace HollowHunt;

/// <summary>What vehicles sound like. Motors are recorded idling, and played faster the more they turn.</summary>
public static class Motors
{
    /// <summary>Six easy-going cylinders; four eager ones; two large ones that don't take turns evenly.</summary>
    public static readonly Sound
        Six = new("six cylinders", () => Firing(48, .1f, 260, 0).Samples),
        Four = new("four cylinders", () => Firing(62, .22f, 520, 0).Samples),
        Twin = new("two cylinders", () => Firing(34, .55f, 680, .18f).Samples);

    public static readonly Sound Starter = new("starter", () =>
        Wave.Tone(.9f, t => 150 + 20 * MathF.Sin(t * 42), Wave.Saw).Low(900).Shape(t => .5f + .5f * MathF.Abs(MathF.Sin(t * 21)))
            .With(Wave.Noise(.9f, 3).Band(1800, 2), .12f).Swell(.02f, .12f).Loud(-22).Samples);

    public static readonly Sound Dies = new("motor dies", () =>
        Wave.Tone(.8f, t => 48 * (1 - .6f * t), Wave.Saw).Low(240).Shape(t => .6f + .4f * MathF.Sin(t * 60)).Swell(.01f, .5f).Loud(-22).Samples);

    public static readonly Sound Squeal = new("squeal", () =>
        Wave.Tone(2.5f, t => 820 + 25 * MathF.Sin(t * 31) + 14 * MathF.Sin(t * 71), Wave.Saw).Band(900, 3).With(Wave.Noise(2.5f, 12).Band(1300, 1.5f), .7f)
            .Seamless(.3f).Loud(-20).Samples);

    public static readonly Sound
        Horn = new("horn", () => Wave.Tone(.7f, 415, Wave.Saw).With(Wave.Tone(.7f, 494, Wave.Saw), .9f).Band(900, 1).Swell(.02f, .08f).Loud(-18).Samples),
        Beep = new("beep", () => Wave.Tone(.45f, 587, Wave.Saw).Band(1300, 1.4f).Swell(.01f, .06f).Loud(-20).Samples);

    public static readonly Sound Shift = new("shift",
        () => Wave.Noise(.12f, 5).Band(700, 2).Struck(.05f).With(Wave.Tone(.12f, 190).Struck(.04f), .8f).Loud(-22).Samples);

    public static readonly Sound Crash = new("crash", () =>
    {
        Random chance = new(6);
        var all = Wave.Noise(1.4f, 8).Low(420).Struck(.16f);
        for (int i = 0; i < 14; i++)
            all.With(Wave.Tone(.3f, 300 + 2400 * (float)chance.NextDouble()).Struck(.09f), .12f + .2f * (float)chance.NextDouble(),
                .5f * (float)(chance.NextDouble() * chance.NextDouble()));
        return all.With(Wave.Noise(.6f, 9).Band(3800, 1.5f).Struck(.14f), .35f, .03f).Loud(-16).Samples;
    });

    /// <param name="bark">How much of each stroke is heard, from 0 to 1.</param>
    /// <param name="limp">How much later than it should every second stroke comes, as a share of its time.</param>
    static Wave Firing(float strokes, float bark, float bright, float limp)
    {
        const float seconds = 3;
        float Stroke(float t)
        {
            float at = t * strokes, place = at - MathF.Floor(at);
            if ((int)at % 2 == 1) place -= limp;
            return place < 0 ? 0 : MathF.Exp(-place * 5);
        }
        return Wave.Noise(seconds, 21).Low(bright).Shape(Stroke).Normalized(bark)
            .With(Wave.Tone(seconds, strokes, Wave.Saw).Low(bright * .6f), .55f).With(Wave.Tone(seconds, strokes / 2, Wave.Saw).Low(160), .5f)
            .Seamless(.3f).Loud(-17);
    }
}
