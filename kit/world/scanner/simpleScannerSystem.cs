/*
 * Swaps the camera's layer mask between two fixed values, once for each real change of
 * cameraActive.
 */
namespace Qorvel;

/// <summary>Has a camera see other layers than usual.</summary>
public class simpleScannerSystem : Behaviour
{
    public bool simpleScannerCameraEnabled = true;
    public Camera mainCamera;
    public int regularLayerMask, scannerLayerMask;
    public bool useEventsOnCameraStateChange;
    public EventList eventOnCameraActive = new(), eventOnCameraDeactivate = new();

    [RunTime] public bool cameraActive;

    public void enableOrDisableCamera(bool state)
    {
        // While simpleScannerCameraEnabled is false, requests to switch back are dropped too, so
        // the camera stays as it was.
        if (!simpleScannerCameraEnabled || state == cameraActive) return;

        cameraActive = state;
        // Listeners run before the mask changes and still see the old one.
        if (useEventsOnCameraStateChange) (state ? eventOnCameraActive : eventOnCameraDeactivate).Call();
        mainCamera?.LayerMask = state ? scannerLayerMask : regularLayerMask;
    }

    public void toggleCameraEnabledState() => enableOrDisableCamera(!cameraActive);
}
