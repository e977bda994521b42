namespace HollowHunt;

/// <summary>Two storeys around a yard, at an hour when nobody should be there.</summary>
public static class School
{
    static readonly Material
        lino = new() { Surface = SurfaceKind.Tiles, Size = .45f, Color = new(.42f, .44f, .38f), SecondColor = new(.2f, .2f, .18f), Shine = .6f, Wear = .6f },
        green = new() { Surface = SurfaceKind.Plaster, Color = new(.42f, .52f, .44f), SecondColor = new(.37f, .46f, .39f), Wear = .5f },
        cream = new() { Surface = SurfaceKind.Plaster, Color = new(.72f, .68f, .56f), SecondColor = new(.65f, .61f, .49f), Wear = .6f },
        ceiling = new() { Surface = SurfaceKind.Plaster, Color = new(.6f, .6f, .56f), SecondColor = new(.55f, .54f, .49f), Wear = .6f },
        parquet = new() { Surface = SurfaceKind.Planks, Size = 1.4f, Color = new(.48f, .33f, .2f), Shine = .6f },
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.42f, .22f, .17f) },
        grass = new() { Surface = SurfaceKind.Grass, Color = new(.3f, .34f, .2f) },
        white = new() { Surface = SurfaceKind.Tiles, Color = new(.62f, .66f, .64f), Shine = .6f, Wear = .7f },
        locker = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .34f, .4f), Wear = .7f },
        door = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .4f, .33f), Shine = .35f, Wear = .4f },
        beech = new() { Surface = SurfaceKind.Wood, Color = new(.55f, .4f, .24f), Shine = .4f };

    public static readonly Map Map = new("After the Bell")
    {
        Description = "Everyone was counted and went home. The count was wrong.",
        Air = () => new()
        {
            SkyTop = new(.05f, .08f, .15f), SkyHorizon = new(.12f, .17f, .26f), Stars = 1, Clouds = .3f, FogColor = new(.07f, .09f, .125f), FogDensity = .014f,
            AmbientAbove = new(.21f, .25f, .33f), AmbientAround = new(.18f, .21f, .27f), AmbientBelow = new(.14f, .155f, .18f),
        },
        Moon = new(34, 205), Moonlight = .5f,
        Bed = Beds.Halls, Echo = .3f, EchoSeconds = 1.6f, Roof = 6.8f,
        Backdrop = (new(-14, 1.6f, -6), new(-4.1f, 4.4f, 11.2f)),
        Card = (new(-6, 1.6f, -12), new(-26, 1.6f, -12)),
        Shape = Build,
    };

    static readonly Room
        classroom = new() { Floor = lino, Walls = cream, Ceiling = ceiling, Height = 3.1f, Underfoot = Ground.Tiles },
        corridor = new() { Floor = lino, Walls = cream, Ceiling = ceiling, Wainscot = green, WainscotHeight = 1.4f, Height = 3.1f, Underfoot = Ground.Tiles },
        library = new() { Floor = parquet, Walls = green, Ceiling = ceiling, Height = 3.1f, Underfoot = Ground.Wood },
        washroom = new() { Floor = white, Walls = cream, Ceiling = ceiling, Wainscot = white, WainscotHeight = 2, Height = 3.1f, Underfoot = Ground.Tiles },
        hall = new() { Floor = parquet, Walls = cream, Ceiling = ceiling, Wainscot = Stuffs.Oak, WainscotHeight = 1.5f, Height = 6.7f, Underfoot = Ground.Wood },
        yard = new() { Floor = grass, Walls = brick, Height = 3.6f, Underfoot = Ground.Grass },
        well = new() { Floor = lino, Walls = cream, Height = 3.6f, Underfoot = Ground.Tiles };

    static readonly Dictionary<char, Opening> openings = new() { ['d'] = new(1.3f, 0, 2.15f) { Leaf = door }, ['D'] = new(2.6f, 0, 2.5f) { Leaf = door }, ['P'] = new(2.6f, 0, 6.1f), ['w'] = new(2.9f, .95f, 2.6f, 4), ['W'] = new(2.6f, 3.2f, 5.8f, 3) };

    static readonly Dictionary<char, Action<Site>> things = new()
    {
        ['@'] = at => at.North().Turned(250).Put(new("PlayerStart")),
        ['*'] = at => at.TubeLamp(3.05f, Lamps.Sick, failing: at.Luck() < .4f), ['u'] = at => at.Box(Stuffs.Steel, new(0, 3.05f, 0), new(.2f, .08f, 1.3f)),
        ['S'] = at => at.HangingLamp(5.6f, 1, Lamps.Sodium, 14, 12), ['L'] = at => at.HangingLamp(4.4f, 2.2f, Lamps.Warm, 12, 11),
        ['x'] = at => at.ExitSign(1.88f), ['o'] = at => at.Lockers(locker, 1.88f, 8, at.Luck(7) < .45f),
        ['t'] = at => at.Desks(beech), ['b'] = at => at.Blackboard(1.88f), ['l'] = at => at.Books(1.88f),
        ['w'] = at => at.Basins(1.88f), ['z'] = at => at.Cabins(locker, 1.88f),
        ['g'] = at => at.Basket(1.88f), ['r'] = at => at.North().Seats(beech), ['e'] = at => at.VaultingHorse(), ['i'] = at => at.WallBars(1.88f), ['m'] = at => at.Mats(), ['h'] = at => at.Shelf(1.88f), ['c'] = at => at.Crates(), ['d'] = at => at.Desk(1.88f),
        ['n'] = at => at.Bench(beech), ['a'] = at => at.BareTree(9), ['p'] = at => at.At(0, 0, -1.3f).Bench(Stuffs.Oak, 2.6f),
        ['1'] = at => at.Lair(), ['2'] = at => at.Lair(), ['3'] = at => at.Lair(), ['4'] = at => at.Lair(),
    };

    static readonly FloorPlan ground = new("""
        +ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+WW+WW+--+WW+WW+
        wAt A1 AtdBt Bb Bt|Ct Cb CtdDt Db Dt|Gm G2 Gg Gi GhW
        +        +        +        +        +              +
        wAt At At|Bt Bt Bt|Ct Ct Ct|Dt Dt DtdG  Ge G  G  GiW
        +--+dd+--+--+dd+--+--+dd+--+--+dd+--+              +
        wk  k* ko ko ku ko ko k* ko ko ku kxDGi G  GS G  GiW
        +--+--+  +ww+ww+DD+ww+ww+ww+  +dd+--+              +
        wLl Lldk wy  y  y  y  y  y wk |Tw Tw|G  G  Ge G  GiW
        +     +  +                 +  +     +              +
        |Ll L*|k wy  yn y  y  y  ynwk |T  Tz|G  Gm GS G  GmW
        +  +dd+  +                 +  +dd+--+--+--+DD+--+--+
        |s^ s wk*Dy  y  y  y  y  y Dk  k  ko k  k* k  k  kx|
        +     +  +                 +  +dd+--+--+--+DD+--+dd+
        Ws^ s |k wy  y  y  ya y  y wk*|U  Uz|Hr H  Hr HL H W
        +     +  +                 +  +     +              +
        |s  s4Dk wy  y  y  y  y  ynwk |Uw Uw|Hr H  Hr H  H@W
        +--+--+  +ww+ww+DD+ww+ww+ww+  +dd+--+              +
        wk  ku ko ko k* ko ko ku ko ko k* k PH  HS H  H  H W
        +--+dd+--+--+dd+--+--+dd+--+--+dd+--+              +
        wE3 Et Et|Ft Ft Ft|It It It|Jc Jd J dH  H< H< H  HLW
        +        +        +        +        +              +
        wEt Eb EtdFt Fb Ft|It Ib ItdJh J* Jc|Hp H  H  H  HpW
        +ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+--+WW+--+WW+--+
        """)
    {
        Frames = Stuffs.Oak, Steps = ceiling, Openings = openings, Things = things,
        Rooms = new(Classrooms()) { ['k'] = corridor, ['L'] = library, ['T'] = washroom, ['U'] = washroom, ['G'] = hall, ['H'] = hall, ['y'] = yard, ['s'] = well },
    };

    static readonly FloorPlan upstairs = new("""
        +ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+
        wAt Ab AtdBt Bb Bt|C  Cn CldDt Db Dt|
        +        +        +        +        +
        wAt At At|Bt Bt BtdCc C  C |Dt Dt Dt|
        +--+dd+--+--+dd+--+--+dd+--+--+dd+--+
        wk  ku k  ko k* ko ko ku ko k  k* kx|
        +--+--+  +ww+ww+ww+ww+ww+ww+  +dd+--+
        wLl Lldk wy  y  y  y  y  y wk |T  Tl|
        +dd+--+  +                 +  +     +
        wk  k  k wy  y  y  y  y  y wku|T  Tl|
        +  +rr+  +                 +  +     +
        wx  x rk wy  y  y  y  y  y wk dTl T |
        +     +  +                 +  +--+--+
        |x  x rk*wy  y  y  y  y  y wk |U  Uw|
        +rr+rr+  +                 +  +     +
        wk  k  k wy  y  y  y  y  y wk |U  Uw|
        +        +ww+ww+ww+ww+ww+ww+  +dd+--+rr+rr+rr+rr+rr+
        wk  k  ko ko k* ko ko ku ko k  k* k Dv  v  v  v  v
        +--+dd+--+--+dd+--+--+dd+--+--+dd+--+  +rr+rr+rr+rr+
        wEt Et Et|Fm F  F dIt It It|J  J  J |v
        +        +        +        +        +rr+
        wEt Eb EtdF  F  Fc|It Ib ItdJh Jd Jh|
        +ww+--+ww+ww+--+ww+ww+--+ww+ww+--+ww+
        """)
    {
        Frames = Stuffs.Oak, Openings = openings, Things = things, Borders = new() { ['r'] = at => at.Railing(Stuffs.Oak, 4) },
        Rooms = new(Classrooms())
        {
            ['k'] = corridor, ['L'] = library, ['T'] = library with { Outside = cream }, ['U'] = washroom, ['y'] = yard with { Floor = null, Height = 3.4f },
            ['x'] = well with { Floor = null, Ceiling = ceiling, Height = 3.1f }, ['v'] = hall with { Ceiling = null, Height = 3.1f },
        },
    };

    static Dictionary<char, Room> Classrooms() => "ABCDEFIJ".ToDictionary(letter => letter, _ => classroom);

    static void Build(Site site)
    {
        ground.Build(site);
        upstairs.Build(site.At(0, ground.Storey, 0));
    }
}
