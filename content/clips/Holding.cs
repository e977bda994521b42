using Engine;
using static HollowHunt.Poses;

namespace HollowHunt;

// what arms and hands do while the rest of the body does something else
public static partial class Clips
{
    static readonly Pose LampHeld = Pose.Standing with { Arms = new() { Out = 16, Forward = 44, Elbow = 58, Palm = 10, Wrist = 4, Curl = .85f, ShoulderUp = 4, ShoulderForward = 6, Limp = .4f } };

    /// <summary>A lamp or a torch before the body, a little unsteady.</summary>
    public static readonly Clip HoldLamp = new Movement("Hold Lamp", 4, Loops: true)
    {
        Life = new() { Shiver = .25f },
        Keys = [new(0, LampHeld), new(1.7f, LampHeld with { Arms = LampHeld.LeftArm with { Forward = 47, Elbow = 56, Out = 18 } }), new(2.9f, LampHeld with { Arms = LampHeld.LeftArm with { Forward = 43, Out = 13 } })],
    };

    public static readonly Clip HoldReady = new Movement("Hold Ready", 4, Loops: true)
    {
        Keys = [new(0, Pose.Standing with { Arms = new() { Out = 18, Forward = 30, Elbow = 84, Palm = 30, Twist = 26, Curl = .8f, ShoulderUp = 4, ShoulderForward = 10 } })],
    };

    public static readonly Clip Grip = new Movement("Grip", 1, Loops: true) { Keys = [new(0, Pose.Standing with { Arms = Loose with { Curl = .9f } })] };

    static readonly Pose Speaking = Pose.Standing with { Waist = new(2, 0, 0), Arms = new() { Out = 12, Forward = 14, Elbow = 70, Palm = 20, Curl = .25f } };

    public static readonly Clip Talk = new Movement("Talk", 5.2f, Loops: true)
    {
        Loose = 1.6f,
        Keys =
        [
            new(0, Speaking with { Head = new(3, 0, 0) }),
            new(.6f, Speaking with { Head = new(-3, 4, 3), RightArm = new() { Out = 20, Forward = 30, Elbow = 80, Palm = -40, Curl = .1f } }),
            new(1.3f, Speaking with { Head = new(5, 2, 0), RightArm = new() { Out = 16, Forward = 20, Elbow = 66, Palm = -10, Curl = .2f } }),
            new(2.1f, Speaking with { Head = new(0, -6, -4), Arms = new() { Out = 24, Forward = 26, Elbow = 74, Palm = -50, Curl = .08f, ShoulderUp = 6 } }),
            new(3, Speaking with { Head = new(6, 0, 0), Waist = new(4, 2, 0) }),
            new(4.1f, Speaking with { Head = new(-2, 5, 2), LeftArm = new() { Out = 18, Forward = 34, Elbow = 82, Palm = -30, Curl = .15f } }),
        ],
    };
}
