namespace Qorvel;

/// <summary>Opens and closes the menu in which a player sees what he has.</summary>
public partial class inventoryManager
{
    public bool openInventoryMenuEnabled = true;
    public string menuPanelName = "Inventory Manager";
    public bool useBlurUIPanel = true;
    public bool selectFirstInventoryObjectWhenOpeningMenu = true;
    public SceneObject inventoryPanel;
    public inventoryMenuPanelsSystem mainInventoryMenuPanelsSystem;
    public EventList eventOnInventoryOpened = new(), eventOnInventoryClosed = new();

    [RunTime] public bool inventoryOpened;

    public void inputOpenOrCloseInventory()
    {
        if (inventoryEnabled && openInventoryMenuEnabled && pauseManager is null or { gamePaused: false, openOrClosePlayerOpenMenuByNamePaused: false })
            openOrCloseInventory(!inventoryOpened);
    }

    public void openOrCLoseInventoryFromTouch() => openOrCloseInventory(!inventoryOpened);

    public void openOrCloseInventory(bool state)
    {
        if (state == inventoryOpened) return;
        // closing is always possible: another player's pause closes it too
        if (state && (pauseManager?.MakeWayFor(menuPanelName) == false
            || playerControllerManager is { playerMenuActive: true } or { usingDevice: true })) return;

        Open(state, useBlurUIPanel);
    }

    /// <summary>For a place that wants things: whoever stands there is using it already.</summary>
    public void openOrClosePlayerMenuFromUseInventoryObject(bool state)
    {
        if (state != inventoryOpened) Open(state, withBlur: false);
    }

    public void enableOrDisableInventoryMenu(bool state) => inventoryPanel?.Active = state;
    public bool isInventoryMenuOpened() => inventoryOpened;
    public void setOpenInventoryMenuEnabled(bool state) => openInventoryMenuEnabled = state;
    public void setInventoryPanelByName(string panelInfo) => mainInventoryMenuPanelsSystem?.setInventoryPanelByName(panelInfo);
    /// <summary>Game time, or real time while the game stands still.</summary>
    public float getDeltaTime() => pauseManager?.getDeltaTime() ?? Time.FrameTime;
    public float getTimeTime() => pauseManager?.getTimeTime() ?? Time.Now;

    public void setCurrentInventoryBankSystem(SceneObject newBank) => mainInventoryBankUISystem?.setCurrentInventoryBankSystem(newBank);
    public void setCurrentInventoryBankObject(SceneObject newBank) => mainInventoryBankUISystem?.setCurrentInventoryBankObject(newBank);
    public void openOrCloseInventoryBankMenu(bool state) => mainInventoryBankUISystem?.openOrCloseInventoryBankMenu(state);
    public void setCurrentVendorSystem(SceneObject newVendor) => mainVendorUISystem?.setCurrentInventoryBankSystem(newVendor);

    void Open(bool state, bool withBlur)
    {
        inventoryOpened = state;
        pauseManager?.openOrClosePlayerMenu(state, inventoryPanel?.Transform, withBlur);
        inventoryPanel?.Active = state;
        pauseManager?.setIngameMenuOpenedState(menuPanelName, state, true);
        pauseManager?.enableOrDisablePlayerMenu(state, true, false);

        EndExamining();
        disableObjectsToCombineIcon();
        Unchoose();
        if (state)
        {
            // the player may have chosen another language
            updateFullInventorySlots();
            ScrollUp();
        }
        ShowQuickSlots(state);
        resetCameraFov?.Stop();
        if (inventoryCamera != null) inventoryCamera.FieldOfView = originalFov;
        currentUseInventoryObject?.updateUseInventoryObjectState();
        enableOrDisableInventoryCameraAndLight(state);

        (state ? eventOnInventoryOpened : eventOnInventoryClosed).Call();
        if (state && selectFirstInventoryObjectWhenOpeningMenu && inventoryList.Find(slot => slot.amount > 0) is { } first)
        {
            setObjectInfo(first);
            adjustCameraFovToSeeInventoryObject();
            eventOnInventorySlotSelected.Call();
        }
        Quick?.setOpenOrCloseInventoryMenuState(state);
    }

    /// <summary>While the menu is open, they are part of it.</summary>
    void ShowQuickSlots(bool inMenu)
    {
        if (Quick is not { } quick) return;

        if (inMenu && (quick.showQuickAccessSlotsAlways || quick.showQuickAccessSlotsWhenChangingSlot))
        {
            quick.stopShowQuickAccessSlotsParentWhenSlotSelectedCoroutuine();
            quick.moveQuickAccessSlotsToInventory();
            quick.disableCurrentlySelectedIcon();
        }
        if (inMenu) quick.updateAllQuickAccessSlotsAmount();
        else if (quick.showQuickAccessSlotsAlways)
        {
            quick.moveQuickAccessSlotsOutOfInventory();
            weaponsManager?.updateCurrentChoosedDualWeaponIndex();
            quick.checkModeToUpdateWeaponCurrentlySelectedIcon();
        }
    }
}
