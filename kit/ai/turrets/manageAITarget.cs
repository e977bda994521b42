namespace Qorvel;

/// <summary>Finds the enemies around a turret, and tells it by messages when it has one in its sights and when nobody is left.</summary>
public class manageAITarget : Behaviour
{
    /// <summary>How fast the eye turns to its target.</summary>
    const float EyeSpeed = 10;

    /// <summary>The eye.</summary>
    public Transform rayCastPosition;
    /// <summary>Whoever comes into this ball is noticed.</summary>
    public SphereCollider fovTrigger;
    /// <summary>Added to the ball's radius while a target is spotted.</summary>
    public float extraFieldOfViewRadiusOnSpot;
    /// <summary>Layers of whatever can be a target, and of whatever hides it.</summary>
    public int layerToCheckTargets, layerToCheckRaycastToViewTarget;
    public bool checkRaycastToViewTarget = true;
    /// <summary>The share of the way to the target at which a look begins, so that it doesn't end at the turret itself.</summary>
    public float checkIfTargetIsPhysicallyVisibleRadius = .2f;
    /// <summary>Degrees, from one side to the other.</summary>
    public float visionRange = 90;
    /// <summary>Nearer than this, somebody behind it is noticed too,</summary>
    public float minDistanceToAdquireTarget = 2;
    /// <summary>even if hidden.</summary>
    public bool allowDetectionWhenTooCloseEvenNotVisible;
    public bool ignoreVisionRangeActive;

    public bool alertFactionOnSpotted;
    public float alertFactionRadius = 10;
    public bool useEventsOnSpotted;
    public EventList eventOnSpotted = new(), eventOnNoTargetsToAttack = new();

    /// <summary>Its own, when empty.</summary>
    public characterFactionManager factionManager;

    [RunTime] public bool onSpotted, paused;
    [RunTime] public SceneObject enemyToShoot;
    /// <summary>Where on it to aim.</summary>
    [RunTime] public Transform placeToShoot;
    /// <summary>Those at hand; those of some faction who mean no harm; and whoever ever was an enemy.</summary>
    [RunTime] public List<SceneObject> enemies = [], notEnemies = [], fullEnemyList = [];
    /// <summary>It knows of its target without having seen it.</summary>
    [RunTime] public bool hasBeenAttacked, enemyAlertActive;

    SceneObject previousEnemy;
    float originalFOVRadius;

    protected override void OnStart()
    {
        factionManager ??= Get<characterFactionManager>();
        originalFOVRadius = fovTrigger?.Radius ?? 0;
    }

