namespace Qorvel;

/// <summary>A place that wants things from a character's inventory.</summary>
public class useInventoryObject : Behaviour
{
    public useInventoryObjectType useInventoryType;
    public bool canBeReUsed;
    public bool useCustomObjectNotFoundMessage;
    public string objectNotFoundMessage = "";

    /// <summary>It has all that it wanted.</summary>
    [RunTime] public bool objectUsed;
    /// <summary>How many units it got last.</summary>
    [RunTime] public int currentAmountUsed;
    [RunTime] public string currentObjectUsedMessage = "";

    public void enableOrDisableTrigger(bool state) { }
    public void setCharacterDirectly(SceneObject newCharacter) { }
    public void setOriginalUseInventoryType() { }

    // asked by the inventory that a thing is taken from
    public bool inventoryObjectNeededListContainsObject(SceneObject objectNeeded, string objectName) => false;
    /// <returns>-1 for an object that it doesn't want.</returns>
    public int getInventoryObjectNeededAmount(SceneObject objectNeeded, string objectName) => -1;
    public void useObject(int amountUsed, string objectName, SceneObject objectNeeded) { }
    /// <returns>Whether the inventory forgets what it had chosen.</returns>
    public bool setToNullCurrentInventoryObject() => useInventoryType != useInventoryObjectType.inventoryOnSide;
    public void updateUseInventoryObjectState() { }
    public void selectObjectOnInventory() { }

    public enum useInventoryObjectType { menu, button, automatic, inventoryOnSide }
}
