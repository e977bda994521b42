namespace Qorvel;

/// <summary>
/// A platform that goes from one waypoint to the next, by itself, with somebody on it or when it is told to, and takes
/// along what stands on it.
/// </summary>
public partial class waypointPlatform : Carrier
{
    /// <summary>Metres from a waypoint at which it has been reached.</summary>
    const float Near = .01f;

    public bool platformActive = true;
    /// <summary>What moves; otherwise the own object.</summary>
    public Transform platformTransform;
    public List<Transform> wayPoints = [];
    public bool repeatWaypoints;
    /// <summary>From the last waypoint straight to the first, instead of the way back.</summary>
    public bool moveInCircles;
    public bool stopIfPlayerOutside;
    /// <summary>Seconds before it sets out for each waypoint.</summary>
    public float waitTimeBetweenPoints;
    /// <summary>Metres a second.</summary>
    public float movementSpeed;
    [Kept] public bool movingForward = true;
    /// <summary>It carries nobody, and goes only where a command sends it.</summary>
    public bool useJustToMovePlatform;

    /// <summary>Things with these tags below it set it going, and so does whatever has a body.</summary>
    public List<string> tagToCheckBelow = [];

    public bool useEventOnWaypointReached;
    public List<eventOnWaypointInfo> eventOnWaypointReachedList = [];
    public deviceStringAction deviceStringActionManager;

    [RunTime] public List<SceneObject> objectsDetectedBelowList = [];
    /// <summary>Where it is going.</summary>
    [RunTime] public Transform currentWaypoint;
    /// <summary>How many waypoints it has reached on this pass.</summary>
    [Kept, RunTime] public int currentPlatformIndex;

    public class eventOnWaypointInfo
    {
        public string Name = "";
        /// <summary>Counted from 1, in the direction of the pass.</summary>
        public int waypointToReach;
        public EventList eventOnWaypoint = new();
    }

    readonly List<Transform> currentPath = [];
    List<Transform> forwardPath = [], inversePath = [];
    Routine movement;
    bool activateMovementForward;

    protected override void OnStart()
    {
        platformTransform ??= Transform;
        deviceStringActionManager ??= Get<deviceStringAction>();
        forwardPath = [.. wayPoints];
        inversePath = [.. Enumerable.Reverse(wayPoints)];
        GoByItself();
    }

    // after it was put away for a while
    protected override void OnEnable() => GoByItself();

    protected override void OnFrame() => FollowMirror();

    public void checkMovementCoroutine(bool play)
    {
        stopPlatformMovement();
        if (!platformActive) return;

        LeadMirror(play);
        if (play) StartRoutine(ref movement, moveThroughWayPoints());
    }

    public void activatePlatformMovement()
    {
        if (currentPath.Count == 0) currentPath.AddRange(Rest(forwardPath));
        checkMovementCoroutine(true);
    }

    public void deactivatePlatformMovement() => checkMovementCoroutine(false);
    public void stopPlatformMovement() => StopRoutine(ref movement);

    /// <summary>There and back, by turns.</summary>
    public void activetMovementByButton()
    {
        activateMovementForward = !activateMovementForward;
        currentPath.Clear();
        currentPath.AddRange(Rest(activateMovementForward ? forwardPath : inversePath));
        setDeviceStringActionState(activateMovementForward);
        checkMovementCoroutine(true);
    }

    public void setDeviceStringActionState(bool state) => deviceStringActionManager?.changeActionName(state);

    public void disablePlatform()
    {
        stopPlatformMovement();
        platformActive = false;
        foreach (var area in SceneObject.GetAll<Collider>())
            if (area.IsTrigger) area.Enabled = false;
        Enabled = false;
    }

    public void addObjectDetectedBelow(SceneObject objectToCheck)
    {
        if (objectToCheck is null || objectsDetectedBelowList.Contains(objectToCheck)
            || !tagToCheckBelow.Contains(objectToCheck.Tag) && objectToCheck.Get<Body>() == null) return;

        objectsDetectedBelowList.Add(objectToCheck);
        currentPlatformIndex = 0;
        checkMovementCoroutine(true);
    }

    public void removeObjectDetectedBelow(SceneObject objectToCheck) => objectsDetectedBelowList.Remove(objectToCheck);

    void GoByItself()
    {
        if (forwardPath.Count > 0 && !stopIfPlayerOutside && !useJustToMovePlatform) checkMovementCoroutine(true);
    }

    IEnumerable<Transform> Rest(List<Transform> path) => path.Skip(currentPlatformIndex);

    IEnumerator<Wait> moveThroughWayPoints()
    {
        if (!useJustToMovePlatform)
        {
            currentPath.Clear();
            currentPath.AddRange(Rest(moveInCircles || movingForward ? forwardPath : inversePath));
        }
        if (currentPath.Count == 0)
        {
            LeadMirror(false);
            yield break;
        }

        foreach (var waypoint in currentPath.ToArray())
        {
            yield return Wait.Seconds(waitTimeBetweenPoints);

            currentWaypoint = waypoint;
            var (place, rotation) = (waypoint.Position, waypoint.Rotation);
            while (Vector3.Distance(platformTransform.Position, place) > Near)
            {
                float way = movementSpeed * Time.FrameTime;
                platformTransform.SetPose(Vector3.MoveTowards(platformTransform.Position, place, way),
                    Quaternion.Slerp(platformTransform.Rotation, rotation, Math.Clamp(way, 0, 1)));
                yield return Wait.Frame;
            }
            Reach(++currentPlatformIndex);
        }
        if (repeatWaypoints) checkMovementCoroutine(true);
    }

    void Reach(int index)
    {
        if (currentPlatformIndex >= wayPoints.Count) (currentPlatformIndex, movingForward) = (0, !movingForward);
        if (!useEventOnWaypointReached) return;

        foreach (var info in eventOnWaypointReachedList)
            if (info.waypointToReach == index) info.eventOnWaypoint.Call();
    }
}
