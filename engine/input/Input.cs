namespace Engine;

/// <summary>What the player presses, points at and steers with, in this frame.</summary>
/// <remarks>Inside a physics step "pressed" and "released" mean since the last step, so that a step misses nothing and sees nothing twice.</remarks>
public static partial class Input
{
    public static bool IsHeld(KeyCode key) => false;
    public static bool WasPressed(KeyCode key) => false;
    public static bool WasReleased(KeyCode key) => false;

    /// <summary>By a key's name ("Space"), or a gamepad button's ("joystick 1 button 0"); an unknown name is never held.</summary>
    public static bool IsHeld(string name) => false;
    public static bool WasPressed(string name) => false;
    public static bool WasReleased(string name) => false;

    /// <summary>Any key, mouse button or gamepad button.</summary>
    public static bool AnythingHeld => false;
    public static bool AnythingPressed => false;

    /// <summary>What was typed since the last frame; "\b" deletes and "\n" confirms.</summary>
    public static string Typed => "";

    /// <summary>The pointer's pixel, from the lower left corner of the window.</summary>
    public static Vector2 MousePosition => default;

    /// <summary>Notches that the wheel turned in this frame; positive away from the hand.</summary>
    public static float MouseScroll => 0;

    public static ReadOnlySpan<Touch> Touches => [];

    /// <summary>The mouse as a finger: begun, ended, or moved in every other case, also while no button is held.</summary>
    public static Touch MouseTouch => default;

    /// <summary>The names of the connected gamepads by their number less 1; empty where one was unplugged.</summary>
    public static IReadOnlyList<string> Gamepads => [];

    /// <summary>How a held device is tilted: not at all, since none has the sensor.</summary>
    public static Vector3 Tilt => default;

    /// <summary>An axis from -1 to 1 that follows its keys gradually; the mouse tells how far it moved.</summary>
    public static float Axis(string name) => 0;

    /// <summary>The same without smoothing: keys give -1, 0 or 1.</summary>
    public static float RawAxis(string name) => 0;
}
