namespace Qorvel;

/// <summary>A chest or a locker in which a player stores things: its own, or those of all banks.</summary>
public class inventoryBankSystem : Behaviour
{
    public bool useInventoryFromThisBank;
    public bool useAsVendorSystem;
    public List<inventoryListElement> inventoryListManagerList = [];
    /// <summary>Where a shop puts what is bought.</summary>
    public Transform positionToSpawnObjects;

    [RunTime] public List<inventoryInfo> bankInventoryList = [];
    [RunTime] public bool usingInventoryBank;

    public void setCurrentPlayer(SceneObject newPlayer) { }
    public void activateInventoryBank() { }
    public void setUsingInventoryBankState(bool state) => usingInventoryBank = state;
    public List<inventoryInfo> getBankInventoryList() => bankInventoryList;
    /// <returns>Null when all banks' things are asked for and there are none.</returns>
    public List<inventoryInfo> getBankInventoryListFromFullBank() =>
        useInventoryFromThisBank ? bankInventoryList : Qorvel_Utils.Manager<inventoryListManager>()?.mainInventoryBankManager is { } shared && shared != null ? shared.bankInventoryList : null;
}
