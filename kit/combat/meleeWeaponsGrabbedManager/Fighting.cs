namespace Qorvel;

/// <remarks>What is asked of the weapon in the hand.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public bool isAimingBowActive() => mainGrabbedObjectMeleeAttackSystem is { aimingBowActive: true };
    public bool isCuttingModeActive() => mainGrabbedObjectMeleeAttackSystem is { cuttingModeActive: true };
    public bool isCurrentWeaponThrown() => mainGrabbedObjectMeleeAttackSystem is { objectThrown: true };
    public bool isBlockActive() => false;
    /// <returns>-1 while none is drawn.</returns>
    public float getLastTimeDrawMeleeWeapon() => mainGrabbedObjectMeleeAttackSystem?.lastTimeDrawMeleeWeapon ?? -1;
    public bool isGrabObjectsEnabled() => false;
    public bool isCarryingRegularPhysicalObject() => false;
    /// <summary>The hand that has nothing but a shield beside it holds this.</summary>
    public string getEmptyWeaponToUseOnlyShield() => "";

    public void activateOrDeactivateBlockGrabbedObjectMeleee(bool state) { }
    public void activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(bool state) { }
    public void activateGrabbedObjectMeleeAttackByIndex() { }
    public void resetCurrentAttackByIndex() { }

    /// <summary>The next weapon comes to hand, or goes, at once.</summary>
    public void setCheckDrawKeepWeaponAnimationPauseState(bool state) { }
    /// <summary>Whether weapons come to hand and go without their animations.</summary>
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) { }
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() { }
}
