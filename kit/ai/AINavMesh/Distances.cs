namespace Qorvel;

/// <summary>How near the character comes to its target, and how fast it goes there.</summary>
public partial class AINavMesh
{
    public float minDistanceToFriend, minDistanceToEnemy, minDistanceToObjects;
    /// <summary>Whoever comes nearer than this makes the character back away.</summary>
    public float minDistanceToMoveBack;
    /// <summary>Once arrived, the character waits until its target is so much farther away than it has to be.</summary>
    public bool useMinDistanceOffsetItTargetReached;
    public float currentDistanceToTargetOffset;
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

    public float getCurrentDistanceToTarget() => currentDistanceToTarget;

    public void setDistanceToEnemy(float newDistance) { }
    public void setMinDistanceToEnemyFromEditor(float newValue) => minDistanceToEnemy = newValue;
    public void setExtraMinDistanceState(bool state, float extraDistance) { }
    public void enableCustomMinDistance(float newDistance) { }
    public void disableCustomMinDistance() { }
    public void enableCustomNavMeshSpeed(float newValue) { }
    public void disableCustomNavMeshSpeed() { }
    public void resetCustomSpeedAndDistanceValues() { }
    /// <summary>For one frame, the character goes nearer to see better.</summary>
    public void enableHalfMinDistance() => useHalfMinDistance = true;
    public void setUseMinDistanceOffsetItTargetReachedState(bool state) => useMinDistanceOffsetItTargetReached = state;
    public void setCalculateMoveValueWithDirectionToTargetActiveState(bool state) => calculateMoveValueWithDirectionToTargetActive = state;
    public bool isCalculateMoveValueWithDirectionToTargetActive() => calculateMoveValueWithDirectionToTargetActive;
}
