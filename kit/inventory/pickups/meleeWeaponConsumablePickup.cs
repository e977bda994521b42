namespace Qorvel;

/// <summary>Something that changes a melee weapon for a while.</summary>
public class meleeWeaponConsumablePickup : pickupType
{
    public string weaponConsumableName = "";
}
