namespace Qorvel;

/// <summary>How near the character comes to its target, and how fast it goes there.</summary>
public partial class AINavMesh
{
    /// <summary>Metres from which on a character hurries as much as it can.</summary>
    const float FullSpeedDistance = 20;

    public float minDistanceToFriend, minDistanceToEnemy, minDistanceToObjects;
    /// <summary>Whoever comes nearer than this makes the character back away.</summary>
    public float minDistanceToMoveBack;
    /// <summary>Once arrived, the character waits until its target is so much farther away than it has to be.</summary>
    public bool useMinDistanceOffsetItTargetReached;
    public float currentDistanceToTargetOffset;
    // a target that can't be seen is approached to this share of the distance, and no nearer than this
    public float minDistanceToTargetNotVisibleMultiplier = .5f;
    public float minDistanceToTargetNotVisibleClamp = 1.5f;
    /// <summary>Friends are approached more slowly the nearer they are.</summary>
    public bool smoothSpeedWhenCloseToTarget = true;

    [RunTime] public float currentDistanceToTarget, currentMinDistance;
    /// <summary>Where the character is walked to a point for its own sake, it neither stops nor backs away before it.</summary>
    [RunTime] public bool calculateMoveValueWithDirectionToTargetActive;
    [RunTime] public bool rangeToTargetReached;
    [RunTime] public bool useHalfMinDistance;
    [RunTime] public float navSpeed = 1;

    float originalMinDistanceToFriend, originalMinDistanceToEnemy;
    float? customMinDistance, customNavMeshSpeed;

    public float getCurrentDistanceToTarget() => currentDistanceToTarget;

    public void setDistanceToEnemy(float newDistance) => minDistanceToEnemy = originalMinDistanceToEnemy = newDistance;
    public void setMinDistanceToEnemyFromEditor(float newValue) => minDistanceToEnemy = newValue;

    /// <summary>For targets that are large themselves.</summary>
    public void setExtraMinDistanceState(bool state, float extraDistance)
    {
        float extra = state ? extraDistance : 0;
        minDistanceToFriend = originalMinDistanceToFriend + extra;
        minDistanceToEnemy = originalMinDistanceToEnemy + extra;
    }

    public void enableCustomMinDistance(float newDistance) => customMinDistance = newDistance;
    public void disableCustomMinDistance() => customMinDistance = null;
    public void enableCustomNavMeshSpeed(float newValue) => customNavMeshSpeed = newValue;
    public void disableCustomNavMeshSpeed() => customNavMeshSpeed = null;
    public void resetCustomSpeedAndDistanceValues() => customMinDistance = customNavMeshSpeed = null;
    /// <summary>For one frame, the character goes nearer to see better.</summary>
    public void enableHalfMinDistance() => useHalfMinDistance = true;
    public void setUseMinDistanceOffsetItTargetReachedState(bool state) => useMinDistanceOffsetItTargetReached = state;
    public void setCalculateMoveValueWithDirectionToTargetActiveState(bool state) => calculateMoveValueWithDirectionToTargetActive = state;
    public bool isCalculateMoveValueWithDirectionToTargetActive() => calculateMoveValueWithDirectionToTargetActive;

    /// <summary>Where to go in this frame, and how fast; false where the character is near enough.</summary>
    bool ChooseDestination(out Vector3 destination)
    {
        destination = targetCurrentPosition + targetTransformUp * .1f;
        if (patrolling)
        {
            navSpeed = patrollingPaused ? 0 : patrolSpeed;
            return true;
        }
        if (runFromTarget)
        {
            destination = currentPosition + DirectionToFlee() * minDistanceToRunFromTarget;
            navSpeed = smoothSpeedWhenCloseToTarget ? Math.Clamp(FullSpeedDistance / currentDistanceToTarget, .1f, 1) : 1;
            return true;
        }

        currentMinDistance = StopDistance();
        float share = Math.Clamp(currentDistanceToTarget / FullSpeedDistance, .1f, 1);
        float limit = currentMinDistance + (rangeToTargetReached ? currentDistanceToTargetOffset : 0);
        if (currentDistanceToTarget > limit || leavingSpaceToPartner || calculateMoveValueWithDirectionToTargetActive || IsBehindWall(destination, limit))
        {
            navSpeed = smoothSpeedWhenCloseToTarget && !leavingSpaceToPartner ? share : 1;
            rangeToTargetReached = false;
            return true;
        }
        if (targetIsObject || currentDistanceToTarget >= minDistanceToMoveBack) return false;

        destination += AwayFromTarget() * (minDistanceToMoveBack + 1);
        navSpeed = share;
        return true;
    }

    void Arrive()
    {
        Stand();
        HidePath();
        usingSamplePosition = false;
        if (targetIsObject) removeTarget();
        rangeToTargetReached = useMinDistanceOffsetItTargetReached;
    }

    float StopDistance()
    {
        float distance = customMinDistance ?? (targetIsObject ? minDistanceToObjects : targetIsFriendly ? minDistanceToFriend : minDistanceToEnemy);
        if (!useHalfMinDistance) return distance;

        useHalfMinDistance = false;
        return Math.Min(distance, Math.Max(distance * minDistanceToTargetNotVisibleMultiplier, minDistanceToTargetNotVisibleClamp));
    }

    /// <summary>Whether the target is near, but the way to it isn't: on the other side of a wall, on the floor above.</summary>
    bool IsBehindWall(Vector3 destination, float limit)
    {
        if (!agent.Map.Raycast(currentPosition, destination, agent.AreaMask, out _)
            && MathF.Abs(currentPosition.Y - targetCurrentPosition.Y) < agent.Map.Settings.Height) return false;

        return updateCurrentNavMeshPath(destination) && agent.Path.Status == NavStatus.Complete && agent.RemainingDistance > limit + 1.5f;
    }
}
