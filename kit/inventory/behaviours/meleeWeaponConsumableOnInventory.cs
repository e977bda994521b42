namespace Qorvel;

/// <summary>Changes the melee weapon in hand for a while: poison, fire.</summary>
public class meleeWeaponConsumableOnInventory : objectOnInventory
{
    public meleeWeaponConsumablePickup mainMeleeWeaponConsumablePickup;

    public override void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse)
    {
        if (Hub(currentPlayer)?.mainGrabbedObjectMeleeAttackSystem is { } hands)
        {
            if (hands.setDamageTypeAndReactionInfo(mainMeleeWeaponConsumablePickup?.weaponConsumableName ?? "")) checkExternalElementsOnUseInventoryObject(currentPlayer);
            else amountToUse = 0;
        }
        if (Qorvel_Utils.getInventoryManagerFromCharacter(currentPlayer) is not { } inventory) return;

        inventory.setUseObjectWithNewBehaviorResult(amountToUse);
        if (amountToUse > 0 && closeInventoryOnObjectUsed && inventory.inventoryOpened) inventory.openOrCloseInventory(false);
    }
}
