namespace Qorvel;

/// <summary>Hands weapons, shields and clothes to those who carry them, and takes them back.</summary>
public partial class inventoryManager
{
    public bool useMaxNumberOfWeaponsToEquip;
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
    [RunTime] public string currentRighWeaponName = "", currentLeftWeaponName = "";

    public void equipCurrentObject() { }
    public void unEquipCurrentObject() { }
    public void equipObjectByName(string objectName) { }
    public void equipObjectByNameWithoutCheckIfEquipped(string objectName) { }
    /// <summary>For those who have already put the object away themselves.</summary>
    public void unEquipObjectByName(string objectToUnequipName) { }
    /// <returns>Whether no further weapon can be equipped; the player is told.</returns>
    public bool checkLimitOnEquipWeapon() => false;
    public int getNumberOfWeaponsEquipped() => 0;
    public bool checkIfInventoryObjectEquipped(string objectName) => inventoryList.Exists(slot => slot.isEquipped && slot.Name == objectName);
    public bool isAnyInventoryWeaponEquipped() => inventoryList.Exists(slot => slot is { isEquipped: true, isWeapon: true });
    public bool isUsingGenericModelActive() => playerControllerManager?.isUsingGenericModelActive() ?? false;

    public void setActivatingDualWeaponSlotState(bool state) => activatingDualWeaponSlot = state;
    public void setCurrentRighWeaponNameValue(string newValue) => currentRighWeaponName = newValue;
    public void setCurrentLeftWeaponNameValue(string newValue) => currentLeftWeaponName = newValue;
}
