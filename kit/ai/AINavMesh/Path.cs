namespace Qorvel;

/// <summary>The way to the goal, or to the nearest point that can be reached.</summary>
public partial class AINavMesh
{
    /// <summary>A goal that has moved farther than this needs a new path at once.</summary>
    public float maxDistanceToRecalculatePath = 1;
    public float calculatePathRate = .5f;
    public float updateNavMeshPositionRate = .5f;
    public float updateNavMeshPositionRate2_5d = .6f;
    public bool getClosestPositionIfTargetCantBeReached = true;

    /// <summary>The first corner is where the path begins.</summary>
    [RunTime] public List<Vector3> pathCorners = [];
    [RunTime] public bool canReachCurrentTarget;
    [RunTime] public bool usingSamplePosition;
    [RunTime] public bool ignoreGetClosestPositionIfTargetCantBeReached;

    public bool getCanReachCurrentTargetValue() => canReachCurrentTarget;
    public void setIgnoreGetClosestPositionIfTargetCantBeReachedState(bool state) => ignoreGetClosestPositionIfTargetCantBeReached = state;

    /// <summary>Along the path; -100 while there is none to follow.</summary>
    public float getRemainingPathDistanceToTarget() => -100;
    public Vector3 getMovementDirection() => default;

    public void recalculateSetAgentDestination() { }
    public void recalculatePath() { }
    public void setAgentDestination(Vector3 targetPosition) { }
    public bool updateCurrentNavMeshPath(Vector3 targetPosition) => false;
}
