/*
 * Mixes knocks, bursts of filtered noise and falling tones into one sound for each thing that is
 * hit. Every recipe goes through Of, which hands it a version number i and brings the result to
 * its level. That number serves as seed and often bends a pitch or a time too, so changing an
 * offset changes how the versions sound.
 */
namespace HollowHunt;

/// <summary>What a bullet sounds like where it lands.</summary>
public static class Impacts
{
    const int Versions = 5;

    /// <summary>
    /// In the explosion, Drive(3) roughens only the blow and the fire; the long tail and the grit
    /// are mixed in after it.
    /// </summary>
    public static readonly Sound
        Wood = Of("hit wood", -18, i => Knocks.Board.Struck(5200, i + 1, 1.3f).With(Grit(.16f, 2300, i), .35f, .02f)),
        Metal = Of("hit metal", -18, i => Knocks.Steel.Struck(9000, i + 1, .8f + .1f * i).With(Whine(i), .35f, .02f)),
        Stone = Of("hit stone", -18, i => Knocks.Stone.Struck(7000, i + 1).With(Grit(.35f, 3100, i), .5f, .03f)),
        Cloth = Of("hit cloth", -23, i => Thud(170, .09f, i).With(Crack(900, .05f, i + 9), .6f)),
        Flesh = Of("hit flesh", -20, i => Thud(150, .11f, i).With(Crack(1500, .03f, i + 3), .6f)
            .With(Wave.Noise(.11f, 11 + i).Band(t => 1200 - 5000 * t, 2).Struck(.09f).Normalized(1), .6f, .012f)),
        Water = Of("hit water", -20, i => Steps.Splash(i + 60, .34f)),
        Glass = Of("broken glass", -18, i => Crack(5200, .05f, 16 + i).With(Crack(3400, .09f, 27 + i), .7f, .01f).With(Grit(.9f, 5600, i), .8f, .04f)),
        Earth = Of("hit earth", -20, i => Thud(130, .12f, i).With(Grit(.3f, 1400, i), .5f, .02f)),
        /// <summary>The blow, the fire behind it, and what comes down again.</summary>
        Explosion = Of("explosion", -7,
            i => Wave.Noise(.03f, i).Struck(.025f).With(Wave.Noise(.9f, 14 + i).Low(t => 5200 * MathF.Exp(-t * 10) + 260).Struck(.8f), 1.2f)
            .With(Wave.Tone(.9f, t => 36 + 90 * MathF.Exp(-t * 12)).Struck(.7f), .9f).Drive(3)
            .With(Wave.Noise(2.4f, 25 + i).Band(t => 1100 * MathF.Exp(-t * 1.5f) + 160, .6f).Struck(2.3f).Normalized(1), .5f, .05f)
            .With(Grit(1.4f, 1700, i), .25f, .5f).InRoom(.12f, 1.4f));

    /// <summary>
    /// Normalized comes first so that Drive meets every mix at the same level, and Loud last
    /// because Drive changes the level.
    /// </summary>
    static Sound Of(string name, float loud, Func<int, Wave> make) => new(name, Versions, i => make(i).Normalized(1).Drive(1.6f).Loud(loud).Samples);

    static Wave Thud(float hertz, float ring, int seed) => Wave.Noise(ring + .02f, seed).Band(hertz, 1.3f).Struck(ring).Normalized(1);

    static Wave Crack(float hertz, float ring, int seed) => Wave.Noise(ring + .01f, seed).Band(hertz, 1.2f).Struck(ring).Normalized(1);

    /// <summary>The bullet goes on and sings.</summary>
    static Wave Whine(int seed)
    {
        // A higher start sinks faster: seed 0 falls from 2300 to about 1395 hertz in half a
        // second, seed 4 from 3700 to about 1232.
        float from = 2300 + 350 * seed, sinks = 1 + .3f * seed;
        return Wave.Tone(.5f, t => from * MathF.Exp(-t * sinks) + 60 * MathF.Sin(t * 240)).Shape(t => MathF.Min(1, t * 40) * MathF.Exp(-t * 7));
    }

    /// <summary>Small things that rain down.</summary>
    static Wave Grit(float seconds, float hertz, int seed)
    {
        Random chance = new(seed);
        var all = Wave.Silence(seconds + .02f);
        for (int i = 0; i < 60 * seconds; i++)
        {
            // The power crowds the grains towards the start: a draw of .5 becomes .33, which in .9
            // seconds lands at .3, with loudness .74.
            float at = MathF.Pow(chance.NextSingle(), 1.6f);
            all.With(Crack(hertz * (.6f + .9f * chance.NextSingle()), .014f, 50 + i + seed), 1 - .8f * at, at * seconds);
        }
        return all;
    }
}
