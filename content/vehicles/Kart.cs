/*
 * Describes a small car with one seat and leaves its assembly to Motorcar. The shell draws it and
 * gives its solid boxes, and Plan joins that with wheels, seat and driving settings. Two plans are
 * made once and kept, a fast one and a slow one that flies to other ground, and each call of Make
 * or MakeForPlanets builds a new vehicle from its plan.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A plank with a motor, close above the ground.</summary>
public static class Kart
{
    /// <summary>
    /// Make is handed over as a method, since plan is still null while this field is being set.
    /// </summary>
    public static readonly Vehicle Vehicle = new("Kart", Make);

    static readonly Finish paint = Finish.Painted(new(.6f, .1f, .08f)), iron = Finish.Steel, rubber = Finish.Rubber;
    static readonly Vector3 steeringWheel = new(0, .62f, .3f);

    /// <summary>
    /// Joined turns the two boxes, plank and seat back, into colliders, and measures the kart by
    /// them: .5 to each side, .7 up and .9 to each end.
    /// </summary>
    static readonly Thing shell = new("Kart")
    {
        Scale = 2,
        Solid = [new(new(-.5f, .15f, -.9f), new(.5f, .25f, .9f)), new(new(-.3f, .25f, -.6f), new(.3f, .7f, -.45f))],
        Shape = kart =>
        {
            var body = kart.Piece("Body", paint);
            body.Add(paint, Block(new(0, .2f, 0), new(.62f, .05f, 1.7f), .02f), Block(new(0, .25f, .84f), new(.9f, .14f, .12f), .05f));
            body.BothSides(side => side.Add(paint, Block(new(-.52f, .22f, -.02f), new(.16f, .14f, .78f), .05f)));
            var frame = kart.Piece("Frame", iron);
            frame.BothSides(side =>
            {
                // The height of .2 and the stubs at .7 repeat Radius and Axles in Plan. Change
                // them together, or the wheels stand off the frame.
                side.Add(iron, Limb(new(-.3f, .2f, .8f), new(-.3f, .2f, -.8f), .018f, .018f), Limb(new(-.3f, .2f, .7f), new(-.5f, .2f, .7f), .015f, .015f));
                side.Add(iron, Limb(new(-.3f, .2f, -.7f), new(-.5f, .2f, -.7f), .015f, .015f));
            });
            // the motor sits beside the seat, and the pipe behind it
            frame.Add(iron, Block(new(.38f, .34f, -.42f), new(.16f, .2f, .22f), .02f), Limb(new(.38f, .3f, -.5f), new(.34f, .28f, -.92f), .02f, .028f));
            for (int i = 0; i < 4; i++) frame.Add(iron, Block(new(.38f, .38f + i * .03f, -.42f), new(.2f, .008f, .26f), .002f));
            frame.Add(iron, Limb(new(0, .22f, .62f), steeringWheel, .014f, .012f));

            kart.Piece("Seat", rubber).Add(rubber, Block(new(0, .27f, -.22f), new(.42f, .07f, .46f), .03f),
                Block(new(0, .48f, -.5f), new(.42f, .46f, .07f), .03f).Turned(pitch: -12));
            // Motorcar.Make finds this piece by its name, and tilts it by 24 degrees, so it is
            // drawn upright here.
            var wheel = kart.Piece("Steering wheel", rubber, steeringWheel, grain: .4f);
            wheel.Add(rubber, Ring(steeringWheel, .185f, .013f).Turned(pitch: 90), Ball(steeringWheel, new Vector3(.035f, .035f, .02f)),
                Limb(steeringWheel - new Vector3(.18f, 0, 0), steeringWheel + new Vector3(.18f, 0, 0), .01f, .01f));
        },
    };

    /// <summary>
    /// These have to stay below shell: static fields are set from top to bottom, and Plan reads
    /// shell at once. At 1.2 km/h for each, 70 are 84 km/h and 17 about 20.
    /// </summary>
    static readonly Motorcar plan = Plan(70), forPlanets = Plan(17, flies: true);

    /// <summary>
    /// Spring isn't given, so it follows from the mass: 260 * 25.9 are 6734 newtons a metre.
    /// </summary>
    static Motorcar Plan(float fastest, bool flies = false) => new()
    {
        Shell = shell, Wheel = Motorcar.Tyre("Kart wheel", .2f, .08f), Mass = 260, Balance = .25f, TopSpeed = fastest, FliesToGround = flies,
        Axles = [.7f, -.7f], HalfTrack = .55f, Radius = .2f, Floor = .24f,
        Settings = static () => new()
        {
            engineTorque = 230, rearEngineTorque = 125, steerAngleLimit = 30, highSpeedSteerAngle = 13, steerInputSpeed = 14, brake = 165,
            maxBackWardSpeed = 12,
            antiRoll = 1900,
        },
        Outfit = new() { Eyes = new(0, 1, -.25f), Behind = 3.6f, Motor = Motors.Twin, Horn = Motors.Beep, Tyres = .14f, Pipe = new(.34f, .28f, -.95f),
            Down = flies ? 19 : 11, HeadDown = flies ? 22 : 0 },
        Seats = [new("Driver", new(0, -.1f, -.2f), null) { Drives = true }],
    };

    /// <summary>A new one, ready to be driven off.</summary>
    public static SceneObject Make() => plan.Make();

    /// <summary>One with a gravity of its own, and slow enough to stay on a small planet.</summary>
    public static SceneObject MakeForPlanets() => forPlanets.Make();
}
