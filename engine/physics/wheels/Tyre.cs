using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// The shape with which a wheel feels the ground: a lens, so that it rolls up a kerb as a wheel does and touches flat
/// ground at one steady point.
/// </summary>
readonly struct Tyre(Vector3 half) : ISupportMappable
{
    public void SupportMap(in JVector direction, out JVector result)
    {
        var sized = (Vector3)direction * half;
        result = sized * half / MathF.Max(sized.Length(), 1e-9f);
    }

    public void GetCenter(out JVector point) => point = default;

    /// <summary>Half the size of the box around it when it is turned so.</summary>
    public Vector3 Reach(Quaternion turn)
    {
        Vector3 x = turn.Right * half.X, y = turn.Up * half.Y, z = turn.Forward * half.Z;
        return Vector3.SquareRoot(x * x + y * y + z * z);
    }
}

/// <summary>A tyre on its way down, which sees only what can carry its body.</summary>
readonly struct TyreProbe(Tyre tyre, Quaternion turn, Body body, int layer) : IProbe
{
    readonly ShapeProbe<Tyre> shape = new(tyre, turn, tyre.Reach(turn));

    public Vector3 Reach => shape.Reach;

    public bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal)
    {
        var collider = ((IPart)part).Collider;
        if (!ReferenceEquals(collider.Owner, body) && collider.Owner is not { Collides: false } && !Physics.IgnoresLayers(layer, collider.SceneObject.Layer) &&
            !(collider.Owner is { } other && body.Partners is { } partners && partners.Contains(other)))
            return shape.Meets(part, from, direction, out distance, out point, out normal);

        distance = 0;
        point = normal = default;
        return false;
    }

    public bool Overlaps(RigidBodyShape part, Vector3 at) => false;
}
