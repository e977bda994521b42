/*
 * Decides when a character aims a power and brings arm, body, camera, cursor and throw preview in
 * line with that. In third person the key and the trigger both end up in useAimMode, which flips
 * or keeps the aim and then calls activateAimMode or deactivateAimMode; first person is entered
 * and left through changeCameraToThirdOrFirstView. An aim raised by firing passes through two
 * states, usingFreeFireMode while the key to fire is held and aimsOnAfterFiring for a while
 * afterwards. Both tell useAimMode who owns the aim, so they have to be set or cleared before it
 * is called.
 */
namespace Qorvel;

/// <remarks>With the arm, in either view. In first person a power is aimed as long as the view lasts.</remarks>
public partial class otherPowers
{
    /// <summary>Who fires without aiming aims by that, and a little longer.</summary>
    public bool canFirePowersWithoutAiming;
    public bool useAimCameraOnFreeFireMode;
    /// <summary>Such shots go to whoever stands before him.</summary>
    public bool freeFireIsLed;
    /// <summary>
    /// Seconds since the last shot: fired at 10, the arm sinks after 10.85.
    /// </summary>
    public float timeToStopAimAfterStopFiring = 0.85f;
    public bool useAimAssistInThirdPerson, useMaxDistanceToCameraCenterAimAssist;
    public bool useAimAssistInLockedCamera = true;
    public float maxDistanceToCameraCenterAimAssist;
    public bool runWhenAimingPowerInThirdPerson, stopRunIfPreviouslyNotRunning;
    public bool canCrouchWhenUsingPowersOnThirdPerson = true;
    public bool setNewAnimatorCrouchID;
    public int newAnimatorCrouchID;
    public bool useLowerRotationSpeedAimedThirdPerson;
    public float verticalRotationSpeedAimedInThirdPerson = 4, horizontalRotationSpeedAimedInThirdPerson = 4;

    public bool headLookWhenAiming;
    public float headLookSpeed;
    public Transform headLookTarget;
    public bool useUpperBodyRotationSystemToAim = true;
    public bool usePowerRotationPoint;
    public Transform powerRotationPoint;
    public weaponRotationPointInfo rotationPointInfo = new();
    /// <summary>Shows where a throw would go.</summary>
    public launchTrayectory parable;

    public bool useEventOnStartStopAim;
    public EventList eventOnStartAim = new(), eventOnStopAim = new();

    [RunTime] public bool usingPowers;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    /// <summary>Fires without having aimed, as long as the key is held.</summary>
    [RunTime] public bool usingFreeFireMode;

    /// <summary>
    /// The first is what the aim key says, the second that the aim is only left over from firing.
    /// They are kept apart so that the key can take over such an aim.
    /// </summary>
    bool aimModeInputPressed, aimsOnAfterFiring;
    /// <summary>
    /// Whether he ran when the aim began, so that its end stops only a run that the aim started.
    /// </summary>
    bool ranBefore;

    /// <summary>
    /// Whoever holds the aim key chooses his own target, so only shots without it are led.
    /// </summary>
    internal bool LeadsShots => freeFireIsLed && !firstPersonActive && !aimModeInputPressed;

    /// <summary>
    /// Without a controller this is true, since null isn't false; only a clear no from it means
    /// another kind of world.
    /// </summary>
    bool In3dWorld => playerControllerManager?.isPlayerMovingOn3dWorld() != false;

    public void inputSetAimPowerState(bool state)
    {
        if (!HearsKeys) return;

        aimModeInputPressed = state;
        // If the key agrees with the present aim there is nothing to flip. An aim by firing is the
        // exception: it is on already, but the key still has to take it over.
        if (state != aimingInThirdPerson || aimsOnAfterFiring || usingFreeFireMode) useAimMode();
    }

    public void inputAimPower()
    {
        if (!HearsKeys) return;

        // This key works as a switch, so the stored state is flipped with each press and not taken
        // from the key being down.
        aimModeInputPressed = !aimModeInputPressed;
        useAimMode();
    }

