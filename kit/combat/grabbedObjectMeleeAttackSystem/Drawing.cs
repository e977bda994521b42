namespace Qorvel;

/// <summary>What is seen of a weapon that is drawn and put away.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>Weapons come to hand and go at once.</summary>
    public bool ignoreUseDrawKeepWeaponAnimation;

    /// <summary>The next step of drawing or putting away is left out.</summary>
    [RunTime] public bool checkDrawKeepWeaponAnimationPauseState;
    bool originalIgnoreUseDrawKeepWeaponAnimation;

    public void activateStartDrawAnimation() { }
    public void activateEndDrawAnimation() { }
    public void activateStartKeepAnimation() { }
    public void activateEndKeepAnimation() { }
    public void placeLastWeaponOnCharacterHand() { }
    public void removeDrawKeepWeaponAnimationInfo() { }
    public void enableOrDisableWeaponMeshActiveState(bool state) { }
    /// <summary>True for keeping.</summary>
    public void checkEventWhenKeepingOrDrawingMeleeWeapon(bool state) { }

    public void setCheckDrawKeepWeaponAnimationPauseState(bool state) => checkDrawKeepWeaponAnimationPauseState = state;
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) => ignoreUseDrawKeepWeaponAnimation = state;
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() => ignoreUseDrawKeepWeaponAnimation = originalIgnoreUseDrawKeepWeaponAnimation;
}
