/*
 * Wears the weapon down as it fires, and passes its amount, repair and inventory index on to
 * mainDurabilityInfo. Shoot calls WearDown as its last step, after the projectiles are out. Two
 * gates decide what happens: wears for reading and setting, and the stricter canBreak for losing
 * durability.
 */
namespace Qorvel;

/// <remarks>Each shot wears it.</remarks>
public partial class playerWeaponSystem
{
    public bool useObjectDurability;
    public float durabilityUsedOnAttack = 1;
    public durabilityInfo mainDurabilityInfo;

    bool wears => useObjectDurability && mainDurabilityInfo != null;
    /// <summary>
    /// A missing manager fails the pattern too, so then neither a shot nor
    /// breakFullDurabilityOnCurrentWeapon takes anything off.
    /// </summary>
    bool canBreak => wears && weaponsManager is { checkDurabilityOnObjectEnabled: true };

    void WearDown()
    {
        if (!canBreak) return;

        // The loss goes in as a negative amount, -1 by default. Emptiness is asked only
        // afterwards, so the very shot that uses up the rest reports it.
        mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-durabilityUsedOnAttack, false);
        if (mainDurabilityInfo.isDurabilityEmpty()) weaponsManager.checkEventOnEmptyDurability();
    }

    public void breakFullDurabilityOnCurrentWeapon()
    {
        if (!canBreak) return;

        mainDurabilityInfo.breakFullDurability();
        weaponsManager.checkEventOnEmptyDurability();
    }

    /// <returns>-1 for a weapon that doesn't wear.</returns>
    public float getDurabilityAmount() => wears ? mainDurabilityInfo.getDurabilityAmount() : -1;

    public void updateDurabilityAmountState()
    {
        if (wears) mainDurabilityInfo.updateDurabilityAmountState();
    }

    public void initializeDurabilityValue(float newAmount, int currentObjectIndex)
    {
        if (!wears) return;

        mainDurabilityInfo.initializeDurabilityValue(newAmount);
        mainDurabilityInfo.inventoryObjectIndex = currentObjectIndex;
    }

    public void setInventoryObjectIndex(int currentObjectIndex)
    {
        if (wears) mainDurabilityInfo.inventoryObjectIndex = currentObjectIndex;
    }

    public void repairObjectFully()
    {
        if (wears) mainDurabilityInfo.repairObjectFully();
    }

    public void setDurabilityUsedOnAttackValue(float newValue) => durabilityUsedOnAttack = newValue;
}
