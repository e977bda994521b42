/*
 * Shared body postures are kept here as whole values, from which clips and gaits make their own by
 * replacing some members. Most begin with Pose.Standing or with an earlier pose, so a change to a
 * base reaches all that is built on it, and a base must stand above what copies it. A limb written
 * as new() is replaced whole: what it leaves out falls back to the limb's default, not to the base
 * pose. Turns add up from hips to head, and positive X leans forward.
 */
namespace HollowHunt;

/// <summary>Postures that several movements begin with, end in or pass through.</summary>
static class Poses
{
    /// <summary>
    /// Resting takes it for both arms and changes just the angles it names, so this has to be
    /// filled first.
    /// </summary>
    public static readonly Arm Loose = Pose.Standing.LeftArm;

    /// <summary>The weight on the right leg.</summary>
    public static readonly Pose Resting = Pose.Standing with
    {
        Hips = new(.035f, -.01f, 0), HipsTurn = new(0, -4, 3.5f), Waist = new(0, 2, -3), Chest = new(2, 2, -1.5f), Neck = new(2, 0, 1),
        LeftLeg = new() { FootOut = 16, Foot = new(.035f, 0, .07f) }, RightLeg = new() { FootOut = 7, Foot = new(.01f, 0, -.02f) },
        LeftArm = Loose with { Forward = 4, Elbow = 18 }, RightArm = Loose with { Forward = 0 },
    };

    /// <summary>The weight on the left leg.</summary>
    public static readonly Pose RestingLeft = Resting with
    {
        Hips = new(-.03f, -.012f, .03f), HipsTurn = new(0, -6, -3), Waist = new(0, 3, 2.5f), Chest = new(2, 3, 1), Neck = new(2, 0, -1),
    };

    /// <summary>
    /// The hips turn by -14, waist and chest give back 5 each, so the chest ends near -4 and faces
    /// almost ahead. The feet are .23 m apart from front to back.
    /// </summary>
    public static readonly Pose Wary = Pose.Standing with
    {
        Hips = new(0, -.06f, 0), HipsTurn = new(6, -14, 0), Waist = new(8, 5, 0), Chest = new(7, 5, 0), Neck = new(4, 0, 0), HeadSteady = .6f,
        LeftLeg = new() { FootOut = 8, Foot = new(.05f, 0, .13f) }, RightLeg = new() { FootOut = 24, Foot = new(.05f, 0, -.1f) },
        Arms = new() { Out = 12, Forward = 16, Elbow = 72, Palm = 35, Curl = .45f, ShoulderUp = 7, ShoulderForward = 8 },
    };

    /// <summary>
    /// Hips, waist and chest add up to 70 degrees forward, while the hips go back .14 to keep the
    /// weight over the feet. The hands are planted at a height of .53, so lowering the hips also
    /// changes how far the arms must bend.
    /// </summary>
    public static readonly Pose Spent = Pose.Standing with
    {
        Hips = new(0, -.17f, -.14f), HipsTurn = new(34, 0, 0), Waist = new(26, 0, 0), Chest = new(10, 0, 0), Neck = new(6, 0, 0),
        Head = new(14, 0, 0), Jaw = 12,
        Legs = new() { FootOut = 14, Foot = new(.07f, 0, 0), Knee = 6 },
        Arms = new() { Out = 22, Forward = 50, Elbow = 25, Curl = .35f, Palm = 60, Planted = 1, Hand = new(-.02f, .53f, .2f), ShoulderUp = 10 },
    };

    /// <summary>
    /// It leans 44 degrees in all (22, 16 and 6), and the high HeadSteady works against that for
    /// the face. The other crouching poses inherit from it.
    /// </summary>
    public static readonly Pose Crouched = Pose.Standing with
    {
        Hips = new(0, -.36f, -.08f), HipsTurn = new(22, 0, 0), Waist = new(16, 0, 0), Chest = new(6, 0, 0), HeadSteady = .85f, Head = new(4, 0, 0),
        Legs = new() { FootOut = 14, Foot = new(.04f, 0, 0), Knee = 8 },
        Arms = new() { Out = 14, Forward = 28, Elbow = 62, Palm = 30, Curl = .4f, Limp = .5f },
    };

    /// <summary>
    /// It keeps the lean and head of Crouched, but sinks .06 deeper and sets the feet .36 m apart,
    /// with the right heel up. Both legs are new, so the left one doesn't keep the Knee of 8.
    /// </summary>
    public static readonly Pose CrouchedStill = Crouched with
    {
        Hips = new(.01f, -.42f, -.06f), LeftLeg = new() { FootOut = 8, Foot = new(.04f, 0, .2f) },
        RightLeg = new() { FootOut = 16, Foot = new(.05f, 0, -.16f), Heel = 42, Knee = 12 },
        LeftArm = new() { Out = 18, Forward = 36, Elbow = 62, Palm = 40, Curl = .35f, Limp = .6f },
        RightArm = new() { Out = 16, Forward = 12, Elbow = 48, Palm = 30, Curl = .4f, Limp = .6f },
    };

    /// <summary>Upright, with room for a gun above the knees.</summary>
    public static readonly Pose CrouchedArmed = Crouched with { Hips = new(0, -.34f, -.02f), HipsTurn = new(5, 0, 0), Waist = new(3, 0, 0), Chest = default };
    /// <summary>
    /// Built on CrouchedStill for its legs and arms, not on CrouchedArmed, so the upright trunk is
    /// set again here: 6 degrees instead of 44. Change both when that trunk changes.
    /// </summary>
    public static readonly Pose CrouchedArmedStill =
        CrouchedStill with { Hips = new(.01f, -.4f, -.02f), HipsTurn = new(4, 0, 0), Waist = new(2, 0, 0), Chest = default };

