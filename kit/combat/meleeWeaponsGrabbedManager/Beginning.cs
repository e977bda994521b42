/*
 * Gives the character its first shield and weapon, once each. The weapon comes in one of three
 * ways: as a saved game left it, as the start settings name it, or as the first one in the list.
 * The flags for what is done are set only after grabbing is found enabled, so a call that comes
 * too early can simply be repeated. For a new spawn the weapon's flag has to be reset first.
 */
namespace Qorvel;

/// <remarks>What the character begins with.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    public bool startGameWithWeapon;
    /// <summary>
    /// When off, the list of weapons is still handed out, but the named one isn't drawn.
    /// </summary>
    public bool drawWeaponOnStartEnabled = true;
    public string weaponNameToStartGame = "";
    public bool startGameWithListOfWeapons;
    public List<string> listOfWeaponsToStart = [];
    /// <summary>
    /// The second flag picks among the carried weapons and counts only together with the list of
    /// weapons; otherwise the pick is among all prefabs.
    /// </summary>
    public bool startWithRandomWeapon, startWithRandomWeaponFromListOfWeaponsToStart;
    public bool startWithWeaponOnlyIfAlreadyAvailable;
    /// <summary>Whoever isn't told to begin with a weapon draws the first that it has.</summary>
    public bool drawWeaponAtStartIfConfiguredExternally;
    public bool drawWeaponAtStartIfFoundOnInitializingInventory;
    public bool startGameWithShield;
    public string shieldNameToStartGame = "";

    [RunTime] public bool startWithWeaponChecked, startWithShieldChecked;
    /// <summary>A saved game has told what the character carries.</summary>
    [RunTime] public bool isLoadingGame;
    /// <summary>What he had chosen was in his hand.</summary>
    [RunTime] public bool drawsAsSaved;

    public void setInitialWeaponsList()
    {
        // A listed name is skipped, and one without a prefab adds nothing. Axe, Axe and an unknown
        // Bow give one new entry.
        foreach (string name in listOfWeaponsToStart)
            if (isWeaponInGrabbedInfoList(name)) Log.If(showDebugPrint, "melee weapon was already on the initial list");
            else if (getWeaponPrefabByName(name) is { } kind)
                meleeWeaponGrabbedInfoList.Add(new() { Name = kind.Name, weaponPrefabIndex = kind.weaponPrefabIndex });

        // New entries have no object yet; this step makes them and marks them as carried.
        MakeAllCarried();
    }

    void MakeAllCarried()
    {
        if (!isGrabObjectsEnabled()) return;

        foreach (var weapon in meleeWeaponGrabbedInfoList)
            if (weapon.weaponStored == null) MakeCarried(weapon);
            else weapon.carryingWeapon = true;
        // Called for its side effect: it counts again and stores the number.
        getCurrentNumberOfWeaponsAvailable();
    }

    public void setStartGameWithWeaponState(bool state) => startGameWithWeapon = state;
    public void setWeaponNameToStartGame(string newName) => weaponNameToStartGame = newName;
    public void resetStartWithWeaponCheckedOnCharacterSpawn() => startWithWeaponChecked = false;
    public bool isDrawWeaponAtStartIfFoundOnInitializingInventoryActive() => drawWeaponAtStartIfFoundOnInitializingInventory;

    void BeginWithShield()
    {
        if (!startGameWithShield || startWithShieldChecked || !isGrabObjectsEnabled()) return;

        startWithShieldChecked = true;
        setShieldActiveState(true, shieldNameToStartGame);
    }

    void BeginWithWeapon()
    {
        if (startWithWeaponChecked || !isLoadingGame && !startGameWithWeapon && !drawWeaponAtStartIfConfiguredExternally || !isGrabObjectsEnabled()) return;

        startWithWeaponChecked = true;
        if (isLoadingGame)
        {
            // The loaded state is used up here, so a start after a reset follows the ordinary
            // settings.
            isLoadingGame = false;
            if (drawsAsSaved && !carryingObject) DrawCurrent();
        }
        else if (!startGameWithWeapon) DrawWhatThereIs();
        else if (!carryingObject)
        {
            // The list comes first, because a random pick among carried weapons needs it filled.
            if (startGameWithListOfWeapons) setInitialWeaponsList();
            // The pick replaces the configured name; with nothing to pick from the name is empty
            // and nothing is drawn.
            if (startWithRandomWeapon) weaponNameToStartGame = AnyName() ?? "";
            if (weaponNameToStartGame != "" && drawWeaponOnStartEnabled) checkMeleeWeaponToUse(weaponNameToStartGame, startWithWeaponOnlyIfAlreadyAvailable);
        }
    }

    void DrawWhatThereIs()
    {
        if (carryingObject)
        {
            if (getCurrentWeaponName() is not { Length: > 0 } name) return;

            Log.If(showDebugPrint, $"weapon already carried {name}");
            // The weapon is in the hand already, so only its quick access slot needs an update.
            updateQuickAccesSlotOnInventory(name);
        }
        else if (meleeWeaponGrabbedInfoList.Count > 0)
        {
            Log.If(showDebugPrint, "checking to draw weapon when starting game and checking for grabbed object list");
            checkMeleeWeaponToUse(meleeWeaponGrabbedInfoList[0].Name, false);
        }
    }

    string AnyName() => startWithRandomWeaponFromListOfWeaponsToStart && startGameWithListOfWeapons
        ? Chance.Pick(meleeWeaponGrabbedInfoList)?.Name : Chance.Pick(meleeWeaponPrefabInfoList)?.Name;
}
