/*
 * Tests crafting, repair, taking apart and the extraction and processing machines by counting what
 * goes in and what comes out. The constructor, which xUnit runs anew for every test, ties menu and
 * crafting system together, sets up three blueprints and puts both into a small Belongings. The
 * first tests then work through the menu: open it, choose a thing by category and name, set the
 * amount, confirm. The last two build machines with their own banks and let time run. Results are
 * read from `All`, from the banks and from the messages gathered in `told`.
 */
namespace HollowHunt.Tests;

/// <summary>Nothing is made of nothing, and nothing vanishes on the way.</summary>
public class CraftingTests : SceneTest
{
    /// <summary>
    /// Two lamps turn the first message into "Lamp x 2", while a refusal says "no". The tests tell
    /// success from failure by these.
    /// </summary>
    readonly craftingUISystem menu = new()
    {
        menuPanelObject = new("Menu"), messageOnObjectCreated = "-OBJECT--AMOUNT-", messageOnUnableToCreateObject = "no"
    };
    readonly craftingSystem craft = new() { craftingSystemEnabled = true };
    readonly Belongings world;
    readonly List<string> told = [];

    public CraftingTests()
    {
        menu.mainCraftingSystem = craft;
        craft.mainCraftingUISystem = menu;
        // Both events write to one list, so its last entry is the outcome of the latest attempt.
        foreach (var said in (EventList<string>[])[menu.eventOnObjectCreated, menu.eventOnObjectNotCreated]) said.AddListener(told.Add);
        menu.craftingBlueprintInfoTemplateDataList.Add(new()
        {
            Name = "Things", craftingBlueprintInfoTemplateList =
            [
                new()
                {
                    // Bar is listed twice on purpose: a batch costs 3 + 1 = 4 bars and 2 boards
                    // and gives 2 knives. A check that looks at each entry alone would find 3 bars
                    // enough.
                    Name = "Knife", amountObtained = 2, craftingIngredientObjectInfoList = [Part("Bar", 3), Part("Bar", 1), Part("Board", 2)],
                    disassembleIngredientObjectInfoList = [Part("Bar", 1)], repairIngredientObjectInfoList = [Part("Bar", 2)]
                },
                new()
                {
                    Name = "Bar", isRawMaterial = true,
                    processMaterialInfoList = [new() { materialProcessedName = "Dust", materialAmountNeeded = 3, materialAmountToObtain = 1 }]
                },
                new() { Name = "Lamp", craftObjectInTime = true, timeToCraftObject = 1, craftingIngredientObjectInfoList = [Part("Bar", 2)] },
            ]
        });
        // With five slots of six, 9 bars, 5 boards and 6 dust already fill four of them.
        world = new(bag => (bag.inventorySlotAmount, bag.amountPerSlot) = (5, 6), [menu, craft],
            new inventoryInfo { Name = "Bar" }, new inventoryInfo { Name = "Board" }, new inventoryInfo { Name = "Dust" }, new inventoryInfo { Name = "Lamp" },
            new inventoryInfo { Name = "Knife", useDurability = true });
        RunFrame();
    }

    static craftingIngredientObjectInfo Part(string name, int amount) => new() { Name = name, amountRequired = amount };

    /// <summary>In the bag and on the ground.</summary>
    int All(string name) => world.Held(name)
        + Scenes.FindAll<pickUpObject>().Where(p => p.inventoryObjectManager?.inventoryObjectInfo?.Name == name).Sum(p => p.amount);

    [Fact]
    public void Parts_are_taken_from_all_slots_and_what_finds_no_room_lies_there()
    {
        world.Pick("Bar", 9);
        world.Pick("Board", 5);
        world.Pick("Dust", 6);
        menu.openOrCloseMenuPanel(true);
        menu.updateObjectSelectedName("Things", "Knife");
        // Three batches would need 12 bars and 6 boards. Two take 8 and 4 and leave 1 of each,
        // with 4 knives made, and the third is refused.
        menu.currentAmountToCreate = 3;

        // the parts last for two
        menu.confirmToCreate();

        Assert.Equal((1, 1, 4), (All("Bar"), All("Board"), All("Knife")));
        Assert.Equal("no", told[^1]);
        // Bar has a blueprint, but no ingredients to craft it from. Asking for one must not give
        // it for nothing.
        menu.updateObjectSelectedName("Things", "Bar");
        menu.currentAmountToCreate = 1;
        menu.confirmToCreate();
        Assert.Equal(1, All("Bar"));
    }

