/*
 * Keeps the stations that a player has found and turns them into the rows of a travel menu. A
 * station hands itself over through setCurrentTravelStationSystem, which records it and marks the
 * known places in the station's own list. Opening the menu builds one row for each marked place
 * and chooses one; checkPressedButton changes the choice, and confirmTravelToStationSelected saves
 * a checkpoint at the goal and starts loading it. A row knows its place only by its index in
 * currentTravelStationInfoList, so rows have to be built anew after that list is replaced or
 * reordered.
 */
namespace Qorvel;

/// <summary>Knows the travel stations that its player has found, and has the menu to travel to them.</summary>
public class travelStationUISystem : Behaviour
{
    public bool travelStationUIActive = true;
    public bool useBlurUIPanel;
    public bool saveCurrentTravelStationToSaveFile = true;
    public bool allStationsUnlocked;
    public bool showTravelStationFoundPanel;
    /// <summary>Seconds.</summary>
    public float showTraveStationPanelDuration = 1;
    public string travelStationFoundExtraMessage = "Travel Station Found";
    public string menuPanelName = "Travel Station System";
    public bool showDebugPrint;
    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();

    public SceneObject travelStationMenu;
    public SceneObject travelStationPanelPrefab;
    public Transform travelStationPanelParent;
    public SceneObject travelStationFoundPanel;
    public Label travelStationFoundPanelText;
    /// <summary>Can't be pressed while he is already there.</summary>
    public Button travelButton;
    /// <summary>Shown while there is nowhere to travel to.</summary>
    public SceneObject onlyThisStationFound;
    public menuPause pauseManager;
    public playerController playerControllerManager;
    public saveGameSystem mainSaveGameSystem;
    public usingDevicesSystem usingDevicesManager;

    [RunTime] public bool menuOpened;
    /// <summary>
    /// A station is known by its scene number and level manager ID together; HasFound looks here,
    /// and a pair that it finds isn't added again.
    /// </summary>
    [RunTime] public List<foundTravelStationInfo> foundTravelStationInfoList = [];
    [RunTime] public travelStationSystem currentTravelStationSystem;
    /// <summary>
    /// The very list of the current station, not a copy: what is marked in it is marked at the
    /// station.
    /// </summary>
    [RunTime] public List<travelStationSystem.travelStationInfo> currentTravelStationInfoList = [];
    [RunTime] public List<travelStationPanelInfo> travelStationPanelInfoList = [];
    /// <summary>The chosen row.</summary>
    [RunTime] public travelStationPanelInfo currentTravelStationPanelInfo;

    Routine foundMessage;

    public void initializeTravelStationValues() => checkEventOnSystemDisabled();

    public void checkEventOnSystemDisabled()
    {
        if (!travelStationUIActive && useEventIfSystemDisabled) eventIfSystemDisabled.Call();
    }

    /// <param name="settingPhysicalStation">The player stands at it, and so has found it.</param>
    public void setCurrentTravelStationSystem(travelStationSystem station, bool settingPhysicalStation)
    {
        if (station is null) return;

        currentTravelStationSystem = station;
        currentTravelStationInfoList = station.travelStationInfoList;
        // Asked before the station is added, since HasFound would be true afterwards and no
        // message would come. A station that was merely looked up in the scene isn't recorded as
        // found.
        bool isNew = settingPhysicalStation && !HasFound(station.sceneNumberToLoad, station.levelManagerIDToLoad);
        if (isNew)
        {
            foundTravelStationInfoList.Add(new() { sceneNumberToLoad = station.sceneNumberToLoad, levelManagerIDToLoad = station.levelManagerIDToLoad });
            Log.If(showDebugPrint, "new station");
        }

        // Either switch opens every place in this list, but adds nothing to
        // foundTravelStationInfoList.
        bool allUnlocked = allStationsUnlocked || station.allStationsUnlocked;
        foreach (var place in currentTravelStationInfoList)
        {
            // Only ever sets the mark: a place that was found before stays found, whatever the
            // switches and the list say now. The station itself has been added above, so its own
            // entry is marked here too.
            place.zoneFound |= allUnlocked || HasFound(place.sceneNumberToLoad, place.levelManagerIDToLoad);
            // The name comes from the station's entry in its own list; a station that doesn't list
            // itself gives no message.
            if (isNew && !allUnlocked && IsAt(station, place)) showTravelStationFound(place.Name);
        }
    }

