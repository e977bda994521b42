namespace HollowHunt;

/// <summary>What a vehicle leaves in the air: exhaust, the smoke of its tyres, dust on loose ground, and spray in water.</summary>
sealed class Wake : Behaviour
{
    /// <summary>Metres a second from which on wheels raise something.</summary>
    const float Raises = 3;

    internal static readonly Material puffs = new(Shader.LitTransparent) { Texture = Paintings.Puffs };
    static readonly Color dust = new(.6f, .52f, .4f, .7f), turf = new(.45f, .41f, .3f, .5f), snow = new(.9f, .93f, .96f, .5f),
        spray = new(.8f, .87f, .92f, .26f);

    public wheeledVehicleController drive;
    public FloatingObject hull;
    /// <summary>Behind the last wheel on each side.</summary>
    public List<(Wheel Wheel, Particles Raised)> wheels = [];

    /// <param name="pipe">Where its exhaust comes out.</param>
    public static void Give(SceneObject vehicle, wheeledVehicleController drive, FloatingObject hull, Vector3 pipe)
    {
        Wake wake = new() { drive = drive, hull = hull };
        vehicle.Add(wake);
        drive.otherCarParts.normalExhaust.Add(Behind(vehicle, pipe, Puffs(12, .9f, .8f, .07f, .42f, new(.6f, .6f, .62f, .45f))));
        drive.otherCarParts.heavyExhaust.Add(Behind(vehicle, pipe, Puffs(30, 1, 1.4f, .08f, .6f, new(.34f, .34f, .35f, .5f))));
        foreach (var wheel in drive.AllWheels)
        {
            var place = wheel.wheelCollider.Transform.LocalPosition with { Y = .08f };
            wheel.wheelParticleSystem = Behind(vehicle, place, Puffs(30, 1.3f, .8f, .16f, 1, new(.8f, .8f, .82f, .3f)));
            if (place.Z < 0) wake.wheels.Add((wheel.wheelCollider, Behind(vehicle, place - new Vector3(0, 0, .25f), Puffs(0, 1.6f, 1.6f, .3f, 2.3f, dust))));
        }
    }

    protected override void OnFrame()
    {
        float speed = drive.mainRigidbody.IsSleeping ? 0 : drive.mainRigidbody.Velocity.Length();
        foreach (var (wheel, raised) in wheels)
        {
            var color = speed < Raises ? null : hull is { objectOnWaterActive: true } ? spray : Loose(wheel);
            if (color is not { } found)
            {
                if (raised.Rate > 0) raised.Rate = 0;
                continue;
            }
            (raised.Color, raised.EndColor) = (found, found.WithAlpha(0));
            raised.Rate = MathF.Min(speed * 3.5f, 45);
        }
    }

    static Color? Loose(Wheel wheel) => wheel.Ground.Collider?.Get<footStepSurfaceSystem>()?.surfaceName switch
    {
        nameof(Ground.Gravel) => dust, nameof(Ground.Grass) => turf, nameof(Ground.Snow) => snow, _ => null
    };

    static Particles Behind(SceneObject vehicle, Vector3 place, Particles particles)
    {
        vehicle.Add(new SceneObject("Wake") { Position = place, Angles = new(-25, 180, 0), Parts = [particles] });
        return particles;
    }

    internal static Particles Puffs(float rate, float life, float speed, float size, float endSize, Color color) => new()
    {
        Material = puffs, Frames = Paintings.Variants, PlaysAtStart = rate == 0, Most = 90, Rate = rate, Life = life, Speed = speed, Angle = 16,
        Drag = .8f, Size = size, EndSize = endSize, Growth = .5f, Gravity = -.03f, Whirl = .3f, Color = color, EndColor = color.WithAlpha(0),
    };
}
