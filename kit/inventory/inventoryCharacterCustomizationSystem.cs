namespace Qorvel;

/// <summary>Puts on armour and clothes, and takes them off.</summary>
public class inventoryCharacterCustomizationSystem : Behaviour
{
    public void addOrRemoveDurabilityAmountToObjectByCategoryName(string categoryName, float amount, bool setAmountAsCurrentValue) { }
}
