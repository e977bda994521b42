namespace HollowHunt;

/// <summary>What a hull leaves in the water: spray off its bow, and a white wake that spreads behind it.</summary>
sealed class BowWave : Behaviour
{
    /// <summary>Metres a second from which on it throws spray, and leaves a wake.</summary>
    const float Splashes = 3, Foams = 1;

    static readonly Material lace = new(Shader.LitTransparent) { Texture = Paintings.Foam };

    public boatController drive;
    /// <summary>The right side of the bow, and the middle of the stern, at the water line.</summary>
    public Vector3 bow, stern;

    readonly Particles[] sides = [Drops(), Drops()], mists = [Mist(), Mist()];
    readonly Particles foam = new()
    {
        Material = lace, Frames = Paintings.Variants, Flat = true, Rate = 0, Most = 420, Life = 6, Speed = .42f, Angle = 92, Size = .5f, EndSize = 1.7f,
        Growth = .6f, Drag = .25f, Area = new(1, .1f, .1f), Color = new(.9f, .94f, .96f, .55f), EndColor = new(.8f, .88f, .92f, 0),
    };

    protected override void OnCreate()
    {
        for (int i = 0; i < 2; i++)
        {
            int side = i * 2 - 1;
            SceneObject.Add(new SceneObject("Spray") { Position = bow with { X = bow.X * side }, Angles = new(-32, side * 62, 0),
                Parts = [sides[i], new SceneObject("Mist") { mists[i] }] });
        }
        SceneObject.Add(new SceneObject("Wake") { Position = stern, Angles = new(-90, 0, 0), Parts = [foam] });
    }

    protected override void OnFrame()
    {
        float speed = drive.anyOnGround && !drive.mainRigidbody.IsSleeping ? Vector3.Dot(drive.mainRigidbody.Velocity, drive.Transform.Forward) : 0;
        float splash = MathF.Min(MathF.Max(speed - Splashes, 0) / 6, 1);
        for (int i = 0; i < 2; i++)
        {
            Set(sides[i], splash * 260);
            Set(mists[i], splash * 26);
            sides[i].Speed = mists[i].Speed = 1 + MathF.Max(speed, 0) * .34f;
        }
        Set(foam, MathF.Abs(speed) < Foams ? 0 : MathF.Min(MathF.Abs(speed) * 9, 66));
        // it lies on the water, whatever the boat does
        foam.Transform.Position = drive.Transform.ToWorldPoint(stern) with { Y = Level + .04f };
    }

    float Level => drive.mainObjectOnWater is FloatingObject { mainWaterSurfaceSystem: { } water } ? water.GetWaterLevel(drive.Transform.Position)
        : drive.Transform.Position.Y;

    static void Set(Particles particles, float rate)
    {
        if (particles.Rate != rate) particles.Rate = rate;
    }

    static Particles Drops() => new()
    {
        Material = Sprays.drop, Frames = Paintings.Variants, Rate = 0, Most = 320, Life = .85f, Speed = 3, Angle = 17, Drag = .5f, Size = .05f,
            EndSize = .03f,
        Stretch = .02f, Gravity = 1, EndsInWater = true, Spread = .6f, Area = new(.05f, .05f, .5f),
        Color = new(.9f, .95f, .98f, .75f), EndColor = new(.88f, .94f, .98f, .25f),
    };

    /// <summary>What is too fine to be seen as drops.</summary>
    static Particles Mist() => new()
    {
        Material = Wake.puffs, Frames = Paintings.Variants, Rate = 0, Most = 60, Life = .7f, Speed = 3, Angle = 14, Drag = .6f, Size = .12f, EndSize = .7f,
        Growth = .6f, Gravity = .6f, EndsInWater = true, Area = new(.05f, .05f, .5f), Color = new(.9f, .94f, .97f, .16f), EndColor = new(.88f, .93f, .97f, 0),
    };
}
