namespace Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = .5f;
}

public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }
    public float Radius { get; set; } = .5f;
    /// <summary>From tip to tip; never less than two radii.</summary>
    public float Height { get; set; } = 2;
    /// <summary>The axis that it lies along.</summary>
    public Axis Axis { get; set; } = Axis.Y;
}

/// <summary>A surface of triangles. One that moves as part of a body that isn't kinematic must be convex.</summary>
public sealed class MeshCollider : Collider
{
    public Mesh Mesh { get; set; }
    /// <summary>Solid, and as if wrapped in a tight foil.</summary>
    public bool Convex { get; set; }
}

public enum Axis { X, Y, Z }
