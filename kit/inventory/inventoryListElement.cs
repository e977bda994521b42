namespace Qorvel;

/// <summary>Points at an object of the master list: what somebody has at first, what a shop or a bank holds, what was saved.</summary>
public class inventoryListElement
{
    public string Name = "";
    /// <summary>What a designer chose; <see cref="Name"/> is taken from it.</summary>
    public string inventoryCategoryName = "", inventoryObjectName = "";
    public int categoryIndex, elementIndex;
    public int amount;
    public bool infiniteAmount;

    /// <summary>A character has it; else it is only a note.</summary>
    public bool addInventoryObject = true;
    public bool isEquipped;
    /// <summary>-1 for none.</summary>
    public int quickAccessSlotIndex = -1;
    public bool isWeapon, isMeleeWeapon;
    /// <summary>-1 for none.</summary>
    public int projectilesInMagazine = -1;
    /// <summary>What is in the left hand when this is in the right; "" for nothing.</summary>
    public string secondaryWeaponName = "";
    /// <summary>-1 for as much as the master list says.</summary>
    public int amountPerUnit = -1;

    /// <summary>Only what was saved says how worn it is.</summary>
    public bool useDurability;
    public float durabilityAmount, maxDurabilityAmount;
    public bool objectIsBroken;

    /// <summary>A bank or a shop has it.</summary>
    public bool addObjectToList = true;
    public float vendorPrice, sellPrice;
    public bool infiniteVendorAmountAvailable;
    public bool useMinLevelToBuy;
    public float minLevelToBuy;
    public bool spawnObject;

    /// <summary>Has a thing be as full and as worn as it was when it was saved. A designer's is new.</summary>
    internal void Describe(inventoryInfo thing)
    {
        if (amountPerUnit >= 0) thing.amountPerUnit = amountPerUnit;
        if (useDurability)
        {
            thing.useDurability = true;
            thing.durabilityAmount = durabilityAmount;
            thing.maxDurabilityAmount = maxDurabilityAmount;
            thing.objectIsBroken = objectIsBroken;
        }
    }
}
