/*
 * Puts the weapon into the hands or the holster at once, or by way of the drawing hand. The quick
 * methods stop the running move, set the flags and place the weapon in a single call.
 * placeWeaponDirectlyOnDrawHand builds on them: DrawByHand first draws at once to settle the flags
 * and the target, then sets the weapon back into the hand and eases it out, while KeepByHand waits
 * for the hands to let go before it keeps the weapon. A weapon that rests in one hand until it is
 * aimed ends in that hand.
 */
namespace Qorvel;

/// <remarks>Into the hands and away at once, without a way between.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>The hands are no matter of it: whoever calls lays them on it by the character's <see cref="IKSystem"/>.</summary>
    public void quickDrawWeaponThirdPerson()
    {
        if (!IsReady()) return;

        // A move still running would go on writing its own pose over the one set below.
        stopWeaponMovement();
        carrying = true;
        checkIfSetNewAnimatorWeaponID();
        setWeaponParent(true);

        // The pose set below is local, so the parent has to be right first; it depends on whether
        // the weapon is aimed.
        weaponTransform.SetParent(carriedBy);
        HeadFor(thirdPersonPoses.walkPosition, aiming ? FBAPose.Aim : isPlayerCrouching() ? FBAPose.Crouch : FBAPose.Walk);
        weaponTransform.SetLocalPose(weaponPositionTarget, weaponRotationTarget);
        carryingWeapon = true;
        enableOrDisableWeaponMesh(true);

        ForgetPoses();
        // Comes after the pose is set, because it may replace it with the one in the drawing hand.
        checkDeactivateIKIfNotAiming();
        resetElbowIKPositions();
    }

    public void quickDrawWeaponThirdPersonAction() => quickDrawWeaponThirdPerson();
    public void quickKeepWeaponThirdPerson() => QuickKeep(handsStay: true);
    public void quickKeepWeaponThirdPersonAction() => QuickKeep(handsStay: false);

    /// <param name="handsStay">They let go little by little, from where they are.</param>
    void QuickKeep(bool handsStay)
    {
        if (!IsReady()) return;

        stopWeaponMovement();
        aiming = carrying = false;
        cancelReloadIfActive();

        // Zero targets let the weights run out where the hands stay; otherwise the loop sets each
        // hand's weight to 0 at once.
        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
        foreach (var hand in hands)
        {
            hand.handInPositionToAim = false;
            if (handsStay) Freeze(hand, MountPoint(hand));
            else hand.HandIKWeight = 0;
        }
        PutIntoHolster();
        carryingWeapon = false;
        HideIfKept();

        ForgetPoses();
        setWeaponParent(false);
        // Where the hands stay, the pause is left as it is, and KeepByHand lifts it itself
        // afterwards.
        if (!handsStay) IKPausedOnHandsActive = false;
        checkIfSetNewAnimatorWeaponID();
    }

    /// <summary>Into the hand that draws it, and on into its place, or back again.</summary>
    public void placeWeaponDirectlyOnDrawHand(bool state)
    {
        if (!IsReady()) return;

        bool wasOut = SetOut(state);
        // Drawing starts in any case, putting away only if SetOut answered true.
        if (ActiveAndEnabled && (state || wasOut)) weaponMovement = StartRoutine(state ? DrawByHand() : KeepByHand());
        ForgetPoses();
        if (!state) checkIfSetNewAnimatorWeaponID();
    }

    IEnumerator<Wait> DrawByHand()
    {
        quickDrawWeaponThirdPerson();
        // Such a weapon has already been laid in the hand by the quick draw, so only the IK is
        // told and no way out of the hand follows.
        if (checkIfDeactivateIKIfNotAimingActive())
        {
            if (usingDualWeapon) weaponsManager?.IKManager?.quickDrawWeaponStateDualWeapon(thirdPersonWeaponInfo, usingRightHandDualWeapon);
            else weaponsManager?.IKManager?.quickDrawWeaponState(thirdPersonWeaponInfo);
            yield break;
        }

        (moving, carryingWeapon) = (true, false);
        RestInHand();
        foreach (var hand in drawHands) setHandDeactivateIKStateToDisable(hand);
        // Approach reads its start and its goal as local poses, so the weapon must hang on its
        // final parent before the first step.
        weaponTransform.SetParent(carriedBy);
        foreach (var wait in Approach(weaponPositionTarget, weaponRotationTarget)) yield return wait;

        // Elbows, and the second hand of a single weapon, join in only once the weapon has
        // arrived.
        foreach (var hand in drawHands) hand.elbowInfo.targetValue = 1;
        if (!ofPair) weaponsManager?.grabWeaponWithNoDrawHand();
        moving = false;
        carryingWeapon = true;
    }

    IEnumerator<Wait> KeepByHand()
    {
        moving = true;
        foreach (var hand in drawHands)
        {
            // Fixes the hand where it is before the weapon is hung on it, so the two don't pull
            // each other along.
            Freeze(hand, hand.position);
            PutInto(hand);
        }
        DropElbows();
        setHandsIKTargetValue(0, 0);
        while (isHeld) yield return Wait.Frame;

        QuickKeep(handsStay: true);
        // QuickKeep stops this routine and clears moving, but leaves the pause to its caller, so
        // it is lifted here without another wait.
        IKPausedOnHandsActive = false;
    }

    /// <summary>Lets the weapon rest in one hand, if it does that until it is aimed.</summary>
    public void checkDeactivateIKIfNotAiming()
    {
        if (!IsReady() || !checkIfDeactivateIKIfNotAimingActive()) return;

        // Weight and target both go to 0; with the weight alone, the hand would be drawn back
        // toward its old target.
        foreach (var hand in hands) hand.HandIKWeight = hand.targetValue = hand.elbowInfo.elbowIKWeight = hand.elbowInfo.targetValue = 0;
        RestInHand();
    }

    void RestInHand()
    {
        // The pose in the hand is local to it, so the weapon is hung there before it is adjusted.
        foreach (var hand in drawHands) PutInto(hand);
        adjustWeaponPositionToDeactivateIKOnHands();
    }

    public void adjustWeaponPositionToDeactivateIKOnHands()
    {
        // Without such a pose, or without a drawing hand, the weapon stays as it lies.
        if (thirdPersonPoses.weaponPositionInHandForDeactivateIK is { } inHand && drawHands.Any())
            weaponTransform.SetLocalPose(inHand.LocalPosition, inHand.LocalRotation);
    }

    public void cancelReloadIfActive()
    {
        if (!isReloadingWeapon()) return;

        moving = reloadingWeapon = reloadAnimatorActive = false;
        clipsBeforeEyes?.setReloadState(false);
        if (weaponSystemManager != null) weaponSystemManager.cancelReloadIfActive();
        setActionActiveState(false);
    }
}
