using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What makes a ball that rolls: its skin, which turns, and what hangs in its middle and doesn't.</summary>
public sealed class RollingBall
{
    /// <summary>The page of keys that only balls have.</summary>
    public const string KeyPage = "Sphere", Jump = "Jump with the ball", Hold = "Hold on to walls", Brake = "Stop the ball";

    /// <summary>What one bumps into, walls and floors; not the people in it.</summary>
    const int Firm = GameLayers.Ground & ~(1 << GameLayers.Vehicles);

    static readonly PhysicsMaterial smooth = new() { Friction = 0, FrictionCombine = Combine.Minimum };

    /// <summary>Both are measured from the middle, and what is solid of the one inside from the ground.</summary>
    public Thing Inside { get; init; }
    public Thing Skin { get; init; }
    public float Radius { get; init; }
    public float Mass { get; init; } = 90;
    public float Behind { get; init; } = 4.4f;
    /// <summary>Metres a second, and metres.</summary>
    public float Fastest { get; init; } = 12;
    public float JumpsUp { get; init; } = 1.9f;

    /// <param name="sit">Makes the seat, of the vehicle and what hangs in its middle.</param>
    public SceneObject Make(Func<SceneObject, SceneObject, IKDrivingSystem.IKDrivingInformation> sit)
    {
        Body body = new() { Mass = Mass, CenterOfMass = new(0, Radius, 0), Locks = Locks.Rotation, Smooth = true };
        sphereController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), sphereRadius = Radius, maxSpeed = Fastest, maxAcceleration = 15, maxAirAcceleration = 5,
            maxClimbSpeed = 4.5f, maxBoostClimbSpeed = 7, probeDistance = Radius + .5f, probeMask = Firm, climbMask = Firm,
            submergenceOffset = Radius, submergenceRange = 2 * Radius, buoyancy = 1.8f, waterMask = 1 << GameLayers.Water,
            vehicleControllerSettings = new() { maxForwardSpeed = Fastest, canJump = true, jumpPower = JumpsUp, autoBrakeOnGetOff = true },
        };
        SceneObject inside = Inside.Make(), skin = Skin.Make();
        inside.Transform.Position = skin.Transform.Position = new(0, Radius, 0);
        Joined made = new(Inside, inside, drive, [new SphereCollider { Center = new(0, Radius, 0), Radius = Radius, Material = smooth }]) { Health = 700 };
        made.AddBoost(5, 1.6f);
        made.Hub.kilometresAnHour = 3.6f;
        made.Vehicle.Add(skin);
        made.AddGravity(Firm, Radius + .3f);
        (drive.sphereTransform, drive.vehicleParts.chassis) = (skin.Transform, inside);
        made.Seats.IKVehiclePassengersList = [sit(made.Vehicle, inside)];
        made.Vehicle.Add(new BallSounds { ball = drive });
        made.Finish(new()
        {
            LooksFreely = true, Eyes = new(0, Radius + .35f, 0), Behind = Behind,
            Keys =
            [
                new()
                {
                    axesName = KeyPage,
                    axes =
                    [
                        Outfit.Key(Jump, buttonType.getKeyDown, new() { drive.inputJump }),
                        Outfit.Key(Hold, buttonType.getKeyDown, new() { { drive.inputSetClimbState, true } }),
                        Outfit.Key(Hold, buttonType.getKeyUp, new() { { drive.inputSetClimbState, false } }),
                        Outfit.Key(Brake, buttonType.getKeyDown, new() { { drive.inputHoldOrReleaseBrake, true } }),
                        Outfit.Key(Brake, buttonType.getKeyUp, new() { { drive.inputHoldOrReleaseBrake, false } }),
                    ],
                },
            ],
        }, default);
        // plates all round keep blows from him that its own speed can't surpass
        made.Vehicle.Get<Breakage>()?.belted = Fastest + 2;
        (drive.settings.layer, drive.settings.vehicleCamera) = (Firm, made.Hub.vehicleCameraManager.SceneObject);
        return made.Vehicle;
    }
}

/// <summary>A ball that rolls is heard, lands with a thud, and raises dust.</summary>
public class BallSounds : Behaviour
{
    static readonly Sound
        rumble = new("ball rolls", () => Wave.Noise(3, 21).Low(t => 240 + 60 * MathF.Sin(t * 13)).Shape(t => .75f + .25f * MathF.Sin(t * 29))
            .With(Wave.Noise(3, 22).Band(900, 1.4f), .16f).Seamless(.4f).Loud(-21).Samples),
        thud = new("ball lands", 3, i => Wave.Noise(.5f, 30 + i).Low(190 + 25 * i).Struck(.11f)
            .With(Knocks.Panel.Struck(900, i + 1, .9f), .4f).Loud(-19).Samples);

    /// <summary>Metres a second from which on a blow is heard, and rolling raises dust.</summary>
    const float Heard = 1.5f, Raises = 5;

    public sphereController ball;

    readonly SoundSource rolls = new() { Sound = rumble, Loop = true, Volume = 0, NearDistance = 3, FarDistance = 45 },
        lands = new() { NearDistance = 3, FarDistance = 45 };
    float due;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Rolling") { rolls });
        SceneObject.Add(new SceneObject("Landing") { lands });
    }

    protected override void OnFrame()
    {
        bool holds = ball.stepsSinceLastGrounded == 0 && !ball.isSwimmingActive();
        float speed = ball.currentSpeed, loud = holds ? Maths.Share(.2f, 12, speed) : 0;
        rolls.Volume = Maths.MoveTowards(rolls.Volume, loud, Time.FrameTime * 5);
        rolls.Pitch = .7f + .6f * loud;
        if (rolls.Volume > 0 && !rolls.IsPlaying) rolls.Play();
        else if (rolls.Volume == 0 && rolls.IsPlaying) rolls.Stop();

        if (!holds || speed < Raises) return;

        due += Time.FrameTime * speed * 1.6f;
        if (due < 1) return;

        due %= 1;
        var (up, way) = (ball.lastContactNormal, ball.mainRigidbody.Velocity);
        Sprays.Dust.Throw(1, ball.mainRigidbody.WorldCenterOfMass - up * ball.sphereRadius, Quaternion.Look(up - way.Normalized * .8f), way * .25f);
    }

    protected override void OnContactEnter(Contact contact)
    {
        float blow = MathF.Abs(Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (blow <= Heard) return;

        lands.PlayOnce(thud, Maths.Share(0, 9, blow));
        if (blow > 2 * Heard) Sprays.Dust.Throw(4, contact.Points[0].Position, Quaternion.Look(contact.Normal));
    }
}
