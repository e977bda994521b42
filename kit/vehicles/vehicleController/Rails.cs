/*
 * Carries a vehicle along a rail by setting its pose frame by frame instead of by forces.
 * receiveWayPoints has to hand over the rail before pickOrReleaseHoverboardVehicle can start Ride.
 * The ride ends when Ride runs out of marks and throws the vehicle off, or earlier through
 * JumpOffRail. Meanwhile the body is kinematic, gravity control is off and the camera's own
 * following is stopped, and the release gives all three back.
 */
namespace Qorvel;

/// <summary>Rides on rails that a vehicle touches.</summary>
public partial class vehicleController
{
    /// <summary>Metres beyond the last mark that it is carried, and from a mark at which it has arrived.</summary>
    const float BeyondEnd = 2, Arrived = .01f;

    public bool useHoverboardWaypointsEnabled;
    public float hoverboardWaypointsExtraRotation;
    public bool useCustomHoverboardCenterPoint;
    public Vector3 customHoverboardCenterPoint;
    public bool useHoverboardJumpClamp;
    public float hoverboardJumpForce = 500, hoverboardJumpClamp = 50;
    public bool resetVehicleTransformRotationAfterHoverboard, resetVehicleTransformRotationToIdentity;
    public float resetVehicleTransformRotationSpeed = 10;

    [RunTime] public bool usingHoverBoardWaypoint;
    [RunTime] public bool resetVehicleTransformRotationInProcess;

    hoverBoardWayPoints wayPointsManager;
    float lastTimeReleasedFromWaypoint;
    Routine hoverboardMovementCoroutine, rotateVehicleCoroutine;

    public virtual bool canUseHoverboardWaypoints() => useHoverboardWaypointsEnabled;
    public virtual float getLastTimeReleasedFromWaypoint() => lastTimeReleasedFromWaypoint;
    public virtual bool isUsingHoverBoardWaypoint() => usingHoverBoardWaypoint;
    public virtual void receiveWayPoints(hoverBoardWayPoints wayPoints) => wayPointsManager = wayPoints;

    public virtual void enterOrExitFromWayPoint(bool state)
    {
        usingHoverBoardWaypoint = state;
        if (mainVehicleGravityControl != null) mainVehicleGravityControl.Enabled = !state;
        // Ride places the vehicle itself; gravity and collisions would otherwise pull it off its
        // way.
        if (mainRigidbody != null) mainRigidbody.IsKinematic = state;
        // 0 for as long as it rides, then the moment of release.
        lastTimeReleasedFromWaypoint = state ? 0 : Time.Now;
        if (!resetVehicleTransformRotationAfterHoverboard) return;

        // An unfinished TurnUpright would write the rotation in the same frames as Ride.
        if (state) stopRotateVehicleCoroutine();
        else resetVehicleTransformRotation();
    }

    /// <param name="auto">The rail has ended, and throws it off.</param>
    public void pickOrReleaseHoverboardVehicle(bool state, bool auto)
    {
        // Only getting on needs marks; a release is never turned away.
        if (state && wayPointsManager is not { wayPoints.Count: > 0 }) return;

        // Before the push below, since a kinematic body takes no force.
        enterOrExitFromWayPoint(state);
        mainVehicleCameraController?.startOrStopFollowVehiclePosition(!state);
        if (state)
        {
            activeHoverboardMovement();
            return;
        }
        stopMoveThroughWayPointsCoroutine();
        // The mass cancels out: a forceAtEnd of 5 adds 5 metres a second to a light vehicle and a
        // heavy one alike.
        if (auto) mainRigidbody?.AddForce(Transform.Forward * (mainRigidbody.Mass * wayPointsManager.forceAtEnd), ForceMode.Impulse);
    }

    public void activeHoverboardMovement() => StartRoutine(ref hoverboardMovementCoroutine, Ride());
    public void stopMoveThroughWayPointsCoroutine() => StopRoutine(ref hoverboardMovementCoroutine);
    public void resetVehicleTransformRotation() => StartRoutine(ref rotateVehicleCoroutine, TurnUpright());

    public void stopRotateVehicleCoroutine()
    {
        StopRoutine(ref rotateVehicleCoroutine);
        // A stopped routine doesn't reach its own last line, so the flag is cleared here.
        resetVehicleTransformRotationInProcess = false;
    }

    /// <summary>Off the rail by the jump key.</summary>
    protected void JumpOffRail()
    {
        // Frees the body first, or the impulse below would have no effect.
        pickOrReleaseHoverboardVehicle(false, false);
        if (mainRigidbody == null) return;

        var force = (currentNormal + Transform.Forward) * (mainRigidbody.Mass * hoverboardJumpForce);
        // The clamp applies after the mass is multiplied in, so once it takes hold a heavier
        // vehicle leaves more slowly.
        mainRigidbody.AddForce(useHoverboardJumpClamp ? force.ClampLength(hoverboardJumpClamp) : force, ForceMode.Impulse);
    }

