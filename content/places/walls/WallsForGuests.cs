/*
 * Dresses walls and corners with simple shapes: x runs along the wall, y up from the floor and z
 * out from the wall. A method takes a Site and adds its pieces to it, using At, Turned, Framed and
 * Hooks to get further sites to measure from. FairWalls hands three methods to Traces.Of as
 * Canvas; its Outdoors and Nook, and the methods of CureWalls, can be called directly. The static
 * fields are readonly, so nothing is carried from one call to the next, and what varies comes from
 * Luck.
 */
namespace HollowHunt;

/// <summary>What a fair hangs up inside its tents and before them.</summary>
public static class FairWalls
{
    static readonly Material
        blue = new() { Color = new(.13f, .17f, .42f) }, gold = new() { Color = new(.7f, .48f, .12f) }, rope = new() { Color = new(.55f, .47f, .32f) },
        skin = new() { Color = new(.72f, .5f, .36f) };

    public static readonly Action<Site> Canvas = Traces.Of(1, Strong, Tamed, Costumes);

    /// <summary>Flags from pole to pole.</summary>
    static void Bunting(Site at, float high, float forth)
    {
        Material[] paints = [Fairground.Red, gold, blue, Fairground.Cream];
        foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Oak, new(side * 1.9f, 0, .07f), new(side * 1.9f, 3.9f, .07f), .05f, sides: 7);
        for (int i = 0; i < 11; i++)
        {
            // The row sags as a parabola. The middle flag, i = 5, hangs at high; the outermost
            // ones, five steps away, at high + .12 * 25 / 5, which is .6 more. With high = 2.7
            // they reach 3.3, still below the poles' ends at 3.9.
            float x = i * .36f - 1.8f, y = high + .12f * MathF.Abs(i - 5) * MathF.Abs(i - 5) / 5;
            at.Quad(paints[i % 4], new(x + .005f, y - .34f, forth), new(x + .15f, y, forth), new(x - .15f, y, forth), new(x - .005f, y - .34f, forth));
        }
    }

    /// <summary>He lifts whoever asks him to. Nobody has seen him put anybody down.</summary>
    static void Strong(Site at)
    {
        Bunting(at, 2.7f, .05f);
        var banner = at.Framed(new(0, 1.45f, 0), 1.5f, 1.9f, Stuffs.Oak, gold);
        // Layers lie a thousandth or so apart in z, as two plates at one depth would flicker
        // through each other. At moves only the rest of this chain; banner itself still measures
        // from the frame's middle.
        banner.Plate(Fairground.Red, new(0, .82f, .001f), 1.4f, .18f).Plate(blue, new(0, -.1f, .001f), 1.4f, 1.55f).At(0, -.35f, .002f)
            .Bust(Fairground.Red, skin, 1);
        // The roll takes its sign from side, so the arms lean as mirror images. At .004 and .005
        // they stay behind the bar at .006.
        foreach (int side in (int[])[-1, 1])
            banner.At(side * .38f, .05f, .004f).Turned(roll: -side * 14).Plate(skin, default, .15f, .75f).Plate(skin, new(0, .05f, .001f), .21f, .24f);
        banner.Plate(Stuffs.Dark, new(0, .45f, .006f), 1.25f, .05f);
        // Flattened to .02, the balls are discs. Each reaches from .41 to .71: over the bar's end
        // at .625, and inside the frame's half width of .75.
        foreach (int side in (int[])[-1, 1]) banner.Ball(Stuffs.Dark, new(side * .56f, .45f, .006f), new(.3f, .3f, .02f), 12);
    }

    /// <summary>A whip, a hoop, and a stool that has been bitten.</summary>
    static void Tamed(Site at)
    {
        Bunting(at, 2.7f, .05f);
        // The flags have to come first, because from here on at measures from 1.5 above the floor.
        // The stool below therefore starts at y = -1.5, which is the floor again.
        at = at.At(0, 1.5f, .08f);
        for (int i = 0; i < 14; i++)
        {
            // Each piece ends at the angle where the next one starts. The last, i = 13, ends after
            // a whole turn, and so the hoop closes.
            var (from, to) = (MathF.SinCos(i * MathF.Tau / 14), MathF.SinCos((i + 1) * MathF.Tau / 14));
            at.Tube(i % 2 == 0 ? Fairground.Red : gold, new(from.Cos * .62f, from.Sin * .62f, 0), new(to.Cos * .62f, to.Sin * .62f, 0), .04f, sides: 6,
                closed: false);
            if (i % 3 == 0) at.At(from.Cos * .62f, from.Sin * .62f + .1f, .02f).Ball(gold, default, new(.1f, .24f, .05f), 6);
        }
        at.Rod(Stuffs.Dark, new(1.1f, .5f, 0), new(1.2f, -.4f, 0), .03f).Rod(Stuffs.Dark, new(1.1f, .5f, 0), new(1.4f, -1.1f, .1f), .012f);
        // The dark lump sits about .23 from the middle of a seat with a radius of .24, so it reads
        // as a piece gone from the rim.
        at.Tube(blue, new(-1.15f, -1.5f, .22f), new(-1.15f, -1, .22f), .3f, .22f, 10)
            .Tube(gold, new(-1.15f, -1, .22f), new(-1.15f, -.95f, .22f), .24f, sides: 10)
            .Ball(Stuffs.Dark, new(-1, -1, .4f), new(.2f, .16f, .12f), 6);
    }

    /// <summary>For clowns. They are still warm, and a size too large for any of them.</summary>
    static void Costumes(Site at)
    {
        Bunting(at, 2.7f, .05f);
        int which = 0;
        Material[] paints = [Fairground.Red, blue, gold];
        foreach (var hook in at.Hooks(Stuffs.Oak, Stuffs.Iron, 1.95f, 4, .78f))
        {
            var stuff = paints[which % 3];
            hook.Tube(stuff, new(0, -.7f, .06f), new(0, -.12f, .06f), .24f, .15f, 9)
                .Tube(Fairground.Cream, new(0, -.14f, .06f), new(0, -.07f, .06f), .24f, .2f, 12);
            foreach (int side in (int[])[-1, 1])
                hook.Tube(stuff, new(side * .12f, -1.35f, .06f), new(side * .1f, -.65f, .06f), .15f, .12f, 7)
                    .Tube(stuff, new(side * .32f, -.6f, .06f), new(side * .13f, -.18f, .06f), .08f, .07f, 6);
            // Minus a negative step moves the buttons outwards: z is .22, .24, .26. The body
            // widens downwards from .15 to .24, and at one depth the lowest button would sink into
            // it.
            for (int button = 0; button < 3; button++) hook.Ball(Fairground.Cream, new(0, -.28f - button * .16f, .22f - button * -.02f), new(.09f), 6);
            // The only place where which goes up, after the colour was taken from it. Hooks 0 and
            // 2 get a hat, 1 and 3 do not.
            if (which++ % 2 == 0) hook.Tube(stuff, new(0, .02f, .08f), new(0, .4f, .08f), .13f, .01f, 9)
                .Ball(Fairground.Cream, new(0, .41f, .08f), new(.09f), 6);
        }
    }

    /// <summary>Ropes that hold the tent, and barrels to hold the ropes.</summary>
    public static void Outdoors(Site at)
    {
        Bunting(at, 2.9f, .04f);
        // The rope comes down to y = .1 at z = .5. The stake leans from .46 to .54 and is at about
        // .49 by that height, so the two meet.
        foreach (float x in (float[])[-1.2f, 1.2f]) at.Rod(rope, new(x, 2.9f, .02f), new(x, .1f, .5f), .025f)
            .Rod(Stuffs.Oak, new(x, 0, .46f), new(x, .3f, .54f), .05f);
        if (at.Luck(2) < .5f) Fairground.Bills(at);
        else
        {
            at.Tube(gold, new(.3f, 0, .33f), new(.3f, .8f, .33f), .27f, sides: 11)
                .Tube(Fairground.Red, new(.3f, .3f, .33f), new(.3f, .5f, .33f), .28f, sides: 11)
                .Tube(Stuffs.Dark, new(.3f, .8f, .33f), new(.3f, .81f, .33f), .24f, sides: 11);
        }
    }

    /// <summary>Clubs and a ball, which he never drops.</summary>
    public static void Nook(Site at)
    {
        // The second ball is flat and .01 wider than the first, so it shows only as a band round
        // the middle.
        at.Ball(Fairground.Red, new(.36f, .3f, .36f), new(.6f), 12).Ball(Fairground.Cream, new(.36f, .3f, .36f), new(.61f, .14f, .61f), 12);
        at.Leaning(3, (one, i) => one.At(.5f, 0, .1f).Tube(gold, default, new(0, .4f, 0), .04f, .075f, 7)
            .Tube(blue, new(0, .4f, 0), new(0, .6f, 0), .075f, .025f, 7));
    }
}

