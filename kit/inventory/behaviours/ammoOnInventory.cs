namespace Qorvel;

/// <summary>Ammunition that is combined with its weapon.</summary>
public class ammoOnInventory : objectOnInventory
{
    /// <summary>Names the weapon that it is for.</summary>
    public ammoPickup mainAmmoPickup;

    public override void activateCombineObjectActionOnInventory(SceneObject currentPlayer, inventoryInfo inventoryInfoToUse)
    {
        if (Hub(currentPlayer) is not { mainInventoryManager: { } inventory } hub) return;

        string ammoName = mainAmmoPickup?.ammoName ?? "";
        inventoryInfo first = inventory.getCurrentFirstObjectToCombine(), second = inventory.getCurrentSecondObjectToCombine();
        if (!Feeds(first, second) && !Feeds(second, first))
        {
            Log.Info($"Weapon selected doesn't use the ammo of the {ammoName}");
            inventory.setCombineObjectsWithNewBehaviorResult(0, false);
            return;
        }

        int available = inventoryInfoToUse.storeTotalAmountPerUnit ? inventoryInfoToUse.amount : inventoryInfoToUse.amountPerUnit;
        var (units, isFull) = Fitting(hub.mainPlayerWeaponsManager, inventory, ammoName, available);
        if (units > 0)
        {
            hub.mainPlayerWeaponsManager.setWeaponRemainAmmoFromInventory(hub.mainPlayerWeaponsManager.getWeaponSystemByName(ammoName));
            hub.mainPlayerWeaponsManager.AddAmmo(units, ammoName);
        }
        inventory.setCombineObjectsWithNewBehaviorResult(units, units > 0 || isFull);
    }

    static bool Feeds(inventoryInfo weapon, inventoryInfo ammo) =>
        weapon is { isWeapon: true, mainWeaponObjectInfo: { } held } && ammo is not null && held != null && held.getWeaponAmmoName() == ammo.Name;

    static (int Units, bool IsFull) Fitting(playerWeaponsManager weapons, inventoryManager inventory, string weaponName, int available)
    {
        if (weapons == null || weapons.getWeaponSystemByName(weaponName) is not { } weapon || weapon == null) return (0, false);

        bool isCarried = weapons.checkIfWeaponIsAvailable(weaponName);
        // what is loaded out of the bag has no reserve of its own that could be full
        if (isCarried && weapon.hasAmmoLimit() && !weapon.isUseRemainAmmoFromInventoryActive())
        {
            if (weapon.hasMaximumAmmoAmount() || !weapon.canIncreaseRemainAmmo()) return (0, false);

            int fitting = Math.Min(available, weapon.ammoAmountToMaximumLimit());
            weapon.addAuxRemainAmmo(fitting);
            return (fitting, false);
        }
        if (!isCarried && !inventory.existInPlayerInventoryFromName(weaponName)) return (0, false);
        if (!weapon.isUseRemainAmmoFromInventoryActive()) return (available, false);

        int free = weapon.getAmmoAmountToRefillMagazine();
        return (Math.Min(available, Math.Max(0, free)), free < 1);
    }
}
