namespace Qorvel;

/// <summary>The scene's list of all objects, asked on the character's behalf.</summary>
public partial class inventoryManager
{
    public inventoryListManager mainInventoryListManager;
    /// <summary>Made when the scene has no list.</summary>
    public SceneObject mainInventoryManagerPrefab;

    public bool existInventoryInfoFromName(string objectName) => Master?.existInventoryInfoFromName(objectName) ?? false;
    /// <summary>The master list's own record, not a slot.</summary>
    public inventoryInfo getInventoryInfoByName(string objectName) => Master?.getInventoryInfoFromName(objectName);
    public SceneObject getInventoryPrefab(SceneObject inventoryGameObject) => Master?.getInventoryPrefab(inventoryGameObject);
    public SceneObject getInventoryPrefabByName(string objectName) => Master?.getInventoryPrefabByName(objectName);
    public SceneObject getInventoryMeshByName(string objectName) => Master?.getInventoryMeshByName(objectName);
    public Texture getInventoryObjectIconByName(string objectName) => Master?.getInventoryObjectIconByName(objectName);
    public int getInventoryObjectAmountPerUnitByName(string objectName) => Master?.getInventoryObjectAmountPerUnitByName(objectName) ?? 0;
    public inventoryObject getInventoryObjectComponentByInventoryGameObject(SceneObject inventoryGameObjectToSearch) =>
        Master?.getInventoryObjectComponentByInventoryGameObject(inventoryGameObjectToSearch);

    inventoryListManager Master => mainInventoryListManager == null ? null : mainInventoryListManager;
}
