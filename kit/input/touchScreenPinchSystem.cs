namespace Qorvel;

/// <summary>Tells when two fingers move towards or away from each other.</summary>
/// <remarks>With the mouse, the right button puts a second finger down and takes it away, and the left one drags the first.</remarks>
public class touchScreenPinchSystem : Behaviour
{
    public bool pinchEnabled = true;
    /// <summary>Pixels.</summary>
    public float minDistanceToUpdatePinch = 5;
    public EventList eventOnPinchIn = new();
    public EventList eventOnPinchOut = new();
    public inputManager input;
    public playerInputManager playerInput;

    Vector2? secondMouseFinger;
    // at the last event; 0 while there are no two fingers
    float initialDistance;

    protected override void OnStart()
    {
        if (input == null) input = inputManager.Instance ?? Scenes.Find<inputManager>();
    }

    protected override void OnFrame()
    {
        if (!pinchEnabled || input == null || !input.isUsingTouchControls()) return;

        if (!touchJoystick.checkTouchPlatform() && Input.WasPressed(KeyCode.Mouse1)) secondMouseFinger = secondMouseFinger is null ? Input.MousePosition : null;

        float distance = IsBusy ? 0 : Distance();
        if (distance == 0 || initialDistance == 0)
        {
            initialDistance = distance;
            return;
        }
        if (MathF.Abs(distance - initialDistance) <= minDistanceToUpdatePinch) return;

        bool closer = distance < initialDistance;
        initialDistance = distance;
        (closer ? eventOnPinchIn : eventOnPinchOut).Call();
    }

    bool IsBusy => input.getCurrentNumberOfTouchButtonsPressed() > 0 || playerInput != null && playerInput.areTouchJoysticksPressed();

    /// <summary>Between the two fingers; 0 without them.</summary>
    float Distance()
    {
        if (Input.Touches.Length > 1) return Vector2.Distance(Input.Touches[0].Position, Input.Touches[1].Position);

        return secondMouseFinger is { } second && Input.IsHeld(KeyCode.Mouse0) ? Vector2.Distance(Input.MousePosition, second) : 0;
    }
}
