/*
 * Moves objects between the state of lying in a slot and being carried, and keeps slot, carrier,
 * quick access slots and menu in agreement. Equip checks whether the object may be equipped, lets
 * the carrier accept it, and only then marks the slot, finds it a quick access slot and hands over
 * its durability. PutAway goes the other way: it tells the carrier first and then calls
 * MarkUnequipped, which does the bookkeeping without telling the carrier. Clothes have their own
 * set of quick access slots, so work on those goes through OnClothesSlots. During
 * initializingInventory several steps differ, because the equipment is being restored and not
 * picked.
 */
namespace Qorvel;

/// <summary>Hands weapons, shields and clothes to those who carry them, and takes them back.</summary>
public partial class inventoryManager
{
    public bool useMaxNumberOfWeaponsToEquip;
    /// <summary>
    /// Melee weapons count too. With 2, a third weapon is refused; with 0 and the limit on, no
    /// weapon can be equipped.
    /// </summary>
    public int maxNumberOfWeaponsToEquip;
    public string maxNumberOfWeaponsEquippedMessage = "";
    /// <summary>What is equipped is drawn at once.</summary>
    public bool changeToFireWeaponsModeWhenPickingFireWeapon, changeToMeleeWeaponsModeWhenPickingMeleeWeapon;
    public bool useEventOnInventoryObjectEquipped;
    public EventList<string> eventOnInventoryObjectEquipped = new();
    public bool useEventOnInventoryObjectUnEquipped;
    public EventList<string> eventOnInventoryObjectUnEquipped = new();

    /// <summary>The next weapon becomes one of a pair.</summary>
    [RunTime] public bool activatingDualWeaponSlot;
    /// <summary>
    /// These names and activatingDualWeaponSlot are only passed on to weaponsManager.equipWeapon,
    /// so they must be set before a firearm is equipped as one of a pair.
    /// </summary>
    [RunTime] public string currentRighWeaponName = "", currentLeftWeaponName = "";

    public void equipCurrentObject() => Equip(currentInventoryObject);

    public void unEquipCurrentObject()
    {
        if (currentInventoryObject is { canBeEquiped: true, isEquipped: true } slot) PutAway(slot);
    }

    /// <summary>
    /// When no slot fits, Find gives null, which Equip ignores.
    /// </summary>
    public void equipObjectByName(string objectName) =>
        Equip(inventoryList.Find(slot => slot is { canBeEquiped: true, isEquipped: false } && slot.Name == objectName));
    /// <summary>
    /// This can find a slot that is equipped already. Equip then runs through again for it, without
    /// asking the weapon limit.
    /// </summary>
    public void equipObjectByNameWithoutCheckIfEquipped(string objectName) => Equip(inventoryList.Find(slot => slot.canBeEquiped && slot.Name == objectName));

    /// <summary>For those who have already put the object away themselves.</summary>
    public void unEquipObjectByName(string objectToUnequipName)
    {
        // Only MarkUnequipped is called, since PutAway would tell the carrier a second time.
        if (inventoryList.Find(slot => slot is { canBeEquiped: true, isEquipped: true } && slot.Name == objectToUnequipName) is { } slot) MarkUnequipped(slot);
    }

    /// <returns>Whether no further weapon can be equipped; the player is told.</returns>
    public bool checkLimitOnEquipWeapon()
    {
        if (!useMaxNumberOfWeaponsToEquip || getNumberOfWeaponsEquipped() < maxNumberOfWeaponsToEquip) return false;

        Tell(maxNumberOfWeaponsEquippedMessage);
        return true;
    }

    public int getNumberOfWeaponsEquipped() => inventoryList.Count(slot => slot is { isWeapon: true, isEquipped: true });
    public bool checkIfInventoryObjectEquipped(string objectName) => inventoryList.Exists(slot => slot.isEquipped && slot.Name == objectName);
    public bool isAnyInventoryWeaponEquipped() => inventoryList.Exists(slot => slot is { isEquipped: true, isWeapon: true });
    public bool isUsingGenericModelActive() => playerControllerManager?.isUsingGenericModelActive() ?? false;

