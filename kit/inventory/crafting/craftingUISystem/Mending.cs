/*
 * Repairs or takes apart the object in the selected inventory slot and then brings the lists up to
 * date. Names lead to the blueprint, but the changes go to the slot at currentObjectSelectedIndex,
 * so name and index must be set together before either action; repairObjectExternallyByIndex does
 * this for calls from the inventory menu. Materials or pieces change hands after the slot itself
 * was changed successfully. ShowWhatIsLeft and ShowAgain then rewrite the rows and choose a button
 * again, and the making of objects uses ShowWhatIsLeft as well.
 */
namespace Qorvel;

/// <summary>Repairs what is in the bag, and takes it apart.</summary>
public partial class craftingUISystem
{
    public string messageOnObjectRepaired = "", messageOnUnableToRepairObject = "", messageOnObjectDisassembled = "";
    public EventList<string> eventOnObjectRepaired = new(), eventOnObjectDisassembled = new();

    /// <summary>
    /// With the materials check off, no blueprint is needed. An empty repair list also passes,
    /// since Has finds nothing missing.
    /// </summary>
    public bool canObjectBeRepaired(string categoryName, string objectName) => mainCraftingSystem is { } crafting
        && (crafting.ignoreCheckMaterialsNeededToCraftEnabled
            || BlueprintOf(categoryName, objectName) is { } blueprint && Has(blueprint.repairIngredientObjectInfoList, 1));

    /// <summary>Makes the chosen slot as new.</summary>
    public bool activateRepairObject(string categoryName, string objectName)
    {
        bool can = canObjectBeRepaired(categoryName, objectName);
        Log.If(showDebugPrint, $"{(can ? "Object can be repaired" : "Object can't be repaired")} {objectName}");
        if (!can)
        {
            // A refusal goes out through the same event as a success, so listeners can tell them
            // apart by the text alone.
            eventOnObjectRepaired.Call(Say(messageOnUnableToRepairObject, objectName));
            return false;
        }
        // what is whole, or doesn't wear, costs nothing
        if (mainCraftingSystem.isObjectDurabilityComplete(currentObjectSelectedIndex)
            || !mainCraftingSystem.repairDurabilityObjectByIndex(currentObjectSelectedIndex)) return false;

        // Paid after the repair has worked, so a slot that couldn't be repaired costs nothing.
        if (BlueprintOf(categoryName, objectName) is { } blueprint) Take(blueprint.repairIngredientObjectInfoList);
        Log.If(showDebugPrint, $"repair successful {objectName}");
        eventOnObjectRepaired.Call(Say(messageOnObjectRepaired, objectName));
        // Repairs can come from the inventory menu while this one is closed, and then there are no
        // rows to refresh.
        if (menuOpened) ShowAgain();
        mainCraftingSystem.checkStateOnCraftObject();
        return true;
    }

    public void repairObject()
    {
        if (currentObjectIsBroken && currentButtonInfo != null) activateRepairObject(currentButtonInfo.objectCategoryName, currentButtonInfo.objectName);
    }

    public void repairObjectExternallyByIndex(int objectIndex)
    {
        // ElementAtOrDefault gives null for an index outside the list, -1 included, so a bad index
        // ends here quietly.
        if (mainCraftingSystem?.getInventoryList().ElementAtOrDefault(objectIndex) is not { } slot || !mainCraftingSystem.isObjectBroken(objectIndex)) return;

        // The selection is moved to this slot first, because activateRepairObject works on the
        // selected index and not on the names it is given.
        updateObjectSelectedName(slot.categoryName, slot.Name);
        (currentObjectIsBroken, currentObjectSelectedIndex) = (true, objectIndex);
        mainCraftingSystem.mainInventorymanager.updateUIAfterRepairingCurrentObjectSelectedOnInventoryMenu(activateRepairObject(slot.categoryName, slot.Name));
    }

    public void repairCurrentObjectSelectedOnInventoryMenu()
    {
        if (mainCraftingSystem?.mainInventorymanager is not { } bag) return;

        repairObjectExternallyByIndex(bag.getInventoryObjectIndexByInventoryInfo(bag.getCurrentInventoryObjectInfo()));
    }

    /// <summary>
    /// Goes by the list for whole objects, even when the chosen one is broken.
    /// </summary>
    public bool canCurrentObjectBeDisassembled() => Current is { disassembleIngredientObjectInfoList.Count: > 0 };

    /// <summary>Makes pieces of one of them; a broken one gives others.</summary>
    public void disassembleObject()
    {
        if (!currentObjectCanbeDisassembled || Current is not { } blueprint) return;

        string name = currentObjectSelectedName;
        // The object has to leave the bag before its pieces are handed out; if the removal fails,
        // he gets none.
        if (!mainCraftingSystem.removeObjectAmountFromInventoryByIndex(currentObjectSelectedIndex, 1)) return;

        foreach (var piece in currentObjectIsBroken ? blueprint.brokenIngredientObjectInfoList : blueprint.disassembleIngredientObjectInfoList)
            mainCraftingSystem.giveInventoryObjectToCharacter(piece.Name, piece.amountRequired);
        eventOnObjectDisassembled.Call(Say(messageOnObjectDisassembled, name));
        ShowAgain();
        mainCraftingSystem.checkStateOnCraftObject();
    }

    /// <summary>Numbers have changed, and perhaps slots; he may look at a part that stands in no list.</summary>
    void ShowWhatIsLeft()
    {
        // In the bag a row stands for a slot, and slots may have moved, so the row must be looked
        // for. Blueprint rows can simply have the same button pressed again.
        if (showingInventoryList)
        {
            ShowAgain();
            return;
        }
        ListAgain();
        checkButton(currentButtonObjectPressed);
    }

    /// <summary>
    /// Rewriting the rows can change which ones may be seen, so the search or the category is
    /// applied again afterwards.
    /// </summary>
    void ListAgain()
    {
        updateCategoryObjectPanelInfo();
        if (objectFilterActive) checkShowAllObjectsByFilter();
        else updateCategoryObjectPanelInfoActive();
    }

    /// <summary>Slots have changed; he goes on where he was, or beside it.</summary>
    void ShowAgain()
    {
        // Tries the same index, then the same name elsewhere, then the next visible row from that
        // index on, and at last the final visible one. If Axe goes from Rope, Axe, Nail, then Nail
        // moves up to index 1 and is chosen; if Nail goes, nothing visible follows and Axe is
        // chosen.
        string name = currentObjectSelectedName;
        ListAgain();
        var rows = ShownList;
        var same = rows.ElementAtOrDefault(currentObjectSelectedIndex);
        if (same is not { SceneObject.Active: true } || same.objectName != name)
            same = rows.Find(row => row.SceneObject.Active && row.objectName == name)
                ?? rows.Skip(currentObjectSelectedIndex).FirstOrDefault(row => row.SceneObject.Active) ?? rows.FindLast(row => row.SceneObject.Active);
        if (same is not null) checkButton(same.SceneObject);
        else removeObjectPanelInfoContent();
    }
}
