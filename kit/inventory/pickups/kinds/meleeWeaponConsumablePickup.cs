namespace Qorvel;

/// <summary>Oil, poison and the like for a melee weapon.</summary>
public class meleeWeaponConsumablePickup : wieldedPickup
{
    public string weaponConsumableName = "";

    protected override string Called => weaponConsumableName;
    public void setWeaponConsumableName(string newName) => weaponConsumableName = newName;
}
