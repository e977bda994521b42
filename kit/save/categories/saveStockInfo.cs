namespace Qorvel;

/// <summary>Keeps things that are the same for all players. What was emptied stays empty.</summary>
public abstract class saveStockInfo : saveCategory<persistanceInventoryListBySaveSlotInfo, persistanceInventoryListByPlayerInfo, inventoryListElement>
{
    protected abstract List<inventoryInfo> Held { get; }
    /// <summary>What it is filled with as the scene begins.</summary>
    protected abstract List<inventoryListElement> Beginning { get; set; }

    /// <summary>Taken before a saved game puts its own list there.</summary>
    Assortment First => first ??= new(Beginning);
    Assortment first;
    List<string> began;

    public override persistanceInventoryListByPlayerInfo getPersistanceList(int playerID, bool showDebugInfo) => !MayLoad ? null : new()
    {
        playerID = playerID, inventoryObjectList = Held.ConvertAll(thing => new persistanceInventoryObjectInfo(thing)), beganWithList = First.Names
    };

    protected override void Take(persistanceInventoryListByPlayerInfo found)
    {
        base.Take(found);
        began = found.beganWithList;
    }

    protected override persistanceInventoryListByPlayerInfo FindPlayer(persistanceInventoryListBySaveSlotInfo slot, int playerID, bool loading) =>
        slot.playerInventoryList.FirstOrDefault();
    protected override persistanceInventoryListByPlayerInfo Replace(persistanceInventoryListByPlayerInfo older,
        persistanceInventoryListByPlayerInfo newer) => older.Refill(newer);

    public override void loadInfoOnMainComponent()
    {
        if (isSaved) Beginning = [.. persistanceInfoList, .. First.Since(began)];
    }

    /// <summary>What it begins with, as a designer has set it.</summary>
    public override void saveGameFromEditor(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        getMainManager();
        if (!MayLoad) return;

        persistanceInventoryListByPlayerInfo record = new()
        {
            playerID = playerID, inventoryObjectList = Beginning.ConvertAll(element => new persistanceInventoryObjectInfo(element))
        };
        Write(record, saveNumber, currentSaveDataPath, showDebugInfo, Replace);
    }
}
