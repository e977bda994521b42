/*
 * Follows the weapon as it is chosen, drawn, aimed and put away, and calls the events, sounds and
 * abilities that belong to each step. setWeaponCarryState and setWeaponAimState store the new
 * flags first, because the event methods read them rather than take them as parameters. Two things
 * decide which events are meant: whether the weapon is seen from within, and whether full body
 * awareness is on, where the third-person flags count although the first-person events are called.
 */
namespace Qorvel;

/// <remarks>What happens as it is chosen, drawn, aimed and put away.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>
    /// Called for the hand that holds the weapon, through setUsingRightHandDualWeaponState.
    /// </summary>
    public bool useEventOnSetDualWeapon;
    public EventList eventOnSetRightWeapon = new(), eventOnSetLeftWeapon = new();
    public bool useEventOnSetSingleWeapon;
    public EventList eventOnSetSingleWeapon = new();

    /// <summary>Abilities that its bearer gets as it is chosen, and loses as another one is.</summary>
    public bool useAbilitiesListToEnableOnWeapon;
    /// <summary>
    /// Giving and taking have a switch and a list each, so a weapon can grant an ability without
    /// taking it away later.
    /// </summary>
    public List<string> abilitiesListToEnableOnWeapon = [];
    public bool useAbilitiesListToDisableOnWeapon;
    public List<string> abilitiesListToDisableOnWeapon = [];

    [RunTime] public bool carryingWeaponInThirdPerson, carryingWeaponInFirstPerson;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    [RunTime] public bool usingDualWeapon, usingRightHandDualWeapon;
    [RunTime] public bool usingSight, usingSightFullBodyAwareness;

    /// <summary>
    /// The silence lasts for one call of setWeaponCarryState; the sight is ignored until it is
    /// switched back.
    /// </summary>
    bool ignoreSniperSight, nextDrawIsSilent;

    public void setCurrentWeaponState(bool state)
    {
        currentWeapon = state;
        // Notes when the weapon was last the chosen one, so it is set only as it stops being so.
        if (!state) lastTimeWeaponActive = Time.Now;

        if (state && useAbilitiesListToEnableOnWeapon)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(playerControllerGameObject?.Transform, true, abilitiesListToEnableOnWeapon);
        if (!state && useAbilitiesListToDisableOnWeapon)
            Qorvel_Utils.enableOrDisableAbilityGroupByName(playerControllerGameObject?.Transform, false, abilitiesListToDisableOnWeapon);
    }

    public void setWeaponCarryState(bool thirdPersonCarry, bool firstPersonCarry)
    {
        // Kept from before the flags change, to tell putting away from a call that finds the
        // weapon already away.
        bool before = carryingWeapon();
        (carryingWeaponInThirdPerson, carryingWeaponInFirstPerson) = (thirdPersonCarry, firstPersonCarry);
        bool carried = carryingWeapon();

        // Drawing shows the arc only in first person; in third person it waits for aiming.
        ShowArc(false, firstPersonCarry);
        CallKeyEvents(false, fullBodyAwarenessActive);
        // The events follow the new state on each call, even if it is the same as before.
        if (carried) Call(weaponSettings.useStartDrawAction, weaponSettings.startDrawAction);
        else Call(weaponSettings.useStopDrawAction, weaponSettings.stopDrawAction);
        CallDrawEvents();

        // Sounds if the weapon is drawn now or was until now, so a call that goes from away to
        // away is silent.
        if (!nextDrawIsSilent && weaponSettings.useSoundOnDrawKeepWeapon && (carried || before))
            playSound(carried ? weaponSettings.drawWeaponAudioElement : weaponSettings.keepWeaponAudioElement);
        // Used up even if no sound was due, so it can't silence a later draw.
        nextDrawIsSilent = false;

        // Putting the weapon away sets the idle pose back to 0. If it wasn't drawn before either,
        // the pose is left alone, as it may belong to another weapon.
        if (weaponsManager != null && IKWeaponManager is { thirdPersonWeaponInfo: { useNewIdleID: true } poses } && (carried || before))
            weaponsManager.setPlayerControllerCurrentIdleIDValue(carried ? poses.newIdleID : 0);
    }

    /// <summary>The next time it is drawn or put away, nobody hears it.</summary>
    public void setPauseDrawKeepWeaponSound() => nextDrawIsSilent = true;

    /// <summary>
    /// Sets the flags of both views and nothing else: no events, sounds, arc or idle pose.
    /// </summary>
    public void setWeaponCarryStateAtOnce(bool state) => carryingWeaponInThirdPerson = carryingWeaponInFirstPerson = state;

    public void setWeaponAimState(bool thirdPersonAim, bool firstPersonAim)
    {
        (aimingInThirdPerson, aimingInFirstPerson) = (thirdPersonAim, firstPersonAim);
        bool aimed = isAimingWeapon();
        // Reads the new flags' result, so it comes after they are stored.
        if (aimed) ReloadAsItIsAimed();

        // In first person the arc is shown while he doesn't aim, in third person while he does.
        if (firstPerson) ShowArc(false, !firstPersonAim);
        else
        {
            ShowArc(thirdPersonAim, false);
            // The key events are held back in just one case: full body awareness is on, the weapon
            // asks to ignore the release, and the aim key isn't pressed. Having no bearer counts
            // as not pressed.
            if (!fullBodyAwarenessActive || !weaponSettings.ignoreUpButtonActionOnFBA || weaponsManager is { aimModeInputPressed: true })
                CallKeyEvents(false, fullBodyAwarenessActive);
        }
        // Marks live only as long as the aim, so lowering the weapon drops them and their icons.
        if (aimed) lastTimeAimWeapon = Time.Now;
        else ForgetTargets();

        CallAimEvents();
        UseSniperSight();
    }

    public bool carryingWeapon() => carryingWeaponInThirdPerson || carryingWeaponInFirstPerson;
    public bool isAimingWeapon() => aimingInThirdPerson || aimingInFirstPerson;

    void CallDrawEvents()
    {
        // With full body awareness the body carries the weapon in its third-person way while the
        // camera looks from within, so that flag decides.
        if (seenFromWithin) CallFromWithin(fullBodyAwarenessActive ? carryingWeaponInThirdPerson : carryingWeapon());
        else if (carryingWeapon()) Call(weaponSettings.useStartDrawActionThirdPerson, weaponSettings.startDrawActionThirdPerson);
        else Call(weaponSettings.useStopDrawActionThirdPerson, weaponSettings.stopDrawActionThirdPerson);

        void CallFromWithin(bool drawn)
        {
            if (drawn) Call(weaponSettings.useStartDrawActionFirstPerson, weaponSettings.startDrawActionFirstPerson);
            else Call(weaponSettings.useStopDrawActionFirstPerson, weaponSettings.stopDrawActionFirstPerson);
        }
    }

    void CallAimEvents()
    {
        // The same choice as for drawing, with the aiming flags.
        if (seenFromWithin)
        {
            if (fullBodyAwarenessActive ? aimingInThirdPerson : isAimingWeapon())
                Call(weaponSettings.useStartAimActionFirstPerson, weaponSettings.startAimActionFirstPerson);
            else Call(weaponSettings.useStopAimActionFirstPerson, weaponSettings.stopAimActionFirstPerson);
        }
        else if (isAimingWeapon()) Call(weaponSettings.useStartAimActionThirdPerson, weaponSettings.startAimActionThirdPerson);
        else Call(weaponSettings.useStopAimActionThirdPerson, weaponSettings.stopAimActionThirdPerson);
    }

    public void checkWeaponDrawEventsOnFullBodyAwarenessChangeState()
    {
        // Ends the events of the view that is left before starting those of the new one. It
        // doesn't ask whether the weapon is drawn, and it reads the flag, so
        // setFullBodyAwarenessActiveState has to be called before it.
        if (fullBodyAwarenessActive)
        {
            Call(weaponSettings.useStopDrawActionThirdPerson, weaponSettings.stopDrawActionThirdPerson);
            Call(weaponSettings.useStartDrawActionFirstPerson, weaponSettings.startDrawActionFirstPerson);
        }
        else
        {
            Call(weaponSettings.useStopDrawActionFirstPerson, weaponSettings.stopDrawActionFirstPerson);
            Call(weaponSettings.useStartDrawActionThirdPerson, weaponSettings.startDrawActionThirdPerson);
        }
    }

    public void checkWeaponEventsAfterReload()
    {
        // Calls the events for the present state once more: of drawing with full body awareness,
        // otherwise of aiming.
        if (fullBodyAwarenessActive) CallDrawEvents();
        else CallAimEvents();
    }

    void UseSniperSight()
    {
        // While the sight is ignored it stays as it was last set.
        if (ignoreSniperSight || weaponsManager == null) return;

        // Passes on the aim of the present view only, and each view has its own switch.
        if (firstPerson && weaponSettings.sniperSightFirstPersonEnabled) weaponsManager.checkSniperSightUsedOnWeapon(aimingInFirstPerson);
        if (!firstPerson && weaponSettings.sniperSightThirdPersonEnabled) weaponsManager.checkSniperSightUsedOnWeapon(aimingInThirdPerson);
    }

    public void setIgnoreSniperSightActiveState(bool state)
    {
        // Has to come before the flag is set, since UseSniperSight does nothing afterwards. The
        // sight so matches the present aim once more before it is left alone. Switching back
        // changes nothing until the next aim.
        if (state) UseSniperSight();
        ignoreSniperSight = state;
    }

    public void setFullBodyAwarenessActiveState(bool state) => fullBodyAwarenessActive = state;

    public void setUsingDualWeaponState(bool state)
    {
        usingDualWeapon = state;
        // Only the return to a single weapon is told here; for a pair, the call that names the
        // hand does it.
        if (!state) Call(useEventOnSetSingleWeapon, eventOnSetSingleWeapon);
    }

    public void setUsingRightHandDualWeaponState(bool state)
    {
        usingRightHandDualWeapon = state;
        // The left hand's event is called for false, so this is meant for a weapon that is one of
        // a pair.
        Call(useEventOnSetDualWeapon, state ? eventOnSetRightWeapon : eventOnSetLeftWeapon);
    }

    public void checkEventsOnWeaponActivatedOrDeactivated(bool state)
    {
        if (state) Call(weaponSettings.useEventOnWeaponActivated, weaponSettings.eventOnWeaponActivated);
        else Call(weaponSettings.useEventOnWeaponDeactivated, weaponSettings.eventOnWeaponDeactivated);
    }

    public void checkMeleeAttackShakeInfo()
    {
        if (weaponsManager == null || IKWeaponManager == null) return;

        // First person is asked first. If the weapon isn't carried that way, or has no shake for
        // it, the third-person shake is tried.
        if (carryingWeaponInFirstPerson && IKWeaponManager.firstPersonWeaponInfo.useMeleeAttackShakeInfo)
            weaponsManager.setHeadBobShotShakeState(IKWeaponManager.firstPersonMeleeAttackShakeInfo);
        else if (IKWeaponManager.thirdPersonWeaponInfo.useMeleeAttackShakeInfo)
            weaponsManager.setHeadBobShotShakeState(IKWeaponManager.thirdPersonMeleeAttackShakeInfo);
    }

    /// <summary>
    /// First person may use it at any time. Third person may too, unless the weapon asks for
    /// aiming; then he must aim, or have full body awareness with the weapon allowing it.
    /// </summary>
    bool canUseSecondaryAction => firstPerson || !weaponSettings.useSecondaryActionsOnlyAimingThirdPerson || aimingInThirdPerson ||
        fullBodyAwarenessActive && weaponSettings.allowUseSecondaryActionOnFBA;

    /// <summary>
    /// Each way of pressing has its own switch and event, and all four pass the same check first.
    /// </summary>
    public void activateSecondaryAction() => Call(canUseSecondaryAction && weaponSettings.useSecondaryAction, weaponSettings.secondaryAction);
    public void activateSecondaryActionOnDownPress() =>
        Call(canUseSecondaryAction && weaponSettings.useSecondaryActionOnDownPress, weaponSettings.secondaryActionOnDownPress);
    public void activateSecondaryActionOnUpPress() =>
        Call(canUseSecondaryAction && weaponSettings.useSecondaryActionOnUpPress, weaponSettings.secondaryActionOnUpPress);
    public void activateSecondaryActionOnUpHold() =>
        Call(canUseSecondaryAction && weaponSettings.useSecondaryActionOnHoldPress, weaponSettings.secondaryActionOnHoldPress);

    public void activateForwardAcion()
    {
        Call(weaponSettings.useForwardActionEvent, weaponSettings.forwardActionEvent);
        // Counts as moving the weapon even if the event is switched off.
        if (IKWeaponManager != null) IKWeaponManager.setLastTimeMoved();
    }

    public void activateBackwardAcion()
    {
        Call(weaponSettings.useBackwardActionEvent, weaponSettings.backwardActionEvent);
        if (IKWeaponManager != null) IKWeaponManager.setLastTimeMoved();
    }
}
