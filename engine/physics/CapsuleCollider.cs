using Jitter2.Collision.Shapes;

namespace Engine;

public sealed class CapsuleCollider : Collider
{
    [Setting] Vector3 center;
    [Setting] float radius = .5f, height = 2;
    [Setting] Axis axis = Axis.Y;

    public Vector3 Center
    {
        get => center;
        set
        {
            if (center == value) return;

            center = value;
            ShapeChanged();
        }
    }

    public float Radius
    {
        get => radius;
        set
        {
            if (radius == value) return;

            radius = value;
            ShapeChanged();
        }
    }

    /// <summary>From tip to tip; never less than two radii.</summary>
    public float Height
    {
        get => height;
        set
        {
            if (height == value) return;

            height = value;
            ShapeChanged();
        }
    }

    /// <summary>The axis that it lies along.</summary>
    public Axis Axis
    {
        get => axis;
        set
        {
            axis = value;
            ShapeChanged();
        }
    }

    internal override Vector3 CenterFor(Vector3 scale) => center * scale;

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        scale = Vector3.Abs(scale);
        int along = (int)axis;
        float real = MathF.Abs(radius) * MathF.Max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
        if (real < 1e-4f) return [];

        var toEnd = Vector3.Zero;
        toEnd[along] = MathF.Max(0, MathF.Abs(height) * scale[along] / 2 - real);
        return [new CapsulePart(this, real, toEnd)];
    }
}

public enum Axis { X, Y, Z }
