/*
 * Builds footsteps out of struck, scraped and noisy waves, in several variants for each ground and
 * weight. On picks at random from the set that All returns, and All fills gaps in a shared table,
 * so later calls reuse the same Sound objects. Each Sound gets a delegate that runs Make, which
 * layers the waves for its ground and sets their final loudness. The variant's number seeds the
 * randomness inside, so a variant comes out the same whenever it is made.
 */
namespace HollowHunt;

/// <summary>What is underfoot.</summary>
public enum Ground { Concrete, Wood, Metal, Water, Grass, Snow, Tiles, Gravel, Carpet }

/// <summary>Footsteps: a heel, what the ground answers, and a moment later the sole that rolls over it.</summary>
public static class Steps
{
    const int variants = 5;
    /// <summary>
    /// Indexed by ground, then 0 for light or 1 for heavy, then variant; null until All first needs
    /// it.
    /// </summary>
    static readonly Sound[,,] made = new Sound[Enum.GetValues<Ground>().Length, 2, variants];

    /// <summary>As loud as each is, in LUFS: that of somebody light, and of something heavy.</summary>
    const float Light = -23, Heavy = -21;

    /// <summary>One of several, so that no two steps sound alike.</summary>
    public static Sound On(Ground ground, bool heavy = false) => All(ground, heavy)[Chance.Range(0, variants)];

    public static Sound[] All(Ground ground, bool heavy = false) =>
        [.. Enumerable.Range(0, variants)
            .Select(i => made[(int)ground, heavy ? 1 : 0, i] ??= new($"step on {ground}", () => Make(ground, heavy, i + 1).Samples))];

    static Wave Make(Ground ground, bool heavy, int seed)
    {
        // Weight isn't part of the seed, so light and heavy steps share their draws: the first
        // goes to rolls, the second to toe.
        Random chance = new(seed * 7 + (int)ground);
        // whoever is heavy comes down harder, and rolls on for longer
        float tune = heavy ? .78f : 1, rolls = (heavy ? .11f : .075f) + .03f * chance.NextSingle(), toe = .35f + .3f * chance.NextSingle();
        // Where a second strike uses them, toe scales its loudness and rolls delays it in seconds.
        // Concrete has no arm of its own and takes the last one, as a new ground would.
        var step = ground switch
        {
            Ground.Wood => Knocks.Board.Struck(1500, seed, tune).With(Knocks.Board.Struck(900, seed + 9, tune * 1.1f), toe, rolls)
                .With(Knocks.Scrape(1900, .09f, seed), .16f, .02f),
            Ground.Metal => Knocks.Sheet.Struck(2600, seed, tune).With(Knocks.Sheet.Struck(1500, seed + 9, tune), toe * .7f, rolls)
                .With(Knocks.Scrape(3200, .08f, seed), .2f, .03f),
            Ground.Water => Splash(seed, heavy ? .5f : .36f),
            Ground.Grass => Knocks.Scrape(2600, .22f, seed, 500).With(Knocks.Scrape(1300, .16f, seed + 9, 300), .7f, rolls).With(Body(seed, tune), .35f),
            Ground.Snow => Crunch(seed, 1700, .28f, 110).With(Body(seed, tune), .25f),
            Ground.Gravel => Crunch(seed, 2800, .25f, 55).With(Body(seed, tune), .3f),
            Ground.Carpet => Body(seed, tune).With(Knocks.Scrape(700, .12f, seed, 250), .5f, .02f),
            Ground.Tiles => Knocks.Stone.Struck(3800, seed, tune * 1.25f).With(Knocks.Stone.Struck(2600, seed + 9, tune * 1.4f), toe, rolls)
                .With(Knocks.Scrape(3600, .06f, seed), .12f, .03f),
            _ => Knocks.Stone.Struck(2100, seed, tune).With(Knocks.Stone.Struck(1200, seed + 9, tune), toe * .8f, rolls)
                .With(Knocks.Scrape(2300, .11f, seed), .3f, .015f),
        };
        // With mixes into step itself, so its result can be dropped here.
        if (heavy) step.With(Body(seed, .7f), .8f).With(Knocks.Scrape(1100, .16f, seed + 4, 400), .25f, .05f);
        // Loudness comes last, because mixing and driving change it. Carpet ends 7 lower: -30
        // light, -28 heavy.
        return step.High(heavy ? 55 : 90).Normalized(1).Drive(2).Loud((heavy ? Heavy : Light) - (ground == Ground.Carpet ? 7 : 0));
    }

    /// <summary>The weight itself, without a tone.</summary>
    static Wave Body(int seed, float tune) => Wave.Noise(.09f, seed + 20).Band(170 * tune, 1.2f).Struck(.07f).Normalized(1);

    static Wave Crunch(int seed, float hertz, float length, int grains)
    {
        Random chance = new(seed);
        // The extra .03 s holds a .012 s grain that starts right at the end.
        var all = Wave.Silence(length + .03f);
        for (int i = 0; i < grains; i++)
        {
            // One draw sets both delay and loudness, so the crunch fades: in snow of .28 s, .5
            // means .14 s and .65.
            float at = chance.NextSingle();
            all.With(Wave.Noise(.012f, seed * 97 + i).Band(hertz * (.6f + .8f * chance.NextSingle()), 1).Struck(.011f).Normalized(1),
                1 - at * .7f, at * length);
        }
        return all.Normalized(1);
    }

    /// <summary>Something goes into water: a slap, what it pushes aside, and the drops that come back.</summary>
    public static Wave Splash(int seed, float length)
    {
        Random chance = new(seed);
        // The band falls from 3500 Hz towards 900, while the noise rises within 4 ms.
        var all = Wave.Noise(length, seed).Band(t => 900 + 2600 * MathF.Exp(-t * 12), .7f)
            .Shape(t => MathF.Min(1, t * 250) * MathF.Exp(-t * 6 / length)).Normalized(1)
            .With(Wave.Noise(.05f, seed + 3).Low(700).Struck(.045f).Normalized(1), .8f);
        // A length of .36 gives ten drops, .5 gives thirteen.
        for (int i = 0; i < 26 * length; i++)
        {
            float from = 450 + 1700 * chance.NextSingle(), at = chance.NextSingle();
            // Each drop's pitch about doubles in .045 s, and a late one can ring on past length.
            all.With(Wave.Tone(.045f, t => from * (1 + t * 22)).Struck(.04f), .1f + .5f * chance.NextSingle() * (1 - at * .5f), .05f + at * length);
        }
        return all;
    }
}
