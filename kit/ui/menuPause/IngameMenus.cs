/*
 * Keeps a record for each menu that can be open during play and applies its side effects when it
 * opens or closes. setIngameMenuOpenedState is the centre: it finds the record by name, notes the
 * state, calls events, starts the panel's fade and sets time scale, AI and cursor speed. Panels
 * can be made beforehand by createIngameMenuPanel, which fills in the canvas group that the fade
 * works on. The records are tied to playerMenuInfoList by name alone, so names must agree in both
 * lists.
 */
namespace Qorvel;

/// <summary>What goes with each menu that is open while the game runs: its pace, its panel, its fade.</summary>
public partial class menuPause
{
    public List<ingameMenuInfo> ingameMenuInfoList = [];
    /// <summary>Opacity per second; the menu's own group is faded.</summary>
    public bool useCanvasGroup;
    public float fadeOnPanelSpeed, fadeOffPanelSpeed;
    public bool useEventOnOpenCloseIngameMenu;
    public EventList eventOnOpenIngameMenu = new(), eventOnCloseIngameMenu = new();

    [RunTime] public bool ignoreCheckCloseIngameMenusIfOpened, inoreCreateIngameMenuPanel;

    /// <summary>Notes that a menu is open or closed, and gives the game the pace that goes with it.</summary>
    public void setIngameMenuOpenedState(string ingameMenuName, bool state, bool activateEvents)
    {
        // Events are called inside this loop, so their handlers must not add to or remove from the
        // list: the enumeration would throw. The loop doesn't stop at the first match; records
        // that share a name change together.
        foreach (var menu in ingameMenuInfoList)
        {
            if (menu.Name != ingameMenuName) continue;

            // Set before the events, so that a handler asking inGameWindowOpened gets the new
            // state.
            menu.menuOpened = state;
            if (activateEvents && menu.useEventOnOpenClose)
            {
                (state ? menu.eventOnOpen : menu.eventOnClose).Call();
                checkEventOnOpenCloseInGameMenu(state);
            }
            fadeInGameMenuPanel(menu, !state);
            // Closing sets the scale to 1, whatever it was before the menu opened.
            if (menu.setCustomTimeScale) setTimeScale(state ? menu.customTimeScale : 1);
            if (menu.pauseAIWhenOpenMenu) Qorvel_Utils.pauseOrResumeAIOnScene(state, menu.pauseCharacterPriority);
            if (!menu.setNewMouseCursorControllerSpeed) continue;

            if (state) setMouseCursorControllerSpeedOnGameValue(menu.newMouseCursroControllerSpeed);
            else setOriginalMouseCursorControllerSpeedOnGameValue();
        }
        // Done for closing as well as opening. A name that isn't in the player's menu list leaves
        // the index as it was.
        int index = playerMenuInfoList.FindIndex(m => m.Name == ingameMenuName);
        if (index >= 0) currentPlayerMenuInfoIndex = index;
    }

    /// <summary>Whether the player's hands are free for the game.</summary>
    public bool inGameWindowOpened()
    {
        // A device takes the hands, except a vehicle being driven with no player menu active: then
        // usingDevice alone doesn't return false, and the open menus below decide. Point and click
        // always takes them.
        if (usingDevice && (playerControllerManager is not { driving: true } || playerMenuActive) || usingPointAndClick) return false;

        return !ingameMenuInfoList.Exists(m => m.menuOpened);
    }

    public void checkCloseIngameMenusIfOpened()
    {
        if (ignoreCheckCloseIngameMenusIfOpened || !playerMenuActive) return;

        // Close doesn't clear menuOpened itself; that happens when setIngameMenuOpenedState is
        // called for the menu.
        foreach (var menu in ingameMenuInfoList)
            if (menu.menuOpened) Close(menu);
    }

    public void setIgnoreCheckCloseIngameMenusIfOpenedState(bool state) => ignoreCheckCloseIngameMenusIfOpened = state;

    public void checkEventOnOpenCloseInGameMenu(bool state)
    {
        if (useEventOnOpenCloseIngameMenu) (state ? eventOnOpenIngameMenu : eventOnCloseIngameMenu).Call();
    }

    public void enableOrDisableCanUsePreviousNextMenuButtonsState(bool state, string menuName)
    {
        if (ingameMenuInfoList.Find(m => m.Name == menuName) is { } menu) menu.canUsePreviousNextMenuButtons = state;
    }

    public void enableCanUsePreviousNextMenuButtonsState(string menuName) => enableOrDisableCanUsePreviousNextMenuButtonsState(true, menuName);
    public void disableCanUsePreviousNextMenuButtonsState(string menuName) => enableOrDisableCanUsePreviousNextMenuButtonsState(false, menuName);

