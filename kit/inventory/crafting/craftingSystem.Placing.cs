namespace Qorvel;

/// <summary>Which of the things in the bag is to be placed.</summary>
public partial class craftingSystem
{
    /// <summary>He may begin to place things without the menu.</summary>
    public bool setPlacementActiveStateExternallyEnabled = true;
    public EventList eventOnSetPlacementActiveStateExternallyNotEnabled = new(), eventOnNoObjectFoundToUsePlacementExternally = new();

    /// <summary>The character's own when empty.</summary>
    public craftingPlacementSystem mainCraftingPlacementSystem;

    /// <summary>The slot from which he places; -1 for none.</summary>
    [RunTime] public int currentInventoryObjectSelectedIndex = -1;
    [RunTime] public bool placementActiveStatExternallyActive;

    public bool IsPlacing => mainCraftingPlacementSystem is { placementActive: true };

    craftingPlacementSystem Placement => mainCraftingPlacementSystem ??= Get<craftingPlacementSystem>();

    /// <summary>Begins with the object that the menu shows, if that can be placed, or ends.</summary>
    public void setPlacementActiveState(bool state)
    {
        if (Placement is not { placementActivePaused: false } placement) return;

        if (!state) placementActiveStatExternallyActive = false;
        if (state && menuOpened) mainCraftingUISystem.openOrCloseMenuFromTouch();
        placement.setPlacementActiveState(state);
        if (state && placement.placementActive && mainCraftingUISystem is { } menu
            && menu.canObjectBePlaced(menu.currentObjectCategorySelectedName, menu.currentObjectSelectedName)) placement.Show(menu.currentObjectSelectedName);
    }

    /// <summary>For a key: begins with the next thing in the bag that can be placed.</summary>
    public void setPlacementActiveStateExternally(bool state)
    {
        if (Placement is not { placementActivePaused: false }) return;

        if (!setPlacementActiveStateExternallyEnabled)
        {
            eventOnSetPlacementActiveStateExternallyNotEnabled.Call();
            return;
        }
        if (state)
        {
            currentInventoryObjectSelectedIndex = -1;
            state = selectNextOrPreviousObjectForPlacement(true);
            if (!state) eventOnNoObjectFoundToUsePlacementExternally.Call();
        }
        setPlacementActiveState(state);
        placementActiveStatExternallyActive = state;
    }

    /// <summary>Goes round the bag.</summary>
    /// <returns>Whether anything can be placed.</returns>
    public bool selectNextOrPreviousObjectForPlacement(bool next)
    {
        checkAssignCraftingUISystem();
        var slots = getInventoryList();
        if (mainCraftingUISystem == null) return false;

        int from = currentInventoryObjectSelectedIndex < 0 && !next ? 0 : currentInventoryObjectSelectedIndex;
        for (int step = 1; step <= slots.Count; step++)
        {
            int i = ((from + (next ? step : -step)) % slots.Count + slots.Count) % slots.Count;
            if (slots[i] is not { amount: > 0 } slot || !mainCraftingUISystem.canObjectBePlaced(slot.categoryName, slot.Name)) continue;

            currentInventoryObjectSelectedIndex = i;
            mainCraftingUISystem.updateObjectSelectedName(slot.categoryName, slot.Name);
            return true;
        }
        return false;
    }

    public void setCurrentInventoryObjectSelectedIndex(int newIndex) => currentInventoryObjectSelectedIndex = newIndex;
    public void setPlacementActivePausedState(bool state) => Placement?.setPlacementActivePausedState(state);
    public void setOriginalPlacementActivePausedState() => Placement?.setOriginalPlacementActivePausedState();
}