    public void setActivatingDualWeaponSlotState(bool state) => activatingDualWeaponSlot = state;
    public void setCurrentRighWeaponNameValue(string newValue) => currentRighWeaponName = newValue;
    public void setCurrentLeftWeaponNameValue(string newValue) => currentLeftWeaponName = newValue;

    void Equip(inventoryInfo slot)
    {
        // A null or empty slot ends here without a message, and so does everything while a generic
        // model is active.
        if (slot is not { amount: > 0, canBeEquiped: true } || isUsingGenericModelActive() || slot.objectIsBroken && brokenObjectsCantBeEquipped) return;
        if (slot is { isWeapon: true, isEquipped: false } && checkLimitOnEquipWeapon()) return;

        // For a slot that is already equipped this fetches the carrier's amount, because
        // HandOverWear below would otherwise give an outdated one back.
        TakeOverWear(slot);
        var thing = getInventoryObjectComponentByInventoryGameObject(slot.inventoryGameObject);
        // Asked before TakeInHand, so the answer describes the character without this weapon. With
        // several melee weapons at the start, one that is already carried keeps the next from
        // being drawn.
        bool drawsAtStart = initializingInventory && !isLoadingGame
            && mainMeleeWeaponsGrabbedManager is { drawWeaponAtStartIfFoundOnInitializingInventory: true, meleeWeaponsGrabbedManagerActive: true } melee
            && !melee.characterIsCarryingWeapon();
        if (!slot.isWeapon)
        {
            // While the inventory is being set up, nothing that is worn is taken off for another
            // piece.
            if (slot.isArmorClothAccessory && !initializingInventory) MakeRoomOnBody(slot);
            // For anything but a weapon the object itself decides: without an inventory object, or
            // when it answers false, the slot stays unequipped. For weapons TakeInHand decides,
            // and the object's answer doesn't matter.
            if (thing is null || !thing.setObjectEquippedStateOnInventoryOnNewBehavior(Character, true)) return;
        }
        else
        {
            if (!TakeInHand(slot)) return;
            thing?.setObjectEquippedStateOnInventoryOnNewBehavior(Character, true);
        }

        slot.isEquipped = true;
        slot.menuIconElement?.equipedIcon?.Active = true;
        // of a thing that can't be stacked freely, one stack is enough
        if (slot.setMaximumAmountPerSlot)
            foreach (var other in inventoryList)
                if (other != slot && other is { canBeEquiped: true, isEquipped: true } && other.Name == slot.Name) MarkUnequipped(other, keepsQuickSlot: true);

        // Has to follow the loop above: other stacks of this name kept their quick access slot,
        // and PutAtHand finds the name there and doesn't take a second one.
        PutAtHand(slot);
        // During setup a firearm is never drawn, and a melee weapon only if drawsAtStart holds.
        // Later either kind is drawn when its own changeTo switch is on.
        bool draws = slot.isWeapon && (slot.isMeleeWeapon && drawsAtStart || !initializingInventory)
            && (slot.isMeleeWeapon ? changeToMeleeWeaponsModeWhenPickingMeleeWeapon
            // those that he has from the start aren't picked
            : changeToFireWeaponsModeWhenPickingFireWeapon && weaponsManager is { startInitialized: true });
        // Selecting goes by name, so it comes after PutAtHand has had its chance to place the
        // weapon.
        if (draws) checkQuickAccessSlotToSelectByName(slot.Name);
        // The carrier must have the object before it can be told how worn it is.
        HandOverWear(slot);
        ShowCommands(slot);
        if (useEventOnInventoryObjectEquipped) eventOnInventoryObjectEquipped.Call(slot.Name);
    }

    /// <returns>Whether the character has such a weapon to carry.</returns>
    bool TakeInHand(inventoryInfo slot)
    {
        if (!slot.isMeleeWeapon)
        {
            var weapon = weaponsManager?.equipWeapon(slot.Name, initializingInventory, activatingDualWeaponSlot, currentRighWeaponName, currentLeftWeaponName);
            if (weapon == null && showDebugPrint)
                Log.Warning($"WARNING: weapon {slot.Name} not found in the player weapons manager when player has tried to equip it from the inventory, "
                    + "make sure the name of the weapon is the same on inventory as well");
            // Stored even when it is null. PutAtHand reads it afterwards to decide whether a
            // firearm gets a quick access slot.
            slot.mainWeaponObjectInfo = weapon;
            return weapon != null;
        }
        // A missing manager gives null, which counts as a refusal just like false.
        if (mainMeleeWeaponsGrabbedManager?.equipMeleeWeapon(slot.Name, false) != true) return false;

        if (initializingInventory) mainMeleeWeaponsGrabbedManager.enableOrDisableMeleeWeaponMeshOnCharacterBodyByNameAndInstantiateMesh(true, slot.Name);
        slot.mainWeaponObjectInfo = mainMeleeWeaponsGrabbedManager.getWeaponGrabbedByName(slot.Name);
        return true;
    }

