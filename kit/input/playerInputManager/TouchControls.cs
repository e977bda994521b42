namespace Qorvel;

/// <summary>The sticks and buttons on the screen, the hints beside them, and the menu that changes keys.</summary>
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
    public float inputLerpSpeedTouchMovementButtons = 5;

    public void changeControlsType(bool state) { }
    public void enableOrDisableTouchControls(bool state) { }
    public void setTouchPanelActiveState(bool state) { }
    public void enableOrDisableTouchCameraControl(bool state) { }
    public void enableOrDisableTouchMovementControl(bool state) { }
    public void enableOrDisableTouchMovementJoystickForButtons(bool state) { }
    public void setOriginalTouchMovementInputState() { }
    public void setUsingTouchMovementJoystickState(bool state) => usingTouchMovementJoystick = state;
    public void setTouchMovementControl(touchJoystick newJoystick) => touchMovementControl = newJoystick;
    public void setTouchCameraControl(touchJoystick newJoystick) => touchCameraControl = newJoystick;
    public touchJoystick getTouchMovementControl() => touchMovementControl;
    public touchJoystick getTouchCameraControl() => touchCameraControl;
    public SceneObject getTouchPanel() => touchPanel;
    public bool areTouchJoysticksPressed() => false;
    public void setJoystickColorVisibleState(bool state) { }
    public void resetButtonStateOnTouchButtonList() { }

    public void setPressingTouchHorizontalRightInputState(bool state) { }
    public void setPressingTouchHorizontalLeftInputState(bool state) { }
    public void setPressingTouchVerticalUpInputState(bool state) { }
    public void setPressingTouchVerticalDownInputState(bool state) { }

    public List<playerInputPanelSystem.touchPanelsInfo> getTouchPanelsList() => mainPlayerInputPanelSystem.getTouchPanelsList();
    public void enableTouchPanelByName(string panelName) => mainPlayerInputPanelSystem.enableTouchPanelByName(panelName);
    public void disableTouchPanelByName(string panelName) => mainPlayerInputPanelSystem.disableTouchPanelByName(panelName);
    public void enableOrDisableTouchPanelByName(string panelName, bool state) => mainPlayerInputPanelSystem.enableOrDisableTouchPanelByName(panelName, state);
    public void enableTouchPanelSchemeByName(string panelName) => mainPlayerInputPanelSystem.enableTouchPanelSchemeByName(panelName);
    public void enablePreviousTouchPanelScheme() => mainPlayerInputPanelSystem.enablePreviousTouchPanelScheme();

    public void enableOrDisableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem.enableOrDisableActionScreen(actionScreenName);
    public void enableOrDisableActionScreen(string actionScreenName, bool state) => mainPlayerInputPanelSystem.enableOrDisableActionScreen(actionScreenName, state);
    public void enableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem.enableActionScreen(actionScreenName);
    public void disableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem.disableActionScreen(actionScreenName);
    public void enablePreviousActionScreen() => mainPlayerInputPanelSystem.enablePreviousActionScreen();
    public void enableSingleActionScreen(string actionScreenName) => mainPlayerInputPanelSystem.enableSingleActionScreen(actionScreenName);
    public void setScreenActionPanelsEnabledState(bool state) => mainPlayerInputPanelSystem.setScreenActionPanelsEnabledState(state);
    public void enableOrDisableScreenActionParent(bool state) => mainPlayerInputPanelSystem.enableOrDisableScreenActionParent(state);
    public void checkPanelsActiveOnGamepadOrKeyboard(bool checkKeyboard)
    {
        mainPlayerInputPanelSystem.checkPanelsActiveOnGamepadOrKeyboard(checkKeyboard);
        checkButtonPressedOnGamepadOrKeyboard(checkKeyboard);
    }

    public void checkButtonPressedOnGamepadOrKeyboard(bool checkKeyboard) => (lastKeyPressedOnKeyboard, lastButtonPressedOnGamepad) = (checkKeyboard, !checkKeyboard);

    public void openInputMenu() { }
    public void setEditInputMenuOpenedState(bool state) { }
    public void cancelEditingInput() { }
    public void checkIfSaveInputAfterRebind() { }
    public void setNextInputPanel() { }
    public void setPreviousInputPanel() { }
    public SceneObject getEditInputPanelPrefab() => editInputPanelPrefab;
    public SceneObject getEditInputMenu() => editInputMenu;
    public SceneObject getCurrentInputPanelListText() => currentInputPanelListText;
}
