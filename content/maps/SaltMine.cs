/*
 * Builds a salt mine on three levels from three drawings: the ground with the chapel, a timber
 * loft within the chapel, and galleries round a lake below. Map hands out Build, which sets each
 * plan at its own offset and then adds lamps, brine, slides and glitter by hand. The plans share
 * openings, things and amid, and for a thing's letter they call actions such as Foremen and Jetty
 * with the site of its cell. Static fields are filled from the top down, so rooms and dictionaries
 * have to come before the plans that hold them.
 */
namespace HollowHunt;

/// <summary>A chapel as high as a house, cut out of salt by those who now sit in it; around it galleries, and below it a lake of brine.</summary>
public static class SaltMine
{
    /// <summary>
    /// Below and Loft are the drop to the lake and the climb to the loft. The plans take them as
    /// Storey and Build as offsets, so stairs and floors meet only while both use the same
    /// constant.
    /// </summary>
    const float Below = 5, Loft = 4.5f, Nave = 11.5f;

    static readonly Material
        slabs = new() { Surface = SurfaceKind.Tiles, Color = new(.74f, .7f, .65f), SecondColor = new(.45f, .38f, .34f), Size = 4, Shine = .7f, Wear = .3f },
        timber = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .3f, .19f), Size = 1.3f, Wear = .8f },
        smooth = new() { Surface = SurfaceKind.Snow, Color = new(.92f, .85f, .77f), Size = .6f, Shine = .4f },
        brine = new() { Surface = SurfaceKind.Water, Color = new(.03f, .028f, .026f), Shine = 1 },
        red = new() { Surface = SurfaceKind.Metal, Color = new(.45f, .12f, .07f), Wear = .8f };

    /// <summary>
    /// Build reads plans that are written further down and not yet made while this field is filled,
    /// so Shape holds the method and does not call it.
    /// </summary>
    public static readonly Map Map = new("White Sunday")
    {
        Description = "Nothing spoils down here. Come and see everyone.",
        Air = () => new()
        {
            SkyTop = new(.1f, .09f, .08f), SkyHorizon = new(.2f, .18f, .16f), FogColor = new(.52f, .48f, .44f), FogDensity = .008f,
            AmbientAbove = new(.4f, .39f, .4f), AmbientAround = new(.42f, .4f, .395f), AmbientBelow = new(.4f, .36f, .32f), EyeRange = .8f,
        },
        Bed = Beds.Pipes, Strays = [Strays.Drop, Strays.Creak], Echo = .38f, EchoSeconds = 4, Roof = 7,
        Unrest = .5f, UnrestAlone = 1.3f, MeetsFromAhead = false,
        Backdrop = (new(-6, 2.2f, -13), new(2, 3, 8)),
        Card = (new(-2, 1.65f, -20), new(-1.8f, 3.5f, 6)),
        Shape = Build,
    };

    /// <summary>
    /// gallery comes first, since the other rooms are copied from it, directly, through Of or
    /// through room. Ceilings of the lake stay .5 below the ground floor: a height of 4.5 leaves
    /// that much of the 5.
    /// </summary>
    static readonly Room
        gallery = new()
        {
            Floor = Trodden(Salt.Grey), Walls = Salt.Grey, Ceiling = Salt.Grey, Height = 3.3f, Rough = .3f, Underfoot = Ground.Gravel, Left = Salt.Frame,
            Bare = SaltWalls.Bare(Salt.Grey, .7f), Nook = SaltWalls.Nook
        },
        // each quarter has a salt of its own, by which one knows where one is
        amber = Of(Salt.Amber, Salt.Arch),
        rose = Of(Salt.Rose, Salt.Track),
        dark = Of(Salt.Dark, Salt.Frame),
        room = gallery with
        {
            Height = 3.9f, Rough = .16f, Bare = SaltWalls.Bare(Salt.Grey),
            Left = Traces.Of(1, Salt.Tins, Salt.Helmets, Salt.Picks, Salt.Heights, Salt.Hymns, Salt.Hands)
        },
        chapel = gallery with
        {
            Floor = slabs, Walls = Salt.Rose, Height = Nave, Ceiling = smooth, Over = new(RoofForm.Vault, 3.6f), Underfoot = Ground.Tiles, Rough = .09f,
            Bare = SaltWalls.Bare(Salt.Rose, .7f), Left = Traces.Of(.6f, Salt.Hands, Salt.Hymns)
        },
        lake = room with { Height = Below - .5f, Ceiling = smooth };

    /// <summary>
    /// Height, roughness and nook stay those of gallery. Bare is made anew, because the one in
    /// gallery is bound to grey salt. This reads the field gallery, so it may be called only in
    /// initialisers below that one.
    /// </summary>
    static Room Of(Material salt, Action<Site> left) => gallery with
    {
        Floor = Trodden(salt), Walls = salt, Ceiling = salt, Left = left, Bare = SaltWalls.Bare(salt, .7f)
    };

    /// <summary>By many, and for long: all its layers are mixed.</summary>
    static Material Trodden(Material salt) => new()
    {
        Surface = SurfaceKind.Snow, Color = Color.Lerp(salt.Color, salt.SecondColor, .4f) * new Color(1.1f, 1.04f, .94f), Size = 1.5f, Shine = .5f, Wear = .5f
    };

    /// <summary>
    /// Shared by ground and below. The letters are looked up in the place of a wall, so a here has
    /// nothing to do with a room or a thing.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['a'] = new(1.4f, 0, 2.3f), ['P'] = new(2.6f, 0, 3), ['G'] = new(3.2f, 0, 3.1f)
    };

    /// <summary>
    /// One table for the three plans. Lamps f and b ask IsByTheNave for their range: the one at x
    /// 10, z -2 gets 10, while one by the lake, at y -5, keeps 15. The pillar's 3.9 repeats the
    /// height of room and must be changed with it.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Put(new("PlayerStart")),
        ['f'] = at => at.FloorLamp(1.45f, range: IsByTheNave(at) ? 10 : 15), ['t'] = at => at.Refectory(), ['w'] = at => at.Worshippers(),
        ['A'] = at => at.North().At(0, 0, .9f).Turned(180).Organ(12),
        ['h'] = at => at.Lockers(red, 1.75f, 5, mark: SaltWalls.Hammers), ['n'] = at => at.Crates(),
        ['b'] = at => at.FloorLamp(1.6f, 22, IsByTheNave(at) ? 10 : 18),
        ['p'] = at => at.Crates(4),
        ['i'] = at => at.Pillar(3.9f), ['F'] = Foremen, ['W'] = at => at.North().Turned(60).Wardrobe(Stuffs.Oak, .3f), ['k'] = at => at.Block(),
            ['K'] = at => at.Block(isYours: true), ['j'] = at => at.Desk(1.75f), ['X'] = at => at.North().Turned(180).Cage(6),
        ['D'] = at => at.Board(1.7f), ['q'] = at => at.SaltCart(), ['J'] = Jetty, ['O'] = at => at.Turned(180).Chair(Stuffs.Oak), ['T'] = at => at.Curb(1.7f),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234ftwbnpikKqOF";

    /// <summary>
    /// With cells of 4 the 18 columns run from x -36 to 36, which puts the chapel's middle column
    /// at x -2; hence the -2 in Build and in the lamp and foremen tests. The two empty lines at the
    /// end count as one more row and keep the chapel's middle at z 0. L and S have no floor, as the
    /// stairs from below come up there. The two cells marked v on either side of the chapel climb
    /// south to the loft.
    /// </summary>
    static readonly FloorPlan ground = new("""
              +--+--+--+--+--+--+     +--+--+--+--+--+--+
              |g  gf g  g  g1 g |     |e  e  ef e  e  e |
              +  +--+--+--+--+  +     +  +--+--+--+--+  +
              |g |           |gf|     |e |           |ef|
        +--+--+aa+--+        +  +--+--+  +     +--+--+aa+--+
        |r  rt r  rb|        |g  gf e  e |     |dk d  d  df|
        +           +--+--+  +--+  +--+--+     +           +
        |ri r  rt r ag  gf|     |g |           |dh di dK d |
        +           +--+  +     +  +--+--+--+--+           +
        |rh rt r  rf|  |g |     |gf e  e  e  efadi d  dk dk|
        +--+aa+--+--+  +  +--+--+PP+--+--+--+--+--+aa+--+--+
           |g |        |g ac  c  cA c  c |        |ef|
           +  +        +--+              +        +  +--+--+
           |gf|           |cv c  c  c  cv|        |e  e  e2|
           +  +--+        +              +        +--+--+  +
           |g  g3|        |cv cw c  cw cv|              |ef|
           +--+  +--+--+--+              +     +--+--+--+  +
              |u  uq uf u Pc  cw c  cw c |     |lD l  l ay |
              +  +--+--+--+              +--+--+     +  +--+
              |uf|        |c  cw c  cw c Pyf y Pl  lXrL |
           +--+  +        +              +--+--+     +  +
           |u  u |        |c  cw c  cw c |     |lb l rL |
           +  +--+        +              +     +--+aa+--+
           |uf|           |c  c  c  c  c |        |y |
        +--+aa+--+--+     +              +     +--+  +--+--+
        |sf sh spau |     |cW c  c@ c  c |     |y  y  yf yT|
        +  +     +  +--+--+--+--+GG+--+--+     +  +--+--+  +
        |S rs  s au  u  uf|     |u |           |y |     |y |
        +  +     +--+--+  +--+--+  +--+--+--+--+  +--+  +  +--+
        |S rsp s |     |u  un u  uf y  y  yf yq y  y |  |y  y4|
        +--+--+aa+     +--+--+--+  +--+--+--+--+aa+--+--+--+  +
              |u |              |u |           |o  ob oh|  |yf|
              +  +--+--+--+--+--+  +--+        +        +--+  +
              |u  uf u  uT uq u  u  yh|        |oj oi o ay  y |
              +--+--+--+--+--+--+--+--+        +--+--+--+--+--+


        """)
    {
        Amid = amid,
        Storey = Loft, Steps = Salt.Rose, Openings = openings, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Iron, 4) },
        Hatches = new() { ['T'] = new(1.7f, 1.7f, Below - 2.1f) },
        Rooms = new()
        {
            ['g'] = gallery, ['e'] = amber, ['u'] = rose, ['y'] = dark, ['c'] = chapel, ['r'] = room, ['d'] = room, ['o'] = room, ['s'] = room, ['l'] = room,
                ['L'] = room with { Floor = null },
            ['S'] = room with { Floor = null }
        },
    };

    /// <summary>
    /// The empty middle of the drawing is the open nave, with r as railing towards it. Leading
    /// spaces and the last empty line count: they hold the columns and close the fifth row.
    /// </summary>
    static readonly FloorPlan loft = new("""
           +        +
         CFr        rCF
           +        +
         C r        rCn
           +        +
         Cnr        rC
           +        +
         CFr        rCF
           +rr+rr+rr+
         C  C  CO C  C

        """)
    {
        Amid = amid,
        Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Oak, 4) },
        Rooms = new() { ['C'] = new() { Floor = timber, Underfoot = Ground.Wood } },
    };

    /// <summary>
    /// The two empty lines at the top are a row as well. With the offset in Build, row 0 here lies
    /// under row 8 of ground, so the cells v^ come to lie beneath L and S, and H and I, which have
    /// no ceiling, beneath the two hatches T. A row or column added to either drawing breaks this.
    /// </summary>
    static readonly FloorPlan below = new("""


                                                     +--+
                                                     |v^|
                                                     +  +
                                                     |v^|
                                         +--+--+--+--+  +--+--+
                                         |g  gf g  g  g  g  g |
                    +--+--+--+--+--+--+--+  +--+--+--+--+     +
                    |bf b  b  b  bf b  bb b |           |I  gf|
        +--+        +                       +           +  +--+
        |v^|        |b  w  w  w  w  w  w  b |           |g |
        +  +        +                       +--+--+--+--+  +--+
        |v^|        |b  w  w  w  wJ w  w  b ag  g  gf g  g  gh|
        +  +--+--+--+                       +--+--+  +--+--+--+
        |g  g  gf g  g  w  w  w  w  w  w  bf|     |g |
        +--+--+  +--+  +                    +--+--+  +
              |gf|  |g aH  b  bf b  b  b  b ag  gf g |
              +  +--+  +--+--+--+--+--+--+--+--+--+--+
              |g  g  gn|
              +--+--+--+
        """)
    {
        Amid = amid,
        Storey = Below, Steps = Salt.Rose, Openings = openings, Things = things, Columns = 18,
        Rooms = new()
        {
            ['g'] = gallery, ['b'] = lake, ['w'] = lake with { Floor = Salt.Grey, Level = -.25f, Height = Below - .25f, Underfoot = Ground.Water, Left = null },
            ['v'] = gallery with { Ceiling = null, Height = Below - .25f, Left = null }, ['H'] = lake with { Ceiling = null, Height = Below - .25f,
                Left = null },
            ['I'] = gallery with { Ceiling = null, Height = Below - .25f, Left = null }
        },
    };

    /// <summary>Lamps there reach less far: through its walls they would be asked for in all of it.</summary>
    static bool IsByTheNave(Site at) => at.Origin.Y > -1 && MathF.Abs(at.Origin.X + 2) < 22 && MathF.Abs(at.Origin.Z) < 30;

    /// <summary>Along the walls above the nave, as large as they felt.</summary>
    static void Foremen(Site at)
    {
        // Puts their backs to the nearer wall. The nave's middle is x -2, so at x -10 they turn by
        // 90 and step back to -11.55, and at x 6 by -90 and to 7.55; the walls are at -12 and 8.
        at = at.North().Turned(at.Origin.X < -2 ? 90 : -90).At(0, 0, -1.55f);
        // The block's top is at 1, which is the height the figures are set at.
        at.Block(Salt.Rose, new(0, .5f, 0), new(3.3f, 1, .55f));
        // The figures stand at -1.1, 0 and 1.1. The index goes into the draw for the candle, and i
        // != 1 treats the middle one differently.
        for (int i = 0; i < 3; i++)
            at.At(i * 1.1f - 1.1f, 1, -.02f).HalfCarved(Salt.White).Candle(new(.42f, 0, .14f), at.Luck(.08f, .2f, i), i != 1, Salt.White);
        // One glimmer in front serves the three candles.
        at.At(0, 1.5f, .9f).Glimmer(Lamps.Flame, 1.7f, 3.2f);
    }

    /// <summary>
    /// Measured from the bed of the lake, .25 below the shore.
    /// </summary>
    static void Jetty(Site at)
    {
        at = at.North();
        // The top is at .25, level with the shore and .05 above the brine. In length it runs from
        // -6.2 to 1.4, and the shore begins at -6.
        at.Block(timber, new(0, .16f, -2.4f), new(1.9f, .18f, 7.6f), Ground.Wood);
        // Four pairs of posts, at -5.8, -3.5, -1.2 and 1.1, just outside the edges of the planks
        // at .95. They rise to .9, well above the deck.
        for (int i = 0; i < 4; i++)
            foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Oak, new(side * .95f, 0, i * 2.3f - 5.8f), new(side * .95f, .9f, i * 2.3f - 5.8f), .09f,
                sides: 7);
        // .2 above the bed is the surface of the brine, so the punt floats.
        at.At(2.2f, .2f, 1).Turned(20).Punt();
    }

    static void Build(Site site)
    {
        ground.Build(site);
        // Five rows of 4 about z -6 reach from z 4 to -16. The last row thus lies against the
        // south wall, and the north end is where the stairs of the chapel arrive.
        loft.Build(site.At(-2, Loft, -6));
        // -16 is four whole rows of 4, without which the stairs and hatches would miss their
        // holes.
        below.Build(site.At(0, -Below, -16));
        // The wall of 11.5 and the vault's rise of 3.6 put the crown at 15.1; hung from 14.9, the
        // chandeliers end just under it.
        foreach (float z in (float[])[8, -4]) site.At(-2, 0, z).SaltChandelier(8, Nave + 3.4f);
        // lamps at the foot of the walls light the vault
        foreach (int side in (int[])[-1, 1])
            site.At(-2 + side * 9.2f, 0, -5).Turned(side * -90).FloorLamp(0, 60, 20, 45);
        // Two more at the organ's end, 2.6 in front of the north wall at z 16.
        foreach (int side in (int[])[-1, 1]) site.At(-2 + side * 6.2f, 0, 13.4f).FloorLamp(0, 70, 22, 52);
        // Lies exactly over the cells w, x -16 to 8 and z -28 to -16. The surface is at .05 below
        // the shore, with .2 of brine over the bed.
        site.Box(brine, new(-4, -Below - .06f, -22), new(24, .02f, 12));
        // Under the hatch T at x -14, z -30. The hatch's 2.9 and the slide's 2.1 add up to Below,
        // so if one is changed the other must be too.
        site.At(-14, -Below, -30).Turned(90).Slide(2.1f, 4.6f);
        // The same under the second hatch, at x 30, z -14.
        site.At(30, -Below, -14).Turned(180).Slide(2.1f, 4.6f);
        // Tilted by 90, so that the area's 28 runs along the nave and its 4 up and down. Nave and
        // area share their middle, and 1 is left free along the side walls.
        site.Put(new("Glitter")
        {
            Position = new(-2, 9, 0), Angles = new(90, 0, 0), Parts = [new Particles
            {
                // 8 a second for 14 seconds keeps about 112 grains in the air, and StartsFull has
                // them there from the start. The end colour differs in its alpha alone, so they
                // fade out in place of vanishing.
                Material = new(Shader.LitTransparent), Area = new(18, 28, 4), Rate = 8, Life = 14, Speed = .35f, Angle = 40, Whirl = .3f, Size = .022f,
                EndSize = .022f, Color = new(1, .95f, .85f, .9f), EndColor = new(1, .95f, .85f, 0), StartsFull = true
            }]
        });
    }
}
