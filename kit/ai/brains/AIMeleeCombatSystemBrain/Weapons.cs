namespace Qorvel;

/// <summary>Drawing and dropping weapons, and finding another one when there is none left.</summary>
public partial class AIMeleeCombatSystemBrain
{
    /// <summary>Others may make it drop its weapon.</summary>
    public bool canDropWeaponExternallyEnabled = true;
    /// <summary>After that it draws any other one instead of the next.</summary>
    public bool drawRandomWeaponOnWeaponDrop;

    public bool searchWeaponsPickupsOnLevelIfNoWeaponsAvailable;
    public bool useMaxDistanceToGetPickupWeapon;
    public float maxDistanceToGetPickupWeapon;
    public bool useEventOnNoWeaponToPickFromScene;
    public EventList eventOnNoWeaponToPickFromScene = new();
    public bool useEventsOnNoWeaponsAvailable;
    /// <summary>Only when it has found none lying about either.</summary>
    public bool useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene;
    public EventList eventOnNoWeaponsAvailable = new();

    public bool stealWeaponFromCurrentTarget;
    /// <summary>In percent.</summary>
    public float probabilityToStealWeapon;
    public bool stealWeaponOnlyIfNotPickupsLocated;
    public bool useMaxDistanceToStealWeapon;
    public float maxDistanceToGetStealWeapon;
    public bool useEventOnSteal;
    public EventList eventOnStealWeapon = new();

    [RunTime] public bool searchingWeapon;
    [RunTime] public SceneObject currentWeaponToGet;

    /// <summary>It has tried to get there, and failed.</summary>
    SceneObject outOfReach;

    /// <summary>There is none that it could fetch.</summary>
    bool checkIfSearchWeapon;
    string currentWeaponNameToPick = "";
    float lastTimeWeaponPicked, searchesSince;

    Vector3 Here => mainAINavmeshManager != null ? mainAINavmeshManager.Transform.Position : Transform.Position;

    /// <summary>A hand that only holds a shield has none.</summary>
    public void updateWeaponsAvailableState() => characterHasWeapons = Hands is { currentMeleeWeapon: not { attacksEnabled: false } } hands
        && (hands.carryingObject || hands.getCurrentNumberOfWeaponsAvailable() > 0);

    public bool isWeaponEquiped() => weaponEquiped;

    void DrawWeapon()
    {
        if (Hands is not { carryingObject: false }) return;

        Hands.drawOrKeepMeleeWeapon();
        weaponEquiped = true;
        HasAttacked();
    }

    public void setDrawOrHolsterWeaponState(bool state)
    {
        if (Hands == null) return;

        if (state != Hands.carryingObject) Hands.drawOrKeepMeleeWeapon();
        weaponEquiped = state;
    }

    public void checkIfDrawMeleeWeaponAfterResumingAI()
    {
        if (!combatSystemActive || !checkIfDrawMeleeWeaponActive) return;

        checkIfDrawMeleeWeaponActive = false;
        DrawWeapon();
    }

    public void dropWeapon()
    {
        if (!combatSystemActive || !weaponEquiped || behaviorStatesPaused || turnBasedCombatActionActive || !canDropWeaponExternallyEnabled || Strikes
            || Mind is not { AIPaused: false } || Mind.isActionActive()) return;

        string dropped = Hands.getCurrentMeleeWeaponName();
        if (!Hands.dropMeleeWeaponsExternally()) return;

        setAimMeleeWeaponState(false);
        updateWeaponsAvailableState();
        weaponEquiped = characterHasWeapons;
        if (!characterHasWeapons) return;

        if (drawRandomWeaponOnWeaponDrop) Hands.drawRandomWeaponFromPrefabList(dropped);
        else Hands.drawNextWeaponAvailable();
    }

