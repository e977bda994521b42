namespace Qorvel;

/// <summary>Fights with the melee weapon in the character's hand.</summary>
public class grabbedObjectMeleeAttackSystem : Behaviour
{
    public bool carryingObject;

    public string getCurrentMeleeWeaponName() => "";
    public bool isSecondaryAbilityActiveOnCurrentWeapon() => false;
    public void disableCurrentAttackInProcess() { }
    public void enableOrDisableWeaponMeshActiveState(bool state) { }

    public void drawOrKeepMeleeWeapon() { }
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() { }
    public void drawMeleeWeaponGrabbedCheckingAnimationDelay() { }
    public void checkIfDropThrownWeaponWhenUsingDevice() { }
}
