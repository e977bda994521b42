/*
 * Passes questions and orders about wear on to the firing component, which holds the amount. A
 * weapon without that component, or with useObjectDurability off, ignores the orders.
 */
namespace Qorvel;

/// <remarks>How worn it is, as its firing component knows.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>
    /// Read afresh at each call, so switching durability on or off takes effect at once.
    /// </summary>
    bool wears => weaponSystemManager != null && weaponSystemManager.useObjectDurability;

    /// <returns>-1 for a weapon that doesn't wear.</returns>
    public float getDurabilityAmount() => wears ? weaponSystemManager.getDurabilityAmount() : -1;

    public void updateDurabilityAmountState()
    {
        if (wears) weaponSystemManager.updateDurabilityAmountState();
    }

    public void initializeDurabilityValue(float newAmount, int currentObjectIndex)
    {
        if (wears) weaponSystemManager.initializeDurabilityValue(newAmount, currentObjectIndex);
    }

    public void setInventoryObjectIndex(int currentObjectIndex)
    {
        if (wears) weaponSystemManager.setInventoryObjectIndex(currentObjectIndex);
    }

    public void repairObjectFully()
    {
        if (wears) weaponSystemManager.repairObjectFully();
    }

    public void breakFullDurabilityOnCurrentWeapon()
    {
        if (wears) weaponSystemManager.breakFullDurabilityOnCurrentWeapon();
    }

    /// <summary>
    /// Goes to the manager rather than the firing component, and so doesn't ask whether the weapon
    /// wears.
    /// </summary>
    public void checkEventOnEmptyDurability()
    {
        if (weaponsManager != null) weaponsManager.checkEventOnEmptyDurability();
    }
}
