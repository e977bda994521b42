namespace HollowHunt.Tests;

/// <summary>Nothing is lost and nothing is made, whatever is done with one's things.</summary>
public class ConservationTests : SceneTest
{
    static readonly string[] names = ["Bandage", "Arrow", "Cartridges", "Stone", "Dust"];

    [Theory]
    [InlineData(1, false, false, false), InlineData(2, true, false, false), InlineData(3, false, true, false), InlineData(4, false, false, true)]
    public void Thousands_of_random_moves_keep_every_unit(int seed, bool infiniteSlots, bool infiniteAmounts, bool isWeighed)
    {
        Chance.Seed(seed);
        inventoryWeightManager weight = new() { inventoryWeightLimit = 60 };
        Belongings world = new(
            bag =>
            {
                (bag.infiniteSlots, bag.infiniteAmountPerSlot, bag.checkWeightLimitToPickObjects, bag.mainInventoryWeightManager) = (infiniteSlots, infiniteAmounts, isWeighed, weight);
                bag.combineElementsAtDrop = seed % 2 == 0;
                weight.mainInventoryManager = bag;
            },
            [weight, new Body { IsKinematic = true }, new CapsuleCollider()],
            new inventoryInfo { Name = "Bandage", canBeUsed = true, weight = 1, canBeDropped = true },
            new inventoryInfo { Name = "Arrow", canBeUsed = true, weight = .3f, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 5 },
            new inventoryInfo { Name = "Cartridges", canBeUsed = true, weight = 10, amountPerUnit = 25, storeTotalAmountPerUnit = true },
            new inventoryInfo { Name = "Stone", canBeUsed = true, weight = 7, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1 },
            new inventoryInfo { Name = "Dust", canBeUsed = true, amountPerUnit = 3 });
        var bag = world.Bag;
        Dictionary<string, int> all = names.ToDictionary(n => n, _ => 40), store = new(all);
        List<pickUpObject> ground = [];

        for (int move = 0; move < 4000; move++)
        {
            string name = names[Chance.Range(0, names.Length)];
            int amount = Chance.Range(-1, 14), slot = Chance.Range(-1, bag.inventoryList.Count + 1);
            bag.setTotalAmountWhenDropObject = Chance.Share < .5f;
            switch (Chance.Range(0, 10))
            {
                case 0:
                    amount = Math.Min(amount, store[name]);
                    bool fits = !isWeighed && amount > 0 && bag.checkIfObjectCanBeStored(world.List.getInventoryMeshByName(name), amount);
                    int taken = world.Pick(name, amount);
                    store[name] -= taken;
                    Assert.True(isWeighed || amount < 1 || fits == (taken == amount), $"{name} {amount}: {fits}, {taken}");
                    break;
                case 1:
                    if (bag.removeObjectAmountFromInventoryByName(name, amount)) store[name] += amount;
                    break;
                case 2 when bag.getInventoryInfoByIndex(slot) is { Name: var given }:
                    if (bag.moveObjectToBank(slot, amount)) store[given] += amount;
                    break;
                case 3 when bag.getInventoryInfoByIndex(slot) is { amount: > 0 } chosen:
                    bag.setCurrentInventoryObject(chosen);
                    bag.numberOfObjectsToUse = amount;
                    bag.dropCurrentObject(true);
                    ground.AddRange(Scenes.FindAll<pickUpObject>().Except(ground));
                    break;
                case 4 when ground.Count > 0:
                    var pickup = ground[Chance.Range(0, ground.Count)];
                    pickup.takeWithTrigger = false;
                    pickup.getComponents();
                    pickup.setCurrentUser(world.Character);
                    if (pickup.takeWithTrigger = Chance.Share < .5f) pickup.mainPickupType.takePickupByTrigger();
                    else pickup.pickObjectByButton();
                    if (pickup.amount > 0) break;

                    ground.Remove(pickup);
                    pickup.SceneObject.DestroyNow();
                    break;
                case 5:
                    (bag.amountPerSlot, bag.inventorySlotAmount) = (Chance.Range(1, 12), bag.inventorySlotAmount + (move % 500 == 0 ? 1 : 0));
                    break;
                case 6 when move % 50 == 0:
                    RunFrame();
                    break;
                case 7:
                    useInventoryObject.inventoryObjectNeededInfo need = new() { useObjectNeededName = true, objectNeededName = name, amountNeeded = Chance.Range(1, 9) };
                    useInventoryObject place = new() { useInventoryType = (useInventoryObject.useInventoryObjectType)Chance.Range(0, 3), inventoryObjectNeededList = [need] };
                    Add(new SceneObject("Place") { place });
                    if (Chance.Share < .3f && ground.Find(p => p.inventoryObjectManager.inventoryObjectInfo.Name == name) is { } thrown)
                    {
                        place.setCurrentPlayer(world.Character);
                        place.TakeIn(thrown);
                        if (thrown.amount < 1)
                        {
                            ground.Remove(thrown);
                            thrown.SceneObject.DestroyNow();
                        }
                    }
                    else
                    {
                        place.setCharacterDirectly(world.Character);
                        bag.useInventoryObjectByName(name, Math.Max(1, amount));
                    }
                    store[name] += need.amountOfObjectsUsed / (name == "Dust" ? 3 : 1);
                    place.SceneObject.DestroyNow();
                    break;
                case 8:
                    getObjectFromInventorySystem till = new() { inventoryObjectName = name, mainInventoryManager = bag };
                    if (amount > 0 && till.useInventoryObjectAndGetResult(amount)) store[name] += amount;
                    break;
                case 9 when amount > 0 && amount <= store[name]:
                    getInventoryObjectSystem giver = new() { inventoryObjectName = name, objectAmount = amount, currentPlayer = world.Character };
                    Add(new SceneObject("Giver") { giver });
                    int had = world.Held(name);
                    giver.giveObjectToPlayer();
                    var beside = Scenes.FindAll<pickUpObject>().Except(ground).ToList();
                    store[name] -= world.Held(name) - had + beside.Sum(p => p.amount);
                    ground.AddRange(beside);
                    giver.SceneObject.DestroyNow();
                    break;
            }

            foreach (string n in names)
            {
                int there = store[n] + world.Held(n) + ground.Sum(p => p.inventoryObjectManager.inventoryObjectInfo.Name == n ? p.amount : 0);
                Assert.True(all[n] == there, $"{n}: {there} instead of {all[n]} after move {move}");
            }
        }
    }
}
