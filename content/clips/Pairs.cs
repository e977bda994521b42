namespace HollowHunt;

/// <summary>All that two do together.</summary>
public static class Pairs
{
    // along a forearm from the elbow, and behind a head
    static readonly Vector3 onForearm = new(.08f, -.08f, .03f), nearWrist = new(.14f, -.14f, .03f), napeRight = new(.09f, .03f, -.1f),
        napeLeft = new(-.09f, .03f, -.1f);

    public static readonly Pair
        TakeDown = new("Take Down", Clips.TakeDown, Clips.BeTakenDown, .37f)
        {
            FromBehind = true,
            FirstTouches = [new(.3f, 2.6f, LimbGoal.RightHand, Bone.Neck, new(-.14f, .02f, .11f)),
                new(.32f, 2.6f, LimbGoal.LeftHand, Bone.Head, new(-.05f, .06f, -.15f))],
            SecondTouches = [new(.52f, 1.35f, LimbGoal.RightHand, Bone.RightLowerArm, onForearm),
                new(.56f, 1.3f, LimbGoal.LeftHand, Bone.RightLowerArm, nearWrist)],
        },
        ThrowOver = new("Throw Over", Clips.ThrowOver, Clips.BeThrownOver, .68f)
        {
            FirstTouches = [new(.12f, 1.15f, LimbGoal.LeftHand, Bone.RightLowerArm, nearWrist),
                new(.12f, .9f, LimbGoal.RightHand, Bone.RightUpperArm, new(.1f, -.16f, 0))],
        },
        KneeToHead = new("Knee To Head", Clips.KneeToHead, Clips.TakeKnee, .84f)
        {
            FirstTouches = [new(.15f, .56f, LimbGoal.RightHand, Bone.Head, napeLeft), new(.15f, .56f, LimbGoal.LeftHand, Bone.Head, napeRight)],
        },
        ShakeHands = new("Shake Hands", Clips.ShakeHands, Clips.ShakeHands, .84f),
        Embrace = new("Embrace", Clips.Embrace, Clips.Embrace, .42f),
        HelpUp = new("Help Up", Clips.HelpUp, Clips.BeHelpedUp, 1);

    public static readonly Pair[] All = [TakeDown, ThrowOver, KneeToHead, ShakeHands, Embrace, HelpUp];
}
