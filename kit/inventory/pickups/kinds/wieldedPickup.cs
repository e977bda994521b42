namespace Qorvel;

/// <summary>Base of what players take into the inventory to put it on or into their hands.</summary>
public abstract class wieldedPickup : pickupType
{
    /// <summary>What the message calls it.</summary>
    protected abstract string Called { get; }

    public override bool checkIfCanBePicked()
    {
        // what goes into the hands at once is one whole thing
        amountTaken = 1;
        return finderIsPlayer && mainPickupObject.inventoryObjectManager != null && StoreOrWield(player.Get<playerComponentsManager>());
    }

    protected virtual bool StoreOrWield(playerComponentsManager hub) => Store();

    public override void confirmTakePickup()
    {
        if (!finderIsPlayer) return;

        Tell($"{Called} Picked");
        Vanish();
    }
}
