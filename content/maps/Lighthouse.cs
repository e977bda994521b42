/*
 * Builds a rock that climbs in five ledges to a house with a tower on it, and the sea with its
 * ships around that. Map passes Build on as Shape; Build lays the plan of the rock, sets the upper
 * storey over the house, then adds the tower, the ways down between ledges and the sea. The
 * heights come from Storey, Terrace and Summit, but many places in Build and Tower are plain
 * coordinates that have to agree with the cells of the plan, 4 m each with +z at the top. Upstairs
 * comes before the tower, because the tower asks for a spot that upstairs names.
 */
namespace HollowHunt;

/// <summary>A rock in the storm with thirty wrecks around it, and the light that called them.</summary>
public static class Lighthouse
{
    /// <summary>
    /// Summit is the level of the fifth ledge, 4 * 1.5 = 6 m, on which the house stands; its upper
    /// floor is at 6 + 3.2 = 9.2 m.
    /// </summary>
    const float Storey = 3.2f, Terrace = 1.5f, Summit = Terrace * 4;

    static readonly Material
        shingle = new() { Surface = SurfaceKind.Earth, Color = new(.25f, .2f, .165f), Size = 1.5f, Shine = .45f },
        cobbles = new() { Surface = SurfaceKind.Rubble, Color = new(.33f, .29f, .285f), SecondColor = new(.1f, .085f, .085f), Shine = .85f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .29f, .2f), Size = 1.2f, Wear = .6f },
        whitewash = new() { Surface = SurfaceKind.Bricks, Color = new(.66f, .61f, .53f), SecondColor = new(.5f, .43f, .36f), Wear = .6f },
        lime = new() { Surface = SurfaceKind.Plaster, Color = new(.6f, .48f, .33f), SecondColor = new(.43f, .31f, .2f), Wear = .6f },
        black = new() { Surface = SurfaceKind.Bricks, Color = new(.085f, .075f, .075f), SecondColor = new(.05f, .045f, .045f), Shine = .6f },
        slate = new() { Surface = SurfaceKind.Planks, Color = new(.17f, .14f, .14f), Shine = .6f },
        panes = Stuffs.Glow(new(1.5f, .72f, .25f));

    /// <summary>
    /// Walkers are kept below Roof: 11.5 leaves the upper floor at 9.2 m open to them and shuts off
    /// the slab under the tower at about 12 m.
    /// </summary>
    public static readonly Map Map = new("Long Light")
    {
        Description = "It warns ships of the rocks. Nobody warned the ships of it.",
        Air = () => new()
        {
            Clouds = .75f, SkyTop = new(.05f, .04f, .065f), SkyHorizon = new(.56f, .36f, .25f), FogColor = new(.24f, .17f, .165f), FogDensity = .006f,
            AmbientAbove = new(.37f, .32f, .36f), AmbientAround = new(.4f, .34f, .35f), AmbientBelow = new(.25f, .2f, .2f), EyeRange = .8f,
        },
        Moon = new(24, 62), Moonlight = .3f, Moonshine = new(1, .82f, .72f),
        Bed = Beds.Night, Strays = [Storm.Horn, Storm.Breaker, Strays.Groan], Echo = .05f, EchoSeconds = 1, Roof = 11.5f, Unrest = .58f, UnrestAlone = 1.6f,
        MeetsFromAhead = false,
        Backdrop = (new(9, 2.4f, -25), new(1, 9, 10)),
        Card = (new(2, 1.65f, -27), new(2, 12, 6)),
        Shape = Build,
    };

    /// <summary>
    /// The ledge number step, from 0 to 4, sets the level: Ledge(3) lies at 4.5 m. Only the lowest
    /// is shingle that sounds like gravel. Each ledge is given the same height of rock face, so
    /// Terrace must stay the difference between neighbours.
    /// </summary>
    static Room Ledge(int step) => new()
    {
        Floor = step == 0 ? shingle : cobbles, Walls = WreckersCoast.Rock, Level = step * Terrace, Height = 3, Rough = .35f,
        Underfoot = step == 0 ? Ground.Gravel : Ground.Concrete, Amid = WreckersCoast.Amid, Ledge = CoastWalls.Ledge(Terrace),
        Bare = CoastWalls.House
    };

    /// <summary>
    /// The ceiling of house is .25 m below the next storey, which leaves room for the floor above.
    /// The bunks go back to level 0 because Build already lifts the whole upper plan; with the
    /// level taken over from house they would hang 6 m too high.
    /// </summary>
    static readonly Room
        house = new()
        {
            Floor = WreckersCoast.Salted, Walls = lime, Wainscot = WreckersCoast.Salted, Level = Summit, Height = Storey - .25f, Underfoot = Ground.Wood,
            Outside = whitewash, Windows = panes, Left = WreckersCoast.Thanks, Joinery = new(WreckersCoast.Salted)
        },
        store = house with { Ceiling = boards, Height = 2.6f, Outside = WreckersCoast.Tar, Windows = null,
            Over = new(RoofForm.Slope, 1) { Cover = slate } },
        bunks = house with { Level = 0, Ceiling = boards, Height = 2.6f };

    /// <summary>
    /// These letters count on the edges of cells, those of rooms and things inside them: 'a' and
    /// 'd' are openings here and ledges in the plan. Only 'd' has a leaf to close it; 'D' and 'a'
    /// stay open.
    /// </summary>
    static readonly Dictionary<char, Opening> openings = new()
    {
        ['d'] = new(1.2f, 0, 2.1f) { Leaf = WreckersCoast.Salted }, ['D'] = new(1.5f, 0, 2.25f), ['a'] = new(1.4f, 0, 2.1f), ['w'] = new(1, .9f, 2, 2),
    };

    /// <summary>
    /// For 'U' the place decides the turn: the boats in the two top rows, at z = 26 and 22, are
    /// turned by 180, those on the near side are not.
    /// </summary>
    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Put(new("PlayerStart")),
        ['R'] = at => at.Boulder(), ['W'] = at => at.Wreck(), ['M'] = at => at.Mast(at.Luck(8, 12)),
        // open to the sea
        ['U'] = at => at.North().Turned(at.Origin.Z > 12 ? 180 : 0).At(.3f, 0, .5f).UpturnedBoat(at.Origin.Z > 12 ? 35 : 215),
        ['B'] = at => at.Crates(),
        ['L'] = at => at.North().At(1.2f, 0, 1.2f).Lantern(Lamps.Flame, 13, 12), ['T'] = at => at.ShipsLamp(2.3f).LogBook(),
        ['t'] = at => at.ShipsLamp(2.2f).Canteen(WreckersCoast.Salted),
        ['h'] = at => at.Wardrobe(WreckersCoast.Salted, 1.88f), ['s'] = at => at.ShipsLamp(2.3f).Crates(4),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    /// <summary>
    /// Arrows point uphill: 'b&gt;' climbs from 1.5 m to the 'c' on its right at 3 m. The ledges
    /// lie around the house like rings, apart from the beach 'a', which is only at the near side.
    /// In the tenth column four '^' in a row lead from the beach up to the door 'DD', right ahead
    /// of where the player starts. The nine 'H' have their middle at x = 2, z = 10, which Build
    /// uses for upper storey and tower.
    /// </summary>
    static readonly FloorPlan plan = new("""
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        rb  b1 b  bR b  b  bU b  b  bv b  b  bR b  b  b  b2 b r
        +                                                     +
        rb> c  cR c  c  cv c  c  cR c3 c  cU c  cv c  c  c  b<r
        +                                                     +
        rbR c  d  d4 dR d  d  dv d  d  dR d  dv d  dR d  c  bRr
        +                       +ww+ww+--+                    +
        rb  c  d  e  eB e  e  e |H  H  HT|e  e  eR e  d  cR b r
        +           +--+--+     +        +                    +
        rb> c  d  e |K  KhdeL e wH^ Ht H de  e  eB e  d< c  b r
        +           +     +     +        +                    +
        rb  c  d> e |K  Ks|e  e |H  H  Hh|e  eR e  e  d  c< b r
        +           +dd+--+     +ww+DD+ww+                    +
        rbR c> d  e  eR e  e  e  e  e  e  eL e  e  eR dR c  b r
        +                                                     +
        rb  c  d  d^ d  dR d  dM d  a^ d  dU d  d^ d  d  c  b<r
        +                                                     +
        rb  c  c  cU c^ cL cR c  c  a^ cM c  c  cR c^ c  c  b r
        +                                                     +
        rb  b  b^ bL bU b  bM b  b  a^ b  bL bR b  b  b^ b  b r
        +                                                     +
        ra^ aW a  a^ a  a  aR a  a  a^ a  aR a  a  a^ a  aW a^r
        +                                                     +
        raR a  a  aR a  aW a  aR a  a  a  aU a  aW a  a  a  a r
        +                                                     +
        ra  a  aW a  a  a  a  a  a  a  a  a  a  a  aR a  aW aRr
        +                                                     +
        raR aR a  aM a  a  aL aM a  a@ a  aR a  a  aM a  aR aRr
        +rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+rr+
        """)
    {
        // Counted from the zero of the plan and not from the floor of the house: the stairs 'H^'
        // have to end at 9.2 m, where Build puts the upper plan.
        Storey = Storey + Summit, Frames = WreckersCoast.Salted, Steps = WreckersCoast.Rock, Masonry = true, Openings = openings, Things = things,
        Borders = new() { ['r'] = WreckersCoast.Reef },
        Rooms = new()
        {
            ['a'] = Ledge(0), ['b'] = Ledge(1), ['c'] = Ledge(2), ['d'] = Ledge(3), ['e'] = Ledge(4), ['H'] = house, ['K'] = store
        },
    };

    /// <summary>
    /// Three by three cells that lie exactly over the 'H' of the plan. The cell 'g' has no floor
    /// since the stairs come up through it, and 'h' rails it off on both inner sides. The opening
    /// 'aa' in the far wall leads into the open; the drop in Build belongs to it.
    /// </summary>
    static readonly FloorPlan upstairs = new("""
        +--+aa+--+
        wG  GT GB|
        +  +     +
        |g hG  G w
        +hh+     +
        wGB G  GC|
        +--+ww+--+
        """)
    {
        Frames = WreckersCoast.Salted, Openings = openings, Borders = new() { ['h'] = at => at.Railing(WreckersCoast.Salted, 4) },
        Things = new() { ['B'] = at => at.ShipsLamp(2).Bunks(1.88f), ['T'] = _ => { }, ['C'] = at => at.Spot("Clockwork") },
        Rooms = new() { ['G'] = bunks, ['g'] = bunks with { Floor = null } },
    };

    static void Build(Site site)
    {
        plan.Build(site);
        upstairs.Build(site.At(2, Summit + Storey, 10));
        Tower(site.At(2, 0, 10));
        // from ledge to ledge, and out of the upper door
        for (int i = -3; i <= 3; i++)
        {
            // This would be x = -2, right beside the stairs in the middle, which take up x 0 to 4.
            if (i == 0) continue;

            // The edge between ledge step - 1 and ledge step is at z = -16 + step * 4, so -12 for
            // the first and 0 for the fourth. A drop begins .6 m behind the edge and ends .9 m in
            // front of it, one terrace lower.
            for (int step = 1; step <= 4; step++)
                site.At(i * 8 - 2, step * Terrace, -16 + step * 4).Drop(new(0, 0, .6f), new(0, -Terrace, -.9f));
        }
        // between the stairs and the drops
        for (int step = 1; step <= 4; step++)
            foreach (float x in (float[])[-14, -6.2f, 10, step < 3 ? 30 : 26])
                if (step != 2 || x < 26) site.At(x, (step - 1) * Terrace, -16 + step * 4).Broken(Terrace);
        // The far wall of the house is at z = 16: from .6 m inside on the upper floor down 3.2 m
        // to the summit, 1 m outside.
        site.At(2, Summit, 16).Drop(new(0, Storey, -.6f), new(0, 0, 1));
        Sea(site);
    }

    static void Tower(Site at)
    {
        // Heights from the sea and not from the summit, as Build calls this at y = 0. The wall
        // starts at 12.1 m, in the roof slab around 12.15 m, so no gap shows between them.
        const float foot = 12.1f, top = 26;
        at.Box(slate, new(0, Summit + Storey + 2.95f, 0), new(12.8f, .3f, 12.8f)).Tube(black, new(0, foot, 0), new(0, top, 0), 3.9f, 2.3f, 20)
            .Tube(Stuffs.Iron, new(0, top, 0), new(0, top + .2f, 0), 2.8f, sides: 20).Tube(black, new(0, top + 2.7f, 0), new(0, top + 4.3f, 0), 2, .1f, 16)
            .Tube(Stuffs.Glow(new(3, 2.2f, 1.2f)), new(0, top + .3f, 0), new(0, top + 2.6f, 0), .75f, sides: 14);
        // Ten bars at 36 degrees make the full circle, 1.7 m from the middle and so outside the
        // glowing core of .75 m.
        for (int i = 0; i < 10; i++) at.Turned(i * 36).Rod(Stuffs.Iron, new(0, top, 1.7f), new(0, top + 2.8f, 1.7f), .1f);
        LongBeam beam = new();
        at.Put(new("Long light") { Position = new(0, top + 1.4f, 0), Parts = [beam] });
        // The clockwork gets the same beam that was put on the tower above, so both work on one
        // object. The letter 'C' of upstairs names the spot.
        at.Prepare(LongBeam.Runs).Of("Clockwork").Clockwork(beam);
    }

    static void Sea(Site site)
    {
        // The rock under the plan is 1 m wider on each side than its 72 by 56 m.
        site.Waters(74, 58).Box(WreckersCoast.Rock, new(0, -1.2f, 0), new(74, 1.9f, 58));
        for (int i = 0; i < 22; i++)
        {
            // The turn comes first, so the z of the next step is the distance from the middle: 22
            // steps of 16.4 degrees go once around the rock, each ship at its own distance.
            var ship = site.Turned(i * 16.4f).At(0, -1.8f, site.Luck(46, 90, i));
            // Every third one, eight in all, is a whole wreck; of the other fourteen only a mast
            // is set.
            if (i % 3 == 0) ship.OldWreck(WreckersCoast.Tar, ship.Luck(12, 19));
            else ship.Mast(ship.Luck(12, 19));
        }
        site.Turned(128).At(0, OpenSea.Level, 88).BurningShip(WreckersCoast.Tar);
        site.Turned(248).At(0, OpenSea.Level, 104).ComingShip(WreckersCoast.Tar);
        site.Turned(12).At(0, OpenSea.Level, 112).ComingShip(WreckersCoast.Tar);
        // Ten places on an oval, pressed onto a rectangle half a metre outside the rock. For i = 0
        // the angle is 18 degrees: x = 14.8 stays, z = 38 becomes 29.5. The number given to Spray
        // runs from 4 to 8.05, and i * 7 % 10 gives each place another one, unlike its neighbours.
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 10);
            site.At(Math.Clamp(sin * 48, -37.5f, 37.5f), OpenSea.Level, Math.Clamp(cos * 40, -29.5f, 29.5f)).Spray(4 + i * 7 % 10 * .45f);
        }
        // The second place is counted from the first, so the surf is heard at z = -14 and at z =
        // 20 on either side.
        foreach (int side in (int[])[-1, 1]) site.At(side * 34, 0, -14).Hum(Storm.Surf, 1, 46).At(0, 0, 34).Hum(Storm.Surf, .8f, 46);
        site.RainFalls(72);
    }
}
