/*
 * Leads a vehicle round a WaypointCircuit by moving a target for vehicleAI to steer at.
 * setTrackActiveState finds the circuit, resets the tracker and switches the AI, and OnFrame then
 * moves the target while waypointActive is set. SmoothAlongRoute slides it ahead of
 * progressDistance by a lead that grows with speed, and PointToPoint sets it on the waypoint of
 * progressNum.
 */
namespace Qorvel;

/// <summary>Moves what a driver steers at round a circuit, ahead of his vehicle.</summary>
public class WaypointProgressTracker : Behaviour
{
    public enum ProgressStyle { SmoothAlongRoute, PointToPoint }

    public bool waypointActive;
    /// <summary>Metres ahead of the vehicle, and more for each metre a second: where to steer, and the bend for which it has to slow down.</summary>
    public float lookAheadForTargetOffset = 5, lookAheadForTargetFactor = .1f, lookAheadForSpeedOffset = 10, lookAheadForSpeedFactor = .2f;
    public ProgressStyle progressStyle;
    /// <summary>Metres from a point at which the next one counts.</summary>
    public float pointToPointThreshold = 4;
    public vehicleAINavMesh vehicleAI;
    /// <summary>The driver's <see cref="vehicleAINavMesh.m_Target"/>.</summary>
    public Transform target;
    /// <summary>By default the first in the scene.</summary>
    public WaypointCircuit circuit;
    public Transform vehicleTransform;

    [RunTime] public WaypointCircuit.RoutePoint progressPoint;
    /// <summary>Along the way, since it began.</summary>
    [RunTime] public float progressDistance;
    [RunTime] public int progressNum;
    [RunTime] public float speed;

    /// <summary>
    /// Where the vehicle was in the frame before, from which OnFrame measures speed.
    /// </summary>
    Vector3 lastPosition;

    protected override void OnStart()
    {
        vehicleTransform ??= Transform;
        lastPosition = vehicleTransform.Position;
        if (waypointActive) setTrackActiveState(true);
    }

    protected override void OnFrame()
    {
        if (!waypointActive || circuit == null || target == null) return;

        var place = vehicleTransform.Position;
        if (progressStyle == ProgressStyle.PointToPoint)
        {
            // The remainder leads from the last point back to the first: with 5 points, 4 becomes
            // 0.
            if (Vector3.Distance(target.Position, place) < pointToPointThreshold) progressNum = (progressNum + 1) % circuit.numPoints;
            TakePoint();
        }
        else
        {
            // Without the test a frame of no length would divide by zero. The frame time is also
            // the weight, which smooths jumps: from 0, at 10 metres a second and frames of 0.02,
            // speed first rises to 0.2.
            if (Time.FrameTime > 0) speed = Maths.Lerp(speed, Vector3.Distance(place, lastPosition) / Time.FrameTime, Time.FrameTime);
            var ahead = circuit.GetRoutePoint(progressDistance + lookAheadForSpeedOffset + lookAheadForSpeedFactor * speed).direction;
            // At a speed of 20 the target lies 5 + 2 = 7 metres ahead of progressDistance, and its
            // direction is taken 10 + 4 = 14 metres ahead.
            target.Position = circuit.GetRoutePosition(progressDistance + lookAheadForTargetOffset + lookAheadForTargetFactor * speed);
            if (ahead != default) target.Rotation = Quaternion.Look(ahead);
        }
        progressPoint = circuit.GetRoutePoint(progressDistance);
        var passed = progressPoint.position - place;
        // Negative once the vehicle is past the progress point. With the point at 6, the vehicle
        // at 10 and the way along +x, the product is -4, and progress grows by 4, or by 2 in
        // SmoothAlongRoute. A vehicle that falls back never lowers it.
        if (Vector3.Dot(passed, progressPoint.direction) < 0)
            progressDistance += passed.Length() * (progressStyle == ProgressStyle.PointToPoint ? 1 : .5f);
        lastPosition = place;
    }

    public void setTrackActiveState(bool state)
    {
        circuit ??= Scenes.Find<WaypointCircuit>();
        // Without a circuit a start turns into a stop, which the AI is told as well.
        if (circuit == null) state = waypointActive = false;
        if (state)
        {
            resetTrackerState();
            if (vehicleAI is { useNavmeshActive: true }) vehicleAI.follow(target);
        }
        vehicleAI?.setDrivingState(state);
        vehicleAI?.setUsingTrackActive(state);
    }

    public void setWaypointActiveState(bool state)
    {
        // Set first, because setTrackActiveState takes it back if there is no circuit.
        waypointActive = state;
        setTrackActiveState(state);
    }

    public void activateTrackState()
    {
        // A second start would reset the progress made so far.
        if (!waypointActive) setWaypointActiveState(true);
    }

    public void stopTrackState()
    {
        if (waypointActive) setWaypointActiveState(false);
    }

    /// <summary>Begins where the vehicle is now.</summary>
    public void resetTrackerState()
    {
        if (circuit == null || target == null) return;

        vehicleTransform ??= Transform;
        if (progressStyle == ProgressStyle.PointToPoint) TakePoint();
        else
        {
            // Only a beginning: the next active frame moves the target ahead.
            target.SetPose(vehicleTransform.Position, vehicleTransform.Rotation);
            // Counts from the point before the nearest one, so it may lie behind the vehicle;
            // OnFrame catches up.
            progressDistance = circuit.getProgressValue(vehicleTransform.Position);
        }
    }

    /// <summary>
    /// progressNum has to be an index of waypointList, so the circuit needs at least one point.
    /// </summary>
    void TakePoint()
    {
        var point = circuit.waypointList[progressNum];
        target.SetPose(point.Position, point.Rotation);
    }
}
