namespace Qorvel;

/// <summary>When the behaviour of the present way to fight may strike: by distance, sight and angle.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Metres beyond its reach at which an attack is given up.</summary>
    const float ReachToLeave = 2;

    /// <summary>Seconds: nobody notices any sooner who has come out from behind something.</summary>
    const float BetweenLooks = .08f;

    /// <summary>Nearer than this along its path, the character faces a target that it sees.</summary>
    public float minDistanceToLookAtTarget = 6;

    // Whoever fights from afar shoots from where it stands where the way round is much longer than the straight one.
    public bool attackAlwaysOnPlace;
    public float maxRaycastDistanceToAlwaysAttackOnPlace = 200;
    public float minDistanceToAttackOnPlace = 3;
    public float maxDistanceToAttackOnPlace = 8;
    public float maxRaycastDistanceToAttackOnPlace = 7;

    public bool useMinAngleToTargetToAttack = true;
    /// <summary>Degrees, from one side of the sector in front to the other.</summary>
    public float minAngleToTargetToAttack = 60;

    [RunTime] public float currentDistanceToTarget, currentPathDistanceToTarget;
    [RunTime] public float currentAngleWithTarget;
    [RunTime] public bool targetIsVisible;
    /// <summary>Shoots from where it stands.</summary>
    [RunTime] public bool attackTargetDirectly;
    [RunTime] public bool canUseAttackActive;
    [RunTime] public bool insideMinDistanceToAttack;
    /// <summary>The attack's reach was entered, and not left for good since.</summary>
    [RunTime] public bool minRangeToActivateAttackBehaviorActive;
    [RunTime] public bool lookingAtTargetPosition;

    SceneObject lookedAt;
    float looksAgain, seenAt;

    public void setAttackAlwaysOnPlace(bool state) => attackAlwaysOnPlace = state;
    public void toggleAttackAlwaysOnPlace() => attackAlwaysOnPlace = !attackAlwaysOnPlace;
    public bool isAttackAlwaysOnPlace() => attackAlwaysOnPlace;
    public bool isAttackTargetDirectlyActive() => attackTargetDirectly;
    public void setLookingAtTargetPositionState(bool state) => lookingAtTargetPosition = state;
    public bool isLookingAtTargetPosition() => lookingAtTargetPosition;

    /// <summary>Whether the target stands in front.</summary>
    public bool checkIfMinimumAngleToAttack()
    {
        if (targetToAttack == null) return false;
        if (!useMinAngleToTargetToAttack || targetIsVehicle) return true;

        var up = AITransform.Up;
        var way = (targetToAttack.Transform.Position - AITransform.Position).OnPlane(up);
        currentAngleWithTarget = Vector3.SignedAngle(AITransform.Forward, way, up);
        return MathF.Abs(currentAngleWithTarget) < minAngleToTargetToAttack / 2;
    }

    /// <summary>-1 while no target is spotted.</summary>
    public float getDistanceToTarget() =>
        onSpotted && targetToAttack != null ? Vector3.Distance(AITransform.Position, targetToAttack.Transform.Position) : -1;

    public float getRemainingPathDistanceToTarget() =>
        AINavMeshManager?.getRemainingPathDistanceToTarget() is { } distance and >= -1 ? distance : getDistanceToTarget();

    public float getCurrentDistanceToTarget() => AINavMeshManager?.currentDistanceToTarget ?? 0;

    public void updateCurrentPathDistanceToTargetValue()
    {
        if (onSpotted && targetToAttack != null) currentDistanceToTarget = getDistanceToTarget();
        currentPathDistanceToTarget = AINavMeshManager?.getRemainingPathDistanceToTarget() ?? -1;
        if (currentPathDistanceToTarget < 0) currentPathDistanceToTarget = currentDistanceToTarget;
    }

    public Vector3 getCurrentEnemyPosition() => currentEnemyPosition;
    public float getVerticalDistanceToCurrentEnemyPosition() =>
        currentEnemyPosition == default ? 0 : MathF.Abs(AITransform.Position.Y - currentEnemyPosition.Y);
    public bool getCanReachCurrentTargetValue() => AINavMeshManager is { canReachCurrentTarget: true };

    public bool FightsFromAfar => attackType is AIAttackType.weapons or AIAttackType.powers;
    /// <summary>With whatever: a bow is held like a blade.</summary>
    public bool Shoots => FightsFromAfar || attackType == AIAttackType.melee && currentMeleeWeaponAtDistance;

    /// <summary>One frame of an armed mind: at peace it looks after what it noticed, in a fight it strikes when it can.</summary>
    void Fight()
    {
        if (!onSpotted)
        {
            if (IsWatchingSomebody()) return;
            if (checkingNoiseActive) LookAroundAtNoise();
            else if (!AINavMeshManager.anyTargetToReach()) GoOn();
            UpdateStrafing(false);
            return;
        }

        if (!lookingAtTargetPosition && !randomWalkPositionActive) lookAtDirection(AINavMeshManager.currentMovementDirection);
        if (targetToAttack == null) return;

        updateCurrentPathDistanceToTargetValue();
        attackTargetDirectly = targetIsVisible = false;
        if (Time.Now >= looksAgain || lookedAt != targetToAttack)
        {
            looksAgain = Time.Now + BetweenLooks;
            lookedAt = targetToAttack;
            seenAt = LookAtTargetFrom(LongDistance);
        }
        if (seenAt < float.PositiveInfinity) lastTimeEnemyVisible = Time.Now;
        if (Shoots) ShootFromHere();
        AINavMeshManager.ignoreGetClosestPositionIfTargetCantBeReached = attackTargetDirectly;

        if (LosesHiddenTarget(targetIsVisible || seenAt <= currentFovRadius)) return;

        if (!attackTargetDirectly)
        {
            if (currentPathDistanceToTarget < minDistanceToLookAtTarget) setAttackMode(targetIsVisible || seenAt < float.PositiveInfinity);
            else
            {
                currentAIBehavior?.stopAim();
                if (insideMinDistanceToAttack) resetBehaviorStates();
                insideMinDistanceToAttack = lookingAtTargetPosition = false;
            }
        }
        UpdateStrafing(true);
        if (changeAttackModeBasedOnDistanceToTarget) mainDhangeAIAttackModeByDistance.checkChangeAttackModeBasedOnDistanceToTarget();
    }

    /// <summary>One frame of an unarmed mind, which runs away if that is its nature.</summary>
    void Flee()
    {
        if (checkingNoiseActive && !onSpotted) LookAroundAtNoise();
        if (!avoidEnemies) return;

        if (!onSpotted)
        {
            IsWatchingSomebody();
            return;
        }

        if (!lookingAtTargetPosition) lookAtDirection(AINavMeshManager.currentMovementDirection);
        if (targetToAttack == null) return;

        targetIsVisible = checkIfTargetVisible(currentFovRadius);
        LosesHiddenTarget(targetIsVisible);
    }

    void ShootFromHere()
    {
        float detour = currentPathDistanceToTarget - currentDistanceToTarget;
        bool canReach = AINavMeshManager.canReachCurrentTarget;
        bool worthIt = attackAlwaysOnPlace || !canReach || detour > minDistanceToAttackOnPlace && detour < maxDistanceToAttackOnPlace;
        float reach = attackAlwaysOnPlace ? maxRaycastDistanceToAlwaysAttackOnPlace : maxRaycastDistanceToAttackOnPlace;
        if (!canReach) reach = MathF.Max(reach, maxRaycastDistanceToAttackOnPlace + currentFovRadius);

        targetIsVisible = attackTargetDirectly = worthIt && seenAt <= reach;
        AINavMeshManager.setPauseMoveNavMeshState(attackTargetDirectly);
        if (attackTargetDirectly) setAttackMode(true);
    }

    /// <summary>Whoever goes into stealth before the character's eyes is no target any more, but remains suspect.</summary>
    bool LosesHiddenTarget(bool visible)
    {
        if (!visible || currentPlayerController is not { } character) return false;

        AICanDetectCurrentTarget = canSeeTargetsOnStealthMode || !character.isCharacterInStealthMode();
        if (AICanDetectCurrentTarget) return false;

        var hidden = targetToAttack;
        removeEnemy(hidden);
        if (enemies.Count > 0) return true;

        removeTargetInfo();
        checkPossibleThreatValues(hidden);
        return true;
    }

    /// <summary>Tells the behaviour whether it may strike. An attack begins within its reach and ends well beyond.</summary>
    void setAttackMode(bool targetSeen)
    {
        if (AIDead || attackType == AIAttackType.none) return;

        bool closeCombat = attackType == AIAttackType.closeCombat;
        float range = FightsFromAfar ? minDistanceToDraw : closeCombat ? minDistanceToCloseCombat : minDistanceToMelee;
        float limit = !FightsFromAfar && AINavMeshManager.rangeToTargetReached ? range + AINavMeshManager.currentDistanceToTargetOffset : range;
        float distance = currentPathDistanceToTarget;

        if (distance <= limit) minRangeToActivateAttackBehaviorActive = insideMinDistanceToAttack = true;
        else if (distance > range + ReachToLeave) minRangeToActivateAttackBehaviorActive = insideMinDistanceToAttack = false;
        else if (closeCombat || distance > range + .3f) insideMinDistanceToAttack = false;

        if (minRangeToActivateAttackBehaviorActive) FaceTargetToStrike(targetSeen);
        else
        {
            canUseAttackActive = false;
            if (!FightsFromAfar) lookingAtTargetPosition = false;
        }

        if (BehaviorOf(attackType) is not { } behavior) return;

        behavior.updateAIBehaviorState();
        behavior.updateAIAttackState(canUseAttackActive);
        behavior.updateInsideRangeDistance(insideMinDistanceToAttack);
    }

    void FaceTargetToStrike(bool targetSeen)
    {
        if (!FightsFromAfar)
        {
            lookingAtTargetPosition = true;
            lookAtCurrentPlaceToShoot();
        }
        canUseAttackActive = checkIfMinimumAngleToAttack();
        if (targetSeen || targetIsVehicle && seeingCurrentTarget) return;

        canUseAttackActive = false;
        AINavMeshManager.enableHalfMinDistance();
    }
}
