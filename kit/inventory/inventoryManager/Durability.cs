namespace Qorvel;

/// <summary>How worn things are, and what happens to those that break.</summary>
public partial class inventoryManager
{
    public bool checkDurabilityOnObjectEnabled = true;
    // what becomes of a thing that is worn out; the first rule that is on counts
    public bool destroyObjectsOnEmptyDurability, dropObjectsOnEmptyDurability;
    public bool setObjectsAsBrokenOnEmptyDurability, unequipObjectOnEmptyDurability;
    public bool brokenObjectsCantBeUsed, brokenObjectsCantBeEquipped;

    public bool useEventOnRepairCurrentObject = true;
    public EventList eventOnRepairCurrentObject = new(), eventOnUnableToRepairCurrentObject = new();

    /// <summary>Whoever carries an object tells how worn it is.</summary>
    /// <param name="inventoryObjectIndex">-1 for the first slot of that name.</param>
    public void addOrRemoveDurabilityAmountToObjectByName(string objectName, int inventoryObjectIndex, float newAmount, bool setAmountAsCurrentValue) { }
    /// <returns>-1 for an object that doesn't wear out.</returns>
    public float getDurabilityValueOnObjectByName(string objectName) => -1;
    public float getMaxDurabilityValueOnObjectByName(string objectName) => checkDurabilityOnObjectEnabled ? Master?.getMaxDurabilityValueOnObjectByName(objectName) ?? -1 : -1;
    public bool repairDurabilityObjectByIndex(int objectIndex) => false;
    public bool isObjectBroken(int objectIndex) => false;
    public bool isObjectDurabilityComplete(int objectIndex) => true;
    public void updateUIAfterRepairingCurrentObjectSelectedOnInventoryMenu(bool state) { }
    public void breakFullDurabilityOnCurrentWeapon() { }
}
