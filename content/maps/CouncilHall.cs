/*
 * Builds a town of card at height 0 on a table, the hall's floor and the drawers 2.8 m below it,
 * and upper rooms 3.1 m above. Map takes Build as its Shape; Build sets four drawn FloorPlans at
 * fixed offsets, then adds bridges, paper over the holes, and the hall. Its coordinates are worked
 * out from the drawings, so they have to change together. Static fields are filled from top to
 * bottom, so rooms, openings, things and holes must stand above the plans that read them.
 */
namespace HollowHunt;

/// <summary>A council's hall with a town of card on its table, in which one is as tall as its people; its town hall has that town under glass.</summary>
public static class CouncilHall
{
    /// <summary>From the floor to the streets, from those to the upper rooms, and from them to the hall's ceiling.</summary>
    const float Table = 2.8f, Storey = 3.1f, Top = 21;

    static readonly Material
        card = ModelTown.White, kraft = ModelTown.Kraft,
        // printed on paper, as all of the town
        street = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .43f, .35f), SecondColor = new(.33f, .27f, .21f), Size = 1.3f, Wear = .3f },
        lino = new() { Surface = SurfaceKind.Tiles, Color = new(.5f, .33f, .21f), SecondColor = new(.3f, .17f, .1f), Size = 3, Shine = .35f, Wear = .4f },
        match = new() { Surface = SurfaceKind.Wood, Color = new(.6f, .43f, .25f) },
        inside = new() { Surface = SurfaceKind.Plain, Color = new(.56f, .47f, .35f) },
        oak = new() { Surface = SurfaceKind.Wood, Color = new(.36f, .21f, .11f), Shine = .5f, Size = 3.5f },
        chest = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .22f, .12f), Size = 2.4f, Shine = .4f },
        gilt = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .38f, .14f), SecondColor = new(.3f, .17f, .07f), Metal = .3f, Shine = .5f, Wear = .6f },
        parquet = new() { Surface = SurfaceKind.Planks, Color = new(.33f, .2f, .11f), Size = 6, Shine = .55f },
        distemper = new() { Surface = SurfaceKind.Plaster, Color = new(.46f, .35f, .23f), SecondColor = new(.36f, .25f, .16f), Size = 4, Wear = .5f },
        tissue = new() { Surface = SurfaceKind.Plain, Color = new(.82f, .78f, .68f) },
        // threads as thick as a finger, as a sewing box has them for whoever is so small
        lining = new() { Surface = SurfaceKind.Cloth, Color = new(.13f, .25f, .36f), SecondColor = new(.05f, .1f, .16f), Size = 14 },
        // squared, as the plans are drawn on it
        paper = new() { Surface = SurfaceKind.Tiles, Color = new(.62f, .56f, .42f), SecondColor = new(.2f, .34f, .36f), Size = .8f, Shine = .1f, Wear = .2f },
        panes = Stuffs.Glow(new(1.1f, .68f, .3f));

    public static readonly Map Map = new("To Scale")
    {
        Description = "The council's model of the town. Please don't lean on it.",
        Air = () => new()
        {
            SkyTop = new(.06f, .045f, .03f), SkyHorizon = new(.12f, .09f, .055f), FogColor = new(.17f, .125f, .075f), FogDensity = .007f,
            AmbientAbove = new(.37f, .325f, .265f), AmbientAround = new(.37f, .32f, .25f), AmbientBelow = new(.27f, .21f, .155f),
        },
        Bed = Beds.Pipes, Strays = [Strays.Creak, Strays.Rolls], Echo = .22f, EchoSeconds = 2.2f, Roof = 4.5f, Unrest = .9f, UnrestAlone = 1.6f,
        MeetsFromAhead = false,
        Backdrop = (new(4.5f, 2.4f, -8), new(2.5f, 3, 14)),
        Card = (new(2, 1.65f, -17.5f), new(1.8f, 3.6f, 4)),
        Shape = Build, Square = 4,
    };

    /// <summary>
    /// Variants copy by `with`, so a change to house also reaches lower, upper, townHall and
    /// gallery where they don't set it anew. What lies below another floor leaves .25 m for it:
    /// lower is 3.1 - .25 = 2.85 high, drawer 2.8 - .25 = 2.55. The parlour spans the whole hall,
    /// 21 + 2.8 = 23.8. Road and market have no Outside, by which Hall tells them from houses.
    /// </summary>
    static readonly Room
        road = new() { Floor = street, Walls = kraft, Height = 3, Underfoot = Ground.Carpet, Bare = ModelTown.Left, Facade = LostThings.Front,
            Amid = ModelTown.Amid },
        market = road with { Floor = ModelTown.Cork },
        house = new()
        {
            Floor = kraft, Walls = inside, Ceiling = card, Height = 2.7f, Underfoot = Ground.Wood, Outside = card, Windows = panes,
            Over = new(RoofForm.Gable, 2) { Cover = ModelTown.Pink, Eaves = .3f, Rafters = match }, Bare = ModelWalls.Bare, Nook = ModelWalls.Nook,
            Left = LostThings.Furnished(Traces.Or(ModelTown.Left, .4f, LostThings.Bed)), Amid = LostThings.Rug,
            Joinery = new(kraft) { Apart = 0 }
        },
        // others live over these
        lower = house with { Ceiling = null, Over = null, Height = Storey - .25f },
        upper = house with { Floor = lino, Height = 2.5f, Walls = paper, Wainscot = card, WainscotHeight = .9f,
            Joinery = new(card) { Apart = .42f },
            Left = LostThings.Furnished(Traces.Of(.9f, LostThings.Bed, LostThings.Bed, ModelTown.Spares, ModelTown.Marks, ModelTown.Stamps)) },
        townHall = lower with { Outside = ModelTown.Yellow, Floor = oak, Left = null },
        gallery = upper with { Outside = ModelTown.Yellow, Height = 3.6f, Over = new(RoofForm.Gable, 2.6f) { Cover = kraft, Eaves = .4f, Rafters = match } },
        parlour = new()
        {
            Floor = parquet, Walls = distemper, Height = Top + Table, Wainscot = oak, WainscotHeight = 5.6f, Skirting = oak, SkirtingHeight = 1,
            Joinery = new(oak) { Apart = 2.6f, Scale = 4, Frames = gilt },
            Underfoot = Ground.Wood, Left = ModelTown.InTheHall, Bare = ModelWalls.Skirting
        },
        drawer = new()
        {
            Floor = chest, Walls = card, Height = Table - .25f, Outside = chest, Underfoot = Ground.Wood, Left = LostThings.Minutes,
            Joinery = new(kraft) { Apart = .95f },
            Bare = ModelWalls.Bare, Nook = ModelWalls.Nook
        },
        workbox = drawer with { Walls = lining, Floor = ModelTown.Cork, Joinery = new(ModelTown.Cork) { Apart = .8f }, Underfoot = Ground.Carpet,
            Left = Traces.Of(.9f, ModelTown.Reels, ModelTown.Ink, ModelTown.Stamps) },
        alley = new()
        {
            Floor = street, Walls = card, Ceiling = ModelTown.Glass, Level = .05f, Height = 1.9f, Underfoot = Ground.Carpet, Outside = oak,
            Left = ModelTown.TinyWindows, Bare = ModelTown.TinyWindows
        };

    static Room Shut(Room front) => front with { Floor = null, Left = null };

    /// <summary>
    /// Width, then lower and upper edge in metres. The tall ones, D and c with 2.6, are drawn only
    /// in the town hall, which is 2.85 high.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = kraft }, ['D'] = new(2.4f, 0, 2.6f), ['a'] = new(1.4f, 0, 2.2f), ['w'] = new(1.3f, .9f, 2.1f, 2),
        ['c'] = new(1.2f, .8f, 2.6f, 3)
    };

    /// <summary>
    /// Keyed by the letter that follows a room's letter. The entry m builds a model of this very
    /// town from its outlines. It may read town only inside the lambda, because this field is
    /// filled first and town is still null then.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Put(new("PlayerStart")),
        ['L'] = at => at.At(1.1f, 0, -1).StreetLamp(at.Luck() < .15f), ['t'] = at => at.Family(), ['Y'] = at => at.Family(true),
        ['h'] = at => at.Matchbox(1.88f), ['M'] = at => at.North().Turned(-90).Matchbox(.3f), ['e'] = at => at.Pegs(), ['i'] = at => at.Pegs(2),
        ['r'] = at => ModelTown.Reels(at.At(0, 0, -1.8f)), ['n'] = at => ModelTown.Ink(at.At(0, 0, -1.8f)), ['z'] = at => ModelTown.Stamps(at.At(0, 0, -1.8f)),
        ['m'] = at => LittleTown.At(at, oak, town.Outlines(), room => town.Rooms[room].Outside), ['*'] = at => at.HangingLamp(1.9f, .6f, Lamps.Warm, 7.6f, 5),
        ['U'] = at => at.At(-4.9f, 0, 0).Umbrella(), ['P'] = at => at.At(0, 8.6f, -1.88f).Councillor(), ['C'] = at => at.Turned(180).CouncilChair(Table),
        ['S'] = at => at.GreatShoes(), ['K'] = at => at.Briefcase(), ['W'] = at => at.WasteBasket(), ['b'] = at => at.PaperBalls(),
            ['B'] = at => at.Turned(90).Briefcase(),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    static readonly Dictionary<char, Hatch> holes = new() { ['T'] = new(1.5f, 1.5f, Table) };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*LtYMeimWbBKSU";

    /// <summary>
    /// Twelve by twelve cells of 4 m around the middle, so the table ends at 24 on each side; the
    /// top row has the greatest z. A cell is three characters: left border, room, thing. "BhdsT" is
    /// thus room B with h, a door d, and the street s with the hole T. The middle of column n,
    /// counted from 1, is at -24 + 4 * (n - .5), so this T in column 7 has x 2.
    /// </summary>
    static readonly FloorPlan town = new("""

         s  s  s  sL s  s  s  s  s  sL s  s
           +--+  +ww+ww+--+     +--+--+--+--+
         s |A |s |B  B> B |s  s |C  C |D  D |
           +  +  +        +     +     +     +
         s |A |s dB  B  BhdsT s |C  C |D  D |
           +--+  +--+ww+--+     +--+--+--+--+
         s  sL s  s  s  s  s  s  sL s  s  s
              +--+dd+--+--+     +--+ww+--+
         s  s |H  H  H  H cs  s |F  F> F ws
        +ww+dd+           +     +        +
        |Et E |H  H  H  H cs  s dFt F  Fhds
        +     +           +     +--+--+--+
        |E  Eh|H  H  H  H Ds  s  s  s  sT sL
        +dd+ww+           +        +ww+ww+
         s  sLdH  H  H  H csL s  s dGt G |s
              +--+dd+cc+--+        +     +
         s  s  sT s  s  s  qi qe qT|G  Ghds
        +--+--+  +ww+ww+           +--+--+
        |I  I |s |J  J ws  q  qm qi s  s  s
        +     +  +     +           +--+dd+
        |I  I |s dJY Jhds  q@ q  qMdK  Kt|s
        +--+--+  +--+--+           +     +
         s  s  sL s  s  s  s  s  s wKh K |s
                                   +--+ww+
        """)
    {
        Amid = amid,
        Storey = Storey, Wall = .34f, Frames = kraft, Steps = kraft, Openings = openings, Things = things, Hatches = holes,
        Rooms = new()
        {
            ['s'] = road, ['q'] = market, ['A'] = Shut(house with { Outside = ModelTown.Yellow }), ['B'] = lower with { Outside = ModelTown.Pink },
            ['C'] = Shut(house with { Outside = kraft }), ['D'] = Shut(house), ['E'] = house with { Outside = kraft }, ['F'] = lower,
            ['G'] = house with { Outside = ModelTown.Pink }, ['H'] = townHall, ['I'] = Shut(house), ['J'] = house with { Outside = ModelTown.Yellow },
                ['K'] = house
        },
    };

    /// <summary>
    /// B, F and U have to stay above the town's B, F and H. R and S lack a floor because the stairs
    /// B&gt; and F&gt; come up there. V is the open middle of the gallery, with vitrines around it,
    /// above underGlass. Where two openings a face each other across a street, Build lays a ruler.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
           +--+--+ww+
           |B rR  B |
           +  +rr+  +
           wB  BT B w
           +--+aa+--+

        +--+--+aa+--+     +--+--+--+
        |Un U  Ui Ur|     |F rS  F w
        +  +vv+vv+  +     +  +rr+  +
        wUivV  V vU a     aF  F* F w
        +  +     +  +     +--+ww+--+
        wU vV  V vUiw
        +  +vv+vv+  +
        |Ur Ui Uz U w
        +--+ww+ww+--+
        """)
    {
        Amid = amid,
        Frames = kraft, Openings = openings, Things = things, Hatches = new() { ['T'] = new(1.5f, 1.5f, Storey) },
        Borders = new() { ['r'] = at => at.Railing(kraft, 4), ['v'] = ModelTown.Vitrine },
        Rooms = new()
        {
            ['B'] = upper with { Outside = ModelTown.Pink }, ['R'] = upper with { Outside = ModelTown.Pink, Floor = null }, ['F'] = upper,
                ['S'] = upper with { Floor = null },
            ['U'] = gallery, ['V'] = gallery with { Floor = null }
        },
    };

    /// <summary>The town in the town.</summary>
    static readonly FloorPlan underGlass = new("""
        +--+--+aa+--+--+--+
        |n  n  n  nL n  n |
        +  +--+  +--+--+  +
        |n |y |n |y  y |n |
        +  +--+  +--+  +  +
        anL n  n  n |y |n |
        +  +--+--+  +--+  +
        |n |y  y |n  n  nLa
        +  +     +  +--+  +
        |n |y  y |n |y |n |
        +  +--+--+  +--+  +
        |n  n  nL n  n  n |
        +--+--+--+aa+--+--+
        """)
    {
        Amid = amid,
        Cell = 2, Wall = .12f, Openings = new() { ['a'] = new(1.1f, 0, 1.86f) }, Things = new() { ['L'] = at => at.TinyLamp() },
        Rooms = new() { ['n'] = alley, ['y'] = alley with { Floor = null, Ceiling = ModelTown.Pink, Height = 1.5f, Left = null } },
    };

    /// <summary>
    /// Sixteen by sixteen cells, 64 m, with the middle twelve by twelve under the table. The ring
    /// of o, two cells wide, is the open hall, and its arrows stand at the table and point to it.
    /// Rooms u, w and k are passages, and x between them has no floor. Each T of town is above a
    /// passage, and must be so after a change to either drawing.
    /// </summary>
    static readonly FloorPlan below = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |ob o  oW o  oP o  oS o  o  oU o  ob oP o  o3 ob|
        +                                               +
        |o  o  o  ov o  oC o  ob o  o  o  oC o  o  ob o |
        +     +--+--+aa+--+--+--+--+aa+--+--+--+--+     +
        |oP o |x  x |u |x  x  x  x |w |x  x  x  x |o  oP|
        +     +     +  +--+--+     +  +           +     +
        |o  oC|x  x |uL u  u |x  x |w |x  x  x  x |ob o |
        +     +     +--+--+  +--+--+  +--+        +     +
        |ob o |x  x  x  x |u  uL w  w  w |x  x  x |oC o |
        +     +           +  +--+--+--+  +--+--+--+     +
        |oB o |x  x  x  x |u |x  x  x |wL w  w2 w ao  o |
        +     +     +--+--+  +        +--+--+  +--+     +
        |o  o>|x  x |u  u  u |x  x  x  x  x |w |x |o  oW|
        +     +--+--+  +--+  +  +--+--+--+  +  +  +     +
        |ob o au  u  uL|x |u |x |ki k  ke|x |w |x |o  o |
        +     +--+--+  +  +  +--+        +--+  +  +     +
        |oP o |x  x |u |x |uL u ak  kL k awL w |x |oC o |
        +     +     +  +  +--+--+        +--+--+  +     +
        |o  oC|x  x |u |x  x  x |ke k  ki|x  x  x |o< o |
        +     +     +  +--+--+--+--+--+aa+        +     +
        |o1 ob|x  x |u  uL u  u |x  x |w |x  x  x |o  oP|
        +     +     +--+--+--+  +     +  +--+--+--+     +
        |o  o |x  x  x  x  x |u |x  x |wL w  wL w ao  ob|
        +     +              +  +     +--+--+  +--+     +
        |oP oC|x  x  x  x  x |uL|x  x  x  x |w |x |oC o |
        +     +              +  +           +  +  +     +
        |o  o |x  x  x  x  x |u |x  x  x  x |w |x |o  o |
        +     +--+--+--+--+--+aa+--+--+--+--+aa+--+     +
        |o  ob o  o  oC o  o^ o  oC o  o  o  oC o  o  o |
        +                                               +
        |o  o4 oP o  ob o  o  oP o  o  oK o  o  oP ob o |
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // Storey is Table here, since the steps climb from the hall's floor to the streets. Things
        // is a copy with an L of its own, so the passages get hanging lamps and town keeps its
        // street lamps.
        Amid = amid,
        Storey = Table, Steps = card, Openings = openings,
        Things = new(things) { ['L'] = at => at.HangingLamp(1.95f, .5f, Lamps.Warm, 8.3f, 8, at.Luck() < .3f) },
        Rooms = new() { ['o'] = parlour, ['u'] = drawer, ['w'] = workbox, ['k'] = workbox with { Left = ModelTown.Unpainted },
            ['x'] = drawer with { Floor = null } },
    };

    static void Build(Site site)
    {
        town.Build(site);
        // The drawing measures 9 by 7 cells, 36 by 28 m, around its middle. Its left edge comes to
        // 2 - 18 = -16, where H begins, and its upper edge to 6 + 14 = 20, where B does.
        upstairs.Build(site.At(2, Storey, 6));
        // Six cells of 2 m make 12 m in a town hall of 16 m, which leaves a way of 2 m around the
        // glass.
        underGlass.Build(site.At(-8, 0, 0));
        below.Build(site.At(0, -Table, 0));
        // Both bridges are .2 m longer than their gap, so that they rest on either side. The first
        // spans 4 m from B to the gallery at z 10. The second counts from the first, at x -6 + 10
        // = 4 and z 10 - 8 = 2, and spans 8 m from the gallery to F.
        site.At(-6, Storey, 10).Ruler(4.2f).At(10, 0, -8).Turned(90).Ruler(8.2f);
        // The middles of the four T cells in town, with paper as wide as the hatch, 1.5 m. A hole
        // that moves in the drawing must move here as well.
        foreach (var (x, z) in ((float, float)[])[(2, 14), (-14, -10), (10, -10), (18, -2)]) PaperSkin.Over(site.At(x, 0, z), tissue, 1.5f);
        Hall(site);
    }

    /// <summary>
    /// Uses the box around the outline, which fits because the houses in town are all rectangles;
    /// one with a corner cut out would have that corner boxed in. H, four by four cells, gives
    /// about 16 by 16 m around (-8, 0). An empty outline would throw, as Aggregate has no seed
    /// here.
    /// </summary>
    static void Glue(Site site, Room front, List<Vector2> outline)
    {
        Vector2 least = outline.Aggregate(Vector2.Min), most = outline.Aggregate(Vector2.Max), middle = (least + most) / 2;
        site.At(middle.X, 0, middle.Y).Glued(most.X - least.X, most.Y - least.Y, front.Height, front.Floor is null);
    }

    static void Hall(Site site)
    {
        // Half of its .4 m is added to Top, so its underside is at 21, where the parlour's walls
        // end: 23.8 - 2.8.
        site.Block(distemper, new(0, Top + .2f, 0), new(64, .4f, 64));
        // Seven beams each way, from -27 to 27. One set hangs down to 20.3 and the other to 20.5,
        // so their undersides don't share a plane where they cross.
        for (int i = -3; i <= 3; i++) site.Box(oak, new(0, Top - .3f, i * 9), new(64, .8f, .9f)).Box(oak, new(i * 9, Top - .2f, 0), new(.7f, .6f, 64));
        // the wall's own mouldings are as thick as a man
        for (int side = 0; side < 4; side++)
            foreach (var (up, thick) in ((float, float)[])[(.12f, .13f), (1.06f, .1f), (1.32f, .05f)])
                site.Turned(side * 90).Tube(up > 1.2f ? gilt : oak, new(-31.8f, up - Table, 31.85f), new(31.8f, up - Table, 31.85f), thick, sides: 10);
        site.At(2, -Table, 31.7f).Turned(180).GreatDoor(17);
        foreach (var (x, z) in ((float, float)[])[(7, -15), (-21, -17), (21, -2), (-19, 13), (4, 8), (14, 27)]) site.At(x, 13, z).HallLamp(Top - 13, 170);
        site.At(-31.6f, 8, -4).Turned(90).HallClock();
        site.At(-8, 0, 0).ClockTower(8, 14);
        foreach (int side in (int[])[-90, 90, 180]) site.At(-8, 0, 0).Turned(side).Pillars(16, 16, 6, "TOWN HALL");
        // Without the test for Outside, the streets would be glued too, as one box over the whole
        // table.
        foreach (var (letter, outline) in town.Outlines())
            if (town.Rooms[letter] is { Outside: not null } front) Glue(site, front, outline);
        // from its edge one may jump where no chair stands
        (int Side, float[] Along)[] edges = [(0, [-14.5f, -4, 4, 9, 20]), (90, [-20, -9, -3, 10.5f, 13.5f, 22.5f]), (180, [-22, -12, -7, 2.3f, 9.8f, 20]),
            (270, [-22, -11.5f, -2, 1, 13, 22])];
        // The table is square, so after the turn 24 is the edge on each side. A Drop starts .7 m
        // inside it and ends .9 m outside, on the hall's floor. Chairs are the C in below; when
        // one moves, check the distances in edges.
        foreach (var (side, along) in edges)
            foreach (float x in along) site.Turned(side).At(x, 0, 24).Drop(new(0, 0, -.7f), new(0, -Table, .9f));
    }
}
