namespace Qorvel;

/// <summary>A fire weapon, which keeps its rounds when it is put down.</summary>
public class weaponOnInventory : objectOnInventory
{
    public weaponPickup mainWeaponPickup;
    public bool checkEventsOnChangeEquipState = true;
    /// <summary>Rounds in the magazine; -1 for a weapon that nobody has carried yet.</summary>
    public int remainingAmmo = -1;

    /// <summary>What doesn't fit into the magazine joins the rounds besides.</summary>
    public override void eventOnPickObject(SceneObject currentPlayer)
    {
        if (remainingAmmo < 1 || Weapon(currentPlayer) is not { } weapon) return;

        int fitting = Math.Clamp(weapon.getAmmoAmountToRefillMagazine(), 0, remainingAmmo), rest = remainingAmmo - fitting;
        remainingAmmo = 0;
        weapon.setCurrentProjectilesInMagazine(weapon.getProjectilesInMagazine() + fitting);
        if (rest == 0) return;

        if (!weapon.isUseRemainAmmoFromInventoryActive()) weapon.getAndUpdateAmmo(rest);
        else
            applyDamage.giveInventoryObjectToCharacter(currentPlayer, weapon.getWeaponSystemAmmoName(), rest, currentPlayer.Transform, 0, 0, ForceMode.Force, 0,
                spawnAllInventoryObjects: false, onlyRefillCertainAmountOfInventoryObjectAmount: false, spawnObjectIfNotEnoughSpaceOnInventory: true);
    }

    /// <summary>All weapons of a kind share a magazine, which goes with the last one.</summary>
    public override void eventOnDropObject(SceneObject currentPlayer)
    {
        remainingAmmo = -1;
        if (Weapon(currentPlayer) is not { } weapon) return;

        remainingAmmo = Hub(currentPlayer).mainInventoryManager is { } bag && bag.getInventoryObjectAmountByName(weapon.getWeaponSystemName()) > 0 ? 0
            : weapon.getProjectilesInMagazine();
        weapon.setCurrentProjectilesInMagazine(weapon.getProjectilesInMagazine() - remainingAmmo);
    }

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state)
    {
        if (checkEventsOnChangeEquipState) TellOfEquipping(currentPlayer, state);
        return true;
    }

    playerWeaponSystem Weapon(SceneObject character) =>
        Hub(character)?.mainPlayerWeaponsManager?.getWeaponSystemByName(mainWeaponPickup?.weaponName ?? "") is { } weapon && weapon != null ? weapon : null;
}
