/*
 * Answers questions about objects by name, with one manager reached through basicSingleManager.
 * The lookups in this body return null, false or -1, the answers that stand for an unknown name,
 * so callers have to check before using a result.
 */
namespace Qorvel;

/// <summary>The master list of all objects that can be owned.</summary>
public class inventoryListManager : basicSingleManager<inventoryListManager>, INamedManager
{
    public static string getMainManagerName() => "Main Inventory Manager";
    public SceneObject getInventoryPrefabByName(string objectName) => null;
    public SceneObject getInventoryMeshByName(string objectName) => null;
    public inventoryInfo getInventoryInfoFromName(string objectName) => null;
    public bool existInventoryInfoFromName(string objectName) => false;
    /// <returns>-1 for an object that doesn't wear out.</returns>
    public float getMaxDurabilityValueOnObjectByName(string objectName) => -1;

    /// <summary>
    /// An index of -1 must not be used to reach into a list; test it first.
    /// </summary>
    public int getInventoryCategoryIndexByName(string categoryName) => -1;
    public inventoryInfo getInventoryInfoFromCategoryListByName(string objectName) => null;
    public int getInventoryInfoIndexByName(string objectName) => -1;
    public void addNewInventoryObject(int categoryIndex, inventoryInfo newInventoryInfo) { }
    public void updateInventoryList() { }
}
