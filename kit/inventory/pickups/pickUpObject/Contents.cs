/*
 * Keeps the pickup's amount and wear in step with its inventory record, and moves the object into
 * the player's inventory. setPickUpAmount writes the amount to the record through Describe;
 * tryToPickUpObject offers that record to the inventory and takes off what was accepted. It relies
 * on player and finderIsCharacter, which checkTriggerInfo sets when somebody comes near.
 */
namespace Qorvel;

/// <remarks>How much of an object lies there, and how it comes into an inventory.</remarks>
public partial class pickUpObject
{
    public int amount;
    /// <summary>Each unit contains so many: cartridges in a box.</summary>
    public bool useAmountPerUnit;
    public int amountPerUnit;
    public bool useDurability;
    /// <summary>0 takes the master list's value, -1 the present one.</summary>
    public float maxDurabilityAmount;
    public float durabilityAmount;
    public bool ignoreExamineObjectBeforeStoreEnabled;

    [RunTime] public inventoryManager playerInventoryManager;
    /// <summary>How much the inventory took last.</summary>
    [RunTime] public int inventoryAmountPicked;

    /// <summary>
    /// Keeps Describe from turning units into a total a second time.
    /// </summary>
    bool isDescribed;

    public void setPickUpAmount(int newAmount)
    {
        amount = newAmount;
        Describe();
    }
    public void setNewAmount(int newAmount) => setPickUpAmount(newAmount);

    public void setDurabilityInfo(bool useDurabilityValue, float durabilityAmountValue, float maxDurabilityAmountValue)
    {
        useDurability = useDurabilityValue;
        durabilityAmount = durabilityAmountValue;
        maxDurabilityAmount = maxDurabilityAmountValue;
    }

    public void setUseDurabilityState(bool state) => useDurability = state;
    public void setDurabilityAmount(float newAmount) => durabilityAmount = newAmount;
    public void setMaxDurabilityAmount(float newAmount) => maxDurabilityAmount = newAmount;
    /// <summary>
    /// Four boxes of 30 give 120; without useAmountPerUnit it is 4.
    /// </summary>
    public float getAmountPicked() => amount * (useAmountPerUnit ? amountPerUnit : 1);
    public string getPickupObjectName() => inventoryObjectManager?.inventoryObjectInfo?.Name ?? "";

    /// <returns>Whether anything was stored; the rest stays here.</returns>
    public bool tryToPickUpObject()
    {
        // Reset first, so that after a refusal it reads 0 and not the result of an earlier try.
        inventoryAmountPicked = 0;
        // Refused to NPCs, to players who are driving, and where the inventory or the record is
        // missing.
        if (finderIsCharacter || player?.Get<playerComponentsManager>() is not { mainInventoryManager: { } inventory } hub
            || hub.mainPlayerController is { driving: true }
            || inventoryObjectManager?.inventoryObjectInfo is not { } thing) return false;

        playerInventoryManager = inventory;
        if (inventory.isInventoryFull())
        {
            inventory.showInventoryFullMessage();
            return false;
        }
        // Has to come before examining and storing, since both are given the record and should
        // find the present wear in it.
        if (useDurability) TellWear(thing);

        // With examining switched on, the first call only opens the examination and stores
        // nothing. Called again while it is open, the method passes this point and stores.
        if (!ignoreExamineObjectBeforeStoreEnabled && inventory is { examineObjectBeforeStoreEnabled: true, examiningObject: false }
            && hub.mainUsingDevicesSystem is not { examiningObject: true })
        {
            inventory.examineCurrentPickupObject(thing);
            inventory.setCurrentPickupObject(this);
            return false;
        }

        inventoryAmountPicked = inventory.tryToPickUpObject(thing);
        Log.If(showDebugPrint, $"pickup amount {inventoryAmountPicked}");
        if (inventoryAmountPicked < 1)
        {
            inventory.showInventoryFullMessage();
            return false;
        }
        // Record and pickup must show the same rest: with 10 there and 7 accepted, both end at 3.
        // The event follows once the numbers are right.
        thing.amount -= inventoryAmountPicked;
        amount = thing.amount;
        inventoryObjectManager.eventOnPickObjectNewBehaviour(player);
        return true;
    }

    /// <summary>The object's record is told how much of it lies here.</summary>
    void Describe()
    {
        if (inventoryObjectManager == null) inventoryObjectManager = GetBelow<inventoryObject>(inactiveToo: true);
        if (inventoryObjectManager?.inventoryObjectInfo is not { } thing) return;

        // Done once: 3 units of 20 become an amount of 60, and the record's amountPerUnit becomes
        // 0. Math.Max keeps the amount if the record has 0 per unit. A later setPickUpAmount(5)
        // means 5 single pieces.
        if (!isDescribed && thing.storeTotalAmountPerUnit)
        {
            amount *= Math.Max(1, thing.amountPerUnit);
            thing.amountPerUnit = 0;
        }
        isDescribed = true;
        thing.amount = amount;
        // The pickup's own setting wins over the record's, even over the 0 written above.
        if (useAmountPerUnit) thing.amountPerUnit = amountPerUnit;
    }

    void TellWear(inventoryInfo thing)
    {
        // The result stays in the field, so a value found once isn't looked up again.
        if (maxDurabilityAmount == 0) maxDurabilityAmount = Qorvel_Utils.getMaxDurabilityValueOnObjectByName(thing.Name);
        // With -1 and a durability of 40 the maximum becomes 40, so the object counts as unworn.
        // Standing second, this also catches a -1 from the list.
        if (maxDurabilityAmount == -1) maxDurabilityAmount = durabilityAmount;
        (thing.durabilityAmount, thing.maxDurabilityAmount) = (durabilityAmount, maxDurabilityAmount);
    }
}
