namespace HollowHunt;

/// <summary>What the sea has brought to a rock with a light on it, and who has kept it in order.</summary>
public static class WreckersCoast
{
    public static readonly Material
        Rock = new()
        {
            Surface = SurfaceKind.Hewn, Color = new(.5f, .44f, .43f), SecondColor = new(.29f, .25f, .27f), Size = 1.2f, Wear = .9f, Shine = .6f
        },
        Tar = new() { Surface = SurfaceKind.Planks, Color = new(.13f, .1f, .09f), Wear = .8f, Shine = .4f },
        Salted = new() { Surface = SurfaceKind.Wood, Color = new(.36f, .29f, .23f), Wear = .9f };

    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f },
        rope = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .31f, .21f) },
        sail = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .38f, .31f), Size = 3 },
        shell = new() { Surface = SurfaceKind.Sand, Color = new(.66f, .58f, .5f) },
        glass = new() { Color = new(.24f, .13f, .05f), Shine = 1 }, ink = new() { Color = new(.1f, .07f, .06f) },
        ochre = new() { Color = new(.55f, .36f, .13f) },
        red = new() { Color = new(.45f, .08f, .05f), Wear = .7f }, blanket = new() { Surface = SurfaceKind.Cloth, Color = new(.38f, .2f, .14f) };

    static readonly Action<Site>[] kinds = [Names, Coils, Bottles, Lanterns, Helm, Figurehead];

    /// <summary>What lies on open ground and stops nobody.</summary>
    public static readonly Action<Site> Amid = Traces.Of(.6f, kinds);

    /// <summary>Boards with the names of ships. One hand has painted over the ends of all of them.</summary>
    public static void Names(Site at)
    {
        for (int i = 0; i < 2; i++)
        {
            var one = at.At(at.Luck(-.8f, .8f, i), .05f + i * .06f, i * .9f - .4f).Turned(at.Luck(-40, 40, i), -8);
            one.Box(i == 0 ? red : Salted, default, new(2, .05f, .3f));
            for (int letter = 0; letter < 7; letter++) one.Box(ochre, new(letter * .24f - .72f, .03f, 0), new(.05f, .01f, .18f))
                .Box(ochre, new(letter * .24f - .66f, .03f,
                letter % 3 * .07f - .07f), new(.12f, .01f, .04f));
        }
    }

    public static void Coils(Site at)
    {
        at = at.At(at.Luck(-1, 1), 0, at.Luck(-1, 1, 2));
        for (int i = 0; i < 3; i++) at.Tube(rope, new(0, i * .07f, 0), new(0, .07f + i * .07f, 0), .5f - i * .04f, sides: 14, closed: i == 2);
        at.Rod(rope, new(.4f, .04f, .2f), new(1.5f, .04f, 1), .06f);
    }

    /// <summary>Letters that were sent from here, and came back with the tide.</summary>
    public static void Bottles(Site at)
    {
        for (int i = 0; i < 7; i++)
            at.At(at.Luck(-1.4f, 1.4f, i), .06f, at.Luck(-1.2f, 1.2f, i + 9)).Turned(at.Luck(0, 360, i)).Tube(glass, default, new(0, 0, .22f), .055f, sides: 7)
                .Tube(glass, new(0, 0, .22f), new(0, 0, .32f), .022f, sides: 6).Rod(sail, new(0, .04f, .04f), new(0, .04f, .18f), .03f);
    }

    /// <summary>Ships' own lights, put out one by one.</summary>
    public static void Lanterns(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var one = at.At(at.Luck(-1.2f, 1.2f, i), .02f, at.Luck(-1, 1, i + 5)).Turned(at.Luck(0, 360, i), i == 1 ? 84 : 3);
            one.Tube(brass, default, new(0, .06f, 0), .13f, sides: 8).Tube(i == 0 ? red : glass, new(0, .06f, 0), new(0, .26f, 0), .1f, sides: 8)
                .Tube(brass, new(0, .26f, 0), new(0, .36f, 0), .13f, .04f, 8);
        }
    }

    /// <summary>It lies on its hub and one side.</summary>
    public static void Helm(Site at) => at.At(at.Luck(-.6f, .6f), .22f, 0).Turned(at.Luck(0, 180, 1), -77).Wheel(Salted, .75f);

    /// <summary>She has looked ahead all the way, and still does.</summary>
    public static void Figurehead(Site at)
    {
        at = at.At(at.Luck(-.7f, .7f), .22f, 0).Turned(at.Luck(0, 360, 1), 82, 12);
        at.Tube(red, new(0, -.9f, 0), new(0, 0, 0), .12f, .24f, 9).Tube(sail, default, new(0, .5f, .06f), .22f, .19f, 9)
            .Ball(sail, new(0, .5f, .06f), new(.46f, .26f, .3f), 8)
            .Ball(sail, new(0, .78f, .12f), new(.21f, .27f, .23f), 9).Ball(ochre, new(0, .82f, .04f), new(.27f, .3f, .24f), 8);
        foreach (int side in (int[])[-1, 1]) at.Ball(ink, new(side * .045f, .8f, .225f), new(.035f, .02f, .02f), 5);
    }

    /// <summary>Thanks from every ship, framed; all in one handwriting.</summary>
    public static void Thanks(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            var one = at.At(i % 3 * .8f - .8f, 1.2f + i / 3 * .62f, .03f).Turned(roll: at.Luck(-4, 4, i));
            one.Box(Salted, default, new(.6f, .48f, .04f)).Plate(sail, new(0, 0, .022f), .52f, .4f).Plate(red, new(-.14f, -.13f, .024f), .09f, .09f);
            for (int line = 0; line < 5; line++) one.Plate(ink, new((line % 2) * .03f, .12f - line * .05f, .024f), .4f - line % 3 * .05f, .012f);
        }
    }

    /// <summary>A rock as frost leaves it: flat faces that meet in edges.</summary>
    /// <param name="limpets">How many sit together on one of its sides.</param>
    static Site Split(this Site at, Vector3 center, Vector3 size, int limpets = 0)
    {
        const int faces = 15, sides = 11, rings = 6;
        var cuts = new (Vector3 Way, float Far)[faces];
        for (int i = 0; i < faces; i++)
        {
            // spread evenly, then pushed about
            float y = 1 - (i + .5f) * 2 / faces;
            var (sin, cos) = MathF.SinCos(i * 2.4f + at.Luck(-.5f, .5f, i + 300));
            float wide = MathF.Sqrt(1 - y * y);
            cuts[i] = (new Vector3(cos * wide, y + at.Luck(-.3f, .3f, i + 320), sin * wide).Normalized, at.Luck(.66f, 1, i + 340));
        }
        // its foot is never seen
        at.Sheet(Rock, sides, rings, (side, ring) =>
        {
            var (high, wide) = MathF.SinCos(ring * 2.4f / rings - .84f);
            var (sin, cos) = MathF.SinCos((float)side / sides * MathF.Tau);
            return Surface(new(cos * wide, high, sin * wide));
        });
        for (int i = 0; i < limpets; i++)
        {
            var way = new Vector3(1, at.Luck(0, .6f, i + 400), at.Luck(-.5f, .5f, i + 420)).Normalized;
            var here = Surface(way);
            float large = at.Luck(.02f, .045f, i + 440);
            at.Tube(shell, here - way * .03f, here + way * (large + .01f), large, large * .25f, 6, false);
        }
        return at;

        Vector3 Surface(Vector3 way)
        {
            float far = 1.25f;
            foreach (var cut in cuts) far = MathF.Min(far, cut.Far / MathF.Max(Vector3.Dot(cut.Way, way), .01f));
            return center + way * far * size / 2;
        }
    }

    /// <summary>As high as somebody who ducks a little: behind it one waits for the light to pass.</summary>
    public static Site Boulder(this Site at)
    {
        at = at.North().At(at.Luck(-.5f, .5f), 0, at.Luck(-.5f, .5f, 1)).Turned(at.Luck(0, 360, 2));
        float high = at.Luck(1.7f, 2.5f, 3);
        at.Split(new(0, high * .3f, 0), new(2.3f, high * 1.4f, 1.9f), 14).Turned(50, 24, 10).Split(new(.4f, high * .3f, .3f), new(1.6f, high, 2), 9)
            .Turned(70, 30).Split(new(-.5f, .4f, .4f), new(1.7f, 1.5f, 1.4f));
        at.North().Solid(new(0, high / 2, 0), new(1.5f, high, 1.5f));
        return at;
    }

    /// <summary>It has broken out of a ledge, and stands a little higher than that.</summary>
    public static void Broken(this Site at, float ledge)
    {
        float wide = at.Luck(2.4f, 3.6f);
        at.Turned(at.Luck(-14, 14, 1), at.Luck(-12, 0, 2), at.Luck(-9, 9, 3)).Split(new(0, ledge * .4f, 0), new(wide, ledge * 1.9f, 2.2f))
            .Split(new(wide * .45f, .2f, -.3f), new(1.5f, 1.5f, 1.5f));
        at.Solid(new(0, ledge * .6f, 0), new(wide * .8f, ledge * 1.2f, 1.5f));
    }

    /// <summary>What stands along the edge, over the surf.</summary>
    public static void Reef(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            float high = at.Luck(i + 7) * at.Luck(i + 8) * 3.6f + 1.3f;
            at.At(i * 1.35f - 1.35f + at.Luck(-.3f, .3f, i + 3), 0, at.Luck(0, .9f, i))
                .Turned(at.Luck(0, 360, i), at.Luck(-28, 28, i + 4), at.Luck(-20, 20, i + 5))
                .Split(new(0, .2f, 0), new(at.Luck(1.6f, 3.6f, i + 12), high * 1.8f, at.Luck(1.2f, 2.2f, i + 16)), i == 1 ? 11 : 0);
        }
        at.Solid(new(0, 1, 0), new(4, 2, .5f));
        if (at.Luck(30) < .3f) at.FalseLight();
    }

    /// <summary>Hung out over the rocks, so that ships take them for a harbour.</summary>
    static Site FalseLight(this Site at)
    {
        // whichever way the edge runs, it stands on the side of the land
        at = Vector3.Dot(at.Ahead, at.Origin) > 0 ? at.Turned(180) : at;
        at = at.At(at.Luck(-1, 1, 31), 0, .9f).Turned(at.Luck(-40, 40, 32), roll: at.Luck(-7, 7, 33));
        at.Rod(Salted, default, new(0, 2.5f, 0), .09f).Rod(Salted, new(0, 2.4f, 0), new(0, 2.55f, -.6f), .06f)
            .Rod(rope, new(0, 2.5f, -.5f), new(0, 2.2f, -.5f), .02f)
            .Tube(brass, new(0, 2.14f, -.5f), new(0, 2.22f, -.5f), .13f, .05f, 8)
            .Tube(Stuffs.Glow(new(3.4f, 1.7f, .5f)), new(0, 1.9f, -.5f), new(0, 2.14f, -.5f), .09f, sides: 8)
            .Tube(brass, new(0, 1.84f, -.5f), new(0, 1.9f, -.5f), .13f, sides: 8);
        return at.At(0, 1.9f, .1f).Glimmer(Lamps.Flame, 3, 7);
    }

    /// <summary>From a ship that nobody remembers, over whatever is at the spot.</summary>
    public static Site ShipsLamp(this Site at, float height)
    {
        at.Rod(Tar, new(0, height + .25f, 0), new(0, height + .7f, 0), .02f).Tube(brass, new(0, height - .02f, 0), new(0, height + .04f, 0), .12f, sides: 8)
            .Tube(Stuffs.Glow(new(3.4f, 1.7f, .5f)), new(0, height + .04f, 0), new(0, height + .22f, 0), .08f, sides: 7)
            .Tube(brass, new(0, height + .22f, 0), new(0, height + .3f, 0), .12f, .04f, 8);
        at.At(0, height - .3f, 0).Glimmer(Lamps.Flame, 2.2f, 7);
        return at;
    }

    /// <summary>Half a ship: ribs, and planks on one side of them.</summary>
    public static Site Wreck(this Site at)
    {
        at = at.North().Turned(at.Luck(-30, 30), 0, at.Luck(-8, 8, 1));
        for (int i = 0; i < 6; i++)
            foreach (int side in (int[])[-1, 1])
            {
                float z = i * .62f - 1.55f, wide = 1.35f - i * .1f, high = side < 0 ? 2.4f : at.Luck(.9f, 2.6f, i);
                at.Rod(Tar, new(side * .2f, .05f, z), new(side * wide, .7f, z), .17f)
                    .Rod(Tar, new(side * wide, .7f, z), new(side * (wide + .2f), high, z), .15f);
            }
        for (int i = 0; i < 5; i++) at.Turned(-5).Box(Tar, new(-1.42f - i * .03f, .7f + i * .36f, 0), new(.07f, .3f, 3.5f));
        at.Rod(Tar, new(0, .1f, -1.9f), new(0, .1f, 2), .26f);
        at.North().Solid(new(-1.3f, 1.2f, 0), new(.5f, 2.4f, 3), Ground.Wood);
        return at;
    }

    /// <summary>Still in its rigging, and leaning on the rock that stopped it.</summary>
    public static Site Mast(this Site at, float height)
    {
        at = at.North().Turned(at.Luck(0, 360), at.Luck(4, 13, 1));
        at.Tube(Salted, new(0, -.4f, 0), new(0, height, 0), .26f, .1f, 7);
        for (int i = 0; i < 3; i++)
        {
            float y = height * (.45f + i * .2f), half = 3.2f - i * .7f;
            at.Rod(Salted, new(-half, y - .3f, 0), new(half, y + .2f, 0), .14f);
            if (at.Luck(i + 3) < .5f) at.Quad(sail, new(-half * .8f, y - .2f, 0), new(-half * .2f, y, 0), new(-half * .1f, y - 1.9f, .1f),
                new(-half * .6f, y - 1.3f, .2f))
                .Quad(sail, new(-half * .6f, y - 1.3f, .2f), new(-half * .1f, y - 1.9f, .1f), new(-half * .2f, y, 0), new(-half * .8f, y - .2f, 0));
        }
        foreach (int side in (int[])[-1, 1]) at.Rod(rope, new(0, height * .9f, 0), new(side * 2.2f, .3f, -1.2f), .035f);
        at.North().Solid(new(0, 1.5f, 0), new(.6f, 3, .6f), Ground.Wood);
        return at;
    }

    /// <summary>Keel up, with room for one under it.</summary>
    public static Site UpturnedBoat(this Site at, float yaw)
    {
        at = at.North().Turned(yaw);
        const float half = .98f, high = 1.34f;
        for (int i = 0; i < 6; i++)
            foreach (int side in (int[])[-1, 1])
            {
                var (sin, cos) = MathF.SinCos((i + .5f) * 14.5f * Maths.Radians);
                at.At(side * half * sin, high * cos, 0).Turned(roll: -side * MathF.Atan2(high * sin, half * cos) * Maths.Degrees)
                    .Box(i % 2 == 0 ? red : Salted, default, new(.36f, .05f, 3.4f));
            }
        at.Rod(Salted, new(0, 1.36f, -1.8f), new(0, 1.36f, 1.8f), .12f).Box(Tar, new(0, .6f, -1.6f), new(1.6f, 1.1f, .06f))
            .Box(Hideouts.Black, new(0, .55f, 1.55f), new(1.5f, 1, .03f))
            .Solid(new(0, .65f, 0), new(1.9f, 1.3f, 3.2f), Ground.Wood);
        return at.Ribbon(new(.55f, 1.05f, 1.62f)).At(0, 0, 1.95f).Hideout(new(0, .7f, -.35f), Hideouts.Boards());
    }

    /// <summary>Bunks, three over each other, in a house for one. All are made.</summary>
    public static Site Bunks(this Site at, float wall)
    {
        at = at.At(0, 0, -wall + .5f);
        foreach (float x in (float[])[-1.75f, 0, 1.75f]) at.Rod(Salted, new(x, 0, .42f), new(x, 2.3f, .42f), .08f);
        for (int i = 0; i < 6; i++)
        {
            Vector3 here = new(i % 2 * 1.75f - .87f, .35f + i / 2 * .75f, 0);
            at.Box(Salted, here, new(1.72f, .06f, .85f)).Box(blanket, here + new Vector3(.15f, .08f, 0), new(1.35f, .1f, .82f))
                .Box(sail, here + new Vector3(-.65f, .1f, 0), new(.34f, .12f, .5f));
        }
        return at.Solid(new(0, 1.15f, 0), new(3.55f, 2.3f, .9f), Ground.Wood);
    }

    /// <summary>The log lies open at today. It has you as freight.</summary>
    public static Site LogBook(this Site at)
    {
        at = at.North();
        at.Table(Salted, 1.5f, .8f).At(0, .78f, 0).Box(red, default, new(.82f, .04f, .56f)).Box(sail, new(0, .025f, 0), new(.76f, .03f, .5f));
        at.Put(new("Words") { Position = new(0, .83f, .06f), Angles = new(90, 0, 0),
            Parts = [new WorldText { Text = "CARGO: ONE", Size = .1f, Color = new(.12f, .06f, .04f) }] });
        at.At(.5f, .75f, .2f).Candle(default, .16f);
        return at.HangingLamp(1.95f, .7f, Lamps.Flame, 13, 12);
    }

    /// <summary>Weights and wheels that turn the light. Whoever stops them has half a minute, less what it takes to run down.</summary>
    public static Site Clockwork(this Site at, LongBeam beam)
    {
        at.Block(Salted, new(0, .45f, 0), new(1.3f, .9f, .8f), Ground.Wood);
        for (int i = 0; i < 4; i++)
            at.At(i * .3f - .45f, 1.2f, i % 2 * .16f - .1f).Moving("Wheel", own => own.Wheel(brass, .34f),
                new Turning { Speed = new(0, 0, (i % 2 * 2 - 1) * (40 + i * 9)) });
        at.Rod(rope, new(.5f, 1, 0), new(.5f, 2.7f, 0), .03f);
        at.At(0, 0, .45f).Turned(180).Device("Clockwork", "Stop the light", null, null, beam.Stop);
        return at;
    }
}
