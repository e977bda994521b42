namespace Qorvel;

/// <summary>The menu for buying and selling.</summary>
public class vendorUISystem : Behaviour
{
    public void updateAllInventoryVendorUI() { }
}
