using Qorvel.Localization;

namespace Qorvel;

/// <summary>Shows the slots in the menu, each with a picture. A character without a menu has none.</summary>
public partial class inventoryManager
{
    /// <summary>Copied for every slot.</summary>
    public SceneObject objectIcon;
    public SceneObject inventoryListContent;
    public ScrollView inventoryListScrollRect;
    public bool showInventoryObjectsName = true;
    public bool showObjectAmountIfEqualOne = true;

    /// <summary>In the order of the slots.</summary>
    [RunTime] public List<inventoryMenuIconElement> menuIconElementList = [];

    Predicate<inventoryInfo> isWanted;

    public void createInventoryIcons()
    {
        foreach (var icon in menuIconElementList) icon?.SceneObject.Destroy();
        menuIconElementList.Clear();
        objectIcon?.Active = false;
        createMissingInventoryIcons();
    }

    public void createMissingInventoryIcons()
    {
        if (objectIcon == null) return;

        while (menuIconElementList.Count < inventoryList.Count)
        {
            var icon = objectIcon.Clone(inventoryListContent?.Transform);
            icon.Name = $"Inventory Object-{menuIconElementList.Count + 1}";
            icon.Transform.LocalScale = Vector3.One;
            icon.Transform.LocalPosition = default;
            menuIconElementList.Add(icon.Get<inventoryMenuIconElement>());
            Link(menuIconElementList.Count - 1);
            menuIconElementList[^1].pressedIcon?.Active = false;
        }
    }

    /// <summary>Puts empty slots last; where slots come with what is in them, they go.</summary>
    public void checkEmptySlots()
    {
        int filled = 0;
        for (int i = 0; i < inventoryList.Count; i++)
        {
            if (inventoryList[i].amount < 1) continue;

            if (i != filled)
            {
                var slot = inventoryList[i];
                inventoryList.RemoveAt(i);
                inventoryList.Insert(filled, slot);
            }
            filled++;
        }
        updateFullInventorySlots();
    }

    public void updateFullInventorySlots()
    {
        if (infiniteSlots)
        {
            inventoryList.RemoveAll(slot => slot.amount < 1);
            while (menuIconElementList.Count > inventoryList.Count)
            {
                menuIconElementList[^1]?.SceneObject.Destroy();
                menuIconElementList.RemoveAt(menuIconElementList.Count - 1);
            }
        }
        for (int i = 0; i < inventoryList.Count; i++)
        {
            Link(i);
            LinkWeapon(inventoryList[i]);
            checkDurabilityStateOnInventoryIcon(inventoryList[i], inventoryList[i].menuIconElement);
        }
    }

    /// <param name="isWanted">Null for all slots, the empty ones included.</param>
    internal void ShowOnly(Predicate<inventoryInfo> isWanted)
    {
        this.isWanted = isWanted;
        inventoryList.ForEach(ShowOrHide);
    }

    public void updateAmount(inventoryInfo inventoryInfoToUpdate, int amount)
    {
        if (inventoryInfoToUpdate.menuIconElement is not { } icon || icon == null) return;

        icon.activeSlotContent?.Active = amount > 0;
        icon.emptySlotContent?.Active = amount < 1;
        int perUnit = inventoryInfoToUpdate.amountPerUnit;
        bool total = perUnit > 0 && inventoryInfoToUpdate.showAmountPerUnitInAmountText;
        icon.amountPerUnitPanel?.Active = perUnit > 0 && !total;
        if (icon.amountPerUnitText != null) icon.amountPerUnitText.Text = $"{perUnit}";

        bool infinite = inventoryInfoToUpdate.infiniteAmount && !total;
        icon.infiniteAmountIcon?.Active = infinite;
        if (icon.amount != null)
            icon.amount.Text = total ? $"{amount * perUnit}" : infinite || amount < (showObjectAmountIfEqualOne ? 1 : 2) ? "" : $"{amount}";
    }

    void Link(int index)
    {
        var slot = inventoryList[index];
        if (menuIconElementList.ElementAtOrDefault(index) is not { } icon || icon == null) return;

        (slot.menuIconElement, slot.button) = (icon, icon.button);
        if (icon.iconName != null) icon.iconName.Text = showInventoryObjectsName ? inventoryLocalizationManager.Say(slot.Name) : "";
        if (icon.icon != null) icon.icon.Texture = slot.icon;
        icon.equipedIcon?.Active = slot.isEquipped;
        updateAmount(slot, slot.amount);
        ShowOrHide(slot);
    }

    void ShowOrHide(inventoryInfo slot) =>
        slot.menuIconElement?.SceneObject?.Active = !slot.hideSlotOnMenu && (isWanted is null || slot.inventoryGameObject != null && isWanted(slot));
}
