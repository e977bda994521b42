/*
 * Checks how things wear out, break, heal and leave the bag. Make puts a Cloth and an Axe into a
 * Belongings, hangs a durabilityInfo on a scene object and counts its two events. The tests wear
 * the Axe down through that component and read the result there and in the bag, since the two have
 * to agree. The gun test builds a Belongings of its own, because a pistol's wear also concerns a
 * playerWeaponsManager.
 */
namespace HollowHunt.Tests;

public class WearTests : SceneTest
{
    /// <summary>
    /// Raised by the listeners that Make attaches. xUnit makes a new instance for each test case,
    /// so both start at 0.
    /// </summary>
    int broken, refilled;

    [Fact]
    public void A_thing_breaks_once_and_heals_by_itself_after_a_pause()
    {
        var (world, axe) = Make();
        // 150 off 100 has to stop at 0, and the 5 taken from a thing already broken mustn't raise
        // the event again.
        axe.addOrRemoveDurabilityAmountToObjectByName(-150, false);
        axe.addOrRemoveDurabilityAmountToObjectByName(-5, false);
        Assert.Equal((1, 0f, true), (broken, axe.durabilityAmount, axe.objectIsBroken));
        Assert.Equal(0, world.Bag.getDurabilityValueOnObjectByName("Axe"));

        Run(.6f);
        // Wear during the pause starts the pause anew: .6 s later 1.2 s have gone by since the
        // break, yet less than the 1 s delay since this last blow.
        axe.addOrRemoveDurabilityAmountToObjectByName(-1, false);
        Run(.6f);
        Assert.Equal(0, axe.durabilityAmount);
        // put away meanwhile, and taken out again
        axe.SceneObject.Active = false;
        // The second spent inactive counts for nothing, and the pause begins again on return: 1.5
        // s less 1 s of delay, at 40 a second, gives about 20.
        Run(1);
        axe.SceneObject.Active = true;
        Run(1.5f);
        Assert.InRange(axe.durabilityAmount, 15, 25);
        // About 80 are missing and 2.2 s would bring 88, so this also shows that healing stops at
        // 100 and reports it once.
        Run(2.2f);
        Assert.Equal((1, 100f, false), (refilled, axe.durabilityAmount, axe.objectIsBroken));
        Assert.Equal(100, world.Bag.getDurabilityValueOnObjectByName("Axe"));
    }

    [Fact]
    public void Wear_finds_its_thing_though_the_slots_have_changed()
    {
        var (world, axe) = Make();
        world.Bag.getPlayerInventoryInfoByName("Axe").isEquipped = true;
        // The component remembers the Axe's slot before the Cloth goes and the Helmet comes. Wear
        // written by that old index alone could land on another thing.
        axe.inventoryObjectIndex = world.Bag.getInventoryObjectIndexByName("Axe");
        world.Bag.removeAllObjectAmountFromInventoryByName("Cloth");
        world.Pick("Helmet", 1);
        // With true the amount replaces the old value: adding 0 would have left the Axe at 100.
        axe.addOrRemoveDurabilityAmountToObjectByName(0, true);
        Assert.Equal((0, 100), (world.Bag.getDurabilityValueOnObjectByName("Axe"), world.Bag.getDurabilityValueOnObjectByName("Helmet")));
    }

    [Theory]
    [InlineData("destroy", "Cloth 1, Axe 1", 0), InlineData("drop", "Cloth 1, Axe 1", 1), InlineData("break", "Cloth 1, Axe 2", 0)]
    public void What_becomes_of_a_worn_thing_is_the_owners_choice(string rule, string left, int dropped)
    {
        var (world, axe) = Make(bag =>
        {
            bag.destroyObjectsOnEmptyDurability = rule == "destroy";
            bag.dropObjectsOnEmptyDurability = rule == "drop";
            bag.setObjectsAsBrokenOnEmptyDurability = rule == "break";
        });
        // A second Axe in the same slot, so that losing one shows as "Axe 1" and not as an empty
        // slot.
        world.Pick("Axe", 1);
        axe.breakFullDurability();
        Assert.Equal((left, dropped), (world.Slots, Scenes.FindAll<pickUpObject>().Count));
        Assert.Equal(rule == "break", world.Bag.isObjectBroken(1));
    }

