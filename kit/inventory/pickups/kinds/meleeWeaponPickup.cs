/*
 * Stores a melee weapon for the player by wieldedPickup's rules, under its own name.
 */
namespace Qorvel;

public class meleeWeaponPickup : wieldedPickup
{
    public string weaponName = "";

    protected override string Called => weaponName;
    public void setMeleeWeaponName(string newName) => weaponName = newName;
}
