/*
 * Furnishes a salt mine: the methods of Salt add lamps, supports, carvings and furniture to a
 * Site. Frame, Arch and Track dress a stretch of gallery and then hand the spot to Kind, which may
 * add one prop drawn from kinds. Cage is the moving piece: it creates a RattlingCage, tells it how
 * far to rise, attaches it to the moving part and passes its Ring to the device. From then on Ring
 * starts a trip and calls hunters, while OnFrame derives the cage's height from the time of the
 * last ring.
 */
namespace HollowHunt;

/// <summary>What is cut out of salt, and what those left who cut it.</summary>
public static class Salt
{
    /// <summary>
    /// Static fields are initialised from top to bottom, and shining further down is built from
    /// White, so White has to stay above it.
    /// </summary>
    public static readonly Material
        White = new() { Surface = SurfaceKind.Hewn, Color = new(.9f, .87f, .82f), SecondColor = new(.82f, .76f, .7f), Shine = .5f },
        Rose = new() { Surface = SurfaceKind.Hewn, Color = new(.84f, .73f, .67f), SecondColor = new(.66f, .41f, .35f), Shine = .5f },
        Grey = new() { Surface = SurfaceKind.Hewn, Color = new(.88f, .85f, .8f), SecondColor = new(.46f, .46f, .52f), Shine = .5f },
        Dark = new() { Surface = SurfaceKind.Hewn, Color = new(.62f, .58f, .57f), SecondColor = new(.32f, .28f, .29f), Shine = .6f },
        Amber = new() { Surface = SurfaceKind.Hewn, Color = new(.88f, .77f, .6f), SecondColor = new(.76f, .46f, .2f), Shine = .6f };

    /// <summary>Cut stones, each from one layer.</summary>
    static readonly Material
        pale = Cut(new(.86f, .83f, .78f)), honey = Cut(new(.82f, .6f, .36f)), blush = Cut(new(.74f, .5f, .43f));

    static Material Cut(Color color) => new() { Surface = SurfaceKind.Plaster, Color = color, SecondColor = color * .86f, Size = .8f, Shine = .5f, Wear = .3f };