/// <summary>What a house for the sick has on its tiles.</summary>
public static class CureWalls
{
    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f }, enamel = new() { Color = new(.8f, .77f,
            .68f), Shine = .8f },
        copper = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .28f, .14f), Metal = .6f, Shine = .7f }, linen = new() { Color = new(.76f, .7f, .58f) },
        rust = new() { Color = new(.55f, .3f, .15f) };

    /// <summary>Cold, colder, and one without a tap: it is turned on from another room.</summary>
    public static void Showers(Site at)
    {
        at.Tube(brass, new(-1.75f, 2.25f, .1f), new(1.75f, 2.25f, .1f), .03f, sides: 7);
        for (int i = -1; i <= 1; i++)
        {
            float x = i * 1.15f;
            at.Tube(brass, new(x, 2.25f, .1f), new(x, 1.05f, .1f), .022f, sides: 6).Tube(brass, new(x, 2.25f, .1f), new(x, 2.2f, .38f), .022f, sides: 6)
                .Tube(brass, new(x, 2.2f, .38f), new(x, 2.08f, .4f), .03f, .13f, 11).Plate(rust, new(x, .6f, .034f), .07f, at.Luck(.3f, .9f, i + 4));
            // i runs from -1 to 1, so the shower at the right, i = 1, gets neither tap nor handle.
            if (i < 1) at.Tube(enamel, new(x, 1.15f, .1f), new(x, 1.15f, .2f), .06f, sides: 8)
                .Rod(brass, new(x - .1f, 1.15f, .18f), new(x + .1f, 1.15f, .18f), .025f);
        }
        at.Dial(new(.55f, 1.55f, .03f), .14f, brass, enamel, -100);
        int which = 0;
        foreach (var hook in at.At(-.55f, 0, 0).Hooks(enamel, brass, 1.7f, 2, .3f))
            if (which++ == 0) hook.Box(linen, new(0, -.4f, 0), new(.24f, .8f, .04f)).Plate(rust, new(0, -.68f, .022f), .1f, .09f);
    }

    /// <summary>Watered every day, by whom nobody knows.</summary>
    public static void Palm(Site at)
    {
        if (at.Luck(2) < .3f) return;

        at = at.At(.3f, 0, .3f);
        at.Tube(brass, default, new(0, .42f, 0), .16f, .22f, 11, false).Tube(rust, new(0, .36f, 0), new(0, .37f, 0), .2f, sides: 11)
            .Tube(Stuffs.Oak, new(0, .36f, 0), new(.03f, 1.06f, .02f), .035f, .022f, 6);
        // Leaves is an iterator: its body runs only while its quads are being walked through, and
        // it reads at then, after the move to the pot.
        at.Quads(palm, new(.03f, 1.3f, .02f), .07f, Leaves());

        IEnumerable<(Vector3, Vector3, Vector3, Vector3)> Leaves()
        {
            const int parts = 4;
            for (int i = 0; i < 17; i++)
            {
                // Steps of 2.4 radians, about 137.5 degrees, keep leaves from lining up above each
                // other. The walls are .3 away on the sides where sin or cos is negative, so reach
                // is capped there: straight at a wall, .25 / 1 = .25. Away from both, the divisor
                // is .01 and the cap of 25 leaves the choice to Luck.
                var (sin, cos) = MathF.SinCos(i * 2.4f + at.Luck(-.2f, .2f, i));
                // towards the walls they grow upwards
                float far = MathF.Min(at.Luck(.34f, .52f, i + 20), .25f / MathF.Max(.01f, MathF.Max(-sin, -cos))), rises = .85f - far + i * .012f;
                // each a little on edge, so that it is seen from everywhere
                var aside = new Vector3(cos, i % 2 - .5f, -sin).Normalized;
                (Vector3 Left, Vector3 Right) Across(int part)
                {
                    // Rises, then droops: the curve peaks at about .83 of the length with .785 of
                    // rises, and the tip ends at .75 of it.
                    float share = (float)part / parts, high = rises * (1.9f * share - 1.15f * share * share);
                    var middle = new Vector3(.03f + sin * far * share, 1.04f - i % 4 * .06f + high, .02f + cos * far * share);
                    // Half the width: about .009 at the stem, .042 near the middle and .001 at the
                    // tip.
                    var half = aside * (.042f * MathF.Sin(MathF.PI * (.07f + .92f * share)));
                    return (middle - half, middle + half);
                }
                for (int part = 0; part < parts; part++)
                {
                    var (near, next) = (Across(part), Across(part + 1));
                    // The same four corners twice, the second time in reverse, so that the leaf
                    // can be seen from both sides.
                    yield return (near.Left, next.Left, next.Right, near.Right);
                    yield return (near.Right, next.Right, next.Left, near.Left);
                }
            }
        }
    }

    static readonly Material palm = new() { Color = new(.2f, .33f, .13f), Shine = .4f };

    /// <summary>From the largest to one for a single egg. They are kept hot.</summary>
    public static void Pans(Site at)
    {
        at.Tube(Stuffs.Iron, new(-1.6f, 2, .08f), new(1.6f, 2, .08f), .02f, sides: 6);
        for (int i = 0; i < 7; i++)
        {
            // Pans shrink from .25 to .118, and the i * i term draws them closer: the first step
            // is .456, the last .416.
            float size = .25f - i * .022f, x = i * .46f - 1.4f + i * i * -.004f;
            at.Rod(Stuffs.Iron, new(x, 1.98f, .08f), new(x, 1.98f - size - .1f, .07f), .025f);
            at.Tube(copper, new(x, 1.78f - size * 1.9f, .03f), new(x, 1.78f - size * 1.9f, .12f), size, size * .92f, 13)
                .Tube(Stuffs.Dark, new(x, 1.78f - size * 1.9f, .11f), new(x, 1.78f - size * 1.9f, .123f), size * .84f, sides: 13);
        }
        at.Board(linen, .95f, 2.4f, .2f);
        for (int i = 0; i < 6; i++) at.Tube(enamel, new(i * .38f - .95f, .965f, .1f), new(i * .38f - .95f, 1.1f, .1f), .06f, .065f, 8);
    }
}
