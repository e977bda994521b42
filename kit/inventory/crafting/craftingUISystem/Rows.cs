/*
 * Fills and filters the blueprint list and the inventory list. showingInventoryList decides
 * through ShownList which one every step works on, so it is set before anything is listed. Listing
 * writes contents into pooled rows, and Show then decides for each row whether it is seen, by
 * category or by search text. Choosing a tab goes through openPanelInfo, which sets the category,
 * filters, and presses the first visible row. Fill makes the rows, hidden at first, and adds just
 * as many as are lacking.
 */
namespace Qorvel;

/// <summary>The two lists, their tabs, and the search through them. Rows are made once and used again.</summary>
public partial class craftingUISystem
{
    public bool spawnObjectButtonsEnabled = true;
    /// <summary>
    /// Starting sizes. Inventory rows grow later if there are more slots, but blueprint rows don't,
    /// so that number must cover all blueprints.
    /// </summary>
    public int amountOfObjectButtonsToSpawn = 50, amountOfIngredientsButtonsToSpawn = 50, amountOfInventoryButtonsToSpawn = 100,
        amountOnRepareIngredientsButtonsToSpawn = 30, amountOfObjectStatsButtonToSpawn, amountOfObjectToCraftInTimeButtonToSpawn = 20;

    public SceneObject craftingButtonInfoPrefab, inventoryPanelListElementPrefab, hoverBlueprintPanelListElementPrefab, repairPanelListElementPrefab,
        objectStatPanelListElementPrefab, craftObjectsInTimePanelListElementPrefab;
    public Transform craftingButtonInfoPanelList, inventoryPanelList, hoverBlueprintPanelList, repairPanelList, objectStatsPanelList,
        craftObjectsInTimePanelList;

    public List<panelCategoryInfo> panelCategoryInfoList = [];
    public TextField searcherInputField;
    public Label currentObjectCategoryNameText;

    [RunTime] public bool showingInventoryList, objectFilterActive, UIElementSpawned;
    [RunTime] public bool showAllCategoriesActive = true;
    [RunTime] public List<craftingObjectButtonInfo> craftingObjectButtonInfoList = [], currentInventoryInfoList = [], currentObjectIngredientsInfoList = [],
        currentRepairIngredientsInfoList = [], currentCraftObjectInTimeInfoList = [];
    [RunTime] public List<objectStatButtonInfo> objectStatButtonInfoList = [];

    /// <summary>
    /// All groups in one sequence; their order decides which tab opens first.
    /// </summary>
    IEnumerable<panelInfo> Tabs => panelCategoryInfoList.SelectMany(group => group.panelInfoList);
    List<craftingObjectButtonInfo> ShownList => showingInventoryList ? currentInventoryInfoList : craftingObjectButtonInfoList;

    public void showInventoryList()
    {
        // Set before the event and the listing, since both the listing and the tab that opens read
        // it.
        showingInventoryList = true;
        eventOnShowInventoryList.Call();
        updateCategoryObjectPanelInfo();
        selectFirstCategoryPanel();
    }

    /// <summary>
    /// All categories are switched on first, and stay on if no tab is enabled. Otherwise the first
    /// enabled tab puts its own choice in their place.
    /// </summary>
    public void showBlueprintList()
    {
        (showingInventoryList, showAllCategoriesActive) = (false, true);
        eventOnShowBlueprintList.Call();
        updateCategoryObjectPanelInfo();
        selectFirstCategoryPanel();
    }

    /// <summary>Writes the shown list anew.</summary>
    public void updateCategoryObjectPanelInfo()
    {
        if (mainCraftingSystem == null) return;

        if (showingInventoryList) ListInventory();
        else ListBlueprints();
    }

    public void updateCategoryObjectPanelInfoActive()
    {
        foreach (var row in ShownList) Show(row, showAllCategoriesActive || row.objectCategoryName == currentObjectCategorySelectedName);
    }

    public void selectFirstCategoryPanel()
    {
        // Without an enabled tab nothing is opened, and the rows stay as the last listing left
        // them.
        if (Tabs.FirstOrDefault(tab => tab.panelButtonEnabled) is { } first) openPanelInfo(first.panelButton);
    }

    /// <summary>Shows one category, or all, and what comes first there.</summary>
    public void openPanelInfo(SceneObject buttonObject)
    {
        // The button is the key to the tab. If two tabs share one, the later tab wins.
        if (buttonObject == null || Tabs.LastOrDefault(tab => tab.panelButton == buttonObject) is not { } tab) return;

        // Category and showAllCategories must be set before the rows are filtered, because the
        // filter reads both.
        currentObjectCategorySelectedName = tab.Name;
        currentObjectCategoryNameText?.Text = tab.Name;
        showAllCategoriesActive = tab.showAllCategories;
        updateCategoryObjectPanelInfoActive();
        resetAmountToCreate();
        if (ShownList.Find(row => row.SceneObject.Active) is { } first) checkButton(first.SceneObject);
        else removeObjectPanelInfoContent();
        // Called last, so that listeners find the rows and the selection already in place.
        if (tab.useEventsOnSelectPanel) tab.eventOnSelectPanel.Call();
    }

