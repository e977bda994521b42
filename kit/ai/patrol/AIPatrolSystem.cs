namespace Qorvel;

/// <summary>Leads an AI character from one point of its patrol to the next.</summary>
public class AIPatrolSystem : Behaviour
{
    public bool paused;
    public float minDistanceToNextPoint = .6f;
    public float patrolSpeed = .2f;
    public float returnToPatrolSpeed = 1;
    public bool moveOnReversePatrolDirectionEnabled;
    /// <summary>Keeps to its own group of points when it looks for the closest one.</summary>
    public bool useCurrentPatrolIndexOnStart;
    public int currentPatrolIndex;
    /// <summary>Waits as long as set here, not as the route says.</summary>
    public bool useGeneralWaitTime = true;
    public float generalWaitTimeBetweenPoints;
    /// <summary>From the end of a group on to the next one.</summary>
    public bool moveBetweenPatrolsInOrder = true;
    public bool changeBetweenPointRandomly = true;
    /// <summary>One arrival in this many and one leads on to a point drawn at random.</summary>
    public int changeRandomlyProbability = 1;
    /// <summary>Changes to another point on its way, too, every so many seconds.</summary>
    public bool useTimeToChangeBetweenPointRandomly;
    public float fixedTimeToChangeBetweenPatrols;
    public bool useRandomTimeToChangePatrol;
    public AIWayPointPatrol patrolPath;
    /// <summary>By default the object with this component.</summary>
    public Transform AICharacter;
    public AINavMesh mainAINavmesh;

    [RunTime] public bool returningToPatrol;
    /// <summary>A first point has been chosen.</summary>
    [RunTime] public bool patrolAssigned;
    [RunTime] public Transform currentWayPoint;
    [RunTime] public int currentWaypointIndex;
    /// <summary>Waits at a point.</summary>
    [RunTime] public bool settingNextPoint;

    Routine movement;
    float lastTimeChanged;

    List<AIWayPointPatrol.patrolElementInfo> Groups => patrolPath == null ? [] : patrolPath.patrolList;
    List<Transform> Points => currentPatrolIndex >= 0 && currentPatrolIndex < Groups.Count ? Groups[currentPatrolIndex].wayPoints : [];

    protected override void OnCreate()
    {
        if (AICharacter == null) AICharacter = Transform;
        if (mainAINavmesh == null) mainAINavmesh = AICharacter.Get<AINavMesh>();
    }

    protected override void OnStart()
    {
        if (patrolPath != null) setClosestWayPoint();
    }

    protected override void OnFrame()
    {
        if (paused || !patrolAssigned || settingNextPoint) return;

        if (AICharacter == null || mainAINavmesh == null)
        {
            Enabled = false;
            return;
        }
        // whatever else the character does now comes first
        if (mainAINavmesh.patrollingPaused || !mainAINavmesh.patrolling) return;

        if (currentWayPoint == null) setClosestWayPoint();
        else if (HasArrived())
        {
            if (returningToPatrol) setReturningToPatrolState(false);
            if (changeBetweenPointRandomly && Chance.Range(0, changeRandomlyProbability + 1) == 0) setNextRandomWaypoint();
            else setNextWaypoint();
        }

        if (changeBetweenPointRandomly && useTimeToChangeBetweenPointRandomly && !useRandomTimeToChangePatrol
            && Time.Now > lastTimeChanged + fixedTimeToChangeBetweenPatrols)
        {
            lastTimeChanged = Time.Now;
            setNextRandomWaypoint();
        }
    }

    public void setClosestWayPoint()
    {
        if (paused) return;

        StopWaiting();
        currentWayPoint = closestWaypoint(AICharacter.Position);
        patrolAssigned = currentWayPoint != null;
        if (!patrolAssigned) return;

        setCurrentPatrolTarget(currentWayPoint);
        mainAINavmesh?.setPatrolSpeed(patrolSpeed);
    }

    /// <summary>Hurries until it is back on its patrol.</summary>
    public void setReturningToPatrolState(bool state)
    {
        returningToPatrol = state;
        mainAINavmesh?.setPatrolSpeed(state ? returnToPatrolSpeed : patrolSpeed);
    }

    public void pausePatrolStateOnAI()
    {
        paused = true;
        // or the end of the wait would call the character back from whatever it does then
        StopWaiting();
        mainAINavmesh?.setPatrolState(false);
    }

    public void resumePatrolStateOnAI()
    {
        paused = false;
        // what had held it was a noise or an action from before
        mainAINavmesh?.setPatrolPauseState(false);
        setClosestWayPoint();
    }

