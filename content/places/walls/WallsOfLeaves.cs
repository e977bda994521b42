/*
 * Builds the props that show in hedge walls out of simple shapes placed on a Site. Bare and Low
 * are the entry points: Traces.Of turns a list of drawing methods into one Action<Site>. Low
 * reuses Face, Ribbons and Shears on a site moved down by .8 or .85, so the face drops from 1.55
 * to .7. The methods share only the materials, and take their variation from at.Luck.
 */
namespace HollowHunt;

/// <summary>What looks out of a hedge.</summary>
public static class HedgeWalls
{
    static readonly Material
        marble = new() { Surface = SurfaceKind.Hewn, Color = new(.6f, .6f, .56f), SecondColor = new(.5f, .52f, .42f), Size = .8f },
            ribbon = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .44f, .2f) },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .4f, .18f), Metal = .5f, Shine = .5f };

    public static readonly Action<Site> Bare = Traces.Of(.85f, Face, Cage, Ribbons, Shears, Face);

    /// <summary>What looks out of hedges that one looks over.</summary>
    public static readonly Action<Site> Low = Traces.Of(.85f, at => Face(at.At(0, -.85f, 0)), at => Ribbons(at.At(0, -.8f, 0)),
        at => Shears(at.At(0, -.8f, 0)));

    /// <summary>The leaves have been cut away around it, and it listens.</summary>
    static void Face(Site at)
    {
        // Moved first and turned second, so the head turns about its own centre. Everything below
        // is measured from that centre.
        at = at.At(at.Luck(-1, 1, 2), 1.55f, .16f).Turned(at.Luck(-12, 12, 3));
        at.Ball(marble, default, new(.46f, .62f, .34f), 12).Ball(marble, new(0, -.02f, .17f), new(.09f, .2f, .12f), 7)
            .Ball(marble, new(0, .13f, .12f), new(.34f, .07f, .14f), 8).Ball(marble, new(0, -.27f, .08f), new(.2f, .16f, .18f), 8)
            .Ball(Stuffs.Dark, new(0, -.17f, .145f), new(.13f, .035f, .05f), 7);
        foreach (int side in (int[])[-1, 1])
            at.Ball(Stuffs.Dark, new(side * .09f, .07f, .135f), new(.085f, .05f, .05f), 7)
                .Ball(marble, new(side * .11f, -.06f, .09f), new(.12f, .13f, .14f), 7)
                .Ball(marble, new(side * .22f, .26f, 0), new(.2f, .14f, .2f), 7);
    }

    /// <summary>For whatever sang here. A candle sits in it now.</summary>
    static void Cage(Site at)
    {
        at = at.At(at.Luck(-1, 1, 2), 0, .34f);
        at.Rod(brass, new(0, 2.1f, -.4f), new(0, 2.1f, .02f), .022f).Rod(brass, new(0, 2.1f, 0), new(0, 1.93f, 0), .012f)
            .Tube(brass, new(0, 1.4f, 0), new(0, 1.43f, 0), .16f, sides: 10).Tube(brass, new(0, 1.76f, 0), new(0, 1.78f, 0), .155f, .14f, 10);
        // Nine bars at 40 degrees close the circle. They turn about the site's origin, so the
        // cage's axis has to stay at x 0 and z 0.
        for (int i = 0; i < 9; i++)
        {
            var bar = at.Turned(i * 40);
            bar.Rod(brass, new(0, 1.42f, .15f), new(0, 1.77f, .15f), .009f).Rod(brass, new(0, 1.77f, .15f), new(0, 1.94f, .01f), .009f);
        }
        at.Candle(new(0, 1.43f, 0), .12f).At(0, 1.6f, .25f).Glimmer(Lamps.Flame, 1.3f, 5);
    }

    /// <summary>Somebody tied one at every corner, to find the way back. Somebody else tied more.</summary>
    static void Ribbons(Site at)
    {
        // The keys i, i + 6, i + 12, i + 20 and i + 30 never meet while i stays below 5. A sixth
        // ribbon still fits, a seventh would share draws.
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(at.Luck(-1.5f, 1.5f, i), at.Luck(1.2f, 1.9f, i + 6), .24f).Turned(at.Luck(-30, 30, i + 12));
            one.Ball(ribbon, new(0, 0, .01f), new(.05f, .045f, .04f), 6);
            foreach (int side in (int[])[-1, 1])
            {
                Vector3 high = new(side * .12f, .075f, .02f), tip = new(side * .155f, .005f, .03f), low = new(side * .11f, -.06f, .01f);
                // Mirroring x would reverse the corners' order, so the left loop lists them
                // backwards and both loops face the same way.
                one.Quad(ribbon, side > 0 ? low : default, side > 0 ? tip : high, side > 0 ? high : tip, side > 0 ? default : low)
                    .Blade(ribbon, default, new(side * at.Luck(.03f, .09f, i + 20), -.14f, .03f), new(side * .05f, at.Luck(-.36f, -.24f, i + 30), 0), .022f);
            }
        }
    }

    /// <summary>Left in what they were cutting.</summary>
    static void Shears(Site at)
    {
        at = at.At(at.Luck(-1, 1, 2), 1.4f, .22f).Turned(at.Luck(-20, 20, 3), 20);
        // Both halves roll 17 degrees about the pivot, which opens the blades by 34.
        foreach (int side in (int[])[-1, 1])
            at.Turned(roll: side * 17).Box(Stuffs.Steel, new(0, .22f, -.02f), new(.05f, .42f, .012f)).Rod(Stuffs.Oak, default, new(0, -.36f, .05f), .035f);
        at.Ball(Stuffs.Iron, default, new(.05f), 6);
    }
}
