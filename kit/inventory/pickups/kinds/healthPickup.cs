/*
 * Heals the taker by what refillPickup found room for, or is stored instead.
 */
namespace Qorvel;

public class healthPickup : refillPickup
{
    protected override string What => "Health";
    protected override float Room(SceneObject taker, float amount) => applyDamage.getHealthAmountToPick(taker, amount);
    protected override void Give(SceneObject taker, int amount) => applyDamage.setHeal(amount, taker);

    public override void confirmTakePickup()
    {
        base.confirmTakePickup();
        // Comes after the base has healed or stored, told and removed.
        checkIfUseInventoryObjectWhenPicked();
    }
}
