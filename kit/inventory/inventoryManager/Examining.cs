namespace Qorvel;

/// <summary>Shows a thing from all sides, in the menu or before it is picked up.</summary>
public partial class inventoryManager
{
    public bool examineObjectBeforeStoreEnabled;
    public bool useInventoryCameraEnabled = true;
    public Camera inventoryCamera;
    public Light inventoryLight;
    /// <summary>Where the thing is shown.</summary>
    public Transform lookObjectsPosition;

    [RunTime] public bool examiningObject;
    [RunTime] public pickUpObject currentPickupObject;

    public void examineCurrentObject(bool state) { }
    /// <summary>Instead of being stored, the thing is shown with a button to take it.</summary>
    public void examineCurrentPickupObject(inventoryInfo inventoryObjectToPickup) { }
    public void setCurrentPickupObject(pickUpObject newPickUpObject) => currentPickupObject = newPickUpObject;
    public bool playerIsExaminingInventoryObject() => examiningObject;
    public void setExamineObjectBeforeStoreEnabledState(bool state) => examineObjectBeforeStoreEnabled = state;
    public bool isExamineObjectBeforeStoreEnabled() => examineObjectBeforeStoreEnabled;
}
