namespace Qorvel;

/// <summary>How it steers and how fast it dares to go: no two quite alike.</summary>
public partial class vehicleAINavMesh
{
    /// <summary>Miles an hour.</summary>
    public float maxSpeed;
    /// <summary>The share of it that is left when it is as careful as can be.</summary>
    public float m_CautiousSpeedFactor = .05f;
    /// <summary>It is most careful at an angle of so many degrees, and careless at such a distance.</summary>
    public float m_CautiousMaxAngle = 50, m_CautiousMaxDistance = 100;
    /// <summary>Degrees for which each radian a second of a spin counts.</summary>
    public float m_CautiousAngularVelocityFactor = 30;
    /// <summary>For each degree, and for each mile an hour that is missing, or too much.</summary>
    public float m_SteerSensitivity = .05f, m_AccelSensitivity = .04f, m_BrakeSensitivity = 1;
    /// <summary>Metres that it drifts aside, or goes out of another's way.</summary>
    public float m_LateralWanderDistance = 3;
    public float m_LateralWanderSpeed = .1f;
    /// <summary>The share of its push that changes by itself.</summary>
    public float m_AccelWanderAmount = .1f, m_AccelWanderSpeed = .1f;

    [RunTime] public float m_RandomPerlin;
    [RunTime] public float cautiousnessRequired, spinningAngle;
    [RunTime] public float m_AvoidOtherCarTime, m_AvoidOtherCarSlowdown, m_AvoidPathOffset;

    /// <summary>As fast as it dares at such a distance from where it goes.</summary>
    float SpeedAt(float distance) => Careful(MathF.Max(Maths.Share(m_CautiousMaxDistance, 0, distance), Maths.Share(0, m_CautiousMaxAngle, Spins())));

    /// <summary>As fast as it dares before such a bend.</summary>
    float SpeedInBend(float angle) => Careful(Maths.Share(0, m_CautiousMaxAngle, MathF.Max(angle, Spins())));

    float Careful(float share)
    {
        cautiousnessRequired = share;
        return maxSpeed * float.Lerp(1, m_CautiousSpeedFactor, share);
    }

    float Spins() => spinningAngle = (m_Rigidbody?.AngularVelocity.Length() ?? 0) * m_CautiousAngularVelocityFactor;

    /// <returns>Steering and push, and the place at which it steers, as seen from the vehicle.</returns>
    (Vector2 Axes, Vector3 Aim) SteerAtTarget(float speed)
    {
        float aside = (2 * Maths.Wander(Time.Now * m_LateralWanderSpeed, m_RandomPerlin) - 1) * m_LateralWanderDistance;
        if (Time.Now < m_AvoidOtherCarTime) (speed, aside) = (speed * m_AvoidOtherCarSlowdown, m_AvoidPathOffset);

        var aim = vehicleTransform.ToLocalPoint(m_Target.Position + m_Target.Right * aside);
        float push = Math.Clamp((speed - currentSpeed) * (speed < currentSpeed ? m_BrakeSensitivity : m_AccelSensitivity), -1, 1)
            * (1 - m_AccelWanderAmount * (1 - Maths.Wander(Time.Now * m_AccelWanderSpeed, m_RandomPerlin)));
        return (new(Math.Clamp(MathF.Atan2(aim.X, aim.Z) * Maths.Degrees * m_SteerSensitivity, -1, 1), push), aim);
    }

    /// <summary>Out of the way of another vehicle, for a second from the last touch on.</summary>
    void Avoid(SceneObject other)
    {
        var place = vehicleTransform.ToLocalPoint(other.Transform.Position);
        // two side by side would wait for each other
        bool gains = currentVelocity.Length() > (other.Get<Body>()?.Velocity.Length() ?? 0);
        m_AvoidOtherCarTime = Time.Now + 1;
        m_AvoidOtherCarSlowdown = place.Z >= 0 && gains ? .5f : 1;
        m_AvoidPathOffset = place.X < 0 ? m_LateralWanderDistance : -m_LateralWanderDistance;
    }
}
