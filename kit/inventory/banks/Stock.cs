namespace Qorvel;

/// <summary>Works with what a bank holds: a list of records, each with its amount.</summary>
static class Stock
{
    static inventoryListManager Master => Qorvel_Utils.Manager<inventoryListManager>();

    /// <returns>Null for an element that means no object of the master list.</returns>
    public static inventoryInfo Make(inventoryListElement element)
    {
        if (Master?.getInventoryInfoFromListElement(element) is not { } kind) return null;

        inventoryInfo thing = new(kind) { amount = element.amount, projectilesInMagazine = element.projectilesInMagazine };
        element.Describe(thing);
        return thing;
    }

    /// <param name="buyFactor">Times the master list's price; null for the element's own. The same for what is paid for it.</param>
    public static void SetPrices(inventoryInfo thing, inventoryListElement element, float? buyFactor, float? sellFactor, bool isInfinite)
    {
        thing.vendorPrice = buyFactor is { } buy ? thing.vendorPrice * buy : element.vendorPrice;
        thing.sellPrice = sellFactor is { } sell ? thing.sellPrice * sell : element.sellPrice;
        thing.infiniteVendorAmountAvailable = isInfinite || element.infiniteAmount || element.infiniteVendorAmountAvailable;
        if (element.useMinLevelToBuy) (thing.useMinLevelToBuy, thing.minLevelToBuy) = (true, element.minLevelToBuy);
        thing.spawnObject = element.spawnObject;
    }

    public static void Add(List<inventoryInfo> stock, string name, int amount)
    {
        if (amount < 1) return;

        if (stock.Find(thing => thing.Name == name) is { } known) known.amount += amount;
        else if (Master?.getInventoryInfoFromName(name) is { } kind) stock.Add(new(kind) { amount = amount });
    }

    /// <summary>The thing as it is: worn ones aren't mixed with others.</summary>
    public static void Add(List<inventoryInfo> stock, inventoryInfo thing, int amount)
    {
        // what was sold out is there again, at its old price
        if (stock.Find(other => other.Name == thing.Name && (IsSoldOut(other) || !thing.useDurability && !other.useDurability)) is { } known)
        {
            known.amount += amount;
            if (thing.useDurability) (known.durabilityAmount, known.objectIsBroken) = (thing.durabilityAmount, thing.objectIsBroken);
        }
        else stock.Add(new(thing) { amount = amount, isEquipped = false, quickAccessSlotIndex = -1, button = null, mainWeaponObjectInfo = null });
    }

    /// <summary>Another one of its kind takes the place of what was sold out.</summary>
    public static void CloseGaps(List<inventoryInfo> stock)
    {
        foreach (var thing in stock.FindAll(thing => thing.amount > 0 && stock.Exists(other => IsSoldOut(other) && other.Name == thing.Name)))
        {
            stock.Remove(thing);
            Add(stock, thing, thing.amount);
        }
    }

    static bool IsSoldOut(inventoryInfo thing) => thing is { amount: < 1, infiniteVendorAmountAvailable: false };

    /// <returns>-1 when there is none.</returns>
    public static int Count(List<inventoryInfo> stock, string name)
    {
        int sum = stock.Where(thing => thing.Name == name).Sum(thing => thing.amount);
        return sum > 0 ? sum : -1;
    }

    /// <summary>From as many entries as it takes.</summary>
    public static void Remove(List<inventoryInfo> stock, string name, int amount)
    {
        foreach (var thing in stock.FindAll(thing => thing.Name == name))
        {
            int part = Math.Min(Math.Max(0, amount), thing.amount);
            thing.amount -= part;
            amount -= part;
            if (thing.amount < 1) stock.Remove(thing);
        }
    }
}
