namespace Qorvel;

/// <summary>How much room there is, and how units move between slots. No unit is lost or made here.</summary>
public partial class inventoryManager
{
    /// <summary>A mistake in a list must not fill the memory.</summary>
    const int MostNewSlots = 1000;

    /// <summary>A slot holds any amount of one kind.</summary>
    public bool infiniteAmountPerSlot;
    /// <summary>For objects without a limit of their own.</summary>
    public int amountPerSlot;

    public void addInventoryExtraSpace(int amount)
    {
        if (infiniteSlots || amount <= 0) return;

        inventorySlotAmount += amount;
        AddMissingSlots();
        createMissingInventoryIcons();
    }

    public bool isInventoryFull() =>
        !infiniteSlots && !infiniteAmountPerSlot && inventoryList.TrueForAll(slot => slot.amount > 0 && slot.amount >= LimitOf(slot));
    public bool isInventoryEmpty() => inventoryList.TrueForAll(slot => slot.amount < 1);

    /// <summary>Whether all of it would fit, into slots that hold the same and into empty ones.</summary>
    public bool checkIfObjectCanBeStored(SceneObject inventoryObjectMesh, int amountToStore) =>
        Master?.getInventoryInfoFromInventoryGameObject(inventoryObjectMesh) is { } kind && RoomFor(kind) >= amountToStore;

    /// <returns>1 where there is always another one.</returns>
    public int getNumberOfFreeSlots() => infiniteSlots ? 1 : getRealAmountOfFreeSlots();
    public int getRealAmountOfFreeSlots() => inventoryList.Count(slot => slot.amount < 1);

    /// <summary>How much more goes into the last slot that holds the same.</summary>
    /// <returns>-1 when none does.</returns>
    public int freeSpaceInSlot(SceneObject inventoryObjectMesh) =>
        inventoryList.FindLast(slot => Holds(slot, inventoryObjectMesh)) is { } slot ? LimitOf(slot) - slot.amount : -1;
    public int getAmountPerSlotFromInventoryObject(SceneObject inventoryObjectMesh) =>
        inventoryList.Find(slot => Holds(slot, inventoryObjectMesh)) is { } slot ? LimitOf(slot) : amountPerSlot;

    int LimitOf(inventoryInfo thing) => infiniteAmountPerSlot ? int.MaxValue : thing.setMaximumAmountPerSlot ? thing.maximumAmountPerSlot : amountPerSlot;

    static bool Holds(inventoryInfo slot, SceneObject model) => slot.amount > 0 && slot.inventoryGameObject == model;

    long RoomFor(inventoryInfo kind)
    {
        long limit = LimitOf(kind), room = 0;
        foreach (var slot in inventoryList)
        {
            if (slot.amount < 1) room += limit;
            else if (Holds(slot, kind.inventoryGameObject)) room += Math.Max(0, limit - slot.amount);
        }
        return infiniteSlots && limit > 0 ? long.MaxValue : room;
    }

    /// <summary>Stores what fits: first where there is some of it, then in empty slots.</summary>
    /// <param name="last">The slot that got the last unit.</param>
    int Put(inventoryInfo thing, inventoryInfo kind, int units, out inventoryInfo last)
    {
        int left = units, limit = LimitOf(kind);
        last = null;
        for (int i = 0; i < inventoryList.Count && left > 0; i++)
            if (Holds(inventoryList[i], kind.inventoryGameObject)) Add(inventoryList[i], ref last);

        for (int slots = 0; left > 0 && limit > 0 && slots < MostNewSlots && FreeSlot() is { } free; slots++)
        {
            free.copyInventoryObject(free, kind);
            free.durabilityAmount = thing.durabilityAmount;
            free.objectIsBroken = free.useDurability && free.durabilityAmount <= 0;
            Add(free, ref last);
            LinkWeapon(free);
        }
        return units - left;

        void Add(inventoryInfo slot, ref inventoryInfo last)
        {
            int taken = Math.Min(left, limit - slot.amount);
            if (taken <= 0) return;

            slot.amount += taken;
            left -= taken;
            slot.amountPerUnit = slot.storeTotalAmountPerUnit && thing.amountPerUnit > 0 ? 0 : thing.amountPerUnit;
            last = slot;
        }
    }

    /// <summary>Takes units out of a slot, as a holding of their own that nobody has equipped.</summary>
    static inventoryInfo TakePart(inventoryInfo slot, int units)
    {
        slot.amount -= units;
        return new(slot)
        {
            amount = units, isEquipped = false, quickAccessSlotIndex = -1, projectilesInMagazine = -1, mainWeaponObjectInfo = null, button = null
        };
    }

    /// <summary>Units beyond a slot's limit go to empty slots; what finds no room stays where it is.</summary>
    void SpreadOverfullSlots()
    {
        if (infiniteAmountPerSlot) return;

        for (int i = 0, slots = 0; i < inventoryList.Count; i++)
        {
            var slot = inventoryList[i];
            for (int limit = LimitOf(slot); limit > 0 && slot.amount > limit && slots < MostNewSlots && FreeSlot() is { } free; slots++)
            {
                var part = TakePart(slot, Math.Min(slot.amount - limit, limit));
                free.copyInventoryObject(free, part);
                (free.amount, free.amountPerUnit) = (part.amount, part.amountPerUnit);
            }
        }
    }

    inventoryInfo FreeSlot()
    {
        foreach (var slot in inventoryList)
            if (slot.amount < 1) return slot;
        if (!infiniteSlots) return null;

        AddEmptySlot();
        createMissingInventoryIcons();
        return inventoryList[^1];
    }

    void AddMissingSlots()
    {
        while (!infiniteSlots && inventoryList.Count < inventorySlotAmount) AddEmptySlot();
    }

    void AddEmptySlot()
    {
        inventoryInfo slot = new();
        slot.resetInventoryInfo();
        inventoryList.Add(slot);
    }

    /// <summary>Takes over what is in other slots, each for the one at the same place.</summary>
    public void setNewInventoryList(List<inventoryInfo> newInventoryList)
    {
        Unchoose();
        for (int i = 0; i < Math.Min(inventoryList.Count, newInventoryList?.Count ?? 0); i++) inventoryList[i] = new(newInventoryList[i]);
        Tidy();
        eventOnInventoryListChange.Call();
    }

    /// <summary>After every change: empty slots come last, and each is shown as it is.</summary>
    void Tidy()
    {
        SpreadOverfullSlots();
        AddMissingSlots();
        checkEmptySlots();
        if (inventoryOpened) ShowChosen();
    }
}