    public void checkNoMeleeWeaponsAvailableState()
    {
        const float Settles = .75f;

        if (!combatSystemActive || searchingWeapon || checkIfSearchWeapon || Mind == null || Hands == null) return;
        if (IsSoonAfter(lastTimeWeaponPicked, Settles))
        {
            Log.If(showDebugPrint, "NO; WAITING TO WEAPON PICKED\n\n");
            return;
        }

        lastTimeWeaponPicked = 0;
        updateWeaponsAvailableState();
        if (!characterHasWeapons) FindWeapon();
        Mind.lookingAtTargetPosition = false;
    }

    void FindWeapon()
    {
        if (!stealWeaponOnlyIfNotPickupsLocated && checkIfStealWeaponFromCurrentTarget()) return;

        bool tellsAtOnce = !useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene;
        if (tellsAtOnce && useEventsOnNoWeaponsAvailable) eventOnNoWeaponsAvailable.Call();
        if (searchWeaponsPickupsOnLevelIfNoWeaponsAvailable)
        {
            checkIfSearchWeapon = true;
            if (SearchPlace()) return;
        }
        if (stealWeaponOnlyIfNotPickupsLocated && checkIfStealWeaponFromCurrentTarget())
        {
            checkIfSearchWeapon = false;
            return;
        }
        if (searchWeaponsPickupsOnLevelIfNoWeaponsAvailable && useEventOnNoWeaponToPickFromScene) eventOnNoWeaponToPickFromScene.Call();
        Log.If(showDebugPrint, "no weapons located or out of range, activating no weapons detected mode");
        if (!tellsAtOnce && useEventsOnNoWeaponsAvailable) eventOnNoWeaponsAvailable.Call();
    }

    /// <summary>Sets out for the first weapon that it can use and reach; loose ones count only where none is laid out to be taken.</summary>
    bool SearchPlace()
    {
        const float Lies = 1;

        Log.If(showDebugPrint, "checking if weapons found on scene");
        List<(SceneObject Thing, string Name)> found =
            [.. Scenes.FindAll<meleeWeaponPickup>().Where(pickup => IsNear(pickup.SceneObject)).Select(pickup => (pickup.SceneObject, pickup.weaponName))];
        if (found.Count == 0)
        {
            Log.If(showDebugPrint, "no pickups detected, searching for physical objects");
            var free = Scenes.FindAll<grabPhysicalObjectMeleeAttackSystem>()
                .FindAll(weapon => IsNear(weapon.SceneObject) && !weapon.isWeaponCarriedByCharacter());
            found = [.. free.Where(weapon => !IsSoonAfter(weapon.lastTimeWeaponDropped, Lies)).Select(weapon => (weapon.SceneObject, weapon.getWeaponName()))];
            // one is still on its way to the ground
            if (found.Count < free.Count && found.Count == 0)
            {
                checkIfSearchWeapon = false;
                return true;
            }
        }
        Log.If(showDebugPrint, found.Count == 0 ? "no pickups or physical objects found" : "weapons found on scene");

        foreach (var (thing, name) in found)
        {
            Log.If(showDebugPrint, $"checking if weapon with name {name} can be used");
            if (!Hands.checkIfCanUseMeleeWeaponPrefabByName(name)) Log.If(showDebugPrint, $"weapon {name} can't be used");
            else if (mainAINavmeshManager?.updateCurrentNavMeshPath(thing.Transform.Position) != true)
                Log.If(showDebugPrint, $"weapon to use located {name}, but can't be reached");
            else
            {
                SetOutFor(thing, name);
                return true;
            }
        }
        return false;
    }

    bool IsNear(SceneObject thing) =>
        thing.ActiveInScene && thing != outOfReach
            && (!useMaxDistanceToGetPickupWeapon || Vector3.Distance(thing.Transform.Position, Here) <= maxDistanceToGetPickupWeapon);

