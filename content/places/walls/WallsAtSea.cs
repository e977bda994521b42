namespace HollowHunt;

/// <summary>What the sea, and those who lived by it, have left at the ledges of a rock and on the house above them.</summary>
public static class CoastWalls
{
    static readonly Material
        kerb = new() { Surface = SurfaceKind.Concrete, Color = new(.4f, .34f, .31f), Size = .7f, Wear = 1 },
        weed = new() { Surface = SurfaceKind.Cloth, Color = new(.17f, .13f, .05f), Shine = .9f, Size = 2 },
        wet = new() { Surface = SurfaceKind.Cloth, Color = new(.26f, .17f, .06f), Shine = .9f, Size = 2 },
        shell = new() { Surface = SurfaceKind.Sand, Color = new(.62f, .55f, .48f) },
        rust = new() { Surface = SurfaceKind.Rust, Color = new(.3f, .16f, .1f) },
        rope = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .27f) },
        cork = new() { Surface = SurfaceKind.Cloth, Color = new(.72f, .64f, .54f) }, red = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .09f, .06f) },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f };

    static readonly Action<Site>[] kinds = [Weed, Weed, Weed, Limpets, Ring, Cleft, Tide];

    /// <summary>A ledge as high as this, with its rock right behind the spot: hewn stones along its edge, and what hangs below them.</summary>
    public static Action<Site> Ledge(float high) => at =>
    {
        for (int i = 0; i < 3; i++)
        {
            float stands = at.Luck(.02f, .1f, i);
            at.Box(kerb, new(i * 1.333f - 1.333f, high - .07f, stands / 2 - .28f), new(1.31f, at.Luck(.17f, .22f, i + 5), .5f + stands));
        }
        kinds[(int)(at.Luck(71) * kinds.Length)](at);
        if (at.Luck(72) < .4f) Weed(at.At(at.Luck(-1, 1, 73), 0, 0));
    };

    /// <summary>Bladders and straps, in bunches, as long as the tide leaves them.</summary>
    static void Weed(Site at)
    {
        for (int i = 0; i < 18; i++)
        {
            float x = at.Luck(-.9f, .9f, i) * at.Luck(i + 30), top = 1.2f - MathF.Abs(x) * .5f - at.Luck(0, .35f, i + 60);
            float end = top - at.Luck(.35f, .95f, i + 90), wide = at.Luck(.025f, .06f, i + 120), leans = at.Luck(-.12f, .12f, i + 150);
            Vector3 root = new(x, top, .02f), bend = new(x + leans * .3f, (top + end) / 2, .1f), tip = new(x + leans, MathF.Max(end, .03f), .06f);
            at.Blade(i % 3 == 0 ? wet : weed, root, bend, tip, wide);
        }
    }

    static void Limpets(Site at)
    {
        for (int i = 0; i < 20; i++)
        {
            Vector3 here = new(at.Luck(-1, 1, i) * at.Luck(i + 90), at.Luck(.1f, 1.1f, i + 30), -.02f);
            float wide = at.Luck(.025f, .065f, i + 60);
            at.Tube(shell, here, here + new Vector3(0, 0, wide + .03f), wide, wide * .25f, 5, false);
        }
    }

    /// <summary>A ship was moored here. The rope is cut.</summary>
    static void Ring(Site at)
    {
        at = at.At(at.Luck(-.8f, .8f, 3), .95f, .04f);
        at.Box(rust, default, new(.16f, .16f, .06f));
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var (sinNext, cosNext) = MathF.SinCos((i + 1) * MathF.Tau / 8);
            at.Rod(rust, new(sin * .15f, cos * .15f - .14f, .06f), new(sinNext * .15f, cosNext * .15f - .14f, .06f), .035f);
        }
        at.Rod(rope, new(.02f, -.27f, .07f), new(.1f, -.8f, .08f), .045f).Rod(rope, new(.1f, -.8f, .08f), new(.5f, -.9f, .3f), .045f);
    }

    /// <summary>A ship's lamp in a cleft, lit by somebody who went on.</summary>
    static void Cleft(Site at)
    {
        at = at.At(at.Luck(-.7f, .7f, 3), 0, 0);
        at.Box(kerb, new(0, .34f, .1f), new(.5f, .1f, .3f)).Tube(brass, new(0, .39f, .13f), new(0, .44f, .13f), .1f, sides: 8)
            .Tube(Stuffs.Glow(Lamps.Flame * 4), new(0, .44f, .13f), new(0, .62f, .13f), .06f, sides: 7)
            .Tube(brass, new(0, .62f, .13f), new(0, .71f, .13f), .1f, .03f, 8);
        at.At(0, .6f, .3f).Glimmer(Lamps.Flame, 1.2f, 2.4f);
    }

    /// <summary>How high the sea stood, by year. The last mark is above your head.</summary>
    static void Tide(Site at)
    {
        at.Box(red, new(0, .7f, .03f), new(.24f, 1.4f, .05f));
        for (int i = 0; i < 7; i++) at.Plate(cork, new(i % 2 * .03f, .12f + i * .19f, .058f), i % 2 == 0 ? .2f : .12f, .03f);
    }

    /// <summary>On the house: one lifebelt for each ship, nets, and oars that nobody needs any more.</summary>
    public static readonly Action<Site> House = Traces.Of(.85f, Belts, Nets, Belts, Oars);

    static void Belts(Site at)
    {
        for (int belt = 0; belt < 3; belt++)
        {
            var one = at.At(belt * .95f - .95f, 1.62f + at.Luck(-.12f, .12f, belt), .07f).Turned(roll: at.Luck(0, 90, belt + 4));
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                var (sinNext, cosNext) = MathF.SinCos((i + 1) * MathF.Tau / 12);
                one.Tube(i % 3 == 0 ? red : cork, new Vector3(sin, cos, 0) * .3f, new Vector3(sinNext, cosNext, 0) * .3f, .065f, sides: 6, closed: false);
            }
        }
    }

    static void Nets(Site at)
    {
        at.Rod(rope, new(-1.5f, 2.3f, .05f), new(1.5f, 2.2f, .05f), .04f);
        for (int i = 0; i < 11; i++)
        {
            float x = i * .28f - 1.4f, low = .8f + .5f * MathF.Abs(MathF.Sin(i * .7f));
            at.Rod(rope, new(x, 2.28f, .05f), new(x + .4f, low, .09f), .014f).Rod(rope, new(x, 2.28f, .05f), new(x - .4f, low, .09f), .014f);
            if (i % 3 == 1) at.Ball(i % 2 == 0 ? red : cork, new(x, low + .2f, .13f), new(.2f), 8);
        }
    }

    static void Oars(Site at)
    {
        for (int i = 0; i < 4; i++)
            at.At(i * .4f - .6f, 0, .3f).Turned(at.Luck(-6, 6, i), -6, at.Luck(-5, 5, i + 4)).Rod(WreckersCoast.Salted, default, new(0, 2.3f, 0), .045f)
                .Box(i == 1 ? red : WreckersCoast.Salted, new(0, 2.25f, 0), new(.15f, .6f, .03f));
    }
}
