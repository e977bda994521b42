/*
 * Builds the clips for staying in one place, upright, crouched or lying, and two that get up from
 * the back or the belly. Each is a Movement with a name, a length and keys that pair a time with a
 * pose, and the keys mostly vary a few parts of a named pose through "with". The looping clips
 * have their last key before their length is up and none that repeats the first, which leaves the
 * rest of the time for the way back. The two that get up do not loop: their last key falls exactly
 * on their length and holds Wary, the pose IdleWary starts from.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// standing, sitting low and lying
public static partial class Clips
{
    /// <summary>
    /// The head turns aside by 2.2 and has the same values at 3.4, so the look lasts 1.2 before the
    /// body goes over to RestingLeft at 4.3. A key that leaves out Neck or RightArm takes them from
    /// its base pose again, as the one at 7.6 does. The two uses of Loose differ: the first sets a
    /// property of this Movement to 2, the one inside the key at 6.4 is an arm that "with" copies
    /// and bends.
    /// </summary>
    public static readonly Clip Idle = new Movement("Idle", 9, Loops: true)
    {
        Loose = 2,
        Keys =
        [
            new(0, Resting),
            new(2.2f, Resting with { Head = new(2, -12, 1), Neck = new(1, -8, 1) }),
            new(3.4f, Resting with { Head = new(2, -12, 1), Neck = new(1, -8, 1) }),
            new(4.3f, RestingLeft),
            new(6.4f, RestingLeft with { Head = new(-2, 14, 0), Neck = new(0, 9, 0), RightArm = Loose with { Forward = 6, Elbow = 26, Curl = .5f } }),
            new(7.6f, RestingLeft with { Head = new(4, 4, 0) }),
        ],
    };

    /// <summary>Somebody heard something.</summary>
    public static readonly Clip IdleWary = new Movement("Idle Wary", 7.5f, Loops: true)
    {
        Life = new() { Breaths = 26, Depth = 1.6f, Shiver = .35f },
        Keys =
        [
            new(0, Wary),
            new(1.1f, Wary),
            new(1.35f, Wary with { Head = new(2, -38, 3), Neck = new(4, -18, 0), Waist = new(8, -4, 0) }),
            new(2.6f, Wary with { Head = new(0, -42, 4), Neck = new(4, -20, 0), Waist = new(7, -8, 0), Hips = new(-.02f, -.07f, 0) }),
            new(3.3f, Wary with { Hips = new(.01f, -.08f, 0) }),
            new(4.2f, Wary with { Head = new(-3, 30, -3), Neck = new(2, 22, 0), Waist = new(6, 20, 0), Chest = new(6, 16, 0), Hips = new(.03f, -.08f, 0) }),
            new(5.2f, Wary with { Head = new(2, 40, -4), Neck = new(2, 26, 0), Waist = new(6, 24, 0), Chest = new(6, 18, 0), Hips = new(.03f, -.08f, 0) }),
            new(5.6f, Wary with { Head = new(4, 5, 0) }),
        ],
    };

    /// <summary>Out of breath, hands on the knees, and afraid all the same.</summary>
    public static readonly Clip IdleSpent = new Movement("Idle Spent", 8, Loops: true)
    {
        Life = new() { Breaths = 45, Depth = 3.2f },
        Keys =
        [
            new(0, Spent),
            new(3.6f, Spent with { Head = new(20, 3, 0) }),
            new(3.9f, Spent with { Head = new(-24, -18, 0), Neck = new(-20, -8, 0), Waist = new(20, 0, 0), Jaw = 4 }),
            new(5.1f, Spent with { Head = new(-22, 24, 0), Neck = new(-20, 12, 0), Waist = new(20, 0, 0), Jaw = 4 }),
            new(5.9f, Spent with { Head = new(18, 0, 0) }),
        ],
    };

    /// <summary>
    /// Two looks, one to each side, each made of a pair of keys: 1.6 to 2.8 and 4.2 to 5.4. Within
    /// a pair the head drifts by only 2 while the hips stay put, so change the Hips of both keys
    /// together or the body will creep during the look. Only the second look takes the waist along.
    /// From 5.4 to 7 the pose returns to CrouchedStill.
    /// </summary>
    public static readonly Clip CrouchIdle = new Movement("Crouch Idle", 7, Loops: true)
    {
        Life = new() { Breaths = 18, Depth = 1.3f },
        Keys =
        [
            new(0, CrouchedStill),
            new(1.6f, CrouchedStill with { Head = new(4, -26, 0), Neck = new(2, -14, 0), Hips = new(.02f, -.425f, -.06f) }),
            new(2.8f, CrouchedStill with { Head = new(4, -28, 0), Neck = new(2, -14, 0), Hips = new(.02f, -.425f, -.06f) }),
            new(4.2f, CrouchedStill with { Head = new(2, 30, 0), Neck = new(0, 14, 0), Waist = new(14, 6, 0), Hips = new(-.005f, -.41f, -.05f) }),
            new(5.4f, CrouchedStill with { Head = new(2, 28, 0), Neck = new(0, 14, 0), Waist = new(14, 6, 0), Hips = new(-.005f, -.41f, -.05f) }),
        ],
    };

    /// <summary>
    /// Two keys are enough for a slow sway: 2.4 there and, as the loop is 5 long, 2.6 back. Life is
    /// not set, so the Movement keeps its own default.
    /// </summary>
    public static readonly Clip CrouchIdleArmed = new Movement("Crouch Idle Armed", 5, Loops: true)
    {
        Keys = [new(0, CrouchedArmedStill), new(2.4f, CrouchedArmedStill with { Head = new(4, 8, 0), Hips = new(.01f, -.405f, -.02f) })],
    };

    /// <summary>
    /// A single key, so no pose changes along the clip. It shares OnBack and a Depth of 0 with the
    /// start of GetUpFromBack, so one can follow the other without a jump; change the pose in
    /// OnBack itself to keep them together.
    /// </summary>
    public static readonly Clip LyingOnBack = new Movement("Lying On Back", 4, Loops: true) { Keys = [new(0, OnBack)], Life = new() { Depth = 0 } };

    /// <summary>
    /// Used three times in GetUpFromBack: as the Way of its last two keys and in Wary.After, which
    /// have to agree. It must stay above that clip, since static fields of a class are set in the
    /// order they are written and the clip would otherwise read it before it has its value.
    /// </summary>
    static readonly Way OntoTheFeet = new(new(0, 0, .26f));

    /// <summary>
    /// The hips rise from -.84 through -.64 to -.36 before the last key stands in Wary. Both feet
    /// have the same places at 1.25 and 1.8, .3 and .38 ahead, so they stay put while the weight
    /// moves over them; change one key's feet and the other's must follow. The first two keys build
    /// on OnBack and the next two on Pose.Standing, so a part left out means something different on
    /// either side of that change.
    /// </summary>
    public static readonly Clip GetUpFromBack = new Movement("Get Up From Back", 2.6f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, OnBack),
            // up onto the left hand, the heels drawn in
            new(.7f, OnBack with
            {
                Hips = new(0, -.84f, 0), HipsTurn = new(-58, 10, 8), Waist = new(30, 0, 8), Chest = new(20, 0, 6), Neck = new(22, 0, 0), Head = new(10, 0, 0),
                LeftArm = new() { Out = 40, Forward = -45, Elbow = 20, Planted = 1, Hand = new(.16f, 0, -.36f) },
                RightArm = new() { Out = 15, Forward = 55, Elbow = 30, Curl = .2f },
                LeftLeg = new() { Free = .5f, Raise = 46, Bend = 84, Foot = new(.03f, 0, .4f) },
                RightLeg = new() { Free = .1f, Raise = 50, Bend = 90, Foot = new(.05f, 0, .46f), FootOut = 5 },
            }),
            // squats, still leaning on the hand
            new(1.25f, Pose.Standing with
            {
                Hips = new(-.02f, -.64f, .1f), HipsTurn = new(14, 10, 6), Waist = new(30, -4, 0), Chest = new(16, 0, 0), Neck = new(4, 0, 0), HeadSteady = .3f,
                LeftArm = new() { Out = 35, Forward = -26, Elbow = 12, Planted = 1, Hand = new(.15f, 0, -.2f) },
                RightArm = new() { Out = 20, Forward = 72, Elbow = 30, Curl = .2f, Spread = 6 },
                LeftLeg = new() { Foot = new(.04f, 0, .3f), Heel = 14, Knee = 14 }, RightLeg = new() { Foot = new(.05f, 0, .38f), FootOut = 8, Knee = 12 },
            }),
            new(1.8f, Pose.Standing with
            {
                Hips = new(.01f, -.36f, .2f), HipsTurn = new(36, 4, 0), Waist = new(26, 0, 0), Chest = new(10, 0, 0), HeadSteady = .5f,
                LeftArm = new() { Out = 24, Forward = 24, Elbow = 34, Curl = .3f },
                RightArm = new() { Out = 16, Forward = 44, Elbow = 40, Palm = 50, Curl = .35f, Planted = .9f, Hand = new(-.05f, .52f, .46f) },
                LeftLeg = new() { Foot = new(.04f, 0, .3f), Knee = 6 }, RightLeg = new() { Foot = new(.05f, 0, .38f), FootOut = 8 },
            }, OntoTheFeet),
            new(2.6f, Wary.After(OntoTheFeet), OntoTheFeet),
        ],
    };

    /// <summary>
    /// Arms gives both arms the same value, and the hand place at .45 and 1.05 is the same, so the
    /// hands stay on the ground while the hips come up over them. At 1.6 each arm gets its own
    /// value, as the left hand stays almost where it was and the right one goes up to .46. No key
    /// has a Way here, so the clip ends in plain Wary, not in Wary.After as GetUpFromBack does.
    /// </summary>
    public static readonly Clip GetUpFromBelly = new Movement("Get Up From Belly", 2.5f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, OnBelly),
            // hands beside the chest
            new(.45f, OnBelly with
            {
                Neck = new(-14, 0, 0), Head = new(-10, 0, 0), Waist = new(-10, 0, 0),
                Arms = new() { Out = 40, Forward = 10, Elbow = 100, Planted = 1, Hand = new(.07f, 0, .42f) },
                RightLeg = new() { Free = 1, Spread = 16, Raise = 10, Bend = 20, Point = 40 },
            }),
            // on hands and knees
            new(1.05f, OnBelly with
            {
                Hips = new(0, -.5f, -.12f), HipsTurn = new(76, 0, 0), Waist = new(12, 0, 0), Chest = new(4, 0, 0), Neck = new(-6, 0, 0), Head = new(4, 0, 0),
                Arms = new() { Out = 10, Forward = 85, Elbow = 14, Planted = 1, Hand = new(.07f, 0, .42f) },
                LeftLeg = new() { Free = 1, Raise = 80, Bend = 86, Point = 50 },
                RightLeg = new() { Free = .9f, Raise = 92, Bend = 100, Point = 30, Foot = new(.04f, 0, 0), Heel = 40 },
            }),
            // right foot forward
            new(1.6f, Pose.Standing with
            {
                Hips = new(0, -.46f, -.06f), HipsTurn = new(48, 0, 0), Waist = new(22, 0, 0), Chest = new(6, 0, 0), HeadSteady = .3f,
                LeftArm = new() { Out = 14, Forward = 70, Elbow = 20, Planted = .9f, Hand = new(.07f, .02f, .42f) },
                RightArm = new() { Out = 16, Forward = 50, Elbow = 40, Palm = 50, Planted = .7f, Hand = new(-.03f, .46f, .3f), Curl = .3f },
                LeftLeg = new() { Foot = new(.03f, 0, -.28f), Heel = 62 }, RightLeg = new() { Foot = new(.04f, 0, .14f), FootOut = 8 },
            }),
            new(2.5f, Wary),
        ],
    };
}