    [Fact]
    public void Work_that_takes_time_takes_its_parts_in_the_end_and_goes_on_after_loading()
    {
        world.Pick("Bar", 5);
        menu.openOrCloseMenuPanel(true);
        menu.updateObjectSelectedName("Things", "Lamp");
        menu.currentAmountToCreate = 2;
        menu.confirmToCreate();
        // The order has begun, but the parts are still there; they are paid for when the work is
        // done.
        Assert.Equal((5, 0), (All("Bar"), All("Lamp")));
        // Saved while the work is running and the parts are unpaid, to be loaded again after they
        // have been spent.
        var saved = Qorvel_Utils.getCraftObjectInTimeInfoList(world.Character);

        // Two lamps at one second each are handed over together after two seconds, so at 1.9 there
        // is not even the first.
        Run(1.9f);
        Assert.Equal(0, All("Lamp"));
        Run(.3f);
        Assert.Equal((1, 2, "Lamp x 2"), (All("Bar"), All("Lamp"), told[^1]));

        // The loaded work runs its time again, but needs 4 bars where 1 is left. It must end with
        // a refusal and leave nothing waiting.
        Qorvel_Utils.setCraftObjectInTimeInfoList(world.Character, saved);
        Run(3);
        Assert.Equal((1, 2, "no", false), (All("Bar"), All("Lamp"), told[^1], craft.anyObjectToCraftInTimeActive()));
    }

    [Fact]
    public void A_worn_thing_is_mended_for_its_price_or_taken_apart()
    {
        // The knife is worn but not broken, so with this on it could not be mended.
        menu.repairObjectsOnlyIfFullyBroken = false;
        world.Pick("Knife", 1);
        world.Pick("Bar", 3);
        world.Bag.addOrRemoveDurabilityAmountToObjectByName("Knife", 0, -60, false);
        menu.openOrCloseMenuPanel(true);
        menu.showInventoryList();
        Choose("Knife");
        menu.activateRepairObject("Things", "Knife");
        // Mending costs 2 of the 3 bars. The knife was picked first and so lies in slot 0.
        Assert.Equal((1, 100), (All("Bar"), world.Bag.inventoryList[0].durabilityAmount));

        Choose("Knife");
        menu.disassembleObject();
        Assert.Equal((2, 0), (All("Bar"), All("Knife")));
        // The knife is gone by now, so a second try must not give another bar.
        menu.disassembleObject();
        Assert.Equal(2, All("Bar"));

        void Choose(string name)
        {
            // The index is looked up anew each time, since slots may have changed, and the panel
            // is refreshed last from the new choice.
            menu.currentObjectSelectedIndex = world.Bag.getInventoryObjectIndexByName(name);
            menu.updateObjectSelectedName("Things", name);
            menu.updateObjectPanelInfo();
        }
    }

