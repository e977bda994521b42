using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What the player can do, with which key or button, and what that calls.</summary>
/// <remarks>Players' own keys are stored by the names of groups and actions, so a new name loses them.</remarks>
public static class Controls
{
    const string Walking = "Walking", Hands = "Hands", Looking = "Looking", Menus = "Menus";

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

    /// <summary>Lets a character answer to the player.</summary>
    /// <param name="lamp">Puts the flashlight on and off.</param>
    public static void Give(playerComponentsManager character, Action lamp = null)
    {
        var (player, body) = (character.mainPlayerInputManager, character.mainPlayerController);
        var eyes = character.mainPlayerCamera;
        player.mouseSensitivity = player.leftTouchSensitivity = player.rightTouchSensitivity = 1;
        player.rightGamepadJoystickSensitivity = 2.2f;
        player.multiAxesList =
        [
            Group(Walking,
                On("Run", buttonType.getKey, body.inputStartToRun), On("Run", buttonType.getKeyUp, body.inputStopToRun),
                On("Crouch", buttonType.getKeyDown, body.inputCrouch),
                On("Jump", buttonType.getKeyDown, body.inputJump), On("Jump", buttonType.getKeyUp, body.inputReleaseJumpButton)),
            Group(Hands, On("Use", buttonType.getKeyDown, character.mainUsingDevicesSystem.inputActivateDevice)),
            Group(Looking,
                On("Lean Left", buttonType.getKeyDown, eyes.inputEnableOrDisableLeftLean, true), On("Lean Left", buttonType.getKeyUp, eyes.inputEnableOrDisableLeftLean, false),
                On("Lean Right", buttonType.getKeyDown, eyes.inputEnableOrDisableRightLean, true), On("Lean Right", buttonType.getKeyUp, eyes.inputEnableOrDisableRightLean, false),
                On("Change View", buttonType.getKeyDown, eyes.inputChangeCameraView)),
            Group(Menus, On("Pause", buttonType.getKeyDown, character.mainPauseManager.inputPauseGame, whilePaused: true)),
        ];
        if (lamp is not null) player.multiAxesList[1].axes.Add(Tied(Hands, On("Flashlight", buttonType.getKeyDown, lamp)));
    }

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
        new()
        {
            axesName = Looking,
            axes = [Key("Lean Left", KeyCode.Q, joystickButtons.LeftBumper), Key("Lean Right", KeyCode.R, joystickButtons.RightBumper), Key("Change View", KeyCode.V, joystickButtons.Back)],
        },
        new() { axesName = Menus, axes = [Key("Pause", KeyCode.Escape, joystickButtons.Start)] },
    ];

    static Axes Key(string name, KeyCode key, joystickButtons button = joystickButtons.None) => new() { Name = name, key = key, joystickButton = button };

    static playerInputManager.Axes On(string name, buttonType type, Action call, bool whilePaused = false) =>
        new() { actionName = name, Name = name, buttonPressType = type, canBeUsedOnPausedGame = whilePaused, buttonEvent = { call } };

    static playerInputManager.Axes On(string name, buttonType type, Action<bool> call, bool state) =>
        new() { actionName = name, Name = name, buttonPressType = type, buttonEvent = { { call, state } } };

    /// <summary>Ties a character's actions to their places in the table.</summary>
    static playerInputManager.multiAxes Group(string name, params playerInputManager.Axes[] actions) =>
        new() { axesName = name, multiAxesStringIndex = Table().FindIndex(g => g.axesName == name), axes = [.. actions.Select(action => Tied(name, action))] };

    static playerInputManager.Axes Tied(string group, playerInputManager.Axes action)
    {
        action.axesStringIndex = Table().Find(g => g.axesName == group).axes.FindIndex(a => a.Name == action.Name);
        return action;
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
