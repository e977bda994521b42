namespace Qorvel;

/// <summary>Whether an action is held, was pressed or was released, on whatever device.</summary>
public partial class inputManager
{
    public bool checkPlayerInputButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, buttonType type, int controllerNumber, bool canBeUsedOnPausedGame, bool useOnlyKeyboard) => false;
    public bool getTouchButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, buttonType type) => false;
    public bool getJoystickButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, buttonType type, int controllerNumber, bool canBeUsedOnPausedGame) => false;
    public bool getKeyboardButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, buttonType type, bool canBeUsedOnPausedGame) => false;
    /// <summary>The pad's cross and the triggers as buttons.</summary>
    public bool getAxisValue(int gamepadNumber, int joystickButton, int multiAxesIndex, int axesIndex, buttonType type) => false;
    public string getKeyString(int gamepadNumber, int joystickButton) => "";

    public bool isKeyboardButtonPressed(int controllerNumber, string multiAxesName, string axesName) => false;
    /// <summary>The name of the first key in that state, or "".</summary>
    public string getKeyPressed(buttonType type, bool canBeUsedOnPausedGame) => "";
    public bool checkJoystickButton(string joystickString, buttonType type) => false;
    /// <summary>The key or button of an action, as a hint shows it.</summary>
    public string getButtonKey(string actionName) => "";
}
