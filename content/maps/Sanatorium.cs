/*
 * Builds a house of three floors on a plinth above water, with ships before it and a hill with a
 * clock tower behind. Map hands out Build, which sets the plans ground, first and second one above
 * the other, then adds the cabins, the places to jump down, and what Sea and Hill put around the
 * house. The plans share openings and borders, and things too, of which second takes a changed
 * copy. Static fields are filled from the top down, so rooms and tables must stay above the plans.
 */
namespace HollowHunt;

/// <summary>A house over the fog in which everybody sleeps late: wards and baths, a loft full of linen, and a terrace in the morning sun.</summary>
public static class Sanatorium
{
    /// <summary>
    /// Used by the plans for their stairs and by Build for the height of each floor. Rooms take .25
    /// less, which makes 2.95 up to the ceiling.
    /// </summary>
    const float Storey = 3.2f;

    static readonly Material
        deck = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .4f, .28f), Size = 1.4f, Wear = .5f },
        lino = new() { Surface = SurfaceKind.Plain, Color = new(.42f, .2f, .12f), Shine = .75f, Wear = .5f },
        buff = new() { Surface = SurfaceKind.Plain, Color = new(.56f, .42f, .26f), Shine = .7f, Wear = .5f },
        cream = new() { Surface = SurfaceKind.Plaster, Color = new(.74f, .67f, .53f), SecondColor = new(.6f, .48f, .33f), Wear = .12f },
        salmon = new() { Surface = SurfaceKind.Plaster, Color = new(.68f, .48f, .37f), SecondColor = new(.55f, .4f, .3f), Wear = .12f },
        straw = new() { Surface = SurfaceKind.Plaster, Color = new(.7f, .57f, .31f), SecondColor = new(.56f, .44f, .25f), Wear = .12f },
        gloss = new() { Color = new(.62f, .5f, .34f), Shine = .8f, Wear = .12f },
        tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.72f, .67f, .57f), SecondColor = new(.42f, .3f, .2f), Size = .6f, Shine = .9f },
        checks = new() { Surface = SurfaceKind.Tiles, Color = new(.56f, .36f, .24f), SecondColor = new(.72f, .64f, .5f), Size = 1.2f, Shine = .8f },
        render = new() { Surface = SurfaceKind.Plaster, Color = new(.8f, .73f, .6f), SecondColor = new(.64f, .52f, .38f), Size = 2, Wear = .5f },
        matchboard = new() { Surface = SurfaceKind.Planks, Color = new(.72f, .65f, .52f), Size = .7f, Shine = .3f, Wear = .4f },
        white = new() { Color = new(.72f, .66f, .55f), Shine = .4f, Wear = .4f },
        slate = new() { Surface = SurfaceKind.Planks, Color = new(.34f, .25f, .2f) },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .33f, .21f), Wear = .7f },
        woods = new() { Color = new(.2f, .21f, .17f) },
        mahogany = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .15f, .08f), Shine = .7f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f };

    /// <summary>
    /// Air and Shape are called later on. Build needs the three plans, and they are not yet made
    /// while this field is filled.
    /// </summary>
    public static readonly Map Map = new("Late Risers")
    {
        Description = "Silence until ten, please. It has been nine for years.",
        Air = () => new()
        {
            SkyTop = new(.36f, .43f, .52f), SkyHorizon = new(1, .78f, .54f), Clouds = .35f, FogColor = new(.82f, .68f, .52f), FogDensity = .0045f,
            GroundFogDensity = .12f, GroundFogHeight = -6, GroundFogFade = 1.6f,
            AmbientAbove = new(.54f, .56f, .6f), AmbientAround = new(.51f, .5f, .5f), AmbientBelow = new(.54f, .43f, .31f), EyeRange = .8f,
        },
        Moon = new(15, 302), Moonlight = 2.6f, Moonshine = new(1, .76f, .48f),
        Bed = Beds.Breeze, Strays = [Morning.Spoons, Morning.Wheels, Strays.Creak], Echo = .12f, EchoSeconds = 1.2f, Roof = 8.5f, Unrest = .66f,
        Backdrop = (new(-26, 2.6f, -4), new(0, 1.5f, -6)),
        Card = (new(-35, 1.7f, -4.2f), new(-10, 2.2f, -6.4f)),
        Shape = Build,
    };

    /// <summary>
    /// Rooms are copied from one another, so an edit to hall reaches stairs, shaft, corridor,
    /// dining, kitchen and bath, and through corridor ward and sunny. Where there is no floor, as
    /// in shaft, the cell is open to the storey below.
    /// </summary>
    static readonly Room
        terrace = new() { Floor = deck, Walls = render, Height = 3, Underfoot = Ground.Wood },
        balcony = terrace with { Left = null },
        hall = new()
        {
            Floor = checks, Walls = cream, Wainscot = mahogany, WainscotHeight = 1.1f, Height = Storey - .25f, Underfoot = Ground.Tiles, Outside = render,
            Joinery = new(mahogany) { Frames = white }, Beams = mahogany,
            Left = SickRoom.Left, Bare = SickRoom.Left, Nook = CureWalls.Palm
        },
        stairs = hall with { Wainscot = gloss, Floor = lino },
        shaft = hall with { Floor = null, Walls = mahogany, Wainscot = null, Left = null },
        corridor = hall with { Floor = lino, Wainscot = gloss, Walls = cream, Skirting = mahogany },
        dining = hall with { Floor = boards, Wainscot = white, Walls = salmon, Underfoot = Ground.Wood },
        kitchen = hall with { Wainscot = tiles, WainscotHeight = 1.7f, Joinery = new(mahogany) { Apart = 0 }, Bare = CureWalls.Pans },
        bath = hall with { Floor = tiles, Wainscot = tiles, WainscotHeight = 2.1f, Walls = straw, Joinery = new(white) { Apart = 0 },
            Bare = CureWalls.Showers },
        ward = corridor with { Walls = salmon, Floor = buff, Left = Vigils.Left, Bare = Vigils.Left },
        sunny = ward with { Walls = straw, Floor = lino },
        loft = new()
        {
            Floor = boards, Walls = matchboard, Ceiling = boards, Height = 2.6f, Underfoot = Ground.Wood, Outside = render, Left = Vigils.Loft,
            Bare = Vigils.Loft, Nook = CureWalls.Palm, Joinery = new(mahogany) { Apart = 0 },
            Over = new(RoofForm.Gable, 3) { Cover = slate, Eaves = .5f, Towards = 0 }
        },
        landing = loft with { Wainscot = gloss };

    /// <summary>
    /// Looked up for letters in the place of a wall: d there is a door, while d is dining as a room
    /// and a desk as a thing.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = white }, ['D'] = new(2, 0, 2.3f), ['a'] = new(1.4f, 0, 2.2f), ['w'] = new(2.7f, .6f, 2.65f, 4),
        ['f'] = new(1.8f, 0, 2.6f),
    };

    /// <summary>
    /// Also for the place of a wall, but run as actions at that border. The paternoster's front is
    /// given Storey, so that it fits the height of a floor.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> borders = new()
    {
        ['r'] = at => at.Railing(SickRoom.Enamel, 4), ['p'] = Paternoster.Front(mahogany, brass, Storey), ['s'] = SickRoom.Sheet
    };

    /// <summary>
    /// The cells are 4 wide, so a wall's line is 2 from the middle; 1.88 sets furniture back to
    /// just in front of it. The clock's height repeats that of the hall's ceiling and has to follow
    /// it.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Turned(90).Put(new("PlayerStart")),
        ['A'] = at => at.BreakfastTable(), ['F'] = at => at.Wardrobe(white, 1.88f), ['S'] = at => at.Shelf(1.88f), ['L'] = at => at.Trolley(),
        ['T'] = at => at.Trolley(), ['W'] = at => at.North().WheelChair(), ['R'] = at => at.Notice(1.88f), ['g'] = at => at.North().DinnerGong(),
        ['*'] = at => at.NineOClock(Storey - .25f), ['d'] = at => at.Desk(1.88f, false), ['h'] = at => at.Wardrobe(mahogany, 1.88f),
        ['u'] = at => at.Bath(1.88f), ['M'] = at => SickRoom.Medicines(at.At(0, 0, -1.86f)), ['q'] = at => at.Beds(1.88f), ['m'] = at => at.North().Mangle(),
        ['n'] = at => at.LaundryBasket(), ['b'] = at => at.LaundryBasket(), ['c'] = at => at.DeckChairs(), ['o'] = at => at.BreakfastTable(),
        ['H'] = at => at.HoodedChair(250), ['B'] = at => at.Beds(1.88f), ['Y'] = at => at.Beds(1.88f, true),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>Letters of what leaves the walls free.</summary>
    const string amid = "@1234ALTWgmnboc";

    /// <summary>
    /// Five rows of 4, from z 10 at the back to -10 at the front; the two lower ones are the
    /// terrace. The arrow in k^ is a flight up to first, and at both ends of the house it needs a
    /// K, a stair cell without floor, right above it.
    /// </summary>
    static readonly FloorPlan ground = new("""
        +--+--+--+ww+--+--+--+ww+--+--+--+--+ww+--+ww+--+--+--+--+
        |k  k deF eS eF eLdcT c |h  hR h |b  b* b  bndc  c dk  k |
        +     +--+--+dd+--+--+  +  +--+  +           +--+dd+     +
        wk^ k DdA dA dL dA dA|cLDh |P |h Db2 bu bu bu b daM|k1 k^w
        +     +              +  +  +pp+  +--+dd+--+--+--+  +     +
        |k* k |d  dA d  dA dhDc |hg h* hdac  cL c dqm q*daMdk  k*|
        +--+ff+ww+ff+ww+ww+ff+--+ww+DD+ww+ww+ff+ww+ww+ff+ww+ff+--+
        rt@ t  t  tT t  t  t  tW t  t  t  t  tT t  t  t  tW t  t r
        +                                                        +
        rt  tc tH tc tc to tc tc t  to tc tH tc tc to tc tc t  thr
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        Amid = amid,
        Storey = Storey, Frames = white, Steps = mahogany, Openings = openings, Things = things, Borders = borders,
        Rooms = new()
        {
            ['t'] = terrace, ['k'] = stairs, ['h'] = hall, ['P'] = shaft, ['c'] = corridor, ['d'] = dining, ['e'] = kitchen, ['b'] = bath, ['q'] = sunny,
            ['a'] = kitchen
        },
    };

    /// <summary>
    /// The flight k^ stands beside K here, so one climbs by turns in the outer and the inner
    /// column. Four cells of the balcony's front have no railing, with their middles at x -24, -8,
    /// 8 and 24. The drops in Build at -22.3, -6.4, 6.4 and 25.8 lie within these gaps, so a gap
    /// that moves must take its drop along.
    /// </summary>
    static readonly FloorPlan first = new("""
        +--+--+ww+ww+ww+--+ww+--+--+--+--+ww+ww+ww+--+ww+--+--+--+
        |k  k dA  AB A dc* cT c3Dh  hR h dC  CB C dc* c  c Dk  k |
        +  +  +        +--+DD+--+  +--+  +        +--+DD+--+  +  +
        wK rk^|AB A* AB|BB B  BB|h |P |h |CB C* CY|DB D  DB|k^rK w
        +rr+  +--+DD+--+        +  +pp+  +--+DD+--+        +  +rr+
        |k  k Dc* cT c dB* B  B*dhg h* hhDcn c* cTdD* D  D*dk  k |
        +--+ff+ww+ff+ww+ww+ff+ww+ww+ff+ww+ww+ff+ww+ww+ff+ww+ff+--+
        ro  o  oc o  oc o  oc o  o  oc o  oc o  oc o  oc o  o  o r
        +rr+rr+rr+  +rr+rr+rr+  +rr+rr+rr+  +rr+rr+rr+  +rr+rr+rr+
        """)
    {
        Amid = amid,
        Storey = Storey, Frames = white, Steps = mahogany, Openings = openings, Things = things, Borders = borders,
        Rooms = new()
        {
            ['o'] = balcony, ['k'] = stairs, ['K'] = stairs with { Floor = null }, ['h'] = hall with { Floor = lino }, ['P'] = shaft, ['c'] = corridor,
            ['A'] = ward, ['B'] = sunny, ['C'] = ward with { Walls = cream }, ['D'] = sunny with { Walls = salmon }
        },
    };

    /// <summary>
    /// new(things) makes a copy, so the rack and the white wardrobe replace clock and mahogany on
    /// this floor and leave the others as they are. P lies in the same column and row as on the
    /// floors below, which keeps the shaft open from top to bottom.
    /// </summary>
    static readonly FloorPlan second = new("""
        +--+--+ww+--+--+--+ww+--+--+--+ww+--+--+--+ww+--+--+--+--+
        |k  k dl  lbsl  l  ln l sl  l  l  lbsl  l  ln l sl dk  k |
        +  +  +ss+  +  +ss+  +  +ss+--+     +  +ss+  +  +  +  +  +
        |k rK |l* l sl* l  l*slm l*|P |l* l sl* l  l*sl  l*|K rk |
        +  +rr+ss+  +  +ss+  +  +  +pp+  +  +ss+  +  +ss+  +rr+  +
        |k  k dl sln l slb l  l sl4 l  lhsl  lm l sl  lb l dk  k |
        +--+--+--+ww+--+ww+--+ww+--+ww+--+ww+--+ww+--+ww+--+--+--+
        """)
    {
        Amid = amid,
        Storey = Storey, Frames = white, Steps = mahogany, Openings = openings, Borders = borders,
        Things = new(things) { ['*'] = SickRoom.Rack, ['h'] = at => at.Wardrobe(white, 1.88f) },
        Rooms = new() { ['l'] = loft, ['P'] = loft with { Floor = null, Left = null }, ['k'] = landing, ['K'] = landing with { Floor = null } },
    };

    /// <summary>
    /// Each floor has one row fewer than the one below, and a plan is centred on its site. Half a
    /// row, or 2, is therefore added to z per floor, and the back walls stay in line at z 10.
    /// </summary>
    static void Build(Site site)
    {
        ground.Build(site);
        // Four rows about z 2: from 10 to -6, so the balcony covers the nearer half of the
        // terrace.
        first.Build(site.At(0, Storey, 2));
        // Three rows about z 4: from 10 to -2.
        second.Build(site.At(0, Storey * 2, 4));
        // z 2 is the border pp, the open front of the shaft. From -2.6 a height of 11.6 ends at 9,
        // which is the loft's floor at 6.4 plus its 2.6, so the cabins pass out of sight at both
        // ends.
        site.At(0, -2.6f, 2).Cabins(mahogany, Stuffs.Glow(Lamps.Warm * 3), Storey * 2 + 5.2f);
        // where a railing is missing one may jump down between the chairs
        foreach (float x in (float[])[-22.3f, -6.4f, 6.4f, 25.8f]) site.At(x, 0, -6).Drop(new(0, Storey, .6f), new(0, 0, -.9f));
        Sea(site);
        Hill(site);
    }

    /// <summary>Behind the house, with a clock for all who look out there: it is nine.</summary>
    static void Hill(Site site)
    {
        // An ellipsoid with half axes 115, 20 and 42 about y -16. The loop below works with the
        // same figures, so the two must be changed together.
        site.Ball(woods, new(0, -16, 78), new(230, 40, 84), 18);
        for (int i = 0; i < 70; i++)
        {
            // Offsets of 90 and 180 keep the draws for x, z and height apart, as i stays below 70.
            // up is what the ellipsoid's equation leaves for the height. Near the corners it falls
            // below 0, about -.2 at x 85, z 44: there is no hill there, the root would not be a
            // number, and the tree is left out.
            float x = site.Luck(-85, 85, i), z = site.Luck(44, 74, i + 90), up = 1 - MathF.Pow(x / 115, 2) - MathF.Pow((z - 78) / 42, 2);
            if (up <= 0) continue;

            // The hill's surface is at 20 times the root less 16; less 17 sinks the foot by 1. At
            // x 0, z 57 up is .75 and the foot .32.
            float foot = 20 * MathF.Sqrt(up) - 17, tall = site.Luck(6, 11, i + 180);
            // Two cones, the upper one starting at .4 of the height, inside the lower one that
            // ends at .7. The trunk begins 2 deeper still, so that no gap shows on a slope.
            site.Tube(woods, new(x, foot - 2, z), new(x, foot + tall * .7f, z), tall * .19f, 0, 6, false)
                .Tube(woods, new(x, foot + tall * .4f, z), new(x, foot + tall, z), tall * .13f, 0, 6, false);
        }
        // Figures from here on count from y -4.
        var tower = site.At(9, -4, 52);
        // The walls end at 18, where the roof begins. A tube with four sides has its corners on
        // the axes, so it is turned by 45 to lie square on the tower. The radius 3.7 then reaches
        // 2.6 to each side, .4 beyond the walls. The turn does not touch tower itself.
        tower.Box(render, new(0, 3, 0), new(4.4f, 30, 4.4f)).Turned(45).Tube(slate, new(0, 18, 0), new(0, 23, 0), 3.7f, .05f, 4);
        // .02 in front of the wall, whose face is at -2.2, and turned round to look at the house.
        var dial = tower.At(0, 15.4f, -2.22f).Turned(180);
        // The long hand points straight up and the short one along the dial's own +x, which is on
        // the left for someone facing it: nine.
        dial.Tube(slate, default, new(0, 0, .08f), 1.8f, sides: 20).Box(white, new(0, .66f, .1f), new(.17f, 1.4f, .04f))
            .Box(white, new(.42f, 0, .1f), new(.9f, .14f, .04f));
        // Steps of 30 degrees make the twelve marks. They reach from 1.37 to 1.67, outside the
        // long hand's tip at 1.36 and inside the rim at 1.8.
        for (int hour = 0; hour < 12; hour++) dial.Turned(roll: hour * 30).Box(white, new(0, 1.52f, .1f), new(.13f, .3f, .03f));
    }

    /// <summary>Fog, and masts that stand in it. The ships under them have waited as long as the breakfast.</summary>
    static void Sea(Site site)
    {
        // The house is 76 by 20, and the plinth stands out a little around it. Its top at -.15
        // stays under the floors.
        site.Box(render, new(0, -4, 0), new(77, 7.7f, 20.6f));
        // The surface is at -8.9, below the top of the ground fog at -6, so the water is seen
        // through fog.
        site.Box(new() { Surface = SurfaceKind.Water, Color = new(.3f, .24f, .17f), Shine = 1 }, new(0, -9, 0), new(500, .2f, 500));
        for (int i = 0; i < 16; i++)
        {
            // Three draws with indices 20 apart for the 16 ships, so that none is used twice among
            // them. The hull is not built; what is set up is masts, with a heel of up to 5 degrees
            // either way.
            var ship = site.At(site.Luck(-70, 100, i), -9, site.Luck(-34, -95, i + 20)).Turned(site.Luck(0, 360, i), 0, site.Luck(-5, 5, i + 40));
            // Two masts for even i and three for odd, 6 apart: 40 in all.
            for (int mast = 0; mast < 2 + i % 2; mast++)
            {
                var one = ship.At(0, 0, mast * 6);
                // Drawn from the mast's own site and used for everything on it, so yards and stay
                // fit its height.
                float high = one.Luck(14, 21);
                one.Tube(mahogany, default, new(0, high, 0), .22f, .08f, 6);
                // Three yards at .55, .71 and .87 of the height, each .7 shorter at either end
                // than the one below: half lengths of 3, 2.3 and 1.6.
                for (int yard = 0; yard < 3; yard++) one.Rod(mahogany, new(-3 + yard * .7f, high * (.55f + yard * .16f), 0),
                    new(3 - yard * .7f, high * (.55f + yard * .16f), 0), .12f);
                // A stay from the masthead down to y 4, and 5.5 along the ship, just short of the
                // next mast at 6.
                one.Rod(Stuffs.Dark, new(0, high, 0), new(0, 4, 5.5f), .03f);
            }
        }
    }
}
