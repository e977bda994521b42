namespace Qorvel;

/// <remarks>Where it gets a weapon from when it has none: from the ground, or from whom it fights.</remarks>
public partial class AIFireWeaponsSystemBrain
{
    public bool searchWeaponsPickupsOnLevelIfNoWeaponsAvailable;
    public bool useMaxDistanceToGetPickupWeapon;
    public float maxDistanceToGetPickupWeapon;
    /// <summary>Weapons that it could make of templates don't count.</summary>
    public bool ignoreCheckIfUsableWeaponsPrefabListActive;
    public bool useEventOnNoWeaponToPickFromScene;
    public EventList eventOnNoWeaponToPickFromScene = new();
    public bool useEventsOnNoWeaponsAvailable, useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene;
    public EventList eventOnNoWeaponsAvailable = new();

    public bool stealWeaponFromCurrentTarget;
    /// <summary>In percent.</summary>
    public float probabilityToStealWeapon;
    public bool stealWeaponOnlyIfNotPickupsLocated;
    public bool useMaxDistanceToStealWeapon;
    public float maxDistanceToGetStealWeapon;
    public bool useEventOnSteal;
    public EventList eventOnStealWeapon = new();

    /// <summary>On its way to one that lies somewhere.</summary>
    [RunTime] public bool searchingWeapon;
    [RunTime] public SceneObject currentWeaponToGet;

    bool hasSearched;
    /// <summary>What it couldn't take or reach, until it has another one.</summary>
    readonly List<SceneObject> refused = [];
    string currentWeaponNameToPick = "";
    float lastTimeWeaponPicked, searchesSince;

    bool HasWeapons => Weapons is { } weapons
        && (weapons.checkIfWeaponsAvailable() || !ignoreCheckIfUsableWeaponsPrefabListActive && weapons.checkIfUsableWeaponsPrefabListActive());

    public void updateWeaponsAvailableState() => characterHasWeapons = Weapons is { } weapons && weapons.checkIfWeaponsAvailable();

    /// <returns>Whether the way to the weapon is over.</returns>
    bool Fetch()
    {
        const float reach = 1, givesUp = 8;
        // somebody else may have taken it, or it lies where no way leads
        if (currentWeaponToGet != null && Time.Now < searchesSince + givesUp)
        {
            if (Vector3.Distance(mainAINavmeshManager.Transform.Position, currentWeaponToGet.Transform.Position) >= reach)
            {
                if (mainAINavmeshManager.getCurrentTarget() != currentWeaponToGet.Transform) GoToWeapon(currentWeaponToGet);
                return false;
            }
            Log.If(showDebugPrint, $"picking weapon {currentWeaponToGet.Name}");
            Take(currentWeaponToGet);
        }

        characterHasWeapons = HasWeapons;
        if (characterHasWeapons) refused.Clear();
        else if (currentWeaponToGet != null) refused.Add(currentWeaponToGet);
        StopSearching();
        Weapons?.repairObjectFully(currentWeaponNameToPick);
        lastTimeWeaponPicked = Time.Now;
        var mind = mainFindObjectivesSystem;
        var fought = mind.targetToAttack;
        mind.setIgnoreVisionRangeActiveState(true);
        mind.resetAITargets();
        mind.setIgnoreVisionRangeActiveState(false);
        // he knows whom he needs it for
        if (fought != null && !applyDamage.checkIfDead(fought)) mind.enemyAlert(fought);
        Log.If(showDebugPrint, "Weapon picked, resuming state on AI");
        return true;
    }

    void Take(SceneObject weapon)
    {
        var mind = mainFindObjectivesSystem;
        if (weapon.GetBelow<simpleActionButton>()?.SceneObject is { } button && mind.usingDevicesManager != null) mind.takeObject(button);
        else if (weapon.Get<pickUpObject>() is { } thing)
        {
            thing.setCurrentUser(mind.AIGameObject);
            thing.pickObjectByButton();
        }
    }

    void StopSearching()
    {
        searchingWeapon = hasSearched = false;
        currentWeaponToGet = null;
        mainFindObjectivesSystem?.setSearchigWeaponState(false);
    }

    void GoToWeapon(SceneObject weapon)
    {
        mainAINavmeshManager.setTarget(weapon.Transform);
        mainAINavmeshManager.setTargetType(false, true);
        mainAINavmeshManager.lookAtTaget(false);
    }

    /// <summary>Looks for a weapon if it has none.</summary>
    public void checkNoFireWeaponsAvailableState()
    {
        const float afterPickup = .75f;
        if (!weaponsSystemActive || searchingWeapon || hasSearched || mainFindObjectivesSystem is not { } mind) return;
        if (IsSoonAfter(lastTimeWeaponPicked, afterPickup))
        {
            Log.If(showDebugPrint, "NO; WAITING TO WEAPON PICKED\n\n");
            return;
        }

        lastTimeWeaponPicked = 0;
        characterHasWeapons = HasWeapons;
        if (characterHasWeapons || !FindAnother(mind)) mind.setLookingAtTargetPositionState(false);
    }

