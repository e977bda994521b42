namespace Qorvel;

/// <summary>A route through a scene that AI characters walk, in one or more groups of points.</summary>
public class AIWayPointPatrol : Behaviour
{
    public List<patrolElementInfo> patrolList = [];
    public float waitTimeBetweenPoints;
    /// <summary>The ground that points are put down on.</summary>
    public int layerMask;
    /// <summary>From one new point to the next, as the last one is turned.</summary>
    public Vector3 newWaypointOffset;
    public float surfaceAdjusmentOffset = .1f;

    public void addNewPatrol() { }
    public void addNewWayPoint(int index) { }
    public void removeWaypoint(int patrolIndex, int waypointIndex) { }
    public void clearWayPoint(int index) { }
    public void clearPatrolList() { }
    public void adjustWayPoints() { }

    public class patrolElementInfo
    {
        public string name = "";
        public Transform patrolTransform;
        public List<Transform> wayPoints = [];
    }
}
