/*
 * Turns stick input into pointer movement and one gamepad button into Mouse0, once
 * showOrHideMouseController has switched it on and while a gamepad is in use. In each such frame
 * Move steers the pointer, then Click follows the button. cursorPosition is where the sticks want
 * the pointer, shownPosition where they last put it, and the second chases the first. The real
 * mouse goes first: until it has rested for MouseRests seconds the sticks do nothing, then they go
 * on from its place.
 */
namespace Qorvel;

/// <summary>Lets a gamepad move the mouse pointer and click with it, in menus that are made for the mouse.</summary>
public class mouseCursorController : basicSingleManager<mouseCursorController>
{
    /// <summary>Real seconds after which the sticks take over from a mouse at rest.</summary>
    const float MouseRests = 1;

    public bool useMouseCursorEnabled = true;
    public bool useSmoothCursorSpeedOnGame = true;
    /// <summary>Pixels a second on a screen of 1080 rows.</summary>
    public float cursorSpeedOnGame = 400;
    /// <summary>Pixels for each sixtieth of a second.</summary>
    public float cursorSpeedOnPauseMenu = 7;
    public float cursorLerpSpeed = 10;
    public bool enableGamepadCursorOnPause = true;
    /// <summary>A pointer that comes back sooner stands where it was.</summary>
    public float timeToResetCursorAfterDisable = 1;
    public bool useMouseLimits = true;
    public bool activateCursorOnStart;
    public int buttonIndex;
    public int joystickNumber = 1;
    public bool useRightJoystickAxis = true;
    public bool useBothJoysticks;
    public playerInputManager playerInput;
    public inputManager input;

    [RunTime] public bool cursorCurrentlyActive, ignoreSetSelectedGameObjectOnUIByGamepad;

    bool usingActualMouse, clicking, hadSelection;
    /// <summary>
    /// The start values need no flags: the mouse counts as rested from time 0, the first showing
    /// finds its reset time passed, and -1 means that no original speed is stored yet.
    /// </summary>
    float lastTimeRealMouseUsed = -MouseRests, lastTimeCursorDisabled = float.NegativeInfinity, originalCursorSpeedOnGame = -1;
    Vector2 cursorPosition, shownPosition;

    protected override void OnStart()
    {
        if (input == null) input = inputManager.Instance;
        if (!activateCursorOnStart) return;

        menuPause.setCursorVisibleState(true);
        menuPause.setCursorLockState(false);
        showOrHideMouseController(playerInput, true, joystickNumber, false);
    }

    protected override void OnFrame()
    {
        // && binds before ||, so without an inputManager the gamepad counts as in use.
        if (!cursorCurrentlyActive || input != null && !input.isUsingGamepad())
        {
            Click(false);
            return;
        }

        Move();
        // what is selected answers to the button itself
        if (WasButton(inputManager.buttonType.getKeyDown) && !hadSelection) Click(true);
        else if (WasButton(inputManager.buttonType.getKeyUp)) Click(false);
        hadSelection = Interface.Selected != null;
    }

    protected override void OnDisable() => Click(false);

    public void showOrHideMouseController(playerInputManager newInput, bool state, int newJoystickNumber, bool pausingGame)
    {
        // A keyboard-only player is turned away before anything changes, for hiding as well as
        // showing. A null is accepted, and the axis getters then read the devices directly.
        if (newInput != null && newInput.useOnlyKeyboard) return;

        (playerInput, joystickNumber) = (newInput, newJoystickNumber);
        showOrHideMouseController(state, pausingGame);
    }

    public void showOrHideMouseController(bool state, bool pausingGame)
    {
        // a gamepad may have gone while the pointer was shown, and would find it in the running game when it comes back
        if (state && (!useMouseCursorEnabled || input != null && !input.isUsingGamepad())) return;

        // Only a change from hidden to shown may reset the pointer. With a reset time of 1 and no
        // pause, one hidden at 10 s stays in place when shown at 10.5 s, but starts from the mouse
        // at 11.5 s.
        if (state && !cursorCurrentlyActive && (pausingGame || Time.RealNow > lastTimeCursorDisabled + timeToResetCursorAfterDisable)) resetCursorPosition();
        if (!state) lastTimeCursorDisabled = Time.RealNow;
        cursorCurrentlyActive = state;

        if (state && !ignoreSetSelectedGameObjectOnUIByGamepad) Interface.Select(null);
        // The wish to keep the selection holds for one call; hiding uses it up too.
        ignoreSetSelectedGameObjectOnUIByGamepad = false;
    }

    /// <summary>Goes on from where the mouse is.</summary>
    public void resetCursorPosition() => cursorPosition = shownPosition = Input.MousePosition;

