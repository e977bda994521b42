/*
 * Arranges fire weapons as pairs and splits them again. Drops come in through CanBePaired, Pair
 * and SplitPair, while the public update methods take weapon names, find the slot with SlotOf and
 * the inventory record with RecordOf, and let updateQuickAccessSlotInfo do the writing.
 * activatingDualWeaponSlot decides how that call behaves, so it has to be set beforehand.
 * FillWithPair switches it off again itself; Pair and SplitPair may leave that to the reset in
 * DropOn.
 */
using static Qorvel.inventoryQuickAccessSlotElement;

namespace Qorvel;

/// <remarks>Two fire weapons that are used together share a slot. Whoever carries them tells how they are arranged.</remarks>
public partial class inventoryQuickAccessSlotsSystem
{
    bool CanBePaired(inventoryInfo right, inventoryInfo left) => IsFireWeapon(right) && IsFireWeapon(left) &&
        mainPlayerWeaponsManager is { activateDualWeaponsEnabled: true } weapons && weapons.canBePaired(right.Name, left.Name);

    /// <summary>The next slot that is filled holds a pair, and the next one that is freed loses half of it.</summary>
    bool activatingDualWeaponSlot
    {
        // Kept by the inventory manager; without one it reads false and setting it does nothing.
        get => mainInventoryManager?.activatingDualWeaponSlot ?? false;
        set => mainInventoryManager?.setActivatingDualWeaponSlotState(value);
    }

    /// <summary>
    /// A slot that holds a pair is not looked at, so in SplitPair the pair does not clash with
    /// itself.
    /// </summary>
    public bool checkIfWeaponSharesPocketInWeaponSlots(string weaponName) =>
        getCurrentQuickAccessList().Exists(slot => slot is { slotActive: true, secondarySlotActive: false } && IsFireWeapon(slot.inventoryInfoAssigned)
            && mainPlayerWeaponsManager.checkIfWeaponIsOnSamePocket(weaponName, slot.Name));

    /// <returns>"" when there is none.</returns>
    public string getFirstSingleWeaponSlot(string weaponNameToAvoid) =>
        getCurrentQuickAccessList().Find(slot => slot is { slotActive: true, secondarySlotActive: false, inventoryInfoAssigned.isMeleeWeapon: false }
            && slot.Name != weaponNameToAvoid)?.Name ?? "";

    /// <summary>A weapon that is used alone shows up in the slot of its key.</summary>
    public void updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(string newRighWeaponName)
    {
        activatingDualWeaponSlot = false;
        // A weapon without a key slot or a record changes nothing, since no slot to free is
        // passed.
        updateQuickAccessSlotInfo(SlotOf(newRighWeaponName), RecordOf(newRighWeaponName), null, null);
    }

