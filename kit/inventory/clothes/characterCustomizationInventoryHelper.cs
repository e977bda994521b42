/*
 * Rebuilds the inherited inventory list from the names of the pieces on the character's model,
 * looking each one up in the inventory's own list; names unknown there are left out, and a missing
 * manager leaves the list empty.
 */
namespace Qorvel;

/// <summary>What a character wears, as an inventory that can be saved or looked at.</summary>
public class characterCustomizationInventoryHelper : inventoryManagerInfo
{
    public bool setCharacterElementsEquipped = true;
    public int amountOnElements = 1;
    public characterCustomizationManager mainCharacterCustomizationManager;
    public inventoryListManager mainInventoryListManager;

    public void storeCustomizationElementsAsInventory()
    {
        inventoryList.Clear();
        foreach (string name in mainCharacterCustomizationManager?.currentPiecesList ?? [])
            if (mainInventoryListManager?.getInventoryInfoFromName(name) is { } kind)
                inventoryList.Add(new(kind) { amount = amountOnElements, isEquipped = setCharacterElementsEquipped });
    }
}
