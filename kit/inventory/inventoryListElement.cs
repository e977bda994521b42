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
}
