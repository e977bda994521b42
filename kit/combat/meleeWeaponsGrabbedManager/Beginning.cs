namespace Qorvel;

/// <remarks>What the character begins with.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public bool startGameWithWeapon;
    public bool drawWeaponOnStartEnabled = true;
    public string weaponNameToStartGame = "";
    public bool startGameWithListOfWeapons;
    public List<string> listOfWeaponsToStart = [];
    public bool startWithRandomWeapon, startWithRandomWeaponFromListOfWeaponsToStart;
    public bool startWithWeaponOnlyIfAlreadyAvailable;
    /// <summary>Whoever isn't told to begin with a weapon draws the first that it has.</summary>
    public bool drawWeaponAtStartIfConfiguredExternally;
    public bool drawWeaponAtStartIfFoundOnInitializingInventory;
    public bool startGameWithShield;
    public string shieldNameToStartGame = "";

    [RunTime] public bool startWithWeaponChecked, startWithShieldChecked;
    [RunTime] public bool isLoadingGame;

    public void setInitialWeaponsList() { }
    public void setStartGameWithWeaponState(bool state) => startGameWithWeapon = state;
    public void setWeaponNameToStartGame(string newName) => weaponNameToStartGame = newName;
    public void resetStartWithWeaponCheckedOnCharacterSpawn() => startWithWeaponChecked = false;
    public bool isDrawWeaponAtStartIfFoundOnInitializingInventoryActive() => drawWeaponAtStartIfFoundOnInitializingInventory;
}
