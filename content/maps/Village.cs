/*
 * Lays out a village in the snow. Map hands out Build as its Shape; Build sets the ground plan,
 * puts the inn's upper floor on it, dresses the houses by their outlines and adds bridges, gate,
 * church door, jumps, woods and falling snow. Openings, letters and borders call back into small
 * methods such as Porch, Well and Heap with a Site of their own, so the numbers there are local
 * metres. Positions in Build and Woods count from the village's middle and must follow the plan
 * when it changes.
 */
namespace HollowHunt;

/// <summary>Lanes of trodden snow between houses with a light in the window, a church on its hill, and a frozen stream that runs under the bridges.</summary>
public static class Village
{
    /// <summary>
    /// Hill and Stream are floor levels against the lanes at 0. Upper is the floor of the inn's
    /// guest rooms: 2.7 of wall and .25 between the storeys make 2.95.
    /// </summary>
    const float Hill = 1.6f, Stream = -2.3f, Nave = 6.5f, Walls = 2.7f, Upper = Walls + .25f;

    static readonly Material
        snow = new() { Surface = SurfaceKind.Snow, Color = new(.86f, .87f, .88f) },
        trodden = new() { Surface = SurfaceKind.Snow, Color = new(.6f, .6f, .61f), Size = .6f },
        ice = new() { Surface = SurfaceKind.Plaster, Color = new(.24f, .34f, .38f), SecondColor = new(.74f, .77f, .8f), Size = 2.5f, Shine = 1, Wear = .75f },
        icicles = new() { Surface = SurfaceKind.Plain, Color = new(.7f, .78f, .82f), Shine = 1 },
        stone = new() { Surface = SurfaceKind.Bricks, Size = .5f, Color = new(.5f, .5f, .48f), SecondColor = new(.36f, .36f, .35f), Wear = .7f },
        rock = new() { Surface = SurfaceKind.Rubble, Color = new(.56f, .54f, .51f), SecondColor = new(.36f, .35f, .35f), Wear = .5f },
        lime = new() { Surface = SurfaceKind.Plaster, Color = new(.66f, .6f, .48f), SecondColor = new(.52f, .46f, .36f), Wear = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .22f) },
        quilt = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .13f, .11f) },
        painted = new() { Surface = SurfaceKind.Wood, Color = new(.72f, .69f, .6f), Wear = .6f },
        candles = Stuffs.Glow(new(1.5f, .72f, .25f)),
        needles = new() { Surface = SurfaceKind.Hedge, Color = new(.22f, .29f, .18f), Size = 1.5f }, woods = new() { Color = new(.2f, .23f, .24f) };

    // fronts, each with the colour of its shutters
    static readonly Material
        red = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .13f, .08f), Wear = .5f },
        ochre = new() { Surface = SurfaceKind.Plaster, Color = new(.66f, .45f, .2f), SecondColor = new(.5f, .42f, .3f), Wear = .6f },
        tarred = new() { Surface = SurfaceKind.Planks, Color = new(.2f, .15f, .12f), Wear = .7f },
        pale = new() { Surface = SurfaceKind.Plaster, Color = new(.7f, .66f, .57f), SecondColor = new(.5f, .42f, .33f), Wear = .7f },
        green = new() { Surface = SurfaceKind.Planks, Color = new(.24f, .33f, .25f), Wear = .5f };

    /// <summary>
    /// Looked up by a house's Outside in Shutters and Hoist. A front without an entry throws there,
    /// so a new colour needs a pair here.
    /// </summary>
    static readonly Dictionary<Material, Material> shutters = new()
    {
        [red] = painted, [ochre] = green, [tarred] = red, [pale] = red, [green] = painted, [stone] = ochre
    };

    /// <summary>
    /// Storeys is a function because plan is set further down and would still be null at this
    /// point.
    /// </summary>
    public static readonly Map Map = new("Candle Night")
    {
        Description = "One light in every window, so that it counts you among the living.",
        Air = () => new()
        {
            SkyTop = new(.045f, .055f, .08f), SkyHorizon = new(.19f, .19f, .21f), Stars = .3f,
            Clouds = .7f, FogColor = new(.15f, .155f, .175f), FogDensity = .009f, AmbientAbove = new(.32f, .34f, .39f), AmbientAround = new(.3f, .31f, .35f),
            AmbientBelow = new(.22f, .22f, .23f), EyeRange = .6f,
        },
        Moon = new(38, 215), Moonlight = .75f,
        Bed = Beds.Snowfall, Echo = .03f, EchoSeconds = .5f, Roof = 9.5f,
        Unrest = .39f, UnrestAlone = .8f, MeetsFromAhead = false,
        Backdrop = (new(5.5f, 1.9f, -11), new(-1, 3.5f, 8.4f)),
        Card = (new(.5f, 1.6f, -23), new(-1.6f, 3.2f, 0)),
        Shape = Build, Storeys = static () => [("Ground floor", 0, plan)],
    };

    /// <summary>
    /// Level lifts a room's floor: the church starts at 1.6, and its 6.5 of wall end at 8.1. Over
    /// gives the roof, and Build also reads it to choose which houses to dress, so a null there
    /// takes away both roof and trim.
    /// </summary>
    static readonly Room
        lane = new() { Floor = trodden, Walls = rock, Height = 3, Underfoot = Ground.Snow, Left = LongestNight.Beside(snow), Bare = HomeWalls.Outdoors },
        garden = lane with { Floor = snow },
        house = new()
        {
            Floor = boards, Walls = lime, Ceiling = boards, Wainscot = boards, Skirting = Stuffs.Oak, WainscotHeight = .9f, Height = Walls,
            Underfoot = Ground.Wood, Outside = red, Over = new(RoofForm.Gable, 2.6f) { Cover = snow },
            Windows = candles, Bare = HomeWalls.Bare, Nook = HomeWalls.Nook,
            Left = Traces.Or(HomeWalls.Bare, .5f, Houses.Portraits, Houses.Herbs)
        },
        church = new()
        {
            Floor = rock, Walls = lime, Ceiling = boards, Level = Hill, Height = Nave, Underfoot = Ground.Concrete, Outside = stone, Windows = candles,
            Over = new(RoofForm.Gable, 5) { Cover = snow }
        };

    /// <summary>Nobody gets in.</summary>
    static Room Shut(Room front) => front with { Floor = null, Left = null };

    /// <summary>
    /// Outside builds what hangs before an opening, and its methods repeat the sizes given here.
    /// Shutters has its hinges at .64 for a window 1.2 wide and its middle at 1.5, between .95 and
    /// 2.05; change both together.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = Stuffs.Oak, Outside = Porch }, ['D'] = new(1.2f, 0, 2.1f) { Outside = Porch }, ['a'] = new(1.4f, 0, 2.15f),
        ['w'] = new(1.2f, .95f, 2.05f, 2) { Outside = Shutters }, ['p'] = new(2, 0, 2.7f), ['c'] = new(1, 2, 5.4f, 2),
        ['H'] = new(1.3f, 0, 2.05f) { Outside = Hoist },
    };

    /// <summary>
    /// V turns its booth by the side it stands on: around x -12 it gets 90, around 12 it gets 270.
    /// Letters in borders are looked up elsewhere, so h is a wardrobe here and a heap of snow
    /// there.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.At(0, 0, 6).Put(new("PlayerStart")),
        ['*'] = at => at.Rug(quilt).HangingLamp(1.95f, 1.6f, Lamps.Flame, 7, 8), ['b'] = at => at.Bed(quilt, 1.9f),
        ['h'] = at => at.Wardrobe(Stuffs.Oak, 1.88f), ['t'] = at => at.Desk(1.88f, false), ['Y'] = at => at.North().LaidForYou(),
        ['A'] = at => at.Altar(quilt, 1.88f), ['p'] = at => at.North().Congregation(Stuffs.Oak),
        ['C'] = at => at.HangingLamp(3.6f, 5.6f, Lamps.Flame, 30, 12), ['y'] = at => at.North().Tower(stone, snow, 4, 3.6f, 11),
        ['V'] = at => at.North().Turned(at.Origin.X < -2 ? 90 : 270).Booth(tarred, snow), ['T'] = at => at.North().Turned(8)
            .Feast(Fairground.Cream, snow, 5.5f),
        ['L'] = at => at.At(1.2f, 0, -1.2f).Lantern(Lamps.Flame, 11, 10, at.Luck() < .15f), ['S'] = at => at.At(1, 0, -.9f).Snowman(snow), ['G'] = Grave,
        ['f'] = at => at.At(.8f, 0, -.8f).Fir(needles, at.Luck(6, 9), snow), ['a'] = at => at.BareTree(8), ['X'] = CandleTree, ['o'] = Well,
        ['k'] = at => at.Woodpile(1.6f), ['w'] = at => at.Crates(), ['n'] = at => at.Bench(Stuffs.Oak), ['M'] = at => at.Statue(),
            ['F'] = at => at.SnowFort(snow), ['B'] = at => at.At(1, 0, 1).Brazier(),
        // by day: the bell, who lives here, and what they live with
        ['5'] = at => at.North().Spot("Bell"), ['6'] = at => at.North().Spot("Mara"), ['7'] = at => at.North().Spot("Anton"),
        ['8'] = at => at.North().Spot("Lamp"), ['9'] = at => at.North().Spot("Irma"), ['0'] = at => at.North().Spot("Stall"),
        ['!'] = at => at.North().Spot("Scaffold"), [')'] = at => at.North().At(1.5f, 0, 0).Spot("Eastern gate"),
        // nothing may stand in the way there
        ['.'] = _ => { }, ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*YpCTLSfaXwMB567890!).";

    /// <summary>
    /// 21 columns by 18 rows of 4 m, 84 by 72, with the middle at 0, 0. An arrow stands in the
    /// lower cell and points uphill: s&gt; leads to the graves at Hill, r^ from the ice to the
    /// north bank, E&gt; to the inn's upper floor. The stream is two rows deep, at z -14 and -18,
    /// and from x 24 on it lies one row farther south.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+
        fs1 s  s  sL s  s  s> u  uG u  u  u  uG ua s  s  s  sL s  s  s2f
        +  +ww+ww+--+  +ww+--+     +--+--+--+     +--+ww+  +--+--+ww+  +
        fs dAh A*aAb|s |P  P |uG u cK  KA K cu  uG|N  N |s dB  B*aBb|s f
        +  +     +  +  +     +     +        +     +     +  +     +  +  +
        fs |Ab A aAtws wP  P |u  uGcKp K  KpcuG u |N  N ws |Bt B aBhws f
        +  +ww+dd+--+  +--+ww+     +        +     +ww+--+  +ww+dd+ww+  +
        fs  s  sS s  s  s  s> uS u cKp KC Kpcu  u  s< s  s  s  sk s  s f
        +ww+--+  +--+dd+ww+        +        +        +--+--+--+  +--+--+
        |Ch C ds wDb D aDh|s  uG u dK  K  K du  uG s |E  E> E ws wF  F |
        +     +  +     +  +        +--+pp+--+        +        +  +     +
        |Cb C*ws |D  D*aDbws  u  uG u |Ty|u  uG u  s dE  E* Et|s wF  F |
        +dd+ww+  +dd+--+ww+           +pp+           +ww+dd+ww+  +ww+--+
        fs  sk s  s  sL s  s  uG u  ua u  u  uM uG s  s  sL s  s  s  s4f
        +  +ww+--+  +ww+--+  +        +  +        +  +--+ww+  +--+ww+  +
        fs |Q  Q ws dGh G ws hq  q  qfhs^hq  q  qVhs dHt Hh|s wO  O |s f
        +  +     +  +     +  +        +  +        +  +     +  +     +  +
        fs |Q  Q |s |Gb G*ds hqV q  q hs hqT q  qFhs wH* H ds |O  O |s f
        +  +ww+--+  +--+ww+  +     +hh+  +hh+hh+hh+  +--+ww+  +ww+--+  +
        fs3 s  s  sL s  sw s hq  q5hsX s  s  s  s  s9 sS s  sL s  s  s)f
        +  +ww+dd+ww+  +ww+--+     +hh+  +hh+hh+hh+--+ww+--+  +--+ww+  +
        fs |IhaI  Ib|s |Lh L dqV q  q7hs hq  qo q dMt M aMb|s wJ  J |s f
        +  +  +     +  +     +        +  +        +     +  +  +     +  +
        fs dI aI* I ds dL  L*wq  qL qfhs8hq0 q  qnwMh M*aM ds wJ  J |s f
        +  +ww+--+ww+  +--+ww+        +  +        +ww+--+ww+  +--+--+  +
        |r  r  r  r  r^ r  r  r  r  r  r  r  r  r^ r  r  s  s! s  s  s f
        +                                                              +
        |r  r  r  r  r  rv r  r  r  r  r  r  r  r  r  r  r  r^ r  r  r |
        +                                                              +
        fs  s  s  sL s  s  sa s  s  s  sL s6 s  s  r  r  rv r  r  r  r |
        +        +gg+  +     +--+dd+ww+  +ww+ww+--+              +gg+gg+
        fs  s  s gvS v gs  s wSh S aSbws.|U  UhaUbds  s  s  s  s  vf vkf
        +ww+dd+ww+     +     +     +  +  +     +  +        +gg+--+dd+ww+
        |Rh R  R |v  vfgs  s |St S*aS ws DU  UYaU |s  s  s  vS|Vt V  Vh|
        +        +  +gg+     +ww+dd+--+  +--+ww+ww+        +gg+        +
        |Rb R* R ds  s  s  sw s  s  s  s@ s  s  s  sk s  s  s dV  V* V |
        +--+--+--+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+--+--+--+
        """)
    {
        // E has neither Ceiling nor Over, since upstairs lies on it. Rooms made by Shut lose their
        // floor but keep windows and roof, so they still get candles and trim.
        Amid = amid,
        Frames = painted, Steps = snow, Storey = Upper, Openings = openings, Things = things,
        Rooms = new()
        {
            ['s'] = lane, ['v'] = garden, ['q'] = garden, ['u'] = garden with { Level = Hill },
            ['r'] = lane with { Floor = ice, Level = Stream, Height = 4.4f, Underfoot = Ground.Tiles, Left = null },
            ['A'] = house, ['B'] = house with { Outside = pale }, ['C'] = house with { Outside = ochre }, ['D'] = house with { Outside = tarred },
            // people live over the inn
            ['E'] = house with { Outside = pale, Ceiling = null, Over = null }, ['F'] = Shut(house with { Outside = green }),
            ['G'] = house with { Outside = green }, ['H'] = house with { Outside = ochre }, ['I'] = house with { Outside = pale },
            ['J'] = Shut(house with { Outside = tarred }), ['L'] = house with { Outside = red }, ['M'] = house with { Outside = stone },
            ['N'] = Shut(house with { Outside = red }), ['O'] = Shut(house with { Outside = pale }), ['P'] = Shut(house with { Outside = stone }),
            ['Q'] = Shut(house with { Outside = tarred }), ['R'] = house with { Outside = green }, ['S'] = house with { Outside = pale },
            // the only one without a candle
            ['U'] = house with { Outside = green, Windows = null }, ['V'] = house with { Outside = ochre },
            ['K'] = church, ['T'] = church with { Height = 3.4f, Over = null },
        },
        Borders = new() { ['g'] = at => at.Fence(tarred, snow, 4), ['f'] = at => at.StoneWall(rock, snow, 4), ['h'] = Heap },
    };

    /// <summary>
    /// Three by two cells over the inn. The x has no floor and lies over the cell with E&gt;, so
    /// that the stairs come out there; move both together. H in the left border is the hatch people
    /// jump from.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
        +--+--+--+
        HE rx  E |
        +  +rr+  +
        wEb E* Eh|
        +ww+ww+--+
        """)
    {
        Amid = amid,
        Frames = painted, Openings = openings, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Oak, 4) },
        Rooms = new() { ['E'] = house with { Walls = pale, Height = 2.2f }, ['x'] = house with { Walls = pale, Height = 2.2f, Floor = null } },
    };

    static void Build(Site site)
    {
        plan.Build(site);
        // The middle of the three by two cells of E: their columns lie at x 20, 24 and 28, their
        // rows at z 18 and 14. A moved inn has to move this too.
        upstairs.Build(site.At(24, Upper, 16));
        // Lanes, gardens, the inn and the church porch have no Over and don't match; the nave has
        // one, but Level 0 keeps it out.
        foreach (var (letter, outline) in plan.Outlines())
            if (plan.Rooms[letter] is { Over: { } roof, Level: 0 } front) Dress(site, front, roof, outline);
        // The first two cross between the banks at z -12 and -20. The third lies at -20 because
        // the stream runs one row farther south there.
        foreach (var (x, z) in ((float, float)[])[(-28, -16), (0, -16), (32, -20)]) Bridge(site.At(x, 0, z));
        Gate(site.At(0, 0, -24));
        ChurchDoor(site.At(0, Hill, 14));
        site.At(1.5f, 0, -25.1f).Turned(270).Watchbox(red, snow);
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-16, 18, 90), (20, 2, 0), (-16, -22, 90)]) site.At(x, 0, z).Turned(yaw).Dolls(4, 2.45f);
        // from the bank, where no house stands on it, one can jump onto the ice
        foreach (float x in (float[])[-40, -24, -8, 8])
            site.At(x, 0, -12).Drop(new(0, 0, .6f), new(0, Stream, -1)).At(0, 0, -8).Drop(new(0, 0, -.6f), new(0, Stream, 1));
        // From the hatch in the inn's west wall, x 18, down to the lane 1.3 m outside, where Hoist
        // heaps up snow.
        site.At(18, 0, 18).Drop(new(.6f, Upper, 0), new(-1.3f, 0, 0));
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

    /// <summary>What a house has of its own besides its colour.</summary>
    static void Dress(Site site, Room front, Roofline roof, List<Vector2> outline)
    {
        // Works with the box around the outline, so a bent house would be dressed as a full
        // rectangle, and an empty outline would throw. House A, three by two cells, gives a size
        // of 12 by 8 and the middle -32, 28.
        Vector2 least = outline.Aggregate(Vector2.Min), most = outline.Aggregate(Vector2.Max), size = most - least, middle = (least + most) / 2;
        bool lies = size.X >= size.Y;
        // The turn brings the longer side onto the site's x, so Trim and the smoke need one set of
        // measures for houses that lie either way. A square house stays unturned.
        var at = site.At(middle.X, 0, middle.Y).Turned(lies ? 0 : 90);
        at.Trim(painted, rock, icicles, MathF.Max(size.X, size.Y), MathF.Min(size.X, size.Y), front.Height, roof.Rise);
        // Near one end of the ridge: for a house 12 long at -6 + .52 = -5.48, and 2.7 + 2.6 + .9 =
        // 6.2 up.
        if (at.Luck() < .45f) Smoke(at.At(-MathF.Max(size.X, size.Y) / 2 + .52f, front.Height + roof.Rise + .9f, 0));
    }

    /// <summary>
    /// A pitch of -90 sends the puffs up; the snow in Build has 90 and comes down.
    /// </summary>
    static void Smoke(Site at) => at.Put(new("Smoke")
    {
        Angles = new(-90, 0, 0), Parts = [new Particles
        {
            // 1.3 puffs a second, living 6 seconds, make about 8 at a time. Each grows while its
            // alpha goes to 0, so it thins out and doesn't vanish at once.
            Material = new(Shader.LitTransparent), Rate = 1.3f, Life = 6, Speed = .6f, Angle = 7, Whirl = .12f, Size = .35f, EndSize = 1.7f, Spread = .1f,
            Color = new(.55f, .55f, .58f, .34f), EndColor = new(.5f, .5f, .54f, 0), StartsFull = true
        }]
    });

    static void Porch(Site at, Room house)
    {
        at.Block(rock, new(0, .03f, .42f), new(1.7f, .12f, .8f)).Box(snow, new(-.62f, .1f, .6f), new(.4f, .05f, .4f));
        // The step is already laid, so a door keeps it even when the draw gives it no little roof.
        if (at.Luck() < .5f) return;

        // Boards, snow and solid share the tilted site and lean together; at itself stays upright
        // for the rods below.
        at.At(0, 2.42f, .1f).Turned(pitch: 24).Solid(new(0, .04f, .43f), new(2, .24f, 1.06f)).Box(tarred, new(0, 0, .4f), new(1.8f, .05f, .9f))
            .Box(snow, new(0, .08f, .4f), new(1.84f, .12f, .94f));
        foreach (int side in (int[])[-1, 1]) at.Rod(tarred, new(side * .78f, 1.85f, .04f), new(side * .78f, 2.2f, .66f), .06f);
    }

    /// <summary>Here barrels are hauled up to the guests' rooms; whoever is in a hurry jumps into the snow below.</summary>
    static void Hoist(Site at, Room house)
    {
        at.Box(Stuffs.Oak, new(0, 2.5f, .45f), new(.14f, .16f, 1.1f)).Rod(Stuffs.Dark, new(0, 2.42f, .85f), new(0, 1.5f, .85f), .02f)
            .Tube(Stuffs.Iron, new(-.05f, 2.34f, .85f), new(.05f, 2.34f, .85f), .09f);
        foreach (int side in (int[])[-1, 1])
            at.At(side * .68f, 0, .04f).Turned(side * -100).Box(shutters[house.Outside], new(side * .32f, 1.02f, 0), new(.62f, 2, .04f));
        // This site lies on the upper floor, and -Upper brings the heap down to the lane.
        Heap(at.At(0, -Upper, 1.1f));
    }

    static void Shutters(Site at, Room house)
    {
        var paint = shutters[house.Outside];
        foreach (int side in (int[])[-1, 1])
        {
            // side + 1 gives 0 and 2, two different draws, so each leaf stands open at an angle of
            // its own. The sign of side mirrors hinge, turn and leaf.
            var leaf = at.At(side * .64f, 1.5f, .05f).Turned(side * -at.Luck(2, 30, side + 1));
            leaf.Box(paint, new(side * .3f, 0, 0), new(.58f, 1.12f, .035f)).Box(paint, new(side * .3f, .32f, .025f), new(.5f, .07f, .02f))
                .Box(paint, new(side * .3f, -.32f, .025f), new(.5f, .07f, .02f));
        }
        at.Box(snow, new(0, 1.01f, .16f), new(1.2f, .07f, .14f));
        // U has no Windows: it keeps shutters and snow but gets no candle.
        if (house.Windows is null) return;

        // The places -.3, 0 and .3 move by up to .06, so two candles stay at least .18 apart. The
        // draws 5 to 7 and 9 to 11 don't meet the 0 and 2 of the leaves.
        for (int i = 0; i < 3; i++) at.Candle(new((i - 1) * .3f + at.Luck(-.06f, .06f, i + 5), 1.03f, .16f), at.Luck(.08f, .17f, i + 9));
    }

    /// <summary>Whoever is late finds the door open: its light lies on the steps and on the snow before them.</summary>
    static void ChurchDoor(Site at)
    {
        // The porch's front wall is 2 m from its middle, so this light hangs .5 outside it.
        // Heights count from the church floor, as Build raises the site by Hill.
        at.At(0, 2.65f, -2.5f).Turned(180, 32).Lit(Lamps.Flame, 70, 19, 100, 40, haze: .5f);
        at.At(0, 2.6f, 2.2f).Turned(pitch: 4).Lit(Lamps.Flame, 70, 18, 90, 50);
        // over it a round window
        at.Tube(candles, new(0, 6.2f, -2.3f), new(0, 6.2f, -2.27f), .85f, sides: 18);
        // Each bar goes right across the window, 1.75 over a diameter of 1.7, so four at 0, 45, 90
        // and 135 degrees make eight spokes.
        for (int i = 0; i < 4; i++) at.At(0, 6.2f, -2.33f).Turned(roll: i * 45).Box(stone, default, new(.09f, 1.75f, .06f));
    }

    /// <summary>Here one comes in, and nobody has closed it.</summary>
    static void Gate(Site at)
    {
        // Pillars .5 thick around 1.72 leave 2 * 1.47 = 2.94 m to walk through.
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(rock, new(side * 1.72f, 1.35f, 0), new(.5f, 2.7f, .5f)).Box(snow, new(side * 1.72f, 2.76f, 0), new(.6f, .14f, .6f))
                .Box(Stuffs.Glow(Lamps.Flame * 4), new(side * 1.72f, 3.02f, 0), new(.14f, .24f, .14f)).Tube(Stuffs.Iron, new(side * 1.72f, 3.16f, 0),
                new(side * 1.72f, 3.3f, 0), .2f, .02f, 6);
            // The leaf's zero is its hinge. Its bars run from there towards the middle, and the
            // turn of 76 degrees swings them out of the way.
            var leaf = at.At(side * 1.5f, 0, -.2f).Turned(side * 76);
            for (int i = 0; i < 6; i++) leaf.Rod(Stuffs.Iron, new(side * -i * .22f, .1f, 0), new(side * -i * .22f, 1.5f + i * .07f, 0), .03f);
            foreach (float y in (float[])[.3f, 1.3f]) leaf.Box(Stuffs.Iron, new(side * -.55f, y, 0), new(1.15f, .05f, .03f));
        }
        at.Box(tarred, new(0, 3.5f, 0), new(4.2f, .2f, .24f)).Box(snow, new(0, 3.63f, 0), new(4.2f, .08f, .3f));
        // The lamp's 3.1 and .8 add up to 3.9, the height of the wire it hangs from.
        at.Rod(Stuffs.Dark, new(-2, 3.9f, -2.6f), new(2, 3.9f, -2.6f), .015f).At(0, 0, -2.6f).HangingLamp(3.1f, .8f, Lamps.Flame, 9, 13);
    }

    /// <summary>What has been shovelled aside.</summary>
    static void Heap(Site at)
    {
        // Centres at -1.6, -.54, .52 and 1.58 spread the lumps over one border of 4 m. With 5, 9
        // and 13 added to i the numbers never overlap, so place and sizes are separate draws.
        for (int i = 0; i < 4; i++)
            at.Ball(snow, new(i * 1.06f - 1.6f, 0, at.Luck(-.1f, .1f, i)), new(at.Luck(1.2f, 1.6f, i + 5), at.Luck(.2f, .42f, i + 9), at.Luck(.4f, .7f,
                i + 13)), 8);
    }

    static void Grave(Site at)
    {
        at = at.Turned(at.Luck(-8, 8), 0, at.Luck(-7, 7, 1));
        // The tube's middle lies on the stone's top edge, and its radius of .35 is half the
        // stone's width, which gives a round head.
        at.Box(rock, new(0, .5f, 0), new(.7f, 1, .16f)).Tube(rock, new(0, 1, -.08f), new(0, 1, .08f), .35f, sides: 16)
            .Box(snow, new(0, .06f, .9f), new(.9f, .2f, 1.8f)).Solid(new(0, .6f, 0), new(.7f, 1.2f, .2f));
    }

    /// <summary>Stands in the square with a light for everyone who lives here.</summary>
    static void CandleTree(Site at)
    {
        const float height = 11;
        at.Fir(needles, height, snow, onBough: bough =>
        {
            if (bough.Luck() < .65f)
                bough.Tube(Stuffs.Paper, default, new(0, .14f, 0), .025f, sides: 5)
                    .Ball(Stuffs.Glow(Lamps.Flame * 5), new(0, .2f, 0), new(.09f, .13f, .09f), 6);
        });
        at.At(.6f, 5, -3).Turned(pitch: 66).Lit(Lamps.Flame, 36, 15, 160, 70);
    }

    static void Well(Site at)
    {
        // Ten stones, 36 degrees apart. A ring of radius .95 is 5.97 round, .6 for each stone, so
        // at .64 they overlap a little and leave no gap.
        for (int i = 0; i < 10; i++) at.Turned(i * 36).Block(rock, new(0, .45f, .95f), new(.64f, .9f, .26f));
        at.Tube(Stuffs.Dark, new(0, .3f, 0), new(0, .32f, 0), .9f);
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(x * 1.05f, 1.2f, 0), new(.12f, 2.4f, .12f));
        at.Tube(Stuffs.Oak, new(-1.1f, 1.9f, 0), new(1.1f, 1.9f, 0), .08f).At(0, 2.3f, 0).Gable(snow, tarred, 2.3f, 1.7f, .7f, .2f);
    }

    static void Bridge(Site at)
    {
        // The deck's top is -.13 + .13 = 0, level with the lanes, and 8.4 m reach .2 onto each
        // bank of a stream 8 m wide.
        at.Block(rock, new(0, -.13f, 0), new(3.2f, .26f, 8.4f), Ground.Snow).Box(snow, new(0, .01f, 0), new(2.7f, .04f, 8.4f));
        foreach (int side in (int[])[-1, 1])
            at.Block(rock, new(side * 1.5f, .35f, 0), new(.3f, .9f, 8.6f)).Box(snow, new(side * 1.5f, .83f, 0), new(.4f, .1f, 8.7f));
    }

    /// <summary>Nobody gets there; it only must not look like the end of the world.</summary>
    static void Woods(Site site)
    {
        // Half of the plan's 84 by 72. Trees and trails start outside these, so a larger plan
        // needs larger numbers here.
        const float wide = 42, deep = 36, far = 70;
        Vector3 eye = site.At(Lookout).Origin, seen = Sleepless(site).Origin;
        site.GoesOn(snow, new(wide, deep), far);
        foreach (int side in (int[])[-1, 1])
        {
            // One i serves two pairs of edges: all 22 trees stand along north and south, and the
            // first 19 have a counterpart along the shorter east and west.
            for (int i = 0; i < 22; i++)
            {
                // i * 7 % 5 runs through 0, 2, 4, 1, 3 and begins again, so the trees stand 4.4,
                // 7.8, 11.2, 6.1 and 9.5 beyond the edge and not in one row.
                var along = site.At((i - 10.5f) * 4.3f, 0, side * (deep + 4.4f + i * 7 % 5 * 1.7f));
                if (!Hides(along)) along.Fir(needles, along.Luck(8, 15), snow, far: true, isSolid: false);
                if (i > 18) continue;

                var across = site.At(side * (wide + 4.4f + i * 7 % 5 * 1.7f), 0, (i - 9) * 4.2f);
                if (!Hides(across)) across.Fir(needles, across.Luck(8, 15), snow, far: true, isSolid: false);
            }
        }
        // somebody went in among the trees, again and again, and left a light at every stop
        for (int i = 0; i < 8; i++)
        {
            int side = i % 2 * 2 - 1;
            // The first four leave over the long edges at x -30, -11, 8 and 27, the others over
            // the short ones at z -20, -7, 6 and 19, each turned away from the village.
            var way = i < 4 ? site.At(i * 19 - 30, 0, side * (deep + 1)).Turned(side > 0 ? 0 : 180)
                : site.At(side * (wide + 1), 0, i * 13 - 72).Turned(side * 90);
            way.LightsInSnow(8);
            // Whole-number division makes i / 2 * 2 - 1 come to -1 for 0 and 1, and to 1 for 2 and
            // 3. Together with side that gives each corner once, with the trail leaving on the
            // diagonal.
            if (i < 4) site.At((i / 2 * 2 - 1) * (wide + 1.5f), 0, side * (deep + 1.5f)).Turned((i / 2 * 2 - 1) * (side > 0 ? 45 : 135)).LightsInSnow(7);
        }
        // hills, and somebody up there who is still awake
        for (int i = 0; i < 9; i++)
        {
            // Nine hills, one every 40 degrees. The 12 matters: hill 6 lies at 6 * 40 + 12 = 252,
            // the turn used in Sleepless, so the window has a hill beneath it.
            var hill = site.Turned(i * 40 + 12).At(0, -6, 128);
            Vector3 size = new(hill.Luck(90, 130), hill.Luck(44, 76, 1), 60);
            hill.Hill(snow, default, size, 18, 3);
            // woods up to the top, and over it
            for (int tree = 0; tree < 34; tree++)
            {
                // A product of two draws is mostly small, which gathers the trees near the crest.
                // The limits keep the next root real: .82 and .5 squared add up to .92, under 1.
                float aside = hill.Luck(-.82f, .82f, tree + 9), near = hill.Luck(tree + 50) * hill.Luck(tree + 90) * .5f, tall = hill.Luck(5, 10, tree + 130);
                // A point on a ball of radius 1, stretched to half the hill's size; -near puts it
                // on the slope that faces the village.
                var foot = new Vector3(aside, MathF.Sqrt(1 - aside * aside - near * near), -near) * size / 2;
                // Starts 1 m under the slope, so that no foot hangs in the air, and narrows to a
                // point.
                if (!Hides(hill.At(foot))) hill.Tube(woods, foot - new Vector3(0, 1, 0), foot + new Vector3(0, tall, 0), tall * .24f, 0, 5, false);
            }
        }
        Sleepless(site).Box(candles, default, new(.9f, 1.1f, .2f)).Box(tarred, new(0, -.9f, -1.9f), new(4.4f, 4.4f, 3.6f))
            .At(0, 1.3f, -1.9f).Gable(snow, tarred, 5.2f, 4.4f, 1.7f)
            .Ball(snow, new(0, -30.8f, -7.2f), new(80, 54, 44), 18);

        // whoever looks up there through the spyglass has no tree before him
        bool Hides(Site tree)
        {
            const float crown = 2.6f;
            var way = seen - eye;
            float share = Vector3.Dot(tree.Origin - eye, way) / way.LengthSquared();
            // Without the point on the line, the distance aside remains, with height left out: 2
            // in that case, under 2.6, so the tree isn't planted. Trees behind the spyglass or
            // beyond the window fail the first test and stay.
            return share is > 0 and < 1 && (tree.Origin - eye - way * share).WithY(0).Length() < crown;
        }
    }

    /// <summary>Where a spyglass stands that shows the window on the hill.</summary>
    internal static readonly Vector3 Lookout = new(31.6f, 3, -14.8f);

    /// <summary>The window on the hill that is never dark; looks out over the village.</summary>
    internal static Site Sleepless(Site site) => site.Turned(252).At(0, 26, 122).Turned(180);
}
