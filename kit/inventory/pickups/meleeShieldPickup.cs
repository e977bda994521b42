namespace Qorvel;

/// <summary>A shield that lies there.</summary>
public class meleeShieldPickup : pickupType
{
    public string shieldName = "";
}
