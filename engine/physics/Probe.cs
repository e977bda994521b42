using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What is sent through the world to find something: a ray, or a shape.</summary>
interface IProbe
{
    /// <summary>Half the size of the box around it.</summary>
    Vector3 Reach { get; }

    /// <summary>Where it meets the part first; false also where it starts inside.</summary>
    bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal);

    bool Overlaps(RigidBodyShape part, Vector3 at);
}

readonly struct RayProbe : IProbe
{
    public Vector3 Reach => Vector3.Zero;

    public bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal)
    {
        bool met = part.RayCast(from, direction, out var found, out distance) && distance > 0;
        (point, normal) = (from + direction * distance, found);
        return met;
    }

    public bool Overlaps(RigidBodyShape part, Vector3 at) => false;
}

readonly struct ShapeProbe<T>(T shape, Quaternion turn, Vector3 reach) : IProbe where T : ISupportMappable
{
    public Vector3 Reach => reach;

    public bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal)
    {
        if (part is TrianglePart triangle && Vector3.Dot(Vector3.Transform(triangle.Normal, triangle.RigidBody.Orientation), direction) > 0)
        {
            // it comes from behind
            (distance, point, normal) = (0, default, default);
            return false;
        }

        bool met = part.Sweep(shape, turn, from, direction, out _, out var at, out var towards, out distance) && distance > 0;
        (point, normal) = (at, -(Vector3)towards);
        return met;
    }

    public bool Overlaps(RigidBodyShape part, Vector3 at) =>
        NarrowPhase.Overlap(shape, part, turn, part.RigidBody.Orientation, at, part.RigidBody.Position);
}
