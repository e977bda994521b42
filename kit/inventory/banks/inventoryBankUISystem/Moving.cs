namespace Qorvel;

/// <remarks>What goes from one side to the other.</remarks>
public partial class inventoryBankUISystem
{
    /// <summary>Seconds that the full message is shown.</summary>
    const float Shown = 5;

    /// <summary>All units go at once; otherwise a window asks how many.</summary>
    public bool dropFullObjectsAmount = true;
    public SceneObject numberOfElementsWindow;
    /// <summary>Says of what.</summary>
    public Label nameOfObjectsToUseText;
    [RunTime] public bool settingAmountObjectsToMove;

    protected override (int Least, int Most) Numbers => (1, Math.Max(1, moved?.amount ?? 1));

    public void confirmMoveObjects() => Confirm(numberOfObjectsToUse);
    public void confirmMoveAllObjects() => Confirm(int.MaxValue);
    public void cancelMoveObjects() => resetDragDropElements();

    public void confirmMoveFullPlayerInventoryToBankInventory()
    {
        if (canDropObjectsToInventoryBank && playerInventoryManager is not null)
            foreach (var thing in playerInventoryManager.inventoryList.FindAll(thing => thing.amount > 0)) ToBank(thing, int.MaxValue, tells: false);
        cancelMoveObjects();
        Refresh();
    }

    public void confirmMoveFullInventoryBankToPlayerInventory()
    {
        foreach (var thing in currentBankInventoryList.ToArray()) ToPlayer(thing, int.MaxValue, tells: false);
        cancelMoveObjects();
        Refresh();
    }

    public override void resetAndDisableNumberOfObjectsToUseMenu()
    {
        settingAmountObjectsToMove = false;
        numberOfElementsWindow?.Active = false;
        base.resetAndDisableNumberOfObjectsToUseMenu();
    }

    /// <summary>For the buttons of the slots, as keys and gamepads press them. What a pointer presses may still be dragged.</summary>
    public void getPressedButton(Button button)
    {
        if (touching || button?.Get<inventoryMenuIconElement>() is not { } icon || ThingOf(icon) is not { amount: > 0 } thing
            || !canDropObjectsToInventoryBank && !currentBankInventoryList.Contains(thing)) return;

        Choose(thing);
        MoveAcross(thing, asksHowMany: true);
    }

    /// <summary>Whole, or as many as the window is told.</summary>
    void MoveAcross(inventoryInfo thing, bool asksHowMany)
    {
        if (!asksHowMany || numberOfElementsWindow == null || thing.amount < 2)
        {
            Move(thing, int.MaxValue);
            return;
        }
        (moved, settingAmountObjectsToMove) = (thing, true);
        numberOfElementsWindow?.Active = true;
        if (nameOfObjectsToUseText != null) nameOfObjectsToUseText.Text = Localization.inventoryLocalizationManager.Say(thing.Name);
        resetNumberOfObjectsToUse();
    }

    void Confirm(int amount)
    {
        if (moved is { } thing) Move(thing, amount);
        resetDragDropElements();
    }

    void Move(inventoryInfo thing, int amount)
    {
        if (currentBankInventoryList.Contains(thing)) ToPlayer(thing, amount);
        else ToBank(thing, amount);
        Refresh();
    }

    /// <summary>Two things change sides, as far as there is room for them.</summary>
    void Exchange(inventoryInfo own, inventoryInfo other)
    {
        // the place that one leaves is the other's
        if (canDropObjectsToInventoryBank) ToBank(own, int.MaxValue, ignoresLimit: true);
        ToPlayer(other, int.MaxValue);
        Refresh();
    }

    void ToBank(inventoryInfo thing, int amount, bool tells = true, bool ignoresLimit = false)
    {
        if (!canDropObjectsToInventoryBank || thing.amount < 1) return;
        if (currentInventoryBankSystem is { takesOnly: { Count: > 0 } known } && !known.Contains(thing.Name))
        {
            if (tells) playerInventoryManager.showObjectMessage(inventoryBankRefusesMessage, Shown);
            return;
        }

        bool joins = !thing.useDurability && currentBankInventoryList.Exists(other => !other.useDurability && other.Name == thing.Name);
        if (!joins && !ignoresLimit && !HasRoom)
        {
            if (tells) playerInventoryManager.showObjectMessage(inventoryBankFullMessage, Shown);
            return;
        }

        amount = Math.Min(amount, thing.amount);
        inventoryInfo stored = new(thing);
        if (!playerInventoryManager.moveObjectToBank(playerInventoryManager.getInventoryObjectIndexByInventoryInfo(thing), amount)) return;

        Stock.Add(currentBankInventoryList, stored, amount);
        Log.If(showDebugPrint, $"new object added +{amount}");
    }

    void ToPlayer(inventoryInfo thing, int amount, bool tells = true)
    {
        if (thing.amount < 1) return;

        int before = thing.amount;
        thing.amount = Math.Min(amount, before);
        int taken = playerInventoryManager.isInventoryFull() ? 0 : playerInventoryManager.tryToPickUpObject(thing);
        thing.amount = before - taken;
        if (taken < 1 && tells) playerInventoryManager.showInventoryFullMessage();
        if (thing.amount < 1) currentBankInventoryList.Remove(thing);
    }
}