    [Fact]
    public void Blows_and_machines_get_out_what_a_place_holds_and_not_more()
    {
        materialsZoneSystem rock = new()
        {
            materialExtractionAmount = 2, materialExtractionRate = .1f,
            materialZoneInfoList = [new() { materialName = "Bar", materialAmount = 9, maxMaterialAmount = 9 }]
        };
        // The rock gives material through its damage event, and has health enough to outlast the
        // blow.
        health stands = new() { healthAmount = 1000, maxHealthAmount = 1000, eventOnDamage = { rock.checkMaterialZoneToExtractExternally } };
        inventoryBankSystem store = new() { useInventoryFromThisBank = true }, coal = new() { useInventoryFromThisBank = true };
        materialExtractionStationSystem drill = new() { mainInventoryBankSystem = store };
        processStationSystem mill = new()
        {
            materialProcessNameList = ["Dust"], processRate = .1f, inventoryBankMaterialsSource = store, inventoryBankMaterialsProcessed = store,
            useEnergyToExtract = true, energyToUseAmount = 1, useEnergyRate = .1f, maxEnergyAmount = 5, useEnergyFromInventoryBank = true,
            energyObjectName = "Lamp", inventoryBankEnergySource = coal,
        };
        Add(new("Rock") { rock, stands, new BoxCollider() });
        Add(new("Machines") { drill, mill, new SceneObject("Store") { store }, new SceneObject("Coal") { coal } });
        RunFrame();

        applyDamage.Hurt(rock.SceneObject, new(10, Vector3.UnitZ, default, world.Character, world.Character));
        Assert.Equal((2, 7), (All("Bar"), rock.getRemainMaterialsAmount()));

        // Of the 7 bars left, steps of 2 take 2, 2, 2 and then 1. The drill then switches itself
        // off.
        drill.setExtractionActiveState(true);
        Run(1);
        Assert.Equal((7, 0, true, false),
            (store.getInventoryObjectAmountByName("Bar"), rock.getRemainMaterialsAmount(), rock.materialsZoneEmpty, drill.stationActive));

        mill.setStationActiveState(true);
        Run(1);
        // The mill has no lamps to burn yet, so it must not touch the bars.
        Assert.Equal(7, store.getInventoryObjectAmountByName("Bar"));
        coal.addInventoryObjectByName("Lamp", 4);
        mill.setStationActiveState(true);
        Run(1);
        // Three bars make one dust: 7 give 2 batches with 1 bar over, and the mill stops for lack
        // of material.
        Assert.Equal((1, 2, false), (store.getInventoryObjectAmountByName("Bar"), store.getInventoryObjectAmountByName("Dust"), mill.stationActive));

        // whoever stops it in the middle of a batch goes on with that
        store.addInventoryObjectByName("Bar", 5);
        // One more lamp, so that there is surely something to burn. At the new rate of 9 it
        // outlasts the rest of the test.
        coal.addInventoryObjectByName("Lamp", 1);
        (mill.processRate, mill.useEnergyRate) = (1, 9);
        mill.setStationActiveState(true);
        Run(.7f);
        mill.toggleProcessStation();
        Run(2);
        Assert.Equal(2, store.getInventoryObjectAmountByName("Dust"));
        // A batch now takes one second. The .7 done before the stop and the .5 after it make 1.2,
        // enough for the third dust; begun afresh, it would not be ready.
        mill.toggleProcessStation();
        Run(.5f);
        Assert.Equal(3, store.getInventoryObjectAmountByName("Dust"));
    }

    [Fact]
    public void A_machine_burns_before_it_works_and_nothing_is_lost_by_stopping_it()
    {
        inventoryBankSystem coal = new() { useInventoryFromThisBank = true };
        processStationSystem mill = new()
        {
            processRate = 9, useEnergyToExtract = true, energyToUseAmount = 1, useEnergyRate = 1, maxEnergyAmount = 5, useEnergyFromInventoryBank = true,
            energyObjectName = "Lamp", inventoryBankEnergySource = coal,
        };
        Add(new("Mill") { mill, new SceneObject("Coal") { coal } });
        RunFrame();
        coal.addInventoryObjectByName("Lamp", 3);
        mill.setStationActiveState(true);
        Run(.1f);
        // One lamp is burnt as soon as the mill starts, long before a batch could end.
        Assert.Equal(2, coal.getInventoryObjectAmountByName("Lamp"));
        // Eight switches, off and on in turn, leave it as it was. It runs about .5 seconds in all,
        // less than the one second a lamp lasts, so no second lamp may be used; burning one at
        // every start would use them up.
        for (int i = 0; i < 8; i++)
        {
            mill.toggleProcessStation();
            Run(.1f);
        }
        Assert.Equal(2, coal.getInventoryObjectAmountByName("Lamp"));
        if (!mill.stationActive) mill.toggleProcessStation();
        Run(3);
        // Three lamps last three seconds, and these are now over. The bank answers -1, not 0, for
        // a thing it no longer has.
        Assert.Equal((-1, false), (coal.getInventoryObjectAmountByName("Lamp"), mill.stationActive));
    }
}
