/*
 * Uses, equips and drops things out of a bag and compares the slots left with the effects that
 * took place. Make supplies a six-slot bag and a drink whose behaviour on use comes from the item
 * component a test passes in. That component can raise the remote event "Do", to which a test
 * hooks its own listener to count calls or to change the bag during a use. The remaining tests
 * feed a place, heal a character and work the menu that asks how many.
 */
namespace HollowHunt.Tests;

/// <summary>What is used is gone, and nothing else.</summary>
public class UsingTests : SceneTest
{
    readonly remoteEventSystem events = new() { eventInfoList = { new() { Name = "Do" } } };
    readonly List<string> taken = [];

    [Fact]
    public void A_drink_is_spent_though_it_has_something_else_taken_out_of_the_bag()
    {
        var owner = Make(new() { useRemoteEventOnUseObject = true, remoteEventListOnUseObject = { "Do" } });
        // The cork is removed while the drink is being used, so the bag changes under the running
        // use.
        events.eventInfoList[0].eventToActive.AddListener(() => owner.Bag.removeObjectAmountFromInventoryByName("Cork", 1));
        owner.Pick("Cork", 3);
        owner.Pick("Drink", 3);
        owner.Bag.useInventoryObjectByName("Drink", 1);
        // Drinks stack to 2, so 3 lie as 2 and 1; the one spent comes off the first stack.
        Assert.Equal(("Cork 2, Drink 1, Drink 1", true), (owner.Slots, owner.Bag.lastObjectWasUsedSuccessfully));
    }

    /// <summary>
    /// Water is at 70 and a drink adds 20. Taking only what is needed, two drinks fill it (110, cut
    /// to 100); otherwise all three asked for are drunk.
    /// </summary>
    [Theory, InlineData(true, 2, 100), InlineData(false, 3, 100)]
    public void Nobody_drinks_more_than_he_needs(bool onlyNeeded, int drunk, float water)
    {
        playerStatsSystem stats = new() { statInfoList = [new() { Name = "Water", currentValue = 70, useMaxAmount = true, maxAmount = 100 }] };
        var owner = Make(new()
        {
            useOnlyAmountNeeded = onlyNeeded, statInfoList = { new() { Name = "Water", amountToAdd = 20, useRemoteEvent = true, remoteEventList = { "Do" } } }
        });
        events.eventInfoList[0].eventToActive.AddListener(() => taken.Add("drunk"));
        owner.Character.Add(stats);
        owner.Character.Get<playerComponentsManager>().mainPlayerStatsSystem = stats;
        owner.Bag.infiniteAmountPerSlot = true;
        owner.Pick("Drink", 4);
        // The second round finds the water full and must neither spend a drink nor raise the
        // event.
        for (int i = 0; i < (onlyNeeded ? 2 : 1); i++) owner.Bag.useInventoryObjectByName("Drink", 3);
        // The event comes once for a use, not once for each unit drunk.
        Assert.Equal((4 - drunk, water, 1), (owner.Held("Drink"), stats.getStatValue("Water"), taken.Count));
    }

    [Fact]
    public void What_is_equipped_ends_with_its_last_unit()
    {
        var owner = Make(new() { useRemoteEventOnUnequipObject = true, remoteEventListOnUnquipObject = { "Do" } });
        events.eventInfoList[0].eventToActive.AddListener(() => taken.Add("off"));
        owner.Pick("Drink", 3);
        owner.Bag.equipObjectByName("Drink");
        // Runs through the stacks of 2 and 1, so the drink must stay equipped when the first stack
        // is empty.
        for (int i = 3; i > 0; i--)
        {
            Assert.True(taken.Count == 0 && owner.Bag.checkIfInventoryObjectEquipped("Drink"), $"{i} left");
            owner.Bag.useEquippedObjectAction("Drink", null);
        }
        // The last unit takes it off, and the event fires exactly once.
        Assert.Equal((1, ""), (taken.Count, owner.Slots));
    }

    [Fact]
    public void A_place_takes_as_many_boxes_as_it_needs_and_then_wants_the_next_thing()
    {
        var owner = Make(new());
        useInventoryObject place = new()
        {
            useInventoryType = useInventoryObject.useInventoryObjectType.automatic, inventoryObjectNeededList = [Need("Nails", 5), Need("Cork", 1)]
        };
        Add(new SceneObject("Place") { place });
        RunFrame();
        owner.Pick("Nails", 4);
        owner.Pick("Cork", 2);
        // A number left over from the menu must not make the place take more than it needs.
        owner.Bag.numberOfObjectsToUse = 4;
        place.setCharacterDirectly(owner.Character);
        // A box of nails counts for 3, so a need of 5 takes two boxes (6) and leaves 2 of 4; then
        // one cork goes.
        Assert.Equal(("Nails 2, Cork 1", true), (owner.Slots, place.objectUsed));

        static useInventoryObject.inventoryObjectNeededInfo Need(string name, int amount) =>
            new() { useObjectNeededName = true, objectNeededName = name, amountNeeded = amount };
    }

