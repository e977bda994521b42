namespace Qorvel;

/// <summary>The sticks and buttons on the screen that move a character.</summary>
public partial class playerInputManager
{
    public SceneObject touchPanel;
    public touchJoystick touchMovementControl;
    public touchJoystick touchCameraControl;
    /// <summary>Else four buttons move the character.</summary>
    public bool usingTouchMovementJoystick = true;
    public bool useHorizontaTouchMovementButtons;
    public bool useVerticalTouchMovementButtons;
    public SceneObject horizontalTouchMovementButtons;
    public SceneObject verticalTouchMovementButtons;
    /// <summary>How far the axis goes in a second towards the held buttons.</summary>
    public float inputLerpSpeedTouchMovementButtons = 5;

    bool originalUsingTouchMovementJoystickValue;
    bool pressingRight, pressingLeft, pressingUp, pressingDown;

    void ReadTouchAxes()
    {
        if (usingTouchMovementJoystick)
        {
            movementAxis = touchMovementControl == null ? default : touchMovementControl.GetAxis() * leftTouchSensitivity;
            rawMovementAxis = touchMovementControl == null ? default : touchMovementControl.getRawAxis();
        }
        else
        {
            Vector2 goal = new((pressingRight ? 1 : 0) - (pressingLeft ? 1 : 0), (pressingUp ? 1 : 0) - (pressingDown ? 1 : 0));
            movementAxis = Vector2.MoveTowards(movementAxis, goal * leftTouchSensitivity, Time.FrameTime * inputLerpSpeedTouchMovementButtons);
            rawMovementAxis = Signs(movementAxis);
        }
        mouseAxis = touchCameraControl == null ? default : touchCameraControl.GetAxis() * rightTouchSensitivity;
    }

    /// <summary>Touch controls on or off; hints about keys are shown without them.</summary>
    public void changeControlsType(bool state)
    {
        enableOrDisableTouchControls(state);
        enableOrDisableScreenActionParent(!state);
    }

    public void enableOrDisableTouchControls(bool state)
    {
        setTouchPanelActiveState(state);
        enableOrDisableTouchCameraControl(state);
        enableOrDisableTouchMovementJoystickForButtons(state);
    }

    public void setTouchPanelActiveState(bool state) => touchPanel?.Active = state;
    public void enableOrDisableTouchCameraControl(bool state) => touchCameraControl?.SceneObject?.Active = state;
    public void enableOrDisableTouchMovementControl(bool state) => touchMovementControl?.SceneObject?.Active = state;

    /// <summary>Shows or hides what moves the character: the stick, or the buttons.</summary>
    public void enableOrDisableTouchMovementJoystickForButtons(bool state)
    {
        bool buttons = state && !usingTouchMovementJoystick;
        touchMovementControl?.SceneObject?.Active = state && usingTouchMovementJoystick;
        horizontalTouchMovementButtons?.Active = buttons && useHorizontaTouchMovementButtons;
        verticalTouchMovementButtons?.Active = buttons && useVerticalTouchMovementButtons;
    }

    public void setOriginalTouchMovementInputState()
    {
        usingTouchMovementJoystick = originalUsingTouchMovementJoystickValue;
        enableOrDisableTouchMovementJoystickForButtons(true);
    }

    public void setUsingTouchMovementJoystickState(bool state) => usingTouchMovementJoystick = state;
    public void setTouchMovementControl(touchJoystick newJoystick) => touchMovementControl = newJoystick;
    public void setTouchCameraControl(touchJoystick newJoystick) => touchCameraControl = newJoystick;
    public touchJoystick getTouchMovementControl() => touchMovementControl;
    public touchJoystick getTouchCameraControl() => touchCameraControl;
    public SceneObject getTouchPanel() => touchPanel;
    public bool areTouchJoysticksPressed() => touchMovementControl is { touching: true } || touchCameraControl is { touching: true };

    public void setJoystickColorVisibleState(bool state)
    {
        if (touchMovementControl != null) touchMovementControl.setJoystickColorVisibleState(state);
        if (touchCameraControl != null) touchCameraControl.setJoystickColorVisibleState(state);
    }

    public void resetButtonStateOnTouchButtonList()
    {
        if (input != null) input.resetButtonStateOnTouchButtonList();
    }

    // bound to the four buttons' press and release
    public void setPressingTouchHorizontalRightInputState(bool state) => pressingRight = state;
    public void setPressingTouchHorizontalLeftInputState(bool state) => pressingLeft = state;
    public void setPressingTouchVerticalUpInputState(bool state) => pressingUp = state;
    public void setPressingTouchVerticalDownInputState(bool state) => pressingDown = state;

    internal void ReleaseTouchMovementButtons() => pressingRight = pressingLeft = pressingUp = pressingDown = false;
}
