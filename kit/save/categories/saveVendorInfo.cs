/*
 * Ties the stock saving of saveStockInfo to one vendorSystem, giving it the present stock, the
 * starting list and the conditions for saving and loading. Held and Beginning don't test for null,
 * so mainVendorSystem must be set before they are used.
 */
namespace Qorvel;

/// <summary>Keeps what the shops have to sell together, and for how much.</summary>
public class saveVendorInfo : saveStockInfo
{
    public vendorSystem mainVendorSystem;

    protected override CategoryWords Words { get; } = new("Saving vendor", "Loading vendor", "Number of objects: ",
        "Vendor Loaded in Save Number ", Heading: "VENDOR SYSTEM");

    protected override bool MaySave => mainVendorSystem is { saveCurrentVendorInventoryToSaveFile: true };
    protected override bool MayLoad => mainVendorSystem != null;

    protected override List<inventoryInfo> Held => mainVendorSystem.vendorInventoryList;
    protected override List<inventoryListElement> Beginning
    {
        get => mainVendorSystem.inventoryListManagerList;
        set => mainVendorSystem.setNewInventoryListManagerList(value);
    }

    public override void getMainManager()
    {
        // A vendor that is already set stays; if the search finds none, the field remains null and
        // MayLoad false.
        if (mainVendorSystem == null) mainVendorSystem = Qorvel_Utils.FindObjectsOfTypeAll<vendorSystem>().FirstOrDefault();
    }
}
