namespace Qorvel;

/// <summary>What decides about pause, menus, cursor and HUD for one player.</summary>
public class menuPause : Behaviour
{
    public EventList eventOnPauseGame = new();
    public EventList eventOnResumeGame = new();

    public Canvas mainCanvas;
    /// <summary>Shows the HUD when the screen is split.</summary>
    public Camera mainCanvasCamera;
    public List<canvasInfo> canvasInfoList = [];
    public bool useTouchControls;
    /// <summary>While set, no menu answers to its input.</summary>
    public bool openOrClosePlayerOpenMenuByNamePaused;
    public bool inoreCreateIngameMenuPanel;
    public bool gamePaused;
    public bool usingDevice;

    public static bool isCursorVisible() => true;
    public static void setCursorVisibleState(bool state) { }
    /// <summary>Holds the cursor in the middle of the window, or frees it.</summary>
    public static void setCursorLockState(bool state) { }

    public bool checkIfMenuCanBeUsedByName(string menuName) => true;
    public void openOrClosePlayerMenu(bool state, Transform blurUIParent, bool useBlurUIPanel) { }
    public void enableOrDisablePlayerMenu(bool state, bool pausePlayerMovement, bool ignoreCheckActionActive) { }
    public void setIngameMenuOpenedState(string ingameMenuName, bool state, bool activateEvents) { }
    /// <summary>Pauses or resumes this player at the game manager's wish.</summary>
    public void setMenuPausedState(bool state) { }
    public void inputPauseGame() { }
    public void enableOrDisablePlayerHUD(bool state) { }
    public void enableOrDisableDynamicElementsOnScreen(bool state) { }
    public void addNewCanvasToList(Canvas newCanvas) { }
    public canvasInfo getCanvasInfoListByCanvasObject(Canvas newCanvas) => null;
    public void setCanvasInfo(bool creatingCharactersOnEditor) { }
    public void updateTouchButtonsComponents() { }
    /// <summary>Applies the start settings again, once the choice of controls has changed.</summary>
    public void reloadStart() { }

    public class canvasInfo
    {
        public string Name;
        public Canvas mainCanvas;
    }
}
