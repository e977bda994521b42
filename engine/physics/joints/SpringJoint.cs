/*
 * Pulls with a force worked out before each step instead of a constraint, so Tie and HoldPlaces
 * make nothing. The last force is kept for PullingForce, from which Breaks in the base class tells
 * whether the joint gives way.
 */
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Pulls two points together like a rubber band, and pushes them apart.</summary>
public sealed class SpringJoint : Joint
{
    float force;

    public float Spring { get; set => Adjust(ref field, value); } = 10;
    public float Damper { get; set => Adjust(ref field, value); } = .2f;
    /// <summary>Between these two distances it does nothing.</summary>
    public float MinDistance { get; set => Adjust(ref field, value); }
    public float MaxDistance { get; set => Adjust(ref field, value); }

    internal override void Tie(RigidBody other, RigidBody own) { }
    internal override void HoldPlaces(RigidBody other, RigidBody own) { }
    internal override float PullingForce => MathF.Abs(force);

    internal override void Pull(float seconds)
    {
        force = 0;
        Body own = Body, other = ConnectedBody;
        Vector3 at = HeldAt, to = HeldTo, way = at - to;
        // With distances of 1 and 2, a gap of 2.5 gives .5, one of .6 gives -.4, and 1.5 gives 0.
        float distance = way.Length(), stretch = distance > MaxDistance ? distance - MaxDistance : distance < MinDistance ? distance - MinDistance : 0;
        // Points that all but coincide give no direction to push in, and way is divided by
        // distance below.
        if (stretch == 0 || distance < 1e-5f) return;

        way /= distance;
        float speed = Vector3.Dot(own.VelocityAt(at) - (other == null ? Vector3.Zero : other.VelocityAt(to)), way);
        float ease = own.EaseOfMoving(at, way) + (other == null ? 0 : other.EaseOfMoving(to, way));
        force = Springs.Pull(stretch, speed, Spring, Damper, ease, seconds);
        own.AddForceAt(way * force, at);
        if (other != null) other.AddForceAt(-way * force, to);
    }
}
