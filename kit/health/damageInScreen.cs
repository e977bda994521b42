namespace Qorvel;

/// <summary>Numbers that rise from a character when it is hurt or healed.</summary>
public class damageInScreen : Behaviour
{
    public bool pauseDamageInScreen;

    public void showScreenInfo(float amount, bool damage, Vector3 direction, float healthAmount, float criticalDamageProbability) { }
}
