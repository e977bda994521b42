namespace Qorvel;

/// <summary>Who is at hand, and who of them is an enemy.</summary>
public partial class manageAITarget
{
    /// <summary>Layers of whatever can be a target.</summary>
    public int layerToCheckTargets;

    /// <summary>Those at hand; those of some faction who mean no harm; and whoever ever was an enemy.</summary>
    [RunTime] public List<SceneObject> enemies = [], notEnemies = [], fullEnemyList = [];
    /// <summary>It knows of its target without having seen it.</summary>
    [RunTime] public bool hasBeenAttacked, enemyAlertActive;

    protected override void OnTriggerEnter(Collider other)
    {
        if (Physics.TouchedWith == fovTrigger && !other.IsTrigger) checkPossibleTarget(other.SceneObject);
    }

    protected override void OnTriggerExit(Collider other)
    {
        // the turret's other parts are touched as well
        if (Physics.TouchedWith != fovTrigger || other.IsTrigger || !canCheckSuspect(other.SceneObject.Layer)) return;

        removeEnemy(Whole(other.SceneObject));
        removeNotEnemy(Whole(other.SceneObject));
    }

    public bool canCheckSuspect(int suspectLayer) => Layers.Has(layerToCheckTargets, suspectLayer);

    /// <summary>As if it had just come near.</summary>
    public void checkPossibleTarget(SceneObject found)
    {
        if (paused || found == null || !canCheckSuspect(found.Layer)) return;

        found = Whole(found);
        if (IsEnemy(found, attacks: false)) addEnemy(found);
        else addNotEnemey(found);
    }

    public void addEnemy(SceneObject enemy)
    {
        if (enemy == null) return;

        notEnemies.Remove(enemy);
        if (!enemies.Contains(enemy)) enemies.Add(enemy);
        if (!fullEnemyList.Contains(enemy)) fullEnemyList.Add(enemy);
    }

    public void removeEnemy(SceneObject enemy)
    {
        factionManager?.removeDetectedEnemyFromFaction(enemy);
        enemies.Remove(enemy);
    }

    public void addNotEnemey(SceneObject notEnemy)
    {
        if (notEnemy != null && !notEnemies.Contains(notEnemy) && notEnemy.Get<characterFactionManager>() is not null) notEnemies.Add(notEnemy);
    }

    public void removeNotEnemy(SceneObject notEnemy) => notEnemies.Remove(notEnemy);

    public void enemyDetected(SceneObject enemy)
    {
        if (enemy != null && IsEnemy(enemy, attacks: false)) addEnemy(enemy);
    }

    /// <summary>Told by its faction.</summary>
    public void enemyAlert(SceneObject enemy)
    {
        enemyDetected(enemy);
        enemyAlertActive = true;
    }

    /// <summary>Its faction sees others with new eyes; whoever is no enemy any more is let go.</summary>
    public void checkCharactersAroundAI()
    {
        foreach (var other in fullEnemyList.ToArray())
            if (other == null || SideOf(other) is { } side && factionManager is { factionManagerAssigned: true } own && !own.isCharacterEnemy(side.factionName))
            {
                bool isNear = enemies.Contains(other);
                sendSignalToRemoveCharacterAsTarget(other);
                if (isNear) addNotEnemey(other);
            }
        foreach (var other in notEnemies.ToArray()) enemyDetected(other);
    }

    /// <summary>He has changed sides.</summary>
    public void sendSignalToRemoveCharacterAsTarget(SceneObject character)
    {
        removeEnemy(character);
        fullEnemyList.Remove(character);
        if (posibleThreat == character) resetCheckThreatValues();
    }

    /// <summary>Bound to the damage event that passes the attacker.</summary>
    public void checkShootOrigin(SceneObject attacker)
    {
        if (attacker == null || onSpotted || !IsEnemy(attacker, attacks: true)) return;

        addEnemy(attacker);
        factionManager?.addDetectedEnemyFromFaction(attacker);
        hasBeenAttacked = true;
    }

    static SceneObject Whole(SceneObject found) => applyDamage.getCharacterOrVehicle(found) ?? found;

    bool IsEnemy(SceneObject found, bool attacks)
    {
        if (fullEnemyList.Contains(found)) return true;

        return SideOf(found) is { } side && factionManager != null
            && (attacks ? factionManager.isAttackerEnemy(side.factionName) : factionManager.isCharacterEnemy(side.factionName));
    }

    /// <summary>Whoever sits in a vehicle is found by way of it.</summary>
    static characterFactionManager SideOf(SceneObject found) =>
        found.Get<characterFactionManager>() ?? applyDamage.getVehicleDriver(found)?.Get<characterFactionManager>();
}
