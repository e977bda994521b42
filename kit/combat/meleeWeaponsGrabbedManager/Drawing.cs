namespace Qorvel;

/// <remarks>Choosing a weapon, drawing it and putting it away.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public bool canSpawnAnyWeaponStoredInfiniteTimes;
    public bool numberKeysToChangeBetweenMeleeWeaponsEnabled = true;
    /// <summary>Otherwise a thrown weapon comes back when another one is chosen.</summary>
    public bool dropThrownWeaponIfChangingToAnotherWeaponEnabled;
    public bool dropThrownWeaponWhenUsingDeviceEnabled;

    public void inputDrawOrKeepMeleeWeapon() { }
    public void inputSetWeaponByIndex(int weaponIndex) { }
    public void drawOrKeepMeleeWeapon(bool checkIfInputActive) { }
    public void drawOrKeepMeleeWeaponWithoutCheckingInputActive() => drawOrKeepMeleeWeapon(false);
    public void drawMeleeWeaponGrabbedCheckingAnimationDelay() { }
    public void checkIfDrawWeapon() { }
    public void checkWeaponByNumber(int weaponIndex) { }
    public void activateDrawkeepMeleeWeaponAnimation(meleeWeaponGrabbedInfo weapon, bool useExtraDelay) { }
    public void stopActivateDrawkeepMeleeWeaponAnimationCoroutine() { }
    public void confirmToDrawNextWeapon(bool isCurrentWeapon, meleeWeaponGrabbedInfo weapon) { }
    public void keepWeapon(int weaponIndex) { }
    public void keepWeaponExternally(bool checkIfInputActive) { }
    public void checkToKeepWeapon() => keepWeaponExternally(true);
    public void checkToKeepWeaponWithoutCheckingInputActive() => keepWeaponExternally(false);

    public bool checkMeleeWeaponToUse(string weaponName, bool checkIfWeaponNotFound) => false;
    public void drawNextWeaponAvailable() { }
    public void drawRandomWeaponFromPrefabList(string previousWeaponName) { }
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName) => false;
    public void selectAndDrawFirstBowMeleeWeaponTypeAvailable() { }

    /// <returns>Whether a thrown weapon is on its way back; one that is dropped instead isn't.</returns>
    public bool checkIfReturnThrowWeaponOrDropItExternally() => false;
    public void checkIfDropThrownWeaponWhenUsingDevice() { }
}
