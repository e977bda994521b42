/*
 * Gives weapons and shields their wear by passing calls on to mainDurabilityInfo through
 * Durability, which is null when Wears is false or nothing is assigned; the calls then do nothing.
 */
namespace Qorvel;

/// <summary>A weapon or a shield that blows wear.</summary>
public abstract class wearingObjectInfo : weaponObjectInfo
{
    public durabilityInfo mainDurabilityInfo;
    public bool useObjectDurabilityOnBlock;
    public float durabilityUsedOnBlock = 1;

    /// <summary>
    /// Blocking alone decides here. A subclass whose object wears in other ways has to widen this,
    /// or its wear is ignored.
    /// </summary>
    protected virtual bool Wears => useObjectDurabilityOnBlock;
    durabilityInfo Durability => Wears && mainDurabilityInfo != null ? mainDurabilityInfo : null;

    /// <returns>Whether that broke it.</returns>
    protected bool Wear(float amount)
    {
        Durability?.addOrRemoveDurabilityAmountToObjectByName(-amount, false);
        // Null <= 0 is false, so what doesn't wear is not reported as broken. With 5 left, an
        // amount of 5 leaves 0 and gives true.
        return Durability?.getDurabilityAmount() <= 0;
    }

    public void updateDurabilityAmountState() => Durability?.updateDurabilityAmountState();
    /// <returns>-1 for what doesn't wear.</returns>
    public float getDurabilityAmount() => Durability?.getDurabilityAmount() ?? -1;
    public void repairObjectFully() => Durability?.repairObjectFully();
    public void breakFullDurabilityOnCurrentWeapon() => Durability?.breakFullDurability();
    public void setInventoryObjectIndex(int newIndex) => Durability?.setInventoryObjectIndex(newIndex);

    public void initializeDurabilityValue(float newAmount, int currentObjectIndex)
    {
        Durability?.initializeDurabilityValue(newAmount);
        setInventoryObjectIndex(currentObjectIndex);
    }

    public void setUseObjectDurabilityOnBlockValue(bool state) => useObjectDurabilityOnBlock = state;
    public void setDurabilityUsedOnBlockValue(float newValue) => durabilityUsedOnBlock = newValue;
}
