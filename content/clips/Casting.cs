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
}
