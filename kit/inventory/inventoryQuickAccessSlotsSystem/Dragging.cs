/*
 * Turns touches or the mouse into moves of things between the bag's grid and the row of slots.
 * Follow drives a drag through its phases: TakeUp finds what lies under the pointer, holding it
 * for timeToDrag makes it ready, and Release swaps two places in the bag or hands over to DropOn.
 * DropOn chooses between taking out, moving and putting in, then calls resetDragAndDropSlotState,
 * which also switches off the pairing flag that Pair and SplitPair may leave on.
 * setOnQuickSlotsCurrentObjectDirectly enters at DropOn without a pointer.
 */
using static Qorvel.inventoryQuickAccessSlotElement;

namespace Qorvel;

/// <remarks>Things are dragged out of the bag into slots, from slot to slot, and out of the row again.</remarks>
public partial class inventoryQuickAccessSlotsSystem
{
    public bool useDragDropInventorySlots;
    /// <summary>Seconds that something is held before it comes along.</summary>
    public float timeToDrag = .5f;
    /// <summary>Things change places in the bag.</summary>
    public bool swapInventoryObjectSlotsOnGridEnabled = true;
    /// <summary>Follows the pointer with the picture of what is dragged.</summary>
    public SceneObject quickAccessSlotToMove;

    /// <summary>Only things of these categories may be put into slots.</summary>
    [RunTime] public bool checkObjectCategoriesToUseActive;
    [RunTime] public List<string> currentCategoryListToUseActive = [];
    /// <summary>Clothes only into slots for their part of the body.</summary>
    [RunTime] public bool checkSlotsCategoryNameToDrop;

    readonly List<SceneObject> underPointer = [];
    /// <summary>
    /// TakeUp sets at most one of these two: draggedThing for something out of the bag, draggedSlot
    /// for something out of the row. DropOn chooses its action by which one is set.
    /// </summary>
    inventoryInfo draggedThing;
    quickAccessSlotInfo draggedSlot;
    /// <summary>
    /// touching lasts from the first Began to Ended or Canceled; isReadyToDrag stays on once
    /// timeToDrag has passed; onlySwaps means that the thing may change places in the bag but not
    /// enter a slot.
    /// </summary>
    bool touching, isReadyToDrag, onlySwaps;
    float lastTimeTouched;

    /// <summary>In every frame while the bag is open.</summary>
    public void updateInventoryOpenedState()
    {
        if (!useDragDropInventorySlots || mainInventoryManager.examiningObject) return;

        if (Input.Touches.Length == 0) Follow(Input.MouseTouch);
        foreach (var touch in Input.Touches) Follow(touch);
    }

    /// <summary>
    /// A negative index asks for the first free slot of quickAccessSlotInfoList; otherwise the
    /// index must name a free slot of the current list, and one outside of it gives null and ends
    /// in a reset.
    /// </summary>
    public void setOnQuickSlotsCurrentObjectDirectly(inventoryInfo newObject, int index)
    {
        if (newObject is null) return;

        var slots = index < 0 ? quickAccessSlotInfoList : getCurrentQuickAccessList();
        var free = index < 0 ? slots.Find(slot => !slot.slotActive) : slots.ElementAtOrDefault(index);
        if (free is not { slotActive: false } || newObject.isWeapon && mainMeleeWeaponsGrabbedManager?.isCarryingRegularPhysicalObject() == true)
        {
            resetDragAndDropSlotState();
            return;
        }
        if (!CanBePlaced(newObject) || IsRefusedAsBroken(newObject)) return;

        Log.If(showDebugPrint, "slot Selected ");
        // DropOn reads the thing from this field, so the direct way passes the same checks in
        // IsAllowed as a drag does.
        draggedThing = newObject;
        DropOn(free);
    }

    public void resetDragAndDropSlotState()
    {
        activatingDualWeaponSlot = false;
        quickAccessSlotToMove?.Active = false;
        (draggedThing, draggedSlot) = (null, null);
        onlySwaps = isReadyToDrag = touching = false;
    }

    public void setCheckObjectCategoriesToUseActiveState(bool state) => checkObjectCategoriesToUseActive = state;
    public void setCurrentCategoryListToUseActive(List<string> newList) => currentCategoryListToUseActive = newList;
    public void setCheckSlotsCategoryNameToDropActive(bool state) => checkSlotsCategoryNameToDrop = state;

    bool CanBePlaced(inventoryInfo thing) =>
        thing.canBePlaceOnQuickAccessSlot && (!checkObjectCategoriesToUseActive || currentCategoryListToUseActive.Contains(thing.categoryName));
    bool IsRefusedAsBroken(inventoryInfo thing) =>
        mainInventoryManager is { checkDurabilityOnObjectEnabled: true, brokenObjectsCantBeEquipped: true } && thing.objectIsBroken;

