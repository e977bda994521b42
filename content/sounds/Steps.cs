namespace HollowHunt;

/// <summary>What is underfoot.</summary>
public enum Ground { Concrete, Wood, Metal, Water, Grass, Snow, Tiles, Gravel }

/// <summary>Footsteps: a heel, a sole, and what the ground answers.</summary>
public static class Steps
{
    const int variants = 5;
    static readonly Sound[,,] made = new Sound[Enum.GetValues<Ground>().Length, 2, variants];

    /// <summary>One of several, so that no two steps sound alike.</summary>
    public static Sound On(Ground ground, bool heavy = false) => All(ground, heavy)[Chance.Range(0, variants)];

    public static Sound[] All(Ground ground, bool heavy = false) =>
        [.. Enumerable.Range(0, variants)
            .Select(i => made[(int)ground, heavy ? 1 : 0, i] ??= new($"step on {ground}", () => Make(ground, heavy, i + 1).Samples))];

    static Wave Make(Ground ground, bool heavy, int seed)
    {
        float tune = .9f + .05f * seed;
        var step = ground switch
        {
            Ground.Wood => Knock(140 * tune, .16f).With(Knock(310 * tune, .09f), .5f).With(Scuff(seed, 900, .07f), .3f),
            Ground.Metal => Knock(210 * tune, .35f).With(Knock(547 * tune, .5f), .35f).With(Knock(1310 * tune, .4f), .2f).With(Scuff(seed, 2400, .05f), .3f),
            Ground.Water => Scuff(seed, 700, .32f).With(Drops(seed), .8f),
            Ground.Grass => Scuff(seed, 2600, .2f).With(Scuff(seed + 9, 1400, .12f), .7f, .05f),
            Ground.Snow => Crunch(seed, 1800, .26f, 90),
            Ground.Gravel => Crunch(seed, 2900, .24f, 45),
            Ground.Tiles => Knock(190 * tune, .07f).With(Scuff(seed, 3200, .05f), .8f).With(Scuff(seed + 9, 2100, .05f), .4f, .07f),
            _ => Knock(95 * tune, .1f).With(Scuff(seed, 1500, .08f), .6f).With(Scuff(seed + 9, 1100, .06f), .3f, .06f),
        };
        if (heavy) step.With(Wave.Tone(.4f, t => 62 * MathF.Exp(-t * 4) + 30).Struck(.3f), 1.6f);
        // a monster is heard by its voice first
        return step.Loud(heavy ? -25 : -20);
    }

    static Wave Knock(float hertz, float ring) => Wave.Tone(ring + .02f, t => hertz * (1 + .5f * MathF.Exp(-t * 90))).Struck(ring);

    static Wave Scuff(int seed, float hertz, float length) =>
        Wave.Noise(length, seed * 31).Band(hertz, .9f).Shape(t => MathF.Min(1, t * 300) * MathF.Exp(-t * 5 / length)).Normalized(1);

    static Wave Crunch(int seed, float hertz, float length, int grains)
    {
        Random chance = new(seed);
        var all = Wave.Silence(length + .03f);
        for (int i = 0; i < grains; i++)
        {
            float at = (float)chance.NextDouble();
            all.With(Scuff(seed * 97 + i, hertz * (.6f + .8f * (float)chance.NextDouble()), .012f), 1 - at * .7f, at * length);
        }
        return all;
    }

    static Wave Drops(int seed)
    {
        Random chance = new(seed);
        var all = Wave.Silence(.4f);
        for (int i = 0; i < 7; i++)
        {
            float from = 500 + 1400 * (float)chance.NextDouble();
            all.With(Wave.Tone(.04f, t => from * (1 + t * 20)).Struck(.04f), .5f, .04f + .3f * (float)chance.NextDouble());
        }
        return all;
    }
}
