/*
 * Opens and closes one in-game menu and keeps the pause manager, the canvas order and the events
 * in step with it. Derived menus add their own steps in openMenuPanelState, closeMenuPanelState
 * and initializeMenuPanel, which openOrCloseMenuPanel and setPauseManager call. Apart from that, a
 * panel can be dragged: enableMovePanel hangs it on mainPanelToMoveTransform, and a routine moves
 * that carrier until disableMovePanel gives the panel back to its parent. Parts of the menu can
 * also be shown or hidden, looked up by their button.
 */
namespace Qorvel;

/// <summary>Base of the in-game menus with steps of their own for opening and closing.</summary>
public class ingameMenuPanel : Behaviour
{
    public string menuPanelName;
    public bool closeMenuIfGamePaused = true;
    public bool playerCanMoveStatePausedOnMenuOpened = true;
    public bool useBlurUIPanel;
    public bool setSortOrderOnOpenCloseMenu;
    public int sortOrderOnMenuOpened, sortOrderOnMenuClosed;
    /// <summary>The component's own when empty.</summary>
    public Canvas mainCanvas;
    public SceneObject menuPanelObject;
    /// <summary>
    /// May stay empty; the menu then opens and closes with just its own hooks, events and canvas
    /// order.
    /// </summary>
    public menuPause pauseManager;
    /// <summary>The menu's entry at the pause manager calls its events, too.</summary>
    public bool activateEventsOnOpenState;
    public bool useEventsOnOpenClostMenu;
    public EventList eventOnOpenMenu = new(), eventOnCloseMenu = new();

    public bool movePanelsEnabled;
    /// <summary>Follows the finger or the mouse, and carries the panel.</summary>
    public Pane mainPanelToMoveTransform;
    /// <summary>Pixels that stay free along every edge of the screen.</summary>
    public float screenLimitOffset = 20;
    /// <summary>
    /// Adds the four limits below to screenLimitOffset; they don't replace it.
    /// </summary>
    public bool useScreenLimitOffsets;
    public float leftScreenLimitOffset, rightScreenLimitOffset, upScreenLimitOffset, downScreenLimitOffset;

    public bool enableDisablePanelsEnabled;
    public List<menuPanelInfo> menuPanelInfoList = [];

    [RunTime] public bool menuPanelOpened, movingPanelActive;

    Pane currentPanelToMove;
    /// <summary>
    /// Holds a meaningful value only while movingPanelActive is true.
    /// </summary>
    Transform previousParent;
    Routine moving;

    public virtual void closeMenuPanelIfOpened()
    {
        if (menuPanelOpened) openOrCloseMenuPanel(false);
    }

    /// <summary>
    /// Does its work even when the state is the present one, so hooks and events run again;
    /// closeMenuPanelIfOpened is the way to close without that. Without a menuPanelObject nothing
    /// happens and menuPanelOpened keeps its value.
    /// </summary>
    public virtual void openOrCloseMenuPanel(bool state)
    {
        if (menuPanelObject is null) return;

        // Runs while menuPanelOpened is still false, so a closeMenuPanelIfOpened that comes back
        // to this menu does nothing.
        if (state && !menuPanelOpened) pauseManager?.checkCloseIngameMenusIfOpened();
        menuPanelOpened = state;
        menuPanelObject.Active = state;
        if (pauseManager is { } pause)
        {
            pause.openOrClosePlayerMenu(state, menuPanelObject.Transform, useBlurUIPanel);
            pause.setIngameMenuOpenedState(menuPanelName, state, activateEventsOnOpenState);
            pause.enableOrDisablePlayerMenu(state, playerCanMoveStatePausedOnMenuOpened, false);
            pause.checkUpdateReticleActiveState(state);
        }
        if (state) openMenuPanelState();
        else closeMenuPanelState();
        checkEventsOnStateChange(state);
        // A menu that closes in the middle of a drag lets go of the panel, or the routine would go
        // on moving it.
        if (!state) disableMovePanel();

        if (!setSortOrderOnOpenCloseMenu) return;

        if (mainCanvas == null) mainCanvas = Get<Canvas>();
        if (mainCanvas != null) mainCanvas.Order = state ? sortOrderOnMenuOpened : sortOrderOnMenuClosed;
    }

    /// <summary>Called after opening.</summary>
    public virtual void openMenuPanelState() { }
    /// <summary>Called after closing.</summary>
    public virtual void closeMenuPanelState() { }
    /// <summary>Called once the panel knows whose it is.</summary>
    public virtual void initializeMenuPanel() { }

    /// <summary>For the menu's button on the screen.</summary>
    public void openOrCloseMenuFromTouch()
    {
        // Compared afterwards because openOrCloseMenuPanel may change nothing, as with an empty
        // menuPanelObject; then no events may be called.
        bool before = menuPanelOpened;
        openOrCloseMenuPanel(!before);
        // whoever was told of the events already must not hear them twice
        if (menuPanelOpened != before && !activateEventsOnOpenState) pauseManager?.setIngameMenuOpenedState(menuPanelName, menuPanelOpened, true);
    }

