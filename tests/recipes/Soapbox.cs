/*
 * Describes a small car: a shell with its solid boxes and visible pieces, and a plan that puts
 * wheels, axles, mass and a driver's seat to it. Vehicle holds the name and the Make method, and
 * each call of Make has the plan build a car. The fields build on each other from top to bottom,
 * so paint and steering wheel come before the shell, and the shell before the plan.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A plank with a motor.</summary>
public static class Soapbox
{
    /// <summary>
    /// Make is handed over here and not called, since the plan below is not yet set.
    /// </summary>
    public static readonly Vehicle Vehicle = new("Soapbox", Make);

    static readonly Finish paint = Finish.Painted(new(.6f, .1f, .08f)), iron = Finish.Steel;
    /// <summary>
    /// Column, wheel and the wheel's pivot share this point, so moving it moves them together.
    /// </summary>
    static readonly Vector3 steeringWheel = new(0, .62f, .3f);

    static readonly Thing shell = new("Soapbox")
    {
        Scale = 2,
        Solid = [new(new(-.5f, .15f, -.9f), new(.5f, .25f, .9f)), new(new(-.3f, .25f, -.6f), new(.3f, .7f, -.45f))],
        Shape = box =>
        {
            box.Piece("Body", paint).Add(
                paint, Block(new(0, .2f, 0), new(1, .08f, 1.8f)), Block(new(0, .28f, -.2f), new(.5f, .1f, .5f)), Block(new(0, .5f, -.5f), new(.5f, .5f, .08f)));
            box.Piece("Column", iron).Add(iron, Limb(new(0, .22f, .6f), steeringWheel, .02f, .02f));
            box.Piece("Steering wheel", iron, steeringWheel).Add(iron, Ring(steeringWheel, .17f, .015f).Turned(pitch: 90));
        },
    };

    /// <summary>
    /// Floor is the top of the plank: its middle at .2 and half its thickness of .08 make .24.
    /// </summary>
    static readonly Motorcar plan = new()
    {
        Shell = shell, Wheel = Motorcar.Tyre("Soapbox wheel", .2f, .08f), Mass = 260, Balance = .25f, TopSpeed = 70,
        Axles = [.7f, -.7f], HalfTrack = .55f, Radius = .2f, Floor = .24f, Outfit = new() { Eyes = new(0, 1, -.25f), Behind = 3.6f },
        Seats = [new("Driver", new(0, -.1f, -.2f), null) { Drives = true }],
    };

    public static SceneObject Make() => plan.Make();
}
