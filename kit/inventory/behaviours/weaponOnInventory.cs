namespace Qorvel;

/// <summary>A fire weapon, which keeps its rounds when it is put down.</summary>
public class weaponOnInventory : objectOnInventory
{
    public weaponPickup mainWeaponPickup;
    public bool checkEventsOnChangeEquipState = true;
    /// <summary>-1 for a weapon that nobody has carried yet.</summary>
    public int remainingAmmo = -1;

    public override void eventOnPickObject(SceneObject currentPlayer)
    {
        if (remainingAmmo >= 0) Weapon(currentPlayer)?.setCurrentProjectilesInMagazine(remainingAmmo);
    }

    public override void eventOnDropObject(SceneObject currentPlayer) => remainingAmmo = Weapon(currentPlayer)?.getProjectilesInMagazine() ?? -1;

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state)
    {
        if (checkEventsOnChangeEquipState) TellOfEquipping(currentPlayer, state);
        return true;
    }

    playerWeaponSystem Weapon(SceneObject character) =>
        Hub(character)?.mainPlayerWeaponsManager?.getWeaponSystemByName(mainWeaponPickup?.weaponName ?? "") is { } weapon && weapon != null ? weapon : null;
}
