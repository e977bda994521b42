/*
 * Tests the row of quick slots beside a bag of four things: an Apple that can be eaten, a Stone
 * that may not go into the row, a Lamp and a Club. The constructor builds the screen and ties bag
 * and row to each other; Press and Drag play the input, and Row tells what the slots hold. Times
 * in the helpers are fitted to the limits set on the row, so the two have to be changed together.
 */
namespace HollowHunt.Tests;

/// <summary>The things that a player has at hand.</summary>
public class QuickSlotTests : SceneTest
{
    readonly inventoryQuickAccessSlotsSystem row = new()
    {
        numberQuickAccessSlots = 5, useDragDropInventorySlots = true, timeToDrag = .2f, changeWeaponsWithKeysActive = true, minTimeToSelectQuickAccessSlot = .1f
    };
    readonly SceneObject icons = new("Icons") { Pane.At(Align.TopLeft, 600, 100), new Row() };
    readonly Belongings owner;
    /// <summary>
    /// Counts the uses that really happened, apart from what the row shows.
    /// </summary>
    int eaten;

    public QuickSlotTests()
    {
        // The label is given to the element and placed below the slot, so that the amount it
        // writes can be read in Row.
        Label amount = new();
        SceneObject slot = new("Slot")
        {
            Pane.At(Align.Center, 100, 100), new Image(), new SceneObject("Amount") { new Pane(), amount },
            new inventoryQuickAccessSlotElement { mainQuickAccessSlotInfo = { amountText = amount } }
        };
        Button press = new();
        SceneObject icon = new("Icon") { Pane.At(Align.Center, 100, 100), new Image(), press, new inventoryMenuIconElement { button = press } };
        row.slotPrefab = slot;
        Add(new("Screen") { new Canvas(), new SceneObject("Slots") { Pane.At(Align.BottomLeft, 600, 100), new Row(), slot }, icons, icon });

        // Using an Apple raises the event named here; the listener below counts it, so both names
        // have to be the same.
        generalItemOnInventory food = new() { useRemoteEvent = true, remoteEventList = { "Eat" } };
        remoteEventSystem events = new() { eventInfoList = { new() { Name = "Eat" } } };
        events.eventInfoList[0].eventToActive.AddListener(() => eaten++);
        owner = new(
            bag =>
            {
                // This is handed in as an action because the row and the bag need each other, and
                // the bag is made inside Belongings.
                bag.mainInventoryQuickAccessSlotsSystem = row;
                bag.inventoryListContent = icons;
                bag.objectIcon = icon;
                row.mainInventoryManager = bag;
            },
            [row, events],
            new inventoryInfo
            {
                Name = "Apple", canBeUsed = true, useNewBehaviorOnUse = true, canBePlaceOnQuickAccessSlot = true, canBeDropped = true,
                setMaximumAmountPerSlot = true, maximumAmountPerSlot = 2, inventoryObjectPrefab = Belongings.Template(food)
            },
            new inventoryInfo { Name = "Stone", canBeDropped = true }, new inventoryInfo { Name = "Lamp", canBePlaceOnQuickAccessSlot = true },
            new inventoryInfo { Name = "Club", canBePlaceOnQuickAccessSlot = true, isWeapon = true, isMeleeWeapon = true });
        // The input belongs to the character, who exists only now.
        row.playerInput = owner.Character.Get<playerInputManager>();
    }

    /// <summary>
    /// One word for each slot: name and amount run together, or a dash if it is empty, as in "-
    /// Apple1 - - -".
    /// </summary>
    string Row => string.Join(" ", row.quickAccessSlotInfoList.Select(s => s.slotActive ? s.Name + s.amountText.Text : "-"));
    inventoryInfo Thing(string name) => owner.Bag.inventoryList.Find(s => s.Name == name);

    /// <summary>
    /// The wait of .15 is longer than the .1 that has to lie between two choices, so the next press
    /// isn't ignored.
    /// </summary>
    void Press(KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Devices.Release(key);
        Run(.15f);
    }

    static Vector2 Middle(SceneObject element) => new(element.Transform.Position.X, element.Transform.Position.Y);

    /// <summary>
    /// The button is held for .1 and then for .2 more at the goal, longer than the .2 after which a
    /// press counts as a drag.
    /// </summary>
    static void Drag(Vector2 from, Vector2 to)
    {
        Devices.PointAt(from);
        RunFrame();
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        Devices.PointAt(to);
        Run(.2f);
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
    }

