using static HollowHunt.Poses;

namespace HollowHunt;

// into vehicles and out: whoever plays these is moved to his seat, and back to the door
public static partial class Clips
{
    static readonly Arm reaching = Loose with { Out = 20, Forward = 58, Elbow = 40, Curl = .5f };

    /// <summary>One foot is in, and the head goes under the roof.</summary>
    static Pose SteppingIn => Pose.Standing with
    {
        Hips = new(.04f, -.07f, 0), HipsTurn = new(4, 0, -8), Waist = new(20, 0, -12), Head = new(6, 0, 4), RightArm = reaching,
        RightLeg = new() { Free = 1, Raise = 62, Bend = 74, Spread = 16 },
    };

    static Pose LettingDown => Seated with
    {
        Hips = new(.02f, -.3f, -.08f), HipsTurn = new(6, 0, -8), Waist = new(26, 0, -6), Head = new(-6, 0, 0), RightArm = reaching,
        LeftLeg = new() { Free = 1, Raise = 24, Bend = 52, Spread = 20 },
    };

    static Pose PullingIn => Seated with { Waist = new(12, 0, -2), LeftLeg = new() { Free = 1, Raise = 78, Bend = 84, Spread = 12 } };

    /// <summary>The vehicle is to the right.</summary>
    public static readonly Clip GetInLeft = GetIn("Get In Left", static pose => pose), GetInRight = GetIn("Get In Right", static pose => pose.Mirrored);
    public static readonly Clip GetOutLeft = GetOut("Get Out Left", static pose => pose), GetOutRight = GetOut("Get Out Right", static pose => pose.Mirrored);

    static Clip GetIn(string name, Func<Pose, Pose> on) => new Movement(name, 1.5f)
    {
        Loose = .5f,
        Keys = [new(0, Pose.Standing), new(.35f, on(SteppingIn)), new(.75f, on(LettingDown)), new(1.1f, on(PullingIn)), new(1.4f, Seated), new(1.5f, Seated)],
    };

    static Clip GetOut(string name, Func<Pose, Pose> on) => new Movement(name, 1.3f)
    {
        Loose = .5f,
        Keys = [new(0, Seated), new(.25f, on(PullingIn)), new(.55f, on(LettingDown)), new(.85f, on(SteppingIn)), new(1.15f, Pose.Standing),
            new(1.3f, Pose.Standing)],
    };
}
