/*
 * Builds the looping poses of a flying dive and of lying where it ended, and the clips that get
 * the body up again. Dives blends twice: OnGround picks air or ground, and inside each the two
 * action values pick among four directions. The air and ground sets come from the same poses, so a
 * change to one pose mostly shows in both. Fields here are initialised from top to bottom, so a
 * pose must stand above the poses and clips that read it.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// thrown through the air and onto the ground, with a gun that looks wherever the player does
public static partial class Clips
{
    /// <summary>
    /// The root of the other dive poses: prone, flungAside and flungBack take from it whatever they
    /// don't name, such as Free = 1 on both legs. A change here reaches them too.
    /// </summary>
    static readonly Pose flung = Pose.Standing with
    {
        Hips = new(0, -.2f, 0), HipsTurn = new(74, 0, 0), Waist = new(-10, 0, 0), Chest = new(-10, 0, 0), Neck = new(-18, 0, 0), Head = new(-14, 0, 0),
        Arms = new() { Out = 12, Forward = 150, Elbow = 16, Curl = .6f },
        LeftLeg = new() { Free = 1, Raise = -4, Bend = 26, Spread = 8, Point = 46 },
        RightLeg = new() { Free = 1, Raise = -8, Bend = 8, Spread = 6, Point = 52 },
    };

    /// <summary>On his elbows, with his eyes above his arms.</summary>
    static readonly Pose prone = flung with
    {
        Hips = new(0, -.86f, 0), HipsTurn = new(88, 0, 0), Waist = new(-24, 0, 0), Chest = new(-20, 0, 0), Neck = new(-8, 0, 0),
        RightArm = new() { Out = 12, Forward = 112, Elbow = 40, Curl = .6f }, LeftArm = new() { Out = 34, Forward = 58, Elbow = 84, Curl = .3f },
    };

    /// <summary>On his left side, looking to the right.</summary>
    static readonly Pose flungAside = flung with
    {
        HipsTurn = new(0, 90, 80), Waist = new(4, 0, -8), Chest = new(0, 0, -10), Neck = new(0, 0, -8), Head = new(0, 0, -8),
        Arms = new() { Out = 20, Forward = 88, Elbow = 10, Curl = .6f }, LeftLeg = flung.LeftLeg with { Raise = 10, Bend = 34, Spread = 2 },
        RightLeg = flung.RightLeg with { Raise = 34, Bend = 50, Spread = 14 },
    };

    /// <summary>On his back, looking past his feet.</summary>
    static readonly Pose flungBack = flung with
    {
        HipsTurn = new(-78, 180, 0), Waist = new(16, 0, 0), Chest = new(14, 0, 0), Neck = new(16, 0, 0), Head = new(12, 0, 0),
        Arms = new() { Out = 12, Forward = 88, Elbow = 12, Curl = .6f }, LeftLeg = flung.LeftLeg with { Raise = 26, Bend = 44 },
        RightLeg = flung.RightLeg with { Raise = 8, Bend = 16 },
    };

    /// <summary>
    /// In the air, the second key at .8, half of the 1.6 length, swaps the legs and lifts the hips
    /// by .03, from -.2 to -.17, so the loop has something to swing between. On the ground one key
    /// holds still and only Life moves him. There flung is exchanged for prone, while other poses
    /// are lowered to -.86 and their X turn grows by 1.17: flungBack goes from -78 to about -91,
    /// and flungAside stays at 0.
    /// </summary>
    static Clip Flung(string name, Pose pose, bool lies) => new Movement(lies ? name + " On Ground" : name, 1.6f, Loops: true)
    {
        Loose = .6f, Life = new() { Depth = lies ? 1 : 0 },
        Keys = lies ? [new(0, pose == flung ? prone : pose with { Hips = new(0, -.86f, 0), HipsTurn = pose.HipsTurn with { X = pose.HipsTurn.X * 1.17f } })]
            : [new(0, pose), new(.8f, pose with { LeftLeg = pose.RightLeg, RightLeg = pose.LeftLeg, Hips = pose.Hips + new Vector3(0, .03f, 0) })],
    };

    /// <summary>
    /// The first number of each entry belongs to "Horizontal Action", the second to "Vertical
    /// Action". Left is the mirrored right, so flungAside has to be tuned only once.
    /// </summary>
    static Motion Flung(bool lies) => new Blend("Horizontal Action", "Vertical Action")
    {
        { 0, 1, Flung("Dives", flung, lies) }, { 0, -1, Flung("Dives Backwards", flungBack, lies) },
        { 1, 0, Flung("Dives Looking Right", flungAside, lies) }, { -1, 0, Flung("Dives Looking Left", flungAside.Mirrored, lies) },
    };

    /// <summary>By where he looks, as seen from where he flies; and then on the ground.</summary>
    public static readonly Motion Dives = new Blend("OnGround") { { 0, Flung(lies: false) }, { 1, Flung(lies: true) } };

    /// <summary>In one swing onto a knee and up.</summary>
    public static readonly Clip UpFromDive = Rises("Up From Dive", prone), UpFromBack = Rises("Up From Back", OnBack);

    /// <summary>
    /// The sign of the lying pose's X turn tells belly from back. Prone has 88, so the hips go
    /// through 70 and 58 and the left hand is planted .4 ahead; at zero or below they go through
    /// -44 and -14, with the hand .3 behind. The Y turn is kept for the first step and gone by .26,
    /// so a body that lies turned about swings round in between.
    /// </summary>
    static Clip Rises(string name, Pose lying) => new Movement(name, .9f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, lying),
            // the knee comes forward before its foot is set down
            new(.13f, lying with
            {
                Hips = new(0, -.74f, -.03f), HipsTurn = new(lying.HipsTurn.X > 0 ? 70 : -44, lying.HipsTurn.Y, 0),
                LeftLeg = new() { Free = 1, Raise = 70, Bend = 96, Spread = 10 }
            }),
            new(.26f, Crouched with
            {
                Hips = new(0, -.62f, -.06f), HipsTurn = new(lying.HipsTurn.X > 0 ? 58 : -14, 0, 0),
                LeftArm = new() { Out = 30, Forward = 30, Elbow = 10, Planted = 1, Hand = new(.1f, 0, lying.HipsTurn.X > 0 ? .4f : -.3f) },
                LeftLeg = new() { Free = 1, Raise = 88, Bend = 112, Spread = 8 }, RightLeg = new() { Foot = new(.05f, 0, -.3f), Heel = 54, Knee = 10 },
            }),
            new(.55f, Crouched with { LeftLeg = new() { Foot = new(.04f, 0, .16f) }, RightLeg = new() { Foot = new(.04f, 0, -.14f), Heel = 20 } }),
            new(.9f, Pose.Standing with { Hips = new(0, -.03f, 0), HipsTurn = new(4, 0, 0) }),
        ],
    };
}
