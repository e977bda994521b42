namespace HollowHunt;

/// <summary>A hall of looms under a gallery, dye works and boilers beside it, and a loft where cloth hangs to dry.</summary>
public static class WeavingMill
{
    const float Storey = 4.8f, Eaves = 9;

    static readonly Material
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.48f, .27f, .2f), Wear = .7f },
        limed = new() { Surface = SurfaceKind.Bricks, Color = new(.66f, .57f, .42f), SecondColor = new(.5f, .47f, .4f), Wear = .8f },
        floor = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .32f, .2f), Size = 1.3f, Wear = .8f },
        roof = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .25f, .2f), Size = 1.6f },
        setts = new()
        {
            Surface = SurfaceKind.Bricks, Size = 1.2f, Color = new(.2f, .19f, .18f), SecondColor = new(.07f, .07f, .07f), Wear = .8f, Shine = .15f
        },
        flags = new() { Surface = SurfaceKind.Tiles, Size = 2.5f, Color = new(.27f, .23f, .18f), SecondColor = new(.08f, .07f, .06f), Wear = .8f, Shine = .1f },
        indigo = new() { Surface = SurfaceKind.Plain, Color = new(.05f, .08f, .34f), Shine = .8f },
        madder = new() { Surface = SurfaceKind.Plain, Color = new(.36f, .12f, .04f), Shine = .8f },
        spilt = new() { Surface = SurfaceKind.Plain, Color = new(.3f, .02f, .015f), Shine = .6f };

    public static readonly Map Map = new("Idle Hands")
    {
        Description = "The last shift ended in 1931. The looms have got a good deal done since.",
        Air = () => new()
        {
            SkyTop = new(.06f, .07f, .12f), SkyHorizon = new(.2f, .17f, .17f), Stars = .4f, Clouds = .6f, FogColor = new(.11f, .12f, .14f), FogDensity = .015f,
            AmbientAbove = new(.3f, .33f, .4f), AmbientAround = new(.26f, .28f, .34f), AmbientBelow = new(.2f, .2f, .21f),
        },
        Moon = new(36, 165), Moonlight = .6f,
        Unrest = .7f, Bed = Beds.Looms, Strays = [Strays.Creak], Echo = .28f, EchoSeconds = 2, Roof = Eaves - .1f,
        Backdrop = (new(-26, 6.5f, 22), new(-9.1f, 2.3f, 12.2f)),
        Card = (new(-36, 1.6f, -18), new(-29.3f, 5.1f, .5f)),
        Shape = Build,
    };

    static readonly Room
        hall = new()
        {
            Floor = floor, Walls = limed, Ceiling = roof, Height = Eaves, Underfoot = Ground.Wood, Outside = bricks,
            Left = Traces.Of(.45f, Traces.Coats, Traces.Shoes)
        },
        // the floor above is the ceiling
        low = new()
        {
            Floor = floor, Walls = limed, Height = Storey - .25f, Underfoot = Ground.Wood, Outside = bricks,
            Left = Traces.Of(.45f, Traces.Coats, Traces.Shoes, Traces.Notices)
        },
        stone = low with { Floor = flags, Underfoot = Ground.Concrete },
        dyeing = new() { Floor = spilt, Walls = limed, Ceiling = roof, Level = -1.2f, Height = 6.4f, Underfoot = Ground.Water },
        boilers = new() { Floor = setts, Walls = bricks, Ceiling = roof, Height = 5.2f, Underfoot = Ground.Concrete },
        loft = new()
        {
            Floor = floor, Walls = limed, Ceiling = roof,
            Height = Eaves - Storey, Underfoot = Ground.Wood, Outside = bricks, Left = Traces.Of(.6f, Traces.Coats, Traces.Shoes, Traces.Days, Traces.Vigil),
            Amid = Traces.Of(.5f, Traces.Hung(4.2f), Traces.Hung(4.2f), Traces.Papers)
        },
        yard = new() { Floor = setts, Walls = bricks, Height = 3.4f, Underfoot = Ground.Concrete };

    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.3f, 0, 2.15f) { Leaf = Stuffs.Oak }, ['D'] = new(2.6f, 0, 2.6f), ['P'] = new(2.6f, 0, Storey + 2.6f), ['w'] = new(1.8f, 1, 2.9f, 3),
        ['W'] = new(2.2f, 1.3f, 8, 4), ['V'] = new(2.2f, 1.3f, 8, 4),
    };

    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.Put(new("PlayerStart")),
        ['*'] = at => at.HangingLamp(2.7f, 1.6f, Lamps.Warm, 8, 11, at.Luck() < .3f), ['H'] = at => at.HangingLamp(3.2f, 1.3f, Lamps.Warm, 16, 14),
        ['G'] = at => at.HangingLamp(3.4f, 1.6f, new(1, .93f, .75f), 8, 10, at.Luck() < .4f), ['L'] = at => at.Lantern(Lamps.Sodium, 9, 15),
        ['l'] = at => at.North().Loom(4.1f), ['i'] = at => at.Tube(Stuffs.Iron, default, new(0, Storey - .2f, 0), .13f, .11f, 12).Tube(Stuffs.Iron, new(0,
            Storey - .7f, 0), new(0, Storey - .2f, 0), .11f, .4f, 12).Solid(new(0, 2, 0), new(.26f, 4, .26f), Ground.Metal),
        ['V'] = at => at.Vat(at.Luck() < .5f ? indigo : madder), ['F'] = at => at.Furnace(1.88f, 5.2f), ['p'] = at => at.Crates(),
        ['B'] = at => at.Bales(), ['f'] = at => at.Dummies(new(4, 0, -14)), ['g'] = at => at.North().Hands(), ['W'] = at => at.North().Turned(18).Wagon(),
        ['c'] = at => at.Carder(), ['s'] = at => at.North().Sheets(2.5f), ['Q'] = at => at.Chimney(bricks),
        ['k'] = at => at.Crates(4), ['h'] = at => at.Shelf(1.88f), ['r'] = at => at.Wardrobe(Stuffs.Oak, 1.88f), ['t'] = at => at.Desk(1.88f),
        ['b'] = at => at.Books(1.88f), ['a'] = at => at.BareTree(7), ['w'] = at => at.At(0, 0, -1.2f).Drum(Stuffs.Rust),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    static readonly FloorPlan ground = new("""
        +--+--+--+--+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+ww+--+ww+--+ww+--+
        |y  y  y  y Vg  g* g  g  g  g  g* g  g  g  g  g |d  dV d  dV d  d1|
        +           +                                   +                 +
        |y  y  y  yBVg  g  gl gl gl gl gl gl gl gl g  g*|d  dG d  d  d  dV|
        +           +                                   +                 +
        |y  yQ y  y Vg  g  gl gl gl gl gl gl gl gl g  g Dd< d  dV dG d  d |
        +           +                                   +                 +
        |y  y  y  y Dg  gi gH g  gi gH g  gi g  gH gi g |d  dV d  d  d  dV|
        +           +                                   +                 +
        |y  y  yL y Vg^ gi g  g  gi g  g  gi g  g  gi gH|d  d  dG d  dv d |
        +           +                                   +--+--+--+--+DD+--+
        |yk y  y  y Vg^ g  gl gl gl gl gl gl gl gl g  g |bp b  b  b  b  b |
        +           +                                   +                 +
        |y  y  ya y dg  g  gl gl gl gl gl gl gl gl g  g Db  bF b  bF b  b*|
        +           +                                   +                 +
        |y  yW y  y Vg  g  g* g  g  g  g  g  g* g  g  g2|br b  b  b  b4 bk|
        +           +--+--+PP+--+--+--+--+PP+--+--+PP+--+--+dd+--+--+dd+--+
        |y  y  y  y ws  sB s  s  s  sB|Ew E  Ek|cr c  c  c  c  c |ot o  or|
        +           +                 +        +                 +        +
        |yw y  yL y wsB s  sB s  sB s |E  E^ E Dc  cc c  cc c  c*do  o^ o w
        +           +                 +        +                 +        +
        |y  y  y  y Ds  s  s* s  s* s DE  E^ E |cc c  c* c  ck c |o  o^ o w
        +           +                 +        +                 +        +
        |yr y@ y  y ws  sB s  sB s  sB|E  E  E dc  cc c  cc c  c do  o* o |
        +           +                 +        +                 +        +
        |y  y  y  y wsB s  s  s  sB s |Er E  E*|cr c  ch c  c  ck|o3 ob or|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+ww+--+ww+--+ww+--+ww+--+
        """)
    {
        Storey = Storey, Frames = Stuffs.Oak, Steps = floor, Openings = openings, Things = things,
        Rooms = new() { ['g'] = hall, ['s'] = low, ['E'] = stone, ['c'] = low, ['o'] = low, ['d'] = dyeing, ['b'] = boilers, ['y'] = yard },
    };

    static readonly FloorPlan upstairs = new("""

                     v  v  v  v  v* v  v  v  v  v  v  vk
                       +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
                     v r                             rv
                       +                             +
                     v r                             rv
                       +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
                     v  v  v  v  v  v  v* v  v  v  v  v
                       +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
                                                     rv
                                                     +
                                                     rv
                    +rr+                             +
                     v r                             rv
                       +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
                     v  v  v  v  v  v  v  v  v  v  v  v*
                    +--+--+DD+--+--+--+--+DD+--+--+DD+--+--+--+--+--+--+--+
                    |l  l  l* l  ls l  l  l  l  lf l  lf l |m  mB m  m  mr|
                    +                    +  +              +        +  +  +
                    wl  ls l  ls l  ls l rx rl  l  lf l  l Dm  m  m rx rm w
                    +                    +  +              +        +  +  +
                    |l  l  ls l  l  lg l rx rl  lf l  lf l |m  m  mBrx rm |
                    +                    +rr+              +        +rr+  +
                    wl  ls l  ls l  lg l  l  l  l* lf l  l |m  m* m  m  m w
                    +                                      +              +
                    |lk ls l  l  l  l* l  lg l  lg l  l  lkdm  mB m  m  mB|
                    +--+ww+--+--+ww+--+--+ww+--+--+ww+--+--+--+ww+--+ww+--+
        """)
    {
        Frames = Stuffs.Oak, Openings = openings, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Iron, 4) },
        Rooms = new() { ['v'] = hall with { Ceiling = null, Height = 3 }, ['l'] = loft, ['m'] = loft, ['x'] = loft with { Floor = null } },
    };

    static void Build(Site site)
    {
        ground.Build(site);
        upstairs.Build(site.At(0, Storey, 0));
        foreach (float z in (float[])[20, 16, 4, 0]) site.At(-4, 0, z).Shaft(36, 4.1f);
    }
}