    /// <summary>A pair is split: the left one needs a slot of its own.</summary>
    public void updateSingleWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName)
    {
        updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(newRighWeaponName);
        // Looked up after the right weapon is in place, so that its slot no longer counts as free.
        int free = FirstFree;
        if (free >= 0) updateQuickAccessSlotInfo(free, RecordOf(newLeftWeaponName), null, null);
        else mainPlayerWeaponsManager?.unequipWeapon(newLeftWeaponName, false, false);
    }

    public void updateDualWeaponSlotInfo(string newRighWeaponName, string newLeftWeaponName)
    {
        var slots = getCurrentQuickAccessList();
        // SlotOf undoes the key given in Fill: key 1 leads to (1 + 9) % 10 = 0 and key 0 to 9. An
        // unknown weapon gives -1, for which ElementAtOrDefault returns null.
        if (slots.ElementAtOrDefault(SlotOf(newRighWeaponName)) is not { } target) return;

        // Read before FillWithPair overwrites both names.
        string[] before = target.secondarySlotActive ? [target.firstElementName, target.secondElementName] : [];
        foreach (string name in (string[])[newRighWeaponName, newLeftWeaponName]) Leave(name, target);
        FillWithPair(slots.IndexOf(target), newRighWeaponName, newLeftWeaponName);

        // those who had the slot before go where there is room
        string[] homeless = [.. before.Where(name => name != newRighWeaponName && name != newLeftWeaponName)];
        int room = slots.Count(slot => !slot.slotActive);
        // With A and B in the slot and A and C coming, only B is homeless. Two homeless weapons
        // share a slot if just one is free; with more room each gets its own, and with none they
        // drop out of the row.
        if (homeless.Length == 2 && room == 1) FillWithPair(FirstFree, homeless[0], homeless[1]);
        else
            foreach (string name in homeless)
                if (FirstFree >= 0) updateQuickAccessSlotInfo(FirstFree, RecordOf(name), null, null);
    }

    int FirstFree => getCurrentQuickAccessList().FindIndex(slot => !slot.slotActive);

    /// <summary>Where the weapon's key leads.</summary>
    int SlotOf(string weaponName) =>
        mainPlayerWeaponsManager?.getIKWeaponSystem(weaponName) is { } weapon && weapon != null ? (weapon.getWeaponSystemKeyNumber() + 9) % 10 : -1;
    /// <summary>
    /// The last match wins when several records bear the name; null when there is none.
    /// </summary>
    inventoryInfo RecordOf(string weaponName) => mainInventoryManager?.inventoryList.FindLast(thing => IsFireWeapon(thing) && thing.Name == weaponName);

    /// <summary>
    /// Called only once SlotOf has found a weapon, so the weapons manager is there.
    /// </summary>
    void FillWithPair(int index, string right, string left)
    {
        activatingDualWeaponSlot = true;
        updateQuickAccessSlotInfo(index, RecordOf(right), null, mainPlayerWeaponsManager.getIKWeaponSystem(left));
        activatingDualWeaponSlot = false;
        Log.If(showDebugPrint, $"{right} configured as right weapon and {left} configured as left weapon");
    }

    /// <summary>Out of every slot but one; the other half of a pair stays alone.</summary>
    void Leave(string weaponName, quickAccessSlotInfo butOne)
    {
        var slots = getCurrentQuickAccessList();
        foreach (var slot in slots)
        {
            if (slot == butOne || !slot.slotActive) continue;

            if (!slot.secondarySlotActive)
            {
                if (slot.Name == weaponName) Free(slot);
                continue;
            }
            if (slot.firstElementName != weaponName && slot.secondElementName != weaponName) continue;

            // Read before Free clears both names. If both halves are to leave, the first call
            // keeps the other one alone in the slot and the next call frees it.
            string rest = slot.firstElementName == weaponName ? slot.secondElementName : slot.firstElementName;
            Free(slot);
            updateQuickAccessSlotInfo(slots.IndexOf(slot), RecordOf(rest), null, null);
        }
    }

    void Pair(inventoryInfo right, inventoryInfo left, int index)
    {
        if (mainPlayerWeaponsManager.checkIfWeaponIsOnSamePocket(right.Name, left.Name))
        {
            Log.If(showDebugPrint, "trying to equip dual weapons from the same weapon pocket, combine weapons cancelled");
            return;
        }

        Log.If(showDebugPrint, "equipping dual weapon");
        mainInventoryManager.setCurrentRighWeaponNameValue(right.Name);
        mainInventoryManager.setCurrentLeftWeaponNameValue(left.Name);
        // Stays on while the object is equipped; the reset in DropOn ends it.
        activatingDualWeaponSlot = true;
        updateQuickAccessSlotInfo(index, right, null, WeaponOf(left));
        mainInventoryManager.setCurrentInventoryObject(right);
        mainInventoryManager.equipCurrentObject();
    }

    void SplitPair(quickAccessSlotInfo slot)
    {
        Log.If(showDebugPrint, $"Dual weapon {slot.firstElementName} removed");
        var (right, left) = (slot.firstElementName, slot.secondElementName);
        mainInventoryManager.setCurrentRighWeaponNameValue(right);
        mainInventoryManager.setCurrentLeftWeaponNameValue(left);
        activatingDualWeaponSlot = true;
        // As a rule the left weapon goes. If the right one shares a pocket with a weapon in a
        // single slot and the left does not, the right one goes; Fill gave both the same key, so
        // SlotOf leads the left one back to this slot.
        if (checkIfWeaponSharesPocketInWeaponSlots(right) && !checkIfWeaponSharesPocketInWeaponSlots(left))
        {
            mainPlayerWeaponsManager.unequipWeapon(right, true, false);
            updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(left);
            return;
        }
        mainPlayerWeaponsManager.unequipWeapon(left, true, false);
        // With the flag on, this shows the right weapon alone instead of freeing the slot.
        updateQuickAccessSlotInfo(-1, null, slot, null);
    }
}