    void Follow(Touch touch)
    {
        float now = Time.RealNow;
        if (touch.Phase == TouchPhase.Began && !touching)
        {
            (touching, lastTimeTouched) = (true, now);
            TakeUp(touch.Position);
        }
        if (!touching) return;

        bool hasAny = draggedThing is not null || draggedSlot is not null;
        // Held from 10.0 with timeToDrag at .5, a thing comes along in the first such frame after
        // 10.5. Let go sooner, it is not ready, and the touch ends in a mere reset, like a plain
        // click.
        if (touch.Phase is TouchPhase.Moved or TouchPhase.Stationary && hasAny && now > lastTimeTouched + timeToDrag)
        {
            isReadyToDrag = true;
            quickAccessSlotToMove?.Active = true;
            if (quickAccessSlotToMove != null) quickAccessSlotToMove.Transform.Position = new(touch.Position, 0);
        }
        if (touch.Phase == TouchPhase.Ended && hasAny && isReadyToDrag) Release(touch.Position);
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled) resetDragAndDropSlotState();
    }

    void TakeUp(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        // An options button anywhere under the pointer claims the press, so nothing is taken up
        // and the later phases find nothing to drag.
        if (underPointer.Exists(o => o.Get<inventorySlotOptionsButtons>() is not null || o.Get<simpleInventorySlotOptionsButton>() is not null))
        {
            Log.If(showDebugPrint, "InventorySlotOptionsButtons found, ignoring the rest of UI elements below");
            return;
        }

        Texture picture = null;
        foreach (var found in underPointer)
        {
            if (found.Get<inventoryMenuIconElement>() is { } icon
                && mainInventoryManager.inventoryList.Find(thing => thing.amount > 0 && thing.button == icon.button) is { } thing)
            {
                // What cannot enter a slot may still be dragged for a swap in the bag. Where
                // swapping is off or a character is being customized, it is passed over.
                onlySwaps = !CanBePlaced(thing) || IsRefusedAsBroken(thing);
                if (onlySwaps && (!swapInventoryObjectSlotsOnGridEnabled || customizingCharacterActive)) continue;

                (draggedThing, picture) = (thing, icon.icon?.Texture);
                break;
            }
            // Only a filled slot can be a source. Of a pair the left picture is dragged, since
            // SplitPair as a rule removes the left weapon.
            if (getCurrentQuickAccessList().Find(slot => slot.slotActive && slot.slot == found) is not { } source) continue;

            (draggedSlot, picture) = (source, (source.secondarySlotActive ? source.leftSecondarySlotIcon : source.slotIcon)?.Texture);
            break;
        }
        if (quickAccessSlotToMove?.GetBelow<Image>(inactiveToo: true) is { } shown) shown.Texture = picture;
    }

    void Release(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        quickAccessSlotInfo target = null;
        inventoryInfo other = null;
        foreach (var found in underPointer)
        {
            // The first slot and the first bag icon found win. Unlike in TakeUp, a thing with an
            // amount of zero counts here, so a place whose stack is empty can be swapped with.
            target ??= getCurrentQuickAccessList().Find(slot => slot.slot == found);
            if (found.Get<inventoryMenuIconElement>() is { } icon) other ??= mainInventoryManager.inventoryList.Find(thing => thing.button == icon.button);
        }
        // A null target is passed on to DropOn: for a dragged slot it means out of the row, for a
        // dragged thing nothing happens.
        if (other is not null && draggedThing is not null && swapInventoryObjectSlotsOnGridEnabled) Swap(draggedThing, other);
        else if (onlySwaps)
            Log.If(showDebugPrint,
                "current object selected can't be equipped or used, so only swap position with another slots in the inventory grid is allowed");
        else DropOn(target);
    }

    void Swap(inventoryInfo one, inventoryInfo other)
    {
        var all = mainInventoryManager.inventoryList;
        int from = all.IndexOf(one), to = all.IndexOf(other);
        // An index of -1, for a thing that is no longer in the list, would throw in the exchange
        // below.
        if (from < 0 || to < 0 || from == to) return;

        mainInventoryManager.setMenuIconElementPressedState(false);
        (all[from], all[to]) = (other, one);
        mainInventoryManager.updateFullInventorySlots();
        // the chosen one is elsewhere now
        mainInventoryManager.setMenuIconElementPressedState(true);
    }

    /// <param name="target">Null for outside of the row.</param>
    void DropOn(quickAccessSlotInfo target)
    {
        // A pair is not moved whole: dropped on any slot, even its own, it is split. A single
        // source is taken out only when dropped outside of the row.
        if (draggedSlot is { } source && (target is null || source.secondarySlotActive)) TakeOut(source);
        else if (draggedSlot is not null) Move(draggedSlot, target);
        else if (target is not null && draggedThing is not null && IsAllowed(draggedThing, target)) Put(draggedThing, target);
        resetDragAndDropSlotState();
    }

    bool IsAllowed(inventoryInfo thing, quickAccessSlotInfo target)
    {
        // used up or put away since it was taken up
        if (thing.amount < 1 || thing.isWeapon && mainInventoryManager.isUsingGenericModelActive()) return false;
        if (target.secondarySlotActive)
        {
            Log.If(showDebugPrint, $"The weapon slot where you are trying to combine the weapon {target.Name} is already active as dual weapon slot");
            return false;
        }
        // A fire weapon that takes over a filled slot without pairing skips the limit, since Put
        // unequips what was there first. One that forms a pair or enters a free slot is checked
        // against it.
        bool replaces = target.slotActive && IsFireWeapon(thing) && !CanBePaired(thing, target.inventoryInfoAssigned);
        if (thing is { isWeapon: true, isEquipped: false } && !replaces && mainInventoryManager.checkLimitOnEquipWeapon())
        {
            Log.If(showDebugPrint, "maximum number of weapons equipped, reseting slots state");
            return false;
        }
        // Put finds duplicates by slot.Name, which for a pair is the right weapon's name alone, so
        // a weapon that is half of a pair is refused before it gets there.
        if (IsFireWeapon(thing) && getCurrentQuickAccessList()
            .Exists(slot => slot.secondarySlotActive && (slot.firstElementName == thing.Name || slot.secondElementName == thing.Name)))
        {
            Log.If(showDebugPrint, $"{thing.Name} is already active as dual weapon slot in another slot");
            return false;
        }
        return Fits(thing, target);
    }

    bool Fits(inventoryInfo thing, quickAccessSlotInfo target)
    {
        if (!thing.isArmorClothAccessory) return true;
        if (!checkSlotsCategoryNameToDrop) return customizingCharacterActive;

        // Clothes whose prefab or armorClothPickup is missing compare null with the slot's
        // category, and so fit only where the category is "".
        return target.slotCategoryName == "" || mainInventoryManager.getInventoryPrefab(thing.inventoryGameObject)
            ?.GetBelow<armorClothPickup>(inactiveToo: true)?.categoryName == target.slotCategoryName;
    }

    /// <summary>Into a slot, in place of what is there.</summary>
    void Put(inventoryInfo thing, quickAccessSlotInfo target)
    {
        var slots = getCurrentQuickAccessList();
        int index = slots.IndexOf(target);
        // never in two slots at once
        foreach (var slot in slots)
            if (slot != target && slot.slotActive && slot.Name == thing.Name) Free(slot);

        var before = target.slotActive ? target.inventoryInfoAssigned : null;
        if (before == thing) return;
        // The new weapon becomes the right one and the one in the slot the left. This has to come
        // before the replacing below, which would unequip the weapon to pair with.
        if (before is not null && CanBePaired(thing, before))
        {
            Pair(thing, before, index);
            return;
        }

        if (before is not null)
        {
            Unequip(before);
            Free(target);
        }
        bool isPiece = thing.isArmorClothAccessory;
        // Clothes that can be equipped are not written into the slot here; for them only the
        // equipping below is asked for.
        if (!isPiece || !thing.canBeEquiped) updateQuickAccessSlotInfo(index, thing, null, null);
        if (thing is { canBeEquiped: true, isEquipped: false })
        {
            mainInventoryManager.setCurrentInventoryObject(thing);
            mainInventoryManager.equipCurrentObject();
        }
        Log.If(showDebugPrint, "dropped correctly");
    }

    void Move(quickAccessSlotInfo source, quickAccessSlotInfo target)
    {
        if (source == target)
        {
            Log.If(showDebugPrint, "moving object slot to the same place, nothing to do");
            return;
        }
        if (!Fits(source.inventoryInfoAssigned, target)) return;

        Log.If(showDebugPrint, $"Object slot {source.Name} changed to replace {target.Name}");
        // Read before Free clears the source. The two slots do not trade contents: what was in the
        // target is unequipped and leaves the row, and the source stays empty.
        var thing = source.inventoryInfoAssigned;
        int index = getCurrentQuickAccessList().IndexOf(target);
        bool replaces = target.slotActive;
        if (replaces) Unequip(target.inventoryInfoAssigned);
        Free(source);
        updateQuickAccessSlotInfo(index, thing, null, null);
        // as whatever comes there out of the bag
        if (replaces && thing.isWeapon) checkQuickAccessSlotToSelect(index);
    }

    /// <summary>Out of the row, and out of the hands. A pair loses its left weapon.</summary>
    void TakeOut(quickAccessSlotInfo slot)
    {
        if (slot.secondarySlotActive)
        {
            SplitPair(slot);
            return;
        }
        var thing = slot.inventoryInfoAssigned;
        Free(slot);
        Unequip(thing);
    }

    void Unequip(inventoryInfo thing)
    {
        if (thing is not { isEquipped: true, canBeEquiped: true }) return;

        // unEquipCurrentObject works on the current object, so the thing is made current for the
        // call and the earlier choice is put back after it.
        var chosen = mainInventoryManager.getCurrentInventoryObjectInfo();
        mainInventoryManager.setCurrentInventoryObject(thing);
        mainInventoryManager.unEquipCurrentObject();
        mainInventoryManager.setCurrentInventoryObject(chosen);
    }
}
