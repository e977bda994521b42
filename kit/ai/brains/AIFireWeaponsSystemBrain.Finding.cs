/*
 * Answers for guns what the general search for weapons asks: which lie about, which can be used,
 * and how one is picked up or taken from the target. SeeToWeapon starts the search, and Fetch
 * calls Take once the character has arrived. What counts as having or being able to use a gun is
 * left to the weapons manager.
 */
namespace Qorvel;

/// <remarks>Which guns it takes from the ground, and how out of somebody's hands.</remarks>
public partial class AIFireWeaponsSystemBrain
{
    /// <summary>Weapons that it could make of templates don't count.</summary>
    public bool ignoreCheckIfUsableWeaponsPrefabListActive;

    /// <summary>
    /// An event about missing weapons may switch to another way of fighting; FindAnother asks this
    /// afterwards and then gives up the search.
    /// </summary>
    protected override bool IsFighting => weaponsSystemActive;
    protected override bool HasWeapons => Weapons is { } weapons
        && (weapons.checkIfWeaponsAvailable() || !ignoreCheckIfUsableWeaponsPrefabListActive && weapons.checkIfUsableWeaponsPrefabListActive());

    /// <summary>
    /// Stricter than HasWeapons, as templates don't count here.
    /// </summary>
    public void updateWeaponsAvailableState() => characterHasWeapons = Weapons is { } weapons && weapons.checkIfWeaponsAvailable();

    public void checkNoFireWeaponsAvailableState() => SeeToWeapon();

    /// <summary>
    /// A pickup without a pickUpObject counts as free for all. The list is a new one, so Search may
    /// strike out and sort its entries.
    /// </summary>
    protected override List<(SceneObject Thing, string Name)> FindLoose() => [.. Scenes.FindAll<weaponPickup>()
        .Where(static weapon => weapon.Get<pickUpObject>() is null or { usableByAnything: true } or { usableByCharacters: true })
        .Select(static weapon => (weapon.SceneObject, weapon.weaponName))];

    protected override bool CanUse(string weapon) => mainPlayerWeaponsManager.checkIfWeaponCanBePicked(weapon);

    protected override void Take(SceneObject weapon, string name)
    {
        var mind = mainFindObjectivesSystem;
        if (weapon.GetBelow<simpleActionButton>()?.SceneObject is { } button && mind.usingDevicesManager != null) mind.takeObject(button);
        else if (weapon.Get<pickUpObject>() is { } thing)
        {
            thing.setCurrentUser(mind.AIGameObject);
            thing.pickObjectByButton();
        }
        Weapons?.repairObjectFully(name);
    }

    protected override bool TakeFrom(playerComponentsManager victim)
    {
        if (victim.mainPlayerController?.isPlayerUsingWeapons() != true || victim.mainPlayerWeaponsManager is not { } theirs)
        {
            Log.If(showDebugPrint, "target is not using fire weapons");
            return false;
        }

        Log.If(showDebugPrint, "target is using fire weapons, checking weapon it self");
        // Read before Disarm, which may leave the other one with a different current weapon.
        string name = theirs.currentWeaponName;
        // Disarm comes last because it alone changes anything: nobody loses a gun that this one
        // couldn't use.
        if (!theirs.weaponsCanBeStolenFromCharacter || !CanUse(name) || !Disarm(victim, theirs, name)) return false;

        mainPlayerWeaponsManager.equipWeapon(name, initializingInventory: false, equippingDualWeapon: false, "", "");
        mainPlayerWeaponsManager.repairObjectFully(name);
        theirs.checkEventOnWeaponStolen();
        return true;
    }

    /// <summary>Out of its bag, or only out of its hands.</summary>
    static bool Disarm(playerComponentsManager victim, playerWeaponsManager weapons, string name)
    {
        if (!victim.mainPlayerController.usedByAI && victim.mainInventoryManager is { } bag) return bag.removeObjectAmountFromInventoryByName(name, 1);

        // This call gives no result, so the next line looks whether the gun is gone.
        weapons.dropCurrentWeaponExternallyWithoutResultAndDestroyIt();
        return !weapons.checkIfWeaponIsAvailable(name);
    }
}
