namespace Qorvel;

public class armorClothOnInventory : objectOnInventory
{
    public armorClothPickup mainArmorClothPickup;

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state)
    {
        if (mainArmorClothPickup is not { objectName: var name, categoryName: var category }
            || Hub(currentPlayer)?.mainInventoryCharacterCustomizationSystem is not { } clothes) return false;
        if (!(state ? clothes.equipObject(name, category) : clothes.unequipObject(name, category))) return false;

        TellOfEquipping(currentPlayer, state);
        return true;
    }
}
