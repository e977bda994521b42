/*
 * Tests what a bag does with the things in it: filling slots, starting lists, removing, dropping,
 * using, weight limits and gifts. Most tests build a Belongings, through Make where arrows and
 * cloth are enough, and change the bag in its setup callback, since starting lists and links must
 * be in place before the first frame. They then act through the bag or a helper class and compare
 * Slots, Held and the pickups lying in the scene.
 */
namespace HollowHunt.Tests;

public class BelongingsTests : SceneTest
{
    /// <summary>
    /// An arrow slot holds 5 and a cloth slot the bag's general 10. So 5 cloth on top of 8 put 2
    /// into the begun slot and 3 into a new one; with a single slot only those 2 are taken. A full
    /// bag takes 0, an unknown name gives -1.
    /// </summary>
    [Theory]
    [InlineData(3, "", "Arrow", 12, "Arrow 5, Arrow 5, Arrow 2", 12)]
    [InlineData(1, "", "Arrow", 12, "Arrow 5", 5)]
    [InlineData(2, "Cloth 8", "Cloth", 5, "Cloth 10, Cloth 3", 5)]
    [InlineData(1, "Cloth 8", "Cloth", 5, "Cloth 10", 2)]
    [InlineData(2, "Cloth 10, Arrow 5", "Cloth", 1, "Cloth 10, Arrow 5", 0)]
    [InlineData(2, "", "Nonsense", 1, "", -1)]
    public void What_is_picked_up_fills_begun_slots_first(int slots, string before, string name, int amount, string after, int taken)
    {
        // The things held before come in through the starting list, so the pick under test meets
        // slots that the bag filled itself.
        var world = Make(bag =>
        {
            bag.inventorySlotAmount = slots;
            foreach (string held in before.Split(", ", StringSplitOptions.RemoveEmptyEntries))
                bag.inventoryListManagerList.Add(new() { inventoryObjectName = held.Split(' ')[0], amount = int.Parse(held.Split(' ')[1]) });
        });
        Assert.Equal(taken, world.Pick(name, amount));
        Assert.Equal(after, world.Slots);
    }

    [Fact]
    public void A_character_begins_with_its_list_and_keeps_what_is_equipped_in_one_piece()
    {
        var world = Make(bag =>
        {
            bag.inventorySlotAmount = 6;
            bag.inventoryListManagerList =
            [
                new() { inventoryObjectName = "Arrow", amount = 13, quickAccessSlotIndex = 2 },
                new() { Name = "Rag", categoryIndex = 0, elementIndex = 1, amount = 1 },
                new() { Name = "Lost", categoryIndex = -3, amount = 1 }, new() { inventoryObjectName = "Cloth", amount = 1, addInventoryObject = false },
            ];
        });
        // Of 13 arrows, a full 5 stay together in the slot with quick access 2, and the other 8
        // are split into 5 and 3 before it. The second entry finds its kind by category 0 and
        // element 1, but its slot carries the entry's own name, Rag. The entry with a category of
        // -3 is logged and skipped, and the last one is switched off.
        Assert.Equal("Arrow 5, Arrow 3, Arrow 5, Rag 1", world.Slots);
        Assert.Equal([-1, -1, 2], world.Bag.inventoryList.Take(3).Select(s => s.quickAccessSlotIndex));
        Assert.Equal(6, world.Bag.inventoryList.Count);
        AssertLogged("higher than the count of the inventory list for the object called Lost");
    }

    [Fact]
    public void Who_takes_things_by_name_gets_them_from_several_slots_or_not_at_all()
    {
        var world = Make(bag => bag.nonNeededAmountAvaliable = "Not enough");
        world.Pick("Arrow", 12);
        // Asking for 13 of 12 must take nothing at all, not the 12 that are there.
        Assert.False(world.Bag.removeObjectAmountFromInventoryByName("Arrow", 13));
        Assert.Equal(12, world.Held("Arrow"));
        Assert.True(world.Bag.removeObjectAmountFromInventoryByName("Arrow", 7));
        // Slots are emptied from the front: 5, 5, 2 less 7 removes the first and leaves 3 of the
        // second.
        Assert.Equal("Arrow 3, Arrow 2", world.Slots);
    }

