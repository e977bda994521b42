namespace HollowHunt.Tests;

public class CombiningTests : SceneTest
{
    [Theory]
    [InlineData("Stick 1, Rag 1", "Torch 1"), InlineData("Stick 2, Rag 2", "Stick 2, Rag 2"), InlineData("Stick 2, Rag 1", "Stick 1, Torch 1"), InlineData("Stick 1, Stone 1", "Stick 1, Stone 1")]
    public void Two_things_become_a_third_where_there_is_room(string before, string after)
    {
        SceneObject rag = new("Rag"), torch = new("Torch");
        Belongings world = new(
            bag => (bag.inventorySlotAmount, bag.amountPerSlot) = (2, 5),
            new inventoryInfo { Name = "Stick", canBeCombined = true, objectToCombine = rag, combinedObject = torch }, new inventoryInfo { Name = "Rag", inventoryGameObject = rag, canBeCombined = true },
            new inventoryInfo { Name = "Stone", canBeCombined = true }, new inventoryInfo { Name = "Torch", inventoryGameObject = torch });
        foreach (string held in before.Split(", ")) world.Pick(held.Split(' ')[0], int.Parse(held.Split(' ')[1]));

        world.Bag.setObjectInfo(world.Bag.inventoryList[0]);
        world.Bag.setCombiningObjectsState(true);
        world.Bag.setObjectInfo(world.Bag.inventoryList[1]);
        Assert.Equal(after, world.Slots);
        Assert.False(world.Bag.combiningObjects);
    }
}
