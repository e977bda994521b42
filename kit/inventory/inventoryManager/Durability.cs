/*
 * Keeps the durability of each inventory slot in step with whoever carries the object, and applies
 * the rules for worn out things. Two copies of the amount exist while something is equipped: the
 * slot's own and the carrier's. TakeOverWear copies from carrier to slot, HandOverWear from slot
 * to carrier, so a change made to only one of them can be overwritten by the other. Carriers
 * report through addOrRemoveDurabilityAmountToObjectByName, repairs end in MakeNew, and ShowWear
 * brings the menu icon up to date.
 */
namespace Qorvel;

/// <summary>How worn things are, and what happens to those that break.</summary>
/// <remarks>While somebody carries an object, he knows how worn it is and tells the slot from time to time.</remarks>
public partial class inventoryManager
{
    /// <summary>
    /// While this is off, reports, repairs and copying between slot and carrier stop at once and
    /// the durability getters answer -1. isObjectBroken and isObjectDurabilityComplete don't ask
    /// it.
    /// </summary>
    public bool checkDurabilityOnObjectEnabled = true;
    // what becomes of a thing that is worn out; the first rule that is on counts
    public bool destroyObjectsOnEmptyDurability, dropObjectsOnEmptyDurability;
    /// <summary>
    /// These two are reached only when neither destroying nor dropping is on, and then both can
    /// apply to the same object.
    /// </summary>
    public bool setObjectsAsBrokenOnEmptyDurability, unequipObjectOnEmptyDurability;
    /// <summary>
    /// Equip turns down a slot marked objectIsBroken while brokenObjectsCantBeEquipped is on.
    /// </summary>
    public bool brokenObjectsCantBeUsed, brokenObjectsCantBeEquipped;

    /// <summary>
    /// Governs the event for a failed repair as well as the one for a successful repair.
    /// </summary>
    public bool useEventOnRepairCurrentObject = true;
    public EventList eventOnRepairCurrentObject = new(), eventOnUnableToRepairCurrentObject = new();

    /// <summary>Whoever carries an object tells how worn it is.</summary>
    /// <param name="inventoryObjectIndex">The slot that it had when it was equipped; -1 for the first one of that name.</param>
    public void addOrRemoveDurabilityAmountToObjectByName(string objectName, int inventoryObjectIndex, float newAmount, bool setAmountAsCurrentValue)
    {
        if (!checkDurabilityOnObjectEnabled || SlotOf(objectName, inventoryObjectIndex) is not { useDurability: true } slot) return;

        // The amount stops at 0 but has no upper limit here. With 5 left, a newAmount of -8 gives
        // 0; with setAmountAsCurrentValue, a newAmount of 30 gives 30 whatever was there.
        slot.durabilityAmount = MathF.Max(0, setAmountAsCurrentValue ? newAmount : slot.durabilityAmount + newAmount);
        bool worn = slot.durabilityAmount <= 0;
        if (worn && (destroyObjectsOnEmptyDurability || dropObjectsOnEmptyDurability))
        {
            // Destroying wins when both rules are on. Only one unit goes: from a stack of 3, two
            // remain and start with full durability, while a last unit makes Drop put the object
            // away and empty the slot.
            Drop(slot, 1, intoWorld: !destroyObjectsOnEmptyDurability, onlyModel: false);
            // the next one of the stack has seen no wear yet
            if (slot.amount > 0) MakeNew(slot);
        }
        else
        {
            // This also clears the mark when a report brings the amount above 0 again.
            if (setObjectsAsBrokenOnEmptyDurability) slot.objectIsBroken = worn;
            if (worn && unequipObjectOnEmptyDurability && slot.isEquipped) PutAway(slot);
            if (slot.menuIconElement is { } icon && icon != null) ShowWear(slot, icon);
        }
    }

    /// <returns>-1 for an object that doesn't wear out.</returns>
    public float getDurabilityValueOnObjectByName(string objectName) =>
        checkDurabilityOnObjectEnabled && getPlayerInventoryInfoByName(objectName) is { useDurability: true } slot ? slot.durabilityAmount : -1;
    /// <summary>
    /// The maximum comes from Master by name, so the object needn't be in the inventory; without a
    /// Master the answer is -1.
    /// </summary>
    public float getMaxDurabilityValueOnObjectByName(string objectName) =>
        checkDurabilityOnObjectEnabled ? Master?.getMaxDurabilityValueOnObjectByName(objectName) ?? -1 : -1;