    public void pauseOrPlayPatrol(bool state) => paused = state;
    public bool isPatrolPaused() => paused;

    public void setNextWaypoint() => GoOn(ChooseNext);
    public void setNextRandomWaypoint() => GoOn(ChooseAnother);

    /// <summary>Makes it the present point, and its group the present one.</summary>
    public Transform closestWaypoint(Vector3 currentPosition)
    {
        Transform closest = null;
        float least = float.MaxValue;
        var groups = Groups;
        for (int group = 0; group < groups.Count; group++)
        {
            if (useCurrentPatrolIndexOnStart && group != currentPatrolIndex) continue;

            var points = groups[group].wayPoints;
            for (int i = 0; i < points.Count; i++)
            {
                if (points[i] == null || Vector3.DistanceSquared(points[i].Position, currentPosition) is var distance && distance >= least) continue;

                closest = points[i];
                least = distance;
                currentPatrolIndex = group;
                currentWaypointIndex = i;
            }
        }
        return closest;
    }

    /// <summary>Goes on with the next group, at its point that is closest.</summary>
    public void setNextPatrolList()
    {
        StopWaiting();
        currentPatrolIndex = GroupAfter(currentPatrolIndex);
        bool kept = useCurrentPatrolIndexOnStart;
        useCurrentPatrolIndexOnStart = true;
        if (closestWaypoint(AICharacter.Position) is { } closest) setCurrentPatrolTarget(currentWayPoint = closest);
        useCurrentPatrolIndexOnStart = kept;
    }

    public void setCurrentPatrolTarget(Transform newTarget)
    {
        mainAINavmesh?.setPatrolTarget(newTarget);
        mainAINavmesh?.setPatrolState(true);
    }

    /// <summary>A point that stands in a wall or too high is reached where no path leads nearer.</summary>
    bool HasArrived() =>
        Vector3.Distance(AICharacter.Position, currentWayPoint.Position) < minDistanceToNextPoint
        || mainAINavmesh.currentTarget == currentWayPoint && mainAINavmesh.IsAtEndOfPath;

    void GoOn(Action choose)
    {
        StopWaiting();
        if (mainAINavmesh == null || mainAINavmesh.patrollingPaused) return;

        float seconds = useGeneralWaitTime || patrolPath == null ? generalWaitTimeBetweenPoints : patrolPath.waitTimeBetweenPoints;
        if (seconds > 0) StartRoutine(ref movement, WaitAndGoOn(seconds, choose));
        else GoOnNow(choose);
    }

    IEnumerator<Wait> WaitAndGoOn(float seconds, Action choose)
    {
        mainAINavmesh.removeTarget();
        settingNextPoint = true;
        yield return Wait.Seconds(seconds);
        settingNextPoint = false;
        if (!paused && !mainAINavmesh.patrollingPaused && mainAINavmesh.patrolling) GoOnNow(choose);
    }

    void GoOnNow(Action choose)
    {
        choose();
        if (Points.Count == 0) return;

        currentWaypointIndex = Math.Clamp(currentWaypointIndex, 0, Points.Count - 1);
        setCurrentPatrolTarget(currentWayPoint = Points[currentWaypointIndex]);
    }

    void StopWaiting()
    {
        StopRoutine(ref movement);
        settingNextPoint = false;
    }

    void ChooseNext()
    {
        currentWaypointIndex += moveOnReversePatrolDirectionEnabled ? -1 : 1;
        if (currentWaypointIndex >= 0 && currentWaypointIndex < Points.Count) return;

        if (moveBetweenPatrolsInOrder) currentPatrolIndex = GroupAfter(currentPatrolIndex);
        currentWaypointIndex = moveOnReversePatrolDirectionEnabled ? Points.Count - 1 : 0;
    }

    void ChooseAnother()
    {
        currentPatrolIndex = Another(currentPatrolIndex, Groups.Count);
        if (Points.Count == 0) currentPatrolIndex = GroupAfter(currentPatrolIndex);
        currentWaypointIndex = Another(currentWaypointIndex, Points.Count);
    }

    /// <summary>The next group that has points.</summary>
    int GroupAfter(int index)
    {
        for (int i = 1; i <= Groups.Count; i++)
            if (Groups[(index + i) % Groups.Count].wayPoints.Count > 0) return (index + i) % Groups.Count;
        return index;
    }

    /// <summary>Draws one of so many, but not the present one if there are others.</summary>
    static int Another(int present, int count)
    {
        if (present >= count) return Chance.Range(0, count);

        int drawn = Chance.Range(0, count - 1);
        return drawn >= present && count > 1 ? drawn + 1 : drawn;
    }
}
