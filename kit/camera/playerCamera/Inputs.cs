namespace Qorvel;

/// <summary>What the player's keys and buttons do with the camera.</summary>
public partial class playerCamera
{
    public void setCameraActionsInputEnabledState(bool state) => Claims.Set(Claims.Anybody, Claim.ViewKeys, !state);
    public void enableCameraActionsInput() => setCameraActionsInputEnabledState(true);
    public void disableCameraActionsInput() => setCameraActionsInputEnabledState(false);

    bool TakesActions => cameraActionsInputEnabled && isCameraTypeFree() && cameraCanBeUsed;
    bool TakesLean => cameraActionsInputEnabled && leanInputEnabled;

    bool TakesLocked => cameraActionsInputEnabled && !isCameraTypeFree() && currentLockedCameraAxisInfo != null;

    /// <summary>In a view of the scene's he may be free to turn it, or to leave it.</summary>
    public bool TurnsView => isCameraTypeFree() || currentLockedCameraAxisInfo is { canRotateCameraHorizontally: true } or { cameraCanRotate: true };
    public bool ChangesView => isCameraTypeFree() || currentLockedCameraAxisInfo is { canChangeCameraToFreeViewByInput: true };

    public bool BringsNearer => isCameraTypeFree() ? !IsInHead || settings.zoomEnabled : currentLockedCameraAxisInfo is { canUseZoom: true };

    bool IsInHead => firstPersonActive || playerControllerManager is { fullBodyAwarenessActive: true };

    /// <summary>Changes the view; where that is forbidden, only the shoulder. In a view of the scene's it leads out of it, if that allows it.</summary>
    public void inputChangeCameraView()
    {
        if (playerIsBusy() || playerControllerManager is not { canMove: true } || weaponsManager is { editingWeaponAttachments: true }) return;

        bool isFree = isCameraTypeFree(), looksFromWithin = firstPersonActive || fullBodyAwarenessActive;
        if (isFree && !temporalCameraViewToLockedCameraActive)
        {
            if (isChangeCameraViewEnabled()) changeTypeView();
            else changeAimSide();
        }
        // from the third person on to his own eyes, and from there back to the view
        else if (isFree && !looksFromWithin && toogleCameraViewToThirdFirstAndLockedEnabled && isChangeCameraViewEnabled()) changeTypeView();
        else
        {
            if (looksFromWithin) changeTypeView();
            ToggleView();
        }
    }

    public void inputRotateLockedCameraToRight(bool holdingButton)
    {
        if (TakesLocked && !currentLockedCameraAxisInfo.ignoreCameraRotationToLeftAndRightInput) setLockedCameraRotationActiveToRight(holdingButton);
    }

    public void inputRotateLockedCameraToLeft(bool holdingButton)
    {
        if (TakesLocked && !currentLockedCameraAxisInfo.ignoreCameraRotationToLeftAndRightInput) setLockedCameraRotationActiveToLeft(holdingButton);
    }

    public void inputToggleLockedCameraRotation()
    {
        if (TakesLocked && currentLockedCameraAxisInfo.useLockedCameraRotationInputToggle)
            lockedCameraRotationInputToggleActive = !lockedCameraRotationInputToggleActive;
    }

    public void inputMoveLockedCameraZoomOn() => inputMoveLockedCameraZoom(true);
    public void inputMoveLockedCameraZoomOff() => inputMoveLockedCameraZoom(false);

    public void inputMoveLockedCameraZoom(bool moveForward)
    {
        if (TakesLocked && currentLockedCameraAxisInfo.useZoomByMovingCamera)
            lockedCameraZoomMovingCameraValue += moveForward ? currentLockedCameraAxisInfo.zoomByMovingCameraAmount
                : -currentLockedCameraAxisInfo.zoomByMovingCameraAmount;
    }

    public void inputToogleCameraRotationInputState()
    {
        if (cameraActionsInputEnabled) cameraRotationInputEnabled = !cameraRotationInputEnabled;
    }

    public void inputMoveCamerAway()
    {
        if (TakesActions && settings.moveAwayCameraEnabled) moveAwayCamera();
    }

    public void inputZoom()
    {
        if (TakesLocked) ZoomLocked();
        else if (TakesActions && settings.zoomEnabled) setZoom(!usingZoomOn);
    }

    public void inputResetCameraRotation()
    {
        if (cameraActionsInputEnabled) resetCameraRotation();
    }

    public void inputSetExtraCameraRotation()
    {
        if (TakesActions && setExtraCameraRotationEnabled) setExtraRotationToCamera();
    }

    /// <param name="direction">True for farther away.</param>
    public void inputMoveCameraCloserOrFartherFromPlayer(bool direction)
    {
        if (cameraActionsInputEnabled) moveCameraCloserOrFartherFromPlayer(direction);
    }

    /// <summary>The free camera, which looks closer once it is as near as can be, or a view of the scene's that can come nearer.</summary>
    public void inputBringNearer(bool nearer)
    {
        if (isCameraTypeFree() && IsInHead && usingZoomOn != nearer) inputZoom();
        else if (isCameraTypeFree()) inputMoveCameraCloserOrFartherFromPlayer(!nearer);
        else inputMoveLockedCameraZoom(!nearer == (currentLockedCameraAxisInfo?.zoomByMovingCameraDirectlyProportional ?? true));
    }

    public void inputMoveSetRotateToLeftState(bool keyDown) => RollInZeroGravity(keyDown ? 1 : 0);
    public void inputMoveSetRotateToRightState(bool keyDown) => RollInZeroGravity(keyDown ? -1 : 0);

    public void inputEnableOrDisableRightLean(bool state)
    {
        if (TakesLean) enableOrDisableRightLean(state);
    }

    public void inputEnableOrDisableLeftLean(bool state)
    {
        if (TakesLean) enableOrDisableLeftLean(state);
    }

    public void inputToggleRightLean()
    {
        if (TakesLean) Toggle(toRight: true);
    }

    public void inputToggleLeftLean()
    {
        if (TakesLean) Toggle(toRight: false);
    }

    void RollInZeroGravity(float direction)
    {
        // he may be in a menu by the time he lets go of the key
        if (direction == 0 || TakesActions && zeroGravityModeOn && canRotateForwardOnZeroGravityModeOn) targetForwardRotationAngle = direction;
    }
}
