namespace Qorvel;

/// <summary>A bench at which more can be made than elsewhere.</summary>
public class craftingWorkbenchSystem : Behaviour
{
    /// <summary>Work that takes time comes back to the bench with this number.</summary>
    public int workbenchID;
    public bool setObjectCategoriesToCraftAvailableOnCurrentBench;
    public List<string> objectCategoriesToCraftAvailableOnCurrentBench = [];

    // where the menu allows these at benches only, the bench may still forbid them
    public bool repairObjectsOnlyOnWorkbenchEnabled = true, disassembleObjectsOnlyOnWorkbenchEnabled = true, upgradeObjectsOnlyOnWorkbencheEnabled = true;

    public bool showCurrentObjectMesh;
    public Transform currentObjectMeshPlaceTransform;

    /// <summary>What is made lies in the bench's drawer, not in the bag.</summary>
    public bool storeCraftedObjectsOnInventoryBank;
    public inventoryBankSystem mainInventoryBankSystem;

    /// <summary>Has him let go of the bench.</summary>
    public EventList eventToStopUsingWorkbenchOnDamageReceived = new();

    internal bool Stores => storeCraftedObjectsOnInventoryBank && mainInventoryBankSystem is { IsDestroyed: false } bank
        && bank.getBankInventoryListFromFullBank() is not null;

    public void activateWorkbench(SceneObject currentPlayer) =>
        Serve(currentPlayer, this, setObjectCategoriesToCraftAvailableOnCurrentBench ? objectCategoriesToCraftAvailableOnCurrentBench : null);

    public void deactivateWorkBench(SceneObject currentPlayer) => Serve(currentPlayer, null, null);

    public void addInventoryObjectByName(string objectName, int amountToMove) => mainInventoryBankSystem?.addInventoryObjectByName(objectName, amountToMove);
    public void checkEventToStopUsingWorkbenchOnDamageReceived() => eventToStopUsingWorkbenchOnDamageReceived.Call();
    public int getWorkbenchID() => workbenchID;

    static void Serve(SceneObject player, craftingWorkbenchSystem bench, List<string> categories)
    {
        if (player == null || player.Get<playerComponentsManager>()?.mainCraftingSystem is not { } crafting || crafting == null) return;

        crafting.setCurrentcurrentCraftingWorkbenchSystem(bench);
        crafting.setOpenFromWorkbenchState(bench is not null, categories);
    }
}
