namespace HollowHunt;

/// <summary>Houses with a light in the window, a church on its hill, and a frozen stream that runs under the bridges.</summary>
public static class Village
{
    const float Hill = 1.6f, Stream = -2.3f, Nave = 6.5f;

    static readonly Material
        snow = new() { Surface = SurfaceKind.Snow, Color = new(.68f, .72f, .78f) },
        ice = new() { Surface = SurfaceKind.Plaster, Color = new(.2f, .32f, .4f), SecondColor = new(.62f, .68f, .76f), Size = 2.5f, Shine = 1, Wear = .75f },
        timber = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .18f, .12f), Wear = .7f },
        stone = new() { Surface = SurfaceKind.Bricks, Size = .5f, Color = new(.5f, .5f, .48f), SecondColor = new(.36f, .36f, .35f), Wear = .7f },
        rock = new() { Surface = SurfaceKind.Concrete, Color = new(.42f, .42f, .42f), Wear = .8f },
        lime = new() { Surface = SurfaceKind.Plaster, Color = new(.66f, .6f, .48f), SecondColor = new(.52f, .46f, .36f), Wear = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .22f) },
        quilt = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .13f, .11f) },
        painted = new() { Surface = SurfaceKind.Wood, Color = new(.62f, .6f, .52f), Wear = .6f },
        candles = Stuffs.Glow(new(1.5f, .72f, .25f)),
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.1f, .17f, .13f), Size = 1.5f };

    public static readonly Map Map = new("Candle Night")
    {
        Description = "One light in every window, so that it counts you among the living.",
        Air = () => new()
        {
            SkyTop = new(.04f, .06f, .11f), SkyHorizon = new(.12f, .16f, .22f), Stars = .3f,
            Clouds = .75f, FogColor = new(.11f, .145f, .195f), FogDensity = .022f, AmbientAbove = new(.16f, .2f, .27f), AmbientAround = new(.13f, .16f, .21f),
            AmbientBelow = new(.11f, .13f, .16f), EyeRange = .6f,
        },
        Moon = new(40, 215), Moonlight = .13f,
        Bed = Beds.Snowfall, Echo = .03f, EchoSeconds = .5f, Roof = 9.5f,
        Unrest = .72f, UnrestAlone = 1.2f,
        Backdrop = (new(3.5f, 1.9f, -12.5f), new(1.3f, 3.5f, 8.4f)),
        Card = (new(-38, 1.6f, 26), new(-18, 2.3f, 26)),
        Shape = Build,
    };

    static readonly Room
        open = new() { Floor = snow, Walls = rock, Height = 3, Underfoot = Ground.Snow },
        house = new()
        {
            Floor = boards, Walls = lime, Ceiling = boards, Wainscot = boards, Skirting = Stuffs.Oak, WainscotHeight = .9f, Height = 2.7f,
            Underfoot = Ground.Wood, Outside = timber,
            Windows = candles, Left = Traces.Of(.75f, Traces.Coats, Traces.Shoes, Houses.Portraits, Houses.Portraits)
        },
        empty = house with { Windows = null },
        church = new()
        {
            Floor = rock, Walls = lime, Ceiling = boards, Level = Hill, Height = Nave, Underfoot = Ground.Concrete, Outside = stone, Windows = candles
        };

    static readonly FloorPlan plan = new("""
        +ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+
        fsf s  s  s  s  s  s  s  s  u  u  u  u  u  u  u  u  u  s  s  s  s  s  s  sf s f
        +                                +--+--+--+                                   +
        fs  s  s  s  s  s  s  sf s  uG u dK1 KA K Wu  u  uG u  s  s  s  s  s  s  s  s2f
        +     +--+--+--+                 +        +                 +--+--+--+        +
        fs3 s wA  AR Ahds  s  s  s> u  u WKp K  KpWu  uG u  u  s  s dD  DR Dt|s  s  s f
        +     +        +                 +        +                 +        +        +
        fs  s |Ab A* A wsk s  s  s  u  uGWKp KC K du  u  u  u  s< s |Db D* D ws  s  s f
        +     +--+dd+ww+                 +        +                 +--+dd+ww+        +
        fs  s  s  s  s gs  s  s  sf uG u WKp K  KpWu  uG u  u  s  s  s  s  s  s  s  s f
        +              +                 +--+DD+--+                                   +
        fsf s  s  sL s  s  s  sf s  u  uG u |TY|u  u  u  uG u  s  s  sL s  s  s  s  s4f
        +     +gg+  +gg+                    +DD+                    +gg+gg+--+--+--+  +
        fs  s  s  s  s  s  s  s  s  u  uL u  u  u  uL u  u  u  sf s  s  s wE  ER Eh|s f
        +              +--+--+--+                                         +        +  +
        fs  s  s  s  s dB  BR Bt|s  s  s  s  s^ s  s  s  s  sf s  s  s  s dEb E  E ws f
        +              +        +                                         +--+dd+ww+  +
        fs  sf s  s  s |Bb B* B ws  sk s  s  s  s  s  s  s  s  s  s  sS s  s  s  s  s f
        +              +--+dd+ww+                             +gg+gg+                 +
        fsf s  s  s  sS s  s  s  sL s  sV s  s  sn s  s  sL s  s  s  s  sw sf s  s  sff
        +                       +                             +--+--+--+              +
        fs  s  s  s  s  s  sa s gs  s  sS s5 sX s  sV s  s  s wF  FR Ftds  s  s  s  s f
        +  +--+--+--+           +                             +        +              +
        fs wC  CR Chds  s  s  s gs  s  sV s  s  s  sV s  s  s dFb F* F ws  s  s  s  s f
        +  +        +           +                             +--+ww+ww+  +--+--+--+  +
        fs |Cb C  C ws  s  sw s  s  so s  s  sT s  s  sL s  sa s  s  s  s wG  GR Gh|s f
        +  +--+dd+ww+                                      +              +        +  +
        fs  s  s  s  s  s  s  s  s  s  s  s  sf s  s  s  s gs  s  sf s  s dGb G* G ws f
        +                                            +gg+gg+              +--+dd+ww+  +
        fsf s  s  s  s  s  sL s  s  s  sa s  s  s  s  s  s  s  s  sL s  sf s  s  s  s f
        +  +gg+                                                                       +
        |r  r  r  r  r^ r  r  r  r  r  r  r  r  r  r^ r  r  r  r  r  r  r  r  r^ r  r |
        +                                                                             +
        |r  r  rv r  r  r  r  r  r  r  rv r  r  rS r  r  r  r  r  r  rv r  r  r  rv r |
        +                          +                                +                 +
        fsf s  s  s  s  s  s  s  sLgs  s  s  s  s  s  s  s  sL s  s  s  s  s  s  s  sff
        +        +--+--+--+        +                 +--+--+--+     +                 +
        fs  s  s wH  HR Htds  s  s gs  s  sh s@ s  sLwJ  JR Jtds  s gs  s  s  s  s  s f
        +        +        +        +  +--+--+--+  +  +        +     +  +--+--+--+     +
        fs  s  s |Hb H* H ws  s  sS s dI  IR Ih|s gs |Jb J  J ws  s  s wM  MR Mhds  s f
        +        +--+dd+ww+           +        +  +  +--+dd+ww+        +        +     +
        fs  sf s  s  s  s  s  s  s  s |Ib I* I ws  sf s  s  s  s  sf s dMb M* M ws  s f
        +                             +--+dd+ww+                       +--+ww+ww+     +
        fs  s  s  s  s  s  s  s  sf s  s  s  s  sf s  s  s  s  s  s  s  s  s  s  s  sff
        +ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+
        """)
    {
        Frames = painted, Steps = snow,
        Rooms = new("ABCDEFGHIJM".ToDictionary(letter => letter, _ => house))
        {
            ['C'] = empty, ['E'] = empty, ['J'] = empty,
            ['s'] = open, ['u'] = open with { Level = Hill }, ['r'] = open with { Floor = ice, Level = Stream, Height = 4.4f, Underfoot = Ground.Tiles },
            ['K'] = church, ['T'] = church with { Height = 3.4f },
        },
        Openings = new()
        {
            ['d'] = new(1.2f, 0, 2.1f) { Leaf = Stuffs.Oak }, ['D'] = new(2, 0, 2.7f), ['w'] = new(1.3f, .95f, 2.05f, 2), ['W'] = new(1, 2, 5.4f, 2)
        },
        Borders = new() { ['g'] = at => at.Fence(timber, snow, 4), ['f'] = at => at.StoneWall(rock, snow, 4) },
        Things = new()
        {
            ['@'] = at => at.Put(new("PlayerStart")),
            ['R'] = at => at.At(0, 0, 2).CornerBoards(painted, 12, 8, 3).At(0, 2.95f, 0).Gable(snow, timber, 12, 8, 3.2f).At(3.5f, 0, 1.5f)
                .ChimneyStack(rock, 3.6f),
            ['*'] = at => at.Rug(quilt).HangingLamp(1.95f, .7f, Lamps.Flame, 7, 14), ['b'] = at => at.Bed(quilt, 1.9f),
            ['h'] = at => at.Wardrobe(Stuffs.Oak, 1.88f), ['t'] = at => at.Desk(1.88f, false),
            ['A'] = at => at.Altar(quilt, 1.88f), ['p'] = at => at.North().Congregation(Stuffs.Oak),
            ['C'] = at => at.HangingLamp(3.6f, 2.8f, Lamps.Flame, 12, 17), ['Y'] = at => at.Tower(stone, snow, 4, 3.6f, 11),
            ['V'] = at => at.North().Turned(at.Origin.X < -2 ? 90 : 270).Booth(timber, snow), ['T'] = at => at.North().Turned(8).Feast(Fairground.Cream, snow),
            ['L'] = at => at.Lantern(Lamps.Flame, 8, 13, at.Luck() < .2f), ['S'] = at => at.Snowman(snow), ['G'] = Grave,
            ['f'] = at => at.Fir(needles, at.Luck(6, 10), snow), ['a'] = at => at.BareTree(8), ['X'] = CandleTree, ['o'] = Well,
            ['k'] = at => at.Woodpile(1.6f), ['w'] = at => at.Crates(), ['n'] = at => at.Bench(Stuffs.Oak),
            ['5'] = at => at.North().Spot("Bell"),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
    };

    static void Build(Site site)
    {
        plan.Build(site);
        site.At(-2, Hill + Nave + .25f, 32).Turned(90).Gable(snow, stone, 16, 12, 5);
        foreach (float x in (float[])[-22, 22]) Bridge(site.At(x, 0, -20));
        Woods(site);
        site.Put(new("Snow")
        {
            Angles = new(90, 0, 0), Parts = [new Snowfall(), new Particles
            {
                Material = new(Shader.LitTransparent), Area = new(26, 26, 7), Rate = 130, Life = 6, Speed = .9f, Angle = 20, Whirl = .25f, Size = .04f,
                EndSize = .04f, Color = new(.9f, .94f, 1, .85f), EndColor = new(.9f, .94f, 1, .6f), StartsFull = true
            }]
        });
    }

    static void Grave(Site at)
    {
        at = at.Turned(at.Luck(-8, 8), 0, at.Luck(-7, 7, 1));
        at.Box(rock, new(0, .5f, 0), new(.7f, 1, .16f)).Tube(rock, new(0, 1, -.08f), new(0, 1, .08f), .35f, sides: 16)
            .Box(snow, new(0, .06f, .9f), new(.9f, .2f, 1.8f)).Solid(new(0, .6f, 0), new(.7f, 1.2f, .2f));
    }

    /// <summary>Stands in the square with a light for everyone who lives here.</summary>
    static void CandleTree(Site at)
    {
        const float height = 11;
        at.Fir(needles, height, snow, onBough: bough =>
        {
            if (bough.Luck() < .8f)
                bough.Tube(Stuffs.Paper, default, new(0, .14f, 0), .025f, sides: 5)
                    .Ball(Stuffs.Glow(Lamps.Flame * 5), new(0, .2f, 0), new(.09f, .13f, .09f), 6);
        });
        foreach (int side in (int[])[-1, 1]) at.At(side * 3.2f, 4.5f, -2.5f).Turned(pitch: 70).Lit(Lamps.Flame, 22, 17, 150, 60);
    }

    static void Well(Site at)
    {
        for (int i = 0; i < 10; i++) at.Turned(i * 36).Block(rock, new(0, .45f, .95f), new(.64f, .9f, .26f));
        at.Tube(Stuffs.Dark, new(0, .3f, 0), new(0, .32f, 0), .9f);
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(x * 1.05f, 1.2f, 0), new(.12f, 2.4f, .12f));
        at.Tube(Stuffs.Oak, new(-1.1f, 1.9f, 0), new(1.1f, 1.9f, 0), .08f).At(0, 2.3f, 0).Gable(snow, timber, 2.3f, 1.7f, .7f, .2f);
    }

    static void Bridge(Site at)
    {
        at.Block(rock, new(0, -.13f, 0), new(3.2f, .26f, 8.4f), Ground.Snow).Box(snow, new(0, .01f, 0), new(2.7f, .04f, 8.4f));
        foreach (int side in (int[])[-1, 1])
            at.Block(rock, new(side * 1.5f, .35f, 0), new(.3f, .9f, 8.6f)).Box(snow, new(side * 1.5f, .83f, 0), new(.4f, .1f, 8.7f));
    }

    /// <summary>Nobody gets there; it only must not look like the end of the world.</summary>
    static void Woods(Site site)
    {
        const float wide = 52, deep = 44, far = 60;
        foreach (int side in (int[])[-1, 1])
        {
            site.Box(snow, new(0, -.1f, side * (deep + far / 2)), new((wide + far) * 2, .2f, far))
                .Box(snow, new(side * (wide + far / 2), -.1f, 0), new(far, .2f, deep * 2));
            for (int i = 0; i < 26; i++)
            {
                var along = site.At((i - 12.5f) * 4.4f, 0, side * (deep + 3 + i * 7 % 5 * 2.2f));
                along.Fir(needles, along.Luck(7, 13), snow, far: true);
                var across = site.At(side * (wide + 3 + i * 7 % 5 * 2.2f), 0, (i - 12.5f) * 3.6f);
                across.Fir(needles, across.Luck(7, 13), snow, far: true);
            }
        }
    }
}
