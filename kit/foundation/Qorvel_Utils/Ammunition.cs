/*
 * Adds an ammunition entry to the inventory list and links it with its weapon, so that the two can
 * be combined. createInventoryWeaponAmmo first makes sure that there is a list, that the
 * ammunition has no prefab yet and that weapon and category exist; if one of these fails, it
 * returns before adding anything. Then it adds the entry, looks it up again and lets the weapon
 * point back to it.
 */
namespace Qorvel;

/// <summary>Ammunition for a new weapon.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>Enters ammunition into the master list and has its weapon take it.</summary>
    public static void createInventoryWeaponAmmo(string weaponName, string ammoName, SceneObject weaponAmmoMesh, Texture weaponAmmoIconTexture,
        string inventoryAmmoCategoryName, int ammoAmountPerPickup, string customAmmoDescription)
    {
        // Comes before the search, which can then find a list in a scene that had none.
        instantiateMainManagerOnSceneWithType(inventoryListManager.getMainManagerName(), typeof(inventoryListManager));
        if (Scenes.Find<inventoryListManager>() is not { } list) return;

        if (list.getInventoryPrefabByName(ammoName) != null)
        {
            Log.Info($"Ammo inventory object {ammoName} already exists");
            return;
        }
        if (list.getInventoryInfoFromCategoryListByName(weaponName) is not { } weapon)
        {
            Log.Warning($"WARNING: Weapon inventory prefab {weaponName} not found, make sure that weapon is configured in the Inventory List Manager");
            return;
        }

        // A negative index stands for an unknown category and must not reach
        // addNewInventoryObject.
        int category = list.getInventoryCategoryIndexByName(inventoryAmmoCategoryName);
        Log.Info($"Category {inventoryAmmoCategoryName} {(category < 0 ? "not found" : "found")} in inventory list manager");
        if (category < 0) return;

        list.addNewInventoryObject(category, new()
        {
            Name = ammoName,
            inventoryGameObject = weaponAmmoMesh,
            objectInfo = customAmmoDescription,
            icon = weaponAmmoIconTexture,
            amountPerUnit = ammoAmountPerPickup,
            storeTotalAmountPerUnit = true,
            canBeDropped = true,
            canBeDiscarded = true,
            canBeExamined = true,
            canBeCombined = true,
            objectToCombine = weapon.inventoryGameObject,
            useNewBehaviorOnCombine = true,
            useOneUnitOnNewBehaviourCombine = true,
            newBehaviorOnCombineMessage = "-OBJECT- refilled with -AMOUNT- projectiles",
            canBeSold = true,
            sellPrice = 1000,
            vendorPrice = 500,
            weight = 5,
        });
        bool entered = list.getInventoryInfoIndexByName(ammoName) >= 0;
        Log.Info($"Inventory info for the new ammo created {ammoName} {(entered ? "found" : "not found")}");
        if (!entered) return;

        // The same lookup had to find nothing above; now it has to succeed, since the weapon is
        // linked to the object itself and not to its name.
        if (list.getInventoryPrefabByName(ammoName) is not { } ammo)
        {
            Log.Info("New ammo inventory object not found to assign");
            return;
        }
        Log.Info($"New ammo inventory object found, assigning to the weapon to combine the ammo{ammo.Name}");
        weapon.objectToCombine = ammo;
        weapon.canBeCombined = true;
        list.updateInventoryList();
    }
}
