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
            HeadSteady = .9f, Legs = new() { FootOut = 4, Foot = new(-.03f, 0, -.02f) },
        },
    };
}

public static partial class Clips
{
    static Pose Counting(float down, float aside = 0) => Prowls.Wade.Posture with { Neck = new(26, 0, 0), Head = new(down, aside, 6) };

    /// <summary>Thinks, and looks to either side whether anybody has been left out.</summary>
    public static readonly Clip WriteDown = new Movement("Write Down", 6, Loops: true)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Counting(26)), new(1.6f, Counting(28)), new(2.1f, Counting(2)), new(2.25f, Counting(-12, 52)), new(3.3f, Counting(-12, 52)),
            new(3.45f, Counting(-12, -52)), new(4.6f, Counting(-12, -52)), new(5, Counting(26)), new(6, Counting(26)),
        ],
    };

    static Pose Counted(float nods) => Prowls.Wade.Posture with { HipsTurn = new(16, 0, 0), Neck = new(30, 0, 0), Head = new(-22 + nods, 0, 0), Jaw = 24 };

    /// <summary>Nods at somebody: one.</summary>
    public static readonly Clip CountHim = new Movement("Count Him", 2.2f)
    {
        Life = new() { Depth = 0 },
        Keys = [new(0, Prowls.Wade.Posture), new(.3f, Counted(-10)), new(.45f, Counted(26)), new(.8f, Counted(0)), new(.92f, Counted(26)),
            new(1.3f, Counted(0)), new(1.6f, Counting(26)), new(2.2f, Prowls.Wade.Posture)],
    };

    /// <summary>The frame comes down flat, as on a fly.</summary>
    public static readonly Clip Stamp = Blow("Stamp", Prowls.Crane.Posture, Prowls.Crane.Posture with { Waist = new(-8, 0, 0), Neck = new(2, 0, 0) },
        Prowls.Crane.Posture with { Waist = new(40, 0, 0), Neck = new(24, 0, 0), Jaw = 36 }, .2f);

    /// <summary>Goes along the slits from left to right, and stops at an eye.</summary>
    public static readonly Clip TickOff = Look("Tick off", .1f, new() { Depth = 0 }, new(0, Ticking(-30)), new(.4f, Ticking(-14)), new(.8f, Ticking(4)),
        new(1.5f, Ticking(4)), new(1.62f, Ticking(0) with { Head = new(0, 0, -24), Jaw = 26 }), new(2.4f, Ticking(0) with { Head = new(0, 0, -26), Jaw = 30 }));

    static Pose Ticking(float turn) => Over(Prowls.Wade.Posture, 30, default) with { Head = new(0, turn * .3f, turn * .5f) };

    static Pose Folded(float bend, float jaw = 2) => Over(Prowls.Wade.Posture, bend, default) with { Jaw = jaw };

    /// <summary>Folds down from above, and looks up. Now he is counted.</summary>
    public static readonly Ending Enter = Last("Enter", Folded(58) with { Head = new(44, 0, 0) }, Folded(64, 48), 16, .3f,
        Folded(14), Folded(64) with { Head = new(34, 0, 0) });

    /// <summary>Holds it before somebody's eyes until he has seen who is on it.</summary>
    public static readonly Ending AndOne = Last("And One", Folded(50), Folded(52, 30), 4, .3f, Folded(44));

    /// <summary>She is above somebody before she has come, and then bends down to him.</summary>
    public static readonly Ending StampHim = Last("Stamp Him", Folded(0), Folded(16, 30), 14, .4f, Folded(-6), Folded(40, 40));
}
