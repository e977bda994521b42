/*
 * Writes what a slot shows and keeps its record in step with the inventory.
 * updateQuickAccessSlotInfo is the way in for filling a slot, for halving a pair and for freeing;
 * Fill goes on to ShowPair or ShowSingle, depending on activatingDualWeaponSlot and on both
 * weapons being found. A thing and its slot point at each other through quickAccessSlotIndex and
 * inventoryInfoAssigned, and Fill, Free and Recount look after both ends. The methods that update
 * amounts lead to Recount, which also drops what is used up.
 */
using static Qorvel.inventoryQuickAccessSlotElement;

namespace Qorvel;

/// <remarks>What lies in a slot, and how much of it there is.</remarks>
public partial class inventoryQuickAccessSlotsSystem
{
    public bool showSlotAmountEnabled = true, showSlotAmmoAmountEnabled = true;

    /// <param name="slotToUnEquip">Freed when there is nothing to fill a slot with.</param>
    /// <param name="secondaryWeaponToEquip">The left one of a pair.</param>
    public void updateQuickAccessSlotInfo(int slotIndex, inventoryInfo currentSlotToMove, quickAccessSlotInfo slotToUnEquip,
        IKWeaponSystem secondaryWeaponToEquip)
    {
        var slots = getCurrentQuickAccessList();
        // An index outside of the row or a missing thing means that there is nothing to fill, as
        // in the call (-1, null, slot, null) by which SplitPair keeps the right weapon in the slot
        // alone.
        if (slotIndex >= 0 && slotIndex < slots.Count && currentSlotToMove is not null)
            Fill(slots[slotIndex], slotIndex, currentSlotToMove, secondaryWeaponToEquip);
        else if (slotToUnEquip is null) return;
        else if (activatingDualWeaponSlot && slotToUnEquip.inventoryInfoAssigned is { } main) ShowSingle(slotToUnEquip, main);
        else Free(slotToUnEquip);
    }

    public void updateQuickAccesSlotAmount(int weaponSlotIndex)
    {
        var slots = getCurrentQuickAccessList();
        // A negative index stands for the last slot; the check of Count keeps ^1 from failing on
        // an empty row.
        if (weaponSlotIndex < slots.Count && slots.Count > 0) Recount(slots[weaponSlotIndex < 0 ? ^1 : weaponSlotIndex]);
    }

    public void updateQuickAccessSlotAmountByName(string objectName)
    {
        if (getCurrentQuickAccessList().Find(slot => slot.slotActive && slot.Name == objectName) is { } slot) Recount(slot);
    }

    public void updateAllQuickAccessSlotsAmount()
    {
        foreach (var slot in quickAccessSlotInfoList) Recount(slot);
    }

    void Fill(quickAccessSlotInfo slot, int index, inventoryInfo thing, IKWeaponSystem left)
    {
        Log.If(showDebugPrint, $"updateQuickAccessSlotInfo for inventory object {thing.Name}");
        slot.Name = thing.Name;
        slot.slotActive = true;
        slot.inventoryInfoAssigned = thing;
        thing.quickAccessSlotIndex = index;
        var weapon = IsFireWeapon(thing) ? WeaponOf(thing) : null;
        if (activatingDualWeaponSlot && weapon != null && left != null) ShowPair(slot, weapon, left);
        else ShowSingle(slot, thing);

        // Indexes 0 to 8 get keys 1 to 9 and index 9 gets key 0; SlotOf turns this back. Both
        // weapons of a pair get the same key.
        int key = index < 9 ? index + 1 : 0;
        weapon?.weaponSystemManager?.setNumberKey(key);
        // ShowPair or ShowSingle has just set secondarySlotActive, and ShowPair is reached only
        // with a left weapon, so left is not null here.
        if (slot.secondarySlotActive) left.weaponSystemManager?.setNumberKey(key);
        if (hideEmptySlots && !inventoryOpened) slot.slot?.Active = true;
    }

