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

    /// <summary>How far a stick at rest may still lean, and from where on it counts as pushed all the way: worn ones reach no further.</summary>
    const float RestingStick = .12f, FullStick = .93f;

    const float RestingTrigger = .15f;

    public static readonly Gamepad[] All = [.. Enumerable.Range(0, Most).Select(_ => new Gamepad())];

    public string Name = "";
    public readonly float[] Axes = new float[8];

    /// <summary>By its number from 1; null for a number that none can have.</summary>
    public static Gamepad At(int number) => number is >= 1 and <= Most ? All[number - 1] : null;

    public static bool IsThere(int number) => At(number) is { Name: not "" };

    /// <summary>The number of the one in this place among those that are plugged in; 0 while there are too few.</summary>
    public static int InPlace(int place)
    {
        for (int number = 1, before = 0; number <= Most; number++)
            if (IsThere(number) && ++before == place) return number;
        return 0;
    }

    /// <summary>The number of the one that is in somebody's hands, as long as it is, or else of another one that is taken up.</summary>
    public static int FindTouched(int before)
    {
        if (At(before) is { } last && last.IsTouched(before)) return before;

        for (int number = 1; number <= Most; number++)
            if (All[number - 1].IsTouched(number)) return number;
        return before;
    }

    public bool IsTouched(int number)
    {
        // a stick that nobody holds may lean
        foreach (float value in Axes)
            if (MathF.Abs(value) > .5f) return true;
        for (var button = GamepadButton.A; button <= GamepadButton.RightStick; button++)
            if (Buttons.IsHeld(Buttons.IndexOf(number, button))) return true;
        return false;
    }

    /// <summary>The axis without the trembling of a stick or trigger at rest. A stick goes equally far in every direction.</summary>
    public float Axis(GamepadAxis axis)
    {
        if (Buttons.AreHushed) return 0;

        float value = Axes[(int)axis];
        if (axis <= GamepadAxis.RightY)
        {
            // of the four the last bit tells the two of a stick apart
            float size = new Vector2(value, Axes[(int)axis ^ 1]).Length();
            return size <= RestingStick ? 0 : value / size * MathF.Min((size - RestingStick) / (FullStick - RestingStick), 1);
        }
        float pressed = MathF.Abs(value);
        return pressed <= RestingTrigger ? 0 : MathF.CopySign((pressed - RestingTrigger) / (1 - RestingTrigger), value);
    }
}
