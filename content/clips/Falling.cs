/*
 * Builds the clips for leaving the ground, dropping, landing, being struck and dying, each as a
 * list of poses at rising times. A value that a key doesn't name comes from the pose before its
 * "with", not from the key before: HitFront opens the jaw to 16 at .08, and at .28 it is back to
 * what Wary has. JumpRise and Fall loop, and the others have their last key at their full length.
 * The hits start and end on Wary, so they join up with other clips that do, while DieForward ends
 * on OnBelly with two equal keys, which keep the body still from 1.75 to 2.1.
 */
using static HollowHunt.Poses;

namespace HollowHunt;

// in the air, hurt and dying
public static partial class Clips
{
    /// <summary>
    /// The last key of a looping clip stands before its end, and the time left over is the way back
    /// to the first key. Here .4 is half of .8, so the left leg takes as long to come up as to go
    /// back, and the waist bends to 6 and returns with it; the right leg keeps the values of
    /// Rising. Fall does the same with three keys, at 0, .3 and .6 of .9, so its three stretches
    /// are equally long. If the length is changed, the key times must be scaled with it, or one
    /// stretch runs faster than the others.
    /// </summary>
    public static readonly Clip JumpRise = new Movement("Jump Rise", .8f, Loops: true)
    {
        Life = new() { Depth = 0 },
        Keys = [new(0, Rising), new(.4f, Rising with { LeftLeg = Rising.LeftLeg with { Raise = 68, Bend = 84 }, Waist = new(6, 0, 0) })],
    };

    /// <summary>Arms and legs search for something to hold.</summary>
    public static readonly Clip Fall = new Movement("Fall", .9f, Loops: true)
    {
        Life = new() { Depth = 0, Shiver = 1 },
        Keys =
        [
            new(0, Falls),
            new(.3f, Falls with
            {
                HipsTurn = new(12, 0, 5), Waist = new(6, 5, -4),
                LeftLeg = Falls.LeftLeg with { Raise = 20, Bend = 60 }, RightLeg = Falls.RightLeg with { Raise = 50, Bend = 48 },
                LeftArm = Falls.LeftArm with { Out = 118, Forward = 34 }, RightArm = Falls.RightArm with { Out = 84, Forward = -12, Elbow = 40 },
            }),
            new(.6f, Falls with
            {
                HipsTurn = new(18, 0, -5), Waist = new(8, -6, 4),
                LeftLeg = Falls.LeftLeg with { Raise = 56, Bend = 70 }, RightLeg = Falls.RightLeg with { Raise = 8, Bend = 52 },
                LeftArm = Falls.LeftArm with { Out = 80, Forward = -14, Elbow = 44 }, RightArm = Falls.RightArm with { Out = 122, Forward = 30 },
            }),
        ],
    };

