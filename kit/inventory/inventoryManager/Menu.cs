namespace Qorvel;

/// <summary>The menu in which a player sees what he has.</summary>
public partial class inventoryManager
{
    public bool openInventoryMenuEnabled = true;
    public string menuPanelName = "Inventory Manager";
    public bool useBlurUIPanel = true;
    public bool selectFirstInventoryObjectWhenOpeningMenu = true;
    public SceneObject inventoryPanel;
    public EventList eventOnInventoryOpened = new(), eventOnInventoryClosed = new();
    public EventList eventOnInventorySlotSelected = new(), eventOnInventorySlotUnSelected = new();

    [RunTime] public bool inventoryOpened;

    public void openOrCloseInventory(bool state) { }
    public void openOrClosePlayerMenuFromUseInventoryObject(bool state) { }
    public void inputOpenOrCloseInventory() { }
    public bool isInventoryMenuOpened() => inventoryOpened;
    public void setOpenInventoryMenuEnabled(bool state) => openInventoryMenuEnabled = state;
    /// <summary>Game time, or real time while the game stands still.</summary>
    public float getDeltaTime() => pauseManager?.getDeltaTime() ?? Time.FrameTime;
    public float getTimeTime() => pauseManager?.getTimeTime() ?? Time.Now;

    /// <summary>Chooses a slot. What waits to be combined is combined with it.</summary>
    public void setObjectInfo(inventoryInfo currentInventoryObjectInfo)
    {
        resetAndDisableNumberOfObjectsToUseMenu();
        Show(currentInventoryObject?.menuIconElement?.pressedIcon, false);
        (firstToCombine, secondToCombine) = (currentInventoryObject, currentInventoryObjectInfo);
        currentInventoryObject = currentInventoryObjectInfo;
        Show(currentInventoryObjectInfo?.menuIconElement?.pressedIcon, true);
        if (combiningObjects) combineCurrentObject();
    }

    public void setInventoryPanelByName(string panelInfo) { }
    public void setCurrentInventoryBankSystem(SceneObject newBank) { }
    public void setCurrentInventoryBankObject(SceneObject newBank) { }
    public void openOrCloseInventoryBankMenu(bool state) { }
    public void setCurrentVendorSystem(SceneObject newVendor) { }
    public void setCurrentVendorObject(SceneObject newVendor) { }
}
