namespace Qorvel;

public class jetpackFuelOnInventory : refillOnInventory
{
    protected override float Room(SceneObject character, float amount) =>
        MathF.Min(Hub(character)?.mainJetpackSystem?.getJetpackFuelAmountToPick() ?? 0, amount);
    protected override void Give(SceneObject character, float amount) => Hub(character)?.mainJetpackSystem?.getJetpackFuel(amount);
}
