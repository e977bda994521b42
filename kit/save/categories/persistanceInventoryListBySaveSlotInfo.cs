/*
 * Gives the shape in which inventories are written to a slot's file and read back. A slot holds
 * one record per player, and that record holds one entry per object. On the way out an entry is
 * built from a live inventoryInfo or from an inventoryListElement; on the way back Entries turns
 * the entries into fresh inventoryListElements by ToElement. The generic saveCategory code reaches
 * slots and players only through ISlotRecord and IPlayerRecord, so the public fields can keep the
 * names that the file uses.
 */
namespace Qorvel;

/// <summary>What bags, banks or shops held when a slot was saved.</summary>
public class persistanceInventoryListBySaveSlotInfo : ISlotRecord<persistanceInventoryListByPlayerInfo>
{
    public int saveNumber;
    /// <summary>Chosen at home, for the next new game.</summary>
    public bool gameSavedOnHomeMenu;
    /// <summary>
    /// A file may leave this null or with gaps; saveCategory.Read puts an empty list in its place
    /// and drops null players before a slot is searched.
    /// </summary>
    public List<persistanceInventoryListByPlayerInfo> playerInventoryList = [];

    /// <summary>
    /// Explicit, so that the generic code can find or number a slot while saveNumber remains the
    /// one place where the number is kept.
    /// </summary>
    int ISlotRecord<persistanceInventoryListByPlayerInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistanceInventoryListByPlayerInfo> ISlotRecord<persistanceInventoryListByPlayerInfo>.Players
    {
        get => playerInventoryList;
        set => playerInventoryList = value;
    }
}

/// <summary>Of a bank or a shop there is only the list of objects.</summary>
public class persistanceInventoryListByPlayerInfo : IPlayerRecord<inventoryListElement>
{
    public int playerID;
    public int inventorySlotAmount;
    public bool infiniteSlots;
    /// <summary>
    /// May be null or hold null entries after a load, which Entries allows for. Code that reads
    /// this field directly has to do the same.
    /// </summary>
    public List<persistanceInventoryObjectInfo> inventoryObjectList = [];
    public bool useOnlyBlueprintsUnlocked;
    public List<string> blueprintsUnlockedList = [];
    public bool anyObjectToCraftInTimeActive;
    public List<craftObjectInTimeSimpleInfo> craftObjectInTimeSimpleInfoList = [];
    public List<string> objectCategoriesToCraftAvailableAtAnyMoment = [];
    public string lastWeaponCarriedOnHandsName = "";
    /// <summary>What there was in the beginning, in the version of the game that saved.</summary>
    public List<string> beganWithList;
    /// <summary>Otherwise it was back in its holster.</summary>
    public bool lastWeaponIsInHands = true;

    int IPlayerRecord<inventoryListElement>.ID => playerID;
    /// <summary>
    /// Builds a new list of new elements at each call, so changing the result doesn't change the
    /// record. A null list counts as empty and null entries are left out: three entries of which
    /// one is null give two elements.
    /// </summary>
    List<inventoryListElement> IPlayerRecord<inventoryListElement>.Entries => [.. (inventoryObjectList ?? []).Where(entry => entry is not null)
        .Select(entry => entry.ToElement())];

    /// <summary>This record with the objects of a newer one.</summary>
    internal persistanceInventoryListByPlayerInfo Refill(persistanceInventoryListByPlayerInfo newer)
    {
        (inventoryObjectList, beganWithList) = (newer.inventoryObjectList, newer.beganWithList);
        // The objects and beganWithList have to change together, since Assortment.Since gives out
        // whatever beganWithList doesn't name. If the newer record holds a rope and a lamp and
        // began with both, while the older began with the rope alone, keeping the older names
        // would give the lamp a second time. All else, such as slots and blueprints, stays as the
        // older record had it. The lists are shared with the newer record, not copied.
        return this;
    }
}

/// <summary>
/// One object as it is saved. The initial values below matter, because they stand wherever a
/// constructor sets nothing.
/// </summary>
public class persistanceInventoryObjectInfo
{
    public string Name = "New Object";
    public int amount;
    public bool infiniteAmount;
    /// <summary>
    /// Equal to Name when the entry comes from an inventoryInfo; an inventoryListElement may bring
    /// two different names.
    /// </summary>
    public string inventoryObjectName;
    public int categoryIndex, elementIndex;
    public bool isEquipped;
    public int quickAccessSlotIndex = -1;
    public bool useDurability;
    public float durabilityAmount, maxDurabilityAmount;
    public bool objectIsBroken;
    public bool isWeapon, isMeleeWeapon;
    /// <summary>
    /// For an entry made from an inventoryInfo this stays -1 unless the thing is a weapon and not a
    /// melee one. Then the weapon object is asked for its rounds, and the number in the
    /// inventoryInfo counts only when there is no such object.
    /// </summary>
    public int projectilesInMagazine = -1;
    /// <summary>-1 for as much as the list of all objects says.</summary>
    public int amountPerUnit = -1;
    /// <summary>What is in the left hand when this is in the right; "" for nothing.</summary>
    public string secondaryWeaponName = "";

