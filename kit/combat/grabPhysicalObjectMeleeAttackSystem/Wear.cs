namespace Qorvel;

/// <summary>How blows wear it, given and caught.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public durabilityInfo mainDurabilityInfo;
    public bool useObjectDurabilityOnAttack, useObjectDurabilityOnBlock;
    public float durabilityUsedOnAttack = 1, durabilityUsedOnBlock = 1;

    durabilityInfo Durability => (useObjectDurabilityOnAttack || useObjectDurabilityOnBlock) && mainDurabilityInfo != null ? mainDurabilityInfo : null;

    /// <param name="extraMultiplier">0 for the usual wear.</param>
    /// <returns>Whether the attack broke it.</returns>
    public bool checkDurabilityOnAttack(float extraMultiplier) =>
        useObjectDurabilityOnAttack && Wear(durabilityUsedOnAttack * (extraMultiplier == 0 ? 1 : extraMultiplier));

    /// <returns>Whether the block broke it.</returns>
    public bool checkDurabilityOnBlock(float extraMultiplier) => useObjectDurabilityOnBlock && Wear(durabilityUsedOnBlock * extraMultiplier);

    bool Wear(float amount)
    {
        if (mainDurabilityInfo == null) return false;

        mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-amount, false);
        return mainDurabilityInfo.getDurabilityAmount() <= 0;
    }

    public void updateDurabilityAmountState() => Durability?.updateDurabilityAmountState();
    /// <returns>-1 for a weapon that doesn't wear.</returns>
    public float getDurabilityAmount() => Durability?.getDurabilityAmount() ?? -1;
    public void repairObjectFully() => Durability?.repairObjectFully();
    public void breakFullDurabilityOnCurrentWeapon() => Durability?.breakFullDurability();
    public void setInventoryObjectIndex(int newIndex) => Durability?.setInventoryObjectIndex(newIndex);

    public void initializeDurabilityValue(float newAmount, int currentObjectIndex)
    {
        Durability?.initializeDurabilityValue(newAmount);
        setInventoryObjectIndex(currentObjectIndex);
    }

    public void setUseObjectDurabilityOnAttackValue(bool state) => useObjectDurabilityOnAttack = state;
    public void setDurabilityUsedOnAttackValue(float newValue) => durabilityUsedOnAttack = newValue;
    public void setUseObjectDurabilityOnBlockValue(bool state) => useObjectDurabilityOnBlock = state;
    public void setDurabilityUsedOnBlockValue(float newValue) => durabilityUsedOnBlock = newValue;
}
