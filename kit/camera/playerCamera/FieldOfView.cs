namespace Qorvel;

/// <summary>How much the camera sees: the zoom, the wider view of a runner, and other changes.</summary>
public partial class playerCamera
{
    /// <summary>Degrees a second of the zoom, and of the way back to a state's field of view.</summary>
    public float zoomSpeed = 120;
    /// <summary>Degrees a second when the view gets wider.</summary>
    public float fovChangeSpeed;

    [RunTime] public bool usingZoomOn, usingZoomOff;
    [RunTime] public bool fieldOfViewChanging;
    [RunTime] public bool pauseChangeCameraFovActive;

    Routine fovChange, fovStartAndEnd, zoomDuration;

    public bool isUsingZoom() => usingZoomOn;
    public bool isFOVChanging() => fieldOfViewChanging;
    public override float getOriginalCameraFov() => lerpState.initialFovValue;
    public float getMainCameraCurrentFov() => getMainCamera() is { } camera ? camera.FieldOfView : 0;

    /// <summary>Sees less, and turns more slowly.</summary>
    public void setZoom(bool state)
    {
        if (playerControllerManager is { aimingInFirstPerson: true }) return;

        usingZoomOn = state;
        if (!state) setOriginalRotationSpeed();
        else if (firstPersonActive) changeRotationSpeedValue(firstPersonVerticalRotationSpeedZoomIn, firstPersonHorizontalRotationSpeedZoomIn);
        else changeRotationSpeedValue(thirdPersonVerticalRotationSpeedZoomIn, thirdPersonHorizontalRotationSpeedZoomIn);

        float wanted = state ? lerpState.minFovValue : lerpState.initialFovValue;
        setMainCameraFov(wanted, zoomSpeed);
        setScannerManagerState(state);
        if (weaponsManager is { carryingWeaponInFirstPerson: true }) weaponsManager.changeWeaponsCameraFov(state, wanted, zoomSpeed);
    }

    /// <summary>Ends the zoom where the field of view stands.</summary>
    public void disableZoom()
    {
        if (!usingZoomOn) return;

        usingZoomOn = false;
        setOriginalRotationSpeed();
        setScannerManagerState(false);
    }

    public void setUsingZoomOnValue(bool state)
    {
        usingZoomOn = state;
        setScannerManagerState(state);
    }

    public void setZoomEnabledState(bool state) => settings.zoomEnabled = state;

    /// <summary>Allows or forbids the zoom for so many seconds.</summary>
    public void setZoomStateDuration(bool currentState, float duration, bool nextState)
    {
        StartRoutine(ref zoomDuration, Steps());

        IEnumerator<Wait> Steps()
        {
            settings.zoomEnabled = currentState;
            yield return Wait.Seconds(duration);
            setZoom(false);
            settings.zoomEnabled = nextState;
        }
    }

    public void setScannerManagerState(bool state) => scannerManager?.enableOrDisableScannerZoom(state);

    public override void changeCameraFov(bool state)
    {
        if (pauseChangeCameraFovActive || !isCameraTypeFree() || !settings.enableMoveAwayInAir || playerControllerManager is { aimingInFirstPerson: true }
            || weaponsManager is { playerRunningWithNewFov: true }) return;

        usingZoomOff = state;
        float wanted = state ? lerpState.maxFovValue : lerpState.initialFovValue;
        if (usingZoomOn && weaponsManager is { carryingWeaponInFirstPerson: true }) weaponsManager.changeWeaponsCameraFov(false, wanted, zoomSpeed);
        setMainCameraFov(wanted, usingZoomOn ? zoomSpeed : fovChangeSpeed);
        disableZoom();
    }

    public void setPauseChangeCameraFovActiveState(bool state) => pauseChangeCameraFovActive = state;

    public void setOriginalCameraFov() => setMainCameraFov(UsualFov, zoomSpeed);
    public void quickChangeFovValue(float newValue)
    {
        if (newValue > 0 && getMainCamera() is { } camera) camera.FieldOfView = newValue;
    }

    /// <param name="speed">Degrees a second.</param>
    public void setMainCameraFov(float targetValue, float speed)
    {
        stopFovChangeCoroutine();
        stopCameraFovStartAndEndCoroutine();
        // a state that says nothing about the field of view leaves it alone
        if (targetValue <= 0 || getMainCamera() == null) return;

        fieldOfViewChanging = true;
        fovChange = StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            while (!SeesAsWide(targetValue, speed)) yield return Wait.Frame;

            fieldOfViewChanging = false;
        }
    }

    /// <summary>Goes to one field of view and then on to another.</summary>
    public override void setMainCameraFovStartAndEnd(float startTargetValue, float endTargetValue, float speed)
    {
        // two changes at once would pull against each other for ever
        stopFovChangeCoroutine();
        StartRoutine(ref fovStartAndEnd, Steps());

        IEnumerator<Wait> Steps()
        {
            while (!SeesAsWide(startTargetValue, speed)) yield return Wait.Frame;
            while (!SeesAsWide(endTargetValue, speed)) yield return Wait.Frame;
        }
    }

    public void stopFovChangeCoroutine()
    {
        StopRoutine(ref fovChange);
        fieldOfViewChanging = false;
    }

    public void stopCameraFovStartAndEndCoroutine() => StopRoutine(ref fovStartAndEnd);

    /// <summary>Of the present state, or of the view that the scene gives him.</summary>
    float UsualFov => isCameraTypeFree() || currentLockedCameraAxisInfo is not { useDifferentCameraFov: true, fovValue: > 0 } view
        ? lerpState.initialFovValue : view.fovValue;

    void SeeAsWideAsView(bool atOnce)
    {
        usingZoomOn = false;
        if (!atOnce)
        {
            setMainCameraFov(UsualFov, zoomSpeed);
            return;
        }
        stopFovChangeCoroutine();
        stopCameraFovStartAndEndCoroutine();
        quickChangeFovValue(UsualFov);
    }

    void ZoomLocked()
    {
        if (currentLockedCameraAxisInfo is not { canUseZoom: true, useZoomByMovingCamera: false } view) return;

        usingLockedZoomOn = !usingLockedZoomOn;
        setMainCameraFov(usingLockedZoomOn ? view.zoomValue : UsualFov, zoomSpeed);
    }

    void SeeAsWideAsState()
    {
        if (!isCameraTypeFree() || getMainCameraCurrentFov() == lerpState.initialFovValue) return;

        if (usingZoomOn) setZoom(false);
        else setMainCameraFov(lerpState.initialFovValue, lerpState.fovTransitionSpeed);
    }

    /// <returns>True when it was there already.</returns>
    bool SeesAsWide(float wanted, float speed)
    {
        if (mainCamera == null || mainCamera.FieldOfView == wanted) return true;

        mainCamera.FieldOfView = Maths.MoveTowards(mainCamera.FieldOfView, wanted, speed * getCurrentDeltaTime());
        return false;
    }
}
