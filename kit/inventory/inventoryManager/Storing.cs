namespace Qorvel;

/// <summary>Takes things up, as much as there is room for.</summary>
public partial class inventoryManager
{
    public bool checkWeightLimitToPickObjects;
    public string weightLimitReachedMessage = "", objectTooMuchHeavyToCarryMessage = "";

    public bool equipWeaponsWhenPicked;
    public bool equipPickedWeaponOnlyItNotPreviousWeaponEquipped;
    [RunTime] public bool equipWeaponsWhenPickedPaused;
    /// <summary>How much the next thing brings that is picked up by its name alone.</summary>
    public int customAmountToUse = 1;

    [RunTime] public string lastInventoryObjectPickedName = "";

    /// <returns>How many units were stored; the rest stays with the caller.</returns>
    public int tryToPickUpObject(inventoryInfo inventoryObjectToPickup) => 0;
    public void tryToPickUpObjectByName(string objectName) { }
    /// <returns>How many units were stored; -1 for an unknown object.</returns>
    public int tryToPickUpObjectByName(string objectName, int objectAmount) => -1;
    public void addObjectAmountToInventoryByName(string objectName, int amountToMove) { }
    public bool checkIfObjectCanBeStored(SceneObject inventoryObjectMesh, int amountToStore) => false;

    public void setCustomAmountToUse(float customAmount) => customAmountToUse = (int)customAmount;
    public void setEquipWeaponsWhenPickedPausedState(bool state) => equipWeaponsWhenPickedPaused = state;
    public string getLastInventoryObjectPickedName() => lastInventoryObjectPickedName;
}
