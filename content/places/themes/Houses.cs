/*
 * Builds what stands in and around village houses, from roofs and gutters to beds and fences, out
 * of simple shapes set on a Site, which serves as a local frame. Methods derive further frames
 * with At and Turned, place their shapes there and hand a frame back, so that calls can be
 * chained. Trim builds on CornerBoards and Hearth; the others stand alone, and there is no state
 * between them. Some move or turn the frame first and return it so, among them Woodpile, Bed and
 * Snowman. Where there is a wall parameter, it is the distance from the spot back to the wall,
 * along negative Z.
 */
namespace HollowHunt;

/// <summary>What makes a village of rooms and snow.</summary>
public static class Houses
{
    /// <summary>A roof over a house whose middle is the spot, with its ridge along X.</summary>
    public static Site Gable(this Site at, Material roof, Material ends, float width, float depth, float rise, float eaves = .5f)
    {
        // Each side of the roof is the long side of a right triangle of half the depth and the
        // rise. With depth 6 and rise 4, half is 3, length 5 and slope about 53 degrees.
        float half = depth / 2, slope = MathF.Atan2(rise, half) * Maths.Degrees, length = MathF.Sqrt(rise * rise + half * half);
        // The frame goes up to the ridge, turns to one side and tips by the slope, so that Z runs
        // down the roof. The box is shifted by half its own length to begin at the ridge: with
        // length 5 and eaves .5 it is 5.5 long around 2.75, and only the lower end hangs over.
        foreach (int side in (int[])[-1, 1])
        {
            at.At(0, rise, 0).Turned(side > 0 ? 0 : 180).Turned(pitch: slope)
                .Box(roof, new(0, .1f, (length + eaves) / 2), new(width + eaves * 2, .28f, length + eaves));
            // The corners swap their Z with the side, so that both gables go the same way round
            // when seen from outside. The quad gets the top twice, which makes a triangle of it.
            Vector3 left = new(side * width / 2, 0, side * -half), right = new(side * width / 2, 0, side * half), top = new(side * width / 2, rise, 0);
            at.Quad(ends, left, top, top, right);
        }
        return at;
    }

    /// <summary>Up the corners of a house whose middle is the spot, and along under its roof.</summary>
    public static Site CornerBoards(this Site at, Material wood, float width, float depth, float height)
    {
        // The posts are .24 thick and their middles lie .06 outside the corner, so they stand out
        // .18 from the wall and still reach .06 into it.
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Box(wood, new(x * (width / 2 + .06f), height / 2, z * (depth / 2 + .06f)), new(.24f, height, .24f));
        foreach (int side in (int[])[-1, 1])
            at.Box(wood, new(0, height - .08f, side * (depth / 2 + .13f)), new(width, .18f, .06f))
                .Box(wood, new(side * (width / 2 + .13f), height - .08f, 0), new(.06f, .18f, depth));
        return at;
    }

