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
        events.eventInfoList[0].eventToActive.AddListener(() => owner.Bag.removeObjectAmountFromInventoryByName("Cork", 1));
        owner.Pick("Cork", 3);
        owner.Pick("Drink", 3);
        owner.Bag.useInventoryObjectByName("Drink", 1);
        Assert.Equal(("Cork 2, Drink 1, Drink 1", true), (owner.Slots, owner.Bag.lastObjectWasUsedSuccessfully));
    }

    [Fact]
    public void What_is_equipped_ends_with_its_last_unit()
    {
        var owner = Make(new() { useRemoteEventOnUnequipObject = true, remoteEventListOnUnquipObject = { "Do" } });
        events.eventInfoList[0].eventToActive.AddListener(() => taken.Add("off"));
        owner.Pick("Drink", 3);
        owner.Bag.equipObjectByName("Drink");
        for (int i = 3; i > 0; i--)
        {
            Assert.True(taken.Count == 0 && owner.Bag.checkIfInventoryObjectEquipped("Drink"), $"{i} left");
            owner.Bag.useEquippedObjectAction("Drink", null);
        }
        Assert.Equal((1, ""), (taken.Count, owner.Slots));
    }

    [Fact]
    public void A_place_takes_as_many_boxes_as_it_needs_and_then_wants_the_next_thing()
    {
        var owner = Make(new());
        useInventoryObject place = new() { useInventoryType = useInventoryObject.useInventoryObjectType.automatic, inventoryObjectNeededList = [Need("Nails", 5), Need("Cork", 1)] };
        Add(new SceneObject("Place") { place });
        RunFrame();
        owner.Pick("Nails", 4);
        owner.Pick("Cork", 2);
        owner.Bag.numberOfObjectsToUse = 4;
        place.setCharacterDirectly(owner.Character);
        Assert.Equal(("Nails 2, Cork 1", true), (owner.Slots, place.objectUsed));

        static useInventoryObject.inventoryObjectNeededInfo Need(string name, int amount) => new() { useObjectNeededName = true, objectNeededName = name, amountNeeded = amount };
    }

    [Fact]
    public void Nobody_wastes_bandages_on_the_dead()
    {
        health life = new() { maxHealthAmount = 100, healthAmount = 50 };
        Belongings owner = new(null, [life], new inventoryInfo { Name = "Bandage", canBeUsed = true, useNewBehaviorOnUse = true, amountPerUnit = 10, inventoryObjectPrefab = Belongings.Template(new healthOnInventory()) });
        owner.Pick("Bandage", 2);
        owner.Bag.useInventoryObjectByName("Bandage", 1);
        applyDamage.killCharacter(owner.Character);
        owner.Bag.useInventoryObjectByName("Bandage", 1);
        Assert.Equal("Bandage 1", owner.Slots);
    }

    Belongings Make(generalItemOnInventory drink) => new(
        bag => bag.inventorySlotAmount = 6, [events],
        new inventoryInfo
        {
            Name = "Drink", canBeUsed = true, canBeEquiped = true, useNewBehaviorOnUse = true, amountPerUnit = 0, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 2, inventoryObjectPrefab = Belongings.Template(drink),
        },
        new inventoryInfo { Name = "Cork", canBeUsed = true }, new inventoryInfo { Name = "Nails", canBeUsed = true, amountPerUnit = 3 });
}
