/*
 * Restores energy: refillPickup asks Room how much fits and hands the amount taken to Give.
 */
namespace Qorvel;

public class energyPickup : refillPickup
{
    protected override string What => "Energy";
    protected override float Room(SceneObject taker, float amount) => applyDamage.getEnergyAmountToPick(taker, amount);
    protected override void Give(SceneObject taker, int amount) => applyDamage.setEnergy(amount, taker);
}
