namespace Qorvel;

/// <summary>The touch panels and hints of one character, and the menu that changes keys.</summary>
public partial class playerInputManager
{
    public List<playerInputPanelSystem.touchPanelsInfo> getTouchPanelsList() => mainPlayerInputPanelSystem?.getTouchPanelsList() ?? [];
    public void enableTouchPanelByName(string panelName) => mainPlayerInputPanelSystem?.enableTouchPanelByName(panelName);
    public void disableTouchPanelByName(string panelName) => mainPlayerInputPanelSystem?.disableTouchPanelByName(panelName);
    public void enableOrDisableTouchPanelByName(string panelName, bool state) => mainPlayerInputPanelSystem?.enableOrDisableTouchPanelByName(panelName, state);
    public void enableTouchPanelSchemeByName(string panelName) => mainPlayerInputPanelSystem?.enableTouchPanelSchemeByName(panelName);
    public void enablePreviousTouchPanelScheme() => mainPlayerInputPanelSystem?.enablePreviousTouchPanelScheme();

    public void enableOrDisableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem?.enableOrDisableActionScreen(actionScreenName);
    public void enableOrDisableActionScreen(string actionScreenName, bool state) =>
        mainPlayerInputPanelSystem?.enableOrDisableActionScreen(actionScreenName, state);
    public void enableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem?.enableActionScreen(actionScreenName);
    public void disableActionScreen(string actionScreenName) => mainPlayerInputPanelSystem?.disableActionScreen(actionScreenName);
    public void enablePreviousActionScreen() => mainPlayerInputPanelSystem?.enablePreviousActionScreen();
    public void enableSingleActionScreen(string actionScreenName) => mainPlayerInputPanelSystem?.enableSingleActionScreen(actionScreenName);
    public void setScreenActionPanelsEnabledState(bool state) => mainPlayerInputPanelSystem?.setScreenActionPanelsEnabledState(state);
    public void enableOrDisableScreenActionParent(bool state) => mainPlayerInputPanelSystem?.enableOrDisableScreenActionParent(state);

    public void checkPanelsActiveOnGamepadOrKeyboard(bool checkKeyboard)
    {
        mainPlayerInputPanelSystem?.checkPanelsActiveOnGamepadOrKeyboard(checkKeyboard);
        checkButtonPressedOnGamepadOrKeyboard(checkKeyboard);
    }

    public void checkButtonPressedOnGamepadOrKeyboard(bool checkKeyboard) =>
        (lastKeyPressedOnKeyboard, lastButtonPressedOnGamepad) = (checkKeyboard, !checkKeyboard);

    public void openInputMenu()
    {
        if (!LocateInput()) return;

        input.TakeMenu(this);
        input.openInputMenu();
        input.ShowPanelFor(Now);
    }

    public void setEditInputMenuOpenedState(bool state)
    {
        if (LocateInput()) input.setEditInputMenuOpenedState(state);
    }

    public void cancelEditingInput()
    {
        if (LocateInput()) input.cancelEditingInput();
    }

    public void setStandardKeys()
    {
        if (LocateInput()) input.setStandardKeys();
    }

    public void checkIfSaveInputAfterRebind()
    {
        if (LocateInput()) input.checkIfSaveInputAfterRebind();
    }

    public void setNextInputPanel()
    {
        if (LocateInput()) input.setNextInputPanel();
    }

    public void setPreviousInputPanel()
    {
        if (LocateInput()) input.setPreviousInputPanel();
    }

    public SceneObject getEditInputPanelPrefab() => editInputPanelPrefab;
    public SceneObject getEditInputMenu() => editInputMenu;
    public SceneObject getCurrentInputPanelListText() => currentInputPanelListText;
}
