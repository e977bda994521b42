/*
 * Builds three blends of looping clips, for riding a rail, sliding on the seat and sliding on the
 * soles, and one clip that rises from the seat. Each blend reads the same two parameters and has
 * five clips, one at the centre and one at 1 and -1 on either axis. A base pose goes through
 * Tipped for the two sides, while fast and slow have poses of their own, and Rides turns each into
 * a clip. The soles reuse the rail poses, so changing those changes both. Poses must stand above
 * the fields that read them, as static fields are set in written order.
 */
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

    /// <summary>
    /// The legs are left out on purpose of the list, so they come from OnRail: the feet keep their
    /// places and angles while the hips sink from -.2 to -.36, and do not slide as the blend moves
    /// between the two poses. Chest is taken over in the same way. The arms are made with new(),
    /// not "with", so nothing of OnRail's arms remains, and the Spread of 6 is gone unless it is
    /// written again.
    /// </summary>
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

    /// <summary>
    /// Leans a pose by aside, positive for the right side of the blend and negative for the left.
    /// Waist and chest take back .5 and .4 of the hips' tilt, so the upper body stays nearly
    /// upright: with 17 the hips turn by -17, the waist by 8.5 and the chest by 6.8. The hips also
    /// shift by .102 and sink by .04, and that sinking is the same for either sign. On OnRail the
    /// left arm goes from 62 to 79 and the right from 70 to 53. Legs are untouched, so the feet
    /// stay where the pose has them.
    /// </summary>
    static Pose Tipped(Pose pose, float aside) => pose with
    {
        HipsTurn = pose.HipsTurn - new Vector3(0, 0, aside), Hips = pose.Hips + new Vector3(aside * .006f, -.04f, 0),
        Waist = pose.Waist + new Vector3(0, 0, aside * .5f), Chest = pose.Chest + new Vector3(0, 0, aside * .4f),
        LeftArm = pose.LeftArm with { Out = pose.LeftArm.Out + aside }, RightArm = pose.RightArm with { Out = pose.RightArm.Out - aside },
    };

    /// <summary>
    /// Makes a short, restless loop out of one still pose. Each change is added to the pose given,
    /// so the same shaking fits standing and sitting alike: with OnRail the hips go from -.2 to
    /// -.22 at .3 and to -.192 at .62, and the left arm from 62 to 69 and back. The rest up to .9
    /// leads back to the first key. Length and key times are the same for each clip made here, so
    /// clips mixed in a blend dip and rise together; a clip with other times would work against its
    /// neighbours.
    /// </summary>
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

    /// <summary>Sitting, with the feet ahead.</summary>
    static readonly Pose OnSeat = Pose.Standing with
    {
        Hips = new(0, -.79f, -.1f), HipsTurn = new(-34, 0, 0), Waist = new(14, 0, 0), Chest = new(8, 0, 0), Neck = new(10, 0, 0), Head = new(6, 0, 0),
        LeftLeg = new() { Free = 1, Raise = 60, Bend = 16, Spread = 5, Point = 6 }, RightLeg = new() { Free = 1, Raise = 64, Bend = 26, Spread = 6, Point = 2 },
        LeftArm = new() { Out = 52, Forward = 22, Elbow = 40, Palm = 40, Curl = .15f, Spread = 8 },
        RightArm = new() { Out = 56, Forward = 16, Elbow = 44, Palm = 40, Curl = .15f, Spread = 8 },
    };

    /// <summary>Lies back, with his arms at his sides.</summary>
    static readonly Pose FastOnSeat = OnSeat with
    {
        Hips = new(0, -.82f, -.14f), HipsTurn = new(-66, 0, 0), Waist = new(10, 0, 0), Chest = new(8, 0, 0), Neck = new(20, 0, 0), Head = new(16, 0, 0),
        Legs = new() { Free = 1, Raise = 26, Bend = 6, Spread = 2, Point = 30 }, Arms = new() { Out = 14, Forward = -14, Elbow = 10, Palm = 60, Curl = .2f },
    };

    /// <summary>Upright, heels in the ground and hands beside him.</summary>
    static readonly Pose SlowOnSeat = OnSeat with
    {
        HipsTurn = new(-14, 0, 0), Waist = new(16, 0, 0), Legs = new() { Free = 1, Raise = 84, Bend = 66, Spread = 10, Point = -12 },
        Arms = new() { Out = 28, Forward = -40, Elbow = 12, Palm = 70, Curl = .05f, Spread = 12 },
    };

    /// <summary>Down a slope on his seat: leaning to a side, lying back to be fast, sitting up to brake.</summary>
    public static readonly Motion OnHisSeat = new Blend("Horizontal Action", "Vertical Action")
    {
        { 0, 0, Rides("On Seat", OnSeat) }, { 1, 0, Rides("On Seat Right", Tipped(OnSeat, 16)) }, { -1, 0, Rides("On Seat Left", Tipped(OnSeat, -16)) },
        { 0, 1, Rides("Fast On Seat", FastOnSeat) }, { 0, -1, Rides("Slow On Seat", SlowOnSeat) },
    };

    /// <summary>Over his heels and up, where a chute has carried him.</summary>
    public static readonly Clip UpFromSeat = new Movement("Up From Seat", .7f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, SlowOnSeat),
            new(.26f, Poses.Crouched with
            {
                Hips = new(0, -.58f, -.1f), HipsTurn = new(24, 0, 0), Arms = new() { Out = 24, Forward = 44, Elbow = 24, Curl = .2f },
                LeftLeg = new() { FootOut = 8, Foot = new(.03f, 0, .14f) }, RightLeg = new() { FootOut = 8, Foot = new(.03f, 0, .02f), Heel = 14 },
            }),
            new(.7f, Pose.Standing with { Hips = new(0, -.02f, 0), HipsTurn = new(3, 0, 0) }),
        ],
    };

    /// <summary>Down a slope on his soles.</summary>
    public static readonly Motion OnHisSoles = new Blend("Horizontal Action", "Vertical Action")
    {
        { 0, 0, Rides("On Soles", OnRail) }, { 1, 0, Rides("On Soles Right", Tipped(OnRail, 20)) }, { -1, 0, Rides("On Soles Left", Tipped(OnRail, -20)) },
        { 0, 1, Rides("Low On Soles", LowOnRail) }, { 0, -1, Rides("Brakes On Soles", BrakesOnRail) },
    };
}
