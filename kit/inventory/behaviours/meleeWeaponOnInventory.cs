namespace Qorvel;

public class meleeWeaponOnInventory : objectOnInventory
{
    public bool checkEventsOnChangeEquipState = true;

    public override bool setObjectEquippedStateOnInventory(SceneObject currentPlayer, bool state)
    {
        if (checkEventsOnChangeEquipState) TellOfEquipping(currentPlayer, state);
        return true;
    }
}
