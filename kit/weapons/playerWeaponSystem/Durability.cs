namespace Qorvel;

/// <remarks>Each shot wears it.</remarks>
public partial class playerWeaponSystem
{
    public bool useObjectDurability;
    public float durabilityUsedOnAttack = 1;
    public durabilityInfo mainDurabilityInfo;

    /// <returns>-1 for a weapon that doesn't wear.</returns>
    public float getDurabilityAmount() => -1;
    public void updateDurabilityAmountState() { }
    public void initializeDurabilityValue(float newAmount, int currentObjectIndex) { }
    public void setInventoryObjectIndex(int currentObjectIndex) { }
    public void repairObjectFully() { }
    public void breakFullDurabilityOnCurrentWeapon() { }
}
