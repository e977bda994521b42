/*
 * Moves the row of slots between its two parents, shows it for a while after a choice and marks
 * the chosen slot. The show methods lead through ShowFor to the routine ShowAwhile, which moves
 * the row out, marks and recounts the slots, places an icon over the chosen one and afterwards
 * moves the row back unless it is to stay. Slot numbers start at 1 here, while currentSlotIndex
 * starts at 0. Whether the parent on the main screen is active is a separate matter, switched by
 * the enableOrDisable methods and frozen by showQuickAccessSlotsPaused.
 */
namespace Qorvel;

/// <remarks>Where and when the row of slots is seen: in the bag's menu, or small on the main screen.</remarks>
public partial class inventoryQuickAccessSlotsSystem
{
    /// <summary>
    /// Seconds that ShowAwhile waits before it moves the row out, and again before it reads a
    /// slot's position from the moved row.
    /// </summary>
    const float Moment = .001f;

    public SceneObject inventoryQuickAccessSlots;
    public Transform quickAccessSlotsParentOnInventory, quickAccessSlotsParentOutOfInventory;
    /// <summary>Put over the slot that was chosen last.</summary>
    public SceneObject quickAccessSlotSelectedIcon;

    public bool showQuickAccessSlotsAlways = true;
    public bool keepQuickAccessSlotsHiddenOnMainScreen;
    public bool showQuickAccessSlotsWhenChangingSlot = true;
    /// <summary>Seconds after a choice.</summary>
    public float showQuickAccessSlotsParentDuration = 1;
    public float quickAccessSlotsParentScale = .7f;
    /// <summary>
    /// While this is off, the backgrounds keep their colour in both places and the alpha value
    /// below has no effect.
    /// </summary>
    public bool setQuickAccessSlotsAlphaValueOutOfInventory;
    public float quickAccessSlotsAlphaValueOutOfInventory;
    public bool showQuickAccessSlotSelectedIcon = true;
    public bool hideEmptySlots;
    public bool disableQuickAccessSlotsWhenChangingFromFireWeaponsMode, disableQuickAccessSlotsWhenChangingFromMeleeWeaponsMode;

    [RunTime] public bool showQuickAccessSlotsPaused;

    Routine slotsParentCouroutine;

    public void moveQuickAccessSlotsToInventory()
    {
        // Full size and full alpha undo what moveQuickAccessSlotsOutOfInventory has set.
        MoveRow(quickAccessSlotsParentOnInventory, 1, 1);
        quickAccessSlotSelectedIcon?.Active = false;
    }

    public void moveQuickAccessSlotsOutOfInventory() =>
        MoveRow(quickAccessSlotsParentOutOfInventory, quickAccessSlotsParentScale, quickAccessSlotsAlphaValueOutOfInventory);

    public void setQuickAccessSlotsBackgroundColorAlphaValue(float newAlphaValue)
    {
        if (!setQuickAccessSlotsAlphaValueOutOfInventory) return;

        foreach (var slot in quickAccessSlotInfoList)
            if (slot.backgroundImage != null) slot.backgroundImage.Color = slot.backgroundImage.Color.WithAlpha(newAlphaValue);
    }

    /// <summary>The menu has opened or closed.</summary>
    public void setOpenOrCloseInventoryMenuState(bool state)
    {
        inventoryOpened = state;
        // A drag does not outlive the opening or closing of the menu.
        resetDragAndDropSlotState();
        enableOrDisableAllQuickAccessSlots(state);
    }

    /// <summary>
    /// Touches only the empty slots: they are there to drop things on while the menu is open, and
    /// vanish when it closes.
    /// </summary>
    public void enableOrDisableAllQuickAccessSlots(bool state)
    {
        if (!hideEmptySlots) return;

        foreach (var slot in quickAccessSlotInfoList)
            if (!slot.slotActive) slot.slot?.Active = state;
    }

    public void setInventoryQuickAccessSlotsActiveState(bool state) => inventoryQuickAccessSlots?.Active = state;

    /// <param name="quickAccessSlotIndex">The slot's number: its place and one; 0 is the last slot.</param>
    public void showQuickAccessSlotsParentWhenSlotSelected(int quickAccessSlotIndex)
    {
        if (!inventoryOpened) ShowFor(quickAccessSlotIndex);
    }

    public void showQuickAccessSlotsParentWhenSlotSelectedByName(string objectName)
    {
        Log.If(showDebugPrint, $"show {objectName} {inventoryOpened}");
        int index = getCurrentQuickAccessList().FindIndex(slot => slot.slotActive && slot.Name == objectName);
        // A name that is in no slot gives -1 and shows nothing; otherwise index 2 becomes number
        // 3.
        if (index >= 0) ShowFor(index + 1);
    }

    public void stopShowQuickAccessSlotsParentWhenSlotSelectedCoroutuine() => StopRoutine(ref slotsParentCouroutine);

    public void updateCurrentlySelectedSlotIcon(int quickAccessSlotIndex, bool activeCurrentQuickAccessSlot)
    {
        var slots = getCurrentQuickAccessList();
        // With no weapon available and no slot filled, the marks all go off.
        bool hasAny = mainPlayerWeaponsManager?.checkIfWeaponsAvailable() == true || slots.Exists(slot => slot.slotActive);
        for (int i = 0; i < slots.Count; i++)
        {
            // Number 3 marks index 2. Neither 0 nor -1 matches, so either of them clears the marks
            // and leaves currentSlotIndex as it was.
            bool isMeant = activeCurrentQuickAccessSlot && hasAny && i + 1 == quickAccessSlotIndex;
            slots[i].currentlySelectedIcon?.Active = isMeant;
            if (isMeant) currentSlotIndex = i;
        }
    }

