/*
 * Puts together the machines, goods, yard pieces and skyline of a weaving mill from simple shapes.
 * The public methods extend Site: each adds its shapes around the spot it is given, in many cases
 * with a solid box to bump into, and returns a Site so that calls can be chained. Loom and Furnace
 * return the spot they have moved to, and Skep goes on from one in front of its basket, so what is
 * chained after them starts there. Luck varies the pieces, and the numbers passed to it tell its
 * draws apart. Looms share one lazily built set of meshes, and Wagon loads itself with Bales.
 */
namespace HollowHunt;

/// <summary>What stands in a weaving mill.</summary>
public static class Mill
{
    static readonly Material
        yarn = new() { Surface = SurfaceKind.Cloth, Color = new(.72f, .67f, .55f) },
        sheet = new() { Surface = SurfaceKind.Cloth, Color = new(.7f, .68f, .62f), Size = 2 },
        limewood = new() { Surface = SurfaceKind.Wood, Color = new(.62f, .48f, .33f), Shine = .3f },
        linen = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .34f, .27f) },
        leather = new() { Surface = SurfaceKind.Plain, Color = new(.2f, .12f, .07f) },
        jute = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .33f, .2f), Size = 1.5f },
        willow = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .22f, .12f), Shine = .25f },
        peeled = new() { Surface = SurfaceKind.Wood, Color = new(.5f, .37f, .22f), Shine = .25f },
        cast = new() { Surface = SurfaceKind.Metal, Color = new(.1f, .2f, .16f), Metal = .2f, Wear = .6f };

    /// <summary>Works as far as one sees, along the spot's X: teeth of roofs with light in some, and smoke from no chimney.</summary>
    public static Site Chimneys(this Site at, float length)
    {
        // The works are 13 wide and 13 apart, so they join into one row. The first is centred on
        // the row's start: a length of 78 gives six, at -39, -26 and so on up to 26.
        for (float x = -length / 2; x < length / 2; x += 13)
        {
            // The draw is numbered by x, so neighbours get different ones: 161, then 174 for a
            // length of 78. The 200 keeps that number from falling below zero up to a length of
            // 400.
            var works = at.At(x, 0, at.Luck(-7, 9, (int)x + 200));
            float high = works.Luck(7, 11), stack = works.Luck(17, 27, 1), beside = works.Luck(-5, 5, 2);
            works.Box(night, new(0, high / 2, 0), new(13, high, 8)).Tube(night, new(beside, 0, 3), new(beside, stack, 3), 1.1f, .75f, 8)
                .Tube(night, new(beside, stack - 1, 3), new(beside, stack - .3f, 3), 1, sides: 8);
            // Tilted slabs sunk into the roof; only their upper corners stick out, and those are
            // the teeth.
            for (int bay = 0; bay < 3; bay++)
                works.At(bay * 4.3f - 4.3f, high, 0).Turned(roll: 32).Box(night, default, new(4.6f, 1.6f, 8));
            // Two rows of five, of which about four in ten are there at all. The half turn puts
            // them on the wall towards the spot's -Z, and 4.05 keeps them just off that wall,
            // which stands 4 from the middle.
            for (int i = 0; i < 10; i++)
                if (works.Luck(i + 5) < .4f)
                    works.Turned(180).Plate(works.Luck(i + 20) < .3f ? lit : dim, new(i % 5 * 2.4f - 4.8f, high * (i < 5 ? .78f : .5f), 4.05f), 1.5f, 1.5f);
        }
        return at;
    }

    /// <summary>
    /// The first is for all walls and stacks of the skyline, the other two for windows with and
    /// without much light.
    /// </summary>
    static readonly Material night = new() { Surface = SurfaceKind.Bricks, Color = new(.13f, .11f, .13f) }, lit = Stuffs.Glow(new(1.5f, .85f, .36f)),
        dim = Stuffs.Glow(new(.42f, .23f, .12f));

    /// <summary>A power loom with a piece half woven; its belt goes up to the shaft.</summary>
    public static Site Loom(this Site at, float shaft)
    {
        at = at.At(at.Luck(-.1f, .1f), 0, 0);
        // The order of the materials is that of the parts in the meshes: the near mesh fills the
        // first four, the far one only the fifth. Change one and the other has to follow.
        at.Put(new("Loom") { new MeshRenderer { Meshes = looms.Value, Materials = [cast, yarn, jute, Stuffs.Oak, painted] } });
        // The belt runs from .5 up to the shaft: for a shaft at 3 its middle is at 1.75 and its
        // length 2.5. Its two halves lie .28 before and behind z = .3, where the loom's right
        // wheel has its axle.
        if (at.Luck(3) < .6f)
            at.At(1.16f, 0, .3f).Box(leather, new(0, (shaft + .5f) / 2, -.28f), new(.08f, shaft - .5f, .01f))
                .Box(leather, new(0, (shaft + .5f) / 2, .28f), new(.08f, shaft - .5f, .01f));
        return at.Solid(new(0, .7f, 0), new(2.3f, 1.4f, 1.35f), Ground.Metal);
    }

    /// <summary>
    /// Has no colour, because the far mesh brings its own, set on the builder before each group of
    /// shapes.
    /// </summary>
    static readonly Material painted = new() { Surface = SurfaceKind.Cloth };

    /// <summary>Close by, and from ten metres on: there a hall full of them needs few corners, and one material.</summary>
    static readonly Lazy<Mesh[]> looms = new(static () =>
    {
        // Runs once, when the first loom asks for it, and all looms then share the result. Each
        // NextPart below moves on to the next material in Loom's list, here iron, yarn, jute and
        // oak.
        MeshBuilder near = new();
        foreach (int x in (int[])[-1, 1])
            near.Box(new(x * 1.05f, .5f, 0), new(.1f, 1, 1.3f)).Box(new(x * 1.05f, 1.15f, -.1f), new(.08f, .5f, .16f))
                .Cylinder(new(x * 1.12f, .55f, .3f), new(x * 1.2f, .55f, .3f), .32f, sides: 11);
        // Left open at the ends, since these lie inside the side frames, where nobody sees them.
        foreach (float z in (float[])[.55f, -.6f]) near.Cylinder(new(-1.05f, .92f, z), new(1.05f, .92f, z), .05f, sides: 4, closed: false);
        // the threads, and what has been woven of them
        near.NextPart().Cylinder(new(-.95f, .62f, -.62f), new(.95f, .62f, -.62f), .2f, sides: 9).Box(new(0, .95f, -.25f), new(1.85f, .008f, .7f));
        for (int i = 0; i < 2; i++) near.Box(new(0, 1.15f, -.06f - i * .1f), new(1.8f, .36f, .012f));
        near.NextPart().Cylinder(new(-.95f, .5f, .58f), new(.95f, .5f, .58f), .13f, sides: 7).Box(new(0, .96f, .36f), new(1.85f, .012f, .42f));
        near.Timber = true;
        near.NextPart().Box(new(0, 1.42f, -.1f), new(2.2f, .1f, .14f)).Box(new(0, 1, .12f), new(2, .22f, .08f));
        var fine = near.Build("Loom");

        MeshBuilder far = new() { Color = cast.Color };
        // Leaves the first four parts empty, so that all that follows lands in the fifth and is
        // drawn with painted alone.
        far.NextPart().NextPart().NextPart().NextPart();
        // The function gets the direction in which a face looks and keeps the face if it returns
        // true. Here undersides go, and for the upper posts the tops as well; further down it is
        // ends that are left out.
        foreach (int x in (int[])[-1, 1])
            far.Box(new(x * 1.07f, .5f, 0), new(.12f, 1, 1.3f), static side => side.Y >= 0)
                .Box(new(x * 1.05f, 1.15f, -.1f), new(.08f, .5f, .16f), static side => side.Y == 0);
        far.Color = yarn.Color;
        // X is the height and Y the place along Z: this climbs from .42 at the back to .95 and
        // then runs level to the front, as three quads in place of a round beam and a sheet of
        // threads.
        Across(new(.42f, -.8f), new(.8f, -.76f), new(.95f, -.55f), new(.95f, .05f));
        // One box for both frames of the near mesh: it spans z from -.165 to -.055, where those
        // hang at -.16 and -.06.
        far.Box(new(0, 1.15f, -.11f), new(1.8f, .36f, .11f), static side => side.Z != 0);
        far.Color = jute.Color;
        Across(new(.96f, .16f), new(.96f, .6f), new(.4f, .66f));
        far.Color = Stuffs.Oak.Color;
        far.Box(new(0, 1.42f, -.1f), new(2.2f, .1f, .14f), static side => side.X == 0)
            .Box(new(0, 1, .12f), new(2, .22f, .08f), static side => side.X == 0 && side.Y >= 0);
        // The fourth entry is the mesh for far away; the three before it are the same near one, so
        // nothing changes in between.
        return [fine, fine, fine, far.Build("Loom")];

        // from its back over its top to its front: how high, and how far ahead
        void Across(params ReadOnlySpan<Vector2> line)
        {
            // Starts at the second point, so fewer than two draw nothing. The corners go round
            // each quad in the order of the line; points given from front to back would turn the
            // faces over. The colour set last is the one used.
            for (int i = 1; i < line.Length; i++)
                far.Quad(new(-1, line[i - 1].X, line[i - 1].Y), new(-1, line[i].X, line[i].Y), new(1, line[i].X, line[i].Y),
                    new(1, line[i - 1].X, line[i - 1].Y));
        }
    });

    /// <summary>Along the spot's X under the ceiling, turning all that hangs on it.</summary>
    public static Site Shaft(this Site at, float length, float height)
    {
        at.Tube(Stuffs.Steel, new(-length / 2, height, 0), new(length / 2, height, 0), .05f, sides: 5);
        // A drum every 4, from 2 after the start: a length of 12 gives three, at -4, 0 and 4. Each
        // sits about 1.1 to 1.24 to the side, so a loom whose middle is at x has its belt, at
        // 1.16, under the drum.
        for (float x = -length / 2 + 2; x < length / 2; x += 4)
            at.Tube(cast, new(x + 1.1f, height, 0), new(x + 1.24f, height, 0), .3f, sides: 10)
                .Box(Stuffs.Iron, new(x - .8f, height + .25f, 0), new(.08f, .6f, .1f));
        return at;
    }

    /// <summary>A round tub of colour, waist high.</summary>
    public static Site Vat(this Site at, Material dye)
    {
        // The dye is only a disc with its top at .85, and the tub below it is empty. The last tube
        // lines the wall from the rim to .84; there it is narrower than the disc, so no slit shows
        // around the colour.
        at.Tube(Stuffs.Oak, default, new(0, 1.05f, 0), 1.15f, 1.25f, 20, false).Tube(dye, new(0, .8f, 0), new(0, .85f, 0), 1.17f, sides: 20)
            .Tube(Stuffs.Oak, new(0, 1.05f, 0), new(0, .84f, 0), 1.18f, 1.15f, 20, false);
        // The tub widens upwards and the hoops with it: at .2 the radius is 1.208 where the wall
        // has about 1.17, at .85 it is 1.267 against 1.23.
        foreach (float y in (float[])[.2f, .85f]) at.Tube(Stuffs.Iron, new(0, y, 0), new(0, y + .07f, 0), 1.19f + y * .09f, sides: 20, closed: false);
        if (at.Luck() < .6f) at.At(.4f, 0, 0).Turned(at.Luck(0, 360, 1), 0, 24).Tube(Stuffs.Oak, new(0, .5f, 0), new(0, 2.3f, 0), .03f, sides: 6);
        return at.Solid(new(0, .5f, 0), new(2.2f, 1.1f, 2.2f), Ground.Wood);
    }

    /// <summary>A boiler with its fire still burning.</summary>
    public static Site Furnace(this Site at, float wall, float ceiling)
    {
        // wall is how far the wall lies behind the spot. The base is 2.8 deep, so its back just
        // touches: for a wall at 5 the middle goes to -3.6. All below counts from there.
        at = at.At(0, 0, -wall + 1.4f);
        at.Block(Stuffs.Stone, new(0, .25f, 0), new(2.8f, .5f, 2.8f)).Tube(Stuffs.Iron, new(0, 1.7f, -1.4f), new(0, 1.7f, 1.2f), 1.25f, sides: 22)
            .Tube(Stuffs.RedRust, new(0, 1.7f, 1.2f), new(0, 1.7f, 1.3f), 1.32f, sides: 22);
        // The order in depth matters: the glow stands a little out of the larger dark door, which
        // stays visible as a frame, and the bars come before both.
        at.Box(Stuffs.Dark, new(0, 1.15f, 1.33f), new(.9f, .6f, .04f)).Box(Stuffs.Glow(new(4.5f, 1.5f, .35f)), new(0, 1.1f, 1.34f), new(.74f, .42f, .03f));
        for (int i = -2; i <= 2; i++) at.Box(Stuffs.Iron, new(i * .17f, 1.1f, 1.37f), new(.035f, .5f, .03f));
        // The pipe starts at 2.7, inside the boiler, whose top is at 2.95, so the joint is hidden.
        at.Pipe(Stuffs.Iron, .3f, new(0, 2.7f, -.8f), new(0, ceiling, -.8f)).Solid(new(0, 1.5f, -.1f), new(2.5f, 3, 2.7f), Ground.Metal);
        at.At(0, 1.1f, 1.5f).Turned(pitch: 8).Hum(Corners.Fire, .8f, 20).Lit(new(1, .42f, .14f), 14, 15, 150, 70);
        return at;
    }

    /// <summary>Wool in sacking, piled higher than a man.</summary>
    public static Site Bales(this Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            // Three below at -1.12, 0 and 1.12, two above at -.56 and .56, so that each of the
            // upper ones lies across a joint.
            int row = i < 3 ? 0 : 1;
            var one = at.At((i < 3 ? i - 1 : i - 3.5f) * 1.12f, row * .88f, at.Luck(-.12f, .12f, i)).Turned(at.Luck(-7, 7, i + 9));
            one.Box(jute, new(0, .43f, 0), new(1.06f, .84f, 1.5f));
            // Gets the bale's own middle and size, so a change to the box above has to be made
            // here too.
            Overtime.Mark(one.At(0, .43f, 0), new(1.06f, .84f, 1.5f));
            foreach (float z in (float[])[-.45f, 0, .45f]) one.Box(leather, new(0, .43f, z), new(1.08f, .86f, .03f));
        }
        // Two boxes, since the upper row is shorter: at both ends .6 of the lower one stays free
        // as a step.
        return at.Solid(new(0, .45f, 0), new(3.4f, .9f, 1.5f), Ground.Wood).Solid(new(0, 1.3f, 0), new(2.2f, .9f, 1.5f), Ground.Wood);
    }

    /// <summary>Cloth hung up to dry, down to the knees; one can hide behind it and walk through.</summary>
    public static Site Sheets(this Site at, float height)
    {
        at.Tube(Stuffs.Oak, new(-2, height, 0), new(2, height, 0), .02f, sides: 5);
        for (int i = 0; i < 3; i++)
        {
            if (at.Luck(i) < .18f) continue;

            float long1 = at.Luck(1.5f, 2.1f, i + 5), wide = at.Luck(1.05f, 1.25f, i + 9);
            // folds
            for (int k = 0; k < 4; k++)
                at.At((i - 1) * 1.32f + (k - 1.5f) * wide / 4, height, 0).Turned(k % 2 * 36 - 18)
                    .Box(sheet, new(0, -long1 / 2, 0), new(wide / 3.8f, long1, .012f));
        }
        return at;
    }

    /// <summary>A drum full of pins that combs wool.</summary>
    public static Site Carder(this Site at)
    {
        at.Tube(yarn, new(-.8f, .9f, 0), new(.8f, .9f, 0), .62f, sides: 20).Tube(yarn, new(-.8f, .8f, .85f), new(.8f, .8f, .85f), .24f, sides: 14)
            .Tube(yarn, new(-.8f, 1.35f, -.55f), new(.8f, 1.35f, -.55f), .15f, sides: 12);
        // The side plates begin at .82 and the drums end at .8, so that their faces don't
        // coincide.
        foreach (int x in (int[])[-1, 1])
            at.Box(cast, new(x * .88f, .55f, .1f), new(.12f, 1.1f, 2)).Tube(cast, new(x * .95f, .9f, 0), new(x * 1.02f, .9f, 0), .4f, sides: 14);
        return at.Solid(new(0, .8f, .1f), new(2, 1.6f, 2), Ground.Metal);
    }

    /// <summary>Seen from everywhere around.</summary>
    public static Site Chimney(this Site at, Material bricks)
    {
        // The collar at 23 has a radius of 1.05 where the stack has narrowed to about .87, so it
        // stands out all around.
        at.Block(bricks, new(0, 1.5f, 0), new(3, 3, 3)).Tube(bricks, new(0, 3, 0), new(0, 24, 0), 1.3f, .85f, 16)
            .Tube(bricks, new(0, 23, 0), new(0, 23.6f, 0), 1.05f, sides: 16);
        return at.Ball(Stuffs.Glow(new(4, .3f, .2f)), new(0, 24.3f, 0), new(.3f));
    }

    /// <summary>Forms for gloves, fingers up, on a table that one can run around.</summary>
    public static Site Hands(this Site at)
    {
        at.Table(Stuffs.Oak, 3, 1.1f, .85f);
        for (int i = 0; i < 18; i++)
        {
            if (at.Luck(i) < .12f) continue;

            // The remainder gives the column and the whole-number division the row: form 8 stands
            // in column 2 of row 1, at x = -.23 and z = 0. The height is that of the table above.
            var one = at.At((i % 6 - 2.5f) * .46f, .85f, (i / 6 - 1) * .34f).Turned(at.Luck(-22, 22, i + 20), at.Luck(-5, 5, i + 40));
            one.Tube(limewood, default, new(0, .17f, 0), .034f, .03f, 8).Box(limewood, new(0, .22f, 0), new(.095f, .11f, .034f))
                .Tube(limewood, new(-.045f, .19f, .01f), new(-.095f, .28f, .03f), .014f, .009f, 5);
            for (int finger = 0; finger < 4; finger++)
            {
                float x = (finger - 1.5f) * .025f;
                // Fingers spread as they rise, since the tip's x is half as much again as the
                // root's, and the two in the middle are .025 longer. i * 4 + finger gives each of
                // the 72 its own draw for how far it bends.
                one.Tube(limewood, new(x, .27f, 0), new(x * 1.5f, .35f + (finger is 1 or 2 ? .025f : 0), at.Luck(0, .03f, i * 4 + finger)), .012f, .008f, 5);
            }
        }
        return at;
    }

    /// <summary>Tailors' dummies, as tall as people, that all look the same way.</summary>
    public static Site Dummies(this Site at, Vector3 seen)
    {
        for (int i = 0; i < 4; i++)
        {
            // A square of two by two. The place is drawn first and the direction taken from it, so
            // that each one aims from where it really stands.
            var one = at.At((i % 2 - .5f) * 1.2f + at.Luck(-.2f, .2f, i), 0, (i / 2 - .5f) * 1.2f + at.Luck(-.2f, .2f, i + 4));
            var to = seen - one.Origin;
            // seen has to be in the same space as Origin. Atan2 with X before Z counts from +Z, so
            // 0 is straight along Z and 90 along X; North comes first so that the spot's own turn
            // isn't added to it. A point right at the dummy gives 0 and no error.
            one = one.North().Turned(MathF.Atan2(to.X, to.Z) * Maths.Degrees + at.Luck(-5, 5, i + 8));
            one.Rod(Stuffs.Iron, new(0, .03f, 0), new(0, .9f, 0), .035f).Tube(Stuffs.Oak, default, new(0, .05f, 0), .2f, .16f, 12);
            one.Ball(linen, new(0, .97f, 0), new(.38f, .6f, .28f), 12).Ball(linen, new(0, 1.2f, .01f), new(.34f, .64f, .25f), 12)
                .Ball(linen, new(0, 1.38f, .01f), new(.45f, .3f, .26f), 12).Tube(linen, new(0, 1.46f, 0), new(0, 1.62f, 0), .07f, .05f, 10, false);
            // somebody has made himself a companion
            if (at.Luck(i + 12) < .1f) one.Ball(jute, new(0, 1.72f, .01f), new(.2f, .27f, .22f), 12);
            else one.Ball(Stuffs.Oak, new(0, 1.62f, 0), new(.08f), 8);
        }
        return at.Solid(new(0, .8f, 0), new(1.6f, 1.6f, 1.6f), Ground.Wood);
    }

    /// <summary>Loaded, and never fetched.</summary>
    public static Site Wagon(this Site at)
    {
        at.Box(Stuffs.Oak, new(0, .95f, 0), new(1.9f, .12f, 4)).Rod(Stuffs.Oak, new(-.25f, .75f, 1.9f), new(-.1f, .12f, 4.2f), .08f)
            .Rod(Stuffs.Oak, new(.25f, .75f, 1.9f), new(.1f, .12f, 4.2f), .08f);
        foreach (int x in (int[])[-1, 1])
        {
            for (int i = 0; i < 7; i++) at.Rod(Stuffs.Oak, new(x * .93f, 1, i * .62f - 1.86f), new(x * 1.1f, 1.75f, i * .62f - 1.86f), .06f);
            at.Box(Stuffs.Oak, new(x * 1.08f, 1.7f, 0), new(.06f, .09f, 4));
            // The height of the axle is the wheel's radius, so the wheels stand on the ground.
            foreach (int z in (int[])[-1, 1]) at.At(x * 1.06f, .55f, z * 1.3f).Turned(90).Wheel(Stuffs.Oak, .55f);
        }
        // The bales bring their own solid boxes, which reach above the one of the wagon.
        at.At(0, 1, -.7f).Turned(90).Bales();
        return at.Solid(new(0, .9f, 0), new(2.2f, 1.8f, 4), Ground.Wood);
    }

    /// <summary>
    /// Both are used in more than one place: the coat's cloth also hangs out of the basket in Skep,
    /// and the thread runs through Threads into LastLoom.
    /// </summary>
    static readonly Material coat = new() { Surface = SurfaceKind.Cloth, Color = new(.33f, .3f, .15f) },
        thread = Stuffs.Glow(new(.2f, .07f, .04f));

    /// <summary>Bales up to the ceiling, as thick as the lanes between them leave room.</summary>
    public static Site Stack(this Site at, float width, float depth, float height)
    {
        const float layer = .9f;
        // Rounds down: a height of 3 gives three layers up to 2.7, and under .9 there are none.
        // The solid box at the end has the full height all the same.
        int layers = (int)(height / layer);
        for (int i = 0; i < layers; i++)
        {
            // Even layers are divided along the width and odd ones along the depth, as one stacks
            // so that nothing slides. A width of 4 gives 3 bales of about 1.3; Max keeps one where
            // a side under .6 would round to none.
            int count = Math.Max(1, (int)MathF.Round((i % 2 == 0 ? width : depth) / 1.25f));
            for (int k = 0; k < count; k++)
            {
                float middle = (k + .5f) / count - .5f;
                // i * 9 + k numbers the draws, and these stay apart as long as a layer has no more
                // than nine bales.
                var one = at.At(i % 2 == 0 ? middle * width : 0, (i + .5f) * layer, i % 2 == 0 ? 0 : middle * depth).Turned(at.Luck(-1.5f, 1.5f, i * 9 + k));
                Vector3 size = i % 2 == 0 ? new(width / count - .03f, layer - .03f, depth) : new(width, layer - .03f, depth / count - .03f);
                one.Box(at.Luck(i * 9 + k + 99) < .12f ? linen : jute, default, size);
                // Straps are .01 larger than the bale, so they show on its surface, and faces that
                // would only look along it are left out. Within the static functions side is the
                // direction of a face, not the loop's number.
                foreach (int side in (int[])[-1, 1])
                    if (i % 2 == 0) one.Box(leather, new(0, 0, side * depth * .28f), new(size.X + .01f, size.Y + .01f, .05f), static side => side.Z == 0);
                    else one.Box(leather, new(side * width * .28f, 0, 0), new(.05f, size.Y + .01f, size.Z + .01f), static side => side.X == 0);
                // Only the second layer, from .9 to 1.8, is marked.
                if (i == 1) Overtime.Mark(one, size);
            }
        }
        return at.Solid(new(0, height / 2, 0), new(width, height, depth), Ground.Wood);
    }

    /// <summary>Hung up wet over its vat: lengths of cloth as high as the room, with folds; they sway after whoever brushes past.</summary>
    public static Site Lengths(this Site at, Material dyed, float height)
    {
        at.Tube(Stuffs.Oak, new(-1.3f, height, 0), new(1.3f, height, 0), .05f, sides: 6);
        for (int i = 0; i < 2; i++)
        {
            float low = at.Luck(.75f, 1.05f, i);
            // Hangs from the rod, so all within counts down from there: the cloth's middle is half
            // of low - height. The point handed to Swaying is 1.2 above the floor, at -2.8 for a
            // height of 4.
            at.At(i * 1.2f - .6f, height, at.Luck(-.12f, .12f, i + 4)).Swaying(new(0, 1.2f - height, 0), 1.9f, own =>
            {
                // As in Sheets, but turned by 28 degrees: .235 * cos 28° is about .207, a little
                // more than the .2 from fold to fold, so they overlap.
                for (int fold = 0; fold < 5; fold++)
                    own.At((fold - 2) * .2f, 0, 0).Turned(fold % 2 * 56 - 28).Box(dyed, new(0, (low - height) / 2, 0), new(.235f, height - low, .012f));
            });
        }
        return at;
    }

    /// <summary>A basket on wheels for what looms waste, as high as the breast. Somebody could sit in it.</summary>
    public static Site Skep(this Site at, float wall)
    {
        const float wide = 1, deep = .8f, low = .14f, high = 1.12f, row = .07f;
        const int stakes = 8;
        // Leaves .1 between the basket's back and the wall: with a wall at 3 the middle is at
        // -2.5.
        at = at.At(0, 0, -wall + deep / 2 + .1f);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                at.Tube(Stuffs.Iron, new(x * .4f - .025f, .07f, z * .3f), new(x * .4f + .025f, .07f, z * .3f), .07f, sides: 10);
        // The black box is a little smaller than the basket, so between the rods one sees darkness
        // and not the other side.
        at.Box(Stuffs.Oak, new(0, low, 0), new(wide, .05f, deep))
            .Box(Hideouts.Black, new(0, (low + high) / 2, 0), new(wide - .07f, high - low - .06f, deep - .07f));
        // each rod goes before one stake and behind the next
        for (int side = 0; side < 4; side++)
        {
            // Even sides are 1 long and lie .4 from the middle, odd ones .8 long and .5 away, so
            // one loop does for all four.
            var (length, off) = side % 2 == 0 ? (wide, deep / 2) : (deep, wide / 2);
            var face = at.Turned(side * 90);
            for (int i = 0; i <= stakes; i++) face.Rod(Stuffs.Bark, new((i / (float)stakes - .5f) * length, low, off - .02f),
                new((i / (float)stakes - .5f) * length, high, off - .02f), .022f);
            // Rows of .07 as long as they end below the rim. A side needs numbers for its draws up
            // to about 124, so 200 for each side keeps them apart.
            for (int i = 0; low + (i + 1) * row < high; i++)
                for (int k = 0; k < stakes; k++)
                    face.Box(at.Luck(side * 200 + i * 9 + k) < .2f ? peeled : willow,
                        new(((k + .5f) / stakes - .5f) * length, low + (i + .6f) * row, off - ((i + k) % 2 == 0 ? 0 : .026f)),
                        new(length / stakes + .012f, row * .82f, .022f));
            face.Tube(willow, new(-length / 2 - .02f, high, off - .012f), new(length / 2 + .02f, high, off - .012f), .035f, sides: 8);
        }
        // ends of yarn hang over the rim, and the lid lies askew on them
        for (int i = 0; i < 12; i++)
            at.Ball(at.Luck(i) < .4f ? coat : yarn, new(at.Luck(-.4f, .4f, i + 20), high - .02f, at.Luck(-.3f, .3f, i + 40)),
                new(at.Luck(.24f, .4f, i + 60), at.Luck(.12f, .24f, i + 80), .26f), 7);
        at.At(-.1f, high + .13f, -.06f).Turned(9, 7, 5).Box(willow, default, new(wide, .035f, deep))
            .Box(Stuffs.Bark, new(0, .02f, 0), new(.05f, .03f, deep + .02f));
        at.Solid(new(0, .6f, 0), new(wide, 1.2f, deep), Ground.Wood).Ribbon(new(.36f, high + .02f, deep / 2 + .04f));
        // The spot goes .33 before the front of the basket; the first point given to Hideout is
        // thus .04 outside the wickerwork, at a height of .86.
        return at.At(0, 0, deep / 2 + .33f).Hideout(new(0, .86f, -.29f), Hideouts.Wicker());
    }

    /// <summary>Threads that lead from one place to the next, a hand's breadth from each other.</summary>
    public static Site Threads(this Site at, params ReadOnlySpan<Vector3> through)
    {
        for (int i = 1; i < through.Length; i++)
            for (int k = 0; k < 4; k++)
            {
                // Shifted along X and Z alike, so the four stay apart whether the line runs along
                // one or the other. Both ends get the same shift, which lets each thread go on
                // unbroken where the line bends.
                Vector3 off = new((k - 1.5f) * .05f, (k & 1) * .06f, (k - 1.5f) * .05f);
                at.Rod(thread, through[i - 1] + off, through[i] + off, .009f);
            }
        return at;
    }

    /// <summary>The one at which all threads end. It works, though nobody stands there, and what it weaves has sleeves.</summary>
    public static Site LastLoom(this Site at)
    {
        // Half the width: the frames stand at -1.9 and 1.9.
        const float wide = 1.9f;
        foreach (int side in (int[])[-1, 1])
            at.Box(cast, new(side * wide, 1.5f, -.7f), new(.18f, 3, .2f)).Box(cast, new(side * wide, 1.1f, .7f), new(.18f, 2.2f, .2f))
                .Box(cast, new(side * wide, .9f, 0), new(.14f, .2f, 1.6f)).Box(cast, new(side * wide, 2.9f, -.3f), new(.16f, .18f, 1));
        at.Box(Stuffs.Oak, new(0, 3, -.7f), new(wide * 2 + .4f, .22f, .26f)).Tube(yarn, new(-wide, 1.1f, -.95f), new(wide, 1.1f, -.95f), .3f, sides: 14)
            .Tube(Stuffs.Oak, new(-wide, 2.1f, .7f), new(wide, 2.1f, .7f), .09f, sides: 10).Box(yarn, new(0, 1.65f, -.1f), new(2.6f, .01f, 1.7f));
        // a coat that hangs down from the beam, and is finished but for one sleeve
        at.Box(coat, new(0, 1.55f, .82f), new(.62f, 1.1f, .1f)).Box(coat, new(0, .85f, .82f), new(.72f, .5f, .12f))
            .Box(coat, new(0, 2.08f, .82f), new(.36f, .12f, .12f)).Box(Stuffs.Dark, new(0, 1.4f, .88f), new(.02f, 1.3f, .01f));
        at.At(.4f, 2, .82f).Turned(roll: 24).Box(coat, new(0, -.38f, 0), new(.17f, .8f, .11f));
        // The unfinished sleeve. Leaning by 24 degrees it ends near x = -.53 and y = 1.7, and
        // there the first of the threads below begins; move one and the other has to follow.
        at.At(-.4f, 2, .82f).Turned(roll: -24).Box(coat, new(0, -.16f, 0), new(.17f, .34f, .11f));
        for (int i = 0; i < 6; i++) at.Rod(thread, new(-.53f + i * .03f, 1.7f, .82f), new(-1.1f + i * .3f, 1.66f, -.5f), .008f);
        // Late differs between the two, so they don't rise together. The batten's .8 seconds are
        // half of their 1.6, which keeps loom and beat in step.
        for (int i = 0; i < 2; i++)
            at.At(0, 1.75f + i * .15f, -.3f - i * .22f).Moving("Heddles", own => own.Box(yarn, default, new(2.7f, .75f, .02f)).Box(Stuffs.Oak, new(0, .4f, 0),
                new(2.9f, .07f, .06f))
                    .Box(Stuffs.Oak, new(0, -.4f, 0), new(2.9f, .07f, .06f)), new ToAndFro { Moves = new(0, .34f, 0), Seconds = 1.6f, Late = i * .5f });
        at.At(0, 1.45f, .15f).Moving("Batten", own => own.Box(Stuffs.Oak, default, new(3.3f, .3f, .1f)).Box(Stuffs.Oak, new(0, .7f, 0), new(3.3f, .08f, .08f)),
            new ToAndFro { Moves = new(0, 0, .38f), Seconds = .8f });
        return at.Solid(new(0, 1, 0), new(wide * 2 + .3f, 2, 2), Ground.Metal);
    }

    /// <summary>Over a yard so wide, with a hoist whose chain sways: bales once crossed here to the loft.</summary>
    /// <param name="gap">Where one gets onto it from the south, from its middle; two metres and a half are open there.</param>
    public static Site LoadingBridge(this Site at, float width, float height, float gap)
    {
        const float open = 1.25f;
        at.Block(Stuffs.Plates, new(0, height, 0), new(width, .2f, 2.6f), Ground.Metal);
        foreach (int side in (int[])[-1, 1])
        {
            // The south side is split around the opening: for a width of 12 and a gap at 2 the
            // railings go from -6 to .75 and from 3.25 to 6. The gap has to stay more than 1.25
            // from either end, or one length is no longer positive.
            if (side > 0) at.At(0, height + .1f, 1.25f).Railing(Stuffs.Iron, width);
            else
                foreach (var (from, to) in ((float, float)[])[(-width / 2, gap - open), (gap + open, width / 2)])
                    at.At((from + to) / 2, height + .1f, -1.25f).Railing(Stuffs.Iron, to - from);
            at.Box(Stuffs.RedRust, new(0, height - .25f, side * 1.2f), new(width, .34f, .12f));
            for (float x = -width / 2 + 1; x < width / 2; x += 2)
                at.Rod(Stuffs.RedRust, new(x, height - .4f, side * 1.2f), new(x + 1, height - 1.1f, side * 1.2f), .07f)
                    .Rod(Stuffs.RedRust, new(x + 1, height - 1.1f, side * 1.2f), new(x + 2, height - .4f, side * 1.2f), .07f);
            at.Box(Stuffs.RedRust, new(0, height - 1.1f, side * 1.2f), new(width, .1f, .1f));
        }
        // Hangs at height - 1.1, and the numbers inside take height off again: whatever the
        // bridge's height, the chain ends about 1.4 to 1.5 above the ground and the bale's middle
        // hangs at 1.
        at.At(-width * .2f, height - 1.1f, 0).Swaying(new(0, 1.6f - height, 0), 1, own =>
        {
            for (float y = 0; y > 2.6f - height; y -= .14f) own.Rod(Stuffs.Iron, new(0, y, 0), new(0, y - .12f, 0), .035f);
            own.At(0, 2.1f - height, 0).Box(jute, default, new(1, .8f, 1)).Box(leather, default, new(1.02f, .82f, .06f))
                .Box(leather, default, new(.06f, .82f, 1.02f));
        });
        return at;
    }

    /// <summary>Let into the ground, from the spot ahead.</summary>
    public static Site Rails(this Site at, float length)
    {
        // Boxes are placed by their middle, so length / 2 lets the rails begin at the spot. They
        // rise only about .03, a little above the sleepers, and nothing solid is added to stumble
        // over.
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Steel, new(side * .5f, .012f, length / 2), new(.07f, .035f, length));
        for (float z = .5f; z < length; z += 1.3f) at.Box(Stuffs.Oak, new(0, .004f, z), new(1.5f, .012f, .22f));
        return at;
    }
}
