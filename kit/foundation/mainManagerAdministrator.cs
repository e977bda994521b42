namespace Qorvel;

/// <summary>Knows the templates of the scene's managers, and brings each in when it is needed.</summary>
public class mainManagerAdministrator : basicSingleManager<mainManagerAdministrator>
{
    const string ParentName = "Main Managers Prefabs";

    public List<mainManagerInfo> mainManagerInfoList = [];
    public bool placeManagersInParent;
    public Transform managersParent;
    public bool showDebugPrint;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var manager in mainManagerInfoList)
            if (manager.spawnManagerOnAwakeEnabled) addMainManagerToScene(manager.Name);
    }

    public void addMainManagerToScene(string managerName)
    {
        if (Find(managerName) is not { } manager || manager.mainManagerOnScene != null || manager.mainManagerPrefab == null) return;

        manager.mainManagerOnScene = Scenes.FindObject(manager.mainManagerPrefab.Name) ?? Make(manager);
        Log.If(showDebugPrint, $"Main Manager {managerName} added on scene");
    }

    /// <summary>One of the kind that stands in the scene under another name counts as well.</summary>
    /// <param name="callGetComponentInstance">Has a manager that was made from its template register itself.</param>
    public void addMainManagerToSceneWithType(string managerName, Type typeToSearch, bool callGetComponentInstance)
    {
        if (Find(managerName) is not { } manager) return;

        if (manager.mainManagerOnScene == null)
        {
            if (Scenes.FindAll<Component>().Find(typeToSearch.IsInstanceOfType) is { } found)
            {
                Log.If(showDebugPrint, found.Name);
                manager.mainManagerOnScene = found;
                Log.If(showDebugPrint, $"Main Manager {managerName} located on scene");
                return;
            }
            if (manager.mainManagerPrefab == null) return;

            manager.mainManagerOnScene = Make(manager);
            Log.If(showDebugPrint, $"Main Manager {managerName} added on scene");
        }
        else if (callGetComponentInstance && manager.mainManagerOnScene is SceneObject)
            Log.If(showDebugPrint, $"sending message to manager on scene {manager.mainManagerOnScene.Name}");

        if (callGetComponentInstance) (manager.mainManagerOnScene as SceneObject)?.Send(nameof(getComponentInstance));
    }

    public void addAllMainManagersToScene()
    {
        foreach (var manager in mainManagerInfoList) addMainManagerToScene(manager.Name);
        setMainManagersOnParent();
    }

    public void setSpawnManagerOnAwakeEnabledStateByName(string managerName, bool state)
    {
        if (Find(managerName) is { } manager) manager.spawnManagerOnAwakeEnabled = state;
    }

    public void setSpawnManagerOnAwakeEnabledByName(string managerName) => setSpawnManagerOnAwakeEnabledStateByName(managerName, true);
    public void setSpawnManagerOnAwakeDisableddByName(string managerName) => setSpawnManagerOnAwakeEnabledStateByName(managerName, false);

    public void setMainManagersOnParent()
    {
        if (!placeManagersInParent) return;

        checkParentForManagers();
        foreach (var manager in mainManagerInfoList)
            if (manager.mainManagerOnScene != null && manager.mainManagerPrefab != null)
                Scenes.FindObject(manager.mainManagerPrefab.Name)?.Transform.SetParent(managersParent);
    }

    public void checkParentForManagers()
    {
        if (managersParent != null) return;

        var parent = Scenes.FindObject(ParentName);
        if (parent == null) Scenes.Current.Add(parent = new(ParentName));
        managersParent = parent.Transform;
    }

    mainManagerInfo Find(string managerName) => mainManagerInfoList.Find(m => m.Name == managerName);

    static SceneObject Make(mainManagerInfo manager) => manager.mainManagerPrefab.Clone(Vector3.Zero, Quaternion.Identity);

    /// <summary>A manager, known by the name that its class gives.</summary>
    public class mainManagerInfo
    {
        public string Name;
        public SceneObject mainManagerPrefab;
        public bool spawnManagerOnAwakeEnabled;
        /// <summary>The manager's object, or the manager itself where it was found by its kind.</summary>
        [RunTime] public EngineObject mainManagerOnScene;
    }
}
