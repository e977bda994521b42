/*
 * Plays thousands of random moves with crafting, machines, banks, trade, chests and crates, and
 * checks after each that nothing was lost or gained. Goods are all converted into the ore they
 * contain, so one number, all, can be compared with what Everywhere counts. The test changes that
 * number itself where ore rightly enters or leaves: chests, crates and repairs. Money is checked
 * against the value of the shop's stock. Recipes, holds and the contents of chest and crate have
 * to agree, or the sums fail though the game is right.
 */
namespace HollowHunt.Tests;

/// <remarks>What is made, mined, smelted, traded, found and put up, whatever interrupts it.</remarks>
public partial class ConservationTests
{
    const string Ore = "Ore", Bar = "Bar", Knife = "Knife", Lamp = "Lamp", Coal = "Coal";

    /// <summary>Ore that is in one of each. A knife and a lamp can be taken apart without any loss.</summary>
    static readonly Dictionary<string, int> holds = new() { [Ore] = 1, [Bar] = 3, [Knife] = 12, [Lamp] = 6 };
    /// <summary>
    /// Buying and selling use the same price, so goods and coins can be exchanged back and forth
    /// without gain.
    /// </summary>
    static readonly Dictionary<string, int> costs = new() { [Ore] = 2, [Bar] = 7, [Knife] = 30, [Lamp] = 13 };

