namespace HollowHunt;

// how somebody moves who writes everybody down
public static partial class Prowls
{
    /// <summary>Like a pair of compasses on a map.</summary>
    public static readonly Gait Wade = new("Wade")
    {
        Speed = 1.3f, Cycle = 1.9f, Ground = .58f, Lift = .12f, HeelStrike = 0, PushOff = 6, Halting = .5f,
        Bounce = .05f, Sway = .1f, HipSwing = 16, HipDrop = 5, ChestSwing = 6, Nod = 3, ArmSwing = 0, ElbowSwing = 0,
        Life = new() { Depth = 0 },
        Posture = Pose.Standing with
        {
            Hips = new(0, -.07f, -.03f), HipsTurn = new(12, 0, 0), Waist = new(10, 0, 0), Chest = new(6, 0, 0), Neck = new(20, 0, 0), Head = new(-4, 0, 6),
            HeadSteady = .9f, Legs = new() { FootOut = 4, Foot = new(-.03f, 0, -.02f) }, LeftArm = Clips.Register, RightArm = Clips.Pencil,
        },
    };
}

public static partial class Clips
{
    internal static readonly Arm Register = new() { Out = 16, Forward = 22, Elbow = 96, Palm = -76, Curl = .25f, ShoulderUp = 6 },
        Pencil = new() { Out = 22, Forward = 34, Elbow = 104, Twist = 34, Palm = 30, Curl = .5f, ShoulderUp = 8 };

    static readonly Arm licked = new() { Out = 34, Forward = 62, Elbow = 134, Twist = 24, Palm = 40, Curl = .5f };

    static Pose Writing(float down, float along = 0) => Prowls.Wade.Posture with
    {
        Neck = new(26, 0, 0), Head = new(down, 0, 6), RightArm = Pencil with { Twist = 34 + along }
    };

    /// <summary>Writes a line, licks the pencil, and looks whether anybody has been left out.</summary>
    public static readonly Clip WriteDown = new Movement("Write Down", 6, Loops: true)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Writing(26)), new(.5f, Writing(26, 14)), new(.7f, Writing(26, 4)), new(1.2f, Writing(28, 20)), new(1.6f,
                Writing(2) with { RightArm = licked }),
            new(2.1f, Writing(2) with { RightArm = licked }), new(2.25f, Writing(-16) with { Head = new(-12, 52, 0) }),
            new(3.3f, Writing(-16) with { Head = new(-12, 52, 0) }), new(3.45f, Writing(-16) with { Head = new(-12, -52, 0) }),
            new(4.6f, Writing(-16) with { Head = new(-12, -52, 0) }), new(5, Writing(26)), new(6, Writing(26)),
        ],
    };

    static Pose Counted(float reach) => Prowls.Wade.Posture with
    {
        HipsTurn = new(16, 0, 0), Neck = new(30, 0, 0), Head = new(-22, 0, 0), Jaw = 24,
        RightArm = new() { Out = 12, Forward = reach, Elbow = 140 - reach * 1.4f, Curl = .6f, ShoulderForward = 14 }
    };

    /// <summary>One, with the pencil.</summary>
    public static readonly Clip CountHim = new Movement("Count Him", 2.2f)
    {
        Life = new() { Depth = 0 },
        Keys = [new(0, Prowls.Wade.Posture), new(.3f, Counted(40)), new(.45f, Counted(94)), new(.8f, Counted(70)), new(.92f, Counted(94)),
            new(1.3f, Counted(94)), new(1.6f, Writing(26, 16)), new(2.2f, Prowls.Wade.Posture)],
    };

    /// <summary>The register comes down flat, as on a fly.</summary>
    public static readonly Clip Stamp = Blow("Stamp", Prowls.Crane.Posture,
        Prowls.Crane.Posture with { Waist = new(-8, 0, 0), Neck = new(2, 0, 0), LeftArm = new() { Out = 30, Forward = 158, Elbow = 50, Palm = -60 } },
        Prowls.Crane.Posture with { Waist = new(40, 0, 0), Neck = new(24, 0, 0), Jaw = 36, LeftArm = new() { Out = 4, Forward = 84, Elbow = 6, Palm = -60 } },
            .2f);

    /// <summary>Taps along the slits from left to right, and stops at an eye.</summary>
    public static readonly Clip TickOff = Look("Tick off", .1f, new() { Depth = 0 },
        new(0, Ticking(-30, 60)), new(.2f, Ticking(-30, 76)), new(.4f, Ticking(-14, 60)), new(.6f, Ticking(-14, 76)), new(.8f, Ticking(4, 60)),
        new(1, Ticking(4, 76)), new(1.5f, Ticking(4, 76)), new(1.62f, Ticking(0, 40) with { Head = new(0, 0, -24), Jaw = 26 }),
        new(2.4f, Ticking(0, 40) with { Head = new(0, 0, -26), Jaw = 30 }));

    static Pose Ticking(float turn, float taps) => Over(Prowls.Wade.Posture, 30, Register) with
    {
        Head = new(0, turn * .3f, turn * .5f), RightArm = new() { Out = 20 - turn * .4f, Forward = taps, Elbow = 70, Curl = .5f }
    };

    static Pose Folded(float bend, Arm right, float jaw = 2) => Over(Prowls.Wade.Posture, bend, Register) with { RightArm = right, Jaw = jaw };

    /// <summary>Folds down from above with her eyes on the page, licks the pencil, and looks up. Now he is in the book.</summary>
    public static readonly Ending Enter = Last("Enter", Folded(58, licked) with { Head = new(44, 0, 0) }, Folded(64, Pencil, 48), 16, .3f,
        Folded(14, Pencil), Folded(64, Pencil) with { Head = new(34, 0, 0) });

    /// <summary>Holds it before somebody's eyes until he has seen who is on it.</summary>
    public static readonly Ending AndOne = Last("And One", Folded(50, Register), Folded(52, Register, 30), 4, .3f, Folded(44, Register));

    /// <summary>She is above somebody before she has come, and then bends down to him.</summary>
    public static readonly Ending StampHim = Last("Stamp Him", Folded(0, Pencil), Folded(16, Pencil, 30), 14, .4f, Folded(-6, Pencil), Folded(40, Pencil, 40));
}
