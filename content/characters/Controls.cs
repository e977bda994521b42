/*
 * Keeps the table of actions with their keys and buttons, and ties a character's methods to it.
 * Manager puts one table into the scene, where players may change its keys; Give fills a
 * character's own list of actions, which refer to the table by position. Group works those
 * positions out by name from a fresh table, so names and order must agree between the two.
 * WalkingKeys reads the scene's table in each frame and turns its keys into the two walking axes.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What the player can do, with which key or button, and what that calls.</summary>
/// <remarks>Players' own keys are stored by the names of groups and actions, so a new name loses them.</remarks>
public static class Controls
{
    /// <summary>
    /// Table and Give both use these, because Group finds its place in the table by this very text.
    /// </summary>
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
    public static void Give(playerComponentsManager character, Flashlight lamp)
    {
        // The character's hub must know its parts already, as it does after Introduce. The calls
        // below are bound to these very objects, so a missing camera or lamp fails here and not at
        // the first press of a key.
        var (player, body) = (character.mainPlayerInputManager, character.mainPlayerController);
        var eyes = character.mainPlayerCamera;
        player.mouseSensitivity = player.leftTouchSensitivity = player.rightTouchSensitivity = 1;
        player.rightGamepadJoystickSensitivity = 2.2f;
        // A name may stand twice, once for the press and once for the release; both entries then
        // get the same place in the table. The four walking directions are missing here because
        // WalkingKeys sees to them.
        player.multiAxesList =
        [
            Group(Walking,
                On("Run", buttonType.getKey, body.inputStartToRun), On("Run", buttonType.getKeyUp, body.inputStopToRun),
                On("Crouch", buttonType.getKeyDown, body.inputCrouch),
                On("Jump", buttonType.getKeyDown, body.inputJump), On("Jump", buttonType.getKeyUp, body.inputReleaseJumpButton)),
            Group(Hands, On("Use", buttonType.getKeyDown, character.mainUsingDevicesSystem.inputActivateDevice), On("Flashlight", buttonType.getKeyDown, lamp.Toggle)),
            Group(Looking,
                On("Lean Left", buttonType.getKeyDown, eyes.inputEnableOrDisableLeftLean, true), On("Lean Left", buttonType.getKeyUp, eyes.inputEnableOrDisableLeftLean, false),
                On("Lean Right", buttonType.getKeyDown, eyes.inputEnableOrDisableRightLean, true), On("Lean Right", buttonType.getKeyUp, eyes.inputEnableOrDisableRightLean, false),
                On("Change View", buttonType.getKeyDown, eyes.inputChangeCameraView)),
            Group(Menus, On("Pause", buttonType.getKeyDown, character.mainPauseManager.inputPauseGame, whilePaused: true)),
        ];
    }

    // the mouse and the right stick turn the view, the left stick walks
    static List<multiAxes> Table() =>
    [
        new()
        {
            // This group must stay first: KeyOf looks for the walking keys at index 0.
            axesName = Walking,
            axes =
            [
                Key("Walk Forward", KeyCode.W), Key("Walk Back", KeyCode.S), Key("Walk Left", KeyCode.A), Key("Walk Right", KeyCode.D),
                Touch(Key("Run", KeyCode.LeftShift, joystickButtons.RightTrigger)),
                Touch(Key("Crouch", KeyCode.C, joystickButtons.B)),
                Touch(Key("Jump", KeyCode.Space, joystickButtons.A)),
            ],
        },
        new()
        {
            axesName = Hands,
            axes = [Touch(Key("Use", KeyCode.E, joystickButtons.X)), Touch(Key("Flashlight", KeyCode.F, joystickButtons.Y))],
        },
        new()
        {
            axesName = Looking,
            axes = [Key("Lean Left", KeyCode.Q, joystickButtons.LeftBumper), Key("Lean Right", KeyCode.R, joystickButtons.RightBumper), Key("Change View", KeyCode.V, joystickButtons.Back)],
        },
        new() { axesName = Menus, axes = [Touch(Key("Pause", KeyCode.Escape, joystickButtons.Start))] },
    ];

    /// <summary>
    /// Without a button the action has a key only, as the four walking directions do.
    /// </summary>
    static Axes Key(string name, KeyCode key, joystickButtons button = joystickButtons.None) => new() { Name = name, key = key, joystickButton = button };

    /// <summary>With a button on touch screens as well.</summary>
    static Axes Touch(Axes action)
    {
        (action.touchButtonPanel, action.touchButtonName) = (TouchControls.Panel, action.Name);
        // The same object is changed and handed back, so that it can be wrapped around Key inside
        // the lists.
        return action;
    }

    /// <summary>
    /// The braces add the call to the event that the new entry already holds; they don't make an
    /// event. Name is what Group searches by.
    /// </summary>
    static playerInputManager.Axes On(string name, buttonType type, Action call, bool whilePaused = false) =>
        new() { actionName = name, Name = name, buttonPressType = type, canBeUsedOnPausedGame = whilePaused, buttonEvent = { call } };

    /// <summary>
    /// The state is fixed here and handed to the call, so one method serves both press and release:
    /// true when the key goes down, false when it comes up.
    /// </summary>
    static playerInputManager.Axes On(string name, buttonType type, Action<bool> call, bool state) =>
        new() { actionName = name, Name = name, buttonPressType = type, buttonEvent = { { call, state } } };

    /// <summary>Ties a character's actions to their places in the table.</summary>
    static playerInputManager.multiAxes Group(string name, params playerInputManager.Axes[] actions)
    {
        var table = Table();
        // "Hands" is the second group, so it gets 1. An unknown group gives -1, and the next line
        // then throws.
        int at = table.FindIndex(g => g.axesName == name);
        // "Jump" is seventh in its group and gets 6. A name that the group lacks gets -1 without
        // an error, so spell it as in Table.
        foreach (var action in actions) action.axesStringIndex = table[at].axes.FindIndex(a => a.Name == action.Name);
        return new() { axesName = name, multiAxesStringIndex = at, axes = [.. actions] };
    }

    /// <summary>Walks with the keys that the player has chosen, and with the arrows as long as they do nothing else.</summary>
    sealed class WalkingKeys : Behaviour
    {
        inputManager table;

        /// <summary>
        /// The manager must sit on the same object, as it does in Manager.
        /// </summary>
        protected override void OnStart() => table = Get<inputManager>();

        protected override void OnFrame()
        {
            // Set anew in each frame, so a changed key counts from the next one on. The key for
            // the negative direction comes before the positive.
            Input.SetKeys("Horizontal", KeyOf("Walk Left"), KeyOf("Walk Right"), IfFree(KeyCode.LeftArrow), IfFree(KeyCode.RightArrow));
            Input.SetKeys("Vertical", KeyOf("Walk Back"), KeyOf("Walk Forward"), IfFree(KeyCode.DownArrow), IfFree(KeyCode.UpArrow));
        }

        KeyCode KeyOf(string name)
        {
            foreach (var action in table.multiAxesList[0].axes)
                if (action.Name == name) return action.key;
            return KeyCode.None;
        }

        /// <summary>
        /// If "Use" is moved to the left arrow, that arrow no longer walks. If "Walk Left" itself
        /// is moved there, this gives None too, but KeyOf still hands the arrow over.
        /// </summary>
        KeyCode IfFree(KeyCode key)
        {
            foreach (var group in table.multiAxesList)
                foreach (var action in group.axes)
                    if (action.key == key) return KeyCode.None;
            return key;
        }
    }
}
