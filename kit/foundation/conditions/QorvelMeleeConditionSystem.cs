namespace Qorvel;

/// <summary>Holds for whoever has a certain melee weapon, in the hand or with its second ability at work.</summary>
public class QorvelMeleeConditionSystem : carriedWeaponCondition
{
    public bool checkIfWeaponOnHand;
    public bool checkIfWeaponSecondaryAbilityActive;

    protected override bool checkConditionResult()
    {
        var melee = currentPlayer.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem;
        return melee != null
            && (!checkIfCarryinWeapon || melee.getCurrentMeleeWeaponName() == weaponCarriedName)
            && (!checkIfWeaponOnHand || melee.carryingObject)
            && (!checkIfWeaponSecondaryAbilityActive || melee.isSecondaryAbilityActiveOnCurrentWeapon());
    }
}
