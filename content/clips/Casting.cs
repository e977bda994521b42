/*
 * Makes the gestures of empty hands. CastAcross and CallDown are written out key by key and go
 * from Wary back to Wary. The others take a single pose each: Sign goes into it from standing and
 * out again, and Lasting stays in it as a loop. raisesOne and touchesTemple are used by both, so
 * the hand that is raised is the hand that is then held. The poses have to stay above the clips
 * made of them, since static fields are initialised in the order they are written.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// what hands do that hold nothing but light
public static partial class Clips
{
    /// <summary>An open hand cuts across, at the height of a throat.</summary>
    public static readonly Clip CastAcross = new Movement("Cast Across", .6f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.1f, Wary with
            {
                Waist = new(4, -24, 0), Chest = new(4, -20, 0), HeadSteady = .9f,
                RightArm = new() { Out = -34, Forward = 84, Elbow = 84, Twist = 20, Palm = 10, Curl = .15f, ShoulderForward = 16 },
            }),
            new(.3f, Wary with
            {
                Waist = new(4, 24, 0), Chest = new(4, 20, 0), HeadSteady = .9f,
                RightArm = new() { Out = 76, Forward = 66, Elbow = 8, Palm = 10, Curl = 0, ShoulderUp = 8 },
            }),
            new(.6f, Wary),
        ],
    };

    /// <summary>Both arms draw something down from the sky.</summary>
    public static readonly Clip CallDown = new Movement("Call Down", .95f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.28f, Wary with
            {
                Hips = new(0, -.02f, -.03f), Waist = new(-10, 0, 0), Chest = new(-12, 0, 0), HeadSteady = .7f,
                Arms = new() { Out = 26, Forward = 166, Elbow = 26, Palm = 40, Curl = .25f, ShoulderUp = 16 },
            }),
            new(.46f, Wary with
            {
                Hips = new(0, -.17f, .04f), Waist = new(24, 0, 0), Chest = new(14, 0, 0), HeadSteady = .9f,
                Arms = new() { Out = 18, Forward = 62, Elbow = 12, Palm = 60, Curl = .8f },
            }),
            new(.62f, Wary with
            {
                Hips = new(0, -.15f, .03f), Waist = new(20, 0, 0), Chest = new(12, 0, 0), HeadSteady = .9f,
                Arms = new() { Out = 20, Forward = 56, Elbow = 20, Palm = 60, Curl = .7f },
            }),
            new(.95f, Wary),
        ],
    };

    /// <summary>
    /// All four change only the trunk, head and arms of Pose.Standing, so the feet stay put when a
    /// clip goes in or out. The first two set both arms, raisesOne only the left and touchesTemple
    /// only the right; the other arm hangs as it does in standing.
    /// </summary>
    static readonly Pose pressesOut = Pose.Standing with
    {
        Waist = new(6, 0, 0), Chest = new(4, 0, 0), HeadSteady = .9f,
        Arms = new() { Out = 38, Forward = 92, Elbow = 8, Wrist = -62, Palm = 60, Curl = 0, Spread = 10, ShoulderForward = 14 },
    }, pressesDown = Pose.Standing with
    {
        Waist = new(26, 0, 0), Chest = new(14, 0, 0), HeadSteady = .7f,
        Arms = new() { Out = 16, Forward = 44, Elbow = 14, Wrist = -66, Palm = 60, Curl = 0, Spread = 10 },
    }, raisesOne = Pose.Standing with
    {
        Chest = new(2, 14, 0), HeadSteady = .9f,
        LeftArm = new() { Out = 6, Forward = 88, Elbow = 34, Wrist = -58, Palm = 60, Curl = 0, Spread = 8, ShoulderForward = 12 },
    }, touchesTemple = Pose.Standing with
    {
        Chest = new(4, 0, 0), Neck = new(5, 0, 0), HeadSteady = .4f,
        RightArm = new() { Out = 80, Forward = 38, Elbow = 150, Palm = 20, Curl = .35f, ShoulderUp = 8 },
    };

    /// <summary>What a hand does as something begins that nobody else can do.</summary>
    public static readonly Clip PressOut = Sign("Press Out", pressesOut), PressDown = Sign("Press Down", pressesDown),
        RaiseHand = Sign("Raise a Hand", raisesOne), TouchTemple = Sign("Touch a Temple", touchesTemple);

    /// <summary>What a hand does as long as that lasts.</summary>
    public static readonly Clip HoldHandUp = Lasting("Hold a Hand up", raisesOne), HoldTemple = Lasting("Hold a Temple", touchesTemple);

    /// <summary>
    /// The pose is reached after .09 s, held until .32 and left again by .62, so it snaps in and
    /// goes out slowly. Both ends are plain standing.
    /// </summary>
    static Clip Sign(string name, Pose pose) => new Movement(name, .62f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Keys = [new(0, Pose.Standing), new(.09f, pose), new(.32f, pose), new(.62f, Pose.Standing)],
    };

    /// <summary>
    /// Both keys are the same, so the loop has no seam, and the pose is there from the first
    /// moment: it has no way in or out of its own. Unlike Sign it leaves Loose and Life at their
    /// defaults.
    /// </summary>
    static Clip Lasting(string name, Pose pose) => new Movement(name, 2, Loops: true) { Keys = [new(0, pose), new(2, pose)] };
}
