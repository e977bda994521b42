namespace HollowHunt;

/// <summary>One tone in which a thing answers: its hertz, the seconds until it has faded, and how loud it is.</summary>
public readonly record struct Partial(float Hertz, float Ring, float Loud);

/// <summary>What things answer when something strikes them, each time a little elsewhere.</summary>
public static class Knocks
{
    public static readonly Partial[]
        Board = [new(142, .07f, .8f), new(236, .06f, 1), new(371, .05f, .9f), new(548, .045f, .8f), new(790, .035f, .6f), new(1180, .025f, .4f),
            new(1730, .018f, .3f)],
        Panel = [new(88, .16f, 1), new(133, .13f, .9f), new(214, .1f, .9f), new(342, .08f, .7f), new(511, .06f, .6f),
            new(905, .04f, .4f), new(1490, .02f, .3f)],
        Stone = [new(118, .025f, .7f), new(410, .012f, .5f), new(930, .01f, .6f), new(1900, .008f, .6f), new(3300, .006f, .5f)],
        Sheet = [new(167, .22f, .7f), new(293, .35f, .6f), new(446, .3f, .8f), new(711, .26f, .6f), new(1130, .2f, .5f),
            new(1790, .14f, .4f), new(2870, .09f, .3f)],
        Steel = [new(640, .2f, .5f), new(1027, .3f, .8f), new(1590, .24f, .7f), new(2410, .2f, .6f), new(3720, .14f, .5f), new(5480, .08f, .3f)];

    /// <param name="hard">Hertz up to which whatever strikes is heard itself: 300 is a sole, 4000 a heel of iron.</param>
    /// <param name="seed">Another place on the same thing.</param>
    public static Wave Struck(this Partial[] thing, float hard, int seed, float tune = 1)
    {
        Random chance = new(seed);
        var all = Wave.Noise(.025f, seed).Low(hard).Struck(.018f).Normalized(.8f).With(Wave.Silence(thing.Max(p => p.Ring) * 1.2f + .01f));
        foreach (var (hertz, ring, loud) in thing)
        {
            float at = hertz * tune * (.97f + .06f * chance.NextSingle()), share = loud * (.35f + .65f * chance.NextSingle()) / (1 + at / hard * at / hard);
            if (at < 18000) all.With(Wave.Tone(ring * 1.2f, at).Struck(ring * (.8f + .4f * chance.NextSingle())), share);
        }
        return all.Normalized(1);
    }

    /// <summary>Something that drags over something else; the grains are what makes it dry.</summary>
    public static Wave Scrape(float hertz, float seconds, int seed, float grains = 900)
    {
        Random chance = new(seed);
        float grain = 0;
        return Wave.Noise(seconds, seed).Each((s, _) =>
        {
            if (chance.NextSingle() < grains / Sound.Rate) grain = .3f + .7f * chance.NextSingle();
            grain *= .9965f;
            return s * grain;
        }).Band(hertz, .8f).Shape(t => Cords.Hump(t, 0, seconds)).Normalized(1);
    }
}
