/*
 * Holds the two routines that checkMovementCoroutine chooses between, and the steps they share.
 * Each calls SetOut when it turns to a point, which sets the speeds and a first target rotation;
 * LookFrom may then replace that rotation, and TurnBy turns the camera towards it. Straight moves
 * with GoTowards or CutTo, while AlongCurve takes positions from the spline and uses the waypoints
 * for speed, waits, looks and events. Both end in Finish unless they are stopped before.
 */
namespace Qorvel;

/// <summary>How the camera gets from place to place: straight, by cuts, or along a curve.</summary>
public partial class cameraWaypointSystem
{
    /// <summary>
    /// Metres from a place at which the camera counts as having arrived.
    /// </summary>
    const float There = .01f;

    public bool useBezierCurve;
    public BezierSpline spline;
    /// <summary>Seconds at a speed of 1.</summary>
    public float bezierDuration = 10;
    /// <summary>Somebody else tells how far along the curve it is, from 0 to 1; more than 1 ends it.</summary>
    public bool useExternalProgress;
    public Func<float> externalProgress;
    /// <summary>Else the curve begins where the camera is.</summary>
    public bool snapCameraToFirstSplinePoint;

    Vector3 targetDirection;
    Quaternion targetRotation;
    float currentMovementSpeed, currentRotationSpeed;

    /// <summary>
    /// Needs a loan, which checkMovementCoroutine makes before it starts either routine.
    /// </summary>
    Transform Eye => loan.Eye;

    IEnumerator<Wait> Straight()
    {
        for (currentWaypointIndex = 0; currentWaypointIndex < waypointList.Count; currentWaypointIndex++)
        {
            var point = waypointList[currentWaypointIndex];
            if (WaitFor(point) is > 0 and var rest) yield return Wait.Seconds(rest);
            // A waypoint that is empty or destroyed is passed over after its wait, without its
            // event.
            if (point.waypointTransform is not { IsDestroyed: false } goal) continue;

            SetOut(point);
            if (!point.smoothTransitionToNextPoint)
            {
                CutTo(point);
                if (point.timeOnFixedPosition > 0) yield return Wait.Seconds(point.timeOnFixedPosition);
            }
            else
                while (!GoTowards(point, goal.Position)) yield return Wait.Frame;

            if (point.useEventOnPointReached) point.eventOnPointReached.Call();
            // This frame lets a stop caused by the event take hold before the next point or
            // Finish.
            yield return Wait.Frame;
        }
        Finish();
    }

    IEnumerator<Wait> AlongCurve()
    {
        // A trip that can't begin still goes through Finish, so whoever waits for eventOnEnd isn't
        // left waiting.
        if (spline == null)
        {
            Log.Warning($"WARNING: {Name} has no curve to follow");
            Finish();
            yield break;
        }
        if (useExternalProgress && externalProgress is null)
        {
            Log.Error("useExternalProgress is set but no externalProgress func is assigned");
            Finish();
            yield break;
        }

        if (!snapCameraToFirstSplinePoint) spline.setInitialSplinePoint(Eye.Position);
        int previous = -1;
        for (float progress = 0; progress <= 1;)
        {
            // a list may be shorter than its curve
            currentWaypointIndex = Math.Min(spline.getPointIndex(progress), waypointList.Count - 1);
            var point = waypointList[currentWaypointIndex];
            if (previous != currentWaypointIndex)
            {
                // A point's event is called when the camera passes on to another point; at the
                // first one, previous is -1 and there is none to call.
                if (previous >= 0 && waypointList[previous].useEventOnPointReached) waypointList[previous].eventOnPointReached.Call();
                // what happens there may end it
                if (!waypointInProcess) yield break;

                previous = currentWaypointIndex;
                if (WaitFor(point) is > 0 and var rest) yield return Wait.Seconds(rest);
                SetOut(point);
            }

            float seconds = bezierDuration * currentMovementSpeed;
            // With bezierDuration 10 and speed 2 the curve takes 20 seconds, so a frame of .02
            // adds .001. Without any duration, 2 ends the loop after this pass.
            progress = useExternalProgress ? externalProgress() : seconds > 0 ? progress + Time.FrameTime / seconds : 2;
            // The last pass may overshoot, say to 1.02; it is drawn at 1, the end of the curve.
            Eye.Position = spline.GetPoint(MathF.Min(progress, 1));
            LookFrom(point);
            TurnBy(currentRotationSpeed * Time.FrameTime);
            yield return Wait.Frame;
        }
        Finish();
    }

