/*
 * Builds a ball as a single CapsulePart, sized by the largest axis of the scale, or no shape at
 * all when it would be vanishingly small.
 */
using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>Stays round when its object is sized unevenly: the largest axis counts.</summary>
public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set => Change(ref field, value); }
    public float Radius { get; set => Change(ref field, value); } = .5f;

    internal override Vector3 CenterFor(Vector3 scale) => Center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        scale = Vector3.Abs(scale);
        // Signs are dropped, so mirrored scales work: Radius .5 at scale (1, -3, 2) gives 1.5.
        float real = MathF.Abs(Radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return real < 1e-4f ? [] : [new CapsulePart(this, real, Vector3.Zero)];
    }
}
