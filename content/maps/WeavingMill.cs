/*
 * Draws one map in text: materials make up room styles, and letters in two floor plans pick rooms,
 * openings and things. Static fields are filled from top to bottom, so whatever a plan takes has
 * to stand above it. Map hands out Build, which raises ground and then upstairs on one origin and
 * adds what no cell can hold: shafts, bales, lights and threads. The coordinates in Build and
 * Store follow the drawings, so a wall or door moved there must be moved here too.
 */
namespace HollowHunt;

/// <summary>A hall of looms under a gallery, dye works and boilers beside it, and a loft where cloth hangs to dry.</summary>
public static class WeavingMill
{
    /// <summary>
    /// Other heights are reckoned from these two: low rooms get 4.8 - .25 = 4.55, the loft 9 - 4.8
    /// - 1.2 = 3, and the map's Roof lies at 8.9.
    /// </summary>
    const float Storey = 4.8f, Eaves = 9;

    /// <summary>
    /// Must stay above the rooms, which take these references while the type is set up; a material
    /// declared further down would still be null. One instance serves several rooms, so a new
    /// colour for slate shows on hall, dyeing and loft alike.
    /// </summary>
    static readonly Material
        boarded = new() { Surface = SurfaceKind.Planks, Color = new(.62f, .54f, .36f), SecondColor = new(.34f, .25f, .17f), Size = 1.2f, Shine = .35f,
            Wear = .9f },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.48f, .27f, .2f), Wear = .7f },
        limed = new() { Surface = SurfaceKind.Bricks, Color = new(.66f, .57f, .42f), SecondColor = new(.5f, .47f, .4f), Wear = .8f },
        floor = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .32f, .2f), Size = 1.3f, Wear = .8f },
        roof = new() { Surface = SurfaceKind.Planks, Color = new(.43f, .35f, .27f), Size = 1.6f },
        setts = new()
        {
            Surface = SurfaceKind.Bricks, Size = 1.2f, Color = new(.2f, .19f, .18f), SecondColor = new(.07f, .07f, .07f), Wear = .8f, Shine = .15f
        },
        flags = new() { Surface = SurfaceKind.Tiles, Size = 2.5f, Color = new(.34f, .24f, .15f), SecondColor = new(.08f, .07f, .06f), Wear = .8f, Shine = .1f },
        indigo = new() { Surface = SurfaceKind.Plain, Color = new(.05f, .08f, .34f), Shine = .8f },
        madder = new() { Surface = SurfaceKind.Plain, Color = new(.36f, .12f, .04f), Shine = .8f },
        scarlet = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .06f, .04f), Size = 1.5f },
        saffron = new() { Surface = SurfaceKind.Cloth, Color = new(.6f, .36f, .06f), Size = 1.5f },
        ultramarine = new() { Surface = SurfaceKind.Cloth, Color = new(.07f, .1f, .4f), Size = 1.5f },
        glazed = new() { Surface = SurfaceKind.Tiles, Color = new(.66f, .63f, .55f), SecondColor = new(.2f, .12f, .1f), Shine = .6f, Wear = .8f },
        dyed = new() { Surface = SurfaceKind.Tiles, Color = new(.5f, .2f, .16f), SecondColor = new(.24f, .1f, .3f), Size = .8f, Shine = .7f, Wear = .9f },
        wet = new() { Surface = SurfaceKind.Tiles, Size = 1.6f, Color = new(.27f, .13f, .11f), SecondColor = new(.06f, .04f, .04f), Wear = .8f, Shine = .95f },
        black = new() { Surface = SurfaceKind.Plates, Color = new(.2f, .16f, .14f), SecondColor = new(.2f, .09f, .05f), Metal = .1f, Shine = .4f,
            Wear = .8f },
        // the mill's own, for those who count what it earns
        hessian = new() { Surface = SurfaceKind.Cloth, Size = 3, Color = new(.5f, .37f, .21f), SecondColor = new(.25f, .17f, .1f), Wear = .8f },
        white = new() { Surface = SurfaceKind.Plaster, Color = new(.6f, .56f, .48f), Wear = .7f },
        slate = new() { Surface = SurfaceKind.Tiles, Size = .8f, Color = new(.19f, .2f, .23f), SecondColor = new(.06f, .06f, .07f), Wear = .6f },
        ochre = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .34f, .16f), Wear = .7f },
        tarred = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .3f, .2f), Size = 1.4f, Wear = .6f },
        gloss = new() { Surface = SurfaceKind.Planks, Color = new(.1f, .24f, .22f), SecondColor = new(.2f, .14f, .1f), Size = .8f, Shine = .4f, Wear = .7f },
        soot = new() { Surface = SurfaceKind.Plaster, Color = new(.13f, .1f, .1f), SecondColor = new(.4f, .2f, .15f), Size = 2, Wear = .8f },
        dusk = Stuffs.Glow(new(.34f, .27f, .33f));

    /// <summary>
    /// Filled before the plans below, which are still null at this moment. So Storeys is a lambda
    /// and Shape a method: both read ground and upstairs only when they are called.
    /// </summary>
    public static readonly Map Map = new("Idle Hands")
    {
        Title = "Piecework",
        Description = "The last shift ended in 1931. The looms have got a good deal done since.",
        Air = () => new()
        {
            SkyTop = new(.06f, .07f, .12f), SkyHorizon = new(.2f, .17f, .17f), Stars = .4f, Clouds = .6f, FogColor = new(.11f, .12f, .14f), FogDensity = .015f,
            AmbientAbove = new(.36f, .38f, .45f), AmbientAround = new(.34f, .34f, .4f), AmbientBelow = new(.29f, .26f, .25f),
        },
        Moon = new(36, 165), Moonlight = .6f,
        Unrest = .64f, Bed = Beds.Looms, Strays = [Strays.Creak], Echo = .28f, EchoSeconds = 2, Roof = Eaves - .1f,
        Backdrop = (new(-26, 6.5f, 22), new(-9.1f, 2.3f, 12.2f)),
        Card = (new(-37.5f, 1.6f, 3), new(-35.6f, 2.4f, 21)),
        Shape = Build, Storeys = static () => [("Ground floor", 0, ground), ("First floor", Storey, upstairs)],
    };

    /// <summary>
    /// The order counts: stone, carding, store and office copy low, so low comes first, and a
    /// change to it reaches each of them that doesn't set the same member itself. hall goes up
    /// through both storeys and brings its own roof. dyeing is sunk by 1.2, a level Build reads
    /// again for the baskets there.
    /// </summary>
    static readonly Room
        hall = new()
        {
            Floor = floor, Walls = boarded, Ceiling = roof, Height = Eaves, Underfoot = Ground.Wood, Outside = bricks, Joinery = new(Stuffs.Oak) { Apart = 0 },
            Wainscot = gloss, WainscotHeight = 2, Over = new(RoofForm.Slope, 2.6f, Bays: 4) { Towards = 0, Panes = dusk, Cover = slate, Eaves = .1f },
            Bare = Traces.Or(MillWalls.Bare, .6f, Overtime.Hanging, Overtime.Hanging, Overtime.Rules), Nook = MillWalls.Nook,
            Left = Traces.Or(MillWalls.Bare, .7f, Overtime.Hanging, Overtime.Tickets), Amid = Traces.Of(.35f, Overtime.Runner)
        },
        // the floor above is the ceiling
        low = new()
        {
            Floor = floor, Walls = limed, Height = Storey - .25f, Underfoot = Ground.Wood, Outside = bricks, Joinery = new(Stuffs.Oak) { Apart = 0 },
                Beams = Stuffs.Oak,
            Bare = Traces.Or(MillWalls.Bare, .4f, Overtime.Rules), Nook = MillWalls.Nook,
            Left = Traces.Or(MillWalls.Bare, .6f, Overtime.Tickets, Overtime.Hanging, Overtime.Rules), Amid = Traces.Of(.35f, Overtime.Runner)
        },
        stone = low with { Floor = flags, Walls = white, Underfoot = Ground.Concrete },
        carding = low with { Walls = ochre, Skirting = Stuffs.Oak },
        dyeing = new()
        {
            Floor = wet, Walls = glazed, Ceiling = roof, Level = -1.2f, Height = 6.4f, Underfoot = Ground.Water, Wainscot = dyed, WainscotHeight = 1.5f,
            Joinery = new(wet) { Apart = 0 }, Bare = MillWalls.Skeins,
            Over = new(RoofForm.Gable, 1.6f) { Cover = slate, Eaves = .1f }
        },
        boilers = new() { Floor = black, Walls = black, Ceiling = black, Height = 4.4f, Underfoot = Ground.Metal, Over = new(RoofForm.Vault, 1.2f),
            Bare = MillWalls.Fires },
        store = low with { Left = null },
        office = low with
        {
            Walls = hessian, Wainscot = Stuffs.Oak, Skirting = Stuffs.Oak, WainscotHeight = 1, Joinery = new(Stuffs.Oak),
            Bare = MillWalls.Bare, Nook = MillWalls.Nook, Left = Traces.Or(MillWalls.Bare, .5f, Houses.Portraits, Traces.Notices)
        },
        // what is woven here is no cloth for sale
        last = new() { Floor = floor, Walls = white, Ceiling = roof, Height = 4.2f, Underfoot = Ground.Wood, Outside = bricks, Bare = Overtime.Hanging },
        loft = new()
        {
            Floor = floor, Walls = tarred, Ceiling = roof, Joinery = new(Stuffs.Oak) { Apart = 0, HasBraces = true },
            Height = Eaves - Storey - 1.2f, Over = new(RoofForm.Gable, 2.6f) { Cover = slate, Eaves = .1f }, Underfoot = Ground.Wood, Outside = bricks,
                Bare = Traces.Or(MillWalls.Bare, .5f, Overtime.Rules, Overtime.Tickets), Nook = MillWalls.Nook,
            Left = Traces.Or(MillWalls.Bare, .7f, Overtime.Tickets, Overtime.Rules), Amid = Traces.Of(.75f, Overtime.Drying(4.1f), Overtime.Drying(4.1f),
                Overtime.Runner)
        },
        yard = new()
        {
            Floor = setts, Walls = bricks, Height = 3.4f, Underfoot = Ground.Concrete, Wainscot = soot, WainscotHeight = .8f,
            Bare = Traces.Or(MillWalls.Outdoors, .65f, Overtime.Painted)
        };

    /// <summary>
    /// Width, lower edge, upper edge. P goes from the floor to 4.8 + 2.6 = 7.4, so one hole makes
    /// the doorway below and the one above it from gallery to loft, where upstairs draws a D of
    /// 2.6. W and V end at 8, under the eaves at 9.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.3f, 0, 2.15f) { Leaf = Stuffs.Oak }, ['D'] = new(2.6f, 0, 2.6f), ['P'] = new(2.6f, 0, Storey + 2.6f), ['w'] = new(1.8f, 1, 2.9f, 3),
        ['Z'] = new(3.6f, .7f, 3.7f, 5), ['W'] = new(2.2f, 1.3f, 8, 4), ['V'] = new(2.2f, 1.3f, 8, 4),
    };

    /// <summary>
    /// Looked up for the second sign in a cell; the first is the room, and a sign on a border is an
    /// opening. So V is a window between cells but a dye vat inside one, and W is a window or a
    /// wagon.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.Put(new("PlayerStart")),
        ['*'] = at => at.HangingLamp(2.7f, 1.6f, Lamps.Warm, 8.4f, 8, at.Luck() < .3f), ['H'] = at => at.HangingLamp(3.2f, 1.3f, Lamps.Warm, 17, 10),
        ['G'] = at => at.HangingLamp(3.4f, 1.6f, new(1, .93f, .75f), 8, 10, at.Luck() < .4f), ['L'] = at => at.Lantern(Lamps.Sodium, 9.5f, 12),
        ['l'] = at => at.North().Loom(4.1f), ['i'] = at => at.Tube(Stuffs.Iron, default, new(0, Storey - .2f, 0), .13f, .11f, 12).Tube(Stuffs.Iron, new(0,
            Storey - .7f, 0), new(0, Storey - .2f, 0), .11f, .4f, 12).Solid(new(0, 2, 0), new(.26f, 4, .26f), Ground.Metal),
        ['V'] = Dyes, ['F'] = at => at.Furnace(1.88f, 5.2f), ['p'] = at => at.Crates(),
        ['B'] = at => at.Bales(), ['x'] = at => at.Lengths(at.Luck() < .5f ? scarlet : saffron, 6.2f), ['f'] = at => at.Dummies(new(4, 0, -14)),
            ['g'] = at => at.North().Hands(), ['W'] = at => at.North().Turned(18).Wagon(),
        ['c'] = at => at.Carder(), ['s'] = at => at.North().Sheets(2.5f), ['Q'] = at => at.Chimney(bricks),
        ['k'] = at => at.Crates(4), ['h'] = at => at.Shelf(1.88f, MillWalls.Kept, Stuffs.Oak), ['r'] = at => at.Wardrobe(Stuffs.Oak, 1.88f),
        ['t'] = at => at.Desk(1.88f),
        ['b'] = at => at.Books(1.88f), ['a'] = at => at.BareTree(7), ['w'] = at => at.At(0, 0, -1.2f).Drum(Stuffs.Rust),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*HGLlixfgWcspBka";

    /// <summary>
    /// Cells are four metres square and two signs wide, with one sign for the border between them;
    /// lines of borders and lines of cells take turns. The 22 columns and 13 rows lie around the
    /// origin: counted from zero, column n is at x = -42 + 4n and row m at z = 24 - 4m, so the @ in
    /// column 1, row 8 stands at -38, -8. Arrows are steps and point upwards: ^ leads to the upper
    /// floor, &lt; and v out of the sunken dye works.
    /// </summary>
    static readonly FloorPlan ground = new("""
        +--+--+--+--+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+WW+ww+--+ww+--+ww+--+
        |Z  Z  Z  Z Dg  g* g  g  g  g  g* g  g  g  g  g |d  dV d  dV d  d1|
        +           +                                   +                 +
        |Z  Z  Z  Z Vg  g  gl gl gl gl gl gl gl gl g  g*|d  dG d  d  d  dV|
        +DD+ZZ+ZZ+--+                                   +                 +
        |y  y  y  yQVg  g  gl gl gl gl gl gl gl gl g  g Dd< d  dV dG d  d |
        +           +                                   +                 +
        |y  y  y  y Dg  gi gH g  gi gH g  gi g  gH gi g |d  dV d  dx d  dV|
        +           +                                   +                 +
        |yB y  y  yLVg^ gi g  g  gi g  g  gi g  g  gi gH|d  d  dG d  dv d |
        +           +                                   +--+--+--+--+DD+--+
        |yk y  y  y Vg^ g  gl gl gl gl gl gl gl gl g  g |bp b  b  b  b  b |
        +           +                                   +                 +
        |y  y  y  y dg  g  gl gl gl gl gl gl gl gl g  g Db  bF b  bF b  b*|
        +           +                                   +                 +
        |y  y  y  yWVg  g  g* g  g  g  g  g  g* g  g  g2|br b  b  b  b4 bk|
        +           +--+--+PP+--+--+--+--+PP+--+--+PP+--+--+dd+--+--+dd+--+
        |y  y@ y  y ws  s  s  s  s  s |Ew E  Ek|cr c  c  c  c  c |ot o  or|
        +           +                 +        +                 +        +
        |yw y  yL y ws  s  s  s  s  s |E  E^ E Dc  cc c  cc c  c*do  o^ o w
        +           +                 +        +                 +        +
        |y  y  y  y Ds  s  s* s  s* s DE  E^ E |cc c  c* c  ck c |o  o^ o w
        +           +                 +        +                 +        +
        |yr y  ya y ws  s  s  s  s  s |E  E  E dc  cc c  cc c  c do  o* o |
        +           +                 +        +                 +        +
        |y  y  y  y ws  s  s  s  s  s |Er E  E*|cr c  ch c  c  ck|o3 ob or|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+ww+--+ww+--+ww+--+ww+--+
        """)
    {
        Amid = amid,
        Storey = Storey, Frames = Stuffs.Oak, Steps = floor, Openings = openings, Things = things,
        Rooms = new() { ['g'] = hall, ['s'] = store, ['E'] = stone, ['c'] = carding, ['o'] = office, ['Z'] = last, ['d'] = dyeing, ['b'] = boilers,
            ['y'] = yard },
    };

    /// <summary>
    /// On the same grid as ground, so what stands in the same place lies above it. The blank first
    /// line is the topmost border; without it borders and cells would change places. Cells left
    /// blank open the hall up to its roof, and those at the left in rows 4 and 5 are the hole for
    /// the stairs, railed at the foot and open at the head.
    /// </summary>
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
        // v is the hall without ceiling and roof, as the hall below brings both. x is loft without
        // a floor, above the stairs in E and o: whoever moves those stairs must move the x cells
        // and their railings as well.
        Amid = amid,
        Frames = Stuffs.Oak, Openings = openings, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Iron, 4) },
        Rooms = new() { ['v'] = hall with { Ceiling = null, Over = null, Height = 3 }, ['l'] = loft, ['m'] = loft, ['x'] = loft with { Floor = null } },
    };

    static void Build(Site site)
    {
        ground.Build(site);
        upstairs.Build(site.At(0, Storey, 0));
        // One for each row of looms: the l cells stand in rows 1, 2, 5 and 6, which are z 20, 16,
        // 4 and 0, and their columns from x -18 to 10 have their middle at -4. Loom is given the
        // same 4.1, so the two change together.
        foreach (float z in (float[])[20, 16, 4, 0]) site.At(-4, 0, z).Shaft(36, 4.1f);
        Store(site);
        // the rest of the town works on
        for (int side = 0; side < 4; side++) site.Turned(side * 90).At(0, -4, side % 2 == 0 ? 66 : 84).Chimneys(150);
        // Stands among the Z cells. The two lights at z 19.2 and 25 and the point where the
        // threads end are set around it by numbers of their own, and have to move with it.
        site.At(-34, 0, 22).Turned(180).LastLoom();
        // The yard is four cells wide, from x -44 to -28, so 16 spans it and -36 is its middle.
        site.At(-36, 0, 4).LoadingBridge(16, 5.2f, gap: 2);
        // From the yard's last row along its second column: -24 + 41.8 = 17.8, just short of the
        // last room's wall at z 18.
        site.At(-38, 0, -24).Rails(41.8f);
        // the sight at the end of the yard
        site.At(-34, 3.6f, 19.2f).Turned(pitch: 50).Lit(Lamps.Warm, 44, 15, 150, 80);
        site.At(-35, 3.2f, 25).Turned(180, 20).Lit(Lamps.Warm, 52, 21, 120, 60);
        // what was to be sent off, and waits under the sky
        foreach (var (x, z, tall) in ((float, float, float)[])[(-33, 7.5f, 1.9f), (-42.4f, -2, 2.8f), (-32, -10, 1.9f), (-42.4f, 11, 1), (-33, -17, 2.8f)])
            site.At(x, 0, z).Stack(2.4f, 2.4f, tall);
        // baskets that nobody empties any more: what is where, and the way it faces
        foreach (var (x, y, z, yaw) in ((float, float, float, float)[])
            [(-14, 0, 24, 180), (-26, 0, -4, 90), (30, dyeing.Level, 24, 180), (42, dyeing.Level, 8, 270), (-42, 0, 24, 90), (-2, Storey, 24, 180),
            (18, Storey, 4, 270), (-10, Storey, -24, 0)])
            site.At(x, y, z).Turned(yaw).Skep(1.88f);
        // embers light the boilers
        foreach (var (x, z) in ((float, float)[])[(26, -2), (36, -3)]) site.At(x, 4.2f, z).Turned(pitch: 90).Lit(new(1, .36f, .1f), 16, 13, 160, 90);

        // all threads end at one loom, from whichever room they come
        const float high = 2.42f;
        // At 2.42 the threads pass under the D openings, which end at 2.6. gate is the D in the
        // first row of ground. The local hall hides the room of that name in this whole method.
        Vector3 loom = new(-34, 1.75f, 22.6f), gate = new(-28, high, 24), hall = new(-25, high, 23);
        // Bends at doors keep the thread out of the walls: (20, 16) leads into the dye works, (38,
        // 6) from there to the boilers.
        site.Threads(loom, gate, hall, new(14, high, 22.5f), new(20, high, 16), new(30, high, 15), new(38, high, 6), new(38, high, 0));
        // Leaves the first thread at hall and enters the bales by the P at (-18, -6). In there it
        // keeps to the lanes x = -18 and z = -16, which Store leaves open from end to end of its
        // way.
        site.Threads(hall, new(-24.5f, high, 8), new(-18, high, -6), new(-18, high, -16), new(-6, high, -16));
        // Starts on a bend of the thread before, as the next one starts on (2, 8.4) of this one. A
        // bend that is moved takes the start resting on it along, or an end hangs loose.
        site.Threads(new(-24.5f, high, 8), new(2, high, 8.4f), new(2, high, -9));
        site.Threads(new(2, high, 8.4f), new(14, high, -6), new(14, high, -16));
    }

    /// <summary>Dyes, and what has been in them.</summary>
    static void Dyes(Site at)
    {
        // Drawn once and kept, so that vat and cloth agree: ultramarine goes only with indigo.
        // With madder a second draw decides; if draws are spread evenly from 0 to 1, that makes 50
        // blue, 30 scarlet and 20 saffron in a hundred.
        bool isBlue = at.Luck() < .5f;
        at.Vat(isBlue ? indigo : madder).Lengths(isBlue ? ultramarine : at.Luck(1) < .6f ? scarlet : saffron, 6.2f);
    }

    /// <summary>A maze of bales: lanes of a metre and a half through the middle of all cells, and some of them shut.</summary>
    static void Store(Site site)
    {
        // Stacks 2.5 thick and 4 apart leave 1.5 for a lane. They rise to 4.5, just under the
        // room's height of 4.55.
        const float thick = 2.5f, high = Storey - .3f;
        // On the inner corners of the s cells, so lanes run through the cells' middles. Along the
        // walls 4 - 1.25 = 2.75 stays free.
        foreach (float x in (float[])[-24, -20, -16, -12, -8])
            foreach (float z in (float[])[-10, -14, -18, -22]) site.At(x, 0, z).Stack(thick, thick, high);
        // Each fills the gap between two stacks: the one at x -14 goes from -14.75 to -13.25,
        // where its neighbours end. With the three below, no cell has more than two sides shut and
        // the ring along the walls stays open, so every cell can be reached; check this again when
        // adding one.
        foreach (var (x, z) in ((float, float)[])[(-14, -10), (-10, -14), (-22, -18), (-14, -22)]) site.At(x, 0, z).Stack(4 - thick, thick * .8f, high);
        foreach (var (x, z) in ((float, float)[])[(-20, -12), (-12, -20), (-8, -12)]) site.At(x, 0, z).Stack(thick * .8f, 4 - thick, high);
    }
}
