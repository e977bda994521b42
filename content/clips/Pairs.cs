/*
 * Two-person movements are put together here from two clips, with times, sounds and contact points
 * to match. Each entry lets both clips begin at once and counts every time in seconds from that
 * moment, so whoever retimes a clip must move its touches, sounds and outcome too. The touch
 * points above the entries are offsets from a joint of the other person, shared between entries.
 * Static fields are filled from top to bottom, so points come first, then the pairs that use them,
 * and the list of all pairs last.
 */
namespace HollowHunt;

/// <summary>All that two do together.</summary>
public static class Pairs
{
    // along a forearm from the elbow, and behind a head
    static readonly Vector3 onForearm = new(.08f, -.08f, .03f), nearWrist = new(.14f, -.14f, .03f), napeRight = new(.09f, .03f, -.1f),
        napeLeft = new(-.09f, .03f, -.1f);

    /// <summary>Of a right hand that another one holds.</summary>
    static readonly Vector3 inPalm = new(.07f, -.1f, .02f);
    /// <summary>
    /// One array serves both sides of Embrace, so a change moves the arms of both. Negative Z lies
    /// behind the joint: the hands meet on the other one's back, the right higher than the left.
    /// </summary>
    static readonly HandOn[] around = [new(.82f, 2.15f, LimbGoal.RightHand, Bone.UpperChest, new(-.07f, .04f, -.13f)),
        new(.82f, 2.15f, LimbGoal.LeftHand, Bone.Spine, new(.08f, .1f, -.14f))];
    /// <summary>
    /// Embrace plays it at 1.2 and 1.52, while the hands hold from .82 to 2.15; HelpUp at 1.6, just
    /// after the left hand arrives at 1.5.
    /// </summary>
    static readonly Sound patted = Blows.Soft("pat", 210, .25f);

    /// <summary>
    /// Face to face, a right hand meets the other's left side, hence napeLeft for the right hand in
    /// KneeToHead. There the knee sounds at .5, the hands let go at .56, and the outcome throws him
    /// at .8, when nothing holds him any more. TakeDown kills by its flag, as its amount is 0.
    /// </summary>
    public static readonly Pair
        TakeDown = new("Take Down", Clips.TakeDown, Clips.BeTakenDown, .37f)
        {
            FromBehind = true, Room = -1.4f, Does = new(2.42f, 0) { Kills = true },
            Heard = [(.12f, Gestures.Thrust), (.34f, Gestures.Grip), (.8f, Gestures.Rustle), (1.2f, Gestures.Rustle), (1.75f, Gestures.Rustle),
                (2.4f, Gestures.Fall)],
            FirstTouches = [new(.3f, 2.6f, LimbGoal.RightHand, Bone.Neck, new(-.14f, .02f, .11f)),
                new(.32f, 2.6f, LimbGoal.LeftHand, Bone.Head, new(-.05f, .06f, -.15f))],
            SecondTouches = [new(.52f, 1.35f, LimbGoal.RightHand, Bone.RightLowerArm, onForearm),
                new(.56f, 1.3f, LimbGoal.LeftHand, Bone.RightLowerArm, nearWrist)],
        },
        ThrowOver = new("Throw Over", Clips.ThrowOver, Clips.BeThrownOver, .68f)
        {
            Finishes = true, Room = 2.3f, Does = new(1, 22, new(0, .6f, 1.2f)),
            Heard = [(.1f, Gestures.Grip), (.3f, Gestures.Rustle), (.55f, Gestures.Thrust), (.97f, Gestures.Fall), (1, Blows.Soft("thrown", 64, 1))],
            FirstTouches = [new(.12f, 1.15f, LimbGoal.LeftHand, Bone.RightLowerArm, nearWrist),
                new(.12f, .9f, LimbGoal.RightHand, Bone.RightUpperArm, new(.1f, -.16f, 0))],
        },
        KneeToHead = new("Knee To Head", Clips.KneeToHead, Clips.TakeKnee, .84f)
        {
            Finishes = true, Room = -1.7f, Does = new(.8f, 42, new(0, .8f, -2.2f)) { Bleeds = true },
            Heard = [(.14f, Gestures.Grip), (.4f, Gestures.Thrust), (.5f, Blows.Soft("knee", 130, .9f)), (.98f, Gestures.Fall)],
            FirstTouches = [new(.15f, .56f, LimbGoal.RightHand, Bone.Head, napeLeft), new(.15f, .56f, LimbGoal.LeftHand, Bone.Head, napeRight)],
        },
        ShakeHands = new("Shake Hands", Clips.ShakeHands, Clips.ShakeHands, .84f)
        {
            SecondTouches = [new(.36f, 1.5f, LimbGoal.RightHand, Bone.RightHand, inPalm)], Heard = [(.34f, Gestures.Grip), (.7f, Gestures.Rustle)],
        },
        Embrace = new("Embrace", Clips.Embrace, Clips.Embrace, .92f)
        {
            FirstTouches = around, SecondTouches = around, Heard = [(.5f, Gestures.Rustle), (1.2f, patted), (1.52f, patted), (2.3f, Gestures.Rustle)],
        },
        HelpUp = new("Help Up", Clips.HelpUp, Clips.BeHelpedUp, 1)
        {
            FirstTouches = [new(1.5f, 2.1f, LimbGoal.LeftHand, Bone.RightUpperArm, new(.08f, 0, .08f))],
            SecondTouches = [new(.42f, 2, LimbGoal.RightHand, Bone.RightHand, inPalm)],
            Heard = [(.42f, Gestures.Grip), (.75f, Gestures.Rustle), (1.2f, Gestures.Rustle), (1.6f, patted)],
        };

    /// <summary>Where there is something that takes two.</summary>
    public static readonly Pair
        Heave = new("Heave", Clips.Heave, Clips.Heave, 0)
        {
            Heard = [(.5f, Gestures.Grip), (1, Gestures.Rustle), (1.6f, Gestures.Rustle), (2.3f, Gestures.Grip), (2.8f, Gestures.Rustle)],
        },
        LegUp = new("Leg Up", Clips.GetLegUp, Clips.GiveLegUp, 0)
        {
            Climbs = true, Heard = [(.55f, Gestures.Grip), (1, Gestures.Leap), (1.8f, Gestures.Grip), (2.2f, Gestures.Rustle), (2.9f, Gestures.Fall)],
        };

    /// <summary>
    /// It must stay below both groups: further up it would collect nulls. A new pair has to be
    /// added by hand.
    /// </summary>
    public static readonly Pair[] All = [TakeDown, ThrowOver, KneeToHead, ShakeHands, Embrace, HelpUp, Heave, LegUp];
}
