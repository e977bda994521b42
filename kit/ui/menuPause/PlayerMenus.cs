namespace Qorvel;

/// <summary>The menus that a player opens while playing, such as the map or the bag. One is open at a time.</summary>
public partial class menuPause
{
    const int MostSteps = 100;

    /// <summary>In the order in which the buttons for the next and the previous menu go through them.</summary>
    public List<playerMenuInfo> playerMenuInfoList = [];
    public bool useDefaultPlayerMenuNameToOpen;
    public string defaultPlayerMenuNameToOpen;
    public bool defaultPlayerMenuInputEnabled = true, changeBetweenMenusInputEnabled = true;

    [RunTime] public bool playerMenuActive, usingSubMenu, usingPointAndClick;
    /// <summary>Whoever holds his attention says so to the character alone.</summary>
    public bool usingDevice => playerControllerManager is { usingDevice: true };
    [RunTime] public int currentPlayerMenuInfoIndex;
    [RunTime] public bool changeBetweenIngameMenuPaused;
    /// <summary>While set, no menu answers to its name.</summary>
    [RunTime] public bool openOrClosePlayerOpenMenuByNamePaused;

    /// <summary>Unknown menus may always be used.</summary>
    public bool checkIfMenuCanBeUsedByName(string menuName) => playerMenuInfoList.Find(m => m.Name == menuName)?.menuCanBeUsed ?? true;

    public void openOrClosePlayerMenu(bool state, Transform blurUIParent, bool useBlurUIPanel)
    {
        playerMenuActive = state;
        playerControllerManager?.setPlayerMenuActiveState(state);
        mainWeaponsManager?.setLastTimeMoved();
        playerControllerManager?.setLastTimeMoved();
        if (useBlurUIPanelOnPlayerMenu && useBlurUIPanel) changeBlurUIPanelValue(state, blurUIParent, true);
    }

    /// <summary>Whether he is free to look at a page of his own, such as the list of his missions.</summary>
    public bool MayOpenPage(string menuName) => checkIfMenuCanBeUsedByName(menuName) && !gamePaused
        && playerControllerManager is not ({ playerMenuActive: true } or { isDead: true } or { usingDevice: true, driving: false });

    /// <summary>Closes whatever other menu is open, so that no two ever lie over each other.</summary>
    /// <returns>Whether he may look at this one now.</returns>
    public bool MakeWayFor(string menuName)
    {
        if (checkIfMenuCanBeUsedByName(menuName) && !gamePaused && playerControllerManager is not { isDead: true }) checkCloseIngameMenusIfOpened();
        return MayOpenPage(menuName);
    }

    /// <summary>Shows such a page and takes his hands off the game for it, or gives it back.</summary>
    public void ShowPage(string menuName, SceneObject page, bool state, bool blurs = true)
    {
        if (page != null) page.Active = state;
        openOrClosePlayerMenu(state, page?.Transform, blurs);
        setIngameMenuOpenedState(menuName, state, true);
        enableOrDisablePlayerMenu(state, true, false);
    }

    public void openPlayerMenuWithBlurPanel(Transform blurUIParent)
    {
        playerControllerManager?.setLastTimeMoved();
        if (useBlurUIPanelOnPlayerMenu) changeBlurUIPanelValue(playerMenuActive, blurUIParent, true);
    }

    /// <summary>Takes the player's hands off the game for a menu, or gives it back.</summary>
    public void enableOrDisablePlayerMenu(bool state, bool pausePlayerMovement, bool ignoreCheckActionActive)
    {
        checkLockCursorBetweenMenus = true;
        showOrHideCursor(state, Menu);
        checkTouchControlsWithoutDisableThem(!state);
        changeCameraState(!state, Menu);
        // he may have opened it on his way into a vehicle
        if (pausePlayerMovement && playerControllerManager is { } player && !(state && player.driving)) HoldPlayer(state, ignoreCheckActionActive);

        usingSubMenuState(state);
        if (!ignoreChangeHUDElements)
        {
            enableOrDisableDynamicElementsOnScreen(!state);
            playerInput?.enableOrDisableScreenActionParent(!state);
        }
        checkEnableOrDisableTouchZoneList(!state);
        ShowMenuCursor(state, pausingGame: false);
        playerInput?.setUsingPlayerMenuState(state);
    }

    public void inputOpenOrClosePlayerMenu()
    {
        if (!changeBetweenIngameMenuPaused && defaultPlayerMenuInputEnabled) openOrClosePlayerMenu();
    }

    /// <summary>Closes the open menu, or opens the usual one.</summary>
    public void openOrClosePlayerMenu()
    {
        if (playerMenuActive)
        {
            activatePlayerMenuInfoEvent(currentPlayerMenuInfoIndex);
            return;
        }
        if (playerControllerManager is { usingDevice: true }) return;

        int index = playerMenuInfoList.FindIndex(m => m.menuCanBeUsed && (!useDefaultPlayerMenuNameToOpen || m.Name == defaultPlayerMenuNameToOpen));
        if (index >= 0) Activate(index);
        else Log.If(showDebugPrint, "All menus are disabled on the optioon menu can be used, cancelling opening");
    }

