/*
 * Builds the stock of the scene's shops when it starts, then hands it out and takes it back as a
 * list. Each element that is marked for adding and that Stock can make becomes one thing with its
 * prices set. Elements set after the start don't change the stock by themselves.
 */
namespace Qorvel;

/// <summary>What the scene's shops sell.</summary>
public class vendorSystem : Behaviour
{
    public List<inventoryListElement> inventoryListManagerList = [];
    public bool saveCurrentVendorInventoryToSaveFile;
    public bool infiniteVendorAmountAvailable;
    /// <summary>Prices are the master list's times these.</summary>
    public bool useGeneralBuyPriceMultiplier, useGeneralSellPriceMultiplier;
    public float generalBuyPriceMultiplayerPercentage, generalSellPriceMultiplayerPercentage;

    [RunTime] public List<inventoryInfo> vendorInventoryList = [];

    protected override void OnStart()
    {
        foreach (var element in inventoryListManagerList)
        {
            if (!element.addObjectToList || Stock.Make(element) is not { } thing) continue;

            // Null stands for a general multiplier that is switched off.
            Stock.SetPrices(thing, element, useGeneralBuyPriceMultiplier ? generalBuyPriceMultiplayerPercentage : null,
                useGeneralSellPriceMultiplier ? generalSellPriceMultiplayerPercentage : null, infiniteVendorAmountAvailable);
            vendorInventoryList.Add(thing);
        }
    }

    /// <summary>
    /// This is the list itself, so a change to it changes the stock; the setter copies the list but
    /// shares its things.
    /// </summary>
    public List<inventoryInfo> getVendorInventoryList() => vendorInventoryList;
    public void setVendorInventoryList(List<inventoryInfo> newList) => vendorInventoryList = [.. newList];
    public void setNewInventoryListManagerList(List<inventoryListElement> newList) => inventoryListManagerList = newList;
}
