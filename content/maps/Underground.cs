/*
 * Stacks two letter plans into one station. Map hands out Build as its Shape; Build sets below at
 * the site, above one Storey higher around the same middle, and then adds the rails and pipes that
 * no letter stands for. Both plans share things and amid, so a letter in a cell means the same on
 * both floors, though some heights in things fit only one of them. Platform and tracks take their
 * heights from Storey and Bed, which keeps their ceilings level.
 */
namespace HollowHunt;

/// <summary>A station after the last train: platforms below, a gallery above, a train that never left, and tunnels at both ends.</summary>
public static class Underground
{
    /// <summary>
    /// Storey is the way from one floor to the next, Bed the level of the track floor against the
    /// platforms at 0. In Map's initialiser the name Bed on the left is a property of the map and
    /// not this number.
    /// </summary>
    const float Storey = 4.8f, Bed = -1.2f;

    /// <summary>
    /// Has to stay above the rooms, things and plans: static fields are set from top to bottom, and
    /// a room built earlier would take a null.
    /// </summary>
    static readonly Material
        tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.72f, .71f, .62f), Shine = .6f, Wear = .7f },
        green = new() { Surface = SurfaceKind.Tiles, Color = new(.14f, .3f, .24f), Shine = .6f, Wear = .6f },
        cove = new() { Surface = SurfaceKind.Tiles, Color = new(.07f, .08f, .075f), Shine = .6f, Wear = .7f },
        paving = new() { Surface = SurfaceKind.Tiles, Size = 2.6f, Color = new(.27f, .24f, .2f), SecondColor = new(.1f, .09f, .08f), Shine = .45f, Wear = .5f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .2f, .12f), Shine = .4f },
        ballast = new() { Surface = SurfaceKind.Earth, Color = new(.3f, .28f, .26f), Size = .8f },
        vault = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .49f, .44f), SecondColor = new(.4f, .38f, .33f), Wear = .8f },
        maroon = new() { Surface = SurfaceKind.Metal, Color = new(.3f, .08f, .09f), SecondColor = new(.2f, .13f, .08f), Wear = .5f, Shine = .45f },
        iron = new() { Surface = SurfaceKind.Metal, Color = new(.12f, .28f, .22f), SecondColor = new(.2f, .13f, .08f, .6f), Wear = .6f, Shine = .45f },
        glazed = new() { Surface = SurfaceKind.Bricks, Color = new(.6f, .55f, .42f), SecondColor = new(.2f, .19f, .17f), Shine = .7f, Wear = .7f },
        soot = new() { Surface = SurfaceKind.Bricks, Color = new(.36f, .3f, .26f), SecondColor = new(.2f, .185f, .17f), Wear = .8f },
        concrete = new() { Surface = SurfaceKind.Concrete, Color = new(.25f, .25f, .23f) };

    static readonly Color amber = new(.85f, .52f, .13f);

    /// <summary>
    /// Shape keeps the method Build, so the plans may be set after this field; they are read when
    /// Build is called.
    /// </summary>
    public static readonly Map Map = new("Mercy Lane")
    {
        Description = "The last train stopped here. Mind the gap. Mind what looks out of it.",
        Air = () => new()
        {
            FogColor = new(.07f, .1f, .105f), FogDensity = .017f, AmbientAbove = new(.25f, .295f, .31f), AmbientAround = new(.31f, .35f, .36f),
            AmbientBelow = new(.23f, .26f, .265f)
        },
        Bed = Beds.Pipes, Strays = [Strays.Drop, Strays.Groan], Echo = .32f, EchoSeconds = 2.6f, Roof = 8.3f,
        Unrest = .54f,
        Backdrop = (new(-35, 1.7f, 7.5f), new(0, 1, 3)),
        Card = (new(-21, 1.6f, 4), new(0, 1.4f, 4)),
        Shape = Build,
    };

    /// <summary>
    /// The platform ends at 4.55, which leaves .25 for the floor above. The tracks start 1.2 lower
    /// and are that much higher, 4.8 - .25 + 1.2 = 5.75, so both end level. Steps does the same
    /// with the passage: 2.6 + 1.2 = 3.8 of wall and 1.45 + 1.2 = 2.65 of wainscot, so its edge
    /// runs on without a jump. Tunnel keeps Level and gravel from tracks, but its 4.6 count from
    /// the bed and end at 3.4.
    /// </summary>
    static readonly Room
        // the floor above is the ceiling
        platform = new()
        {
            Floor = paving, Walls = tiles, Wainscot = green, Skirting = cove, SkirtingHeight = .15f, WainscotHeight = 1, Height = Storey - .25f,
            Joinery = new(cove) { Apart = 0 },
            Underfoot = Ground.Tiles,
            Beams = cove, Bare = StationWalls.Bare, Nook = StationWalls.Nook, Left = Traces.Or(StationWalls.Bare, .5f, Traces.Cases, Traces.Notices,
                Traces.Vigil)
        },
        tracks = new() { Floor = ballast, Walls = green, Level = Bed, Height = Storey - .25f - Bed, Underfoot = Ground.Gravel },
        tunnel = tracks with { Walls = soot, Ceiling = soot, Height = 4.6f, Wainscot = glazed, WainscotHeight = 2.4f, Joinery = new(iron) { Apart = 0 } },
        passage = new()
        {
            Floor = concrete, Walls = soot, Ceiling = vault, Wainscot = glazed, WainscotHeight = 1.45f, Joinery = new(cove) { Apart = 0 }, Height = 2.6f,
            Beams = cove, Bare = StationWalls.Bare, Nook = StationWalls.Nook, Left = Traces.Or(StationWalls.Bare, .35f, Traces.Days, Traces.Coats,
                Traces.Shoes)
        },
        steps = passage with { Level = Bed, Height = 2.6f - Bed, WainscotHeight = 1.45f - Bed, Left = null },
        room = new()
        {
            Floor = concrete, Walls = vault, Ceiling = vault, Wainscot = green, Height = 3, Joinery = new(cove) { Apart = 0 },
            Beams = cove, Bare = StationWalls.Bare, Nook = StationWalls.Nook, Left = Traces.Or(StationWalls.Bare, .5f, Traces.Coats, Traces.Days,
                Traces.Shoes)
        },
        waiting = room with { Floor = boards, Wainscot = Stuffs.Oak, Underfoot = Ground.Wood, Left = null, Joinery = new(Stuffs.Oak) },
        hall = new()
        {
            Floor = paving, Walls = tiles, Ceiling = vault, Wainscot = green, Skirting = cove, SkirtingHeight = .15f,
            WainscotHeight = 1, Height = 3.6f, Underfoot = Ground.Tiles, Joinery = new(cove) { Apart = 0 },
            Beams = cove, Bare = StationWalls.Bare, Nook = StationWalls.Nook, Left = Traces.Or(StationWalls.Bare, .6f, Traces.Cases, Traces.Notices,
                Traces.Coats,
                Traces.Vigil),
            Amid = Traces.Of(.4f, Traces.Clock(3.6f), Traces.Papers, Traces.Papers, Traces.Papers, Traces.Papers, Traces.Papers)
        };

    /// <summary>
    /// Run for cells of both plans, so mind which ceiling a height was made for: i, N and E use
    /// Storey - .25, the platform's, while I, P and Q use 3.6, the hall's, and W hangs at 2.9 on
    /// .7, which comes to 3.6 too. C moves its carriage by -Bed, 1.2 upward, to make up for the
    /// sunken track floor. Letters in borders are looked up in Openings or Borders instead, so d
    /// can be both a door and a desk.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().At(1, 0, 2).Turned(270).Put(new("PlayerStart")),
        ['*'] = at => at.North().Turned(90).TubeLamp(2.95f, Lamps.Sick, 15, 9, at.Luck() < .25f),
        ['u'] = at => at.North().Turned(90).Box(Stuffs.Steel, new(0, 2.95f, 0), new(.2f, .08f, 1.3f)),
        ['e'] = at => at.North().Turned(90).TubeLamp(2.55f, Lamps.Sick, 9, 8.5f, at.Luck() < .4f),
        ['W'] = at => at.HangingLamp(2.9f, .7f, Lamps.Sodium, 16, 9),
        ['i'] = at => at.Column(iron, Storey - .25f), ['I'] = at => at.Column(iron, 3.6f),
        ['R'] = at => at.WallLamp(2, 1.86f, Lamps.Red, 5, 9), ['C'] = at => at.North().At(2, -Bed, 0).Carriage(.5f),
        ['b'] = at => at.At(0, 0, -1.3f).Waiters(.2f), ['V'] = at => at.Vendor(1.86f), ['g'] = at => at.Poster(1.86f),
        ['n'] = at => at.NameSign("MERCY LANE", 1.86f), ['N'] = at => at.North().HangingName("MERCY LANE", Storey - .25f),
        ['K'] = at => at.North().Kiosk(), ['t'] = at => at.North().Turnstile(), ['z'] = at => at.Shutter(1.86f),
        ['d'] = at => at.Desk(1.86f), ['h'] = at => at.Shelf(1.86f, StationWalls.Kept),
        ['l'] = at => at.Lockers(maroon, 1.86f, 7, mark: StationWalls.Stripes), ['c'] = at => at.Crates(),
        ['M'] = at => at.Tank(green, 1.2f, 2.4f), ['r'] = at => at.Drum(Stuffs.RedRust), ['s'] = at => at.Basins(1.86f),
        ['a'] = at => at.North().Turned(180).At(0, 0, -1.35f).Waiters(), ['f'] = at => at.North().At(0, 0, -1.35f).Waiters(), ['y'] = at => at.North().Island(),
        ['L'] = at => at.HangingLamp(2.2f, .8f, Lamps.Warm, 10, 8),
        ['A'] = at => at.North().Turned(90).LostThings(), ['o'] = at => at.Luggage(), ['X'] = at => at.Ventilator(1.88f),
        ['P'] = at => at.North().Turned(90).Guide("PLATFORM 1", 3.6f, amber), ['Q'] = at => at.North().Turned(90).Guide("PLATFORM 2", 3.6f, amber),
        ['E'] = at => at.North().Turned(90).Guide("WAY OUT", Storey - .25f, amber),
        ['D'] = at => at.North().At(2, 0, -2).Turned(90).Departures(3.6f, "23:52   LAST TRAIN   ARRIVED", "PASSENGERS   212", "LEFT THE STATION   0"),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*ueWiINKtcMryLAoPQEDaf";

    /// <summary>
    /// An arrow stands in the lower cell and points uphill: q^ climbs from the sunken steps to the
    /// passage, and the three p&lt; in the second row climb to the floor above. Right over those
    /// three the upper plan has x, a hall without a floor, so stairs and hole must be moved
    /// together. Rows are 4 m deep and the fifth of nine lies at z 0, which puts the tracks at z 4
    /// and 0.
    /// </summary>
    static readonly FloorPlan below = new("""
              +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
              |k  kR k  kl k  k  k  ke k  kl k  k  kR k  k  k  k  ke k  kl k  k  kR k2|
              +  +--+--+dd+--+--+--+--+--+--+--+--+dd+--+--+--+--+--+--+--+--+dd+--+  +
              |ke|  |p  p  pn p  p< p< p< pE pb pg p  pb p  pg p  pb p  p  pV p  p*|ke|
              +  +  +                                                              +  +
              |q^|  |p  pi p* p  pi p  p  p* p  p* pi pu p  pi pN p  p* p  pi p  p |q^|
        +--+--+  +--+                                                              +  +--+--+
        |T  TR T  T  t  t^ t  t  tC t  t  t  tC t  t  t  tC t  t  t  t  t  t^ t  t  T  TR T1|
        +                                                                                   +
        |T4 TR T  T  t  t  tv t  t  t  tv t  t  t  t  t  t  tv t  t  t  t  t  tv t  T  TR T |
        +--+--+--+  +                                                              +--+--+--+
                 |qv|p  p* p  pi p  pu pN pi p  p* p  pi p  p* p  pi p  pu p  pi pn|
                 +  +                                                              +
                 |ke|pn p  p  pb p  pV p  pb pg p  p  pb p  pE p> p> p> p  p  p  p*|
                 +dd+dd+--+--+--+dd+--+--+--+--+ww+dd+ww+DD+ww+--+--+--+--+--+dd+--+
                 |o3 od o dm* mA m  mA ml mA m*|va v  va vL va|rl r* rr r dw  w* w |
                 +        +                    +                          +        +
                 |ol o  o*|md mA m  mA m* mA m dvf vL vf vf vfdr  rX rM rc|ws w  ws|
                 +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // 28 is the widest row, tracks with their tunnels. The upper plan names the same number
        // though its drawing is narrower, because both have to lie around the same middle.
        Amid = amid,
        Columns = 28, Storey = Storey,
        Openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = iron }, ['D'] = new(2.6f, 0, 2.6f), ['w'] = new(2.9f, .95f, 2.4f, 4) }, Frames = Stuffs.Iron,
        Steps = paving, Things = things,
        Rooms = new()
        {
            ['k'] = passage, ['q'] = steps, ['p'] = platform, ['t'] = tracks, ['T'] = tunnel, ['o'] = room, ['m'] = room, ['r'] = room,
            ['v'] = waiting, ['w'] = room
        },
    };

    /// <summary>
    /// The four empty lines at the end belong to the drawing. With the seven rows of cells they
    /// make 19 lines, as many as the nine rows of the lower plan have, so each cell lies over its
    /// counterpart; without them the holes would slip off the stairs. The cells of x are open to
    /// the stairs and the tracks, and r, a drum inside a cell, is a railing in the borders around
    /// them.
    /// </summary>
    static readonly FloorPlan above = new("""
                    +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
                    |c  c* c  cn c  c  cb c  cb c  cg c  cl ct c  cV cV c  c  cb c |
                    +           +rr+rr+rr+                                         +
                    |c  c  c  cP x  x  x rc  c  cy c  cy c  ct cW c  c  c  c* c  c |
                    +           +rr+rr+rr+                                         +
                    |c  c* c  cI c  c* c  cI cW cu c  cI c* ct c  cI cy c  c  c@ cl|
                    +           +rr+rr+rr+rr+  +rr+rr+rr+rr+                       +
                    |cz cy cW c rx  x  x  x rc rx  x  x  xDrct c  c  c  cK c  c  cz|
                    +           +                          +                       +
                    |c  cK c  c rx  x  x  x rc rx  x  x  x rct c  c* co c  cW c  c |
                    +           +rr+rr+rr+rr+  +rr+rr+rr+rr+                       +
                    |c  c  co cI c  cy cW c* cy cI co cu c  cI c  c  c  cI c  co c |
                    +                                         +rr+rr+rr+           +
                    |c  c  c  c  cb cl c  cb c  c  cb c  cn ctrx  x  x  cQ cn c  c |
                    +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+




        """)
    {
        Amid = amid,
        Columns = 28, Frames = Stuffs.Iron, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Iron, 4) },
        Rooms = new() { ['c'] = hall, ['x'] = hall with { Floor = null } },
    };

    static void Build(Site site)
    {
        below.Build(site);
        // Raising the whole site lets the upper plan count its heights from the hall floor.
        above.Build(site.At(0, Storey, 0));
        // 112 m are 28 columns of 4 m, so the rails run through both tunnels to the ends of the
        // plan. The two z are the rows of t and have to follow them.
        foreach (float z in (float[])[4, 0]) site.At(0, Bed, z).Track(112);
        // The passage in the top row lies around z 16 from x -48 to 48 and is 2.6 high. The pair
        // hangs .3 under its ceiling and stops 1 m before each end.
        foreach (float z in (float[])[15.9f, 16.2f]) site.Pipe(Stuffs.Iron, .06f, new(-47, 2.3f, z), new(47, 2.3f, z));
    }
}