    /// <returns>Whether it has stolen one, and goes on fighting.</returns>
    bool FindAnother(findObjectivesSystem mind)
    {
        if (!stealWeaponOnlyIfNotPickupsLocated && Steal(mind)) return true;

        bool tellsAfterwards = useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene;
        if (!tellsAfterwards) TellOfNoWeapon();
        // by now it may fight in another way
        if (!weaponsSystemActive) return false;

        if (searchWeaponsPickupsOnLevelIfNoWeaponsAvailable)
        {
            hasSearched = true;
            if (Search(mind)) return false;
            if (stealWeaponOnlyIfNotPickupsLocated && Steal(mind)) return true;
            if (useEventOnNoWeaponToPickFromScene) eventOnNoWeaponToPickFromScene.Call();
        }
        if (stealWeaponOnlyIfNotPickupsLocated && Steal(mind)) return true;

        Log.If(showDebugPrint, "no weapons located or out of range, activating no weapons detected mode");
        if (tellsAfterwards) TellOfNoWeapon();
        return false;
    }

    void TellOfNoWeapon()
    {
        if (useEventsOnNoWeaponsAvailable) eventOnNoWeaponsAvailable.Call();
    }

    /// <returns>Whether it goes to a weapon, the nearest that it can use.</returns>
    bool Search(findObjectivesSystem mind)
    {
        Log.If(showDebugPrint, "checking if weapons found on scene");
        var place = mainAINavmeshManager.Transform.Position;
        var found = Scenes.FindAll<weaponPickup>();
        if (useMaxDistanceToGetPickupWeapon) found.RemoveAll(weapon => Far(weapon) > maxDistanceToGetPickupWeapon);
        if (found.Count == 0)
        {
            Log.If(showDebugPrint, "no pickups detected, searching for physical objects");
            Log.If(showDebugPrint, "no pickups or physical objects found");
            return false;
        }

        Log.If(showDebugPrint, "weapons found on scene");
        found.Sort((one, other) => Far(one).CompareTo(Far(other)));
        foreach (var weapon in found)
        {
            currentWeaponNameToPick = weapon.weaponName;
            Log.If(showDebugPrint, $"checking if weapon with name {currentWeaponNameToPick} can be used");
            if (!MayTake(weapon))
            {
                Log.If(showDebugPrint, $"weapon {currentWeaponNameToPick} can't be used");
                continue;
            }

            (currentWeaponToGet, searchingWeapon, searchesSince) = (weapon.SceneObject, true, Time.Now);
            mind.setSearchigWeaponState(true);
            GoToWeapon(currentWeaponToGet);
            Log.If(showDebugPrint, "weapon to use located, setting searching weapon state on AI");
            return true;
        }
        return false;

        float Far(weaponPickup weapon) => Vector3.Distance(weapon.Transform.Position, place);
    }

    bool MayTake(weaponPickup weapon) =>
        !refused.Contains(weapon.SceneObject) && weapon.Get<pickUpObject>() is null or { usableByAnything: true } or { usableByCharacters: true }
        && mainPlayerWeaponsManager.checkIfWeaponCanBePicked(weapon.weaponName) && mainAINavmeshManager.updateCurrentNavMeshPath(weapon.Transform.Position);

    /// <returns>Whether it has a weapon now.</returns>
    bool Steal(findObjectivesSystem mind)
    {
        if (!stealWeaponFromCurrentTarget) return false;

        Log.If(showDebugPrint, "Checking probability to steal weapon");
        if (Chance.Range(0, 100) >= probabilityToStealWeapon) return false;

        Log.If(showDebugPrint, "AI can check if steal object, checking target state");
        if (mind.targetToAttack == null || mind.targetToAttack.Get<playerComponentsManager>() is not { } victim) return false;
        if (useMaxDistanceToStealWeapon
            && Vector3.Distance(mainAINavmeshManager.Transform.Position, victim.Transform.Position) > maxDistanceToGetStealWeapon) return false;
        if (victim.mainPlayerController?.isPlayerUsingWeapons() != true || victim.mainPlayerWeaponsManager is not { } weapons)
        {
            Log.If(showDebugPrint, "target is not using fire weapons");
            return false;
        }

        Log.If(showDebugPrint, "target is using fire weapons, checking weapon it self");
        string name = weapons.currentWeaponName;
        if (weapons.weaponsCanBeStolenFromCharacter) Log.If(showDebugPrint, $"{name} is the weapon detected, checking if can be picked");
        if (!weapons.weaponsCanBeStolenFromCharacter || !mainPlayerWeaponsManager.checkIfWeaponCanBePicked(name) || !TakeFrom(victim, weapons, name))
        {
            Log.If(showDebugPrint, "AI can't use weapon from target");
            return false;
        }

        mainPlayerWeaponsManager.equipWeapon(name, initializingInventory: false, equippingDualWeapon: false, "", "");
        mainPlayerWeaponsManager.repairObjectFully(name);
        weapons.checkEventOnWeaponStolen();
        Log.If(showDebugPrint, "weapon stolen from target");
        if (useEventOnSteal) eventOnStealWeapon.Call();
        return characterHasWeapons = true;
    }

    /// <summary>Out of its bag, or only out of its hands.</summary>
    static bool TakeFrom(playerComponentsManager victim, playerWeaponsManager weapons, string name)
    {
        if (!victim.mainPlayerController.usedByAI && victim.mainInventoryManager is { } bag) return bag.removeObjectAmountFromInventoryByName(name, 1);

        weapons.dropCurrentWeaponExternallyWithoutResultAndDestroyIt();
        return !weapons.checkIfWeaponIsAvailable(name);
    }
}
