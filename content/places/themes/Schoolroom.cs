/*
 * Furnishes a school with extension methods on Site, each of which adds one kind of thing and
 * returns a site, so that calls can be chained. Those that take a wall expect the distance from
 * the spot to the wall behind it, which lies towards negative Z. Variation comes from Luck, mostly
 * with a number of its own for each draw, so renumbering draws changes how a room looks. Where
 * Solid is called, one plain box stands in for the detailed shapes, and has to be kept in step
 * with them by hand.
 */
namespace HollowHunt;

/// <summary>What stands in a school.</summary>
public static class Schoolroom
{
    static readonly Material
        board = new() { Surface = SurfaceKind.Plain, Color = new(.07f, .14f, .11f), Wear = .8f, Shine = .3f },
        chalk = new() { Surface = SurfaceKind.Plain, Color = new(.7f, .72f, .68f) },
        enamel = new() { Surface = SurfaceKind.Plain, Color = new(.75f, .76f, .72f), Shine = .8f, Wear = .8f },
        mat = new() { Surface = SurfaceKind.Cloth, Color = new(.16f, .25f, .4f) };

    /// <summary>Four desks with their chairs, not all in line.</summary>
    public static Site Desks(this Site at, Material wood)
    {
        // Whole-number division and remainder give a grid of two by two: i = 2 gives x = -1.16 and
        // z = 1.
        for (int i = 0; i < 4; i++)
        {
            // too near the wall for anybody to get stuck behind it
            var one = at.At((i % 2 * 2 - 1) * 1.16f, 0, i / 2 * 2 - 1);
            // All three draws are made at the unshifted spot, because one is replaced only
            // afterwards. The draws below use the shifted one.
            one = one.At(one.Luck(-.05f, .05f), 0, one.Luck(-.12f, .12f, 1)).Turned(one.Luck(-9, 9, 2));
            if (one.Luck(3) < .12f) continue;

            one.Table(wood, .7f, .5f, .72f);
            one.At(one.Luck(-.1f, .1f, 4), 0, -.5f).Turned(one.Luck(-20, 20, 5)).Chair(wood, one.Luck(6) < .12f);
        }
        return at;
    }

    /// <summary>A blackboard on the wall behind the spot, with a line written again and again.</summary>
    public static Site Blackboard(this Site at, float wall)
    {
        var on = at.At(0, 1.5f, -wall);
        // The layers step forward so that none hides the next: the oak ends at .04, the board at
        // .05, and the chalk lies at .054.
        on.Box(Stuffs.Oak, new(0, 0, .02f), new(3.1f, 1.3f, .04f)).Box(board, new(0, 0, .035f), new(2.95f, 1.15f, .03f))
            .Box(Stuffs.Oak, new(0, -.66f, .1f), new(3.1f, .04f, .16f));
        for (int line = 0; line < 6; line++)
            for (int word = 0; word < 5; word++)
            {
                // Drawn by word alone, so a word is equally wide in every line and the lines read
                // as the same sentence. Only the height of the strokes differs from line to line.
                float wide = on.Luck(.22f, .42f, word);
                // The last line breaks off after three words. Subtracting half the width starts
                // each word at the edge of its column; columns are .5 apart and words at most .42
                // wide, so they never touch.
                if (line < 5 || word < 3)
                    on.Plate(chalk, new(1.15f - word * .5f - wide / 2, .42f - line * .16f, .054f), wide, .022f + .015f * on.Luck(line * 5 + word));
            }
        at.At(.3f, 0, -wall + 1.5f).Table(Stuffs.Oak, 1.5f, .7f);
        return at;
    }

    /// <summary>Somebody has left it on over the last line.</summary>
    public static Site BoardLamp(this Site at, float wall)
    {
        // At 2.3 the lamp clears the blackboard, whose frame ends at 1.5 + .65 = 2.15 if both get
        // the same spot and wall.
        var on = at.At(0, 2.3f, -wall);
        on.Rod(Stuffs.Steel, default, new(0, .1f, .34f), .025f).Tube(Stuffs.Steel, new(-.7f, .1f, .34f), new(.7f, .1f, .34f), .06f, sides: 6)
            .Box(Stuffs.Glow(Lamps.Warm * 4), new(0, .05f, .33f), new(1.3f, .03f, .05f));
        on.At(0, -.2f, .75f).Glimmer(Lamps.Warm, 3.2f, 5);
        return at;
    }

