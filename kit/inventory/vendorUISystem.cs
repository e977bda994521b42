namespace Qorvel;

/// <summary>The menu for buying and selling.</summary>
public class vendorUISystem : Behaviour
{
    public void setCurrentVendorSystem(SceneObject newVendorSystem) { }
    public void openOrCloseVendorMenu(bool state) { }
    public void updateAllInventoryVendorUI() { }
}
