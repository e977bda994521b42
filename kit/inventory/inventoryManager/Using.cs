namespace Qorvel;

/// <summary>Uses things: by what they do themselves, or at a place that wants them.</summary>
public partial class inventoryManager
{
    public bool showMessageWhenObjectUsed = true;
    public string unableToUseObjectMessage = "", nonNeededAmountAvaliable = "", objectNotFoundMessage = "", cantUseThisObjectHereMessage = "";
    /// <summary>A place that wants things gets exactly what it needs.</summary>
    public bool useOnlyWhenNeededAmountToUseObject;
    /// <summary>May be used by name from outside.</summary>
    public List<usableInventoryObjectInfo> usableInventoryObjectInfoList = [];
    public bool useAudioSounds;
    public SoundSource mainAudioSource;

    /// <summary>The slot that was chosen.</summary>
    [RunTime] public inventoryInfo currentInventoryObject;
    [RunTime] public bool usingCurrentObjectFromQuickAccessSlotsInventory;
    [RunTime] public bool lastObjectWasUsedSuccessfully;
    [RunTime] public useInventoryObject currentUseInventoryObject;

    public void useCurrentObject() { }
    public void useInventoryObjectByName(string objectName, int amountToUse) { }
    public void useInventoryObjectByNameExternally(string objectName) { }
    public void useEquippedObjectAction(string objectName, inventoryInfo objectInfoToUse) { }
    /// <summary>An object tells how much of it was used; 0 when it couldn't be.</summary>
    public void setUseObjectWithNewBehaviorResult(int amountPicked) { }
    /// <summary>Said in place of the object's own words, once.</summary>
    public void setCustomMessageOnConditionFailedOnUseObjectWithNewBehavior(string newMessage, bool state) { }
    public void setCustomObjectNotFoundMessage(bool state, string newMessage) { }
    public bool wasLastObjectWasUsedSuccessfully() => lastObjectWasUsedSuccessfully;
    /// <summary>What is used next acts on somebody else.</summary>
    public void setExternalCharacterForInventoryUsage(SceneObject externalCharacterForInventoryUsage) { }
    public void setUsingCurrentObjectFromQuickAccessSlotsInventoryState(bool state) => usingCurrentObjectFromQuickAccessSlotsInventory = state;

    public void setCurrentUseInventoryGameObject(SceneObject obj) { }
    public void searchForObjectNeed(SceneObject obj) { }
    public void removeCurrentUseInventoryObject() { }
    public void removeCurrentInventoryObject() => currentInventoryObject = null;
    public void setCurrentInventoryObject(inventoryInfo newObject) => currentInventoryObject = newObject;
    public void setCurrenInventoryInfoByPickup(inventoryInfo newObject) => currentInventoryObject = newObject;
    public void setCurrenObjectByPrefab(SceneObject objectToSearch, string inventoryObjectName) { }
    /// <summary>An emptied slot has no model.</summary>
    public bool isCurrentObjectNotNull() => currentInventoryObject is { } chosen && chosen.inventoryGameObject != null;
    public inventoryInfo getCurrentInventoryObjectInfo() => currentInventoryObject;

    public bool playerIsBusy() => false;
    public bool canUseInput() => true;

    public class usableInventoryObjectInfo
    {
        public string Name = "";
        public int amountToUse = 1;
    }
}
