namespace Qorvel;

/// <summary>Zoom, field of view, shakes and noise.</summary>
public partial class playerCamera
{
    public float zoomSpeed;

    [RunTime] public bool usingZoomOn;
    [RunTime] public bool fieldOfViewChanging, pauseChangeCameraFovActive, ignoreMainCameraFovOnSetCameraState;

    public void setZoom(bool state) { }
    public void disableZoom() { }
    /// <summary>Allows or forbids the zoom for so many seconds.</summary>
    public void setZoomStateDuration(bool currentState, float duration, bool nextState) { }

    public float getMainCameraCurrentFov() => mainCamera == null ? 0 : mainCamera.FieldOfView;
    public void setMainCameraFov(float targetValue, float speed) { }
    public void setOriginalCameraFov() { }
    public void quickChangeFovValue(float newValue) { }
    public void stopFovChangeCoroutine() { }
    public void stopCameraFovStartAndEndCoroutine() { }

    public void startShakeCamera() => setShakeCameraState(true, "Shaking");
    public void accelerateShake(bool state) { }
    public void setShotCameraNoise(float x, float y) { }
    public void setShotCameraNoiseWithDuration(float x, float y, float duration) { }
    public void playOrPauseHeadBob(bool state) { }
    public void stopAllHeadbobMovements() { }
    public void pauseHeadBodWithDelay(float delayAmount) { }
}