    /// <summary>What a house has outside, with its middle at the spot and its ridge along X: boards at its corners, gutters with icicles, a hearth.</summary>
    public static Site Trim(this Site at, Material wood, Material stone, Material ice, float width, float depth, float height, float rise)
    {
        at.CornerBoards(wood, width, depth, height);
        // The roof goes on falling beyond the wall, by rise / (depth / 2) for each metre, and the
        // gutter has to follow it. With height 3, rise 3 and depth 6 it has fallen .56 at that
        // distance, and the gutter hangs at 2.56. The depth must not be zero.
        float out1 = .56f, low = height - rise * out1 * 2 / depth + .12f;
        foreach (int side in (int[])[-1, 1])
        {
            float z = side * (depth / 2 + out1);
            at.Tube(Stuffs.Iron, new(-width / 2 - .45f, low, z), new(width / 2 + .45f, low, z), .06f, sides: 5);
            // The side picks the end of the gutter as well as the gutter, so the two downpipes
            // stand at opposite corners of the house. Each goes back to the wall within half a
            // metre and then down to .2 above the ground.
            float pipe = side * (width / 2 + .24f);
            at.Rod(Stuffs.Iron, new(pipe, low, z), new(pipe, low - .5f, side * (depth / 2 + .2f)), .07f)
                .Rod(Stuffs.Iron, new(pipe, low - .5f, side * (depth / 2 + .2f)), new(pipe, .2f, side * (depth / 2 + .2f)), .07f);
            // There are 1.6 places for icicles to a metre, and a draw decides which are taken: a
            // width of 5 has 8 places, from -2.19 to 2.19. The index is i for one gutter and i +
            // 100 for the other, so that they don't drip alike.
            for (int i = 0; i < width * 1.6f; i++)
                if (at.Luck(i + side * 50 + 50) < .55f)
                {
                    float x = (i + .5f) / 1.6f - width / 2;
                    at.Tube(ice, new(x, low - at.Luck(.12f, .5f, i + 9), z), new(x, low, z), .004f, .022f, 4, false);
                }
            // a window under the ridge
            at.At(side * (width / 2 + .15f), height + rise * .36f, 0).Turned(side * 90).Box(wood, default, new(.74f, .84f, .08f));
        }
        // The chimney ends .7 above the ridge. What comes back is the frame that Hearth ends with,
        // at its opening and turned, and no longer the middle of the house.
        return at.Hearth(stone, -width / 2 + .52f, height + rise + .7f);
    }

    /// <summary>Against the wall at the spot's left, with embers in it and a chimney through the roof.</summary>
    static Site Hearth(this Site at, Material stone, float x, float height)
    {
        at.Block(stone, new(x, height / 2, 0), new(.72f, height, 1), Ground.Concrete).Box(stone, new(x, height, 0), new(.86f, .16f, 1.14f))
            .Box(Stuffs.Oak, new(x + .12f, 1.25f, 0), new(.8f, .09f, 1.3f));
        // The stack's face is at x + .36, so the dark opening lies .005 before it and the embers
        // another .004, which keeps the surfaces from flickering into each other. The quarter turn
        // makes them look into the room along X.
        return at.At(x + .365f, .42f, 0).Turned(90).Plate(Stuffs.Dark, default, .74f, .66f)
            .Plate(Stuffs.Glow(new(1.6f, .42f, .08f)), new(0, -.24f, .004f), .56f, .1f);
    }

    /// <summary>
    /// Three boxes stand on the floor inside each other, each smaller and .002 higher than the
    /// last. That leaves a pale stripe .05 wide between the border and the middle.
    /// </summary>
    public static Site Rug(this Site at, Material cloth)
    {
        at.Turned(at.Luck(-12, 12)).Box(cloth, new(0, .008f, 0), new(2.5f, .016f, 1.7f)).Box(Stuffs.Paper, new(0, .009f, 0), new(2.2f, .018f, 1.4f))
            .Box(cloth, new(0, .01f, 0), new(2.1f, .02f, 1.3f));
        return at;
    }

    /// <summary>Those who lived here, in frames; somebody has turned one to the wall.</summary>
    public static void Portraits(Site at)
    {
        for (int i = -1; i <= 1; i++)
        {
            // The offsets 2, 5, 8 and 11 turn i into the indices 1 to 12, so that no two draws for
            // the three frames share one.
            var one = at.At(i * .62f, at.Luck(1.45f, 1.75f, i + 2), .02f).Turned(roll: at.Luck(-7, 7, i + 5));
            float wide = at.Luck(.34f, .46f, i + 8), high = wide * 1.3f;
            one.Box(Stuffs.Oak, default, new(wide, high, .04f));
            // A frame that is turned around shows bare oak, so it gets no picture.
            if (at.Luck(i + 11) < .2f) continue;

            // The frame's front is at .02; paper, shoulders, head and face come forward in turn to
            // .022, .024, .026 and .029. Whoever changes one depth must keep that order, or a
            // layer vanishes behind another.
            one.Plate(Stuffs.Paper, new(0, 0, .022f), wide - .08f, high - .08f).Plate(Stuffs.Dark, new(0, -.02f, .024f), wide - .14f, high - .18f);
            one.Tube(Stuffs.Dark, new(0, 0, .01f), new(0, 0, .026f), wide * .22f, sides: 12)
                .Tube(Stuffs.Paper, new(0, high * .07f, .01f), new(0, high * .07f, .029f), wide * .11f, sides: 12);
        }
    }

