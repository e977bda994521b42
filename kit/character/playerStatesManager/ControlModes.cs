/*
 * Switches what the player controls, by name, by stepping through the list or from a menu. These
 * ways meet in setCurrentControlMode, which calls the events of the modes and records the index
 * and whether a reset may return to the default. StartControlModes has to run first to hide the
 * menu and enter the default mode. openOrCloseControlMode keeps the menu, the pause system and a
 * vehicle's camera in step through menuOpened.
 */
namespace Qorvel;

/// <summary>What the player controls: the character itself, or something else that a small menu offers.</summary>
public partial class playerStatesManager
{
    public List<playerControl> playerControlList = [];
    public string defaultControlStateName = "Regular Mode";
    public bool changePlayerControlEnabled = true;
    /// <summary>The key goes on to the next one instead of opening the menu.</summary>
    public bool switchBetweenPlayerControlsEnabled;

    public bool openPlayerModeMenuEnabled = true;
    public SceneObject playerControlModeMenu;
    public Image currentPlayerControlModeImage;
    public string menuPanelName = "Player States Manager";
    public bool closeMenuWhenModeSelected = true;
    public bool useBlurUIPanel = true;
    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();

    [RunTime] public string currentControlStateName = "";
    /// <summary>
    /// Starts at -1 so that the first step of setNextPlayerControl lands on index 0.
    /// </summary>
    [RunTime] public int currentControlIndex = -1;
    [RunTime] public bool canSetRegularModeActive = true;
    [RunTime] public bool menuOpened;

    void StartControlModes()
    {
        playerControlModeMenu?.Active = false;
        setCurrentControlMode(defaultControlStateName);
        if (!openPlayerModeMenuEnabled && useEventIfSystemDisabled) eventIfSystemDisabled.Call();
    }

    /// <summary>A name that no mode has leaves none active.</summary>
    public void setCurrentControlMode(string controlModeNameToCheck)
    {
        if (currentControlStateName == controlModeNameToCheck) return;

        currentControlStateName = controlModeNameToCheck;
        // Events are called in list order, not with the old mode first. Choosing B from A, B, C
        // deactivates A, activates B and then deactivates C. An enabled mode gets its deactivate
        // event even if it was not active, so its listeners must bear repeated calls. A disabled
        // mode keeps its flag.
        for (int i = 0; i < playerControlList.Count; i++)
        {
            var mode = playerControlList[i];
            if (!mode.modeEnabled) continue;

            mode.isCurrentState = mode.Name == controlModeNameToCheck;
            if (!mode.isCurrentState)
            {
                mode.deactivateControlModeEvent.Call();
                continue;
            }
            if (currentPlayerControlModeImage != null) currentPlayerControlModeImage.Texture = mode.modeTexture;
            canSetRegularModeActive = !mode.avoidToSetRegularModeWhenActive;
            currentControlIndex = i;
            mode.activateControlModeEvent.Call();
        }
        if (closeMenuWhenModeSelected && pauseManager != null && menuOpened) openOrCloseControlMode(false);
    }

    public void toogleCurrentControlMode(string controlModeNameToCheck) =>
        setCurrentControlMode(currentControlStateName == controlModeNameToCheck ? defaultControlStateName : controlModeNameToCheck);

    public void setDefaultControlState() => setCurrentControlMode(defaultControlStateName);

    public void disablePlayerModes()
    {
        // False while the current mode has avoidToSetRegularModeWhenActive set. Only this reset
        // respects it; setDefaultControlState and a change by name do not ask.
        if (canSetRegularModeActive) setDefaultControlState();
    }

    public void setNextPlayerControl()
    {
        if (!changePlayerControlEnabled) return;

        // Goes round once at most. With 3 modes and index 2 it tries 0, 1 and then 2 again, where
        // setCurrentControlMode returns early if that mode is already current. An empty list skips
        // the loop, so there is no division by zero.
        for (int step = 1; step <= playerControlList.Count; step++)
        {
            var mode = playerControlList[currentControlIndex = (currentControlIndex + 1) % playerControlList.Count];
            if (!mode.modeEnabled) continue;

            setCurrentControlMode(mode.Name);
            return;
        }
    }

    public void inputSetNextPlayerControl()
    {
        if (changePlayerControlEnabled && canUseInput()) setNextPlayerControl();
    }

    public void inputChangePlayerControlMode()
    {
        if (!openPlayerModeMenuEnabled) return;

        if (switchBetweenPlayerControlsEnabled) inputSetNextPlayerControl();
        else if (pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true }) openOrCloseControlMode(!menuOpened);
    }

    public void openOrCLoseControlModeMenuFromTouch() => openOrCloseControlMode(!menuOpened);
    public void setOpenPlayerModeMenuEnabledState(bool state) => openPlayerModeMenuEnabled = state;

    public void openOrCloseControlMode(bool state)
    {
        if (pauseManager == null || playerControlModeMenu == null) return;
        // Only opening has to be allowed; closing goes through even if circumstances have changed
        // since. A call for the state the menu is already in does nothing.
        if (state == menuOpened || state && !MayOpenMenu()) return;

        menuOpened = state;
        // The menu can open while driving only if the current mode holds out against the reset,
        // and then the vehicle's camera pauses as long as the menu is open.
        if (playerManager.driving && playerManager.currentVehicle?.Get<vehicleHUDManager>()?.vehicleCameraManager is { } vehicleCamera)
            vehicleCamera.cameraPaused = state;
        playerControlModeMenu.Active = state;
        pauseManager.openOrClosePlayerMenu(state, playerControlModeMenu.Transform, useBlurUIPanel);
        pauseManager.setIngameMenuOpenedState(menuPanelName, state, true);
        pauseManager.enableOrDisablePlayerMenu(state, false, false);
    }

    /// <summary>
    /// Relies on the caller having checked pauseManager. Driving or using a device forbids the menu
    /// only while canSetRegularModeActive is true.
    /// </summary>
    bool MayOpenMenu() =>
        pauseManager.checkIfMenuCanBeUsedByName(menuPanelName) && !playerManager.playerMenuActive && playerManager.checkWeaponsState() &&
        !(canSetRegularModeActive && (playerManager.driving || playerManager.usingDevice));

    public class playerControl
    {
        public string Name;
        public bool modeEnabled = true;
        public bool isCurrentState;
        public EventList activateControlModeEvent = new();
        public EventList deactivateControlModeEvent = new();
        public Texture modeTexture;
        /// <summary>Stays even when everything else returns to normal.</summary>
        public bool avoidToSetRegularModeWhenActive;
    }
}
