/*
 * Gives ammunition to a character's weapon or a vehicle's, or stores it in the inventory. The
 * check settles how much is taken by way of TakeOff, and confirmTakePickup hands over that
 * amountTaken, so the check has to come first.
 */
namespace Qorvel;

/// <summary>Ammunition, named after its weapon.</summary>
public class ammoPickup : pickupType
{
    public string ammoName = "";
    public string unableToPickAmmoMessage = "You haven't weapons with this ammo type";

    public void setAmmoName(string newName) => ammoName = newName;

    public override bool checkIfCanBePicked()
    {
        if (storePickupOnInventory) return Store();

        return finderIsVehicle ? FitsInto(mainPickupObject.vehicleHUD?.weaponsManager) : FitsInto(Character?.Get<playerComponentsManager>());
    }

    public override void confirmTakePickup()
    {
        // Stored ammunition is in the inventory already; adding it to the weapon as well would
        // count it twice.
        if (!storePickupOnInventory)
        {
            if (finderIsVehicle) mainPickupObject.vehicleHUD?.getAmmo(ammoName, amountTaken);
            else Character?.Get<playerComponentsManager>()?.mainPlayerWeaponsManager?.AddAmmo(amountTaken, ammoName);
        }
        Tell($"Ammo {ammoName} x {amountTaken}{Stored}");
        VanishOrLeaveRest();
    }

    bool FitsInto(playerComponentsManager hub)
    {
        if (hub?.mainPlayerWeaponsManager is not { } weapons) return TakeOff(0);

        // a weapon in the bag can be loaded as well
        if (!weapons.checkIfWeaponIsAvailable(ammoName) && hub.mainInventoryManager?.existInPlayerInventoryFromName(ammoName) != true)
        {
            showPickupTakenMessage(unableToPickAmmoMessage);
            return TakeOff(0);
        }
        // Without a limit all of it is offered, with a full weapon nothing, and otherwise what
        // applyDamage works out. For 30 rounds and no limit that is TakeOff(30).
        return TakeOff(!weapons.hasAmmoLimit(ammoName) ? mainPickupObject.amount
            : weapons.hasMaximumAmmoAmount(ammoName) ? 0 : applyDamage.getPlayerWeaponAmmoAmountToPick(weapons, ammoName, mainPickupObject.amount));
    }

    /// <summary>
    /// Here the maximum is asked about before the limit, and a refusal shows no message of its own.
    /// </summary>
    bool FitsInto(vehicleWeaponSystem weapons) => TakeOff(
        weapons == null || !weapons.checkIfWeaponIsAvailable(ammoName) || weapons.hasMaximumAmmoAmount(ammoName) ? 0
        : !weapons.hasAmmoLimit(ammoName) ? mainPickupObject.amount : applyDamage.getVehicleWeaponAmmoAmountToPick(weapons, ammoName, mainPickupObject.amount));
}