    public void setPauseManager(menuPause newMenuPause)
    {
        // Assigned first, so that an override of initializeMenuPanel can already use it.
        pauseManager = newMenuPause;
        initializeMenuPanel();
    }

    public void openNextPlayerOpenMenu() => pauseManager?.openNextPlayerOpenMenu();
    public void openPreviousPlayerOpenMenu() => pauseManager?.openPreviousPlayerOpenMenu();
    public void closePlayerMenuByName(string menuName) => pauseManager?.closePlayerMenuByName(menuName);

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnOpenClostMenu) (state ? eventOnOpenMenu : eventOnCloseMenu).Call();
    }

    /// <summary>Takes a panel up, to be carried until it is let go of.</summary>
    public void enableMovePanel(Pane panelToMove)
    {
        // A second panel is refused while one is carried, since it would overwrite the parent that
        // the first must return to.
        if (!movePanelsEnabled || movingPanelActive) return;

        currentPanelToMove = panelToMove;
        previousParent = panelToMove.Transform.Parent;
        // Brings the carrier to the pointer before the panel is hung on it; otherwise it would
        // still be where the last drag ended.
        updatePanelPosition();
        panelToMove.Transform.SetParent(mainPanelToMoveTransform.Transform);
        movingPanelActive = true;
        StartRoutine(ref moving, Move());
    }

    public void disableMovePanel()
    {
        if (!movePanelsEnabled || !movingPanelActive) return;

        stopUpdateCoroutine();
        currentPanelToMove.Transform.SetParent(previousParent);
        currentPanelToMove = null;
        movingPanelActive = false;
    }

    /// <summary>
    /// Ends only the following. The panel stays on the carrier, and movingPanelActive stays true,
    /// until disableMovePanel.
    /// </summary>
    public void stopUpdateCoroutine() => StopRoutine(ref moving);

    /// <summary>
    /// With several touches the last one in the list decides; with none the carrier stays where it
    /// is.
    /// </summary>
    public void updatePanelPosition()
    {
        if (!touchJoystick.checkTouchPlatform()) Follow(Input.MousePosition);
        else
            foreach (var touch in Input.Touches) Follow(touch.Position);
    }

    public void toggleMenuPanelActiveState(SceneObject buttonObject)
    {
        if (PanelOf(buttonObject) is { } panel) Show(panel, !panel.mainPanel.Active);
    }

    public void setMenuPanelActiveState(bool state, SceneObject buttonObject)
    {
        if (PanelOf(buttonObject) is { } panel) Show(panel, state);
    }

    public void setMenuPanelActive(SceneObject buttonObject) => setMenuPanelActiveState(true, buttonObject);
    public void setMenuPanelDeactive(SceneObject buttonObject) => setMenuPanelActiveState(false, buttonObject);

    /// <summary>
    /// Goes by the buttons, so an entry without one is left as it is.
    /// </summary>
    public void openOrCloseAllMenuPanels(bool state)
    {
        foreach (var panel in menuPanelInfoList) setMenuPanelActiveState(state, panel.mainPanelButton);
    }

    IEnumerator<Wait> Move()
    {
        while (true)
        {
            updatePanelPosition();
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Keeps the carrier's position inside the limits. On a screen of 1920 x 1080 with an offset of
    /// 20, the range is (20, 20) to (1900, 1060), and a finger at (1915, 500) gives (1900, 500). A
    /// further left limit of 100 moves the lower x to 120. If the limits cross, the lower one wins,
    /// as Max comes last.
    /// </summary>
    void Follow(Vector2 finger)
    {
        if (mainPanelToMoveTransform is null) return;

        Vector2 lower = new(screenLimitOffset), upper = Screen.Size - lower;
        if (useScreenLimitOffsets)
        {
            lower += new Vector2(leftScreenLimitOffset, downScreenLimitOffset);
            upper -= new Vector2(rightScreenLimitOffset, upScreenLimitOffset);
        }
        mainPanelToMoveTransform.Transform.Position = new(Vector2.Max(lower, Vector2.Min(finger, upper)), 0);
    }

    /// <summary>
    /// Null, and so no change, while enableDisablePanelsEnabled is off, without a button, or for a
    /// button that no entry has.
    /// </summary>
    menuPanelInfo PanelOf(SceneObject button) => enableDisablePanelsEnabled && button != null ? menuPanelInfoList.Find(p => p.mainPanelButton == button) : null;

    static void Show(menuPanelInfo panel, bool state)
    {
        panel.mainPanel.Active = state;
        panel.disabledPanel?.Active = !state;
    }

    /// <summary>A part of the menu that a button shows or hides.</summary>
    public class menuPanelInfo
    {
        public string Name;
        /// <summary>
        /// Its Active is the only record of whether the part is shown; toggleMenuPanelActiveState
        /// reads it back.
        /// </summary>
        public SceneObject mainPanel;
        /// <summary>Shown in its place while it is hidden.</summary>
        public SceneObject disabledPanel;
        public SceneObject mainPanelButton;
    }
}