    public void showTravelStationFound(string stationName)
    {
        if (showTravelStationFoundPanel && travelStationFoundPanel != null)
            StartRoutine(ref foundMessage, ShowFound($"{stationName} {travelStationFoundExtraMessage}".Trim()));
    }

    public void openOrCloseTravelStationMenu(bool state)
    {
        // Only opening needs leave; closing goes through even while the pause menu would refuse.
        if (state && !CanOpen) return;

        menuOpened = state;
        // whatever closes it, the next use of the station opens it again
        currentTravelStationSystem?.setUsingTravelStationSystemState(state);
        pauseManager?.openOrClosePlayerMenu(state, travelStationMenu?.Transform, useBlurUIPanel);
        travelStationMenu?.Active = state;
        pauseManager?.setIngameMenuOpenedState(menuPanelName, state, false);
        pauseManager?.enableOrDisablePlayerMenu(state, true, false);
        if (!state) return;

        setTravelStationInfoList();
        if (travelStationPanelInfoList.Count == 0) return;

        // where the player is, when that is among the rows
        int own = currentTravelStationInfoList.FindIndex(p => IsAt(currentTravelStationSystem, p) && RowOf(p) is not null);
        // Chooses a row at once: the player's own, or the first if that has none. Say A isn't
        // found, B and C are, and the player is at C: own is 2, while the rows are only B and C,
        // so RowOf has to look up the second row. The travel button then stays off until another
        // one is pressed.
        checkPressedButton((own < 0 ? travelStationPanelInfoList[0] : RowOf(currentTravelStationInfoList[own])).panelObject);
    }

    public void openOrCloseTravelStationMenuFromTouch()
    {
        // A refused opening must end here, or the pause manager would be told below about a change
        // that didn't happen.
        if (!menuOpened && !CanOpen) return;

        openOrCloseTravelStationMenu(!menuOpened);
        // By now menuOpened holds the new state, as the call above has turned it round.
        pauseManager?.setIngameMenuOpenedState(menuPanelName, menuOpened, true);
    }