    /// <summary>On, or off again.</summary>
    public void useAimMode()
    {
        if (!canMove || !settings.aimModeEnabled || firstPersonActive || playerControllerManager.sphereModeActive || !StandsUp()) return;

        // Read before anything changes, because disableFreeFireModeState below clears both flags.
        bool byFiring = usingFreeFireMode || aimsOnAfterFiring;
        // An aim raised by firing is kept and not flipped. If the aim key is pressed during free
        // fire, the aim stays on, free fire ends, and activateAimMode runs again, now with the aim
        // camera. When the key is let go, byFiring is false and the aim is flipped off.
        if (!aimingInThirdPerson || !byFiring) aimOrKeepPower();
        if (aimModeInputPressed && byFiring) disableFreeFireModeState();

        if (aimingInThirdPerson) activateAimMode();
        else deactivateAimMode();
        if (runWhenAimingPowerInThirdPerson && !usingFreeFireMode) RunWhileAiming();
    }

    bool StandsUp()
    {
        if (canCrouchWhenUsingPowersOnThirdPerson || !playerControllerManager.crouching) return true;

        // The controller may leave him crouching, so its state is asked for again, and he doesn't
        // aim unless he stands.
        playerControllerManager.crouch();
        return !playerControllerManager.crouching;
    }

    public void aimOrKeepPowerInThirdPerson(bool state)
    {
        aimingInThirdPerson = state;
        playerControllerManager?.setAimingPowersState(state);
        // 0 puts the usual crouch back.
        if (setNewAnimatorCrouchID) playerControllerManager?.setCurrentCrouchIDValue(state ? newAnimatorCrouchID : 0);
    }

    public void aimOrKeepPowerInFirstPerson(bool state)
    {
        aimingInFirstPerson = state;
        playerControllerManager?.setAimingPowersState(state);
    }

    /// <summary>The other way in the view that he has.</summary>
    public void aimOrKeepPower()
    {
        if (firstPersonActive) aimOrKeepPowerInFirstPerson(!aimingInFirstPerson);
        else aimOrKeepPowerInThirdPerson(!aimingInThirdPerson);
    }

    public void setAimOrKeepPowerState(bool firstPersonState, bool thirdPersonState)
    {
        aimingInFirstPerson = firstPersonState;
        aimOrKeepPowerInThirdPerson(thirdPersonState);
    }

    public void keepPower() => setAimOrKeepPowerState(false, false);

    void RunWhileAiming()
    {
        // Reads the aim after useAimMode has settled it: on means the aim has begun, off that it
        // has ended.
        if (aimingInThirdPerson)
        {
            ranBefore = playerControllerManager.isPlayerRunning();
            if (!ranBefore) playerControllerManager.checkIfCanRun();
        }
        else if (stopRunIfPreviouslyNotRunning && !ranBefore) playerControllerManager.stopRun();
    }

    public bool isAimingPower() => aimingInThirdPerson || aimingInFirstPerson;
    public bool isAimingPowerInFirstPerson() => aimingInFirstPerson;
    public bool isAimingPowerInThirdPerson() => aimingInThirdPerson;
    public bool isUsingPowers() => usingPowers;

    /// <summary>The arm rises, and body and camera turn to what is aimed at.</summary>
    public void activateAimMode()
    {
        grabObjectsManager?.checkIfDropObjectIfPhysical();
        // Shots without aiming leave the camera where it is, unless useAimCameraOnFreeFireMode
        // asks for it.
        if (!(usingFreeFireMode && canFirePowersWithoutAiming) || useAimCameraOnFreeFireMode) playerCameraManager?.activateAiming();
        if (headLookWhenAiming) IKSystemManager?.setHeadLookState(true, headLookSpeed, headLookTarget);
        playerControllerManager?.enableOrDisableAiminig(true);
        setUsingPowersState(true);
        enableOrDisablePowerCursor(true);
        grabObjectsManager?.setAimingState(true);
        IKSystemManager?.setCurrentAimModeType("Powers");
        IKSystemManager?.changeArmState(1);
        TurnBody(true);
        AssistAim(true);
        checkParableTrayectory(true);
        if (!usingFreeFireMode && useLowerRotationSpeedAimedThirdPerson)
            playerCameraManager?.changeRotationSpeedValue(verticalRotationSpeedAimedInThirdPerson, horizontalRotationSpeedAimedInThirdPerson);
        checkEventsOnAimStateChange(true);
    }

    /// <summary>
    /// Undoes what activateAimMode did, with the camera included.
    /// </summary>
    public void deactivateAimMode() => StopAiming(cameraToo: true);

