namespace HollowHunt;

/// <summary>What flies about when something is shot, struck, burnt or blown up.</summary>
public static class Sprays
{
    static readonly Material
        smoke = new(Shader.LitTransparent) { Texture = Paintings.Puffs },
        fire = new(Shader.Burning) { Texture = Paintings.Flames, Color = new(2.2f, 2.2f, 2.2f) },
        flash = new(Shader.Glowing) { Texture = Paintings.Flashes, Color = new(3.2f, 3.2f, 3.2f) }, spark = new(Shader.Glowing) { Color = new(4, 4, 4) },
        chip = new(Shader.LitTransparent) { Texture = Paintings.Chips };

    /// <summary>Water and blood that fly.</summary>
    internal static readonly Material drop = new(Shader.LitTransparent) { Texture = Paintings.Drops };

    /// <summary>Thin grey breath of a barrel, and thick smoke of something that burns.</summary>
    public static readonly Spray
        GunSmoke = Puff("Gun smoke", new(.85f, .85f, .87f, .34f), 1.1f, .06f, .5f, speed: 1.3f, angle: 14, most: 160),
        Wisp = Puff("Wisp of gun smoke", new(.85f, .85f, .87f, .13f), .5f, .05f, .32f, speed: 1.8f, angle: 14, most: 60),
        Smoke = Puff("Smoke", new(.26f, .25f, .24f, .8f), 2.8f, .35f, 1.5f, speed: 1, angle: 40, most: 150, rise: .12f, whirl: .35f),
        BlastSmoke = Puff("Blast smoke", new(.2f, .185f, .17f), 3.4f, 1, 4.2f, speed: 9.5f, angle: 88, most: 90, rise: .16f, whirl: .4f),
        // as long as a rocket flies on within a frame, so that it leaves no gaps
        RocketSmoke = new("Rocket smoke", () => new()
        {
            Material = smoke, Frames = Paintings.Variants, Sudden = true, Most = 260, Life = 1.5f, Speed = 1.5f,
            Angle = 12, Drag = 3, Area = new(.05f, .05f, .8f), Size = .2f, EndSize = .9f, Growth = .45f, Gravity = -.02f, Whirl = .25f, Spread = .35f,
            Color = new(.78f, .76f, .73f, .6f), EndColor = new(.7f, .69f, .67f, 0),
        });

    public static readonly Spray
        Dust = Puff("Dust", new(.74f, .72f, .68f, .7f), .7f, .08f, .42f, speed: 2.6f, angle: 30, most: 250),
        Fluff = Puff("Fluff", new(.7f, .67f, .64f, .4f), .5f, .05f, .2f, speed: 1.2f, angle: 35, most: 80),
        WoodDust = Puff("Wood dust", new(.95f, .86f, .7f, .9f), .75f, .08f, .44f, speed: 2, angle: 30, most: 200),
        EarthDust = Puff("Earth dust", new(.4f, .31f, .22f, .85f), 1.2f, .09f, .6f, speed: 2.2f, angle: 26, most: 200),
        GroundDust = Puff("Ground dust", new(.6f, .56f, .5f, .75f), 2.2f, .5f, 1.9f, speed: 13, angle: 90, most: 80),
        BloodMist = Puff("Blood mist", new(.42f, .02f, .015f, .8f), .55f, .08f, .4f, speed: 1.4f, angle: 35, most: 160),
        Powder = Puff("Powder", new(.93f, .95f, .98f, .42f), .6f, .04f, .22f, speed: .7f, angle: 60, most: 80),
        Mist = Puff("Mist", new(.85f, .92f, .96f, .55f), .8f, .1f, .6f, speed: 1.6f, angle: 30, most: 160);

    public static readonly Spray
        Flash = new("Muzzle flash", () => new()
        {
            Material = flash, Frames = Paintings.Variants, Sudden = true, Most = 60, Life = .035f, Speed = 0, Size = .15f, EndSize = .24f, Spread = .25f,
            EndColor = new(1, .6f, .3f, .3f)
        }),
        SmallFlash = new("Small muzzle flash", () => new()
        {
            Material = flash, Frames = Paintings.Variants, Sudden = true, Most = 60, Life = .03f, Speed = 0, Size = .08f, EndSize = .13f, Spread = .25f,
            EndColor = new(1, .6f, .3f, .3f)
        }),
        Jet = new("Muzzle jet", () => new()
        {
            Material = flash, Frames = Paintings.Variants, Sudden = true, Most = 120, Life = .04f, Speed = 6.5f, Angle = 9, Size = .07f, EndSize = .12f,
            Stretch = .035f, EndColor = new(1, .45f, .2f, 0),
        }),
        BlastFlash = new("Blast flash", () => new()
        {
            Material = flash, Frames = Paintings.Variants, Sudden = true, Most = 20, Life = .11f, Speed = 0, Size = 3.4f, EndSize = 5, Growth = .5f,
            EndColor = new(1, .5f, .2f, 0)
        });

