/*
 * Gives oxygen by the measured amount, or fills it up completely if refillOxygen is set.
 */
namespace Qorvel;

public class oxygenPickup : refillPickup
{
    /// <summary>Fills up everything, whatever the amount.</summary>
    public bool refillOxygen;

    protected override string What => "Oxygen";
    protected override string Message => refillOxygen && !storePickupOnInventory ? "Oxygen Refilled" : base.Message;
    /// <summary>
    /// A full refill offers the whole amount without measuring the room, so full lungs don't reduce
    /// it.
    /// </summary>
    protected override float Room(SceneObject taker, float amount) =>
        Character == null ? 0 : refillOxygen ? amount : applyDamage.getOxygenAmountToPick(taker, amount);

    protected override void Give(SceneObject taker, int amount)
    {
        // The full refill is for players; other takers get the plain amount even with refillOxygen
        // set.
        if (refillOxygen && finderIsPlayer) applyDamage.refillFullOxygen(taker);
        else applyDamage.setOxygen(amount, taker);
    }
}
