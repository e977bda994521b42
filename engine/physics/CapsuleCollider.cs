/*
 * Turns radius, height and axis, under the object's scale, into a single CapsulePart.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set => Change(ref field, value); }
    public float Radius { get; set => Change(ref field, value); } = .5f;
    /// <summary>From tip to tip; never less than two radii.</summary>
    public float Height { get; set => Change(ref field, value); } = 2;
    /// <summary>The axis that it lies along.</summary>
    public Axis Axis { get; set => Change(ref field, value); } = Axis.Y;

    internal override Vector3 CenterFor(Vector3 scale) => Center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        scale = Vector3.Abs(scale);
        int along = (int)Axis;
        // The larger scale across the axis counts, so the capsule stays round; along Y those are Z
        // and X.
        float real = MathF.Abs(Radius) * MathF.Max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
        if (real < 1e-4f) return [];

        var toEnd = Vector3.Zero;
        // From the middle to a cap's centre: height 2 and radius .5 give .5. A height below two
        // radii gives 0, a ball.
        toEnd[along] = MathF.Max(0, MathF.Abs(Height) * scale[along] / 2 - real);
        return [new CapsulePart(this, real, toEnd)];
    }
}

public enum Axis { X, Y, Z }