    public override void updateDurabilityAmountStateOnAllInventoryObjects()
    {
        if (!checkDurabilityOnObjectEnabled) return;

        // The carriers are asked to update first, so that TakeOverWear afterwards reads their
        // latest amounts into the equipped slots.
        weaponsManager?.updateDurabilityAmountStateOnAllObjects();
        mainMeleeWeaponsGrabbedManager?.updateDurabilityAmountStateOnAllObjects();
        mainInventoryCharacterCustomizationSystem?.updateDurabilityAmountStateOnAllObjects();
        // what rests in its sheath doesn't know whose it is
        inventoryList.ForEach(TakeOverWear);
    }

    /// <returns>Whether the object can be repaired at all.</returns>
    public bool repairDurabilityObjectByIndex(int objectIndex)
    {
        // An index outside the list, negative ones included, finds no slot and gives false like an
        // object that doesn't wear out.
        if (!checkDurabilityOnObjectEnabled || inventoryList.ElementAtOrDefault(objectIndex) is not { useDurability: true } slot) return false;

        // The carrier comes first because it may bring the slot up to date itself. If the slot is
        // still below its maximum, MakeNew fills it and hands the full amount back to the carrier.
        if (slot.isEquipped) RepairCarried(slot);
        // nobody carries it who could have told
        if (slot.durabilityAmount < slot.maxDurabilityAmount) MakeNew(slot);
        // An object that was already complete gives true as well.
        return true;
    }

    public bool isObjectBroken(int objectIndex) => inventoryList.ElementAtOrDefault(objectIndex) is { useDurability: true, objectIsBroken: true };
    /// <summary>
    /// No slot at this index, or an object without durability, counts as complete, so a caller sees
    /// nothing to repair.
    /// </summary>
    public bool isObjectDurabilityComplete(int objectIndex) =>
        inventoryList.ElementAtOrDefault(objectIndex) is not { useDurability: true } slot || slot.durabilityAmount >= slot.maxDurabilityAmount;

    public void updateUIAfterRepairingCurrentObjectSelectedOnInventoryMenu(bool state)
    {
        if (!checkDurabilityOnObjectEnabled) return;

        // A failed repair leaves the icon as it is and only raises its event.
        if (state && currentInventoryObject?.menuIconElement is { } icon && icon != null) ShowWear(currentInventoryObject, icon);
        if (useEventOnRepairCurrentObject) (state ? eventOnRepairCurrentObject : eventOnUnableToRepairCurrentObject).Call();
    }

