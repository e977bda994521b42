namespace Qorvel;

/// <summary>A kind of object that can be owned, and how much of it somebody has.</summary>
/// <remarks>The master list has one for each kind. Every slot, bank, shop and thing on the ground keeps a copy of its own.</remarks>
public class inventoryInfo
{
    public string Name = "New Object";
    /// <summary>The model. Two records with the same one are of the same kind.</summary>
    public SceneObject inventoryGameObject;
    public string objectInfo = "New Description";
    public Texture icon;
    public string categoryName = "";
    public int categoryIndex, elementIndex;

    /// <summary>Units held; a slot without any is empty.</summary>
    public int amount;
    /// <summary>What one unit contains: cartridges in a box. 0 where that means nothing.</summary>
    public int amountPerUnit;
    public bool infiniteAmount;
    /// <summary>Once stored, the amount counts the cartridges instead of the boxes.</summary>
    public bool storeTotalAmountPerUnit;
    public bool showAmountPerUnitInAmountText;
    public bool setMaximumAmountPerSlot;
    public int maximumAmountPerSlot;
    /// <summary>Of one unit.</summary>
    public float weight;

    // what the menu offers
    public bool canBeUsed, canBeEquiped, canBeDropped, canBeDiscarded, canBeCombined, canBeHeld;
    public bool canBeExamined = true;
    public bool canBePlaceOnQuickAccessSlot, canBeSetOnQuickSlots;
    public bool hideSlotOnMenu;

    /// <summary>The object itself knows how it is used, and tells how much of it that took.</summary>
    public bool useNewBehaviorOnUse;
    public string newBehaviorOnUseMessage = "", newBehaviorOnUnableToUseMessage = "";
    public bool useSoundOnUseObject;
    public Sound soundOnUseObject;
    public Audio.AudioElement onUseObjectAudioElement;

    public SceneObject objectToCombine, combinedObject;
    public string combinedObjectMessage = "";
    public bool useNewBehaviorOnCombine;
    public string newBehaviorOnCombineMessage = "";
    public bool useOneUnitOnNewBehaviourCombine = true;

    public bool useDurability;
    public float durabilityAmount = 100, maxDurabilityAmount = 100;
    public bool objectIsBroken;

    public bool isWeapon, isMeleeWeapon, isMeleeShield, isArmorClothAccessory;
    public bool isEquipped;
    /// <summary>-1 for none.</summary>
    public int quickAccessSlotIndex = -1;
    /// <summary>Kept while the weapon itself doesn't exist; -1 for none.</summary>
    public int projectilesInMagazine = -1;
    /// <summary>The character's weapon that this record stands for.</summary>
    public weaponObjectInfo mainWeaponObjectInfo;

    public bool canBeSold = true;
    public float vendorPrice, sellPrice;
    public float sellMultiplierIfObjectIsBroken = 1;
    public bool infiniteVendorAmountAvailable;
    public bool useMinLevelToBuy;
    public float minLevelToBuy;
    /// <summary>Who buys it finds it in the world.</summary>
    public bool spawnObject, cantBeStoredOnInventory;

    /// <summary>What lies on the ground; the object's own template unless told otherwise.</summary>
    public SceneObject inventoryObjectPrefab;
    public bool useCustomObjectToDrop;
    public SceneObject customObjectToDrop;
    /// <summary>From the character, along its own axes; zero for one step ahead.</summary>
    public Vector3 dropObjectOffset;
    public SceneObject emptyInventoryPrefab;

    [RunTime] public Button button;
    [RunTime] public inventoryMenuIconElement menuIconElement;
    [RunTime] public vendorObjectSlotPanelInfo currentVendorObjectSlotPanelInfo;

    static readonly inventoryInfo emptySlot = new() { Name = "Empty Slot", objectInfo = "It is an empty slot", canBeExamined = false };

    public inventoryInfo() { }

    /// <summary>That object in other hands: without a picture in a menu, and without a template.</summary>
    public inventoryInfo(inventoryInfo source)
    {
        TakeKind(source);
        amount = source.amount;
        amountPerUnit = source.amountPerUnit;
        projectilesInMagazine = source.projectilesInMagazine;
        mainWeaponObjectInfo = source.mainWeaponObjectInfo;
        button = source.button;
    }

