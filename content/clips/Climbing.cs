/*
 * Makes the clips for holding on to a ladder or a rope, and for getting over the top of a ladder
 * and back. Each pose is written with the right hand highest, and its mirror image serves for the
 * left. They build on one another: OnLine starts from OnRungs and OnLineByHands from OnLine, so a
 * change to the arms of OnRungs reaches the ropes too. Clinging turns a pose into a loop, while
 * OverTheTop and FromTheTop read one table of poses in opposite directions. The order of the
 * fields matters, as each is initialised from those above it.
 */
namespace HollowHunt;

// on ladders and ropes hands and feet are placed by where there is hold, so these are about the body between them
public static partial class Clips
{
    /// <summary>
    /// The right arm reaches highest (146 against 104) while the left leg is the one drawn up (62
    /// against 26), so opposite limbs climb together. LeaningOut takes its right arm and leg from
    /// here, and overTheTop its first pose.
    /// </summary>
    static readonly Pose OnRungs = Pose.Standing with
    {
        Hips = new(.025f, -.09f, -.05f), HipsTurn = new(7, 5, 4), Waist = new(-1, -4, -3), Chest = new(-3, -4, -3), Head = new(-12, 0, 0),
        HeadSteady = .4f, LeftLeg = new() { Free = 1, Raise = 62, Bend = 80, Spread = 12, Knee = 16 },
        RightLeg = new() { Free = 1, Raise = 26, Bend = 34, Spread = 8, Knee = 10 },
        LeftArm = new() { Out = 12, Forward = 104, Elbow = 60, Curl = .9f },
        RightArm = new() { Out = 12, Forward = 146, Elbow = 28, Curl = .9f, ShoulderUp = 14 },
    };

    /// <summary>
    /// The second key lies halfway through the 2.6 s, so going there and coming back take equally
    /// long. It adds 1.5 to the chest and lets the hips sink by .006, whatever the pose.
    /// </summary>
    static Clip Clinging(string name, Pose pose) => new Movement(name, 2.6f, Loops: true)
    {
        Keys = [new(0, pose), new(1.3f, pose with { Chest = pose.Chest + new Vector3(1.5f, 0, 0), Hips = pose.Hips - new Vector3(0, .006f, 0) })]
    };

    /// <summary>With the right hand highest, and with the left one.</summary>
    public static readonly Clip RightHandUp = Clinging("Right Hand Up", OnRungs), LeftHandUp = Clinging("Left Hand Up", OnRungs.Mirrored);

    /// <summary>On the right hand and foot, with his back to the ladder's side.</summary>
    public static readonly Clip LeaningOut = Clinging("Leaning Out", Pose.Standing with
    {
        Hips = new(.04f, -.05f, 0), HipsTurn = new(4, -10, -7), Waist = new(0, -8, 4), Chest = new(-2, -8, 4), Head = new(4, -14, 2), HeadSteady = .3f,
        LeftLeg = new() { Free = 1, Raise = 10, Bend = 26, Spread = 12, Point = 30 }, RightLeg = OnRungs.RightLeg,
        LeftArm = new() { Out = 20, Forward = 6, Elbow = 24, Palm = 20, Curl = .35f }, RightArm = OnRungs.RightArm,
    });

    /// <summary>
    /// Both legs come from the left leg of OnRungs, so both knees are drawn up almost alike, at 58
    /// and 52, instead of one high and one low. The arms are still those of the ladder.
    /// </summary>
    static readonly Pose OnLine = OnRungs with
    {
        Hips = new(.015f, -.04f, -.02f), HipsTurn = new(-4, 6, 3), Waist = new(4, -4, -2), Chest = new(4, -5, -3), Head = new(-10, 0, 0),
        LeftLeg = OnRungs.LeftLeg with { Raise = 58, Bend = 86, Spread = 10 }, RightLeg = OnRungs.LeftLeg with { Raise = 52, Bend = 80, Spread = 10 },
    };

    /// <summary>
    /// Only the hips and legs differ from OnLine: the legs hang at 22 and 6 with the toes pointed,
    /// and the arms carry him.
    /// </summary>
    static readonly Pose OnLineByHands = OnLine with
    {
        HipsTurn = new(10, 6, 4), LeftLeg = new() { Free = 1, Raise = 22, Bend = 34, Spread = 5, Point = 38 },
        RightLeg = new() { Free = 1, Raise = 6, Bend = 16, Spread = 4, Point = 44 },
    };

    /// <summary>
    /// Mirrored turns the pose only, so the name has to be given to each side by hand.
    /// </summary>
    public static readonly Clip RightHandUpRope = Clinging("Right Hand Up Rope", OnLine), LeftHandUpRope = Clinging("Left Hand Up Rope", OnLine.Mirrored),
        RopeByRightHand = Clinging("Rope By Right Hand", OnLineByHands), RopeByLeftHand = Clinging("Rope By Left Hand", OnLineByHands.Mirrored);

    /// <summary>From the rungs, pushing off the rails, onto one foot and then onto both.</summary>
    static readonly (float Time, Pose Pose)[] overTheTop =
    [
        (0, OnRungs),
        (.3f, Pose.Standing with
        {
            Hips = new(.04f, -.1f, .02f), HipsTurn = new(26, 0, 6), Waist = new(10, 0, 0), Chest = new(8, 0, 0), Head = new(-22, 0, 0),
            RightLeg = new() { Foot = new(.03f, .36f, .5f), FootOut = 8, Knee = 10 },
            LeftLeg = new() { Free = 1, Raise = 4, Bend = 26, Spread = 5, Point = 20 },
            Arms = new() { Out = 30, Forward = 34, Elbow = 56, Palm = 50, Curl = .7f, ShoulderUp = 12 },
        }),
        (.55f, Pose.Standing with
        {
            Hips = new(.05f, -.17f, .1f), HipsTurn = new(30, 4, 3), Waist = new(10, 0, 0), Head = new(-16, 0, 0),
            RightLeg = new() { Foot = new(.02f, .1f, .3f), FootOut = 8, Knee = 6 }, LeftLeg = new() { Free = 1, Raise = 34, Bend = 84, Spread = 6, Point = 30 },
            Arms = new() { Out = 24, Forward = -6, Elbow = 44, Palm = 40, Curl = .4f },
        }),
        (.85f, Pose.Standing with { Hips = new(0, -.03f, 0), HipsTurn = new(6, 0, 0) }),
    ];

    /// <summary>
    /// The length has to match the last time in the table, .85. FromTheTop counts the same times
    /// back from 1.2, so .85 becomes .35 and 0 becomes 1.2, which leaves the first .35 s for
    /// turning round.
    /// </summary>
    public static readonly Clip OverTheTop =
        new Movement("Over The Top", .85f) { Loose = .3f, Keys = [.. overTheTop.Select(key => new Key(key.Time, key.Pose))] };

    /// <summary>Turns his back to the depth first.</summary>
    public static readonly Clip FromTheTop = new Movement("From The Top", 1.2f)
    {
        Loose = .3f,
        Keys = [new(0, Pose.Standing with { Hips = new(0, -.05f, 0), HipsTurn = new(10, 0, 0) }),
            .. overTheTop.Reverse().Select(key => new Key(1.2f - key.Time, key.Pose))],
    };
}
