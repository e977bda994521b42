namespace Qorvel;

/// <summary>The way to the goal, or to the nearest point that can be reached.</summary>
public partial class AINavMesh
{
    /// <summary>Metres from the end of a path where a body may come to rest; any less, and it would circle round that point.</summary>
    const float Rest = .4f;

    /// <summary>A goal that has moved farther than this needs a new path at once.</summary>
    public float maxDistanceToRecalculatePath = 1;
    public float calculatePathRate = .5f;
    public float updateNavMeshPositionRate = .5f;
    public float updateNavMeshPositionRate2_5d = .6f;
    public bool getClosestPositionIfTargetCantBeReached = true;

    /// <summary>The first corner is where the path begins.</summary>
    [RunTime] public List<Vector3> pathCorners = [];
    [RunTime] public bool canReachCurrentTarget;
    /// <summary>On the way to the ground that is nearest to a target far from all ground.</summary>
    [RunTime] public bool usingSamplePosition;
    [RunTime] public bool ignoreGetClosestPositionIfTargetCantBeReached;

    bool resting;
    Transform plannedFor;
    Vector3 samplePosition, sampledFor;
    Vector3 lastPathTargetPosition;
    float lastTimeCalculatePath;

    /// <summary>No path leads any nearer.</summary>
    internal bool IsAtEndOfPath => followingTarget && plannedFor == currentTarget && agent.Path.Count > 0 && agent.RemainingDistance < Rest;

    bool GoesNearWhatCantBeReached => getClosestPositionIfTargetCantBeReached && !ignoreGetClosestPositionIfTargetCantBeReached && !locked2_5dModeActive;

    public bool getCanReachCurrentTargetValue() => canReachCurrentTarget;
    public void setIgnoreGetClosestPositionIfTargetCantBeReachedState(bool state) => ignoreGetClosestPositionIfTargetCantBeReached = state;

    /// <summary>Along the path; -100 while there is none to follow.</summary>
    public float getRemainingPathDistanceToTarget() =>
        followingTarget && !calculateMoveValueWithDirectionToTargetActive && pathCorners.Count > 1 ? agent.RemainingDistance : -100;

    /// <summary>To the next corner, for whoever drives along the path himself.</summary>
    public Vector3 getMovementDirection()
    {
        if (pathCorners.Count > 0 && Vector3.Distance(pathCorners[0], AITransform.Position) < .1f) pathCorners.RemoveAt(0);
        return pathCorners.Count == 0 ? default : (pathCorners[0] - AITransform.Position).Normalized;
    }

    /// <summary>Finds the way to the target anew, however new the old one is.</summary>
    public void recalculateSetAgentDestination()
    {
        if (currentTarget != null) Plan(currentTarget.Position + currentTarget.Up * .1f);
    }

    public void recalculatePath()
    {
        if (agent is { Enabled: true }) agent.IsStopped = false;
    }

    /// <summary>Heads for a point; a goal that hardly moves is looked at again only now and then.</summary>
    public void setAgentDestination(Vector3 targetPosition)
    {
        if (agent == null) return;

        if (agent.Transform != AITransform) agent.Transform.Position = AITransform.Position;
        float rate = locked2_5dModeActive && !canReachCurrentTarget ? Math.Max(updateNavMeshPositionRate, updateNavMeshPositionRate2_5d)
            : updateNavMeshPositionRate;
        if (IsNew(targetPosition) || Time.Now >= lastTimeCalculatePath + rate) Plan(targetPosition);
    }

    /// <summary>Looks for a path there; false if there is none.</summary>
    public bool updateCurrentNavMeshPath(Vector3 targetPosition)
    {
        if (agent == null) return false;

        if (pathCorners.Count == 0 || IsNew(targetPosition) || Time.Now >= lastTimeCalculatePath + calculatePathRate) Plan(targetPosition);
        return agent.Path.Status != NavStatus.Invalid;
    }

    bool IsNew(Vector3 goal) => Vector3.DistanceSquared(goal, lastPathTargetPosition) > maxDistanceToRecalculatePath * maxDistanceToRecalculatePath;

    void Plan(Vector3 goal)
    {
        lastPathTargetPosition = goal;
        lastTimeCalculatePath = Time.Now;
        agent.Destination = goal;
        pathCorners.Clear();
        pathCorners.AddRange(agent.Path.Corners);
    }

    /// <summary>One frame's way along the path.</summary>
    void GoTo(Vector3 destination)
    {
        if (!patrolling && (!targetIsFriendly || targetIsObject)) navSpeed = 1;
        navSpeed = customNavMeshSpeed ?? navSpeed;
        if (lookingPathAfterJump) (destination, navSpeed) = (landingPoint, 1);

        usingSamplePosition &= Vector3.Distance(destination, sampledFor) <= maxDistanceToRecalculatePath;
        bool found = FindWay(usingSamplePosition ? samplePosition : destination);
        if (!found && !usingSamplePosition && GoesNearWhatCantBeReached && agent.Map.Sample(destination, float.MaxValue, agent.AreaMask, out var ground))
        {
            (usingSamplePosition, samplePosition) = (true, ground.Position);
            sampledFor = destination;
            found = FindWay(samplePosition);
        }

        plannedFor = currentTarget;
        canReachCurrentTarget = agent.Path.Status == NavStatus.Complete && !usingSamplePosition;
        bool waits = !found || WaitsAtEnd();
        desiredVelocity = waits ? default : agent.DesiredVelocity;
        if (waits) Stand();
        else moveNavMesh(desiredVelocity * navSpeed, false, false);
        JumpAtLink();
        ShowPath();
    }

    bool FindWay(Vector3 goal)
    {
        setAgentDestination(goal);
        return updateCurrentNavMeshPath(goal);
    }

    /// <summary>
    /// Whether the character is at the end of its path; before a target that it can't reach some steps ahead, unless it
    /// wants to be as near as possible.
    /// </summary>
    bool WaitsAtEnd()
    {
        float limit = !canReachCurrentTarget && !GoesNearWhatCantBeReached ? 2 : resting ? 2 * Rest : Rest;
        return resting = Vector3.Distance(currentPosition, agent.Path[agent.Path.Count - 1]) < limit;
    }
}
