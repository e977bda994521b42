/*
 * Builds a hedge maze around a pavilion from a drawing in characters. Map is the public way in:
 * when its Shape is called with a site, the plan puts up paths, hedges and openings and runs the
 * action of a thing's letter in the cell that bears it. Shape then adds by hand what belongs to no
 * single cell. The static fields are filled in the order they are written: materials, then rooms
 * that copy one another, then the plan that holds the rooms, so a field must stay below what it
 * reads.
 */
namespace HollowHunt;

/// <summary>Hedges in four states around a pavilion: cut, let go until they meet overhead, dead, and under water.</summary>
public static class Maze
{
    /// <summary>From the middle of a path to where things stand beside the hedge.</summary>
    const float Beside = 1.05f;

    /// <summary>
    /// The twigs, sprigs and shoots, are copies of yew and dark with another shader, so the colour
    /// and size of a hedge and its twigs are set in one place. The copy is made here and now, so
    /// its source has to be written first.
    /// </summary>
    static readonly Material
        yew = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .27f, .15f), Size = 1.3f },
        sprigs = new(yew) { Shader = Shader.LitCutout },
        dark = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .24f, .12f), Size = 1.9f },
        shoots = new(dark) { Shader = Shader.LitCutout },
        dry = new(Shader.LitCutout) { Surface = SurfaceKind.Hedge, Color = new(.42f, .27f, .17f), SecondColor = new(.3f, .2f, .13f), Size = 1.3f },
        moss = new() { Surface = SurfaceKind.Grass, Color = new(.17f, .2f, .1f) },
        litter = new() { Surface = SurfaceKind.Earth, Color = new(.37f, .25f, .17f) },
        water = new() { Surface = SurfaceKind.Water, Color = new(.035f, .04f, .035f), Shine = 1 },
        path = new() { Surface = SurfaceKind.Earth, Color = new(.31f, .26f, .2f) },
        gravel = new() { Surface = SurfaceKind.Earth, Color = new(.36f, .33f, .28f), Size = .6f },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.27f, .34f, .18f) },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .3f, .22f) },
        slates = new() { Surface = SurfaceKind.Tiles, Color = new(.25f, .2f, .19f), SecondColor = new(.1f, .08f, .08f), Size = 2, Wear = .9f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .42f, .32f) };

    /// <summary>
    /// Air and Shape are lambdas that run when they are called. That matters for Shape: plan is
    /// written further down and is still null while this field is being filled.
    /// </summary>
    public static readonly Map Map = new("The Yew Walk")
    {
        Description = "The gardener was let go in spring. The hedges are still being cut.",
        Air = () => new()
        {
            SkyTop = new(.07f, .1f, .16f), SkyHorizon = new(.17f, .21f, .26f), Stars = .6f, Clouds = .6f, FogColor = new(.15f, .185f, .21f), FogDensity = .021f,
            GroundFogDensity = .07f, GroundFogHeight = .25f, GroundFogFade = .8f, AmbientAbove = new(.31f, .36f, .42f), AmbientAround = new(.32f, .36f, .4f),
            AmbientBelow = new(.15f, .165f, .18f),
        },
        Moon = new(38, 150), Moonlight = .3f,
        Bed = Beds.Night, Echo = .04f, EchoSeconds = .6f, Roof = 5,
        Backdrop = (new(10, 1.6f, 9), new(-4.1f, 2.7f, -5.1f)),
        Card = (new(0, 1.6f, -22), new(0, 2.7f, -2)),
        Unrest = .42f, UnrestAlone = 2.3f,
        Shape = site =>
        {
            plan.Build(site);
            // The plan is 21 cells of 3.6, or 75.6, across and centred on the site, so its edge
            // lies at 37.8. At z 44 the gardener is 6.2 beyond it.
            site.At(0, 0, 44).Turned(180).YewGardener(yew);
            // These are odd halves of a cell, -23.4 being -6.5 times 3.6, so a trunk stands on a
            // corner of the grid and leaves the middle of the paths free. Nothing derives the
            // figures from the plan: if Cell changes, they and those below must be worked out
            // again.
            foreach (var (x, z) in ((float, float)[])[(-23.4f, -12.6f), (-12.6f, -30.6f), (-34.2f, -19.8f)]) site.At(x, 0, z).BareTree(9.5f);
            // Covers x 1.8 to 37.8 and z -37.8 to 1.8, which is the ten right columns and eleven
            // lower rows. Its top at -.02 is .1 above the flooded floor at -.12, yet below floors
            // at 0, so gravel within the rectangle stays dry.
            site.Box(water, new(19.8f, -.07f, -18), new(36, .1f, 39.6f));
            // Seven columns right of the centre and one row up: the middle one of three cells
            // lettered B.
            site.At(25.2f, 0, 3.6f).Turned(90).HedgeBridge();
            // Seven columns left and seven rows down, in the middle of the other three B cells.
            site.At(-25.2f, 0, -25.2f).Turned(90).HedgeBridge();
        },
    };

    /// <summary>
    /// A change to lane reaches every room here but mound and shed, unless the copy sets the same
    /// property. Height counts from the room's own floor: flooded lies at -.12 and its hedge of
    /// 1.32 ends at 1.2.
    /// </summary>
    static readonly Room
        lane = new() { Floor = path, Walls = yew, Sprigs = sprigs, Height = 2.7f, Underfoot = Ground.Gravel, Left = YewQuarters.Clipped,
            Bare = HedgeWalls.Bare },
        clearing = lane with { Floor = gravel, Wainscot = Stuffs.Stone, Left = null },
        mound = new() { Floor = Stuffs.Stone, Walls = Stuffs.Stone, Level = 1.2f, Height = 3 },
        wild = lane with { Floor = moss, Walls = dark, Sprigs = shoots, Height = 4.5f, Underfoot = Ground.Grass, Left = YewQuarters.Overhead(shoots) },
        glade = wild with { Floor = grass, Left = null },
        dead = lane with { Floor = litter, Walls = dry, Sprigs = null, Left = YewQuarters.Dead },
        flooded = lane with { Floor = grass, Level = -.12f, Height = 1.32f, Underfoot = Ground.Water, Left = YewQuarters.Flooded, Bare = HedgeWalls.Low },
        pond = flooded with { Amid = YewQuarters.Flooded },
        shed = new() { Floor = boards, Walls = bricks, Ceiling = boards, Height = 2.7f, Underfoot = Ground.Wood, Outside = bricks,
            Over = new(RoofForm.Gable, 1.5f) { Cover = slates, Eaves = .3f } };

    /// <summary>
    /// A cell is three characters wide and two lines high: a border, the letter of its room, then
    /// that of a thing, so "|v1" is room v with thing 1. Letters in the place of a wall are
    /// openings, doubled in level lines and single in upright ones. An arrow points up the steps,
    /// as in "c&gt;" beside m, which climbs from 0 to 1.2. One letter may mean different things by
    /// its place: v is a room first and an arrow second.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |v1 v  v  v  v  v  v  v  v  gk|gS g  g eg  g |g  g |g  g  g  gk|
        +  +  +--+--+  +  +ee+--+  +  +  +  +  +  +  +  +  +     +ee+  +
        |v ev |vk v |v |v  v  v  v |g |g |g |g  g |g  g |g |g  g |g  g |
        +  +  +  +  +  +--+--+--+--+  +  +  +--+--+--+--+  +--+--+  +  +
        |v  v  v |v  v  v  v  vt v |gL g |g  g  g  gL g  g  g |g  g |g |
        +  +--+  +--+--+aa+--+     +  +  +  +--+  +  +--+--+  +  +--+  +
        |v |v  vt|wu w  wO wL|v  v |g |gL|g  g |g |g |g  g  g |g  g |g |
        +  +  +  +           +--+--+  +  +--+  +  +  +  +--+--+--+  +  +
        |v  v |v aw  wF w  w av  vL g |g |g  g |g  gL g  gO|g  g  g |g |
        +  +--+  +           +  +  +  +  +  +  +--+--+ee+  +  +--+--+  +
        |v  v |v |wL w  w  wu|v |v |g |g |g |g |g  gt g  gL g |g  g  g |
        +--+  +  +--+aa+--+--+  +  +  +  +  +  +  +  +--+--+  +  +  +  +
        |v  vL v |v  v  v |v  v |v  g eg  g  gt g |gL g  g |g |g |g |g |
        +  +  +--+  +--+  +  +--+aa+--+  +--+--+--+  +--+  +  +  +  +  +
        |v |v |v  v  v  v  vL|cL c  cY c  c  cY cL|g  g  gt gL g  g |g2|
        +  +  +  +--+--+--+  +                    +  +--+--+--+--+--+  +
        |v  vk|v  v  vL v  v ac  cY c  cv c  c  cY|g |g  g  g  g  g  g |
        +     +--+--+  +--+  +                    +  +  +--+  +--+ee+  +
        |v  vt v  v  vL v |v |c  cY m  m  m  c  c |g |g  gB gB gB g  g |
        +  +--+--+--+--+  +  +                    +  +  +--+  +--+--+  +
        |bn b  b  bL b  b  b  c  c> m  mG m  c< c  f  f  f  fL f  f  fn|
        +  +ee+--+--+--+--+--+                    +--+--+--+--+--+--+--+
        |b |b  b  b |b  b  b |cY c  m  m  m  cY c |fk f  f  f  f  f  f |
        +  +  +--+  +  +--+  +                    +  +--+--+--+--+--+  +
        |b |b  b |b |b  b |b |c  c  cY c^ c  cY c af |f  f |f  f  f  f |
        +  +--+  +  +--+  +  +                    +  +  +  +     +--+  +
        |b3 b  bL|b  b  b |b |cL cY c  c  cU c  cL|f |f |f  f  ft|f  f |
        +  +--+  +--+DD+--+  +--+aa+--+  +--+--+--+  +  +--+--+  +  +  +
        |b |b  b |hW hO hp|bL b  b  b eg  f  f |f  f  fL f  f  f |f |f4|
        +  +  +--+        +  +--+  +  +  +--+  +  +--+aa+--+--+  +  +  +
        |b |b  b |hp hH h Dbt b |b |bL g  f |f |f |oS o  o  oS|f |f  f |
        +  +--+  +        +  +  +  +  +  +  +  +  +           +  +--+  +
        |b |b  b |hp hp hp|b |b  b |b |gk|f |f  f ao  oL oS oO|fL f  f |
        +  +  +--+dd+--+--+  +--+--+  +  +  +     +           +  +  +  +
        |b |b  bB bB bB b |bL b  b  b |gL fL f  f |oS o  o  o af |f |f |
        +  +--+--+  +--+  +  +  +--+  +  +  +--+--+--+--+aa+--+  +  +  +
        |b  b  b |b  b |b |b |bt b  b |g@|fL f  f  f  f  f |f  f |f |f |
        +  +--+  +--+  +  +  +  +--+--+  +  +--+--+--+--+  +  +  +  +  +
        |b  bk|b |b  b |b  b |b  b  b |g |f |fk f  f  f  fL f |f |f  f |
        +     +  +  +ee+--+--+--+--+  +  +  +  +  +--+--+--+--+  +     +
        |b  b  b  b  b  b  b  b  b  b |g  f  fk|f  f  f  f  f  f  f  fk|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        // A cell of 3.6 less a wall of 1 leaves a path 2.6 wide, so the leaves begin 1.3 from its
        // middle and Beside ends .25 short of them. B does nothing, since Shape sets the bridges.
        // Y starts from North and turns by the angle at which its cell lies from the pavilion,
        // give or take 25: at x 3.6, z 10.8 that is about 18 degrees.
        Amid = "@1234L",
        Cell = 3.6f, Wall = 1, Frames = null, Steps = Stuffs.Stone,
        Rooms = new() { ['g'] = lane, ['c'] = clearing, ['m'] = mound, ['v'] = wild, ['w'] = glade, ['b'] = dead, ['f'] = flooded, ['o'] = pond, ['h'] = shed },
        Openings = new() { ['a'] = new(1.7f, 0, 2.25f), ['e'] = new(1.1f, 1.3f, 1.95f), ['d'] = new(1.4f, 0, 2.15f), ['D'] = new(2, 0, 2.25f) },
        Things = new()
        {
            ['@'] = at => at.North().Put(new("PlayerStart")),
            ['L'] = Lit,
            ['S'] = at => at.Statue(), ['u'] = at => at.At(0, 0, -Beside + .1f).Urn(), ['t'] = Cut,
            ['Y'] = at => at.North().Turned(MathF.Atan2(at.Origin.X, at.Origin.Z) * Maths.Degrees + at.Luck(-25, 25)).YewPerson(yew, (int)at.Luck(0, 3, 1)),
            ['n'] = at => at.At(0, 0, -Beside + .2f).Bench(Stuffs.Oak, 1.6f), ['k'] = Niche, ['B'] = _ => { },
            ['U'] = at => at.North().Turned(200).Unfinished(yew),
            ['F'] = at => at.Fountain(), ['W'] = at => at.Wardrobe(Stuffs.Oak, 1.28f), ['O'] = at => at.At(0, 0, -.6f).Obelisk(Lamps.Flame),
            ['G'] = at => at.Pavilion(),
            ['H'] = at => at.HangingLamp(2.3f, .7f, Lamps.Warm, 5, 10),
            ['p'] = at => at.At(0, 0, -.75f).Table(Stuffs.Oak, 2, .6f).At(at.Luck(-.6f, .2f), .75f, 0)
                .Tube(Stuffs.RedRust, default, new(0, .22f, 0), .1f, .14f),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
    };

    /// <summary>Beside a path stand balls, or somebody.</summary>
    static void Cut(Site at)
    {
        // Brings it to .87 from the middle of the path, .43 clear of the hedge's face, for balls
        // and person alike.
        at = at.At(0, 0, -Beside + .18f);
        if (at.Luck() < .5f) at.Topiary(yew);
        else at.YewPerson(yew, 1);
    }

    /// <summary>Its light creeps a little way into the leaves around it.</summary>
    static void Lit(Site at)
    {
        // all around the pavilion is seen at once, and whatever reaches through hedges costs there
        bool isInTheMiddle = at.Origin.Length() < 26;
        // The distance is taken from the middle of the map: a lantern at x -25.2, z 0 gets the
        // short ranges, while one at x -14.4, z 25.2 is 29 away and gets the long ones. The
        // glimmer must be shortened along with the lantern, as it is a light of its own.
        at.At(0, 0, -Beside).Lantern(Lamps.Flame, 8, isInTheMiddle ? 8.5f : 12, at.Luck() < .25f)
            .At(0, 2.2f, .5f).Glimmer(Lamps.Flame, 2.6f, isInTheMiddle ? 5.5f : 9);
    }

    /// <summary>Room for one; where hedges are low, a piece of them was left standing for it.</summary>
    static void Niche(Site at)
    {
        // A floor below 0 tells the flooded rooms from the others of this plan. Their hedge is
        // 1.32 high, so a block from -.05 to 2.45 is set up with a ball to round its top. Its
        // front at 1.31 is level with the hedge's face at 1.3.
        if (at.Origin.Y < 0) at.Box(yew, new(0, 1.2f, -1.56f), new(1.8f, 2.5f, .5f)).Ball(yew, new(0, 2.45f, -1.56f), new(1.5f, .7f, .6f));
        at.Hollow(yew, 1.28f);
    }
}