    /// <summary>
    /// A change of view passes false, so that the camera isn't told to leave its aim while it is
    /// being switched.
    /// </summary>
    void StopAiming(bool cameraToo)
    {
        if (headLookWhenAiming) IKSystemManager?.setHeadLookState(false, headLookSpeed, headLookTarget);
        if (cameraToo) playerCameraManager?.deactivateAiming();
        playerControllerManager?.enableOrDisableAiminig(false);
        setUsingPowersState(false);
        enableOrDisablePowerCursor(false);
        grabObjectsManager?.checkIfDropObjectIfNotPhysical(true);
        IKSystemManager?.changeArmState(0);
        TurnBody(false);
        // Clears the flags for both views, so a caller that goes on aiming in first person must
        // set its flag afterwards.
        keepPower();
        AssistAim(false);
        checkParableTrayectory(false);
        removeLocatedEnemiesIcons();
        if (useLowerRotationSpeedAimedThirdPerson) playerCameraManager?.setOriginalRotationSpeed();
        checkEventsOnAimStateChange(false);
    }

    public void checkEventsOnAimStateChange(bool state)
    {
        if (useEventOnStartStopAim) (state ? eventOnStartAim : eventOnStopAim).Call();
    }

    public void setUsingPowersState(bool state)
    {
        usingPowers = state;
        playerControllerManager?.setUsingPowersState(state);
    }

    void TurnBody(bool state)
    {
        // The upper body is bent only in the 3D world and if there is something to bend it;
        // otherwise the head's tracking does the turning. Both starting and ending pass through
        // the same choice.
        if (useUpperBodyRotationSystemToAim && In3dWorld && upperBodyRotationManager is { } body)
        {
            if (state && usePowerRotationPoint)
            {
                body.setCurrentWeaponRotationPoint(powerRotationPoint, rotationPointInfo, -1);
                body.setUsingWeaponRotationPointState(true);
            }
            body.enableOrDisableIKUpperBody(state);
        }
        else if (headTrackManager is { } head)
        {
            if (state) head.setCameraBodyWeightValue(1);
            else head.setOriginalCameraBodyWeightValue();
            head.setHeadTrackActiveWhileAimingState(state);
            head.setCanUseHeadTrackOnLockedCameraActiveState(state);
        }
    }

    void AssistAim(bool state)
    {
        if (!useAimAssistInThirdPerson || playerControllerManager.turnBasedCombatActionActive || playerCameraManager is not { } view) return;

        // for a moment, or he couldn't look elsewhere any more
        if (state && view.isCameraTypeFree()) view.setLookAtTargetEnabledStateDuration(true, view.timeToStopAimAssist, true);
        view.setCurrentLockedCameraCursor(state ? settings.cursor?.Get<Pane>() : null);
        view.setMaxDistanceToCameraCenter(useMaxDistanceToCameraCenterAimAssist, maxDistanceToCameraCenterAimAssist);
        // A free camera got its look for a limited time above; a locked one is set on its target
        // here, and only if that is wanted.
        if (state && !view.isCameraTypeFree() && useAimAssistInLockedCamera) view.setLookAtTargetOnLockedCameraState();
        view.setLookAtTargetState(state, null);
        if (state) view.disableStrafeModeActivateFromNoTargetsFoundActive();
    }

    /// <summary>The key to fire aims, too.</summary>
    void AimToFire()
    {
        if (!canFirePowersWithoutAiming || firstPersonActive || playerControllerManager.playerNavMeshEnabled) return;

        // Elsewhere than in the 3D world there is no free fire. The aim is marked as left over
        // from firing at once, so StopAimingAfterFiring can end it later.
        if (!In3dWorld)
        {
            if (aimingInThirdPerson) return;

            useAimMode();
            // Set after useAimMode, which would clear it again if the aim key were held.
            aimsOnAfterFiring = true;
        }
        else if (!aimingInThirdPerson || aimsOnAfterFiring)
        {
            // Firing again during the wait turns the leftover aim back into free fire and leaves
            // the arm up. An aim held by the key comes to neither branch and stays as it is.
            SetFreeFire(true);
            AimOnAfterFiring(false);
            if (aimingInThirdPerson) return;

            aimModeInputPressed = false;
            useAimMode();
        }
    }

    void StopFiringByAim()
    {
        // Has to be asked before free fire is cleared in the next step, or the aim would never be
        // marked for its delayed end.
        if (In3dWorld && aimingInThirdPerson && usingFreeFireMode) AimOnAfterFiring(true);
        SetFreeFire(false);
    }

