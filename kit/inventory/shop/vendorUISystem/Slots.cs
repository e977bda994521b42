/*
 * Fills the shop's menu with buttons and keeps track of what is chosen in it. ShowAll throws the
 * old buttons away and makes new ones, then Choose shows the things of one category and passes the
 * first of them to setObjectInfo, which every choice of a thing goes through. Things and their
 * slots are matched by index alone, so whatever adds to or removes from one list must do the same
 * to the other. After a sale, removeButton takes out one pair and chooses again.
 */
using System.Globalization;
using Qorvel.Localization;

namespace Qorvel;

/// <remarks>Buttons for the categories, and for the things of the chosen one.</remarks>
public partial class vendorUISystem
{
    public bool showObjectsWithHigherLevelThanPlayer = true;
    public string priceExtraText = "Available: ", outOfStockText = "OUT OF STOCK";

    /// <summary>Copied for every category and every thing.</summary>
    public SceneObject vendorCategorySlotPanel, vendorObjectSlotPanel;
    public Transform categorySlotsParent, objectSlotsParent;
    public ScrollBar vendorObjectListScrollbar;
    public Label currentCategoryNameText, currentObjectNameText, currentObjectInformationText;

    [RunTime] public inventoryInfo currentInventoryObject;
    [RunTime] public List<vendorCategorySlotPanelInfo> vendorCategorySlotPanelInfoList = [];
    /// <summary>One for each thing, in the same order.</summary>
    [RunTime] public List<vendorObjectSlotPanelInfo> vendorObjectSlotPanelInfoList = [];
    [RunTime] public vendorCategorySlotPanelInfo currentVendorCategorySlotPanelInfo;
    [RunTime] public vendorObjectSlotPanelInfo currentVendorObjectSlotPanelInfo;

    public void getCategoryPressedButton(Button buttonObj)
    {
        // A button that isn't in the list changes nothing here, while an unknown object button
        // clears the choice, as FindIndex then gives -1.
        if (vendorCategorySlotPanelInfoList.Find(c => c.button == buttonObj) is { } category) Choose(category);
    }

    public void getObjectPressedButton(Button buttonObj) => setObjectInfo(vendorObjectSlotPanelInfoList.FindIndex(slot => slot.button == buttonObj));

    /// <param name="index">-1 for none.</param>
    public void setObjectInfo(int index)
    {
        // The old mark goes off before the new one comes on, so choosing the same thing twice
        // leaves it marked. An index outside the lists, such as -1, gives null for both thing and
        // slot, and the texts become those of an empty string.
        currentVendorObjectSlotPanelInfo?.pressedIcon?.Active = false;
        (currentInventoryObject, currentVendorObjectSlotPanelInfo) =
            (vendorInventoryList.ElementAtOrDefault(index), vendorObjectSlotPanelInfoList.ElementAtOrDefault(index));
        currentVendorObjectSlotPanelInfo?.pressedIcon?.Active = true;
        ShowModel(currentInventoryObject);
        ShowTexts();
        resetNumberOfObjectsToUse();
    }

    /// <summary>The language has changed.</summary>
    public void updateAllInventoryVendorUI()
    {
        // Name keeps the untranslated text, so it can be translated again after any number of
        // changes.
        foreach (var category in vendorCategorySlotPanelInfoList) category.categoryNameText?.Text = Say(category.Name);
        foreach (var slot in vendorObjectSlotPanelInfoList) slot.objectNameText?.Text = Say(slot.Name);
        ShowTexts();
    }

    public void destroyAndClearAllList()
    {
        foreach (var category in vendorCategorySlotPanelInfoList) category.button?.SceneObject.Destroy();
        foreach (var slot in vendorObjectSlotPanelInfoList) slot.button?.SceneObject.Destroy();
        vendorCategorySlotPanelInfoList.Clear();
        vendorObjectSlotPanelInfoList.Clear();
        // A new list instead of Clear, because the old one was handed in through ShowAll and its
        // owner would find it emptied.
        vendorInventoryList = [];
        (currentVendorCategorySlotPanelInfo, currentVendorObjectSlotPanelInfo) = (null, null);
    }

    public void updateCurrentInventoryObjectSlot()
    {
        if (currentInventoryObject is { } thing) currentVendorObjectSlotPanelInfo?.objectAmountAvailableText?.Text = Left(thing);
    }

    /// <summary>The last unit was sold.</summary>
    public void removeButton()
    {
        // It is -1 when nothing is chosen or the thing has already left the list.
        int index = vendorInventoryList.IndexOf(currentInventoryObject);
        if (index < 0) return;

        vendorObjectSlotPanelInfoList[index].button?.SceneObject.Destroy();
        vendorObjectSlotPanelInfoList.RemoveAt(index);
        vendorInventoryList.RemoveAt(index);
        var category = currentVendorCategorySlotPanelInfo;
        // The category stays while any slot bears its name, even one that Choose hides for its
        // level. With two things in "A" and one in "B", selling out the one in "B" removes that
        // category's button and "A" is chosen.
        if (vendorObjectSlotPanelInfoList.Exists(slot => slot.categoryName == category.Name))
        {
            Choose(category);
            return;
        }
        category.button?.SceneObject.Destroy();
        vendorCategorySlotPanelInfoList.Remove(category);
        if (vendorCategorySlotPanelInfoList.Count > 0) Choose(vendorCategorySlotPanelInfoList[0]);
        else setBuyMode();
    }

