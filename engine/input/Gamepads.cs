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

sealed class Gamepad
{
    public const int Most = 8, ButtonCount = 10;

    /// <summary>What a stick at rest may still tell.</summary>
    const float RestingStick = .15f;

    public static readonly Gamepad[] All = [.. Enumerable.Range(0, Most).Select(_ => new Gamepad())];

    public string Name = "";
    public readonly float[] Axes = new float[8];

    /// <summary>By its number from 1; null for a number that none can have.</summary>
    public static Gamepad At(int number) => number is >= 1 and <= Most ? All[number - 1] : null;

    /// <summary>The axis without the trembling of a stick at rest.</summary>
    public float Axis(GamepadAxis axis)
    {
        if (Buttons.AreHushed) return 0;

        float value = Axes[(int)axis], size = MathF.Abs(value);
        return size <= RestingStick ? 0 : MathF.CopySign((size - RestingStick) / (1 - RestingStick), value);
    }
}
