/*
 * Keeps the hands, and the elbows where asked, on the grips of a carried thing.
 * setGrabedObjectState takes the list of hands, and HoldCarried moves their weights towards 1
 * while objectGrabbed is set and back to 0 after it. The list outlives the release, since the
 * fading still reads it.
 */
namespace Qorvel;

/// <summary>Hands on a thing that is carried.</summary>
public partial class IKSystem
{
    [RunTime] public bool IKSystemEnabledToGrab;
    [RunTime] public List<grabObjects.handInfo> handInfoList = [];

    public void setGrabedObjectState(bool state, bool IKSystemEnabledToGrabState, List<grabObjects.handInfo> handInfo)
    {
        (objectGrabbed, IKSystemEnabledToGrab) = (state, IKSystemEnabledToGrabState);
        // The caller's own list, not a copy: weights and places are written into its entries, and
        // a release clears their grips. It can't be null here.
        if (state) handInfoList = handInfo;
        else
        {
            // the hands leave it where it is
            foreach (var hand in handInfoList) hand.handTransform = hand.elbowTransform = null;
            setGrabbingHandState(0, true);
            setGrabbingHandState(0, false);
            return;
        }
        foreach (var hand in handInfoList)
        {
            hand.currentHandWeight = 0;
            if (hand.useAnimationGrabbingHand) setGrabbingHandState(hand.grabbingHandID, hand.IKGoal == LimbGoal.RightHand);
        }
    }

    /// <summary>Until the hands have left what was let go.</summary>
    bool HandsAreOnCarried => handInfoList.Exists(static hand => hand.currentHandWeight > 0);

    void HoldCarried()
    {
        foreach (var hand in handInfoList)
        {
            if (!hand.useHand) continue;

            if (hand.handTransform is { } grip) (hand.handPosition, hand.handRotation) = (grip.Position, grip.Rotation);
            // At a speed of 4 a hand takes a quarter of a second; at 0 or less it is there, or
            // gone, at once.
            hand.currentHandWeight = hand.weightLerpSpeed > 0
                ? Maths.MoveTowards(hand.currentHandWeight, objectGrabbed ? 1 : 0, Time.FrameTime * hand.weightLerpSpeed) : objectGrabbed ? 1 : 0;
            Set(hand.IKGoal, hand.handPosition, hand.handRotation, hand.currentHandWeight);
            if (!hand.useElbow) continue;

            if (hand.elbowTransform is { } elbow) hand.elbowPosition = elbow.Position;
            Set(hand.IKHint, hand.elbowPosition, hand.currentHandWeight);
        }
    }
}
