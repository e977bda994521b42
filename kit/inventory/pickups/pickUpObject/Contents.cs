namespace Qorvel;

/// <summary>How much of an object lies there, and how it comes into an inventory.</summary>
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

    [RunTime] public inventoryManager playerInventoryManager;
    /// <summary>How much the inventory took last.</summary>
    [RunTime] public int inventoryAmountPicked;

    bool isDescribed;

    /// <summary>Finds the thing's parts and writes down how much of it there is.</summary>
    public void getComponents()
    {
        if (amount == 0) amount = 1;
        if (mainRigidbody == null) mainRigidbody = Get<Body>();
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainSphereCollider == null) mainSphereCollider = GetBelow<SphereCollider>(inactiveToo: true);
        if (deviceStringActionManager == null) deviceStringActionManager = GetBelow<deviceStringAction>(inactiveToo: true);
        Describe();
    }

    public void setPickUpAmount(int newAmount)
    {
        amount = newAmount;
        Describe();
    }

    public void setDurabilityInfo(bool useDurabilityValue, float durabilityAmountValue, float maxDurabilityAmountValue) =>
        (useDurability, durabilityAmount, maxDurabilityAmount) = (useDurabilityValue, durabilityAmountValue, maxDurabilityAmountValue);
    public float getAmountPicked() => amount * (useAmountPerUnit ? amountPerUnit : 1);
    public string getPickupObjectName() => inventoryObjectManager?.inventoryObjectInfo?.Name ?? "";

    /// <returns>Whether anything was stored; the rest stays here.</returns>
    public bool tryToPickUpObject()
    {
        inventoryAmountPicked = 0;
        if (player?.Get<playerComponentsManager>() is not { mainInventoryManager: { } inventory } hub || hub.mainPlayerController is { driving: true }
            || inventoryObjectManager?.inventoryObjectInfo is not { } thing) return false;

        playerInventoryManager = inventory;
        if (inventory.isInventoryFull())
        {
            inventory.showInventoryFullMessage();
            return false;
        }
        if (useDurability) TellWear(thing);

        if (!ignoreExamineObjectBeforeStoreEnabled && inventory is { examineObjectBeforeStoreEnabled: true, examiningObject: false } && hub.mainUsingDevicesSystem is not { examiningObject: true })
        {
            inventory.examineCurrentPickupObject(thing);
            inventory.setCurrentPickupObject(this);
            return false;
        }

        inventoryAmountPicked = inventory.tryToPickUpObject(thing);
        if (showDebugPrint) Log.Info($"pickup amount {inventoryAmountPicked}");
        if (inventoryAmountPicked < 1)
        {
            inventory.showInventoryFullMessage();
            return false;
        }
        thing.amount -= inventoryAmountPicked;
        amount = thing.amount;
        inventoryObjectManager.eventOnPickObjectNewBehaviour(player);
        return true;
    }

    /// <summary>The object's record is told once how much of it lies here.</summary>
    void Describe()
    {
        if (inventoryObjectManager == null) inventoryObjectManager = GetBelow<inventoryObject>(inactiveToo: true);
        if (isDescribed || inventoryObjectManager?.inventoryObjectInfo is not { } thing) return;

        isDescribed = true;
        if (thing.storeTotalAmountPerUnit)
        {
            amount *= Math.Max(1, thing.amountPerUnit);
            thing.amountPerUnit = 0;
        }
        thing.amount = amount;
        if (useAmountPerUnit) thing.amountPerUnit = amountPerUnit;
    }

    void TellWear(inventoryInfo thing)
    {
        if (maxDurabilityAmount == 0) maxDurabilityAmount = Qorvel_Utils.getMaxDurabilityValueOnObjectByName(thing.Name);
        if (maxDurabilityAmount == -1) maxDurabilityAmount = durabilityAmount;
        (thing.durabilityAmount, thing.maxDurabilityAmount) = (durabilityAmount, maxDurabilityAmount);
    }
}
