namespace Qorvel;

public class energyOnInventory : refillOnInventory
{
    public override void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        Refill(currentPlayer, externalCharacter, amountToUse);

    protected override float Room(SceneObject character, float amount) => applyDamage.getEnergyAmountToPick(character, amount);
    protected override void Give(SceneObject character, float amount) => applyDamage.setEnergy(amount, character);
}