    /// <summary>Hung up to dry, and forgotten.</summary>
    public static void Herbs(Site at)
    {
        at.Rod(Stuffs.Bark, new(-.8f, 2.05f, .14f), new(.8f, 2.05f, .14f), .03f);
        // The bunches hang from -.68 to .67, inside the ends of the rod at .8. Each tube goes from
        // below up to the rod and narrows to .012 there, where it is tied.
        for (int i = 0; i < 6; i++)
            at.At(i * .27f - .68f, 2.05f, .14f).Tube(Stuffs.Bark, new(0, -at.Luck(.3f, .45f, i), 0), default, at.Luck(.06f, .11f, i + 9), .012f, 6);
    }

    /// <summary>Above the spot a square tower with a bell and a spire.</summary>
    public static Site Tower(this Site at, Material stone, Material roof, float size, float from, float height)
    {
        // to the north it ends in the wall of what stands there
        at.Box(stone, new(0, (from + height) / 2, -.125f), new(size + .5f, height - from, size + .25f))
            .Box(stone, new(0, height, -.225f), new(size + .9f, .3f, size + .45f));
        // Four pillars, 3 high, carry the spire and leave the sides open, so that the bell between
        // them can be seen.
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Box(stone, new(x * size * .46f, height + 1.5f, z * size * .46f), new(.7f, 3, .7f));
        at.Tube(Stuffs.Iron, new(0, height + .9f, 0), new(0, height + 2, 0), .7f, .35f, 14).Box(Stuffs.Oak, new(0, height + 2.1f, 0), new(size, .2f, .2f))
            .Box(Stuffs.Glow(Lamps.Warm * 2), new(0, height + .3f, 0), new(.5f, .1f, .5f));
        // Four sides and an end of .03 make a pyramid of the tube. The turn holds for the spire
        // alone, as at itself isn't changed.
        at.Turned(45).Tube(roof, new(0, height + 3, 0), new(0, height + 10, 0), size * .86f, .03f, 4);
        at.Tube(Stuffs.Iron, new(0, height + 10, 0), new(0, height + 11.2f, 0), .04f, sides: 5)
            .Box(Stuffs.Iron, new(0, height + 10.8f, 0), new(.6f, .06f, .06f));
        return at;
    }

    /// <summary>
    /// The planks are spread over the full width, whatever it is. A width of 2 gives 9 of them,
    /// .222 apart instead of .22. Below .22 there are none, and the loop with its division is never
    /// entered; rails and snow are still placed.
    /// </summary>
    public static Site Fence(this Site at, Material wood, Material snow, float width)
    {
        int count = (int)(width / .22f);
        for (int i = 0; i < count; i++) at.Box(wood, new((i + .5f) * width / count - width / 2, .45f + .04f * at.Luck(i), 0), new(.11f, .95f, .025f));
        at.Box(wood, new(0, .3f, .03f), new(width, .09f, .04f)).Box(wood, new(0, .75f, .03f), new(width, .09f, .04f))
            .Box(snow, new(0, .98f, 0), new(width, .05f, .1f));
        return at.Solid(new(0, .5f, 0), new(width, 1, .12f), Ground.Wood);
    }