    public void breakFullDurabilityOnCurrentWeapon()
    {
        if (!checkDurabilityOnObjectEnabled) return;

        // The two modes are checked independently, so each manager that is active is told.
        if (weaponsManager is { weaponsModeActive: true }) weaponsManager.breakFullDurabilityOnCurrentWeapon();
        if (mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true }) mainMeleeWeaponsGrabbedManager.breakFullDurabilityOnCurrentWeapon();
    }

    public void checkDurabilityStateOnInventoryIcon(inventoryInfo currentInventoryInfo, inventoryMenuIconElement currentIconElement)
    {
        if (!checkDurabilityOnObjectEnabled) return;

        // The mark follows the amount alone here, whatever setObjectsAsBrokenOnEmptyDurability
        // says: 0 is broken, 0.5 is not.
        if (currentInventoryInfo.useDurability) currentInventoryInfo.objectIsBroken = currentInventoryInfo.durabilityAmount <= 0;
        if (currentIconElement != null) ShowWear(currentInventoryInfo, currentIconElement);
    }

    /// <summary>Slots change their places; the name tells whether it is still the same.</summary>
    inventoryInfo SlotOf(string objectName, int index) =>
        inventoryList.ElementAtOrDefault(index) is { } slot && slot.Name == objectName ? slot
        : (index < 0 ? null : inventoryList.Find(s => s.isEquipped && s.Name == objectName)) ?? getPlayerInventoryInfoByName(objectName);

    void RepairCarried(inventoryInfo slot)
    {
        // Shields are asked about before melee weapons, and melee weapons before other weapons,
        // because a slot can have several of these flags. HandOverWear and TakeOverWear keep the
        // same order; if one differed, amounts would go to one carrier and come from another.
        if (slot.isMeleeShield) mainMeleeWeaponsGrabbedManager?.repairObjectShieldFully(slot.Name);
        else if (slot.isMeleeWeapon) mainMeleeWeaponsGrabbedManager?.repairObjectFully(slot.Name);
        else if (slot.isWeapon) weaponsManager?.repairObjectFully(slot.Name);
        else if (slot.isArmorClothAccessory) mainInventoryCharacterCustomizationSystem?.repairObjectFully(slot.Name);
    }

    void MakeNew(inventoryInfo slot)
    {
        // The amount must be set before the last two steps, since both ShowWear and HandOverWear
        // read it from the slot.
        slot.durabilityAmount = slot.maxDurabilityAmount;
        slot.objectIsBroken = false;
        if (slot.menuIconElement is { } icon && icon != null) ShowWear(slot, icon);
        if (slot.isEquipped) HandOverWear(slot);
    }

    void HandOverWear(inventoryInfo slot)
    {
        if (!checkDurabilityOnObjectEnabled || !slot.useDurability) return;

        // The carrier gets the slot's present index along with the name. The index can go out of
        // date when slots move, which is why SlotOf compares the name before it believes an index.
        int index = inventoryList.IndexOf(slot);
        if (slot.isMeleeShield) mainMeleeWeaponsGrabbedManager?.initializeDurabilityValueOnShield(slot.durabilityAmount, slot.Name, index);
        else if (slot.isMeleeWeapon) mainMeleeWeaponsGrabbedManager?.initializeDurabilityValue(slot.durabilityAmount, slot.Name, index);
        else if (slot.isWeapon) weaponsManager?.initializeDurabilityValue(slot.durabilityAmount, slot.Name, index);
        else if (slot.isArmorClothAccessory) mainInventoryCharacterCustomizationSystem?.initializeDurabilityValue(slot.durabilityAmount, slot.Name, index);
    }

    /// <summary>Nothing becomes new by being put away.</summary>
    void TakeOverWear(inventoryInfo slot)
    {
        // An object that isn't equipped has no carrier to ask, so the slot's own amount stands.
        // Callers must therefore come here before they clear isEquipped.
        if (!checkDurabilityOnObjectEnabled || slot is not { isEquipped: true, useDurability: true }) return;

        float? carried = slot.isMeleeShield ? mainMeleeWeaponsGrabbedManager?.getDurabilityAmountStateOnObjectShieldByName(slot.Name)
            : slot.isMeleeWeapon ? mainMeleeWeaponsGrabbedManager?.getDurabilityAmountStateOnObjectByName(slot.Name)
            // it may have left the hands already
            : slot.isWeapon ? weaponsManager?.getIKWeaponSystem(slot.Name)?.getDurabilityAmount()
            : slot.isArmorClothAccessory ? mainInventoryCharacterCustomizationSystem?.getDurabilityAmountStateOnObjectByName(slot.Name) : null;
        // Both null, when there is no carrier, and a negative answer fail this comparison and
        // leave the slot's amount alone; 0 is taken over as a real amount.
        if (carried >= 0) slot.durabilityAmount = carried.Value;
    }

    static void ShowWear(inventoryInfo slot, inventoryMenuIconElement icon)
    {
        icon.durabilitySliderGameObject?.Active = slot.useDurability;
        icon.objectBrokenIconGameObject?.Active = slot is { useDurability: true, objectIsBroken: true };
        // For an object that doesn't wear out the slider is hidden above and its old numbers are
        // left in it.
        if (icon.durabilitySlider == null || !slot.useDurability) return;

        icon.durabilitySlider.Most = slot.maxDurabilityAmount;
        icon.durabilitySlider.SetQuietly(slot.durabilityAmount);
    }
}
