namespace Qorvel;

/// <summary>How long a character can hold its breath.</summary>
public class oxygenSystem : Behaviour
{
    public bool firstPersonActive;

    public void getOxygen(float amount) { }
    public void refillOxygen(float refillDelay) { }
    public float getOxygenAmountToLimit() => 0;
    public void addAuxOxygenAmount(float amount) { }
}
