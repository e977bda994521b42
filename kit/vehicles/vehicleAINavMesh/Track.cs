/*
 * On each physics step spent on a circuit, turns the distance or bend to m_Target into a wanted
 * speed, lets SteerAtTarget make axes of it and hands them to the vehicle through Give. Without a
 * target, or while driving is off, it idles with the handbrake on.
 */
namespace Qorvel;

/// <summary>Follows what a <see cref="WaypointProgressTracker"/> moves round a circuit ahead of it.</summary>
public partial class vehicleAINavMesh
{
    public enum BrakeCondition { NeverBrake, TargetDirectionDifference, TargetDistance }

    public bool vehicleAIActive = true;
    /// <summary>On the circuit, too, it plans ways over the ground.</summary>
    public bool useNavmeshActive;
    public BrakeCondition m_BrakeCondition = BrakeCondition.TargetDistance;
    public bool m_StopWhenTargetReached;
    /// <summary>Metres.</summary>
    public float m_ReachTargetThreshold = 2;

    [RunTime] public bool usingTrackActive;

    void updateVehicleTrack()
    {
        MeasureSpeed();
        if (m_Target == null || !driving)
        {
            Idle();
            return;
        }
        // A slow velocity says little about direction, so up to a tenth of maxSpeed the vehicle's
        // nose counts instead.
        var heading = currentVelocity.Length() > maxSpeed * .1f ? currentVelocity : vehicleTransform.Forward;
        float speed = m_BrakeCondition switch
        {
            BrakeCondition.TargetDirectionDifference => SpeedInBend(AngleOf(m_Target.Forward, heading)),
            BrakeCondition.TargetDistance => SpeedAt(
                useNavmeshActive ? AIMoveInput.moveInput.WithY(0).Length() : Vector3.Distance(vehicleTransform.Position, m_Target.Position)),
            _ => maxSpeed,
        };
        var (axes, aim) = SteerAtTarget(speed);
        Give(axes, axes.Y, 0);
        // From the next step on it idles, until setDrivingState or SetTarget sets driving again.
        if (m_StopWhenTargetReached && aim.Length() < m_ReachTargetThreshold) setDrivingState(false);
    }
}