    /// <summary>Shows what the player typed a part of, in the words that he reads.</summary>
    public void checkShowAllObjectsByFilter()
    {
        // An emptied search field ends the search; removeObjectsFilter does nothing if none was
        // running.
        if (string.IsNullOrEmpty(searcherInputField?.Text))
        {
            removeObjectsFilter();
            return;
        }
        string wanted = searcherInputField.Text;
        Log.If(showDebugPrint, wanted);
        // A hit in either the object's name or its displayed text will do. The category plays no
        // part, so a search reaches across all tabs.
        foreach (var row in ShownList) Show(row, Has(row.objectName) || Has(row.objectNameText?.Shown));
        (showAllCategoriesActive, objectFilterActive) = (false, true);

        // Null contains nothing: the comparison with true turns a missing name into false.
        bool Has(string name) => name?.Contains(wanted, StringComparison.CurrentCultureIgnoreCase) == true;
    }

    public void removeObjectsFilter()
    {
        // Keeps an empty search field from throwing away the category when no search was on.
        if (!objectFilterActive) return;

        searcherInputField?.Text = "";
        (objectFilterActive, showAllCategoriesActive) = (false, true);
        updateCategoryObjectPanelInfoActive();
    }

    void checkSpawnUIElements()
    {
        // Both the start and each opening of the menu come here, and the flag keeps it to one run.
        // While spawning is disabled the flag stays unset, so enabling it later still works.
        if (UIElementSpawned || !spawnObjectButtonsEnabled) return;

        UIElementSpawned = true;
        Fill(craftingObjectButtonInfoList, craftingButtonInfoPrefab, craftingButtonInfoPanelList, amountOfObjectButtonsToSpawn);
        Fill(currentObjectIngredientsInfoList, hoverBlueprintPanelListElementPrefab, hoverBlueprintPanelList, amountOfIngredientsButtonsToSpawn);
        Fill(currentInventoryInfoList, inventoryPanelListElementPrefab, inventoryPanelList, amountOfInventoryButtonsToSpawn);
        Fill(currentRepairIngredientsInfoList, repairPanelListElementPrefab, repairPanelList, amountOnRepareIngredientsButtonsToSpawn);
        Fill(objectStatButtonInfoList, objectStatPanelListElementPrefab, objectStatsPanelList, amountOfObjectStatsButtonToSpawn);
        Fill(currentCraftObjectInTimeInfoList, craftObjectsInTimePanelListElementPrefab, craftObjectsInTimePanelList, amountOfObjectToCraftInTimeButtonToSpawn);
    }

    /// <summary>
    /// Tops a list up to count: with 50 rows and count 60 it makes 10, with count 40 none. Without
    /// a template it makes nothing.
    /// </summary>
    static void Fill<T>(List<T> rows, SceneObject template, Transform parent, int count) where T : Behaviour
    {
        while (template != null && rows.Count < count)
        {
            var row = template.Clone(parent);
            row.Active = false;
            // A template without the wanted component would never lengthen the list, so the loop
            // has to be left here or it would not end.
            if (row.Get<T>() is not { } found) return;

            rows.Add(found);
        }
    }

    void ListInventory()
    {
        var slots = mainCraftingSystem.getInventoryList();
        // A bag with more slots than rows gets the missing rows now.
        Fill(currentInventoryInfoList, inventoryPanelListElementPrefab, inventoryPanelList, slots.Count);
        currentInventoryInfoList.ForEach(row => row.Clear());
        // Row and slot share their index, which is what lets a position in the list stand for a
        // slot. Zip stops at the shorter list, and rows beyond the slots stay cleared.
        foreach (var (row, slot) in currentInventoryInfoList.Zip(slots)) row.Show(slot.categoryName, slot.Name, slot.icon, slot.amount.ToString());
    }

    void ListBlueprints()
    {
        currentObjectIngredientsInfoList.ForEach(row => row.Clear());
        int next = 0;
        foreach (var category in craftingBlueprintInfoTemplateDataList)
            foreach (var blueprint in category.craftingBlueprintInfoTemplateList)
            {
                // Goes on instead of stopping, so there is one warning for each blueprint left
                // without a row.
                if (next >= craftingObjectButtonInfoList.Count)
                {
                    Log.Warning("WARNING: There are not enough buttons, increase the initial amount to spawn on start");
                    continue;
                }
                // The number counts materials alone: 10 free planks at 4 each show "2", and none
                // at all, or a blueprint that takes nothing, shows no number. The light also asks
                // for stats, so a row can have a number and still be unlit.
                craftingObjectButtonInfoList[next++].Show(category.Name, blueprint.Name, mainCraftingSystem.getInventoryObjectIconByName(blueprint.Name),
                    MostOf(blueprint) is > 0 and var most ? most.ToString() : "", lit: CanMake(category.Name, blueprint.Name, 1));
            }
        updateCategoryObjectPanelInfoActive();
    }

    void Show(craftingObjectButtonInfo row, bool wanted)
    {
        // Empty rows stay hidden whatever is wanted. What is in the bag is shown without asking
        // MayMake, which applies to blueprints.
        bool shown = wanted && row.objectAssigned && row.objectCategoryName != ""
            && (showingInventoryList || MayMake(row.objectCategoryName, row.objectName));
        // Written on a change only, so rows that stay as they are aren't switched again.
        if (row.SceneObject.Active != shown) row.SceneObject.Active = shown;
    }

    public class panelCategoryInfo
    {
        public string Name = "";
        public List<panelInfo> panelInfoList = [];
    }

    /// <summary>A tab, named after the category that it shows.</summary>
    public class panelInfo
    {
        /// <summary>
        /// Compared exactly with the category name in each row, so a different spelling shows an
        /// empty list unless showAllCategories is set.
        /// </summary>
        public string Name = "";
        public bool panelButtonEnabled = true;
        public bool showAllCategories;
        public SceneObject panelButton;
        public bool useEventsOnSelectPanel;
        public EventList eventOnSelectPanel = new();
    }
}