    public void setMouseCursorControllerSpeedOnGameValue(float newValue)
    {
        // Only the first change stores the speed, so after 400, 200 and 100 the original is still
        // 400.
        if (originalCursorSpeedOnGame == -1) originalCursorSpeedOnGame = cursorSpeedOnGame;
        cursorSpeedOnGame = newValue;
    }

    public void setOriginalMouseCursorControllerSpeedOnGameValue()
    {
        if (originalCursorSpeedOnGame != -1) cursorSpeedOnGame = originalCursorSpeedOnGame;
    }

    public void setIgnoreSetSelectedGameObjectOnUIByGamepadState(bool state) => ignoreSetSelectedGameObjectOnUIByGamepad = state;
    public void setUseRightOrLeftJoysticsAxis(bool state) => useRightJoystickAxis = state;
    public int getCurrentJoystickNumber() => joystickNumber;

    public Vector2 getMouseAxis() =>
        playerInput == null ? Stick(GamepadAxis.RightX, GamepadAxis.RightY) + MouseAxis
        : cursorCurrentlyActive ? playerInput.getRealMouseGamepadAxisInput() : playerInput.getRealMouseAxisInput();

    public Vector2 getMovementAxis() =>
        playerInput == null ? Stick(GamepadAxis.LeftX, GamepadAxis.LeftY) + new Vector2(Input.Axis("Horizontal"), Input.Axis("Vertical"))
        : cursorCurrentlyActive ? playerInput.getRealMovementGamepadAxisInput() : playerInput.getRealMovementAxisInput();

    int Device => input == null ? joystickNumber : input.DeviceOf(joystickNumber);
    static Vector2 MouseAxis => new(Input.Axis("Mouse X"), Input.Axis("Mouse Y"));

    Vector2 Stick(GamepadAxis x, GamepadAxis y) => new(Input.Axis(Device, x), Input.Axis(Device, y));

    bool WasButton(inputManager.buttonType type) => type == inputManager.buttonType.getKeyDown
        ? Input.WasPressed(Device, (GamepadButton)buttonIndex) : Input.WasReleased(Device, (GamepadButton)buttonIndex);

    void Move()
    {
        if (MouseAxis.LengthSquared() > .01f) lastTimeRealMouseUsed = Time.RealNow;
        bool wasActual = usingActualMouse;
        usingActualMouse = Time.RealNow < lastTimeRealMouseUsed + MouseRests || !Screen.HasFocus;
        if (usingActualMouse || Time.FrameTime == 0 && !enableGamepadCursorOnPause) return;
        // The mouse may have moved the pointer meanwhile; without this it would jump back to where
        // the sticks had left it.
        if (wasActual) resetCursorPosition();

        var way = useBothJoysticks ? Stick(GamepadAxis.RightX, GamepadAxis.RightY) + Stick(GamepadAxis.LeftX, GamepadAxis.LeftY)
            : useRightJoystickAxis ? Stick(GamepadAxis.RightX, GamepadAxis.RightY) : Stick(GamepadAxis.LeftX, GamepadAxis.LeftY);
        float speed = useSmoothCursorSpeedOnGame && Time.FrameTime > 0 ? cursorSpeedOnGame : cursorSpeedOnPauseMenu * 60;
        // Real time, because FrameTime is 0 in a pause; capped so that one long frame doesn't
        // fling the pointer.
        float seconds = MathF.Min(Time.RealFrameTime, GameLoop.LongestFrame);
        // The length is held to 1, so diagonals and two sticks together are no faster. At a speed
        // of 400 on 2160 rows, a full push for 0.01 s gives 400 * 0.01 * 2160 / 1080 = 8 pixels.
        cursorPosition += way.ClampLength(1) * (speed * seconds * Screen.Height / 1080);
        if (useMouseLimits) cursorPosition = Vector2.Clamp(cursorPosition, default, Screen.Size - Vector2.One);

        var next = Vector2.Lerp(shownPosition, cursorPosition, Time.FrameTime > 0 ? Maths.Approach(cursorLerpSpeed, seconds) : 1);
        // Closer than about 0.32 pixels it snaps; the Lerp alone would creep on, and the check
        // below would go on seeing movement.
        if (Vector2.DistanceSquared(next, cursorPosition) < .1f) next = cursorPosition;
        if (next == shownPosition) return;

        Interface.Select(null);
        shownPosition = next;
        Input.MovePointer(next);
    }

    void Click(bool state)
    {
        // Acts on changes alone: OnFrame calls Click(false) in each frame without a gamepad, which
        // must not send a release each time.
        if (clicking == state) return;

        clicking = state;
        if (state) Devices.Press(KeyCode.Mouse0, byGamepad: true);
        else Devices.Release(KeyCode.Mouse0);
    }
}
