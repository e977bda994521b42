/*
 * Moves through the air that run once: a tuck, a curl into a ball and a vault over a wall. Their
 * keys carry no travel, and the hips never pitch through a full turn here: Tuck instead raises an
 * event at .01, named after Somersault.TurnOver by nameof, so that a rename there is followed
 * here. Tuck and CurlUp share the ball pose, a field that has to be set before them, while
 * OverWall is a property and may stand below Vault. The order in which fields of this partial
 * class are set is fixed within a file but not between files, so an initializer here shouldn't
 * read a Clips field from another one.
 */
namespace HollowHunt;

public static partial class Clips
{
    /// <summary>
    /// The ball for both Tuck and CurlUp, so a change shows in both. They give it in two keys
    /// running, which holds it: from .13 to .4 in Tuck, from .2 to the end at .3 in CurlUp. The
    /// hips pitch by 12 and no more, since the turning over isn't part of the pose. The legs are a
    /// little unequal, 108 and 102 in Raise, so they don't lie exactly on each other. It must stay
    /// above the two clips, or they would be built from an unset pose.
    /// </summary>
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

    /// <summary>Over a low wall out of a run: a hand on it, and both legs past that side.</summary>
    public static readonly Clip Vault = new Movement("Vault", .72f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Pose.Standing with
            {
                Hips = new(0, -.06f, 0), HipsTurn = new(16, 0, 0), Waist = new(10, 0, 0), Arms = new() { Out = 14, Forward = 46, Elbow = 30, Curl = .2f },
                LeftLeg = new() { Free = 1, Raise = 46, Bend = 66, Point = 20 }, RightLeg = new() { Free = 1, Raise = -18, Bend = 22, Point = 40 },
            }),
            new(.2f, OverWall with { Hips = new(.1f, .46f, 0) }), new(.42f, OverWall with { Hips = new(.12f, .5f, 0), HipsTurn = new(18, 0, -42) }),
            new(.72f, Pose.Standing with
            {
                Hips = new(0, -.08f, 0), HipsTurn = new(12, 0, 0), Waist = new(8, 0, 0), Arms = new() { Out = 30, Forward = 10, Elbow = 30, Curl = .1f },
                LeftLeg = new() { Free = 1, Raise = 24, Bend = 34 }, RightLeg = new() { Free = 1, Raise = -8, Bend = 26 },
            }),
        ],
    };

    /// <summary>Leans on his left hand.</summary>
    static Pose OverWall => Pose.Standing with
    {
        HipsTurn = new(34, 0, -36), Waist = new(10, 0, 12), Chest = new(4, 0, 10), HeadSteady = .7f,
        LeftLeg = new() { Free = 1, Raise = 72, Bend = 84, Spread = -4, Point = 30 },
        RightLeg = new() { Free = 1, Raise = 58, Bend = 74, Spread = 14, Point = 34 },
        LeftArm = new() { Out = 12, Forward = 18, Elbow = 6 }, RightArm = new() { Out = 72, Forward = 20, Elbow = 30, Curl = .2f },
    };
}
