namespace Qorvel;

/// <summary>Drives along a path over the ground, and backs out of where it can't turn.</summary>
public partial class vehicleAINavMesh
{
    /// <summary>What it backs away from, and metres ahead of its middle in which it looks for that.</summary>
    public int obstacleInFrontLayermask;
    public float obstacleInFrontRaycastDistance = 2, obstacleInFrontRaycastOffset = 2;
    /// <summary>Waits as long as one of these stands before it.</summary>
    public bool stopIfCertainObstacleLayerDetected;
    public int layermaskToStopIfDetected;
    public float capsuleCastRadiusToStopIfDetected, capsuleCastDistanceToStopIfDetected;
    /// <summary>Seconds that it backs at most, and from then on until it may again.</summary>
    public float reversingAccelereationDuration = 3, minWaitToActivateReversing = 2;

    [RunTime] public bool reversingActiveTemporaly, obstacleToStopDetected;
    [RunTime] public float lastTimeReversingActive, lastTimeReversingDisabled;
    /// <summary>How it steered when it began to back; 0 for not at all.</summary>
    [RunTime] public float lastSteerDirection;

    /// <summary>At half its height, since vehicles are measured from the ground.</summary>
    Vector3 Bonnet => vehicleTransform.Position + vehicleTransform.Forward * obstacleInFrontRaycastOffset
        + vehicleTransform.Up * ((mainVehicleHudManager?.halfSize.Y ?? 0) / 2);

    /// <summary>Once a frame, when it is known where to go.</summary>
    public override void updateAIControllerInputValues()
    {
        if (usingTrackActive) return;
        if (!followingTarget || m_Target == null)
        {
            Idle();
            return;
        }
        MeasureSpeed();
        var way = AIMoveInput.moveInput.WithY(0);
        float speed = SpeedAt(MathF.Min(way.Length(), NextBend()));
        if (layersToGoRound != 0) speed = MathF.Min(speed, LookAhead());
        m_Target.Position = pathCorners.Count > 1 ? pathCorners[1] : pathCorners.Count == 1 ? pathCorners[0]
            : currentTarget != null ? currentTarget.Position : vehicleTransform.Position;
        if (way != default) m_Target.Rotation = Quaternion.Look(way);
        if (inTheWay != null) m_Target.Position = Beside(inTheWay);

        var (axes, _) = SteerAtTarget(speed);
        float off = AngleOf(desiredVelocity, vehicleTransform.Forward);
        bool backs = reversingActiveTemporaly;
        if (backs) Back(ref axes, off);
        else if (MayBack && (off > 70 || off > 60 && currentVelocity.Length() < 10) && checkIfObstacleInFront())
        {
            (reversingActiveTemporaly, lastTimeReversingActive) = (true, Time.Now);
            lastSteerDirection = MathF.Abs(axes.X) > .1f ? axes.X : 0;
            Log.If(showVehicleDebugPrint, "reversing direction from obstacle and direction too off");
        }
        obstacleToStopDetected = !backs && stopIfCertainObstacleLayerDetected && checkIfObstacleToStopInFront();
        if (BacksOff()) Give(new(-axes.X, -1), -1, 0);
        else if (obstacleToStopDetected) Give(default, 0, 1);
        else Give(axes, axes.Y, 0);
    }

    public bool checkIfObstacleInFront() =>
        Physics.Ray(Bonnet, vehicleTransform.Forward, obstacleInFrontRaycastDistance, obstacleInFrontLayermask, triggers: false);

    public bool checkIfObstacleToStopInFront() =>
        Physics.TouchesCapsule(Bonnet, Bonnet + vehicleTransform.Forward * capsuleCastDistanceToStopIfDetected, capsuleCastRadiusToStopIfDetected,
            layermaskToStopIfDetected, triggers: false);

    /// <summary>A corner ahead slows it down like the end of its way, the more the sharper it is.</summary>
    float NextBend()
    {
        if (pathCorners.Count < 3) return float.PositiveInfinity;

        Vector3 to = (pathCorners[1] - vehicleTransform.Position).WithY(0), on = (pathCorners[2] - pathCorners[1]).WithY(0);
        float sharp = Maths.Share(10, 90, AngleOf(to, on));
        return sharp == 0 ? float.PositiveInfinity : (to.Length() + 6) / sharp;
    }

    bool MayBack => lastTimeReversingDisabled == 0 || Time.Now > lastTimeReversingDisabled + minWaitToActivateReversing;

    void Back(ref Vector2 axes, float off)
    {
        if (lastSteerDirection != 0) axes.X = -lastSteerDirection;
        axes.Y = -axes.Y;

        string ends = lastSteerDirection == 0 && off > 170 && Time.Now > lastTimeReversingActive + .5f ? "after movement in opposite direction"
            : off < 45 ? "from right angle"
            : Time.Now > lastTimeReversingActive + reversingAccelereationDuration ? "after wait time" : null;
        if (ends is null) return;

        Log.If(showVehicleDebugPrint, "disabling reversing direction " + ends);
        (reversingActiveTemporaly, lastTimeReversingDisabled) = (false, Time.Now);
        lastSteerDirection = 0;
    }

    void ForgetReversing()
    {
        reversingActiveTemporaly = false;
        lastSteerDirection = lastTimeReversingActive = lastTimeReversingDisabled = 0;
    }

    static float AngleOf(Vector3 a, Vector3 b) => a.Length() * b.Length() < 1e-15f ? 0 : Vector3.Angle(a, b);
}