    IEnumerator<Wait> Ride()
    {
        // Kept for the whole ride, so the course stays the same if receiveWayPoints brings another
        // rail meanwhile.
        var rail = wayPointsManager;
        if (rail is not { wayPoints.Count: > 0 }) yield break;

        var marks = rail.wayPoints.ConvertAll(point => point.direction);
        int nearest = 0;
        for (int i = 1; i < marks.Count; i++)
            if (Vector3.DistanceSquared(marks[i].Position, Transform.Position) < Vector3.DistanceSquared(marks[nearest].Position, Transform.Position))
                nearest = i;

        // Goes against the marks only if the rail allows it and the vehicle faces more than 90
        // degrees away from the nearest one.
        bool back = rail.allowMovementOnBothDirections && MathF.Abs(Vector3.SignedAngle(Transform.Forward, marks[nearest].Forward, currentNormal)) > 90;
        int step = back ? -1 : 1, first = nearest;
        // Skips a mark already passed. With marks at 0, 10 and 20, a vehicle at 12 is nearest to
        // 10 but heads for 20; one at 8 going back heads for 0. Past the last mark the loop
        // doesn't run and it is thrown off at once.
        if (back || Vector3.Dot((Transform.Position - marks[nearest].Position).Normalized, marks[nearest].Forward) > 0) first += step;

        var extra = Transform.Up * hoverboardWaypointsExtraRotation;
        // Forwards it starts with the angles of the mark behind it. Identity is never applied:
        // going back sets its own turn in the loop, and beyond the end there is no loop.
        var turn = back || first >= marks.Count ? Quaternion.Identity : Quaternion.Euler(marks[Math.Max(first - 1, 0)].Angles + extra);
        float share = 1;
        for (int i = first; i >= 0 && i < marks.Count; i += step)
        {
            var mark = marks[i];
            bool last = i + step < 0 || i + step >= marks.Count;
            // The custom centre is added as it stands, in world axes, and doesn't turn with the
            // vehicle.
            var goal = mark.Position + (last ? mark.Forward * BeyondEnd : default) + (useCustomHoverboardCenterPoint ? customHoverboardCenterPoint : default);
            if (back) turn = Quaternion.Euler(Quaternion.Look(-mark.Forward, mark.Up).Angles + extra);
            while (Vector3.Distance(Transform.Position, goal) >= Arrived)
            {
                // A factor on movementSpeed, not a speed: with 10 there and a maximum of 2,
                // throttle brings it gradually towards 20. Without modifyMovementSpeedEnabled the
                // share stays 1.
                float wish = verticalAxis > 0 ? rail.maxMovementSpeed : verticalAxis < 0 ? rail.minMovementSpeed : 1;
                if (rail.modifyMovementSpeedEnabled) share = Maths.Lerp(share, wish, Time.FrameTime * rail.modifyMovementSpeed);
                currentSpeed = share * rail.movementSpeed;
                float way = currentSpeed * Time.FrameTime;
                // The same number serves as metres and as share of the turn: 10 metres a second
                // over 0.02 seconds moves it 0.2 metres and turns it by 0.2 of what is left.
                Transform.SetPose(Vector3.MoveTowards(Transform.Position, goal, way), Quaternion.Blend(Transform.Rotation, turn, way));
                // The camera doesn't follow by itself during a ride, so it is drawn along here at
                // the vehicle's pace.
                if (mainVehicleCameraController?.Transform is { } view) view.Position = Vector3.MoveTowards(view.Position, Transform.Position, way);
                yield return Wait.Frame;
            }
            // Forwards it turns to a mark's angles only after reaching it, whereas going back it
            // turns while approaching.
            if (!back) turn = Quaternion.Euler(mark.Angles + extra);
        }
        pickOrReleaseHoverboardVehicle(false, true);
    }

    IEnumerator<Wait> TurnUpright()
    {
        resetVehicleTransformRotationInProcess = true;
        var from = Transform.Rotation;
        // Keeps the heading and drops the tilt: right crossed with the normal is forward, laid
        // flat on the ground.
        var to = resetVehicleTransformRotationToIdentity ? Quaternion.Identity : Quaternion.Look(Vector3.Cross(Transform.Right, getNormal()), getNormal());
        for (float t = 0; t < 1;)
        {
            // Blends from the fixed start, so a speed of 10 takes a tenth of a second whatever the
            // angle. The speed must be above 0 for the loop to end.
            t += Time.FrameTime * resetVehicleTransformRotationSpeed;
            Transform.Rotation = Quaternion.Blend(from, to, t);
            yield return Wait.Frame;
        }
        resetVehicleTransformRotationInProcess = false;
    }
}
