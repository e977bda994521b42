/*
 * Passes wear between the inventory and the weapons in weaponsList, most often found by name
 * through Worn. While checkDurabilityOnObjectEnabled is off, Worn yields null and the methods that
 * don't use it return early, so no wear is read or changed. checkEventOnEmptyDurability follows a
 * switch of its own.
 */
namespace Qorvel;

/// <remarks>How worn each weapon is, for the inventory that keeps it.</remarks>
public partial class playerWeaponsManager
{
    public bool checkDurabilityOnObjectEnabled;
    public bool useEventOnDurabilityEmptyOnMeleeWeapon;
    public EventList eventOnDurabilityEmptyOnMeleeWeapon = new();

    public bool isCheckDurabilityOnObjectEnabled() => checkDurabilityOnObjectEnabled;

    public void updateDurabilityAmountStateOnAllObjects()
    {
        if (!checkDurabilityOnObjectEnabled) return;

        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled) weapon.updateDurabilityAmountState();
    }

    public void updateDurabilityAmountStateOnObjectByName(string weaponName) => Worn(weaponName)?.updateDurabilityAmountState();
    /// <returns>-1 for a weapon that the character hasn't, or that doesn't wear.</returns>
    public float getDurabilityAmountStateOnObjectByName(string weaponName) => Worn(weaponName)?.getDurabilityAmount() ?? -1;
    public void initializeDurabilityValue(float newAmount, string weaponName, int currentObjectIndex) =>
        Worn(weaponName)?.initializeDurabilityValue(newAmount, currentObjectIndex);
    public void setInventoryObjectIndex(string weaponName, int currentObjectIndex) => Worn(weaponName)?.setInventoryObjectIndex(currentObjectIndex);

    public void repairObjectFully(string weaponName)
    {
        // Looks the weapon up with getIKWeaponSystem instead of Worn, so weaponEnabled isn't
        // tested here.
        if (checkDurabilityOnObjectEnabled) getIKWeaponSystem(weaponName)?.repairObjectFully();
    }

    public void breakFullDurabilityOnCurrentWeapon()
    {
        // Acts on a weapon only while it is carried, not when it is merely selected.
        if (checkDurabilityOnObjectEnabled && weaponsModeActive && currentIKWeapon is { carrying: true }) currentIKWeapon.breakFullDurabilityOnCurrentWeapon();
    }

    public void checkEventOnEmptyDurability()
    {
        if (useEventOnDurabilityEmptyOnMeleeWeapon) eventOnDurabilityEmptyOnMeleeWeapon.Call();
    }

    /// <summary>
    /// Null stands for each reason not to act: the check is off, no weapon has the name, or it is
    /// disabled. Callers turn that into no action, or into -1 for the amount.
    /// </summary>
    IKWeaponSystem Worn(string weaponName) => checkDurabilityOnObjectEnabled
        ? weaponsList.Find(weapon => weapon != null && weapon.weaponEnabled && weapon.getWeaponSystemName() == weaponName) : null;
}
