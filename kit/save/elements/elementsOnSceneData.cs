namespace Qorvel;

/// <summary>The templates of what can come into a scene while playing and is made again when the game is loaded.</summary>
public class elementsOnSceneData : DataAsset
{
    public List<elementsOnSceneInfo> elementsOnSceneInfoList = [];

    IEnumerable<elementOnSceneInfo> All => elementsOnSceneInfoList.SelectMany(category => category.elementOnSceneInfoList);

    public SceneObject getElementScenePrefabById(int prefabID) => prefabID < 0 ? null : All.FirstOrDefault(e => e.elementPrefabID == prefabID)?.elementPrefab;

    /// <summary>Also for a name that only has the template's in it, as copies have; -1 for none.</summary>
    public int getElementScenePrefabIDByName(string prefabName) =>
        All.Where(e => e.elementPrefab != null && prefabName.Contains(e.elementPrefab.Name)).MaxBy(e => e.elementPrefab.Name.Length)?.elementPrefabID ?? -1;

    public class elementsOnSceneInfo
    {
        public string elementOnSceneCategoryName;
        public List<elementOnSceneInfo> elementOnSceneInfoList = [];
    }

    public class elementOnSceneInfo
    {
        public int elementPrefabID;
        public SceneObject elementPrefab;
    }
}
