using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>What a collider is made of in the simulation: one convex part, or a triangle for each of a mesh.</summary>
interface IPart
{
    Collider Collider { get; }
    RigidBodyShape Shape { get; }
}

sealed class TrianglePart : TriangleShape, IPart
{
    readonly Vector3 corner, side1, side2;

    public TrianglePart(TriangleMesh mesh, int index, Collider collider) : base(mesh, index)
    {
        Collider = collider;
        ref readonly var triangle = ref mesh.Indices[index];
        corner = mesh.Vertices[triangle.IndexA];
        side1 = mesh.Vertices[triangle.IndexB] - corner;
        side2 = mesh.Vertices[triangle.IndexC] - corner;
        Normal = Vector3.Normalize(Vector3.Cross(side1, side2));
    }

    public Collider Collider { get; }
    public RigidBodyShape Shape => this;

    /// <summary>Outwards, in the frame of the body.</summary>
    public Vector3 Normal { get; }

    /// <summary>Seen from outside only; the edges belong to it, so that no ray slips through a seam.</summary>
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        const float Edge = 1e-5f;

        (normal, lambda) = (Normal, 0);
        Vector3 way = direction, across = Vector3.Cross(way, side2);
        float facing = Vector3.Dot(side1, across);
        if (facing <= 0) return false;

        var from = origin - (JVector)corner;
        float u = Vector3.Dot(from, across) / facing;
        var round = Vector3.Cross(from, side1);
        float v = Vector3.Dot(way, round) / facing;
        if (u < -Edge || v < -Edge || u + v > 1 + Edge) return false;

        lambda = Vector3.Dot(side2, round) / facing;
        return lambda >= 0;
    }

    /// <summary>A quick look before a long one: whether a plane between them shows that they don't touch.</summary>
    public bool IsFarFrom(RigidBodyShape part)
    {
        ref var own = ref RigidBody.Data;
        ref var other = ref part.RigidBody.Data;
        Quaternion turn = own.Orientation, back = ((Quaternion)other.Orientation).Inverted;
        part.GetCenter(out var center);
        var local = Vector3.Transform(other.Position + (JVector)Vector3.Transform(center, other.Orientation) - own.Position, turn.Inverted) - corner;
        var way = local - Nearest(local);
        float far = way.Length();
        if (far < 1e-4f) return false;

        // as far as the part reaches towards the point of the triangle that is nearest to its middle
        JVector towards = Vector3.Transform(Vector3.Transform(way / -far, turn), back);
        part.SupportMap(towards, out var reached);
        return JVector.Dot(reached - center, towards) < far - 1e-4f;
    }

    /// <summary>The nearest point of the triangle, both seen from its first corner.</summary>
    Vector3 Nearest(Vector3 point)
    {
        float a = side1.LengthSquared(), b = Vector3.Dot(side1, side2), c = side2.LengthSquared(), d = Vector3.Dot(point, side1), e = Vector3.Dot(point, side2);
        float size = a * c - b * b, u = c * d - b * e, v = a * e - b * d;
        if (u >= 0 && v >= 0 && u + v <= size) return (side1 * u + side2 * v) / size;

        Vector3 on1 = side1 * Math.Clamp(d / a, 0, 1), on2 = side2 * Math.Clamp(e / c, 0, 1), third = side2 - side1;
        var on3 = side1 + third * Math.Clamp(Vector3.Dot(point - side1, third) / third.LengthSquared(), 0, 1);
        float far1 = Vector3.DistanceSquared(on1, point), far2 = Vector3.DistanceSquared(on2, point), far3 = Vector3.DistanceSquared(on3, point);
        return far1 <= far2 && far1 <= far3 ? on1 : far2 <= far3 ? on2 : on3;
    }

    /// <summary>The normal that something touching the triangle there can have on a surface that goes on beyond the edge.</summary>
    /// <param name="open">Whether nothing of the mesh goes on there.</param>
    public Vector3 SmoothAt(Vector3 point, Vector3 way, Vector3 face, out bool open)
    {
        Quaternion turn = RigidBody.Orientation;
        var local = Vector3.Transform(point - (Vector3)RigidBody.Position, turn.Inverted) - corner;
        ref readonly var triangle = ref Mesh.Indices[Index];

        // the nearest edge, by the shares of the corners opposite
        float a = side1.LengthSquared(), b = Vector3.Dot(side1, side2), c = side2.LengthSquared(), d = Vector3.Dot(local, side1), e = Vector3.Dot(local, side2);
        float size = a * c - b * b, shareB = (c * d - b * e) / size, shareC = (a * e - b * d) / size, shareA = 1 - shareB - shareC;
        int neighbor = shareA <= shareB && shareA <= shareC ? triangle.NeighborA : shareB <= shareC ? triangle.NeighborB : triangle.NeighborC;
        open = neighbor < 0;
        if (open) return way;

        ref readonly var next = ref Mesh.Indices[neighbor];
        var nextFace = Vector3.Transform(next.Normal, turn);
        // the neighbour's middle lies in front of a hollow edge and behind a ridge
        var middle = (Vector3)(Mesh.Vertices[next.IndexA] + Mesh.Vertices[next.IndexB] + Mesh.Vertices[next.IndexC]) / 3 - corner;
        if (Vector3.Dot(middle, Normal) > -1e-3f * middle.Length()) return face;

        // over a ridge it may lean from the one face to the other
        var across = Vector3.Cross(face, nextFace).Normalized;
        if (across == Vector3.Zero) return face;

        way = way.OnPlane(across).Normalized;
        if (Vector3.Dot(Vector3.Cross(face, way), across) < 0) return face;
        return Vector3.Dot(Vector3.Cross(way, nextFace), across) < 0 ? nextFace : way;
    }
}
