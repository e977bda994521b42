/*
 * Furnishes a tram yard, each method adding boxes, tubes, lights and solids to the Site it is
 * given. Most public ones extend Site and return one, so that calls can be chained. The private
 * ones for walls and open ground are handed to Traces.Of, which makes the actions Left, Amid and
 * Outside of them. Variety comes from Luck, called with an index; loops shift that index so that
 * different draws don't share a number. Umbrella and Open draw the umbrellas, closed and open, for
 * several of the others.
 */
namespace HollowHunt;

/// <summary>What stands around trams that go nowhere, and what passengers left in them.</summary>
public static class TramYard
{
    /// <summary>
    /// Static fields are set in the order of the text: these must stay above cloths, which would
    /// otherwise be filled with nulls.
    /// </summary>
    static readonly Material
        iron = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .13f, .12f), SecondColor = new(.3f, .15f, .08f), Shine = .6f, Wear = .8f },
        black = new() { Surface = SurfaceKind.Cloth, Color = new(.13f, .11f, .115f), Shine = .3f },
        red = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .05f, .04f), Shine = .3f },
        mustard = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .31f, .07f), Shine = .3f },
        plum = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .1f, .16f), Shine = .3f },
        tweed = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .21f, .15f) },
        card = new() { Color = new(.72f, .6f, .42f) }, ink = new() { Color = new(.1f, .06f, .05f) },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.46f, .34f, .2f) },
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.3f, .18f, .14f), Wear = .8f },
        pane = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.75f, .66f, .58f, .07f), Shine = 1 },
        bristle = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .09f, .06f) },
            pale = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .58f, .44f) };

    /// <summary>
    /// Open lays three discs of this on each other, .3, .42 and .54 wide. Being transparent they
    /// add up, so the patch is darkest in the middle and fades outwards.
    /// </summary>
    static readonly Material dry = new(Shader.LitTransparent) { Color = new(.02f, .015f, .015f, .3f) };

    /// <summary>
    /// Picked with (int)(Luck * Length), which needs a Luck from 0 to below 1. Another order or
    /// length gives other colours to gloves and umbrellas already placed.
    /// </summary>
    static readonly Material[] cloths = [black, tweed, red, mustard, pale, plum];

    public static readonly Color Neon = new(1, .16f, .3f);

    /// <summary>
    /// Must stay above Left, which takes the array as it is set. All six treat z 0 as the wall and
    /// build towards +Z, into the room.
    /// </summary>
    static readonly Action<Site>[] kinds = [Gloves, Blinds, Caps, Handles, Tickets, Lonely];

    /// <summary>What is left along walls here.</summary>
    public static readonly Action<Site> Left = Traces.Of(.75f, kinds);

    /// <summary>What blew away over open ground.</summary>
    public static readonly Action<Site> Amid = Traces.Of(.3f, at => at.Open(at.Luck(0, 360)), Scattered);

    static void Scattered(Site at)
    {
        // The indices i, i + 20 and i + 40 stay apart as long as there are no more than 20 of
        // them; beyond that, the place of one would follow that of another.
        for (int i = 0; i < 14; i++)
            at.At(at.Luck(-1.8f, 1.8f, i), .006f, at.Luck(-1.8f, 1.8f, i + 20)).Turned(at.Luck(0, 360, i + 40)).Box(card, default, new(.075f, .003f, .14f));
    }

    /// <summary>Rolled up, from the spot to its tip.</summary>
    static Site Umbrella(this Site at, Vector3 from, Vector3 to, int luck)
    {
        // Parts are set as shares of the whole length: cloth from .04 to .72, and the oak handle
        // from .84 to the end. The handle is therefore at "to", which callers must mind. Thickness
        // doesn't scale with the length.
        var along = to - from;
        at.Tube(cloths[(int)(at.Luck(luck) * cloths.Length)], from + along * .04f, from + along * .72f, .03f, .078f, 6)
            .Rod(Stuffs.Steel, from, to, .014f).Tube(Stuffs.Oak, from + along * .84f, to, .018f, sides: 5);
        return at;
    }

    /// <summary>Found in trams, and sorted by where they were going.</summary>
    /// <param name="high">Metres; nobody's pile is as high as yours.</param>
    public static Site Umbrellas(this Site at, string stop, float high)
    {
        at = at.North();
        // A higher pile is wider and holds more: at 1.5 metres it is 1.18 wide and has 78
        // umbrellas.
        float wide = .7f + high * .32f;
        int count = (int)(high * 52);
        // Fills the inside, so that one layer of umbrellas is enough and nobody sees through
        // between them.
        at.Ball(tweed, new(0, high * .3f, 0), new(wide * 1.45f, high * 1.15f, wide * 1.45f), 9);
        for (int i = 0; i < count; i++)
        {
            // thrown on, they lie every way, on the slope of those below
            float share = (i + .5f) / count, out_ = wide * MathF.Sqrt(1 - share) * .82f;
            // Out_ shrinks with the root of 1 - share, which gives each umbrella about the same
            // area seen from above: halfway up it is still at .71 of the foot's radius. The second
            // turn, 90 degrees give or take 42, lays them across the slope instead of pointing
            // outwards.
            at.Turned(i * 137.5f).At(0, high * share * .93f + .04f, out_).Turned(90 + at.Luck(-42, 42, i), at.Luck(-12, 16, i + 70))
                .Umbrella(new(0, 0, -.42f), new(0, .02f, .46f), i);
        }
        // The post stands just behind the pile, so it moves back as the pile widens. The solid is
        // at least 1.2 metres tall, however low the pile.
        at.Rod(Stuffs.Oak, new(0, 0, -wide - .1f), new(0, 2.35f, -wide - .1f), .06f)
            .Solid(new(0, .6f, 0), new(wide * 1.5f, MathF.Max(1.2f, high), wide * 1.5f), Ground.Wood);
        foreach (int face in (int[])[0, 180])
        {
            // Two boards back to back, so the stop can be read from both sides. The letters are 1
            // cm before the face of the board, which ends at .035.
            var board = at.At(0, 2.3f, -wide - .1f).Turned(face);
            board.Box(Trams.Cream, new(0, 0, .02f), new(1.3f, .3f, .03f));
            board.Says(stop, new(0, 0, .045f), .2f, new(.3f, .04f, .03f), 1.2f);
        }
        return at;
    }

    /// <summary>Hung up in two rows on both sides, along the spot's Z; nobody has asked for one of them.</summary>
    public static Site Rack(this Site at)
    {
        const float length = 3.5f;
        at = at.North();
        foreach (int end in (int[])[-1, 1])
            at.Box(Stuffs.Oak, new(0, 1.15f, end * length / 2), new(.62f, 2.3f, .07f))
                .Box(card, new(0, 1.9f, end * (length / 2 + .04f)), new(.34f, .22f, .01f));
        for (int row = 0; row < 2; row++)
        {
            // The rails are 1.12 apart and an umbrella hangs .93 down, so the upper row ends at
            // 1.29, just above the lower rail at 1.13.
            float high = 1.1f + row * 1.12f;
            at.Box(Stuffs.Oak, new(0, high + .03f, 0), new(.5f, .05f, length));
            foreach (int side in (int[])[-1, 1])
                for (int i = 0; i < 15; i++)
                {
                    float z = (i - 7) * .225f;
                    // An empty hook. The draw comes before anything is built, and the umbrellas
                    // after it keep their places, since z depends on i alone.
                    if (at.Luck(i + row * 30 + side * 7 + 90) < .12f) continue;

                    // The handle end goes to the rail and the other hangs below it, a little in or
                    // out and along, so that they don't hang like soldiers.
                    at.Umbrella(new(side * at.Luck(.17f, .24f, i), high - .93f, z + at.Luck(-.05f, .05f, i + 30)), new(side * .2f, high, z),
                        i + row * 15 + side * 50 + 60);
                }
        }
        return at.Solid(new(0, 1.15f, 0), new(.6f, 2.3f, length), Ground.Wood);
    }

    /// <summary>Tea for forty, poured and cold, along the wall behind the spot.</summary>
    public static Site Counter(this Site at, float wall)
    {
        // Wall is the distance from the spot to the wall behind it. From here on everything is
        // measured from the counter, and the Site returned is this moved one.
        at = at.At(0, 0, -wall + .9f);
        at.Block(Stuffs.Oak, new(0, .5f, 0), new(3.9f, 1, .6f), Ground.Wood).Box(Trams.Cream, new(0, 1.03f, 0), new(4, .06f, .74f))
            .Box(Trams.Brass, new(0, .2f, .36f), new(3.9f, .04f, .04f));
        // Two rows of ten, from x -1.75 to -.04, which leaves the other half of the counter to the
        // urn at .8. They stand at 1.06, the upper face of the top.
        for (int i = 0; i < 20; i++)
        {
            Vector3 cup = new(i % 10 * .19f - 1.75f, 1.06f, i / 10 * .2f);
            // The tea is a thin disc that ends 11 mm under the rim, and at .036 is narrower than
            // the cup is there, so it doesn't show through the side.
            at.Tube(Trams.Cream, cup, cup + new Vector3(0, .085f, 0), .03f, .043f, 8)
                .Tube(ink, cup + new Vector3(0, .07f, 0), cup + new Vector3(0, .074f, 0), .036f, sides: 8);
        }
        // Body, lid and tap of the urn, then two shelves. These are .24 deep around z -.78, so
        // their backs just touch the wall at -.9.
        at.Tube(Trams.Brass, new(.8f, 1.06f, -.05f), new(.8f, 1.6f, -.05f), .21f, .19f, 14)
            .Tube(Trams.Brass, new(.8f, 1.6f, -.05f), new(.8f, 1.72f, -.05f), .2f, .04f, 14)
            .Tube(iron, new(.8f, 1.2f, .15f), new(.8f, 1.2f, .28f), .02f, sides: 6).Box(Stuffs.Oak, new(0, 1.75f, -.78f), new(3.6f, .04f, .24f))
            .Box(Stuffs.Oak, new(0, 2.15f, -.78f), new(3.6f, .04f, .24f));
        // Nine to a shelf, standing on its upper face at 1.77 or 2.17. The tallest, .28, ends at
        // 2.05 and so stays clear of the upper shelf.
        for (int i = 0; i < 18; i++)
            at.Tube(i % 3 == 0 ? Trams.Brass : Trams.Cream, new(i % 9 * .38f - 1.5f, i < 9 ? 1.77f : 2.17f, -.78f),
                new(i % 9 * .38f - 1.5f, (i < 9 ? 1.77f : 2.17f)
                + at.Luck(.1f, .28f, i), -.78f), .07f, .06f, 8);
        return at;
    }

    /// <summary>A lamp that leaves no corner of a room quite dark.</summary>
    public static Site RoomLamp(this Site at, float height, float cord)
    {
        // This light has no lamp to be seen; the one that shows is hung by HangingLamp.
        at.Put(new("Fill") { Position = new(0, height - .4f, 0), Parts = [new Light { Color = Lamps.Warm, Intensity = 3.4f, Range = 9 }] });
        return at.HangingLamp(height, cord, Lamps.Warm, 12, 11);
    }

    /// <summary>Beams under a ceiling so high, across the spot's X, and a pipe along it.</summary>
    public static Site Beams(this Site at, float length, float depth, float height)
    {
        // The first beam is 1 metre in from the end, and then one comes every 2: for a length of 6
        // they are at -2, 0 and 2. Each is .26 tall and centred .13 down, so it touches the
        // ceiling, and the pipe at .32 passes beneath.
        for (float x = -length / 2 + 1; x < length / 2; x += 2) at.Box(Stuffs.Oak, new(x, height - .13f, 0), new(.16f, .26f, depth));
        return at.Pipe(iron, .05f, new(-length / 2, height - .32f, depth * .3f), new(length / 2, height - .32f, depth * .3f));
    }

    /// <summary>Single ones, each pinned up by a finger.</summary>
    static void Gloves(Site at)
    {
        at.Box(Stuffs.Oak, new(0, 1.5f, .02f), new(2.2f, .8f, .03f));
        for (int i = 0; i < 10; i++)
        {
            var cloth = cloths[(int)(at.Luck(i) * cloths.Length)];
            // Two rows of five; i / 5 divides whole numbers, so it is 0 or 1. A glove is built
            // with its fingers up, and the roll of about 180 turns them down.
            var one = at.At(i % 5 * .42f - .84f, 1.78f - i / 5 * .38f, .05f).Turned(roll: 180 + at.Luck(-16, 16, i + 20));
            one.Box(cloth, new(0, .07f, 0), new(.1f, .13f, .025f)).Rod(cloth, new(.045f, .08f, 0), new(.1f, .14f, 0), .026f);
            // Tips are .029 apart and roots .026, so that the fingers spread slightly. The thumb
            // is the rod before them.
            for (int finger = 0; finger < 4; finger++) one.Rod(cloth, new(finger * .026f - .039f, .13f, 0), new(finger * .029f - .043f, .22f, 0), .022f);
        }
    }

    /// <summary>Of cloth, with all stops on them. All but one are painted out.</summary>
    static void Blinds(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var one = at.At(i * .85f - .85f, 0, .07f);
            // Only the lower edge differs. The cloth reaches from there to the roller at 2.2, so
            // its middle is the mean of both.
            float foot = at.Luck(.35f, .9f, i);
            one.Tube(Stuffs.Oak, new(-.36f, 2.2f, 0), new(.36f, 2.2f, 0), .06f, sides: 8)
                .Box(black, new(0, (foot + 2.2f) / 2, .03f), new(.64f, 2.2f - foot, .012f));
            for (int line = 0; foot + .12f + line * .2f < 2.05f; line++)
                one.Box(line == 3 ? card : iron, new(0, foot + .12f + line * .2f, .038f),
                    new(at.Luck(.3f, .52f, i * 9 + line), line == 3 ? .09f : .07f, .004f));
        }
    }

    /// <summary>Forty pegs, forty caps. It is all the drivers that there are.</summary>
    public static void Caps(Site at)
    {
        for (int row = 0; row < 2; row++)
        {
            at.Box(Stuffs.Oak, new(0, 1.3f + row * .5f, .02f), new(2.6f, .09f, .04f));
            for (int i = 0; i < 6; i++)
            {
                // Built lying flat, crown up, and then tipped by 62 degrees, so that it hangs on
                // its rail and shows its badge.
                var cap = at.At(i * .42f - 1.05f, 1.32f + row * .5f, .12f).Turned(at.Luck(-12, 12, i + row * 6), 62);
                cap.Tube(black, default, new(0, .05f, 0), .095f, .13f, 12).Tube(black, new(0, .05f, 0), new(0, .065f, 0), .13f, .12f, 12)
                    .Box(Stuffs.Dark, new(0, .008f, .1f), new(.17f, .012f, .09f)).Ball(Trams.Brass, new(0, .03f, .105f), new(.035f), 6);
            }
        }
    }

    /// <summary>Without one no tram goes. They hang here, and the trams hum.</summary>
    static void Handles(Site at)
    {
        at.Box(iron, new(0, 1.5f, .015f), new(1.9f, .9f, .03f));
        for (int i = 0; i < 12; i++)
        {
            // The spot is the peg, and the handle is built downwards from it, so the roll swings
            // it about the peg.
            var one = at.At(i % 6 * .3f - .75f, 1.78f - i / 6 * .42f, .06f).Turned(roll: at.Luck(-9, 9, i));
            one.Rod(Trams.Brass, default, new(0, -.24f, 0), .03f).Tube(Stuffs.Oak, new(0, -.22f, 0), new(0, -.22f, .1f), .028f, .034f, 7)
                .Tube(Trams.Brass, new(0, 0, -.03f), new(0, 0, .03f), .04f, sides: 8).Plate(card, new(0, .08f, -.02f), .07f, .045f);
        }
    }

    /// <summary>All of them single. The last one is today's.</summary>
    static void Tickets(Site at)
    {
        at.Box(Stuffs.Oak, new(0, .98f, .2f), new(1.9f, .05f, .4f)).Box(iron, new(-.6f, 1.15f, .2f), new(.24f, .3f, .2f));
        // Each ticket lies .8 mm higher than the one before, from .008 up to .055, so that no two
        // that overlap share a plane and flicker.
        for (int i = 0; i < 60; i++)
            at.At(at.Luck(-1.3f, 1.3f, i), .008f + i * .0008f, at.Luck(.1f, 1.3f, i + 60)).Turned(at.Luck(0, 360, i + 120))
                .Box(i % 4 == 0 ? Trams.Cream : card, default,
                new(.075f, .002f, .14f));
        // The last ticket is far larger than the others, .6 by .34, and hangs on the wall above
        // the shelf, where its two words can be read.
        var last = at.At(.25f, 1.32f, .035f);
        last.Box(card, default, new(.6f, .34f, .01f)).Ball(ink, new(-.2f, .08f, .004f), new(.06f, .06f, .01f), 10);
        last.Says("SINGLE", new(0, .07f, .01f), .1f, new(.35f, .05f, .04f), .5f);
        last.Says("TODAY", new(0, -.07f, .01f), .08f, new(.1f, .06f, .05f), .5f);
    }

    /// <summary>Lines that end here, on enamel; a post box for complaints, full.</summary>
    static void Plates(Site at)
    {
        // Cream and red change places from plate to plate, and the number's colour changes with
        // them, to stand out from the panel behind it.
        for (int i = 0; i < 4; i++)
        {
            var one = at.At(i * .72f - 1.1f, 1.75f, .03f);
            one.Box(i % 2 == 0 ? Trams.Cream : red, default, new(.6f, .8f, .03f))
                .Box(i % 2 == 0 ? red : Trams.Cream, new(0, .12f, .018f), new(.46f, .4f, .008f));
            // The strips stand for writing. They and the number draw Luck from the plate's own
            // spot, as their indices are the same on all four.
            for (int line = 0; line < 3; line++) one.Box(ink, new(0, -.17f - line * .07f, .019f), new(one.Luck(.25f, .48f, line), .025f, .006f));
            // The format :0 rounds to a whole number. The half turn makes the text face the room,
            // as the plate does.
            one.Put(new("Line") { Position = new(0, .12f, .028f), Angles = new(0, 180, 0),
                Parts = [new WorldText { Text = $"{one.Luck(3, 47, 5):0}", Size = .36f, Color = i % 2 == 0 ? new(.9f, .8f, .6f) : new(.3f, .04f, .03f) }] });
        }
    }

    /// <summary>What hangs on walls in the rain.</summary>
    public static readonly Action<Site> Outside = Traces.Of(.6f, Plates, Plates, Lonely);

    /// <summary>Somebody's, put up to dry.</summary>
    static void Lonely(Site at) => at.At(0, 0, .75f).Open(at.Luck(0, 360));

    /// <summary>An umbrella that stands open on the ground.</summary>
    public static void Open(this Site at, float yaw)
    {
        // the ground under it has stayed dry
        foreach (float wide in (float[])[.3f, .42f, .54f]) at.Tube(dry, new(0, .004f, 0), new(0, .005f + wide * .01f, 0), wide, sides: 14);
        // it rests on two ribs and its handle
        at = at.At(0, .41f, 0).Turned(yaw, 49).Turned(22.5f);
        // The spot is now the tilted umbrella, lifted and turned, and all that follows is measured
        // along its shaft. The dry patch had to be drawn before that, to stay flat on the ground.
        // The last turn, 22.5 degrees, is half a panel, which brings two ribs to the ground
        // instead of one.
        var cloth = cloths[(int)(at.Luck() * cloths.Length)];
        for (int i = 0; i < 8; i++)
        {
            // Panel i spans the ribs i and i + 1; the eighth ends at a full turn, where the first
            // began, so the cloth closes.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var (next, nextCos) = MathF.SinCos((i + 1) * MathF.Tau / 8);
            // A and b are on the ring at .38, c and d on the rim at .58. For i 0, a is (0, .2,
            // .38) and b is (.27, .2, .27).
            Vector3 top = new(0, .3f, 0), a = new(sin * .38f, .2f, cos * .38f), b = new(next * .38f, .2f, nextCos * .38f), c = new(sin * .58f, 0, cos * .58f),
                d = new(next * .58f, 0, nextCos * .58f);
            // Cloth is drawn in both orders of its corners, to be seen from above and from within.
            // The upper piece is a triangle, so it names the top twice. Each panel brings only its
            // first rib, or there would be two in one place.
            at.Quad(cloth, a, top, top, b).Quad(cloth, c, a, b, d).Quad(cloth, b, top, top, a).Quad(cloth, d, b, a, c).Rod(Stuffs.Steel, top, c, .01f);
        }
        at.Rod(Stuffs.Steel, new(0, .36f, 0), new(0, -.5f, 0), .016f).Tube(Stuffs.Oak, new(0, -.5f, 0), new(0, -.62f, 0), .02f, sides: 6);
    }

    /// <summary>Carries the wires, and a lamp under a tin hat.</summary>
    public static Site Pole(this Site at, float strength = 0)
    {
        at = at.North();
        // The mast, its foot in two pieces, and the arm that rises to x 1.3, where the lamp hangs.
        // The solid covers the mast's lower 3 metres, not the arm.
        at.Tube(iron, default, new(0, 5.4f, 0), .12f, .08f, 8).Tube(iron, default, new(0, .9f, 0), .19f, .15f, 8)
            .Tube(iron, new(0, .9f, 0), new(0, 1, 0), .2f, .12f, 8)
            .Rod(iron, new(0, 4.9f, 0), new(1.3f, 5.2f, 0), .06f).Solid(new(0, 1.5f, 0), new(.34f, 3, .34f), Ground.Metal);
        // With a strength of 0 the bulb is still there, but dull, and no light is added.
        at.Tube(iron, new(1.3f, 4.95f, 0), new(1.3f, 5.2f, 0), .34f, .07f, 12, false)
            .Ball(Stuffs.Glow(strength > 0 ? Trams.Glare * 5 : new(.1f, .08f, .07f)), new(1.3f, 4.97f, 0), new(.2f), 8);
        return strength > 0 ? at.At(1.3f, 0, 0).Shine(4.9f, Trams.Glare, strength, 10) : at;
    }

    /// <summary>Round the yard: one looks through, and nobody climbs it.</summary>
    public static void Fence(Site at)
    {
        // One length of 4 metres with a pillar at its left end only. The next length brings the
        // pillar for this one's right end, so pieces in a row don't double them.
        at.Box(brick, new(0, .3f, 0), new(4, .6f, .3f)).Box(iron, new(0, .63f, 0), new(4, .07f, .38f)).Box(brick, new(-2, 1.25f, 0), new(.46f, 2.5f, .46f))
            .Box(iron, new(-2, 2.54f, 0), new(.56f, .08f, .56f)).Rod(iron, new(-2, .85f, 0), new(2, .85f, 0), .045f)
                .Rod(iron, new(-2, 2, 0), new(2, 2, 0), .045f);
        // Bars are .18 apart, and odd ones .12 shorter than even ones.
        for (int i = 1; i < 22; i++) at.Rod(iron, new(i * .18f - 2, .6f, 0), new(i * .18f - 2, i % 2 == 0 ? 2.3f : 2.18f, 0), .028f);
        // One solid as wide and high as the whole piece, so the gaps between bars stop a body too.
        at.Solid(new(0, 1.25f, 0), new(4, 2.5f, .3f), Ground.Metal);
    }

    /// <summary>Wheels on their axles, in a row, as they came off.</summary>
    public static Site Wheels(this Site at)
    {
        // The turn goes into the spot itself, so the solid at the end turns along with the wheels.
        at = at.North().Turned(at.Luck(-20, 20));
        for (int i = 0; i < 4; i++)
        {
            // Four axles from -1.08 to 1.08. They are .72 apart and the flanges .37 in radius, so
            // neighbours all but touch.
            float z = i * .72f - 1.08f;
            at.Rod(iron, new(-.95f, .36f, z), new(.95f, .36f, z), .09f);
            // The factor x mirrors each wheel: the flange is on the inner side, from .6 to .66,
            // then the wheel itself, then a dark hub that stands out by 2 cm.
            foreach (int x in (int[])[-1, 1])
                at.Tube(iron, new(x * .66f, .36f, z), new(x * .78f, .36f, z), .33f, sides: 16)
                    .Tube(Stuffs.Steel, new(x * .6f, .36f, z), new(x * .66f, .36f, z), .37f, sides: 16)
                    .Tube(Stuffs.Dark, new(x * .78f, .36f, z), new(x * .8f, .36f, z), .24f, sides: 12);
        }
        return at.Solid(new(0, .4f, 0), new(1.9f, .8f, 2.9f), Ground.Metal);
    }

    /// <summary>Sleepers and rails for lines that were never laid.</summary>
    public static Site Sleepers(this Site at)
    {
        at = at.North().Turned(at.Luck(-12, 12));
        // Each layer lies across the one below, as row % 2 * 90 is 0 or 90. Layers are .24 apart
        // and sleepers .22 thick, so the top is at .95, and the rails lie on it.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 5; i++)
                at.At(0, .12f + row * .24f, 0).Turned(row % 2 * 90)
                    .Box(Stuffs.Oak, new(i * .5f - 1, 0, at.Luck(-.06f, .06f, i + row * 5)), new(.26f, .22f, 2.3f));
        // Steps of .2 at one end and .22 at the other, so the rails lie not quite parallel.
        for (int i = 0; i < 4; i++) at.Rod(Stuffs.Steel, new(i * .2f - .3f, 1.04f, -2), new(i * .22f - .35f, 1.04f, 2), .09f);
        return at.Solid(new(0, .55f, 0), new(2.3f, 1.1f, 2.3f), Ground.Wood);
    }

    /// <summary>With sand against ice; one fits in as well.</summary>
    public static Site SandBin(this Site at)
    {
        // The middle of the sand is at ground level, so only its upper half shows, as a heap
        // beside the bin.
        at.Block(Trams.Cream, new(0, .5f, 0), new(1.5f, 1, .8f), Ground.Metal).Box(iron, new(0, 1.03f, 0), new(1.6f, .07f, .9f))
            .Ball(sand, new(.9f, 0, .3f), new(.9f, .3f, .8f), 9)
            .Rod(Stuffs.Oak, new(-.9f, 0, .1f), new(-.8f, 1.4f, -.2f), .05f);
        return at;
    }

    /// <summary>Throws the points, when somebody leans on it.</summary>
    public static Site Lever(this Site at)
    {
        at = at.North();
        // The lever leans from its box to a red knob; the second tube carries a lamp that glows
        // but has no light of its own.
        at.Box(iron, new(0, .12f, 0), new(.9f, .24f, .4f)).Tube(Trams.Brass, new(0, .2f, 0), new(.35f, 1.1f, 0), .03f, sides: 6)
            .Ball(red, new(.37f, 1.14f, 0), new(.11f), 8)
            .Tube(iron, new(-.3f, .2f, 0), new(-.3f, .9f, 0), .04f, sides: 6).Ball(Stuffs.Glow(new(2, .2f, .1f)), new(-.3f, .98f, 0), new(.15f), 8)
            .Solid(new(0, .5f, 0), new(.9f, 1, .4f), Ground.Metal);
        return at;
    }

    /// <summary>A bench under a roof of glass. Its name is that of your street.</summary>
    public static Site Shelter(this Site at, float yaw)
    {
        at = at.North().Turned(yaw);
        const float wide = 3.4f, deep = 1.3f, high = 2.5f;
        // Front posts are .15 taller than those behind, and reach up past the roof to carry the
        // sign. Panes and solids are on the sides and the back; the front, at +Z, stays open.
        foreach (int x in (int[])[-1, 1])
        {
            at.Rod(iron, new(x * wide / 2, 0, deep / 2), new(x * wide / 2, high + .15f, deep / 2), .09f)
                .Rod(iron, new(x * wide / 2, 0, -deep / 2), new(x * wide / 2, high, -deep / 2), .09f)
                .Box(pane, new(x * wide / 2, 1.35f, 0), new(.02f, 1.9f, deep - .1f)).Solid(new(x * wide / 2, 1.2f, 0), new(.1f, 2.4f, deep), Ground.Metal);
        }
        at.Box(pane, new(0, 1.35f, -deep / 2), new(wide, 1.9f, .02f)).Solid(new(0, 1.2f, -deep / 2), new(wide, 2.4f, .1f), Ground.Metal)
            .Block(iron, new(0, high + .05f, .1f), new(wide + .5f, .1f, deep + .6f), Ground.Metal).Box(iron, new(0, .42f, -deep / 2), new(wide, .06f, .06f));
        // Four slats from z -.5 to -.17. They are too thin to sit on as solids, so one block below
        // stands for the whole bench.
        for (int i = 0; i < 4; i++) at.Box(Stuffs.Oak, new(0, .46f, -.5f + i * .11f), new(wide - .4f, .04f, .09f));
        at.Solid(new(0, .25f, -.35f), new(wide - .4f, .5f, .5f), Ground.Wood)
            .Box(Stuffs.Glow(new(1.2f, .95f, .6f)), new(0, high + .32f, deep / 2), new(2.4f, .4f, .1f));
        // Placed 1 cm before the face of the sign, which is .1 thick around deep / 2.
        at.Says("YOUR STREET", new(0, high + .32f, deep / 2 + .06f), .3f, new(.25f, .04f, .03f), 2.3f);
        at.Box(Stuffs.Glow(Lamps.Warm * 2.5f), new(0, high - .03f, 0), new(1.6f, .04f, .1f));
        // The strip above only looks lit; this is what lights the bench.
        at.Put(new("Lamp") { Position = new(0, high - .2f, .1f), Parts = [new Light { Color = Lamps.Warm, Intensity = 3, Range = 7 }] });
        // somebody has waited here
        at.At(.7f, .5f, -.35f).Umbrella(new(0, 0, 0), new(.1f, .78f, -.2f), 3);
        return at;
    }

    /// <summary>Letters of light, and what they throw before them.</summary>
    public static Site NeonSign(this Site at, string text, float size, float range = 10)
    {
        // The frame is guessed from the number of letters, .62 of the size for each, and .5 to
        // spare: eight letters at .5 give 2.98. The text is then held to .3 less than that, so
        // that it stays within the tubes.
        float wide = text.Length * size * .62f + .5f, tall = size * 1.5f;
        // Each pass draws one tube along and one upright: lower and left for -1, upper and right
        // for 1.
        foreach (int side in (int[])[-1, 1])
            at.Rod(Stuffs.Glow(Neon * 3), new(-wide / 2, side * tall / 2, .05f), new(wide / 2, side * tall / 2, .05f), .035f)
                .Rod(Stuffs.Glow(Neon * 3), new(side * wide / 2, -tall / 2, .05f), new(side * wide / 2, tall / 2, .05f), .035f);
        at.Box(Stuffs.Dark, default, new(wide + .1f, tall + .1f, .05f));
        at.Says(text, new(0, 0, .06f), size, new(1, .55f, .62f), wide - .3f);
        // The light is .9 before the board, so that it falls on what is around the sign, and range
        // sets how far.
        at.Put(new("Glow") { Position = new(0, -.2f, .9f), Parts = [new Light { Color = Neon, Intensity = 7, Range = range }] });
        return at;
    }

    /// <summary>Brushes that wash trams, as wide as a cell. One runs through them, and all see them move.</summary>
    public static void Brushes(Site at)
    {
        const float top = 3.1f;
        at.Box(iron, new(0, top + .08f, 0), new(4, .16f, .2f));
        // Two halves that sway each on its own. The spot is at the top, so they swing from the
        // bar, and the point given to Swaying is 1 metre above the ground.
        foreach (int side in (int[])[-1, 1])
            at.At(side, top, 0).Swaying(new(0, 1 - top, 0), 1.1f, own =>
            {
                for (int i = 0; i < 5; i++)
                {
                    // From -.8 to .8 in steps of .4. With halves at -1 and 1 the gap between them
                    // is .4 as well, so the row looks like one.
                    var brush = own.At(i * .4f - .8f, 0, i % 2 * .12f);
                    // Three blades at 0, 60 and 120 degrees make a star that looks full from all
                    // sides. Of the three values of turn just one makes the sum divisible by 3, so
                    // each brush has one pale blade.
                    for (int turn = 0; turn < 3; turn++)
                        brush.Turned(turn * 60).Box((i + turn) % 3 == 0 ? pale : bristle, new(0, .12f - top / 2, 0), new(.42f, top - .3f, .014f));
                }
            });
        // The brushes have no solid. This thin box is on the layer of open doors instead, and goes
        // from .15 to 2.65 above the ground.
        at.Put(new("Hides") { Layer = GameLayers.OpenDoors, Parts = [new BoxCollider { Center = new(0, 1.4f, 0), Size = new(4, 2.5f, .1f) }] });
    }

    /// <summary>A bridge of glass over the yard, along the spot's Z, with stairs at both ends. Whoever is on it sees all, and is seen.</summary>
    public static Site GlassBridge(this Site at, float length, float high)
    {
        const float wide = 1.9f, tall = 2.3f, run = 5.4f;
        at.Block(Stuffs.Plates, new(0, high - .06f, 0), new(wide, .12f, length), Ground.Metal)
            .Box(iron, new(0, high + tall + .05f, 0), new(wide + .3f, .1f, length + .4f));
        // Whole parts of at least 2 metres: a length of 13 gives 6, and so 7 posts, 2.17 apart.
        // The length must be 2 or more, since the loop below divides by this.
        int parts = (int)(length / 2);
        foreach (int x in (int[])[-1, 1])
        {
            // Glass is only to look at; this solid keeps people on the bridge.
            at.Solid(new(x * wide / 2, high + tall / 2, 0), new(.1f, tall, length), Ground.Metal)
                .Box(pane, new(x * wide / 2, high + tall / 2, 0), new(.02f, tall, length))
                .Rod(iron, new(x * wide / 2, high + 1, -length / 2), new(x * wide / 2, high + 1, length / 2), .05f)
                .Box(iron, new(x * wide / 2, high - .12f, 0), new(.12f, .3f, length));
            for (int i = 0; i <= parts; i++)
                at.Rod(iron, new(x * wide / 2, high, (i / (float)parts - .5f) * length), new(x * wide / 2, high + tall, (i / (float)parts - .5f) * length),
                    .08f);
        }
        // Pillars at a third of the length either side of the middle and one in it. Each has a
        // lamp above it, under the roof.
        for (int i = 0; i < 3; i++)
        {
            float z = (i - 1) * length / 3;
            at.Tube(iron, new(0, 0, z), new(0, high - .1f, z), .13f, .1f, 8).Solid(new(0, high / 2, z), new(.3f, high, .3f), Ground.Metal)
                .Box(Stuffs.Glow(Trams.Glare * 2.5f), new(0, high + tall - .02f, z), new(.1f, .04f, 1.4f));
            at.Put(new("Lamp") { Position = new(0, high + tall - .3f, z), Parts = [new Light { Color = Trams.Glare, Intensity = 3, Range = 8 }] });
        }
        // Every 4 metres, the first 2 in from the end: for a length of 12 at -4, 0 and 4. Each
        // flight adds another halfway up.
        for (float z = 2 - length / 2; z < length / 2; z += 4) at.At(0, high, z).Way();
        foreach (int end in (int[])[0, 180])
        {
            // Turning the spot first lets one piece of code serve both ends. The foot is run
            // metres outside the bridge, and from there +Z climbs to the deck.
            var foot = at.Turned(end).At(0, 0, -length / 2 - run);
            foot.Flight(Stuffs.Plates, wide - .2f, high, run, Ground.Metal).At(0, high / 2, run / 2).Way();
            foreach (int x in (int[])[-1, 1])
                for (int i = 0; i < 5; i++)
                {
                    // The flight in five pieces, each run / 5 long and high / 5 higher than the
                    // last. There is no sixth post, as the bridge's own stands there.
                    float from = i * run / 5, y = i * high / 5;
                    // A post, the rail from its head to that of the next, and an upright solid,
                    // since these boxes can't slope. Each goes from the foot of its piece to above
                    // the rail at its end: for a height of 3 the first spans 0 to 1.7 and the
                    // second .6 to 2.3.
                    foot.Rod(iron, new(x * (wide / 2 - .06f), y, from), new(x * (wide / 2 - .06f), y + 1.05f, from), .05f)
                        .Rod(iron, new(x * (wide / 2 - .06f), y + 1.05f, from),
                        new(x * (wide / 2 - .06f), y + 1.05f + high / 5, from + run / 5), .05f)
                        .Solid(new(x * (wide / 2 - .04f), y + high / 10 + .55f, from + run / 10), new(.06f, 1.1f + high / 5, run / 5), Ground.Metal);
                }
        }
        return at;
    }

    /// <summary>Houses across the street: dark fronts, and here and there somebody who hasn't gone to bed.</summary>
    public static Site Street(this Site at, float length)
    {
        // Houses are 8 wide and 8 apart, so they stand wall to wall. X is the middle of a house,
        // so the row begins half a house before -length / 2.
        for (float x = -length / 2; x < length / 2; x += 8)
        {
            // Each is set back by up to 3 metres. Taking x as the index gives every house a number
            // of its own.
            var house = at.At(x, 0, at.Luck(0, 3, (int)x));
            float high = house.Luck(8, 14);
            house.Box(brick, new(0, high / 2, 0), new(8, high, 5)).Box(iron, new(0, high + .8f, 0), new(7, 1.6f, 4))
                .Box(brick, new(house.Luck(-3, 3, 1), high + 2, 0), new(.8f, 2.4f, .8f));
            // A storey is built only if its 3 metres end below the roof: a house of 8 gets two
            // rows, one of 14 gets four. Windows are on the -Z side, which must face the yard.
            for (int row = 0; row * 3 + 3 < high; row++)
                for (int i = 0; i < 3; i++)
                    house.Box(house.Luck(row * 3 + i + 5) < .22f ? Stuffs.Glow(new(1, .6f, .27f)) : Stuffs.Dark, new(i * 2.5f - 2.5f, row * 3 + 2, -2.5f),
                        new(1, 1.6f, .06f));
        }
        // one is still on its way, and passes, and comes back
        at.At(-length / 2, 0, -7).Moving("Passing tram", own =>
        {
            // The lower box ends at 1.35 and the upper begins at 2.25, and the windows, .9 tall
            // around 1.8, just fill what is between. The tram starts at one end of the street and
            // travels its whole length.
            own.Box(iron, new(0, .9f, 0), new(12, .9f, 2)).Box(iron, new(0, 2.5f, 0), new(12, .5f, 2));
            for (int i = 0; i < 9; i++) own.Box(Stuffs.Glow(new(1.3f, .85f, .42f)), new(i * 1.3f - 5.2f, 1.8f, 0), new(1.1f, .9f, 1.9f));
        }, new ToAndFro { Moves = new(length, 0, 0), Seconds = 46, Late = at.Luck() });
        return at;
    }
}
