namespace Engine;

/// <summary>The named axes.</summary>
partial class Input
{
    /// <summary>How far an axis goes in a second towards its held key, and back to rest.</summary>
    public static (float There, float Back) KeySpeed { get; set; } = (3, 3);

    /// <summary>What one pixel of the mouse's way counts.</summary>
    const float MouseSpeed = .05f;

    sealed class KeyPair(KeyCode less, KeyCode more, KeyCode lessToo, KeyCode moreToo)
    {
        public KeyCode Less = less, More = more, LessToo = lessToo, MoreToo = moreToo;
        public float Value;

        public float Raw => (IsHeld(More) || IsHeld(MoreToo) ? 1 : 0) - (IsHeld(Less) || IsHeld(LessToo) ? 1 : 0);

        public void Follow(float seconds)
        {
            float goal = Raw;
            // turning round begins at rest
            if (goal * Value < 0) Value = 0;
            Value = Maths.MoveTowards(Value, goal, (goal == 0 ? KeySpeed.Back : KeySpeed.There) * seconds);
        }
    }

    static readonly KeyPair
        horizontal = new(KeyCode.A, KeyCode.D, KeyCode.LeftArrow, KeyCode.RightArrow),
        vertical = new(KeyCode.S, KeyCode.W, KeyCode.DownArrow, KeyCode.UpArrow);

    static readonly Dictionary<string, (Gamepad Pad, GamepadAxis Axis)> gamepadAxes = GamepadAxes();

    /// <summary>An axis from -1 to 1 that follows its keys gradually; the mouse tells how far it moved. An unknown name is at rest.</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => horizontal.Value,
        "Vertical" => vertical.Value,
        _ => RawAxis(name),
    };

    /// <summary>An axis without smoothing: keys give -1, 0 or 1.</summary>
    public static float RawAxis(string name) => name switch
    {
        "Horizontal" => horizontal.Raw,
        "Vertical" => vertical.Raw,
        "Mouse X" => MouseMoved.X * MouseSpeed,
        "Mouse Y" => MouseMoved.Y * MouseSpeed,
        "Mouse ScrollWheel" => MouseScroll * .1f,
        null => 0,
        _ => gamepadAxes.TryGetValue(name, out var found) ? found.Pad.Axis(found.Axis) : 0,
    };

    /// <param name="gamepad">Counted from 1.</param>
    public static float Axis(int gamepad, GamepadAxis axis) => Gamepad.At(gamepad)?.Axis(axis) ?? 0;

    /// <summary>Gives "Horizontal" or "Vertical" other keys; the second ones do the same.</summary>
    public static void SetKeys(string axis, KeyCode less, KeyCode more, KeyCode lessToo = KeyCode.None, KeyCode moreToo = KeyCode.None)
    {
        var keys = axis == "Horizontal" ? horizontal : vertical;
        keys.Less = less;
        keys.More = more;
        (keys.LessToo, keys.MoreToo) = (lessToo, moreToo);
    }

    /// <summary>The first of them.</summary>
    public static (KeyCode Less, KeyCode More) KeysOf(string axis)
    {
        var keys = axis == "Horizontal" ? horizontal : vertical;
        return (keys.Less, keys.More);
    }

    static void FollowKeys()
    {
        float seconds = MathF.Min(Time.RealFrameTime, GameLoop.LongestFrame);
        horizontal.Follow(seconds);
        vertical.Follow(seconds);
    }

    // named by what they steer, and the gamepad's number
    static Dictionary<string, (Gamepad, GamepadAxis)> GamepadAxes()
    {
        Dictionary<string, (Gamepad, GamepadAxis)> found = [];
        for (int number = 1; number <= Gamepad.Most; number++)
        {
            var pad = Gamepad.At(number);
            found["Horizontal X" + number] = (pad, GamepadAxis.LeftX);
            found["Vertical Y" + number] = (pad, GamepadAxis.LeftY);
            found["Mouse X" + number] = (pad, GamepadAxis.RightX);
            found["Mouse Y" + number] = (pad, GamepadAxis.RightY);
            found["DPad X" + number] = (pad, GamepadAxis.CrossX);
            found["DPad Y" + number] = (pad, GamepadAxis.CrossY);
            found["Left Trigger " + number] = (pad, GamepadAxis.LeftTrigger);
            found["Right Trigger " + number] = (pad, GamepadAxis.RightTrigger);
        }
        return found;
    }
}