    static readonly Material
        timber = new() { Surface = SurfaceKind.Wood, Color = new(.4f, .27f, .16f), Shine = .1f, Wear = .8f },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.2f, .11f, .06f), Shine = .4f },
        tin = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .5f, .5f), SecondColor = new(.3f, .17f, .1f), Metal = .5f, Shine = .5f, Wear = .6f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .6f },
        rope = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .26f) },
        scratch = new() { Color = new(.3f, .2f, .16f) };

    static readonly Color light = new(1, .78f, .5f);

    /// <summary>Thin enough for candles to shine through.</summary>
    static readonly Material shining = new(White) { Glow = new(.62f, .42f, .26f) };

    /// <summary>Stands on the ground, so that shadows come round corners before their owners.</summary>
    public static Site FloorLamp(this Site at, float wall, float strength = 17, float range = 15, float up = 8)
    {
        // The site itself moves back to the wall, so the rest of the method and the returned site
        // are measured from the lamp and not from the caller's spot.
        at = at.At(0, 0, -wall);
        at.Tube(brass, default, new(0, .06f, 0), .14f, sides: 10).Tube(Stuffs.Glow(light * 5), new(0, .07f, 0), new(0, .26f, 0), .07f, sides: 8)
            .Tube(brass, new(0, .27f, 0), new(0, .36f, 0), .13f, .03f, 10);
        for (int i = 0; i < 4; i++) at.Turned(i * 90 + 45).Rod(brass, new(0, .05f, .11f), new(0, .29f, .11f), .014f);
        // Positive pitch dips +Z, as in Slide, so the minus sign lifts the beam by that many
        // degrees.
        at.At(0, .3f, .2f).Turned(pitch: -up).Lit(light, strength, range, 168, 120);
        // the wall behind it glows, as salt does
        return wall > 0 ? at.At(0, .55f, .22f).Glimmer(light, 2.5f, 3.2f) : at;
    }

    /// <summary>Two props and a beam across a gallery, from the wall behind the spot to the other one.</summary>
    public static void Frame(Site at)
    {
        // near also serves as the inset at the other end: the beam is far + near = 3.75 long, so
        // each prop stands .55 in from one end of it.
        const float high = 3.1f, near = .55f, far = 3.2f;
        // beside whatever leads out of the middle
        at = at.At(-1.3f, 0, 0);
        at.Tube(timber, new(0, 0, near), new(0, high, near), .13f, .11f, 8).Tube(timber, new(0, 0, far), new(0, high, far), .13f, .11f, 8)
            .Tube(timber, new(0, high, 0), new(0, high, far + near), .15f, sides: 8);
        foreach (float z in (float[])[near, far]) at.Solid(new(0, high / 2, z), new(.26f, high, .26f), Ground.Wood);
        // Undoes the shift of -1.3, so the prop gets the caller's spot in the middle and not the
        // foot of the timber.
        Kind(at.At(1.3f, 0, 0));
    }

    static void Kind(Site at)
    {
        // Two separate draws: the first leaves the spot bare from .6 upwards, the second picks the
        // entry, so .5 * 6 = 3 gives Heights. The index stays in range only while Luck(6) is below
        // 1.
        if (at.Luck(5) < .6f) kinds[(int)(at.Luck(6) * kinds.Length)](at.At(.2f, 0, .3f));
    }

    /// <summary>Hewn so that it bears itself, from the wall behind the spot to the other one.</summary>
    public static void Arch(Site at)
    {
        const float half = 1.75f, foot = 1.5f, high = 3.2f;
        // After the quarter turn, local X runs across the gallery. Centred on z = 1.88 and
        // reaching 1.75 each way, the arch goes from about .13 to 3.63.
        var across = at.At(-1.3f, 0, 2 - .12f).Turned(90);
        for (int i = 0; i < 8; i++)
        {
            // Points on half an ellipse: k = 0 is one foot at (-1.75, 1.5), k = 4 the crown at (0,
            // 3.2) and k = 8 the other foot. Neighbouring stones share a point, so the bow is
            // continuous.
            Vector3 Bow(int k) => new(-half * MathF.Cos(k * MathF.PI / 8), foot + (high - foot) * MathF.Sin(k * MathF.PI / 8), 0);
            across.Tube(i % 2 == 0 ? pale : honey, Bow(i), Bow(i + 1), .26f, sides: 7, closed: false);
        }
        foreach (int side in (int[])[-1, 1])
            across.Tube(pale, new(side * half, 0, 0), new(side * half, foot, 0), .3f, .26f, 7).Solid(new(side * half, foot / 2, 0), new(.4f, foot, .4f))
                .Tube(pale, new(side * half, foot - .1f, 0), new(side * half, foot + .14f, 0), .33f, .37f, 8);
        Kind(at);
    }

    /// <summary>Rails for carts, along the wall behind the spot.</summary>
    public static void Track(Site at)
    {
        foreach (int side in (int[])[-1, 1]) at.Box(tin, new(0, .06f, 2 + side * .32f), new(4, .05f, .05f));
        // Sleepers lie .8 apart from -1.6 to 1.6, which leaves .4 at each end of the rails;
        // stretches laid 4 apart therefore keep the spacing.
        for (int i = 0; i < 5; i++) at.Box(timber, new(i * .8f - 1.6f, .02f, 2), new(.16f, .05f, .95f));
        Kind(at);
    }

    /// <summary>Timber round a hole in the floor, at which carts stop.</summary>
    public static void Curb(this Site at, float hole)
    {
        at = at.North();
        // Planks .24 wide around this line leave .01 between timber and hole. The first pair is
        // hole + .5 long and covers the corners; the second, hole + .02 long, fits exactly between
        // them.
        float middle = hole / 2 + .13f;
        foreach (int side in (int[])[-1, 1])
            at.Box(timber, new(side * middle, .03f, 0), new(.24f, .08f, hole + .5f)).Box(timber, new(0, .03f, side * middle), new(hole + .02f, .06f, .24f))
                .Box(tin, new(side * hole / 2, .04f, 0), new(.03f, .08f, hole)).Box(tin, new(0, .04f, side * hole / 2), new(hole, .08f, .03f));
    }

    /// <summary>Full, and pushed this far.</summary>
    public static Site SaltCart(this Site at)
    {
        at.Box(timber, new(0, .62f, 0), new(1.3f, .6f, .85f)).Ball(White, new(0, .95f, 0), new(1.2f, .5f, .8f), 9)
            .Solid(new(0, .6f, 0), new(1.35f, 1.2f, .9f), Ground.Wood);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                at.Tube(tin, new(x * .4f, .2f, z * .3f), new(x * .4f, .2f, z * .38f), .19f, sides: 10);
        at.Box(tin, new(0, .5f, 0), new(1.34f, .06f, .89f));
        return at;
    }

    /// <summary>
    /// Kind picks by index and uses the length, so a new entry needs no other change, but adding or
    /// reordering entries changes which prop a given draw yields.
    /// </summary>
    static readonly Action<Site>[] kinds = [Tins, Helmets, Picks, Heights, Hymns, Hands];

    /// <summary>Packed for one shift.</summary>
    public static void Tins(Site at)
    {
        for (int i = 0; i < 5; i++) Tin(at.At(i * .3f - .6f, 0, .2f).Turned(at.Luck(-20, 20, i)));
    }

    static Site Tin(this Site at) => at.Box(tin, new(0, .07f, 0), new(.22f, .14f, .13f)).Tube(tin, new(0, .14f, 0), new(0, .23f, 0), .045f, sides: 7)
        .Rod(brass, new(-.1f, .13f, .07f), new(.1f, .13f, .07f), .015f);

    /// <summary>Hung up at the end of a shift, one lamp still burning.</summary>
    public static void Helmets(Site at)
    {
        at.Box(timber, new(0, 1.75f, .05f), new(1.7f, .12f, .05f));
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(i * .33f - .66f, 1.7f, .14f);
            one.Tube(leather, new(0, -.06f, 0), new(0, -.04f, 0), .15f, sides: 10).Ball(leather, new(0, -.03f, 0), new(.24f, .22f, .26f), 8)
                .Tube(brass, new(0, 0, .1f), new(0, .02f, .17f), .035f, .045f, 7);
            if (i == 3) one.Ball(Stuffs.Glow(light * 4), new(0, .02f, .17f), new(.06f), 6);
        }
    }

    public static void Picks(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            // The pitch of -16 leans the handle back: over its length of 1 the top moves about
            // .28, from a foot at .3 to almost z = 0.
            var one = at.At(i * .35f - .5f, 0, .3f).Turned(at.Luck(-12, 12, i), -16);
            one.Rod(timber, default, new(0, 1, 0), .045f).Tube(tin, new(-.26f, .9f, 0), new(0, .98f, 0), .008f, .03f, 5)
                .Tube(tin, new(0, .98f, 0), new(.26f, .9f, 0), .03f, .008f, 5);
        }
    }

    /// <summary>How tall everybody was who stayed: a notch in the post, and a number beside it.</summary>
    public static void Heights(Site at)
    {
        at.Box(timber, new(0, 1.02f, .05f), new(.2f, 2.04f, .07f)).Box(timber, new(0, 2.06f, .07f), new(.3f, .05f, .14f));
        for (int i = 0; i < 9; i++)
        {
            float high = at.Luck(1.3f, 1.95f, i);
            int side = i % 2 * 2 - 1;
            // The post's front is at .085, so the notch at .088 shows just ahead of it. The chain
            // then goes on from the same site to the tag beside the post.
            at.Plate(scratch, new(side * .03f, high, .088f), .13f, .012f)
                .At(side * .2f, high, .055f).Turned(roll: at.Luck(-14, 14, i)).Box(brass, default, new(.15f, .07f, .012f))
                .Plate(scratch, new(0, 0, .008f), .1f, .016f);
        }
    }

    /// <summary>Books that have grown together.</summary>
    public static void Hymns(Site at)
    {
        // The column is i % 3 and the layer i / 3 in whole numbers: i = 7 lies in the middle
        // column, two layers up at .11. Layers are .055 apart for books .05 thick.
        for (int i = 0; i < 9; i++)
            at.At(i % 3 * .34f - .34f, i / 3 * .055f, .25f).Turned(at.Luck(-16, 16, i)).Box(i % 2 == 0 ? leather : White, new(0, .027f, 0), new(.2f, .05f,
                .27f));
        at.Ball(White, new(.1f, .13f, .2f), new(.5f, .2f, .36f), 8);
    }

    /// <summary>Somebody has begun with the hands, and they reach out of the wall.</summary>
    public static void Hands(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            var one = at.At(i * .42f - .63f, at.Luck(.9f, 1.7f, i), 0).Turned(at.Luck(-25, 25, i + 5), at.Luck(-25, 15, i + 9));
            one.Tube(White, default, new(0, 0, .3f), .055f, .036f, 7).Box(White, new(0, 0, .36f), new(.09f, .035f, .11f));
            // Subtracting 1.5 centres four fingers on the palm, from -.036 to .036 at the root;
            // the larger factor .03 spreads the tips to .045 either way.
            for (int finger = 0; finger < 4; finger++)
                one.Rod(White, new((finger - 1.5f) * .024f, 0, .41f), new((finger - 1.5f) * .03f, -.03f, .5f), .02f);
        }
    }

    /// <summary>Six of those who are always here, in two pews; each wears his own shoes, and has brought his lunch.</summary>
    public static Site Worshippers(this Site at)
    {
        at = at.North();
        foreach (int row in (int[])[-1, 1])
        {
            var pew = at.At(0, 0, row);
            pew.Box(Grey, new(0, .22f, -.1f), new(3.4f, .44f, .45f)).Box(Grey, new(0, .5f, -.36f), new(3.4f, .5f, .1f))
                .Solid(new(0, .5f, -.1f), new(3.4f, 1, .7f));
            // A draw of .86 or more leaves the place empty, so the two pews may hold fewer than
            // six.
            for (int i = 0; i < 3; i++)
                if (pew.Luck(i) < .86f) Carved(pew.At((i - 1) * 1.08f, 0, 0).Turned(pew.Luck(-9, 9, i + 4)));
        }
        return at;
    }

    static void Carved(Site at)
    {
        at.Worshipper(White);
        foreach (int side in (int[])[-1, 1])
            at.Box(leather, new(side * .11f, .05f, .42f), new(.1f, .1f, .27f)).Box(leather, new(side * .11f, .13f, .35f), new(.11f, .1f, .12f));
        at.At(.32f, 0, .4f).Turned(at.Luck(-25, 25, 3)).Tin();
    }

    /// <summary>Not done yet: the upper half of somebody comes out of a block, and chips lie around it.</summary>
    /// <param name="isYours">Only the outline is there, as tall as whoever looks at it.</param>
    public static Site Block(this Site at, bool isYours = false)
    {
        at.Box(White, new(0, .5f, 0), new(1.1f, 1, .9f)).Box(Rose, new(0, 1.04f, -.15f), new(1, .1f, .6f)).Solid(new(0, .95f, 0), new(1.1f, 1.9f, .9f));
        for (int i = 0; i < 9; i++)
            at.At(at.Luck(-1, 1, i), .04f, at.Luck(.5f, 1.1f, i + 9)).Turned(at.Luck(0, 90, i), 30).Box(White, default, new(at.Luck(.06f, .18f, i)));
        at.At(.4f, 1.12f, .2f).Turned(60).Rod(tin, default, new(0, 0, .24f), .025f).Rod(timber, new(.1f, .02f, 0), new(.1f, .02f, .3f), .05f);
        if (!isYours)
        {
            at.At(0, 1, -.1f).HalfCarved(White);
            return at;
        }

        // The slab's front face is at z = 0, so the scratched lines sit at .004 and the text at
        // .01 to stay visible. The outline is a fixed 1.72 high and is not measured from the
        // viewer.
        at.Box(White, new(0, 1.5f, -.2f), new(1, .95f, .4f)).Plate(scratch, new(0, 1.72f, .004f), .5f, .016f).Plate(scratch, new(0, 1.35f, .004f), .012f, .74f);
        at.Put(new("Name") { Position = new(0, 1.82f, .01f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = "YOU", Size = .17f, Color = new(.3f,
            .16f, .11f) }] });
        return at;
    }

    /// <summary>Pipes as high as the chapel, of salt too. Nobody has ever heard it.</summary>
    public static Site Organ(this Site at, float height)
    {
        at.Box(Rose, new(0, 1.2f, 0), new(9, 2.4f, 1.6f)).Solid(new(0, 2, 0), new(9, 4, 1.6f));
        for (int i = 0; i < 19; i++)
        {
            // The cosine makes a wave of heights: the middle pipe reaches .95 of height, the fifth
            // to either side drops to about .31, and the outermost is back at .58. Pipes begin at
            // 2.4, so height must be above about 7.7 for the shortest to rise from there.
            float aside = MathF.Abs(i - 9), tall = height * (.55f + .4f * MathF.Cos(aside * .55f) * (1 - aside / 14));
            at.Tube(i % 2 == 0 ? White : Rose, new((i - 9) * .46f, 2.4f, .5f - aside * .03f), new((i - 9) * .46f, tall, .5f - aside * .03f), .2f, sides: 9)
                .Plate(scratch, new((i - 9) * .46f, 3, .72f - aside * .03f), .14f, .2f);
        }
        return at;
    }

    /// <summary>Left standing, and narrower where everybody has leant on it.</summary>
    public static Site Pillar(this Site at, float ceiling)
    {
        // Neighbouring sections share their radius at the joint, .66 and then .68, which keeps the
        // outline unbroken. The top section starts at 1.9, so ceiling has to be higher than that.
        at.Tube(pale, default, new(0, 1.2f, 0), 1, .66f, 9, false).Tube(blush, new(0, 1.2f, 0), new(0, 1.9f, 0), .66f, .68f, 9, false)
            .Tube(pale, new(0, 1.9f, 0), new(0, ceiling, 0), .68f, 1.5f, 9, false).Solid(new(0, ceiling / 2, 0), new(1.3f, ceiling, 1.3f));
        Heights(at.At(0, 0, .64f));
        return at;
    }

    /// <summary>Carved from one piece with the ceiling.</summary>
    public static Site SaltChandelier(this Site at, float height, float ceiling)
    {
        at.Tube(shining, new(0, height, 0), new(0, ceiling, 0), .07f, .16f, 7).Ball(shining, new(0, height, 0), new(.7f, .9f, .7f), 10);
        for (int i = 0; i < 12; i++)
        {
            var arm = at.Turned(i * 30);
            arm.Tube(shining, new(0, height - .1f, .2f), new(0, height + .15f, 1.7f), .05f, sides: 5)
                .Tube(shining, new(0, height + .15f, 1.7f), new(0, height - .55f, 1.7f), .07f, .01f, 5)
                .Candle(new(0, height + .15f, 1.7f), .2f);
        }
        return at.At(0, height - .6f, 0).Glimmer(light, 9, 6);
    }

    /// <summary>A table for one shift, laid with tins that nobody has opened.</summary>
    public static Site Refectory(this Site at)
    {
        at = at.North();
        at.Box(White, new(0, .74f, 0), new(3.2f, .1f, .9f)).Solid(new(0, .4f, 0), new(3.2f, .8f, .9f));
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Grey, new(side * 1.2f, .35f, 0), new(.3f, .7f, .6f)).Box(pale, new(0, .4f, side * .85f), new(3, .08f, .34f))
                .Box(pale, new(-1.1f, .18f, side * .85f), new(.26f, .36f, .28f)).Box(pale, new(1.1f, .18f, side * .85f), new(.26f, .36f, .28f))
                .Solid(new(0, .22f, side * .85f), new(3, .44f, .34f));
            for (int i = 0; i < 4; i++) at.At(i * .75f - 1.1f, .79f, side * .25f).Turned(at.Luck(-20, 20, i + side)).Tin();
        }
        return at;
    }

    /// <summary>A way down for salt, polished by it: from the spot, so high, along +Z. Nobody climbs it.</summary>
    public static Site Slide(this Site at, float height, float length)
    {
        // A height of 3 over a length of 4 gives a slope of about 36.9 degrees and a board 5 long;
        // Atan2 returns radians, hence the factor.
        float slope = MathF.Atan2(height, length) * Maths.Degrees, along = MathF.Sqrt(height * height + length * length);
        // The turn is applied at the top, so whatever is added to board is measured down the
        // incline, while the props and the platform use at and stay upright.
        var board = at.At(0, height, 0).Turned(pitch: slope);
        board.Block(timber, new(0, -.06f, along / 2), new(1.7f, .12f, along), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
        {
            board.Box(timber, new(side * .85f, .1f, along / 2), new(.07f, .34f, along));
            at.Rod(timber, new(side * .7f, 0, .2f), new(side * .7f, height, .2f), .14f).Rod(timber, new(side * .7f, 0, length / 2), new(side * .7f,
                height / 2, length / 2), .14f);
        }
        return at.Block(timber, new(0, height - .06f, -.7f), new(1.9f, .12f, 1.5f), Ground.Wood);
    }

    /// <summary>Proudly kept up to date.</summary>
    public static Site Board(this Site at, float wall)
    {
        // The local function Text captures the variable at, so it sees this moved site; the move
        // has to come before the calls.
        at = at.At(0, 1.75f, -wall);
        at.Box(timber, new(0, 0, .03f), new(2.5f, 1, .06f)).Box(Stuffs.Paper, new(0, -.16f, .065f), new(1.5f, .42f, .02f));
        Text("DAYS SINCE ANYBODY LEFT", .3f, .15f, new(.9f, .8f, .6f));
        Text("41,207", -.16f, .36f, new(.25f, .06f, .04f));
        return at;

        void Text(string words, float high, float size, Color color) => at.Put(new("Words")
        {
            Position = new(0, high, .085f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = words, Size = size, Color = color }]
        });
    }

    /// <summary>An empty cage in its shaft. Whoever pulls the bell rope sends it up, and everybody comes to see who is leaving.</summary>
    public static Site Cage(this Site at, float up)
    {
        const float half = .75f, high = 2.2f;
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Rod(timber, new(x * (half + .15f), -.1f, z * (half + .15f)), new(x * (half + .15f), up + high,
                z * (half + .15f)), .16f);
        // Created before the moving part, since the same object is needed twice: Moving attaches
        // it and Device calls its Ring.
        RattlingCage cage = new() { rises = up };
        at.Moving("Cage", own =>
        {
            // What is added to own travels with the cage. That includes the rope, which starts at
            // the cage's roof and is up + 1 long, so it reaches past the full rise even while the
            // cage is down.
            own.Box(tin, new(0, .06f, 0), new(half * 2, .08f, half * 2)).Box(tin, new(0, high, 0), new(half * 2, .08f, half * 2))
                .Rod(rope, new(0, high, 0), new(0, high + up + 1, 0), .05f);
            for (int i = 0; i < 7; i++)
                foreach (int side in (int[])[-1, 1])
                    own.Rod(tin, new((i - 3) * half / 3, 0, side * half), new((i - 3) * half / 3, high, side * half), .03f)
                        .Rod(tin, new(side * half, 0, (i - 3) * half / 3), new(side * half, high, (i - 3) * half / 3), .03f);
        }, cage, new SoundSource { NearDistance = 6, FarDistance = 60 });
        // nobody steps under it while it is up
        foreach (float y in (float[])[.5f, 1])
            for (int side = 0; side < 4; side++)
                at.Turned(side * 90).Rod(tin, new(-half - .15f, y, half + .15f), new(half + .15f, y, half + .15f), .04f);
        // This solid belongs to the fixed site and not to own, so it keeps filling the bottom of
        // the shaft while the cage is up.
        at.Prepare(RattlingCage.Rattle).Solid(new(0, high / 2, 0), new(half * 2 + .2f, high, half * 2 + .2f), Ground.Metal);
        at.Rod(rope, new(0, .7f, half + .28f), new(0, up + high, half + .28f), .035f).Ball(rope, new(0, .75f, half + .28f), new(.1f, .2f, .1f), 7);
        at.At(0, 0, half + .3f).Turned(180).Device("Cage", "Ring for it", null, null, cage.Ring);
        return at;
    }
}