    /// <summary>Takes something from whoever carries it; it stays in its slot.</summary>
    void PutAway(inventoryInfo slot)
    {
        // Read while the object is still carried, since the carrier may not know its durability
        // once it has let go.
        TakeOverWear(slot);
        var thing = getInventoryObjectComponentByInventoryGameObject(slot.inventoryGameObject);
        if (slot is { isWeapon: true, isMeleeWeapon: true }) mainMeleeWeaponsGrabbedManager?.unEquipMeleeWeapon(slot.Name, false);
        else if (slot.isWeapon) weaponsManager?.unequipWeapon(slot.Name, weaponsManager.usingDualWeapon, false);
        bool gone = thing?.setObjectEquippedStateOnInventoryOnNewBehavior(Character, false) ?? true;
        // An object that refuses to come off stays equipped while its slot still holds units. With
        // an amount of 0, as when Drop has taken the last one, it is unequipped regardless.
        if (!gone && !slot.isWeapon && slot.amount > 0) return;

        // whoever carried it may have told already
        if (slot.isEquipped) MarkUnequipped(slot);
        if (slot is { isWeapon: true, isMeleeWeapon: false } && storePickedWeaponsOnInventory) weaponsManager?.checkEquipSingleWeaponAfterRemovingDualWeapon();
    }

    void MarkUnequipped(inventoryInfo slot, bool keepsQuickSlot = false)
    {
        // Must come before isEquipped is cleared, because TakeOverWear passes over slots that
        // aren't equipped.
        TakeOverWear(slot);
        slot.isEquipped = false;
        // With -1 the slot remembers no place, so PutAtHand is free to choose one next time.
        slot.quickAccessSlotIndex = -1;
        slot.menuIconElement?.equipedIcon?.Active = false;
        // Another stack of the same name has just been equipped in its place, so the quick access
        // slot stays and neither the menu nor the event is needed.
        if (keepsQuickSlot) return;

        // Firearms leave their quick access slot only while picked weapons are stored in the
        // inventory, the same condition under which PutAtHand gives them one.
        if (slot is not { isWeapon: true, isMeleeWeapon: false } || storePickedWeaponsOnInventory) TakeFromHand(slot);
        ShowCommands(slot);
        if (useEventOnInventoryObjectUnEquipped) eventOnInventoryObjectUnEquipped.Call(slot.Name);
    }

    /// <summary>What can be done with the chosen thing is another matter now.</summary>
    void ShowCommands(inventoryInfo slot)
    {
        // The menu is refreshed only if it is open and shows this very slot.
        if (!inventoryOpened || slot != currentInventoryObject) return;

        ShowChosen();
        checkInventoryOptionsOnSlot(false);
    }

    /// <summary>Takes off what is worn where the piece will be.</summary>
    void MakeRoomOnBody(inventoryInfo piece)
    {
        if (mainInventoryCharacterCustomizationSystem is not { } clothes) return;

        // Null when the quick access slots are to decide, which leads to the second branch below.
        var inTheWay = clothes.checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled ? null
            : clothes.checkIfArmorPartCanBeEquippedOnSameBodyPart(piece.Name);
        if (inTheWay is { Count: > 0 })
        {
            // a single one shares the place
            if (inTheWay.Count == 1) return;

            // Reached with two names or more: each of these pieces that is equipped comes off.
            // With three names, up to three are put away.
            foreach (string name in inTheWay)
                if (inventoryList.Find(slot => slot.isEquipped && slot.Name == name) is { } worn) PutAway(worn);
        }
        else if (Quick is not null && piece.canBePlaceOnQuickAccessSlot && CategoryOf(piece) is { Length: > 0 } category)
        {
            inventoryInfo first = null;
            OnClothesSlots(piece, () =>
            {
                var slots = Quick.getCurrentQuickAccessList().FindAll(s => s.slotCategoryName == category);
                // Something gives way only if every slot of the category is taken, and then it is
                // the first. With two such slots and one free, nothing comes off.
                if (slots.Count > 0 && slots.TrueForAll(s => s.slotActive)) first = slots[0].inventoryInfoAssigned;
            });
            if (first is { isEquipped: true }) PutAway(first);
        }
    }

