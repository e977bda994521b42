namespace Qorvel;

/// <summary>A melee weapon that lies there.</summary>
public class meleeWeaponPickup : pickupType
{
    public string weaponName = "";
}
