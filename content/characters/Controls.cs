using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What the player can do, with which key or button, and what that calls.</summary>
/// <remarks>Players' own keys are stored by the names of groups and actions, so a new name loses them.</remarks>
public static class Controls
{
    const string Walking = "Walking", Hands = "Hands", Menus = "Menus";

    /// <summary>The scene's manager of input.</summary>
    public static SceneObject Manager() => new("Input Manager")
    {
        new inputManager
        {
            multiAxesList = Table(), allowKeyboardAndGamepad = true, checkConnectedGamepadRate = 1,
            checkInputKeyDuplicatedOnRebindAction = true, checkInputKeyDuplicatedOnlyOnSameInputCategory = false,
        },
        new WalkingKeys(),
    };

    /// <summary>The part of a character that answers to the player.</summary>
    /// <param name="lamp">Puts the flashlight on and off.</param>
    public static playerInputManager Of(playerController body, usingDevicesSystem devices, menuPause menus, Action lamp) => new()
    {
        playerControllerManager = body,
        mouseSensitivity = 1, leftTouchSensitivity = 1, rightTouchSensitivity = 1,
        multiAxesList =
        [
            Group(Walking,
                On("Run", buttonType.getKey, body.inputStartToRun), On("Run", buttonType.getKeyUp, body.inputStopToRun),
                On("Crouch", buttonType.getKeyDown, body.inputCrouch),
                On("Jump", buttonType.getKeyDown, body.inputJump), On("Jump", buttonType.getKeyUp, body.inputReleaseJumpButton)),
            Group(Hands,
                On("Use", buttonType.getKeyDown, devices.inputActivateDevice),
                On("Flashlight", buttonType.getKeyDown, lamp)),
            Group(Menus, On("Pause", buttonType.getKeyDown, menus.inputPauseGame, whilePaused: true)),
        ],
    };

    // the mouse and the right stick turn the view, the left stick walks
    static List<multiAxes> Table() =>
    [
        new()
        {
            axesName = Walking,
            axes =
            [
                Key("Walk Forward", KeyCode.W), Key("Walk Back", KeyCode.S), Key("Walk Left", KeyCode.A), Key("Walk Right", KeyCode.D),
                Key("Run", KeyCode.LeftShift, joystickButtons.RightTrigger),
                Key("Crouch", KeyCode.C, joystickButtons.B),
                Key("Jump", KeyCode.Space, joystickButtons.A),
            ],
        },
        new()
        {
            axesName = Hands,
            axes = [Key("Use", KeyCode.E, joystickButtons.X), Key("Flashlight", KeyCode.F, joystickButtons.Y)],
        },
        new() { axesName = Menus, axes = [Key("Pause", KeyCode.Escape, joystickButtons.Start)] },
    ];

    static Axes Key(string name, KeyCode key, joystickButtons button = joystickButtons.None) => new() { Name = name, key = key, joystickButton = button };

    static playerInputManager.Axes On(string name, buttonType type, Action call, bool whilePaused = false) =>
        new() { actionName = name, Name = name, buttonPressType = type, canBeUsedOnPausedGame = whilePaused, buttonEvent = { call } };

    /// <summary>Ties a character's actions to their places in the table.</summary>
    static playerInputManager.multiAxes Group(string name, params playerInputManager.Axes[] actions)
    {
        var table = Table();
        int at = table.FindIndex(g => g.axesName == name);
        foreach (var action in actions) action.axesStringIndex = table[at].axes.FindIndex(a => a.Name == action.Name);
        return new() { axesName = name, multiAxesStringIndex = at, axes = [.. actions] };
    }

    /// <summary>Walks with the keys that the player has chosen, and with the arrows as long as they do nothing else.</summary>
    sealed class WalkingKeys : Behaviour
    {
        inputManager table;

        protected override void OnStart() => table = Get<inputManager>();

        protected override void OnFrame()
        {
            Input.SetKeys("Horizontal", KeyOf("Walk Left"), KeyOf("Walk Right"), IfFree(KeyCode.LeftArrow), IfFree(KeyCode.RightArrow));
            Input.SetKeys("Vertical", KeyOf("Walk Back"), KeyOf("Walk Forward"), IfFree(KeyCode.DownArrow), IfFree(KeyCode.UpArrow));
        }

        KeyCode KeyOf(string name)
        {
            foreach (var action in table.multiAxesList[0].axes)
                if (action.Name == name) return action.key;
            return KeyCode.None;
        }

        KeyCode IfFree(KeyCode key)
        {
            foreach (var group in table.multiAxesList)
                foreach (var action in group.axes)
                    if (action.key == key) return KeyCode.None;
            return key;
        }
    }
}
