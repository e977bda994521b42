/*
 * Lets a character have a weapon, at once or by way of the inventory. The check refuses while his
 * hands are busy or the weapon isn't allowed; confirmTakePickup hands it over unless it was
 * stored.
 */
namespace Qorvel;

/// <summary>A fire weapon. Every one that a character can use hangs on him already; this lets him have it.</summary>
public class weaponPickup : pickupType
{
    public string weaponName = "";

    public void setWeaponName(string newName) => weaponName = newName;

    playerWeaponsManager Weapons => Character?.Get<playerComponentsManager>()?.mainPlayerWeaponsManager;

    public override bool checkIfCanBePicked()
    {
        if (Weapons is not { } weapons || weapons.isAimingWeapons() || weapons.weaponsAreMoving() || weapons.isHolsteringWeaponInProcess()) return false;
        // One that can't be picked in the ordinary way still passes if duplicates may be stored
        // and the weapon exists.
        if (!weapons.checkIfWeaponCanBePicked(weaponName) && !(weapons.canStoreAnyNumberSameWeapon && weapons.checkIfWeaponExists(weaponName))) return false;
        // An NPC takes it only while he is looking for a weapon, and doesn't store it.
        if (finderIsCharacter) return canPickCurrentObject = npc.Get<playerComponentsManager>().mainFindObjectivesSystem?.isSearchingWeapon() == true;
        if (weapons.currentWeaponIsMoving()) return false;

        return weapons.storePickedWeaponsOnInventory && mainPickupObject.inventoryObjectManager != null ? Store() : canPickCurrentObject = true;
    }

    public override void confirmTakePickup()
    {
        if (!isStored)
        {
            // If the weapon isn't accepted, the pickup stays where it is and no message appears.
            if (Weapons?.pickWeapon(weaponName) != true) return;

            mainPickupObject.inventoryObjectManager?.eventOnPickObjectNewBehaviour(Character);
        }

        Tell($"{weaponName} Picked");
        Vanish();
    }
}
