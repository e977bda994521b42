namespace Qorvel;

/// <summary>The scene's list of all objects, asked on the character's behalf.</summary>
public partial class inventoryManager
{
    public inventoryListManager mainInventoryListManager;
    /// <summary>Made when the scene has no list.</summary>
    public SceneObject mainInventoryManagerPrefab;

    /// <summary>Finds the scene's list, or makes one.</summary>
    public void checkMainInventoryManager()
    {
        if (Master is not null) return;

        if (mainInventoryManagerPrefab != null) mainInventoryListManager = mainInventoryManagerPrefab.Clone().GetBelow<inventoryListManager>();
        if (mainInventoryListManager == null) Log.Warning("WARNING: No Main Inventory Manager Prefab found, make sure to drop it on the scene");
    }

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

    inventoryListManager Master
    {
        get
        {
            if (mainInventoryListManager == null) mainInventoryListManager = Qorvel_Utils.Manager<inventoryListManager>();
            return mainInventoryListManager == null ? null : mainInventoryListManager;
        }
    }

    /// <summary>What a thing is to the master list. A copy may carry a copy of the model, so the name counts as well.</summary>
    inventoryInfo KindOf(inventoryInfo thing) =>
        Master?.getInventoryInfoFromInventoryGameObject(thing.inventoryGameObject) ?? getInventoryInfoByName(thing.Name);
}
