using Jitter2.Collision.Shapes;

namespace Engine;

/// <summary>What a collider is made of in the simulation: one convex part, or a triangle for each of a mesh.</summary>
interface IPart
{
    Collider Collider { get; }
    RigidBodyShape Shape { get; }
}

sealed class TrianglePart(TriangleMesh mesh, int index, Collider collider) : TriangleShape(mesh, index), IPart
{
    public Collider Collider => collider;
    public RigidBodyShape Shape => this;
}
