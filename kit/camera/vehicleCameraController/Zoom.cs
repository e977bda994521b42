namespace Qorvel;

/// <summary>The driver looks closer.</summary>
public partial class vehicleCameraController
{
    public bool zoomEnabled;

    [RunTime] public bool usingZoomOn;

    public void setZoom(bool state)
    {
        // whoever is in can always get out
        if (currentState is not { } view || state && !(zoomEnabled && view.canUseZoom)) return;

        usingZoomOn = state;
        if (state) changeRotationSpeedValue(view.verticalRotationSpeedZoomIn, view.horizontalRotationSpeedZoomIn);
        else setOriginalRotationSpeed();
        if (playerCameraManager != null) playerCameraManager.setMainCameraFov(state ? view.zoomFovValue : FieldOfView, view.zoomSpeed);
    }

    /// <summary>The field of view stays for whoever sets the next one.</summary>
    public void disableZoom()
    {
        if (usingZoomOn) setOriginalRotationSpeed();
        usingZoomOn = false;
    }

    /// <summary>Of the present view.</summary>
    public void changeRotationSpeedValue(float newVerticalRotationValue, float newHorizontalRotationValue)
    {
        if (isFirstPerson) (firstPersonVerticalRotationSpeed, firstPersonHorizontalRotationSpeed) = (newVerticalRotationValue, newHorizontalRotationValue);
        else (thirdPersonVerticalRotationSpeed, thirdPersonHorizontalRotationSpeed) = (newVerticalRotationValue, newHorizontalRotationValue);
    }

    public void inputZoom()
    {
        if (ObeysDriver) setZoom(!usingZoomOn);
    }

    /// <summary>What the present view shows when nobody zooms.</summary>
    float FieldOfView => currentState.useNewCameraFov ? currentState.newCameraFov : playerCameraManager.getOriginalCameraFov();
}