    protected override void OnFrame()
    {
        if (paused) return;

        ChooseTarget();
        if (!onSpotted || placeToShoot == null || rayCastPosition == null) return;

        var turn = Quaternion.Look(placeToShoot.Position - rayCastPosition.Position, Transform.Up);
        rayCastPosition.Rotation = Quaternion.Blend(rayCastPosition.Rotation, turn, Maths.Approach(EyeSpeed, Time.FrameTime));
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!paused && Counts(other)) Notice(Whole(other.SceneObject));
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!Counts(other)) return;

        removeEnemy(Whole(other.SceneObject));
        notEnemies.Remove(Whole(other.SceneObject));
    }

    // the turret's other parts are touched as well
    bool Counts(Collider other) => Physics.TouchedWith == fovTrigger && !other.IsTrigger && Layers.Has(layerToCheckTargets, other.SceneObject.Layer);

    static SceneObject Whole(SceneObject found) => applyDamage.getCharacterOrVehicle(found) ?? found;

    void Notice(SceneObject found)
    {
        if (IsEnemy(found, attacks: false)) addEnemy(found);
        else if (!notEnemies.Contains(found) && found.Get<characterFactionManager>() is not null) notEnemies.Add(found);
    }

    /// <summary>Whoever sits in a vehicle is found by way of it.</summary>
    bool IsEnemy(SceneObject found, bool attacks)
    {
        if (fullEnemyList.Contains(found)) return true;

        var side = found.Get<characterFactionManager>() ?? applyDamage.getVehicleDriver(found)?.Get<characterFactionManager>();
        return side is not null && factionManager != null
            && (attacks ? factionManager.isAttackerEnemy(side.factionName) : factionManager.isCharacterEnemy(side.factionName));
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

    /// <summary>Its faction sees others with new eyes.</summary>
    public void checkCharactersAroundAI()
    {
        foreach (var other in notEnemies.ToArray()) enemyDetected(other);
    }

    /// <summary>Bound to the damage event that passes the attacker.</summary>
    public void checkShootOrigin(SceneObject attacker)
    {
        if (attacker == null || onSpotted || !IsEnemy(attacker, attacks: true)) return;

        addEnemy(attacker);
        factionManager?.addDetectedEnemyFromFaction(attacker);
        hasBeenAttacked = true;
    }

    public void pauseAI(bool state) => paused = state;

    void ChooseTarget()
    {
        enemyToShoot = FindNearest();
        if (enemyToShoot == null)
        {
            if (onSpotted) LoseTarget();
            return;
        }

        if (placeToShoot == null || enemyToShoot != previousEnemy) placeToShoot = applyDamage.getPlaceToShoot(enemyToShoot) ?? enemyToShoot.Transform;
        previousEnemy = enemyToShoot;
        if (!onSpotted && Sees(enemyToShoot)) targetAdquired();
    }

    SceneObject FindNearest()
    {
        SceneObject nearest = null;
        float least = float.PositiveInfinity;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            if (enemy == null)
            {
                enemies.RemoveAt(i);
                continue;
            }
            float distance = Vector3.DistanceSquared(enemy.Transform.Position, Transform.Position);
            if (distance < least && IsWorthAShot(enemy)) (nearest, least) = (enemy, distance);
        }
        return nearest;
    }

    // who sits in a vehicle is aimed at by way of it; and the dead may get up again
    static bool IsWorthAShot(SceneObject enemy) => enemy.ActiveInScene && !applyDamage.checkIfDead(enemy)
        && enemy.Get<playerController>() is not { driving: true } && (!applyDamage.isVehicle(enemy) || applyDamage.getVehicleDriver(enemy) != null);

    bool Sees(SceneObject target)
    {
        if (checkRaycastToViewTarget && !checkIfTargetIsPhysicallyVisible(target)) return false;

        bool onGuard = hasBeenAttacked || enemyAlertActive;
        var way = target.Transform.Position - Transform.Position;
        bool inView = onGuard || ignoreVisionRangeActive || rayCastPosition == null || Vector3.Angle(rayCastPosition.Forward, way) < visionRange / 2;
        if (!inView && way.Length() >= minDistanceToAdquireTarget) return false;
        if (target.Get<playerController>() is not { } character) return true;

        return inView ? character.isCharacterVisibleToAI() && (onGuard || !character.crouching)
            : allowDetectionWhenTooCloseEvenNotVisible || character.isCharacterVisibleToAI();
    }

    bool checkIfTargetIsPhysicallyVisible(SceneObject target)
    {
        var from = Transform.Position + Transform.Up;
        var way = placeToShoot.Position - from;
        return Physics.Ray(from + way * checkIfTargetIsPhysicallyVisibleRadius, way, out var hit, float.PositiveInfinity, layerToCheckRaycastToViewTarget,
            triggers: false) && Whole(hit.SceneObject) == target;
    }

    void targetAdquired()
    {
        onSpotted = true;
        hasBeenAttacked = enemyAlertActive = false;
        fovTrigger?.Radius = MathF.Max(originalFOVRadius, Vector3.Distance(enemyToShoot.Transform.Position, Transform.Position) + extraFieldOfViewRadiusOnSpot);
        SceneObject.Send("setOnSpottedState", true);
        factionManager?.addDetectedEnemyFromFaction(enemyToShoot);
        if (alertFactionOnSpotted) factionManager?.alertFactionOnSpotted(alertFactionRadius, enemyToShoot, Transform.Position);
        if (useEventsOnSpotted) eventOnSpotted.Call();
    }

    void LoseTarget()
    {
        factionManager?.removeDetectedEnemyFromFaction(previousEnemy);
        (onSpotted, previousEnemy, placeToShoot) = (false, null, null);
        fovTrigger?.Radius = originalFOVRadius;
        SceneObject.Send("setOnSpottedState", false);
        if (useEventsOnSpotted) eventOnNoTargetsToAttack.Call();
    }
}
