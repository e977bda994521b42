namespace Qorvel;

/// <summary>Which of its enemies it has in its sights.</summary>
public partial class manageAITarget
{
    /// <summary>Seconds from one choice among several to the next, and metres by which somebody behind a wall counts as farther away.</summary>
    const float ChoosesEvery = .2f, Hidden = 1000;

    /// <summary>Added to the ball's radius while a target is spotted.</summary>
    public float extraFieldOfViewRadiusOnSpot;
    /// <summary>Layers of whatever hides a target, and its own.</summary>
    public int layerToCheckRaycastToViewTarget;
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
    /// <summary>Whoever is out of sight for so many seconds has escaped; 0 for nobody.</summary>
    public float timeToLoseHiddenTarget;
    /// <summary>Seconds for which somebody who has come back to life is left alone.</summary>
    public float timeToSpareRevived;

    public bool alertFactionOnSpotted;
    public float alertFactionRadius = 10;
    public bool useEventsOnSpotted;
    public EventList eventOnSpotted = new(), eventOnNoTargetsToAttack = new();

    /// <summary>Nothing stands between.</summary>
    [RunTime] public bool seeingCurrentTarget;

    SceneObject previousEnemy;
    float nextChoice, lastSeen;

    void ChooseTarget()
    {
        if (Time.Now >= nextChoice || enemyToShoot == null || !enemies.Contains(enemyToShoot) || !IsWorthAShot(enemyToShoot))
        {
            nextChoice = Time.Now + ChoosesEvery;
            enemyToShoot = FindNearest();
        }
        // nobody else has been noticed yet just because the one before has gone
        if (enemyToShoot == null || onSpotted && enemyToShoot != previousEnemy && !seeingCurrentTarget)
        {
            if (onSpotted) LoseTarget();
            return;
        }

        if (enemyToShoot != previousEnemy) (targetIsVehicle, targetIsCharacter) = (applyDamage.isVehicle(enemyToShoot), applyDamage.isCharacter(enemyToShoot));
        // while it only suspects somebody, it looks there
        if (onSpotted || !checkingThreat) placeToShoot = AimAt(enemyToShoot);
        previousEnemy = enemyToShoot;
        if (!onSpotted)
        {
            if (Notices(enemyToShoot)) targetAdquired();
        }
        else if (seeingCurrentTarget) lastSeen = Time.Now;
        else if (timeToLoseHiddenTarget > 0 && Time.Now > lastSeen + timeToLoseHiddenTarget) LoseTarget();
    }

    static Transform AimAt(SceneObject target) => applyDamage.getPlaceToShoot(target) is { IsDestroyed: false } place ? place : target.Transform;

    SceneObject FindNearest()
    {
        SceneObject nearest = null;
        float least = float.PositiveInfinity;
        bool sees = false;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            if (enemy == null)
            {
                enemies.RemoveAt(i);
                continue;
            }
            if (!IsWorthAShot(enemy)) continue;

            bool seen = !checkRaycastToViewTarget || checkIfTargetIsPhysicallyVisible(enemy);
            float distance = Vector3.Distance(enemy.Transform.Position, Transform.Position) + (seen ? 0 : Hidden);
            if (distance < least)
            {
                nearest = enemy;
                least = distance;
                sees = seen;
            }
        }
        seeingCurrentTarget = sees;
        return nearest;
    }

    // who sits in a vehicle is aimed at by way of it; and the dead may get up again
    bool IsWorthAShot(SceneObject enemy) => enemy.ActiveInScene && !applyDamage.checkIfDead(enemy) && !IsSpared(enemy)
        && enemy.Get<playerController>() is not { driving: true } && (!applyDamage.isVehicle(enemy) || applyDamage.getVehicleDriver(enemy) != null);

    bool IsSpared(SceneObject enemy) =>
        timeToSpareRevived > 0 && enemy.Get<health>() is { lastTimeDead: > 0 } life && Time.Now < life.lastTimeDead + timeToSpareRevived;

    bool Notices(SceneObject target)
    {
        if (!seeingCurrentTarget) return false;

        bool onGuard = hasBeenAttacked || enemyAlertActive || hackFailed;
        var way = target.Transform.Position - Transform.Position;
        bool inView = hasBeenAttacked || enemyAlertActive || ignoreVisionRangeActive || rayCastPosition == null
            || Vector3.Angle(rayCastPosition.Forward.OnPlane(Transform.Up), way.OnPlane(Transform.Up)) < visionRange / 2;
        if (!inView && way.Length() >= minDistanceToAdquireTarget) return false;
        if (target.Get<playerController>() is not { } character) return true;

        return inView ? character.isCharacterVisibleToAI() && (onGuard || checkingThreat || !character.crouching)
            : allowDetectionWhenTooCloseEvenNotVisible || character.isCharacterVisibleToAI();
    }

    bool checkIfTargetIsPhysicallyVisible(SceneObject target)
    {
        var from = Transform.Position + Transform.Up;
        var way = AimAt(target).Position - from;
        return Physics.Ray(from + way * checkIfTargetIsPhysicallyVisibleRadius, way, out var hit, float.PositiveInfinity, layerToCheckRaycastToViewTarget,
            triggers: false) && Whole(hit.SceneObject) == target;
    }

    void targetAdquired()
    {
        resetCheckThreatValues();
        placeToShoot = AimAt(enemyToShoot);
        onSpotted = true;
        lastSeen = Time.Now;
        hasBeenAttacked = enemyAlertActive = hackFailed = false;
        fovTrigger?.Radius = MathF.Max(originalFOVRadius, Vector3.Distance(enemyToShoot.Transform.Position, Transform.Position) + extraFieldOfViewRadiusOnSpot);
        viewTrigger?.SceneObject.Active = false;
        suspects.Clear();
        SceneObject.Send("setOnSpottedState", true);
        factionManager?.addDetectedEnemyFromFaction(enemyToShoot);
        setCharacterStateIcon(surprisedCharacterStateName);
        if (alertFactionOnSpotted) factionManager?.alertFactionOnSpotted(alertFactionRadius, enemyToShoot, Transform.Position);
        if (useEventsOnSpotted) eventOnSpotted.Call();
    }

    void LoseTarget()
    {
        factionManager?.removeDetectedEnemyFromFaction(previousEnemy);
        onSpotted = hackFailed = false;
        previousEnemy = null;
        placeToShoot = null;
        fovTrigger?.Radius = originalFOVRadius;
        viewTrigger?.SceneObject.Active = true;
        SceneObject.Send("setOnSpottedState", false);
        if (useEventsOnSpotted) eventOnNoTargetsToAttack.Call();
    }
}
