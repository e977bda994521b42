namespace Qorvel;

/// <summary>How much a character carries, and how much it can.</summary>
public class inventoryWeightManager : Behaviour
{
    public void increaseInventoryBagWeight(float extraWeight) { }
}