    public void inputOpenNextPlayerOpenMenu()
    {
        if (changeBetweenMenusInputEnabled) openNextPlayerOpenMenu();
    }

    public void inputOpenPreviousPlayerOpenMenu()
    {
        if (changeBetweenMenusInputEnabled) openPreviousPlayerOpenMenu();
    }

    public void openNextPlayerOpenMenu() => GoToMenu(1);
    public void openPreviousPlayerOpenMenu() => GoToMenu(-1);

    /// <summary>Closes the menu if it is the open one.</summary>
    public void openPlayerOpenMenuByName(string menuName)
    {
        if (openOrClosePlayerOpenMenuByNamePaused) return;

        Log.If(showDebugPrint, "selecting menu " + menuName);
        if (playerMenuActive)
        {
            activatePlayerMenuInfoEvent(currentPlayerMenuInfoIndex);
            if (playerMenuInfoList.ElementAtOrDefault(currentPlayerMenuInfoIndex)?.Name == menuName) return;
        }
        for (int i = 0; i < playerMenuInfoList.Count; i++)
            if (playerMenuInfoList[i].menuCanBeUsed && playerMenuInfoList[i].Name == menuName) Activate(i);
    }

    public void closePlayerMenuByName(string menuName)
    {
        if (!openOrClosePlayerOpenMenuByNamePaused) activatePlayerMenuInfoEvent(playerMenuInfoList.FindIndex(m => m.menuCanBeUsed && m.Name == menuName));
    }

    /// <summary>Opens or closes a menu.</summary>
    public void activatePlayerMenuInfoEvent(int menuIndex)
    {
        if (playerMenuInfoList.ElementAtOrDefault(menuIndex) is not { } menu) return;

        menu.currentMenuEvent.Call();
        menu.mainIngameMenuPanel?.openOrCloseMenuFromTouch();
    }

    public void setMenuCanBeUsedState(string menuName, bool state)
    {
        if (playerMenuInfoList.Find(m => m.Name == menuName) is { } menu) menu.menuCanBeUsed = state;
    }

    public void setEnabledMenuCanBeUsedState(string menuName) => setMenuCanBeUsedState(menuName, true);
    public void setDisabledMenuCanBeUsedState(string menuName) => setMenuCanBeUsedState(menuName, false);
    public void setOpenOrClosePlayerOpenMenuByNamePausedState(bool state) => openOrClosePlayerOpenMenuByNamePaused = state;
    public bool isOpenOrClosePlayerOpenMenuByNamePaused() => openOrClosePlayerOpenMenuByNamePaused;
    public void setChangeBetweenIngameMenuPausedState(bool state) => changeBetweenIngameMenuPaused = state;
    public void usingDeviceState(bool state) => setUsingDeviceState(state);
    public void usingPointAndClickState(bool state) => usingPointAndClick = state;

    public void usingSubMenuState(bool state)
    {
        usingSubMenu = state;
        playerControllerManager?.setUsingSubMenuState(state);
    }

    void Activate(int index)
    {
        currentPlayerMenuInfoIndex = index;
        activatePlayerMenuInfoEvent(index);
    }

    void GoToMenu(int step)
    {
        if (changeBetweenIngameMenuPaused || !playerMenuActive || playerControllerManager is { driving: true }) return;
        if (ingameMenuInfoList.Exists(m => m.menuOpened && !m.canUsePreviousNextMenuButtons)) return;

        activatePlayerMenuInfoEvent(currentPlayerMenuInfoIndex);
        int count = playerMenuInfoList.Count, index = currentPlayerMenuInfoIndex;
        for (int i = 0; i < MostSteps && count > 0; i++)
        {
            index = (index + step + count) % count;
            if (playerMenuInfoList[index] is not { menuCanBeUsed: true, menuCanBeOpenedByPreviousNextMenuButton: true }) continue;

            Activate(index);
            return;
        }
    }

    // an action is carried out first
    void HoldPlayer(bool state, bool ignoreAction)
    {
        var player = playerControllerManager;
        bool acts = player.isActionActive() && !ignoreAction && (state || !player.canPlayerMove());
        player.setDisableChangeScriptStateAfterFinishActionState(acts && state);
        player.setEnableChangeScriptStateAfterFinishActionState(acts && !state);
        if (acts) return;

        player.setCanMoveState(!state, Menu);
        player.resetPlayerControllerInput();
        player.resetOtherInputFields();
    }

    /// <summary>A menu that the player can open.</summary>
    public class playerMenuInfo
    {
        public string Name;
        public bool menuCanBeUsed = true, menuCanBeOpenedByPreviousNextMenuButton = true;
        /// <summary>Opens or closes the menu.</summary>
        public EventList currentMenuEvent = new();
        [RunTime] public ingameMenuPanel mainIngameMenuPanel;
        [RunTime] public bool mainIngameMenuPanelAssigned, closeMenuIfGamePaused;
    }
}
