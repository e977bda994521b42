namespace Qorvel;

/// <summary>What a character has at first, from a designer's list or from a saved game.</summary>
public partial class inventoryManager
{
    public List<inventoryListElement> inventoryListManagerList = [];
    /// <summary>Lists that several characters share are used in place of the character's own.</summary>
    public bool useInitialInventoryListData;
    public initialinventoryListData mainInitialInventoryListData;
    public bool useMultipleInitialInventoryListData;
    public List<initialinventoryListData> mainMultipleInitialInventoryListData = [];

    public bool drawInitialWeaponEquippedOnStartEnabled;
    public bool drawFirstMeleeWeaponAvailable, drawFirstFireWeaponAvailable;
    public bool drawLastWeaponCarriedOnHandsOnLoadEnabled = true;

    public override void initializeInventoryValues() { }
    public override List<inventoryListElement> getCurrentInventoryListManagerList() => inventoryListManagerList;
    public override void setNewInventoryListManagerList(List<inventoryListElement> newList) => inventoryListManagerList = newList;
}
