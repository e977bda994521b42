/*
 * Puts a shield on the player's arm or into his inventory.
 */
namespace Qorvel;

public class meleeShieldPickup : wieldedPickup
{
    public string shieldName = "";

    protected override string Called => shieldName;
    public void setMeleeShieldName(string newName) => shieldName = newName;

    /// <summary>
    /// Equips at once only if the manager exists and doesn't store picked weapons; equipShield's
    /// answer then decides whether it is taken.
    /// </summary>
    protected override bool StoreOrWield(playerComponentsManager hub) =>
        hub?.mainMeleeWeaponsGrabbedManager is { storePickedWeaponsOnInventory: false } hands ? canPickCurrentObject = hands.equipShield(shieldName) : Store();
}