    /// <summary>
    /// Both sides are alike because a gait adds the stride and the arm swing to it. The feet are
    /// set .11 back, under a trunk that leans 19 degrees.
    /// </summary>
    public static readonly Pose Running = Pose.Standing with
    {
        Hips = new(0, -.085f, 0), HipsTurn = new(9, 0, 0), Waist = new(7, 0, 0), Chest = new(3, 0, 0), HeadSteady = .85f,
        Legs = new() { FootOut = 4, Foot = new(-.03f, 0, -.11f) },
        Arms = new() { Out = 12, Forward = -14, Elbow = 78, Palm = 5, Curl = .6f, Twist = 18 },
    };

    /// <summary>
    /// Free = 1 lets the angles place the legs instead of a spot on the ground; whoever replaces a
    /// leg with new() must set it again, as LeapsOffWall does. The right arm goes forward with the
    /// left knee, as in a stride.
    /// </summary>
    public static readonly Pose Rising = Pose.Standing with
    {
        Hips = new(0, .02f, 0), HipsTurn = new(8, 0, 0), Waist = new(4, 0, 0), HeadSteady = .6f, Head = new(-6, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 62, Bend = 78, Spread = 4, Point = 20 },
        RightLeg = new() { Free = 1, Raise = -14, Bend = 26, Spread = 4, Point = 42 },
        LeftArm = new() { Out = 34, Forward = 10, Elbow = 46, Curl = .3f, Spread = 8 },
        RightArm = new() { Out = 24, Forward = 72, Elbow = 40, Curl = .3f, Spread = 8 },
    };

    /// <summary>
    /// The arms are out at about shoulder height, 92 and 108 degrees, and the head bends 10 further
    /// than the trunk, towards the ground.
    /// </summary>
    public static readonly Pose Falls = Pose.Standing with
    {
        HipsTurn = new(16, 0, 0), Waist = new(8, 0, 0), Chest = new(4, 0, 0), HeadSteady = .4f, Head = new(10, 0, 0), Jaw = 10,
        LeftLeg = new() { Free = 1, Raise = 44, Bend = 56, Spread = 12, Point = 10 },
        RightLeg = new() { Free = 1, Raise = 18, Bend = 40, Spread = 14, Point = 16 },
        LeftArm = new() { Out = 92, Forward = 8, Elbow = 32, Curl = .05f, Spread = 12 },
        RightArm = new() { Out = 108, Forward = 20, Elbow = 24, Curl = .05f, Spread = 12 },
    };

    /// <summary>
    /// Neither leg is Free, so the feet stand on the ground and the knees must bend as the hips
    /// drop by .4. The trunk folds 66 degrees over them.
    /// </summary>
    public static readonly Pose Caught = Pose.Standing with
    {
        Hips = new(0, -.4f, -.1f), HipsTurn = new(36, 0, 0), Waist = new(22, 0, 0), Chest = new(8, 0, 0), HeadSteady = .4f, Head = new(12, 0, 0),
        LeftLeg = new() { FootOut = 10, Foot = new(.05f, 0, .08f), Knee = 8 },
        RightLeg = new() { FootOut = 14, Foot = new(.05f, 0, -.07f), Heel = 16, Knee = 10 },
        LeftArm = new() { Out = 34, Forward = 10, Elbow = 36, Limp = .5f, Spread = 10 },
        RightArm = new() { Out = 26, Forward = 30, Elbow = 34, Limp = .5f, Spread = 10 },
    };

    /// <summary>
    /// It begins with an empty pose, so nothing of Standing comes along. HipsTurn of -90 lays him
    /// backwards, and the hips go down .87 to reach the floor; the legs are Free because the feet
    /// no longer carry him.
    /// </summary>
    public static readonly Pose OnBack = new()
    {
        Hips = new(0, -.87f, 0), HipsTurn = new(-90, 0, 0), Waist = new(6, 0, 3), Chest = new(-2, 0, 3), Neck = new(8, 6, 0), Head = new(4, 20, 0),
        LeftLeg = new() { Free = 1, Spread = 9, Raise = 2, Bend = 6, Point = 35, FootOut = 25 },
        RightLeg = new() { Free = 1, Spread = 13, Raise = 20, Bend = 36, Point = 30, FootOut = 12, Knee = 22 },
        LeftArm = new() { Out = 58, Forward = -5, Twist = -85, Elbow = 38, Palm = -30, Curl = .4f },
        RightArm = new() { Out = 26, Forward = 2, Twist = 62, Elbow = 82, Curl = .35f },
    };

    /// <summary>
    /// The hips are as low as in OnBack, but turned by +90. Neck and head turn 20 and 42, together
    /// 62 degrees, which brings the face aside instead of into the floor.
    /// </summary>
    public static readonly Pose OnBelly = new()
    {
        Hips = new(0, -.87f, 0), HipsTurn = new(90, 0, 0), Waist = new(-6, 0, 2), Chest = new(-4, 0, 0), Neck = new(-8, 20, 0), Head = new(0, 42, 0),
        LeftLeg = new() { Free = 1, Spread = 8, Raise = 0, Bend = 4, Point = 58, FootOut = 12 },
        RightLeg = new() { Free = 1, Spread = 34, Raise = -4, Bend = 52, Point = 50, Knee = 78 },
        LeftArm = new() { Out = 112, Forward = -8, Elbow = 70, Twist = -78, Palm = 60, Curl = .3f },
        RightArm = new() { Out = 26, Forward = -9, Elbow = 12, Palm = 80, Curl = .4f },
    };
}