    [Fact]
    public void What_is_dropped_at_a_wall_lands_on_this_side_of_it()
    {
        var world = Make(null);
        // The wall is .1 thick about z = .5, so its near face is at .45. The range checked below
        // ends at .44, just in front of it.
        Add(new SceneObject("Wall") { new BoxCollider { Size = new(10, 10, .1f) } }).Transform.Position = new(0, 0, .5f);
        world.Pick("Cloth", 1);
        // Asks for three although one is held; the bag gives what it has and ends up empty.
        world.Bag.dropObjectByName("Cloth", 3, true, false, false);
        Assert.Equal("", world.Slots);
        Assert.InRange(world.Bag.lastObjectDropped.Transform.Position.Z, .1f, .44f);
        Assert.Equal("Cloth (inventory)", world.Bag.lastObjectDropped.Name);
    }

    /// <summary>
    /// Each kit heals 10. From 80 two are enough and one stays; from 75 the third is used though
    /// only half of it is needed. At full health none is used, unless onlyNeeded is off: then the 2
    /// asked for are spent for nothing. Asking for 9 uses the 3 that are there.
    /// </summary>
    [Theory]
    [InlineData(60, 3, true, 90, 0), InlineData(80, 3, true, 100, 1), InlineData(75, 3, true, 100, 0), InlineData(100, 2, true, 100, 3)]
    [InlineData(100, 2, false, 100, 1), InlineData(40, 9, true, 70, 0)]
    public void Three_medkits_are_used_as_far_as_they_are_needed(float health, int asked, bool onlyNeeded, float healed, int left)
    {
        healthOnInventory kit = new() { useOnlyAmountNeeded = onlyNeeded };
        health life = new() { maxHealthAmount = 100, healthAmount = health };
        Belongings world = new(null, [life], new inventoryInfo
        {
            Name = "Medkit", canBeUsed = true, useNewBehaviorOnUse = true, amountPerUnit = 10, inventoryObjectPrefab = Belongings.Template(kit)
        });
        world.Pick("Medkit", 3);
        world.Bag.useInventoryObjectByName("Medkit", asked);
        Assert.Equal((healed, left), (life.healthAmount, world.Held("Medkit")));
    }

    /// <summary>
    /// The order of the kinds matters: the starting list test reaches cloth by its index 1. Arrows
    /// have their own limit of 5 per slot, cloth uses the one of the bag.
    /// </summary>
    static Belongings Make(Action<inventoryManager> set) => new(
        set,
        new inventoryInfo { Name = "Arrow", setMaximumAmountPerSlot = true, maximumAmountPerSlot = 5 },
        new inventoryInfo { Name = "Cloth", canBeDropped = true });

    [Fact]
    public void Who_has_not_begun_can_be_given_things_and_gets_no_more_slots_by_it()
    {
        var world = Make(bag =>
        {
            (bag.usedByAI, bag.inventorySlotAmount) = (true, 3);
            bag.inventoryListManagerList = [new() { inventoryObjectName = "Cloth", amount = 2 },
                new() { inventoryObjectName = "Arrow", quickAccessSlotIndex = 1 }];
        });
        // While usedByAI is set the starting list has not been put in, so the three slots still
        // count as free.
        Assert.Equal((false, 3), (world.Bag.isInventoryFull(), world.Bag.getNumberOfFreeSlots()));
        Assert.Equal(7, world.Pick("Arrow", 7));
        var arrow = world.List.getInventoryMeshByName("Arrow");
        // Seven arrows make 5 and 2, which leaves one slot free and room for 3 in the begun one.
        Assert.Equal((1, 3, 5), (world.Bag.getNumberOfFreeSlots(), world.Bag.freeSpaceInSlot(arrow), world.Bag.getAmountPerSlotFromInventoryObject(arrow)));
        // No cloth is held yet, so there is no slot to have space in and the answer is -1. Without
        // a kind the bag's general 10 applies.
        Assert.Equal((-1, 10), (world.Bag.freeSpaceInSlot(world.List.getInventoryMeshByName("Cloth")), world.Bag.getAmountPerSlotFromInventoryObject(null)));

        // Now the bag begins as usual. Its starting cloth goes into the last free slot behind the
        // arrows, the arrow entry without an amount adds none, and the number of slots stays at
        // three.
        world.Bag.setUsedByAIState(false);
        RunFrame();
        Assert.Equal(("Arrow 5, Arrow 2, Cloth 2", 3), (world.Slots, world.Bag.inventoryList.Count));
    }

