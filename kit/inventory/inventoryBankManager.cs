/*
 * Keeps the shared list that inventoryBankSystem reads for banks which don't use their own
 * inventory.
 */
namespace Qorvel;

/// <summary>What the scene's banks hold together.</summary>
public class inventoryBankManager : Behaviour
{
    public List<inventoryListElement> inventoryListManagerList = [];
    public bool saveCurrentBankInventoryToSaveFile, loadCurrentBankInventoryFromSaveFile;
    public bool useMaxInventoryBankSlotsAmount;
    public int maxInventoryBankSlotsAmount;

    [RunTime] public List<inventoryInfo> bankInventoryList = [];

    /// <summary>
    /// Hands out the list itself, so a caller's additions and removals change the shared bank.
    /// </summary>
    public List<inventoryInfo> getBankInventoryList() => bankInventoryList;
    public void setNewInventoryListManagerList(List<inventoryListElement> newList) => inventoryListManagerList = newList;
}
