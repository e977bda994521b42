/*
 * Turns number keys, the wheel, touches and requests by name into the choice of a slot. Input
 * methods test whether a choice is allowed and hand an index to checkQuickAccessSlotToSelect,
 * which drops it if it comes too soon after the last one and otherwise draws, puts away or uses
 * what the slot holds. If the other kind of weapon is in use, ChangeMode starts the routine
 * Change, which empties the hands, calls the mode event and then selects the weapon. Both paths
 * share lastTimeQuickAccessSlotSelected, which spaces choices, while changeOfWeaponsInProccess
 * holds back number keys until a change has ended.
 */
using static Qorvel.inventoryQuickAccessSlotElement;

namespace Qorvel;

/// <remarks>Draws a weapon or uses a thing at the press of its number.</remarks>
public partial class inventoryQuickAccessSlotsSystem
{
    /// <summary>
    /// MostToPutAway is in seconds and limits the wait in Change. FreshlyDrawn is what
    /// getLastTimeDrawMeleeWeapon must exceed before a repeated press puts a melee weapon away.
    /// </summary>
    const float MostToPutAway = 4, FreshlyDrawn = .7f;

    public bool quickAccessInputNumberKeysEnabled = true;
    /// <summary>
    /// The wheel goes through inputSelectNextOrPreviousQuickAccessSlot, so it also needs
    /// changeWeaponsWithKeysActive.
    /// </summary>
    public bool quickAccessInputMouseWheelActive;
    public bool changeWeaponsWithKeysActive;
    /// <summary>
    /// The events then replace the step to another slot: listeners get the direction, and no slot
    /// is selected here.
    /// </summary>
    public bool useEventsOnChangeWeaponsWithKeysActive;
    public EventList<bool> eventsOnChangeWeaponsWithKeysActive = new();
    /// <summary>Seconds after a choice in which no other one counts.</summary>
    public float minTimeToSelectQuickAccessSlot = .4f;
    /// <summary>
    /// These matter just for presses that come through updateQuickAccessInputKeysState; a choice by
    /// wheel, touch or name doesn't put the weapon away by this rule.
    /// </summary>
    public bool holsterFireWeaponIfSlotAlreadySelected = true, sheatheMeleeWeaponsIfSlotAlreadySelected = true;
    /// <summary>
    /// The lasting form of changeToWeaponWithoutDoubleSelection, which is cleared once it has been
    /// used.
    /// </summary>
    public bool changeAlwaysToWeaponWithoutDoubleSelection;
    /// <summary>While the bag is open, a number puts the chosen thing into its slot.</summary>
    public bool assignQuickAccesssSlotsOnNumberKeysOnInventoryOpenedEnabled;
    /// <summary>
    /// Called by Change after the wait for empty hands and before the new weapon is selected, so
    /// that the weapon is asked for in its own mode.
    /// </summary>
    public EventList eventToSetFireWeaponsMode = new(), eventToSetMeleeWeaponsMode = new();

    /// <summary>The next fire weapon is drawn at the first press.</summary>
    [RunTime] public bool changeToWeaponWithoutDoubleSelection;
    [RunTime] public bool quickAccessInputNumberKeysPaused;
    /// <summary>The one that was marked last.</summary>
    [RunTime] public int currentSlotIndex;
    /// <summary>
    /// True from the start of Change to its end. A stopped routine doesn't reach that end, so
    /// whoever stops it must clear this too, or the number keys stay dead.
    /// </summary>
    [RunTime] public bool changeOfWeaponsInProccess;

    /// <summary>
    /// True just while a number key is being handled; it tells SelectMelee and SelectFireWeapon
    /// that a repeated choice may put the weapon away.
    /// </summary>
    bool selectingSlotByInputActive;
    /// <summary>
    /// Zero means that nothing has been chosen yet.
    /// </summary>
    float lastTimeQuickAccessSlotSelected;
    Routine changeBetweenWeaponsCoroutine;

    /// <summary>The hands are free, and a choice counts at once.</summary>
    public bool CanSelectNow => !changeOfWeaponsInProccess && canUseInput() && canSelectSlot() && !HasJustSelected;

