namespace HollowHunt;

// carried along by what is under one's feet: on a rail, and down a slope
public static partial class Clips
{
    /// <summary>Sideways to the way, as on a board, with the left foot ahead.</summary>
    static readonly Pose OnRail = Pose.Standing with
    {
        Hips = new(0, -.2f, -.03f), HipsTurn = new(10, 52, 0), Waist = new(8, -14, 0), Chest = new(4, -12, 0), Neck = new(2, -10, 0), Head = new(2, -16, 0),
        LeftLeg = new() { Foot = new(-.095f, 0, .25f), FootOut = -54, Knee = 14 }, RightLeg = new() { Foot = new(-.095f, 0, -.25f), FootOut = 76, Knee = 14 },
        LeftArm = new() { Out = 62, Forward = 10, Elbow = 30, Palm = 50, Curl = .15f, Spread = 6 },
        RightArm = new() { Out = 70, Forward = -8, Elbow = 34, Palm = 50, Curl = .15f, Spread = 6 },
    };

    static readonly Pose LowOnRail = OnRail with
    {
        Hips = new(0, -.36f, -.08f), HipsTurn = new(30, 48, 0), Waist = new(16, -12, 0), Neck = new(-14, -12, 0), Head = new(-14, -16, 0),
        LeftArm = new() { Out = 26, Forward = 44, Elbow = 40, Palm = 40, Curl = .3f }, RightArm = new() { Out = 38, Forward = -52, Elbow = 20, Curl = .3f },
    };

    /// <summary>Leans back on the foot behind.</summary>
    static readonly Pose BrakesOnRail = OnRail with
    {
        Hips = new(0, -.26f, -.2f), HipsTurn = new(-14, 66, 4), Waist = new(10, -18, 0), Head = new(6, -22, 0),
        LeftArm = new() { Out = 84, Forward = 34, Elbow = 14, Curl = .1f, Spread = 10 }, RightArm = new() { Out = 92, Forward = -6, Elbow = 26, Curl = .1f,
            Spread = 10 },
    };

    static Pose Tipped(Pose pose, float aside) => pose with
    {
        HipsTurn = pose.HipsTurn - new Vector3(0, 0, aside), Hips = pose.Hips + new Vector3(aside * .006f, -.04f, 0),
        Waist = pose.Waist + new Vector3(0, 0, aside * .5f), Chest = pose.Chest + new Vector3(0, 0, aside * .4f),
        LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out + aside }, RightArm = pose.RightArm with { Out = pose.RightArm.Out - aside },
    };

    static Clip Rides(string name, Pose pose) => new Movement(name, .9f, Loops: true)
    {
        Loose = 2, Life = new() { Depth = 0, Shiver = .9f },
        Keys =
        [
            new(0, pose), new(.3f, pose with
            {
                Hips = pose.Hips - new Vector3(0, .02f, 0), Waist = pose.Waist + new Vector3(1.5f, 0, 3),
                LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out + 7 }, RightArm = pose.RightArm with { Out = pose.RightArm.Out - 6 }
            }),
            new(.62f, pose with { Hips = pose.Hips + new Vector3(0, .008f, 0), Waist = pose.Waist - new Vector3(0, 0, 3) }),
        ],
    };

    /// <summary>To the side of a curve; low when he hurries, and leaning back when he brakes.</summary>
    public static readonly Motion Riding = new Blend("Horizontal Action", "Vertical Action")
    {
        { 0, 0, Rides("On Rail", OnRail) }, { 1, 0, Rides("On Rail Right", Tipped(OnRail, 17)) }, { -1, 0, Rides("On Rail Left", Tipped(OnRail, -17)) },
        { 0, 1, Rides("Low On Rail", LowOnRail) }, { 0, -1, Rides("Brakes On Rail", BrakesOnRail) },
    };
}
