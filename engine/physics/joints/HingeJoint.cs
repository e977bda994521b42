/*
 * Leaves a body one turn about an axis, while the base class's ball socket holds the anchors
 * together. Tie builds the hinge and the motor from their settings, so changing one of those has
 * the joint tied anew. The spring makes no constraint: Pull reads its settings before each step
 * and applies a torque, worked out from Angle and Speed.
 */
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Turns about one axis, like a door. Angles are in degrees, from how the two stood at first.</summary>
public sealed class HingeJoint : Joint
{
    /// <summary>In the object's own space.</summary>
    public Vector3 Axis { get; set => Change(ref field, value); } = Vector3.UnitX;

    public bool UseLimits { get; set => Change(ref field, value); }
    public float MinAngle { get; set => Change(ref field, value); }
    public float MaxAngle { get; set => Change(ref field, value); }

    public bool UseMotor { get; set => Change(ref field, value); }
    /// <summary>Degrees a second.</summary>
    public float MotorSpeed { get; set => Change(ref field, value); }
    /// <summary>The most torque that the motor turns with.</summary>
    public float MotorForce { get; set => Change(ref field, value); }

    /// <summary>Turns to an angle like a rubber band.</summary>
    public bool UseSpring { get; set => Adjust(ref field, value); }
    public float Spring { get; set => Adjust(ref field, value); }
    public float Damper { get; set => Adjust(ref field, value); }
    public float TargetAngle { get; set => Adjust(ref field, value); }

    public float Angle
    {
        get
        {
            var turned = Turned;
            var axis = Vector3.Transform(Axis.Normalized, Transform.Rotation);
            if (ConnectedBody != null) axis = Vector3.Transform(axis, ConnectedBody.Rotation.Inverted);
            // A turn's quaternion holds the sine of half its angle along the axis and the cosine
            // in W. At 90 degrees both are .707, so half is 45 degrees and is doubled below.
            // Before the first tie Turned is the identity, and half is 0.
            float half = MathF.Atan2(Vector3.Dot(new(turned.X, turned.Y, turned.Z), axis), turned.W);
            return Maths.AngleBetween(0, half * 2 * Maths.Degrees);
        }
    }

    /// <summary>Degrees a second.</summary>
    public float Speed => Vector3.Dot(Body.AngularVelocity - (ConnectedBody?.AngularVelocity ?? Vector3.Zero), WorldAxis) * Maths.Degrees;

    Vector3 WorldAxis => Vector3.Transform(Axis.Normalized, Body.Rotation);

    internal override void Tie(RigidBody other, RigidBody own)
    {
        // Follow has put the body in its rest pose for this call, so the limits count from there.
        Vector3 axis = Vector3.Transform(Axis.Normalized, own.Orientation);
        Hold<HingeAngle>(other, own).Initialize(axis, UseLimits ? AngularLimit.FromDegree(MinAngle, MaxAngle) : AngularLimit.Full);
        if (!UseMotor) return;

        var motor = Hold<AngularMotor>(other, own);
        motor.Initialize(axis);
        motor.TargetVelocity = MotorSpeed * Maths.Radians;
        motor.MaximumTorque = MotorForce;
    }

    internal override void Pull(float seconds)
    {
        if (!UseSpring) return;

        var axis = WorldAxis;
        Body own = Body, other = ConnectedBody;
        // Past the target the torque comes out negative and turns the body back. Both bodies' ease
        // is added up, as the torque acts on the two in opposite ways; the world adds none.
        float torque = Springs.Pull((Angle - TargetAngle) * Maths.Radians, Speed * Maths.Radians, Spring, Damper,
            own.EaseOfTurning(axis) + (other == null ? 0 : other.EaseOfTurning(axis)), seconds);
        own.AddTorque(axis * torque);
        if (other != null) other.AddTorque(-axis * torque);
    }
}
