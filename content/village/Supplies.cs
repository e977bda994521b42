namespace HollowHunt;

/// <summary>A stall has everything again after each night that somebody has stayed out.</summary>
public class Supplies : Behaviour
{
    public (string Name, int Amount)[] all;

    /// <summary>After so many of them it was filled last.</summary>
    [Kept] public int nights;

    protected override void OnFrame()
    {
        float since = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerStatsSystem>()?.getStatValue(Nights.Out) ?? 0;
        if (since <= nights) return;

        nights = (int)since;
        var stock = Scenes.Find<vendorSystem>().vendorInventoryList;
        foreach (var (name, amount) in all)
        {
            int missing = amount - stock.Where(thing => thing.Name == name).Sum(static thing => thing.amount);
            if (missing <= 0) continue;

            if (stock.Find(thing => thing.Name == name) is { } left) left.amount += missing;
            else stock.Add(new(inventoryListManager.Instance.getInventoryInfoFromName(name)) { amount = missing });
        }
    }
}
