namespace Qorvel;

/// <summary>Hands on a thing that is carried.</summary>
public partial class IKSystem
{
    [RunTime] public bool IKSystemEnabledToGrab;
    [RunTime] public List<grabObjects.handInfo> handInfoList = [];

    public void setGrabedObjectState(bool state, bool IKSystemEnabledToGrabState, List<grabObjects.handInfo> handInfo)
    {
        (objectGrabbed, IKSystemEnabledToGrab) = (state, IKSystemEnabledToGrabState);
        if (state) handInfoList = handInfo;
        else
        {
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

    void HoldCarried()
    {
        foreach (var hand in handInfoList)
        {
            if (!hand.useHand) continue;

            if (hand.handTransform is { } grip) (hand.handPosition, hand.handRotation) = (grip.Position, grip.Rotation);
            hand.currentHandWeight = hand.weightLerpSpeed > 0 ? MathF.Min(hand.currentHandWeight + Time.FrameTime * hand.weightLerpSpeed, 1) : 1;
            Set(hand.IKGoal, hand.handPosition, hand.handRotation, hand.currentHandWeight);
            if (!hand.useElbow) continue;

            if (hand.elbowTransform is { } elbow) hand.elbowPosition = elbow.Position;
            Set(hand.IKHint, hand.elbowPosition, hand.currentHandWeight);
        }
    }
}
