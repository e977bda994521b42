/*
 * Chooses which key hints are on the screen, and whether in their keyboard or their gamepad form.
 * A call by name usually goes through Find, which gives null while hints can't be used, and
 * otherwise looks up the panel UI before it searches the list. Show then switches the hint and its
 * form, while Remember keeps the current and the previous hint for the way back. The main hint of
 * the game is hidden when another one opens through the overload with a state, and returns when
 * that one closes.
 */
namespace Qorvel;

/// <summary>Hints about the keys of one situation, for keyboard or gamepad. Touch controls need none.</summary>
public partial class playerInputPanelSystem
{
    public bool screenActionPanelsEnabled = true;
    public List<screenActionInfo> screenActionInfoList = [];
    public SceneObject screenActionParent;
    public SceneObject inputPanelPrefab;
    public inputPanelUISystem mainInputPanelUISystem;
    public bool instantiateInputPanelUIIfNotFound = true;

    /// <summary>
    /// Works beside screenActionPanelsEnabled: canUseActionPanel needs both, but this one is
    /// switched by setScreenActionPanelsActiveState, which also hides the parent.
    /// </summary>
    [RunTime] public bool screenActionPanelsActive = true;
    [RunTime] public screenActionInfo currentScreenActionInfo, previousScreenActionInfo;

    /// <summary>
    /// The first flag ends the search for the UI once it succeeded. The second keeps whether the
    /// parent was shown before the panels were made inactive.
    /// </summary>
    bool mainInputPanelUISystemFound, panelParentActivePreviously;

    bool UsesTouchControls => playerInput != null && playerInput.isUsingTouchControls();
    bool UsesGamepad => playerInput is { ShowsGamepad: true };

    public bool canUseActionPanel() => screenActionPanelsEnabled && screenActionPanelsActive && !UsesTouchControls;

    /// <summary>
    /// The hint is remembered even if the toggle hides it. With A current, toggling A makes it both
    /// previous and current, and enablePreviousActionScreen then changes nothing.
    /// </summary>
    public void enableOrDisableActionScreen(string actionScreenName)
    {
        if (Find(actionScreenName) is not { } screen) return;

        Remember(screen);
        Toggle(screen);
    }

    /// <summary>Shows or hides it, and the way back stays as it was.</summary>
    public void enableOrDisableActionScreenTemporally(string actionScreenName)
    {
        if (Find(actionScreenName) is { } screen) Toggle(screen);
    }

    /// <summary>For a situation that lasts: meanwhile the hints of the game itself step aside.</summary>
    public void enableOrDisableActionScreen(string actionScreenName, bool state)
    {
        if (Find(actionScreenName) is not { } screen) return;

        Remember(screen);
        Show(screen, state);
        if (!state)
        {
            // Shows the main hint again and remembers it last. If the map closes over the main
            // hint, the map ends up as previous and the main hint as current.
            checkEnableMainGameScreenActionPanel();
            return;
        }

        // The parent may have been switched off on its own, and a hint below it would then stay
        // unseen.
        screenActionParent?.Active = true;
        // A main hint must skip this, or the call would hide the very hint it has just shown.
        if (!screen.isMainGameScreenActionPanel) checkDisableMainGameScreenActionPanel();
    }

    public void enableActionScreen(string actionScreenName)
    {
        if (Find(actionScreenName) is not { } screen) return;

        Remember(screen);
        Show(screen, true);
    }

    public void disableActionScreen(string actionScreenName)
    {
        if (Find(actionScreenName) is not { } screen) return;

        Remember(screen);
        Show(screen, false);
        // Without this the main hint would still count as active, and the next hint that closes
        // would bring it back.
        if (screen.isMainGameScreenActionPanel) screen.mainGameScreenActionPanelActive = false;
    }

    /// <summary>Hides all others.</summary>
    public void enableSingleActionScreen(string actionScreenName)
    {
        if (!canUseActionPanel()) return;

        // Has to come before the loop, because finding the UI replaces screenActionInfoList.
        checkInputPanelUISystem();
        foreach (var screen in screenActionInfoList)
        {
            bool shown = screen.screenActionName == actionScreenName;
            // The others are hidden in the same pass. A name that matches no entry therefore hides
            // them all and leaves the remembered pair alone.
            Show(screen, shown);
            if (!shown) continue;

            Remember(screen);
            if (screen.isMainGameScreenActionPanel) screen.mainGameScreenActionPanelActive = true;
        }
    }

