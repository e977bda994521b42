/*
 * Keeps the current choice and fills the panel around it. A pressed button goes to checkButton,
 * which stores the row, its name and its index; updateObjectPanelInfo then finds the record and
 * the blueprint, lists the ingredients and lets OfferWork decide which buttons appear. The index
 * is a slot of the bag only while showingInventoryList is true, so work on a slot is offered only
 * then. The upgrade panel and the repair ingredients take turns, and Open and OfferWork must agree
 * about which of them shows.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>The object that was chosen: what it is, what it takes, and what can be done with it.</summary>
public partial class craftingUISystem
{
    // at benches that allow it, or everywhere
    public bool repairObjectsOnlyOnWorkbenchEnabled, disassembleObjectsOnlyOnWorkbenchEnabled, upgradeObjectsOnlyOnWorkbencheEnabled;
    /// <summary>Else whatever isn't as new can be repaired.</summary>
    public bool repairObjectsOnlyIfFullyBroken = true;
    public bool showObjectStatsOnSelectObject;

    public Label currentObjectNameText, currentObjectDescriptionText, currentAmountOfObjectsSelectedText;
    public Image currentObjectSelectedImage;
    public SceneObject disassembleButton, repairButton, repairIngredientsPanel, placeObjectButton;

    /// <summary>Tells whether there is enough of it.</summary>
    public Color colorOfEnough = Color.White, colorOfMissing = new(1, .4f, .3f);

    /// <summary>
    /// When false, the upgrade button isn't offered and Open does nothing.
    /// </summary>
    public bool useUpgradePanelEnabled = true;
    public SceneObject upgradeButton, upgradePanel;
    public EventList eventOnOpenUpgradeObjectPanel = new(), eventOnCloseUpgradeObjectPanel = new();

    /// <summary>
    /// The buttons keep it at 1 or more. Timed work multiplies its seconds by it.
    /// </summary>
    [RunTime] public int currentAmountToCreate = 1;
    /// <summary>
    /// Both together are the key by which Current finds the blueprint, so they must be changed as a
    /// pair.
    /// </summary>
    [RunTime] public string currentObjectSelectedName = "", currentObjectCategorySelectedName = "";
    /// <summary>In the shown list; in that of the bag this is the slot.</summary>
    [RunTime] public int currentObjectSelectedIndex;
    /// <summary>
    /// The first means "in need of repair": with repairObjectsOnlyIfFullyBroken off, it is true for
    /// anything whose durability isn't complete.
    /// </summary>
    [RunTime] public bool currentObjectIsBroken, currentObjectCanbeDisassembled, currentObjectCanBePlaced, upgradePanelActive;
    [RunTime] public SceneObject currentButtonObjectPressed, currentObjectMesh;
    [RunTime] public craftingObjectButtonInfo currentButtonInfo;

    public string getCurrentObjectSelectedName() => currentObjectSelectedName;

    /// <summary>
    /// Changes the names only; index, pressed button and panel stay as they were. Placing uses this
    /// while it goes round the bag.
    /// </summary>
    public void updateObjectSelectedName(string categoryName, string objectName) =>
        (currentObjectCategorySelectedName, currentObjectSelectedName) = (categoryName, objectName);

    public void checkButtonPressed(SceneObject buttonObject)
    {
        Log.If(showDebugPrint, buttonObject?.Name);
        checkButton(buttonObject);
    }

    /// <summary>
    /// Differs from checkButtonPressed only in leaving out the debug line. Either one refreshes the
    /// panel even for the button pressed last.
    /// </summary>
    public void checkButtonPressedWithoutCheckIfPreviouslyPressed(SceneObject buttonObject) => checkButton(buttonObject);

    public void updateObjectPanelInfo()
    {
        // Cleared before the first way out, so that no ingredients of the former object remain.
        currentObjectIngredientsInfoList.ForEach(row => row.Clear());
        if (mainCraftingSystem == null) return;

        // In the bag the slot decides, since a name can't tell two slots with the same object
        // apart. An index outside the list gives null.
        var record = showingInventoryList ? mainCraftingSystem.getInventoryList().ElementAtOrDefault(currentObjectSelectedIndex)
            : mainCraftingSystem.getInventoryInfoByName(currentObjectSelectedName);
        // With all categories shown, the chosen category needn't be the object's own. This must
        // come before Current is read, which searches by category.
        if (record is not null && showAllCategoriesActive) currentObjectCategorySelectedName = record.categoryName;

        var blueprint = Current;
        currentObjectCanBePlaced = blueprint?.useObjectToPlace ?? false;
        // Rows are asked for before they are filled, because List stops at the shorter of rows and
        // ingredients. Without a blueprint the count is 0.
        Fill(currentObjectIngredientsInfoList, hoverBlueprintPanelListElementPrefab, hoverBlueprintPanelList,
            blueprint?.craftingIngredientObjectInfoList.Count ?? 0);
        List(blueprint?.craftingIngredientObjectInfoList, currentObjectIngredientsInfoList);

        currentObjectNameText?.Text = currentObjectSelectedName;
        if (record is not null)
        {
            currentObjectDescriptionText?.Text = record.objectInfo + Needs(blueprint);
            currentObjectSelectedImage?.Texture = record.icon;
            // Hidden without an icon, so no empty picture shows.
            currentObjectSelectedImage?.Enabled = record.icon is not null;
            if (showObjectStatsOnSelectObject && ChecksStats(blueprint)) showObjectStatsInfo();
            checkIfShowCurrentObjectMesh(true);
        }
        // Only a filled slot of the bag can be repaired, taken apart, placed or upgraded; in the
        // list of blueprints the index means something else.
        OfferWork(inBag: showingInventoryList && record is { amount: > 0 });
        // Asked after OfferWork, which may just have closed the panel.
        if (upgradePanelActive) updateObjectStatsPanelListInfo();
    }

    public void removeObjectPanelInfoContent()
    {
        currentObjectIngredientsInfoList.ForEach(row => row.Clear());
        currentObjectNameText?.Text = "";
        currentObjectDescriptionText?.Text = "";
        currentObjectSelectedImage?.Enabled = false;
        currentObjectSelectedName = "";
        (currentButtonInfo, currentButtonObjectPressed) = (null, null);
        // With nothing in the bag chosen, this hides all the work buttons and closes the upgrade
        // panel.
        OfferWork(inBag: false);
    }

    public void updateRepairIngredientsPanelListInfo()
    {
        // Cleared even when there is no blueprint, so that old rows don't stay.
        currentRepairIngredientsInfoList.ForEach(row => row.Clear());
        List(Current?.repairIngredientObjectInfoList, currentRepairIngredientsInfoList);
    }

    /// <summary>Puts a model of the object onto the bench, or takes it away.</summary>
    public void checkIfShowCurrentObjectMesh(bool state)
    {
        // The old model goes before any condition is checked: each early return then leaves the
        // bench empty, and there are never two models.
        currentObjectMesh?.Destroy();
        currentObjectMesh = null;
        // AtWorkbench stands before the bench is touched, so the order of these conditions
        // matters.
        if (!state || !AtWorkbench || !currentCraftingWorkbenchSystem.showCurrentObjectMesh
            || currentCraftingWorkbenchSystem.currentObjectMeshPlaceTransform is not { IsDestroyed: false } place
            || mainCraftingSystem.getInventoryMeshByName(currentObjectSelectedName) is not { IsDestroyed: false } model) return;

        currentObjectMesh = model.Clone(place);
        // Made active whatever state the model was in; the pose below then sets it exactly at the
        // bench's place.
        currentObjectMesh.Active = true;
        currentObjectMesh.Transform.SetLocalPose(default, Quaternion.Identity);
    }

    /// <summary>Not more than can be made.</summary>
    public void increaseOrDecreaseAmountToCreate(bool state)
    {
        // Going down stops at 1. Going up from 3 first asks whether 4 can be made; if not, it
        // stays at 3.
        if (!state) currentAmountToCreate = Math.Max(1, currentAmountToCreate - 1);
        else if (CanMake(currentObjectCategorySelectedName, currentObjectSelectedName, currentAmountToCreate + 1)) currentAmountToCreate++;
        updatecurrentAmountOfObjectsSelectedText();
    }

    public void resetAmountToCreate()
    {
        currentAmountToCreate = 1;
        updatecurrentAmountOfObjectsSelectedText();
    }

    /// <summary>The button that takes a thing out of the bag and into the world.</summary>
    public void setPlacementActiveState(bool state)
    {
        // Nothing is placed from a bench; OfferWork hides the button there by the same rule.
        if (menuOpenedFromWorkbench || mainCraftingSystem == null) return;

        // Only in the bag is the index a slot. With slot 2 noted, the search for the next object
        // begins at slot 3.
        if (state && showingInventoryList) mainCraftingSystem.setCurrentInventoryObjectSelectedIndex(currentObjectSelectedIndex);
        mainCraftingSystem.setPlacementActiveState(state);
    }

    public void updatecurrentAmountOfObjectsSelectedText() => currentAmountOfObjectsSelectedText?.Text = currentAmountToCreate.ToString();

    public void showUpgradePanel()
    {
        Open(true);
        // Asked after opening, since Open may refuse. If the panel was open already, its stats are
        // refreshed all the same.
        if (upgradePanelActive) updateObjectStatsPanelListInfo();
    }

    public void closeUpgradePanel() => Open(false);

    public void updateObjectStatsPanelListInfo()
    {
        // All rows are hidden first, so an object with fewer stats, or with none, shows nothing of
        // the one before.
        foreach (var row in objectStatButtonInfoList) (row.objectAssigned, row.SceneObject.Active) = (false, false);
        if (mainCraftingSystem?.getStatsFromObjectByName(currentObjectSelectedName) is not { } stats) return;

        Fill(objectStatButtonInfoList, objectStatPanelListElementPrefab, objectStatsPanelList, stats.Count);
        foreach (var (row, stat) in objectStatButtonInfoList.Zip(stats)) Show(row, stat);
    }

    void Open(bool state)
    {
        // A repeated state is dropped, so OfferWork can close the panel at each refresh without
        // raising the event again.
        if (!useUpgradePanelEnabled || state == upgradePanelActive) return;

        upgradePanelActive = state;
        (state ? eventOnOpenUpgradeObjectPanel : eventOnCloseUpgradeObjectPanel).Call();
        upgradePanel?.Active = state;
        // The repair ingredients make way for the upgrade panel and return when it closes, but
        // only if repair is still offered.
        repairIngredientsPanel?.Active = !state && repairButton is { Active: true };
    }

    void checkButton(SceneObject buttonObject)
    {
        if (buttonObject == null) return;

        currentButtonObjectPressed = buttonObject;
        // A button without a row is remembered as pressed but changes no selection.
        if (buttonObject.Get<craftingObjectButtonInfo>() is not { } row) return;

        currentButtonInfo = row;
        currentObjectSelectedName = row.objectName;
        // Looked for among the crafting rows first, then among those of the bag: the third row of
        // the bag isn't in the first list and gives 2. In neither list it is -1, for which no slot
        // is found.
        currentObjectSelectedIndex = craftingObjectButtonInfoList.IndexOf(row) is >= 0 and var index ? index : currentInventoryInfoList.IndexOf(row);
        // Comes last, since the panel reads the name and index set above.
        updateObjectPanelInfo();
    }

    /// <summary>So many are there, of so many that are needed.</summary>
    void List(List<craftingIngredientObjectInfo> ingredients, List<craftingObjectButtonInfo> rows)
    {
        if (ingredients is null) return;

        foreach (var (row, ingredient) in rows.Zip(ingredients))
        {
            // The comparison is strict: with 2 of 5 the row reads "2/5" in colorOfMissing, with 5
            // of 5 it has colorOfEnough.
            int held = Free(ingredient.Name);
            row.Show("", ingredient.Name, mainCraftingSystem.getInventoryObjectIconByName(ingredient.Name), $"{held}/{ingredient.amountRequired}",
                held < ingredient.amountRequired ? colorOfMissing : colorOfEnough,
                origin: mainCraftingSystem.getInventoryInfoByName(ingredient.Name)?.objectInfo ?? "");
        }
    }

    void OfferWork(bool inBag)
    {
        // inBag stands first so that the bag is asked about durability only when the index really
        // is a slot.
        currentObjectIsBroken = inBag && (repairObjectsOnlyIfFullyBroken ? mainCraftingSystem.isObjectBroken(currentObjectSelectedIndex)
            : !mainCraftingSystem.isObjectDurabilityComplete(currentObjectSelectedIndex));
        currentObjectCanbeDisassembled = inBag && canCurrentObjectBeDisassembled();

        bool repairs = currentObjectIsBroken && Allowed(repairObjectsOnlyOnWorkbenchEnabled, bench => bench.repairObjectsOnlyOnWorkbenchEnabled);
        repairButton?.Active = repairs;
        // Hidden while the upgrade panel is open, even though the repair button stays.
        repairIngredientsPanel?.Active = repairs && !upgradePanelActive;
        if (repairs) updateRepairIngredientsPanelListInfo();
        disassembleButton?.Active = currentObjectCanbeDisassembled
            && Allowed(disassembleObjectsOnlyOnWorkbenchEnabled, bench => bench.disassembleObjectsOnlyOnWorkbenchEnabled);
        placeObjectButton?.Active = inBag && !menuOpenedFromWorkbench && currentObjectCanBePlaced;
        bool upgrades = inBag && useUpgradePanelEnabled && mainCraftingSystem.objectCanBeUpgraded(currentObjectSelectedName)
            && Allowed(upgradeObjectsOnlyOnWorkbencheEnabled, bench => bench.upgradeObjectsOnlyOnWorkbencheEnabled);
        upgradeButton?.Active = upgrades;
        // Must follow the repair button above: closing reads whether that is active to decide if
        // the repair ingredients come back.
        if (!upgrades) closeUpgradePanel();
    }

    /// <summary>
    /// Without the restriction the work is allowed everywhere. With it, he must be at a bench and
    /// that bench must allow it; the bench isn't asked when there is none.
    /// </summary>
    bool Allowed(bool onlyAtBenches, Func<craftingWorkbenchSystem, bool> here) => !onlyAtBenches || AtWorkbench && here(currentCraftingWorkbenchSystem);

    static void Show(objectStatButtonInfo row, objectStatInfo stat)
    {
        (row.objectAssigned, row.SceneObject.Active) = (true, true);
        row.statNameText?.Text = stat.Name;
        row.statImage?.Texture = stat.statIcon;
        row.statSlider?.SceneObject.Active = stat.statIsAmount;
        row.statValueText?.SceneObject.Active = stat.statIsAmount;
        row.statToggle?.SceneObject.Active = !stat.statIsAmount;
        // A stat that is a yes or no uses only the toggle and ends here, without touching the
        // number or the slider.
        if (!stat.statIsAmount)
        {
            row.statToggle?.SetQuietly(stat.currentBoolState);
            return;
        }
        // Written the same in every language: 2.5 stays "2.5", never "2,5".
        row.statValueText?.Text = stat.currentFloatValue.ToString(CultureInfo.InvariantCulture);
        // The upper bound comes before the value, which would otherwise meet the range of the stat
        // this row showed earlier.
        row.statSlider?.Most = stat.maxFloatValue;
        row.statSlider?.SetQuietly(stat.currentFloatValue);
    }
}
