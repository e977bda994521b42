namespace Qorvel;

/// <remarks>Blows with the weapon itself.</remarks>
public partial class IKWeaponSystem
{
    public weaponShotShakeInfo thirdPersonMeleeAttackShakeInfo = new(), firstPersonMeleeAttackShakeInfo = new();

    [RunTime] public bool meleeAtacking;

    public void walkOrMeleeAttackWeaponPosition() { }
    /// <summary>The blow of an animation lands.</summary>
    public void checkMeleeAttackExternally() { }
}