    /// <summary>Field stones with snow on them, chest high; nobody climbs over.</summary>
    public static Site StoneWall(this Site at, Material stone, Material snow, float width)
    {
        at.Wall(stone, new(0, .62f, 0), new(width + .04f, 1.24f, .54f), 0, 1.4f).Wall(stone, new(0, .14f, 0), new(width + .1f, .3f, .68f), 0, 1.4f);
        // snow as it fell: round, and nowhere as high as beside that
        const int parts = 5;
        // The sheet is asked for points by i along the wall, 0 to 5, and k across it, 0 to 4 from
        // back to front. With a heap of .2 the snow rises from 1.17 at the edge over 1.34 to 1.44
        // in the middle.
        at.Sheet(snow, parts, 4, (i, k) =>
        {
            // Without the cast to float, i / parts would be 0 for all but the last point. The luck
            // is drawn at the point itself and not by an index, and the front edge draws at
            // another spot than the back one.
            float x = (i / (float)parts - .5f) * width, heap = at.At(x, 0, 0).Luck(.1f, .24f), edge = .33f + at.At(x, 0, k > 2 ? .3f : -.3f).Luck(-.03f, .05f);
            return k switch { 0 => new(x, 1.17f, -edge), 1 => new(x, 1.22f + heap * .6f, -.29f), 2 => new(x, 1.24f + heap, 0),
                3 => new(x, 1.22f + heap * .6f, .29f), _ => new(x, 1.17f, edge) };
        });
        // The solid goes up to 3.4 while the stones end at 1.24; that is what keeps anybody from
        // climbing over.
        return at.Solid(new(0, 1.7f, 0), new(width, 3.4f, .5f));
    }

    /// <summary>Three balls, a hat, and somebody else's scarf.</summary>
    public static Site Snowman(this Site at, Material snow)
    {
        at = at.Turned(at.Luck(-40, 40));
        at.Ball(snow, new(0, .42f, 0), new(1, .9f, 1), 16).Ball(snow, new(0, 1.08f, 0), new(.72f, .68f, .72f), 16).Ball(snow, new(0, 1.6f, 0), new(.48f), 16);
        at.Tube(Stuffs.Dark, new(0, 1.78f, 0), new(0, 1.81f, 0), .3f, sides: 14).Tube(Stuffs.Dark, new(0, 1.8f, 0), new(0, 2.08f, 0), .19f, sides: 14)
            .Tube(Stuffs.RedRust, new(0, 1.36f, 0), new(0, 1.44f, 0), .24f, sides: 12);
        // The sign of x sets eyes and arms to either side, and the minus before it mirrors the
        // lean of the arms, each with a draw of its own.
        foreach (int x in (int[])[-1, 1])
        {
            at.Ball(Stuffs.Dark, new(x * .085f, 1.66f, .215f), new(.05f), 6);
            at.At(x * .3f, 1.2f, 0).Turned(roll: -x * at.Luck(40, 75, x + 2)).Tube(Stuffs.Bark, default, new(0, .75f, 0), .025f, .012f, 5);
        }
        return at.Solid(new(0, .9f, 0), new(.8f, 1.8f, .8f), Ground.Snow);
    }

    /// <summary>Logs for a winter, split and stacked.</summary>
    public static Site Woodpile(this Site at, float wall)
    {
        at = at.At(0, 0, -wall + .3f);
        // Odd rows have 11 logs instead of 12 and are shifted by half a log, so they lie in the
        // hollows of the row below. That is why a row rises only .17 though a log is .2 thick.
        // Every third log is oak.
        for (int row = 0; row < 6; row++)
            for (int i = 0; i < 12 - row % 2; i++)
                at.Tube(i * 7 % 3 == 0 ? Stuffs.Oak : Stuffs.Bark, new((i - 5.5f + row % 2 * .5f) * .2f, .1f + row * .17f, -.28f),
                    new((i - 5.5f + row % 2 * .5f) * .2f, .1f + row * .17f, .28f), .1f, sides: 7);
        return at.Solid(new(0, .5f, 0), new(2.5f, 1, .56f), Ground.Wood);
    }