    /// <summary>Gives the object a free quick access slot: at the beginning the one that it had.</summary>
    void PutAtHand(inventoryInfo slot)
    {
        // Clothes and other things go by their own flag, melee weapons always qualify, and
        // firearms need both storage in the inventory and a weapon object that exists.
        bool wanted = !slot.isWeapon ? slot.canBePlaceOnQuickAccessSlot
            : slot.isMeleeWeapon || storePickedWeaponsOnInventory && slot.mainWeaponObjectInfo is IKWeaponSystem weapon && weapon.weaponGameObject != null;
        if (!wanted || Quick is null) return;

        OnClothesSlots(slot, () =>
        {
            var slots = Quick.getCurrentQuickAccessList();
            // Leaves only the inner function; the code after OnClothesSlots still runs, as it does
            // when no place is found.
            if (slots.Exists(s => s.slotActive && s.Name == slot.Name)) return;

            string category = CategoryOf(slot);
            // The first free slot whose category fits is taken, and an empty category on either
            // side fits. During setup a remembered index narrows this to one: with 3, only slot 3
            // will do, and if it is occupied the object gets none.
            int place = slots.FindIndex(s => !s.slotActive && (category == "" || s.slotCategoryName == "" || s.slotCategoryName == category)
                && (!initializingInventory || slot.quickAccessSlotIndex < 0 || slots.IndexOf(s) == slot.quickAccessSlotIndex));
            if (place < 0) return;

            // Filling goes by index with the new object; TakeFromHand clears by passing -1, no
            // object and the slot itself.
            Quick.updateQuickAccessSlotInfo(place, slot, null, null);
            if (slot is { isWeapon: true, isMeleeWeapon: false }) weaponsManager?.checkToUpdateInventoryWeaponAmmoText();
            else Quick.updateQuickAccesSlotAmount(place);
        });
        // what stays in its holster isn't the chosen one
        if (slot.isWeapon && (slot.isMeleeWeapon || weaponsManager?.isPlayerUsingWeapon(slot.Name) == true))
            showWeaponSlotsParentWhenWeaponSelectedByName(slot.Name);
    }

    void TakeFromHand(inventoryInfo slot)
    {
        if (Quick is null) return;

        OnClothesSlots(slot, () =>
        {
            // A pair shares one slot, so the name is looked for in its second half too.
            if (Quick.getCurrentQuickAccessList()
                .Find(s => s.slotActive && (s.Name == slot.Name || s.secondarySlotActive && s.secondElementName == slot.Name)) is { } place)
                Quick.updateQuickAccessSlotInfo(-1, null, place, null);
        });
    }

    /// <summary>
    /// Anything but clothing, and a piece whose category can't be found, gives "", which PutAtHand
    /// treats as fitting any slot.
    /// </summary>
    string CategoryOf(inventoryInfo slot) =>
        slot.isArmorClothAccessory ? getInventoryPrefab(slot.inventoryGameObject)?.GetBelow<armorClothPickup>(inactiveToo: true)?.categoryName ?? "" : "";

    /// <summary>Clothes have slots of their own, which are the current ones meanwhile.</summary>
    void OnClothesSlots(inventoryInfo slot, Action act)
    {
        // Callers must have checked that Quick exists. If the clothes slots are current already,
        // they are neither switched on nor off, so a customizing screen that is open keeps its
        // state.
        bool switches = slot.isArmorClothAccessory && !Quick.customizingCharacterActive;
        if (switches) Quick.setCustomizingCharacterActiveState(true);
        act();
        if (switches) Quick.setCustomizingCharacterActiveState(false);
    }
}
