namespace Qorvel;

/// <summary>A melee weapon that can be taken and used.</summary>
public class grabPhysicalObjectMeleeAttackSystem : weaponObjectInfo
{
    [RunTime] public SceneObject currentCharacter;
    /// <summary>At the side, not in the hand.</summary>
    [RunTime] public bool keepGrabbedObjectState;
    /// <summary>0 when nobody has dropped it yet.</summary>
    [RunTime] public float lastTimeWeaponDropped;

    public bool isWeaponCarriedByCharacter() => currentCharacter != null;

    /// <returns>Whether the attack broke it.</returns>
    public bool checkDurabilityOnAttack(float extraMultiplier) => false;
    /// <returns>Whether the block broke it.</returns>
    public bool checkDurabilityOnBlock(float extraMultiplier) => false;
}
