namespace Qorvel;

/// <summary>Rising with a jetpack.</summary>
public class jetpackSystem : externalControllerBehavior
{
    /// <returns>What is missing to a full tank.</returns>
    public float getJetpackFuelAmountToPick() => 0;
    public void getJetpackFuel(float amount) { }
}
