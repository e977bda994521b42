/*
 * Looks up templates in a list of categories and puts clones of them into the scene. All flattens
 * the categories and Find picks from it by name, while the placing methods search by name, object
 * or index and end in Place. Place alone clones, and records the result in lastPrefabCreated.
 */
namespace Qorvel;

/// <summary>The templates that can be asked for by name, in categories.</summary>
public class prefabsManager : Behaviour
{
    public List<prefabTypeInfo> prefabTypeInfoList = [];

    [RunTime] public SceneObject lastPrefabCreated;

    public static string getMainManagerName() => "Prefabs Manager";

    /// <summary>Upper and lower case are the same in names.</summary>
    public SceneObject getPrefabGameObject(string prefabName) => Find(prefabName)?.prefabGameObject;

    /// <summary>
    /// An unknown name gives 0, the same as a template without an offset, so the result doesn't
    /// tell whether the name exists.
    /// </summary>
    public float getPrefabSpawnOffset(string prefabName) => Find(prefabName)?.positionToSpawnOffset ?? 0;

    public void spawnPrefabByName(string prefabName)
    {
        if (Find(prefabName) is { } prefab) Place(prefab);
        else Log.Warning($"WARNING: No prefab found with the name {prefabName?.ToLowerInvariant()}. Make sure to configure one with that name to use it");
    }

    public void placePrefabInSceneByGameObject(SceneObject objectToSearch)
    {
        // Only listed templates are placed; an unlisted object is passed over without a warning.
        if (All.FirstOrDefault(p => p.prefabGameObject == objectToSearch) is { } prefab) Place(prefab);
    }

    public void placePrefabInScene(int typeIndex, int prefabIndex)
    {
        // Negative or too large indices yield null instead of throwing, and so end in the warning.
        if (prefabTypeInfoList.ElementAtOrDefault(typeIndex)?.prefabInfoList.ElementAtOrDefault(prefabIndex) is { } prefab) Place(prefab);
        else Log.Warning("WARNING: prefab gameObject is empty or not assigned properly, make sure it is assigned correctly");
    }

    IEnumerable<prefabInfo> All => prefabTypeInfoList.SelectMany(t => t.prefabInfoList);

    /// <summary>
    /// The first match in category order wins, so a second entry of the same name in a later
    /// category can't be reached by name.
    /// </summary>
    prefabInfo Find(string name) => All.FirstOrDefault(p => string.Equals(p.Name, name, StringComparison.OrdinalIgnoreCase));

    void Place(prefabInfo prefab)
    {
        if (prefab.prefabGameObject == null)
        {
            Log.Warning("WARNING: prefab gameObject is empty, make sure it is assigned correctly");
            return;
        }

        // An offset of 1.5 puts the clone at (0, 1.5, 0). A caller that wants it elsewhere can
        // move it through lastPrefabCreated, which keeps the previous clone when placing fails.
        lastPrefabCreated = prefab.prefabGameObject.Clone(Vector3.UnitY * prefab.positionToSpawnOffset, Quaternion.Identity);
        Log.Info($"{prefab.Name} prefab added to the scene");
    }

    public class prefabTypeInfo
    {
        public string Name;
        public List<prefabInfo> prefabInfoList = [];
    }

    public class prefabInfo
    {
        public string Name;
        public SceneObject prefabGameObject;
        /// <summary>Metres above the place at which it is put.</summary>
        public float positionToSpawnOffset;
    }
}
