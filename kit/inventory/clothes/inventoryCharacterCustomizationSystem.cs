namespace Qorvel;

/// <summary>Puts on armour and clothes, takes them off, and has them do what they are good for.</summary>
public class inventoryCharacterCustomizationSystem : Behaviour
{
    public bool characterCustomizationEnabled = true;
    /// <summary>Clothes come from the inventory and go back there.</summary>
    public bool useInventoryManager = true;
    // which of their effects count
    public bool upgradeStatsEnabled = true, upgradeSkillsEnabled = true, upgradeDamageResistanceValuesEnabled = true, upgradeAbilitiesEnabled = true;
    public bool storeDurabilityValuesOfPiecesEnabled = true;
    public bool useEventOnDurabilityAffectedEnabled;
    public bool checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled = true;
    public armorClothPieceTemplateData mainArmorClothPieceTemplateData;
    public fullArmorClothTemplateData mainFullArmorClothTemplateData;

    /// <summary>What is worn, in the order in which it was put on.</summary>
    [RunTime] public List<string> currentPiecesList = [];

    /// <returns>Whether it was put on.</returns>
    public bool equipObject(string objectName, string categoryName) => false;
    public bool unequipObject(string objectName, string categoryName) => false;
    /// <returns>Worn pieces that are in the way; null when nobody knows.</returns>
    public List<string> checkIfArmorPartCanBeEquippedOnSameBodyPart(string objectName) => null;

    /// <summary>Wear on a part of the body.</summary>
    public void addOrRemoveDurabilityAmountToObjectByCategoryName(string categoryName, float amount, bool setAmountAsCurrentValue) { }
    public void initializeDurabilityValue(float newAmount, string objectName, int currentObjectIndex) { }
    /// <returns>-1 for a piece that doesn't wear out or isn't worn.</returns>
    public float getDurabilityAmountStateOnObjectByName(string objectName) => -1;
    public void updateDurabilityAmountStateOnAllObjects() { }
    public void repairObjectFully(string objectName) { }
}
