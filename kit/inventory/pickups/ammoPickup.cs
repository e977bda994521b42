namespace Qorvel;

/// <summary>Ammunition, named after its weapon.</summary>
public class ammoPickup : pickupType
{
    public string ammoName = "";
}
