using static Engine.Shape;

namespace HollowHunt;

/// <summary>A cage of hoops that rolls, with a seat in its middle that stays upright.</summary>
public static class Sphere
{
    public static readonly Vehicle Vehicle = new("Sphere", Make);

    const float Radius = .95f, Rail = .8f;

    static readonly Finish steel = Finish.Steel, paint = Finish.Painted(new(.75f, .32f, .06f), .6f), rubber = Finish.Rubber;
    static readonly Vector3 grip = new(.27f, -.1f, .3f);

    static readonly Thing seat = new("Sphere")
    {
        Scale = 1.6f,
        Solid = [new(new(-Radius, 0, -Radius), new(Radius, 2 * Radius, Radius))],
        Shape = seat =>
        {
            // the hoop behind the seat runs within the cage
            var frame = seat.Piece("Frame", steel);
            frame.Add(steel, Ring(new(0, 0, -.2f), Rail, .018f).Turned(pitch: 90));
            frame.BothSides(side =>
            {
                side.Add(steel, Limb(new(-.2f, -.4f, -.2f), new(-.7f, -.4f, -.2f), .016f, .016f),
                    Limb(new(-.17f, .02f, -.3f), new(-.79f, .05f, -.2f), .014f, .014f));
                side.Add(steel, Limb(new(-.16f, -.42f, -.1f), new(-.16f, -.62f, .42f), .015f, .015f));
                side.Add(steel, Limb(new(-.2f, -.42f, .1f), new(-grip.X, grip.Y - .06f, grip.Z), .013f, .013f));
            });
            frame.Add(steel, Block(new(0, -.63f, .42f), new(.46f, .02f, .24f), .008f));
            seat.Piece("Seat", paint).Add(paint, Block(new(0, -.42f, -.1f), new(.44f, .06f, .44f), .025f),
                Block(new(0, -.14f, -.34f), new(.42f, .54f, .05f), .022f).Turned(pitch: -8));
            seat.Piece("Grips", rubber).BothSides(side =>
                side.Add(rubber, Limb(new(-grip.X, grip.Y - .07f, grip.Z), new(-grip.X, grip.Y + .07f, grip.Z + .01f), .018f, .018f)));
        },
    };

    /// <summary>It rolls on two treads, between which its driver looks ahead; the other hoops stand about their hubs.</summary>
    static readonly Thing cage = new("Cage")
    {
        Scale = 2,
        Shape = cage =>
        {
            var treads = cage.Piece("Treads", rubber);
            foreach (int side in (int[])[-1, 1]) treads.Add(rubber, Ring(new(0, side * .24f, 0), Radius - .045f, .035f));
            var hoops = cage.Piece("Hoops", paint);
            for (int i = 0; i < 3; i++) hoops.Add(paint, Ring(default, Radius - .025f, .02f).Turned(yaw: i * 60, roll: 90));
            const float high = .6f;
            float wide = MathF.Sqrt((Radius - .025f) * (Radius - .025f) - high * high);
            foreach (int end in (int[])[-1, 1])
            {
                hoops.Add(paint, Ring(new(0, end * high, 0), wide, .018f));
                hoops.Add(paint, Cone(new(0, end * (Radius - .05f), 0), new(0, end * (Radius - .005f), 0), .11f, .09f, .01f));
            }
        },
    };

    static readonly RollingBall plan = new() { Inside = seat, Skin = cage, Radius = Radius };

    /// <summary>A new one, ready to be rolled away.</summary>
    public static SceneObject Make()
    {
        var ball = plan.Make(static (vehicle, inside) =>
        {
            var sits = Sitting.Furnish(vehicle, inside, new("Driver", new(0, -.83f, -.12f), null) { Drives = true }, null, -.62f);
            foreach (int side in (int[])[-1, 1])
            {
                Grip hand = new(new(side * grip.X, grip.Y, grip.Z), new(-side * .3f, 0, 1), new(side, 0, .2f));
                sits.IKDrivingPos.Add(
                    new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = Sitting.Mark(inside, "Hand", hand.Wrist, hand.Turn) });
            }
            sits.vehicleSeatInfo.useGrabbingHandID = true;
            return sits;
        });
        var drive = ball.Get<sphereController>();
        drive.vehicleParts.chassis.Add(new Gimbal { ball = drive });
        return ball;
    }
}

/// <summary>Hangs in the middle of a ball, faces where it rolls, and swings when it gets faster or slower.</summary>
public class Gimbal : Behaviour
{
    /// <summary>Metres a second from which on it turns, and how fast it turns and swings.</summary>
    const float Turns = .7f, Turning = 5, Swinging = 4;

    public sphereController ball;

    Vector3 before, pull;

    protected override void OnFrame()
    {
        if (Time.FrameTime <= 0) return;

        var (up, speed) = (ball.upAxis, ball.mainRigidbody.Velocity);
        pull = Vector3.Lerp(pull, ((speed - before) / Time.FrameTime).OnPlane(up).ClampLength(7), Maths.Approach(Swinging, Time.FrameTime));
        before = speed;
        var ahead = speed.OnPlane(up);
        if (ahead.Length() < Turns) ahead = Transform.Forward.OnPlane(up);
        var hangs = (up * 9.8f + pull * .6f).Normalized;
        Transform.Rotation = Quaternion.Blend(Transform.Rotation, Quaternion.Look(ahead.OnPlane(hangs), hangs), Maths.Approach(Turning, Time.FrameTime));
    }
}
