/*
 * Builds the library from five floor plans stacked on one site, then adds what runs across cells
 * or storeys: beams, signs, lamps, lifts and the roof. Map holds the settings and passes Build on
 * as Shape, which Map.Build calls with a new Site. The letters of the plans are looked up in
 * tables of rooms, borders, things and hatches, some of which call helpers such as Lane and
 * Alcove. Cells are 4 m wide and the top line of a plan lies at +z: the stacks fill z 0 to 20, the
 * hall z -20 to 0. Static fields are set from top to bottom, so materials stay above rooms and
 * rooms above plans.
 */
namespace HollowHunt;

/// <summary>Five floors of books on iron gratings, open to a hall like a doll's house. Lamps burn there only where somebody moves.</summary>
public static class Library
{
    const float Storey = Stacks.Storey;
    /// <summary>
    /// The height of the hall, the lamps, the lifts and the roof follow from this number. The plans
    /// and age signs in Build are listed floor by floor, so another number needs those lists
    /// changed as well.
    /// </summary>
    const int Floors = 5;

    /// <summary>
    /// The last of these, snowed, repeats the picture of Pane 44.4 / 2 = 22.2 times over the width
    /// of the roof, once for each 2 m. The offset of .9 leaves a tenth of a pane, .2 m, before the
    /// first seam: from the roof's end at x = -22.2 that is x = -22. So the painted bars fall on
    /// even metres, where Roof also puts its girders.
    /// </summary>
    static readonly Material
        carpet = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .12f, .08f), SecondColor = new(.28f, .09f, .06f), Size = 2, Wear = .6f },
        parquet = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .25f, .14f), Shine = .5f, Wear = .5f },
        // drawers up to the roof, for all who ever lived
        ochre = new() { Surface = SurfaceKind.Tiles, Color = new(.5f, .31f, .16f), SecondColor = new(.13f, .065f, .03f), Size = 1.4f, Shine = .4f, Wear = .5f },
        hide = new() { Surface = SurfaceKind.Tiles, Color = new(.085f, .2f, .125f), SecondColor = new(.03f, .07f, .045f), Size = .9f, Shine = .4f,
            Wear = .6f },
        milk = new() { Surface = SurfaceKind.Plaster, Color = new(.74f, .64f, .48f), SecondColor = new(.64f, .5f, .36f), Size = 2, Wear = .3f },
        brick = new() { Surface = SurfaceKind.Plaster, Color = new(.56f, .17f, .1f), SecondColor = new(.42f, .13f, .08f), Size = 2, Wear = .3f },
        damask = new() { Surface = SurfaceKind.Damask, Color = new(.6f, .4f, .12f), SecondColor = new(.8f, .62f, .3f), Size = .8f },
        soot = new() { Surface = SurfaceKind.Plaster, Color = new(.22f, .19f, .2f), SecondColor = new(.38f, .33f, .29f), Size = 2, Wear = .7f },
        snowed = new(Shader.Unlit) { Texture = new(Pane()) { Repeats = true }, TextureScale = new(44.4f / Bar, 1), TextureOffset = new(.9f, 0) };

    /// <summary>Metres from one glazing bar of the roof to the next.</summary>
    const int Bar = 2;

    /// <summary>
    /// Map stands above the rooms and plans that Build reads, which works because Shape only stores
    /// the method and Map.Build runs it later. Roof is where the zone closed to walkers begins, 1.4
    /// m below the eaves at Storey * Floors; it has to stay above the floor of the top storey, or
    /// nobody could walk there.
    /// </summary>
    public static readonly Map Map = new("Overdue")
    {
        Description = "Everyone's life is on file here. Yours is late.",
        Air = () => new()
        {
            SkyTop = new(.03f, .025f, .02f), SkyHorizon = new(.08f, .065f, .05f), FogColor = new(.17f, .125f, .085f), FogDensity = .007f,
            AmbientAbove = new(.42f, .47f, .43f), AmbientAround = new(.56f, .5f, .4f), AmbientBelow = new(.95f, .55f, .25f), EyeRange = .8f,
        },
        Bed = Beds.Rooms, Strays = [Paperwork.Page, Paperwork.Stamp, Paperwork.Trolley], Echo = .2f, EchoSeconds = 1.8f, Roof = Storey * Floors - 1.4f,
        Backdrop = (new(0, 2.2f, -17), new(0, 6, 0)),
        Card = (new(-1.5f, 1.65f, -17), new(0, 6.2f, 0)),
        Unrest = .45f, MeetsFromAhead = false,
        Shape = Build,
    };

    /// <summary>
    /// Each room is a copy of an earlier one with some values replaced, so a change to hall reaches
    /// all that do not replace that value, and the order of these lines matters. The chain runs
    /// from hall to books, from books to grate, and from grate to the four ages and the gallery.
    /// For example, taught gets its iron floor from grate, its single storey of height from books
    /// and its brass joinery from hall.
    /// </summary>
    static readonly Room
        hall = new()
        {
            Floor = parquet, Walls = ochre, Wainscot = hide, WainscotHeight = 2.3f, Height = Storey * Floors, Underfoot = Ground.Carpet,
            Joinery = new(Stacks.Walnut) { Frames = Stacks.Brass },
            Left = Traces.Or(Stacks.Left, .45f, OnFile.Reader, OnFile.Search), Bare = Traces.Or(StacksWalls.Bare, .5f, OnFile.Search, OnFile.Reader),
            Nook = OnFile.Pile, Amid = Traces.Of(.15f, OnFile.Dominoes)
        },
        aisle = hall with { Floor = carpet, Left = null, Amid = null },
        books = hall with { Height = Storey, Floor = parquet, Underfoot = Ground.Wood, Amid = Stacks.Amid },
        grate = books with { Floor = Stacks.Iron, IsGrating = true, Underfoot = Ground.Metal },
        // an age of life on each, with a colour that is seen from the hall
        born = grate with { Walls = milk, WainscotHeight = .9f, Left = Traces.Or(Ages.Born, .3f, OnFile.Born), Bare = Traces.Or(StacksWalls.Bare, .8f,
            OnFile.Born), Amid = Ages.Bricks },
        taught = grate with { Walls = brick, WainscotHeight = .9f, Left = Traces.Or(Ages.Taught, .3f, OnFile.Taught), Bare = Traces.Or(StacksWalls.Bare,
            .8f, OnFile.Taught) },
        wed = grate with { Walls = damask, WainscotHeight = .9f, Left = Traces.Or(Ages.Wed, .3f, OnFile.Wed), Bare = Traces.Or(StacksWalls.Bare, .8f,
            OnFile.Wed) },
        late = grate with { Walls = soot, WainscotHeight = .5f, Left = Traces.Or(Ages.Late, .3f, OnFile.Late), Bare = Traces.Or(StacksWalls.Bare, .8f,
            OnFile.Late), Amid = Ages.Drift },
        gallery = grate with { Floor = parquet, IsGrating = false, Underfoot = Ground.Carpet, Amid = null };

    /// <summary>
    /// The open cell above a flight of stairs. It keeps the walls of its floor but drops Left and
    /// Amid along with the floor, as what they add would have nothing to stand on.
    /// </summary>
    static Room Hole(Room floor) => floor with { Floor = null, Left = null, Amid = null };

    /// <summary>
    /// The letter 'n' needs its entry though it puts nothing there: the galleries have it on their
    /// outer edges, where the walls of the hall, Storey * Floors high, already stand, and the
    /// rolling bays 'R' have it on both sides.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> borders = new()
    {
        ['r'] = at => at.Railing(Stacks.Iron, 4), ['s'] = at => at.Bookcase(), ['n'] = _ => { },
    };

    /// <summary>
    /// Map.Build and Gazetteer.Visit look for an object with exactly the name "PlayerStart" and
    /// throw if there is none, so one plan has to hold '@'. The digits are lairs, one on each floor
    /// but the top one; the second patrol group is made from the lairs of the site.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Put(new("PlayerStart")),
        ['b'] = Lane, ['o'] = Light, ['T'] = at => at.ReadingTable(), ['c'] = at => at.Catalogue(1.88f), ['h'] = at => at.Wardrobe(Stacks.Walnut, 1.88f),
        ['l'] = Alcove, ['R'] = Shelving.RollingBay, ['F'] = at => at.YourFile(), ['C'] = at => at.LibrariansChair(), ['D'] = at => at.ReturnsDesk(),
        ['w'] = at => at.Desk(1.88f, false),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Where a plate is missing one drops to the floor below.</summary>
    static readonly Dictionary<char, Hatch> hatches = new() { ['x'] = new(1.3f, 1.3f, Storey) };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234oTFCD";

    /// <summary>
    /// In a line of cells each one takes a letter for its room, one for what is in it and one for
    /// the border to its right. An arrow is a flight of stairs, and the cell over it on the next
    /// plan has to be a hole 'K'. Here '^' stands in the outer columns of the second and ninth
    /// rows, and first has its holes in the same cells. The carpet 'k' leads from the player in the
    /// last row straight up the sixth column to 'F' in the first.
    /// </summary>
    static readonly FloorPlan ground = new("""
        +--+--+--+--+--+--+--+--+--+--+--+
        |g  gc g  gw g  gF g  gw g  gc g1|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g^ g sgbngRng sk sgbsgbsgbsg  g^|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  go g  k  g  go g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |gc g sgbsgbsgbsk ngRng sgbsg  gh|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  g  go k  go g  g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |hl h  h  h  h  k  h  h  h  h  hl|
        +  +  +  +  +  +  +  +  +  +  +  +
        |hl h  hT h  hT k  hT h  hT h  hl|
        +  +  +  +  +  +  +  +  +  +  +  +
        |hl h  h  h  h  k  h  h  h  h  hl|
        +  +  +  +  +  +  +  +  +  +  +  +
        |h^ h  hT h  hT k  hT h  hT h  h^|
        +  +  +  +  +  +  +  +  +  +  +  +
        |h  hc h  hh h  k@ h  hw h  hc h |
        +--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        Amid = amid,
        Storey = Storey, Steps = Stacks.Iron, Soffits = Stacks.Walnut, Borders = borders,
        Things = things, Rooms = new() { ['h'] = hall, ['k'] = aisle, ['g'] = books },
    };

    /// <summary>With a gallery on both sides of the hall.</summary>
    static readonly FloorPlan first = new("""
        +--+--+--+--+--+--+--+--+--+--+--+
        |g  g  go g  g  g  g  g  go g2 g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |K rg^sgbsgbsgbsg sgbngRng sg^rK |
        +rr+  +  +  +  +  +  +  +  +  +rr+
        |g  go g  go g  g  g  go g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |gc g ngRng sgbsg sgbsgbsgbsg  gw|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  g  go gx go g  g  go g |
        +  +rr+rr+rr+rr+rr+rr+rr+rr+rr+  +
        nw r                          rw n
        +  +  +  +  +  +  +  +  +  +  +  +
        nw r                          rw n
        +  +  +  +  +  +  +  +  +  +  +  +
        nw r                          rw n
        +  +  +  +  +  +  +  +  +  +  +  +
        nK                             K n
        +  +  +  +  +  +  +  +  +  +  +  +
        """)
    {
        Amid = amid,
        Storey = Storey, Steps = Stacks.Iron, Soffits = Stacks.Walnut, Borders = borders,
        Things = things, Hatches = hatches,
        Rooms = new() { ['g'] = born, ['K'] = Hole(born), ['w'] = gallery },
    };

    /// <summary>
    /// Stairs change columns from floor to floor, so that no flight stands in the hole of the one
    /// below. The holes here, in columns 2 and 10, lie over the stairs of first, and the stairs in
    /// columns 1 and 11 lead to the holes of third. The hatch 'x' moves too: it is in the third row
    /// here and in the fifth on the floors above and below, so that a fall ends after one storey.
    /// </summary>
    static readonly FloorPlan second = new("""
        +--+--+--+--+--+--+--+--+--+--+--+
        |g3 g  go g  gc g  gh g  go g  g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |g^rK sgbngRng sg sgbsgbsgbsK rg^|
        +  +rr+  +  +  +  +  +  +  +rr+  +
        |g  go g  go g  gx g  go g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |gh g sgbsgbsgbsg ngRng sgbsg  gc|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  g  go g  go g  g  go g |
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        Amid = amid,
        Storey = Storey, Steps = Stacks.Iron, Soffits = Stacks.Walnut, Borders = borders,
        Things = things, Hatches = hatches,
        Rooms = new() { ['g'] = taught, ['K'] = Hole(taught) },
    };

    /// <summary>
    /// Holes and hatch are in the same cells as on first, two floors down: 'K' in columns 1 and 11
    /// over the stairs of second, 'x' in the fifth row. The railing along the last line closes the
    /// edge at z = 0 towards the hall.
    /// </summary>
    static readonly FloorPlan third = new("""
        +--+--+--+--+--+--+--+--+--+--+--+
        |g  gc go g  gw g  g  g  go g4 g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |K rg^sgbsgbsgbsg ngRng sgbsg^rK |
        +rr+  +  +  +  +  +  +  +  +  +rr+
        |g  go g  go g  g  g  go g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  g ngRng sgbsg sgbsgbsgbsg  gh|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  g  go gx go g  g  go g |
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        Amid = amid,
        Storey = Storey, Steps = Stacks.Iron, Soffits = Stacks.Walnut, Borders = borders,
        Things = things, Hatches = hatches,
        Rooms = new() { ['g'] = wed, ['K'] = Hole(wed) },
    };

    /// <summary>
    /// The last floor has holes over the stairs of third but no '^' of its own, as nothing lies
    /// above. The chair 'C' stands in the middle of the row at the railing, above the hall.
    /// </summary>
    static readonly FloorPlan top = new("""
        +--+--+--+--+--+--+--+--+--+--+--+
        |g  g  go gh g  gc g  gw go g  g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |g rK sgbngRng sg sgbsgbsgbsK rg |
        +  +rr+  +  +  +  +  +  +  +rr+  +
        |g  go g  go g  gx g  go g  go g |
        +  +  +  +  +  +  +  +  +  +  +  +
        |gc g sgbsgbsgbsg ngRng sgbsg  gc|
        +  +  +  +  +  +  +  +  +  +  +  +
        |g  go g  g  go gC go g  g  go g |
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        Amid = amid,
        Storey = Storey, Steps = Stacks.Iron, Soffits = Stacks.Walnut, Borders = borders,
        Things = things, Hatches = hatches,
        Rooms = new() { ['g'] = late, ['K'] = Hole(late) },
    };

    /// <summary>
    /// Map.Build collects the objects, ways and lairs of the site after this returns, so whatever
    /// belongs to the place has to be put on the site in here.
    /// </summary>
    static void Build(Site site)
    {
        ground.Build(site);
        // Nine rows of 4 m around z = 2 reach from z = -16 to 20. They lie exactly over the first
        // nine rows of ground, and the row where the player starts stays without a gallery.
        first.Build(site.At(0, Storey, 2));
        // Five rows of 4 m around z = 10 cover only z 0 to 20, which leaves the hall open up to
        // the roof.
        foreach (var (plan, floor) in ((FloorPlan, int)[])[(second, 2), (third, 3), (top, 4)]) plan.Build(site.At(0, Storey * floor, 10));
        // Ironwork along the open edge at z = 0, from the first floor above the ground to the
        // last.
        for (int floor = 1; floor < Floors; floor++)
        {
            var edge = site.At(0, Storey * floor, 0);
            edge.Box(Stacks.Iron, new(0, -.2f, 0), new(44, .34f, .16f)).Quiet(floor);
            // Posts stand on the lines between the cells, x = -22, -18 and so on to 18, and reach
            // from the floor below up to this one.
            for (int x = -20; x <= 20; x += 4) edge.Rod(Stacks.Iron, new(x - 2, -Storey, 0), new(x - 2, 0, 0), .13f);
            // Joists at z = 4, 8, 12 and 16, under the lines between the rows; they can be seen
            // through the gratings.
            for (int z = 4; z < 20; z += 4) edge.Box(Stacks.Iron, new(0, -.22f, z), new(44, .18f, .09f));
        }
        // The loop ends at the fifth floor, so the edge of the roof gets its beam here.
        site.Box(Stacks.Iron, new(0, Storey * Floors - .2f, 0), new(44, .34f, .16f));
        // The names have to match the rooms of the plans: born on first, taught on second, wed on
        // third and late on top. The signs hang .15 m off the side walls at x = -22 and 22, and
        // side * -90 turns each of them into the room.
        foreach (var (age, floor) in ((string, int)[])[("BORN", 1), ("TAUGHT", 2), ("WED", 3), ("LATE", 4)])
            foreach (int side in (int[])[-1, 1]) site.At(side * 21.85f, Storey * floor + 1.9f, 10).Turned(side * -90).Sign(age);
        // over the galleries, and over whoever came in
        for (int i = 0; i < 5; i++)
            foreach (int side in (int[])[-1, 1])
                OnFile.Initial(site.At(side * 21.8f, 8.4f, i * 4 - 18).Turned(side * -90), $"{(side < 0 ? "ABCDE"[i] : "ZYXWV"[i])}");
        // The wall behind the player stands at z = -20, and a sign there looks up the hall without
        // a turn.
        OnFile.Initial(site.At(0, 7, -19.8f), "RETURN YOURSELF");
        // from the hall one sees where somebody walks, though not who
        for (int floor = 0; floor < Floors; floor++)
            for (int x = -20; x <= 20; x += 4)
                ReadingLamps.Lamp(site.At(x + .9f, Storey * floor + 2.24f, -.1f).Turned(180), 2);
        // One lift in each half, .3 m behind the open edge. It is built once from the ground and
        // gets the number and height of the floors, not once for each floor.
        foreach (int side in (int[])[-1, 1]) BookLift.Build(site.At(side * 8, 0, .3f), Floors, Storey);
        // a furnace is never far from where so much paper is
        foreach (int x in (int[])[-10, 10]) site.At(x, .15f, 10).Turned(pitch: -90).Lit(Lamps.Flame, 170, 20, 135, 60, haze: .7f);
        // The middle of the hall, which reaches from z = -20 to 0.
        site.At(0, 0, -10).HangingLamp(5.4f, 10, Lamps.Warm, 105, 19);
        Roof(site.At(0, Storey * Floors, 0));
        site.Put(new("Lamps") { new ReadingLamps(), new Hushes() });
        // Map.Build prepares only the bed and the strays by itself; this sound is neither, so it
        // is asked for here.
        site.Prepare(Paperwork.Hush);
    }

    /// <summary>A case in the middle of a cell, so that two lanes run past it, and a lamp at each end.</summary>
    static void Lane(Site at)
    {
        // After the quarter turn the local x runs along the lane. The case then stands parallel to
        // those on the 's' borders beside it, the lamps come to its two ends, and the four ways
        // lie 1 m to either side of it.
        at = at.North().Turned(90);
        at.Bookcase();
        foreach (int end in (int[])[-1, 1]) ReadingLamps.Lamp(at.At(end * 1.98f, 1.98f, 0).Turned(end * 90));
        foreach (int side in (int[])[-1, 1])
            foreach (int end in (int[])[-1, 1]) at.At(end * 1.2f, 0, side).Way();
    }

    /// <summary>Hangs over a crossing.</summary>
    static void Light(Site at)
    {
        at = at.North();
        at.Rod(Stacks.Brass, new(0, 2.2f, 0), new(0, 2.55f, 0), .02f);
        ReadingLamps.Lamp(at.At(0, 2.06f, -.2f));
    }

    /// <summary>Glass, snowed under.</summary>
    static void Roof(Site at)
    {
        // The roof reaches .2 m past the walls on all sides: half is 20 + .2, and the 22.2 below
        // is 22 + .2.
        const float rise = 4.5f, half = 20.2f;
        foreach (int side in (int[])[0, 180])
        {
            var slope = at.Turned(side);
            // The second quad has the same corners in reverse order, so it faces the other way and
            // the glass shows from inside and outside.
            slope.Quad(snowed, new(-22.2f, 0, half), new(-22.2f, rise, 0), new(22.2f, rise, 0), new(22.2f, 0, half))
                .Quad(snowed, new(22.2f, 0, half), new(22.2f, rise, 0), new(-22.2f, rise, 0), new(-22.2f, 0, half));
            // A girder each 4 m, at x = 2, 6 and so on to 22, under each second painted bar. The
            // slope turned by 180 has its own at x = -2 to -22 of the site.
            for (int x = 2; x <= 22; x += 2 * Bar) Girder(slope, new(x, -.05f, half), new(x, rise - .05f, 0), .14f, side == 0);
            // The gable: both upper corners are the same point, which makes the quad a triangle.
            // As slope is turned by 0 and by 180, this closes both ends.
            slope.Turned(90).Quad(ochre, new(-half, 0, 22.1f), new(0, rise, 22.1f), new(0, rise, 22.1f), new(half, 0, 22.1f))
                .Quad(ochre, new(half, 0, 22.1f), new(0, rise, 22.1f), new(0, rise, 22.1f), new(-half, 0, 22.1f));
        }
        // Level beams at the height of the eaves, at x = -18, -10, -2, 6 and 14. Each is split at
        // z = 0, since only the half above the stacks has people near it.
        for (int x = -18; x <= 18; x += 8)
        {
            Girder(at, new(x, 0, half), new(x, 0, 0), .16f, true);
            Girder(at, new(x, 0, 0), new(x, 0, -half), .16f, false);
        }
    }

    /// <summary>Over the hall nobody sees more of it than its lower side.</summary>
    static void Girder(Site at, Vector3 from, Vector3 to, float thick, bool isClose)
    {
        if (isClose)
        {
            at.Rod(Stacks.Iron, from, to, thick);
            return;
        }
        // The strip is widened along x only, so from and to need the same x. A girder .16 thick
        // becomes a strip of 2 * .104 = .208 m.
        Vector3 beside = new(thick * .65f, 0, 0), below = new(0, -.05f, 0);
        // The side that shows depends on the direction: all calls run towards smaller local z,
        // which makes the strip face down. With its ends swapped it would face up.
        at.Quad(Stacks.Iron, from + below - beside, to + below - beside, to + below + beside, from + below + beside);
    }

    /// <summary>One pane of the roof: nobody gets close enough to see that its bars are painted.</summary>
    static Picture Pane()
    {
        const int size = 128;
        Picture picture = new(size, size);
        // The colour depends on x alone, so the picture can be stretched down a slope of any
        // length. The two columns at either edge are bar, and where panes meet they form one of 4
        // pixels, about 6 cm at 2 m a pane.
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
                picture[x, y] = Math.Min(x, size - 1 - x) < 2 ? new(.3f, .15f, .07f) : new(.13f, .16f, .175f);
        return picture;
    }

    /// <summary>Books along the wall, and a lamp for whoever reads there.</summary>
    static void Alcove(Site at)
    {
        // Unlike Lane and Light this does not go back to north: books and lamp keep the turn that
        // the site comes with, so they stay together at the same wall.
        at.Books(1.88f);
        ReadingLamps.Lamp(at.At(0, 2.15f, -1.4f));
    }
}
