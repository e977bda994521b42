using Jitter2.Dynamics;

namespace Engine;

/// <summary>A limb's joint: swings within a cone and twists within limits, in degrees from how the two stood at first.</summary>
public sealed class CharacterJoint : Joint
{
    /// <summary>Twists about this axis, in the object's own space.</summary>
    public Vector3 Axis { get; set => Change(ref field, value); } = Vector3.UnitX;
    public Vector3 SwingAxis { get; set => Change(ref field, value); } = Vector3.UnitY;
    public float LowTwist { get; set => Change(ref field, value); } = -20;
    public float HighTwist { get; set => Change(ref field, value); } = 70;
    /// <summary>To both sides about the swing axis.</summary>
    public float Swing1 { get; set => Change(ref field, value); } = 40;
    /// <summary>To both sides about the axis square to both.</summary>
    public float Swing2 { get; set => Change(ref field, value); } = 40;

    internal override void Tie(RigidBody other, RigidBody own) =>
        Turning.Limit(this, other, own, Axis, SwingAxis, (LowTwist, HighTwist), Swing1, Swing2);
}
