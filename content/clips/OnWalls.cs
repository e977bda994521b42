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
}