    /// <summary>
    /// With 4 or 5 slots the bag is soon full and things have to stay where they are or fall to the
    /// ground; with 40 there is room. Each row has its own fixed seed, so a failure can be
    /// repeated.
    /// </summary>
    [Theory, InlineData(1, 4), InlineData(2, 5), InlineData(3, 40)]
    public void Whoever_works_and_trades_keeps_every_lump_and_every_coin(int seed, int slots)
    {
        const int purseful = 400, heap = 500;
        Chance.Seed(seed);
        craftingUISystem menu = new() { menuPanelObject = new("Menu"), craftingBlueprintInfoTemplateDataList = Recipes() };
        craftingSystem craft = new() { craftingSystemEnabled = true, mainCraftingUISystem = menu };
        menu.mainCraftingSystem = craft;
        vendorUISystem trade = new()
        {
            vendorObjectSlotPanel = new("Slot") { new vendorObjectSlotPanel() }, vendorCategorySlotPanel = new("Kind") { new vendorCategorySlotPanel() }
        };
        currencySystem purse = new() { currentMoneyAmount = purseful };
        Belongings world = new(bag =>
        {
            (bag.inventorySlotAmount, bag.amountPerSlot) = (slots, 9);
            bag.mainVendorUISystem = trade;
        },
            [menu, craft, trade, purse, new Body { IsKinematic = true }, new CapsuleCollider()],
            [new inventoryInfo { Name = Coal }, .. holds.Keys.Select(name => new inventoryInfo
            {
                Name = name, canBeSold = true, vendorPrice = costs[name], sellPrice = costs[name], canBeDropped = true, useDurability = name == Knife,
                durabilityAmount = 10, maxDurabilityAmount = 10,
            })]);
        (trade.playerInventoryManager, trade.mainCurrencySystem) = (world.Bag, purse);

        inventoryBankSystem shop = new()
        {
            useInventoryFromThisBank = true, useAsVendorSystem = true,
            inventoryListManagerList = [.. holds.Keys.Select(name => new inventoryListElement
            {
                inventoryObjectName = name, amount = 12, vendorPrice = costs[name], sellPrice = costs[name]
            })],
        };
        inventoryBankSystem store = new() { useInventoryFromThisBank = true }, bunker = new() { useInventoryFromThisBank = true },
            drawer = new() { useInventoryFromThisBank = true };
        materialsZoneSystem rock = new()
        {
            materialExtractionAmount = 3, materialExtractionRate = .05f, materialZoneInfoList = [new() { materialName = Ore, materialAmount = heap }]
        };
        materialExtractionStationSystem drill = new() { mainInventoryBankSystem = store };
        // Source and target are the same store, so the drill's ore and the mill's bars lie
        // together there. Three ore become one bar, which counts as three, so the mill leaves the
        // total alone. Its coal comes from a bank apart.
        processStationSystem mill = new()
        {
            materialProcessNameList = [Bar], processRate = .05f, inventoryBankMaterialsSource = store, inventoryBankMaterialsProcessed = store,
            useEnergyToExtract = true, energyToUseAmount = 1, useEnergyRate = .1f, maxEnergyAmount = 5, useEnergyFromInventoryBank = true,
            energyObjectName = Coal, inventoryBankEnergySource = bunker,
        };
        // each time it is filled there is as much in it
        chestSystem chest = new()
        {
            refillChestAfterDelay = true, timeOpenedAfterEmpty = .1f, refilledTime = .1f,
            chestPickUpList =
            [
                new() { chestPickUpTypeList = [new() { name = Ore, amount = 2, quantity = 3 }, new() { name = Lamp, amount = 1, quantity = 1 }] }
            ],
        };
        // Ore in what one filling or one crate gives: three times 2 ore and a lamp of 6 make 12, a
        // bar of 3 and a knife of 12 make 15. Change these together with the contents.
        const int chestful = 12, crateful = 15;
        craftingWorkbenchSystem bench = new() { workbenchID = 4, storeCraftedObjectsOnInventoryBank = true, mainInventoryBankSystem = drawer };
        Add(new("Rock") { rock });
        Add(new("Chest") { chest });
        Add(new("Works") { drill, mill, bench, new SceneObject("Store") { store }, new SceneObject("Bunker") { bunker }, new SceneObject("Drawer") { drawer },
            new SceneObject("Shop") { shop } });
        RunFrame();
        bunker.addInventoryObjectByName(Coal, 60);
        // Taken after the first frame and before any move. 500 in the rock and twelve of each kind
        // in the shop, 12 times 22, make 764. The shop's goods are worth 12 times 52, which is
        // 624. Coal contains no ore and is followed separately.
        int all = Everywhere(), tradedFor = Stock(), coal = 60;
        HashSet<string> happened = [];

        // A move whose guard does not hold does nothing, but time may still pass and the sums are
        // still checked.
        for (int move = 0; move < 2500; move++)
        {
            string name = Chance.Pick([.. holds.Keys]);
            int some = Chance.Range(1, 6);
            string did = "", before = world.Slots;
            switch (Chance.Range(0, 18))
            {
                case 0:
                    did = "menu";
                    menu.openOrCloseMenuPanel(!menu.menuOpened);
                    break;
                case 1 or 2 when menu.menuOpened:
                    did = "make";
                    menu.showBlueprintList();
                    menu.updateObjectSelectedName("Things", name);
                    menu.currentAmountToCreate = some;
                    menu.confirmToCreate();
                    break;
                case 3 when menu.menuOpened && world.Bag.getInventoryObjectIndexByName(name) is >= 0 and var slot:
                    did = "take apart";
                    menu.showInventoryList();
                    menu.currentObjectSelectedIndex = slot;
                    menu.updateObjectSelectedName("Things", name);
                    menu.updateObjectPanelInfo();
                    menu.disassembleObject();
                    break;
                case 4:
                    did = "bench";
                    if (Chance.Share < .5f) bench.activateWorkbench(world.Character);
                    else bench.deactivateWorkBench(world.Character);
                    break;
                case 5:
                    did = "strike";
                    rock.checkMaterialZoneToExtractExternally();
                    break;
                case 6:
                    did = "machines";
                    if (Chance.Share < .5f) drill.toggleExtraction();
                    else mill.toggleProcessStation();
                    break;
                case 7 or 8 when Scenes.FindAll<pickUpObject>() is { Count: > 0 } ground:
                    did = "pick up";
                    var pickup = Chance.Pick(ground);
                    pickup.takeWithTrigger = false;
                    pickup.getComponents();
                    pickup.setCurrentUser(world.Character);
                    pickup.pickObjectByButton();
                    // When the bag takes only a part, the rest stays on the ground with its amount
                    // and goes on being counted.
                    if (pickup.amount < 1) pickup.SceneObject.DestroyNow();
                    break;
                case 9:
                    did = "fetch";
                    var from = Chance.Share < .5f ? store : drawer;
                    some = Math.Min(some, In(from, name));
                    // Pick returns how many went into the bag, and just that many leave the bank.
                    // With a full bag the remainder stays where it was.
                    if (some > 0) from.removeObjectAmountFromInventory(name, world.Pick(name, some));
                    break;
                // The guard does part of the work: it takes the things out of the bag, and the
                // store receives them only if that succeeded. The test of Held comes first, so
                // removal is not even tried when there are too few.
                case 10 when world.Held(name) >= some && world.Bag.removeObjectAmountFromInventoryByName(name, some):
                    did = "store";
                    store.addInventoryObjectByName(name, some);
                    break;
                case 11 or 12:
                    did = "trade";
                    trade.setCurrentInventoryBankSystem(shop.SceneObject);
                    trade.openOrCloseVendorMenu(true);
                    bool sells = Chance.Share < .5f;
                    // The mode is set before the thing is chosen, since the index is looked up in
                    // the list that is shown then.
                    if (sells) trade.setSellMode();
                    trade.setObjectInfo(trade.vendorInventoryList.FindIndex(thing => thing.Name == name));
                    // Choosing the thing already counts as one, so the loop adds one less than the
                    // number wanted.
                    for (int i = 1; i < some; i++) trade.addObjectToUse();
                    if (sells) trade.confirmSellObject();
                    else trade.confirmBuyObject();
                    trade.openOrCloseVendorMenu(false);
                    break;
                case 14:
                    did = "chest";
                    // Asked before the two calls below, because they change the state. A chest
                    // that is still open is not being filled anew and adds nothing.
                    if (!chest.opened) all += chestful;
                    chest.openOrCloseChest();
                    chest.openOrCloseChest();
                    break;
                // No new crates while much is lying about, which keeps the number of pickups
                // within bounds.
                case 15 when Scenes.FindAll<pickUpObject>().Count < 30:
                    did = "crate";
                    all += crateful;
                    var crate = Crateful();
                    // whoever strikes once more gets nothing more
                    for (int i = 0; i < 3; i++) applyDamage.Hurt(crate, new(some * 5, Vector3.UnitZ, default, world.Character, world.Character));
                    crate.Get<crate>().breakCrate();
                    break;
                case 16 or 17 when menu.menuOpened && world.Bag.getInventoryObjectIndexByName(Knife) is >= 0 and var worn:
                    did = "repair";
                    // Some knives are left as they are, so repair is also tried on one that may
                    // need none. The durability is read after the wear and before the repair, so
                    // the comparison below sees the repair alone.
                    if (Chance.Share < .7f) world.Bag.addOrRemoveDurabilityAmountToObjectByName(Knife, worn, -some, false);
                    var knife = world.Bag.inventoryList[worn];
                    float sound = knife.durabilityAmount;
                    menu.showInventoryList();
                    menu.currentObjectSelectedIndex = worn;
                    menu.updateObjectSelectedName("Things", Knife);
                    menu.activateRepairObject("Things", Knife);
                    // it costs a bar, and only whoever gets something for it
                    if (knife.durabilityAmount > sound) all -= holds[Bar];
                    break;
                case 13 when move % 3 == 0:
                    did = "load";
                    // what was being made goes on from the saved game, and nothing of it was taken before
                    Qorvel_Utils.setCraftObjectInTimeInfoList(world.Character, Qorvel_Utils.getCraftObjectInTimeInfoList(world.Character).Take(2).ToList());
                    break;
            }
            // Noted before time runs on, so a lamp finished during Run is not credited to this
            // move.
            if (world.Slots != before) happened.Add(did);
            if (Chance.Share < .3f) Run(.1f);

            Assert.True(Everywhere() == all, $"{Everywhere()} instead of {all} after move {move} ({did}, {name} {some})");
            // What the purse loses the shop must lose in goods. After one bar is bought for 7, 393
            // + 624 equals 400 + 617.
            Assert.True(purse.getCurrentMoneyAmount() + tradedFor == purseful + Stock(), $"money is wrong after move {move} ({did}, {name} {some})");
            int left = bunker.getInventoryObjectAmountByName(Coal);
            // Nobody brings new coal, so the bunker may only become emptier.
            Assert.True(left <= coal);
            coal = left;
        }
        // Each of these must have changed the bag at least once, or the sums would have held
        // merely because little happened.
        Assert.Superset(new HashSet<string> { "make", "take apart", "trade", "fetch", "repair", "pick up" }, happened);

        // somebody dies over his work
        menu.openOrCloseMenuPanel(true);
        menu.updateObjectSelectedName("Things", Lamp);
        // A lamp takes .2 to make, so its maker dies while it is under way. Running for 2 goes
        // well past that time, and the ore must be found somewhere all the same.
        menu.confirmToCreate();
        applyDamage.killCharacter(world.Character);
        Run(2);
        Assert.Equal(all, Everywhere());

        SceneObject Crateful()
        {
            dropPickUpSystem inside = new()
            {
                dropPickUpList =
                [
                    new() { dropPickUpTypeList = [new() { name = Bar, amount = 1, quantity = 1 }, new() { name = Knife, amount = 1, quantity = 1 }] }
                ]
            };
            crate breaks = new() { timeToRemove = .1f };
            SceneObject whole = new("Crate")
            {
                breaks, inside, new BoxCollider(),
                new health { healthAmount = 9, maxHealthAmount = 9, deadFuncionCall = { breaks.breakCrate, inside.createDropPickUpObjects } },
            };
            Add(whole);
            // Lets the parts of the crate start before the first blow falls.
            RunFrame();
            return whole;
        }

        int Stock() => holds.Keys.Sum(name => costs[name] * In(shop, name));

        // Adds up the ore in the rock, in bag, banks and shop, and in whatever lies on the ground.
        // Pickups without an inventory object, and coal, count as 0. What is in an unopened chest
        // or a whole crate is not seen here, which is why the loop adds it on opening.
        int Everywhere() => rock.getRemainMaterialsAmount()
            + holds.Sum(kind => kind.Value * (world.Held(kind.Key) + In(store, kind.Key) + In(drawer, kind.Key) + In(shop, kind.Key)))
            + Scenes.FindAll<pickUpObject>().Sum(lying => holds.GetValueOrDefault(lying.inventoryObjectManager?.inventoryObjectInfo.Name ?? "") * lying.amount);
    }