    /// <summary>For clothes, or for somebody who holds his breath.</summary>
    public static Site Wardrobe(this Site at, Material wood, float wall)
    {
        at = at.At(0, 0, -wall + .32f);
        at.Block(wood, new(0, 1.05f, 0), new(1.3f, 2.1f, .6f), Ground.Wood).Box(wood, new(0, 2.13f, .02f), new(1.42f, .1f, .7f))
            .Box(wood, new(0, .06f, .02f), new(1.36f, .12f, .66f));
        // The left door's frame goes to the hinge at its outer edge, turns there and goes back by
        // the same way. Both doors can so be built with the wardrobe's own coordinates, and only
        // the left one swings out.
        foreach (int x in (int[])[-1, 1])
        {
            // one of its doors is ajar
            var door = x > 0 ? at : at.At(-.6f, 0, .31f).Turned(-17).At(.6f, 0, -.31f);
            door.Box(wood, new(x * .31f, 1.1f, .31f), new(.58f, 1.85f, .03f)).Box(Stuffs.Steel, new(x * .06f, 1.1f, .34f), new(.03f, .14f, .03f));
            for (int i = 0; i < 5; i++) door.Plate(Stuffs.Dark, new(x * .31f, 1.5f + i * .06f, .328f), .34f, .02f);
            if (x < 0) door.Ribbon(new(-.06f, 1.12f, .37f));
        }
        // The body is solid wood up to .3. This black plate just before it makes the gap behind
        // the open door look deep.
        at.Plate(Hideouts.Black, new(-.28f, 1.1f, .304f), .56f, 1.84f);
        // In the wardrobe's own terms this point lies at z .4, just before the doors, and at the
        // height of their slits, which go from 1.5 to 1.74.
        at.At(0, 0, .6f).Hideout(new(0, 1.56f, -.2f), Hideouts.Slits());
        return at;
    }

    /// <summary>
    /// The bed is 2 long and its middle is 1 from the wall, so the pillow and the high board are at
    /// the wall and the feet point into the room.
    /// </summary>
    public static Site Bed(this Site at, Material sheets, float wall)
    {
        at = at.At(0, 0, -wall + 1);
        at.Box(Stuffs.Oak, new(0, .28f, 0), new(1.1f, .2f, 2)).Box(sheets, new(0, .45f, .1f), new(1.02f, .2f, 1.75f)).Box(Stuffs.Paper, new(0, .58f, -.7f),
            new(.7f, .12f, .4f)).Box(Stuffs.Oak, new(0, .6f, -.98f), new(1.1f, 1.2f, .06f)).Box(Stuffs.Oak, new(0, .4f, .98f), new(1.1f, .8f, .06f));
        return at.Solid(new(0, .3f, 0), new(1.1f, .6f, 2), Ground.Wood);
    }

    /// <summary>Rows of seats that look ahead.</summary>
    public static Site Pews(this Site at, Material wood)
    {
        // The rows are 1.3 apart with their backs towards negative Z. LongestNight.Congregation
        // seats people by the same 1.3, so both have to change together.
        for (int i = -1; i <= 1; i++)
        {
            var one = at.At(0, 0, i * 1.3f);
            one.Box(wood, new(0, .45f, 0), new(2.7f, .05f, .38f)).Box(wood, new(0, .72f, -.2f), new(2.7f, .5f, .05f))
                .Solid(new(0, .45f, -.05f), new(2.7f, .9f, .45f), Ground.Wood);
            foreach (int x in (int[])[-1, 1]) one.Box(wood, new(x * 1.37f, .5f, -.05f), new(.06f, 1, .48f));
        }
        return at;
    }

    /// <summary>A table under a cloth with candles, and what it is for.</summary>
    public static Site Altar(this Site at, Material cloth, float wall)
    {
        // The step reaches back to -.9 and the cross hangs at -1, which leaves it .2 from the
        // wall. The candles begin at 1.12, a hair inside the cloth's top at 1.125, so none floats.
        at = at.At(0, 0, -wall + 1.2f);
        at.Block(Stuffs.Stone, new(0, .1f, .2f), new(3.6f, .2f, 2.2f)).Block(cloth, new(0, .65f, 0), new(2.2f, .95f, .9f), Ground.Wood)
            .Box(Stuffs.Oak, new(0, 2.6f, -1), new(.16f, 2.4f, .12f)).Box(Stuffs.Oak, new(0, 3.1f, -1), new(1.3f, .16f, .12f));
        for (int i = 0; i < 6; i++) at.Candle(new((i - 2.5f) * .36f, 1.12f, 0), at.Luck(.12f, .3f, i));
        at.At(0, 1.8f, .4f).Turned(pitch: 30).Lit(Lamps.Flame, 8, 13, 160, 70, true);
        return at;
    }
}
