namespace Qorvel;

/// <summary>The death of the player, and the ways out of a map.</summary>
public partial class menuPause
{
    public bool activateDeathMenuWhenPlayeDies = true;
    /// <summary>By its place in the build.</summary>
    public int sceneNumberForHomeMenu;
    public bool saveGameAutomaticallyOnReturnToHome;
    public bool useCustomSceneIndexOnRestartGame;
    public int customSceneIndexOnRestartGame;
    /// <summary>The player gives up the map; the game can take back what it has counted for it.</summary>
    public EventList eventOnReturnToHome = new();

    /// <summary>The player is dead, and can't pause.</summary>
    [RunTime] public bool dead;
    [RunTime] public bool ignoreDeathStateOnMenuPauseState;

    public void death()
    {
        if (ignoreDeathStateOnMenuPauseState) return;

        // what was before the player's eyes would stay there
        checkCloseIngameMenusIfOpened();
        dead = true;
        if (activateDeathMenuWhenPlayeDies)
        {
            openOrClosePauseMenuByName(mainDeathMenuName, true);
            showOrHideCursor(true, DeathMenu);
        }
        changeCameraState(false, DeathMenu);
        if (isUsingGamepad()) KeepSelection();
        ShowMenuCursor(true, pausingGame: false);
    }

    public void getUp()
    {
        dead = false;
        openOrClosePauseMenuByName(mainDeathMenuName, false);
        showOrHideMouseCursorController(false);
        if (!useTouchControls) showOrHideCursor(false, DeathMenu);
        changeCameraState(true, DeathMenu);
    }

    public void setIgnoreDeathStateOnMenuPauseState(bool state) => ignoreDeathStateOnMenuPauseState = state;

    /// <summary>Begins the map anew.</summary>
    public void restart()
    {
        pause();
        GoTo(useCustomSceneIndexOnRestartGame ? customSceneIndexOnRestartGame : getCurrentActiveSceneIndex());
    }

    public void confirmGoToHomeMenu()
    {
        if (saveGameAutomaticallyOnReturnToHome) mainGameManager?.saveGameWhenReturningHomeMenu();
        eventOnReturnToHome.Call();
        Sounds.Paused = false;
        GoTo(sceneNumberForHomeMenu);
    }

    public void confirmExit() => GameLoop.Quit();

    public static Scene getCurrentActiveScene() => Scenes.Current;
    public static int getCurrentActiveSceneIndex() => Scenes.Current.Index;
}
