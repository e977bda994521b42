namespace HollowHunt;

/// <summary>Hedges higher than anybody, four long walks that meet at a pavilion, and fog.</summary>
public static class Maze
{
    /// <summary>From the middle of a path to where things stand beside the hedge.</summary>
    const float Beside = 1.05f;

    static readonly Material
        yew = new() { Surface = SurfaceKind.Hedge, Color = new(.2f, .27f, .15f), Size = 1.3f },
        sprigs = new(yew) { Shader = Shader.LitCutout },
        path = new() { Surface = SurfaceKind.Earth, Color = new(.31f, .26f, .2f) },
        gravel = new() { Surface = SurfaceKind.Earth, Color = new(.36f, .33f, .28f), Size = .6f },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.27f, .34f, .18f) },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .3f, .22f) },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .42f, .32f) };

    public static readonly Map Map = new("The Yew Walk")
    {
        Description = "The gardener was let go in spring. The hedges are still being cut.",
        Air = () => new()
        {
            SkyTop = new(.07f, .1f, .16f), SkyHorizon = new(.17f, .21f, .26f), Stars = .6f, Clouds = .6f, FogColor = new(.15f, .185f, .21f), FogDensity = .028f,
            GroundFogDensity = .11f, GroundFogHeight = .25f, GroundFogFade = .8f, AmbientAbove = new(.25f, .3f, .36f), AmbientAround = new(.18f, .22f, .26f),
            AmbientBelow = new(.1f, .11f, .12f),
        },
        Moon = new(38, 150), Moonlight = .3f,
        Bed = Beds.Night, Echo = .04f, EchoSeconds = .6f, Roof = 5,
        Backdrop = (new(10, 1.6f, 9), new(-4.1f, 2.7f, -5.1f)),
        Card = (new(0, 1.6f, -22), new(0, 2.7f, -2)),
        Unrest = .55f, UnrestAlone = 2.3f,
        Shape = site =>
        {
            plan.Build(site);
            site.At(0, 0, 44).Turned(180).YewGardener(yew);
            // in the north-east trees have died amid the hedges
            foreach (var (x, z) in ((float, float)[])[(23.4f, 23.4f), (12.6f, 12.6f)]) site.At(x, 0, z).BareTree(9.5f);
        },
    };

    static readonly Room
        lane = new() { Floor = path, Walls = yew, Sprigs = sprigs, Height = 2.7f, Underfoot = Ground.Gravel, Left = Traces.Of(.15f, Traces.Shoes,
        Traces.Vigil) },
        clearing = lane with { Floor = gravel, Wainscot = Stuffs.Stone },
        mound = new() { Floor = Stuffs.Stone, Walls = Stuffs.Stone, Level = 1.2f, Height = 3 },
        lawn = lane with { Floor = grass, Underfoot = Ground.Grass },
        shed = new() { Floor = boards, Walls = bricks, Ceiling = boards, Height = 3, Underfoot = Ground.Wood };

    static readonly FloorPlan plan = new("""
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        |g1 g  g  g  g  g  g  g  g  gk|gS g  g |g  g |g  g |g  g  g  gk|
        +  +  +--+--+  +  +--+--+  +  +  +  +  +  +  +  +  +     +--+  +
        |g |g |gk g |g |g  g  g  g |g |g |g |g  g |g  g |g |g  g |g  g |
        +  +  +  +  +  +--+--+--+--+  +  +  +--+--+--+--+  +--+--+  +  +
        |g  g  g |g  g  g  g  gt g |gL g |g  g  g  gL g  g  g |g  g |g |
        +  +--+  +--+--+aa+--+     +  +  +  +--+  +  +--+--+  +  +--+  +
        |g |g  gt|wu w  wO wL|g  g |g |gL|g  g |g |g |g  g  g |g  g |g |
        +  +  +  +           +--+--+  +  +--+  +  +  +  +--+--+--+  +  +
        |g  g |g aw  wF w  w ag  gL g |g |g  g |g  gL g  gO|g  g  g |g |
        +  +--+  +           +  +  +  +  +  +  +--+--+--+  +  +--+--+  +
        |g  g |g |wL w  w  wu|g |g |g |g |g |g |g  gt g  gL g |g  g  g |
        +--+  +  +--+aa+--+--+  +  +  +  +  +  +  +  +--+--+  +  +  +  +
        |g  gL g |g  g  g |g  g |g  g |g  g  gt g |gL g  g |g |g |g |g |
        +  +  +--+  +--+  +  +--+aa+--+  +--+--+--+  +--+  +  +  +  +  +
        |g |g |g  g  g  g  gL|cL c  cY c  c  cY cL|g  g  gt gL g  g |g2|
        +  +  +  +--+--+--+  +                    +  +--+--+--+--+--+  +
        |g  gk|g  g  gL g  g ac  cY c  cv c  c  cY|g |g  g  g  g  g  g |
        +     +--+--+  +--+  +                    +  +  +--+--+--+--+  +
        |g  gt g  g  gL g |g |c  cY m  m  m  c  c |g |g  g  g  g  g  g |
        +  +--+--+--+--+  +  +                    +  +  +--+--+--+--+  +
        |gn g  g  gL g  g  g  c  c> m  mG m  c< c  g  g  g  gL g  g  gn|
        +  +--+--+--+--+--+--+                    +--+--+--+--+--+--+--+
        |g |g  g  g |g  g  g |cY c  m  m  m  cY c |gk g  g  g  g  g  g |
        +  +  +--+  +  +--+  +                    +  +--+--+--+--+--+  +
        |g |g  g |g |g  g |g |c  c  cY c^ c  cY c ag |g  g |g  g  g  g |
        +  +--+  +  +--+  +  +                    +  +  +  +     +--+  +
        |g3 g  gL|g  g  g |g |cL cY c  c  c  c  cL|g |g |g  g  gt|g  g |
        +  +--+  +--+DD+--+  +--+aa+--+  +--+--+--+  +  +--+--+  +  +  +
        |g |g  g |hW hO hp|gL g  g  g |g  g  g |g  g  gL g  g  g |g |g4|
        +  +  +--+        +  +--+  +  +  +--+  +  +--+aa+--+--+  +  +  +
        |g |g  g |hp hH h Dgt g |g |gL g  g |g |g |oS o  o  oS|g |g  g |
        +  +--+  +        +  +  +  +  +  +  +  +  +           +  +--+  +
        |g |g  g |hp hp hp|g |g  g |g |g |g |g  g ao  oL oS oO|gL g  g |
        +  +  +--+dd+--+--+  +--+--+  +  +  +     +           +  +  +  +
        |g |g  g  gt g  g |gL g  g  g |gL gL g  g |oS o  o  o ag |g |g |
        +  +--+--+  +--+  +  +  +--+  +  +  +--+--+--+--+aa+--+  +  +  +
        |g  g  g |g  g |g |g |gt g  g |g |gL g  g  g  g  g |g  g |g |g |
        +  +--+  +--+  +  +  +  +--+--+  +  +--+--+--+--+  +  +  +  +  +
        |g  gk|g |g  g |g  g |g  g  g |g |g |gk g  g  g  gL g |g |g  g |
        +     +  +  +--+--+--+--+--+  +  +  +  +  +--+--+--+--+  +     +
        |g  g  g  g  g  g  g  g  g  g |g@ g  gk|g  g  g  g  g  g  g  gk|
        +--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+--+
        """)
    {
        Cell = 3.6f, Wall = 1, Frames = null, Steps = Stuffs.Stone,
        Rooms = new() { ['g'] = lane, ['c'] = clearing, ['m'] = mound, ['w'] = lawn, ['o'] = lawn, ['h'] = shed },
        Openings = new() { ['a'] = new(1.7f, 0, 2.25f), ['d'] = new(1.4f, 0, 2.15f), ['D'] = new(2, 0, 2.25f) },
        Things = new()
        {
            ['@'] = at => at.Put(new("PlayerStart")),
            ['L'] = at => at.At(0, 0, -Beside).Lantern(Quarter(at), failing: at.Luck() < .3f),
            ['S'] = at => at.Statue(), ['u'] = at => at.At(0, 0, -Beside + .1f).Urn(), ['t'] = Cut,
            ['Y'] = at => at.North().Turned(MathF.Atan2(at.Origin.X, at.Origin.Z) * Maths.Degrees + at.Luck(-25, 25)).YewPerson(yew, (int)at.Luck(0, 3, 1)),
            ['n'] = at => at.At(0, 0, -Beside + .2f).Bench(Stuffs.Oak, 1.6f), ['k'] = at => at.Hollow(yew, 1.28f),
            ['F'] = at => at.Fountain(), ['W'] = at => at.Wardrobe(Stuffs.Oak, 1.28f), ['O'] = at => at.At(0, 0, -.6f).Obelisk(Quarter(at)),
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
        at = at.At(0, 0, -Beside + .18f);
        if (at.Luck() < .5f) at.Topiary(yew);
        else at.YewPerson(yew, 1);
    }

    /// <summary>Each quarter has lights of its own colour, to find the way by.</summary>
    static Color Quarter(Site at) => at.Origin.X < 0 ? at.Origin.Z < 0 ? Lamps.Red : new(.3f, .8f, 1) : at.Origin.Z < 0 ? Lamps.Flame : Lamps.Sick;
}
