namespace Qorvel;

/// <remarks>Which weapons there are, and which is chosen.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Weapons that a key of their own can choose.</summary>
    public int weaponsSlotsAmount;
    public bool changeWeaponsWithNumberKeysActive = true, changeWeaponsWithMouseWheelActive = true, changeWeaponsWithKeysActive = true;
    /// <summary>Pixels.</summary>
    public float minSwipeDist;

    public bool startGameWithCurrentWeapon;
    public bool drawInitialWeaponSelected = true;
    public bool startWithFirstWeaponAvailable;
    public string weaponToStartName = "";
    public bool startWithRandomWeapon;
    public string[] avaliableWeaponList = [];
    public bool startGameWithDualWeapons;
    public string rightWeaponToStartName = "", leftWeaponToStartName = "";

    /// <summary>In <see cref="weaponsList"/>.</summary>
    [RunTime] public int choosedWeapon;
    /// <summary>The key of what was chosen last, alone or in a pair; -1 for none.</summary>
    [RunTime] public int chooseDualWeaponIndex = -1;

    public void updateCurrentChoosedDualWeaponIndex()
    {
        if (isPlayerCarringWeapon()) chooseDualWeaponIndex = (usingDualWeapon ? currentRightIKWeapon : currentIKWeapon).getWeaponSystemKeyNumber();
    }

    public bool checkIfWeaponsAvailable()
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled) return true;
        return false;
    }

    public int getNumberOfWeaponsAvailable()
    {
        int number = 0;
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled) number++;
        return number;
    }

    /// <returns>The first of that name, whether the character has it or not.</returns>
    public IKWeaponSystem getIKWeaponSystem(string weaponName)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.getWeaponSystemName() == weaponName) return weapon;
        return null;
    }

    public playerWeaponSystem getWeaponSystemByName(string weaponName)
    {
        var weapon = getIKWeaponSystem(weaponName);
        return weapon == null ? null : weapon.weaponSystemManager;
    }

    public bool checkIfWeaponExists(string weaponName) => getIKWeaponSystem(weaponName) != null;

    public bool checkIfWeaponIsAvailable(string weaponName)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled && weapon.getWeaponSystemName() == weaponName) return true;
        return false;
    }

    public bool checkIfWeaponEnabledByName(string weaponName) => checkIfWeaponIsAvailable(weaponName);

    public string getWeaponNameByAmmoName(string ammoName)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && string.Equals(weapon.getWeaponSystemAmmoName(), ammoName, StringComparison.OrdinalIgnoreCase)) return weapon.getWeaponSystemName();
        return "";
    }

    public string getCurrentWeaponName() => currentWeaponName;
    public playerWeaponSystem getCurrentWeaponSystem() => currentWeaponSystem;
    public List<IKWeaponSystem> getPlayerWeaponList() => weaponsList;

    public void changeCurrentWeaponByName(string weaponName) { }
    public void changeCurrentWeaponByNameCheckingIfReady(string weaponName) { }
    public void selectWeaponByName(string weaponName, bool drawSelectedWeapon) { }
    public void setNextOrPreviousWeapon(bool setNextWeapon) { }
    /// <returns>Whether it was chosen.</returns>
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName, bool changeToWeaponWithoutDoubleSelection) => false;
    public void inputNextOrPreviousWeaponByButton(bool setNextWeapon) { }
    public void inputNextOrPreviousWeapnByMouse(bool setNextWeapon) { }
    /// <summary>Chooses anew what to begin with, for somebody who comes back.</summary>
    public void resetInitialWeaponCheckedOnCharacterSpawn() { }

    public void setChangeWeaponsWithNumberKeysActiveState(bool state) => changeWeaponsWithNumberKeysActive = state;
    public void setChangeWeaponsWithKeysActive(bool state) => changeWeaponsWithKeysActive = state;
    public void checkToUpdateInventoryWeaponAmmoText() { }
    public void checkToUpdateInventoryWeaponAmmoTextByWeaponNumberKey(int numberKey) { }
}
