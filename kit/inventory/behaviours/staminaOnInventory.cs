namespace Qorvel;

public class staminaOnInventory : refillOnInventory
{
    public override void activateUseObjectActionOnInventoryWithExternalCharacter(SceneObject currentPlayer, SceneObject externalCharacter, int amountToUse) =>
        Refill(currentPlayer, externalCharacter, amountToUse);

    protected override float Room(SceneObject character, float amount) => applyDamage.getStaminaAmountToPick(character, amount);
    protected override void Give(SceneObject character, float amount) => applyDamage.setStamina(amount, character, refillFullStamina: false);
}
