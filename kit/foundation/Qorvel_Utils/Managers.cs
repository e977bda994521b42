namespace Qorvel;

/// <summary>The scene's managers, found or brought in, and what some of them know.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>The scene's manager of this kind, made from its template when there is none yet; or null.</summary>
    public static T Manager<T>() where T : basicSingleManager<T>, INamedManager
    {
        if (basicSingleManager<T>.Instance is { } known) return known;

        instantiateMainManagerOnSceneWithTypeOnApplicationPlaying(T.getMainManagerName(), typeof(T), true);
        return basicSingleManager<T>.Instance ?? Scenes.Find<T>();
    }

    /// <summary>The scene's manager of this kind, which stands in the scene or is missing.</summary>
    internal static T Registered<T>() where T : basicSingleManager<T>
    {
        if (basicSingleManager<T>.Instance is { } known) return known;

        var found = Scenes.Find<T>();
        found?.getComponentInstanceOnApplicationPlaying();
        return found;
    }

    public static void instantiateMainManagerOnSceneWithTypeOnApplicationPlaying(string mainManagerName, Type typeToSearch, bool callGetComponentInstance) =>
        Registered<mainManagerAdministrator>()?.addMainManagerToSceneWithType(mainManagerName, typeToSearch, callGetComponentInstance);

    public static void instantiateMainManagerOnSceneWithType(string mainManagerName, Type typeToSearch) =>
        instantiateMainManagerOnSceneWithTypeOnApplicationPlaying(mainManagerName, typeToSearch, false);

    public static void addAllMainManagersToScene()
    {
        if (Registered<mainManagerAdministrator>() is { } administrator) administrator.addAllMainManagersToScene();
        else Log.Warning("No Main Manager Administrator located, make sure to drop the player prefab on the scene or create a new player character");
    }

    public static SceneObject getInventoryPrefabByName(string objectName) => Manager<inventoryListManager>()?.getInventoryPrefabByName(objectName);
    public static SceneObject getInventoryMeshByName(string objectName) => Manager<inventoryListManager>()?.getInventoryMeshByName(objectName);
    public static inventoryInfo getInventoryInfoFromName(string objectName) => Manager<inventoryListManager>()?.getInventoryInfoFromName(objectName);
    public static bool checkIfInventoryObjectNameExits(string objectName) => Manager<inventoryListManager>()?.existInventoryInfoFromName(objectName) ?? false;
    public static float getMaxDurabilityValueOnObjectByName(string objectName) =>
        Manager<inventoryListManager>()?.getMaxDurabilityValueOnObjectByName(objectName) ?? -1;

    public static string getCurrentLanguage() => Manager<gameLanguageSelector>()?.currentLanguage ?? "English";
    public static List<string> getCurrentLanguageList() => Manager<gameLanguageSelector>()?.languageNameList;
    public static bool isUpdateElementsOnLanguageChangeActive() => Manager<gameLanguageSelector>()?.updateElementsOnLanguageChange ?? false;
    public static void addLanguage(string newName) => Manager<gameLanguageSelector>()?.addLanguage(newName);
    public static void removeLanguage(string newName) => Manager<gameLanguageSelector>()?.removeLanguage(newName);

    /// <summary>Tells nobody of the change.</summary>
    public static void setCurrentLanguage(string newLanguage)
    {
        if (Manager<gameLanguageSelector>() is { } selector) selector.currentLanguage = newLanguage;
    }

    /// <summary>The template with this name; no copy is made.</summary>
    public static SceneObject spawnObjectFromPrefabsManager(string objectToSpawnName)
    {
        instantiateMainManagerOnSceneWithType(prefabsManager.getMainManagerName(), typeof(prefabsManager));
        return Scenes.Find<prefabsManager>()?.getPrefabGameObject(objectToSpawnName);
    }

    /// <summary>Slows the game down for so many seconds; for 0 until somebody sets it to 1 again.</summary>
    public static void activateTimeBulletXSeconds(float timeBulletDuration, float timeScale)
    {
        if (Scenes.Find<timeBullet>() is not { } bullet) return;

        if (timeBulletDuration > 0) bullet.activateTimeBulletXSeconds(timeBulletDuration, timeScale);
        else bullet.setBulletTimeState(timeScale != 1, timeScale);
    }

    /// <summary>All in the current scene, inactive ones too.</summary>
    public static List<T> FindObjectsOfTypeAll<T>() where T : class =>
        [.. Scenes.Current.RootObjects.SelectMany(root => root.GetAllBelow<T>(inactiveToo: true))];

    /// <summary>One entry for each object at the top of the scene, up to the first that has one; what was found comes last.</summary>
    public static List<T> FindObjectOfTypeAll<T>() where T : class
    {
        List<T> found = [];
        foreach (var root in Scenes.Current.RootObjects)
        {
            found.Add(root.GetBelow<T>(inactiveToo: true));
            if (found[^1] is not null) break;
        }
        return found;
    }
}