    public void enablePreviousActionScreen()
    {
        if (!canUseActionPanel()) return;

        if (previousScreenActionInfo is not null && currentScreenActionInfo is not null)
        {
            // Going back remembers as well, so the pair swaps: from previous A and current B, A is
            // shown and B becomes previous. A second call returns to B.
            if (previousScreenActionInfo != currentScreenActionInfo) enableSingleActionScreen(previousScreenActionInfo.screenActionName);
            return;
        }

        // With only one hint remembered there is nothing to go back to, so it is hidden.
        // disableActionScreen remembers it once more, which is why the pair is cleared afterwards.
        if (currentScreenActionInfo is not null) disableActionScreen(currentScreenActionInfo.screenActionName);
        currentScreenActionInfo = previousScreenActionInfo = null;
    }

    public void checkEnableMainGameScreenActionPanel()
    {
        if (screenActionPanelsEnabled && MainScreen is { } screen) enableSingleActionScreen(screen.screenActionName);
    }

    public void checkDisableMainGameScreenActionPanel()
    {
        // Hides through Show alone and keeps mainGameScreenActionPanelActive set, so MainScreen
        // still finds the hint when it is time to bring it back. The remembered pair isn't touched
        // either.
        if (screenActionPanelsEnabled && MainScreen is { } screen) Show(screen, false);
    }

    public void enableOrDisableSecondaryActionPanel(string actionScreenName, bool state)
    {
        checkInputPanelUISystem();
        // Uses Named and not Find, so secondary panels can be switched even while
        // canUseActionPanel is false.
        if (Named(actionScreenName) is not { } screen) return;

        screen.secondaryActionPanelGameObject?.Active = state && !UsesGamepad;
        screen.secondaryActionPanelGamepadGameObject?.Active = state && UsesGamepad;
    }

    public void enableSecondaryActionPanel(string actionScreenName) => enableOrDisableSecondaryActionPanel(actionScreenName, true);
    public void disableSecondaryActionPanel(string actionScreenName) => enableOrDisableSecondaryActionPanel(actionScreenName, false);

    /// <summary>Turns all hints that are seen to the device that is used now.</summary>
    public void checkPanelsActiveOnGamepadOrKeyboard(bool checkKeyboard)
    {
        if (!screenActionPanelsEnabled) return;

        foreach (var screen in screenActionInfoList)
        {
            // Hints that are hidden, or have no object, keep their state. Only what is seen
            // changes its form.
            if (screen.screenActionsGameObject is not { Active: true }) continue;

            ShowForm(screen, true, gamepad: !checkKeyboard);
            if (!screen.hasSecondaryActionPanel) continue;

            screen.secondaryActionPanelGameObject?.Active = checkKeyboard;
            screen.secondaryActionPanelGamepadGameObject?.Active = !checkKeyboard;
        }
    }

    public void enableOrDisableScreenActionParent(bool state)
    {
        // Hiding is possible with touch controls too; only showing is refused for them.
        if (screenActionPanelsActive && (!state || !TouchIsOn)) screenActionParent?.Active = state;
    }

    public void setScreenActionPanelsActiveState(bool state)
    {
        if (screenActionParent == null) return;

        // Read only while the panels are still active. On a second call with false the parent is
        // already hidden, and reading it again would lose the fact that it was shown before.
        if (screenActionPanelsActive) panelParentActivePreviously = screenActionParent.Active;
        screenActionPanelsActive = state;
        if (!state) screenActionParent.Active = false;
        else if (panelParentActivePreviously && !TouchIsOn) screenActionParent.Active = true;
    }

    public void setScreenActionPanelsEnabledState(bool state) => screenActionPanelsEnabled = state;

