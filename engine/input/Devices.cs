namespace Engine;

/// <summary>What the player does with his devices. The window tells it before each frame; a test may tell it instead.</summary>
/// <remarks>
/// Tell events in the order in which they happened. What changes twice between two frames, such as a key that is only
/// tapped, is played out over the next frames, so that the game sees every change.
/// </remarks>
public static class Devices
{
    /// <summary>A key or a mouse button goes down; telling again that it is down changes nothing.</summary>
    /// <param name="byGamepad">It is a gamepad that presses it, and stays in the player's hands.</param>
    public static void Press(KeyCode key, bool byGamepad = false) =>
        Tell(new() { What = Event.Kind.Button, Index = Buttons.IndexOf(key), Down = true, ByGamepad = byGamepad });
    public static void Release(KeyCode key) => Tell(new() { What = Event.Kind.Button, Index = Buttons.IndexOf(key) });

    /// <summary>A character that was typed, with the system's own repetition; "\b" deletes and "\n" confirms.</summary>
    public static void Type(char character) => Input.TypedSoFar.Append(character);

    /// <summary>The pointer is at this pixel, counted from the lower left corner.</summary>
    public static void PointAt(Vector2 pixel) => Tell(new() { What = Event.Kind.Pointer, Place = pixel });

    /// <summary>How far the mouse moved, in pixels, up being positive; it moves on where a locked pointer can't.</summary>
    public static void MoveMouse(Vector2 by) => Input.MovedSoFar += by;

    /// <summary>Notches of the wheel; positive away from the hand.</summary>
    public static void Scroll(float notches) => Input.ScrolledSoFar += notches;

    public static void Touch(int finger, TouchPhase phase, Vector2 pixel) =>
        Tell(new() { What = Event.Kind.Touch, Index = finger, Phase = phase, Place = pixel });

    /// <param name="gamepad">Counted from 1.</param>
    public static void Connect(int gamepad, string name)
    {
        if (Gamepad.At(gamepad) is { } pad) pad.Name = name;
    }

    public static void Disconnect(int gamepad)
    {
        if (Gamepad.At(gamepad) is not { } pad) return;

        pad.Name = "";
        Array.Clear(pad.Axes);
        for (var button = GamepadButton.A; button <= GamepadButton.RightStick; button++) Release(gamepad, button);
    }

    public static void Press(int gamepad, GamepadButton button) =>
        Tell(new() { What = Event.Kind.Button, Index = Buttons.IndexOf(gamepad, button), Down = true });
    public static void Release(int gamepad, GamepadButton button) => Tell(new() { What = Event.Kind.Button, Index = Buttons.IndexOf(gamepad, button) });

    public static void Move(int gamepad, GamepadAxis axis, float value)
    {
        if (Gamepad.At(gamepad) is { } pad) pad.Axes[(int)axis] = Math.Clamp(value, -1, 1);
    }

    /// <summary>The window lost the keyboard: nothing is held any more.</summary>
    public static void ReleaseAll()
    {
        foreach (var pad in Gamepad.All) Array.Clear(pad.Axes);
        Tell(new() { What = Event.Kind.ReleaseAll });
    }

    internal struct Event
    {
        public enum Kind : byte { Button, Pointer, Touch, ReleaseAll }

        public Kind What;
        public bool Down, ByGamepad;
        public TouchPhase Phase;
        public int Index;
        public Vector2 Place;
    }

    static void Tell(Event happened)
    {
        if (happened.Index >= 0) Input.Events.Enqueue(happened);
    }
}
