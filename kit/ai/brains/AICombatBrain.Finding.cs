namespace Qorvel;

/// <remarks>Where it gets a weapon from when it has none left: from the ground, or from whom it fights.</remarks>
public abstract partial class AICombatBrain
{
    public bool searchWeaponsPickupsOnLevelIfNoWeaponsAvailable;
    public bool useMaxDistanceToGetPickupWeapon;
    public float maxDistanceToGetPickupWeapon;
    public bool useEventOnNoWeaponToPickFromScene;
    public EventList eventOnNoWeaponToPickFromScene = new();
    /// <summary>The second one: only when it has found none lying about either.</summary>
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

    [RunTime] public bool characterHasWeapons;
    /// <summary>On its way to one that lies somewhere.</summary>
    [RunTime] public bool searchingWeapon;
    [RunTime] public SceneObject currentWeaponToGet;

    /// <summary>What it couldn't take or reach, until it has another one.</summary>
    protected readonly List<SceneObject> refused = [];

    bool hasSearched;
    string currentWeaponNameToPick = "";
    float lastTimeWeaponPicked, searchesSince;

    // whoever fights with nothing but himself has all that he needs
    protected virtual bool HasWeapons => true;
    /// <summary>It may have begun to fight in another way.</summary>
    protected virtual bool IsFighting => true;

    /// <summary>What lies there for anybody to take, or null as long as something is on its way to the ground.</summary>
    protected virtual List<(SceneObject Thing, string Name)> FindLoose() => [];
    protected virtual bool CanUse(string weapon) => false;
    protected virtual bool IsFree(SceneObject weapon) => weapon.ActiveInScene;
    protected virtual void Take(SceneObject weapon, string name) { }

    /// <returns>Whether it has the weapon now that was in the hands of the other one.</returns>
    protected virtual bool TakeFrom(playerComponentsManager victim) => false;

    AINavMesh Legs => mainFindObjectivesSystem.AINavMeshManager;

    float Far(SceneObject thing) => Vector3.Distance(thing.Transform.Position, Legs.Transform.Position);

    protected bool IsNear(SceneObject weapon) => weapon.ActiveInScene && !refused.Contains(weapon)
        && (!useMaxDistanceToGetPickupWeapon || Far(weapon) <= maxDistanceToGetPickupWeapon);

    /// <summary>Looks for a weapon if it has none.</summary>
    protected void SeeToWeapon()
    {
        const float AfterPickup = .75f;

        if (!IsFighting || searchingWeapon || hasSearched || mainFindObjectivesSystem is not { } mind) return;
        if (IsSoonAfter(lastTimeWeaponPicked, AfterPickup))
        {
            Log.If(showDebugPrint, "NO; WAITING TO WEAPON PICKED\n\n");
            return;
        }

        lastTimeWeaponPicked = 0;
        characterHasWeapons = HasWeapons;
        if (!characterHasWeapons) FindAnother();
        mind.setLookingAtTargetPositionState(false);
    }

    void FindAnother()
    {
        if (!stealWeaponOnlyIfNotPickupsLocated && Steal()) return;

        bool tellsAfterwards = useEventsOnNoWeaponsAvailableAfterCheckWeaponsOnScene;
        if (!tellsAfterwards) TellOfNoWeapon();
        if (!IsFighting) return;

        if (searchWeaponsPickupsOnLevelIfNoWeaponsAvailable)
        {
            hasSearched = true;
            if (Search()) return;
            if (useEventOnNoWeaponToPickFromScene) eventOnNoWeaponToPickFromScene.Call();
        }
        if (stealWeaponOnlyIfNotPickupsLocated && Steal()) return;

        Log.If(showDebugPrint, "no weapons located or out of range, activating no weapons detected mode");
        if (tellsAfterwards) TellOfNoWeapon();
    }

    void TellOfNoWeapon()
    {
        if (useEventsOnNoWeaponsAvailable) eventOnNoWeaponsAvailable.Call();
    }

