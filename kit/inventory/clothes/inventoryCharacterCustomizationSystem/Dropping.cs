/*
 * Lets a caller knock a worn piece off the character. With an inventory, the inventory manager
 * does the dropping and Push may throw what it leaves in lastObjectDropped. Without one, DropOwn
 * clones the prefab itself and takes the piece off through unequipObject. Dropping by category
 * only finds the piece's name first.
 */
namespace Qorvel;

/// <remarks>Pieces fall off when somebody else wants it: a blow, a trap, a spell.</remarks>
public partial class inventoryCharacterCustomizationSystem
{
    public bool dropArmorClothPiecesExternallyEnabled = true;
    /// <summary>Otherwise they are gone.</summary>
    public bool instantiatePiecesDroppedExternallyEnabled = true;
    public bool addForceToDroppedObject;
    public ForceMode forceModeForDroppedObject;
    public float forceAmountToDroppedObject;

    public void dropArmorClothPieceByName(string pieceName)
    {
        if (!dropArmorClothPiecesExternallyEnabled || !currentPiecesList.Contains(pieceName)) return;

        if (!useInventoryManager) DropOwn(pieceName);
        else if (mainInventoryManager != null)
        {
            // Cleared first, so that a drop that makes no object doesn't push the one from an
            // earlier drop.
            mainInventoryManager.lastObjectDropped = null;
            mainInventoryManager.dropEquipByName(pieceName, 1, instantiatePiecesDroppedExternallyEnabled, false);
            Push(mainInventoryManager.lastObjectDropped);
            // what he has worn from the beginning was never in the bag
            if (!instantiatePiecesDroppedExternallyEnabled && !mainInventoryManager.checkIfInventoryObjectEquipped(pieceName))
                unequipObject(pieceName, mainCharacterCustomizationManager?.getArmorClothCategoryByName(pieceName) ?? "");
        }
    }

    public void dropArmorClothPieceByCategoryName(string categoryName)
    {
        if (mainCharacterCustomizationManagerAssigned) dropArmorClothPieceByName(mainCharacterCustomizationManager.getArmorClothPieceByName(categoryName));
    }

    void DropOwn(string name)
    {
        var template = Qorvel_Utils.getInventoryPrefabByName(name);
        if (template == null)
        {
            Log.Warning($"WARNING: the object called {name} wasn't found");
            return;
        }
        // The category for unequipObject comes from the pickup in the prefab, so it is needed even
        // when nothing is cloned; without a pickup the piece stays on.
        if (template.GetBelow<armorClothPickup>(inactiveToo: true) is not { } pickup) return;

        if (instantiatePiecesDroppedExternallyEnabled) Push(template.Clone(Body.Position + Body.Forward + Body.Up, Body.Rotation));
        unequipObject(name, pickup.categoryName);
    }

    void Push(SceneObject dropped)
    {
        // The blast is centred on the object itself; one without a Body component gets no push.
        if (addForceToDroppedObject && dropped != null)
            dropped.Get<Body>()?.AddExplosion(forceAmountToDroppedObject, dropped.Transform.Position, 3, 1, forceModeForDroppedObject);
    }
}
