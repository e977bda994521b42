namespace Qorvel;

/// <remarks>What is asked of the weapon in the hand.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public bool isAimingBowActive() => Attacks is { aimingBowActive: true };
    public bool isCuttingModeActive() => Attacks is { cuttingModeActive: true };
    public bool isCurrentWeaponThrown() => Attacks is { objectThrown: true };
    public bool isBlockActive() => Attacks is { blockActive: true };
    /// <returns>-1 while none is drawn.</returns>
    public float getLastTimeDrawMeleeWeapon() => Attacks?.lastTimeDrawMeleeWeapon ?? -1;
    public bool isGrabObjectsEnabled() => mainGrabObjects is { grabObjectsEnabled: true };
    public bool isCarryingRegularPhysicalObject() => mainGrabObjects?.isCarryingRegularPhysicalObject() ?? false;
    /// <summary>The hand that has nothing but a shield beside it holds this.</summary>
    public string getEmptyWeaponToUseOnlyShield() => Attacks?.getEmptyWeaponToUseOnlyShield() ?? "";

    public void activateOrDeactivateBlockGrabbedObjectMeleee(bool state)
    {
        if (state) Attacks?.inputActivateBlock();
        else Attacks?.inputDeactivateBlock();
    }

    public void activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(bool state)
    {
        if (isBlockActive() != state) activateOrDeactivateBlockGrabbedObjectMeleee(state);
    }

    public void activateGrabbedObjectMeleeAttackByIndex() => Attacks?.activateGrabbedObjectMeleeAttackByIndex();
    public void resetCurrentAttackByIndex() => Attacks?.resetCurrentAttackByIndex();

    /// <summary>The next weapon comes to hand, or goes, at once.</summary>
    public void setCheckDrawKeepWeaponAnimationPauseState(bool state) => Attacks?.setCheckDrawKeepWeaponAnimationPauseState(state);
    /// <summary>Whether weapons come to hand and go without their animations.</summary>
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) => Attacks?.setIgnoreUseDrawKeepWeaponAnimationState(state);
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() => Attacks?.setOriginalIgnoreUseDrawKeepWeaponAnimationState();
}
