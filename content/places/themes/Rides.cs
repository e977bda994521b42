/*
 * Builds three fairground props onto a Site: bumper cars on a roofed floor, a knife-thrower's
 * board and a line of washing. Each public method places its parts relative to the spot it is
 * given, adds solids to some of them, and returns that spot for chaining. Only the cars go through
 * helpers: Dodgems positions them, BumperCar adds one with its pole and solid, and Car models the
 * shape that they share.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What a fair has besides its stalls.</summary>
public static class Rides
{
    static readonly Material
        plate = new() { Surface = SurfaceKind.Metal, Color = new(.22f, .23f, .25f), Metal = .5f, Shine = .5f, Wear = .6f },
        linen = new() { Surface = SurfaceKind.Cloth, Color = new(.6f, .57f, .5f), Size = .5f },
        wool = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .08f, .07f), Size = .5f },
        scarlet = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .07f, .05f), Wear = .7f },
        chalk = new() { Surface = SurfaceKind.Planks, Color = new(.66f, .6f, .48f), Wear = .7f };

    static readonly Material[] paints = [.. new Color[] { new(1, .16f, .1f), new(.2f, .45f, .8f), new(1, .72f, .2f) }
        .Select(color => new Material { Surface = SurfaceKind.Skin, Color = color })];

    /// <summary>
    /// Sculpted on the first read of Value and then shared, so six cars cost one build and differ
    /// in paint, not in shape.
    /// </summary>
    static readonly Lazy<Mesh[]> car = new(() => Car().Build());

    /// <summary>Bumper cars under a roof that still has its current. Those who run can keep them between themselves and others.</summary>
    public static Site Dodgems(this Site at)
    {
        const float wide = 13, deep = 9, high = 3.5f;
        at.Block(plate, new(0, .05f, 0), new(wide, .1f, deep), Ground.Metal).Box(Stuffs.Dark, new(0, high + .1f, 0), new(wide + .6f, .12f, deep + .6f));
        foreach (int x in (int[])[-1, 0, 1])
            foreach (int z in (int[])[-1, 1])
                at.Block(Stuffs.Iron, new(x * (wide / 2 - .2f), high / 2, z * (deep / 2 - .2f)), new(.18f, high, .18f), Ground.Metal);
        for (int side = 0; side < 4; side++)
        {
            // Even sides lie deep / 2 out and are wide long, odd sides the reverse. The extra .3
            // puts the trim on the rim of the roof, which is .6 larger than the floor.
            var edge = at.Turned(side * 90).At(0, high, (side % 2 == 0 ? deep : wide) / 2 + .3f);
            float length = (side % 2 == 0 ? wide : deep) + .6f;
            int count = (int)(length / .8f);
            // Dividing length by the truncated count makes the panels fill the edge exactly, with
            // no gap left at its end.
            for (int i = 0; i < count; i++)
                edge.Box(i % 2 == 0 ? Fairground.Red : Fairground.Cream, new((i + .5f) * length / count - length / 2, .2f, 0), new(length / count, .8f, .04f));
            edge.Bulbs(new(-length / 2, -.2f, .08f), new(length / 2, -.2f, .08f), .02f);
        }
        // The cars stand at .1, the top of the floor. BumperCar measures from there, so a ceiling
        // of high - .1 ends the pole at high, just under the roof.
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-4.4f, 2.2f, 30), (-3.6f, -1.7f, 200), (-.6f, .6f, 75), (1.1f, 1.6f, 250), (4.2f, -2.3f, 340),
            (4.6f, 2.4f, 120)]) at.At(x, .1f, z).Turned(yaw).BumperCar(high - .1f);
        at.Shine(high, Lamps.Sick, 26, 14, true, 165);
        return at;
    }

    static Site BumperCar(this Site at, float ceiling)
    {
        // Truncation turns the range up to 2.99 into 0, 1 or 2, one index for each entry in
        // paints; a fourth paint needs a higher bound.
        at.Put(new("Bumper car") { new MeshRenderer { Meshes = car.Value, Material = paints[(int)at.Luck(0, 2.99f)] } });
        return at.Rod(Stuffs.Steel, new(0, .6f, -.72f), new(0, ceiling, -.85f), .035f).Solid(new(0, .4f, 0), new(1.15f, .8f, 1.8f), Ground.Metal);
    }

    static Sculpture Car()
    {
        Sculpture car = new() { Scale = 2.5f, Corners = 1800, Levels = 3, Hollows = new(.05f, .04f, .04f, .7f) };
        Clay paint = new(new(.62f, .62f, .6f)) { Stuff = Stuff.Wood, Wet = .8f, Blend = .03f, Spots = new(.25f, .2f, .18f, .5f), SpotSize = .2f },
            rubber = new(new(.04f, .04f, .045f)) { Stuff = Stuff.Wood, Wet = .2f, Blend = .005f };
        car.Add(paint, Block(new(0, .38f, -.05f), new(1, .5f, 1.5f), .24f), Ball(new(0, .45f, .45f), new Vector3(.44f, .26f, .42f)));
        // The cockpit is cut before the seat and the steering wheel are added, because both stand
        // in that hollow. The with expressions change copies, so rubber keeps its own colour and
        // blend for the parts below.
        car.Carve(rubber with { Blend = .03f }, Block(new(0, .72f, -.22f), new(.74f, .75f, .8f), .14f));
        car.Add(rubber with { Color = new(.16f, .08f, .05f), Blend = .02f }, Block(new(0, .55f, -.6f), new(.7f, .55f, .14f), .06f),
            Block(new(0, .36f, -.38f), new(.7f, .12f, .4f), .05f));
        car.Add(rubber, Limb(new(0, .5f, .3f), new(0, .73f, .12f), .02f, .02f), Ring(new(0, .74f, .1f), .13f, .018f).Turned(pitch: -50));
        car.Add(rubber, Block(new(0, .2f, 0), new(1.14f, .2f, 1.78f), .1f));
        return car;
    }

    /// <summary>Whoever stood here for the knives has gone.</summary>
    public static Site KnifeBoard(this Site at)
    {
        at.Block(Stuffs.Oak, new(0, .1f, 0), new(2.4f, .2f, 1.4f), Ground.Wood).Solid(new(0, 1.3f, -.2f), new(2.6f, 2.2f, .4f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Oak, new(side * .7f, .2f, -.7f), new(side * .25f, 1.6f, -.3f), .06f, sides: 6);
        var board = at.At(0, 1.5f, -.15f).Turned(pitch: -14);
        // Radii shrink from 1.3 to .34 in steps of .32, and each smaller disc comes .006 further
        // forward, so it shows in front of the one before.
        for (int ring = 0; ring < 4; ring++)
            board.Tube(ring % 2 == 0 ? scarlet : chalk, new(0, 0, -.08f), new(0, 0, ring * .006f), 1.3f - ring * .32f, sides: 36);
        // around head, arms and legs; one stuck where nobody should be hit
        foreach (var (x, y) in ((float, float)[])[(0, 1.02f), (.2f, .86f), (-.21f, .85f), (.42f, .6f), (-.42f, .58f), (.62f, .3f), (-.64f, .32f), (.36f, .05f),
            (-.36f, 0), (.4f, -.4f), (-.42f, -.42f), (.44f, -.85f), (-.42f, -.86f), (0, -.75f), (.05f, .24f)])
        {
            // The tip is at the knife's origin, .02 out, just clear of the innermost disc at .018.
            // The draws are keyed by the coordinates, not by the place in the list.
            var knife = board.At(x, y, .02f).Turned(at.Luck(-14, 14, (int)(x * 50)), at.Luck(-8, 20, (int)(y * 50)));
            knife.Box(Stuffs.Steel, new(0, 0, .07f), new(.045f, .01f, .14f)).Box(Stuffs.Bark, new(0, 0, .21f), new(.045f, .04f, .15f));
        }
        foreach (int side in (int[])[-1, 1])
            foreach (float y in (float[])[.55f, -.8f]) board.Box(Stuffs.Bark, new(side * (y > 0 ? .55f : .22f), y - .12f, .04f), new(.2f, .05f, .03f));
        return at;
    }

    /// <summary>Shirts that nobody took in; from afar they are people.</summary>
    public static Site Washing(this Site at, float length = 5)
    {
        const float high = 2.05f;
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Oak, new(side * length / 2, 0, 0), new(side * length / 2, high + .15f, 0), .05f, sides: 6)
                .Solid(new(side * length / 2, 1, 0), new(.16f, 2, .16f), Ground.Wood);
        at.Rod(Stuffs.Dark, new(-length / 2, high, 0), new(length / 2, high, 0), .012f);
        // A length of 5 gives five places 1 apart; below .9 the count is 0 and only the posts and
        // the line remain.
        int count = (int)(length / .9f);
        for (int i = 0; i < count; i++)
        {
            // A skipped shirt leaves its place empty, since the others are positioned by i and do
            // not close up.
            if (at.Luck(i) < .2f) continue;

            float width = at.Luck(.4f, .56f, i + 10), tall = at.Luck(.7f, 1.15f, i + 20);
            var cloth = i % 3 == 2 ? wool : linen;
            var shirt = at.At((i + .5f) * length / count - length / 2, high, 0).Turned(at.Luck(-9, 9, i + 30), at.Luck(-7, 7, i + 40));
            shirt.Box(cloth, new(0, -tall / 2, 0), new(width, tall, .05f));
            // Both sleeves ask Luck with the same number and side flips the sign, which keeps them
            // mirrored.
            foreach (int side in (int[])[-1, 1])
                shirt.At(side * width * .46f, -.03f, 0).Turned(roll: side * at.Luck(8, 20, i + 50)).Box(cloth, new(0, -.3f, 0), new(.14f, .6f, .04f));
        }
        return at;
    }
}
