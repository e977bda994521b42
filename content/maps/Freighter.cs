/*
 * Builds a ship as three text plans stacked on one grid, with the holds and engine room at height
 * 0, the deck at 5 and the bridge at 8.2. Map holds the settings and keeps Build as a delegate;
 * Build runs the plans and then adds what crosses their cells, such as ribs, pipes and the sea.
 * Letters in the plans pick rooms, openings, borders and things from the tables, whose actions
 * receive a Site to furnish. Static fields are set from top to bottom, so materials must stand
 * before the rooms, and rooms and tables before the plans that read them.
 */
namespace HollowHunt;

/// <summary>A cargo ship at sea: holds below, containers on deck, and a bridge from which all of it can be seen.</summary>
public static class Freighter
{
    /// <summary>
    /// Heights from one floor to the next: main stands at 5, above at 5 + 3.2 = 8.2. Rooms with a
    /// ceiling must stay lower than their storey, as the holds do with 4.5 under 5 and the cabins
    /// with 2.7 under 3.2.
    /// </summary>
    const float Deck = 5, Bridge = 3.2f;

    /// <summary>
    /// Each material is one object shared by whatever names it: a new colour for grey shows on
    /// engine room walls, door leaves, coamings, stays and ribs alike.
    /// </summary>
    static readonly Material
        grey = new() { Surface = SurfaceKind.Plates, Color = new(.42f, .47f, .44f), SecondColor = new(.42f, .17f, .06f), Wear = .7f, Shine = .4f },
        hull = new() { Surface = SurfaceKind.Plates, Color = new(.42f, .2f, .15f), SecondColor = new(.42f, .16f, .05f), Wear = .7f, Shine = .3f },
        plates = new()
        {
            Surface = SurfaceKind.Plates, Color = new(.24f, .28f, .26f), SecondColor = new(.19f, .17f, .14f, .5f), Metal = .25f, Shine = .35f, Wear = .7f
        },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .23f, .16f), Size = 1.6f, Wear = .9f, Shine = .1f },
        sparring = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .37f, .23f), Size = 1.1f, Wear = .8f },
        bottle = new() { Surface = SurfaceKind.Plates, Color = new(.2f, .36f, .3f), SecondColor = new(.2f, .14f, .09f), Wear = .6f, Shine = .4f },
        gratings = new()
        {
            Surface = SurfaceKind.Tiles, Size = .35f, Color = new(.1f, .1f, .09f), SecondColor = new(.04f, .04f, .04f), Shine = .15f, Wear = .8f
        },
        cream = new() { Surface = SurfaceKind.Plates, Color = new(.62f, .62f, .52f), SecondColor = new(.46f, .22f, .09f, .8f), Wear = .6f, Shine = .4f },
        lino = new() { Surface = SurfaceKind.Tiles, Size = .5f, Color = new(.3f, .22f, .16f), SecondColor = new(.2f, .15f, .1f), Shine = .5f },
        wool = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .36f, .3f) },
        mahogany = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .17f, .09f), Shine = .5f, Size = 1.5f },
        signal = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .27f, .07f), SecondColor = new(.25f, .12f, .07f), Wear = .8f, Shine = .4f },
        green = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .36f, .27f), SecondColor = new(.16f, .14f, .1f), Wear = .7f, Shine = .4f },
        yellow = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .44f, .1f), SecondColor = new(.2f, .2f, .17f), Wear = .9f },
        sea = new() { Surface = SurfaceKind.Water, Color = new(.03f, .06f, .075f) };

    /// <summary>
    /// Set before the rooms and plans below it, which is fine only while Shape is stored and not
    /// yet called: during this initializer the plans are still null. Air is a lambda, so each call
    /// makes a fresh object. The points in Backdrop and Card are plain numbers that don't follow
    /// Deck or Bridge; Backdrop's 9.8, for instance, is 1.6 over the bridge floor at 8.2.
    /// </summary>
    public static readonly Map Map = new("Dead Freight")
    {
        Description = "Nine hundred miles from any harbour. The crew list has one name too many.",
        Air = () => new()
        {
            SkyTop = new(.04f, .07f, .12f), SkyHorizon = new(.13f, .18f, .24f), Stars = .8f, Clouds = .55f, FogColor = new(.09f, .125f, .155f),
            FogDensity = .013f, AmbientAbove = new(.29f, .34f, .41f), AmbientAround = new(.3f, .34f, .39f), AmbientBelow = new(.2f, .22f, .24f),
        },
        Moon = new(32, 60), Moonlight = .4f,
        Bed = Beds.Hull, Strays = [Strays.Groan, Strays.Creak], Echo = .25f, EchoSeconds = 2.2f, Roof = 11,
        Backdrop = (new(-14, 9.8f, 2), new(5.4f, 6.4f, 5.4f)),
        Card = (new(42.5f, 6.9f, -1), new(22.6f, 8.3f, -1.7f)),
        Unrest = .68f, UnrestAlone = 1.6f,
        Shape = Build,
    };

    /// <summary>
    /// Bare, Nook, Left and Amid hold actions, not results: Traces.Of and Traces.Or return one that
    /// is run later with a Site. The passage height of 2.5 is repeated for the ribs in Build, and
    /// the deck's 1.25 for the stays in Bulwark, so change those in pairs.
    /// </summary>
    static readonly Room
        engines = new()
        {
            Floor = gratings, Walls = grey, Ceiling = grey, Skirting = Stuffs.Iron, SkirtingHeight = .07f, Height = 4.5f, Underfoot = Ground.Metal,
            Wainscot = bottle, Joinery = new(yellow) { Apart = 0, HasPosts = false },
            Bare = Traces.Or(ShipWalls.Bare, .5f, Stowage.Frame, Stowage.Warning), Nook = ShipWalls.Nook,
            Left = Traces.Or(ShipWalls.Bare, .6f, Traces.Hose, Stowage.Frame, Stowage.Cages),
            Amid = Traces.Of(.3f, Bay)
        },
        hold = new()
        {
            Floor = boards, Walls = hull, Ceiling = hull, Skirting = Stuffs.Iron, Height = 4.5f, Underfoot = Ground.Wood, Wainscot = sparring,
            WainscotHeight = 2.1f, Joinery = new(Stuffs.Iron) { Apart = 0 },
            Bare = Stowage.Stencils, Nook = ShipWalls.Nook,
            Left = Traces.Of(1, Freight.Lashings, Stowage.Stencils, Stowage.Clocks, Stowage.Mirrors, Stowage.Cages),
            Amid = Traces.Of(.4f, Bay)
        },
        passage = new()
        {
            Floor = plates, Walls = grey, Ceiling = grey, Skirting = Stuffs.Iron, SkirtingHeight = .07f, Height = 2.5f, Underfoot = Ground.Metal,
            Bare = Side, Nook = ShipWalls.Nook, Left = Side
        },
        cabin = new()
        {
            Floor = lino, Walls = cream, Ceiling = cream, Skirting = mahogany, Wainscot = mahogany, WainscotHeight = 1, Height = 2.7f, Underfoot = Ground.Wood,
            Joinery = new(mahogany),
            Bare = ShipWalls.Bare, Nook = ShipWalls.Nook, Left = Traces.Or(ShipWalls.Bare, .6f, Traces.Coats, Traces.Shoes, Traces.Notices, Traces.Days),
                Amid = Traces.Of(.6f, Traces.Papers)
        },
        deck = new() { Floor = plates, Walls = grey, Height = 1.25f, Underfoot = Ground.Metal, Left = Bulwark, Facade = ShipWalls.Deck,
            Amid = Traces.Of(.3f, Bay) };

    /// <summary>
    /// Width comes first, then lower and upper edge, so what one walks through starts at 0. The
    /// porthole p is a true circle: 1.9 - 1.34 = .56 high, .56 wide, and Round is half of that,
    /// .28.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.05f) { Leaf = grey }, ['D'] = new(2, 0, 2.2f), ['w'] = new(1.5f, 1.1f, 2.1f, 2),
        ['o'] = new(1.2f, 0, 2.1f) { Leaf = grey, Round = .42f }, ['p'] = new(.56f, 1.34f, 1.9f, 1) { Round = .28f },
    };

    /// <summary>
    /// Edges that are built up instead of cut through a wall. Both get 3, the length of one cell's
    /// edge, and must follow Cell if it changes.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> borders = new() { ['r'] = at => at.Railing(Stuffs.Steel, 3), ['h'] = at => at.Coaming(grey, 3) };

    /// <summary>
    /// Looked up by the character after the room letter, so h here is a shelf while h on the edge
    /// of a cell is a coaming. The 1.38 given to bunks, desks, shelves and lockers is half a cell,
    /// 1.5, less .12, which brings them up to the wall; another Cell needs another number.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Turned(270).Put(new("PlayerStart")),
        ['*'] = at => at.SwingingLamp(2.1f, .35f, Lamps.Warm, 6.3f, 6.5f, at.Luck() < .3f),
        ['H'] = at => at.SwingingLamp(3.3f, 1.2f, Lamps.Sodium, 13.5f, 8, at.Luck() < .3f), ['R'] = at => at.WallLamp(1.95f, 1.36f, Lamps.Red, 3.2f, 6),
        ['F'] = at => at.Floodlight(Lamps.Sodium, failing: at.Luck() < .25f), ['G'] = at => at.Lantern(new(.2f, 1, .5f), 5, 12),
        ['C'] = at => at.North().Container(), ['S'] = at => at.North().Container(2),
        ['M'] = at => at.North().Engine(green, 4.5f), ['P'] = at => at.Pump(green, 4.5f), ['W'] = at => at.Windlass(), ['U'] = at => at.North().Funnel(hull),
        ['V'] = at => at.Turned(at.Luck(0, 360)).Cowl(cream), ['Y'] = at => at.North().Davits(true), ['y'] = at => at.North().Turned(180).Davits(false),
        ['A'] = at => at.North().At(1.5f, 0, 0).RudderGear(green, 4.5f),
        ['B'] = at => at.Bunks(wool, 1.38f), ['t'] = Mess, ['T'] = Birthday, ['K'] = at => at.Turned(180).Helm(), ['n'] = at => at.North().Turned(90).Radar(),
        ['J'] = Chart, ['j'] = at => at.Desk(1.38f),
        ['c'] = at => at.Crates(), ['k'] = at => at.Crates(6), ['h'] = at => at.Shelf(1.38f, ShipWalls.Kept),
        ['l'] = at => at.Lockers(signal, 1.38f, 5, mark: ShipWalls.Number),
        ['f'] = at => at.LooseDrum(), ['z'] = Freight.Sleepers, ['Y'] = Freight.Yours, ['.'] = _ => { },
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*HFGCSMPcfkz.";

    /// <summary>
    /// A cell takes three characters: its room, a thing or a blank, and the edge to the next cell.
    /// In "eM " the room is e and holds an engine; in "g oq" the o is an opening between g and q.
    /// The lines between the rows hold the edges above and below, with the letter doubled, as in
    /// pp.
    /// </summary>
    static readonly FloorPlan below = new("""
        +--+--+--+pp+--+pp+--+--+           +--+pp+--+pp+--+--+           +--+pp+--+--+--+
        |g  g oq  q  q* q  q op |           |u  u  u* u  u oq |           |p  p  p* p ou |
        +     +--+oo+--+--+--+  +--+--+--+--+  +oo+--+--+--+  +--+--+--+--+  +--+oo+--+  +--+--+--+--+--+
        |g  gA|e  e  eP e  e |p  pR p  p2 p ou |a  aC a  a |q  q  qR q  q op |dh d  dk|u  uR u of  f  ff|
        +     +              +--+oo+--+  +--+--+           +--+--+--+--+oo+--+        +--+--+--+        +
        |gR g |e  e  e  eM e  e  e DS^ s |aH A  A  A  A  ac|b  bS b  b  b  b*|dz Dz Dz Dz Dz dz|f* Fv f |
        +     +                    +     +                 +                 +                 +        +
        |Gv g |e  eH e  e  e  e  eH|S^ sRoa  A  A  Ak A  a Db  b  bH b  b  b Dd. DY D> D> D> dH|fl Fv fR|
        +     +                    +     +                 +                 +                 +        +
        |Gv g*|e  e  e  eM e  e  e |S^ s |a4 A  A  A  A  a3|b  bC b  bf b  bH|dz Dz Dz Dz Dz dzof  Fv f |
        +     +           +--+oo+--+     +--+           +--+oo+--+--+--+oo+  +        +--+--+--+        +
        |Gv gl|ef eh e  el|q  q  q* q  q op |a  a  aC a |u  u  u* u  u oq |bc|dc d  d |p  p* p off f  f |
        +     +--+--+oo+--+  +--+--+--+--+  +oo+--+--+--+  +--+--+--+--+  +--+--+oo+--+  +--+--+--+--+--+
        |g  g ou  uR u  u1oq |           |p  p  pR p  p ou |           |q  q  qR q  q op |
        +--+--+pp+--+pp+--+--+           +--+--+pp+pp+--+--+           +--+pp+--+pp+--+--+
        """)
    {
        // 32 columns of 3 make 96, so x runs from -48 to 48, and seven rows make z run from -10.5
        // to 10.5. Bulwark, Side, Bay, Build and the sea all rely on these limits as plain
        // numbers.
        Amid = amid,
        Cell = 3, Columns = 32, Storey = Deck, Frames = Stuffs.Iron, Steps = plates, Openings = openings, Things = things,
        Rooms = new()
        {
            ['e'] = engines, ['s'] = engines, ['S'] = Open(engines), ['g'] = engines, ['G'] = Open(engines),
            ['q'] = passage, ['p'] = passage with { Wainscot = cream }, ['u'] = passage with { Wainscot = hull, WainscotHeight = 1 },
            ['a'] = hold, ['A'] = Open(hold),
            ['b'] = hold, ['d'] = hold, ['D'] = Open(hold), ['f'] = hold, ['F'] = Open(hold),
        },
    };

    /// <summary>
    /// Its holes must lie exactly over the rooms in below that have no ceiling: x over S, X over G,
    /// and the blank cells inside the h edges over A, D and F. If one plan moves without the other,
    /// a floor closes the hatch or a hole opens onto a ceiling.
    /// </summary>
    static readonly FloorPlan main = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |o  o  o  o  O  O> O> O> O  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o |
        +        +ww+--+ww+--+ww+--+--+dd+                                                           +--+
        |o  o  o dKB K*dLB L |NB N dc  c*|o  oC o  oC o  o  o  oC o  oC o  o  o  oC o  o  o  oW oG o  o |
        +        +     +     +     +  +  +  +hh+hh+hh+hh+                       +hh+hh+hh+hh+     +hh+  +
        |o  o> o>|K  Kj|L  Lj|N  Nl|x rc wo h           ho  o  oS o  oS o  o  o h           ro  o h  ho |
        +hh+     +--+dd+--+dd+dd+--+  +  +  +           +                       +           +     +  +  +
        |X hoW o dc* c  c  c  c* c |x rc DoFh           ho  oF o  o  o  o  o  oFh            o@ o h  ho |
        +        +dd+--+--+--+--+DD+  +  +  +           +                       +           +     +  +  +
        |X ho  oFwm  mT m* mt m  m |x rc wo h           ho  o  oS o  oS o  o  o h           ro  o h  hol|
        +        +                 +rr+  +  +hh+hh+hh+hh+                       +hh+hh+hh+hh+     +  +  +
        |X ho  o wml m  mt m  m* m dc  c*|o  o  oC o  o  o  o  oC o  oC o  o  o  oC o  o  o  o  o  o  o |
        +        +--+ww+--+ww+--+--+dd+--+                                                           +--+
        |o  o  o  o  o  o  o  O  O< O< O< O  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o |
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // The copies made by "with" differ only in the named properties. x and X lose their floor,
        // so that one sees and passes between the storeys there; O keeps everything of the deck
        // but has walls of 4.4 instead of 1.25.
        Amid = amid,
        Cell = 3, Columns = 32, Storey = Bridge, Frames = Stuffs.Iron, Steps = plates, Openings = openings, Things = things, Borders = borders,
        Rooms = new()
        {
            ['o'] = deck, ['O'] = deck with { Height = 4.4f }, ['c'] = cabin, ['K'] = cabin, ['L'] = cabin, ['N'] = cabin, ['m'] = cabin,
            ['x'] = cabin with { Floor = null }, ['X'] = deck with { Floor = null }
        },
    };

    /// <summary>
    /// A raw string drops only the indentation of its closing quotes. The spaces left in front are
    /// blank columns that hold the bridge over its place on main, so moving the closing quotes
    /// shifts the whole storey. The lines end far short of 32 columns, and Columns gives the same
    /// grid width as the plans beneath.
    /// </summary>
    static readonly FloorPlan above = new("""
                                +rr+rr+rr+
                                 o  o  o r
                 +rr+rr+rr+rr+rr+ww+dd+ww+
                 rr  r  rY r  r |wj w  w w
                 +              +        +
                  r  rV r  rV r |w  wR wnw
                 +              +        +
                 rr  r  rU r  r dw  w  wKw
                 +              +        +
                 rr  r  r  r  r |w  wJ w w
                 +              +        +
                 rr  r  r  r  r dwh w  w w
                 +              +ww+ww+ww+
                 ro  o  oy o  o
                 +rr+rr+rr+rr+rr+
        """)
    {
        Amid = amid,
        Cell = 3, Columns = 32, Frames = Stuffs.Iron, Openings = openings, Things = things, Borders = borders,
        Rooms = new() { ['o'] = deck, ['r'] = deck, ['w'] = cabin },
    };

    /// <summary>A meal for four that went cold.</summary>
    static void Mess(Site at)
    {
        // Only the local parameter is replaced, so Birthday still has its own Site after calling
        // this.
        at = at.North();
        at.Table(mahogany, 2.1f, .8f);
        // The ends swap sides, from z = 1.4 to -1.4 and back, so the two strings cross over the
        // middle of the table.
        foreach (int side in (int[])[-1, 1]) at.Bulbs(new(-3, 2.6f, side * 1.4f), new(3, 2.6f, -side * 1.4f), .35f);
        // Four seats in two pairs, each placed from the unchanged Site, so that offsets don't add
        // up.
        for (int i = 0; i < 4; i++)
        {
            // Whole-number division and remainder spread i over the seats: 0 gives (-.55, -1), 1
            // gives (-.55, 1), 2 gives (.55, -1) and 3 gives (.55, 1).
            float x = i / 2 * 1.1f - .55f, z = i % 2 * 2 - 1;
            // Chairs on the far side get another 180 degrees to face the table, and all are up to
            // 30 degrees askew. The 9 keeps the draw for the last argument apart from the draws
            // for the angle, which use 0 to 3.
            at.At(x, 0, z * .75f).Turned(z > 0 ? 180 + at.Luck(-30, 30, i) : at.Luck(-30, 30, i)).Chair(mahogany, at.Luck(i + 9) < .25f);
            // Plate and cup both start at .755, on the table top, as does the cake in Birthday.
            // Another table height would leave them floating or sunk.
            at.Tube(Stuffs.Paper, new(x, .755f, z * .22f), new(x, .775f, z * .22f), .09f, .12f, 12)
                .Tube(Stuffs.Steel, new(x + .2f, .755f, z * .25f), new(x + .2f, .84f, z * .25f), .035f, sides: 8);
        }
    }

    /// <summary>Nobody has blown out the candles.</summary>
    static void Birthday(Site at)
    {
        // Lays the table first, for the cake stands on it. The cake is round and in the middle, so
        // it doesn't matter that this Site wasn't turned north.
        Mess(at);
        // Its top at .86 is where the candles begin.
        at.Tube(Stuffs.Paper, new(0, .755f, 0), new(0, .86f, 0), .13f, sides: 16);
        // Seven steps of 51 degrees make 357, near enough to a full ring. At .09 from the middle
        // the candles stay within the cake's radius of .13, and each flame sits at .945, just over
        // the tip at .93.
        for (int i = 0; i < 7; i++)
            at.Turned(i * 51).Tube(Stuffs.RedRust, new(0, .86f, .09f), new(0, .93f, .09f), .006f, sides: 5)
                .Ball(Stuffs.Glow(Lamps.Flame * 4), new(0, .945f, .09f), new(.012f, .03f, .012f), 6);
    }

    /// <summary>A course that was drawn night after night, and goes round in circles.</summary>
    static void Chart(Site at)
    {
        at = at.North();
        // A higher table than in Mess, .95. The sheet is .008 thick around .955, so its upper face
        // lies at .959.
        at.Table(mahogany, 1.2f, 2, .95f).Box(Stuffs.Paper, new(0, .955f, 0), new(.95f, .008f, 1.5f));
        // Fifteen strokes of 24 degrees close a circle, so 26 go round more than one and a half
        // times while the radius grows from .14 to .365, still inside the sheet's half width of
        // .475. Their undersides at .96 clear the paper by .001, which keeps the two surfaces from
        // flickering.
        for (int i = 0; i < 26; i++) at.Turned(i * 24).Box(Stuffs.RedRust, new(0, .961f, .14f + i * .009f), new(.1f + i * .002f, .002f, .008f));
        at.HangingLamp(2.05f, .65f, Lamps.Warm, 2.5f, 6);
    }

    /// <summary>The ship's side, with a ring here and there; other walls stay bare.</summary>
    static void Bulwark(Site at)
    {
        // The outer sides lie at z = 10.5 and x = 48, either way from the middle. Limits a little
        // inside them let those through and turn back the walls of the deckhouse.
        if (MathF.Abs(at.Origin.Z) < 10 && MathF.Abs(at.Origin.X) < 46) return;

        // With a draw from 0 up to 1 this gives 0 to 7: two parts in eight for a ring, one for
        // nets, two for a hawser, and three that match no case and stay empty.
        switch ((int)(at.Luck(70) * 8))
        {
            case 0 or 1: Traces.Ring(at); break;
            case 2: Stowage.Nets(at); break;
            case 3 or 4: Stowage.Hawser(at); break;
        }
        // Reached after every case, so stays stand along the whole side whether or not something
        // hangs there. 3 is the cell, 1.25 the height of the deck's walls.
        at.Stays(grey, 3, 1.25f);
    }

    /// <summary>In a passage: the ship's own side has portholes, and what is screwed or painted to all others.</summary>
    static void Side(Site at)
    {
        // The ship's side is at 10.5 and the passage's inner wall at 7.5, so 8.5 tells them apart.
        // The product is negative only when the wall faces back towards the middle line. Walls
        // that fail any of the tests go on to the choices below.
        if (MathF.Abs(at.Origin.Z) > 8.5f && at.Ahead.Z * at.Origin.Z < 0 && at.Luck(80) < .6f) Stowage.Porthole(at);
        else if (at.Luck(80) < .45f) ShipWalls.Bare(at);
        else Traces.Of(1, Stowage.Frame, Stowage.Warning)(at);
    }

    /// <summary>A number on the floor, as on ground for cargo: it grows towards the bow.</summary>
    static void Bay(Site at)
    {
        // Turned so that the strokes stand side by side across the new x axis.
        at = at.North().Turned(90);
        // One more for every 16 along the ship: a cell at x = -46.5 gives 1, one at 0 gives 4, one
        // at 46.5 gives 6.
        int number = (int)((at.Origin.X + 48) / 16) + 1;
        // Strokes are counted out and centred: three stand at -.3, 0 and .3. They start .001 above
        // the floor so that they don't flicker against it.
        for (int i = 0; i < number; i++) at.Box(yellow, new((i - (number - 1) / 2f) * .3f, .004f, 0), new(.13f, .006f, 1.2f));
        // A bar along both ends of the strokes, growing with the number: three strokes need 3 * .3
        // + .1 = 1.
        foreach (int side in (int[])[-1, 1]) at.Box(yellow, new(0, .004f, side * .68f), new(number * .3f + .1f, .006f, .09f));
    }

    /// <summary>From one column of the plan to another, in which row: where passages run straight.</summary>
    static readonly (int From, int To, int Row)[] lengths = [(2, 7, 0), (8, 10, 1), (13, 17, 0), (18, 22, 1), (23, 26, 0), (27, 29, 1),
        (2, 6, 6), (7, 9, 5), (12, 16, 6), (17, 21, 5), (22, 26, 6), (27, 29, 5)];

    /// <summary>
    /// For rooms under a hole in the deck: no ceiling, and walls that go up the full 5 instead of
    /// 4.5, which leaves no gap below the deck. The room passed in stays as it was.
    /// </summary>
    static Room Open(Room room) => room with { Ceiling = null, Height = Deck };

    /// <summary>
    /// Called through Map.Shape. The Site given is the floor of the holds in the middle of the
    /// ship, and all heights here count from it.
    /// </summary>
    static void Build(Site site)
    {
        // At makes a moved Site and leaves this one alone, so each storey is measured from the
        // bottom and not from the one before.
        below.Build(site);
        main.Build(site.At(0, Deck, 0));
        above.Build(site.At(0, Deck + Bridge, 0));

        // Column 16 and row 3 are the middle of the grid. (2, 7, 0) starts at x = -42, z = 9 and
        // runs 15, over columns 2 to 6: To is the first column no longer included. The last
        // argument is -1 for even rows and 1 for odd ones.
        foreach (var (from, to, row) in lengths)
            site.At((from - 16) * 3, 0, (3 - row) * 3).Turned(90).Ribs(grey, (to - from) * 3, 2.76f, 2.5f, row % 2 * 2 - 1);
        // Both run the length of the engine room, half a metre short of its ends at -42 and -21,
        // under its ceiling at 4.5 and above the passages of 2.5 that cut into its corners.
        site.Pipe(green, .2f, new(-41.5f, 4.1f, 7), new(-21.5f, 4.1f, 7)).Pipe(Stuffs.Steel, .12f, new(-41.5f, 4.2f, -7), new(-21.5f, 4.2f, -7));

        // 48 and 10.5 are half the length and half the width of the grid.
        site.Sea(sea, 48, 10.5f, 1.55f);
    }
}
