using static HollowHunt.Poses;

namespace HollowHunt;

// beside a wall and between two: feet are set onto it after the movement, and the body leans away by itself
public static partial class Clips
{
    /// <summary>Along a wall on the right: that hand feels for it, the other one balances.</summary>
    static readonly Gait alongWall = Gaits.Sprint with
    {
        Name = "Wall Running Right", Speed = 5.6f, Cycle = .52f, Ground = .3f, Lift = .3f, HipDrop = 2, ArmSwing = 26, ElbowSwing = 10, ChestSwing = 10,
        Posture = Running with
        {
            Hips = new(0, -.05f, 0), HipsTurn = new(8, 0, 4), Waist = new(8, 4, -5), Chest = new(4, 4, -6), Neck = new(0, 0, -3), HeadSteady = .7f,
            LeftArm = new() { Out = 58, Forward = 4, Elbow = 46, Palm = 30, Curl = .25f, Spread = 8 },
            RightArm = new() { Out = 44, Forward = 26, Elbow = 34, Palm = -20, Curl = .1f, Spread = 10 },
        },
    };

    public static readonly Clip WallRunRight = alongWall, WallRunLeft = alongWall with { Name = "Wall Running Left", Posture = alongWall.Posture.Mirrored };

    /// <summary>On his toes and fingertips, with his knees drawn up to leap.</summary>
    static readonly Pose clinging = Pose.Standing with
    {
        Hips = new(.02f, -.2f, -.1f), HipsTurn = new(16, 4, 2), Waist = new(6, -4, -2), Chest = new(-4, -4, -2), Head = new(-16, 10, 0), HeadSteady = .3f,
        LeftLeg = new() { Free = 1, Raise = 84, Bend = 108, Spread = 20, Knee = 24, Point = 20 },
        RightLeg = new() { Free = 1, Raise = 60, Bend = 84, Spread = 16, Knee = 20, Point = 20 },
        LeftArm = new() { Out = 26, Forward = 112, Elbow = 60, Curl = .3f },
        RightArm = new() { Out = 24, Forward = 138, Elbow = 30, Curl = .3f, ShoulderUp = 14 },
    };

    public static readonly Clip ClingsToWall = Clinging("Clings To Wall", clinging);

    /// <summary>His weight pulls him off: he leans back into his heels and looks for the ground past his shoulder.</summary>
    public static readonly Clip SlidesDownWall = new Movement("Slides Down Wall", .5f, Loops: true)
    {
        Loose = .6f, Life = new() { Depth = 0, Shiver = 2 },
        Keys = [new(0, sliding), new(.25f, sliding with { Hips = new(-.01f, -.1f, -.17f), Waist = new(2, 10, 2) })],
    };

    static Pose sliding => clinging with
    {
        Hips = new(0, -.08f, -.16f), HipsTurn = new(-2, 10, 0), Waist = new(2, 8, 3), Chest = new(2, 10, 2), Neck = new(8, 14, 0), Head = new(20, 26, 0),
        HeadSteady = 0, LeftLeg = clinging.LeftLeg with { Raise = 52, Bend = 62 }, RightLeg = clinging.RightLeg with { Raise = 36, Bend = 50 },
    };

    /// <summary>The legs push off, and the hips turn first.</summary>
    public static readonly Clip LeapsOffWall = new Movement("Leaps Off Wall", .42f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, clinging with { Hips = new(0, -.3f, -.02f) }),
            new(.1f, Rising with
            {
                HipsTurn = new(-14, -34, 8), Waist = new(4, 26, -6), Chest = new(4, 22, -4), Head = new(0, 30, 0),
                LeftLeg = new() { Free = 1, Raise = -10, Bend = 8, Spread = 8, Point = 50 }, RightLeg = new() { Free = 1, Raise = 56, Bend = 92, Spread = 10 },
                LeftArm = new() { Out = 70, Forward = 40, Elbow = 30, Spread = 8 }, RightArm = new() { Out = 50, Forward = -20, Elbow = 50, Spread = 8 },
            }),
            new(.42f, Rising with
            {
                HipsTurn = new(10, 0, 0), Arms = new() { Out = 30, Forward = 104, Elbow = 34, Curl = .1f, Spread = 8 },
                LeftLeg = new() { Free = 1, Raise = 62, Bend = 70, Spread = 8 }, RightLeg = new() { Free = 1, Raise = 34, Bend = 60, Spread = 8 },
            }),
        ],
    };
}
