namespace Qorvel;

/// <summary>Third person, first person and the full-body view, and how the player changes between them.</summary>
public partial class playerCamera
{
    /// <summary>At the beginning the view to start in.</summary>
    public bool firstPersonActive, fullBodyAwarenessActive;
    /// <summary>The full-body view takes the place of first person.</summary>
    public bool fullBodyAwarenessEnabled;
    public bool changeCameraViewEnabled = true;
    /// <summary>Where a zone allows it, the button also leads to its standing camera.</summary>
    public bool toogleCameraViewToThirdFirstAndLockedEnabled = true;
    public bool useEventOnThirdFirstPersonViewChange;
    public EventList setThirdPersonEvent = new(), setFirstPersonEvent = new();
    public bool useEventOnFBAViewChange;
    public EventList eventOnEnableFBA = new(), eventOnDisableFBA = new();

    [RunTime] public bool pausePlayerCameraViewChange;
    /// <summary>The character has a body of its own kind, which the full-body view doesn't know.</summary>
    [RunTime] public bool usingGenericModelActive;

    bool originalChangeCameraViewEnabled;

    bool UsesFullBody => fullBodyAwarenessEnabled && !usingGenericModelActive;

    public override bool isFirstPersonActive() => firstPersonActive;
    public override bool isFullBodyAwarenessEnabled() => fullBodyAwarenessEnabled;
    public bool isFullBodyAwarenessActive() => fullBodyAwarenessActive;
    public void setFullBodyAwarenessActiveState(bool state) => fullBodyAwarenessActive = state;
    public void setFullBodyAwarenessEnabled(bool state) => fullBodyAwarenessEnabled = state;
    public void setUsingGenericModelActiveState(bool state) => usingGenericModelActive = state;

    public bool isChangeCameraViewEnabled() => changeCameraViewEnabled && !pausePlayerCameraViewChange;
    public bool isPausePlayerCameraViewChangeActive() => pausePlayerCameraViewChange;
    public void setPausePlayerCameraViewChangeState(bool state) => pausePlayerCameraViewChange = state;
    public void enableOrDisableChangeCameraView(bool state) => changeCameraViewEnabled = state;
    public void setOriginalchangeCameraViewEnabledValue() => changeCameraViewEnabled = originalChangeCameraViewEnabled;
    public void enableOrDisableAllChangeCameraEnabledView(bool state) => changeCameraViewEnabled = moveCameraPositionWithMouseWheelActive = state;
    public void setOriginalAllChangeCameraViewEnabledState()
    {
        setOriginalchangeCameraViewEnabledValue();
        setOriginalMoveCameraPositionWithMouseWheelActiveState();
    }

    /// <summary>Changes the view, unless the character aims over its shoulder or looks through its scanner.</summary>
    public void changeCameraToThirdOrFirstView()
    {
        // who fires from the hip only seems to aim
        bool aims = playerControllerManager is { aimingInThirdPerson: true } && !checkToKeepAfterAimingFromShooting && !aimingFromShooting
            && weaponsManager is not ({ aimingWeaponFromShooting: true } or { checkToKeepWeaponAfterAimingWeaponFromShooting: true });
        if (!aims && scannerManager is not { scannerModeIsActivated: true }) changeCameraView();
    }

    public void changeCameraToThirdOrFirstView(bool state)
    {
        if (state != firstPersonActive) changeCameraToThirdOrFirstView();
    }

    /// <summary>Leaves the full-body view for third person, or the other way round.</summary>
    public void setCameraOnThirdPersonOrFBAView(bool state)
    {
        if (state == fullBodyAwarenessActive) changeCameraView();
    }

    public void changeTypeView()
    {
        changeAimSide();
        changeCameraToThirdOrFirstView();
    }

