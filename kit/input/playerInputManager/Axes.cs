namespace Qorvel;

/// <summary>Movement and view from keyboard, mouse, gamepad or touches.</summary>
public partial class playerInputManager
{
    public string horizontalString = "Horizontal";
    public string verticalString = "Vertical";
    public string mouseXString = "Mouse X";
    public string mouseYString = "Mouse Y";
    // followed by the player's number
    public string horizontalXString = "Horizontal X";
    public string verticalYString = "Vertical Y";

    public float mouseSensitivity;
    public float leftTouchSensitivity;
    public float rightTouchSensitivity;
    public float leftGamepadJoystickSensitivity = 1;
    public float rightGamepadJoystickSensitivity = 1;

    /// <summary>A stick that is half pushed turns the view by this power of a half, and up and down by a share of it.</summary>
    public float gamepadTurningPower = 1.8f, gamepadTurningShareUpwards = .59f;
    /// <summary>Whoever aims turns slowly: a thumb is no hand on a mouse.</summary>
    public float gamepadTurningShareAiming = .45f;
    /// <summary>Who keeps it at its edge for so many seconds means a far turn, and gets there faster by so much.</summary>
    public float gamepadTimeToTurnFaster = .25f, gamepadFasterTurning = 1.31f;

    // -1 turns an axis round
    public bool useMovementOrientation;
    public int horizontalMovementOrientation = 1;
    public int verticalMovementOrientation = 1;
    public bool useCameraOrientation;
    public int horizontalCameraOrientation = 1;
    public int verticalCameraOrientation = 1;

    [RunTime] public Vector2 movementAxis, rawMovementAxis, mouseAxis;
    /// <summary>What the devices gave before something else took over.</summary>
    [RunTime] public Vector2 auxMovementAxis, auxRawMovementAxis;
    [RunTime] public bool axisInputPaused, ignoreOverrideInput, ignorePlayerIsDeadOnCameraAxis;
    [RunTime] public bool overrideInputValuesActive;
    [RunTime] public Vector2 overrideInputAxisValue;

    bool manualControlActive;
    Vector2 manualMovement, manualMouse;
    int gamepadPlayerID;
    /// <summary>Where the stick, and the keys that are held, turn the view in this frame; and how far the keys have got with it.</summary>
    Vector2 turning, heldKeys, byKeys;
    /// <summary>Seconds for which it has been turned as fast as can be.</summary>
    float atEdge;
    (int Device, string Horizontal, string Vertical, string MouseX, string MouseY) gamepadAxes;

    void ReadAxes()
    {
        if (input.usingTouchControls && !input.usingGamepad) ReadTouchAxes();
        else
        {
            movementAxis = rawMovementAxis = mouseAxis = default;
            if (useOnlyKeyboard || input.usingKeyBoard && !LeavesKeyboard) ReadKeyboardAxes();
            if (!useOnlyKeyboard && input.usingGamepad) AddGamepadAxes();
            TurnView();
        }
        TurnAxesRound();
    }

    void ReadKeyboardAxes()
    {
        movementAxis = getRealMovementAxisInput();
        rawMovementAxis = new(Input.RawAxis(horizontalString), Input.RawAxis(verticalString));
        mouseAxis = getRealMouseAxisInput() * mouseSensitivity;
        if (!lastKeyPressedOnKeyboard && rawMovementAxis != default) NoticeDevice(keyboard: true);
    }

    /// <summary>Both devices steer together, but a held key alone decides the raw axis.</summary>
    void AddGamepadAxes()
    {
        float drive = Pedals;
        movementAxis += drive == 0 ? getRealMovementGamepadAxisInput() * leftGamepadJoystickSensitivity
            : new(getRealMovementGamepadAxisInput().X * leftGamepadJoystickSensitivity, drive);
        turning += getRealMouseGamepadAxisInput();

        var raw = new Vector2(Input.RawAxis(GamepadAxes.Horizontal), drive == 0 ? Input.RawAxis(GamepadAxes.Vertical) : drive);
        if (!lastButtonPressedOnGamepad && raw != default) NoticeDevice(keyboard: false);
        if (rawMovementAxis == default) rawMovementAxis = raw;
    }

    /// <summary>The right trigger drives, the left one brakes and goes back; a ball and a board have a brake of their own.</summary>
    float Pedals => (Now & (While.InVehicle | While.Rolling | While.OnBoard)) == 0 ? 0
        : Input.Axis(GamepadAxes.Device, GamepadAxis.RightTrigger)
            - ((Now & While.InVehicle) != 0 ? Input.Axis(GamepadAxes.Device, GamepadAxis.LeftTrigger) : 0);

