namespace Qorvel;

/// <summary>A shield that a character can carry: how well it covers, and how blows wear it.</summary>
public class meleeShieldObjectSystem : wearingObjectInfo
{
    public float blockDamageProtectionAmount = 1, reducedBlockDamageProtectionAmount = .1f;
    public bool useMaxBlockRangeAngle = true;
    /// <summary>Degrees.</summary>
    public float maxBlockRangeAngle = 180;
    public bool shieldCarriedOnRightArm;
    public bool hideWeaponMeshWhenNotUsed;

    [RunTime] public SceneObject currentCharacter;

    public void setCurrentCharacter(SceneObject newCharacter) => currentCharacter = newCharacter;
    public SceneObject getCurrentCharacter() => currentCharacter;

    /// <returns>Whether the blow broke it.</returns>
    public bool checkDurabilityOnBlockWithShield(float extraMultiplier) => Wear(durabilityUsedOnBlock * extraMultiplier);
}
