namespace Qorvel;

/// <summary>Keeps what the banks hold together.</summary>
public class saveInventoryBankInfo : saveStockInfo
{
    public inventoryBankManager mainInventoryBankManager;

    protected override CategoryWords Words { get; } = new("Saving inventory bank", "Loading inventory bank", "Number of objects: ",
        "Inventory Bank Loaded in Save Number ", Heading: "INVENTORY BANK");

    protected override bool MaySave => mainInventoryBankManager is { saveCurrentBankInventoryToSaveFile: true };
    protected override bool MayLoad => mainInventoryBankManager != null;
    protected override bool TakesSaved => mainInventoryBankManager.loadCurrentBankInventoryFromSaveFile;

    protected override List<inventoryInfo> Held => mainInventoryBankManager.bankInventoryList;
    protected override List<inventoryListElement> Beginning
    {
        get => mainInventoryBankManager.inventoryListManagerList;
        set => mainInventoryBankManager.setNewInventoryListManagerList(value);
    }

    public override void getMainManager()
    {
        if (mainInventoryBankManager == null) mainInventoryBankManager = Qorvel_Utils.Manager<inventoryListManager>()?.mainInventoryBankManager;
    }
}
