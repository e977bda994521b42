namespace Engine;

/// <summary>Where a cast met a collider.</summary>
public struct Hit
{
    public Collider Collider;
    public Vector3 Point;
    /// <summary>Away from the collider's surface.</summary>
    public Vector3 Normal;
    /// <summary>How far the ray or the swept shape came; 0 where a shape overlapped from the start.</summary>
    public float Distance;

    /// <summary>The collider's own.</summary>
    public readonly Transform Transform => Collider?.Transform;
    public readonly SceneObject SceneObject => Collider?.SceneObject;
    /// <summary>Null where the collider is static.</summary>
    public readonly Body Body => Collider?.Body;
}