    /// <summary>Sets out for the nearest one that it can use and reach.</summary>
    /// <returns>False when there is none.</returns>
    bool Search()
    {
        Log.If(showDebugPrint, "checking if weapons found on scene");
        if (FindLoose() is not { } found)
        {
            hasSearched = false;
            return true;
        }

        found.RemoveAll(weapon => !IsNear(weapon.Thing));
        Log.If(showDebugPrint, found.Count == 0 ? "no pickups or physical objects found" : "weapons found on scene");
        found.Sort((one, other) => Far(one.Thing).CompareTo(Far(other.Thing)));
        foreach (var (thing, name) in found)
        {
            Log.If(showDebugPrint, $"checking if weapon with name {name} can be used");
            if (!CanUse(name)) Log.If(showDebugPrint, $"weapon {name} can't be used");
            else if (!Legs.updateCurrentNavMeshPath(thing.Transform.Position))
                Log.If(showDebugPrint, $"weapon to use located {name}, but can't be reached");
            else
            {
                resetStates();
                currentWeaponToGet = thing;
                currentWeaponNameToPick = name;
                searchingWeapon = true;
                searchesSince = Time.Now;
                mainFindObjectivesSystem.setSearchigWeaponState(true);
                GoToWeapon();
                Log.If(showDebugPrint, "weapon to use located, setting searching weapon state on AI");
                return true;
            }
        }
        return false;
    }

    void GoToWeapon()
    {
        Legs.setTarget(currentWeaponToGet.Transform);
        Legs.setTargetType(false, true);
        Legs.lookAtTaget(false);
    }

    protected void Fetch()
    {
        const float Reach = 1, GivesUp = 8;

        // somebody else may have taken it, or it lies where no way leads
        var weapon = currentWeaponToGet;
        if (weapon != null && IsFree(weapon) && Time.Now < searchesSince + GivesUp)
        {
            if (Far(weapon) >= Reach)
            {
                if (Legs.getCurrentTarget() != weapon.Transform) GoToWeapon();
                return;
            }
            if (mainFindObjectivesSystem.isActionActive()) return;

            Log.If(showDebugPrint, $"picking weapon {weapon.Name}");
            Take(weapon, currentWeaponNameToPick);
            lastTimeWeaponPicked = Time.Now;
        }

        characterHasWeapons = HasWeapons;
        if (characterHasWeapons) refused.Clear();
        else if (weapon != null) refused.Add(weapon);
        StopSearching();
        GoOnFighting(mainFindObjectivesSystem);
        Log.If(showDebugPrint, "Weapon picked, resuming state on AI");
    }

    /// <summary>It knows whom it needs the weapon for.</summary>
    static void GoOnFighting(findObjectivesSystem mind)
    {
        var fought = mind.targetToAttack;
        mind.setIgnoreVisionRangeActiveState(true);
        mind.resetAITargets();
        mind.setIgnoreVisionRangeActiveState(false);
        if (fought != null && !applyDamage.checkIfDead(fought)) mind.enemyAlert(fought);
    }

    protected void StopSearching()
    {
        if (searchingWeapon) mainFindObjectivesSystem?.setSearchigWeaponState(false);
        searchingWeapon = hasSearched = false;
        currentWeaponToGet = null;
    }

    /// <returns>Whether it has a weapon now.</returns>
    bool Steal()
    {
        if (!stealWeaponFromCurrentTarget) return false;

        Log.If(showDebugPrint, "Checking probability to steal weapon");
        if (Chance.Range(0, 100) >= probabilityToStealWeapon) return false;

        Log.If(showDebugPrint, "AI can check if steal object, checking target state");
        var target = mainFindObjectivesSystem.targetToAttack;
        if (target == null || target.Get<playerComponentsManager>() is not { } victim
            || useMaxDistanceToStealWeapon && Far(target) > maxDistanceToGetStealWeapon) return false;
        if (!TakeFrom(victim))
        {
            Log.If(showDebugPrint, "AI can't use weapon from target");
            return false;
        }

        Log.If(showDebugPrint, "weapon stolen from target");
        if (useEventOnSteal) eventOnStealWeapon.Call();
        // whoever loses this one too looks round again
        hasSearched = false;
        return characterHasWeapons = true;
    }
}
