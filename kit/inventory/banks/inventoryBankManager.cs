namespace Qorvel;

/// <summary>What the scene's banks hold together.</summary>
public class inventoryBankManager : Behaviour
{
    public List<inventoryListElement> inventoryListManagerList = [];
    public bool saveCurrentBankInventoryToSaveFile, loadCurrentBankInventoryFromSaveFile = true;
    /// <summary>In entries.</summary>
    public bool useMaxInventoryBankSlotsAmount;
    public int maxInventoryBankSlotsAmount;

    [RunTime] public List<inventoryInfo> bankInventoryList = [];

    protected override void OnStart()
    {
        foreach (var element in inventoryListManagerList)
            if (Stock.Make(element) is { } thing) bankInventoryList.Add(thing);
    }

    public List<inventoryInfo> getBankInventoryList() => bankInventoryList;
    public void setNewInventoryListManagerList(List<inventoryListElement> newList) => inventoryListManagerList = newList;

    public void addInventoryObjectByName(string objectName, int amountToMove) => Stock.Add(bankInventoryList, objectName, amountToMove);
    public int getInventoryObjectAmountByName(string inventoryObjectName) => Stock.Count(bankInventoryList, inventoryObjectName);
    public void removeObjectAmountFromInventory(string objectName, int amountToMove) => Stock.Remove(bankInventoryList, objectName, amountToMove);
}
