/*
 * Picks the nearest known enemy and prepares the character to deal with it. ChooseTarget asks
 * FindNearestEnemy, drops a target that is dead, switched off or out of reach in a vehicle, and
 * then looks out for it or goes after it. Steps needed once per target are guarded by
 * currentEnemyInfoStored, which is cleared when the target changes or its aiming place is lost.
 * TakeOver must run before IsOutOfReachInVehicle and KeepDistanceFrom, because both read the
 * target fields it fills.
 */
namespace Qorvel;

/// <summary>The choice among the enemies that were found: the nearest one.</summary>
public partial class findObjectivesSystem
{
    public class enemyInfo
    {
        public string Name = "";
        /// <summary>The character, or the vehicle of which a part was found.</summary>
        public SceneObject enemyGameObject;
        public Transform enemyTransform;
        public Transform placeToShoot;
        public healthManagement enemeyHealthManagement;
        public playerController enemyPlayerController;
        public float lastTimeEnemyVisible;
        public float characterRadius;
        public bool isCharacter, isVehicle, isOtherType;
        public List<SceneObject> vehicleParts = [];
    }

    /// <summary>Found and not lost since, in that order; the second list tells more of each.</summary>
    [RunTime] public List<SceneObject> enemies = [];
    /// <summary>
    /// Index i here and in enemies belongs to the same enemy. FindNearestEnemy removes from both by
    /// one index, so whoever adds or removes must keep them in step.
    /// </summary>
    [RunTime] public List<enemyInfo> enemyInfoList = [];

    [RunTime] public SceneObject targetToAttack;
    /// <summary>Where on it to look and aim.</summary>
    [RunTime] public Transform placeToShoot;
    [RunTime] public playerController currentPlayerController;
    [RunTime] public vehicleHUDManager currentVehicleToAttack;
    [RunTime] public bool targetIsCharacter, targetIsVehicle, targetIsOtherType;
    /// <summary>Fetches a weapon or something else first; enemies wait.</summary>
    [RunTime] public bool searchingWeapon, searchingObject;

    /// <summary>
    /// The target of the last choice, kept to notice when another enemy has become the nearest.
    /// </summary>
    SceneObject previousEnemy;
    Vector3 currentEnemyPosition;
    /// <summary>The target is known with all that follows from what it is, and the navigation has it.</summary>
    bool currentEnemyInfoStored;

    public SceneObject getCurrentTargetToAttack() => targetToAttack;
    public void setSearchigWeaponState(bool state) => searchingWeapon = state;
    public bool isSearchingWeapon() => searchingWeapon;
    public void setSearchingObjectState(bool state) => searchingObject = state;
    public bool isSearchingObject() => searchingObject;

    void ChooseTarget()
    {
        if (enemies.Count == 0)
        {
            // A target that was spotted or fled from needs the full clearing. One that was merely
            // chosen has its references emptied here, once, since previousEnemy is null
            // afterwards.
            if (onSpotted || runningAway) removeTargetInfo();
            else if (previousEnemy is not null)
            {
                previousEnemy = targetToAttack = null;
                placeToShoot = null;
            }
            EndFlightFromNoise();
            return;
        }

        // Also null when all enemies stand at LongDistance or farther; the present target then
        // stays as it is.
        if (FindNearestEnemy() is not { } enemy) return;

        targetToAttack = enemy.enemyGameObject;
        if (targetToAttack != previousEnemy)
        {
            currentEnemyInfoStored = false;
            previousEnemy = targetToAttack;
            lastTimeEnemyVisible = enemy.lastTimeEnemyVisible;
        }
        // An aiming place can vanish while its owner remains. It is then looked up anew, and
        // clearing the flag makes the steps for a new target run again.
        if (!currentEnemyInfoStored || placeToShoot == null)
        {
            currentEnemyInfoStored = false;
            if (enemy.placeToShoot == null) enemy.placeToShoot = applyDamage.getPlaceToShoot(targetToAttack) ?? enemy.enemyTransform;
            placeToShoot = enemy.placeToShoot;
        }
        currentEnemyPosition = enemy.enemyTransform.Position;

        // The removal ends this call, and the next one chooses among those who are left.
        if (!targetToAttack.ActiveInScene || enemy.enemeyHealthManagement is { } health && health.checkIfDeadWithHealthManagement())
        {
            removeEnemy(targetToAttack);
            return;
        }

        if (!currentEnemyInfoStored) TakeOver(enemy);
        if (IsOutOfReachInVehicle()) return;
        if (!currentEnemyInfoStored) KeepDistanceFrom(enemy);

        // LookOutForTarget may set onSpotted, so it is tested a second time, and a new target
        // spotted here can be pursued in the same call.
        if (!onSpotted)
        {
            LookOutForTarget();
            if (!onSpotted)
            {
                currentEnemyInfoStored = true;
                return;
            }
        }
        if (!currentEnemyInfoStored) GoAfterTarget(enemy.enemyTransform);
        currentEnemyInfoStored = true;
    }

