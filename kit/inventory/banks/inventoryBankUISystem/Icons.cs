namespace Qorvel;

/// <remarks>The two lists, and the thing that is looked at.</remarks>
public partial class inventoryBankUISystem
{
    /// <summary>The lists, which are also where things are dropped.</summary>
    public SceneObject playerInventorySlots, bankInventorySlots;
    /// <summary>Copied for every thing, and where the copies go.</summary>
    public SceneObject playerInventorySlot, bankInventorySlot;
    public Transform playerInventorySlotsContent, bankInventorySlotsContent;
    public ScrollBar playerInventoryScrollbar, bankInventoryScrollbar;

    [RunTime] public inventoryInfo currentInventoryObject;

    readonly List<inventoryMenuIconElement> ownIcons = [], bankIcons = [];
    readonly List<inventoryInfo> ownThings = [], bankThings = [];
    long shownUnits;

    /// <summary>Draws both lists as things are now.</summary>
    void Refresh(bool startsAtTop = false)
    {
        if (playerInventoryManager is null) return;

        ownThings.Clear();
        ownThings.AddRange(playerInventoryManager.inventoryList);
        bankThings.Clear();
        bankThings.AddRange(currentBankInventoryList);
        shownUnits = UnitsIn(bankThings);
        int places = showEmptySlotsOnUseMaxInventoryBankSlotsAmount && useMaxInventoryBankSlotsAmount ? maxInventoryBankSlotsAmount : 0;
        Draw(ownThings, ownIcons, playerInventorySlot, playerInventorySlotsContent, 0);
        Draw(bankThings, bankIcons, bankInventorySlot, bankInventorySlotsContent, places);
        if (currentInventoryObject is not { amount: > 0 }) Choose(null);
        if (startsAtTop) StartRoutine(ScrollUp());

        IEnumerator<Wait> ScrollUp()
        {
            yield return Wait.EndOfFrame;
            if (playerInventoryScrollbar != null) playerInventoryScrollbar.Value = 1;
            if (bankInventoryScrollbar != null) bankInventoryScrollbar.Value = 1;
        }
    }

    static long UnitsIn(List<inventoryInfo> things)
    {
        long sum = 0;
        foreach (var thing in things) sum += thing.amount;
        return sum;
    }

    static void Draw(List<inventoryInfo> things, List<inventoryMenuIconElement> icons, SceneObject template, Transform content, int places)
    {
        places = Math.Max(places, things.Count);
        while (icons.Count < places && template != null)
        {
            var made = template.Clone(content);
            made.Name = $"Inventory Object-{icons.Count + 1}";
            made.Transform.LocalScale = Vector3.One;
            icons.Add(made.Get<inventoryMenuIconElement>());
        }
        for (int i = 0; i < icons.Count; i++)
        {
            var (icon, thing) = (icons[i], things.ElementAtOrDefault(i));
            bool isFilled = thing is { amount: > 0 };
            icon.SceneObject.Active = i < places;
            icon.activeSlotContent?.Active = isFilled;
            icon.emptySlotContent?.Active = !isFilled;
            icon.pressedIcon?.Active = false;
            if (icon.iconName != null) icon.iconName.Text = !isFilled ? "" : Localization.inventoryLocalizationManager.Say(thing.Name);
            if (icon.amount != null) icon.amount.Text = isFilled ? $"{thing.amount}" : "";
            if (icon.icon != null) icon.icon.Texture = isFilled ? thing.icon : null;
        }
    }

    inventoryInfo ThingOf(inventoryMenuIconElement icon) =>
        ownIcons.IndexOf(icon) is >= 0 and var own ? ownThings.ElementAtOrDefault(own) : bankIcons.IndexOf(icon) is >= 0 and var other
            ? bankThings.ElementAtOrDefault(other) : null;

    inventoryMenuIconElement IconOf(inventoryInfo thing) =>
        thing is null ? null : ownThings.IndexOf(thing) is >= 0 and var own ? ownIcons.ElementAtOrDefault(own) : bankThings.IndexOf(thing) is >= 0 and var other
            ? bankIcons.ElementAtOrDefault(other) : null;

    /// <summary>Shows a thing from all sides; null for none.</summary>
    void Choose(inventoryInfo thing)
    {
        if (thing == currentInventoryObject && thing is not null) return;

        IconOf(currentInventoryObject)?.pressedIcon?.Active = false;
        currentInventoryObject = thing;
        IconOf(thing)?.pressedIcon?.Active = true;
        ShowModel(thing);
    }
}
