/*
 * Draws weapons and puts them away, in either view, slowly with the hands or at once. Keys and AI
 * calls end in drawOrKeepWeapon, which picks the view's own method; that one sets the carrying
 * flag first and then moves the hands, the weapon and the HUD. Above it, setWeaponsModeActive
 * decides whether a change of mode draws or keeps, and usingDualWeaponsPreviously remembers a pair
 * between the two. Where there is no time for movement, disableCurrentWeapon clears both views in
 * one call. A draw after an action waits in a routine that holds the weapon keys back meanwhile.
 */
namespace Qorvel;

/// <remarks>Into the hands and away again.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Seconds that an action leaves the body before a weapon is drawn with an animation.</summary>
    const float AfterAction = .6f;

    /// <summary>Without a way between holster and hands.</summary>
    public bool useQuickDrawWeapon;
    /// <summary>Without that way, whatever each weapon says.</summary>
    public bool forceWeaponToUseQuickDrawKeepWeaponActive;
    public bool ignoreUseDrawKeepWeaponAnimation;
    public bool useDrawKeepWeaponAnimationOnAllWeaponsOnFBA;

    public bool drawWeaponWhenResurrect;
    public bool drawKeepWeaponWhenModeChanged;
    public bool keepWeaponAfterDelayThirdPerson, keepWeaponAfterDelayFirstPerson;
    public float keepWeaponDelay;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();

    /// <summary>
    /// Holds back a draw in setWeaponsModeActive, which clears it once it has got as far as
    /// deciding on that draw.
    /// </summary>
    [RunTime] public bool drawWeaponsPaused;
    [RunTime] public float lastTimeWeaponUsed, lastTimeDrawWeapon;

    /// <summary>
    /// The first is a request left by checkIfDrawWeaponWithAnimationAfterAction for the next draw.
    /// The second keeps generalWeaponsInputActive while DrawAfterAction has it switched off.
    /// </summary>
    bool activateWaitOnDrawWeaponWithAnimationOnThirdPerson, inputWasActive;
    Routine drawAfterAction;

    /// <summary>
    /// Only the flag of the present view is asked, so the draw key turns round what is carried in
    /// that view.
    /// </summary>
    bool IsCarried => isThirdPersonView ? carryingWeaponInThirdPerson : carryingWeaponInFirstPerson;

    public void inputDrawWeapon()
    {
        if (!generalWeaponsInputActive || !canMove || !weaponsModeActive || playerCurrentlyBusy || !anyWeaponAvailable) return;
        // A weapon on its way is left alone, so a second press can't turn it back halfway. A pair
        // in use does not answer to this key either.
        if (usingDualWeapon || currentIKWeapon is not { currentWeapon: true, moving: false }) return;

        if (currentIKWeapon.weaponConfiguredAsDualWeapon)
        {
            chooseDualWeaponIndex = currentIKWeapon.getWeaponSystemKeyNumber();
            changeToPairOf(currentIKWeapon);
        }
        else drawOrKeepWeaponInput();

        disableFreeFireModeState();
        // The key overrules a draw or keep that was still waiting for its moment.
        drawWhenItIsReady = keepWhenItIsReady = false;
    }

    /// <summary>
    /// This one toggles. The two AI inputs below name their goal, and so can be called again and
    /// again without undoing it.
    /// </summary>
    public void drawOrKeepWeaponInput() => drawOrKeepWeapon(!IsCarried);

    public void drawWeaponAIInput()
    {
        if (!IsCarried) drawOrKeepWeapon(true);
    }

    public void keepWeaponAIInput()
    {
        if (IsCarried) drawOrKeepWeapon(false);
    }

    public void drawCurrentWeaponWhenItIsReady(bool state)
    {
        // Both requests are taken only where they would change something: a draw with empty hands,
        // a keep with a weapon in use. In the other case even false is ignored, and the old
        // request stays.
        if (!isUsingWeapons()) drawWhenItIsReady = state;
    }

    public void keepCurrentWeaponWhenItIsReady(bool state)
    {
        if (isUsingWeapons()) keepWhenItIsReady = state;
    }

    /// <param name="state">Whether it is drawn.</param>
    public void drawOrKeepWeapon(bool state)
    {
        // A pair goes on without a current weapon; the methods for each view look for null
        // themselves.
        if (currentIKWeapon == null && !usingDualWeapon) return;

        if (isThirdPersonView) drawOrKeepWeaponThirdPerson(state);
        else
        {
            drawOrKeepWeaponFirstPerson(state);
            // The flag has just been written by the call above, so the gun hears the new state. In
            // third person the called method tells the gun itself.
            currentWeaponSystem?.setWeaponCarryState(false, carryingWeaponInFirstPerson);
        }

        if (state)
        {
            // A fresh draw settles what is in use, so an earlier pair is no longer to be brought
            // back.
            usingDualWeaponsPreviously = false;
            checkIfWeaponUseAmmoFromInventory();
            ShowSlot();
            updateCurrentChoosedDualWeaponIndex();
            checkToUpdateInventoryWeaponAmmoText();
        }
        // Keeping sets these times as well as drawing.
        setLastTimeFired();
        lastTimeWeaponUsed = lastTimeDrawWeapon = Time.Now;
    }

    void ShowSlot()
    {
        // In a pair the right weapon stands for both, so it is its slot that shows.
        if ((usingDualWeapon ? currentRightIKWeapon : currentIKWeapon) is { } weapon && weapon != null)
            checkShowWeaponSlotsParentWhenWeaponSelected(weapon.getWeaponSystemKeyNumber());
    }

    public void drawOrKeepWeaponThirdPerson(bool state)
    {
        if (currentIKWeapon == null) return;
        // Only drawing needs the weapons mode. Keeping must still work without it, because
        // setWeaponsModeActive switches the mode off before it puts the weapon away.
        if (state && !weaponsModeActive)
        {
            currentWeaponSystem.setWeaponCarryState(false, false);
            return;
        }
        if (!cursorLocked) lockOrUnlockCursor(true);
        if (!StandsForWeapons()) return;

        // The character's switch holds for any weapon; the weapon's own wish is asked here only
        // for a pair.
        if (useQuickDrawWeapon || usingDualWeapon && currentIKWeapon.isQuickDrawKeepDualWeaponActive())
        {
            if (state) quickDrawWeaponThirdPersonAction();
            else quickKeepWeaponThirdPersonAction();
        }
        else
        {
            currentWeaponSystem.setWeaponCarryState(state, false);
            setCarryingWeaponInThirdPersonState(state);
            enableOrDisableWeaponsHUD(state);
            if (!usingDualWeapon) getCurrentWeapon();
            if (state) FetchWeapon();
            else BringWeaponBack();
        }
        // Comes after the quick ways, which both switch the cursor off, and so has the last word
        // on it.
        enableOrDisableWeaponCursor(state);
    }

    /// <summary>Who mustn't crouch with a weapon gets up first.</summary>
    bool StandsForWeapons()
    {
        if (playerManager is not { crouching: true, canCrouchWhenUsingWeaponsOnThirdPerson: false }) return true;

        // Something may keep him down, so crouching is read again after the attempt. If it is
        // still true, the caller gives up before it has changed a carrying flag.
        playerManager.crouch();
        return !playerManager.crouching;
    }

    // the hands go to the weapon and tell when they are there
    void FetchWeapon()
    {
        // nobody sees it before his eyes while he looks closer at something far away
        if (fullBodyAwarenessActive && playerCameraManager is { usingZoomOn: true }) playerCameraManager.setZoom(false);
        updateWeaponHUDInfo();
        updateAmmo();
        currentIKWeapon.checkWeaponSidePosition();
        // With an IKManager the weapon waits for the hands to arrive. Without one nobody would
        // report that, so it is set moving at once.
        if (IKManager != null) IKManager.setIKWeaponState(true, currentIKWeapon.thirdPersonWeaponInfo, true, currentWeaponName);
        else weaponReadyToMove();
    }

    void BringWeaponBack()
    {
        currentWeaponSystem.enableHUD(false);
        // Aiming ends before the hands let go, and the gun is told separately, since
        // StopAimInThirdPerson does not reach it.
        StopAimInThirdPerson();
        currentWeaponSystem.setWeaponAimState(false, false);
        IKManager?.setIKWeaponState(false, currentIKWeapon.thirdPersonWeaponInfo, false, currentWeaponName);

        // A weapon that the hands had not yet taken has no way back to go; then it is enough that
        // the hands turn round. One with quick draw and no animation of its own skips the
        // movement.
        if (currentIKWeapon.carrying)
        {
            if (currentIKWeapon.thirdPersonWeaponInfo.useQuickDrawKeepWeapon && !currentIKWeapon.isUseDrawKeepWeaponAnimationActiveOnThisWeapon())
                weaponReadyToMoveDirectlyOnDrawHand();
            else weaponReadyToMove();
        }
        setAimAssistInThirdPersonState();
    }

    void StopAimInThirdPerson()
    {
        if (!aimingInThirdPerson) return;

        activateOrDeactivateAimMode(false);
        aimingInThirdPerson = false;
        ForgetShots();
        // The jump is given back only where aiming takes it away; with
        // canJumpWhileAimingThirdPerson it is left untouched.
        if (!canJumpWhileAimingThirdPerson) playerManager?.setcanJumpActiveState(true);
        enableOrDisableGrabObjectsManager(false);
    }

    public void drawOrKeepWeaponFirstPerson(bool state)
    {
        if (state && !weaponsModeActive) return;

        enableOrDisableWeaponsCamera(false);
        enableOrDisableWeaponsCamera(true);
        if (!cursorLocked) lockOrUnlockCursor(true);

        setCarryingWeaponInFirstPersonState(state);
        enableOrDisableWeaponsHUD(state);
        if (!usingDualWeapon) getCurrentWeapon();
        // A pair without a current weapon has its flag and HUD set by now; all that follows needs
        // a weapon.
        if (currentIKWeapon == null) return;

        if (state)
        {
            updateWeaponHUDInfo();
            updateAmmo();
            // When the view is already zoomed, the weapons camera starts from the main camera's
            // present field of view, so both show the same scale.
            if (playerCameraManager is { usingZoomOn: true })
                changeWeaponsCameraFov(true, playerCameraManager.getMainCameraCurrentFov(), currentIKWeapon.aimFovSpeed);
        }
        else
        {
            if (aimingInFirstPerson)
            {
                // The flag falls before changeCameraFov, which thus runs with aiming already over.
                aimingInFirstPerson = false;
                currentWeaponSystem.setWeaponAimState(false, false);
                changeCameraFov(false);
            }
            IKManager?.setUsingWeaponsState(false);
        }
        currentIKWeapon.drawOrKeepWeaponFirstPerson(state);
        enableOrDisableWeaponCursor(state);
        currentWeaponSystem.enableHUD(state);
    }

    public void quickDrawWeaponThirdPersonAction()
    {
        // Asked here again because quicChangeWeaponThirdPersonAction comes without passing
        // drawOrKeepWeaponThirdPerson.
        if (!StandsForWeapons()) return;

        playerCameraManager?.setOriginalRotationSpeed();
        setCarryingWeaponInThirdPersonState(true);
        getCurrentWeapon();
        enableOrDisableWeaponsHUD(true);
        updateWeaponHUDInfo();
        updateAmmo();
        if (usingDualWeapon) IKManager?.setUsingDualWeaponState(true);
        // The carrying flag is set even if there is no weapon; only the steps that touch one are
        // skipped.
        if (currentIKWeapon == null) return;

        currentIKWeapon.quickDrawWeaponThirdPersonAction();
        // Precedes the carry state, so the gun already knows about the pause when it hears that it
        // is drawn.
        currentWeaponSystem.setPauseDrawKeepWeaponSound();
        currentWeaponSystem.setWeaponCarryState(true, false);
        IKManager?.quickDrawWeaponState(currentIKWeapon.thirdPersonWeaponInfo);
        enableOrDisableWeaponCursor(false);
        if (!usingDualWeapon) currentIKWeapon.checkHandsPosition();
        ShowSlot();
    }

    public void quickKeepWeaponThirdPersonAction()
    {
        // The flag falls before the null check, so the character stops counting as carrying in
        // third person even when the weapon is gone.
        setCarryingWeaponInThirdPersonState(false);
        enableOrDisableWeaponsHUD(false);
        if (currentIKWeapon == null) return;

        currentWeaponSystem.enableHUD(false);
        IKManager?.setIKWeaponState(false, currentIKWeapon.thirdPersonWeaponInfo, false, currentWeaponName);
        currentIKWeapon.quickKeepWeaponThirdPersonAction();
        IKManager?.stopIKWeaponsActions();
        currentWeaponSystem.setPauseDrawKeepWeaponSound();
        currentWeaponSystem.setWeaponCarryState(false, false);
        enableOrDisableWeaponCursor(false);
        playerCameraManager?.setOriginalRotationSpeed();
        if (aimingInThirdPerson)
        {
            StopAimInThirdPerson();
            currentWeaponSystem.setWeaponAimState(false, false);
        }
        setAimAssistInThirdPersonState();
    }

    /// <summary>One goes and the next one comes within the same moment.</summary>
    public void quicChangeWeaponThirdPersonAction()
    {
        // Both halves work on currentIKWeapon, so the order is fixed: the old weapon is put away,
        // weaponChanged passes to the next, and only then is that one drawn. The change is
        // complete within this call, hence both flags go down at its end.
        quickKeepWeaponThirdPersonAction();
        weaponChanged();
        quickDrawWeaponThirdPersonAction();
        changingWeapon = keepingWeapon = false;
    }

    public void setCarryingWeaponInThirdPersonState(bool state)
    {
        // Written before TellCarrying, which reports what is in use afterwards.
        carryingWeaponInThirdPerson = state;
        checkExtraColliderOnFireWeaponOnFBA(state);
        if (fullBodyAwarenessActive)
        {
            // While a weapon is carried with full body awareness the body follows the camera with
            // weight 1; putting it away restores the original weight.
            if (state) headTrackManager?.setCameraBodyWeightValue(1);
            else setOriginalCameraBodyWeightValue();
        }
        TellCarrying(state);
    }

    public void setCarryingWeaponInFirstPersonState(bool state)
    {
        carryingWeaponInFirstPerson = state;
        TellCarrying(state);
    }

    void TellCarrying(bool state)
    {
        // Asks isUsingWeapons instead of passing the state on, because one view's flag does not
        // speak for the other.
        playerManager?.setPlayerUsingWeaponsState(isUsingWeapons());
        TellGun();
        // Only a draw is noted, so the name of the last weapon outlives its being put away.
        if (state && storePickedWeaponsOnInventory) playerInventoryManager?.setLastWeaponCarriedOnHandsName(currentWeaponName);
    }

    public void setOriginalCameraBodyWeightValue() => headTrackManager?.setOriginalCameraBodyWeightValue();

    /// <summary>What is held besides an aimed weapon goes where it points.</summary>
    public void enableOrDisableGrabObjectsManager(bool state)
    {
        if (!canGrabObjectsCarryingWeapons || grabObjectsManager == null) return;

        grabObjectsManager.setAimingState(state);
        // Whatever is held can't stay without an aim to follow, so it is dropped.
        if (!state) grabObjectsManager.dropObject();
    }

    public void setWeaponsModeActive(bool state)
    {
        // Compared before the field is overwritten; afterwards there would be no difference to
        // see.
        bool changes = state != weaponsModeActive;
        weaponsModeActive = state;
        // With notActivateWeaponsAtStart, nothing is drawn or kept until startInitialized is true.
        // The mode itself changes in any case.
        if (drawKeepWeaponWhenModeChanged && canMove && !playerIsBusy() && checkIfWeaponsAvailable() && (startInitialized || !notActivateWeaponsAtStart))
        {
            checkTypeView();
            if (!state)
            {
                checkIfKeepSingleOrDualWeapon();
                disableFreeFireModeState();
            }
            else
            {
                // Setting the mode to on twice does not draw a second time, but it still ends the
                // pause. Switching off has no such check, so a weapon still in the hands is put
                // away even if the mode was off already.
                if (changes && !drawWeaponsPaused && !isUsingWeapons()) checkIfDrawSingleOrDualWeapon();
                drawWeaponsPaused = false;
            }
        }
        // Events and quick access slots follow real changes only; a repeated state stops here.
        if (!changes) return;

        checkEventsOnStateChange(state);
        if (storePickedWeaponsOnInventory) playerInventoryManager?.checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromFireWeaponsMode(state);
    }

    public bool isWeaponsModeActive() => weaponsModeActive;
    public bool canUseWeapons() => weaponsModeActive;

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void checkIfDrawSingleOrDualWeapon()
    {
        // The memory is used up whether or not the pair can come back. If one of the two has
        // become unusable, the single current weapon is drawn instead.
        if (usingDualWeaponsPreviously)
        {
            usingDualWeaponsPreviously = false;
            if (Usable(currentRightIKWeapon) && Usable(currentLeftIkWeapon))
            {
                drawDualWeapons();
                return;
            }
        }
        if (currentIKWeapon is not { currentWeapon: true }) return;

        // The request set after an action delays one draw; DrawAfterAction clears it at once.
        if (activateWaitOnDrawWeaponWithAnimationOnThirdPerson) DrawAfterAction();
        else drawWeaponAIInput();
    }

    public void checkIfKeepSingleOrDualWeapon()
    {
        bool isCarried = isPlayerCarringWeapon();
        if (!isCarried && !isUsingWeapons()) return;

        if (usingDualWeapon)
        {
            if (isCarried) keepDualWeapons();
            else disableCurrentDualWeapon();
            // Lets checkIfDrawSingleOrDualWeapon bring back the pair and not just one weapon.
            usingDualWeaponsPreviously = true;
        }
        // one that is on its way back stays on it
        else if (isCarried) keepWeaponAIInput();
        else disableCurrentWeapon();
    }

    /// <summary>Empties the hands at once, for somebody who needs them.</summary>
    public void checkIfDisableCurrentWeapon()
    {
        if (!isUsingWeapons()) return;

        if (!usingDualWeapon) disableCurrentWeapon();
        else
        {
            usingDualWeaponsPreviously = true;
            disableCurrentDualWeapon();
        }
    }

    public void disableCurrentWeapon()
    {
        if (!isUsingWeapons() || currentIKWeapon == null) return;

        // The aiming flags are cleared further down, but the aim assist at the end must still know
        // which view was aimed in.
        var (aimedOutside, aimedWithin) = (aimingInThirdPerson, aimingInFirstPerson);
        // Movements stop first, or a weapon still on its way could go on after it has been put
        // away.
        ForEachInUse(static weapon =>
        {
            weapon.stopWeaponMovement();
            weapon.checkIfDisableCurrentWeaponIfEnableOrDisableIKOnWeaponsInProcess();
        });
        if (aimingInThirdPerson)
        {
            activateOrDeactivateAimMode(false);
            IKManager?.disableIKWeight();
        }
        if (aimingInFirstPerson) playerManager?.enableOrDisableAiminig(false);
        changeCameraFov(false);

        EachGun(static gun =>
        {
            gun.setPauseDrawKeepWeaponSound();
            gun.setWeaponAimState(false, false);
            gun.setWeaponCarryState(false, false);
            gun.enableHUD(false);
        });
        aimingInThirdPerson = aimingInFirstPerson = false;
        ForgetShots();
        if (!canJumpWhileAimingThirdPerson) playerManager?.setcanJumpActiveState(true);

        // Both views are cleared one after the other, not either or, so a flag left over from the
        // other view goes too.
        if (carryingWeaponInThirdPerson)
        {
            setCarryingWeaponInThirdPersonState(false);
            ForEachInUse(static weapon => weapon.quickKeepWeaponThirdPerson());
            // hands that are still on their way to it turn back
            IKManager?.stopIKWeaponsActions();
        }
        if (carryingWeaponInFirstPerson)
        {
            setCarryingWeaponInFirstPersonState(false);
            ForEachInUse(static weapon =>
            {
                weapon.quickKeepWeaponFirstPerson();
                // The arms belong to first person and would stay in sight without their weapon.
                weapon.enableOrDisableFirstPersonArms(false);
            });
        }
        enableOrDisableWeaponsHUD(false);
        enableOrDisableWeaponCursor(false);
        playerCameraManager?.setOriginalRotationSpeed();
        // Runs only for the view that is on now, and only if an aim was broken off in it.
        if (aimedOutside && isThirdPersonView) setAimAssistInThirdPersonState();
        if (aimedWithin && !isThirdPersonView) setAimAssistInFirstPersonState();
        if (usingDualWeapon) EndPair();
    }

    /// <summary>An action has ended, and its animation still leaves the body.</summary>
    public void checkIfDrawWeaponWithAnimationAfterAction()
    {
        // Only leaves a request; the draw itself comes with checkIfDrawSingleOrDualWeapon. A
        // character without a camera counts as not being in first person.
        if (weaponsModeActive && playerCameraManager?.isFirstPersonActive() != true && currentIKWeapon is { currentWeapon: true })
            activateWaitOnDrawWeaponWithAnimationOnThirdPerson = currentIKWeapon.isUseDrawKeepWeaponAnimationActive();
    }

    public void setActivateWaitOnDrawWeaponWithAnimationOnThirdPersonState(bool state) => activateWaitOnDrawWeaponWithAnimationOnThirdPerson = state;

    void DrawAfterAction()
    {
        activateWaitOnDrawWeaponWithAnimationOnThirdPerson = false;
        // A second start during the wait would save the keys as switched off, and they would stay
        // so afterwards.
        if (drawAfterAction is { IsRunning: true }) return;

        StartRoutine(ref drawAfterAction, Steps());

        IEnumerator<Wait> Steps()
        {
            (inputWasActive, generalWeaponsInputActive) = (generalWeaponsInputActive, false);
            yield return Wait.Seconds(AfterAction);
            // The keys come back before the check below, which reads them. That check is made
            // after the wait because the character may have died or left the weapons mode in those
            // .6 seconds.
            generalWeaponsInputActive = inputWasActive;
            if (canMove && generalWeaponsInputActive && weaponsModeActive) drawWeaponAIInput();
        }
    }

    protected override void OnDisable()
    {
        // nobody else would give the keys back
        if (drawAfterAction is { IsRunning: true }) generalWeaponsInputActive = inputWasActive;
        // Follows the check above, which has to find the routine still running.
        StopRoutine(ref drawAfterAction);
        stopShowObjectMessageCoroutine();
    }

    public void setDrawWeaponsPausedState(bool state) => drawWeaponsPaused = state;

    /// <summary>As the designer set them, before somebody was in a hurry.</summary>
    bool? originalUseQuickDrawWeapon, originalForceWeaponToUseQuickDrawKeepWeaponActive, originalIgnoreUseDrawKeepWeaponAnimation;

    public void setUseQuickDrawWeaponState(bool state) => Change(ref useQuickDrawWeapon, ref originalUseQuickDrawWeapon, state);
    /// <summary>
    /// If nothing was ever changed there is no original, and the present value stays.
    /// </summary>
    public void setOriginalUseQuickDrawWeaponState() => useQuickDrawWeapon = originalUseQuickDrawWeapon ?? useQuickDrawWeapon;
    public void setForceWeaponToUseQuickDrawKeepWeaponActiveState(bool state) =>
        Change(ref forceWeaponToUseQuickDrawKeepWeaponActive, ref originalForceWeaponToUseQuickDrawKeepWeaponActive, state);
    public void setOriginalForceWeaponToUseQuickDrawKeepWeaponActiveState() =>
        forceWeaponToUseQuickDrawKeepWeaponActive = originalForceWeaponToUseQuickDrawKeepWeaponActive ?? forceWeaponToUseQuickDrawKeepWeaponActive;
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) =>
        Change(ref ignoreUseDrawKeepWeaponAnimation, ref originalIgnoreUseDrawKeepWeaponAnimation, state);
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() =>
        ignoreUseDrawKeepWeaponAnimation = originalIgnoreUseDrawKeepWeaponAnimation ?? ignoreUseDrawKeepWeaponAnimation;

    static void Change(ref bool value, ref bool? original, bool state)
    {
        // Only the first change saves the value. From false, set to true twice, the original
        // remains false, and that is what the way back gives. It is not forgotten afterwards, so
        // later changes return to the same value.
        original ??= value;
        value = state;
    }
}