    void ShowSingle(quickAccessSlotInfo slot, inventoryInfo thing)
    {
        slot.secondarySlotActive = false;
        slot.firstElementName = slot.secondElementName = "";
        var weapon = IsFireWeapon(thing) ? WeaponOf(thing) : null;
        if (slot.slotIcon != null) slot.slotIcon.Texture = weapon?.weaponSystemManager?.getWeaponInventorySlotIcon() ?? thing.icon;
        slot.amountText?.Text = AmountOf(thing);
        // A fire weapon that was found is counted by its ammo, and only if it uses any. Otherwise
        // weapons, shields and clothes show no number.
        bool isCounted = weapon != null ? showSlotAmmoAmountEnabled && weapon.weaponSystemManager is { weaponSettings.weaponUsesAmmo: true }
            : thing is { isWeapon: false, isMeleeShield: false, isArmorClothAccessory: false };
        slot.amountTextContent?.Active = showSlotAmountEnabled && isCounted;
        slot.slotMainSingleContent?.Active = true;
        slot.slotMainDualContent?.Active = false;
    }

    Texture IconOf(IKWeaponSystem weapon) => weapon.weaponSystemManager?.getWeaponInventorySlotIcon()
        ?? mainInventoryManager?.getPlayerInventoryInfoByName(weapon.getWeaponSystemName())?.icon;

    void ShowPair(quickAccessSlotInfo slot, IKWeaponSystem right, IKWeaponSystem left)
    {
        slot.secondarySlotActive = true;
        slot.firstElementName = right.getWeaponSystemName();
        slot.secondElementName = left.getWeaponSystemName();
        if (slot.rightSecondarySlotIcon != null) slot.rightSecondarySlotIcon.Texture = IconOf(right);
        if (slot.leftSecondarySlotIcon != null) slot.leftSecondarySlotIcon.Texture = IconOf(left);
        slot.amountText?.Text = "";
        slot.amountTextContent?.Active = false;
        slot.slotMainSingleContent?.Active = false;
        slot.slotMainDualContent?.Active = true;
    }

    /// <summary>
    /// Clears the record and the pictures but unequips nothing; callers such as TakeOut and Put see
    /// to that themselves.
    /// </summary>
    void Free(quickAccessSlotInfo slot)
    {
        if (slot.slotActive) Log.If(showDebugPrint, $"unequipping slot {slot.Name}");
        // The index is erased only if it still points here: a thing that Fill has already put into
        // slot 4 keeps its 4 when its old slot 1 is freed.
        if (slot.inventoryInfoAssigned is { } thing && thing.quickAccessSlotIndex == getCurrentQuickAccessList().IndexOf(slot)) thing.quickAccessSlotIndex = -1;
        slot.Name = "";
        slot.slotActive = false;
        slot.inventoryInfoAssigned = null;
        slot.secondarySlotActive = false;
        slot.firstElementName = slot.secondElementName = "";
        slot.amountText?.Text = "";
        if (slot.slotIcon != null) slot.slotIcon.Texture = null;
        foreach (var part in (SceneObject[])[slot.currentlySelectedIcon, slot.slotMainSingleContent, slot.slotMainDualContent, slot.amountTextContent])
            part?.Active = false;
        if (hideEmptySlots && !inventoryOpened) slot.slot?.Active = false;
    }

    /// <summary>What is used up leaves its slot, unless there is another stack of it.</summary>
    void Recount(quickAccessSlotInfo slot)
    {
        if (!slot.slotActive) return;

        var thing = slot.inventoryInfoAssigned;
        // the inventory may have put something else into the same place since
        if (thing is not { amount: > 0 } || thing.Name != slot.Name)
        {
            thing = mainInventoryManager?.getPlayerInventoryInfoByName(slot.Name);
            if (thing is not { amount: > 0 })
            {
                Free(slot);
                return;
            }
            slot.inventoryInfoAssigned = thing;
            thing.quickAccessSlotIndex = getCurrentQuickAccessList().IndexOf(slot);
        }
        // ShowPair has emptied the text of a pair, and it stays empty.
        if (!slot.secondarySlotActive) slot.amountText?.Text = AmountOf(thing);
    }

    static string AmountOf(inventoryInfo thing) =>
        IsMelee(thing) ? "" : IsFireWeapon(thing) ? (thing.mainWeaponObjectInfo is { } weapon && weapon != null ? weapon.getAmmoText() : "")
            : thing.infiniteAmount ? "Inf" : $"{thing.amount}";

    /// <summary>
    /// The name on the weapon object goes before the inventory's name. Without a weapons manager
    /// the result is null, and ShowSingle then falls back to the thing's own icon.
    /// </summary>
    IKWeaponSystem WeaponOf(inventoryInfo thing) =>
        mainPlayerWeaponsManager?.getIKWeaponSystem(thing.mainWeaponObjectInfo is { } weapon && weapon != null ? weapon.getWeaponName() : thing.Name);
}
