/*
 * Filters the menu's slots by category and keeps the category buttons, the side panel and the
 * scroll bar in step with the filter. selectInventoryCategory is the centre: alone it replaces the
 * choice, and while selectingMultipleCategories is on it adds or removes one name in
 * categoriesStringList. The filter itself is a condition handed to mainInventoryManager. SetPanel
 * opens or closes the list of categories, and closing it drops the filter and the whole choice.
 */
namespace Qorvel;

/// <summary>Shows only things of one category in the menu, or of several.</summary>
public class playerInventoryCategoriesListManager : Behaviour
{
    public Color categorySelectedIconColor = Color.White, categorUnSelectedIconColor = Color.White;
    public List<categoryInfo> categoryInfoList = [];
    public EventList eventOnCategoriesPanelOpened = new(), eventOnCategoriesPanelClosed = new();
    public SceneObject categoryListPanel;
    /// <summary>The slots, and where they lie beside the open list of categories and without it.</summary>
    public Pane inventoryListPanel, inventoryListPanelScaleOnCategoryOpened, inventoryListPanelScaleOnCategoryClosed;
    public inventoryManager mainInventoryManager;
    public ScrollBar inventorySlotsScrollbar;
    public Image combineCategoriesIcon;

    [RunTime] public bool categoryListPanelActive, selectingMultipleCategories;
    /// <summary>Those that are shown together.</summary>
    [RunTime] public List<string> categoriesStringList = [];

    protected override void OnStart()
    {
        categoryListPanel?.Active = false;
    }

    public void selectInventoryCategory(string categoryName)
    {
        foreach (var category in categoryInfoList)
        {
            // When several may be chosen, a second press takes the mark away again and the other
            // categories keep theirs; otherwise the named one is marked and the rest are cleared.
            if (category.Name == categoryName) Mark(category, !selectingMultipleCategories || !category.categorySelected);
            else if (!selectingMultipleCategories) Mark(category, false);
        }
        if (selectingMultipleCategories)
        {
            // Remove returns false when the name wasn't there, so this toggles it: from A,
            // choosing B gives A and B, and choosing A then leaves B.
            if (!categoriesStringList.Remove(categoryName)) categoriesStringList.Add(categoryName);
            mainInventoryManager?.ShowOnly(slot => categoriesStringList.Contains(slot.categoryName));
        }
        else
        {
            // A single choice lives only in the marks; the list is filled from them when several
            // are allowed again.
            categoriesStringList.Clear();
            mainInventoryManager?.ShowOnly(slot => slot.categoryName == categoryName);
        }
        StartAtTop();
    }

    public void selectInventoryCategoryList(List<string> categoryNameList)
    {
        // one that was chosen before isn't given up by being named again
        disableAllCategoriesIcons();
        // Marks and list must both be empty before multiple choice is switched on, since that step
        // takes marked categories into the list. Each name below is toggled, so a name should be
        // given only once.
        categoriesStringList.Clear();
        enableSelectingMultipleCategories();
        foreach (string name in categoryNameList) selectInventoryCategory(name);
    }

    public void enableOrDisableCategoryListPanel() => SetPanel(!categoryListPanelActive);
    public void enableCategoryListPanel() => SetPanel(true);
    public void disableCategoryListPanel() => SetPanel(false);
    /// <summary>
    /// Null stands for no condition at all.
    /// </summary>
    public void enableAllCategories() => mainInventoryManager?.ShowOnly(null);

    public void enableOrDisableSelectingMultipleCategories()
    {
        selectingMultipleCategories = !selectingMultipleCategories;
        if (combineCategoriesIcon != null) combineCategoriesIcon.Color = ColorOf(selectingMultipleCategories);
        // While the list of categories is open the marks stay, so the player still sees what is
        // chosen.
        if (!selectingMultipleCategories && !categoryListPanelActive) disableAllCategoriesIcons();
        // Takes over what was marked singly: with B marked, choosing C next shows B and C. Union
        // keeps names distinct, which the toggling relies on, because Remove takes out only one
        // entry.
        if (selectingMultipleCategories)
            categoriesStringList = [.. categoriesStringList.Union(categoryInfoList.FindAll(c => c.categorySelected).Select(c => c.Name))];
        mainInventoryManager?.setInventoryOptionsOnSlotPanelActiveState(false);
    }

    public void enableSelectingMultipleCategories()
    {
        if (!selectingMultipleCategories) enableOrDisableSelectingMultipleCategories();
    }

    public void disableSelectingMultipleCategories()
    {
        if (selectingMultipleCategories) enableOrDisableSelectingMultipleCategories();
    }

    public void disableAllCategoriesIcons() => categoryInfoList.ForEach(category => Mark(category, false));

    void SetPanel(bool state)
    {
        // Set before the events and before multiple choice is switched off below, since both may
        // depend on whether the panel is open.
        categoryListPanelActive = state;
        (state ? eventOnCategoriesPanelOpened : eventOnCategoriesPanelClosed).Call();
        categoryListPanel?.Active = state;
        if (inventoryListPanel != null && (state ? inventoryListPanelScaleOnCategoryOpened : inventoryListPanelScaleOnCategoryClosed) is { } place)
        {
            inventoryListPanel.Size = place.Size;
            inventoryListPanel.AnchoredPosition = place.AnchoredPosition;
        }
        if (!state)
        {
            enableAllCategories();
            disableSelectingMultipleCategories();
            disableAllCategoriesIcons();
            // Switching off multiple choice leaves the names in the list, so they are cleared
            // here; otherwise they would come back with the next multiple choice.
            categoriesStringList.Clear();
        }
        StartAtTop();
    }

    void Mark(categoryInfo category, bool state)
    {
        category.categorySelected = state;
        category.categoryLowerIcon?.Active = state;
        if (category.categoryButtonIcon != null) category.categoryButtonIcon.Color = ColorOf(state);
    }

    Color ColorOf(bool selected) => selected ? categorySelectedIconColor : categorUnSelectedIconColor;

    /// <summary>
    /// Closes the slot's commands and sends the scroll bar to 1. It goes to 0 first and waits a
    /// frame, so the value really changes even if it was 1 already. The routine is started only
    /// while the object is active in the scene.
    /// </summary>
    void StartAtTop()
    {
        mainInventoryManager?.setInventoryOptionsOnSlotPanelActiveState(false);
        if (inventorySlotsScrollbar != null && SceneObject.ActiveInScene) StartRoutine(Soon());

        IEnumerator<Wait> Soon()
        {
            inventorySlotsScrollbar.Value = 0;
            yield return Wait.Frame;
            inventorySlotsScrollbar.Value = 1;
        }
    }

    /// <summary>A category of the master list, and its button.</summary>
    public class categoryInfo
    {
        public string Name = "";
        public Image categoryButtonIcon;
        /// <summary>Shown below while it is chosen.</summary>
        public SceneObject categoryLowerIcon;
        [RunTime] public bool categorySelected;
    }
}