    [Fact]
    public void Weight_counts_up_to_the_limit_and_for_whom_it_is_switched_on()
    {
        int over = 0, under = 0;
        Label total = new();
        inventoryWeightManager strength = new() { useInventoryWeightLimit = true, inventoryWeightLimit = .9f, totalInventoryWeightText = total };
        strength.evenOnWeightLimitReached.AddListener(() => over++);
        strength.eventOnRegularWeight.AddListener(() => under++);
        SceneObject said = new("Said") { new Label() };
        said.Active = false;
        Belongings owner = new(
            bag =>
            {
                (bag.checkWeightLimitToPickObjects, bag.mainInventoryWeightManager) = (true, strength);
                strength.mainInventoryManager = bag;
                (bag.usedObjectMessage, bag.usedObjectMessageTime) = (said, 1);
                bag.weightLimitReachedMessage = "Too much";
                // Connects the bag to the weight: a change of its list makes the manager add up
                // anew.
                bag.eventOnInventoryListChange.Add(strength.updateInventoryWeight);
            },
            [], new inventoryInfo { Name = "Tin", weight = .3f });
        // The manager sits on an object of its own below the character, so that it can be switched
        // off alone further down.
        var belt = new SceneObject("Belt") { strength };
        owner.Character.Add(belt);
        Add(said);
        // Three tins weigh just the limit, 3 * .3 = .9. As floats, three times .3f is slightly
        // more than .9f, so a bare comparison would turn the third tin away.
        Assert.Equal(3, owner.Pick("Tin", 5));
        Run(.1f);
        // Reaching the limit is not exceeding it, so the event has not fired and no message shows.
        Assert.Equal((0, "0.9 / 0.9 Kg", false), (over, total.Text, said.Active));
        Assert.Equal(0, owner.Pick("Tin", 1));
        Assert.Equal((true, "Too much"), (said.Active, said.GetBelow<Label>().Text));

        // Lowering the limit to .6 puts the .9 carried above it and fires the one event; the later
        // increase brings the load within bounds again and fires the other.
        strength.increaseInventoryWeightLimitAmount(-.3f);
        Run(.1f);
        strength.increaseInventoryBagWeight(.6f);
        Run(.1f);
        Assert.Equal((1, 1), (over, under));

        // what somebody was told doesn't stay for good when he leaves
        owner.Character.Active = false;
        // The message is meant to last one second and only .2 have passed, so it must be the
        // leaving that hides it.
        Assert.False(said.Active);
        owner.Character.Active = true;
        // With the manager inactive the limit no longer counts: 3 + 1 + 5 = 9 tins go in, far
        // above it.
        belt.Active = false;
        Assert.Equal(1, owner.Pick("Tin", 1));
        Assert.Equal(5, owner.Pick("Tin", 5));
    }

    [Fact]
    public void What_somebody_is_given_goes_into_the_bag_or_lies_before_him()
    {
        inventoryWeightManager strength = new() { inventoryWeightLimit = 10 };
        Belongings owner = new(bag =>
        {
            (bag.checkWeightLimitToPickObjects, bag.mainInventoryWeightManager) = (true, strength);
            strength.mainInventoryManager = bag;
        }, [strength], new inventoryInfo { Name = "Bandage", weight = 1 });
        // Fixes the arguments that do not matter here and leaves the three under test: the amount,
        // whether to fill up to it, and whether the rest may appear in the scene.
        bool Give(int amount, bool refill = false, bool spawns = true) =>
            applyDamage.giveInventoryObjectToCharacter(owner.Character, "Bandage", amount, owner.Character.Transform, 1, .5f, ForceMode.Impulse,
                1, false, refill, spawns);

        Assert.True(Give(5));
        // Refilling aims at a total: with 5 held only 3 are added to make 8.
        Assert.True(Give(8, refill: true));
        Assert.Equal(8, owner.Held("Bandage"));
        // The 32 places left cannot hold 100, so none is taken and the whole gift lies in the
        // scene as one pickup.
        Assert.False(Give(100));
        Assert.Equal((8, 100), (owner.Held("Bandage"), Scenes.Find<pickUpObject>().amount));
        // too heavy, not too many
        Assert.True(Give(5));
        Assert.Equal((10, 3), (owner.Held("Bandage"), Scenes.FindAll<pickUpObject>()[^1].amount));

        // a full bag
        owner.Bag.checkWeightLimitToPickObjects = false;
        // Fills the bag to its 4 slots of 10. With the weight check off, only space can refuse the
        // next gift.
        owner.Pick("Bandage", 30);
        Assert.False(Give(2));
        Assert.Equal((40, 2), (owner.Held("Bandage"), Scenes.FindAll<pickUpObject>()[^1].amount));
        int things = Scenes.FindAll<pickUpObject>().Count;
        // He already has the 40 he would be filled up to, so nothing is given and nothing may
        // appear. The next call fails for lack of space, and with spawns off it leaves nothing
        // lying either.
        Assert.False(Give(40, refill: true));
        Assert.False(Give(2, spawns: false));
        Assert.Equal(things, Scenes.FindAll<pickUpObject>().Count);
        // Without a character the call must not throw; it logs the matter and still answers true.
        Assert.True(applyDamage.addInventoryExtraSpace(null, 1));
        AssertLogged("not character has being sent");
    }

