namespace Qorvel;

/// <summary>Turning the thing with the mouse, a finger or a stick, and bringing it nearer.</summary>
public partial class examineObjectSystem
{
    /// <summary>Degrees for what the mouse calls one, at a speed of 1.</summary>
    const float Share = 10 * Maths.Radians;
    /// <summary>Metres that a finger reaches.</summary>
    const float Reach = 20;

    public Transform objectTransform;
    public bool objectCanBeRotated, rotationEnabled = true;
    public float rotationSpeed;
    public bool horizontalRotationEnabled = true, verticalRotationEnabled = true;
    public bool zoomCanBeUsed;
    /// <summary>A finger on its canvas works that, and turns nothing.</summary>
    public bool objectUsesCanvas, useTriggerOnTopOfCanvas;
    public Canvas mainCanvas;
    public SceneObject triggerOnTopOfCanvas;

    [RunTime] public bool touching, rotationPaused;

    Camera deviceCamera;

    bool CanBeTurned => objectCanBeRotated && rotationEnabled && !rotationPaused;

    public void setRotationState(bool state) => rotationPaused = !state;

    public void inputSetZoomValue(bool state)
    {
        if (CanZoom) moveDeviceToCameraManager?.changeDeviceZoom(state);
    }

    public void inputResetRotation()
    {
        if (CanZoom) moveDeviceToCameraManager?.resetRotation();
    }

    public void inputResetRotationAndPosition()
    {
        if (CanZoom) moveDeviceToCameraManager?.resetRotationAndPosition();
    }

    bool CanZoom => usingDevice && CanBeTurned && zoomCanBeUsed;

    void TurnByFingers()
    {
        if (playerInput == null || playerInput.isGameManagerPaused()) return;

        bool isHeld = false;
        foreach (var touch in Fingers.Down)
        {
            if (touch.Phase == TouchPhase.Began) touching = !IsOnCanvas(touch.Position);
            isHeld |= touch.Phase < TouchPhase.Ended;
        }
        touching &= isHeld;
        if (!touching && !UsesStick || deviceCamera == null) return;

        var look = playerInput.getPlayerMouseAxis() * (rotationSpeed * Share);
        if (horizontalRotationEnabled) objectTransform.Turn(deviceCamera.Transform.Up, -look.X);
        if (verticalRotationEnabled) objectTransform.Turn(deviceCamera.Transform.Right, look.Y);
    }

    // a mouse beside the gamepad points at places without turning them away
    bool UsesStick => !touchJoystick.checkTouchPlatform() && playerInput.isUsingGamepad() && playerInput.getRealMouseAxisInput() == default;

    bool IsOnCanvas(Vector2 pixel) =>
        objectUsesCanvas && useTriggerOnTopOfCanvas && deviceCamera != null && deviceCamera.ScreenRay(pixel) is var ray
        && Physics.Ray(ray.Origin, ray.Direction, out var hit, Reach) && hit.SceneObject == triggerOnTopOfCanvas;
}
