namespace Qorvel;

/// <summary>Draws a weapon or uses a thing at the press of its number.</summary>
public partial class inventoryQuickAccessSlotsSystem
{
    public bool quickAccessInputNumberKeysEnabled = true;
    public bool quickAccessInputMouseWheelActive;
    public bool changeWeaponsWithKeysActive;
    public bool useEventsOnChangeWeaponsWithKeysActive;
    public EventList<bool> eventsOnChangeWeaponsWithKeysActive = new();
    /// <summary>Seconds after a choice in which no other one counts.</summary>
    public float minTimeToSelectQuickAccessSlot = .4f;
    public bool holsterFireWeaponIfSlotAlreadySelected = true, sheatheMeleeWeaponsIfSlotAlreadySelected = true;
    public bool changeAlwaysToWeaponWithoutDoubleSelection;
    public EventList eventToSetFireWeaponsMode = new(), eventToSetMeleeWeaponsMode = new();

    /// <summary>The next fire weapon is drawn at the first press.</summary>
    [RunTime] public bool changeToWeaponWithoutDoubleSelection;
    [RunTime] public bool quickAccessInputNumberKeysPaused;

    /// <summary>Once a frame, for the number keys.</summary>
    public void updateQuickAccessInputKeysState(bool inventoryOpened) { }
    public void inputSetSlotByIndex(int numberKey) { }
    public void inputSelectNextOrPreviousQuickAccessSlot(bool state) { }
    public void inputNextOrPreviousQuickAccessSlotByMouseWheel(bool state) { }
    public void checkQuickAccessSlotToSelect(int quickAccessSlotIndex) { }
    public void checkQuickAccessSlotToSelectByName(string objectOnSlotName) { }
    public void selectFirstMeleeWeaponAvailable() { }
    public void selectFirstFireWeaponAvailable() { }
    public void selectFirstGeneralWeaponAvailable() { }
    public bool selectCurrentSlotWeaponIfAvailable() => false;
    public void changeToMeleeWeapons(string meleeWeaponName) { }

    public void setQuickAccessInputNumberKeysPausedState(bool state) => quickAccessInputNumberKeysPaused = state;
    public void setOverrideChangeToWeaponWithoutDoubleSelectionState(bool state) => changeToWeaponWithoutDoubleSelection = state;
}