    /// <summary>Basins with mirrors above them.</summary>
    public static Site Basins(this Site at, float wall)
    {
        for (int i = -1; i <= 1; i++)
        {
            var one = at.At(i * 1.1f, 0, -wall);
            one.Box(enamel, new(0, .82f, .25f), new(.6f, .16f, .45f)).Tube(enamel, new(0, 0, .2f), new(0, .8f, .2f), .07f)
                .Box(Stuffs.Steel, new(0, 1.5f, .01f), new(.55f, .75f, .02f))
                .Tube(Stuffs.Steel, new(0, .9f, .08f), new(0, 1.05f, .08f), .015f, sides: 6)
                .Tube(Stuffs.Steel, new(0, 1.05f, .08f), new(0, 1.02f, .22f), .013f, sides: 6);
        }
        // One box covers all three basins and the gaps between them: 2 * 1.1 + .6 makes 2.8, and
        // .05 is added at either end.
        return at.Solid(new(0, .45f, -wall + .24f), new(2.9f, .9f, .48f), Ground.Tiles);
    }

    /// <summary>Cabins, their doors open inwards.</summary>
    public static Site Cabins(this Site at, Material paint, float wall)
    {
        // Three cabins need four partitions, at -1.8, -.6, .6 and 1.8, hence one step more than in
        // the next loop.
        for (int i = -1; i <= 2; i++) at.Block(paint, new(i * 1.2f - .6f, 1.05f, -wall + .75f), new(.04f, 1.9f, 1.5f), Ground.Tiles);
        for (int i = -1; i <= 1; i++)
        {
            var one = at.At(i * 1.2f, 0, -wall);
            one.Tube(enamel, new(0, 0, .4f), new(0, .42f, .4f), .14f, .2f).Box(enamel, new(0, .65f, .12f), new(.4f, .4f, .2f));
            // The site is moved to the hinge before it is turned, and the door is drawn .55 to the
            // side of it, so it swings about its edge. Stopping short of 90 degrees keeps it out
            // of the partition.
            one.At(-.56f, 0, 1.5f).Turned(one.Luck(78, 88)).Box(paint, new(.55f, 1.05f, 0), new(1.08f, 1.85f, .03f));
        }
        return at;
    }

    /// <summary>
    /// With a height under about 1.83 the boards come so close that the tallest books, .32, would
    /// reach into the board above.
    /// </summary>
    public static Site Books(this Site at, float wall, float height = 2.2f)
    {
        at = at.At(0, 0, -wall + .18f);
        at.Box(Stuffs.Oak, new(0, height / 2, -.15f), new(3.4f, height, .03f));
        for (int i = 0; i <= 4; i++) at.Box(Stuffs.Oak, new((i - 2) * .85f, height / 2, 0), new(.04f, height, .34f));
        // Six boards but five rows of books, as nothing stands on the top one.
        for (int row = 0; row <= 5; row++)
        {
            float y = .08f + row * (height - .1f) / 5;
            at.Box(Stuffs.Oak, new(0, y, 0), new(3.4f, .03f, .34f));
            for (int i = 0; i < 4 && row < 5; i++)
            {
                float full = at.Luck(.2f, .78f, row * 4 + i), tall = at.Luck(.22f, .32f, row + i * 7);
                // One box stands for all the books of a bay. The shift keeps its lower X edge .4
                // from the middle of the bay however full it is: full = .4 moves it by -.2.
                at.Box(spines[(row * 3 + i * 5) % spines.Length], new((i - 1.5f) * .85f - (.8f - full) / 2, y + tall / 2 + .01f, .02f), new(full, tall, .2f));
            }
        }
        return at.Solid(new(0, height / 2, 0), new(3.4f, height, .34f), Ground.Wood);
    }

    /// <summary>
    /// With four colours, i * 5 moves on by one from bay to bay, so neighbours differ. With five it
    /// would give a whole row the same colour.
    /// </summary>
    static readonly Material[] spines = [.. ((Color[])[new(.35f, .1f, .08f), new(.12f, .2f, .3f), new(.3f, .26f, .16f), new(.14f, .25f, .16f)])
        .Select(c => new Material { Surface = SurfaceKind.Planks, Size = .12f, Color = c, SecondColor = new(.08f, .06f, .05f) })];

    /// <summary>A board with its ring, high on the wall.</summary>
    public static Site Basket(this Site at, float wall)
    {
        var on = at.At(0, 3.4f, -wall);
        on.Box(enamel, new(0, 0, .9f), new(1.8f, 1.1f, .05f)).Box(Stuffs.RedRust, new(0, -.15f, .93f), new(.6f, .45f, .01f))
            .Box(Stuffs.Iron, new(0, 0, .45f), new(.08f, .08f, .9f));
        // The pitch lays the wheel flat, as a ring to throw through.
        on.At(0, -.4f, 1.2f).Turned(pitch: 90).Wheel(Stuffs.RedRust, .24f);
        return at;
    }

