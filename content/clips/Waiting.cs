namespace HollowHunt;

// how monsters stand while they look at somebody, or at nothing: none like another
public static partial class Clips
{
    /// <summary>His load sinks until it is too low, and he hitches it up again. Then he listens.</summary>
    public static readonly Clip Bear = new Movement("Bear", 7, Loops: true)
    {
        Loose = .5f, Life = new() { Breaths = 14, Depth = 2 },
        Keys =
        [
            new(0, Bearing(-.05f, 0, 0)), new(2.3f, Bearing(-.12f, 3, 0)), new(2.5f, Bearing(-.17f, 5, 0)), new(2.66f, Bearing(-.02f, -4, 0)),
            new(2.95f, Bearing(-.06f, 0, 0)), new(3.6f, Bearing(-.05f, 0, 26)), new(4.9f, Bearing(-.05f, 0, 28)), new(5.3f, Bearing(-.05f, 0, -24)),
            new(6.5f, Bearing(-.05f, 0, -26)),
        ],
    };

    /// <summary>Whatever he carries looks to either side.</summary>
    static Pose Bearing(float hips, float bend, float turn) => Prowls.Haul.Posture with
    {
        Hips = new(0, hips, -.04f), Waist = new(bend, turn * .6f, 0), Chest = new(2, turn * .4f, turn * .1f),
    };

    /// <summary>Burns down, and draws himself up again at once.</summary>
    public static readonly Clip Gutter = new Movement("Gutter", 7.5f, Loops: true)
    {
        Loose = .4f, Life = new() { Depth = 0, Shiver = .2f },
        Keys =
        [
            new(0, Upright with { Head = new(4, 0, 5) }), new(1.2f, Upright with { Head = new(5, 0, 9), Neck = new(12, 0, 4) }),
            new(5.6f, Sunk), new(5.74f, Upright with { Hips = new(0, .01f, .02f), Waist = new(-8, 0, 0), Head = new(-10, 0, -6) }),
            new(5.95f, Upright),
        ],
    };

    /// <summary>Low at first, and then all three of his flames have got air.</summary>
    public static readonly Clip Flare = new Movement("Flare", 2.2f)
    {
        Loose = .6f, Life = new() { Depth = 0, Shiver = .8f },
        Keys = [new(0, Upright), new(.36f, Sunk), new(.54f, Flaring(0)), new(.9f, Flaring(14)), new(1.25f, Flaring(-14)), new(1.6f, Flaring(6)),
            new(2.2f, Upright)],
    };

    static Pose Flaring(float roll) => Upright with
    {
        Hips = new(0, .01f, .02f), Waist = new(-10, 0, roll * .3f), Chest = new(-8, 0, roll * .3f), Neck = new(-4, 0, 0), Head = new(-6, 0, roll), Jaw = 74,
        Arms = Prowls.Lit with { Out = 104, Elbow = 70 },
    };

    static Pose Upright => Pose.Standing with
    {
        Hips = new(0, -.02f, 0), HipsTurn = new(2, 0, 0), Waist = new(4, 0, 0), Chest = new(10, 0, 0), Neck = new(8, 0, 0), HeadSteady = .6f, Jaw = 4,
        LeftLeg = new() { FootOut = 6, Foot = new(.01f, 0, .04f) }, RightLeg = new() { FootOut = 14, Foot = new(.02f, 0, -.05f) },
        Arms = Prowls.Lit,
    };

    static Pose Sunk => Upright with
    {
        Hips = new(.05f, -.24f, -.06f), HipsTurn = new(12, 0, 6), Waist = new(24, 0, 10), Chest = new(26, 0, 8), Neck = new(26, 0, 18), Head = new(16, 0, 30),
        HeadSteady = .3f, Jaw = 42, Arms = Prowls.Lit with { Out = 62, Elbow = 104, ShoulderUp = -10 },
    };

    /// <summary>Between two verses: the hands stay folded, and one face after the other has a look.</summary>
    public static readonly Clip Rest = new Movement("Rest", 9, Loops: true)
    {
        Loose = .1f, Life = new() { Breaths = 7, Depth = 3.2f },
        Keys =
        [
            new(0, Waiting(0)), new(2.4f, Waiting(0)), new(3, Waiting(46)), new(5, Waiting(46)), new(5.9f, Waiting(-46)), new(8.3f, Waiting(-46)),
        ],
    };

    static Pose Waiting(float face) => Prowls.Vespers.Posture with { Neck = new(5, face * .25f, 0), Head = new(2, face * .75f, 0), HeadSteady = .9f };

