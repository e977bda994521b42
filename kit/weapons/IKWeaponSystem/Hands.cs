namespace Qorvel;

/// <remarks>Where hands and elbows lie. The character's <see cref="IKSystem"/> brings them there.</remarks>
public partial class IKWeaponSystem
{
    public Transform rightHandMountPoint, leftHandMountPoint;

    /// <summary>The hands on it: one, while it is one of a pair.</summary>
    IEnumerable<IKWeaponsPosition> hands => ofPair ? SideOf(thirdPersonWeaponInfo).handsInfo.Take(1) : thirdPersonWeaponInfo.handsInfo;
    /// <summary>Those that take it from its holster.</summary>
    IEnumerable<IKWeaponsPosition> drawHands => hands.Where(hand => ofPair || hand.usedToDrawWeapon);
    IEnumerable<IKWeaponsPosition> freeHands => thirdPersonWeaponInfo.handsInfo.Where(hand => !hand.usedToDrawWeapon);
    bool drawnWithRightHand => ofPair ? usingRightHandDualWeapon : drawHands.Any(hand => hand.limb == LimbGoal.RightHand);

    // without anybody to move them, hands never let go
    bool isHeld => weaponsManager?.IKManager is { usingWeapons: true } && hands.Any(hand => hand.HandIKWeight > 0);

    Transform MountPoint(IKWeaponsPosition hand)
    {
        var mountPoint = hand.limb == LimbGoal.RightHand ? rightHandMountPoint : leftHandMountPoint;
        return mountPoint != null ? mountPoint : hand.handTransform;
    }

    void PutInto(IKWeaponsPosition hand)
    {
        if (MountPoint(hand) is { IsDestroyed: false } mountPoint) weaponTransform.SetParent(mountPoint);
    }

    /// <summary>The hand goes on to where it is now, whatever becomes of the weapon.</summary>
    static void Freeze(IKWeaponsPosition hand, Transform at)
    {
        if (hand.waypointFollower == null || at == null) return;

        hand.waypointFollower.SetPose(at.Position, at.Rotation);
        hand.transformFollowByHand = hand.waypointFollower;
    }

    /// <summary>The hand takes hold at once.</summary>
    static void setHandDeactivateIKStateToDisable(IKWeaponsPosition hand)
    {
        Freeze(hand, hand.position);
        hand.transformFollowByHand = hand.position;
        hand.HandIKWeight = hand.targetValue = 1;
    }

    public void setHandsIKTargetValue(float leftValue, float rightValue) => SetHands(leftValue, rightValue, static (hand, value) => hand.targetValue = value);
    public void setElbowsIKTargetValue(float leftValue, float rightValue) =>
        SetHands(leftValue, rightValue, static (hand, value) => hand.elbowInfo.targetValue = value);

    // the hand of a pair goes along, for when the weapon becomes one of it
    void SetHands(float leftValue, float rightValue, Action<IKWeaponsPosition, float> set)
    {
        foreach (var hand in SideOf(thirdPersonWeaponInfo).handsInfo.Take(1)) set(hand, usingRightHandDualWeapon ? rightValue : leftValue);
        foreach (var hand in thirdPersonWeaponInfo.handsInfo)
            if (hand.limb is LimbGoal.RightHand or LimbGoal.LeftHand) set(hand, hand.limb == LimbGoal.RightHand ? rightValue : leftValue);
    }

    public void setIKWeight(float leftValue, float rightValue)
    {
        foreach (var hand in hands)
            if (hand.limb is LimbGoal.RightHand or LimbGoal.LeftHand) hand.HandIKWeight = hand.limb == LimbGoal.RightHand ? rightValue : leftValue;
    }

    void resetElbowIKPositions()
    {
        foreach (var hand in thirdPersonWeaponInfo.handsInfo)
        {
            if (hand.elbowInfo is not { position: { } elbow, elbowOriginalPosition: { } original }) continue;

            elbow.SetParent(original);
            elbow.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
    }

    /// <summary>Closes or opens the hand that only helps.</summary>
    void setGrabbingHandStateOnSingleHand(bool carryingWeapon, bool handInPosition)
    {
        if (weaponsManager?.IKManager is not { } body) return;

        foreach (var hand in freeHands)
            if (hand.handUsedInWeapon) body.setGrabbingHandStateOnSingleHand(carryingWeapon, hand.limb == LimbGoal.RightHand, handInPosition);
    }

    /// <summary>Takes the hands off it for a while, or lays them on it again.</summary>
    public void enableOrDisableIKOnHands(bool state)
    {
        // nothing holds it up on its way back
        if (!carrying || !carryingWeapon || isDeactivateIKIfNotAimingActive()) return;
        // what they hold already they needn't take again
        if (state && !drawHands.Any(hand => weaponTransform.Parent == MountPoint(hand))) return;

        if (state) IKPausedOnHandsActive = false;
        enableOrDisableIKOnWeaponsDuringAction(state);
        if (state && !IKPausedOnHandsActive) return;

        IKPausedOnHandsActive = true;
        if (actionActive && isPlayerCrouching()) moving = false;
    }

    public void setHandTransform(Transform rightHand, Transform leftHand, Transform newRightHandMountPoint, Transform newLeftHandMountPoint)
    {
        var info = thirdPersonWeaponInfo;
        foreach (var hand in (IKWeaponsPosition[])[.. info.handsInfo, .. info.rightHandDualWeaopnInfo.handsInfo.Take(1),
            .. info.leftHandDualWeaponInfo.handsInfo.Take(1)])
        {
            if (hand.limb == LimbGoal.RightHand) hand.handTransform = rightHand;
            if (hand.limb == LimbGoal.LeftHand) hand.handTransform = leftHand;
        }
        (rightHandMountPoint, leftHandMountPoint) = (newRightHandMountPoint, newLeftHandMountPoint);
    }

    /// <summary>Puts a magazine into the hand that doesn't hold the weapon.</summary>
    public void placeMagazineInPlayerHand(Transform magazineTransform, Transform magazineInHandTransform)
    {
        if (magazineTransform == null || magazineInHandTransform == null) return;

        foreach (var hand in freeHands)
        {
            if (MountPoint(hand) is not { IsDestroyed: false } mountPoint) continue;

            magazineTransform.SetParent(mountPoint);
            magazineTransform.SetLocalPose(magazineInHandTransform.LocalPosition, magazineInHandTransform.LocalRotation);
        }
    }

    public void setDeactivateIKIfNotAimingState(bool state) => thirdPersonWeaponInfo.deactivateIKIfNotAiming =
        thirdPersonWeaponInfo.rightHandDualWeaopnInfo.deactivateIKIfNotAiming =
        thirdPersonWeaponInfo.leftHandDualWeaponInfo.deactivateIKIfNotAiming = state;

    /// <summary>It rests in one hand until it is aimed.</summary>
    public bool isDeactivateIKIfNotAimingActive()
    {
        if (fullBodyAwarenessActive) return false;
        if (!ofPair && !weaponConfiguredAsDualWeaponPreviously) return thirdPersonWeaponInfo.deactivateIKIfNotAiming;

        return SideOf(thirdPersonWeaponInfo).deactivateIKIfNotAiming;
    }

    /// <summary>It rests in one hand until it is aimed, and in one of whoever crouches as well.</summary>
    public bool checkIfDeactivateIKIfNotAimingActive() => !fullBodyAwarenessActive && (isPlayerCrouching() || isDeactivateIKIfNotAimingActive());
}
