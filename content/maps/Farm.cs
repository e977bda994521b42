/*
 * Builds a farm of 96 by 84 m: a field that steps down from a ridge in the west, a barn with a
 * loft, a shed and a kitchen. Map takes Build as its Shape; Build sets the main plan and the loft,
 * dresses the buildings, adds coats, slopes and the land beyond the fence, and at last gives the
 * Harvester its way. Rows, Coats, Slopes and Beyond repeat the plan's columns, rows and levels as
 * numbers, so they must change with the drawing.
 */
namespace HollowHunt;

/// <summary>Sunflowers over everybody's head at the end of a day, a barn full of straw, and a machine that takes the field away row by row.</summary>
public static class Farm
{
    const float Storey = 3.4f, Step = .25f;

    static readonly Material
        soil = new() { Surface = SurfaceKind.Earth, Color = new(.43f, .28f, .16f), SecondColor = new(.62f, .46f, .24f), Size = .8f, Wear = .8f },
        trodden = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .34f, .2f), Size = .7f, Wear = .9f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.46f, .33f, .2f), Wear = .8f },
        whitewash = new() { Surface = SurfaceKind.Plaster, Color = new(.78f, .62f, .43f), SecondColor = new(.55f, .36f, .2f), Wear = .5f },
        paper = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .3f, .16f), SecondColor = new(.5f, .36f, .2f), Wear = .4f },
        stubble = new() { Surface = SurfaceKind.Earth, Color = new(.62f, .42f, .2f), Size = 3 },
        poplar = new() { Color = new(.2f, .15f, .09f) },
        panes = Stuffs.Glow(new(1.3f, .62f, .2f));

    public static readonly Map Map = new("Second Harvest")
    {
        Description = "The first one was flowers.",
        Air = () => new()
        {
            SkyTop = new(.2f, .12f, .2f), SkyHorizon = new(1.05f, .42f, .16f), Clouds = .3f, FogColor = new(.6f, .27f, .15f), FogDensity = .006f,
            AmbientAbove = new(.5f, .38f, .42f), AmbientAround = new(.56f, .4f, .36f), AmbientBelow = new(.32f, .2f, .15f), EyeRange = .8f,
        },
        Moon = new(8.5f, 97), Moonlight = 3.4f, Moonshine = new(1, .56f, .27f),
        Bed = Beds.Breeze, Strays = [Fields.Crickets, Strays.Creak], Echo = .04f, EchoSeconds = .8f, Roof = 8,
        Unrest = .55f, UnrestAlone = 1.1f, MeetsFromAhead = false,
        Backdrop = (new(-42.4f, 3.3f, 37), new(-44.6f, 3.2f, 0)),
        Card = (new(-14, 1.65f, -12), new(-46, 4.2f, -11)),
        Shape = Build,
    };

    /// <summary>
    /// Level 6, the ridge, is 6 * .25 = 1.5 m up. Within this class the name Ground means this
    /// method, so the type has to be written as HollowHunt.Ground.
    /// </summary>
    static Room Ground(int steps) => new()
    {
        Floor = soil, Walls = Harvest.Grey, Level = steps * Step, Height = 3, Underfoot = HollowHunt.Ground.Grass, Amid = Gleanings.Amid,
        Facade = BarnWalls.Outdoors
    };

    /// <summary>
    /// The barn sets no Ceiling, as the loft's boards close it, and its height leaves them .25 m:
    /// 3.4 - .25 = 3.15. The other rooms are copies of it, kitchen by way of shed, and have a
    /// Ceiling and a roof of their own.
    /// </summary>
    static readonly Room
        barn = new()
        {
            Floor = trodden, Walls = Harvest.Grey, Outside = Harvest.Red, Height = Storey - .25f, Underfoot = HollowHunt.Ground.Gravel,
                Left = Gleanings.Left, Bare = BarnWalls.Bare, Nook = BarnWalls.Nook,
            Joinery = new(Harvest.Beam) { Apart = 0, HasBraces = true }, Beams = Harvest.Beam
        },
        shed = barn with { Floor = boards, Ceiling = boards, Underfoot = HollowHunt.Ground.Wood, Height = 2.7f,
            Over = new(RoofForm.Gable, 1.6f) { Cover = Harvest.Tin } },
        kitchen = shed with { Walls = paper, Wainscot = Harvest.Beam, Outside = whitewash, Windows = panes,
            Over = new(RoofForm.Gable, 2.2f) { Cover = Harvest.Red } },
        loft = barn with
        {
            Floor = boards, Ceiling = Harvest.Grey, Height = 1.9f, Underfoot = HollowHunt.Ground.Wood,
                Over = new(RoofForm.Gable, 4.6f) { Cover = Harvest.Tin, Eaves = .7f }
        };

    /// <summary>
    /// Width, then lower and upper edge in metres. Each must fit the room where it is drawn: G with
    /// 2.9 in the barn's 3.15, D with 2.4 in the shed's 2.7, W with 1.8 in the loft's 1.9.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.3f, 0, 2.15f) { Leaf = Harvest.Beam }, ['D'] = new(2.2f, 0, 2.4f), ['G'] = new(3.3f, 0, 2.9f), ['w'] = new(1.3f, .95f, 2.1f, 2),
        ['W'] = new(2.4f, .3f, 1.8f, 3),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234fC";

    /// <summary>
    /// 24 columns by 21 rows of 4 m around the middle. Counted from 0, column i has its middle at x
    /// 4 * i - 46 and row i at z 40 - 4 * i. A cell is left border, room, thing, so the place of a
    /// digit decides what it means: 01 is ground of level 0 with the lair 1, and 1f is ground of
    /// level 1 with sunflowers.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        r6C 6  5f 4f 3f 2f 1f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0f 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5  4  3  2  1  0k 0  0  0  0  0b 0  0  0  0  0  0  0  0  0  01 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3f 2  1f 0f 0f 0f 0  0f 0f 0  0  0  0  0  03 0  0  0  0  0fr
        +  +  +  +  +  +  +  +--+--+--+  +  +  +  +--+GG+--+--+--+--+  +  +  +  +
        r6  6  5f 4f 3f 2  1 |D  Dl D D0  0f 0f 0 |Bq B  B  B  Bs B |0  0S 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3f 2  1 DD  Dm Dq|0  0f 0f 0 wB  Bo B  Bl B  B^|0  0  0  0fr
        +  +  +  +  +  +  +  +--+ww+--+  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4f 3f 2  1  0  0  0  0L 0f 0f 0 dB  Bl Bh B  B  B^|0  0S 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3f 2  1f 0f 0f 0f 0  0f 0f 0 |Bw B  B  By B  B d0  0  0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +--+--+GG+--+ww+--+  +  +  +  +
        r6  6  5P 4  3  2  1  0  0  0  0  0  0  0  0L 0  0  0  0  0  0b 0  0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3  2f 1f 0f 0f 0  0f 0f 0  0g 0  0  0T 0  0  0W 0  0  0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4f 3  2f 1f 0f 0f 0  0f 0f 0  0  0  0  0  0  0L 0  0  0k 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3  2f 1f 0f 0f 0  0f 0f 0  0f 0f 0f 0f 0  0f 0f 0f 0f 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4f 3  2f 1f 0f 0f 0  0f 0f 0  0f 0f 0f 0f 0  0f 0f 0f 0  0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4f 3  2f 1f 0f 0f 0  0f 0f 0  0f 0f 0f 0f 0  0f 0f 0f 0f 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5  4  3  2k 1  0@ 0  0  0  0  0  0  0  0  0  0  0f 0f 0f 0f 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +ww+--+--+  +  +  +
        r6C 6  5f 4f 3f 2f 1  0f 0f 0f 0f 0  0f 0f 0f 0f 0f 0 dK  Kt Kpw0f 0L 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4f 3f 2f 1  0f 0f 0f 0f 0  0f 0f 0f 0f 0f 0 |KB K  Kw|0f 0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +--+dd+--+  +  +  +
        r6C 6  5f 4f 3f 2f 1  0f 0f 0f 0f 0  0f 0f 0f 0f 0f 0b 0  0  0  0f 02 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4f 3f 2f 1  0f 0f 0f 0f 0  0f 0f 0  0  0k 0  0  0  0  0  0  0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5L 4  3  2  1  0  0k 0  0  0  0  0  0  0f 0f 0f 0f 0f 0f 0f 0f 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6  6  5f 4  3f 2f 1f 0f 0f 0f 0f 0f 0f 0f 0  0f 0f 0f 0f 0f 0f 0f 0f 0fr
        +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +  +
        r6C 6  5f 4  3  2  1  0  0  0  0  0  0  0  04 0f 0f 0f 0f 0f 0f 0f 0f 0fr
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        // The thing C puts nothing down; it stands only in the first column, where Coats sets its
        // poles.
        Amid = amid,
        Storey = Storey, Frames = Harvest.Beam, Steps = boards, Openings = openings, Borders = new() { ['r'] = Harvest.Fence },
        Rooms = new()
        {
            ['0'] = Ground(0), ['1'] = Ground(1), ['2'] = Ground(2), ['3'] = Ground(3), ['4'] = Ground(4), ['5'] = Ground(5), ['6'] = Ground(6),
            ['B'] = barn, ['D'] = shed, ['K'] = kitchen
        },
        Things = new()
        {
            ['@'] = at => at.North().Turned(270).Put(new("PlayerStart")), ['f'] = at => SunflowerField.Plant(at), ['C'] = _ => { },
            ['k'] = at => at.North().At(0, 0, 1.5f).Stook(at.Luck(0, 360)), ['P'] = at => at.WindPump(), ['T'] = at => at.PrizeTable(), ['W'] = at => at.Well(),
            ['S'] = at => at.Silo(at.Luck(8, 10)), ['g'] = at => at.HayCart(70), ['L'] = at => at.At(1.6f, 0, 1.6f).YardLamp(), ['b'] = at => at.StrawBales(),
            ['l'] = at => at.HangingLamp(2.5f, .6f, Lamps.Flame, 12, 13), ['q'] = at => at.StrawBales(7), ['s'] = at => at.StrawBales(), ['y'] = at =>
                at.StrawBales(6),
            ['m'] = ComeIn, ['h'] = at => at.Heap(), ['t'] = at => at.Canteen(Harvest.Beam).HangingLamp(1.95f, .6f, Lamps.Warm, 10, 9), ['w'] = at =>
                at.Wardrobe(Harvest.Beam, 1.88f), ['B'] = at => at.Bed(Harvest.Linen, 1.88f), ['p'] = at => at.Shelf(1.88f, BarnWalls.Kept, Harvest.Beam),
                ['o'] = at => at.HayCart(12),
            ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
        },
    };

    /// <summary>
    /// Here o has no floor: on the left it opens to the barn below, and on the right it leaves room
    /// for the stairs, B^ in plan. The third row has no railing between o and H, because there
    /// Build puts the Drop, from x 20.6 to 18.6 at z 20, beside the heap that plan draws as Bh.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
        +--+--+--+--+--+--+
        Wo  o  o hHb H  H |
        +        +        +
        |o  o  o hH  H ho W
        +        +        +
        |o  o  o  H  H ho |
        +              +hh+
        Wo  o  o hH  Hb H |
        +--+--+--+--+--+--+
        """)
    {
        Amid = amid,
        Frames = Harvest.Beam, Openings = openings, Borders = new() { ['h'] = at => at.Railing(Harvest.Beam, 4) },
        Things = new() { ['b'] = at => at.StrawBales(6) }, Rooms = new() { ['H'] = loft, ['o'] = loft with { Floor = null, Left = null } },
    };

    static void Build(Site site)
    {
        plan.Build(site);
        // The middle of the barn in plan: its columns 14 to 19 are x 8 to 32, its rows 3 to 6 are
        // z 30 to 14.
        upstairs.Build(site.At(20, Storey, 22));
        site.At(20, 0, 22).BarnFrame(24, 16, Storey);
        // from the loft into the straw
        site.At(20, 0, 20).Drop(new(.6f, Storey, 0), new(-1.4f, 0, 0));
        // The shed is around (-14, 26), the kitchen of the next line around (30, -18). Their last
        // numbers, 1.6 and 2.2, repeat those of the two roofs in Over, and 2.7 repeats the rooms'
        // Height.
        site.At(-14, 0, 26).CornerBoards(Harvest.Beam, 12, 8, 2.8f).GableBoards(12, 8, 2.7f, 1.6f);
        site.At(30, 0, -18).CornerBoards(Harvest.Beam, 12, 8, 2.8f).GableBoards(12, 8, 2.7f, 2.2f);
        Coats(site);
        Slopes(site);
        Beyond(site);
        site.Put(new("Field") { new SunflowerField(), new Crows() });
        site.Prepare(Fields.Caw);
        Harvester.On(site, [.. Rows(site)]);
    }

    /// <summary>To and fro, one row after the other.</summary>
    static IEnumerable<Vector3> Rows(Site site)
    {
        bool isWestwards = true;
        // Row, west end and east end, with rows counted from 0 as in plan. Row 13 is left out: it
        // is the lane where the player starts.
        foreach (var (row, west, east) in ((int, float, float)[])[(8, -38, 1), (9, -38, 1), (10, -38, 1), (11, -38, 1), (12, -38, 1), (14, -38, 18),
            (15, -38, 18),
            (16, -38, 18), (17, -38, -4)])
        {
            float z = 40 - row * 4;
            // Each row begins at the end where the one before it stopped: row 8 goes from x 1 to
            // -38, row 9 from -38 back to 1. Nine rows give 18 points.
            yield return new(isWestwards ? east : west, 0, z);
            yield return new(isWestwards ? west : east, 0, z);
            isWestwards = !isWestwards;
        }
    }

    /// <summary>The one that is missing on the ridge has come in from there, and looks at the door.</summary>
    static void ComeIn(Site at)
    {
        at = at.North().Turned(260);
        at.PoleCoat(2.25f);
        at.Solid(new(0, 1, 0), new(.5f, 2, .5f), HollowHunt.Ground.Wood);
    }

    /// <summary>Along the ridge, before the sun. They look at the field.</summary>
    static void Coats(Site site)
    {
        FewerCoats all = new();
        for (int i = 0; i < 30; i++)
        {
            // Height 6 * Step is the ridge's 1.5 m, and x -46.3 is in its first column. Thirty
            // poles 2.7 m apart go from z -40 to 38.3, which stays within the fences at 42.
            var pole = site.At(-46.3f + site.Luck(-.3f, .3f, i), 6 * Step, i * 2.7f - 40f).Turned(90 + site.Luck(-9, 9, i + 30), site.Luck(-4, 4, i),
                site.Luck(-5, 5, i + 60));
            all.coats.Add(pole.PoleCoat(pole.Luck(4.1f, 5.3f)).Transform);
        }
        site.Put(new("Coats") { all });
    }

    /// <summary>What the plough has left between two levels.</summary>
    static void Slopes(Site site)
    {
        // Strip i lies at the border x 4 * i - 44, level with the higher side: the first at x -40
        // and 1.5 m, the sixth at x -20 and .25 m. Over 1.75 m, nine degrees fall by .27, just
        // more than a Step, so the lower end goes into the ground. The sixth is split to spare the
        // shed, which stands on that border from z 22 to 30.
        for (int i = 1; i <= 6; i++)
            foreach (var (from, to) in i == 6 ? ((float, float)[])[(-41.8f, 21.8f), (30.2f, 41.8f)] : [(-41.8f, 41.8f)])
                site.At(i * 4 - 44, (7 - i) * Step, (from + to) / 2).Turned(90, 9).Box(soil, new(0, -.094f, .7f), new(to - from, .2f, 1.75f));
    }

    /// <summary>The field goes on behind the fence, and hills behind that.</summary>
    static void Beyond(Site site)
    {
        // Plants each column again 2.6 m behind the fences at 42, at the column's own height: 1.5
        // for the first two, then .25 less each time, down to 0 from column 7 on.
        for (int i = 0; i < 24; i++)
            foreach (int side in (int[])[-1, 1])
                SunflowerField.Plant(site.At(i * 4 - 46, i < 2 ? 6 * Step : MathF.Max(0, 7 - i) * Step, side * 44.6f), true);
        for (int i = 0; i < 21; i++) SunflowerField.Plant(site.At(50.6f, 0, 40 - i * 4), true);
        site.At(0, -.25f, 0).GoesOn(soil, new(46, 40), 300);
        // Carries the ridge on from x -48 to -72. Its top is at .6 + .85 = 1.45, slightly under
        // the 1.5 inside the fence.
        site.Box(soil, new(-60, .6f, 0), new(24, 1.7f, 110));
        foreach (int side in (int[])[-1, 1]) site.Box(soil, new(-42, .3f, side * 48), new(14, 2.2f, 12));
        // they were bound and set up, too, and nobody has come to fetch them
        for (int i = 0; i < 34; i++)
        {
            // Up to 72 m out the sheaves stand on the block behind the ridge, whose top is 1.45,
            // and farther away on the plain at -.25; either way they are sunk by .05.
            float far = 54 + i / 34f * 46 + site.Luck(-3, 3, i + 300);
            var sheaves = site.At(-far, far < 72 ? 1.4f : -.3f, site.Luck(-62, 62, i + 340)).Turned(site.Luck(0, 90, i + 380));
            sheaves.Tube(Harvest.Straw, default, new(0, 1.1f, 0), .8f, .28f, 7, false).Tube(Harvest.Straw, new(0, 1.1f, 0), new(0, 1.75f, 0), .28f, .5f, 7);
        }
        Hills(site);
    }

    /// <summary>One behind the other and each paler, with rows on them, a few poplars, and a steeple to which nobody gets.</summary>
    static void Hills(Site site)
    {
        for (int i = 0; i < 26; i++)
        {
            float turn = i * 360f / 26, far = site.Luck(135, 215, i);
            var hill = site.Turned(turn).At(0, -1, far).Turned(site.Luck(-20, 20, i + 30));
            // Height grows with distance, so that far hills still show above near ones: a draw of
            // 15 gives 10.1 m at 135 m and 16.1 m at 215 m.
            float wide = site.Luck(70, 120, i + 60), high = site.Luck(9, 21, i + 90) * (far / 200);
            hill.Hill(i % 3 == 0 ? stubble : soil, default, new(wide, high * 2, 44), 16, .5f);
            // Hills with remainder 1 get six poplars, those with remainder 0 are stubble. Number
            // 9, which has the church, is therefore stubble without trees.
            if (i % 3 == 1)
                for (int tree = 0; tree < 6; tree++)
                    hill.Ball(poplar, new(tree * 4.6f - 12, high * .95f + 2.4f, -3), new(2, site.Luck(6, 9, tree + i), 2), 7);
            if (i != 9) continue;

            // The tower's box reaches from 1.5 m below this point to 5.5 above it, so its foot is
            // in the hill, and the pointed roof begins at 5.4, inside the box.
            var church = hill.At(3, high, -2);
            church.Box(Harvest.Grey, new(0, 2, 0), new(4, 7, 4)).Tube(Harvest.Beam, new(0, 5.4f, 0), new(0, 14, 0), 2.6f, .05f, 6);
        }
    }
}
