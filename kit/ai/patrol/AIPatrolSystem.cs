namespace Qorvel;

/// <summary>Leads an AI character from one point of its patrol to the next.</summary>
public class AIPatrolSystem : Behaviour
{
    public bool paused;
    public float minDistanceToNextPoint = .6f;
    public float patrolSpeed = .2f;
    public float returnToPatrolSpeed = 1;
    public bool moveOnReversePatrolDirectionEnabled;
    public bool useCurrentPatrolIndexOnStart;
    public int currentPatrolIndex;
    /// <summary>Waits as long as set here, not as the route says.</summary>
    public bool useGeneralWaitTime = true;
    public float generalWaitTimeBetweenPoints;
    public bool moveBetweenPatrolsInOrder = true;
    public float fixedTimeToChangeBetweenPatrols;
    public bool changeBetweenPointRandomly = true;
    /// <summary>One arrival in so many, and one, leads on to a point drawn at random.</summary>
    public int changeRandomlyProbability = 1;
    public bool useTimeToChangeBetweenPointRandomly;
    public bool useRandomTimeToChangePatrol;
    public AIWayPointPatrol patrolPath;
    public Transform AICharacter;
    public AINavMesh mainAINavmesh;

    [RunTime] public bool returningToPatrol;
    [RunTime] public bool patrolAssigned;
    [RunTime] public Transform currentWayPoint;
    [RunTime] public int currentWaypointIndex;
    [RunTime] public bool settingNextPoint;

    public void setClosestWayPoint() { }
    public void setReturningToPatrolState(bool state) { }
    public void pausePatrolStateOnAI() { }
    public void resumePatrolStateOnAI() { }
    public void pauseOrPlayPatrol(bool state) => paused = state;
    public bool isPatrolPaused() => paused;
    public void setNextWaypoint() { }
    public void setNextRandomWaypoint() { }
    public Transform closestWaypoint(Vector3 currentPosition) => null;
    public void setNextPatrolList() { }
    public void setCurrentPatrolTarget(Transform newTarget) { }
}
