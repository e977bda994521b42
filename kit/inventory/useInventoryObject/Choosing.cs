namespace Qorvel;

/// <remarks>Finds in a character's inventory what is wanted here, and has it used.</remarks>
public partial class useInventoryObject
{
    /// <summary>What is used next, by its model or by its name.</summary>
    [RunTime] public SceneObject currentObjectToUse;
    [RunTime] public string currentObjectToUseName = "";
    /// <summary>Of that, how much is still missing.</summary>
    [RunTime] public int currentNumberOfObjectsNeeded;
    /// <summary>Something was thrown in, and is used before anything else.</summary>
    [RunTime] public bool inventoryPickupObjectDetected;
    [RunTime] public inventoryInfo currentInventoryInfoPickupDetected;

    bool isSelecting;

    /// <summary>Whoever is here may have something else by now.</summary>
    public void selectObjectOnInventory()
    {
        // of several who are here, any may have got it
        if (useInventoryType == useInventoryObjectType.automatic && near.Count > 1 && !isSelecting && !inventoryPickupObjectDetected)
            foreach (var character in near.ToArray())
            {
                if (!near.Contains(character)) continue;

                setCurrentPlayer(character);
                Select(asksForMissing: false);
            }
        else Select(asksForMissing: false);
    }

    /// <summary>Something was used here, or the menu has opened or closed.</summary>
    public void updateUseInventoryObjectState()
    {
        if (playerInventoryMenuOpened && Bag is { inventoryOpened: false } bag)
        {
            playerInventoryMenuOpened = false;
            if (setNewInventoryPanel) bag.setInventoryPanelByName(defaultInventoryPanelName);
        }
        selectObjectOnInventory();
    }

    /// <returns>Whether it is wanted here; then it is what is used next.</returns>
    public bool inventoryObjectNeededListContainsObject(SceneObject objectNeeded, string objectName) =>
        Choose(need => need.Is(objectNeeded, objectName)) is not null;

    /// <returns>-1 for an object that isn't wanted.</returns>
    public int getInventoryObjectNeededAmount(SceneObject objectNeeded, string objectName)
    {
        if (canBeReUsed) return 1;

        return inventoryObjectNeededList.Find(need => !need.objectUsed && need.Is(objectNeeded, objectName)) is { } wanted
            ? currentNumberOfObjectsNeeded = wanted.Missing : -1;
    }

    /// <returns>Whether the inventory forgets what it had chosen.</returns>
    public bool setToNullCurrentInventoryObject() => useInventoryType != useInventoryObjectType.inventoryOnSide;

    /// <param name="asksForMissing">Somebody who has nothing of what is wanted is told so.</param>
    void Select(bool asksForMissing)
    {
        // every use ends in another selection
        if (isSelecting || objectUsed || Bag is not { } bag) return;
        if (!canBeUsed)
        {
            LetGo(bag);
            return;
        }

        isSelecting = true;
        bool found = ChooseFrom(bag);
        Log.If(showDebugInfo, found ? $"first object detected to use {currentObjectToUseName}" : "Object to use not found");
        bag.setCurrentUseInventoryGameObject(SceneObject);
        if (inventoryPickupObjectDetected || useInventoryType == useInventoryObjectType.automatic)
        {
            if (found || asksForMissing) Use(bag, all: true);
        }
        else if (useInventoryType == useInventoryObjectType.button) bag.setCurrenObjectByPrefab(currentObjectToUse, currentObjectToUseName);
        isSelecting = false;
    }

    void Use(inventoryManager bag, bool all)
    {
        inventoryInfo used;
        do
        {
            if (inventoryPickupObjectDetected) bag.setCurrenInventoryInfoByPickup(currentInventoryInfoPickupDetected);
            else bag.setCurrenObjectByPrefab(currentObjectToUse, currentObjectToUseName);
            used = bag.currentInventoryObject;
            bag.searchForObjectNeed(SceneObject);
        }
        // what never runs out would never end
        while (all && used is { infiniteAmount: false } && bag.wasLastObjectWasUsedSuccessfully() && !objectUsed && canBeUsed && ChooseFrom(bag));
    }

    /// <summary>Uses as much as is missing of something that was thrown in; the rest stays where it is.</summary>
    internal void TakeIn(pickUpObject pickup)
    {
        if (pickup.touched || pickup.inventoryObjectManager?.inventoryObjectInfo is not { amount: > 0 } thing
            || !inventoryObjectNeededListContainsObject(thing.inventoryGameObject, thing.Name)) return;

        // nobody need be here, but somebody's inventory has to do it
        bool isAlone = currentPlayer == null;
        if (isAlone) setCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
        var hisPlace = Bag?.currentUseInventoryObject;
        (inventoryPickupObjectDetected, currentInventoryInfoPickupDetected) = (true, thing);
        selectObjectOnInventory();
        (inventoryPickupObjectDetected, currentInventoryInfoPickupDetected) = (false, null);
        if (isAlone) removeCurrentPlayer();
        hisPlace?.selectObjectOnInventory();

        pickup.setPickUpAmount(thing.amount);
        if (thing.amount > 0) return;

        Qorvel_Utils.checkDropObject(pickup.SceneObject);
        if (removeInventoryPickupObjectOnTrigger) pickup.removePickupFromLevel();
        else pickup.StayForGood();
    }

    bool ChooseFrom(inventoryManager bag)
    {
        var need = Choose(need =>
            inventoryPickupObjectDetected ? currentInventoryInfoPickupDetected is { amount: > 0 } thing && need.Is(thing.inventoryGameObject, thing.Name)
            : need.useObjectNeededName ? bag.existInPlayerInventoryFromName(need.objectNeededName) : bag.inventoryContainsObject(need.objectNeeded));
        Say(need is { useObjectAction: true } ? $"{need.objectAction} x {need.Missing}" : inventoryObjectAction != "" ? inventoryObjectAction : previousAction);
        return need is not null;
    }

    /// <summary>The first thing that is still missing and can be had.</summary>
    inventoryObjectNeededInfo Choose(Predicate<inventoryObjectNeededInfo> canBeHad)
    {
        // whoever stands here may still hold on to it when somebody else has completed it
        var need = objectUsed || !canBeUsed ? null : inventoryObjectNeededList.Find(need => !need.objectUsed && canBeHad(need));
        (currentObjectToUse, currentObjectToUseName) = (need?.objectNeeded, need is { useObjectNeededName: true } ? need.objectNeededName : "");
        if (need is not null) currentNumberOfObjectsNeeded = need.Missing;
        return need;
    }

    void Say(string action)
    {
        if (deviceStringActionManager == null || deviceStringActionManager.getDeviceAction() == action) return;

        deviceStringActionManager.setDeviceAction(action);
        usingDevicesManager?.checkDeviceName();
    }
}
