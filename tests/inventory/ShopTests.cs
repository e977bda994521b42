/*
 * Runs a vendor menu between a two-slot bag, a purse of 50 and a bank that acts as the shop, and
 * checks money, bag and stock together after a deal. The constructor wires these up and opens the
 * menu, which starts out buying. Choose then picks a line and a count, a confirm call makes the
 * deal, and Now reads the three results. The lines on offer depend on the mode, so the mode is set
 * before a name is looked up.
 */
namespace HollowHunt.Tests;

/// <summary>What arrives is what is paid, both ways.</summary>
public class ShopTests : SceneTest
{
    readonly vendorUISystem menu = new();
    readonly currencySystem purse = new() { currentMoneyAmount = 50 };
    readonly inventoryBankSystem shop = new()
    {
        useInventoryFromThisBank = true, useAsVendorSystem = true,
        inventoryListManagerList =
            [new() { inventoryObjectName = "Apple", amount = 9, vendorPrice = 4 }, new() { inventoryObjectName = "Box", amount = 3, vendorPrice = 10 }],
    };
    readonly Belongings world;

    public ShopTests()
    {
        // Apples stack to 5 and there are 2 slots, so 9 apples (5 + 4) leave no slot for anything
        // else.
        world = new(bag =>
        {
            (bag.inventorySlotAmount, bag.amountPerSlot) = (2, 30);
            bag.mainVendorUISystem = menu;
        }, [purse, menu],
            new inventoryInfo { Name = "Apple", sellPrice = 2, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 5 },
            new inventoryInfo { Name = "Box", sellPrice = 5, amountPerUnit = 10, storeTotalAmountPerUnit = true },
            new inventoryInfo { Name = "Knife", sellPrice = 10, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1 });
        (menu.playerInventoryManager, menu.mainCurrencySystem) = (world.Bag, purse);
        menu.vendorObjectSlotPanel = new("Slot") { new vendorObjectSlotPanel() };
        menu.vendorCategorySlotPanel = new("Kind") { new vendorCategorySlotPanel() };
        Add(new("Shop") { shop });
        RunFrame();
        menu.setCurrentInventoryBankSystem(shop.SceneObject);
        menu.openOrCloseVendorMenu(true);
    }

    void Choose(string name, int amount)
    {
        // The first line of that name is taken; a name without a line would hand over index -1.
        menu.setObjectInfo(menu.vendorInventoryList.FindIndex(thing => thing.Name == name));
        // A fresh choice already stands at one unit, so n units need n - 1 additions.
        for (int i = 1; i < amount; i++) menu.addObjectToUse();
    }

    (int Money, int Held, int InShop) Now(string name) =>
        ((int)purse.getCurrentMoneyAmount(), world.Held(name), Math.Max(0, shop.getInventoryObjectAmountByName(name)));

    [Fact]
    public void One_pays_for_what_one_gets_and_is_paid_for_what_one_gives()
    {
        Choose("Apple", 8);
        menu.confirmBuyObject();
        // 8 apples at 4 cost 32 of the 50.
        Assert.Equal((18, 8, 1), Now("Apple"));
        Choose("Apple", 1);
        menu.confirmBuyObject();
        Assert.Equal((14, 9, 0), Now("Apple"));

        // the bag is full of apples by now, and money is short for two
        Choose("Box", 2);
        menu.confirmBuyObject();
        Assert.Equal((14, 0, 3), Now("Box"));
        // One box costs 10 and the purse holds 14, so here the missing slot alone must stop the
        // deal.
        Choose("Box", 1);
        menu.confirmBuyObject();
        Assert.Equal((14, 0, 3), Now("Box"));

        menu.setSellMode();
        Choose("Apple", 9);
        menu.confirmSellObject();
        // Selling pays sellPrice, not vendorPrice: 9 x 2 = 18 on top of 14.
        Assert.Equal((32, 0, 9), Now("Apple"));

        menu.setBuyMode();
        Choose("Box", 1);
        menu.confirmBuyObject();
        // A box is bought as one piece for 10 but lands in the bag as its 10 units.
        Assert.Equal((22, 10, 2), Now("Box"));
        menu.setSellMode();
        Choose("Box", 1);
        menu.confirmSellObject();
        // Those 10 units go back as one box for 5; paying for each unit would give 50.
        Assert.Equal((27, 0, 3), Now("Box"));
    }

    [Fact]
    public void Whoever_sells_his_good_knife_keeps_the_broken_one()
    {
        world.Pick("Knife", 2);
        var slots = world.Bag.inventoryList.FindAll(slot => slot.Name == "Knife");
        slots[0].objectIsBroken = true;

        menu.setSellMode();
        // Both lines are called Knife, so the whole one is found by its flag and not through
        // Choose.
        menu.setObjectInfo(menu.vendorInventoryList.FindIndex(thing => !thing.objectIsBroken));
        menu.confirmSellObject();

        Assert.Equal((60, 1), ((int)purse.getCurrentMoneyAmount(), world.Held("Knife")));
        Assert.True(world.Bag.inventoryList.Find(slot => slot.Name == "Knife").objectIsBroken);
    }

    [Fact]
    public void What_is_bought_back_is_as_worn_as_it_was_and_what_was_sold_out_has_its_old_price()
    {
        // Set on the listed kinds before the pick, so that the picked knives carry a durability.
        foreach (var kind in world.List.inventoryCategoryInfoList[0].inventoryList) kind.useDurability = kind.Name == "Knife";
        world.Pick("Knife", 2);
        var knives = world.Bag.inventoryList.FindAll(slot => slot.Name == "Knife");
        (knives[0].durabilityAmount, knives[0].isEquipped) = (30, true);
        menu.setSellMode();
        Choose("Knife", 1);
        menu.confirmSellObject();
        // The knife at 30 is the equipped one; the spare at 100 has to go first.
        Assert.Equal(30, world.Bag.inventoryList.Find(slot => slot.Name == "Knife").durabilityAmount);
        // Sells the other knife without a new choice.
        menu.confirmSellObject();
        Assert.Equal([100, 30], menu.currentInventoryBankSystem.bankInventoryList.FindAll(thing => thing.Name == "Knife").ConvertAll(k => k.durabilityAmount));

        menu.setBuyMode();
        // Finds the first knife line, the one at 100, which leaves the one at 30 in the shop.
        Choose("Knife", 1);
        menu.confirmBuyObject();
        menu.setBuyMode();
        // one line is enough for the one that is left
        Assert.Equal([(1, 30)], menu.vendorInventoryList.FindAll(thing => thing.Name == "Knife").ConvertAll(k => (k.amount, k.durabilityAmount)));
        menu.setSellMode();
        Choose("Knife", 1);
        menu.confirmSellObject();

        menu.setBuyMode();
        Choose("Apple", 9);
        menu.confirmBuyObject();
        menu.setSellMode();
        Choose("Apple", 1);
        menu.confirmSellObject();
        // All 9 apples were bought, so this sale must restore the line at price 4; Single also
        // rejects a second line.
        Assert.Equal((1, 4f), shop.bankInventoryList.FindAll(thing => thing.Name == "Apple").ConvertAll(thing => (thing.amount, thing.vendorPrice)).Single());
    }
}
