using System.Globalization;

namespace Qorvel;

/// <remarks>Money goes one way and things the other: what arrives is what is paid.</remarks>
public partial class vendorUISystem
{
    /// <summary>Of what never runs out.</summary>
    const int MostAtOnce = 99;

    /// <summary>Whoever sold something by mistake can buy it back.</summary>
    public bool addSoldObjectsToShop = true;
    /// <summary>Follows every price.</summary>
    public string currentObjectSelectedPriceExtraText = "";
    public bool showBuyObjectAmountSign, showSellObjectAmountSign = true;
    public Label currentObjectSelectedPriceText, totalPriceText, totalMoneyAmountAvailableText;

    public EventList eventOnPurchase = new(), eventOnSale = new(), eventOnObjectOutOfStock = new(), eventOnNotEnoughMoney = new(),
        eventOnNotEnoughLevel = new();

    protected override (int Least, int Most) Numbers => currentInventoryObject switch
    {
        { infiniteVendorAmountAvailable: true } when buyingObjects => (1, MostAtOnce),
        { amount: > 0 } thing => (1, thing.amount),
        _ => (0, 0),
    };

    protected override void SetNumber(int number)
    {
        base.SetNumber(number);
        float price = currentInventoryObject is { } thing ? PriceOf(thing) : 0;
        string sign = buyingObjects ? showBuyObjectAmountSign ? "-" : "" : showSellObjectAmountSign ? "+" : "";
        currentObjectSelectedPriceText?.Text = Money(price);
        totalPriceText?.Text = sign + Money(price * numberOfObjectsToUse);
        totalMoneyAmountAvailableText?.Text = Money(mainCurrencySystem?.getCurrentMoneyAmount() ?? 0);
    }

    public void confirmBuyObject()
    {
        if (!menuOpened || sellingObjects || currentInventoryObject is not { } thing) return;

        if (thing is { amount: < 1, infiniteVendorAmountAvailable: false }) eventOnObjectOutOfStock.Call();
        else if (thing.useMinLevelToBuy && thing.minLevelToBuy > Level) eventOnNotEnoughLevel.Call();
        else if (mainCurrencySystem?.canSpendMoneyAmount(PriceOf(thing) * numberOfObjectsToUse) != true) eventOnNotEnoughMoney.Call();
        else if (HandOver(thing, numberOfObjectsToUse) is > 0 and var sold)
        {
            if (!thing.infiniteVendorAmountAvailable) thing.amount -= sold;
            mainCurrencySystem.useMoney(PriceOf(thing) * sold);
            updateCurrentInventoryObjectSlot();
            eventOnPurchase.Call();
            resetNumberOfObjectsToUse();
        }
    }

    public void confirmSellObject()
    {
        if (!menuOpened || buyingObjects || currentInventoryObject is not { } thing || numberOfObjectsToUse < 1) return;

        int units = numberOfObjectsToUse;
        List<inventoryInfo> given = [];
        if (!playerInventoryManager.Remove(slot => IsSoldAs(slot, thing), units * ContentOf(thing), given)) return;

        thing.amount -= units;
        if (addSoldObjectsToShop && !thing.useDurability) Stock.Add(stock, thing, units);
        else if (addSoldObjectsToShop) given.ForEach(worn => Stock.Add(stock, worn, worn.amount));
        mainCurrencySystem?.increaseTotalMoneyAmount(PriceOf(thing) * units);
        if (thing.amount < 1) removeButton();
        else updateCurrentInventoryObjectSlot();
        eventOnSale.Call();
        resetNumberOfObjectsToUse();
    }

    int Level => mainPlayerExperienceSystem?.getCurrentLevel() ?? 0;

    float PriceOf(inventoryInfo thing) => (buyingObjects ? thing.vendorPrice : thing.sellPrice)
        * (thing is { objectIsBroken: true, sellMultiplierIfObjectIsBroken: > 0 } ? thing.sellMultiplierIfObjectIsBroken : 1);

    string Money(float amount) => amount.ToString(CultureInfo.InvariantCulture) + currentObjectSelectedPriceExtraText;

    /// <summary>A shop sells boxes where the bag counts cartridges.</summary>
    static int ContentOf(inventoryInfo thing) => !thing.storeTotalAmountPerUnit ? 1
        : Math.Max(1, Qorvel_Utils.Manager<inventoryListManager>()?.getInventoryObjectAmountPerUnitByName(thing.Name) ?? 1);

    /// <returns>How many the player got.</returns>
    int HandOver(inventoryInfo thing, int wanted)
    {
        if (thing.spawnObject || thing.cantBeStoredOnInventory)
        {
            var template = thing.useCustomObjectToDrop ? thing.customObjectToDrop : Qorvel_Utils.getInventoryPrefabByName(thing.Name);
            if (template == null || currentInventoryBankSystem is not { } shop) return 0;

            var place = shop.getPositionToSpawnObjects() ?? shop.Transform;
            if (inventoryListManager.spawnInventoryObject(template, place, wanted, thing) is not null) return wanted;

            template.Clone(place.Position, place.Rotation).Active = true;
            return 1;
        }

        int content = ContentOf(thing), taken = playerInventoryManager.tryToPickUpObject(new(thing) { amount = wanted * content });
        // nobody buys half a box
        if (taken % content is > 0 and var rest) playerInventoryManager.removeObjectAmountFromInventoryByName(thing.Name, rest);
        if (taken < content) playerInventoryManager.showInventoryFullMessage();
        return taken / content;
    }

    static bool IsSoldAs(inventoryInfo slot, inventoryInfo thing) =>
        slot.canBeSold && slot.Name == thing.Name && slot.objectIsBroken == thing.objectIsBroken;

    /// <summary>One entry for each kind, though worn things are worth what they are.</summary>
    List<inventoryInfo> WhatCanBeSold()
    {
        List<inventoryInfo> all = [];
        foreach (var slot in playerInventoryManager.getInventoryList())
        {
            if (slot is not { amount: > 0, canBeSold: true }) continue;

            if (all.Find(other => IsSoldAs(slot, other)) is { } known) known.amount += slot.amount;
            else all.Add(new(slot));
        }
        foreach (var thing in all) thing.amount /= ContentOf(thing);
        return all.FindAll(thing => thing.amount > 0);
    }
}
