/*
 * Tests chests, the shared bank and the menu that moves things between them and a character's bag.
 * The constructor lays out two bars of icons, the owner's and the bank's, and connects menu, bag
 * and banks before a frame starts them. The tests open a bank with Open, then either drag icons
 * with simulated mouse input or call the menu and the bank directly. They compare the contents of
 * both sides, which Slots and Chest give as text.
 */
namespace HollowHunt.Tests;

/// <summary>Chests and lockers, and the menu between them and one's own things.</summary>
public class BankTests : SceneTest
{
    readonly inventoryBankUISystem menu = new()
    {
        timeToDrag = .05f, allowToDropPlayerInventoryIntoCustomInventoryBanks = true, numberOfElementsWindow = new("How many")
    };
    /// <summary>
    /// With useInventoryFromThisBank on, the chest keeps its own list, here three stones. The
    /// random test switches it off and then finds the contents in the shared bank.
    /// </summary>
    readonly inventoryBankSystem chest = new()
    {
        useInventoryFromThisBank = true, inventoryListManagerList = { new() { inventoryObjectName = "Stone", amount = 3 } }
    };
    readonly inventoryBankManager shared = new();
    readonly Belongings owner;

    public BankTests()
    {
        SceneObject screen = Add(new("Screen") { new Canvas() });
        // Builds one bar with the icon template inside it, from which the menu's slot fields are
        // filled below. The height y keeps the bars apart: they are 80 high and stand at 300 and
        // 100, so a drop on one cannot hit the other.
        SceneObject Side(float y)
        {
            SceneObject icon = new("Icon") { Pane.At(Align.Center, 60, 60), new Image(), new inventoryMenuIconElement { amount = new() } },
                list = new("List") { Pane.At(Align.Bottom, 0, y, 900, 80), new Image(), new Row(), icon };
            icon.Add(new SceneObject("Amount") { new Pane(), icon.Get<inventoryMenuIconElement>().amount });
            screen.Add(list);
            return list;
        }
        (menu.playerInventorySlots, menu.bankInventorySlots) = (Side(300), Side(100));
        (menu.playerInventorySlotsContent, menu.bankInventorySlotsContent) = (menu.playerInventorySlots.Transform, menu.bankInventorySlots.Transform);
        (menu.playerInventorySlot, menu.bankInventorySlot) =
            (menu.playerInventorySlots.Transform.Find("Icon").SceneObject, menu.bankInventorySlots.Transform.Find("Icon").SceneObject);

        // Menu and bag have to know each other before the first frame, so the callback sets both
        // directions at once. The menu itself comes along as a part of the character.
        owner = new(bag => (bag.mainInventoryBankUISystem, menu.playerInventoryManager) = (menu, bag), [menu],
            new inventoryInfo { Name = "Apple" }, new inventoryInfo { Name = "Stone" },
            new inventoryInfo { Name = "Cartridges", amountPerUnit = 25, storeTotalAmountPerUnit = true },
            new inventoryInfo { Name = "Axe", useDurability = true, durabilityAmount = 100, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1 });
        owner.List.mainInventoryBankManager = shared;
        Add(new("Shared") { shared });
        Add(new("Chest") { chest });
        RunFrame();
    }

    string Chest => string.Join(", ", menu.currentBankInventoryList.Select(s => $"{s.Name} {s.amount}"));

    /// <summary>
    /// The player has to be set before the bank is activated, since the bank opens its menu for
    /// that player. The short run lets the icons appear, whose positions the drags need.
    /// </summary>
    void Open(inventoryBankSystem bank)
    {
        bank.setCurrentPlayer(owner.Character);
        bank.activateInventoryBank();
        Run(.05f);
    }

    /// <summary>
    /// Looks the icon up at the moment of the call. Icons move when a slot empties, so a position
    /// must not be kept over a transfer that changes its bar.
    /// </summary>
    static Vector2 Of(SceneObject list, int index)
    {
        var icon = list.GetAllBelow<inventoryMenuIconElement>()[index].Transform.Position;
        return new(icon.X, icon.Y);
    }

    /// <summary>
    /// The pointer rests on the icon for a frame before the button goes down, so that the press
    /// finds it. Holding for .1 seconds outlasts the timeToDrag of .05, which makes this a drag and
    /// not a click. The last run gives the menu time to finish the transfer.
    /// </summary>
    static void Drag(Vector2 from, Vector2 to)
    {
        Devices.PointAt(from);
        RunFrame();
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        Devices.PointAt(to);
        Run(.05f);
        Devices.Release(KeyCode.Mouse0);
        Run(.05f);
    }

    [Fact]
    public void Things_are_dragged_into_a_chest_and_out_of_it()
    {
        owner.Pick("Apple", 4);
        owner.Pick("Stone", 2);
        Open(chest);
        var (own, other) = (menu.playerInventorySlots, menu.bankInventorySlots);
        // A spot on the bank's bar, well to the right of its only icon, so the drop lands on the
        // bar and not on a thing.
        var free = Of(other, 0) + new Vector2(400, 0);
        Drag(Of(own, 0), free);
        // The same index again takes the stones, because they moved up when the apples left. They
        // join the three in the chest, 3 + 2 = 5.
        Drag(Of(own, 0), free);
        Assert.Equal(("", "Stone 5, Apple 4"), (owner.Slots, Chest));

        // Now a drag asks how many to move. The choice starts at one, so one more makes two: 5
        // stones become 3 in the chest and 2 in the bag.
        menu.dropFullObjectsAmount = false;
        Drag(Of(other, 0), Of(own, 3) + new Vector2(120, 0));
        menu.addObjectToUse();
        menu.confirmMoveObjects();
        Assert.Equal(("Stone 2", "Stone 3, Apple 4"), (owner.Slots, Chest));
        menu.dropFullObjectsAmount = true;
        // Dropping on the icon of another thing trades the two: the apples come over, and the 2
        // stones join the 3 already there.
        Drag(Of(own, 0), Of(other, 1));
        Assert.Equal(("Apple 4", "Stone 5"), (owner.Slots, Chest));

        // With this on, a press and release without any movement opens the amount window too.
        // Again two stones are chosen, 5 - 2 = 3.
        menu.useNumberOfElementsWhenIconNotMoved = true;
        Devices.PointAt(Of(other, 0));
        RunFrame();
        Devices.Press(KeyCode.Mouse0);
        RunFrame();
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
        Assert.True(menu.numberOfElementsWindow.Active);
        menu.addObjectToUse();
        menu.confirmMoveObjects();
        Assert.Equal(("Apple 4, Stone 2", "Stone 3", false), (owner.Slots, Chest, menu.numberOfElementsWindow.Active));

        menu.openOrCloseInventoryBankMenuByButton();
        Assert.Equal((false, false, false), (menu.menuOpened, chest.usingInventoryBank, owner.Character.Get<playerController>().usingDevice));
    }

