namespace Qorvel;

/// <summary>Changes the melee weapon in hand for a while: poison, fire.</summary>
public class meleeWeaponConsumableOnInventory : objectOnInventory
{
    public meleeWeaponConsumablePickup mainMeleeWeaponConsumablePickup;

    public override void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse)
    {
        bool accepted = Hub(currentPlayer)
            ?.mainGrabbedObjectMeleeAttackSystem?.setDamageTypeAndReactionInfo(mainMeleeWeaponConsumablePickup?.weaponConsumableName ?? "") == true;
        if (accepted) checkExternalElementsOnUseInventoryObject(currentPlayer);
        Report(currentPlayer, accepted ? amountToUse : 0);
    }
}