    public static readonly Spray
        Flames = new("Flames", () => new()
        {
            Material = fire, Frames = Paintings.Variants, Upright = true, Most = 300, Life = .62f, Speed = 1.05f, Angle = 9, Area = new(.46f, .46f, .05f),
            Size = .42f, EndSize = .1f, Gravity = -.1f, Whirl = .35f, Spread = .35f, Color = new(1, .8f, .5f), EndColor = new(.75f, .13f, .03f, .15f),
        }),
        FlameJet = new("Flame jet", () => new()
        {
            Material = fire, Frames = Paintings.Variants, Sudden = true, Most = 260, Life = .62f, Speed = 11, Angle = 5, Drag = 1.6f, Size = .07f,
            EndSize = 1.05f, Growth = .8f, Gravity = -.12f, Whirl = .3f, Spread = .3f, Color = new(1, .85f, .55f), EndColor = new(.7f, .12f, .03f, .1f),
        }),
        Fireball = new("Fireball", () => new()
        {
            Material = fire, Frames = Paintings.Variants, Sudden = true, Most = 90, Life = .55f, Speed = 17, Angle = 92, Drag = 6, Area = new(1, 1, .4f),
            Size = 1.2f, EndSize = 3.1f, Growth = .5f, Spread = .4f, Color = new(1, .85f, .6f), EndColor = new(.5f, .07f, .02f, .1f),
        }),
        SmallFlames = new("Small flames", () => new()
        {
            Material = fire, Frames = Paintings.Variants, Upright = true, Most = 300, Life = .4f, Speed = .35f, Angle = 12, Area = new(.02f, .02f, .03f),
            Size = .11f, EndSize = .02f, Gravity = -.08f, Whirl = .2f, Spread = .35f, Color = new(1, .8f, .5f), EndColor = new(.75f, .13f, .03f, .15f),
        }),
        Embers = new("Embers", () => new()
        {
            Material = spark, Most = 160, Life = 1.7f, Speed = 1.5f, Angle = 25, Area = new(.4f, .4f, .1f), Size = .016f, EndSize = .006f, Gravity = -.1f,
            Whirl = 1.1f, Spread = .5f, Color = new(1, .55f, .2f), EndColor = new(.8f, .1f, .02f, 0),
        });

    public static readonly Spray
        Sparks = new("Sparks", () => new()
        {
            Material = spark, Sudden = true, Most = 400, Life = .45f, Speed = 6, Angle = 52, Size = .01f, EndSize = .005f, Stretch = .026f, Gravity = 1,
            Drag = .8f, Spread = .6f, Touches = true, Bounce = .35f, Color = new(1, .82f, .5f), EndColor = new(1, .3f, .06f, 0),
        }),
        BlastSparks = new("Blast sparks", () => new()
        {
            Material = spark, Sudden = true, Most = 200, Life = 1.1f, Speed = 13, Angle = 100, Size = .03f, EndSize = .01f, Stretch = .02f, Gravity = 1,
            Drag = 1, Spread = .6f, Touches = true, Bounce = .35f, Color = new(1, .8f, .45f), EndColor = new(1, .25f, .05f, 0),
        }),
        PlasmaSparks = new("Plasma sparks", () => new()
        {
            Material = spark, Sudden = true, Most = 200, Life = .3f, Speed = 4, Angle = 60, Size = .012f, EndSize = .004f, Stretch = .02f, Gravity = .5f,
            Drag = 1, Spread = .6f, Color = new(.45f, .8f, 1), EndColor = new(.1f, .3f, 1, 0),
        }),
        Sucked = new("Sucked in", () => new()
        {
            Material = smoke, Frames = Paintings.Variants, Sudden = true, Most = 120, Size = .07f, EndSize = .015f, Stretch = .012f,
            Color = new(.85f, .82f, .76f, .28f), EndColor = new(.85f, .82f, .76f, .6f)
        }),
        Tracers = new("Tracers", () => new()
        {
            Material = spark, Sudden = true, Most = 200, Size = .022f, EndSize = .022f, Stretch = .012f, Color = new(1, .75f, .4f), EndColor = new(1, .6f, .3f)
        });

