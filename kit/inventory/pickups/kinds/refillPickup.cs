namespace Qorvel;

/// <summary>Base of what fills up something that runs low.</summary>
public abstract class refillPickup : pickupType
{
    /// <summary>What the message calls it.</summary>
    protected abstract string What { get; }
    /// <summary>How much of the amount there is room for; it is kept free.</summary>
    protected abstract float Room(SceneObject taker, float amount);
    protected abstract void Give(SceneObject taker, int amount);
    protected virtual string Message => $"{What} x {amountTaken}{Stored}";

    public override bool checkIfCanBePicked() =>
        mainPickupObject is { } thing && (storePickupOnInventory ? Store() : TakeOff(Room(Taker, thing.amount)));

    public override void confirmTakePickup()
    {
        if (!storePickupOnInventory) Give(Taker, amountTaken);
        Tell(Message);
        VanishOrLeaveRest();
    }
}
