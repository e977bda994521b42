namespace Qorvel;

/// <summary>Puts things down, throws them away, and gives them to whoever takes them.</summary>
public partial class inventoryManager
{
    /// <summary>For objects without a template of their own.</summary>
    public SceneObject emptyInventoryPrefab;
    /// <summary>One thing on the ground for all units, instead of one for each.</summary>
    public bool setTotalAmountWhenDropObject;
    /// <summary>Metres over which several things are scattered.</summary>
    public float maxRadiusToInstantiate = 1;
    /// <summary>What is left of a stack is filled up from another one.</summary>
    public bool combineElementsAtDrop;
    /// <summary>An object that never runs out leaves its slot when it is dropped.</summary>
    public bool dropSingleObjectOnInfiniteAmount = true;

    [RunTime] public SceneObject lastObjectDropped;

    /// <param name="instantiateInventoryObjectPrefab">Otherwise the units are gone.</param>
    public void dropCurrentObject(bool instantiateInventoryObjectPrefab) { }
    public void dropAllUnitsObjectAtOnce() { }
    public void discardCurrentObject() { }
    public void dropObjectByName(string equipName, int amount, bool instantiateInventoryObjectPrefab, bool dropOnlyObjectMesh, bool avoidDropIfEquipped) { }
    public void dropEquipByName(string equipName, int amount, bool instantiateInventoryObjectPrefab, bool dropOnlyObjectMesh) { }
    public void carryPhysicalObjectFromInventory() { }
    public SceneObject getLastObjectDropped() => lastObjectDropped;
    public void checkObjectDroppedEvent(SceneObject currentObjectDropped) { }
    public void dropAllInventory() { }
    public void removeAllInventoryWithoutDrops() { }

    public void removeObjectAmountFromInventory(int objectToMoveIndex, int amountToMove) { }
    public void removeObjectAmountFromInventoryByName(string objectName, int amountToMove) { }
    public void removeAllObjectAmountFromInventoryByName(string objectName) { }
    public void useAmmoFromInventory(string weaponName, int amountToUse) { }
    public void sellObjectOnVendorSystem(int objectToMoveIndex, int amountToMove) { }
    public void moveObjectToBank(int objectToMoveIndex, int amountToMove) { }
}