    /// <summary>
    /// A negative answer from the bank counts as none, so it cannot lower the sums.
    /// </summary>
    static int In(inventoryBankSystem bank, string name) => Math.Max(0, bank.getInventoryObjectAmountByName(name));

    /// <summary>
    /// Taking apart gives back exactly what making costs, also for a broken thing. In ore a knife
    /// is 3 bars and 3 ore, 3 times 3 plus 3, or 12; a lamp is 3 plus 3, or 6. These are the
    /// numbers in holds. A repair costs a bar that goes into nothing, so the loop subtracts it.
    /// </summary>
    static List<craftingBlueprintInfoTemplateData> Recipes()
    {
        static List<craftingIngredientObjectInfo> Of(int bars, int ore) =>
            [new() { Name = Bar, amountRequired = bars }, new() { Name = Ore, amountRequired = ore }];

        return
        [
            new()
            {
                Name = "Things", craftingBlueprintInfoTemplateList =
                [
                    new()
                    {
                        Name = Ore, isRawMaterial = true,
                        processMaterialInfoList = [new() { materialProcessedName = Bar, materialAmountNeeded = 3, materialAmountToObtain = 1 }]
                    },
                    new() { Name = Bar, isRawMaterial = true },
                    new()
                    {
                        Name = Knife, craftingIngredientObjectInfoList = Of(3, 3), disassembleIngredientObjectInfoList = Of(3, 3),
                        brokenIngredientObjectInfoList = Of(3, 3), repairIngredientObjectInfoList = [new() { Name = Bar, amountRequired = 1 }]
                    },
                    new()
                    {
                        Name = Lamp, craftObjectInTime = true, timeToCraftObject = .2f, craftingIngredientObjectInfoList = Of(1, 3),
                        disassembleIngredientObjectInfoList = Of(1, 3), brokenIngredientObjectInfoList = Of(1, 3)
                    },
                ]
            }
        ];
    }
}
