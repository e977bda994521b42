namespace Engine;

/// <summary>What the player does with his devices. The window tells it before each frame; a test may tell it instead.</summary>
/// <remarks>Tell events in the order in which they happened. A key that goes down and up between two frames is seen all the same.</remarks>
public static class Devices
{
    /// <summary>A key or a mouse button goes down; telling again that it is down changes nothing.</summary>
    public static void Press(KeyCode key) { }
    public static void Release(KeyCode key) { }

    /// <summary>A character that was typed, with the system's own repetition.</summary>
    public static void Type(char character) { }

    /// <summary>The pointer is at this pixel, counted from the lower left corner.</summary>
    public static void PointAt(Vector2 pixel) { }

    /// <summary>How far the mouse moved, in pixels, up being positive; it moves on where a locked pointer can't.</summary>
    public static void MoveMouse(Vector2 by) { }

    /// <summary>Notches of the wheel; positive away from the hand.</summary>
    public static void Scroll(float notches) { }

    public static void Touch(int finger, TouchPhase phase, Vector2 pixel) { }

    /// <param name="gamepad">Counted from 1.</param>
    public static void Connect(int gamepad, string name) { }
    public static void Disconnect(int gamepad) { }
    public static void Press(int gamepad, GamepadButton button) { }
    public static void Release(int gamepad, GamepadButton button) { }
    public static void Move(int gamepad, GamepadAxis axis, float value) { }

    /// <summary>The window lost the keyboard: nothing is held any more.</summary>
    public static void ReleaseAll() { }
}
