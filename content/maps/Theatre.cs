/*
 * Builds a playhouse from three text plans set over each other: foyer, hall and stage, then the
 * circle and the galleries, then the room under the boards. The plans share the tables of openings
 * and things, while each has its own rooms. Build places them and adds by coordinates what has no
 * letter, such as the arch, the curtain and the chandelier; those coordinates are worked out from
 * the plans and have to move with them. Static fields are filled from top to bottom, so materials,
 * ropes and rooms stand before the plans that read them.
 */
namespace HollowHunt;

/// <summary>A full house that waits for its lead: stage and stalls, boxes and a circle, and below the boards what makes the magic.</summary>
public static class Theatre
{
    /// <summary>
    /// Measured from the stage at 0: the upper floor is at 3.6, the room below at -2.8, the ceiling
    /// of the hall at 9 and that of the stage at 12. Rooms, hatches, posts and the offsets in Build
    /// are reckoned from these, so change a height here and not where it is used.
    /// </summary>
    const float Storey = 3.6f, Below = 2.8f, Top = 9, Tower = 12;

    /// <summary>
    /// Shared instances, so a changed colour shows wherever the material is used: gilt is on door
    /// frames, beams and the curtain alike. Velvet and hemp are used by Build alone, for the
    /// curtain and its ropes.
    /// </summary>
    static readonly Material
        carpet = new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .08f, .07f), Size = 3 },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.34f, .22f, .13f), Size = 1.4f, Wear = .7f, Shine = .3f },
        plush = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .075f, .055f), SecondColor = new(.3f, .04f, .03f), Size = 4, Shine = .35f },
        cream = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .5f, .34f), SecondColor = new(.53f, .4f, .26f), Wear = .3f },
        walnut = new() { Surface = SurfaceKind.Wood, Color = new(.24f, .12f, .07f), Shine = .5f },
        sooty = new() { Surface = SurfaceKind.Bricks, Color = new(.3f, .19f, .15f), SecondColor = new(.13f, .09f, .08f), Wear = .7f },
        limed = new() { Surface = SurfaceKind.Plaster, Color = new(.54f, .43f, .32f), SecondColor = new(.44f, .32f, .23f), Wear = .7f },
        dust = new() { Surface = SurfaceKind.Planks, Color = new(.25f, .17f, .11f), Size = 1.1f, Wear = 1 },
        trodden = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .21f, .115f), Size = 1.1f, Wear = .8f, Shine = .4f },
        dado = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .11f, .08f), SecondColor = new(.22f, .1f, .07f), Size = .7f, Wear = .8f, Shine = .4f },
        velvet = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .035f, .035f), Size = 2 },
        gilt = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .42f, .14f), SecondColor = new(.3f, .16f, .06f), Metal = .35f, Shine = .55f, Wear = .7f },
        scarlet = new() { Surface = SurfaceKind.Wood, Color = new(.5f, .07f, .05f), Shine = .6f, Wear = .4f },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .26f) };

    /// <summary>
    /// Build is only stored here and runs later, so the plans further down may still be unset when
    /// this is filled.
    /// </summary>
    public static readonly Map Map = new("No Returns")
    {
        Description = "Every seat is sold. So is your part.",
        Air = () => new()
        {
            SkyTop = new(.03f, .015f, .015f), SkyHorizon = new(.07f, .03f, .025f), FogColor = new(.1f, .048f, .032f), FogDensity = .009f,
            AmbientAbove = new(.44f, .36f, .36f), AmbientAround = new(.42f, .335f, .35f), AmbientBelow = new(.38f, .27f, .25f),
        },
        Bed = Beds.Rooms, Strays = [Hall.Cough, Strays.Creak], Echo = .16f, EchoSeconds = 1.3f, Roof = 8,
        Unrest = .85f, UnrestAlone = 1.7f,
        Backdrop = (new(2, 1.9f, -10), new(-1.5f, 1, 14)),
        Card = (new(0, 1.65f, -17), new(0, 1.3f, 4)),
        Square = 4, Shape = Build,
    };

    /// <summary>
    /// One action serves the walls of the wings, those of the backstage and the thing q. The rooms
    /// read it while they are filled, so it has to stay above them; q reads it only when it is
    /// called.
    /// </summary>
    static readonly Action<Site> ropes = Playhouse.Lines(3.2f);

    /// <summary>
    /// Each copy builds on the one before: foyer, ring, box. A change to foyer therefore reaches
    /// all three, except where a copy sets its own value, as box does by clearing wainscot and
    /// ceiling. The puppets and the windlass are given the same Below - .25f = 2.55 as the height
    /// of their room, and have to change with it.
    /// </summary>
    static readonly Room
        foyer = new()
        {
            Floor = carpet, Walls = cream, Ceiling = PaintedSkies.Heaven, Wainscot = walnut, Skirting = walnut, Height = Storey - .3f,
                Underfoot = Ground.Carpet,
            Joinery = new(walnut) { Frames = gilt }, Beams = walnut,
            Left = Traces.Of(.9f, Playhouse.Posters, Playhouse.Sconce, Playhouse.Hats),
            Bare = Traces.Of(1, Playhouse.Sconce, Playhouse.Posters, Playhouse.Gloves), Amid = Traces.Of(.35f, Playhouse.Programmes)
        },
        ring = foyer with { Walls = plush, Left = Traces.Of(1, Playhouse.Posters, Playhouse.Sconce, Playhouse.Sconce, Playhouse.Gloves, Playhouse.Hats) },
        box = ring with { Left = Playhouse.Sconce, Bare = null, Wainscot = null, Ceiling = null },
        hall = new()
        {
            Floor = carpet, Walls = plush, Skirting = walnut, Height = Storey - .25f, Underfoot = Ground.Carpet, Joinery = new(gilt) { Apart = 1.8f },
            Left = Playhouse.Sconce, Amid = Traces.Of(.3f, Playhouse.Programmes)
        },
        stage = new() { Floor = boards, Walls = sooty, Ceiling = dust, Height = Tower, Underfoot = Ground.Wood, Amid = Traces.Of(.25f, Playhouse.Bouquets) },
        wings = new()
        {
            Floor = boards, Walls = sooty, Height = Storey - .25f, Underfoot = Ground.Wood, Wainscot = PaintedSkies.Day, WainscotHeight = 2.5f,
            Bare = Traces.Or(PaintedSkies.Clouds, .35f, Playhouse.Props), Left = Traces.Or(PaintedSkies.Clouds, .45f, ropes)
        },
        backstage = new()
        {
            Floor = trodden, Walls = limed, Ceiling = limed, Skirting = walnut, Wainscot = dado, Height = 3.2f, Underfoot = Ground.Wood,
                Joinery = new(walnut) { Apart = 0 },
                Beams = walnut,
            Left = Traces.Of(.9f, ropes, Playhouse.Posters, PaintedSkies.Wishes), Bare = Traces.Of(1, PaintedSkies.Wishes, PaintedSkies.Wishes,
                Playhouse.Posters,
                Playhouse.Hats)
        },
        understage = new()
        {
            Floor = trodden, Walls = sooty, Height = Below - .25f, Underfoot = Ground.Wood, Beams = walnut, Wainscot = PaintedSkies.Night,
                WainscotHeight = 2.3f,
            Bare = Traces.Of(1, PaintedSkies.Stars, PaintedSkies.Stars, TrapRoom.Puppets(Below - .25f), TrapRoom.GreatFaces),
            Left = Traces.Of(1, TrapRoom.Painted, TrapRoom.Painted, TrapRoom.Windlass(Below - .25f), TrapRoom.GreatFaces, TrapRoom.Puppets(Below - .25f))
        };

    /// <summary>Part of the raked floor, so much lower than the stage, under the hall's ceiling.</summary>
    static Room Raked(float level) => hall with { Level = -level, Height = Top + level, Ceiling = PaintedSkies.Heaven };

    /// <summary>Part of the circle, which goes down towards its edge.</summary>
    static Room Circle(float level) => hall with { Level = -level, Height = Top - Storey + level, Ceiling = PaintedSkies.Heaven };

    /// <summary>
    /// Width, lower edge, upper edge. The entries a and P have no leaf, so they are open passages.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = walnut }, ['D'] = new(2.4f, 0, 2.5f) { Leaf = walnut }, ['a'] = new(1.3f, 0, 2.2f), ['P'] = new(3.4f, 0, 3.1f)
    };

    /// <summary>
    /// For the edges between cells, where openings are drawn too, so a letter should be in only one
    /// of the two tables. As a room p means something else: in |r apRal&lt; it is a cell with a
    /// lamp, between two passages a.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> borders = new()
    {
        // before the edge of the floor, and of the ceiling below it
        ['r'] = at => at.Railing(Stuffs.Iron, 4).Box(walnut, new(0, -.2f, 0), new(4, .42f, .06f)), ['p'] = Playhouse.Parapet, ['v'] = Playhouse.Portiere
    };

    /// <summary>
    /// Walls are 2 from the middle of a cell, so 1.88 and 1.86 put a thing just before them. The
    /// free stall Y and your costumes Z are each drawn once, on the ground plan. What leaves the
    /// walls free belongs in amid too. The entry for % is made once, while the table is filled, and
    /// the same action serves each cell that has it.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Put(new("PlayerStart")),
        ['s'] = at => at.Stalls(), ['Y'] = at => at.Stalls(isFree: true),
        ['*'] = at => at.Globe(2.6f, 3.4f, failing: at.Luck() < .25f), ['R'] = at => at.WallLamp(2.1f, 1.86f, Lamps.Flame, 9.5f, 8.5f),
        ['L'] = at => at.HangingLamp(2.2f, .9f, Lamps.Warm, 12, 12, at.Luck() < .3f), ['l'] = at => at.North().FollowSpot(),
        ['b'] = at => at.BoxOffice(1.88f), ['o'] = at => at.Bench(walnut), ['h'] = at => Playhouse.Hats(at.At(0, 0, -1.86f)),
        ['w'] = at => at.Wardrobe(walnut, 1.88f), ['M'] = at => at.North().Turned(250).Wardrobe(scarlet, .3f), ['W'] = at => at.At(0, 0, .6f).Turned(180)
            .Chair(walnut).At(1, 0, .2f).Chair(walnut, at.Luck() < .3f),
        ['n'] = at => at.Crates(4), ['k'] = at => at.Costumes(1.88f), ['Z'] = at => at.Costumes(1.88f, isYours: true), ['m'] = at => at.Vanity(1.88f),
        ['g'] = at => at.North().Legs(3.3f).At(0, 0, 1.4f).Legs(3.3f), ['e'] = at => at.GhostLight(), ['f'] = at => at.Flats(),
        ['%'] = TrapRoom.Cracks(Below - .25f), ['C'] = at => at.Capstan(Below - .25f), ['i'] = at => at.Crates(), ['q'] = at => ropes(at.At(0, 0, -1.86f)),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234*LlMWngefCi%";

    /// <summary>
    /// Thirteen columns and 16 rows of 4, centred on the site, so x runs from -26 to 26 and z from
    /// 32 at the top line down to -32. The stage starts after ten rows, at 32 - 40 = -8, where
    /// Build puts the arch. Each T is a hatch in the stage and needs its shaft in Build.
    /// </summary>
    static readonly FloorPlan ground = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+
        |f  F< F< f  f* f  fb f  f* f  F> F> f |
        +                                      +
        |f1 f* f  fo f  f  f* f  f  fo f  f* fh|
        +vv+--+DD+--+--+--+DD+--+--+--+DD+--+vv+
        |r |oh|c  c  c  c  c  c  c  c  c |o*|r |
        +  +  +                          +  +  +
        |rRdo dc  cs cs cs c  cs cs cs c do drR|
        +  +  +                          +  +  +
        |r |o*|c  cs cs cs c  cs cs cs c |ow|r3|
        +vv+--+                          +--+vv+
        |r ax ph  hs hs hs h  hs hs hs h px ar |
        +  +  +                          +  +  +
        |rR|xWpi  is is is i  is is is i px |r |
        +  +  +                          +  +  +
        |r |x pj  js js js j  js js js j pxW|rR|
        +  +  +                          +  +  +
        |r ax pk  ks ks ks k  kY ks ks k px ar |
        +vv+--+                          +--+vv+
        |r apRal< l  l  l  l  l  l  l  l>apRar |
        +dd+dd+--+--+              +--+--+dd+dd+
        |qndw  wg ST S  S  S  S  S  S  ww wLdqk|
        +  +  +                          +  +  +
        |q^|W rw  S  S  S  S@ S  S  SM w rW |q^|
        +  +  +                          +  +  +
        |q^|W rwL S  ST S  S  S  ST S  wgrW |q^|
        +  +rr+                          +rr+  +
        |qLdw  w  Se S  S  S  S  S  S  w  w dqL|
        +dd+--+dd+--+--+--+PP+--+--+--+dd+--+dd+
        |bk b  b  bL b amL m  m ab  bL b  b  bn|
        +--+dd+--+--+dd+        +dd+--+--+dd+--+
        |d  dmdem ek ewdm  mf mLdew ek emddm dZ|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // The rows of stalls go down by .25 from h to l, so the front row lies 1.25 under the
        // stage. F has no ceiling because its stairs go up through Y above, and W has no floor
        // because those from below come up there. The hatches reach down by Below, to the floor of
        // the understage.
        Amid = amid,
        Storey = Storey, Frames = walnut, Steps = carpet, Soffits = cream,
        Openings = openings, Things = things, Borders = borders, Hatches = new() { ['T'] = new(1.5f, 1.5f,
            Below) },
        Rooms = new()
        {
            ['f'] = foyer, ['F'] = foyer with { Ceiling = null }, ['r'] = ring, ['o'] = ring, ['p'] = ring, ['x'] = box, ['c'] = hall with { Beams = gilt },
                ['h'] = Raked(.25f),
                ['i'] = Raked(.5f), ['j'] = Raked(.75f),
            ['k'] = Raked(1), ['l'] = Raked(1.25f), ['S'] = stage, ['w'] = wings, ['W'] = wings with { Floor = null }, ['q'] = wings, ['b'] = backstage,
            ['m'] = backstage, ['d'] = backstage, ['e'] = backstage
        },
    };

    /// <summary>
    /// Has 14 rows, two fewer than the ground plan, and leaves the middle empty so that stalls and
    /// stage stay open to their full height. Y and Z have no floor and must lie over the stairs of
    /// the ground floor, F and q. Wherever a floor ends, r or p guards the edge.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+
        |F  Y  Y rF  F  F  Fo F  F  F rY  Y  F |
        +  +rr+rr+                    +rr+rr+  +
        |F  F  F  F  F* F  Fh F  F* F  F  F2 F |
        +vv+--+--+DD+--+--+--+--+--+DD+--+--+vv+
        |R |Ow|C  C  C  C  C  C  C  C  C |O*|R |
        +  +  +                          +  +  +
        |R dO dB  Bs Bs Bs B  Bs Bs Bs B dO dR |
        +  +  +                          +  +  +
        |RR|O*|A  As As As Al As As As A |Oh|R |
        +  +--+pp+pp+pp+pp+pp+pp+pp+pp+pp+--+  +
        |R aX p                          pX aRR|
        +  +  +                          +  +  +
        |R |XWp                          pXW|R |
        +vv+  +                          +  +vv+
        |R |X p                          pX |R |
        +  +  +                          +  +  +
        |RRaX p                          pX aR |
        +  +--+                          +--+  +
        |R aPL                            PLaR4|
        +dd+dd+--+                    +--+dd+dd+
        |G  Gn G r                    rG  G  G |
        +  +     +                    +     +  +
        |Z rG  Gqr                    rGq G rZ |
        +  +     +                    +     +  +
        |Z rG  G r                    rG  G rZ |
        +rr+     +rr+rr+rr+rr+rr+rr+rr+     +rr+
        |G  GL G  H  H  H  Hq H  H  H  G  GL G |
        +--+--+--+                    +--+--+--+
        """)
    {
        Amid = amid,
        Storey = Storey, Frames = walnut, Steps = carpet, Soffits = cream,
        Openings = openings, Things = things, Borders = borders,
        Rooms = new()
        {
            ['F'] = foyer, ['Y'] = foyer with { Floor = null }, ['R'] = ring,
            ['O'] = ring, ['P'] = ring, ['X'] = box with { Ceiling = cream, Height = Top - Storey },
            ['C'] = Circle(0), ['B'] = Circle(.25f), ['A'] = Circle(.5f), ['G'] = wings with { Floor = dust, Ceiling = dust, Height = Tower - Storey,
                Outside = plush },
            ['Z'] = wings with { Floor = null, Ceiling = dust, Height = Tower - Storey }, ['H'] = wings with { Floor = dust, Height = Tower - Storey,
                Left = null }
        },
    };

    /// <summary>
    /// The lines begin with three blanks, an empty cell on the left. Together with Columns = 13
    /// that keeps the 11 drawn cells in the middle, from -22 to 22, under the plan above. The four
    /// rows match the four of the stage, and the stairs ^ at both sides come out in the cells W.
    /// </summary>
    static readonly FloorPlan below = new("""
           +--+--+--+--+--+--+--+--+--+--+--+
           |v  vn v au% u  u  uk u av  vi v |
           +        +              +        +
           |v^ v% v |u  u  uC u  u |v% v  v^|
           +        +              +        +
           |v^ vw v |u  u% u  u  u |v  v% v^|
           +        +              +        +
           |v  v  v au  un u% u  uRav  vk v |
           +--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        Amid = amid,
        Storey = Below, Frames = walnut, Steps = dust, Openings = openings, Things = things, Columns = 13,
        Rooms = new() { ['u'] = understage, ['v'] = understage },
    };

    /// <summary>
    /// The site's origin is at the level of the stage, in the middle of the ground plan. The posts
    /// near the end are as high as the understage, Below - .25f = 2.55. The jumps lead from .6
    /// behind the edge of the stage to .9 before it and 1.25 down, the depth of the front stalls,
    /// so they depend on Raked(1.25f).
    /// </summary>
    static void Build(Site site)
    {
        ground.Build(site);
        // Plans are centred, and this one is 56 long against 64. Moving it by half the difference,
        // 4, brings the front walls of both to z = 32.
        upstairs.Build(site.At(0, Storey, 4));
        // The stage covers z from -8 to -24, so its middle is -16 and the four rows below fit
        // exactly under it.
        below.Build(site.At(0, -Below, -16));
        // On the border between the stalls and the stage, reaching up to the ceiling of the hall.
        site.At(0, 0, -8).Proscenium(20, 6.6f, Top).Footlights(18.6f);
        // Hangs .8 behind the arch and has its height of 6.6, but is 19 wide against 20. The
        // result is kept because both ropes have to belong to this one curtain.
        var curtain = StageCurtain.Across(site.At(0, 0, -8.8f), velvet, gilt, 19, 6.6f);
        // At 11.5 the ropes are outside the curtain, which ends at 9.5 on either side.
        curtain.Rope(site.At(-11.5f, 0, -8.14f).Turned(180), hemp);
        curtain.Rope(site.At(11.5f, 0, -8.14f).Turned(180), hemp);
        // Stands .2 before the back wall at -24, and with 27 is a little narrower than the 28 of
        // the stage.
        site.At(0, 0, -23.8f).Seascape(27, 9);
        site.At(0, 0, 3).Chandelier(6.6f, Top);
        // One row for each step of the circle, .14 under its floor: the floors are at 3.6, 3.35
        // and 3.1, the bulbs at 3.46, 3.21 and 2.96. The z values 22, 18 and 14 are the middles of
        // those rows of cells. A new level in Circle needs a new drop here.
        for (int row = 0; row < 3; row++) PaintedSkies.Bulbs(site.At(0, Storey - .14f - row * .25f, 22 - row * 4), 34);
        // Kept .02 under the ceiling at Top, so that the two surfaces don't lie in one plane.
        PaintedSkies.Over(site.At(0, Top - .02f, 3), 38, 21);
        // The braces add the component to the new object before Put receives it.
        site.Prepare(Hall.Rustle, Hall.Applause).Put(new("Audience") { new Audience() });
        // These are the middles of the three cells T of the ground plan. The first is in column 4
        // and row 11: -26 + 14 = -12 and 32 - 42 = -10. A hatch that is moved in the plan has to
        // be moved here as well.
        foreach (var trap in (Vector3[])[new(-12, 0, -10), new(-8, 0, -18), new(8, 0, -18)]) TrapRoom.Shaft(site.At(trap));
        // what holds the stage up
        foreach (float x in (float[])[-14, -8, -4, 4, 8, 14])
            foreach (float z in (float[])[-20, -16, -12]) site.At(x, -Below, z).Post(Below - .25f);
        // from the stage one may jump among them
        for (int i = -2; i <= 2; i++) site.At(i * 3.6f, 0, -8).Drop(new(0, 0, -.6f), new(0, -1.25f, .9f));
    }
}
