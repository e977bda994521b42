/*
 * Lays out a school of two storeys from two text plans and a few pieces built by hand. The letters
 * of the plans are looked up in shared tables of openings and things, and in a table of rooms that
 * each plan has for itself, so a layout is changed by changing a letter or its entry. Nothing is
 * built while the class loads: Map only holds Build, which sets out the town, the ground plan, the
 * lines on the hall floor and the upper plan, in that order. Static fields are filled from top to
 * bottom, so materials come before rooms, and rooms and colours before the plans that read them.
 */
namespace HollowHunt;

/// <summary>Two storeys around a yard, at an hour when nobody should be there.</summary>
public static class School
{
    /// <summary>
    /// These have to stay above the rooms, since a room filled earlier would store null for its
    /// surfaces. One instance serves several rooms, so a new colour shows wherever the material is
    /// used. Where one room alone should differ, it gets a material of its own made from a shared
    /// one, as south and across do with cream.
    /// </summary>
    static readonly Material
        lino = new() { Surface = SurfaceKind.Tiles, Size = 3, Color = new(.3f, .31f, .25f), SecondColor = new(.13f, .13f, .11f), Shine = .6f, Wear = .5f },
        green = new() { Surface = SurfaceKind.Plaster, Color = new(.42f, .52f, .44f), SecondColor = new(.37f, .46f, .39f), Wear = .5f },
        cream = new() { Surface = SurfaceKind.Plaster, Color = new(.72f, .68f, .56f), SecondColor = new(.65f, .61f, .49f), Wear = .6f },
        ceiling = new() { Surface = SurfaceKind.Plaster, Color = new(.6f, .6f, .56f), SecondColor = new(.55f, .54f, .49f), Wear = .6f },
        parquet = new() { Surface = SurfaceKind.Planks, Size = 1.4f, Color = new(.48f, .33f, .2f), Shine = .6f },
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.42f, .22f, .17f) },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.3f, .34f, .2f) },
        slabs = new() { Surface = SurfaceKind.Tiles, Size = 3, Color = new(.2f, .2f, .21f), SecondColor = new(.1f, .11f, .09f), Shine = .5f, Wear = .6f },
        white = new() { Surface = SurfaceKind.Tiles, Color = new(.62f, .66f, .64f), Shine = .6f, Wear = .7f },
        skirting = new() { Surface = SurfaceKind.Wood, Color = new(.26f, .2f, .15f), Shine = .45f },
        locker = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .34f, .4f), Wear = .7f },
        door = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .4f, .33f), Shine = .35f, Wear = .4f },
        beech = new() { Surface = SurfaceKind.Wood, Color = new(.55f, .4f, .24f), Shine = .4f };

    /// <summary>
    /// Air is a lambda, so each call makes a new object, and Shape holds a method that runs later.
    /// That is why the map may stand above the plans; an initialiser here that read ground or
    /// upstairs directly would get null.
    /// </summary>
    public static readonly Map Map = new("After the Bell")
    {
        Description = "Everyone was counted and went home. The count was wrong.",
        Air = () => new()
        {
            SkyTop = new(.05f, .08f, .15f), SkyHorizon = new(.12f, .17f, .26f), Stars = 1, Clouds = .3f, FogColor = new(.07f, .09f, .125f), FogDensity = .014f,
            AmbientAbove = new(.23f, .26f, .33f), AmbientAround = new(.27f, .3f, .37f), AmbientBelow = new(.2f, .215f, .24f),
        },
        Moon = new(34, 205), Moonlight = .5f,
        Bed = Beds.Halls, Echo = .3f, EchoSeconds = 1.6f, Roof = 6.8f, Unrest = .48f, UnrestAlone = 1.5f, MeetsFromAhead = false,
        Backdrop = (new(-14, 1.6f, -6), new(-4.1f, 4.4f, 11.2f)),
        Card = (new(-6, 1.6f, -12), new(-26, 1.6f, -12)),
        Shape = Build,
    };

    /// <summary>
    /// The copies south and across take all but the wainscot from corridor, so they must follow it,
    /// and a change to corridor reaches them too. The hall goes through both storeys: 3.6 up to the
    /// upper floor and the 3.1 of a room there make its 6.7.
    /// </summary>
    static readonly Room
        classroom = new()
        {
            Floor = lino, Walls = cream, Ceiling = ceiling, Skirting = skirting, WainscotHeight = 1.2f, Height = 3.1f, Underfoot = Ground.Tiles,
            Joinery = new(skirting) { Apart = 0 },
            Beams = skirting, Bare = SchoolWalls.Bare, Nook = SchoolWalls.Nook, Left = Traces.Or(SchoolWalls.Bare, .6f, Lessons.Drawings,
                Lessons.Drawings, Traces.Coats)
        },
        corridor = new()
        {
            Floor = lino, Walls = cream, Ceiling = ceiling, Skirting = skirting, Wainscot = green, WainscotHeight = 1.4f, Height = 3.1f,
            Joinery = new(skirting) { Apart = 0 },
            Underfoot = Ground.Tiles,
            Beams = skirting, Bare = SchoolWalls.Bare, Nook = SchoolWalls.Nook, Left = Traces.Or(SchoolWalls.Bare, .6f, Lessons.Drawings, Traces.Coats,
                Traces.Shoes)
        },
        south = corridor with { Wainscot = new(cream) { Color = new(.5f, .3f, .13f), SecondColor = new(.43f, .25f, .11f) } },
        across = corridor with { Wainscot = new(cream) { Color = new(.26f, .33f, .46f), SecondColor = new(.22f, .28f, .4f) } },
        library = new()
        {
            Floor = parquet, Skirting = skirting, Walls = green, Ceiling = ceiling, Height = 3.1f, Underfoot = Ground.Wood, Joinery = new(Stuffs.Oak),
            Beams = skirting, Bare = SchoolWalls.Bare, Nook = SchoolWalls.Nook
        },
        washroom = new() { Floor = white, Walls = cream, Ceiling = ceiling, Wainscot = white, WainscotHeight = 2, Height = 3.1f, Underfoot = Ground.Tiles,
            Bare = SchoolWalls.Wash },
        hall = new()
        {
            Floor = parquet, Walls = cream, Ceiling = ceiling, Skirting = skirting, Wainscot = Stuffs.Oak, WainscotHeight = 1.5f, Height = 6.7f,
            Joinery = new(Stuffs.Oak), Beams = Stuffs.Oak, Left = Traces.Of(.85f, Subjects.Honours, Subjects.Shields),
            Underfoot = Ground.Wood
        },
        yard = new() { Floor = grass, Walls = brick, Height = 3.6f, Bare = SchoolWalls.Outdoors, Underfoot = Ground.Grass },
        alley = new() { Floor = slabs, Walls = brick, Height = 3.6f, Bare = SchoolWalls.Outdoors, Underfoot = Ground.Concrete },
        // a hair lower than the floor above, through which its walls would show
        well = new() { Floor = lino, Walls = cream, Height = 3.594f, Underfoot = Ground.Tiles };

    /// <summary>
    /// The first three numbers are the width, the lower edge and the upper edge. W begins at 3.2,
    /// above the top of an ordinary room of 3.1, and P reaches 6.1, so both are only drawn on the
    /// borders of the high hall. Case counts, and the place in the plan decides which table is
    /// asked: d on a border is a door, d inside a cell is a desk.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.3f, 0, 2.15f) { Leaf = door }, ['D'] = new(2.6f, 0, 2.5f) { Leaf = door }, ['P'] = new(2.6f, 0, 6.1f), ['w'] = new(2.9f, .95f, 2.6f, 4),
        ['W'] = new(2.6f, 3.2f, 5.8f, 3)
    };

    /// <summary>
    /// Each action gets the site of its cell. Cells are 4 wide, so 1.88 is the way from the middle
    /// to just short of the wall, and things that stand at a wall are given it. A letter that
    /// leaves the walls free has to be added to amid as well. Setting the same letter twice raises
    /// no error: the later entry silently wins. The four digits make the same lair, each drawn
    /// once, on the ground floor.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Turned(270).Put(new("PlayerStart")),
        ['*'] = at => at.TubeLamp(3.05f, Lamps.Sick, failing: at.Luck() < .4f), ['u'] = at => at.Box(Stuffs.Steel, new(0, 3.05f, 0), new(.2f, .08f, 1.3f)),
        ['S'] = at => at.HangingLamp(5.6f, 1, Lamps.Sodium, 14, 12), ['L'] = at => at.HangingLamp(4.4f, 2.2f, Lamps.Warm, 12, 11),
        ['x'] = at => at.ExitSign(1.88f), ['X'] = at => at.North().Turned(270).ExitSign(1.88f).Chained(door, 1.88f),
        ['o'] = at => at.Lockers(locker, 1.88f, 8, at.Luck(7) < .45f, SchoolWalls.Sticker),
        ['O'] = at => at.Lockers(locker, 1.88f, 8, mark: SchoolWalls.Sticker),
        ['t'] = at => at.Desks(beech), ['T'] = at => Lessons.Drawings(at.Desks(beech).At(0, 0, -1.88f)), ['b'] = at => at.Blackboard(1.88f).BoardLamp(1.88f),
        ['l'] = at => at.Books(1.88f),
        ['w'] = at => at.Basins(1.88f), ['z'] = at => at.Cabins(locker, 1.88f),
        ['g'] = at => at.Basket(1.88f), ['r'] = at => at.North().Turned(90).Seats(beech), ['C'] = at => at.North().Photograph(beech),
        ['e'] = at => at.VaultingHorse(), ['j'] = at => at.North().Turned(270).WallBars(1.88f), ['N'] = at => at.North().Turned(180).WallBars(1.88f),
        ['m'] = at => at.Mats(), ['h'] = at => at.Shelf(1.88f, SchoolWalls.Kept, Stuffs.Oak), ['c'] = at => at.Crates(), ['d'] = at => at.Desk(1.88f),
        ['n'] = at => at.Bench(beech), ['a'] = at => at.BareTree(9), ['p'] = at => at.At(0, 0, -1.3f).Bench(Stuffs.Oak, 2.6f),
        ['V'] = at => at.Desks(beech).Planets(3.1f), ['G'] = at => at.Bones(), ['J'] = at => at.Jars(1.88f), ['Z'] = at => at.Projector(),
        ['Q'] = at => at.Aquarium(), ['M'] = at => at.WallMap(1.88f).Desks(beech), ['U'] = at => at.CountingFrame(),
        ['k'] = at => at.North().At(0, 0, -2).Ring(beech, 3.1f), ['P'] = at => at.Piano(1.88f), ['E'] = at => at.Easels(),
        // at the wall, so that one can come down at either end of the gallery
        ['Y'] = at => at.North().At(.95f, 0, -4).Ladder(),
        // the fire escape leaves room to pass below
        ['f'] = at => at.North().At(-1.1f, 0, -2).Flight(Stuffs.Plates, 1.5f, 3.6f, 8, Ground.Metal),
        ['F'] = at => at.North().Turned(180).At(1.1f, 0, -2).Flight(Stuffs.Plates, 1.5f, 3.6f, 8, Ground.Metal),
        ['B'] = at => at.WallLamp(2.4f, 1.88f, Lamps.Sodium, 6, 12, at.Luck() < .4f), ['R'] = at => at.At(-1.3f, 0, -1.4f).Drum(Stuffs.RedRust),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>
    /// A key here is at once a room letter in both plans, because Classrooms turns each entry into
    /// a room. The second colour is the first times .8, so A goes from .23 to .184 in red. The
    /// field has to be filled before the plans, which call Classrooms while they are initialised.
    /// </summary>
    static readonly Dictionary<char, Color> colors = new()
    {
        ['A'] = new(.23f, .31f, .39f), ['B'] = new(.47f, .35f, .16f), ['C'] = new(.42f, .19f, .16f), ['D'] = new(.25f, .37f, .27f),
        ['E'] = new(.36f, .27f, .34f), ['F'] = new(.45f, .4f, .24f), ['I'] = new(.24f, .38f, .38f), ['J'] = new(.4f, .28f, .2f),
    };

    /// <summary>Each has a colour of its own, so that one knows where one has been.</summary>
    static Dictionary<char, Room> Classrooms() =>
        colors.ToDictionary(c => c.Key, c => classroom with { Wainscot = new(cream) { Color = c.Value, SecondColor = c.Value * .8f } });

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*uSLtVGZUCemkanc";

    /// <summary>
    /// A cell takes three characters: the border on its left, its room and the thing in it. So
    /// |qBwAt reads as wall, alley with a wall lamp, window, classroom A with desks. The lines
    /// between hold the borders above and below the cells. In Rooms the entries in braces are set
    /// after the classrooms, so one that reused a classroom's letter would replace it.
    /// </summary>
    static readonly FloorPlan ground = new("""
        +--+ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+WW+WW+--+WW+WW+
        |qBwAt A1 AtdBt Bb BT|Ct Cb CtdDt Db DT|Gm G  Gg GN GjW
        +  +        +        +        +        +              +
        |q dAt AV AT|Bt BZ BT|Ct CG CT|Dt Dt DJ|G  Ge G  G  Gm|
        +  +--+dd+--+--+dd+--+--+dd+--+--+dd+--+              +
        |q dk2 k* ko ko ku ko ko k* ko ko ku kxDG  Gt GS Gt GjW
        +  +--+--+  +ww+ww+DD+ww+ww+ww+  +dd+--+              +
        |qBwLl LldM wy  y  y  y  y  y wM |Tw Tw|G  Gt Gt Gt GjW
        +  +     +  +                 +  +     +              +
        |qf|Ll L*|M wy  yn y  y  y  ynwM |T  Tz|Gm G  GS G  GeW
        +  +  +dd+  +                 +  +dd+--+--+--+DD+--+--+
        |qR|s^ s wM*Dy  y  y  y  y  y DM  M  MO M@ M* M  M  MX|
        +  +     +  +                 +  +dd+--+--+--+DD+--+dd+
        |q |s^ s |M wy  y  y  ya y  y wM*|U  Uz|Hr H  H  HL H W
        +  +     +  +                 +  +     +              +
        |qFds  s4DM wy  y  y  y  y  ynwM |Uw Uw|Hr H  HC H  H |
        +  +--+--+  +ww+ww+DD+ww+ww+ww+  +dd+--+              +
        |q dK  Ku Ko Ko K* Ko Ko Ku Ko Ko K* K PH  HS H  H  H W
        +  +--+dd+--+--+dd+--+--+dd+--+--+dd+--+              +
        |qBdE3 EQ ET|FM Ft FT|It IU IT|Jc Jd J |H  H< H< HL HYW
        +  +        +        +        +        +              +
        |q wEt Eb EtdFt Fb FT|It Ib ItdJ* Jh Jc|Hp H  H  H  H W
        +--+ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+--+--+--+--+--+
        """)
    {
        Amid = amid,
        Frames = Stuffs.Oak, Openings = openings, Things = things,
        Rooms = new(Classrooms())
        {
            ['k'] = corridor, ['K'] = south, ['M'] = across, ['L'] = library, ['T'] = washroom, ['U'] = washroom, ['G'] = hall, ['H'] = hall, ['y'] = yard,
            ['q'] = alley, ['s'] = well
        },
    };

    /// <summary>
    /// This keeps the 18 columns and 11 rows of the ground floor, with a lone + at the right where
    /// nothing stands, so that both lie on each other. Letters may change meaning: T is a washroom
    /// below and a library here. Rooms without a floor, such as y, x and Q, open onto the storey
    /// beneath. The short rails leave gaps for stairs: h covers 2.3 of 4 and leaves 1.7 for the
    /// fire escape of 1.5, s covers 2.05 and leaves 1.95 for the ladder of 1.8.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
        +--+--+--+--+ww+--+ww+ww+--+ww+ww+--+ww+
        |Q |        |Bt Bb BT|C  Ck CPdDt Db DT|
        +  +        +        +        +        +              +
        |Q |        |Bt BU BtdC  C  C |Dt DV DT|
        +ee+--+--+--+--+dd+--+--+dd+--+--+dd+--+              +
        |g dk  ku ko ko k* ko ko ku ko k  k* kx|
        +hh+dd+--+  +ww+ww+ww+ww+ww+ww+  +dd+--+              +
        |Q wL  LldM wy  y  y  y  y  y wM |T  Tl|
        +  +dd+--+  +                 +  +     +              +
        |Q wM  M  M wy  y  y  y  y  y wMu|T  Tl|
        +  +  +rr+  +                 +  +     +              +
        |Q wx  x rM wy  y  y  y  y  y wM dTl T |
        +  +     +  +                 +  +--+--+              +
        |Q wx  x rM*wy  y  y  y  y  y wM |U  Uw|
        +  +rr+rr+  +                 +  +     +              +
        |Q wM  M  M wy  y  y  y  y  y wM |U  Uw|
        +  +        +ww+ww+ww+ww+ww+ww+  +dd+--+rr+rr+rr+rr+rr+
        |Q wK  K  Ko Ko K* Ko Ko Ku Ko K  K* K Dv  v  v  v  v
        +hh+--+dd+--+--+dd+--+--+dd+--+--+dd+--+  +rr+rr+rr+ss+
        |g dEM Et ET|FE F* FEdIt IG IT|JE J  J*|v
        +ee+        +        +        +        +rr+           +
        |Q wEt Eb EtdF  FE Fc|It Ib ItdJd Jh Jh|
        +--+ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+              +
        """)
    {
        Amid = amid,
        Frames = Stuffs.Oak, Openings = openings, Things = things,
        Borders = new()
        {
            ['r'] = at => at.Railing(Stuffs.Oak, 4), ['e'] = at => at.Railing(Stuffs.Iron, 4), ['h'] = at => at.At(.8f, 0, 0).Railing(Stuffs.Iron, 2.3f),
            ['s'] = at => at.At(.97f, 0, 0).Railing(Stuffs.Oak, 2.05f)
        },
        Rooms = new(Classrooms())
        {
            ['k'] = corridor, ['K'] = south, ['M'] = across, ['L'] = library, ['T'] = library with { Outside = cream }, ['U'] = washroom,
            ['y'] = yard with { Floor = null, Height = 3.4f },
            ['x'] = well with { Floor = null, Ceiling = ceiling, Height = 3.1f }, ['v'] = hall with { Ceiling = null, Height = 3.1f },
            ['Q'] = alley with { Floor = null, Height = 3.4f }, ['g'] = alley with { Floor = Stuffs.Plates, Underfoot = Ground.Metal, Height = 3.4f },
        },
    };

    /// <summary>Narrow stairs up to the gallery, with a rail on the side of the hall.</summary>
    static void Ladder(this Site at)
    {
        // Y starts the flight 4 behind the middle of its cell, so a run of 6 ends 2 beyond the
        // middle, on the border where the rail s has its gap. The rise has to equal the height at
        // which Build sets the upper plan, or the last step misses the gallery.
        const float width = 1.8f, run = 6, rise = 3.6f, high = 1;
        at.Flight(Stuffs.Oak, width, rise, run, Ground.Wood);
        // closed below, up to the middle of the boards
        for (float from = 1; from < run; from += .5f)
        {
            // Measured at the far, higher end of the block. The flight climbs .6 for each metre,
            // so .3 over a block, and taking off .31 keeps the top just under the slope at the
            // near end too. The first block becomes .9 - .31 = .59 high, the last 3.29. Starting
            // at 0 would give -.01, a negative height.
            float top = (from + .5f) * rise / run - .31f;
            // Centred at half its height, so that it stands on the floor, and .03 narrower on each
            // side than the steps.
            at.Block(beech, new(0, top / 2, from + .25f), new(width - .06f, top, .5f), Ground.Wood);
        }
        // The run is cut into five equal parts with a post in the middle of each, so none stands
        // right at the foot or at the top.
        for (int i = 0; i < 5; i++)
        {
            // The first foot is .36 up and .6 along, the last 3.24 up and 5.4 along. Going on by
            // .72 and 1.2 gives the foot of the following post, so the pieces of the handrail meet
            // at the heads of the posts.
            Vector3 foot = new(-width / 2 + .05f, rise * (i + .5f) / 5, run * (i + .5f) / 5), next = foot + new Vector3(0, rise / 5, run / 5);
            at.Rod(Stuffs.Oak, foot, foot + new Vector3(0, high, 0), .05f);
            // The last post has no follower; a piece from there would end at 6.6, beyond the run
            // of 6.
            if (i < 4) at.Tube(Stuffs.Oak, foot + new Vector3(0, high, 0), next + new Vector3(0, high, 0), .03f, sides: 6);
        }
    }

    /// <summary>The way out, as those who were last to leave have left it.</summary>
    static void Chained(this Site at, Material leaf, float wall)
    {
        // From here z = 0 is the wall and larger z comes out into the room. The parts are layered
        // by it: frame and leaves, panes, two chains, padlock.
        at = at.At(0, 0, -wall);
        // As wide as the frame over its outer edges: each post reaches 1.28 + .06 = 1.34 from the
        // middle, twice that is 2.68.
        at.Box(Stuffs.Oak, new(0, 2.36f, .04f), new(2.68f, .12f, .1f));
        foreach (int side in (int[])[-1, 1])
        {
            // Each leaf runs from .015 to 1.205 off the middle, which leaves a slit of .03 between
            // the two. The dark pane ends at .067, in front of the leaf's .06, or it would be
            // hidden inside.
            at.Box(Stuffs.Oak, new(side * 1.28f, 1.2f, .04f), new(.12f, 2.4f, .1f)).Box(leaf, new(side * .61f, 1.16f, .03f), new(1.19f, 2.28f, .06f))
                .Box(Stuffs.Dark, new(side * .61f, 1.7f, .062f), new(.5f, .7f, .01f));
            // Nineteen links from -1.08 to 1.08, rising on one side and falling on the other, so
            // the chains cross at 1.1. A step of .05 up for .12 across is a slope of about 23
            // degrees, hence the roll. The links lie .13 apart but are .15 long, so they overlap,
            // and every other one is turned on edge. The .02 by side keeps one chain in front of
            // the other.
            for (int i = -9; i <= 9; i++)
                at.At(i * .12f, 1.1f + side * i * .05f, .1f + .02f * side).Turned(roll: side * 23)
                    .Box(Stuffs.Steel, default, i % 2 == 0 ? new(.15f, .07f, .015f) : new(.15f, .02f, .06f));
        }
        // Hangs before both chains, with its shackle from 1.07 to 1.17 around the height where
        // they cross.
        at.Box(Stuffs.RedRust, new(0, .98f, .17f), new(.17f, .2f, .07f)).Tube(Stuffs.Steel, new(0, 1.07f, .17f), new(0, 1.17f, .17f), .05f, sides: 8);
    }

    /// <summary>Lines for three games, painted over each other.</summary>
    static void Court(Site site, List<Vector2> outline)
    {
        // Only the box around the corners counts, so a room with a recess would get lines across
        // it. Min and Max throw on an empty outline.
        Vector2 low = new(outline.Min(p => p.X), outline.Min(p => p.Y)), high = new(outline.Max(p => p.X), outline.Max(p => p.Y)), size = high - low;
        // The long side of the court runs along the local z, so a room that is longer in x turns
        // the site by a quarter. Lifting by .003 keeps the paint out of the floor's surface.
        var at = site.At((low.X + high.X) / 2, .003f, (low.Y + high.Y) / 2).Turned(size.X > size.Y ? 90 : 0);
        // The sizes have to follow the turn, or the frames would run through the walls of a long
        // room.
        if (size.X > size.Y) size = new(size.Y, size.X);
        // In a room of 20 by 20 the three frames are 18 by 17.6, 15 by 14 and 3.6 by 17.6. Each is
        // lifted .002 above the one before, so that crossing lines don't flicker in the same
        // plane.
        Frame(new(.75f, .74f, .68f), size.X - 2, size.Y - 2.4f, 0);
        Frame(new(.2f, .34f, .55f), size.X - 5, size.Y - 6, .002f);
        Frame(new(.6f, .13f, .08f), 3.6f, size.Y - 2.4f, .004f);
        Material white = new() { Color = new(.75f, .74f, .68f) };
        at.Box(white, default, new(size.X - 2, .002f, .06f));
        // A ring of radius 1.8 made of straight strokes. Its length of 11.3 over 28 is .404, so
        // strokes of .42 overlap a little and leave no gaps. It is as wide as the narrow frame,
        // 3.6.
        for (int i = 0; i < 28; i++)
            at.Turned(i * 360 / 28f).Box(white, new(0, .001f, 1.8f), new(.42f, .002f, .06f));

        // Wide and far are measured between the middles of the lines, so the paint reaches .03
        // further out. It draws on the site that was moved and turned above, so that site has to
        // be set before the first call.
        void Frame(Color color, float wide, float far, float lift)
        {
            Material paint = new() { Color = color };
            foreach (int side in (int[])[-1, 1])
                at.Box(paint, new(side * wide / 2, lift, 0), new(.06f, .002f, far)).Box(paint, new(0, lift, side * far / 2), new(wide, .002f, .06f));
        }
    }

    static void Build(Site site)
    {
        // with the alley beside it the yard isn't in the middle
        site = site.At(-2, 0, 0);
        // The ground plan has 18 columns and 11 rows of 4, which makes 72 by 44; a plan that grows
        // needs new numbers here.
        site.Town(72, 44);
        ground.Build(site);
        // Outlines are relative to the site of the plan, so the court gets the same shifted site.
        // G is a hall as well but stays without lines, since only H is asked for.
        foreach (var (room, outline) in ground.Outlines())
            if (room == 'H') Court(site, outline);
        // The height comes from the ground plan itself, so the floors stay joined if its storey
        // changes; the ladder and the fire escapes have their 3.6 written out and would not
        // follow.
        upstairs.Build(site.At(0, ground.Storey, 0));
    }
}