    /// <summary>From one foot to the other, a hand at the mouth, and the head too heavy for it all. Then it has an idea.</summary>
    public static readonly Clip Fidget = new Movement("Fidget", 5.2f, Loops: true)
    {
        Loose = .6f, Life = new() { Breaths = 40, Depth = 2 },
        Keys =
        [
            new(0, Fidgeting(1)), new(.8f, Fidgeting(1) with { Head = new(4, 0, 16) }), new(1.3f, Fidgeting(-1)),
            new(2.3f, Fidgeting(-1) with { Head = new(4, 0, -20) }),
            new(2.8f, Fidgeting(1)), new(3.7f, Fidgeting(1) with { Head = new(8, 0, 24) }),
            new(3.85f, Fidgeting(1) with { Head = new(-8, 0, 0), Jaw = 20, Arms = Prowls.Open }),
            new(4.7f, Fidgeting(1) with { Head = new(-10, 0, 4), Jaw = 24, Arms = Prowls.Open }),
        ],
    };

    static Pose Fidgeting(int side) => Prowls.Toddle.Posture with
    {
        Hips = new(.035f * side, -.05f, 0), HipsTurn = new(2, 0, -6 * side), Waist = new(-4, 0, 5 * side), Chest = new(2, 0, 4 * side),
        Head = new(2, 0, 9 * side), HeadSteady = .6f, Jaw = 4
    };

    /// <summary>An old man at a stop, with his back to everybody. Now and then his head says no.</summary>
    public static readonly Clip Await = new Movement("Await", 6, Loops: true)
    {
        Life = new() { Breaths = 8, Depth = 1 },
        Keys =
        [
            new(0, Awaiting), new(3.4f, Awaiting with { Head = new(10, 0, 7) }), new(3.52f, Awaiting with { Head = new(6, 15, 4) }),
            new(3.66f, Awaiting with { Head = new(6, -15, 4) }), new(3.8f, Awaiting with { Head = new(6, 12, 4) }), new(3.95f, Awaiting),
        ],
    };

    static Pose Awaiting => Pose.Standing with
    {
        Hips = new(.02f, -.03f, 0), HipsTurn = new(-5, 0, 0), Waist = new(-6, 0, 0), Chest = new(-6, 0, 0), Neck = new(6, 0, 0), Head = new(8, 0, 4),
        HeadSteady = .7f, LeftLeg = new() { FootOut = 10 }, RightLeg = new() { FootOut = 16, Foot = new(0, 0, -.05f) },
        // for him they are folded before the belly
        Arms = new() { Out = 10, Forward = -28, Elbow = 24, Twist = 60, Palm = 20, Curl = .4f },
    };

    /// <summary>One foot is in the air already. It comes down when somebody else's does.</summary>
    public static readonly Clip Attend = new Movement("Attend Standing", 5, Loops: true)
    {
        Life = new() { Depth = 0, Shiver = .3f },
        Keys = [new(0, Attending(0)), new(1.6f, Attending(2)), new(2.1f, Attending(-1)), new(3.9f, Attending(1)), new(5, Attending(0))],
    };

    static Pose Attending(float sways) => Prowls.Attend.Posture with
    {
        Hips = new(-.06f, 0, 0), HipsTurn = new(0, 0, 6 + sways), RightLeg = new() { FootOut = 12, Foot = new(.05f, .17f, .1f), Heel = -12 },
    };

    /// <summary>Bent double, and quite at ease. Now and then his head says no.</summary>
    public static readonly Clip HangBack = new Movement("Hang back", 6, Loops: true)
    {
        Loose = .6f, Life = new() { Breaths = 14, Depth = 3 },
        Keys =
        [
            new(0, Prowls.Retreat.Posture), new(1.8f, Lolling(.03f, 14)), new(3.4f, Lolling(-.03f, -10)), new(3.52f, Lolling(-.03f, 32)),
            new(3.66f, Lolling(-.03f, -32)), new(3.8f, Lolling(-.03f, 24)), new(3.95f, Lolling(-.03f, 0)),
        ],
    };

    static Pose Lolling(float aside, float head) => Prowls.Retreat.Posture with { Hips = new(aside, 0, 0), Head = Prowls.Hanging(head) };

    /// <summary>Hands folded on the gown; she sways as if there were music.</summary>
    public static readonly Clip Receive = new Movement("Receive", 6.4f, Loops: true)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys = [new(0, Receiving(1)), new(1.6f, Receiving(0)), new(3.2f, Receiving(-1)), new(4.8f, Receiving(0)),
            // has she heard something?
            new(5.1f, Receiving(0) with { Neck = default, Head = new(-24, 0, 12) }), new(5.8f, Receiving(0) with { Neck = default, Head = new(-26, 0, 14) })],
    };

    static Pose Receiving(int side) => Courtly with
    {
        Hips = new(.02f * side, 0, 0), HipsTurn = new(0, 9 * side, 0), Waist = new(0, 4 * side, 3 * side), Chest = new(2, 0, -3 * side),
        Neck = new(16, 0, 0), Head = new(40, 0, 9 * side),
        Arms = new() { Out = 14, Forward = 26, Elbow = 72, Twist = 34, Palm = 20, Wrist = -10, Curl = .12f },
    };
}
