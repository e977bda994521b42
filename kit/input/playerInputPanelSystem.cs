/*
 * Holds the settings for touch panels and key hints, and gives callers one set of methods that
 * switch them by name. The enable and disable pairs only forward to the method that takes a state,
 * so a change in how something is switched belongs there and reaches both. Those state methods
 * have empty bodies here, so a call by name leaves the scene as it is. Of the settings, the
 * methods write only the enabled flag.
 */
namespace Qorvel;

/// <summary>Which touch buttons and which hints about keys a player sees.</summary>
public class playerInputPanelSystem : Behaviour
{
    public bool screenActionPanelsEnabled = true;
    public List<screenActionInfo> screenActionInfoList = [];
    public List<touchPanelsInfo> touchPanelsInfoList = [];
    public List<touchPanelsSchemesInfo> touchPanelsSchemesInfoList = [];
    public SceneObject screenActionParent;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public SceneObject inputPanelPrefab;
    public bool instantiateInputPanelUIIfNotFound = true;

    /// <summary>
    /// Hands out the list itself and no copy, so whatever a caller adds or removes changes this
    /// component's own setting.
    /// </summary>
    public List<touchPanelsInfo> getTouchPanelsList() => touchPanelsInfoList;
    public void enableOrDisableTouchPanelByName(string panelName, bool state) { }
    public void enableTouchPanelByName(string panelName) => enableOrDisableTouchPanelByName(panelName, true);
    public void disableTouchPanelByName(string panelName) => enableOrDisableTouchPanelByName(panelName, false);
    public void enableTouchPanelSchemeByName(string panelName) { }
    public void enableCurrentMainTouchPanelScheme() { }
    public void enablePreviousTouchPanelScheme() { }

    /// <summary>
    /// Answers false whatever screenActionPanelsEnabled holds, so a caller that asks first takes
    /// its way without hints.
    /// </summary>
    public bool canUseActionPanel() => false;
    public void enableOrDisableActionScreen(string actionScreenName) { }
    public void enableOrDisableActionScreenTemporally(string actionScreenName) { }
    /// <summary>
    /// The overload with a state is the one that enableActionScreen and disableActionScreen reach,
    /// with true and false. The overload with a name alone is separate and isn't called by them.
    /// </summary>
    public void enableOrDisableActionScreen(string actionScreenName, bool state) { }
    public void enableActionScreen(string actionScreenName) => enableOrDisableActionScreen(actionScreenName, true);
    public void disableActionScreen(string actionScreenName) => enableOrDisableActionScreen(actionScreenName, false);
    public void enableSingleActionScreen(string actionScreenName) { }
    public void enablePreviousActionScreen() { }
    public void checkEnableMainGameScreenActionPanel() { }
    public void checkDisableMainGameScreenActionPanel() { }
    public void enableOrDisableSecondaryActionPanel(string actionScreenName, bool state) { }
    public void enableSecondaryActionPanel(string actionScreenName) => enableOrDisableSecondaryActionPanel(actionScreenName, true);
    public void disableSecondaryActionPanel(string actionScreenName) => enableOrDisableSecondaryActionPanel(actionScreenName, false);
    public void checkPanelsActiveOnGamepadOrKeyboard(bool checkKeyboard) { }
    public void enableOrDisableScreenActionParent(bool state) { }
    public void setScreenActionPanelsActiveState(bool state) { }
    /// <summary>
    /// Stores the flag and nothing more: hints on the screen are neither hidden nor brought back by
    /// it.
    /// </summary>
    public void setScreenActionPanelsEnabledState(bool state) => screenActionPanelsEnabled = state;
    public void setInputPanelGameObjectActiveState(bool state) { }

    /// <summary>Hints about the keys of one situation, for keyboard and gamepad.</summary>
    public class screenActionInfo
    {
        public string screenActionName;
        public SceneObject screenActionsGameObject;
        /// <summary>Comes back when the others close.</summary>
        public bool isMainGameScreenActionPanel;
        public bool mainGameScreenActionPanelActive;
        public SceneObject mainScreenActionGameObject;
        public bool hasSecondaryActionPanel;
        public SceneObject secondaryActionPanelGameObject;
        public SceneObject screenActionsGamepadGameObject;
        public SceneObject secondaryActionPanelGamepadGameObject;
    }

    public class touchPanelsInfo
    {
        public string Name;
        public SceneObject touchPanel;
    }

    /// <summary>Touch panels that are shown together.</summary>
    public class touchPanelsSchemesInfo
    {
        public string Name;
        public bool currentTouchPanelScheme;
        /// <summary>
        /// Starts empty and not null, so a scheme that was given no panels can still be walked or
        /// searched.
        /// </summary>
        public List<SceneObject> enabledPanels = [];
        public bool isMainGameTouchPanel;
        public bool mainGameTouchPanelActive;
    }
}