    [Fact]
    public void Nobody_wastes_bandages_on_the_dead()
    {
        health life = new() { maxHealthAmount = 100, healthAmount = 50 };
        Belongings owner = new(null, [life], new inventoryInfo
        {
            Name = "Bandage", canBeUsed = true, useNewBehaviorOnUse = true, amountPerUnit = 10,
            inventoryObjectPrefab = Belongings.Template(new healthOnInventory())
        });
        owner.Pick("Bandage", 2);
        owner.Bag.useInventoryObjectByName("Bandage", 1);
        applyDamage.killCharacter(owner.Character);
        owner.Bag.useInventoryObjectByName("Bandage", 1);
        // The first bandage went while he lived; the use after death must leave the second.
        Assert.Equal("Bandage 1", owner.Slots);
    }

    [Fact]
    public void A_held_button_counts_up_slowly_then_fast_and_the_second_press_uses_so_many()
    {
        var owner = Make(new());
        var bag = owner.Bag;
        Pane use = Pane.At(Align.Center, 10, 10), drop = Pane.At(Align.Center, 50, 50, 10, 10), menu = Pane.At(Align.Center, 99, 99, 10, 10);
        bag.activeNumberOfObjectsToUseMenu = true;
        bag.numberOfObjectsToUseMenu = new SceneObject("How many") { menu };
        bag.numberOfObjectsToUseMenuRectTransform = menu;
        bag.numberOfObjectsToUseMenuPosition = use;
        bag.numberOfObjectsToDropMenuPosition = drop;
        bag.cantUseThisObjectHereMessage = "Not here";
        Add(new("Screen") { new Canvas(), new SceneObject("Use") { use }, new SceneObject("Drop") { drop }, bag.numberOfObjectsToUseMenu });
        owner.Pick("Cork", 9);
        bag.openOrCloseInventory(true);
        bag.setObjectInfo(bag.inventoryList[0]);

        // The first press only opens the menu, with the number at 1.
        bag.dropCurrentObject(drop);
        Assert.True(bag.numberOfObjectsToUseMenu.Active);
        bag.startToAddObjectToUse();
        // The seconds add up while the button is held: 2 after .1, 3 after .45, 4 after .85, about
        // 6 after 1.25, and in the end 9, which is all he has.
        foreach (var (seconds, chosen) in new[] { (.1f, 2), (.35f, 3), (.4f, 4), (.4f, 6), (2, 9) })
        {
            // the game is paused and goes on meanwhile
            Time.SetPace(bag, chosen is 3 or 6 ? 0 : 1);
            Run(seconds);
            // At the fast pace a step more or less depends on the frame, so 7 is accepted for 6.
            Assert.InRange(bag.numberOfObjectsToUse, chosen, chosen == 6 ? 7 : chosen);
        }
        bag.stopToAddObjectToUse();
        // Brings the number down to 8, so that the reset to 1 below can be told apart.
        bag.removeObjectToUse();
        // another button asks anew
        bag.useCurrentObjectByButton(use);
        Assert.Equal((1, true), (bag.numberOfObjectsToUse, bag.numberOfObjectsToUseMenu.Active));
        // Changing back from use to drop asks anew too, so nothing is dropped yet.
        bag.dropCurrentObject(drop);
        bag.addObjectToUse();
        bag.dropCurrentObject(drop);
        // The number was raised from 1 to 2, so the second press on the same button drops two of
        // the nine, closes the menu and resets the number.
        Assert.Equal(("Cork 7", 1, false), (owner.Slots, bag.numberOfObjectsToUse, bag.numberOfObjectsToUseMenu.Active));
    }

    /// <summary>
    /// The drink's amountPerUnit is 0, yet a use still costs one unit. Its limit of 2 to a slot
    /// makes three drinks fill two slots.
    /// </summary>
    Belongings Make(generalItemOnInventory drink) => new(
        bag => bag.inventorySlotAmount = 6, [events],
        new inventoryInfo
        {
            Name = "Drink", canBeUsed = true, canBeEquiped = true, useNewBehaviorOnUse = true, amountPerUnit = 0, setMaximumAmountPerSlot = true,
            maximumAmountPerSlot = 2, inventoryObjectPrefab = Belongings.Template(drink),
        },
        new inventoryInfo { Name = "Cork", canBeUsed = true, canBeDropped = true }, new inventoryInfo { Name = "Nails", canBeUsed = true, amountPerUnit = 3 });
}