    public void changeCameraView()
    {
        if (playerControllerManager is null) return;

        // the body may have changed to one that can't be looked out of
        bool losesHead = fullBodyAwarenessActive && !UsesFullBody;
        firstPersonActive = !UsesFullBody && !firstPersonActive && !losesHead;
        fullBodyAwarenessActive = UsesFullBody && !fullBodyAwarenessActive;
        if (firstPersonActive) activateFirstPersonCamera();
        else deactivateFirstPersonCamera();

        setFirstOrThirdHeadBobView(firstPersonActive);
        playerControllerManager.setLastTimeMoved();
        powersManager?.changeCameraToThirdOrFirstView(firstPersonActive);
        gravityManager?.changeCameraView(firstPersonActive);
        if (firstPersonActive) grabObjectsManager?.setAimingState(true);
        else checkIfDropObjectIfNotPhysical(true);

        if (UsesFullBody || losesHead)
        {
            weaponsManager?.setFullBodyAwarenessActiveState(fullBodyAwarenessActive, false, pivotCameraTransform);
            resetCurrentCameraStateAtOnce();
            configureCameraAndPivotPositionAtOnce();
        }
        else weaponsManager?.setCurrentWeaponsParent(firstPersonActive);
        if (!fullBodyAwarenessActive) checkResetLeanState(true);
        playerControllerManager.checkChangeCameraViewStateOnExternalControllerBehavior();
    }

    public void activateFirstPersonCamera()
    {
        firstPersonActive = true;
        ShowView();
    }

    public void deactivateFirstPersonCamera()
    {
        firstPersonActive = false;
        ShowView();
    }

    /// <summary>Tells everybody on the character who looks different, or moves differently, in another view.</summary>
    public void updatePlayerStatesToView()
    {
        var controller = playerControllerManager;
        if (controller is null) return;

        controller.checkAnimatorIsEnabled(firstPersonActive);
        characterStateIconManager?.checkCharacterStateIconForViewChange();
        controller.setFootStepManagerState(firstPersonActive);
        grabObjectsManager?.checkPhysicalObjectGrabbedPosition(firstPersonActive);

        // on an edge there is nothing right below him
        bool stands = controller.isPlayerOnGround() || controller.checkIfPlayerOnGroundWithRaycast();
        SetOnGround(stands);
        controller.setFirstPersonViewActiveState(firstPersonActive);
        // answers by preparing the camera in the head
        controller.setFullBodyAwarenessActiveState(fullBodyAwarenessActive);
        if (fullBodyAwarenessEnabled && useEventOnFBAViewChange) (fullBodyAwarenessActive ? eventOnEnableFBA : eventOnDisableFBA).Call();

        if (usingGenericModelActive) controller.setExternalCharacterMeshListGameObjectState(!firstPersonActive);
        else controller.setCharacterMeshGameObjectState(!firstPersonActive);
        if (useEventOnThirdFirstPersonViewChange) (firstPersonActive ? setFirstPersonEvent : setThirdPersonEvent).Call();
        if (!useCustomThirdPersonAimActivePaused) ForgetCustomAim();
        // the new way of moving may have thought otherwise for a moment
        SetOnGround(stands);

        headBobManager?.setFirstPersonViewActiveState(firstPersonActive);
        if (weaponsManager != null) weaponsManager.firstPersonActive = firstPersonActive;

        void SetOnGround(bool state)
        {
            controller.setOnGroundState(state);
            controller.setOnGroundAnimatorIDValueWithoutCheck(state);
        }
    }

    public void checkIfDropObjectIfNotPhysical(bool state) => grabObjectsManager?.checkIfDropObjectIfNotPhysical(state);

    void ShowView()
    {
        setCameraState(StandingState(crouching));
        updatePlayerStatesToView();
        updateReticleActive();
    }

    /// <summary>The state of the present view when nobody aims.</summary>
    string StandingState(bool crouches) =>
        firstPersonActive ? crouches ? defaultFirstPersonCrouchStateName : defaultFirstPersonStateName
        : fullBodyAwarenessActive ? crouches ? defaultFullBodyAwarenessCrouchStateName : defaultFullBodyAwarenessStateName
        : crouches ? defaultThirdPersonCrouchStateName : defaultThirdPersonStateName;
}
