namespace Qorvel;

/// <summary>Base of what fills up something that runs low.</summary>
public abstract class refillPickup : pickupType
{
    /// <summary>For whoever has no room for any of it.</summary>
    public string unableToPickMessage = "";

    /// <summary>What the message calls it.</summary>
    protected abstract string What { get; }
    /// <summary>How much of the amount there is room for; it is kept free.</summary>
    protected abstract float Room(SceneObject taker, float amount);
    protected abstract void Give(SceneObject taker, int amount);
    protected virtual string Message => $"{What} x {amountTaken}{Stored}";

    public override bool checkIfCanBePicked()
    {
        if (mainPickupObject is not { } thing) return false;
        if (storePickupOnInventory) return Store();
        if (TakeOff(Room(Taker, thing.amount))) return true;

        showPickupTakenMessage(unableToPickMessage);
        return false;
    }

    public override void confirmTakePickup()
    {
        if (!storePickupOnInventory) Give(Taker, amountTaken);
        Tell(Message);
        VanishOrLeaveRest();
    }
}