    [Fact]
    public void Somebody_else_who_uses_an_open_chest_closes_it_for_the_first()
    {
        Open(chest);
        Assert.Equal((true, true), (menu.menuOpened, owner.Character.Get<playerController>().usingDevice));
        chest.setCurrentUser(Add(new("Another")));
        chest.activateInventoryBank();
        Assert.Equal((false, false), (menu.menuOpened, owner.Character.Get<playerController>().usingDevice));
    }

    [Fact]
    public void What_others_take_out_and_put_in_is_seen_at_once()
    {
        Open(chest);
        string Seen() => string.Join(" ", menu.bankInventorySlotsContent.SceneObject.GetAllBelow<inventoryMenuIconElement>().Select(icon => icon.amount.Text));
        chest.addInventoryObjectByName("Apple", 2);
        chest.removeObjectAmountFromInventory("Stone", 1);
        RunFrame();
        Assert.Equal("2 2", Seen());
        // These are the last two stones, so the icon itself has to go and not stay behind with a
        // zero.
        chest.removeObjectAmountFromInventory("Stone", 2);
        RunFrame();
        Assert.Equal("2", Seen());
    }

    [Fact]
    public void What_falls_out_of_a_chest_is_what_is_gone_from_it()
    {
        chest.mainSpawnObject = new() { storeSpawnedObjects = true, useSpawnLimitAmount = true, spawnLimitAmount = 1 };
        Add(new("Falls") { chest.mainSpawnObject });
        // Three are asked for but the spawner may hold only one, so the refused ones must not be
        // taken from the chest: 3 - 1 = 2.
        for (int i = 0; i < 3; i++) chest.spawnRandomObjectFromInventoryBank();
        Assert.Equal((2, 1), (chest.getInventoryObjectAmountByName("Stone"), Scenes.FindAll<pickUpObject>().Sum(thing => thing.amount)));
    }

    [Fact]
    public void A_full_bank_takes_only_what_it_holds_already_and_worn_things_stay_as_they_are()
    {
        (chest.useMaxInventoryBankSlotsAmount, chest.maxInventoryBankSlotsAmount) = (true, 2);
        owner.Pick("Axe", 1);
        owner.Bag.inventoryList[0].durabilityAmount = 40;
        owner.Pick("Apple", 1);
        owner.Pick("Stone", 1);
        Open(chest);
        // The stones fill one of the chest's two slots and the axe takes the other. The apple
        // finds none and stays, while the stone still goes in because it joins a slot in use, 3 +
        // 1 = 4.
        menu.confirmMoveFullPlayerInventoryToBankInventory();
        Assert.Equal(("Apple 1", "Stone 4, Axe 1"), (owner.Slots, Chest));
        menu.confirmMoveFullInventoryBankToPlayerInventory();
        // The axe carries its own wear of 40 there and back and does not return with the 100 of
        // its kind.
        Assert.Equal(40, owner.Bag.inventoryList.Find(s => s.Name == "Axe").durabilityAmount);
    }

    [Fact]
    public void Whatever_goes_back_and_forth_nothing_is_lost()
    {
        string[] names = ["Apple", "Stone", "Cartridges"];
        chest.useInventoryFromThisBank = false;
        Open(chest);
        // A fixed seed makes the same moves come in each run, so a failure can be repeated.
        Chance.Seed(5);
        Dictionary<string, int> all = names.ToDictionary(n => n, _ => 0);
        for (int move = 0; move < 1500; move++)
        {
            string name = names[Chance.Range(0, 3)];
            int amount = Chance.Range(1, 9);
            switch (Chance.Range(0, 5))
            {
                // Counts what was really taken, as a bag that is nearly full may accept less than
                // the amount offered.
                case 0: all[name] += owner.Pick(name, amount); break;
                case 1: menu.confirmMoveFullPlayerInventoryToBankInventory(); break;
                case 2: menu.confirmMoveFullInventoryBankToPlayerInventory(); break;
                case 3:
                    chest.addInventoryObjectByName(name, amount);
                    all[name] += amount;
                    break;
                // The guard keeps the expected sum right: if the bank has too few, no case matches
                // and the move does nothing.
                case 4 when chest.getInventoryObjectAmountByName(name) >= amount:
                    chest.removeObjectAmountFromInventory(name, amount);
                    all[name] -= amount;
                    break;
            }
            // Moving things to and fro must leave bag plus bank unchanged. The move number is part
            // of both tuples, so a failed comparison tells at which move it happened.
            foreach (string n in names) Assert.Equal((move, all[n]), (move, owner.Held(n) + Math.Max(0, shared.getInventoryObjectAmountByName(n))));
        }
    }
}
