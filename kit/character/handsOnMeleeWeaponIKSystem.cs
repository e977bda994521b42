namespace Qorvel;

/// <summary>Holds a character's hands on the grips of its melee weapon.</summary>
public class handsOnMeleeWeaponIKSystem : OnAnimatorIKComponent
{
    public void disableStateIfNotCurrentlyActiveOnIKSystem() { }
}
