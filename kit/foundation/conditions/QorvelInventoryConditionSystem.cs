/*
 * Compares the current player's inventory with a list of wanted objects, failing at the first that
 * Has turns down, and then makes the optional tests for an empty inventory and for equipped
 * weapons.
 */
namespace Qorvel;

/// <summary>Holds for whoever carries certain things.</summary>
public class QorvelInventoryConditionSystem : QorvelConditionInfo
{
    public List<inventoryConditionInfo> inventoryConditionInfoList = [];
    public bool checkIfInventoryIsEmpty;
    public bool checkIfAnyWeaponIsEquipped;
    /// <summary>Otherwise none may be.</summary>
    public bool anyWeaponMustBeEquipped;

    protected override bool checkConditionResult()
    {
        var inventory = currentPlayer.Get<playerComponentsManager>()?.mainInventoryManager;
        if (inventory == null) return false;

        foreach (var wanted in inventoryConditionInfoList)
            if (!Has(inventory, wanted)) return false;
        // An option that is off counts as passed. With checkIfAnyWeaponIsEquipped on, an equipped
        // weapon fails the condition unless anyWeaponMustBeEquipped is set.
        return (!checkIfInventoryIsEmpty || inventory.isInventoryEmpty())
            && (!checkIfAnyWeaponIsEquipped || inventory.isAnyInventoryWeaponEquipped() == anyWeaponMustBeEquipped);
    }

    static bool Has(inventoryManager inventory, inventoryConditionInfo wanted)
    {
        // -1 of what it doesn't know, which is enough for whoever asks for none
        int amount = inventory.getInventoryObjectAmountByName(wanted.inventoryObjectName);
        // Wanting 2 and finding 1 fails. Wanting 0 of an unknown object gives -1 < 0 and passes
        // here, before the equipped test is reached.
        if (amount < wanted.inventoryAmount) return wanted.inventoryAmount < 1;
        return !wanted.inventoryIsEquipped || inventory.checkIfInventoryObjectEquipped(wanted.inventoryObjectName);
    }

    public class inventoryConditionInfo
    {
        public string inventoryObjectName;
        public int inventoryAmount;
        public bool inventoryIsEquipped;
    }
}
