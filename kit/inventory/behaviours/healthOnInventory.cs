namespace Qorvel;

public class healthOnInventory : refillOnInventory
{
    public override void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        Refill(currentPlayer, externalCharacter, amountToUse);

    protected override float Room(SceneObject character, float amount) => applyDamage.getHealthAmountToPick(character, amount);
    protected override void Give(SceneObject character, float amount) => applyDamage.setHeal(amount, character);
}