    [Theory]
    [InlineData("destroy", "Pistol 1", 0, false), InlineData("drop", "Pistol 1", 1, false), InlineData("unequip", "Pistol 1, Pistol 1", 0, false),
        InlineData("", "Pistol 1, Pistol 1", 0, true)]
    public void A_gun_that_breaks_leaves_the_hands_as_its_owner_wants_it_and_the_other_one_is_as_good_as_before(string rule, string left,
        int dropped, bool isHeld)
    {
        playerWeaponsManager weapons = new()
        {
            weaponsModeActive = true, useQuickDrawWeapon = true, storePickedWeaponsOnInventory = true, checkDurabilityOnObjectEnabled = true,
            drawWeaponWhenPicked = true
        };
        Belongings owner = new(
            bag =>
            {
                bag.destroyObjectsOnEmptyDurability = rule == "destroy";
                bag.dropObjectsOnEmptyDurability = rule == "drop";
                bag.unequipObjectOnEmptyDurability = rule == "unequip";
                bag.weaponsManager = weapons;
                bag.storePickedWeaponsOnInventory = bag.brokenObjectsCantBeEquipped = true;
            },
            [weapons], new inventoryInfo
            {
                Name = "Pistol", isWeapon = true, canBeEquiped = true, useDurability = true, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1
            });
        owner.Connect(weapons);
        var gun = owner.Hang(weapons, new() { Name = "Pistol", numberKey = 1 });
        RunFrame();
        // One pistol fits in a slot, so two of them fill two slots. The second is set to 60 to
        // tell it from the one that will break.
        owner.Pick("Pistol", 2);
        owner.Bag.inventoryList[1].durabilityAmount = 60;
        owner.Bag.equipObjectByName("Pistol");
        Run(.5f);
        (gun.mainDurabilityInfo.activateRegenerationAfterDelay, gun.mainDurabilityInfo.delayToActivateRegeneration) = (true, .5f);
        gun.mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-100, false);
        Assert.Equal((left, dropped, isHeld), (owner.Slots, Scenes.FindAll<pickUpObject>().Count, weapons.checkIfWeaponIsAvailable("Pistol")));
        Assert.Equal(60, owner.Bag.inventoryList.Max(slot => slot.amount > 0 ? slot.durabilityAmount : 0));
        if (isHeld) return;

        // what becomes of the broken one is nothing to the other
        Run(30);
        // 30 s are far more than the .5 s delay, so healing that still ran for the lost gun and
        // found the other by its name would have lifted the 60.
        Assert.Equal(60, owner.Bag.inventoryList.Max(slot => slot.amount > 0 ? slot.durabilityAmount : 0));
        owner.Bag.equipObjectByName("Pistol");
        // After "unequip" two slots named Pistol remain, so the gun's value is checked just where
        // one is left.
        if (rule != "unequip") Assert.Equal(60, gun.getDurabilityAmount(), .5f);
    }

    (Belongings, durabilityInfo) Make(Action<inventoryManager> set = null)
    {
        Belongings world = new(set, new inventoryInfo { Name = "Cloth" }, new inventoryInfo { Name = "Axe", useDurability = true, canBeEquiped = true },
            new inventoryInfo { Name = "Helmet", useDurability = true });
        // The order matters: Cloth takes slot 0 and Axe slot 1, which the test for broken things
        // asks for by number.
        world.Pick("Cloth", 1);
        world.Pick("Axe", 1);
        durabilityInfo axe = new()
        {
            objectName = "Axe", maxDurabilityAmount = 100, durabilityAmount = 100, mainCharacterGameObject = world.Character, regenerationSpeed = 40,
            activateRegenerationAfterDelay = true, delayToActivateRegeneration = 1, useEventOnEmptyDurability = true, useEventOnRefilledDurability = true,
        };
        axe.eventOnEmptyDurability.AddListener(() => broken++);
        axe.eventOnRefilledDurability.AddListener(() => refilled++);
        Add(new SceneObject("Axe") { axe });
        return (world, axe);
    }
}
