namespace HollowHunt;

/// <summary>What somebody hears of himself in water, and others of him.</summary>
public static class Waters
{
    const int Versions = 5;

    public static readonly Sound
        /// <summary>Hands draw through the surface.</summary>
        Stroke = new("stroke", Versions, i => Pull(i, 700 + 90 * i, .55f).With(Steps.Splash(i + 60, .3f), .35f, .12f).Loud(-25).Samples),
        /// <summary>An arm falls onto it.</summary>
        Slap = new("slap", Versions, i => Steps.Splash(i + 70, .42f).With(Pull(i + 5, 900, .4f), .5f, .05f).Loud(-22).Samples),
        StrokeBelow = new("stroke below", Versions, i => Pull(i + 9, 210 + 25 * i, .8f).Low(600).Loud(-24).Samples),
        /// <summary>Breath that goes up past the ears.</summary>
        Bubbles = new("bubbles", Versions, i => Throat.Bubbles(1.1f + .1f * i, 20, i + 3).Low(1500).With(Wave.Noise(1, i).Low(240).Struck(.8f),
            .25f).Loud(-23).Samples),
        /// <summary>A head comes up, and the water runs off it.</summary>
        Surfacing = new("surfacing", Versions, i => Steps.Splash(i + 80, .7f).With(Pull(i + 14, 1500, .5f), .7f).Loud(-20).Samples),
        /// <summary>From high up: a blow, a hollow that closes, and all that comes down again.</summary>
        Plunge = new("plunge", Versions, i => Steps.Splash(i + 90, 1.5f).With(Wave.Tone(.5f, t => 95 - 60 * t).Struck(.4f), 1.4f, .03f)
            .With(Throat.Bubbles(1.6f, 22, i + 20), .5f, .3f).Loud(-14).Samples);

    static Wave Pull(int seed, float hertz, float length) =>
        Wave.Noise(length, seed).Band(t => hertz * (.7f + 1.1f * MathF.Sin(t / length * 2.6f)), 1.1f).Shape(t => Cords.Hump(t, 0, length)).Normalized(1)
            .With(Throat.Bubbles(length, 8, seed), .25f);
}
