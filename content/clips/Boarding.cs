using static HollowHunt.Poses;

namespace HollowHunt;

// into vehicles and out: whoever plays these is moved to his seat, and back to the door
public static partial class Clips
{
    static readonly Arm reaching = Loose with { Out = 20, Forward = 58, Elbow = 40, Curl = .5f };

    /// <summary>One foot is in, and the head goes under the roof.</summary>
    static Pose SteppingIn => Pose.Standing with
    {
        Hips = new(.04f, -.14f, -.04f), HipsTurn = new(10, 0, -10), Waist = new(34, 0, -14), Head = new(2, 0, 4), RightArm = reaching,
        RightLeg = new() { Free = 1, Raise = 80, Bend = 72, Spread = 16 },
    };

    /// <summary>With his feet on a floor that lies higher than the ground.</summary>
    static Pose InSeat => Seated with { Legs = new() { Free = 1, Raise = 96, Bend = 62, Spread = 5 } };

    static Pose LettingDown => InSeat with
    {
        Hips = new(.02f, -.34f, -.08f), HipsTurn = new(8, 0, -8), Waist = new(34, 0, -6), Head = new(-6, 0, 0), RightArm = reaching,
        LeftLeg = new() { Free = 1, Raise = 38, Bend = 44, Spread = 38 },
    };

    /// <summary>The other foot goes over the sill, and not through it.</summary>
    static Pose LiftingOver => LettingDown with { Waist = new(10, 0, -4), LeftLeg = new() { Free = 1, Raise = 96, Bend = 52, Spread = 34 } };
    static Pose PullingIn => InSeat with { Waist = new(10, 0, -2), LeftLeg = new() { Free = 1, Raise = 94, Bend = 58, Spread = 6 } };

    /// <summary>A hand on the handle, and where it is when the door is open; as seen by one who looks ahead.</summary>
    static Pose AtHandle => Pose.Standing with
    {
        Waist = new(8, 14, 0), Head = new(14, 20, 0), RightArm = reaching with { Planted = 1, Hand = new(.2f, .84f, .3f) },
    };
    static Pose Pulling => Pose.Standing with
    {
        Hips = new(-.03f, -.02f, -.05f), Waist = new(4, 4, 0), Head = new(10, 12, 0), RightArm = reaching with { Planted = 1, Hand = new(-.16f, .86f, .42f) },
    };

    /// <summary>One hand on the handlebar, and a leg on its way over the saddle.</summary>
    static Pose AtSaddle => Pose.Standing with { Waist = new(14, 12, 0), Head = new(6, 6, 0), RightArm = reaching with { Forward = 66, Elbow = 24 } };
    static Pose LegOver => AtSaddle with
    {
        Hips = new(.1f, .02f, 0), HipsTurn = new(14, 0, 14), Waist = new(16, 6, -10), LeftArm = reaching with { Out = 10, Forward = 50 },
        RightLeg = new() { Free = 1, Raise = -22, Bend = 62, Spread = 62, Point = 20 },
    };
    static Pose Astride => Seated with
    {
        Hips = new(0, -.3f, -.05f), Waist = new(14, 0, 0), RightLeg = new() { Free = 1, Raise = 34, Bend = 44, Spread = 30 },
        LeftLeg = new() { Free = 1, Raise = 16, Bend = 26, Spread = 18 }, Arms = reaching,
    };

    /// <summary>Makes himself small, and goes with his shoulder first.</summary>
    static Pose Letting => Seated with
    {
        Hips = new(-.05f, -.34f, 0), HipsTurn = new(12, -12, 22), Waist = new(30, -10, 10), Head = new(14, 0, -8),
        Legs = new() { Free = 1, Raise = 66, Bend = 82, Spread = 8 }, Arms = Loose with { Out = 20, Forward = 84, Elbow = 96, Curl = .6f },
    };

    /// <summary>The vehicle is to the right.</summary>
    public static readonly Clip GetInLeft = GetIn("Get In Left", static pose => pose), GetInRight = GetIn("Get In Right", static pose => pose.Mirrored);
    public static readonly Clip GetOutLeft = GetOut("Get Out Left", static pose => pose), GetOutRight = GetOut("Get Out Right", static pose => pose.Mirrored);
    public static readonly Clip GetOnLeft = GetOn("Get On Left", static pose => pose), GetOnRight = GetOn("Get On Right", static pose => pose.Mirrored);
    public static readonly Clip GetOffLeft = GetOff("Get Off Left", static pose => pose), GetOffRight = GetOff("Get Off Right", static pose => pose.Mirrored);
    public static readonly Clip JumpOutLeft = JumpOut("Jump Out Left", static pose => pose),
        JumpOutRight = JumpOut("Jump Out Right", static pose => pose.Mirrored);

    static Clip GetIn(string name, Func<Pose, Pose> on) => new Movement(name, 1.4f)
    {
        Loose = .5f,
        Keys = [new(0, Pose.Standing), new(.2f, on(AtHandle)), new(.42f, on(Pulling)), new(.64f, on(SteppingIn)), new(.84f, on(LettingDown)),
            new(1, on(LiftingOver)), new(1.17f, on(PullingIn)), new(1.34f, InSeat), new(1.4f, InSeat)],
    };

    static Clip GetOut(string name, Func<Pose, Pose> on) => new Movement(name, 1.6f)
    {
        Loose = .5f,
        Keys = [new(0, InSeat), new(.25f, on(PullingIn)), new(.45f, on(LiftingOver)), new(.7f, on(LettingDown)), new(1, on(SteppingIn)),
            new(1.35f, Pose.Standing), new(1.6f, Pose.Standing)],
    };

    static Clip GetOn(string name, Func<Pose, Pose> on) => new Movement(name, 1.4f)
    {
        Loose = .5f,
        Keys = [new(0, Pose.Standing), new(.3f, on(AtSaddle)), new(.68f, on(LegOver)), new(1, on(Astride)), new(1.3f, Astride), new(1.4f, Astride)],
    };

    static Clip GetOff(string name, Func<Pose, Pose> on) => new Movement(name, 1.2f)
    {
        Loose = .5f, Keys = [new(0, Astride), new(.4f, on(LegOver)), new(.8f, on(AtSaddle)), new(1.05f, Pose.Standing), new(1.2f, Pose.Standing)],
    };

    static Clip JumpOut(string name, Func<Pose, Pose> on) => new Movement(name, .7f)
    {
        Loose = .5f, Keys = [new(0, InSeat), new(.3f, on(Letting)), new(.7f, on(Letting))],
    };
}
