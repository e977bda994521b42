namespace Qorvel;

/// <summary>The melee weapons and shields that a character carries.</summary>
public class meleeWeaponsGrabbedManager : Behaviour
{
    public bool meleeWeaponsGrabbedManagerActive;

    public bool characterIsCarryingWeapon() => false;
    public bool checkIfCarryingWeaponByName(string weaponName) => false;
    public string getCurrentWeaponName() => "";
    public weaponObjectInfo getWeaponGrabbedByName(string weaponName) => null;
    public string getFirstRegularMeleeWeaponTypeAvailableName() => "";
    public string getFirstBowMeleeWeaponTypeAvailableName() => "";
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName) => false;
    public bool isAimingBowActive() => false;
    public bool isCuttingModeActive() => false;

    public void inputDrawOrKeepMeleeWeapon() { }
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() { }
    public void checkToKeepWeapon() { }
    public void activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(bool state) { }
    public void activateGrabbedObjectMeleeAttackByIndex() { }
    public void resetCurrentAttackByIndex() { }

    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }
    public void enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }
    /// <summary>Whether weapons come to hand and go without their animations.</summary>
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) { }
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() { }
}
