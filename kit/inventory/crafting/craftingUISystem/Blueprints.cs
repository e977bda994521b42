/*
 * Answers what can be made, by searching the blueprint categories for a name. MayMake joins the
 * conditions: the object is unlocked if that is required, its category is available where he
 * stands, and it has a blueprint that isn't for a raw material. Availability depends on the bench
 * in use and on the crafting system's settings, so the same object can be allowed at one bench and
 * refused at another.
 */
namespace Qorvel;

/// <summary>What there is to make, and what of it he may make here.</summary>
public partial class craftingUISystem
{
    /// <summary>
    /// Searches take the first match, so of two blueprints with one name in a category only the
    /// earlier is found.
    /// </summary>
    public List<craftingBlueprintInfoTemplateData> craftingBlueprintInfoTemplateDataList = [];
    public bool useOnlyBlueprintsUnlocked;
    public List<string> blueprintsUnlockedList = [];

    public List<craftingBlueprintInfoTemplateData> getCraftingBlueprintInfoTemplateDataList() => craftingBlueprintInfoTemplateDataList;

    public void setUseOnlyBlueprintsUnlockedState(bool state) => useOnlyBlueprintsUnlocked = state;
    public void setBlueprintsUnlockedListValue(List<string> newList) => blueprintsUnlockedList = [.. newList];

    public void addNewBlueprintsUnlockedElement(string newBlueprintsUnlockedElement)
    {
        // A name already known isn't added again, but an open menu is redrawn in either case.
        if (!blueprintsUnlockedList.Contains(newBlueprintsUnlockedElement)) blueprintsUnlockedList.Add(newBlueprintsUnlockedElement);
        if (menuOpened) showBlueprintList();
    }

    /// <summary>At a bench with a list of its own that one counts.</summary>
    public bool isCurrentObjectCategoryAvailable(string categoryName)
    {
        // True also without a crafting system, since then nothing restricts the categories.
        if (mainCraftingSystem is not { allowAllObjectCategoriesToCraftAtAnyMomentEnabled: false } crafting) return true;

        // At a bench that lists only "Weapons", "Food" is refused even if it can be made anywhere.
        // A bench with no list or an empty one falls back to the general list.
        return menuOpenedFromWorkbench && objectCategoriesToCraftAvailableOnCurrentBench is { Count: > 0 } here ? here.Contains(categoryName)
            : crafting.objectCategoriesToCraftAvailableAtAnyMoment.Contains(categoryName);
    }

    // for whoever places things
    public bool canObjectBePlaced(string categoryName, string objectName) => BlueprintOf(categoryName, objectName)?.useObjectToPlace ?? false;

    /// <summary>In whatever category it stands; null for an object that nobody makes.</summary>
    public craftingBlueprintInfoTemplate BlueprintOf(string objectName)
    {
        // If the name stands in several categories, the first in list order wins; use the overload
        // with a category where that matters.
        foreach (var category in craftingBlueprintInfoTemplateDataList)
            if (category.craftingBlueprintInfoTemplateList.Find(b => b.Name == objectName) is { } blueprint) return blueprint;
        return null;
    }

    /// <summary>
    /// An unknown category gives null, just as an unknown object does.
    /// </summary>
    craftingBlueprintInfoTemplate BlueprintOf(string categoryName, string objectName) =>
        craftingBlueprintInfoTemplateDataList.Find(c => c.Name == categoryName)?.craftingBlueprintInfoTemplateList.Find(b => b.Name == objectName);

    /// <summary>
    /// Looked up anew at each use, so it follows the selection; null when the two names match no
    /// blueprint.
    /// </summary>
    craftingBlueprintInfoTemplate Current => BlueprintOf(currentObjectCategorySelectedName, currentObjectSelectedName);

    /// <summary>Raw materials are found, not made.</summary>
    bool MayMake(string categoryName, string objectName) =>
        (!useOnlyBlueprintsUnlocked || blueprintsUnlockedList.Contains(objectName)) && isCurrentObjectCategoryAvailable(categoryName)
        && BlueprintOf(categoryName, objectName) is { isRawMaterial: false };
}
