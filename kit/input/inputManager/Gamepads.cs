namespace Qorvel;

/// <summary>Which gamepads are there, and whether the players use them or the keyboard.</summary>
public partial class inputManager
{
    public bool ignoreGamepad;
    public bool allowKeyboardAndGamepad;
    public bool allowGamepadInTouchDevice;
    /// <summary>Seconds between looks for new gamepads.</summary>
    public float checkConnectedGamepadRate;
    public string emptyGamepadName = "";

    [RunTime] public bool usingGamepad;
    public bool usingKeyBoard => !usingGamepad || allowKeyboardAndGamepad;
    [RunTime] public List<gamepadInfo> gamepadList = [];

    float lastGamepadUpdateCheckTime;

    public bool isUsingGamepad() => usingGamepad;
    public bool isUsingKeyBoard() => usingKeyBoard;
    public bool isAllowKeyboardAndGamepad() => allowKeyboardAndGamepad;
    public bool isAllowGamepadInTouchDevice() => allowGamepadInTouchDevice;

    /// <summary>The number by which the devices know this player's gamepad; 0 while he has none. A slot without a gamepad is skipped.</summary>
    public int DeviceOf(int controllerNumber) => GamepadOf(controllerNumber)?.gamepadNumber ?? 0;

    gamepadInfo GamepadOf(int controllerNumber)
    {
        // whoever plays alone may take up any of them
        if (controllerNumber == 1 && playerInputManagerList.Count <= 1)
            foreach (var gamepad in gamepadList)
                if (gamepad.gamepadNumber == Input.LastGamepad) return gamepad;
        return controllerNumber > 0 && controllerNumber <= gamepadList.Count ? gamepadList[controllerNumber - 1] : null;
    }

    /// <summary>Whether hints show a gamepad's buttons: with both devices in use, those of the one that was used last.</summary>
    public bool ShowsGamepad => usingGamepad && (!usingKeyBoard || lastButtonPressedOnGamepad);

    /// <summary>Whether this player holds the button that gives the others a second meaning.</summary>
    internal bool IsInSecondRow(int controllerNumber) =>
        secondRowButton != joystickButtons.None && GamepadOf(controllerNumber) is { } gamepad
            && ButtonIs(gamepad.gamepadNumber, secondRowButton, buttonType.getKey);

    // on touch controls they come back with the keyboard
    bool GamepadsAreIgnored => ignoreGamepad || usingTouchControls && !allowGamepadInTouchDevice;

    /// <summary>Before anybody asks, so that the press with which one is taken up isn't lost.</summary>
    internal void LookForGamepads()
    {
        bool due = gameManagerPaused || Time.Now > lastGamepadUpdateCheckTime + checkConnectedGamepadRate;
        if (!due && !(usingGamepad && GamepadsAreIgnored)) return;

        lastGamepadUpdateCheckTime = Time.Now;
        if (HaveGamepadsChanged()) UpdateGamepads();
    }

    bool HaveGamepadsChanged()
    {
        int known = 0;
        if (!GamepadsAreIgnored)
            for (int i = 0; i < Input.Gamepads.Length; i++)
            {
                if (Input.Gamepads[i] == emptyGamepadName) continue;
                if (known == gamepadList.Count || gamepadList[known].gamepadNumber != i + 1) return true;
                known++;
            }
        return known != gamepadList.Count;
    }

    void UpdateGamepads()
    {
        gamepadList.Clear();
        for (int i = 0; i < Input.Gamepads.Length && !GamepadsAreIgnored; i++)
            if (Input.Gamepads[i] != emptyGamepadName) gamepadList.Add(new(i + 1, Input.Gamepads[i], this));

        bool before = usingGamepad;
        usingGamepad = gamepadList.Count > 0;
        if (usingGamepad != before && editInputMenuOpened) reloadInputMenu();
    }

    /// <summary>A connected gamepad, with what each action knows of its cross and triggers.</summary>
    public class gamepadInfo
    {
        public readonly int gamepadNumber;
        public readonly string gamepadName;

        internal readonly AxisPress[][] Presses;

        internal gamepadInfo(int number, string name, inputManager table)
        {
            (gamepadNumber, gamepadName) = (number, name);
            Presses = [.. table.multiAxesList.Select(g => new AxisPress[g.axes.Count])];
        }
    }

    /// <summary>A cross or trigger is an axis, so each action notes when it saw it change.</summary>
    internal struct AxisPress
    {
        public bool IsDown;
        public int ChangedIn;
    }
}