    public void checkOpenOrCloseTravelStationMenuByButton()
    {
        // The pattern fails on null, so without a pause manager the button works as well.
        if (pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true }) oopenOrCloseTravelStationMenuByButton();
    }

    public void oopenOrCloseTravelStationMenuByButton()
    {
        // While the player uses a device the press goes to the devices' manager, which decides
        // what it does; otherwise, or without a player controller, the menu is switched directly.
        if (playerControllerManager is not { usingDevice: true }) openOrCloseTravelStationMenuFromTouch();
        else usingDevicesManager?.useDevice();
    }

    /// <summary>Makes a row for each station that was found.</summary>
    public void setTravelStationInfoList()
    {
        foreach (var row in travelStationPanelInfoList) row.panelObject.Destroy();
        travelStationPanelInfoList.Clear();
        // The old choice belongs to a row that has just been destroyed, and would keep
        // confirmTravelToStationSelected pointing at its index.
        currentTravelStationPanelInfo = null;
        // Without a station or places, one from the scene lends its list. False keeps it from
        // counting as visited.
        if ((currentTravelStationSystem == null || currentTravelStationInfoList.Count == 0) && Scenes.Find<travelStationSystem>() is { } station)
            setCurrentTravelStationSystem(station, false);
        if (travelStationPanelPrefab == null) return;

        for (int i = 0; i < currentTravelStationInfoList.Count; i++)
        {
            // Skipped places leave gaps, which is why a row stores i and not its own position
            // among the rows.
            if (!currentTravelStationInfoList[i].zoneFound) continue;

            var widget = travelStationPanelPrefab.Clone(travelStationPanelParent);
            widget.Active = true;
            widget.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
            widget.Transform.LocalScale = Vector3.One;
            // The row's data lives in the clone's component; the list below holds that same
            // object, so no second copy has to be kept in step.
            var row = widget.Get<travelStationPanel>().mainTravelStationPanelInfo;
            (row.panelObject, row.travelStationInfoIndex) = (widget, i);
            if (row.panelText != null) row.panelText.Text = currentTravelStationInfoList[i].Name;
            if (row.ownStationIcon != null) row.ownStationIcon.Active = IsHere(row);
            travelStationPanelInfoList.Add(row);
        }
        // TrueForAll is also true of an empty list, so the hint shows both with no rows and with
        // just the player's own.
        if (onlyThisStationFound != null) onlyThisStationFound.Active = travelStationPanelInfoList.TrueForAll(IsHere);
    }

    /// <summary>
    /// False without a current station: then no row counts as the player's place.
    /// </summary>
    bool IsHere(travelStationPanelInfo row) =>
        currentTravelStationSystem != null && IsAt(currentTravelStationSystem, currentTravelStationInfoList[row.travelStationInfoIndex]);

    public void checkPressedButton(SceneObject buttonObject)
    {
        ShowPressed(currentTravelStationPanelInfo, false);
        // An object that belongs to no row gives null: nothing is chosen, and the travel button
        // goes off.
        currentTravelStationPanelInfo = travelStationPanelInfoList.Find(row => row.panelObject == buttonObject);
        ShowPressed(currentTravelStationPanelInfo, true);
        if (travelButton != null) travelButton.Interactable = currentTravelStationPanelInfo is { } chosen && !IsHere(chosen);
    }

    public void confirmTravelToStationSelected()
    {
        // An index outside the list gives null instead of an exception, and the call ends without
        // a trip.
        if (currentTravelStationPanelInfo is null
            || currentTravelStationInfoList.ElementAtOrDefault(currentTravelStationPanelInfo.travelStationInfoIndex) is not { } goal) return;
        if (currentTravelStationSystem != null && IsAt(currentTravelStationSystem, goal))
        {
            Log.If(showDebugPrint, "trying to travel to this station system");
            return;
        }

        // The goal travels inside the checkpoint, which gets its scene and level manager ID
        // instead of the current ones. Loading starts only when saving reports success, since it
        // is that save which leads there.
        if (mainSaveGameSystem is { } saves && saves.saveGameCheckpoint(null, goal.levelManagerIDToLoad, goal.sceneNumberToLoad,
            overwriteThisCheckpointActive: true, savingGameToChangeScene: true, autoSaveGameOnSceneChangeEnabled: true)) saves.activateAutoLoad();
    }

    /// <summary>A scene may have several.</summary>
    static bool IsAt(travelStationSystem station, travelStationSystem.travelStationInfo place) =>
        (place.sceneNumberToLoad, place.levelManagerIDToLoad) == (station.sceneNumberToLoad, station.levelManagerIDToLoad);

    bool CanOpen => pauseManager == null || pauseManager.checkIfMenuCanBeUsedByName(menuPanelName);

    /// <summary>
    /// Both numbers have to match: scene 3 with ID 1 and scene 3 with ID 2 are two stations.
    /// </summary>
    bool HasFound(int scene, int id) => foundTravelStationInfoList.Exists(s => s.sceneNumberToLoad == scene && s.levelManagerIDToLoad == id);

    /// <summary>
    /// Compares the objects themselves, so two places with equal numbers still have their own rows.
    /// Null when the place has no row.
    /// </summary>
    travelStationPanelInfo RowOf(travelStationSystem.travelStationInfo place) =>
        travelStationPanelInfoList.Find(row => currentTravelStationInfoList[row.travelStationInfoIndex] == place);

    static void ShowPressed(travelStationPanelInfo row, bool state)
    {
        // The row is null at the first choice after the rows were built, and when nothing was
        // chosen.
        if (row?.pressedPanelIcon is { } icon && icon != null) icon.Active = state;
    }

    /// <summary>
    /// Relies on showTravelStationFound having checked the panel; only the label may be missing.
    /// </summary>
    IEnumerator<Wait> ShowFound(string text)
    {
        if (travelStationFoundPanelText != null) travelStationFoundPanelText.Text = text;
        travelStationFoundPanel.Active = true;
        yield return Wait.Seconds(showTraveStationPanelDuration);
        travelStationFoundPanel.Active = false;
    }

    public class foundTravelStationInfo
    {
        public int sceneNumberToLoad;
        public int levelManagerIDToLoad;
    }

    /// <summary>
    /// The prefab brings the icons and the label, each of which may be missing;
    /// setTravelStationInfoList fills in the object and the index.
    /// </summary>
    public class travelStationPanelInfo
    {
        public SceneObject panelObject;
        /// <summary>Seen while the row is chosen.</summary>
        public SceneObject pressedPanelIcon;
        /// <summary>Seen where the player is.</summary>
        public SceneObject ownStationIcon;
        public Label panelText;
        /// <summary>Its place in the station's list.</summary>
        public int travelStationInfoIndex;
    }
}
