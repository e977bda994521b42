/*
 * Builds a fairground from one text plan and then dresses the two buildings in it by hand. Map
 * keeps the settings and hands out Build, which runs the plan first and afterwards adds the tent's
 * roof, stripes and ring, the strings of bulbs and, through Front, the outside of the haunted
 * house. Those additions use fixed positions worked out from the plan, so moving a building or its
 * doors in the text means changing the numbers in Build, Front and IsWayIn too. Materials and
 * rooms must stay above the plan, since static fields are set in order.
 */
namespace HollowHunt;

/// <summary>Stalls, a big top and a haunted house, around a carousel that nobody can stop.</summary>
public static class Funfair
{
    /// <summary>
    /// One object each for every user: boards makes the walls of the open ground, the floor of the
    /// haunted house, the fence and the planks over the windows.
    /// </summary>
    static readonly Material
        ground = new() { Surface = SurfaceKind.Grass, Color = new(.3f, .28f, .17f), Wear = .9f },
        sawdust = new() { Surface = SurfaceKind.Earth, Color = new(.55f, .42f, .26f), Size = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.36f, .27f, .19f), Wear = .8f },
        violet = new() { Surface = SurfaceKind.Planks, Color = new(.22f, .12f, .24f), Wear = .6f },
        black = new() { Surface = SurfaceKind.Planks, Color = new(.3f, .25f, .32f), Wear = .6f };

    /// <summary>
    /// Build is only stored here; the plan it needs is set further down, so nothing may call Shape
    /// before the class is initialized. Backdrop's first point is in the cell marked @, 1.7 above
    /// the ground.
    /// </summary>
    public static readonly Map Map = new("Closing Time")
    {
        Description = "One ticket, all rides. Nobody has ever asked for his money back.",
        Air = () => new()
        {
            SkyTop = new(.05f, .05f, .11f), SkyHorizon = new(.17f, .13f, .19f), Stars = .5f, Clouds = .6f, FogColor = new(.11f, .095f, .135f),
            FogDensity = .017f, GroundFogDensity = .06f, GroundFogHeight = .2f, GroundFogFade = .9f, AmbientAbove = new(.31f, .29f, .4f),
            AmbientAround = new(.3f, .27f, .35f), AmbientBelow = new(.19f, .17f, .2f),
        },
        Moon = new(35, 130), Moonlight = .25f,
        Bed = Beds.Night, Strays = [Strays.Creak], Echo = .08f, EchoSeconds = .9f, Roof = 4.4f,
        Unrest = .6f,
        Backdrop = (new(-2, 1.7f, -28), new(-2, 3, -8)),
        Card = (new(-12, 1.7f, -4), new(5, 3.4f, 6)),
        Shape = Build,
    };

    /// <summary>
    /// Two heights are repeated elsewhere as plain numbers: the tent's 4 in the stripes of Build
    /// and the haunted house's 2.8 in Front.
    /// </summary>
    static readonly Room
        open = new() { Floor = ground, Walls = boards, Height = 2.6f, Underfoot = Ground.Grass, Facade = FairWalls.Outdoors },
        tent = new() { Floor = ground, Walls = Fairground.Cream, Height = 4, Underfoot = Ground.Grass, Outside = Fairground.Red, Bare = FairWalls.Canvas,
            Nook = FairWalls.Nook },
        haunted = new()
        {
            Floor = boards, Walls = black, Ceiling = black, Height = 2.8f, Underfoot = Ground.Wood, Outside = violet, Left = Fairground.PaintedEyes,
            Joinery = new(violet) { Apart = .9f }
        };

    /// <summary>
    /// 22 columns and 17 rows of 4 make 88 by 68 around the middle. The tent's seven by six cells
    /// are therefore 28 by 24 with their centre at (-26, 18), and the house's six by five are 24 by
    /// 20 around (24, -8). Build starts from these numbers.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+
        foa o  o  o  o  o  o  o  o  o  o  o  o  oa o  o  o  o  o  o  o  oaf
        +  +--+--+--+dd+--+--+--+                                         +
        fo |T  T  T  Tl T  T  Tq|o  o  oL o  o  o  o  o  o  o  o  o  o  o f
        +  +                    +                                         +
        fo1|T  Tb T  T  T  Tb T |o  oS o  o  o  o  o  o  o  o  o  oD o  o f
        +  +                    +                                         +
        fo dT  Tl R  RX R  T  T |o  o  o  o  oS o  o  o  oF o  o  o  o  o2f
        +  +                    +                                         +
        fo |T  T  R  R  R  Tl T Do  o  o  o  o  o  o  o  o  o  o  o  o  o f
        +  +                    +                                         +
        fo |T  Tb T  T  T  Tb T |o  o  oL o  oS o  o  o  o  o  o  o  o  o f
        +  +                    +                                         +
        fo |T  T  T  T  T  T  T |o  o  o  o  o  o  o  o  o  oc o  o  oL o f
        +  +--+--+--+DD+--+--+--+                                         +
        foc o  o  o  o  o  o  o  o  o  o  o  o  on o  o  o  o  o  o  o  o f
        +                                         +--+--+dd+--+--+--+     +
        fo3 o  o  o  o  o  oL o  on o  oK o  o  o |g  gm g  g4 g  gr|o  o f
        +                                         +  +--+--+  +--+  +     +
        fo  oV o  o  oV o  o  o  o  o  o  o  o  o |gB|g  g |gB|gh g |o  ocf
        +                                         +  +     +  +  +--+     +
        fo  o  o  oW o  oW oc o  o  o  o  o  o  o Dg  gr g  g  g |gr|o  o f
        +                                         +--+--+  +--+  +  +     +
        fow o  o  oL o  o  o  o  oS o  o  o  oS o |g |gh g |gB g  g do  o f
        +                                         +  +     +--+     +     +
        fo  oV o  o  oV o  o  oL o  o  oL o  o  o |gr g  g  gm g  g |o  oaf
        +                                         +--+--+--+--+dd+--+     +
        fo  o  o  o  o  o  o  o  oS o  o  o  oS o  o  o  o  o  o  o  o  o f
        +                                                                 +
        fo  o  o  oW o  o  o  o  o  o  o  o  o  oL o  o  oL o  o  o  oL o f
        +                                                                 +
        fo  o  oV o  o  oV o  o  oS o  o@ o  oS o  o  o  o  o  o  o  oV o f
        +                                                                 +
        foa o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o  o f
        +ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+ff+
        """)
    {
        // R differs from T only underfoot, and its six cells lie beneath the ring that Build
        // sweeps. Stalls west of x = -4 turn 90 degrees and the rest 270, so the two rows at -10
        // and 6 face each other across the lane. The 1.88 for mirrors and wardrobes is half a
        // cell, 2, less .12.
        Frames = Stuffs.Oak, Openings = new() { ['d'] = new(1.3f, 0, 2.15f), ['D'] = new(2.6f, 0, 2.6f) },
        Rooms = new() { ['o'] = open, ['T'] = tent, ['R'] = tent with { Underfoot = Ground.Gravel }, ['g'] = haunted },
        Borders = new() { ['f'] = Boards },
        Things = new()
        {
            ['@'] = at => at.North().Turned(15).Put(new("PlayerStart")),
            ['K'] = at => at.Carousel(), ['F'] = at => at.North().FerrisWheel(), ['S'] = at => at.North().Turned(at.Origin.X < -4 ? 90 : 270).Stall(),
            ['V'] = at => at.North().Turned(at.Luck(-20, 20)).Caravan(),
            ['L'] = at => at.Lantern(at.Luck() < .5f ? Lamps.Flame : Lamps.Sodium, 10.6f, 7, at.Luck(1) < .2f),
            ['X'] = at => at.Shine(7, Lamps.White, 70, 15, angle: 60, haze: .8f).At(0, 0, .4f).North().Turned(200).KnifeBoard(),
            ['D'] = at => at.North().Dodgems(), ['W'] = at => at.North().Turned(at.Luck(-30, 30)).Washing(),
            ['b'] = at => at.North().Turned(at.Origin.Z > 18 ? 180 : 0).Bleachers(),
            ['r'] = at => at.Mirror(1.88f, new(.5f, 1, .45f), 11, true), ['h'] = at => at.Mirror(1.88f, Lamps.Red, 13),
            ['B'] = at => at.Mirror(1.88f, new(.35f, .45f, 1), 12), ['l'] = at => at.HangingLamp(3.1f, 1.2f, Lamps.Flame, 10.3f, 8, at.Luck() < .3f),
            ['q'] = at => at.Crates(4), ['m'] = at => at.Wardrobe(violet, 1.88f),
            ['c'] = at => at.Crates(), ['w'] = at => at.Woodpile(1.6f), ['n'] = at => at.Bench(Stuffs.Oak), ['a'] = at => at.BareTree(8),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
    };

    /// <summary>
    /// The order of the ring's two discs doesn't matter, but their heights do: sawdust ends at .012
    /// and cream at .006, so only the outer .25 of the wider disc shows, as a rim.
    /// </summary>
    static void Build(Site site)
    {
        plan.Build(site);
        // The middle of the tent, from which roof, stripes, poles and ring are measured.
        var top = site.At(-26, 0, 18);
        // The stripes that follow stand .13 outside the walls, at 12 and 14 from the middle. Each
        // side leaves out its middle stripe. Side 1 also leaves out the next: its door is 2.6 wide
        // around 2, from .7 to 3.3, and would be touched by the stripe from 2.775 to 4.625. The
        // door on side 3 fits between two stripes.
        top.TentRoof(28, 24, 4.2f, 11);
        // stripes down the walls, but not over the ways in
        for (int side = 0; side < 4; side++)
            for (int i = -3; i <= 3; i++)
                if ((side, i) is not ((_, 0) or (1, 1)))
                    top.Turned(side * 90).Box(Fairground.Cream, new(i * 3.7f, 2, side % 2 == 0 ? 12.13f : 14.13f), new(1.85f, 4, .02f));
        // Two poles, solid only for their lowest 3, as nobody on the ground gets higher.
        foreach (int side in (int[])[-1, 1])
            top.Tube(Stuffs.Oak, new(side * 6.5f, 0, 0), new(side * 6.5f, 8.4f, 0), .14f, sides: 8)
                .Solid(new(side * 6.5f, 1.5f, 0), new(.3f, 3, .3f), Ground.Wood);
        // the ring, swept for a show
        top.Tube(sawdust, new(0, -.1f, 0), new(0, .012f, 0), 4.9f, sides: 40).Tube(Fairground.Cream, new(0, -.1f, 0), new(0, .006f, 0), 5.15f, sides: 40);
        // Just outside the house's west wall at x = 12, level with the wide door there.
        site.At(11.88f, 0, -8).Turned(270).Jester();
        Front(site.At(24, 0, -8));
        // Four strings across the lane between the stalls, 6 apart, from z = -11 to -29.
        for (int i = 0; i < 4; i++) site.Bulbs(new(-9.5f, 3.1f, -11 - i * 6), new(4.5f, 3.1f, -11 - i * 6), .5f);
        // Two of these start at the tent's east wall, x = -12, at its height of 4, and the last
        // ends at the corner of the house.
        foreach (var (from, to) in ((Vector3, Vector3)[])[(new(-12, 4, 14), new(-2.4f, 3.6f, 6)), (new(-12, 4, 20), new(5, 3.2f, 20)),
            (new(2, 3.6f, 3), new(12, 3, 2))]) site.Bulbs(from, to);
    }

    /// <summary>What the haunted house shows to those who haven't bought a ticket, around its middle.</summary>
    static void Front(Site house)
    {
        // Must equal the Height of haunted, or the teeth come loose from the edge of the wall.
        const float high = 2.8f;
        // Each side is drawn as if it were the first, on a Site turned by a quarter more: 0 is
        // north, 1 east, 2 south and 3 west.
        for (int side = 0; side < 4; side++)
        {
            // The house is 24 by 20, so along a side and out to it swap between 12 and 10 from one
            // side to the next.
            float half = side % 2 == 0 ? 12 : 10, far = side % 2 == 0 ? 10 : 12;
            // From here x runs along the wall and z points outwards, .13 clear of its middle.
            var wall = house.Turned(side * 90).At(0, 0, far + .13f);
            // Starting half a step in puts 30 boards on a long side and 25 on a short one, with
            // none over the corner.
            for (float x = -half + .4f; x < half; x += .8f)
            {
                // crooked boards stand over the edge like teeth
                var board = wall.At(x, high, 0);
                // The box is 1 high with its middle .1 to .5 over the edge. Before the tilt its
                // foot is thus at the edge or up to .4 below it, and no gap shows.
                board.Turned(roll: board.Luck(-9, 9)).Box(violet, new(0, board.Luck(.1f, .5f, 1), 0), new(.62f, 1, .05f));
            }
            // One place in the middle of each cell: -10, -6 and so on to 10 on a long side, -8 to
            // 8 on a short one.
            for (float x = 2 - half; x < half; x += 4)
            {
                var window = wall.At(x, 1.75f, .012f);
                // About half of the places stay empty, and a window never covers a door.
                if (window.Luck() < .5f || IsWayIn(side, x)) continue;

                // leaning, boarded up, and somebody has left the light on
                var pane = window.Turned(roll: window.Luck(-8, 8, 1));
                // Light behind the planks is green or red. Draw 2 decides, apart from the draws
                // for tilt and planks, so that colour and slant aren't tied together.
                pane.Plate(Stuffs.Glow(window.Luck(2) < .5f ? new(.07f, .27f, .1f) : new(.36f, .09f, .04f)), default, .9f, 1.1f);
                // Three planks across, .36 apart, each with its own slant from draws 3 to 5, on
                // top of the lean of the whole window.
                for (int i = -1; i <= 1; i++) pane.At(0, i * .36f, .03f).Turned(roll: window.Luck(-16, 16, i + 4)).Box(boards, default, new(1.35f, .16f, .04f));
                // Uprights cover the pane's side edges: they reach from .44 to .56, and the pane
                // ends at .45.
                foreach (int i in (int[])[-1, 1]) pane.Box(boards, new(i * .5f, 0, .02f), new(.12f, 1.3f, .06f));
            }
        }
    }

    /// <summary>
    /// The doors of the house by side and distance along it, as Front counts them; on sides 1 and 2
    /// that runs against the plan's axes, so the south door at 6 is -6 here. Exact comparison of x
    /// works because Front steps through whole numbers.
    /// </summary>
    static bool IsWayIn(int side, float x) => (side, x) is (0, -2) or (1, 4) or (2, -6) or (3, 0);

    /// <summary>
    /// Draws one cell's length of fence. Fourteen boards .286 apart fill the 4, and at .31 wide
    /// they overlap a little. Their feet end between .08 and .01 below the ground, so uneven tops
    /// never leave a gap underneath.
    /// </summary>
    static void Boards(Site at)
    {
        // one before, one behind: through gaps so thin the sky would only glitter
        for (int i = 0; i < 14; i++) at.Box(boards, new((i - 6.5f) * .286f, 1.17f + .07f * at.Luck(i), i % 2 * .04f), new(.31f, 2.5f, .04f));
        // Two rails hold the boards. The solid part goes up to 3.4, well over the tops at about
        // 2.5, so the fence can't be climbed where it looks low.
        at.Box(boards, new(0, .5f, .08f), new(4, .12f, .06f)).Box(boards, new(0, 1.9f, .08f), new(4, .12f, .06f))
            .Solid(new(0, 1.7f, 0), new(4, 3.4f, .2f), Ground.Wood);
        // Bills go on three lengths in four. A positive product means that this Site looks away
        // from the middle of the fair, and the half turn brings them to the side visitors see.
        if (at.Luck(9) < .75f) Fairground.Bills(Vector3.Dot(at.Ahead, at.Origin) > 0 ? at.Turned(180) : at);
    }
}