    /// <summary>A weapon is thrown, and the number of any weapon only calls it back.</summary>
    public bool CallsBack(int numberKey) =>
        mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true, dropThrownWeaponIfChangingToAnotherWeaponEnabled: false } melee
            && melee.isCurrentWeaponThrown() && getCurrentQuickAccessList().ElementAtOrDefault(IndexOf(numberKey)) is { slotActive: true } slot
            && (slot.inventoryInfoAssigned is { isWeapon: true } || IsMelee(slot.inventoryInfoAssigned));

    /// <summary>
    /// With the default .4, a choice at 10.0 seconds blocks others until 10.4. The test for zero
    /// keeps the very first choice from being blocked at the start of the game.
    /// </summary>
    bool HasJustSelected => lastTimeQuickAccessSlotSelected > 0 && Time.Now < lastTimeQuickAccessSlotSelected + minTimeToSelectQuickAccessSlot;

    bool TakesNumbers => quickAccessInputNumberKeysEnabled && !quickAccessInputNumberKeysPaused && !changeOfWeaponsInProccess;

    /// <summary>Once a frame, for the number keys.</summary>
    public void updateQuickAccessInputKeysState(bool inventoryOpened)
    {
        // A negative answer ends the call, whereas 0 is a real digit and stands for the tenth
        // slot.
        if (!TakesNumbers || playerInput == null || playerInput.checkNumberInput(getCurrentQuickAccessList().Count + 1) is not (>= 0 and var digit)) return;

        if (!inventoryOpened)
        {
            // Raised around this one call, so that later choices from other sources aren't taken
            // for key presses.
            selectingSlotByInputActive = true;
            inputSetSlotByIndex(digit);
            selectingSlotByInputActive = false;
        }
        else if (assignQuickAccesssSlotsOnNumberKeysOnInventoryOpenedEnabled && mainInventoryManager.isCurrentObjectNotNull()
            && IndexOf(digit) < getCurrentQuickAccessList().Count)
            setOnQuickSlotsCurrentObjectDirectly(mainInventoryManager.getCurrentInventoryObjectInfo(), IndexOf(digit));
    }

    public void inputSetSlotByIndex(int numberKey)
    {
        // TakesNumbers is tested again because this method can also be called directly. The index
        // is compared with the list in use, which is shorter or longer while clothes are chosen.
        if (TakesNumbers && IndexOf(numberKey) < getCurrentQuickAccessList().Count && canUseInput() && canSelectSlot())
            checkQuickAccessSlotToSelect(IndexOf(numberKey));
    }

    public void inputNextOrPreviousQuickAccessSlotByMouseWheel(bool state)
    {
        if (quickAccessInputMouseWheelActive && !Input.ScrollsOn) inputSelectNextOrPreviousQuickAccessSlot(state);
    }

    public void inputSelectNextOrPreviousQuickAccessSlot(bool state)
    {
        // canSelectSlot comes last because it writes to the log when it refuses.
        if (!useInventoryQuickAccessSlots || !changeWeaponsWithKeysActive || !canUseInput() || !canSelectSlot()) return;
        if (useEventsOnChangeWeaponsWithKeysActive)
        {
            eventsOnChangeWeaponsWithKeysActive.Call(state);
            return;
        }

        var slots = getCurrentQuickAccessList();
        // Looks at each slot once, beginning beside the current one and ending with the current
        // one itself, so a lone active slot is chosen again. An empty list skips the loop, and
        // with it the division by its count.
        for (int i = 1; i <= slots.Count; i++)
        {
            // The count is added because a remainder can be negative: from slot 0 of 10 backwards,
            // -1 % 10 is -1, and (-1 + 10) % 10 gives 9, the last slot.
            int index = ((currentSlotIndex + (state ? i : -i)) % slots.Count + slots.Count) % slots.Count;
            if (!slots[index].slotActive) continue;

            checkQuickAccessSlotToSelect(index);
            return;
        }
    }

    /// <summary>
    /// These three take the first match in the order of the slots, not the one used last.
    /// </summary>
    public void selectFirstMeleeWeaponAvailable() => SelectFirst(thing => thing.isMeleeWeapon);
    public void selectFirstFireWeaponAvailable() => SelectFirst(thing => thing is { isWeapon: true, isMeleeWeapon: false });
    public void selectFirstGeneralWeaponAvailable() => SelectFirst(thing => thing.isWeapon);
    /// <param name="objectOnSlotName">Also the left one of a pair.</param>
    public void checkQuickAccessSlotToSelectByName(string objectOnSlotName)
    {
        int index = getCurrentQuickAccessList()
            .FindIndex(slot => slot.slotActive && (slot.Name == objectOnSlotName || slot.secondarySlotActive && slot.secondElementName == objectOnSlotName));
        if (index >= 0) checkQuickAccessSlotToSelect(index);
    }

    /// <summary>
    /// True means that the current slot holds a weapon and the choice was passed on;
    /// checkQuickAccessSlotToSelect may still turn it down, for instance because it came too soon.
    /// </summary>
    public bool selectCurrentSlotWeaponIfAvailable()
    {
        if (getCurrentQuickAccessList().ElementAtOrDefault(currentSlotIndex) is not { slotActive: true, inventoryInfoAssigned.isWeapon: true }) return false;

        checkQuickAccessSlotToSelect(currentSlotIndex);
        return true;
    }

    /// <summary>For slots that are touched.</summary>
    public void selectQuickAccessSlotByPressingSlot(SceneObject buttonToCheck)
    {
        int index = getCurrentQuickAccessList().FindIndex(slot => slot.slot == buttonToCheck);
        // While the inventory is open, a touch on a slot doesn't select it.
        if (index >= 0 && !inventoryOpened && canUseInput() && canSelectSlot()) checkQuickAccessSlotToSelect(index);
    }

    /// <summary>
    /// Tests the time since the last choice and the slot, but not canUseInput or canSelectSlot; a
    /// caller that answers a player's input has to test those first. An index outside the list is
    /// ignored.
    /// </summary>
    public void checkQuickAccessSlotToSelect(int quickAccessSlotIndex)
    {
        if (HasJustSelected)
        {
            Log.If(showDebugPrint, "not enough time in between press to change to another quick access slot");
            return;
        }
        if (getCurrentQuickAccessList().ElementAtOrDefault(quickAccessSlotIndex) is not { slotActive: true, inventoryInfoAssigned: { } thing } slot) return;

        // Melee is tested before isWeapon, because a melee weapon can carry both flags and would
        // otherwise be drawn as a fire weapon.
        bool isDone = IsMelee(thing) ? HandsAreFree() && SelectMelee(thing, quickAccessSlotIndex)
            : thing.isWeapon ? HandsAreFree() && SelectFireWeapon(thing, quickAccessSlotIndex)
            : UseThing(slot, thing);
        // Refused choices don't start the waiting time. A change of mode also reports false, since
        // Change sets the time itself when it has finished.
        if (isDone) lastTimeQuickAccessSlotSelected = Time.Now;
    }

    /// <summary>
    /// Goes straight to the change, without the tests of checkQuickAccessSlotToSelect. A running
    /// change is stopped first, even if the name is then not found.
    /// </summary>
    public void changeToMeleeWeapons(string meleeWeaponName)
    {
        stopChangeOfWeaponsCoroutine();
        int index = getCurrentQuickAccessList().FindIndex(slot => slot.slotActive && slot.Name == meleeWeaponName);
        if (index >= 0) ChangeMode(meleeWeaponName, index, toMelee: true);
    }

    public void stopChangeOfWeaponsCoroutine()
    {
        StopRoutine(ref changeBetweenWeaponsCoroutine);
        changeOfWeaponsInProccess = false;
    }

    /// <summary>Whoever is interrupted in a change can begin another one, and the row doesn't stay where it was shown for a moment.</summary>
    protected override void OnDisable()
    {
        stopChangeOfWeaponsCoroutine();
        quickAccessSlotSelectedIcon?.Active = false;
        if (!showQuickAccessSlotsAlways) moveQuickAccessSlotsToInventory();
    }

    public void setQuickAccessInputNumberKeysPausedState(bool state) => quickAccessInputNumberKeysPaused = state;
    public void setOverrideChangeToWeaponWithoutDoubleSelectionState(bool state) => changeToWeaponWithoutDoubleSelection = state;

    /// <summary>
    /// Without an inventory manager the answer is no, but a missing pause manager or player
    /// controller counts as no hindrance, because null is not true.
    /// </summary>
    public bool canUseInput() =>
        mainInventoryManager is { } bag && !bag.playerIsBusy() && bag.canUseInput() && bag.pauseManager?.isGamePaused() != true
            && bag.playerControllerManager?.isActionActive() != true;

    /// <summary>
    /// Collects the first reason for a refusal; null means the slot can be selected. Without a
    /// weapons manager just the running action counts.
    /// </summary>
    public bool canSelectSlot()
    {
        string why = mainInventoryManager?.playerControllerManager?.isActionActive() == true ? "action active"
            : mainPlayerWeaponsManager is not { } weapons ? null : weapons.currentWeaponIsMoving() ? "weapons are moving" : weapons.weaponsAreMoving()
                ? "weapons are still moving" : null;
        if (why is not null) Log.If(showDebugPrint, $"{why}, cancelling quick access slot action");
        return why is null;
    }

    /// <summary>
    /// Keys follow the keyboard: 1 gives index 0, 9 gives 8, and 0 gives 9.
    /// </summary>
    static int IndexOf(int digit) => digit == 0 ? 9 : digit - 1;

    void SelectFirst(Predicate<inventoryInfo> isMeant)
    {
        int index = getCurrentQuickAccessList().FindIndex(slot => slot is { slotActive: true, inventoryInfoAssigned: { } thing } && isMeant(thing));
        if (index >= 0) checkQuickAccessSlotToSelect(index);
    }

    bool UseThing(quickAccessSlotInfo slot, inventoryInfo thing)
    {
        if (thing.canBeEquiped)
        {
            // Things that can be equipped go by their name and entry, without becoming the
            // inventory's current object.
            mainInventoryManager.useEquippedObjectAction(thing.Name, thing);
            return true;
        }

        mainInventoryManager.setCurrentInventoryObject(thing);
        // The state is raised just for this use and lowered right after it, so that the next use
        // from the inventory itself isn't taken for one from a slot. The slot is recounted last,
        // when the use has been carried out.
        mainInventoryManager.setUsingCurrentObjectFromQuickAccessSlotsInventoryState(true);
        mainInventoryManager.useCurrentObject();
        mainInventoryManager.setUsingCurrentObjectFromQuickAccessSlotsInventoryState(false);
        Recount(slot);
        return true;
    }

    /// <summary>
    /// Has an effect besides its answer: if a melee weapon is thrown, it asks for its return or
    /// drop, and when that succeeds the press is spent on it and nothing is selected.
    /// </summary>
    bool HandsAreFree()
    {
        if (playerInput is { HasHandForWeapons: false }) return false;

        var melee = mainMeleeWeaponsGrabbedManager;
        if (melee != null && melee.isCarryingRegularPhysicalObject())
        {
            Log.If(showDebugPrint, "character is carrying a physical regular object, cancelling check");
            return false;
        }
        return !mainInventoryManager.isUsingGenericModelActive()
            && !(melee is { meleeWeaponsGrabbedManagerActive: true } && melee.isCurrentWeaponThrown() && melee.checkIfReturnThrowWeaponOrDropItExternally());
    }

    bool SelectMelee(inventoryInfo thing, int index)
    {
        if (mainMeleeWeaponsGrabbedManager is not { } melee) return false;
        // The mode has to change first. Change selects the weapon later, so false keeps the caller
        // from starting the waiting time now.
        if (!melee.meleeWeaponsGrabbedManagerActive)
        {
            ChangeMode(thing.Name, index, toMelee: true);
            return false;
        }

        bool putsAway = selectingSlotByInputActive && sheatheMeleeWeaponsIfSlotAlreadySelected;
        // With nothing in hand, the press draws. A shield can't be drawn alone, so the name of the
        // empty weapon that goes with it is used instead.
        if (putsAway && !melee.characterIsCarryingWeapon())
            melee.checkMeleeWeaponToUse(thing.isMeleeShield ? melee.getEmptyWeaponToUseOnlyShield() : thing.Name, false);
        else if (putsAway && (thing.isMeleeShield ? melee.getCurrentShieldName() : melee.getCurrentWeaponName()) == thing.Name
            && melee.getLastTimeDrawMeleeWeapon() > FreshlyDrawn) melee.checkToKeepWeapon();
        else melee.checkWeaponToSelectOnQuickAccessSlots(thing.Name);
        // Takes the number of the slot, counted from 1, not its index.
        showQuickAccessSlotsParentWhenSlotSelected(index + 1);
        return true;
    }

    bool SelectFireWeapon(inventoryInfo thing, int index)
    {
        if (mainPlayerWeaponsManager is not { } weapons) return false;
        if (!weapons.isWeaponsModeActive())
        {
            ChangeMode(thing.Name, index, toMelee: false);
            return false;
        }

        // The same key pressed again puts the weapon away; other choices, and a different weapon,
        // go on to the selection below.
        if (selectingSlotByInputActive && holsterFireWeaponIfSlotAlreadySelected && weapons.isPlayerCarringWeapon()
            && weapons.getCurrentWeaponName() == thing.Name) weapons.drawOrKeepWeaponInput();
        else
        {
            weapons.checkWeaponToSelectOnQuickAccessSlots(thing.Name, changeToWeaponWithoutDoubleSelection || changeAlwaysToWeaponWithoutDoubleSelection);
            // Spent by this selection. Putting a weapon away or changing the mode leaves it set
            // for the next one.
            changeToWeaponWithoutDoubleSelection = false;
        }
        return true;
    }

    void ChangeMode(string weaponName, int index, bool toMelee)
    {
        Log.If(showDebugPrint, toMelee ? "changing from fire to melee weapons" : "changing from melee to fire weapons");
        StartRoutine(ref changeBetweenWeaponsCoroutine, Change(weaponName, index, toMelee));
    }

    IEnumerator<Wait> Change(string weaponName, int index, bool toMelee)
    {
        changeOfWeaponsInProccess = true;
        var (weapons, melee) = (mainPlayerWeaponsManager, mainMeleeWeaponsGrabbedManager);
        // Just asks for the weapon to be put away; the loop below waits until that is done.
        if (toMelee && weapons != null && weapons.isPlayerCarringWeapon()) weapons.checkIfKeepSingleOrDualWeapon();
        if (!toMelee && melee != null && melee.characterIsCarryingWeapon()) melee.drawOrKeepMeleeWeaponWithoutCheckingInputActive();

        yield return Wait.Seconds(.1f);
        float since = Time.Now;
        while (!IsAway())
        {
            // After 4 seconds the waiting ends, but the change goes on with the event and the
            // selection.
            if (Time.Now > since + MostToPutAway)
            {
                Log.If(showDebugPrint, "Check time too long for quick access slots, cancelling");
                break;
            }
            // drawn again in the middle of it
            if (toMelee && weapons != null && weapons.isPlayerCarringWeapon() && weapons.checkPlayerIsNotCarringWeapons())
                weapons.checkIfKeepSingleOrDualWeapon();
            yield return Wait.Frame;
        }

        // The player may have died during the wait. The flag is cleared by hand here, since
        // leaving early skips the end of the routine.
        if (mainInventoryManager.playerControllerManager is { isDead: true })
        {
            changeOfWeaponsInProccess = false;
            yield break;
        }
        (toMelee ? eventToSetMeleeWeaponsMode : eventToSetFireWeaponsMode).Call();
        // True asks for the fire weapon at once, because the press that began the change has
        // already been the choice.
        if (!toMelee) weapons?.checkWeaponToSelectOnQuickAccessSlots(weaponName, true);
        else
        {
            melee?.checkWeaponToSelectOnQuickAccessSlots(weaponName);
            showQuickAccessSlotsParentWhenSlotSelected(index + 1);
        }
        yield return Wait.Frame;
        // The waiting time counts from the end of the change, so a key pressed during it can't
        // follow directly with another choice.
        lastTimeQuickAccessSlotSelected = Time.Now;
        changeOfWeaponsInProccess = false;

        // A running action delays the change as well. A missing manager counts as empty hands, and
        // fire weapons must pass both of their tests.
        bool IsAway() => mainInventoryManager.playerControllerManager?.isActionActive() != true
            && (toMelee ? weapons == null || !weapons.isPlayerCarringWeapon() && weapons.checkPlayerIsNotCarringWeapons()
                : melee == null || !melee.characterIsCarryingWeapon());
    }
}