    /// <summary>A mouse tells how far it moved; a stick or a key that is held turns the view with time, by 1 each 0.02 s.</summary>
    void TurnView()
    {
        const float edge = .98f, gathers = .1f, keysGather = .25f;
        float seconds = MathF.Min(Time.RealFrameTime, GameLoop.LongestFrame);
        // a key can't be half pushed, so it begins gently
        byKeys = heldKeys == default ? default
            : new(Maths.MoveTowards(byKeys.X, heldKeys.X, seconds / keysGather), Maths.MoveTowards(byKeys.Y, heldKeys.Y, seconds / keysGather));
        var way = turning + byKeys;
        heldKeys = turning = default;

        float pushed = way.Length();
        if (pushed > 1) (way, pushed) = (way / pushed, 1);
        atEdge = pushed < edge ? 0 : atEdge + seconds;
        if (pushed == 0) return;

        float faster = Maths.Lerp(1, gamepadFasterTurning, Math.Clamp((atEdge - gamepadTimeToTurnFaster) / gathers, 0, 1));
        if (playerControllerManager != null && playerControllerManager.isPlayerAiming()) faster = gamepadTurningShareAiming;
        mouseAxis += way * new Vector2(1, gamepadTurningShareUpwards)
            * (MathF.Pow(pushed, gamepadTurningPower - 1) * faster * rightGamepadJoystickSensitivity * seconds / .02f);
    }

    // to be called in each frame while a key is held
    public void inputTurnViewSideways(float right) => heldKeys.X += right;
    public void inputTurnViewUpwards(float up) => heldKeys.Y += up;

    void NoticeDevice(bool keyboard)
    {
        if (keyboard) Qorvel_Utils.eventOnPressingKeyboardInput(playerID);
        else Qorvel_Utils.eventOnPressingGamepadInput(playerID);
        checkButtonPressedOnGamepadOrKeyboard(keyboard);
        input.checkButtonPressedOnGamepadOrKeyboard(keyboard);
    }

    void TurnAxesRound()
    {
        if (!useMovementOrientation && !useCameraOrientation || isAnyMenuActive()) return;

        if (useMovementOrientation)
        {
            Vector2 turn = new(horizontalMovementOrientation == -1 ? -1 : 1, verticalMovementOrientation == -1 ? -1 : 1);
            movementAxis *= turn;
            rawMovementAxis *= turn;
        }
        if (useCameraOrientation) mouseAxis *= new Vector2(horizontalCameraOrientation == -1 ? -1 : 1, verticalCameraOrientation == -1 ? -1 : 1);
    }

    /// <summary>Lets others steer, whatever the devices say.</summary>
    void ReplaceAxes()
    {
        if (overrideInputValuesActive) ReplaceMovement(overrideInputAxisValue);
        if (manualControlActive)
        {
            ReplaceMovement(manualMovement);
            mouseAxis = manualMouse;
        }
        if (axisInputPaused) movementAxis = rawMovementAxis = mouseAxis = default;
    }

    void ReplaceMovement(Vector2 by)
    {
        (auxMovementAxis, auxRawMovementAxis) = (movementAxis, rawMovementAxis);
        (movementAxis, rawMovementAxis) = (by, Signs(by));
    }

    /// <summary>The names of this player's sticks.</summary>
    (int Device, string Horizontal, string Vertical, string MouseX, string MouseY) GamepadAxes
    {
        get
        {
            int device = input == null ? gamepadPlayerID : input.DeviceOf(gamepadPlayerID);
            return gamepadAxes.Device == device && gamepadAxes.Horizontal != null ? gamepadAxes
                : gamepadAxes = (device, horizontalXString + device, verticalYString + device, mouseXString + device, mouseYString + device);
        }
    }

    static Vector2 Axes2(string horizontal, string vertical) => new(Input.Axis(horizontal), Input.Axis(vertical));
    static Vector2 Signs(Vector2 of) => new(Math.Sign(of.X), MathF.Sign(of.Y));

