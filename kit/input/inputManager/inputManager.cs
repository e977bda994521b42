namespace Qorvel;

/// <summary>The scene's table of actions, with the key, button and touch button of each.</summary>
public partial class inputManager : basicSingleManager<inputManager>
{
    public enum buttonType { getKey, getKeyDown, getKeyUp, negMouseWheel, posMouseWheel }

    /// <summary>From the pad's cross on they are read from axes.</summary>
    public enum joystickButtons
    {
        None = -1,
        A = 0, B, X, Y, LeftBumper, RightBumper, Back, Start, LeftStickClick, RightStickClick,
        LeftDPadX, RightDPadX, TopDPadY, BottomDPadY, LeftTrigger, RightTrigger,
    }

    public List<multiAxes> multiAxesList = [];

    public playerCharactersManager charactersManager;
    public menuPause pauseManager;
    public gameManager mainGameManager;
    public List<playerInputManager> playerInputManagerList = [];

    public bool useTouchControls;
    public bool ignoreGamepad;
    public bool allowKeyboardAndGamepad;
    public bool allowGamepadInTouchDevice;
    /// <summary>Seconds between looks for new gamepads.</summary>
    public float checkConnectedGamepadRate;
    public string emptyGamepadName = "";
    public bool checkInputManagerElementsOnStartEnabled = true;

    [RunTime] public bool usingGamepad, usingKeyBoard, usingTouchControls;
    [RunTime] public bool gameManagerPaused, gameCurrentlyPaused;
    [RunTime] public bool touchPlatform;
    [RunTime] public bool lastButtonPressedOnGamepad, lastKeyPressedOnKeyboard;

    public void checkInputManagerElementsOnStart() { }
    public void checkPlayerInputManagerList() { }
    public void setMainPlayerInfo(playerInputManager newPlayerInputManager, menuPause newPauseManager) { }

    public bool isUsingGamepad() => usingGamepad;
    public bool isUsingKeyBoard() => usingKeyBoard;
    public bool isUsingTouchControls() => usingTouchControls;
    public bool isUsingTouchControlsOnGameManager() => mainGameManager != null && mainGameManager.useTouchControls;
    public bool isGameManagerPaused() => gameManagerPaused;
    public bool isAllowKeyboardAndGamepad() => allowKeyboardAndGamepad;
    public bool isAllowGamepadInTouchDevice() => allowGamepadInTouchDevice;
    public bool isTouchPlatform() => touchPlatform;
    /// <summary>Keyboard on means touch controls off.</summary>
    public void setKeyboardControls(bool state) { }
    public void setUseTouchControlsState(bool state) => useTouchControls = state;
    public void setPauseState(bool state) => gameCurrentlyPaused = state;
    public void checkButtonPressedOnGamepadOrKeyboard(bool checkKeyboard) => (lastKeyPressedOnKeyboard, lastButtonPressedOnGamepad) = (checkKeyboard, !checkKeyboard);

    public void enableMultiAxesInputByName(string multiAxesName) => enableOrDisableMultiAxesInputByName(true, multiAxesName);
    public void disableMultiAxesInputByName(string multiAxesName) => enableOrDisableMultiAxesInputByName(false, multiAxesName);
    public void enableOrDisableMultiAxesInputByName(bool state, string multiAxesName) { }

    // both are stored in the file of key bindings, with the names and the order of their fields

    /// <summary>Actions that belong together.</summary>
    public class multiAxes
    {
        public string axesName;
        public bool currentlyActive = true;
        public List<Axes> axes = [];
        public bool multiAxesEditPanelActive = true;
    }

    /// <summary>An action and what calls it.</summary>
    public class Axes
    {
        public string Name = "";
        public bool actionEnabled = true;
        public bool showActionInRebindPanel = true;
        public string keyButton = "";
        public joystickButtons joystickButton;
        /// <summary>Counted from 1; 0 for none.</summary>
        public int touchButtonPanelIndex;
        public int touchButtonIndex;
        public string touchButtonName;
        public string touchButtonPanel;
        public int currentTouchButtonIndex;
        public KeyCode key = KeyCode.A;
    }
}
