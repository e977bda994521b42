namespace HollowHunt;

/// <summary>A thing that hangs on a wall until somebody takes it. There is another one once that is lost, and not before: it would be endless money.</summary>
public class HungUp : Behaviour
{
    const float After = 8, Looks = 1;

    public Thing thing;

    /// <summary>How many of them there were in the world when this one was taken; 0 while it hangs here.</summary>
    [Kept] public int taken;

    inventoryListManager list;
    SceneObject present;
    float next;

    protected override void OnStart()
    {
        list = inventoryListManager.Instance;
        // where nobody has a bag it is only looked at
        if (list == null) SceneObject.Add(thing.Make());
        // a loaded game fills bags and shops first
        if (taken > 0) next = Time.Now + After;
    }

    protected override void OnFrame()
    {
        if (list == null || present != null || Time.Now < next) return;

        if (present is not null)
        {
            present = null;
            (taken, next) = (Count(), Time.Now + After);
        }
        else if (taken > 0 && Count() >= taken) next = Time.Now + Looks;
        else
        {
            taken = 0;
            present = list.spawnInventoryObjectByName(thing.Name, 1, Transform.Position, Transform.Rotation);
            present?.Get<Body>().IsKinematic = true;
        }
    }

    /// <summary>In bags, chests and shops, and on the ground.</summary>
    int Count()
    {
        var stocks = Scenes.FindAll<inventoryManager>().Select(bag => bag.inventoryList)
            .Concat(Scenes.FindAll<vendorSystem>().Select(shop => shop.vendorInventoryList))
            .Concat(Scenes.FindAll<inventoryBankSystem>().Select(bank => bank.getBankInventoryListFromFullBank()).Distinct());
        return stocks.Sum(stock => stock?.Where(slot => slot.Name == thing.Name).Sum(slot => slot.amount) ?? 0)
            + Scenes.FindAll<pickUpObject>().Count(lying => lying.inventoryObjectManager?.inventoryObjectInfo?.Name == thing.Name);
    }
}
