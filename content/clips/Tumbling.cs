namespace HollowHunt;

public static partial class Clips
{
    static readonly Pose tucked = Pose.Standing with
    {
        HipsTurn = new(12, 0, 0), Waist = new(34, 0, 0), Chest = new(24, 0, 0), Neck = new(20, 0, 0), Head = new(22, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 108, Bend = 122, Spread = 7, Point = 30 },
        RightLeg = new() { Free = 1, Raise = 102, Bend = 128, Spread = 7, Point = 36 },
        Arms = new() { Out = 16, Forward = 52, Elbow = 62, Palm = 30, Curl = .5f },
    };

    /// <summary>Rolled up in the air, for as long as <see cref="Somersault"/> turns the body over.</summary>
    public static readonly Clip Tuck = new Movement("Tuck", .62f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = [new(.01f, nameof(Somersault.TurnOver))],
        Keys =
        [
            new(0, Pose.Standing with
            {
                HipsTurn = new(-4, 0, 0), Waist = new(-8, 0, 0), Arms = new() { Out = 24, Forward = 120, Elbow = 26, Curl = .3f },
                LeftLeg = new() { Free = 1, Raise = 10, Bend = 24, Point = 36 }, RightLeg = new() { Free = 1, Raise = 2, Bend = 18, Point = 40 },
            }),
            new(.13f, tucked), new(.4f, tucked),
            new(.62f, Pose.Standing with
            {
                HipsTurn = new(8, 0, 0), Waist = new(8, 0, 0), HeadSteady = .4f, Head = new(12, 0, 0),
                LeftLeg = new() { Free = 1, Raise = 26, Bend = 26, Spread = 6 }, RightLeg = new() { Free = 1, Raise = 14, Bend = 26, Spread = 7 },
                Arms = new() { Out = 66, Forward = 14, Elbow = 26, Curl = .1f, Spread = 8 },
            }),
        ],
    };

    /// <summary>From his feet into a ball.</summary>
    public static readonly Clip CurlUp = new Movement("Curl Up", .3f)
    {
        Loose = .2f, Life = new() { Depth = 0 }, Keys = [new(0, Pose.Standing), new(.2f, tucked), new(.3f, tucked)],
    };
}
