namespace Qorvel;

/// <summary>Knows what is saved with the scene: what stood there from the beginning, what came, and what was taken.</summary>
public class elementOnSceneManager : basicSingleManager<elementOnSceneManager>, INamedManager
{
    public bool saveCurrentPlayerElementsOnSceneToSaveFile = true;
    /// <summary>What came while playing counts although its object is inactive.</summary>
    public bool searchInactiveObjects;
    public bool useElementsOnSceneData;
    public elementsOnSceneData mainElementsOnSceneData;
    /// <summary>Elements, or all made from a template, whose values aren't given back.</summary>
    public bool ignoreLoadStatsOnObjectIDList, ignoreLoadStatsOnObjectPrefabIDList;
    public List<int> ignoreLoadStatsOnObjectIDListInfo = [], ignoreLoadStatsOnObjectPrefabIDListInfo = [];

    /// <summary>The scene's place in the build list.</summary>
    [RunTime] public int elementsScene = -1;
    /// <summary>The last number that was given.</summary>
    [RunTime] public int currentElementID;
    [RunTime] public List<elementOnScene> elementOnSceneList = [];
    [RunTime] public List<temporalElementOnSceneInfo> temporalElementOnSceneInfoList = [];

    bool counted;

    public static string getMainManagerName() => "Elements On Scene Manager";

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this) initializeValues();
    }

    public bool isSaveCurrentPlayerElementsOnSceneToSaveFile() => saveCurrentPlayerElementsOnSceneToSaveFile;
    public void setSaveCurrentPlayerElementsOnSceneToSaveFileState(bool state) => saveCurrentPlayerElementsOnSceneToSaveFile = state;

    /// <summary>Counts the scene's elements before anything comes or goes.</summary>
    public void initializeValues()
    {
        if (counted) return;

        counted = true;
        elementsScene = Scenes.Current.Index;
        getAllElementsOnSceneOnLevel();
    }

    /// <summary>A designer's numbers hold as long as no two are the same; otherwise the order in the scene counts.</summary>
    public void getAllElementsOnSceneOnLevel()
    {
        var placed = Qorvel_Utils.FindObjectsOfTypeAll<elementOnScene>();
        bool numbered = placed.DistinctBy(e => e.elementID).Count() == placed.Count;
        for (int i = 0; i < placed.Count; i++)
        {
            if (!numbered) placed[i].elementID = i;
            placed[i].elementActiveState = placed[i].SceneObject.Active;
            currentElementID = Math.Max(currentElementID, placed[i].elementID);
        }
        keptElement.GiveAll();
        elementOnSceneList = Qorvel_Utils.FindObjectsOfTypeAll<elementOnScene>();
        foreach (var element in elementOnSceneList) (element.elementScene, element.objectOriginallyOnScene) = (elementsScene, true);
    }

    public elementOnScene getElementOnSceneInfo(int elementID, int elementScene)
    {
        return Find(e => e.elementID == elementID) ?? Find(e => e is keptElement kept && kept.FormerID == elementID);

        elementOnScene Find(Predicate<elementOnScene> isIt) =>
            elementOnSceneList.Find(e => e != null && e.saveElementEnabled && e.elementScene == elementScene && isIt(e));
    }

    /// <summary>Finds what came since the last save without a word.</summary>
    public void checkForInstantiatedElementsOnSceneOnSave()
    {
        foreach (var element in Scenes.FindAll<elementOnScene>(searchInactiveObjects))
            if (element is { saveElementEnabled: true } and not keptElement && !elementOnSceneList.Contains(element)) AddSpawned(element);
    }

    /// <summary>The last word about an element that stood in the scene, which may be gone by the time of the save.</summary>
    public void setTemporalElementActiveState(int elementID, int elementScene, bool state)
    {
        temporalElementOnSceneInfoList.RemoveAll(e => e.elementID == elementID && e.elementScene == elementScene);
        temporalElementOnSceneInfoList.Add(new() { elementID = elementID, elementScene = elementScene, elementActiveState = state });
    }

    public void removeElementFromSceneList(elementOnScene element) => elementOnSceneList.Remove(element);

    public void setStatsSearchingByInfo(int elementScene, int elementID, elementOnScene element) =>
        Scenes.Find<saveElementsOnSceneInfo>()?.setStatsSearchingByInfo(elementScene, elementID, element);

    internal bool IsOriginal(elementOnScene element)
    {
        initializeValues();
        return element.objectOriginallyOnScene;
    }

    internal void AddSpawned(elementOnScene element)
    {
        initializeValues();
        if (elementOnSceneList.Contains(element)) return;

        element.saveElementEnabled = element.elementActiveState = true;
        element.objectOriginallyOnScene = false;
        (element.elementScene, element.elementID) = (elementsScene, ++currentElementID);
        if (useElementsOnSceneData && mainElementsOnSceneData?.getElementScenePrefabIDByName(element.SceneObject.Name) is { } template and >= 0)
            (element.elementPrefabID, element.useElementPrefabID) = (template, true);
        elementOnSceneList.Add(element);
    }

    internal bool TakesStats(elementOnScene element) => element.useStats
        && !(ignoreLoadStatsOnObjectIDList && ignoreLoadStatsOnObjectIDListInfo.Contains(element.elementID))
        && !(ignoreLoadStatsOnObjectPrefabIDList && ignoreLoadStatsOnObjectPrefabIDListInfo.Contains(element.elementPrefabID));

    public class temporalElementOnSceneInfo
    {
        public int elementScene;
        public int elementID;
        public bool elementActiveState;
    }
}
