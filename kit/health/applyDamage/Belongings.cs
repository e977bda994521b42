/*
 * Stores inventory objects in a character's bag, drops what is left over as a pickup, and widens
 * the bag. Giving runs in stages: find the inventory and the record, work out how many are
 * missing, store what fits, then spawn the rest if that is wanted. Each stage passes its remainder
 * on in rest, and stored remembers whether the bag took anything.
 */
namespace Qorvel;

/// <summary>Gives characters things to own, and room for them.</summary>
public static partial class applyDamage
{
    /// <summary>Into the character's bag, or to the ground before it where that is wanted.</summary>
    /// <returns>Whether it went into the bag; also true without a character, which is a designer's mistake.</returns>
    public static bool giveInventoryObjectToCharacter(
        SceneObject character, string inventoryObjectName, int inventoryObjectAmount, Transform positionToInstantiateInventoryObjectPickup, float forceAmount,
        float maxRadiusToInstantiate, ForceMode inventoryObjectForceMode, float forceRadius, bool spawnAllInventoryObjects,
        bool onlyRefillCertainAmountOfInventoryObjectAmount, bool spawnObjectIfNotEnoughSpaceOnInventory)
    {
        if (character == null)
        {
            WarnOfNobody();
            return true;
        }
        if (Own<playerComponentsManager>(character) is not { } hub || hub.mainInventoryManager is not { } inventory || inventory == null) return false;

        var record = inventory.getInventoryInfoByName(inventoryObjectName);
        if (record?.inventoryGameObject == null)
        {
            Log.Warning($"WARNING: Inventory object called {inventoryObjectName} not found or is not configured properly in the inventory list manager");
            return false;
        }

        // When refilling, the amount is a level to reach: asked for 10 with 4 in the bag, rest is
        // 6; with 12 it is -2, and nothing is stored or dropped. Max keeps a negative count from
        // raising the rest above what was asked for.
        int has = onlyRefillCertainAmountOfInventoryObjectAmount ? Math.Max(0, inventory.getInventoryObjectAmountByName(inventoryObjectName)) : 0,
            rest = inventoryObjectAmount - has;
        bool stored = false;
        // The bag may take only a part: of 6, taken can be 4, which leaves 2 for the ground while
        // the method still returns true. spawnAllInventoryObjects skips the bag altogether.
        if (rest > 0 && !spawnAllInventoryObjects && inventory.checkIfObjectCanBeStored(record.inventoryGameObject, rest)
            && inventory.tryToPickUpObject(new(record) { amount = rest }) is > 0 and var taken)
        {
            hub.mainPickUpsScreenInfo?.recieveInfo(taken > 1 ? $"{record.Name} x {taken}" : $"{record.Name} Stored", record.icon);
            (stored, rest) = (true, rest - taken);
        }
        // what finds no room or is too heavy for him lies before him
        if (rest <= 0 || !spawnObjectIfNotEnoughSpaceOnInventory || positionToInstantiateInventoryObjectPickup == null) return stored;

        // Spawns only the remainder, not the amount first asked for.
        var thing = inventoryListManager.spawnInventoryObject(Qorvel_Utils.getInventoryPrefabByName(inventoryObjectName),
            positionToInstantiateInventoryObjectPickup, rest, record);
        if (thing == null) return stored;

        // Dropped at the character's own transform it would lie inside him, so it is moved to the
        // ground before him. Any other place is kept as given.
        if (positionToInstantiateInventoryObjectPickup == hub.Transform)
        {
            thing.Transform.Position = FreeGround.Before(hub.Transform);
            hub.mainPickUpsScreenInfo?.recieveInfo($"Lies before you: <b>{record.Name}</b>", record.icon);
        }
        // Scatters around the final place, so it has to follow the move above. The push below
        // still starts from the given transform, which drives a thing lying before the character
        // away from him.
        thing.Transform.Position += Chance.InSphere * maxRadiusToInstantiate;
        thing.Get<Body>()?.AddExplosion(forceAmount, positionToInstantiateInventoryObjectPickup.Position, forceRadius, 1, inventoryObjectForceMode);
        return stored;
    }

    /// <returns>True without a character.</returns>
    public static bool addInventoryExtraSpace(SceneObject character, int extraInventorySlotsAmount)
    {
        if (character == null)
        {
            WarnOfNobody();
            return true;
        }
        // False comes back whether or not slots were added, even when the character has no
        // inventory.
        Own<playerComponentsManager>(character)?.mainInventoryManager?.addInventoryExtraSpace(extraInventorySlotsAmount);
        return false;
    }

    static void WarnOfNobody() =>
        Log.Warning("WARNING: not character has being sent to the function to get inventory objects, make sure a player has been assigned");
}
