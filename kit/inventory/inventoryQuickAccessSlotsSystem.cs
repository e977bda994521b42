namespace Qorvel;

/// <summary>The objects that a player has at hand.</summary>
public class inventoryQuickAccessSlotsSystem : Behaviour
{
    public bool changeToWeaponWithoutDoubleSelection;

    public void checkQuickAccessSlotToSelectByName(string objectOnSlotName) { }
    public void selectFirstMeleeWeaponAvailable() { }
    public void selectFirstFireWeaponAvailable() { }
}