    void SetFreeFire(bool state)
    {
        usingFreeFireMode = state;
        playerControllerManager?.setUsingFreeFireModeState(state);
        playerCameraManager?.setAimingFromShootingState(state);
    }

    void AimOnAfterFiring(bool state)
    {
        aimsOnAfterFiring = state;
        playerControllerManager?.setCheckToKeepWeaponAfterAimingWeaponFromShootingState(state);
        playerCameraManager?.setCheckToKeepAfterAimingFromShootingState(state);
    }

    void StopAimingAfterFiring()
    {
        if (canMove && !firstPersonActive && aimingInThirdPerson && aimsOnAfterFiring && Time.Now > lastTimeFired + timeToStopAimAfterStopFiring)
            disableFreeFireModeAfterStopFiring();
    }

    public void disableFreeFireModeAfterStopFiring()
    {
        headTrackManager?.setOriginalCameraBodyWeightValue();
        // Cleared before useAimMode, which would otherwise take the aim for one to keep. With both
        // flags off it flips the aim and the arm goes down.
        AimOnAfterFiring(false);
        aimModeInputPressed = false;
        useAimMode();
        disableFreeAimArmsState();
    }

    public void disableFreeFireModeState()
    {
        SetFreeFire(false);
        AimOnAfterFiring(false);
    }

    public void changeCameraToThirdOrFirstView(bool state)
    {
        // The old view's aim is ended while firstPersonActive still tells of that view. It also
        // clears aimingInFirstPerson, which is why that is set only further down.
        StopAiming(cameraToo: false);
        firstPersonActive = state;
        PlaceMuzzle();
        aimingInFirstPerson = state;
        if (!powersModeActive) return;

        // In third person this hides the preview, since StopAiming has just cleared that aim; in
        // first person it shows if the power has one for it.
        checkParableTrayectory(true);
        if (state) enableOrDisablePowerCursor(true);
        setUsingPowersState(state);
    }

    public void enableOrDisablePowerCursor(bool state)
    {
        // Without a cursor the camera isn't told about the reticle either.
        if (settings.cursor == null) return;

        settings.cursor.Active = state;
        if (state) checkCustomReticle();
        playerCameraManager?.checkUpdateReticleActiveState(state);
    }

    public void checkCustomReticle()
    {
        // With no current power this is false, and the regular reticle shows.
        bool custom = currentPower is { useCustomReticle: true };
        if (settings.regularReticle != null) settings.regularReticle.Active = !custom;
        if (settings.customReticle != null) settings.customReticle.Active = custom;
        if (custom && settings.customReticleImage != null) settings.customReticleImage.Texture = currentPower.customReticle;
    }

    public void checkParableTrayectory(bool state)
    {
        if (parable == null || currentPower is not { } power) return;

        // The power must throw its projectile and want a preview in the very view in which he
        // aims; otherwise the preview is switched off, even with state true.
        bool shown = state && power.launchProjectile &&
            (aimingInThirdPerson && power.activateLaunchParableThirdPerson || aimingInFirstPerson && power.activateLaunchParableFirstPerson);
        // Set before the preview is switched on, so that it starts from the muzzle.
        if (shown) parable.shootPosition = shootsettings.shootZone;
        parable.changeParableState(shown);
    }

    public void changePlayerMode(bool state)
    {
        enableOrDisablePowerCursor(state);
        checkParableTrayectory(state);
    }

    public void checkIfChangePlayerMode()
    {
        if (usingPowers) changePlayerMode(true);
    }

    public void checkIfChangePlayerModeAccordingToViewType() => changePlayerMode(firstPersonActive);

    /// <summary>An action has the arms for itself.</summary>
    public void enableOrDisableIKOnPowersDuringAction(bool state)
    {
        // False comes when the action begins and true when it ends, so the flag is the reverse.
        actionActive = !state;
        TurnBody(state);
        IKSystemManager?.changeArmState(state ? 1 : 0);
    }

    public void resetPowerFiringAndAimingIfPlayerDisabled()
    {
        if (!powersModeActive) return;

        disableFreeAimArmsState();
        // Clears the marks of firing before the aim ends, so that no delayed end is left waiting
        // for him.
        disableFreeFireModeState();
        BreakOff();
        // In first person the aim belongs to the view and stays with it.
        if (!firstPersonActive) deactivateAimMode();
        IKSystemManager?.disableArmsState();
    }
}
