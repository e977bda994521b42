namespace Qorvel;

/// <summary>What the player's keys and buttons do with the camera.</summary>
public partial class playerCamera
{
    public void setCameraActionsInputEnabledState(bool state) => Claims.Set(Claims.Anybody, Claim.ViewKeys, !state);
    public void enableCameraActionsInput() => setCameraActionsInputEnabledState(true);
    public void disableCameraActionsInput() => setCameraActionsInputEnabledState(false);

    bool TakesActions => cameraActionsInputEnabled && isCameraTypeFree() && cameraCanBeUsed;
    bool TakesLean => cameraActionsInputEnabled && leanInputEnabled;

    /// <summary>Changes the view; where that is forbidden, only the shoulder.</summary>
    public void inputChangeCameraView()
    {
        if (playerIsBusy() || !playerControllerManager.canMove || !isCameraTypeFree()) return;

        if (!isChangeCameraViewEnabled()) changeAimSide();
        else if (weaponsManager is not { editingWeaponAttachments: true }) changeTypeView();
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
        if (TakesActions && settings.zoomEnabled) setZoom(!usingZoomOn);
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
        if (TakesActions && zeroGravityModeOn && canRotateForwardOnZeroGravityModeOn) targetForwardRotationAngle = direction;
    }
}