    /// <summary>Makes a menu's panel from its template, once.</summary>
    public void createIngameMenuPanel(int index)
    {
        // An index outside the list, negative ones included, gives null and ends here.
        if (ingameMenuInfoList.ElementAtOrDefault(index) is not { } menu) return;
        if (inoreCreateIngameMenuPanel || menu.mainIngameMenuPanelAssigned || menu.menuPanelPrefab == null || menu.menuPanelGameObject != null) return;

        var made = menu.menuPanelPrefab.Clone(menu.parentForMenuPanelInstantiated);
        made.Active = true;
        if (made.Get<ingameMenuPanel>() is { } panel)
        {
            (menu.mainIngameMenuPanel, menu.mainIngameMenuPanelAssigned) = (panel, true);
            menu.closeMenuIfGamePaused = panel.closeMenuIfGamePaused;
            panel.setPauseManager(this);
            // Looks up the player's menu by the panel's own menuPanelName, not by the name of this
            // record.
            setIngameMenuPanelOnPlayerMenuInfoList(panel);
        }
        menu.menuCanvasGroup = made.GetBelow<CanvasGroup>(inactiveToo: true);
        if (menu.menuCanvasGroup == null) return;

        // What gets shown and hidden is the object that carries the canvas group; the clone itself
        // was activated above.
        menu.menuPanelGameObject = menu.menuCanvasGroup.SceneObject;
        menu.menuPanelGameObject.Active = false;
    }

    public void checkcreateIngameMenuPanel(string menuName)
    {
        int index = ingameMenuInfoList.FindIndex(m => m.Name == menuName);
        if (index >= 0) createIngameMenuPanel(index);
    }

    public void setIgnoreCreateIngameMenuPanelState(bool state) => inoreCreateIngameMenuPanel = state;

    public void setIngameMenuPanelOnPlayerMenuInfoList(ingameMenuPanel newPanel)
    {
        if (playerMenuInfoList.Find(m => m.Name == newPanel.menuPanelName) is { } menu)
        {
            (menu.mainIngameMenuPanel, menu.mainIngameMenuPanelAssigned) = (newPanel, true);
            menu.closeMenuIfGamePaused = newPanel.closeMenuIfGamePaused;
        }
    }

    /// <summary>
    /// Null for an unknown name and also for a panel not yet made; this doesn't make it.
    /// </summary>
    public ingameMenuPanel getIngameMenuPanelByName(string menuName) =>
        ingameMenuInfoList.Find(m => m.Name == menuName && m.mainIngameMenuPanelAssigned)?.mainIngameMenuPanel;

    public void fadeInGameMenuPanel(ingameMenuInfo menu, bool closing)
    {
        // Both switches must be on, the common one and the menu's own. The record also needs
        // menuPanelGameObject, which the fade activates and deactivates.
        if (useCanvasGroup && menu.useMenuCanvasGroup && menu.menuCanvasGroup != null) StartRoutine(ref menu.canvasGroupCoroutine, Fade(menu, closing));
    }

    IEnumerator<Wait> Fade(ingameMenuInfo menu, bool closing)
    {
        var group = menu.menuCanvasGroup;
        // Only a fully visible group starts again from 0. If a closing fade was cut off at 0.3,
        // opening goes on from 0.3 without a jump.
        if (!closing && group.Opacity == 1) group.Opacity = 0;
        // what goes is still to be seen
        if (closing && group.Opacity > 0) menu.menuPanelGameObject.Active = true;

        float goal = closing ? 0 : 1;
        while (group.Opacity != goal)
        {
            // The speed in use must be above 0, or the opacity never reaches the goal and the loop
            // goes on.
            group.Opacity = Maths.MoveTowards(group.Opacity, goal, getDeltaTime() * (closing ? fadeOnPanelSpeed : fadeOffPanelSpeed));
            yield return Wait.Frame;
        }
        if (closing) menu.menuPanelGameObject.Active = false;
    }

    static void Close(ingameMenuInfo menu)
    {
        menu.closeMenuEvent.Call();
        menu.mainIngameMenuPanel?.openOrCloseMenuFromTouch();
    }

    /// <summary>A menu that can be open while the game runs.</summary>
    public class ingameMenuInfo
    {
        public string Name;
        /// <summary>Whether the player can go on to the next menu from here.</summary>
        public bool canUsePreviousNextMenuButtons = true;
        public bool closeMenuIfGamePaused;
        public bool useMenuCanvasGroup;
        public CanvasGroup menuCanvasGroup;
        public SceneObject menuPanelGameObject;
        /// <summary>The template of the panel, and where the panel goes.</summary>
        public SceneObject menuPanelPrefab;
        public Transform parentForMenuPanelInstantiated;
        public bool setCustomTimeScale;
        /// <summary>
        /// Left at 0 with setCustomTimeScale on, it stops the game while the menu is open.
        /// </summary>
        public float customTimeScale;
        public bool pauseAIWhenOpenMenu;
        public int pauseCharacterPriority = 1;
        public bool setNewMouseCursorControllerSpeed;
        public float newMouseCursroControllerSpeed;
        public bool useEventOnOpenClose;
        public EventList eventOnOpen = new(), eventOnClose = new();
        /// <summary>Closes the menu.</summary>
        public EventList closeMenuEvent = new();

        [RunTime] public bool menuOpened, mainIngameMenuPanelAssigned;
        [RunTime] public ingameMenuPanel mainIngameMenuPanel;
        /// <summary>
        /// One for each menu, so that one can fade out while another fades in.
        /// </summary>
        internal Routine canvasGroupCoroutine;
    }
}