    void SetOutFor(SceneObject thing, string name)
    {
        resetStates();
        (currentWeaponToGet, currentWeaponNameToPick, searchesSince) = (thing, name, Time.Now);
        searchingWeapon = true;
        Mind.setSearchigWeaponState(true);
        mainAINavmeshManager.setTarget(thing.Transform);
        mainAINavmeshManager.setTargetType(false, true);
        mainAINavmeshManager.lookAtTaget(false);
        Log.If(showDebugPrint, $"weapon to use located {name}, setting searching weapon state on AI");
    }

    void FetchWeapon()
    {
        const float Reach = 1, GivesUp = 8;

        var thing = currentWeaponToGet;
        // somebody else may have taken it meanwhile
        bool isThere = thing != null && thing.ActiveInScene && thing.Get<grabPhysicalObjectMeleeAttackSystem>() is not { currentCharacter: not null };
        if (isThere && Time.Now > searchesSince + GivesUp) (isThere, outOfReach) = (false, thing);
        if (isThere)
        {
            if (Vector3.Distance(thing.Transform.Position, Here) >= Reach || Mind.isActionActive()) return;

            Take(thing);
        }

        EndSearch();
        Mind.setIgnoreVisionRangeActiveState(true);
        Mind.resetAITargets();
        Mind.setIgnoreVisionRangeActiveState(false);
        Log.If(showDebugPrint, "Weapon picked, resuming state on AI");
    }

    void Take(SceneObject thing)
    {
        if (thing.Get<meleeWeaponPickup>() is null) Qorvel_Utils.grabPhysicalObjectExternally(Mind.AIGameObject, thing);
        else if (thing.GetBelow<simpleActionButton>() is { } button) Mind.takeObject(button.SceneObject);
        Hands.repairObjectFully(currentWeaponNameToPick);
        lastTimeWeaponPicked = Time.Now;
    }

    void EndSearch()
    {
        if (searchingWeapon) Mind?.setSearchigWeaponState(false);
        searchingWeapon = checkIfSearchWeapon = false;
        currentWeaponToGet = null;
        updateWeaponsAvailableState();
    }

    public bool checkIfStealWeaponFromCurrentTarget()
    {
        if (!stealWeaponFromCurrentTarget) return false;

        Log.If(showDebugPrint, "Checking probability to steal weapon");
        if (Chance.Range(0, 100) >= probabilityToStealWeapon) return false;

        Log.If(showDebugPrint, "AI can check if steal object, checking target state");
        var target = Mind.getCurrentTargetToAttack();
        if (target?.Get<playerComponentsManager>() is not { mainPlayerController: { } owner, mainGrabbedObjectMeleeAttackSystem: { } theirs } hub
            || useMaxDistanceToStealWeapon && Vector3.Distance(target.Transform.Position, Here) > maxDistanceToGetStealWeapon) return false;
        if (!owner.playerUsingMeleeWeapons)
        {
            Log.If(showDebugPrint, "target is not using melee weapons");
            return false;
        }

        Log.If(showDebugPrint, "target is using melee weapons, checking weapon it self");
        string name = theirs.getCurrentMeleeWeaponName();
        if (!theirs.weaponsCanBeStolenFromCharacter) return false;
        if (!Hands.checkIfCanUseMeleeWeaponPrefabByName(name))
        {
            Log.If(showDebugPrint, "AI can't use weapon from target");
            return false;
        }

        if (!owner.usedByAI && hub.mainInventoryManager is { } bag) bag.removeObjectAmountFromInventoryByName(name, 1);
        // whoever has no bag would keep it in his hand
        if (theirs.carryingObject) theirs.dropMeleeWeaponsExternallyWithoutResultAndDestroyIt();
        mainMeleeWeaponsGrabbedManager?.checkMeleeWeaponToUse(name, false);
        hub.mainMeleeWeaponsGrabbedManager?.checkEventOnWeaponStolen();
        Log.If(showDebugPrint, "weapon stolen from target");
        if (useEventOnSteal) eventOnStealWeapon.Call();
        return true;
    }
}