/// <summary>Goes up without anybody, and comes down again. It is heard in the whole mine, and whoever hunts there goes to see.</summary>
public sealed class RattlingCage : Behaviour
{
    /// <summary>Seconds for one way, and metres within which hunters come.</summary>
    const float Takes = 6, Heard = 60;

    /// <summary>
    /// The length is that of a full trip, so the rattle ends with the movement. The fixed seed
    /// gives the same strikes each time it is generated.
    /// </summary>
    public static readonly Sound Rattle = new("cage", () =>
    {
        const float length = Takes * 2;
        Random chance = new(4);
        var all = Wave.Noise(length, 4).Band(420, 1).Normalized(.25f);
        // Strikes follow at random gaps of .09 to .21 seconds and stop .4 before the end, which
        // leaves the last one some room. The result of With is dropped, so it is relied on to
        // write into all.
        for (float at = 0; at < length - .4f; at += .09f + .12f * chance.NextSingle())
            all.With(Knocks.Sheet.Struck(1400 + 1500 * chance.NextSingle(), (int)(at * 30), .9f), .3f + .6f * chance.NextSingle(), at);
        return all.Loud(-16).Samples;
    });

    public float rises;

    /// <summary>
    /// Minus infinity means not rung yet: Ring finds no trip under way, and in OnFrame the elapsed
    /// time is infinite, so the cage stays still.
    /// </summary>
    float rangAt = float.NegativeInfinity;
    Vector3 place;

