/*
 * Hands one object or a list of objects to a character through
 * applyDamage.giveInventoryObjectToCharacter. A caller may name the receiver with getCurrentPlayer
 * before calling giveObjectToPlayer, which can replace that choice by its own settings. It then
 * calls Give for the single object or for the list's elements, and an event follows where that
 * call returns true.
 */
namespace Qorvel;

/// <summary>Gives a character something, or several things; what he can't store lies before him.</summary>
public class getInventoryObjectSystem : Behaviour
{
    /// <summary>Needed for a list of things, too.</summary>
    public string inventoryObjectName = "";
    public int objectAmount;
    /// <summary>Only what he lacks of that amount.</summary>
    public bool onlyRefillCertainAmountOfInventoryObjectAmount;
    public bool useEventIfObjectStored;
    public EventList eventIfObjectStored = new();

    /// <summary>
    /// The list replaces the single object; its elements bring their own amount, refill rule and
    /// event, and the fields above for these are not used.
    /// </summary>
    public bool giveInventoryObjectList;
    public List<inventoryElementInfo> inventoryElementInfoList = [];

    public bool disableGetObjectAfterObtained;
    public bool spawnObjectIfNotEnoughSpaceOnInventory = true, spawnAllInventoryObjects;
    /// <summary>Where things appear that aren't stored, and how they fly apart.</summary>
    public Transform positionToPlaceInventoryObject;
    public float maxRadiusToInstantiate, forceAmount, forceRadius;
    public ForceMode inventoryObjectForceMode;

    // who gets it, whoever asked
    public bool setPlayerManually;
    public SceneObject playerToConfigure;
    public bool sendAlwaysToMainPlayer;
    public bool searchPlayerByTagIfNotAssigned = true;

    [RunTime] public SceneObject currentPlayer;
    [RunTime] public bool objectObtained;

    /// <summary>Tells who gets it.</summary>
    public void getCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    public void removeCurrentPlayer(SceneObject player)
    {
        // Somebody else leaving must not take away the receiver who is still set.
        if (player == currentPlayer) currentPlayer = null;
    }

    public void giveObjectToPlayer()
    {
        // Refuses a second gift only while both flags are set; without
        // disableGetObjectAfterObtained it can be given again and again.
        if (disableGetObjectAfterObtained && objectObtained) return;

        if (setPlayerManually) currentPlayer = playerToConfigure;
        // The main player wins even over one set manually. Otherwise he is looked up only when
        // nobody is set. Whoever is found stays in currentPlayer for the next call, until removed
        // or replaced.
        if (sendAlwaysToMainPlayer || currentPlayer == null && searchPlayerByTagIfNotAssigned) currentPlayer = Qorvel_Utils.findMainPlayerOnScene();
        if (currentPlayer == null)
        {
            Log.Warning("WARNING: Make sure to configure a player or configure the events to send the player gameObject, so he can receive the object");
            return;
        }
        if (string.IsNullOrEmpty(inventoryObjectName))
        {
            Log.Warning("WARNING: Make sure to configure an inventory object name in order to find its info on the inventory list manager");
            return;
        }

        if (!giveInventoryObjectList)
            Give(inventoryObjectName, objectAmount, onlyRefillCertainAmountOfInventoryObjectAmount, useEventIfObjectStored ? eventIfObjectStored : null);
        else
            foreach (var element in inventoryElementInfoList)
                Give(element.Name, element.inventoryObjectAmount, element.onlyRefillCertainAmountOfInventoryObjectAmount,
                    element.useEventIfObjectStored ? element.eventIfObjectStored : null);
        // Set once the attempt was made, whether or not anything was stored, since Give returns no
        // result.
        objectObtained = true;
    }

    void Give(string name, int amount, bool onlyRefill, EventList stored)
    {
        // Without a place of its own, things appear at this object.
        var place = positionToPlaceInventoryObject == null ? Transform : positionToPlaceInventoryObject;
        if (applyDamage.giveInventoryObjectToCharacter(currentPlayer, name, amount, place, forceAmount, maxRadiusToInstantiate,
            inventoryObjectForceMode, forceRadius,
            spawnAllInventoryObjects, onlyRefill, spawnObjectIfNotEnoughSpaceOnInventory)) stored?.Call();
    }

    public class inventoryElementInfo
    {
        public string Name = "";
        public int inventoryObjectAmount;
        public bool onlyRefillCertainAmountOfInventoryObjectAmount;
        public bool useEventIfObjectStored;
        public EventList eventIfObjectStored = new();
    }
}
