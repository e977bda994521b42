namespace Qorvel;

/// <summary>The pages of the pause menu, of which one is open at a time.</summary>
public partial class menuPause
{
    public List<submenuInfo> submeneInfoList = [];
    public string mainPauseMenuName = "Pause Menu";
    public string mainDeathMenuName = "Die Menu";
    public bool ignoreSelectUIOnGamepadOnUINavigation;

    /// <summary>A page below the pause menu is open.</summary>
    [RunTime] public bool subMenuActive;
    [RunTime] public bool openOrClosePauseMenuExternallyPaused;
    [RunTime] public bool previousMenuUsingUINavigationActive;
    [RunTime] public bool ignoreSetSelectedGameObjectOnUIByGamepad;

    Routine selecting;

    public void openOrClosePauseMenuByName(string menuName, bool state)
    {
        ignoreSetSelectedGameObjectOnUIByGamepad = false;
        if (submenuInfo.Turn(submeneInfoList, menuName, state, ref subMenuActive) is not { } page || !state) return;
        if (ignoreSelectUIOnGamepadOnUINavigation || !GamepadInHand) return;

        if (!page.setSelectedUIGameObjectOnOpenMenu)
        {
            if (previousMenuUsingUINavigationActive && HasMouse)
            {
                ShowMenuCursor(true, pausingGame: true);
                setCursorLockState(false);
                setCursorVisibleState(true);
            }
            previousMenuUsingUINavigationActive = false;
        }
        else if (page.UIGameObjectToSelectOnOpenMenu != null)
        {
            setSelectedUIGameObject(page.LedOn ?? page.UIGameObjectToSelectOnOpenMenu);
            ignoreSetSelectedGameObjectOnUIByGamepad = previousMenuUsingUINavigationActive = true;
            HideCursorForGamepad();
        }
    }

    public void openPauseMenuByName(string menuName)
    {
        if (!openOrClosePauseMenuExternallyPaused) openOrClosePauseMenuByName(menuName, true);
    }

    public void closePauseMenuByName(string menuName)
    {
        if (!openOrClosePauseMenuExternallyPaused) openOrClosePauseMenuByName(menuName, false);
    }

    public void disableMenuList() => submenuInfo.CloseAll(submeneInfoList);
    public void setOpenOrClosePauseMenuExternallyPausedState(bool state) => openOrClosePauseMenuExternallyPaused = state;
    public void enterSubMenu() => subMenuActive = true;
    public void exitSubMenu() => subMenuActive = false;

    /// <summary>Selects what a gamepad acts on, once the page has been laid out.</summary>
    public void setSelectedUIGameObject(SceneObject newGameObject) => StartRoutine(ref selecting, Select(newGameObject, GamepadInHand));

    IEnumerator<Wait> Select(SceneObject element, bool byGamepad)
    {
        yield return Wait.EndOfFrame;
        Interface.SeatOf(element).Select(null);
        yield return Wait.EndOfFrame;
        Qorvel_Utils.setSelectedGameObjectOnUI(false, byGamepad, element, showDebugPrint);
    }

    /// <summary>A page of a menu.</summary>
    public class submenuInfo
    {
        public string Name;
        public SceneObject menuGameObject;
        /// <summary>Lies below the main page, and the pause input leads back from it.</summary>
        public bool isSubMenu;
        public bool setSelectedUIGameObjectOnOpenMenu;
        public SceneObject UIGameObjectToSelectOnOpenMenu;
        [RunTime] public bool menuOpened;
        /// <summary>Call the event whenever another page takes this one's place; its own opening and closing always do.</summary>
        public bool useEventOnOpen, useEventOnClose;
        public EventList eventOnOpen = new(), eventOnClose = new();

        submenuInfo openedFrom;

        /// <summary>For whoever comes back from a page below: what he had chosen here to get there.</summary>
        public SceneObject LedOn { get; private set; }

        /// <summary>Opens or closes the first page of this name; an open one closes all others.</summary>
        internal static submenuInfo Turn(List<submenuInfo> pages, string name, bool state, ref bool subMenuActive)
        {
            if (pages.Find(p => p.Name == name) is not { } page) return null;

            if (state)
            {
                if (!page.menuOpened) page.NoteWay(pages.Find(static other => other.menuOpened));
                foreach (var other in pages)
                    if (other != page && other.Close() && other.isSubMenu) subMenuActive = false;
            }
            (state ? page.eventOnOpen : page.eventOnClose).Call();
            page.menuGameObject?.Active = state;
            page.menuOpened = state;
            if (page.isSubMenu) subMenuActive = state;
            return page;
        }

        internal static void CloseAll(List<submenuInfo> pages) => pages.ForEach(p => p.Close());

        void NoteWay(submenuInfo from)
        {
            if (from is { isSubMenu: true } && from.openedFrom == this) return;

            (openedFrom, LedOn) = (from, null);
            from?.LedOn = from.menuGameObject?.GetAllBelow<Control>().Find(static control => control.IsSelected)?.SceneObject;
        }

        /// <returns>Whether it was open.</returns>
        bool Close()
        {
            menuGameObject?.Active = false;
            if (!menuOpened) return false;

            menuOpened = false;
            if (useEventOnClose && eventOnClose.HasBoundCalls) eventOnClose.Call();
            return true;
        }
    }
}
