namespace Qorvel;

/// <remarks>How worn each weapon is, for the inventory that keeps it.</remarks>
public partial class playerWeaponsManager
{
    public bool checkDurabilityOnObjectEnabled;
    public bool useEventOnDurabilityEmptyOnMeleeWeapon;
    public EventList eventOnDurabilityEmptyOnMeleeWeapon = new();

    public void updateDurabilityAmountStateOnAllObjects() { }
    public void updateDurabilityAmountStateOnObjectByName(string weaponName) { }
    /// <returns>-1 for an unknown weapon.</returns>
    public float getDurabilityAmountStateOnObjectByName(string weaponName) => -1;
    public void initializeDurabilityValue(float newAmount, string weaponName, int currentObjectIndex) { }
    public void setInventoryObjectIndex(string weaponName, int currentObjectIndex) { }
    public void repairObjectFully(string weaponName) { }
    public void breakFullDurabilityOnCurrentWeapon() { }

    public void checkEventOnEmptyDurability()
    {
        if (useEventOnDurabilityEmptyOnMeleeWeapon) eventOnDurabilityEmptyOnMeleeWeapon.Call();
    }
}
