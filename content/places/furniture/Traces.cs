namespace HollowHunt;

/// <summary>What people left when they went, or didn't: nothing that stops anybody. What belongs to a wall has it right behind the spot.</summary>
public static class Traces
{
    static readonly Material
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .17f, .09f), Shine = .4f },
        coat = new() { Surface = SurfaceKind.Cloth, Color = new(.13f, .13f, .15f) },
        rope = new() { Surface = SurfaceKind.Cloth, Color = new(.55f, .46f, .32f) },
        red = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .09f, .06f), Wear = .7f },
        leaf = new() { Color = new(.5f, .46f, .37f) },
        chalk = new() { Color = new(.8f, .8f, .76f) };

    /// <summary>One of these, in so many of the places where there is room.</summary>
    public static Action<Site> Of(float share, params Action<Site>[] kinds) => at =>
    {
        if (at.Luck(70) < share) kinds[(int)(at.Luck(71) * kinds.Length)](at);
    };

    /// <summary>One of these in so many of the places, and in all others the rest.</summary>
    public static Action<Site> Or(Action<Site> rest, float share, params Action<Site>[] kinds)
    {
        var some = Of(1, kinds);
        return at => (at.Luck(70) < share ? some : rest)(at);
    }

    /// <summary>Packed for a journey.</summary>
    public static void Cases(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            float width = at.Luck(.45f, .7f, i), height = at.Luck(.32f, .46f, i + 5);
            var one = at.At((i - 1) * .78f, 0, .15f).Turned(at.Luck(-8, 8, i + 9));
            one.Box(leather, new(0, height / 2, 0), new(width, height, .18f)).Box(Stuffs.Dark, new(0, height + .03f, 0), new(.14f, .03f, .03f));
            foreach (int side in (int[])[-1, 1]) one.Box(Stuffs.Oak, new(side * width * .3f, height / 2, 0), new(.035f, height + .01f, .19f));
        }
    }

    /// <summary>In the dark they look like somebody.</summary>
    public static void Coats(Site at)
    {
        at.Box(Stuffs.Oak, new(0, 1.75f, .02f), new(1.7f, .1f, .04f));
        for (int i = 0; i < 4; i++)
        {
            float x = (i - 1.5f) * .42f;
            at.Rod(Stuffs.Iron, new(x, 1.74f, .03f), new(x, 1.78f, .12f), .02f);
            if (at.Luck(i) < .4f) continue;

            at.At(x, 1.74f, .12f).Coat(at.Luck(.8f, 1.15f, i + 5));
            if (at.Luck(i + 9) < .5f)
                at.Tube(coat, new(x, 1.78f, .12f), new(x, 1.8f, .12f), .16f, sides: 12).Tube(coat, new(x, 1.8f, .12f), new(x, 1.9f, .12f), .1f, .09f, 12);
        }
    }

    /// <summary>The days that somebody has waited here.</summary>
    public static void Days(Site at)
    {
        int days = (int)at.Luck(17, 44);
        for (int i = 0; i < days; i++)
        {
            int week = i / 5, day = i % 5;
            // over whatever rail the wall has, and before its panels
            var mark = at.At(.75f - week % 5 * .33f, 1.94f - week / 5 * .29f, .024f);
            if (day < 4) mark.At(-day * .05f, 0, 0).Turned(roll: at.Luck(-7, 7, i)).Plate(chalk, default, .012f, .19f);
            else mark.At(-.075f, 0, .001f).Turned(roll: 62).Plate(chalk, default, .012f, .26f);
        }
    }

    /// <summary>Faces that somebody has looked for.</summary>
    public static void Notices(Site at)
    {
        for (int i = 0; i < 7; i++)
        {
            var one = at.At(at.Luck(-.9f, .9f, i), at.Luck(1.15f, 1.9f, i + 10), .01f + i * .002f).Turned(roll: at.Luck(-9, 9, i + 20));
            one.Plate(Stuffs.Paper, default, .24f, .33f).Plate(Stuffs.Dark, new(0, .04f, .001f), .16f, .18f)
                .Plate(Stuffs.Dark, new(0, -.085f, .001f), .15f, .022f).Plate(Stuffs.Dark, new(.02f, -.12f, .001f), .11f, .01f);
            // a head and shoulders, narrower below and above
            var face = one.At(0, .06f, .002f);
            face.Quad(chalk, new(.026f, 0, 0), new(.017f, .04f, 0), new(-.017f, .04f, 0), new(-.026f, 0, 0))
                .Quad(chalk, new(.012f, -.04f, 0), new(.026f, 0, 0), new(-.026f, 0, 0), new(-.012f, -.04f, 0))
                .Quad(coat, new(.066f, -.1f, 0), new(.03f, -.052f, 0), new(-.03f, -.052f, 0), new(-.066f, -.1f, 0));
        }
    }

    /// <summary>For those who weren't found.</summary>
    public static void Vigil(Site at)
    {
        for (int i = 0; i < 9; i++)
            at.Candle(new(at.Luck(-.7f, .7f, i), 0, at.Luck(.08f, .32f, i + 10)), at.Luck(.05f, .2f, i + 20), at.Luck(i + 30) < .6f, chalk);
        at.At(0, .27f, .05f).Turned(pitch: 12).Plate(Stuffs.Oak, default, .3f, .4f).At(0, 0, .003f).Plate(Stuffs.Paper, default, .23f, .32f).At(0, .02f, .003f)
            .Plate(Stuffs.Dark, default, .13f, .18f);
    }

    /// <summary>Side by side, as if their owner had gone to bed.</summary>
    public static void Shoes(Site at)
    {
        for (int pair = 0; pair < 4; pair++)
            foreach (int side in (int[])[-1, 1])
            {
                var shoe = at.At((pair - 1.5f) * .42f + side * .07f, 0, .17f).Turned(at.Luck(-10, 10, pair * 2 + side));
                shoe.Box(pair % 2 == 0 ? leather : Stuffs.Dark, new(0, .035f, 0), new(.085f, .07f, .25f))
                    .Box(pair % 2 == 0 ? leather : Stuffs.Dark, new(0, .09f, -.07f), new(.08f, .09f, .1f));
            }
    }

    /// <summary>A hose on its wheel, red enough to find the way back by.</summary>
    public static void Hose(Site at)
    {
        at = at.At(0, 1.25f, 0);
        at.Tube(red, new(0, 0, .02f), new(0, 0, .05f), .42f, sides: 20).Tube(rope, new(0, 0, .05f), new(0, 0, .17f), .33f, sides: 20)
            .Tube(red, new(0, 0, .17f), new(0, 0, .2f), .42f, sides: 20).Tube(Stuffs.Steel, new(0, 0, .2f), new(0, 0, .23f), .07f, sides: 10);
        at.Tube(rope, new(.32f, 0, .11f), new(.34f, -1.2f, .12f), .025f, sides: 6);
    }

    /// <summary>Rings for those who go overboard.</summary>
    public static void Ring(Site at)
    {
        const int parts = 16;
        at = at.At(0, .85f, .07f);
        for (int i = 0; i < parts; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / parts);
            var (nextY, nextX) = MathF.SinCos((i + 1.08f) * MathF.Tau / parts);
            at.Tube(i % 4 == 0 ? chalk : red, new(x * .3f, y * .3f, 0), new(nextX * .3f, nextY * .3f, 0), .065f, sides: 8, closed: false);
        }
    }

    /// <summary>Coats on chains below the ceiling, out of reach, as where people change for dirty work.</summary>
    public static Action<Site> Hung(float ceiling) => at =>
    {
        for (int i = 0; i < 3; i++)
        {
            float top = at.Luck(3.2f, MathF.Min(ceiling - .2f, 3.9f), i);
            var one = at.At(at.Luck(-1.3f, 1.3f, i + 5), top, (i - 1) * 1.1f).Turned(at.Luck(0, 360, i + 9));
            one.Rod(Stuffs.Iron, default, new(0, ceiling - top, 0), .02f).Coat(at.Luck(.75f, 1, i + 12));
        }
    };

    /// <summary>A clock with two faces that stopped for good.</summary>
    public static Action<Site> Clock(float ceiling) => at =>
    {
        const float middle = 2.85f, radius = .42f;
        at.Rod(Stuffs.Iron, new(0, middle + radius, 0), new(0, ceiling, 0), .05f).Tube(Stuffs.Iron, new(0, middle, -.1f), new(0, middle, .1f), radius + .04f,
            sides: 24).Tube(Stuffs.Glow(new(.95f, .9f, .7f)), new(0, middle, -.11f), new(0, middle, .11f), radius, sides: 24);
        foreach (int turn in (int[])[0, 180])
        {
            var face = at.At(0, middle, 0).Turned(turn).At(0, 0, .115f);
            for (int hour = 0; hour < 12; hour++) face.Turned(roll: hour * 30).Plate(Stuffs.Dark, new(0, radius * .86f, 0), .025f, .07f);
            face.Turned(roll: 70).Plate(Stuffs.Dark, new(0, .1f, .002f), .035f, .24f).Turned(roll: 100).Plate(Stuffs.Dark, new(0, .15f, .004f), .022f, .34f);
        }
    };

    /// <summary>Leaves of a timetable, a ledger or a diary.</summary>
    public static void Papers(Site at)
    {
        for (int i = 0; i < 9; i++)
            at.At(at.Luck(-1.5f, 1.5f, i), .006f + i * .001f, at.Luck(-1.5f, 1.5f, i + 10)).Turned(at.Luck(0, 360, i + 20))
                .Box(leaf, default, new(.18f, .003f, .26f));
    }

    /// <summary>Hangs down from the spot.</summary>
    public static Site Coat(this Site at, float length)
    {
        at.Tube(coat, new(0, -length, 0), new(0, -.18f, 0), .15f, .13f, 9).Tube(coat, new(0, -.18f, 0), default, .13f, .04f, 9);
        foreach (int side in (int[])[-1, 1]) at.Tube(coat, new(side * .17f, -.74f, 0), new(side * .1f, -.14f, 0), .05f, .06f, 7);
        return at;
    }
}
