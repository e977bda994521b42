namespace Qorvel;

/// <summary>The master list of all objects that can be owned, ordered by category.</summary>
/// <remarks>Its records say what an object is; whoever has one works with a copy.</remarks>
public partial class inventoryListManager : basicSingleManager<inventoryListManager>, INamedManager
{
    /// <summary>Saved games find an object by its place here.</summary>
    public List<inventoryCategoryInfo> inventoryCategoryInfoList = [];
    public SceneObject emptyInventoryPrefab;
    public inventoryBankManager mainInventoryBankManager;
    public fullCraftingBlueprintInfoTemplateData mainFullCraftingBlueprintInfoTemplateData;

    /// <summary>The records of all categories, one after the other.</summary>
    [RunTime] public List<inventoryInfo> inventoryList = [];

    public static string getMainManagerName() => "Main Inventory Manager";

    protected override void OnStart()
    {
        foreach (var record in All)
        {
            record.InitializeAudioElements();
            if (On(record.inventoryObjectPrefab) is { inventoryObjectInfo: null } thing) thing.inventoryObjectInfo = new(record);
        }
    }

    public void addNewInventoryObject(int categoryIndex, inventoryInfo newInventoryInfo)
    {
        if (inventoryCategoryInfoList.ElementAtOrDefault(categoryIndex) is not { } category) return;

        category.inventoryList.Add(newInventoryInfo);
        updateSingleInventoryList();
    }

    /// <summary>Numbers the records anew.</summary>
    public void updateSingleInventoryList()
    {
        inventoryList.Clear();
        for (int i = 0; i < inventoryCategoryInfoList.Count; i++)
        {
            var category = inventoryCategoryInfoList[i];
            for (int j = 0; j < category.inventoryList.Count; j++)
            {
                var record = category.inventoryList[j];
                record.categoryIndex = i;
                record.elementIndex = j;
                record.categoryName = category.Name;
                inventoryList.Add(record);
            }
        }
    }

    /// <summary>Has the things in the world say what the list says by now.</summary>
    public void updateInventoryList()
    {
        updateSingleInventoryList();
        foreach (var record in inventoryList)
        {
            if (record.inventoryObjectPrefab == null)
                Log.Warning($"WARNING: the inventory object called {record.Name} hasn't an inventory prefab created, make sure it is created");
            else if (On(record.inventoryObjectPrefab) is not { } thing)
                Log.Warning($"WARNING: the inventory object called {record.Name} hasn't an inventory object component attached, make sure it has it assigned");
            else
            {
                thing.inventoryObjectInfo = new(record);
                if (record.inventoryObjectPrefab.GetBelow<deviceStringAction>(inactiveToo: true) is { } prompt) prompt.deviceName = record.Name;
            }
        }
    }

    List<inventoryInfo> All
    {
        get
        {
            // others may ask before this component has begun
            if (inventoryList.Count == 0) updateSingleInventoryList();
            return inventoryList;
        }
    }

    static inventoryObject On(SceneObject thing) => thing == null ? null : thing.GetBelow<inventoryObject>(inactiveToo: true);

    /// <summary>Objects of one kind: weapons, food, clothes.</summary>
    public class inventoryCategoryInfo
    {
        public string Name = "New Category";
        public Texture cateogryTexture;
        public SceneObject emptyInventoryPrefab;
        public List<inventoryInfo> inventoryList = [];
    }
}
