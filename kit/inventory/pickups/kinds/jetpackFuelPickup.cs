namespace Qorvel;

/// <summary>Fuel for the player's jetpack. What doesn't fit is lost.</summary>
public class jetpackFuelPickup : refillPickup
{
    protected override string What => "Jetpack Fuel";
    protected override float Room(SceneObject taker, float amount) => finderIsPlayer ? amount : 0;
    protected override void Give(SceneObject taker, int amount) => taker.Get<playerComponentsManager>()?.mainJetpackSystem?.getJetpackFuel(amount);
}
