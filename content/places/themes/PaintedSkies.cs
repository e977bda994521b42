namespace HollowHunt;

/// <summary>Weather of a theatre: heavens with gilt stars, clouds on canvas, and nights that have been nailed to a wall.</summary>
public static class PaintedSkies
{
    public static readonly Material
        Heaven = new() { Surface = SurfaceKind.Plaster, Color = new(.17f, .25f, .36f), SecondColor = new(.42f, .36f, .3f), Size = 2, Wear = .45f },
        Day = new() { Surface = SurfaceKind.Plaster, Color = new(.3f, .41f, .46f), SecondColor = new(.5f, .4f, .28f), Size = .8f, Wear = .55f },
        Night = new() { Surface = SurfaceKind.Plaster, Color = new(.15f, .2f, .36f), SecondColor = new(.38f, .3f, .21f), Size = .8f, Wear = .55f };

    static readonly Material
        gilt = new() { Surface = SurfaceKind.Metal, Color = new(.78f, .54f, .18f), SecondColor = new(.36f, .2f, .08f), Metal = .3f, Shine = .5f, Wear = .6f },
        cloud = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .6f, .5f), Size = 3 },
        blush = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .38f, .28f), Size = 3 },
        moon = new() { Surface = SurfaceKind.Cloth, Color = new(.74f, .68f, .5f), Size = 3 }, chalk = new() { Color = new(.8f, .76f, .68f) };

    /// <summary>Over an auditorium, below the spot: a sun with a face whose rays reach to the walls, and all stars that a season has.</summary>
    public static void Over(Site at, float width, float length)
    {
        at = at.Turned(pitch: 90);
        const int rays = 28;
        for (int i = 0; i < rays; i++)
        {
            float far = i % 2 == 0 ? 8.2f : 5.6f;
            at.Turned(roll: i * 360f / rays).Quad(i % 2 == 0 ? gilt : blush, new(.3f, 3, 0), new(.03f, far, 0), new(-.03f, far, 0), new(-.3f, 3, 0));
        }
        const int parts = 32;
        for (int i = 0; i < parts; i++)
        {
            Vector3 On(int k, float from) => new(MathF.Cos(k * MathF.Tau / parts) * from, MathF.Sin(k * MathF.Tau / parts) * from, 0);
            foreach (var (near, far) in ((float, float)[])[(2.5f, 2.85f), (9.2f, 9.35f)])
                at.Quad(gilt, On(i, near), On(i, far), On(i + 1, far), On(i + 1, near));
        }
        for (int i = 0; i < 70; i++)
        {
            var star = at.At(at.Luck(-.49f, .49f, i) * width, at.Luck(-.49f, .49f, i + 100) * length, 0);
            if (star.Origin.X * star.Origin.X + (star.Origin.Z - at.Origin.Z) * (star.Origin.Z - at.Origin.Z) < 90) continue;

            star.Star(at.Luck(.2f, .5f, i + 200));
        }
    }

    static Site Star(this Site at, float size)
    {
        for (int ray = 0; ray < 4; ray++)
            at.Turned(roll: ray * 90).Quad(gilt, new(size * .16f, size * .16f, 0), new(0, size, 0), new(0, size, 0), new(-size * .16f, size * .16f, 0));
        return at.Plate(gilt, default, size * .33f, size * .33f);
    }

    static readonly string[] cues = ["ACT I - FAIR", "ACT II - RAIN", "LX 9 - DUSK", "STORM, TOP HALF", "HIS LAST SUNDAY", "SEA, IF CALM", "NOT USED SINCE",
        "DAWN (LENT)"];

    /// <summary>A fair day along the wall, with the name of its act in the corner.</summary>
    public static void Clouds(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var one = at.At(i * 1.25f - 1.25f + at.Luck(-.2f, .2f, i), at.Luck(1.05f, 2, i + 4), .026f);
            float size = at.Luck(.17f, .28f, i + 8);
            // each a row of round heads over a flat foot, with the evening on its lower side
            for (int part = 0; part < 4; part++)
            {
                float x = (part - 1.5f) * size * 1.1f, round = size * (part is 1 or 2 ? 1.05f : .7f);
                Disc(one.At(x, 0, 0), blush, round);
                Disc(one.At(x + .01f, size * .14f, .002f), cloud, round * .93f);
            }
        }
        at.At(-1.1f, .42f, .028f).Written(chalk, cues[(int)(at.Luck(20) * cues.Length)], .11f, 1.5f, .15f, 0, 1);

        static void Disc(Site at, Material paint, float radius)
        {
            const int parts = 9;
            for (int i = 0; i < parts; i++)
            {
                var (from, to) = (MathF.SinCos(i * MathF.PI / parts - .25f), MathF.SinCos((i + 1) * MathF.PI / parts - .25f));
                at.Quad(paint, new Vector3(from.Cos, from.Sin, 0) * radius, new Vector3(to.Cos, to.Sin, 0) * radius, default, default);
            }
        }
    }

    static readonly string[] wishes =
    [
        "break a leg", "both", "he forgot my name", "louder", "not the third act", "who is in my chair?", "she is still on", "smile, dear", "bow LOW",
            "it isn't paint"
    ];

    /// <summary>In greasepaint, round a mirror that has gone: what those wrote who went on next. Telegrams have been pinned beside it.</summary>
    public static void Wishes(Site at)
    {
        for (int i = 0; i < 3; i++)
            at.At(at.Luck(-.5f, .5f, i), 2.15f - i * .33f, .02f).Turned(roll: at.Luck(-8, 8, i + 4)).Written(paint,
                wishes[(int)(at.Luck(i + 8) * wishes.Length)], at.Luck(.18f, .28f, i + 12), 2.4f, .15f);
        for (int i = 0; i < 5; i++)
        {
            var one = at.At((i - 2) * .62f, at.Luck(1, 1.2f, i + 20), .03f).Turned(roll: at.Luck(-9, 9, i + 25));
            one.Plate(wire, default, .46f, .3f).Plate(Stuffs.Dark, new(0, .1f, .002f), .4f, .035f)
                .At(0, -.03f, .003f).Written(Stuffs.Dark, i == 3 ? "NO STOP" : "GOOD LUCK", .05f, .38f, .15f, 0, 1);
        }
    }

    /// <summary>Two rows of bulbs in gilt roses, from left to right under a balcony.</summary>
    public static void Bulbs(Site at, int wide)
    {
        for (int x = -wide / 2; x <= wide / 2; x += 2)
            foreach (int z in (int[])[-1, 1])
                at.Tube(gilt, new(x, -.04f, z), new(x, 0, z), .06f, .2f, 8, false).Ball(Stuffs.Glow(Lamps.Warm * (at.Luck(x * 40 + z) < .2f ? .2f : 3)),
                    new(x, -.08f, z), new(.13f), 6);
    }

    static readonly Material paint = new() { Color = new(.5f, .04f, .07f), Shine = .6f }, wire = new() { Color = new(.72f, .58f, .32f) };

    /// <summary>One night for every night: a moon that was cut out and put in again, and stars with their numbers beside them.</summary>
    public static void Stars(Site at)
    {
        for (int i = 0; i < 14; i++)
        {
            var one = at.At(at.Luck(-1.9f, 1.9f, i), at.Luck(.7f, 2.15f, i + 10), .026f);
            one.Star(at.Luck(.07f, .22f, i + 20));
            if (i % 3 == 0) one.At(-.2f, -.07f, 0).Written(chalk, $"{(int)(at.Luck(i + 30) * 80) + 4}", .08f, .3f, .15f, 0, 1);
        }
        if (at.Luck(40) < .45f)
            at.Tube(moon, new(.3f, 1.6f, .02f), new(.3f, 1.6f, .03f), .42f, sides: 24).Tube(Night, new(.48f, 1.66f, .02f), new(.48f, 1.66f, .034f), .37f,
                sides: 24);
    }
}
