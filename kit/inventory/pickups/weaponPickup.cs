namespace Qorvel;

/// <summary>A fire weapon that lies there.</summary>
public class weaponPickup : pickupType
{
    public string weaponName = "";
}