    /// <summary>Marks what is in the hands.</summary>
    public void checkModeToUpdateWeaponCurrentlySelectedIcon()
    {
        int number = currentSlotIndex + 1;
        if (mainPlayerWeaponsManager is { } weapons && weapons.isWeaponsModeActive()) number = weapons.chooseDualWeaponIndex;
        else if (mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true } melee)
        {
            // Not found is -1, which becomes 0, and then the old marks stay.
            number = getCurrentQuickAccessList().FindIndex(slot => slot.slotActive && slot.Name == melee.getCurrentWeaponName()) + 1;
            if (number == 0) return;
        }
        updateCurrentlySelectedSlotIcon(number, true);
    }

    public void disableCurrentlySelectedIcon() => updateCurrentlySelectedSlotIcon(-1, false);

    public void enableOrDisableHUD(bool state) => enableOrDisableQuickAccessSlotsParentOutOfInventory(state);
    public void enableOrDisableQuickAccessSlotsParentOutOfInventory(bool state)
    {
        // While paused, neither showing nor hiding gets through, and ending the pause does not
        // make up for the calls that were dropped.
        if (!showQuickAccessSlotsPaused) quickAccessSlotsParentOutOfInventory?.SceneObject?.Active = state;
    }

    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventory(bool state)
    {
        if (showQuickAccessSlotsAlways) enableOrDisableQuickAccessSlotsParentOutOfInventory(state);
    }

    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromFireWeaponsMode(bool state)
    {
        // Turning on needs only showQuickAccessSlotsAlways; turning off also needs the switch for
        // this mode.
        if (state || disableQuickAccessSlotsWhenChangingFromFireWeaponsMode) checkToEnableOrDisableQuickAccessSlotsParentOutOfInventory(state);
    }

    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromMeleeWeaponsMode(bool state)
    {
        if (state || disableQuickAccessSlotsWhenChangingFromMeleeWeaponsMode) checkToEnableOrDisableQuickAccessSlotsParentOutOfInventory(state);
    }

    public void setShowQuickAccessSlotsPausedState(bool state) => showQuickAccessSlotsPaused = state;
    public void setShowQuickAccessSlotsAlwaysState(bool state) => showQuickAccessSlotsAlways = state;
    public void setKeepQuickAccessSlotsHiddenOnMainScreenState(bool state) => keepQuickAccessSlotsHiddenOnMainScreen = state;
    public bool isShowQuickAccessSlotsAlwaysActive() => showQuickAccessSlotsAlways;

    void MoveRow(Transform to, float scale, float alpha)
    {
        if (inventoryQuickAccessSlots == null || to == null) return;

        // Scale and position below are relative to the parent, so the parent has to be set first.
        inventoryQuickAccessSlots.Transform.SetParent(to);
        inventoryQuickAccessSlots.Transform.LocalScale = new(scale);
        inventoryQuickAccessSlots.Transform.LocalPosition = Vector3.Zero;
        setQuickAccessSlotsBackgroundColorAlphaValue(alpha);
    }

    void ShowFor(int number)
    {
        // With 8 slots, the numbers 0 to 8 pass and 9 is dropped.
        if (showQuickAccessSlotsWhenChangingSlot && number >= 0 && number <= getCurrentQuickAccessList().Count && SceneObject.ActiveInScene)
            StartRoutine(ref slotsParentCouroutine, ShowAwhile(number));
    }

    IEnumerator<Wait> ShowAwhile(int number)
    {
        var slots = getCurrentQuickAccessList();
        // Read once, so that the end of the routine follows the same rule as its start, even if
        // the turns are over by then.
        bool inTurns = mainInventoryManager?.playerControllerManager is { turnBasedCombatActionActive: true };
        if (inTurns && !inventoryOpened) moveQuickAccessSlotsToInventory();
        yield return Wait.Seconds(Moment);

        // 0 becomes the last slot. In an empty row it stays 0, which the check of number > 0
        // further down catches.
        if (number == 0) number = slots.Count;
        if (!inventoryOpened && !keepQuickAccessSlotsHiddenOnMainScreen && !inTurns)
        {
            moveQuickAccessSlotsOutOfInventory();
            if (showQuickAccessSlotSelectedIcon && quickAccessSlotSelectedIcon != null)
            {
                quickAccessSlotSelectedIcon.Active = true;
                quickAccessSlotSelectedIcon.Transform.LocalScale = new(quickAccessSlotsParentScale);
            }
        }
        updateCurrentlySelectedSlotIcon(number, true);
        // Comes after the marking, because a slot whose thing is used up is freed here and loses
        // its mark with it.
        updateAllQuickAccessSlotsAmount();
        yield return Wait.Seconds(Moment);

        if (number > 0 && slots[number - 1].slotSelectedIconPosition is { } place && quickAccessSlotSelectedIcon != null)
            quickAccessSlotSelectedIcon.Transform.Position = place.Position;
        yield return Wait.Seconds(showQuickAccessSlotsParentDuration);

        // In turns the row goes back to the bag's parent even when it is set to be shown always.
        if (inTurns || !showQuickAccessSlotsAlways) moveQuickAccessSlotsToInventory();
        quickAccessSlotSelectedIcon?.Active = false;
    }
}
