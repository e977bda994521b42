using static Qorvel.inputManager;

namespace HollowHunt.Tests;

/// <summary>The buttons of a gamepad as the table of keys names them: some are the ends of an axis.</summary>
static class PadButtons
{
    public static void Hold(int pad, joystickButtons button, bool down)
    {
        (GamepadAxis Axis, int Way)? axis = button switch
        {
            joystickButtons.LeftDPadX => (GamepadAxis.CrossX, -1), joystickButtons.RightDPadX => (GamepadAxis.CrossX, 1),
            joystickButtons.TopDPadY => (GamepadAxis.CrossY, -1), joystickButtons.BottomDPadY => (GamepadAxis.CrossY, 1),
            joystickButtons.LeftTrigger => (GamepadAxis.LeftTrigger, 1), joystickButtons.RightTrigger => (GamepadAxis.RightTrigger, 1), _ => null,
        };
        if (axis is { } way) Devices.Move(pad, way.Axis, down ? way.Way : 0);
        else if (down) Devices.Press(pad, (GamepadButton)button);
        else Devices.Release(pad, (GamepadButton)button);
    }
}