    /// <summary>
    /// OnFrame adds its offset to this resting place each time, so the movement does not build up
    /// from frame to frame.
    /// </summary>
    protected override void OnStart() => place = Transform.LocalPosition;

    public void Ring()
    {
        // A trip takes 12 seconds, and until it is over another ring only gives the refusal sound
        // and leaves rangAt alone.
        if (Time.Now < rangAt + Takes * 2)
        {
            Sounds.Play(Signals.Refused, group: SoundGroup.Effects);
            return;
        }

        rangAt = Time.Now;
        Get<SoundSource>().PlayOnce(Rattle);
        // A missing SpawnManager or list counts as no hunters. The distance is checked once, at
        // the moment of the ring, so whoever comes nearer later is not called. Those for whom
        // isOnSpotted is true are left alone; the rest are sent to a point 1 up and 2 along +Z
        // from the cage.
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()
                && Vector3.Distance(hunter.Transform.Position, Transform.Position) < Heard) mind.Call(Transform.ToWorldPoint(new(0, 1, 2)));
    }

    protected override void OnFrame()
    {
        float since = Time.Now - rangAt;
        // The extra half second gives a frame after landing the chance to set the height to
        // exactly 0 before updates stop.
        if (since > Takes * 2 + .5f) return;

        // Rises and falls at an even pace: 3 seconds gives .5, 6 gives 1, 9 gives .5, and from 12
        // on the clamp holds it at 0.
        float share = 1 - MathF.Abs(Math.Clamp(since / Takes, 0, 2) - 1);
        Transform.LocalPosition = place + new Vector3(.012f * MathF.Sin(since * 41), share * rises, 0);
    }
}