    [Fact]
    public void A_short_list_says_what_somebody_has_at_first_and_by_now()
    {
        Carrier carrier = new(1);
        simpleInventoryContentManager list = new()
        {
            setInitialInventoryListEnabled = true, mainPlayerWeaponsManager = carrier.Weapons,
            simpleInventoryInfoList = [new() { Name = "Nonsense", amount = 1 }, new() { Name = "Cloth", amount = 3 },
                new() { Name = "Cloth", amount = 9, addInventoryObject = false }, new() { Name = "1", amount = 1, projectilesInMagazine = 2 }],
        };
        Belongings owner = new(
            bag =>
            {
                list.mainInventoryManager = bag;
                bag.weaponsManager = carrier.Weapons;
                carrier.Weapons.playerInventoryManager = bag;
                // Raised so that the rounds given below, 35 at most, stay in one slot.
                bag.amountPerSlot = 100;
                bag.storePickedWeaponsOnInventory = true;
            },
            [list], new inventoryInfo { Name = "Cloth" }, new inventoryInfo { Name = "1", isWeapon = true }, new inventoryInfo { Name = "Rounds 1" });
        // The unknown name and the entry that is switched off are left out, so only 3 cloth and
        // the weapon arrive.
        Assert.Equal("Cloth 3, 1 1", owner.Slots);
        owner.Pick("Cloth", 2);
        list.updateCurrentSimpleInventoryList();
        // The list is rebuilt from the bag: cloth has grown to 3 + 2 = 5, and the entries that
        // never got in are gone. The weapon keeps the 2 rounds in its magazine, while -1 marks a
        // thing without one.
        Assert.Equal([("Cloth", 5, -1), ("1", 1, 2)], list.simpleInventoryInfoList.Select(e => (e.Name, e.amount, e.projectilesInMagazine)));
        Assert.Equal("1", list.currentWeaponInfo.Name);
        list.getCurrentInventoryList();
        Assert.Equal([("Cloth", 5, -1), ("1", 1, 2)], list.inventoryListManagerList.Select(e => (e.inventoryObjectName, e.amount, e.projectilesInMagazine)));

        // nobody is given rounds for a weapon for which he has none
        list.addAmmoToWeapon(1, 10);
        Assert.Equal(0, owner.Held("Rounds 1"));
        owner.Pick("Rounds 1", 25);
        // Of these calls only the first counts, 25 + 10 = 35. An amount of 0 adds nothing, and 7
        // matches no weapon.
        list.addAmmoToWeapon(1, 10);
        list.addAmmoToWeapon(1, 0);
        list.addAmmoToWeapon(7, 5);
        Assert.Equal(35, owner.Held("Rounds 1"));
        // The values follow the order of the list. Cloth comes first and is no weapon, so its 3 is
        // passed over and it stays at 5; the weapon's rounds are set to 12, not raised by it.
        list.setCurrentAmmoValues([3, 12]);
        Assert.Equal((12, 5), (owner.Held("Rounds 1"), owner.Held("Cloth")));
        // Setting zero removes the rounds altogether, so their slot is no longer listed.
        list.setCurrentAmmoValuesOnWeapon(1, 0);
        Assert.Equal("Cloth 5, 1 1", owner.Slots);
    }
}
