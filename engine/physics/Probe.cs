using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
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

struct RayProbe : IProbe
{
    // the ray as the body of the part sees it that was asked last: a surface has thousands of parts
    RigidBody body;
    Quaternion turn;
    JVector localFrom, localDirection;

    public readonly Vector3 Reach => Vector3.Zero;

    public bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal)
    {
        if (!ReferenceEquals(part.RigidBody, body))
        {
            body = part.RigidBody;
            ref var data = ref body.Data;
            turn = data.Orientation;
            var back = turn.Inverted;
            (localFrom, localDirection) = (Vector3.Transform(from - (Vector3)data.Position, back), Vector3.Transform(direction, back));
        }
        if (!(part is TrianglePart triangle ? triangle.LocalRayCast(localFrom, localDirection, out var found, out distance)
            : part.LocalRayCast(localFrom, localDirection, out found, out distance)) || distance <= 0)
        {
            (point, normal) = (default, default);
            return false;
        }
        (point, normal) = (from + direction * distance, Vector3.Transform(found, turn));
        return true;
    }

    public readonly bool Overlaps(RigidBodyShape part, Vector3 at) => false;
}

readonly struct ShapeProbe<T>(T shape, Quaternion turn, Vector3 reach) : IProbe where T : ISupportMappable
{
    public Vector3 Reach => reach;

    public bool Meets(RigidBodyShape part, Vector3 from, Vector3 direction, out float distance, out Vector3 point, out Vector3 normal)
    {
        if (part is TrianglePart triangle && Vector3.Dot(Vector3.Transform(triangle.Normal, triangle.RigidBody.Orientation), direction) > 0)
        {
            // it comes from behind
            distance = 0;
            point = normal = default;
            return false;
        }

        bool met = part.Sweep(shape, turn, from, direction, out _, out var at, out var towards, out distance) && distance > 0;
        (point, normal) = (at, -(Vector3)towards);
        return met;
    }

    public bool Overlaps(RigidBodyShape part, Vector3 at) =>
        NarrowPhase.Overlap(shape, part, turn, part.RigidBody.Orientation, at, part.RigidBody.Position);
}
