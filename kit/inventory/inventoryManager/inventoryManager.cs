namespace Qorvel;

/// <summary>What a character carries: slots with copies of the master list's objects.</summary>
public partial class inventoryManager : inventoryManagerInfo
{
    public bool inventoryEnabled;
    /// <summary>Only holds things: nothing begins, nothing is shown.</summary>
    public bool usedByAI;
    /// <summary>Weapons are things like others, equipped from their slots.</summary>
    public bool storePickedWeaponsOnInventory;
    public bool showDebugPrint;

    public EventList eventOnInventoryInitialized = new();
    /// <summary>After every change made through the menu or by picking something up.</summary>
    public EventList eventOnClickInventoryChange = new();
    /// <summary>After every change of what is in the slots.</summary>
    public EventList eventOnInventoryListChange = new();
    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();

    // the character's other parts
    public playerController playerControllerManager;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public usingDevicesSystem usingDevicesManager;
    public playerWeaponsManager weaponsManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public inventoryWeightManager mainInventoryWeightManager;
    public inventoryCharacterCustomizationSystem mainInventoryCharacterCustomizationSystem;
    public inventoryQuickAccessSlotsSystem mainInventoryQuickAccessSlotsSystem;
    public inventoryBankUISystem mainInventoryBankUISystem;
    public vendorUISystem mainVendorUISystem;

    protected override void OnStart()
    {
        if (inventoryEnabled && !usedByAI) Begin();
        else AddMissingSlots();
    }

    protected override void OnDisable()
    {
        openOrCloseInventory(false);
        HideMessages();
    }

    protected override void OnFrame()
    {
        if (!inventoryEnabled || usedByAI) return;

        // it may have been switched on later
        if (!hasBegun) Begin();
        if (inventoryOpened)
        {
            Look();
            RepeatHeldButtons();
            FollowSlot();
            Quick?.updateInventoryOpenedState();
        }
        Quick?.updateQuickAccessInputKeysState(inventoryOpened);
    }

    public void setInventoryEnabledState(bool state)
    {
        inventoryEnabled = state;
        if (!state) openOrCloseInventory(false);
    }

    public void setUsedByAIState(bool state) => usedByAI = state;

    public void checkEventOnInventoryInitialized() => eventOnInventoryInitialized.Call();
    public void checkEventOnClickInventoryChange() => eventOnClickInventoryChange.Call();
    public void checkEventOnInventoryListChange() => eventOnInventoryListChange.Call();

    /// <summary>Whose things these are.</summary>
    SceneObject Character => playerControllerManager == null ? SceneObject : playerControllerManager.SceneObject;
}
