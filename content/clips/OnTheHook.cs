namespace HollowHunt;

// by one hand on a rope; where that hand is, the rope says
public static partial class Clips
{
    static Pose ByOneHand => Pose.Standing with
    {
        HipsTurn = new(0, 8, 4), Waist = new(0, -4, 3), Chest = new(-4, 0, 4), Head = new(-10, 0, 0),
        RightArm = new() { Out = 12, Forward = 168, Elbow = 10, Curl = .95f, ShoulderUp = 26 },
        LeftArm = new() { Out = 42, Forward = -14, Elbow = 38, Palm = 40, Curl = .3f },
    };

    /// <summary>Drawn to where the rope leads, with his legs behind him.</summary>
    public static readonly Clip OnHook = Hovers("Drawn by a rope", ByOneHand with
    {
        HipsTurn = new(46, 6, 0), Waist = new(-8, 0, 0), Chest = new(-10, 0, 0), Neck = new(-16, 0, 0), Head = new(-16, 0, 0),
        LeftLeg = new() { Free = 1, Raise = -4, Bend = 34, Spread = 5, Point = 46 },
        RightLeg = new() { Free = 1, Raise = 8, Bend = 14, Spread = 4, Point = 50 },
    }, .9f);

    /// <summary>His legs lag behind on the way down, and lead on the way up.</summary>
    public static readonly Clip SwingDown = Hovers("Swinging down", ByOneHand with
    {
        HipsTurn = new(24, 8, 4), Waist = new(-14, -4, 2), Chest = new(-14, 0, 2), Neck = new(-6, 0, 0),
        LeftLeg = new() { Free = 1, Raise = -14, Bend = 66, Spread = 6, Point = 44 },
        RightLeg = new() { Free = 1, Raise = -4, Bend = 40, Spread = 5, Point = 48 },
    }, 1.3f), SwingUp = Hovers("Swinging up", ByOneHand with
    {
        HipsTurn = new(-26, 8, 4), Waist = new(12, -4, 2), Chest = new(8, 0, 2), Neck = new(10, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 62, Bend = 52, Spread = 6, Point = 30 },
        RightLeg = new() { Free = 1, Raise = 46, Bend = 12, Spread = 5, Point = 44 },
    }, 1.3f);
}
