/*
 * Furnishes schoolrooms, one piece to a method, out of simple shapes on a Site; wall, where it is
 * asked for, is the distance to the wall behind the spot. The methods do not call one another but
 * share the materials, and above all planets, whose order matters outside Planets too:
 * CountingFrame and Shields pick from it by index, and entry 4 serves as leather, fish and pins.
 * Luck with a fixed key varies a piece. Most return a Site to build on, but Jars and Projector
 * have moved it by then, and WallMap gives back the room's.
 */
namespace HollowHunt;

/// <summary>What is taught in a school, a room for each: by what stands there one knows where one is, even in the dark.</summary>
public static class Subjects
{
    static readonly Material
        bone = new() { Color = new(.78f, .73f, .6f), Shine = .2f, Wear = .3f },
        tin = new() { Surface = SurfaceKind.Metal, Color = new(.42f, .44f, .45f), Metal = .4f, Shine = .5f },
        ring = new() { Color = new(.7f, .55f, .3f) }, ocean = new() { Color = new(.3f, .42f, .47f), Shine = .2f },
        land = new() { Color = new(.6f, .5f, .3f) },
        glass = new() { Color = new(.26f, .36f, .3f), Shine = 1 }, lid = new() { Color = new(.08f, .08f, .09f), Shine = .6f },
        pickled = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .56f, .44f) };

    /// <summary>
    /// The first is the sun. Shields reads as far as entry 6, the last, so a shorter list would
    /// break it.
    /// </summary>
    static readonly Material[] planets = [.. ((Color[])[new(.95f, .7f, .25f), new(.55f, .5f, .45f), new(.8f, .62f, .4f), new(.24f, .4f, .62f),
        new(.62f, .25f, .15f), new(.72f, .56f, .4f),
        new(.78f, .68f, .45f)])
       .Select(c => new Material { Surface = SurfaceKind.Plaster, Color = c, SecondColor = c * .7f, Size = .4f })];

    /// <summary>All that go round the sun, on threads. One more has been hung between them, and it has eyes.</summary>
    public static Site Planets(this Site at, float ceiling)
    {
        for (int i = 0; i < planets.Length + 1; i++)
        {
            bool isNew = i == planets.Length;
            // The sun hangs in the middle and the others .21 further out one by one, from .56 for
            // the first to 1.82 for the black one, which is the outermost.
            float size = isNew ? .24f : i == 0 ? .5f : at.Luck(.15f, .34f, i), out1 = i == 0 ? 0 : .35f + i * .21f;
            // Turned before it is moved out, so the angle sends it round the middle: 137, 274,
            // then 51 degrees. Neighbours in the list hang far apart.
            var one = at.Turned(i * 137).At(0, 2.12f + at.Luck(0, .4f, i + 9), out1);
            // ceiling counts from the spot's floor but the thread is drawn from the ball, so the
            // ball's own height has to come off: with a ceiling of 3 and a ball at 2.3 the thread
            // ends .7 above it.
            one.Rod(lid, new(0, size / 2, 0), new(0, ceiling - one.Origin.Y + at.Origin.Y, 0), .008f)
                .Ball(isNew ? lid : planets[i], default, new(size), 12);
            if (i == 6) one.Turned(roll: 18).Tube(ring, new(0, -.008f, 0), new(0, .008f, 0), size * .95f, sides: 20);
            // Out is +Z here, so eyes at -Z look in towards the sun.
            if (isNew) foreach (int side in (int[])[-1, 1]) one.Ball(Stuffs.Glow(new(1.5f, 1.4f, 1)), new(side * .05f, .02f, -.11f), new(.04f), 6);
        }
        return at;
    }

    /// <summary>On a hook, as they do; but somebody has given it a satchel, and it has learnt to sit straight.</summary>
    public static Site Bones(this Site at)
    {
        at = at.Turned(at.Luck(-30, 30));
        at.Rod(Stuffs.Iron, new(0, 0, -.16f), new(0, 1.9f, -.16f), .035f).Tube(Stuffs.Iron, new(0, 0, -.16f), new(0, .04f, -.16f), .27f, sides: 10)
            .Rod(Stuffs.Iron, new(0, 1.88f, -.16f), new(0, 1.84f, 0), .025f);
        at.Ball(bone, new(0, 1.66f, .02f), new(.17f, .2f, .21f), 12).Box(bone, new(0, 1.55f, .06f), new(.1f, .05f, .1f));
        foreach (int side in (int[])[-1, 1])
        {
            // One half of the body, from eye socket to foot, mirrored by side. A rod starts where
            // the last one ended or close to it, so a moved joint has to be changed in both.
            at.Ball(lid, new(side * .038f, 1.67f, .11f), new(.05f, .05f, .03f), 7).Rod(bone, new(0, 1.42f, .04f), new(side * .19f, 1.42f, -.01f), .022f)
                .Rod(bone, new(side * .19f, 1.41f, 0), new(side * .23f, 1.1f, 0), .028f)
                .Rod(bone, new(side * .23f, 1.1f, 0), new(side * .25f, .82f, .06f), .022f)
                .Ball(bone, new(side * .25f, .77f, .07f), new(.06f, .12f, .03f), 7).Ball(bone, new(side * .08f, .93f, 0), new(.14f, .17f, .09f), 8)
                .Rod(bone, new(side * .09f, .9f, 0), new(side * .1f, .5f, .02f), .034f).Rod(bone, new(side * .1f, .5f, .02f), new(side * .1f, .1f, 0), .028f)
                .Box(bone, new(side * .1f, .07f, .05f), new(.06f, .04f, .2f));
            // Ribs shorten with the square of their number, from .15 at the top to .096 at the
            // seventh.
            for (int rib = 0; rib < 7; rib++)
                at.At(side * .07f, 1.38f - rib * .045f, .01f).Turned(side * 25, 0, side * -14).Box(bone, default, new(.15f - rib * rib * .0015f, .016f, .13f));
        }
        at.Rod(bone, new(0, .95f, -.02f), new(0, 1.56f, -.01f), .035f);
        at.Box(planets[4], new(0, 1.2f, -.24f), new(.34f, .3f, .14f)).Rod(planets[4], new(-.12f, 1.42f, .07f), new(-.14f, 1.12f, -.2f), .03f)
            .Rod(planets[4], new(.12f, 1.42f, .07f), new(.14f, 1.12f, -.2f), .03f);
        return at.Solid(new(0, .9f, -.05f), new(.5f, 1.8f, .5f), Ground.Wood);
    }

    /// <summary>In spirit, on the wall behind the spot: small hands, in order of size, and a jar that waits.</summary>
    public static Site Jars(this Site at, float wall)
    {
        at = at.At(0, 0, -wall);
        foreach (float y in (float[])[.85f, 1.35f, 1.85f]) at.Box(Stuffs.Oak, new(0, y, .16f), new(2.6f, .035f, .32f));
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(side * 1.3f, 1, .16f), new(.04f, 2, .32f));
        for (int i = 0; i < 18; i++)
        {
            // Sizes grow along a shelf, from .11 to .17, and begin again on the next. The tallest
            // jar is .425 with its lid, and there is .465 between two shelves.
            float size = .11f + i % 6 * .012f;
            var jar = at.At(i % 6 * .42f - 1.05f, .87f + i / 6 * .5f, .17f);
            jar.Tube(lid, new(0, size * 2.3f, 0), new(0, size * 2.5f, 0), size * .8f, sides: 10);
            // only the back half is glass, so that one sees what is in it
            jar.Plate(glass, new(0, size * 1.15f, -.03f), size * 1.7f, size * 2.3f).Tube(glass, default, new(0, .012f, 0), size * .85f, sides: 10);
            // The last and largest jar on the middle shelf. Glass and lid are built by now, so
            // skipping the rest leaves it empty.
            if (i == 11) continue;

            jar.Ball(pickled, new(0, size * .7f, 0), new(size * .75f, size * .85f, size * .4f), 7);
            // Five fingers spread from the palm; number 4 is the short one, and so the thumb.
            for (int finger = 0; finger < 5; finger++)
                jar.Rod(pickled, new((finger - 2) * size * .16f, size, 0),
                    new((finger - 2) * size * .26f, size * (finger == 4 ? 1.3f : 1.75f), 0), size * .13f);
        }
        return at.Solid(new(0, 1, .17f), new(2.7f, 2, .34f), Ground.Wood);
    }

    /// <summary>It still shows the last slide, on the wall four metres ahead. Somebody stands in its light, though nobody does.</summary>
    public static Site Projector(this Site at)
    {
        at = at.North();
        at.Table(Stuffs.Oak, .8f, .6f, .95f).Solid(new(0, .5f, 0), new(.8f, 1, .6f), Ground.Wood).Box(tin, new(0, 1.1f, -.05f), new(.26f, .26f, .42f))
            .Tube(tin, new(0, 1.12f, .16f), new(0, 1.12f, .34f), .055f, .07f, 10).Tube(Stuffs.Glow(new(3, 2.6f, 1.9f)), new(0, 1.12f, .335f),
                new(0, 1.12f, .342f), .05f, sides: 10)
            .Tube(tin, new(0, 1.23f, -.1f), new(0, 1.38f, -.1f), .07f, sides: 8);
        at.At(0, 1.14f, .4f).Turned(pitch: -7).Lit(new(1, .9f, .7f), 16, 8, 40, 34, haze: 1.1f);
        // The picture hangs at a fixed 5.78 ahead, turned to face the lens. Nothing here looks for
        // the wall, so the room has to be of that depth.
        var wall = at.At(0, 1.62f, 5.78f).Turned(180);
        wall.Plate(Stuffs.Glow(new(.5f, .43f, .32f)), default, 2.5f, 1.5f);
        // The figure is made of dark plates .004 in front of the picture, not cast by the lamp.
        // Its feet start at the picture's lower edge, and one arm is raised. This is also the spot
        // that is returned, not the projector's.
        var him = wall.At(.35f, -.75f, .004f);
        return him.Plate(lid, new(0, .36f, 0), .44f, .72f).Plate(lid, new(0, .78f, 0), .13f, .14f).Plate(lid, new(0, .98f, 0), .24f, .3f)
            .Plate(lid, new(-.26f, .42f, 0), .11f, .62f).Plate(lid, new(.3f, .62f, 0), .11f, .5f).Plate(lid, new(.33f, .98f, 0), .09f, .34f);
    }

    /// <summary>Their lamp has never been put out. All swim on one side.</summary>
    public static Site Aquarium(this Site at)
    {
        at = at.North().Turned(at.Luck(-9, 9));
        at.Table(Stuffs.Oak, 1.6f, .6f, .8f).Solid(new(0, .7f, 0), new(1.6f, 1.4f, .6f), Ground.Wood)
            .Box(Stuffs.Glow(new(.1f, .34f, .3f)), new(0, 1.1f, 0), new(1.36f, .48f, .36f)).Box(lid, new(0, 1.37f, 0), new(1.46f, .06f, .46f))
            .Box(lid, new(0, .83f, 0), new(1.46f, .05f, .46f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Rod(lid, new(x * .71f, .82f, z * .21f), new(x * .71f, 1.38f, z * .21f), .03f);
        // X and Z are both multiplied by face, which amounts to half a turn: from either side one
        // sees the fish on the same hand and the palm on the other. They lie just outside the
        // glowing block, whose faces are at .18, as nothing inside it would be seen.
        foreach (int face in (int[])[-1, 1])
        {
            for (int i = 0; i < 9; i++)
            {
                var fish = at.At(face * (.3f + i % 3 * .13f), .95f + i * .037f, face * .188f);
                fish.Ball(planets[4], default, new(.09f, .045f, .012f), 7).Ball(planets[4], new(.055f, 0, 0), new(.03f, .05f, .008f), 5);
            }
            // somebody's palm against the glass, from within
            var palm = at.At(-face * .4f, 1.08f, face * .19f);
            palm.Ball(lid, default, new(.1f, .11f, .008f), 7);
            for (int finger = -2; finger <= 2; finger++) palm.Rod(lid, new(finger * .02f, .03f, 0), new(finger * .035f, finger == 2 ? .07f : .13f, 0), .015f);
        }
        at.Put(new("Light") { Position = new(0, 1.7f, 0), Parts = [new Light { Color = new(.35f, 1, .85f), Intensity = 2.2f, Range = 4.5f }] });
        return at;
    }

    /// <summary>Pulled down over the wall behind the spot. Pins go from every country to one house.</summary>
    public static Site WallMap(this Site room, float wall)
    {
        // A name of its own for the spot on the wall, so that room stays as it was and can be
        // returned.
        var at = room.At(0, 1.55f, -wall + .03f);
        at.Plate(ocean, default, 2.8f, 1.5f).Rod(Stuffs.Oak, new(-1.5f, .77f, .01f), new(1.5f, .77f, .01f), .05f)
            .Rod(Stuffs.Oak, new(-1.45f, -.77f, .01f), new(1.45f, -.77f, .01f), .04f);
        // The balls are set .006 back and are .02 thick, so they rise a mere .004 from the sea,
        // flat as print.
        foreach (var (x, y, wide, high) in ((float, float, float, float)[])[(-.85f, .25f, .7f, .5f), (-.6f, -.3f, .35f, .6f), (.1f, .3f, .45f, .4f),
            (.15f, -.2f, .42f, .62f), (.75f, .3f, .9f, .55f), (1, -.42f, .36f, .26f)])
            at.Ball(land, new(x, y, -.006f), new(wide, high, .02f), 9);
        for (int i = 0; i < 13; i++)
        {
            // Pins stay within 1.2 and .6 of the middle, on a map that reaches 1.4 and .75. The
            // end of the thread is the same point as the ball after the loop; they have to be
            // moved together.
            Vector3 pin = new(at.Luck(-1.2f, 1.2f, i), at.Luck(-.6f, .6f, i + 20), .016f);
            at.Ball(planets[4], pin, new(.03f), 5).Rod(planets[4], pin, new(.18f, .34f, .016f), .006f);
        }
        at.Ball(lid, new(.18f, .34f, .016f), new(.06f), 6);
        return room;
    }

    /// <summary>As tall as whoever counts. One bead is a tooth.</summary>
    public static Site CountingFrame(this Site at)
    {
        at = at.Turned(at.Luck(-25, 25));
        foreach (int side in (int[])[-1, 1])
            at.Rod(Stuffs.Oak, new(side * .7f, 0, 0), new(side * .7f, 1.85f, 0), .07f).Box(Stuffs.Oak, new(side * .7f, .03f, 0), new(.09f, .06f, .6f));
        at.Rod(Stuffs.Oak, new(-.7f, 1.83f, 0), new(.7f, 1.83f, 0), .07f).Rod(Stuffs.Oak, new(-.7f, .5f, 0), new(.7f, .5f, 0), .06f);
        for (int row = 0; row < 9; row++)
        {
            float y = .62f + row * .135f;
            // The cast gives 0 to 9, so at least one bead of ten is left on the far side.
            int moved = (int)at.Luck(0, 9.9f, row);
            at.Rod(tin, new(-.68f, y, 0), new(.68f, y, 0), .012f);
            // Moved beads are counted from one end of the wire and the rest from the other. With 3
            // moved, they sit at -.62, -.55 and -.48, and the next at .20. A step of .07 leaves
            // .006 between beads.
            for (int i = 0; i < 10; i++)
                at.Ball(row == 5 && i == 4 ? bone : planets[row % planets.Length], new(i < moved ? i * .07f - .62f : .62f - (9 - i) * .07f, y, 0),
                    new(.064f, .105f, .105f), 7);
        }
        return at.Solid(new(0, .9f, 0), new(1.4f, 1.8f, .3f), Ground.Wood);
    }

    /// <summary>Who was best, year after year, in gold. The last name has been scratched out, and there is room for one.</summary>
    public static void Honours(Site at)
    {
        at = at.At(0, 2.1f, .04f);
        at.Box(Stuffs.Oak, default, new(2.3f, 1.2f, .05f)).Box(ring, new(0, .52f, .028f), new(1.5f, .07f, .01f));
        for (int i = 0; i < 18; i++)
        {
            // Three columns of six, by whole-number division, starting at +X: i = 7 is the second
            // column, second row.
            float x = .68f - i / 6 * .68f, y = .34f - i % 6 * .15f;
            // Entry 17 is the scratch, a dark strip set askew. Entry 16 meets neither condition,
            // and that is the empty line.
            if (i == 17) at.At(x, y, .03f).Turned(roll: 3).Plate(lid, default, .5f, .05f);
            else if (i < 16) at.Plate(ring, new(x + .2f, y, .027f), .1f, .03f).Plate(ring, new(x - .05f, y, .027f), at.Luck(.2f, .32f, i), .035f);
        }
    }

    /// <summary>One for each house of the school. Five are hung; there were four.</summary>
    public static void Shields(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(i * .62f - 1.24f, 2.2f, .03f);
            // Takes entries 2, 3, 4 and 6, and black for the fourth shield. A sixth shield would
            // ask for entry 7, which is not there.
            var paint = i == 3 ? lid : planets[i + 2];
            one.Box(Stuffs.Oak, new(0, .05f, 0), new(.5f, .46f, .03f)).Plate(paint, new(0, .06f, .017f), .44f, .4f);
            // The point of the shield, from two halves. The first and last corners are the same,
            // so each quad is a triangle, and their upper edge at -.14 meets the plate above.
            foreach (int side in (int[])[-1, 1])
                one.Quad(paint, new(0, -.42f, .017f), new(side < 0 ? -.22f : 0, -.14f, .017f), new(side < 0 ? 0 : .22f, -.14f, .017f), new(0, -.42f, .017f));
            one.Plate(ring, new(0, .02f, .02f), i % 2 == 0 ? .44f : .07f, i % 2 == 0 ? .07f : .4f);
            if (i == 3) foreach (int side in (int[])[-1, 1]) one.Ball(bone, new(side * .08f, .1f, .02f), new(.06f, .04f, .01f), 7);
        }
    }
}
