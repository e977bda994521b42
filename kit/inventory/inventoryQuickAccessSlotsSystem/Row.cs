namespace Qorvel;

/// <summary>Where and when the row of slots is seen.</summary>
public partial class inventoryQuickAccessSlotsSystem
{
    public SceneObject inventoryQuickAccessSlots;
    public Transform quickAccessSlotsParentOnInventory, quickAccessSlotsParentOutOfInventory;
    public SceneObject quickAccessSlotSelectedIcon, quickAccessSlotToMove;

    public bool showQuickAccessSlotsAlways = true;
    public bool keepQuickAccessSlotsHiddenOnMainScreen;
    public bool showQuickAccessSlotsWhenChangingSlot = true;
    /// <summary>Seconds after a choice.</summary>
    public float showQuickAccessSlotsParentDuration = 1;
    public float quickAccessSlotsParentScale = .7f;
    public bool setQuickAccessSlotsAlphaValueOutOfInventory;
    public float quickAccessSlotsAlphaValueOutOfInventory;
    public bool showQuickAccessSlotSelectedIcon = true;
    public bool hideEmptySlots;
    public bool disableQuickAccessSlotsWhenChangingFromFireWeaponsMode, disableQuickAccessSlotsWhenChangingFromMeleeWeaponsMode;

    [RunTime] public bool showQuickAccessSlotsPaused;

    /// <param name="quickAccessSlotIndex">The slot's number: its place and one.</param>
    public void showQuickAccessSlotsParentWhenSlotSelected(int quickAccessSlotIndex) { }
    public void showQuickAccessSlotsParentWhenSlotSelectedByName(string objectName) { }
    public void updateCurrentlySelectedSlotIcon(int quickAccessSlotIndex, bool activeCurrentQuickAccessSlot) { }
    public void checkModeToUpdateWeaponCurrentlySelectedIcon() { }
    public void disableCurrentlySelectedIcon() { }
    public void stopShowQuickAccessSlotsParentWhenSlotSelectedCoroutuine() { }
    public void moveQuickAccessSlotsToInventory() { }
    public void moveQuickAccessSlotsOutOfInventory() { }
    /// <summary>The menu has opened or closed.</summary>
    public void setOpenOrCloseInventoryMenuState(bool state) { }

    public void enableOrDisableHUD(bool state) { }
    public void enableOrDisableQuickAccessSlotsParentOutOfInventory(bool state) { }
    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventory(bool state) { }
    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromFireWeaponsMode(bool state) { }
    public void checkToEnableOrDisableQuickAccessSlotsParentOutOfInventoryFromMeleeWeaponsMode(bool state) { }
    public void setShowQuickAccessSlotsPausedState(bool state) => showQuickAccessSlotsPaused = state;
}
