/*
 * Answers as the inventory of a character that has nothing: queries return empty, false or -1, and
 * the calls that select weapons or refresh slots do nothing, so none of them reads or changes
 * state.
 */
namespace Qorvel;

/// <summary>What a character carries.</summary>
public class inventoryManager : inventoryManagerInfo
{
    public bool examineObjectBeforeStoreEnabled;

    public bool isInventoryEmpty() => true;
    /// <returns>-1 when there is none.</returns>
    public int getInventoryObjectAmountByName(string inventoryObjectName) => -1;
    public bool checkIfInventoryObjectEquipped(string objectName) => false;
    public bool isAnyInventoryWeaponEquipped() => false;
    public void checkQuickAccessSlotToSelectByName(string objectOnSlotName) { }
    public bool selectCurrentSlotWeaponIfAvailable() => false;
    public void selectFirstGeneralWeaponAvailable() { }
    public void updateFullInventorySlots() { }
}