    /// <summary>Chairs in rows for an audience that left in a hurry.</summary>
    public static Site Seats(this Site at, Material wood)
    {
        for (int i = 0; i < 12; i++)
        {
            // Four to a row, three rows: i = 6 gives x = .31 and z = 0.
            var one = at.At(i % 4 * .62f - .93f, 0, i / 4 * 1.15f - 1.15f);
            if (one.Luck() < .15f) continue;

            one.At(one.Luck(-.08f, .08f, 1), 0, one.Luck(-.1f, .1f, 2)).Turned(one.Luck(-16, 16, 3)).Chair(wood, one.Luck(4) < .12f);
        }
        // Each row is solid as a whole, also where a chair was left out. Between the rows .75
        // stays free to walk.
        return at.Solid(new(0, .3f, -1.15f), new(2.4f, .6f, .4f), Ground.Wood).Solid(new(0, .3f, 0), new(2.4f, .6f, .4f), Ground.Wood)
            .Solid(new(0, .3f, 1.15f), new(2.4f, .6f, .4f), Ground.Wood);
    }

    public static Site VaultingHorse(this Site at)
    {
        // Turned before anything is added, so that the solid box at the end turns along with the
        // horse.
        at = at.Turned(at.Luck(-30, 30));
        at.Box(Stuffs.Oak, new(0, .5f, 0), new(1.5f, .9f, .5f)).Tube(mat, new(-.75f, 1, 0), new(.75f, 1, 0), .22f, sides: 12);
        // The bands are .01 larger than the body, so they show on its faces instead of vanishing
        // inside.
        for (int i = 1; i < 4; i++) at.Box(Stuffs.Dark, new(0, .08f + i * .22f, 0), new(1.51f, .02f, .51f));
        return at.Solid(new(0, .6f, 0), new(1.5f, 1.2f, .5f), Ground.Wood);
    }

    /// <summary>Rungs to climb on, up the wall behind the spot.</summary>
    public static Site WallBars(this Site at, float wall)
    {
        // The moved site is also what is returned, so anything chained after this is measured from
        // the bars.
        at = at.At(0, 0, -wall + .12f);
        for (int i = 0; i <= 3; i++) at.Box(Stuffs.Oak, new((i - 1.5f) * 1.1f, 1.3f, 0), new(.06f, 2.6f, .14f));
        // The rungs end at 1.65, in the middle of the outer posts, which hide their open ends.
        for (int i = 0; i < 14; i++) at.Tube(Stuffs.Oak, new(-1.65f, .25f + i * .17f, .04f), new(1.65f, .25f + i * .17f, .04f), .02f, sides: 5, closed: false);
        return at;
    }

    public static Site Mats(this Site at)
    {
        // Mats .11 thick lie .12 apart, so they never cut into each other, however each is turned.
        for (int i = 0; i < 6; i++) at.At(0, .1f + i * .12f, 0).Turned(at.Luck(-8, 8, i)).Box(mat, default, new(1.9f, .11f, 1.2f));
        return at.Solid(new(0, .4f, 0), new(1.9f, .8f, 1.2f), Ground.Wood);
    }

    public static Site Bench(this Site at, Material wood, float width = 1.8f)
    {
        // Each step lays one slat of the seat, going forward, and one of the back, going up.
        for (int i = 0; i < 3; i++)
            at.Box(wood, new(0, .45f, -.14f + i * .14f), new(width, .04f, .12f)).Box(wood, new(0, .6f + i * .13f, -.22f), new(width, .1f, .03f));
        // The legs stand at .42 of the width to either side, so they follow it: .756 for a bench
        // of 1.8.
        foreach (int x in (int[])[-1, 1])
            at.Box(Stuffs.Iron, new(x * width * .42f, .22f, 0), new(.06f, .44f, .4f))
                .Box(Stuffs.Iron, new(x * width * .42f, .65f, -.25f), new(.05f, .5f, .04f));
        return at.Solid(new(0, .4f, -.05f), new(width, .8f, .42f), Ground.Wood);
    }

    /// <summary>Green over a door, and the only light that nobody switches off.</summary>
    public static Site ExitSign(this Site at, float wall)
    {
        at.Box(Stuffs.Glow(new(.1f, 2.2f, .7f)), new(0, 2.6f, -wall + .04f), new(.7f, .24f, .05f));
        // The box above is only the sign that is seen. This separate light sits .15 from the wall,
        // ahead of the front of the box at .065.
        at.At(0, 2.55f, -wall + .15f).Turned(pitch: 45).Lit(new(.42f, 1, .6f), 1.4f, 9, 160, 60);
        return at;
    }
}
