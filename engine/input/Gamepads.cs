namespace Engine;

/// <summary>The buttons of a gamepad, with the numbers by which key names call them ("joystick 1 button 0").</summary>
public enum GamepadButton { A, B, X, Y, LeftBumper, RightBumper, Back, Start, LeftStick, RightStick }

public enum GamepadAxis
{
    /// <summary>Sticks: right and up are 1.</summary>
    LeftX, LeftY, RightX, RightY,
    /// <summary>The cross: right and down are 1.</summary>
    CrossX, CrossY,
    /// <summary>0 at rest, 1 pressed down.</summary>
    LeftTrigger, RightTrigger,
}
