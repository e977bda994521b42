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

    public Vector2 getPlayerMovementAxis() => inputEnabled && !ignoreAllAxisInput ? getPlayerMovementAxisWithoutCheckingEnabled() : Vector2.Zero;
    public Vector2 getPlayerRawMovementAxis() => inputEnabled ? getPlayerRawMovementAxisWithoutCheckingEnabled() : Vector2.Zero;
    public Vector2 getPlayerMouseAxis() => inputEnabled && !inputPaused && !ignoreAllAxisInput && (!playerIsDead || ignorePlayerIsDeadOnCameraAxis) ? mouseAxis : Vector2.Zero;
    public Vector2 getPlayerMovementAxisWithoutCheckingEnabled() => inputPaused || playerIsDead ? Vector2.Zero : movementAxis;
    public Vector2 getPlayerRawMovementAxisWithoutCheckingEnabled() => inputPaused || ignoreAllAxisInput || playerIsDead ? Vector2.Zero : rawMovementAxis;
    public Vector2 getAuxMovementAxis() => auxMovementAxis;
    public Vector2 getAuxRawMovementAxis() => auxRawMovementAxis;

    // straight from the devices, whatever is paused
    public Vector2 getRealMovementAxisInput() => new(Input.Axis(horizontalString), Input.Axis(verticalString));
    public Vector2 getRealMouseAxisInput() => new(Input.Axis(mouseXString), Input.Axis(mouseYString));
    public Vector2 getRealMouseRawAxisInput() => new(Input.RawAxis(mouseXString), Input.RawAxis(mouseYString));
    public Vector2 getRealMovementGamepadAxisInput() => Vector2.Zero;
    public Vector2 getRealMouseGamepadAxisInput() => Vector2.Zero;
    public Vector2 getRealMovementAxisInputAnyType() => Vector2.Zero;

    /// <summary>Steers the character instead of its player.</summary>
    public void overrideInputValues(float newHorizontalInput, float newVerticalInput, bool state) => (overrideInputAxisValue, overrideInputValuesActive) = (new(newHorizontalInput, newVerticalInput), state);
    public void setIgnoreOverrideInputState(bool state) => ignoreOverrideInput = state;
    public void setManuaInputValues(float movementHorizontalInput, float movementVerticalInput, float mouseHorizontalInput, float mouseVerticalInput) { }
    public void disableManuaInput() { }
    public void getAxisInputSignalExternally(float movementX, float movementY, float rawX, float rawY, float mouseX, float mouseY) { }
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