    /// <summary>
    /// The first key is the moment of touching down, with the hips only .1 low and the arms still
    /// out from the fall. Caught follows at .14, the hips are at -.42 at .24, and the remaining .38
    /// goes into standing up, so the drop is quick and the rise slow. LandHard goes down to -.58 by
    /// .12 and stays there until .5. Its two low keys repeat the same feet and the same planted
    /// hand at (.02, 0, .3), while the hips rise by .02; move the hand or a foot in just one of
    /// them and it slides over the ground.
    /// </summary>
    public static readonly Clip Land = new Movement("Land", .62f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Caught with
            {
                Hips = new(0, -.1f, 0), HipsTurn = new(12, 0, 0), Waist = new(6, 0, 0), Arms = new() { Out = 62, Forward = 12, Elbow = 30, Spread = 10 }
            }),
            new(.14f, Caught),
            new(.24f, Caught with { Hips = new(0, -.42f, -.11f), Waist = new(26, 0, 0) }),
            new(.62f, Pose.Standing with { Hips = new(0, -.03f, 0), Waist = new(3, 0, 0) }),
        ],
    };

    /// <summary>After a deep fall: down to one hand.</summary>
    public static readonly Clip LandHard = new Movement("Land Hard", 1.5f)
    {
        Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Caught with { Hips = new(0, -.12f, 0), HipsTurn = new(12, 0, 0), Arms = new() { Out = 80, Forward = 12, Elbow = 30 } }),
            new(.12f, Caught with
            {
                Hips = new(0, -.58f, -.1f), HipsTurn = new(50, 0, 0), Waist = new(34, 0, 4), Head = new(22, 0, 0),
                LeftLeg = Caught.LeftLeg with { Foot = new(.06f, 0, .16f) }, RightLeg = new() { FootOut = 10, Foot = new(.06f, 0, -.24f), Heel = 52 },
                RightArm = new() { Out = 10, Forward = 80, Elbow = 12, Planted = 1, Hand = new(.02f, 0, .3f) },
            }),
            new(.5f, Caught with
            {
                Hips = new(0, -.56f, -.1f), HipsTurn = new(48, 0, 0), Waist = new(30, 0, 4), Head = new(26, 0, 0),
                LeftLeg = Caught.LeftLeg with { Foot = new(.06f, 0, .16f) }, RightLeg = new() { FootOut = 10, Foot = new(.06f, 0, -.24f), Heel = 52 },
                RightArm = new() { Out = 10, Forward = 80, Elbow = 12, Planted = 1, Hand = new(.02f, 0, .3f) },
            }),
            new(1, Caught with { LeftLeg = Caught.LeftLeg with { Foot = new(.05f, 0, .12f) }, RightLeg = Caught.RightLeg with { Foot = new(.05f, 0, -.12f) } }),
            new(1.5f, Wary),
        ],
    };

    /// <summary>A blow from the front.</summary>
    public static readonly Clip HitFront = new Movement("Hit Front", .7f)
    {
        Loose = 1.5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.08f, Wary with
            {
                Hips = new(.02f, -.07f, -.1f), HipsTurn = new(-14, -16, 4), Waist = new(-8, 12, 6), Chest = new(12, 16, 5), Neck = new(14, 10, 0),
                Head = new(20, 18, 10), HeadSteady = 0, Jaw = 16,
                LeftArm = new() { Out = 38, Forward = 52, Elbow = 70, Spread = 10, ShoulderForward = 14 },
                RightArm = new() { Out = 44, Forward = 20, Elbow = 40, Spread = 10 },
            }),
            new(.28f, Wary with { Hips = new(.01f, -.13f, -.08f), HipsTurn = new(14, -14, 0), Waist = new(24, 0, 0), Head = new(10, 6, 0), HeadSteady = .2f }),
            new(.7f, Wary),
        ],
    };

    /// <summary>A blow from behind.</summary>
    public static readonly Clip HitBack = new Movement("Hit Back", .75f)
    {
        Loose = 1.5f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.09f, Wary with
            {
                Hips = new(0, -.05f, .13f), HipsTurn = new(4, -14, 0), Waist = new(-22, 6, 0), Chest = new(-16, 4, 0), Neck = new(-12, 0, 0),
                Head = new(-22, 0, 6), HeadSteady = 0, Jaw = 20,
                Arms = new() { Out = 52, Forward = -30, Elbow = 50, Spread = 12 },
            }),
            new(.32f, Wary with { Hips = new(0, -.16f, .08f), HipsTurn = new(24, -14, 0), Waist = new(22, 4, 0), Head = new(6, 0, 0), HeadSteady = .3f }),
            new(.75f, Wary),
        ],
    };

    /// <summary>The knees give way, and the face follows.</summary>
    public static readonly Clip DieForward = new Movement("Die Forward", 2.1f)
    {
        Loose = 1.4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.3f, Wary with
            {
                Hips = new(0, -.12f, .02f), Waist = new(18, 0, 5), Chest = new(16, 0, 4), Neck = new(18, 0, 0), Head = new(22, 0, 12), HeadSteady = 0,
                Arms = Loose with { Limp = 1, Elbow = 30 }
            }),
            new(.62f, Wary with
            {
                Hips = new(0, -.49f, .06f), HipsTurn = new(-4, -4, 0), Waist = new(8, 0, 4), Chest = new(12, 0, 6), Neck = new(20, 0, 0),
                Head = new(28, 0, 10), HeadSteady = 0,
                LeftLeg = new() { Free = 1, Raise = 6, Bend = 92, Spread = 8, Point = 52 },
                RightLeg = new() { Free = 1, Raise = 2, Bend = 90, Spread = 12, Point = 52 },
                Arms = Loose with { Limp = 1, Elbow = 12, Out = 12 },
            }),
            new(.95f, Wary with
            {
                Hips = new(0, -.5f, .1f), HipsTurn = new(8, 0, 0), Waist = new(16, 0, -4), Chest = new(10, 0, -4), Neck = new(20, 0, 0),
                Head = new(26, 0, -8), HeadSteady = 0,
                LeftLeg = new() { Free = 1, Raise = 10, Bend = 88, Spread = 8, Point = 52 },
                RightLeg = new() { Free = 1, Raise = 8, Bend = 88, Spread = 12, Point = 52 },
                Arms = Loose with { Limp = 1, Elbow = 8, Out = 10 },
            }),
            new(1.32f, OnBelly with
            {
                Hips = new(0, -.84f, .42f), HipsTurn = new(84, 0, 0), Neck = new(-16, 6, 0), Head = new(-12, 20, 0),
                LeftLeg = new() { Free = 1, Raise = 8, Bend = 46, Spread = 8, Point = 50 },
                RightLeg = new() { Free = 1, Raise = 8, Bend = 52, Spread = 18, Point = 50, Knee = 20 },
                LeftArm = OnBelly.LeftArm with { Out = 60, Elbow = 50 },
            }),
            new(1.46f, OnBelly with { Hips = new(0, -.855f, .44f), Neck = new(-2, 12, 0), Head = new(4, 30, 0), LeftLeg = OnBelly.LeftLeg with { Bend = 20 } }),
            new(1.75f, OnBelly with { Hips = new(0, -.87f, .44f) }),
            new(2.1f, OnBelly with { Hips = new(0, -.87f, .44f) }),
        ],
    };
}
