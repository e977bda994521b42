/*
 * Describes one map as data and turns it into geometry on demand. Materials go into room types,
 * room types go into text floor plans by letter, and the Map object carries the settings together
 * with Build, which is handed over as a delegate. When Build runs it lays the ground plan, then
 * two smaller plans shifted against it, and last the single pieces placed by hand coordinates. The
 * static fields fill from top to bottom, so materials must stay above the rooms that read them,
 * and rooms above the plans. Plans, offsets and loose coordinates share one frame, so moving a row
 * or column in the text means moving the numbers in Build too.
 */
namespace HollowHunt;

/// <summary>A cistern without water, the filter beds and pumps beside it, and the tunnels between them.</summary>
public static class Waterworks
{
    /// <summary>
    /// How far the basin and pit floors lie below ground. The tunnels are sunk by the same amount
    /// so that the floors meet. Column and the pump marked M use the bare sums 6.4 and 9, which
    /// must be changed by hand along with this.
    /// </summary>
    const float Depth = 2.8f;

    /// <summary>
    /// Several rooms and props share these, so one edit shows in many places: drowned lines the
    /// ring, the store and the tunnels, and paint covers doors, pumps, lockers and pipes alike.
    /// </summary>
    static readonly Material
        concrete = new() { Surface = SurfaceKind.Concrete, Color = new(.5f, .5f, .47f), Wear = .8f },
        wet = new() { Surface = SurfaceKind.WetConcrete, Color = new(.27f, .27f, .22f) },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .33f, .25f), Wear = .8f },
        drowned = new() { Surface = SurfaceKind.Bricks, Color = new(.2f, .24f, .19f), SecondColor = new(.12f, .15f, .12f), Shine = .7f, Wear = .9f },
        tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.5f, .66f, .6f), Shine = .5f, Wear = .75f },
        white = new() { Surface = SurfaceKind.Tiles, Color = new(.74f, .74f, .66f), Shine = .5f, Wear = .7f },
        worn = new() { Surface = SurfaceKind.Tiles, Color = new(.36f, .33f, .27f), Shine = .5f, Wear = .8f },
        cove = new() { Surface = SurfaceKind.Tiles, Color = new(.12f, .2f, .2f), Shine = .55f, Wear = .8f },
        plaster = new() { Surface = SurfaceKind.Plaster, Color = new(.58f, .6f, .47f), SecondColor = new(.46f, .46f, .35f), Wear = .7f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .3f, .2f) },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .43f, .32f) },
        earth = new() { Surface = SurfaceKind.Earth, Color = new(.33f, .26f, .18f) },
        paint = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .42f, .4f), SecondColor = new(.3f, .16f, .08f), Wear = .7f, Shine = .35f };

    /// <summary>So high the water stood, and left a line of lime.</summary>
    static readonly Joinery tide = new(new() { Surface = SurfaceKind.Plaster, Color = new(.6f, .58f, .48f), Wear = .8f }) { Apart = 0, HasPosts = false };

    /// <summary>
    /// This field is filled before the rooms and plans below it, which works because Shape only
    /// stores the method and reads no plan yet. Air is a lambda, so each call makes a fresh object.
    /// Roof lies above the tallest ceiling, the 6.2 of the pump hall.
    /// </summary>
    public static readonly Map Map = new("Low Water")
    {
        Description = "The city drinks elsewhere now. Nobody told what lived in the pipes.",
        Air = () => new()
        {
            FogColor = new(.1f, .135f, .14f), FogDensity = .016f, GroundFogDensity = .06f, GroundFogHeight = -2.6f, GroundFogFade = .7f,
            AmbientAbove = new(.31f, .36f, .37f), AmbientAround = new(.33f, .365f, .365f), AmbientBelow = new(.29f, .33f, .33f)
        },
        Bed = Beds.Pipes, Strays = [Strays.Drop], Echo = .35f, EchoSeconds = 3.2f, Roof = 6.6f,
        Backdrop = (new(-43, 1.9f, 2.5f), new(-23.4f, .5f, -1)),
        Card = (new(-26, 1.6f, 9), new(-6.4f, -.1f, 5.5f)),
        Unrest = .85f, UnrestAlone = 1.6f,
        Shape = Build,
    };

    /// <summary>
    /// Height counts from the room's own floor, so a sunken room adds its depth to share a ceiling
    /// with its neighbour: basin -2.8 + 6.4 = 3.6 like the ring, bed -1.6 + 5.8 = 4.2 like the
    /// filter hall, pit -2.8 + 9 = 6.2 like the pumps. Change one of a pair and the ceilings part.
    /// The numbers given to Traces.Hung repeat the Height of their room and must follow it.
    /// </summary>
    static readonly Room
        ring = new()
        {
            Floor = concrete, Walls = bricks, Wainscot = drowned, WainscotHeight = 1.5f, Joinery = tide, Ceiling = concrete, Height = 3.6f,
            Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .35f, Traces.Hose, Traces.Days, Traces.Coats)
        },
        basin = new() { Floor = wet, Walls = tiles, Ceiling = concrete, Level = -Depth, Height = Depth + 3.6f, Beams = concrete, Underfoot = Ground.Water },
        filter = new()
        {
            Floor = concrete, Walls = white, Ceiling = concrete, Skirting = cove, SkirtingHeight = .15f, Height = 4.2f, Underfoot = Ground.Tiles,
            Wainscot = tiles, WainscotHeight = 1.3f, Joinery = new(cove) { Apart = 0 },
            Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .4f, Traces.Hose, Traces.Coats,
                Traces.Notices)
        },
        bed = new() { Floor = sand, Walls = tiles, Ceiling = concrete, Level = -1.6f, Height = 5.8f, Underfoot = Ground.Gravel, Amid = Cistern.Graves(earth) },
        corridor = new()
        {
            Floor = concrete, Walls = plaster, Ceiling = concrete, Wainscot = tiles, Skirting = cove, SkirtingHeight = .15f, Height = 3,
            Joinery = new(cove) { Apart = 0 },
            Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .45f, Traces.Notices, Traces.Coats,
                Traces.Hose, Traces.Shoes)
        },
        pumps = new()
        {
            Floor = worn, Walls = bricks, Ceiling = concrete, Wainscot = white, Skirting = cove, SkirtingHeight = .15f, WainscotHeight = 1.8f, Height = 6.2f,
            Joinery = new(paint) { Apart = 0 },
            Underfoot = Ground.Tiles,
            Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .4f, Traces.Hose, Traces.Coats, Traces.Days),
                Amid = Traces.Of(.35f, Traces.Hung(6.2f))
        },
        pit = new() { Floor = wet, Walls = concrete, Ceiling = concrete, Level = -Depth, Height = Depth + 6.2f, Underfoot = Ground.Water },
        store = new()
        {
            Floor = concrete, Walls = bricks, Wainscot = drowned, WainscotHeight = 1.5f, Joinery = tide, Ceiling = concrete, Height = 3.4f,
            Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .4f, Traces.Days, Traces.Cases, Traces.Shoes),
            Amid = Traces.Of(.5f, Traces.Hung(3.4f), Traces.Papers)
        },
        office = new()
        {
            Floor = boards, Walls = plaster, Outside = bricks, Ceiling = plaster, Wainscot = Stuffs.Oak, Skirting = Stuffs.Oak, WainscotHeight = 1,
            Joinery = new(Stuffs.Oak),
            Height = 2.9f,
            Underfoot = Ground.Wood, Beams = concrete, Bare = WorksWalls.Bare, Nook = WorksWalls.Nook, Left = Traces.Or(WorksWalls.Bare, .5f,
                Traces.Coats, Traces.Notices)
        },
        tunnel = new()
        {
            Floor = wet, Walls = bricks, Ceiling = bricks, Wainscot = drowned, WainscotHeight = 1.5f, Joinery = tide, Height = 2.45f, Underfoot = Ground.Water
        };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*LiOTBPMrc";

    /// <summary>
    /// A cell takes three characters: its left border, its room, and the thing in it. The place
    /// decides the meaning, so d is a door in the first and a desk in the third, and "rw*" is a
    /// railing, a ring cell and a lamp. The lines between hold the borders above and below. Cells
    /// are 4 wide, so 22 columns run from x -44 to 44, and 15 rows from z 30 at the top to -30 at
    /// the bottom.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |f2 f  f* f  fl f  f  f  f  f  f  f  f* f Dk |p  p  p  p  p  p  p1|
        +  +rr+  +rr+  +rr+  +rr+rr+  +rr+rr+  +  +  +                    +
        |f rg  g^ g rf rg  g^ g  g rf rg  g  g^rf |k Dp  pL p  p  p  p  p |
        +  +        +  +           +  +        +  +  +     +  +rr+rr+     +
        |f rg  gO g rf rg  gO g  g rf rg  gO g rf |k*|p  p rq^ q  q rp  pP|
        +  +        +  +           +  +        +  +  +     +        +     +
        |f rg  g  gvrf rg  g  gv g rf rgv g  g rf |kl|p  p rq^ q  q rp  p |
        +  +rr+rr+  +  +rr+rr+  +rr+  +  +rr+rr+  +  +     +        +     +
        |f  f  f  f  f* f  f  f* f  f  f  f* f  f dk |pP p rq  qM q rpL p |
        +--+--+--+DD+--+--+--+--+--+--+DD+--+--+--+  +     +        +     +
        |w  w  w  w  w* w  w* w  w  w  w  w  w* w dk*|p  p rq  q  qvrp  p |
        +  +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+  +  +     +        +     +
        |w* b< b< b  b  b  b  b  b  b  b  b  b uw |kl|p  p uq  q  qvrp  pP|
        +  +                                   +  +  +     +rr+uu+  +     +
        |w rb  bi b  bi b  bi b  bi b  bi b  b4rw |k DpP pL p  p  p  p  p |
        +  +                                   +  +  +                    +
        |w  b  b  b  b  b  b  b  b  b  b  b  b  w |k*|p  p  p  p  p  p  p3|
        +  +                                   +  +  +--+--+--+DD+--+--+dd+
        gw*rb  b  b  b  b  b  b  b  b  b  b  b rw*|k |s  sh sc sl s  sY s |
        +  +                                   +  +  +                    +
        |w rb  bi b  bi b  bv b  bi b  bi b  b uw |k*|sh sT s  sT s  s* s |
        +  +                                   +  +  +                    +
        |w  b< b< b  b  b  bv b  b  b  b  b> b> w |k Ds  s  s* s  s  s  sr|
        +  +rr+rr+rr+rr+rr+  +rr+rr+rr+rr+rr+rr+  +  +                    +
        |w  w  w  w* w  w  w  w  w  w  w* w  w  w Dk |sr sY sT s  s  sT s |
        +dd+--+dd+--+--+--+DD+--+--+dd+--+--+--+--+  +                    +
        go  oB o  o de  e  e@ ed|nl n* n  nddm* mc|k*|s  s* s  sY sc s  s |
        +           +           +           +     +  +                    +
        |oh oh od oh|e  eB er ehdn  nB n  nc|mh m dk ds  s  s  s  s  sh s |
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // Of the letters in Things, only h, d, l and Y are missing from this string; a new thing
        // that stands clear of the walls has to be added to it. The letters o, e, n and m all
        // point to the one office room, so a change there alters all four.
        Amid = amid,
        Frames = Stuffs.Iron, Steps = concrete,
        Rooms = new()
        {
            ['w'] = ring, ['b'] = basin, ['f'] = filter, ['g'] = bed, ['k'] = corridor, ['p'] = pumps, ['q'] = pit, ['s'] = store, ['o'] = office,
            ['e'] = office, ['n'] = office, ['m'] = office
        },
        Openings = new()
        {
            ['d'] = new(1.3f, 0, 2.15f) { Leaf = paint }, ['D'] = new(2.6f, 0, 2.6f) { Leaf = paint }, ['u'] = new(2.4f, 0, 2.3f, Below: true),
            ['g'] = new(1.5f, 0, 2.15f)
        },
        Borders = new() { ['r'] = at => at.Railing(Stuffs.Rust, 4) },
        Things = new()
        {
            ['@'] = at => at.Turned(-4).Put(new("PlayerStart")),
            ['*'] = at => at.HangingLamp(2.4f, .6f, Lamps.Warm, 9, 11, failing: at.Luck() < .3f),
            ['B'] = at => at.North().Canteen(Stuffs.Oak).HangingLamp(1.9f, 1, Lamps.Warm, 9, 11, failing: at.Luck() < .3f),
            ['L'] = at => at.HangingLamp(4.6f, 1.6f, Lamps.Sick, 16, 15),
            ['i'] = Column, ['P'] = at => at.Pump(paint, 6.2f), ['M'] = at => at.Pump(paint, 9),
            ['O'] = at => at.Valve(paint), ['T'] = at => at.Tank(paint), ['r'] = at => at.Drum(Stuffs.RedRust, at.Luck() < .4f),
            ['c'] = at => at.Crates(), ['Y'] = at => at.Mains(concrete),
            ['h'] = at => at.Shelf(1.88f, WorksWalls.Kept, Stuffs.Rust), ['d'] = at => at.Desk(1.88f),
            ['l'] = at => at.Lockers(paint, 1.88f, mark: WorksWalls.Tide),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
    };

    /// <summary>Under the walks, from the cistern to the pumps and back.</summary>
    static readonly FloorPlan tunnels = new("""
        +--+--+--+--+
         t  t  t* t
        +--+--+--+--+  +  +
                       |t |
                       +  +
                       |t*|
                       +  +
                       |t |
        +--+--+--+--+--+  +
         t  t  t  t  t* t |
        +--+--+--+--+--+--+
        """)
    {
        Amid = amid,
        Rooms = new() { ['t'] = tunnel },
        Things = new() { ['*'] = at => at.WallLamp(1.9f, 1.86f, Lamps.Red, 3, 10) },
    };

    /// <summary>Behind the western wall, beside the main that the city once drank from.</summary>
    static readonly FloorPlan gallery = new("""
        +--+
        |t
        +  +
        |t*
        +  +
        |t
        +  +
        |t
        +  +
        |t
        +  +
        |t*
        +--+
        """)
    {
        Amid = amid,
        Rooms = new() { ['t'] = tunnel },
        Things = new() { ['*'] = at => at.North().At(0, 2.3f, 0).Turned(90).WallLamp(0, 1.9f, Lamps.Red, 3, 10) },
    };

    /// <summary>
    /// The offsets below are worked out from the ground plan's cells, with x growing to the right
    /// of the text and z growing towards its top.
    /// </summary>
    static void Build(Site site)
    {
        // Laid at the site's own origin, which makes its frame the one that the later coordinates
        // are measured in.
        plan.Build(site);
        // Six columns and five rows around this point cover x 8 to 32 and z 6 to -14. The open
        // ends then meet the four u openings, two in the basin's east side at x 8 and two in the
        // pit. With a height of 2.45 the tunnel ceiling stays .35 below the ground floor.
        tunnels.Build(site.At(20, -Depth, -4));
        // One column of six rows, covering x -48.2 to -44.2 and z -2 to -26. Its plan has no
        // right-hand wall, since the outer wall of the ground plan at x -44 closes that side.
        gallery.Build(site.At(-46.2f, 0, -14));
        // Sills for the two g openings in the west wall, whose rows have their middles at z -8 and
        // -24. Each is as wide as the opening, 1.5, and bridges the .2 between the gallery floor
        // and the building; its top lies .005 under the floor to keep the surfaces apart.
        foreach (int z in (int[])[-8, -24]) site.Block(concrete, new(-44.1f, -.13f, z), new(.3f, .25f, 1.5f));
        // The pipe gets a plain box for collision, from the floor up to 2, so nobody slips under
        // its round side. The box ends at x -46.2, which leaves a walk 2 wide beside it.
        site.Pipe(paint, .75f, new(-47, .95f, -2.1f), new(-47, .95f, -25.9f)).Solid(new(-47, 1, -14), new(1.6f, 2, 24), Ground.Metal);
        // The middle of the basin, x -40 to 8, in the one row whose ends have no railing in the
        // plan.
        Bridge(site.At(-16, 0, -4));
        // This and the punt are lowered by Depth to rest on the basin floor.
        site.At(-24.5f, -Depth, -8).Turned(90).Carcass();
        site.At(-5, -Depth, 3).Turned(60).Punt();
        // Set on the basin floor and given the basin's full height, 2.8 + 3.6 = 6.4, so that each
        // reaches its ceiling.
        foreach (var (x, z) in ((float, float)[])[(-23.5f, -8), (-12, 2), (-4, -11), (4, -1)]) site.At(x, -Depth, z).Skylight(Depth + 3.6f, new(.6f, .85f, 1));

        // what once ran here still hangs under the ceilings
        site.Pipe(paint, .3f, new(-43, 3.1f, 9.3f), new(11.4f, 3.1f, 9.3f), new(11.4f, 3.1f, -21)).Pipe(Stuffs.RedRust, .1f, new(12.4f, 2.75f, 29.6f),
            new(12.4f, 2.75f, -29.6f)).Pipe(Stuffs.Steel, .06f, new(12.75f, 2.8f, 29.6f), new(12.75f, 2.8f, -29.6f));
        // The first runs through the store under its ceiling of 3.4, the second along the top row
        // of the filter hall under 4.2.
        site.Pipe(paint, .25f, new(17, 3, -7), new(17, 3, -29.5f)).Pipe(paint, .25f, new(-43, 3.6f, 29.2f), new(11.5f, 3.6f, 29.2f));
    }

    /// <summary>
    /// Placed by the letter i, which stands only in basin cells, so zero is the basin floor and 6.4
    /// its ceiling.
    /// </summary>
    static void Column(Site at)
    {
        // Shaft, foot and head: the foot narrows from .62 to .5, and the head widens from .42 to
        // .95 over the last .8. The tiled sleeve further down is .02 wider than the shaft, or the
        // two surfaces would flicker through each other. A single box serves as collision for the
        // whole.
        at.Tube(concrete, default, new(0, 6.4f, 0), .42f, sides: 14, closed: false).Tube(concrete, default, new(0, .5f, 0), .62f, .5f, 14)
            .Tube(concrete, new(0, 5.6f, 0), new(0, 6.4f, 0), .42f, .95f, 14, false);
        // the mark that the water left
        at.Tube(tiles, default, new(0, 2.1f, 0), .44f, sides: 14, closed: false).Solid(new(0, 3, 0), new(.8f, 6, .8f));
    }

    /// <summary>Straight across the cistern.</summary>
    static void Bridge(Site at)
    {
        // Twelve basin cells of 4, measured from the middle, so 24 reach to either side. It must
        // grow or shrink with the basin in the plan.
        const float length = 48, width = 1.8f;
        // Half the thickness below zero puts the top exactly level with the walks, leaving no step
        // at the ends.
        at.Block(Stuffs.Plates, new(0, -.06f, 0), new(length, .12f, width), Ground.Metal);
        // The sign picks the edge, at -.9 and .9 from the middle line.
        foreach (int side in (int[])[-1, 1])
        {
            at.At(0, 0, side * width / 2).Railing(Stuffs.Rust, length);
            // A girder from -.35 to -.05, whose upper part overlaps the deck so that no gap shows
            // between them.
            at.Box(Stuffs.Rust, new(0, -.2f, side * width / 2), new(length, .3f, .1f));
        }
    }
}