    /// <summary>Makes a slot hold another kind of object; how much of it, the caller says.</summary>
    public inventoryInfo copyInventoryObject(inventoryInfo objectToStore, inventoryInfo objectToCopy)
    {
        objectToStore.TakeKind(objectToCopy);
        if (objectToStore.menuIconElement?.icon is { } picture) picture.Texture = objectToCopy.icon;
        return objectToStore;
    }

    /// <summary>Makes an empty slot of it, which is still shown where it was.</summary>
    public void resetInventoryInfo()
    {
        TakeKind(emptySlot);
        amount = amountPerUnit = 0;
        projectilesInMagazine = -1;
        mainWeaponObjectInfo = null;
        if (menuIconElement == null) return;

        if (menuIconElement.icon != null) menuIconElement.icon.Texture = null;
        if (menuIconElement.iconName != null) menuIconElement.iconName.Text = Name;
        if (menuIconElement.amount != null) menuIconElement.amount.Text = "0";
    }

    public void InitializeAudioElements()
    {
        if (soundOnUseObject != null) (onUseObjectAudioElement ??= new()).clip = soundOnUseObject;
    }

    void TakeKind(inventoryInfo from)
    {
        Name = from.Name;
        inventoryGameObject = from.inventoryGameObject;
        objectInfo = from.objectInfo;
        icon = from.icon;
        categoryName = from.categoryName;
        categoryIndex = from.categoryIndex;
        elementIndex = from.elementIndex;

        infiniteAmount = from.infiniteAmount;
        storeTotalAmountPerUnit = from.storeTotalAmountPerUnit;
        showAmountPerUnitInAmountText = from.showAmountPerUnitInAmountText;
        setMaximumAmountPerSlot = from.setMaximumAmountPerSlot;
        maximumAmountPerSlot = from.maximumAmountPerSlot;
        weight = from.weight;

        canBeUsed = from.canBeUsed;
        canBeEquiped = from.canBeEquiped;
        canBeDropped = from.canBeDropped;
        canBeDiscarded = from.canBeDiscarded;
        canBeCombined = from.canBeCombined;
        canBeHeld = from.canBeHeld;
        canBeExamined = from.canBeExamined;
        canBePlaceOnQuickAccessSlot = from.canBePlaceOnQuickAccessSlot;
        canBeSetOnQuickSlots = from.canBeSetOnQuickSlots;
        hideSlotOnMenu = from.hideSlotOnMenu;

        useNewBehaviorOnUse = from.useNewBehaviorOnUse;
        newBehaviorOnUseMessage = from.newBehaviorOnUseMessage;
        newBehaviorOnUnableToUseMessage = from.newBehaviorOnUnableToUseMessage;
        useSoundOnUseObject = from.useSoundOnUseObject;
        soundOnUseObject = from.soundOnUseObject;
        onUseObjectAudioElement = from.onUseObjectAudioElement;

        objectToCombine = from.objectToCombine;
        combinedObject = from.combinedObject;
        combinedObjectMessage = from.combinedObjectMessage;
        useNewBehaviorOnCombine = from.useNewBehaviorOnCombine;
        newBehaviorOnCombineMessage = from.newBehaviorOnCombineMessage;
        useOneUnitOnNewBehaviourCombine = from.useOneUnitOnNewBehaviourCombine;

        useDurability = from.useDurability;
        durabilityAmount = from.durabilityAmount;
        maxDurabilityAmount = from.maxDurabilityAmount;
        objectIsBroken = from.objectIsBroken;

        isWeapon = from.isWeapon;
        isMeleeWeapon = from.isMeleeWeapon;
        isMeleeShield = from.isMeleeShield;
        isArmorClothAccessory = from.isArmorClothAccessory;
        isEquipped = from.isEquipped;
        quickAccessSlotIndex = from.quickAccessSlotIndex;

        canBeSold = from.canBeSold;
        vendorPrice = from.vendorPrice;
        sellPrice = from.sellPrice;
        sellMultiplierIfObjectIsBroken = from.sellMultiplierIfObjectIsBroken;
        infiniteVendorAmountAvailable = from.infiniteVendorAmountAvailable;
        useMinLevelToBuy = from.useMinLevelToBuy;
        minLevelToBuy = from.minLevelToBuy;
        spawnObject = from.spawnObject;
        cantBeStoredOnInventory = from.cantBeStoredOnInventory;

        useCustomObjectToDrop = from.useCustomObjectToDrop;
        customObjectToDrop = from.customObjectToDrop;
        dropObjectOffset = from.dropObjectOffset;
    }
}
