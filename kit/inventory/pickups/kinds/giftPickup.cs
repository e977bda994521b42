namespace Qorvel;

/// <summary>Base of what only players can have, and only as a whole.</summary>
public abstract class giftPickup : pickupType
{
    /// <summary>Null for none.</summary>
    protected abstract string Message { get; }
    protected abstract void Give();

    public override bool checkIfCanBePicked()
    {
        if (finderIsPlayer) amountTaken = mainPickupObject.amount;
        return canPickCurrentObject = finderIsPlayer;
    }

    public override void confirmTakePickup()
    {
        Give();
        if (Message is { } words) Tell(words);
        Vanish();
    }
}
