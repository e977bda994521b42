using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class BoxCollider : Collider
{
    [Setting] Vector3 center, size = Vector3.One;

    public Vector3 Center
    {
        get => center;
        set
        {
            center = value;
            ShapeChanged();
        }
    }

    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }

    internal override Vector3 CenterFor(Vector3 scale) => center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        var half = Vector3.Abs(size * scale) / 2;
        return half.X + half.Y + half.Z < 1e-4f ? [] : [new BoxPart(this, Vector3.Max(half, new(1e-3f)))];
    }
}
