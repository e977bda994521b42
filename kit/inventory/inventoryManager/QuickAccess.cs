/*
 * Passes calls about the quick access slots on to mainInventoryQuickAccessSlotsSystem and holds no
 * state of its own. Control goes through the Quick property and a null-conditional call, so a
 * character without that system simply does nothing here, while the questions answer false or an
 * empty string. Several methods speak of weapon slots where the target speaks of quick access
 * slots; the arguments go over unchanged. Storing a thing also comes through here to refresh the
 * amounts.
 */
namespace Qorvel;

/// <summary>Passes on to the quick access slots what others ask of them here.</summary>
public partial class inventoryManager
{
    public void checkQuickAccessSlotToSelectByName(string objectOnSlotName) => Quick?.checkQuickAccessSlotToSelectByName(objectOnSlotName);
    /// <summary>
    /// A call through ?. gives a nullable bool, so ?? false turns a missing slots system into
    /// "nothing was selected".
    /// </summary>
    public bool selectCurrentSlotWeaponIfAvailable() => Quick?.selectCurrentSlotWeaponIfAvailable() ?? false;
    public void selectFirstGeneralWeaponAvailable() => Quick?.selectFirstGeneralWeaponAvailable();
    public void changeToMeleeWeapons(string meleeWeaponName) => Quick?.changeToMeleeWeapons(meleeWeaponName);

    /// <summary>After a change of ammunition.</summary>
    public void updateQuickAccesSlotAmount(int weaponSlotIndex) => Quick?.updateQuickAccesSlotAmount(weaponSlotIndex);
    public void updateAllQuickAccessSlotsAmount() => Quick?.updateAllQuickAccessSlotsAmount();
    public void updateSingleWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName) =>
        Quick?.updateSingleWeaponSlotInfo(newRighWeaponName, newLeftWeaponName);
    public void updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(string newRighWeaponName) =>
        Quick?.updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(newRighWeaponName);
    public void updateDualWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName) =>
        Quick?.updateDualWeaponSlotInfo(newRighWeaponName, newLeftWeaponName);
    /// <returns>"" when there is none.</returns>
    public string getFirstSingleWeaponSlot(string weaponNameToAvoid) => Quick?.getFirstSingleWeaponSlot(weaponNameToAvoid) ?? "";

    public void showWeaponSlotsParentWhenWeaponSelected(int weaponSlotIndex) => Quick?.showQuickAccessSlotsParentWhenSlotSelected(weaponSlotIndex);
    public void showWeaponSlotsParentWhenWeaponSelectedByName(string objectName) => Quick?.showQuickAccessSlotsParentWhenSlotSelectedByName(objectName);
    public void updateWeaponCurrentlySelectedIcon(int weaponSlotIndex, bool activeCurrentWeaponSlot) =>
        Quick?.updateCurrentlySelectedSlotIcon(weaponSlotIndex, activeCurrentWeaponSlot);
    public void disableCurrentlySelectedIcon() => Quick?.disableCurrentlySelectedIcon();
    /// <summary>
    /// Reads a setting of the slots system itself. tryToPickUpObject asks it before refreshing all
    /// amounts, so without a slots system that refresh is left out.
    /// </summary>
    public bool isShowWeaponSlotsAlwaysActive() => Quick?.showQuickAccessSlotsAlways ?? false;
    public void enableOrDisableHUD(bool state) => Quick?.enableOrDisableHUD(state);
    public void enableOrDisableWeaponSlotsParentOutOfInventory(bool state) => Quick?.enableOrDisableQuickAccessSlotsParentOutOfInventory(state);
    public void checkToEnableOrDisableWeaponSlotsParentOutOfInventory(bool state) => Quick?.checkToEnableOrDisableQuickAccessSlotsParentOutOfInventory(state);

    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromFireWeaponsMode(bool state) =>
        Quick?.checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromFireWeaponsMode(state);

    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromMeleeWeaponsMode(bool state) =>
        Quick?.checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromMeleeWeaponsMode(state);

    /// <summary>
    /// Turns whatever compares equal to null into a real null, because ?. looks at the bare
    /// reference and ignores an overloaded ==. Go through this property and not the field, or the
    /// two tests could disagree.
    /// </summary>
    inventoryQuickAccessSlotsSystem Quick => mainInventoryQuickAccessSlotsSystem == null ? null : mainInventoryQuickAccessSlotsSystem;
}
