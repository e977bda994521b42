namespace Qorvel;

/// <summary>How blows wear it, given and caught.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public bool useObjectDurabilityOnAttack;
    public float durabilityUsedOnAttack = 1;

    protected override bool Wears => useObjectDurabilityOnAttack || useObjectDurabilityOnBlock;

    /// <param name="extraMultiplier">0 for the usual wear.</param>
    /// <returns>Whether the attack broke it.</returns>
    public bool checkDurabilityOnAttack(float extraMultiplier) =>
        useObjectDurabilityOnAttack && Wear(durabilityUsedOnAttack * (extraMultiplier == 0 ? 1 : extraMultiplier));

    /// <returns>Whether the block broke it.</returns>
    public bool checkDurabilityOnBlock(float extraMultiplier) => useObjectDurabilityOnBlock && Wear(durabilityUsedOnBlock * extraMultiplier);

    public void setUseObjectDurabilityOnAttackValue(bool state) => useObjectDurabilityOnAttack = state;
    public void setDurabilityUsedOnAttackValue(float newValue) => durabilityUsedOnAttack = newValue;
}
