/*
 * Recharges the taker's shield: refillPickup measures with Room, then calls Give or stores it.
 */
namespace Qorvel;

public class shieldPickup : refillPickup
{
    protected override string What => "Shield";
    protected override float Room(SceneObject taker, float amount) => applyDamage.getShieldAmountToPick(taker, amount);
    protected override void Give(SceneObject taker, int amount) => applyDamage.setShield(amount, taker);
}