    public Vector2 getPlayerMovementAxis() => inputEnabled && !ignoreAllAxisInput ? getPlayerMovementAxisWithoutCheckingEnabled() : Vector2.Zero;
    public Vector2 getPlayerRawMovementAxis() => inputEnabled ? getPlayerRawMovementAxisWithoutCheckingEnabled() : Vector2.Zero;
    public Vector2 getPlayerMouseAxis() =>
        inputEnabled && !inputPaused && !ignoreAllAxisInput && (!playerIsDead || ignorePlayerIsDeadOnCameraAxis) ? mouseAxis : Vector2.Zero;
    public Vector2 getPlayerMovementAxisWithoutCheckingEnabled() => inputPaused || playerIsDead ? Vector2.Zero : movementAxis;
    public Vector2 getPlayerRawMovementAxisWithoutCheckingEnabled() => inputPaused || ignoreAllAxisInput || playerIsDead ? Vector2.Zero : rawMovementAxis;
    public Vector2 getAuxMovementAxis() => auxMovementAxis;
    public Vector2 getAuxRawMovementAxis() => auxRawMovementAxis;

    // straight from the devices, whatever is paused
    public Vector2 getRealMovementAxisInput() => Axes2(horizontalString, verticalString);
    public Vector2 getRealMouseAxisInput() => Axes2(mouseXString, mouseYString);
    public Vector2 getRealMouseRawAxisInput() => new(Input.RawAxis(mouseXString), Input.RawAxis(mouseYString));
    public Vector2 getRealMovementGamepadAxisInput() => Axes2(GamepadAxes.Horizontal, GamepadAxes.Vertical);
    public Vector2 getRealMouseGamepadAxisInput() => Axes2(GamepadAxes.MouseX, GamepadAxes.MouseY);

    public Vector2 getRealMovementAxisInputAnyType()
    {
        if (isUsingTouchControls()) return touchMovementControl != null ? touchMovementControl.GetAxis() : default;
        if (!isUsingGamepad()) return getRealMovementAxisInput();

        return getRealMovementGamepadAxisInput() + (input.isAllowKeyboardAndGamepad() ? getRealMovementAxisInput() : default);
    }

    /// <summary>Steers the character instead of its player.</summary>
    public void overrideInputValues(float newHorizontalInput, float newVerticalInput, bool state) =>
        (overrideInputAxisValue, overrideInputValuesActive) = (new(newHorizontalInput, newVerticalInput), state);
    public void setIgnoreOverrideInputState(bool state) => ignoreOverrideInput = state;

    /// <summary>Steers and turns the view until <see cref="disableManuaInput"/>.</summary>
    public void setManuaInputValues(float movementHorizontalInput, float movementVerticalInput, float mouseHorizontalInput, float mouseVerticalInput)
    {
        manualMovement = new(movementHorizontalInput, movementVerticalInput);
        manualMouse = new(mouseHorizontalInput, mouseVerticalInput);
        manualControlActive = true;
    }

    public void disableManuaInput() => manualControlActive = false;

    /// <summary>Sets the axes for the rest of this frame.</summary>
    public void getAxisInputSignalExternally(float movementX, float movementY, float rawX, float rawY, float mouseX, float mouseY)
    {
        (movementAxis, rawMovementAxis) = (new(movementX, movementY), new(rawX, rawY));
        mouseAxis = new(mouseX, mouseY);
    }

    public void setAxisInputPausedState(bool state) => axisInputPaused = state;
    public void toggleAxisInputPausedState() => axisInputPaused = !axisInputPaused;
    public void setIgnorePlayerIsDeadOnCameraAxisState(bool state) => ignorePlayerIsDeadOnCameraAxis = state;

    public void setHorizontalMovementOrientationValue(int newValue) => horizontalMovementOrientation = newValue;
    public void setHorizontalMovementOrientationValue(bool state) => horizontalMovementOrientation = state ? 1 : -1;
    public void setVerticalMovementOrientationValue(int newValue) => verticalMovementOrientation = newValue;
    public void setVerticalMovementOrientationValue(bool state) => verticalMovementOrientation = state ? 1 : -1;
    public void setHorizontalCameraOrientationValue(int newValue) => horizontalCameraOrientation = newValue;
    public void setHorizontalCameraOrientationValue(bool state) => horizontalCameraOrientation = state ? 1 : -1;
    public void setVerticalCameratOrientationValue(int newValue) => verticalCameraOrientation = newValue;
    public void setVerticalCameratOrientationValue(bool state) => verticalCameraOrientation = state ? 1 : -1;

    public void setLeftSensitivityValue(float newValue) => leftTouchSensitivity = newValue;
    public void setRightSensitivityValue(float newValue) => rightTouchSensitivity = newValue;
    public void setMouseSensitivityValue(float newValue) => mouseSensitivity = newValue;
    public void setLeftGamepadJoystickSensitivityValue(float newValue) => leftGamepadJoystickSensitivity = newValue;
    public void setRightGamepadJoystickSensitivityValue(float newValue) => rightGamepadJoystickSensitivity = newValue;
}
