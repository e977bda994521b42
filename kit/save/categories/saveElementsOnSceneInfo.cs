/*
 * Records whether the elements of a scene are still active, where they are and what stats they
 * have, and brings all this back on load. A save joins the manager's live elements, its list of
 * temporal states, the kept elements that are gone, and inactive entries from the last load. A
 * load keeps the whole record for setStatsSearchingByInfo, but puts only the current scene's
 * entries into persistanceInfoList, which loadInfoOnMainComponent applies. The next save reads
 * that same list again, so its entries must stay after they have been applied.
 */
namespace Qorvel;

/// <summary>Keeps the state of the scenes' elements.</summary>
public class saveElementsOnSceneInfo
    : saveSceneCategory<persistanceElementsOnSceneBySaveSlotInfo, persistancePlayerElementOnSceneInfo, persistanceElementOnSceneInfo>
{
    public elementOnSceneManager mainElementOnSceneManager;

    /// <summary>What the last load found, of all scenes.</summary>
    [RunTime] public persistancePlayerElementOnSceneInfo temporalPersistancePlayerElementOnSceneInfo;

    protected override CategoryWords Words { get; } = new("Saving elements on scene", "Loading elements on scene", "Number of elements on scene: ",
        "Elements Loaded in Save Number ", "Number of Elements: ");

    /// <summary>
    /// MayLoad comes first because TakesSaved reads from the manager, which may be missing.
    /// </summary>
    protected override bool MaySave => MayLoad && TakesSaved;
    protected override bool MayLoad => mainElementOnSceneManager != null;
    /// <summary>
    /// With this off, saveCategory calls initializeValuesOnComponent in place of reading the file.
    /// </summary>
    protected override bool TakesSaved => mainElementOnSceneManager.saveCurrentPlayerElementsOnSceneToSaveFile;

    protected override bool IsHere(persistanceElementOnSceneInfo entry) => entry.elementScene == CurrentScene;

    public override void getMainManager()
    {
        if (mainElementOnSceneManager == null) mainElementOnSceneManager = Qorvel_Utils.Manager<elementOnSceneManager>();
        // Runs at each call, also when the manager was already known, and so at saves as well as
        // loads.
        mainElementOnSceneManager?.initializeValues();
    }

    public override void initializeValuesOnComponent() => getMainManager();

    public override persistancePlayerElementOnSceneInfo getPersistanceList(int playerID, bool showDebugInfo)
    {
        var manager = mainElementOnSceneManager;
        // saveGameContent has stopped at MaySave by then if there is no manager; this answers
        // callers that come here directly.
        if (manager is null) return null;

        // Has to come before the list is read, so that whatever it changes there gets into the
        // record.
        manager.checkForInstantiatedElementsOnSceneOnSave();
        var entries = manager.elementOnSceneList.FindAll(e => e != null && e.saveElementEnabled).ConvertAll(Describe);
        foreach (var taken in manager.temporalElementOnSceneInfoList)
        {
            // Number and scene must both match. If element 7 of scene 2 was described as active
            // and is listed here as inactive, its one entry becomes inactive and keeps its
            // position and stats. If it has no entry, it gets a bare one, which
            // useElementPrefabID, being false, keeps MakeAgain from using.
            var entry = entries.Find(e => e.elementID == taken.elementID && e.elementScene == taken.elementScene);
            if (entry is null) entries.Add(entry = new() { elementID = taken.elementID, elementScene = taken.elementScene, elementPrefabID = -1 });
            entry.elementActiveState = taken.elementActiveState;
        }
        // These entries set no active state, so they say false: a load finds the element inactive
        // and gives it no stats.
        entries.AddRange(manager.elementOnSceneList.Where(e => e is keptElement { IsGone: true }).Select(e =>
            new persistanceElementOnSceneInfo { elementID = e.elementID, elementScene = e.elementScene, elementPrefabID = -1 }));
        // what was gone when the scene began may have been destroyed since
        entries.AddRange(persistanceInfoList.Where(gone => !gone.elementActiveState && !entries.Exists(e => e.elementID == gone.elementID)).ToArray());
        return new() { playerID = playerID, elementOnSceneList = entries };
    }

    public override void loadGameContent(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        // Cleared first, because a load that is refused or finds no record never comes to Take.
        // Otherwise setStatsSearchingByInfo would hand out values of an earlier load.
        temporalPersistancePlayerElementOnSceneInfo = null;
        base.loadGameContent(saveNumberToLoad, playerID, currentSaveDataPath, showDebugInfo);
    }

    protected override void Take(persistancePlayerElementOnSceneInfo found)
    {
        temporalPersistancePlayerElementOnSceneInfo = found;
        // The entries are the same objects in both places, so a number changed in one is changed
        // in the other.
        persistanceInfoList.AddRange(Entries(found).Where(IsHere));
    }

    public override void loadInfoOnMainComponent()
    {
        // all are looked up before any is made, which gets a number that an entry may have had
        var found = persistanceInfoList.ConvertAll(e => (Entry: e, Element: mainElementOnSceneManager.getElementOnSceneInfo(e.elementID, e.elementScene)));
        foreach (var (entry, known) in found)
        {
            // An inactive entry without an element ends here, since MakeAgain makes nothing for
            // it. It stays in persistanceInfoList, and from there the next save carries it on.
            if ((known ?? MakeAgain(entry)) is not { } element) continue;
            // The element found may bear another number than the entry. getPersistanceList
            // compares by number alone, so without this it could take the entry for one whose
            // element has vanished.
            if (known != null) entry.elementID = known.elementID;

            // The element's own settings decide whether it is moved or turned, not the flags noted
            // in the entry.
            if (element.savePositionValues) element.setNewPositionValues(entry.positionX, entry.positionY, entry.positionZ);
            if (element.saveRotationValues) element.setNewRotationValues(entry.rotationX, entry.rotationY, entry.rotationZ);
            element.setElementActiveState(entry.elementActiveState);
            // Follows position, rotation and active state, so that the element checks itself with
            // the loaded values in place.
            element.checkStateOnLoad();
            if (entry.elementActiveState) GiveStats(element, entry);
        }
    }

    /// <summary>For an element that comes with its player from a scene where it has left its values.</summary>
    public void setStatsSearchingByInfo(int elementScene, int elementID, elementOnScene element)
    {
        // Null means that the last load found no record; the element then keeps the stats it has.
        if (temporalPersistancePlayerElementOnSceneInfo is null) return;

        Log.Info($"searching stats on {elementScene} {elementID} {element.Name}");
        // Searches the entries of all scenes, which persistanceInfoList lacks. The scene and
        // number given are those under which the element was saved, and they needn't be its
        // present ones.
        if (Entries(temporalPersistancePlayerElementOnSceneInfo).FirstOrDefault(e => e.elementScene == elementScene && e.elementID == elementID) is { } entry)
            GiveStats(element, entry);
    }

    public override void showSaveInfoDebug(int saveNumberToShow, int playerID, string currentSaveDataPath, bool showAllGameInfoDebug, bool showDebugInfo)
    {
        // Reads the file itself, so it shows what is stored and not what the scene holds now.
        // Without showAllGameInfoDebug, slot and player must both match.
        var slots = Read(currentSaveDataPath);
        Log.Info($"ELEMENTS ON SCENE SAVE INFO\nInfo List To Load amount {slots.Count}");
        foreach (var slot in slots)
            foreach (var player in slot.playerElementsOnSceneList)
                if (showAllGameInfoDebug || slot.saveNumber == saveNumberToShow && player.playerID == playerID)
                    Log.Info($"SAVE NUMBER {slot.saveNumber}\nPlayer ID {player.playerID}\nNumber of Elements on Scene {Entries(player).Count()}\n"
                        + string.Concat(Entries(player)
                            .Select(e => $"\nElement Scene {e.elementScene}\nElement ID {e.elementID}\nElement Active State {e.elementActiveState}\n"
                            + $"Element Position X-Y-Z {e.positionX} {e.positionY} {e.positionZ}\nElement Rotation X-Y-Z {e.rotationX} {e.rotationY} "
                            + $"{e.rotationZ}\nElement Prefab ID {e.elementPrefabID}\n")));
    }

    /// <summary>
    /// Allows for a missing player, a missing list and gaps in it, and leaves the record unchanged,
    /// unlike the interface's Entries, which fills in a missing list.
    /// </summary>
    static IEnumerable<persistanceElementOnSceneInfo> Entries(persistancePlayerElementOnSceneInfo player) =>
        (player?.elementOnSceneList ?? []).Where(e => e is not null);

    static persistanceElementOnSceneInfo Describe(elementOnScene element)
    {
        // Called before the stats are read, so that values it brings up to date are the ones
        // recorded. Amounts and states then go into two separate lists, each in the order of
        // statInfoList, which GiveStats relies on.
        element.checkEventOnStatsSave();
        var (position, rotation) = (element.getElementPosition(), element.getElementRotation());
        return new()
        {
            elementScene = element.elementScene, elementID = element.elementID, elementActiveState = element.elementActiveState,
            savePositionValues = element.savePositionValues, positionX = position.X, positionY = position.Y, positionZ = position.Z,
            saveRotationValues = element.saveRotationValues, rotationX = rotation.X, rotationY = rotation.Y, rotationZ = rotation.Z,
            elementPrefabID = element.elementPrefabID, useElementPrefabID = element.useElementPrefabID, useStats = element.useStats,
            floatValueStatList = element.useStats ? [.. element.statInfoList.Where(s => s.statIsAmount).Select(s => s.currentFloatValue)] : [],
            boolValueStatList = element.useStats ? [.. element.statInfoList.Where(s => !s.statIsAmount).Select(s => s.currentBoolState)] : [],
            statNameList = element is keptElement ? element.statInfoList.ConvertAll(s => s.Name) : [],
        };
    }

    /// <summary>What came while playing comes again from its template.</summary>
    elementOnScene MakeAgain(persistanceElementOnSceneInfo entry)
    {
        var manager = mainElementOnSceneManager;
        // Three things must agree: the manager allows it, the entry came from a template, and it
        // was still active. What had been used up is therefore not made again.
        if (!manager.useElementsOnSceneData || !entry.useElementPrefabID || !entry.elementActiveState) return null;
        if (manager.mainElementsOnSceneData?.getElementScenePrefabById(entry.elementPrefabID) is not { } template)
        {
            Log.Warning($"INSTANTIATING ERROR ON ELEMENT ON SCENE FROM PREFAB ID{entry.elementPrefabID}");
            return null;
        }

        // The component may sit on an inactive part of the clone. The manager only learns of the
        // clone if one is found; otherwise the caller gets null and skips the entry.
        var element = template.Clone().GetBelow<elementOnScene>(inactiveToo: true);
        if (element != null) manager.AddSpawned(element);
        return element;
    }

    /// <summary>In the order of the element's own list; what the entry lacks stays as it is.</summary>
    void GiveStats(elementOnScene element, persistanceElementOnSceneInfo entry)
    {
        if (!mainElementOnSceneManager.TakesStats(element) || !entry.useStats) return;

        // With names, the order of the element's stats may change between versions: names A and B
        // with amounts 5 and 8 give B its 8 wherever it stands. Pairs are made by position until
        // the shorter list ends, and a name that the element no longer has is passed over. Only
        // amounts are given this way.
        if (entry.statNameList is { Count: > 0 } names)
        {
            foreach (var (name, value) in names.Zip(entry.floatValueStatList ?? []))
                element.statInfoList.Find(stat => stat.Name == name)?.currentFloatValue = value;
            element.checkStatsStateOnLoad();
            return;
        }

        // Each kind has its own counter, as each has its own list. Stats in the order amount,
        // state, amount with the saved amounts 5 and 8 and the state true get 5, true and 8. Were
        // only the 5 saved, the last would keep its value. A missing list compares as false and
        // changes nothing.
        int amount = 0, state = 0;
        foreach (var stat in element.statInfoList)
        {
            if (stat.statIsAmount)
            {
                if (amount < entry.floatValueStatList?.Count) stat.currentFloatValue = entry.floatValueStatList[amount++];
            }
            else if (state < entry.boolValueStatList?.Count) stat.currentBoolState = entry.boolValueStatList[state++];
        }
        // Only after all values are set, so that the element judges them together.
        element.checkStatsStateOnLoad();
    }
}

