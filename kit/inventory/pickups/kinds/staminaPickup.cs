/*
 * Restores stamina: Room limits the amount to what the taker lacks, and refillPickup calls Give
 * with it.
 */
namespace Qorvel;

public class staminaPickup : refillPickup
{
    protected override string What => "Stamina";
    protected override float Room(SceneObject taker, float amount) => applyDamage.getStaminaAmountToPick(taker, amount);
    protected override void Give(SceneObject taker, int amount) => applyDamage.setStamina(amount, taker, false);
}