    public void setInputPanelUISystem(inputPanelUISystem newInputPanelUISystem)
    {
        mainInputPanelUISystem = newInputPanelUISystem;
        // The parent follows the UI, so passing null clears both.
        screenActionParent = newInputPanelUISystem?.screenActionParent;
    }

    public void setInputPanelGameObjectActiveState(bool state)
    {
        if (mainInputPanelUISystem != null) mainInputPanelUISystem.setInputPanelGameObjectActiveState(state);
    }

    /// <summary>Finds the scene's hints, or makes them from their template.</summary>
    public void checkInputPanelUISystem()
    {
        if (mainInputPanelUISystemFound) return;

        getInputPanelUISystem();
        // The template is used only after a search failed, and the second search then takes over
        // the list of the new panel. As long as none is found, each later call tries again.
        if (!mainInputPanelUISystemFound && instantiateInputPanelUIIfNotFound)
        {
            instantiateInputPanelPrefab();
            getInputPanelUISystem();
        }
        if (!mainInputPanelUISystemFound) Log.Warning("WARNING: No Input Panel UI system found, make sure to drop it on the scene");
    }

    public void getInputPanelUISystem()
    {
        // The field isn't assigned here. The found UI gets this component, and the next test sees
        // whether the field was set by that.
        if (mainInputPanelUISystem == null && Scenes.Find<inputPanelUISystem>() is { } found) found.searchPlayerInputPanelSystem(this);
        if (mainInputPanelUISystem == null) return;

        mainInputPanelUISystemFound = true;
        // From here on the hints are those of the UI; entries that were set on this component are
        // no longer used.
        screenActionInfoList = mainInputPanelUISystem.screenActionInfoList;
    }

    public void instantiateInputPanelPrefab()
    {
        if (mainInputPanelUISystem != null || inputPanelPrefab == null)
        {
            Log.Info("Player Input Panel is already on the scene");
            return;
        }

        var panel = inputPanelPrefab.Clone(Vector3.Zero, Quaternion.Identity);
        panel.Name = inputPanelPrefab.Name;
        // Searches inactive objects too, since a template may hold its panel switched off.
        if (panel.GetBelow<inputPanelUISystem>(inactiveToo: true) is not { } found) return;

        found.searchPlayerInputPanelSystem(this);
        Qorvel_Utils.updateCanvasValuesByPlayer(null, pauseManager?.SceneObject, panel);
    }

    // the choice, which the table may not know yet
    bool TouchIsOn => playerInput != null && playerInput.isUsingTouchControlsOnGameManager();

    /// <summary>
    /// Needs both flags: the kind of hint and whether it is the active one of that kind. If several
    /// qualify, the first in the list wins.
    /// </summary>
    screenActionInfo MainScreen => screenActionInfoList.Find(s => s.isMainGameScreenActionPanel && s.mainGameScreenActionPanelActive);

    screenActionInfo Find(string name)
    {
        if (!canUseActionPanel()) return null;

        checkInputPanelUISystem();
        return Named(name);
    }

    screenActionInfo Named(string name) => screenActionInfoList.Find(s => s.screenActionName == name);

    /// <summary>
    /// Both old values are read before either is written. With A current and B coming in, A becomes
    /// previous and B current.
    /// </summary>
    void Remember(screenActionInfo screen) => (previousScreenActionInfo, currentScreenActionInfo) = (currentScreenActionInfo, screen);

    /// <summary>
    /// A hint without an object counts as hidden, so it is always toggled to shown.
    /// </summary>
    void Toggle(screenActionInfo screen) => Show(screen, screen.screenActionsGameObject is not { Active: true });

    void Show(screenActionInfo screen, bool state)
    {
        screen.screenActionsGameObject?.Active = state;
        // The device is read at this moment. If the player changes it later,
        // checkPanelsActiveOnGamepadOrKeyboard has to turn the visible hints.
        ShowForm(screen, state, UsesGamepad);
    }

    static void ShowForm(screenActionInfo screen, bool state, bool gamepad)
    {
        // This line and the next belong together: a shown hint has one form on and the other off,
        // a hidden one has both off.
        screen.mainScreenActionGameObject?.Active = state && !gamepad;
        screen.screenActionsGamepadGameObject?.Active = state && gamepad;
    }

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
}
