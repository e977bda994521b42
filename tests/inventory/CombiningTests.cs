/*
 * Combines two things from the bag by the same three calls in each test: choose the first, switch
 * combining on, choose the second. One test makes a new item from two others, where the number of
 * slots decides whether there is room for it. The other loads ammunition into a gun, which takes
 * it from the bag or into its own reserve.
 */
namespace HollowHunt.Tests;

public class CombiningTests : SceneTest
{
    /// <summary>
    /// The bag has two slots. With one stick and one rag both slots come free for the torch; with
    /// two sticks and one rag the rag's slot does. With two of each neither would empty, so nothing
    /// may be used up. A stone is not what the stick asks for and changes nothing.
    /// </summary>
    [Theory]
    [InlineData("Stick 1, Rag 1", "Torch 1"), InlineData("Stick 2, Rag 2", "Stick 2, Rag 2"), InlineData("Stick 2, Rag 1", "Stick 1, Torch 1"),
        InlineData("Stick 1, Stone 1", "Stick 1, Stone 1")]
    public void Two_things_become_a_third_where_there_is_room(string before, string after)
    {
        SceneObject rag = new("Rag"), torch = new("Torch");
        Belongings world = new(
            bag => (bag.inventorySlotAmount, bag.amountPerSlot) = (2, 5),
            new inventoryInfo { Name = "Stick", canBeCombined = true, objectToCombine = rag, combinedObject = torch },
            new inventoryInfo { Name = "Rag", inventoryGameObject = rag, canBeCombined = true },
            new inventoryInfo { Name = "Stone", canBeCombined = true }, new inventoryInfo { Name = "Torch", inventoryGameObject = torch });
        foreach (string held in before.Split(", ")) world.Pick(held.Split(' ')[0], int.Parse(held.Split(' ')[1]));

        world.Bag.setObjectInfo(world.Bag.inventoryList[0]);
        world.Bag.setCombiningObjectsState(true);
        world.Bag.setObjectInfo(world.Bag.inventoryList[1]);
        Assert.Equal(after, world.Slots);
        Assert.False(world.Bag.combiningObjects);
        if (after.Contains("Torch")) Assert.Equal("Torch", world.Bag.currentInventoryObject.Name);
    }

    /// <summary>
    /// The clip takes 5 and starts empty. Fed from the bag, 9 rounds leave 4 there and 2 leave
    /// none, and the gun reports the bag's remainder as its own. Otherwise all 9 go into the gun's
    /// reserve and the clip stays empty.
    /// </summary>
    [Theory, InlineData(true, 9, 4, 5, 0), InlineData(true, 2, 0, 2, 0), InlineData(false, 9, 0, 0, 9)]
    public void Rounds_go_into_the_gun_that_they_are_for_and_the_rest_stays(bool outOfBag, int held, int left, int loaded, int besides)
    {
        playerWeaponsManager weapons = new() { weaponsModeActive = true, storePickedWeaponsOnInventory = true };
        // Here ammoName is the name of the gun, while the gun's own ammoName below is that of the
        // item in the bag.
        ammoPickup kind = new() { ammoName = "Rifle" };
        Belongings world = new(
            bag =>
            {
                bag.amountPerSlot = 20;
                (bag.weaponsManager, bag.storePickedWeaponsOnInventory) = (weapons, true);
            }, [weapons],
            new inventoryInfo { Name = "Rifle", isWeapon = true, canBeEquiped = true, canBeCombined = true },
            new inventoryInfo
            {
                Name = "Rounds", canBeCombined = true, useNewBehaviorOnCombine = true, storeTotalAmountPerUnit = true,
                inventoryObjectPrefab = Belongings.Template(new ammoOnInventory { mainAmmoPickup = kind })
            },
            new inventoryInfo { Name = "Stone", canBeCombined = true });
        world.Connect(weapons);
        var gun = world.Hang(weapons, new()
        {
            Name = "Rifle", numberKey = 1, clipSize = 5, startWithEmptyClip = true, ammoName = "Rounds", useRemainAmmoFromInventory = outOfBag,
            useAmmoLimit = outOfBag, ammoLimit = 100
        });
        RunFrame();

        foreach (var (name, amount) in new[] { ("Rifle", 1), ("Rounds", held), ("Stone", 1) }) world.Pick(name, amount);
        world.Bag.equipObjectByName("Rifle");
        // The stone comes first and must leave all rounds in the bag, so the rifle then starts
        // from the full number.
        foreach (string other in (string[])["Stone", "Rifle"])
        {
            world.Bag.setObjectInfo(world.Bag.getPlayerInventoryInfoByName("Rounds"));
            world.Bag.setCombiningObjectsState(true);
            world.Bag.setObjectInfo(world.Bag.getPlayerInventoryInfoByName(other));
            if (other == "Stone") Assert.Equal(held, world.Held("Rounds"));
        }
        Assert.Equal((left, loaded, outOfBag ? left : besides), (world.Held("Rounds"), gun.getProjectilesInMagazine(), gun.getRegularRemainAmmo()));
    }
}
