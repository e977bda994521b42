namespace Qorvel;

public class oxygenOnInventory : refillOnInventory
{
    public override void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        Refill(currentPlayer, externalCharacter, amountToUse);

    protected override float Room(SceneObject character, float amount) => applyDamage.getOxygenAmountToPick(character, amount);
    protected override void Give(SceneObject character, float amount) => applyDamage.setOxygen(amount, character);
}
