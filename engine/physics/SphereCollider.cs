using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>Stays round when its object is sized unevenly: the largest axis counts.</summary>
public sealed class SphereCollider : Collider
{
    [Setting] Vector3 center;
    [Setting] float radius = .5f;

    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            ShapeChanged();
        }
    }

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }

    internal override Vector3 CenterFor(Vector3 scale) => center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        scale = Vector3.Abs(scale);
        float real = MathF.Abs(radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return real < 1e-4f ? [] : [new CapsulePart(this, real, Vector3.Zero)];
    }
}