    /// <summary>The one found first where two are equally near. Whoever is gone is forgotten.</summary>
    enemyInfo FindNearestEnemy()
    {
        // Backwards, so that removing an entry does not shift those not yet tested.
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            if (enemies[i] != null) continue;

            enemies.RemoveAt(i);
            enemyInfoList.RemoveAt(i);
            Log.Info("remove");
        }

        enemyInfo nearest = null;
        // Squares keep the order of the distances without a root: 3 and 4 compare as 9 and 16. The
        // limit is squared to match.
        float least = LongDistance * LongDistance;
        var position = AITransform.Position;
        foreach (var enemy in enemyInfoList)
        {
            float distance = Vector3.DistanceSquared(position, enemy.enemyTransform.Position);
            if (distance < least) (nearest, least) = (enemy, distance);
        }
        return nearest;
    }

    /// <summary>
    /// Fields that do not fit the kind of target become null, so no driver or vehicle of the
    /// previous target lingers. A vehicle whose health component is not a vehicleHUDManager also
    /// leaves null, and the later steps have a fallback for that.
    /// </summary>
    void TakeOver(enemyInfo enemy)
    {
        targetIsCharacter = enemy.isCharacter;
        targetIsVehicle = enemy.isVehicle;
        targetIsOtherType = enemy.isOtherType;
        currentPlayerController = targetIsCharacter ? enemy.enemyPlayerController : null;
        currentVehicleToAttack = targetIsVehicle ? enemy.enemeyHealthManagement as vehicleHUDManager : null;
    }

    /// <summary>Whoever drives is hunted by way of the vehicle, and an empty vehicle not at all.</summary>
    bool IsOutOfReachInVehicle()
    {
        if (currentPlayerController is { driving: true } driver)
        {
            // The vehicle takes the driver's place if he was already spotted; otherwise he is
            // simply dropped. It enters by way of its collider through checkTriggerInfo, unless it
            // is an enemy already.
            var vehicle = onSpotted ? driver.currentVehicle : null;
            removeEnemy(targetToAttack);
            if (vehicle != null && !enemies.Contains(vehicle) && vehicle.Get<vehicleHUDManager>()?.getVehicleCollider() is { } part)
                checkTriggerInfo(part, true);
            return true;
        }

        // Lets through whatever is not a vehicle and any vehicle with a driver. Without a
        // vehicleHUDManager, the driver is asked for through applyDamage.
        if (!targetIsVehicle || (currentVehicleToAttack?.isBeingDriven ?? applyDamage.getVehicleDriver(targetToAttack) != null)) return false;

        removeEnemy(targetToAttack);
        return true;
    }

    void KeepDistanceFrom(enemyInfo enemy)
    {
        float size = enemy.characterRadius;
        if (enemy.isVehicle)
        {
            size = currentVehicleToAttack?.vehicleRadius ?? 0;
            // Close fighters come nearer: a vehicle radius of 4 gives them a distance of 2, while
            // those who fight from afar keep 4.
            if (!FightsFromAfar) size /= 2;
        }
        setExtraMinDistanceState(size > 0, size);
        AINavMeshManager.setExtraMinDistanceState(size > 0, size);
        if (!enemy.isVehicle) return;

        // Attack ranges must exceed the distance at which the navigation stops, or the character
        // would halt too far away to strike. With minDistanceToEnemy at 5, a melee range of 3
        // rises to 5.1, and one of 6 stays.
        float reach = AINavMeshManager.minDistanceToEnemy + .1f;
        minDistanceToCloseCombat = MathF.Max(minDistanceToCloseCombat, reach);
        minDistanceToMelee = MathF.Max(minDistanceToMelee, reach);
    }

    void GoAfterTarget(Transform target)
    {
        if (avoidEnemies)
        {
            AINavMeshManager.avoidTarget(target);
            AINavMeshManager.setAvoidTargetState(true);
            // Lets ChooseTarget clear everything through removeTargetInfo once no enemy is left.
            runningAway = true;
            checkEventOnSpottedStateChange();
        }
        else
        {
            AINavMeshManager.setTarget(target);
            AINavMeshManager.setTargetType(false, false);
        }
        AINavMeshManager.setPatrolState(false);
        checkEventsToSendTargetDetected(true, targetToAttack);
    }
}
