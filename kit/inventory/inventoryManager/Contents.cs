namespace Qorvel;

/// <summary>Questions about what is in the slots, always by the exact name. The first slot counts.</summary>
public partial class inventoryManager
{
    public bool existInPlayerInventoryFromName(string objectName) => getPlayerInventoryInfoByName(objectName) is not null;
    public bool inventoryContainsObject(SceneObject objectToCheck) => inventoryList.Exists(slot => slot.amount > 0 && slot.inventoryGameObject == objectToCheck);
    public inventoryInfo getPlayerInventoryInfoByName(string objectName) => inventoryList.Find(slot => slot.Name == objectName);
    public inventoryInfo getInventoryInfoByIndex(int objectIndex) => inventoryList.ElementAtOrDefault(objectIndex);
    public int getInventoryObjectIndexByName(string inventoryObjectName) => inventoryList.FindIndex(slot => slot.Name == inventoryObjectName);
    public int getInventoryObjectIndexByInventoryInfo(inventoryInfo currentObject) => inventoryList.IndexOf(currentObject);

    /// <returns>Of all slots together; -1 when there is none.</returns>
    public int getInventoryObjectAmountByName(string inventoryObjectName)
    {
        int sum = 0;
        foreach (var slot in inventoryList)
            if (slot.Name == inventoryObjectName) sum += slot.amount;
        return sum > 0 ? sum : -1;
    }

    /// <summary>Any slot that holds something; null when none does.</summary>
    public inventoryInfo getRandomInventoryInfo()
    {
        var held = inventoryList.FindAll(slot => slot.amount > 0);
        return held.Count == 0 ? null : held[Chance.Range(0, held.Count)];
    }
}
