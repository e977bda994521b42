namespace Qorvel;

/// <summary>Puts things into slots and takes them out.</summary>
public partial class inventoryQuickAccessSlotsSystem
{
    public bool useDragDropInventorySlots;
    /// <summary>Seconds.</summary>
    public float timeToDrag = .5f;
    public bool swapInventoryObjectSlotsOnGridEnabled = true;
    public bool assignQuickAccesssSlotsOnNumberKeysOnInventoryOpenedEnabled;
    public bool showSlotAmountEnabled = true, showSlotAmmoAmountEnabled = true;

    /// <param name="slotToUnEquip">Freed when there is nothing to fill a slot with.</param>
    /// <param name="secondaryWeaponToEquip">The left one of a pair.</param>
    public void updateQuickAccessSlotInfo(int slotIndex, inventoryInfo currentSlotToMove, inventoryQuickAccessSlotElement.quickAccessSlotInfo slotToUnEquip, IKWeaponSystem secondaryWeaponToEquip) { }
    /// <param name="index">A negative one takes the first free slot.</param>
    public void setOnQuickSlotsCurrentObjectDirectly(inventoryInfo newObject, int index) { }
    public void updateQuickAccesSlotAmount(int weaponSlotIndex) { }
    public void updateQuickAccessSlotAmountByName(string objectName) { }
    public void updateAllQuickAccessSlotsAmount() { }

    public void updateSingleWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName) { }
    public void updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(string newRighWeaponName) { }
    public void updateDualWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName) { }
    public string getFirstSingleWeaponSlot(string weaponNameToAvoid) => "";
}
