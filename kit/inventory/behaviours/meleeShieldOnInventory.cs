namespace Qorvel;

public class meleeShieldOnInventory : objectOnInventory
{
    public meleeShieldPickup mainMeleeShieldPickup;

    /// <summary>Draws the shield or puts it away; it isn't used up.</summary>
    public override void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse)
    {
        if (Hub(currentPlayer) is not { } hub) return;

        checkExternalElementsOnUseInventoryObject(currentPlayer);
        hub.mainMeleeWeaponsGrabbedManager?.toggleDrawOrSheatheShield(ShieldName);
    }

    /// <summary>Whoever has no shield yet puts it on.</summary>
    public override void eventOnPickObject(SceneObject currentPlayer) =>
        Hub(currentPlayer)?.mainMeleeWeaponsGrabbedManager?.checkEquipShieldIfNotCarryingPreviously();

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state) =>
        Hub(currentPlayer)?.mainMeleeWeaponsGrabbedManager is { } melee && (state ? melee.equipShield(ShieldName) : melee.unequipeShield(ShieldName));

    string ShieldName => mainMeleeShieldPickup?.shieldName ?? "";
}
