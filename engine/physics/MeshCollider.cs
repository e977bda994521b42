using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A surface of triangles, or what a tight foil around them would hold.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>A hull of more corners costs time and shows no difference.</summary>
    const int MostCorners = 64;

    static readonly ConditionalWeakTable<Mesh, Vector3[]> hulls = [];

    public Mesh Mesh { get; set => Change(ref field, value); }
    /// <summary>Solid, and as if wrapped in a tight foil. As part of a body that isn't kinematic it always is.</summary>
    public bool Convex { get; set => Change(ref field, value); }

    internal override void BodyChanged()
    {
        if (!Convex) ShapeChanged();
    }

    internal override RigidBodyShape[] Build(Vector3 scale, Vector3 center, Quaternion turn, bool solid)
    {
        if (Mesh == null || Mesh.Positions.Length < 3) return [];

        return Convex || solid ? Hull(scale) : Triangles(scale, center, turn);
    }

    RigidBodyShape[] Hull(Vector3 scale)
    {
        if (!hulls.TryGetValue(Mesh, out var corners))
        {
            Vector3[] distinct = [.. Mesh.Positions.Distinct()];
            corners = distinct.Length <= MostCorners ? distinct
                : [.. ShapeHelper.SampleHull(distinct.Select(p => (JVector)p), 2).Select(p => (Vector3)p)];
            hulls.Add(Mesh, corners);
        }
        return [new HullPart(this, Array.ConvertAll(corners, corner => corner * scale))];
    }

    RigidBodyShape[] Triangles(Vector3 scale, Vector3 center, Quaternion turn)
    {
        var corners = Array.ConvertAll(Mesh.Positions, p => center + Vector3.Transform(p * scale, turn));
        var order = Mesh.Triangles;
        if (scale.X * scale.Y * scale.Z < 0)
        {
            // mirrored, so the other side is outside
            order = [.. order];
            for (int i = 0; i < order.Length; i += 3) (order[i], order[i + 1]) = (order[i + 1], order[i]);
        }
        var surface = TriangleMesh.Create<Vector3>(corners, order, true);
        var parts = new RigidBodyShape[surface.Indices.Length];
        for (int i = 0; i < parts.Length; i++) parts[i] = new TrianglePart(surface, i, this);
        return parts;
    }
}
