namespace Qorvel;

/// <summary>Bringing the third-person camera nearer with the mouse wheel.</summary>
public partial class playerCamera
{
    public bool moveCameraPositionWithMouseWheelActive;
    public bool cameraPositionMouseWheelEnabled = true;

    bool originalMoveCameraPositionWithMouseWheelActive;

    public void setCameraPositionMouseWheelEnabledState(bool state) => cameraPositionMouseWheelEnabled = state;
    public void setMoveCameraPositionWithMouseWheelActiveState(bool state) => moveCameraPositionWithMouseWheelActive = state;
    public void setOriginalMoveCameraPositionWithMouseWheelActiveState() =>
        moveCameraPositionWithMouseWheelActive = originalMoveCameraPositionWithMouseWheelActive;
}
