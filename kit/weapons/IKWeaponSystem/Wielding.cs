/*
 * Switches a weapon between two hands, one hand and one of a pair, and hangs it on the body or
 * takes it off. The wield methods first set the flags on the hands, on this class and on
 * thirdPersonWeaponInfo, then start a routine for the visible motion, provided that the weapon is
 * ready and the IK is not switched off for want of aiming. Both routines share weaponMovement, so
 * any motion under way is stopped before the next starts. Changing the parent runs in a routine of
 * its own, because it may have to wait for the hands.
 */
namespace Qorvel;

/// <remarks>In one hand, in both, or as one of a pair.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>Away from the body while another weapon is in use, so that no animation moves it.</summary>
    public bool parentWeaponOutsidePlayerBodyWhenNotActive = true;

    /// <summary>The other one of the pair, by name.</summary>
    [RunTime] public bool weaponConfiguredAsDualWeapon;
    [RunTime] public string linkedDualWeaponName = "";
    [RunTime] public bool weaponConfiguredAsDualWeaponPreviously;
    [RunTime] public bool usingDualWeapon, usingRightHandDualWeapon;
    /// <summary>The pair is being split.</summary>
    [RunTime] public bool disablingDualWeapon;
    /// <summary>
    /// Has a twin in thirdPersonWeaponInfo; both wield methods write the two together, and they
    /// should stay equal.
    /// </summary>
    [RunTime] public bool usingWeaponAsOneHandWield;

    /// <summary>
    /// Go through this method instead of setting the field, or weaponSystemManager keeps the former
    /// state. The same holds for the right hand below.
    /// </summary>
    public void setUsingDualWeaponState(bool state)
    {
        usingDualWeapon = state;
        if (weaponSystemManager != null) weaponSystemManager.setUsingDualWeaponState(state);
    }

    public void setUsingRightHandDualWeaponState(bool state)
    {
        usingRightHandDualWeapon = state;
        if (weaponSystemManager != null) weaponSystemManager.setUsingRightHandDualWeaponState(state);
    }

    public void setDisablingDualWeaponState(bool state) => disablingDualWeapon = state;

    public void setWeaponConfiguredAsDualWeaponState(bool state, string newWeaponName)
    {
        // Has to be copied before the new state is written. After a call with true and then one
        // with false, it reads true until it is cleared or the next call.
        weaponConfiguredAsDualWeaponPreviously = weaponConfiguredAsDualWeapon;
        linkedDualWeaponName = newWeaponName;
        weaponConfiguredAsDualWeapon = state;
    }

    public void disableWeaponConfiguredAsDualWeaponPreviously() => weaponConfiguredAsDualWeaponPreviously = false;
    /// <summary>
    /// Stays true while the pair is being split, although usingDualWeapon may already be off.
    /// </summary>
    public bool isUsingDualWeapon() => usingDualWeapon || disablingDualWeapon;
    /// <summary>
    /// The manager's setting forces it for both hands; otherwise the hand now in use decides
    /// through its own settings.
    /// </summary>
    public bool isQuickDrawKeepDualWeaponActive() => weaponsManager != null && weaponsManager.forceWeaponToUseQuickDrawKeepWeaponActive ||
        (usingRightHandDualWeapon ? thirdPersonWeaponInfo.rightHandDualWeaopnInfo : thirdPersonWeaponInfo.leftHandDualWeaponInfo).useQuickDrawKeepWeapon;

    /// <summary>The hand that only helps lets go, and the weapon is carried as one of a pair.</summary>
    public void setCurrentWeaponAsOneHandWield()
    {
        // The drawing hand goes on following its grip. The helping one is marked as in position
        // although it has let go.
        foreach (var hand in thirdPersonWeaponInfo.handsInfo)
            if (hand.usedToDrawWeapon) hand.transformFollowByHand = hand.position;
            else hand.ignoreIKWeight = hand.handInPositionToAim = true;

        // The hand that draws the weapon decides its side, whichever hand helped until now.
        bool right = thirdPersonWeaponInfo.handsInfo.Exists(hand => hand.usedToDrawWeapon && hand.limb == LimbGoal.RightHand);
        usingWeaponAsOneHandWield = thirdPersonWeaponInfo.usingWeaponAsOneHandWield = true;
        setUsingRightHandDualWeaponState(right);
        checkIfSetNewAnimatorWeaponID();
        // By now the flags are set, so a weapon that is not ready, or rests in the hand, changes
        // its state without any motion.
        if (!IsReady() || checkIfDeactivateIKIfNotAimingActive()) return;

        (thirdPersonWeaponInfo.usedOnRightHand, thirdPersonWeaponInfo.dualWeaponActive) = (right, true);
        stopWeaponMovement();
        if (ActiveAndEnabled) weaponMovement = StartRoutine(TakeInOneHand());
    }

    IEnumerator<Wait> TakeInOneHand()
    {
        const float untilLetGo = .2f;
        // While this is set the idle drift is held off, so it does not mix with the change of
        // grip.
        moving = true;
        HoldWithDrawHand();
        yield return Wait.Seconds(untilLetGo);

        moving = false;
        HeadFor(SideOf(thirdPersonWeaponInfo).walkPosition, FBAPose.Walk);
        MoveToTarget(thirdPersonWeaponInfo.changeOneOrTwoHandWieldSpeed);
    }

    public void setCurrentWeaponAsTwoHandsWield()
    {
        // Asked before the loop, because the hands are treated differently according to the
        // answer.
        bool restsInHand = checkIfDeactivateIKIfNotAimingActive();
        foreach (var hand in freeHands)
        {
            hand.ignoreIKWeight = false;
            // Cleared when a motion is to follow, as TakeInBothHands sets it again at the end. A
            // weapon resting in the hand gets no such motion, so the value is kept.
            hand.handInPositionToAim &= restsInHand;
            hand.transformFollowByHand = hand.position;
        }
        setUsingRightHandDualWeaponState(false);
        usingWeaponAsOneHandWield =
            thirdPersonWeaponInfo.usingWeaponAsOneHandWield = thirdPersonWeaponInfo.dualWeaponActive = thirdPersonWeaponInfo.usedOnRightHand = false;
        checkIfSetNewAnimatorWeaponID();
        if (restsInHand || !IsReady()) return;

        stopWeaponMovement();
        if (ActiveAndEnabled) weaponMovement = StartRoutine(TakeInBothHands());
    }

    IEnumerator<Wait> TakeInBothHands()
    {
        moving = true;
        HeadFor(thirdPersonWeaponInfo.walkPosition, FBAPose.Walk);
        // Stepping through the inner routine here makes the lines below wait for its end, and
        // stopping this routine stops the inner one too.
        for (var way = moveWeaponToPositionCoroutine(thirdPersonWeaponInfo.changeOneOrTwoHandWieldSpeed); way.MoveNext();) yield return way.Current;

        // The hands get their full weight only after the weapon has arrived, so they reach for a
        // grip that no longer moves away.
        setHandsIKTargetValue(1, 1);
        setElbowsIKTargetValue(1, 1);
        foreach (var hand in thirdPersonWeaponInfo.handsInfo) hand.handInPositionToAim = true;
        moving = false;
    }

    Routine setParentCoroutine;

    /// <summary>Brings it to the body, as it is drawn, or takes it off, once the hands have let go.</summary>
    public void setWeaponParent(bool state)
    {
        // A missing manager fails this pattern just as one that ignores the parenting does.
        if (!parentWeaponOutsidePlayerBodyWhenNotActive || weaponsManager is not { ignoreParentWeaponOutsidePlayerBodyWhenNotActive: false }
            || !IsReady()) return;

        if (ActiveAndEnabled) StartRoutine(ref setParentCoroutine, ChangeParent(state));
    }

    IEnumerator<Wait> ChangeParent(bool state)
    {
        var parent = state ? weaponsManager.weaponsParent : weaponsManager.temporalParentForWeapons;
        bool firstPerson = weaponsManager.firstPersonActive;
        // Drawing, or first person, moves it at once. Putting it away in third person waits at the
        // end, or the weapon would leave the body while still held.
        if (firstPerson || state) HangFrom(parent);
        // what is on its way goes on from there
        if (!weaponEnabled) weaponTransform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        else if (firstPerson)
        {
            // This object already hangs from the new parent, so the weapon placed under it comes
            // along.
            weaponTransform.SetParent(Transform);
            if (PosesOf(firstPersonWeaponInfo).keepPosition is { } keep) weaponTransform.SetLocalPose(keep.LocalPosition, keep.LocalRotation);
        }
        else if (!carryingWeapon && !moving) PutIntoHolster();
        if (firstPerson || state) yield break;

        while (isHeld) yield return Wait.Frame;
        HangFrom(parent);
    }

    void HangFrom(Transform parent)
    {
        if (parent == null) return;

        // The pose counts from the parent, so it is zeroed after the change. With no parent given,
        // the weapon stays where it hangs.
        Transform.SetParent(parent);
        Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    public void setPlayer(SceneObject newPlayer) => player = newPlayer;

    public void setReloadingWithAnimationActiveState(bool state)
    {
        if (weaponsManager != null) weaponsManager.setReloadingWithAnimationActiveState(state);
        if (weaponSystemManager != null) weaponSystemManager.reloadingWithAnimationActive = state;
    }
}