    [Fact]
    public void A_number_uses_what_lies_there_until_the_last_one_is_gone()
    {
        // With at most 2 to a slot the three Apples lie in the bag as 2 and 1. Eating them makes
        // the row show 2, 1, 1 and then nothing, because the second pile takes over when the first
        // is empty.
        owner.Pick("Apple", 3);
        owner.Pick("Stone", 1);
        owner.Bag.setCurrentInventoryObject(Thing("Apple"));
        // The Stone isn't allowed in the row, so asking for it has to leave every slot empty.
        row.setOnQuickSlotsCurrentObjectDirectly(Thing("Stone"), -1);
        row.setOnQuickSlotsCurrentObjectDirectly(Thing("Apple"), 1);
        Assert.Equal("- Apple2 - - -", Row);

        // The first slot is empty, and its key must neither eat nor change anything.
        Press(KeyCode.Alpha1);
        Press(KeyCode.Alpha2);
        Assert.Equal(("- Apple1 - - -", 1), (Row, eaten));
        // Moving on to the next slot uses what lies there too, so this counts as the second Apple.
        row.inputSelectNextOrPreviousQuickAccessSlot(true);
        Assert.Equal(("- Apple1 - - -", 2), (Row, eaten));
        Press(KeyCode.Alpha2);
        Run(.2f);
        // One press too many: the count stays at 3 and the Stone in the bag is untouched.
        Press(KeyCode.Alpha2);
        Assert.Equal(("- - - - -", 3, "Stone 1"), (Row, eaten, owner.Slots));
    }

    [Fact]
    public void What_is_dropped_leaves_its_slot_before_something_else_takes_its_place()
    {
        owner.Pick("Apple", 1);
        row.setOnQuickSlotsCurrentObjectDirectly(Thing("Apple"), 0);
        owner.Bag.setCurrentInventoryObject(Thing("Apple"));
        owner.Bag.dropAllUnitsObjectAtOnce();
        // A Lamp may lie in the row, so if the slot still followed the place the Apple had in the
        // bag, it would show up there.
        owner.Pick("Lamp", 1);
        Assert.Equal("- - - - -", Row);
    }

    [Fact]
    public void Who_is_interrupted_in_a_change_of_weapons_can_begin_another_one()
    {
        owner.Pick("Club", 1);
        row.setOnQuickSlotsCurrentObjectDirectly(Thing("Club"), 0);
        row.changeToMeleeWeapons("Club");
        // The change is under way right after the call, so switching the character off falls in
        // the middle of it.
        Assert.True(row.changeOfWeaponsInProccess);
        owner.Character.Active = false;
        RunFrame();
        owner.Character.Active = true;
        // If this stayed true, later changes would be held up by one that never ends.
        Assert.False(row.changeOfWeaponsInProccess);
    }

    [Fact]
    public void Things_are_dragged_into_slots_on_to_others_and_out_again()
    {
        owner.Pick("Apple", 1);
        owner.Pick("Stone", 1);
        owner.Pick("Lamp", 1);
        owner.Bag.openOrCloseInventory(true);
        Run(.1f);
        // Both places are looked up anew at every use, since icons can move between two drags.
        Vector2 Slot(int i) => Middle(row.quickAccessSlotInfoList[i].slot);
        Vector2 Icon(string name) => Middle(Thing(name).button.SceneObject);

        Drag(Icon("Apple"), Slot(1));
        Drag(Icon("Lamp"), Slot(3));
        // The Stone is refused, and the slot it was dragged to stays empty.
        Drag(Icon("Stone"), Slot(4));
        Assert.Equal("- Apple1 - Lamp1 -", Row);
        // A thing lies in one slot at a time: the Apple moves from the second to the first instead
        // of being there twice.
        Drag(Icon("Apple"), Slot(0));
        Drag(Slot(3), Slot(2));
        Assert.Equal("Apple1 - Lamp1 - -", Row);
        // The Lamp pushes the Apple out of the first slot, and is then itself dragged off the row.
        // That nothing is left shows that the Apple wasn't moved elsewhere.
        Drag(Slot(2), Slot(0));
        Drag(Slot(0), new(900, 500));
        Assert.Equal("- - - - -", Row);

        // Within the bag two things change places, and emptying the row has cost the bag nothing.
        Drag(Icon("Stone"), Icon("Apple"));
        Assert.Equal("Stone 1, Apple 1, Lamp 1", owner.Slots);
    }
}
