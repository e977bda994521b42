/*
 * Checks how much of an object is available and can remove it from a character's inventory.
 * setCurrentPlayer supplies the inventory, CanAnswer makes sure there is one if it is needed, and
 * Available adds up what counts. Both questions end in Answer, which calls one of two events and
 * returns the result.
 */
namespace Qorvel;

/// <summary>Asks whether a character has something, and takes it; events tell the answer.</summary>
public class getObjectFromInventorySystem : Behaviour
{
    public string inventoryObjectName = "";
    /// <summary>One is always there.</summary>
    public bool useInfiniteObjects;
    /// <summary>Otherwise only what is here counts.</summary>
    public bool checkInventoryManager = true;
    /// <summary>Lies here besides what the character has. As long as there is any, nothing is taken from him.</summary>
    public int extraInventoryObjectAmount;

    public EventList eventOnObjectFoundOnInventory = new(), eventOnObjectNotFoundOnInventory = new();
    public EventList eventOnAmountAvailable = new(), eventOnAmountNotAvailable = new();

    public inventoryManager mainInventoryManager;
    public bool showDebugPrint;

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        // A null player, or one without playerComponentsManager, leaves the former inventory in
        // place.
        if (newPlayer?.Get<playerComponentsManager>() is { } hub) mainInventoryManager = hub.mainInventoryManager;
    }

    public void setNewInventoryObjectName(string newName) => inventoryObjectName = newName;
    /// <summary>
    /// Never goes below 0: 2 with -5 added gives 0.
    /// </summary>
    public void addExtraInventoryObjectAmount(int extraAmount) => extraInventoryObjectAmount = Math.Max(0, extraInventoryObjectAmount + extraAmount);

    public void checkIfObjectFoundOnInventory()
    {
        if (CanAnswer) Answer(Available > 0, eventOnObjectFoundOnInventory, eventOnObjectNotFoundOnInventory, "object", "found");
    }

    public void useInventoryObject(int amountToUse) => useInventoryObjectAndGetResult(amountToUse);

    public bool useInventoryObjectAndGetResult(int amountToUse)
    {
        // Without a needed inventory neither event is called, so false here doesn't mean that the
        // amount was found missing.
        if (!CanAnswer) return false;

        // With 3 extra and 5 in the inventory, asking for 6 finds 8 and succeeds. Nothing is
        // removed then, and the extra amount stays 3 until addExtraInventoryObjectAmount changes
        // it.
        bool isThere = Available >= amountToUse;
        if (isThere && extraInventoryObjectAmount == 0 && checkInventoryManager
            && mainInventoryManager.removeObjectAmountFromInventoryByName(inventoryObjectName, amountToUse))
        {
            // it may have been what a weapon fires
            mainInventoryManager.checkIfWeaponUseAmmoFromInventory();
            mainInventoryManager.updateAllQuickAccessSlotsAmount();
        }
        return Answer(isThere, eventOnAmountAvailable, eventOnAmountNotAvailable, "amount", "available");
    }

    bool CanAnswer => !checkInventoryManager || mainInventoryManager != null;
    /// <summary>
    /// Ask CanAnswer first, because this reads mainInventoryManager without a check. A negative
    /// count is taken as 0, so it can't eat into the extra amount.
    /// </summary>
    int Available => extraInventoryObjectAmount
        + (useInfiniteObjects ? 1 : checkInventoryManager ? Math.Max(0, mainInventoryManager.getInventoryObjectAmountByName(inventoryObjectName)) : 0);

    bool Answer(bool result, EventList yes, EventList no, string what, string how)
    {
        Log.If(showDebugPrint, $"using event on {what} {(result ? "" : "not ")}{how}");
        (result ? yes : no).Call();
        return result;
    }
}