    public static readonly Spray
        Splinters = Bits("Splinters", chip, new(.85f, .66f, .44f), .034f, speed: 3.4f, stretch: .006f),
        Glass = Bits("Glass", chip, new(.72f, .86f, .84f, .75f), .026f, speed: 2.6f, life: 1.3f, angle: 60),
        Rubble = Bits("Rubble", chip, new(.5f, .48f, .45f), .038f, speed: 3.6f),
        Clods = Bits("Clods", chip, new(.27f, .2f, .14f), .04f, speed: 3.4f),
        BlastRubble = Bits("Blast rubble", chip, new(.3f, .28f, .26f), .07f, speed: 9, life: 1.8f, angle: 75),
        Lint = new("Lint", () => new()
        {
            Material = chip, Frames = Paintings.Variants, Most = 160, Life = 1.4f, Speed = 2.6f, Angle = 40, Drag = 5, Whirl = .3f, Gravity = .05f, Size = .02f,
            EndSize = .016f, Spread = .5f, Color = new(.8f, .78f, .74f, .8f), EndColor = new(.8f, .78f, .74f, 0),
        }),
        Water = Bits("Water", drop, new(.85f, .93f, .98f, .8f), .03f, speed: 4, stretch: .016f, angle: 22, bounce: 0),
        Blood = Bits("Blood", drop, new(.34f, .012f, .01f), .026f, speed: 2.8f, stretch: .014f, angle: 34, bounce: 0);

    /// <summary>What somebody leaves on the water, and lets go under it.</summary>
    public static readonly Spray
        Foam = new("Foam", () => new()
        {
            Material = smoke, Frames = Paintings.Variants, Most = 260, Life = 1.7f, Speed = .5f, Angle = 92, Drag = 2, Area = new(.5f, .5f, .02f), Size = .14f,
            EndSize = .55f, Growth = .5f, Spread = .4f, Color = new(.92f, .96f, .98f, .34f), EndColor = new(.92f, .96f, .98f, 0),
        }),
        /// <summary>Of somebody who falls in.</summary>
        Splash = new("Splash", () => new()
        {
            Material = drop, Frames = Paintings.Variants, Sudden = true, Most = 400, Life = 1.4f, Speed = 5.5f, Angle = 34, Area = new(.5f, .5f, .1f),
            Size = .06f, EndSize = .045f, Stretch = .016f, Gravity = 1, EndsInWater = true, Drag = .5f, Spread = .7f, Color = new(.9f, .96f, 1, .8f),
            EndColor = new(.9f, .96f, 1, .35f),
        }),
        Bubbles = new("Bubbles", () => new()
        {
            Material = smoke, Frames = Paintings.Variants, Most = 260, Life = 1.5f, Speed = .5f, Angle = 50, Drag = 1.5f, Area = new(.08f, .08f, .05f),
            Size = .022f, EndSize = .034f, Gravity = -.14f, Whirl = .5f, Spread = .7f, Color = new(.85f, .95f, 1, .7f), EndColor = new(.85f, .95f, 1, .2f),
        });

    static Spray Puff(string name, Color color, float life, float size, float endSize, float speed, float angle, int most, float rise = .02f,
        float whirl = .12f) => new(name, () => new()
        {
            Material = smoke, Frames = Paintings.Variants, Most = most, Life = life, Speed = speed, Angle = angle, Drag = 3.2f, Size = size, EndSize = endSize,
            Growth = .45f, Gravity = -rise, Whirl = whirl, Spread = .4f, Color = color, EndColor = color.WithAlpha(0),
        });

    static Spray Bits(string name, Material material, Color color, float size, float speed, float stretch = 0, float life = .8f, float angle = 38,
        float bounce = .3f) => new(name, () => new()
        {
            Material = material, Frames = Paintings.Variants, Sudden = true, Most = 260, Life = life, Speed = speed, Angle = angle,
            Size = size, EndSize = size * .8f, Stretch = stretch, Gravity = 1, Drag = .6f, Spread = .55f, Touches = true, Bounce = bounce, Color = color,
            EndColor = color.WithAlpha(color.A * .4f),
        });
}
