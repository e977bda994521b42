/*
 * Builds a tram yard in layers. A plan drawn in letters gives the ground, the rooms and the small
 * things; loops then lay rows of trams over its two fields of y, and signs, beams, lamps, streets
 * and rain follow. Map hands out Build as its Shape, and Build calls Row for the lines of both
 * fields. Positions in Build are metres in the plan's own frame, so a change to the drawing has to
 * be carried over to them by hand.
 */
namespace HollowHunt;

/// <summary>A yard full of trams in the rain. All have their lights on, and all look the same way.</summary>
public static class TramDepot
{
    /// <summary>
    /// Static fields are set from top to bottom, so materials must stay above the rooms that take
    /// them, and rooms above plan; otherwise a null is copied.
    /// </summary>
    static readonly Material
        setts = new() { Surface = SurfaceKind.Tiles, Color = new(.2f, .18f, .175f), SecondColor = new(.06f, .052f, .05f), Size = 1.2f, Shine = .9f,
            Wear = .9f },
        tar = new() { Surface = SurfaceKind.WetConcrete, Color = new(.17f, .155f, .15f), Wear = .9f },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.42f, .22f, .15f), Wear = .8f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .24f, .15f), Shine = .4f },
        tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.66f, .6f, .5f), SecondColor = new(.3f, .24f, .18f), Shine = .8f, Wear = .7f },
        buff = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .46f, .3f), SecondColor = new(.45f, .3f, .2f), Wear = .5f },
        plum = new() { Surface = SurfaceKind.Plaster, Color = new(.47f, .25f, .24f), SecondColor = new(.34f, .2f, .18f), Wear = .5f },
        panes = Stuffs.Glow(new(1.1f, .62f, .25f));

    /// <summary>
    /// Air is a function and gives a new object on each call. Shape holds the method and not its
    /// result, so plan, which is set further down, is read only when Build runs.
    /// </summary>
    public static readonly Map Map = new("All Change")
    {
        Description = "Forty trams, no drivers. Every one goes to your street.",
        Air = () => new()
        {
            SkyTop = new(.1f, .085f, .095f), SkyHorizon = new(.37f, .3f, .29f), FogColor = new(.3f, .26f, .255f), FogDensity = .014f,
            AmbientAbove = new(.36f, .31f, .31f), AmbientAround = new(.28f, .24f, .235f), AmbientBelow = new(.18f, .15f, .145f), EyeRange = .8f,
        },
        Bed = Beds.Night, Strays = [TramSounds.FarBell], Echo = .08f, EchoSeconds = .9f, Roof = 4.6f,
        Backdrop = (new(-38, 1.9f, -6), new(-24, 1.6f, 2)),
        Card = (new(-37, 1.6f, -3), new(-24, 1.8f, 1)),
        Unrest = .7f, UnrestAlone = 1,
        Shape = Build,
    };

    /// <summary>
    /// A copy made by with keeps what it doesn't name. Wash, canteen and office share the bricks
    /// outside and the panes of lost, and a new value there reaches them too. Wash sets Left,
    /// Wainscot and Joinery to null because it would otherwise inherit them.
    /// </summary>
    static readonly Room
        yard = new() { Floor = setts, Walls = bricks, Height = 3, Left = TramYard.Outside, Underfoot = Ground.Concrete },
        apron = yard with { Amid = TramYard.Amid },
        lost = new() { Floor = boards, Walls = buff, Ceiling = boards, Wainscot = Stuffs.Oak, Height = 3.4f, Underfoot = Ground.Wood, Outside = bricks,
            Windows = panes, Joinery = new(Stuffs.Oak),
            Left = TramYard.Left, Bare = TramWalls.Bare, Nook = TramWalls.Nook },
        wash = lost with { Floor = tar, Walls = tiles, Wainscot = null, Height = 4.2f, Underfoot = Ground.Water, Left = null, Joinery = null },
        canteen = lost with { Floor = tiles, Walls = Trams.Cream, Underfoot = Ground.Tiles, Height = 3, Wainscot = tiles },
        office = lost with { Walls = plum, Height = 3 };

    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = Stuffs.Oak }, ['D'] = new(1.9f, 0, 2.3f), ['G'] = new(3.3f, 0, 3.3f), ['w'] = new(2.8f, .8f, 2.4f, 3),
    };

    /// <summary>
    /// A cell takes three characters: its left border, the letter of its room and the letter of a
    /// thing. The lines with + hold the borders above and below. Place decides what a letter means:
    /// d is a door in a border and a drum in a cell. Spaces count, as they keep the cells in their
    /// columns.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +--+--+--+--+--+rr+--+--+--+--+--+--+--+--+--+--+rr+  +  +  +  +  +  +  +  +
        |lp lr lp lr lh|au|w  wdbw  wtbw  wnbw  wtbw  wd|a1r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        |l  l  lP l  l GaiGw  wtbw  w  w  w  w  w bw  wtGa r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        |lh lr l  lr lp|a |w  w bw  wtbw  wnbw  wtbw  w |air
        +dd+--+dd+--+ww+  +--+ww+--+DD+--+ww+--+DD+--+--+  +rr+rr+rr+rr+rr+rr+rr+rr+
        ra  a  aq a  a  au y  y  y  y  y  y  y  au y  y  y  y  y  y  y  au a  ay a2r
        +rr+  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra raz au a  ai y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  ai a  a r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           rairas a  a  a  y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  az a  a  aWr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra ra  a  a  ae y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  a  aq a r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra ra  a@ a  a  y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  au a  a r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra ra  a  au a  y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  a  ae asr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra ras a  az ae y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  ay a  a r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           raira  a  ai a  y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  a  a  azr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra ray aH a  a  y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  a  ai a  a r
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
           ra  a  a  au ay y  y  y  y  y  y  y  a  y  y  y  y  y  y  y  au az a  a3r
        +  +rr+rr+rr+rr+rr+--+dd+--+rr+rr+rr+rr+rr+--+DD+--+ww+ww+--+DD+--+rr+  +rr+
                          |ol o  oT|az a  ai a  as|cT c  cT c  cT c  c  cT|as a  azr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
                          |o  ow ohda  a  a  a  a dch c  ck ck ck c  cT c4da  au air
        +  +  +  +  +  +  +--+--+--+rr+rr+rr+rr+rr+--+--+--+--+--+--+--+--+rr+rr+rr+
        """)
    {
        // Things that leave the walls of their cell free; a new letter of that kind goes here as
        // well as into Things.
        Amid = "@1234isuqpPyztdT",
        Frames = Stuffs.Iron, Openings = openings, Borders = new() { ['r'] = TramYard.Fence, ['b'] = TramYard.Brushes },
        Things = new()
        {
            ['@'] = at => at.North().At(1.6f, 0, 0).Turned(90).Put(new("PlayerStart")),
            ['i'] = at => at.Pole(14), ['e'] = at => at.Lever(), ['s'] = at => at.SandBin(), ['H'] = at => at.Shelter(90), ['W'] = at => at.Shelter(270),
            ['u'] = at => at.Open(at.Luck(0, 360, 2)), ['q'] = at => at.Umbrellas("YOUR STREET", 1.1f),
            ['p'] = at => at.Umbrellas(stops[(int)(at.Luck(3) * stops.Length)], at.Luck(.5f, 1, 4)), ['P'] = at => at.Umbrellas("YOUR STREET", 2.9f),
            ['r'] = at => at.Rack(), ['y'] = at => at.Wheels(), ['z'] = at => at.Sleepers(), ['k'] = at => at.Counter(1.88f), ['t'] = at => at.North()
                .Turned(90).TubeLamp(4, Trams.Glare, 12.5f, 8.5f, at.Luck() < .2f),
            ['h'] = at => at.Wardrobe(Stuffs.Oak, 1.88f), ['d'] = at => at.Drum(Stuffs.RedRust), ['n'] = at => at.Basins(1.88f), ['T'] = at => at.North()
                .Canteen(Stuffs.Oak),
            ['l'] = at => at.Lockers(Trams.Cream, 1.88f, 7, mark: TramWalls.Livery), ['w'] = at => at.Desk(1.88f),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
        Rooms = new() { ['y'] = yard, ['a'] = apron, ['l'] = lost, ['w'] = wash, ['c'] = canteen, ['o'] = office },
    };

    /// <summary>
    /// The letter p scales a draw by the length and cuts off the fraction: .5 of 3 gives 1, MARKET.
    /// That stays in range as long as the draw is below 1.
    /// </summary>
    static readonly string[] stops = ["HARBOUR", "MARKET", "CEMETERY"];

    /// <summary>Metres from line to line, and how long trams are; the short ones are works cars.</summary>
    const float Apart = 4, Long = 12.4f, Short = 5.8f;

    static void Build(Site site)
    {
        // Cells are 4 m wide and the middle cell of the plan lies at 0, 0. Counted from 0, the
        // left field of y takes columns 6 to 12 of 25, from (6 - 12) * 4 = -24 to 0, so its rows
        // are centred on x -12. Columns 14 to 20 give 20 for the right field in the same way. One
        // more column would shift all of this.
        plan.Build(site);
        // beyond the crossing lines lie half as far aside, so that every lane ends before a lamp
        for (int i = 0; i < 9; i++) Row(site.At(-12, 0, i * Apart - 18).Turned(270), i, MathF.Abs(i - 4.5f) < 1 ? 26 : 12, MathF.Abs(i - 4.5f) < 1);
        for (int i = 0; i < 8; i++)
        {
            var line = site.At(20, 0, i * Apart - 16).Turned(270);
            // the way on from where one begins is free, as far as one sees
            if (i == 4) line.Line(28);
            else Row(line, i + 1, 9, false);
            // Half a distance aside is the lane between two lines. The seven points fall on x 8 to
            // 32, the middles of the y cells, and the free line gets them too.
            for (int z = -12; z <= 12; z += 4) line.At(Apart / 2, 0, z).Way();
        }
        site.At(-6, 0, 24).Turned(270).Line(40).Tram(Long, true, 8);
        site.At(44, 0, -8).Tram(Long, true, 9);
        site.At(4, 0, -2).GlassBridge(24, 3.55f);
        site.At(2.9f, 6.5f, -2).Turned(270).NeonSign("ALL CHANGE", 1.1f, 14);
        site.At(22, 3.7f, -21.7f).NeonSign("CANTEEN", .7f);
        site.At(-34, 3, 17.6f).Turned(180).NeonSign("LOST PROPERTY", .45f);
        // Length, depth and height repeat the room: five by three cells make 20 by 12, and 3.4 is
        // the Height of lost. Whoever changes a room must change its beams too.
        site.At(-40, 0, 24).Beams(20, 12, 3.4f);
        site.At(22, 0, -26).Beams(32, 8, 3);
        site.At(-20, 0, -26).Beams(12, 8, 3);
        site.At(-6, 0, 24).Beams(40, 12, 4.2f);
        foreach (var (x, z) in ((float, float)[])[(-44, 24), (-36, 24), (13, -26), (21.5f, -26), (30, -26), (-20, -26)]) site.At(x, 0, z).RoomLamp(2.35f, .65f);
        // their rails go on to the gate, and to where they would turn
        foreach (float z in (float[])[-14, -10, -6, -2, 2, 6, 10, 14]) site.At(-34, 0, z).Turned(90).Line(16);
        // Rows on the right end at x 34, 14 m from their middle at 20. These 16 m around 42 take
        // over there and reach the plan's edge at 50.
        foreach (float z in (float[])[-12, -4, 4, 12]) site.At(42, 0, z).Turned(90).Line(16);
        site.At(2, -.2f, -4).GoesOn(setts, new(48, 18), 76);
        site.At(-64, 0, 0).Turned(270).Street(72);
        site.At(72, 0, 0).Turned(90).Street(72);
        site.At(0, 0, -54).Turned(180).Street(110);
        site.At(34, 0, 42).Street(64);
        site.Put(new("Cabs") { new TramCabs() });
        site.Prepare(TramSounds.Bell, TramSounds.Switch).RainFalls(84, 1100);
        // their roofs are no ground
        foreach (int x in (int[])[-12, 20]) site.Put(new("Roofs of trams") { Position = new(x, 2.9f, 0), Parts = [new NavZone { Size = new(29, 1.2f, 40) }] });
    }

    /// <summary>Every other one stands half a tram farther back.</summary>
    static void Row(Site at, int line, float strength, bool casts)
    {
        at.Line(28);
        bool isBack = line % 2 == 1;
        // A set-back tram covers -5.5 to 6.9 of its line, another one .8 to 13.2. The remainder by
        // 3 picks who gets true: 0 the first tram, 1 the second on an even line, 2 neither.
        at.At(0, 0, isBack ? .7f : 7).Tram(Long, line % 3 == 0, strength, casts);
        // Behind a set-back tram 8.5 m of rail are left, enough for a short one from -13.2 to
        // -7.4. An even line has room for a long one from -13.6 to -1.2. Both stay within the 14 m
        // of rail on that side.
        if (isBack) at.At(0, 0, -10.3f).Tram(Short, false, 0);
        else at.At(0, 0, -7.4f).Tram(Long, line % 3 == 1, 0);
    }
}
