namespace Qorvel;

/// <summary>Turns keys, sticks and touches into one character's movement, view and actions.</summary>
public partial class playerInputManager : Behaviour
{
    /// <summary>Asked in this order, and each action in the order of its group.</summary>
    public List<multiAxes> multiAxesList = [];

    public playerController playerControllerManager;
    public inputManager input;
    public playerInputPanelSystem mainPlayerInputPanelSystem;

    public bool inputEnabled = true;
    /// <summary>Counts as player 0 and never reads a gamepad.</summary>
    public bool useOnlyKeyboard;
    public bool showDebugActions;
    public int playerID;

    public SceneObject editInputPanelPrefab;
    public SceneObject editInputMenu;
    public SceneObject currentInputPanelListText;

    /// <summary>Else only actions that may be used while the game is paused.</summary>
    [RunTime] public bool inputCurrentlyActive = true;
    [RunTime] public bool inputPaused, inputPausedForExternalComponents;
    [RunTime] public bool ignoreAllActionsInput, ignoreAllAxisInput, ignorePlayerActionsInput;
    [RunTime] public bool avoidInputActive;
    [RunTime] public bool usingPlayerMenu;
    [RunTime] public bool playerIsDead;
    [RunTime] public bool playerIsNonLocalAvatar;
    [RunTime] public int playerNonLocalAvatarID;
    [RunTime] public bool lastButtonPressedOnGamepad, lastKeyPressedOnKeyboard;

    public inputManager getInputManager() => input;
    public int getPlayerID() => playerID;
    public void setPlayerID(int newID) => playerID = newID;
    /// <summary>Also reads that player's gamepad from now on.</summary>
    public void switchPlayerID(int newID) { }
    public void setPlayerIsNonLocalAvatarState(bool state) => playerIsNonLocalAvatar = state;
    public bool isPlayerNonLocalAvatar() => playerIsNonLocalAvatar;
    public void setPlayerNonLocalAvatarID(int newID) => playerNonLocalAvatarID = newID;
    public int getPlayerNonLocalAvatarID() => playerNonLocalAvatarID;

    public void setPlayerInputEnabledState(bool state) => inputEnabled = state;
    public void setPlayerInputEnabledStateWithDelay(bool state) { }
    public void setIgnorePlayerActionsInputState(bool state) => ignorePlayerActionsInput = state;
    public void setInputCurrentlyActiveState(bool state) => inputCurrentlyActive = state;
    public void toggleInputCurrentlyActiveState() => inputCurrentlyActive = !inputCurrentlyActive;
    public void pauseOrResumeInput(bool state) => inputPaused = state;
    public bool isInputPaused() => inputPaused;
    public void setInputPausedForExternalComponentsState(bool state) => inputPausedForExternalComponents = state;
    public bool isInputPausedForExternalComponents() => inputPausedForExternalComponents;
    public void setAvoidInputActiveState(bool state) => avoidInputActive = state;
    public void setUsingPlayerMenuState(bool state) => usingPlayerMenu = state;
    public bool isUsingPlayerMenu() => usingPlayerMenu;
    public bool isPlayerDead() => playerIsDead;
    public bool isAnyMenuActive() => isGameManagerPaused() || playerControllerManager.playerMenuActive || playerControllerManager.usingSubMenu;

    public bool isUsingTouchControls() => input != null && input.isUsingTouchControls();
    public bool isUsingTouchControlsOnGameManager() => input != null && input.isUsingTouchControlsOnGameManager();
    public bool isUsingGamepad() => input != null && input.isUsingGamepad();
    public bool isGameManagerPaused() => input != null && input.isGameManagerPaused();

    public string getButtonKey(string actionName) => input == null ? "" : input.getButtonKey(actionName);
    public bool isKeyboardButtonPressed(string multiAxesName, string axesName) => input != null && input.isKeyboardButtonPressed(playerID, multiAxesName, axesName);
    public bool checkPlayerInputButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, inputManager.buttonType type, bool canBeUsedOnPausedGame) => false;
    public bool checkPlayerInputButtonWithoutEvents(int multiAxesIndex, int axesIndex, inputManager.buttonType type) =>
        checkPlayerInputButtonFromMultiAxesList(multiAxesIndex, axesIndex, type, false);
    /// <summary>Does what an action of this character's own list does, as if its key had been pressed.</summary>
    public void getInputSignalExternally(int multiAxesIndex, int axesIndex) { }
    /// <summary>The digit of the number key that went down in this frame, among the first ones; or -1.</summary>
    public int checkNumberInput(int count) => -1;

    /// <summary>Actions that are switched on and off together.</summary>
    public class multiAxes
    {
        public string axesName;
        public List<Axes> axes = [];
        public bool currentlyActive = true;
        public bool canUseInputOnPlayerPaused;
        public bool ignoreCheckInputActive;
        /// <summary>Place of the group with this name in the scene's table.</summary>
        public int multiAxesStringIndex;
    }

    /// <summary>What happens when a key or button of the scene's table is used.</summary>
    public class Axes
    {
        public string actionName = "New Action";
        public string Name;
        public bool actionEnabled = true;
        public bool canBeUsedOnPausedGame;
        public inputManager.buttonType buttonPressType;
        public EventList buttonEvent = new();
        /// <summary>Place of the action with this name in its group of the scene's table.</summary>
        public int axesStringIndex;
    }
}
