namespace Qorvel;

/// <summary>The menu in which objects are made, repaired, taken apart and chosen to be placed.</summary>
/// <remarks>It shows either what can be made or what is in the bag. The object that was chosen last has a panel of its own.</remarks>
public partial class craftingUISystem : ingameMenuPanel
{
    /// <summary>Away from a workbench it doesn't open.</summary>
    public bool craftingMenuOnlyUsableOnWorkbenchesEnabled;
    public bool showDebugPrint;

    public EventList eventOnShowInventoryList = new(), eventOnShowBlueprintList = new();

    public craftingSystem mainCraftingSystem;

    [RunTime] public bool menuOpened, menuOpenedFromWorkbench;
    [RunTime] public List<string> objectCategoriesToCraftAvailableOnCurrentBench;
    [RunTime] public craftingWorkbenchSystem currentCraftingWorkbenchSystem;

    bool AtWorkbench => menuOpenedFromWorkbench && currentCraftingWorkbenchSystem != null;

    protected override void OnStart() => initializeMenuPanel();

    protected override void OnDestroy() => checkIfShowCurrentObjectMesh(false);

    /// <remarks>So many rows would halt the game when he first opens it.</remarks>
    public override void initializeMenuPanel()
    {
        checkMenuComponents();
        checkSpawnUIElements();
    }

    /// <summary>Whose menu this is, found once.</summary>
    public void checkMenuComponents()
    {
        if (mainCraftingSystem == null) mainCraftingSystem = pauseManager?.getPlayerControllerGameObject()?.Get<playerComponentsManager>()?.mainCraftingSystem;
    }

    public override void openOrCloseMenuPanel(bool state)
    {
        // at a workbench he is using something already
        if (state && pauseManager is { } menus
            && !(menuOpenedFromWorkbench ? menus.checkIfMenuCanBeUsedByName(menuPanelName) : menus.MakeWayFor(menuPanelName))) return;
        if (state && craftingMenuOnlyUsableOnWorkbenchesEnabled && !menuOpenedFromWorkbench) return;

        base.openOrCloseMenuPanel(state);
        menuOpened = state;
        checkMenuComponents();
        if (state) mainCraftingSystem?.mainInventorymanager?.updateDurabilityAmountStateOnAllInventoryObjects();
        objectFilterActive = false;
        searcherInputField?.Text = "";
        if (state) ShowAll();
        else
        {
            checkIfShowCurrentObjectMesh(false);
            closeUpgradePanel();
            (currentButtonObjectPressed, currentButtonInfo) = (null, null);
        }
        mainCraftingSystem?.openOrCloseCraftingMenu(state);
    }

    /// <summary>An opened menu begins with what can be made.</summary>
    void ShowAll()
    {
        checkSpawnUIElements();
        foreach (var tab in Tabs)
        {
            tab.panelButton?.Active = tab.panelButtonEnabled;
            Log.If(showDebugPrint, $"{tab.panelButtonEnabled}  {tab.Name}");
        }
        showBlueprintList();
    }

    public void setOpenFromWorkbenchState(bool state, List<string> newObjectCategoriesToCraftAvailable)
    {
        if (state == menuOpenedFromWorkbench) return;

        menuOpenedFromWorkbench = state;
        objectCategoriesToCraftAvailableOnCurrentBench = state ? newObjectCategoriesToCraftAvailable : null;
    }

    public void setCurrentcurrentCraftingWorkbenchSystem(craftingWorkbenchSystem newCraftingWorkbenchSystem) =>
        currentCraftingWorkbenchSystem = newCraftingWorkbenchSystem;

    public void checkEventToStopUsingWorkbenchOnDamageReceived()
    {
        if (AtWorkbench) currentCraftingWorkbenchSystem.checkEventToStopUsingWorkbenchOnDamageReceived();
    }
}
