namespace Qorvel;

/// <summary>How long a character can run, climb and fight before it must rest.</summary>
public class staminaSystem : Behaviour
{
    public float staminaAmount;
    [RunTime] public float originalStaminaAmount;

    public void getStamina(float amount) { }
    public float getStaminaAmountToLimit() => 0;
    /// <summary>Takes so much at once; it comes back after the delay.</summary>
    public void activeStaminaStateWithCustomAmount(string stateName, float customAmount, float customRefillDelay) { }
    public void addAuxStaminaAmount(float amount) { }
}
