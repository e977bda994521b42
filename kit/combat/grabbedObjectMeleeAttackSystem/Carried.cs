namespace Qorvel;

/// <summary>What others want of the weapons that the character carries. The manager does it.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    meleeWeaponsGrabbedManager Carried => mainMeleeWeaponsGrabbedManager;
    meleeWeaponsGrabbedManager CarriedInUse => mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true } manager ? manager : null;

    public void drawOrKeepMeleeWeapon() => CarriedInUse?.inputDrawOrKeepMeleeWeapon();
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() => CarriedInUse?.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
    public void drawMeleeWeaponGrabbedCheckingAnimationDelay() { }
    public void checkIfDropThrownWeaponWhenUsingDevice() { }

    public void checkToKeepWeapon() => Carried?.checkToKeepWeapon();
    public void checkToKeepWeaponWithoutCheckingInputActive() { }
    public void repairObjectFully(string weaponName) => Carried?.repairObjectFully(weaponName);
    public bool checkIfCanUseMeleeWeaponPrefabByName(string weaponName) => Carried?.getWeaponPrefabByName(weaponName) is not null;
    public int getCurrentNumberOfWeaponsAvailable() => 0;
    public void drawNextWeaponAvailable() { }
    public void drawRandomWeaponFromPrefabList(string previousWeaponName) { }
    public void resetStartWithWeaponCheckedOnCharacterSpawn() { }
}
