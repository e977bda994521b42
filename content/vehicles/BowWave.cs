namespace HollowHunt;

/// <summary>What a hull leaves in the water: spray off its bow, and a white wake that spreads behind it.</summary>
sealed class BowWave : Behaviour
{
    /// <summary>Metres a second from which on it throws spray, and leaves a wake.</summary>
    const float Splashes = 3, Foams = 1;

    public boatController drive;
    /// <summary>The right side of the bow, and the middle of the stern, at the water line.</summary>
    public Vector3 bow, stern;

    readonly Particles[] sides = [Spray(), Spray()];
    readonly Particles foam = new()
    {
        Material = Wake.puffs, Frames = Paintings.Variants, Rate = 0, Most = 420, Life = 5, Speed = .25f, Angle = 80, Size = .5f, EndSize = 2.4f, Growth = .55f,
        Area = new(.7f, .1f, .1f), Color = new(.86f, .91f, .94f, .42f), EndColor = new(.8f, .88f, .92f, 0),
    };

    protected override void OnCreate()
    {
        for (int i = 0; i < 2; i++)
        {
            int side = i * 2 - 1;
            SceneObject.Add(new SceneObject("Spray") { Position = bow with { X = bow.X * side }, Angles = new(-32, side * 62, 0), Parts = [sides[i]] });
        }
        SceneObject.Add(new SceneObject("Wake") { Position = stern, Angles = new(-90, 0, 0), Parts = [foam] });
    }

    protected override void OnFrame()
    {
        float speed = drive.anyOnGround && !drive.mainRigidbody.IsSleeping ? Vector3.Dot(drive.mainRigidbody.Velocity, drive.Transform.Forward) : 0;
        foreach (var side in sides)
        {
            Set(side, MathF.Min(MathF.Max(speed - Splashes, 0) * 14, 90));
            side.Speed = 1 + MathF.Max(speed, 0) * .32f;
        }
        Set(foam, MathF.Abs(speed) < Foams ? 0 : MathF.Min(MathF.Abs(speed) * 6, 60));
        // it lies on the water, whatever the boat does
        foam.Transform.Position = drive.Transform.ToWorldPoint(stern) with { Y = Level + .04f };
    }

    float Level => drive.mainObjectOnWater is FloatingObject { mainWaterSurfaceSystem: { } water } ? water.GetWaterLevel(drive.Transform.Position)
        : drive.Transform.Position.Y;

    static void Set(Particles particles, float rate)
    {
        if (particles.Rate != rate) particles.Rate = rate;
    }

    static Particles Spray() => new()
    {
        Material = Wake.puffs, Frames = Paintings.Variants, Rate = 0, Most = 160, Life = .8f, Speed = 3, Angle = 14, Drag = .4f, Size = .09f, EndSize = .55f,
        Growth = .6f, Gravity = .8f, Area = new(.05f, .05f, .5f), Color = new(.88f, .93f, .96f, .6f), EndColor = new(.85f, .92f, .96f, 0),
    };
}