    // in a shop
    public float vendorPrice, sellPrice;
    public bool infiniteVendorAmountAvailable;
    public bool useMinLevelToBuy;
    public float minLevelToBuy;
    public bool spawnObject;

    /// <summary>
    /// The language supplies no empty constructor once others are declared, so this one lets an
    /// entry be made with nothing but its initial values.
    /// </summary>
    public persistanceInventoryObjectInfo() { }

    /// <summary>
    /// Takes a snapshot of a thing that somebody carries or sells, with its state of equipment,
    /// which the constructor for list elements doesn't take.
    /// </summary>
    public persistanceInventoryObjectInfo(inventoryInfo thing)
    {
        Name = inventoryObjectName = thing.Name;
        amount = thing.amount;
        infiniteAmount = thing.infiniteAmount;
        amountPerUnit = thing.amountPerUnit;
        (categoryIndex, elementIndex) = (thing.categoryIndex, thing.elementIndex);
        (isEquipped, quickAccessSlotIndex) = (thing.isEquipped, thing.quickAccessSlotIndex);
        useDurability = thing.useDurability;
        durabilityAmount = thing.durabilityAmount;
        maxDurabilityAmount = thing.maxDurabilityAmount;
        objectIsBroken = thing.objectIsBroken;
        (isWeapon, isMeleeWeapon) = (thing.isWeapon, thing.isMeleeWeapon);
        (vendorPrice, sellPrice) = (thing.vendorPrice, thing.sellPrice);
        infiniteVendorAmountAvailable = thing.infiniteVendorAmountAvailable;
        (useMinLevelToBuy, minLevelToBuy) = (thing.useMinLevelToBuy, thing.minLevelToBuy);
        spawnObject = thing.spawnObject;
        // whoever carries a gun knows its rounds
        if (isWeapon && !isMeleeWeapon)
            projectilesInMagazine = thing.mainWeaponObjectInfo is { } weapon && weapon != null ? weapon.getProjectilesInWeaponMagazine()
                : thing.projectilesInMagazine;
        // Only the right weapon of an equipped pair notes its partner, so a pair is recorded once.
        // For anything else, or without a weapon object, the pattern fails and the name stays "".
        if (thing is { isEquipped: true, mainWeaponObjectInfo: IKWeaponSystem { weaponConfiguredAsDualWeapon: true, usingRightHandDualWeapon: true } right })
            secondaryWeaponName = right.linkedDualWeaponName;
    }

    /// <summary>What a designer has put on a list, or what was loaded and not yet looked at.</summary>
    public persistanceInventoryObjectInfo(inventoryListElement element)
    {
        (Name, inventoryObjectName) = (element.Name, element.inventoryObjectName);
        // isEquipped, quickAccessSlotIndex, isWeapon, isMeleeWeapon and secondaryWeaponName aren't
        // taken from the element and keep their initial values. The rounds are copied as they are,
        // without asking whether it is a weapon.
        amount = element.amount;
        infiniteAmount = element.infiniteAmount;
        amountPerUnit = element.amountPerUnit;
        categoryIndex = element.categoryIndex;
        elementIndex = element.elementIndex;
        projectilesInMagazine = element.projectilesInMagazine;
        useDurability = element.useDurability;
        durabilityAmount = element.durabilityAmount;
        maxDurabilityAmount = element.maxDurabilityAmount;
        objectIsBroken = element.objectIsBroken;
        (vendorPrice, sellPrice) = (element.vendorPrice, element.sellPrice);
        infiniteVendorAmountAvailable = element.infiniteVendorAmountAvailable;
        (useMinLevelToBuy, minLevelToBuy) = (element.useMinLevelToBuy, element.minLevelToBuy);
        spawnObject = element.spawnObject;
    }

    /// <summary>
    /// Missing texts become "", so readers of the element needn't expect null from an old or
    /// incomplete file. A field added to this class has to be added here too, or it is saved but
    /// never handed back.
    /// </summary>
    public inventoryListElement ToElement() => new()
    {
        Name = Name ?? "", inventoryObjectName = inventoryObjectName ?? "", categoryIndex = categoryIndex, elementIndex = elementIndex,
        amount = amount, infiniteAmount = infiniteAmount, amountPerUnit = amountPerUnit, isEquipped = isEquipped, quickAccessSlotIndex = quickAccessSlotIndex,
        useDurability = useDurability, durabilityAmount = durabilityAmount, maxDurabilityAmount = maxDurabilityAmount, objectIsBroken = objectIsBroken,
        isWeapon = isWeapon, isMeleeWeapon = isMeleeWeapon, projectilesInMagazine = projectilesInMagazine, secondaryWeaponName = secondaryWeaponName ?? "",
        vendorPrice = vendorPrice, sellPrice = sellPrice, infiniteVendorAmountAvailable = infiniteVendorAmountAvailable,
        useMinLevelToBuy = useMinLevelToBuy, minLevelToBuy = minLevelToBuy, spawnObject = spawnObject,
    };

    public override string ToString() => $"Object Name: {Name} Amount: {amount}";
}
