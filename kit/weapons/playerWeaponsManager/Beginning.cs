/*
 * Decides which weapon or pair the character starts with, and whether it is drawn at once.
 * ChooseFirst marks a weapon as chosen without drawing it. BeginWithWeapon then runs once per
 * spawn: a choice handed over by BeginWith from a saved game wins, otherwise checkInitialWeapon
 * follows the designer's settings. initialWeaponChecked keeps it from running again until
 * resetInitialWeaponCheckedOnCharacterSpawn clears it.
 */
namespace Qorvel;

/// <remarks>Which weapon the character begins with.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// Without this, none of the start settings below is used, and the usable weapon on key 1 is
    /// chosen but not drawn.
    /// </summary>
    public bool startGameWithCurrentWeapon;
    public bool drawInitialWeaponSelected = true;
    public bool startWithFirstWeaponAvailable;
    public string weaponToStartName = "";
    public bool startWithRandomWeapon;
    /// <summary>
    /// Must not be empty for a start by name, even without a random pick, and needs at least two
    /// entries for a pair.
    /// </summary>
    public string[] avaliableWeaponList = [];
    public bool startGameWithDualWeapons;
    public string rightWeaponToStartName = "", leftWeaponToStartName = "";

    public bool loadCurrentPlayerWeaponsFromSaveFile, saveCurrentPlayerWeaponsToSaveFile;
    public bool loadWeaponAttachmentsInfoFromSaveFile, saveWeaponAttachmentsInfoToSaveFile;

    bool initialWeaponChecked;
    (string Name, bool IsDrawn)? saved;

    /// <summary>
    /// Falls back to checkAndSetWeaponsAvailable when nothing is usable, and leaves the current
    /// weapon alone if that finds nothing either.
    /// </summary>
    void ChooseFirst()
    {
        anyWeaponAvailable = checkIfWeaponsAvailable();
        if (anyWeaponAvailable) setFirstWeaponWithLowerKeyNumber();
        else anyWeaponAvailable = checkAndSetWeaponsAvailable();
        if (!anyWeaponAvailable) return;

        getCurrentWeapon();
        getCurrentWeaponRotation(currentIKWeapon);
    }

    public void setFirstWeaponWithLowerKeyNumber()
    {
        // Finds the lowest key first and then the last weapon that has it: with keys 3, 1, 1 the
        // lowest is 1 and index 2 is marked. With no usable weapon the index is -1 and nothing
        // changes.
        int first = int.MaxValue;
        foreach (var weapon in weaponsList)
            if (Usable(weapon)) first = Math.Min(first, weapon.getWeaponSystemKeyNumber());
        int index = weaponsList.FindLastIndex(weapon => Usable(weapon) && weapon.getWeaponSystemKeyNumber() == first);
        if (index >= 0) MarkOnly(index);
    }

    /// <summary>While the character has no weapon yet, a saved game may tell which one it had chosen.</summary>
    public bool checkAndSetWeaponsAvailable()
    {
        // More than a question: on success it marks the weapon as current and sets choosedWeapon.
        // The second condition accepts a weapon that isn't usable yet if loading is on and it is
        // already marked as current.
        int index = weaponsList.FindIndex(weapon => Usable(weapon) || loadCurrentPlayerWeaponsFromSaveFile && weapon is { currentWeapon: true });
        if (index < 0) return false;

        weaponsList[index].setCurrentWeaponState(true);
        choosedWeapon = index;
        return true;
    }

    void BeginWithWeapon()
    {
        if (!initialWeaponChecked && saved is { } before) BeginAsSaved(before.Name, before.IsDrawn);
        else if (!initialWeaponChecked) checkInitialWeapon();
        // Set afterwards, because checkInitialWeapon reads it and would otherwise skip the weapon
        // on key 1.
        initialWeaponChecked = true;
    }

    /// <summary>A saved game tells what the character had chosen, whatever a designer lets him begin with.</summary>
    /// <param name="isDrawn">Not when his bag draws it.</param>
    internal void BeginWith(string weaponName, bool isDrawn) => saved = (weaponName, isDrawn);

    void BeginAsSaved(string weaponName, bool isDrawn)
    {
        // Used up even if the weapon turns out to be unavailable, so a later spawn follows the
        // designer's settings. In that case this spawn chooses nothing further.
        saved = null;
        if (!checkIfWeaponIsAvailable(weaponName)) return;

        setWeaponByName(weaponName);
        getCurrentWeaponRotation(currentIKWeapon);
        if (!isDrawn || !weaponsModeActive) return;

        if (currentIKWeapon.weaponConfiguredAsDualWeapon) changeToPairOf(currentIKWeapon);
        else drawOrKeepWeapon(true);
    }

    public void checkInitialWeapon()
    {
        if (startGameWithCurrentWeapon && startGameWithDualWeapons)
        {
            BeginWithPair();
            return;
        }

        bool draws = startGameWithCurrentWeapon && drawInitialWeaponSelected && weaponsModeActive;
        if (!startGameWithCurrentWeapon)
        {
            // Has effect only on the first check after a spawn; a later call from elsewhere finds
            // -1 and keeps the character's choice.
            int index = initialWeaponChecked ? -1 : weaponsList.FindLastIndex(weapon => Usable(weapon) && weapon.getWeaponSystemKeyNumber() == 1);
            if (index < 0) return;

            setWeaponByName(weaponsList[index].getWeaponSystemName());
        }
        else if (startWithFirstWeaponAvailable)
        {
            // Sets no weapon by name, since the one chosen earlier is meant to be used; it only
            // makes sure that there is something to draw.
            if (!drawInitialWeaponSelected || !checkIfWeaponsAvailable()) return;
        }
        else
        {
            if (avaliableWeaponList.Length == 0) return;

            // Overwrites the configured name, which the two steps below then use.
            if (startWithRandomWeapon) weaponToStartName = Chance.Pick(avaliableWeaponList);
            if (storePickedWeaponsOnInventory && !checkIfWeaponIsAvailable(weaponToStartName)) return;

            setWeaponByName(weaponToStartName);
        }

        getCurrentWeaponRotation(currentIKWeapon);
        if (draws) drawOrKeepWeapon(true);
        else
        {
            // A weapon that isn't drawn still has to show as selected in the inventory, so the
            // index is brought up to date before the icon.
            updateCurrentChoosedDualWeaponIndex();
            playerInventoryManager?.updateWeaponCurrentlySelectedIcon(chooseDualWeaponIndex, true);
        }
    }

    void BeginWithPair()
    {
        // Nothing happens unless the pair can be drawn at once; there is no way here to choose a
        // pair and leave it put away.
        if (startWithFirstWeaponAvailable || avaliableWeaponList.Length <= 1 || !drawInitialWeaponSelected || !weaponsModeActive) return;

        changeDualWeapons(rightWeaponToStartName, leftWeaponToStartName);
        getCurrentWeaponRotation(currentRightIKWeapon);
        updateWeaponSlotInfo();
    }

    /// <summary>Chooses anew what to begin with, for somebody who comes back.</summary>
    public void resetInitialWeaponCheckedOnCharacterSpawn() => initialWeaponChecked = false;
}