    void Finish()
    {
        // Cleared first, so that the event finds the trip ended. If the event has already given
        // the camera back, resetCameraPosition does nothing.
        waypointInProcess = false;
        if (useEventOnEnd) eventOnEnd.Call();
        if (resetCameraPositionOnEnd) resetCameraPosition();
    }

    float WaitFor(cameraWaypointInfo point) => point.useCustomWaitTimeBetweenPoint ? point.waitTimeBetweenPoints : waitTimeBetweenPoints;

    void SetOut(cameraWaypointInfo point)
    {
        currentMovementSpeed = point.useCustomMovementSpeed ? point.movementSpeed : movementSpeed;
        currentRotationSpeed = point.useCustomRotationSpeed ? point.rotationSpeed : rotationSpeed;
        // The waypoint's own rotation is the target until LookFrom finds a direction. Without a
        // waypoint the former target stays.
        if (point.waypointTransform != null) targetRotation = point.waypointTransform.Rotation;
    }

    /// <returns>Whether it is there.</returns>
    bool GoTowards(cameraWaypointInfo point, Vector3 goal)
    {
        // MoveTowards stops at the goal: at speed 3, a frame of .02 moves the camera at most .06
        // metres.
        Eye.Position = currentMovementSpeed > 0 ? Vector3.MoveTowards(Eye.Position, goal, currentMovementSpeed * Time.FrameTime) : goal;
        // whoever waits for a turn that never comes would wait for ever
        if (LookFrom(point) || point.checkRotationIsReached)
            TurnBy(currentRotationSpeed <= 0 && point.checkRotationIsReached ? 1 : currentRotationSpeed * Time.FrameTime);
        return Vector3.Distance(Eye.Position, goal) < There && (!point.checkRotationIsReached || Quaternion.Angle(Eye.Rotation, targetRotation) < 1);
    }

    void CutTo(cameraWaypointInfo point)
    {
        Eye.Position = point.waypointTransform.Position;
        // LookFrom keeps the last direction when the point gives none, so the one from before the
        // cut is cleared.
        targetDirection = default;
        if (point.usePointToLook || point.rotateCameraToNextWaypoint)
        {
            if (LookFrom(point)) Eye.Rotation = targetRotation;
        }
        else Eye.Rotation = point.waypointTransform.Rotation;
    }

    /// <returns>False when there is nothing to look at.</returns>
    bool LookFrom(cameraWaypointInfo point)
    {
        // The order decides: a point to look at overrides the waypoint, and a custom target
        // replaces pointToLook, but just for points with usePointToLook.
        if (point.rotateCameraToNextWaypoint && point.waypointTransform != null) targetDirection = point.waypointTransform.Position - Eye.Position;
        var look = customTransformToLookActive && customTransformToLook != null ? customTransformToLook : point.pointToLook;
        if (point.usePointToLook && look != null) targetDirection = look.Position - Eye.Position;
        // Closer than .00001 metres there is no direction to turn to, and targetRotation stays as
        // it was.
        if (targetDirection.LengthSquared() < 1e-10f) return false;

        targetRotation = Quaternion.Look(targetDirection);
        return true;
    }

    /// <summary>
    /// Takes a share of the turn that is left, so it slows towards the end: speed 2 and a frame of
    /// .02 give 4 percent. The clamp keeps a long frame from turning too far.
    /// </summary>
    void TurnBy(float share) => Eye.Rotation = Quaternion.Blend(Eye.Rotation, targetRotation, Math.Clamp(share, 0, 1));
}
