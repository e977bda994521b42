/*
 * Frees the hands from the weapon for an action and brings them back afterwards.
 * enableOrDisableIKOnWeaponsDuringAction sets a target pose and starts LetGoForAction or
 * TakeHoldAgain in actionCoroutine; enableOrDisableIKOnWeaponsInProcess is true until that routine
 * ends or is stopped. A change of view takes the same way, marked by
 * changingIKOnHandsFromFBAStateChangeActive. EndTakingHold cuts the return short and leaves both
 * hands on the weapon.
 */
namespace Qorvel;

/// <remarks>While its bearer needs the hands for something else.</remarks>
public partial class IKWeaponSystem
{
    [RunTime] public bool actionActive;
    [RunTime] public bool IKPausedOnHandsActive;
    /// <summary>The hands are letting go, or taking hold again.</summary>
    [RunTime] public bool enableOrDisableIKOnWeaponsInProcess;

    /// <summary>The hands change because the view does.</summary>
    bool changingIKOnHandsFromFBAStateChangeActive;
    /// <summary>
    /// Written by LetGoForAction and read by TakeHoldAgain, which puts the weapon back under it.
    /// </summary>
    Transform previousParentBeforeActivateAction;
    Routine actionCoroutine;

    /// <param name="state">False as the action begins, true as it ends.</param>
    public void enableOrDisableIKOnWeaponsDuringAction(bool state)
    {
        // A weapon whose IK is off unless aiming is passed over only while it isn't aimed; the &&
        // binds before the ||.
        if (IKPausedOnHandsActive || !carrying || !carryingWeapon || isDeactivateIKIfNotAimingActive() && !aiming || !ActiveAndEnabled || !IsReady()) return;

        actionActive = !state;
        if (aiming && weaponsManager != null) weaponsManager.enableOrDisableIKUpperBodyExternally(state);

        stopWeaponMovement();
        HeadFor(aiming ? thirdPersonPoses.aimPosition : thirdPersonPoses.walkPosition, aiming ? fromHipOrEye : carriedPose);
        // Set before the routine starts, because the routine itself clears it at its end.
        enableOrDisableIKOnWeaponsInProcess = true;
        StartRoutine(ref actionCoroutine, state ? TakeHoldAgain() : LetGoForAction());
        ForgetPoses();
        setLastTimeMoved();
        if (thirdPersonWeaponInfo.useSwayInfo && aiming) resetSwayValue();
    }

    IEnumerator<Wait> LetGoForAction()
    {
        // Read before the weapon is put into the hand, so that the way back isn't lost.
        previousParentBeforeActivateAction = weaponTransform.Parent;
        foreach (var hand in drawHands)
        {
            Freeze(hand, hand.position);
            PutInto(hand);
        }
        yield return Wait.EndOfFrame;

        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
        // A change of view is no action of the bearer, so actionActive falls here without waiting
        // for a call with true.
        if (changingIKOnHandsFromFBAStateChangeActive) actionActive = false;
        yield return Wait.Frame;

        setGrabbingHandStateOnSingleHand(carryingWeapon: true, handInPosition: false);
        changingIKOnHandsFromFBAStateChangeActive = enableOrDisableIKOnWeaponsInProcess = false;
    }

    IEnumerator<Wait> TakeHoldAgain()
    {
        foreach (var hand in drawHands) setHandDeactivateIKStateToDisable(hand);
        var before = previousParentBeforeActivateAction;
        // Falls back to this object's own transform if no parent was remembered, or if the weapon
        // already hangs there.
        weaponTransform.SetParent(before != null && before != weaponTransform.Parent ? before : Transform);
        HoldWithDrawHand();

        moving = true;
        // During an animated reload both hands take hold before the weapon moves; otherwise only
        // the drawing hand leads, and the other joins on arrival.
        bool reloads = weaponSystemManager is { reloadingWithAnimationActive: true };
        if (reloads) HoldWithBothHands();
        // A reload decides the speed even if the view has changed too. The flag for the view is
        // cleared only after this choice, which reads it.
        float speed = reloads ? animationInfo.resetWeaponPositionAfterReloadSpeed
            : changingIKOnHandsFromFBAStateChangeActive ? animationInfo.resetWeaponPositionAfterActionSpeed
            : animationInfo.resumeWeaponIKPositionAfterActionSpeed;
        changingIKOnHandsFromFBAStateChangeActive = false;
        // Steps the movement by hand and passes on its waits, so stopping this routine stops the
        // movement with it.
        for (var way = GoToTarget(speed); way.MoveNext();) yield return way.Current;

        moving = false;
        if (!reloads) HoldWithBothHands();
        if (fullBodyAwarenessActive && aiming && weaponsManager is { aimModeInputPressed: false } manager) manager.disableFreeFireModeAfterStopFiring();
        enableOrDisableIKOnWeaponsInProcess = false;
    }

    /// <summary>Whatever comes between finds both hands on it.</summary>
    void EndTakingHold()
    {
        // actionActive is true while hands let go for an action, so only a return to the weapon is
        // cut short.
        if (!enableOrDisableIKOnWeaponsInProcess || actionActive || IKPausedOnHandsActive) return;

        checkIfDisableCurrentWeaponIfEnableOrDisableIKOnWeaponsInProcess();
        HoldWithBothHands();
    }

    void HoldWithBothHands()
    {
        setHandsIKTargetValue(1, 1);
        setElbowsIKTargetValue(1, 1);
        setGrabbingHandStateOnSingleHand(carryingWeapon: true, handInPosition: true);
    }

    public void enableOrDisableIKOnHandsFromFBAStateChange(bool state)
    {
        // Set before the call, since both routines read it: one to drop actionActive, the other to
        // choose its speed.
        changingIKOnHandsFromFBAStateChangeActive = true;
        enableOrDisableIKOnHands(state);
        // hands that had nothing to do don't remember it until the next action
        changingIKOnHandsFromFBAStateChangeActive &= enableOrDisableIKOnWeaponsInProcess;
    }

    public void checkIfDisableCurrentWeaponIfEnableOrDisableIKOnWeaponsInProcess()
    {
        // Only stops the routine; the hands keep whatever weight they had, so EndTakingHold sets
        // it afterwards.
        StopRoutine(ref actionCoroutine);
        enableOrDisableIKOnWeaponsInProcess = false;
    }

    public void setIKPausedOnHandsActiveState(bool state) => IKPausedOnHandsActive = state;

    public void setActionActiveState(bool state)
    {
        actionActive = state;
        // The end of an action also ends the mark of an animated reload, which TakeHoldAgain would
        // otherwise still go by.
        if (!state) setReloadingWithAnimationActiveState(false);
        setLastTimeMoved();
    }

    /// <summary>
    /// The three answers here are false when there is no weaponSystemManager.
    /// </summary>
    public bool canWeaponMarkTargets() => weaponSystemManager is { canMarkTargets: true };
    public bool canWeaponAutoShootOnTag() => weaponSystemManager is { weaponSettings.autoShootOnTag: true };
    public bool canWeaponAvoidShootAtTag() => weaponSystemManager is { weaponSettings.avoidShootAtTag: true };
}
