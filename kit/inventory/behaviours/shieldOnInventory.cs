namespace Qorvel;

public class shieldOnInventory : refillOnInventory
{
    protected override float Room(SceneObject character, float amount) => applyDamage.getShieldAmountToPick(character, amount);
    protected override void Give(SceneObject character, float amount) => applyDamage.setShield(amount, character);
}
