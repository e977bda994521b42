/*
 * Hands requests about carried weapons on to the manager and keeps no state of its own. Requests
 * that go through CarriedInUse are dropped unless the manager is present and active, while those
 * through Carried need only its presence. Without a manager, commands do nothing and questions get
 * false or zero.
 */
namespace Qorvel;

/// <summary>What others want of the weapons that the character carries. The manager does it.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    meleeWeaponsGrabbedManager Carried => mainMeleeWeaponsGrabbedManager;
    /// <summary>
    /// Turns an inactive manager into null, so that the null checks of the callers cover both
    /// cases.
    /// </summary>
    meleeWeaponsGrabbedManager CarriedInUse => mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true } manager ? manager : null;

    public void drawOrKeepMeleeWeapon() => CarriedInUse?.inputDrawOrKeepMeleeWeapon();
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() => CarriedInUse?.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
    public void drawMeleeWeaponGrabbedCheckingAnimationDelay() => CarriedInUse?.drawMeleeWeaponGrabbedCheckingAnimationDelay();
    public void checkIfDropThrownWeaponWhenUsingDevice() => CarriedInUse?.checkIfDropThrownWeaponWhenUsingDevice();

    public void checkToKeepWeapon() => Carried?.checkToKeepWeapon();
    public void checkToKeepWeaponWithoutCheckingInputActive() => Carried?.checkToKeepWeaponWithoutCheckingInputActive();
    public void repairObjectFully(string weaponName) => Carried?.repairObjectFully(weaponName);
    /// <summary>
    /// False can therefore also mean that there is no manager to ask.
    /// </summary>
    public bool checkIfCanUseMeleeWeaponPrefabByName(string weaponName) => Carried?.checkIfCanUseMeleeWeaponPrefabByName(weaponName) ?? false;
    public int getCurrentNumberOfWeaponsAvailable() => Carried?.getCurrentNumberOfWeaponsAvailable() ?? 0;
    public void drawNextWeaponAvailable() => Carried?.drawNextWeaponAvailable();
    public void drawRandomWeaponFromPrefabList(string previousWeaponName) => Carried?.drawRandomWeaponFromPrefabList(previousWeaponName);
    public void resetStartWithWeaponCheckedOnCharacterSpawn() => Carried?.resetStartWithWeaponCheckedOnCharacterSpawn();
}
