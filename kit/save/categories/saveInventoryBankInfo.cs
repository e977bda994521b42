namespace Qorvel;

/// <summary>Keeps what the banks hold together, which is the same for all players.</summary>
public class saveInventoryBankInfo : saveCategory<persistanceInventoryListBySaveSlotInfo, persistanceInventoryListByPlayerInfo, inventoryListElement>
{
    public inventoryBankManager mainInventoryBankManager;

    protected override CategoryWords Words { get; } = new("Saving inventory bank", "Loading inventory bank", "Number of objects: ",
        "Inventory Bank Loaded in Save Number ", Heading: "INVENTORY BANK");

    protected override bool MaySave => mainInventoryBankManager is { saveCurrentBankInventoryToSaveFile: true };
    protected override bool MayLoad => mainInventoryBankManager != null;
    protected override bool TakesSaved => mainInventoryBankManager.loadCurrentBankInventoryFromSaveFile;

    public override void getMainManager()
    {
        if (mainInventoryBankManager == null) mainInventoryBankManager = Qorvel_Utils.Manager<inventoryListManager>()?.mainInventoryBankManager;
    }

    public override persistanceInventoryListByPlayerInfo getPersistanceList(int playerID, bool showDebugInfo) =>
        new()
        {
            playerID = playerID, inventoryObjectList = mainInventoryBankManager.bankInventoryList.ConvertAll(thing => new persistanceInventoryObjectInfo(thing))
        };

    protected override persistanceInventoryListByPlayerInfo FindPlayer(persistanceInventoryListBySaveSlotInfo slot, int playerID, bool loading) =>
        slot.playerInventoryList.FirstOrDefault();
    protected override persistanceInventoryListByPlayerInfo Replace(persistanceInventoryListByPlayerInfo older,
        persistanceInventoryListByPlayerInfo newer) => older.Refill(newer);

    /// <summary>What was emptied stays empty.</summary>
    public override void loadInfoOnMainComponent()
    {
        if (isSaved) mainInventoryBankManager.setNewInventoryListManagerList(persistanceInfoList);
    }

    /// <summary>What the bank begins with, as a designer has set it.</summary>
    public override void saveGameFromEditor(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        getMainManager();
        if (!MayLoad) return;

        persistanceInventoryListByPlayerInfo record = new()
        {
            playerID = playerID,
            inventoryObjectList = mainInventoryBankManager.inventoryListManagerList.ConvertAll(element => new persistanceInventoryObjectInfo(element))
        };
        Write(record, saveNumber, currentSaveDataPath, showDebugInfo, Replace);
    }
}
