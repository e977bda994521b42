/*
 * Builds a ship's freight and the writing on her walls, one scene to a method, on a Site whose +Z
 * points away from the wall. Frame paints a frame number and then calls Warning; Stencils and
 * Flank draw from the same two lists of words, and Stencils alone uses Arrow. Variety comes from
 * Luck with a number as its key. The code counts on one key giving one value at one spot, since it
 * asks twice where two shapes must meet, so keys are part of the layout and a changed key changes
 * what is built.
 */
namespace HollowHunt;

/// <summary>What a ship carries besides her cargo: what her crew wrote on her, and freight that nobody would have signed for.</summary>
public static class Stowage
{
    /// <summary>
    /// Shared by all the scenes. green is transparent, which Nets needs in order to show the light
    /// inside a float; lit is the warm glow of cage lamps, of the eaten hole and of the far ship's
    /// window.
    /// </summary>
    static readonly Material
        white = new() { Surface = SurfaceKind.Metal, Color = new(.72f, .7f, .6f), SecondColor = new(.4f, .2f, .1f), Wear = .6f, Shine = .3f },
        red = new() { Color = new(.5f, .05f, .03f), Shine = .5f }, rust = new() { Surface = SurfaceKind.Rust, Color = new(.34f, .15f, .06f) },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.58f, .42f, .18f), SecondColor = new(.16f, .3f, .22f), Metal = .4f, Shine = .6f, Wear = .8f },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.56f, .45f, .29f) },
        walnut = new() { Surface = SurfaceKind.Wood, Color = new(.36f, .2f, .11f), Shine = .6f },
        blanket = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .33f, .3f), Size = 2 },
        green = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.1f, .5f, .36f, .6f), Shine = .9f },
        night = Stuffs.Glow(new(.05f, .09f, .16f)), dusk = Stuffs.Glow(new(.13f, .2f, .27f)),
        water = Stuffs.Glow(new(.03f, .065f, .09f)), glitter = Stuffs.Glow(new(.6f, .72f, .85f)),
        lit = Stuffs.Glow(new(2.6f, 1.25f, .4f));

    static readonly string[]
        warnings =
        [
            "count<br>again", "23 berths<br>24 men", "he knows<br>the songs", "leave<br>the horn", "who has<br>the watch?", "not my<br>bunk",
            "he never<br>sleeps", "she turned<br>round"
        ],
        cargo =
        [
            "CHAIRS, TAKEN", "SPARE CREW", "MUSIC", "ONE GARDEN", "MOTHERS", "STAIRS", "HARBOUR", "SUNDAYS", "YOUR THINGS", "FRAGILE, ASLEEP"
        ],
        orders = ["KNOCK FIRST", "DO NOT ANSWER", "FEED AT SIX", "KEEP SHUT", "REFUSED TWICE", "THIS SIDE IN"];

    /// <summary>In red lead, by whoever came past with a brush. It ran before it dried.</summary>
    public static void Warning(Site at)
    {
        // Chosen once, before the loop, so that both lines belong to one sentence: a Luck of .4
        // gives 3.2, and so entry 3, about the horn.
        string words = warnings[(int)(at.Luck(30) * warnings.Length)];
        at = at.At(0, at.Luck(1.6f, 1.75f, 32), .026f);
        // between two of the ribs that stand along passages
        for (int i = 0; i < 2; i++)
            at.At(at.Luck(-.05f, .05f, i), -i * .3f, 0).Turned(roll: at.Luck(-4, 4, i + 33)).Written(red, words, .21f, 1.25f, .18f, line: i);
        for (int i = 0; i < 5; i++)
        {
            // The runs start at -.36, under the second line, and end between -.45 and -.9. They
            // narrow from .022 to .01 on the way.
            float x = at.Luck(-.5f, .5f, i + 34), low = -.4f - at.Luck(.05f, .5f, i + 40);
            at.Quad(red, new(x + .005f, low, .001f), new(x + .011f, -.36f, .001f), new(x - .011f, -.36f, .001f), new(x - .005f, low, .001f));
        }
    }

    /// <summary>From within, on the ship's side: the moon lies on the water, and another ship is there, whichever way one looks.</summary>
    public static void Porthole(Site at)
    {
        const float radius = .3f;
        // Everything in the window is laid on pane in thin layers: night to .094, dusk at .096,
        // water at .097, the ship and the glitter at .099, her light at .101. A layer moved back
        // behind its neighbour would vanish.
        var pane = at.At(0, 1.58f, 0);
        // The band of dusk runs from -.05 to .11. At .11 the round pane is .279 to either side and
        // the band .276, so its corners just stay inside the brass.
        pane.Tube(brass, new(0, 0, .005f), new(0, 0, .09f), radius + .09f, sides: 20).Tube(night, new(0, 0, .08f), new(0, 0, .094f), radius, sides: 20)
            .Plate(dusk, new(0, .03f, .096f), radius * 1.84f, .16f);
        // the horizon stands a little lower than the eye
        const int parts = 10;
        // Fills the pane below the horizon at -.05 with upright strips; Low gives the points on
        // the rim where one strip ends and the next begins.
        for (int i = 0; i < parts; i++)
        {
            var (from, to) = (Low(i), Low(i + 1));
            pane.Quad(water, new(to.X, to.Y, .097f), new(to.X, -.05f, .097f), new(from.X, -.05f, .097f), new(from.X, from.Y, .097f));
        }
        for (int i = 0; i < 5; i++) pane.Plate(glitter, new(.07f + i % 2 * .02f, -.07f - i * .032f, .099f), .05f + i * .016f, .006f);
        // The hull's lower edge is at -.05, on the horizon, with a deckhouse over it and one lit
        // window.
        pane.Plate(water, new(-.1f, -.035f, .099f), .13f, .03f).Plate(water, new(-.135f, -.012f, .099f), .035f, .03f)
            .Plate(lit, new(-.135f, -.008f, .101f), .01f, .008f);
        for (int i = 0; i < 8; i++) pane.Turned(roll: i * 45 + 22).Ball(brass, new(0, radius + .045f, .09f), new(.045f), 5);
        // what the sea sends in
        for (int i = 0; i < 4; i++)
        {
            // Even the longest streak ends .25 above the floor: 1.58 - .3 - .08 - .95.
            float beside = (i - 1.5f) * .11f, long1 = pane.Luck(.25f, .95f, i);
            pane.Quad(rust, new(beside + .006f, -radius - .08f - long1, .02f), new(beside + .03f, -radius, .02f), new(beside - .03f, -radius, .02f),
                new(beside - .006f, -radius - .08f - long1, .02f));
        }
        at.At(0, 1.5f, .5f).Glimmer(new(.45f, .65f, .9f), .95f, 3);

        // Goes from k = 0 at the left end of X to k = 10 at the other, .97 of the radius out. The
        // lower limit keeps the root real and the rim under the horizon, as the root of .0026 is
        // .051; with .97 the outermost points have .0053 and do not need it.
        static Vector2 Low(int k)
        {
            float across = (k / (float)parts * 2 - 1) * radius * .97f;
            return new(across, -MathF.Sqrt(MathF.Max(radius * radius - across * across, .0026f)));
        }
    }

    /// <summary>Where she is, in letters that can be read by torchlight, and a pipe that sweats.</summary>
    public static void Frame(Site at)
    {
        // The number follows the spot's place along the world's X, one for each .625, and the cast
        // drops the fraction: X = 10 gives 106. West of about -55.6 it would fall to zero and
        // below.
        int frame = (int)(at.Origin.X * 1.6f + 90);
        // The side is read from the sign of the world's Z, and a Z of exactly 0 counts as
        // starboard.
        at.At(0, 1.74f, .026f).Written(white, $"FR {frame}", .34f, 1.25f, .2f, 0, 2).At(0, -.33f, 0)
            .Written(white, at.Origin.Z > 0 ? "PORT" : "STARBOARD", .14f, 1.2f, .2f, 0, 2);
        at.Tube(brass, new(-1.1f, 0, .1f), new(-1.1f, 2.4f, .1f), .05f, sides: 8);
        foreach (float y in (float[])[.4f, 1.3f, 2.1f]) at.Tube(brass, new(-1.1f, y, .1f), new(-1.1f, y + .05f, .1f), .085f, sides: 8);
        // Warning adds 1.6 to 1.75 of its own, so this one stands at .85 to 1, below the side's
        // name.
        Warning(at.At(0, -.75f, 0));
    }

    /// <summary>Tall clocks, lashed upright for a long voyage. Each has another hour, and all of them go.</summary>
    public static void Clocks(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            var one = at.At((i - 1.5f) * .8f, 0, .2f).Turned(at.Luck(-5, 5, i), roll: at.Luck(-2, 2, i + 4));
            // The rod of the pendulum and its bob use one key, i + 8, so they are off to the same
            // side; both ends of the bob use it too, or the disc would stand askew.
            one.Box(walnut, new(0, .25f, 0), new(.52f, .5f, .3f)).Box(walnut, new(0, .95f, 0), new(.36f, .95f, .24f))
                .Box(walnut, new(0, 1.68f, 0), new(.5f, .52f, .3f)).Box(walnut, new(0, 1.97f, 0), new(.58f, .06f, .36f)).Plate(Stuffs.Dark, new(0, .98f, .122f),
                    .2f, .7f).Plate(brass, new(at.Luck(-.05f, .05f, i + 8), .86f, .125f), .012f, .5f).Tube(brass, new(at.Luck(-.07f, .07f, i + 8), .62f, .12f),
                    new(at.Luck(-.07f, .07f, i + 8), .62f, .135f), .065f, sides: 12);
            var face = one.At(0, 1.68f, .152f);
            face.Tube(white, new(0, 0, -.01f), new(0, 0, .004f), .18f, sides: 18);
            for (int hour = 0; hour < 12; hour += 3) face.Turned(roll: hour * 30).Plate(Stuffs.Dark, new(0, .14f, .006f), .014f, .04f);
            // The second hand is turned on from the first, by 40 to 300 degrees, so the two do not
            // cover each other.
            face.Turned(roll: at.Luck(0, 360, i + 12)).Plate(Stuffs.Dark, new(0, .05f, .007f), .018f, .11f).Turned(roll: at.Luck(40, 300, i + 16))
                .Plate(Stuffs.Dark, new(0, .07f, .008f), .012f, .15f);
        }
        at.Solid(new(0, 1, .18f), new(3, 2, .36f), Ground.Wood);
        // From the wall at X -1.75, across the fronts at Z .37, and back to the wall. The clock
        // heads reach about .35, so a deeper clock would come through the rope.
        foreach (float y in (float[])[.62f, 1.36f]) at.Rod(hemp, new(-1.75f, y, .02f), new(-1.4f, y, .37f), .035f).Rod(hemp, new(-1.4f, y, .37f),
            new(1.4f, y, .37f), .035f).Rod(hemp, new(1.4f, y, .37f), new(1.75f, y, .02f), .035f);
    }

    /// <summary>Mirrors in blankets, with their faces to the wall. One has slipped.</summary>
    public static void Mirrors(Site at)
    {
        at.Solid(new(0, .9f, .2f), new(2.9f, 1.8f, .4f), Ground.Wood);
        for (int i = 0; i < 3; i++)
        {
            float tall = at.Luck(1.5f, 2, i);
            var one = at.At((i - 1) * 1.02f, 0, .3f).Turned(at.Luck(-4, 4, i + 3), -7);
            one.Box(blanket, new(0, tall / 2, 0), new(.9f, tall, .1f));
            foreach (float x in (float[])[-.2f, .2f]) one.Box(hemp, new(x, tall / 2, 0), new(.03f, tall + .02f, .12f));
            foreach (float y in (float[])[.3f, .7f]) one.Box(hemp, new(0, tall * y, 0), new(.92f, .03f, .12f));
            // The middle one shows glass at a corner, with its blanket folded down. The corners
            // are measured from tall, so they stay at the upper edge whatever height was drawn.
            // The other two get a label.
            if (i == 1) one.Quad(Stuffs.Mirror, new(-.12f, tall - .5f, .056f), new(.1f, tall - .06f, .056f), new(-.38f, tall - .04f, .056f),
                new(-.4f, tall - .4f, .056f)).Quad(blanket, new(-.1f, tall - .8f, .12f), new(-.1f, tall - .48f, .06f), new(-.42f, tall - .38f, .06f),
                    new(-.36f, tall - .8f, .15f));
            else one.At(0, tall * .5f, .056f).Plate(white, default, .62f, .26f).At(0, 0, .003f).Written(red, i == 0 ? "NOT THIS SIDE" : "IT WAVES", .09f, .54f,
                .17f, 0, 2);
        }
    }

    /// <summary>A net over what shifted in a storm: cages for birds, each with a lamp in it that has not gone out.</summary>
    public static void Cages(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            // Three below and two above: i / 3 is the layer, so cages 3 and 4 stand at X -.39 and
            // .39, over the gaps between those at -.78, 0 and .78.
            var one = at.At((i % 3 - 1) * .78f + i / 3 * .39f, i / 3 * .78f, .32f).Turned(at.Luck(-20, 20, i), roll: at.Luck(-4, 4, i + 5));
            one.Tube(brass, default, new(0, .05f, 0), .27f, sides: 12);
            for (int bar = 0; bar < 10; bar++)
            {
                // SinCos gives the sine first, hence z before x.
                var (z, x) = MathF.SinCos(bar * MathF.Tau / 10);
                one.Rod(brass, new(x * .25f, 0, z * .25f), new(x * .25f, .5f, z * .25f), .012f).Rod(brass, new(x * .25f, .5f, z * .25f), new(0, .7f, 0), .012f);
            }
            // Cages 1 and 3 hold a lamp and the others an empty perch. One Glimmer in front, at
            // the end of the method, does for both lamps.
            if (i is 1 or 3) one.Ball(lit, new(0, .24f, 0), new(.09f, .13f, .09f), 7);
            else one.Rod(walnut, new(-.24f, .26f, 0), new(.24f, .26f, 0), .02f);
        }
        at.Solid(new(0, .7f, .3f), new(2.1f, 1.4f, .58f), Ground.Metal).At(0, .7f, .9f).Glimmer(Lamps.Flame, 2.7f, 3.8f);
    }

    /// <summary>Painted on the boards of a hold, as large as a man, for a crane. Some holds are upside down.</summary>
    public static void Stencils(Site at)
    {
        // The half turn is about a point 1.35 up, and words and arrow hang on it together, so a
        // turned marking has its arrow at the other end, pointing down.
        bool isTurned = at.Luck(2) < .4f;
        var one = at.At(0, 1.35f, .026f).Turned(roll: isTurned ? 180 : 0);
        one.At(.45f, .12f, 0).Written(white, cargo[(int)(at.Luck(3) * cargo.Length)], .36f, 2.3f, .2f, 0, 2).At(0, -.42f, 0)
            .Written(white, orders[(int)(at.Luck(4) * orders.Length)], .15f, 2, .2f, 0, 2);
        one.Arrow(new(-1.25f, 0, 0));
    }

    static Site Arrow(this Site at, Vector3 foot)
    {
        at = at.At(foot);
        // The two middle corners are the same point, which makes a triangle of the quad.
        return at.Plate(white, new(0, -.12f, 0), .12f, .6f).Quad(white, new(.26f, .16f, 0), new(0, .5f, 0), new(0, .5f, 0), new(-.26f, .16f, 0));
    }

    /// <summary>On a container's flank: what it holds, and that it does.</summary>
    /// <param name="paint">Of the steel, which gives way from within.</param>
    public static void Flank(Site at, Material paint, int side)
    {
        // Moves the keys of this method along with side, so that two flanks built from one spot
        // need not be alike.
        int question = side + 50;
        at.At(.25f, 1.95f, .01f).Written(white, cargo[(int)(at.Luck(question) * cargo.Length)], .4f, 4, .2f, 0, 2);
        at.At(-1.2f, .62f, .01f).Written(red, orders[(int)(at.Luck(question + 1) * orders.Length)], .2f, 2.2f, .18f, 0, 2);
        // Either dents or a hole. The dents are balls sunk in the steel that stand out by .025, in
        // pairs, with .15 from one pair to the next; the seventh has no partner.
        if (at.Luck(question + 2) < .55f)
            // two hands, again and again, at the same height
            for (int i = 0; i < 7; i++)
                at.Ball(paint, new((i % 2 - .5f) * .42f + at.Luck(-.06f, .06f, question + i) - .2f, 1.2f + i / 2 * .15f, -.05f), new(.18f, .2f, .15f), 10);
        else
        {
            // eaten through, and it is warm in there
            const int parts = 9;
            var hole = at.At(at.Luck(-.8f, .8f, question + 3), 1.28f, .008f);
            for (int i = 0; i < parts; i++)
            {
                // Neighbouring pieces share a point on the rim, so the ring has no gaps. Two
                // corners of each quad lie in the middle, and the rust is 1.35 times as large, to
                // leave a border around the glow.
                Vector3 from = Rim(i), to = Rim(i + 1);
                hole.Quad(rust, from * 1.35f, to * 1.35f, default, default).Quad(lit, from + new Vector3(0, 0, .002f), to + new Vector3(0, 0, .002f),
                    new(0, 0, .002f), new(0, 0, .002f));
            }
            for (int i = 0; i < 3; i++) hole.Quad(rust, new(i * .06f - .05f, -.9f, .001f), new(i * .07f - .04f, -.1f, .001f), new(i * .07f - .1f, -.1f, .001f),
                new(i * .06f - .07f, -.9f, .001f));
            if (at.Luck(question + 5) < .35f) hole.At(0, 0, .5f).Glimmer(Lamps.Flame, 1.7f, 3.2f);

            Vector3 Rim(int k)
            {
                var (y, x) = MathF.SinCos(k % parts * MathF.Tau / parts);
                // The remainder brings k = 9 back to 0, for the angle and for the key of Luck, and
                // so the last piece closes on the first.
                return new Vector3(x, y * .7f, 0) * at.Luck(.1f, .2f, question + 10 + k % parts);
            }
        }
    }

    /// <summary>Along the bulwark: a net with glass floats, in which something small burns green, or a hawser that nobody cast off.</summary>
    public static void Nets(Site at)
    {
        const int columns = 9, rows = 4;
        // Odd rows are shifted by .12, lower ones stand further out, and the net sags by up to .16
        // in the middle and not at all at i = 0 and 9. columns is divided as a float to centre it
        // at X 0.
        Vector3 Knot(int i, int k) => new((i - columns / 2f) * .34f + (k & 1) * .12f, 1.22f - k * .27f - MathF.Sin(i * MathF.PI / columns) * .16f,
            .14f + k * .05f);
        // The ropes go on to i + 1 and k + 1, so ten by five knots are used. From odd rows the
        // rope down goes to the next column, which makes it run zigzag.
        for (int i = 0; i < columns; i++)
            for (int k = 0; k < rows; k++)
                at.Rod(hemp, Knot(i, k), Knot(i + 1, k), .018f).Rod(hemp, Knot(i, k), Knot(i + (k & 1), k + 1), .018f);
        for (int i = 0; i < 4; i++)
            at.Ball(green, Knot(i * 2 + 1, i % 3 + 1) + new Vector3(0, -.06f, .08f), new(.26f), 10);
        // Sits in the third float, which i = 2 above put at Knot(5, 3) with the same offset;
        // whoever moves the floats has to move this as well.
        at.Ball(Stuffs.Glow(new(.12f, 1.1f, .6f)), Knot(5, 3) + new Vector3(0, -.06f, .08f), new(.12f), 7);
        at.At(.2f, .5f, .5f).Glimmer(new(.3f, 1, .65f), .45f, 2.6f);
    }

    /// <summary>Wound round its bollards in eights.</summary>
    public static void Hawser(Site at)
    {
        foreach (int side in (int[])[-1, 1])
            at.Solid(new(side * .42f, .33f, .42f), new(.4f, .66f, .4f), Ground.Metal)
                .Tube(Stuffs.Iron, new(side * .42f, 0, .42f), new(side * .42f, .62f, .42f), .13f, sides: 12)
                .Tube(Stuffs.Iron, new(side * .42f, .6f, .42f), new(side * .42f, .67f, .42f), .2f, sides: 12);
        for (int turn = 0; turn < 5; turn++)
            for (int part = 0; part < 4; part++)
            {
                float y = .14f + turn * .085f;
                // Corners in the order that makes the eight: 0 to 1 crosses between the bollards,
                // 1 to 2 goes round one, 2 to 3 crosses back and 3 to 0 goes round the other. The
                // remainder lets part 3 end where part 0 began.
                Vector3 On(int k) => (k % 4) switch
                {
                    0 => new(-.58f, y, .58f), 1 => new(.58f, y + .03f, .26f), 2 => new(.58f, y, .58f), _ => new(-.58f, y + .03f, .26f)
                };
                at.Tube(hemp, On(part), On(part + 1), .04f, sides: 6, closed: false);
            }
        at.Tube(hemp, new(.55f, .5f, .3f), new(1.3f, 1.25f, -.05f), .04f, sides: 6, closed: false);
    }
}