public class persistanceElementsOnSceneBySaveSlotInfo : ISlotRecord<persistancePlayerElementOnSceneInfo>
{
    public int saveNumber;
    public List<persistancePlayerElementOnSceneInfo> playerElementsOnSceneList = [];

    int ISlotRecord<persistancePlayerElementOnSceneInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerElementOnSceneInfo> ISlotRecord<persistancePlayerElementOnSceneInfo>.Players
    {
        get => playerElementsOnSceneList;
        set => playerElementsOnSceneList = value;
    }
}

public class persistancePlayerElementOnSceneInfo : IPlayerRecord<persistanceElementOnSceneInfo>
{
    public int playerID;
    public List<persistanceElementOnSceneInfo> elementOnSceneList = [];

    int IPlayerRecord<persistanceElementOnSceneInfo>.ID => playerID;
    /// <summary>
    /// Fills in a missing list in the record itself, so what a caller adds to the result is kept.
    /// </summary>
    List<persistanceElementOnSceneInfo> IPlayerRecord<persistanceElementOnSceneInfo>.Entries => elementOnSceneList ??= [];
}

/// <summary>
/// With its initial values an entry means an inactive element without template or stats, which is
/// why the entries for things that are gone need little more than number and scene.
/// </summary>
public class persistanceElementOnSceneInfo
{
    public int elementScene;
    public int elementID;
    public bool elementActiveState;
    public bool savePositionValues;
    public float positionX, positionY, positionZ;
    public bool saveRotationValues;
    public float rotationX, rotationY, rotationZ;
    public int elementPrefabID;
    public bool useElementPrefabID;
    public bool useStats;
    /// <summary>
    /// Holds only the stats that are amounts, and the next list only the others, so an index here
    /// is not an index in statInfoList.
    /// </summary>
    public List<float> floatValueStatList = [];
    public List<bool> boolValueStatList = [];
    /// <summary>Of the amounts; empty where their order says which is which.</summary>
    public List<string> statNameList = [];
}
