namespace Engine;

/// <summary>The state of everything that can be pressed: keys, mouse buttons and gamepad buttons in one row.</summary>
static class Buttons
{
    const int FirstOfGamepads = (int)KeyCode.JoystickButton9 + 1, Count = FirstOfGamepads + Gamepad.Most * Gamepad.ButtonCount;

    [Flags]
    enum State : byte
    {
        None = 0, Held = 1, Pressed = 2, Released = 4,
        /// <summary>Since the last physics step.</summary>
        PressedForStep = 8, ReleasedForStep = 16,
        /// <summary>Somebody has answered to it, so until the next press nobody else learns of it.</summary>
        Spent = 32,
    }

    static readonly State[] states = new State[Count];
    static readonly List<int> changed = [], changedForStep = [];
    static readonly Dictionary<string, int> names = Names();

    /// <summary>Until the next frame nobody learns of any.</summary>
    public static bool AreHushed { get; set; }

    public static int HeldCount { get; private set; }
    public static int PressedCount { get; private set; }

    /// <summary>Whether a key of the keyboard went down in this frame.</summary>
    public static bool KeyWasPressed { get; private set; }

    /// <summary>Whether the last one that went down is a gamepad's.</summary>
    public static bool GamepadWasLast { get; private set; }

    /// <summary>Whether it was a gamepad that pressed the mouse's left button last.</summary>
    public static bool GamepadClicks { get; private set; }

    public static int IndexOf(KeyCode key) => key is > KeyCode.None and <= KeyCode.JoystickButton9 ? (int)key : -1;

    public static int IndexOf(int gamepad, GamepadButton button) =>
        Gamepad.At(gamepad) is null ? -1 : FirstOfGamepads + (gamepad - 1) * Gamepad.ButtonCount + (int)button;

    public static int IndexOf(string name) => name is not null && names.TryGetValue(name, out int index) ? index : -1;

    public static bool IsHeld(int index) => !AreHushed && Is(index, Time.InPhysicsStep ? State.Held | State.PressedForStep : State.Held);
    public static bool WasPressed(int index) => !AreHushed && Is(index, Time.InPhysicsStep ? State.PressedForStep : State.Pressed);
    public static bool WasReleased(int index) => !AreHushed && Is(index, Time.InPhysicsStep ? State.ReleasedForStep : State.Released);

    /// <summary>Also if somebody has answered to it.</summary>
    public static bool IsDown(int index) => (states[index] & State.Held) != 0;

    /// <summary>Whoever answers to a press keeps it from all others.</summary>
    public static void Spend(int index)
    {
        if (!Is(index, State.Held | State.Pressed)) return;

        if (Is(index, State.Pressed)) PressedCount--;
        states[index] |= State.Spent;
        if (index >= FirstOfGamepads) Spend((int)KeyCode.JoystickButton0 + (index - FirstOfGamepads) % Gamepad.ButtonCount);
    }

    /// <summary>False when the button has changed in this frame already: its next change then has to wait.</summary>
    public static bool Set(int index, bool down, bool byGamepad = false)
    {
        if (IsDown(index) == down) return true;
        if ((states[index] & (State.Pressed | State.Released)) != 0) return false;

        Change(index, down);
        if (index >= FirstOfGamepads) ChangeForAny(index, down);
        GamepadWasLast |= down && byGamepad;
        if (down && index == (int)KeyCode.Mouse0) GamepadClicks = byGamepad;
        return true;
    }

    public static bool ReleaseAll()
    {
        foreach (int index in changed)
            if ((states[index] & State.Pressed) != 0) return false;

        for (int index = 0; index < Count; index++)
            if (IsDown(index)) Change(index, false);
        return true;
    }

    public static void BeginFrame()
    {
        AreHushed = false;
        foreach (int index in changed) states[index] &= ~(State.Pressed | State.Released);
        changed.Clear();
        PressedCount = 0;
        KeyWasPressed = false;
        // what was pressed while the game stood still is no order to a body that moves again
        if (Time.Scale == 0) EndStep();
    }

    public static void EndStep()
    {
        foreach (int index in changedForStep) states[index] &= ~(State.PressedForStep | State.ReleasedForStep);
        changedForStep.Clear();
    }

    static bool Is(int index, State any) => index >= 0 && (states[index] & any) != 0 && (states[index] & State.Spent) == 0;

    static void Change(int index, bool down)
    {
        states[index] = down ? states[index] & ~State.Spent | State.Held | State.Pressed | State.PressedForStep
            : states[index] & ~State.Held | State.Released | State.ReleasedForStep;
        changed.Add(index);
        changedForStep.Add(index);
        HeldCount += down ? 1 : -1;
        if (!down) return;

        PressedCount++;
        KeyWasPressed |= index < (int)KeyCode.Mouse0;
        GamepadWasLast = index >= (int)KeyCode.JoystickButton0;
    }

    // the key code of a gamepad button stands for that button of all gamepads together
    static void ChangeForAny(int index, bool down)
    {
        int button = (index - FirstOfGamepads) % Gamepad.ButtonCount, any = (int)KeyCode.JoystickButton0 + button;
        for (int other = FirstOfGamepads + button; !down && other < Count; other += Gamepad.ButtonCount)
            if (IsDown(other)) return;

        if (IsDown(any) != down) Change(any, down);
    }

    static Dictionary<string, int> Names()
    {
        Dictionary<string, int> found = new(StringComparer.OrdinalIgnoreCase);
        foreach (var key in Enum.GetValues<KeyCode>())
            if (key != KeyCode.None) found[key.ToString()] = (int)key;
        for (int digit = 0; digit <= 9; digit++) found[digit.ToString()] = (int)KeyCode.Alpha0 + digit;
        for (int pad = 1; pad <= Gamepad.Most; pad++)
            for (int button = 0; button < Gamepad.ButtonCount; button++) found[$"joystick {pad} button {button}"] = IndexOf(pad, (GamepadButton)button);
        return found;
    }
}