    void ShowAll(List<inventoryInfo> things)
    {
        // Clearing comes first, since it also replaces vendorInventoryList and would drop the new
        // things. The given list is then kept and not copied, so removeButton takes things out of
        // the caller's list too.
        destroyAndClearAllList();
        vendorInventoryList = things;
        var master = Qorvel_Utils.Manager<inventoryListManager>()?.inventoryCategoryInfoList ?? [];
        for (int i = 0; i < master.Count; i++)
        {
            // Categories follow the master list's order, and one without things gets no button.
            // Without a manager there are none at all, and the choice is cleared at the end.
            if (!things.Exists(thing => thing.categoryName == master[i].Name)
                || Copy<vendorCategorySlotPanel>(vendorCategorySlotPanel, categorySlotsParent) is not { } made) continue;

            var slot = made.mainVendorCategorySlotPanelInfo;
            made.Name = $"Vendor Category-{i + 1}";
            slot.Name = master[i].Name;
            slot.categoryNameText?.Text = Say(slot.Name);
            slot.categoryIcon?.Texture = master[i].cateogryTexture;
            vendorCategorySlotPanelInfoList.Add(slot);
        }
        // Things of all categories get their buttons now; Choose only switches them on and off.
        for (int i = 0; i < things.Count; i++)
            if (Copy<vendorObjectSlotPanel>(vendorObjectSlotPanel, objectSlotsParent) is { } made)
            {
                made.Name = $"Vendor Object-{i + 1}";
                Write(made.mainVendorObjectSlotPanelInfo, things[i]);
                vendorObjectSlotPanelInfoList.Add(made.mainVendorObjectSlotPanelInfo);
            }
        if (vendorCategorySlotPanelInfoList.Count > 0) Choose(vendorCategorySlotPanelInfoList[0]);
        else setObjectInfo(-1);
    }

    static T Copy<T>(SceneObject template, Transform parent) where T : class
    {
        // Without a template the caller gets null and makes no slot.
        if (template == null) return null;

        var made = template.Clone(parent);
        made.Active = true;
        return made.Get<T>();
    }

    void Write(vendorObjectSlotPanelInfo slot, inventoryInfo thing)
    {
        (slot.Name, slot.categoryName) = (thing.Name, thing.categoryName);
        slot.objectNameText?.Text = Say(thing.Name);
        slot.objectAmountAvailableText?.Text = Left(thing);
        slot.objectPriceText?.Text = Money(PriceOf(thing));
        slot.objectLevelText?.SceneObject.Active = thing.useMinLevelToBuy;
        // The number is written the same way whatever the system's culture.
        slot.objectLevelText?.Text = $"Level: {thing.minLevelToBuy.ToString(CultureInfo.InvariantCulture)}";
    }

    void Choose(vendorCategorySlotPanelInfo category)
    {
        currentVendorCategorySlotPanelInfo?.pressedIcon?.Active = false;
        currentVendorCategorySlotPanelInfo = category;
        category.pressedIcon?.Active = true;
        currentCategoryNameText?.Text = Say(category.Name);

        // Stays -1 when no thing is shown, which clears the choice. The loop goes on after the
        // first match because every button has to be switched on or off.
        int first = -1;
        for (int i = 0; i < vendorObjectSlotPanelInfoList.Count; i++)
        {
            var thing = vendorInventoryList[i];
            // The level counts only while nothing is being sold. With
            // showObjectsWithHigherLevelThanPlayer off, a thing for level 5 is hidden from a buyer
            // at level 3, but is shown when he sells.
            bool shown = thing.categoryName == category.Name
                && (showObjectsWithHigherLevelThanPlayer || sellingObjects || !thing.useMinLevelToBuy || thing.minLevelToBuy <= Level);
            vendorObjectSlotPanelInfoList[i].button?.SceneObject.Active = shown;
            if (shown && first < 0) first = i;
        }
        setObjectInfo(first);
        vendorObjectListScrollbar?.Value = 1;
    }

    void ShowTexts()
    {
        currentObjectNameText?.Text = Say(currentInventoryObject?.Name ?? "");
        currentObjectInformationText?.Text = Say(currentInventoryObject?.objectInfo ?? "");
    }

    /// <summary>
    /// Endless stock is tested first, so with the default texts a buyer reads "Available: Inf" even
    /// at amount 0. Otherwise 3 gives "Available: 3" and 0 gives "OUT OF STOCK".
    /// </summary>
    string Left(inventoryInfo thing) => buyingObjects && thing.infiniteVendorAmountAvailable ? priceExtraText + "Inf"
        : thing.amount < 1 ? outOfStockText : $"{priceExtraText}{thing.amount}";

    static string Say(string text) => inventoryLocalizationManager.Say(text);
}
