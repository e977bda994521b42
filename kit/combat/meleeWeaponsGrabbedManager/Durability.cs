namespace Qorvel;

/// <remarks>How worn the weapons are.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    [RunTime] public bool lastDroppeWeaponDurabilityStored;
    [RunTime] public float lastDroppedWeaponDurabilityValue;
    [RunTime] public string lastDroppedWeaponName = "";

    public void updateDurabilityAmountStateOnAllObjects() { }
    public void updateDurabilityAmountStateOnObjectByName(string weaponName) { }
    /// <returns>-1 for a weapon that isn't carried.</returns>
    public float getDurabilityAmountStateOnObjectByName(string weaponName) => -1;
    public void initializeDurabilityValue(float newAmount, string weaponName, int currentObjectIndex) { }
    public void setInventoryObjectIndex(string weaponName, int currentObjectIndex) { }
    public void repairObjectFully(string weaponName) { }
    public void breakFullDurabilityOnCurrentWeapon() { }
}
