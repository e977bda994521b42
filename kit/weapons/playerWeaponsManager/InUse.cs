/*
 * Answers questions about the weapon or pair in the hands and passes orders on to it.
 * usingDualWeapon decides whom they reach: currentIKWeapon when it is false, currentRightIKWeapon
 * and currentLeftIkWeapon when it is true; AnyInUse and ForEachInUse make that choice for the
 * methods built on them. The methods for a weapon that is ready to move pick their target
 * themselves and hand on carryingWeaponInThirdPerson, which therefore has to be set beforehand.
 */
namespace Qorvel;

/// <remarks>What is in one hand or in both, and what befalls it there.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>On its way, or not in the hands at all.</summary>
    public bool checkIfWeaponStateIsBusy() => currentWeaponIsMoving() || !isPlayerCarringWeapon();
    /// <summary>
    /// For a pair it is true as soon as either weapon is being drawn.
    /// </summary>
    public bool isDrawingWeaponInProcess() => AnyInUse(weapon => weapon.drawingWeaponInProcess);
    public bool isHolsteringWeaponInProcess() => AnyInUse(weapon => weapon.holsteringWeaponInProcess);
    public bool isdrawKeepWeaponAnimationInProcess() => AnyInUse(weapon => weapon.drawKeepWeaponAnimationInProcess);
    /// <summary>
    /// Asks currentIKWeapon alone, whether or not a pair is in use.
    /// </summary>
    public bool isUseDrawKeepWeaponAnimationActiveOnCurrentWeapon() =>
        currentIKWeapon != null && currentIKWeapon.isUseDrawKeepWeaponAnimationActiveOnThisWeapon();

    public bool currentWeaponWithHandsInPosition() => currentIKWeapon is { thirdPersonWeaponInfo.handsInPosition: true };
    public bool currentDualWeaponWithHandsInPosition(bool isRightWeapon) => isRightWeapon
        ? currentRightIKWeapon is { thirdPersonWeaponInfo.rightHandDualWeaopnInfo.handsInPosition: true }
        : currentLeftIkWeapon is { thirdPersonWeaponInfo.leftHandDualWeaponInfo.handsInPosition: true };

    /// <summary>
    /// One weapon of a pair is enough, and an empty hand counts as a no; with both empty the answer
    /// is false.
    /// </summary>
    bool AnyInUse(Predicate<IKWeaponSystem> isSo) => usingDualWeapon
        ? currentRightIKWeapon != null && isSo(currentRightIKWeapon) || currentLeftIkWeapon != null && isSo(currentLeftIkWeapon)
        : currentIKWeapon != null && isSo(currentIKWeapon);

    /// <summary>For whatever befalls the weapon in hand, or both.</summary>
    internal void ForEachInUse(Action<IKWeaponSystem> deed)
    {
        // Right goes before left, and the left field is read only after the right deed has run, so
        // a deed that changes it changes who comes next.
        if (!usingDualWeapon)
        {
            if (currentIKWeapon != null) deed(currentIKWeapon);
            return;
        }
        if (currentRightIKWeapon != null) deed(currentRightIKWeapon);
        if (currentLeftIkWeapon != null) deed(currentLeftIkWeapon);
    }

    /// <summary>The hands have reached the weapon, which may now be drawn or put away.</summary>
    public void weaponReadyToMove()
    {
        // The flag gives the direction: true to draw, false to put away.
        if (currentIKWeapon != null) currentIKWeapon.drawOrKeepWeaponThirdPerson(carryingWeaponInThirdPerson);
    }

    public void weaponReadyToMoveDirectlyOnDrawHand()
    {
        if (currentIKWeapon != null) currentIKWeapon.placeWeaponDirectlyOnDrawHand(carryingWeaponInThirdPerson);
    }

    public void dualWeaponReadyToMove(bool isRightWeapon)
    {
        // Called for one hand at a time, so the two weapons of a pair can move at different
        // moments; a hand without a weapon is passed over.
        var weapon = isRightWeapon ? currentRightIKWeapon : currentLeftIkWeapon;
        if (weapon != null) weapon.drawOrKeepWeaponThirdPerson(carryingWeaponInThirdPerson);
    }

    public void dualWeaponReadyToMoveDirectlyOnDrawHand(bool isRightWeapon)
    {
        var weapon = isRightWeapon ? currentRightIKWeapon : currentLeftIkWeapon;
        if (weapon != null) weapon.placeWeaponDirectlyOnDrawHand(carryingWeaponInThirdPerson);
    }

    /// <summary>The other hand takes hold as well.</summary>
    public void grabWeaponWithNoDrawHand()
    {
        // Needs both a single weapon and an IKManager; if either is missing, nothing happens.
        if (currentIKWeapon != null) IKManager?.setIKWeaponState(carryingWeaponInThirdPerson, currentIKWeapon.thirdPersonWeaponInfo, false, currentWeaponName);
    }

    public void enableOrDisableIKOnHands(bool state) => ForEachInUse(weapon => weapon.enableOrDisableIKOnHands(state));
    public void enableOrDisableIKOnWeaponsDuringAction(bool state) => ForEachInUse(weapon => weapon.enableOrDisableIKOnWeaponsDuringAction(state));
    public void setActionActiveState(bool state) => ForEachInUse(weapon => weapon.setActionActiveState(state));
    public void resetWeaponHandIKWeight() => IKManager?.resetWeaponHandIKWeight();
    public void setGrabbingHandStateOnSingleHand(bool carryingWeapon, bool isRightHand, bool handInPosition) =>
        IKManager?.setGrabbingHandStateOnSingleHand(carryingWeapon, isRightHand, handInPosition);
}
