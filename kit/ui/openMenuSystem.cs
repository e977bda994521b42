namespace Qorvel;

/// <summary>Lets something in the world open one of the player's menus, or a page over the running game.</summary>
public class openMenuSystem : Behaviour
{
    public bool openMenuEnabled;
    public string menuToOpenName;
    /// <summary>A page of the pause menu, though the game runs on; else one of the player's menus.</summary>
    public bool openPauseMenu;
    public float openMenuDelay, closeMenuDelay;
    /// <summary>The pause input does nothing while the menu is open; else it closes it.</summary>
    public bool pauseEscapeMenuKey = true;
    public bool useCustomActionOpenMenuSystem;
    public customActionOpenMenuSystem mainCustomActionOpenMenuSystem;
    public bool ignoreBlurMenu;
    public menuPause mainMenuPause;
    public SceneObject currentPlayer;

    [RunTime] public bool menuOpened;

    bool isShown;
    Routine menuCoroutine;

    /// <remarks>Nobody else could close the menu, or give the pause key back.</remarks>
    protected override void OnDisable()
    {
        if (!menuOpened || useCustomActionOpenMenuSystem || mainMenuPause == null) return;

        menuOpened = false;
        if (isShown) Show(false);
        Claim(false);
    }

    public void openOrCloseMenu(bool state)
    {
        if (!openMenuEnabled) return;

        if (mainMenuPause == null) getPauseManager();
        if (mainMenuPause != null) StartRoutine(ref menuCoroutine, OpenOrClose(state));
        else
            Log.Warning(
                "WARNING: no player assigned in open menu system, make sure to assign it or send it through events to the  function set current player");
    }

    public void toggleOpenOrCloseMenu() => openOrCloseMenu(!menuOpened);
    public void openMenu() => openOrCloseMenu(true);
    public void closeMenu() => openOrCloseMenu(false);
    public void stopOpenOrCloseMenuCoroutine() => StopRoutine(ref menuCoroutine);

    public void closeMenuIfOpened()
    {
        if (menuOpened) openOrCloseMenu(false);
    }

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        if (newPlayer == currentPlayer) return;

        currentPlayer = newPlayer;
        getPauseManager();
    }

    public void getPauseManager()
    {
        if (currentPlayer?.Get<playerComponentsManager>() is { } hub) mainMenuPause = hub.mainPauseManager;
    }

    IEnumerator<Wait> OpenOrClose(bool state)
    {
        menuOpened = state;
        float delay = state ? openMenuDelay : closeMenuDelay;
        if (useCustomActionOpenMenuSystem)
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            mainCustomActionOpenMenuSystem.openOrCloseMenu(state, currentPlayer);
            yield break;
        }

        if (state) Claim(true);
        if (delay > 0) yield return Wait.Seconds(delay);

        Show(state);
        if (!state) Claim(false);
    }

    void Show(bool state)
    {
        isShown = state;
        var pause = mainMenuPause;
        if (!state) pause.setOpenOrClosePlayerOpenMenuByNamePausedState(false);
        if (openPauseMenu)
        {
            pause.openOrClosePauseMenuByName(menuToOpenName, state);
            pause.setOpenOrClosePauseMenuExternallyPausedState(state);
            pause.setPauseScreenWithoutPausingGameState(state);
        }
        // it may have been closed by something else, or be open already
        else if (pause.ingameMenuInfoList.Find(menu => menu.Name == menuToOpenName)?.menuOpened != state) pause.openPlayerOpenMenuByName(menuToOpenName);
        if (state) pause.setOpenOrClosePlayerOpenMenuByNamePausedState(true);
    }

    /// <summary>Keeps the player from pausing and from other menus, or lets them go.</summary>
    void Claim(bool state)
    {
        if (pauseEscapeMenuKey) mainMenuPause.setPauseGameInputPausedState(state);
        else mainMenuPause.setCurrentOpenMenuSystem(state ? this : null);
        mainMenuPause.setChangeBetweenIngameMenuPausedState(state);
        if (ignoreBlurMenu) mainMenuPause.setIgnoreBlurPanelActiveState(state);
    }
}

/// <summary>Something else that a menu opener does.</summary>
public class customActionOpenMenuSystem : Behaviour
{
    public bool customActionEnabled = true;

    public virtual void openOrCloseMenu(bool state, SceneObject currentPlayer) { }
}
