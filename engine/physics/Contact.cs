namespace Engine;

/// <summary>Two colliders that touch, as one of them sees it; renewed at every step while they do.</summary>
public sealed class Contact
{
    internal readonly ContactPoint[] PointStore = new ContactPoint[4];
    internal int PointCount;

    /// <summary>The observer's own collider.</summary>
    public Collider Own { get; internal set; }
    public Collider Other { get; internal set; }

    /// <summary>The other one's body; null where it is static.</summary>
    public Body Body => Other?.Body;
    /// <summary>The object of the other one's body, or of the collider where it is static.</summary>
    public SceneObject SceneObject => (Body as Component ?? Other)?.SceneObject;

    /// <summary>None once they have parted.</summary>
    public ReadOnlySpan<ContactPoint> Points => PointStore.AsSpan(0, PointCount);
    public Vector3 Point => PointCount > 0 ? PointStore[0].Position : default;
    /// <summary>From the other one towards the observer.</summary>
    public Vector3 Normal => PointCount > 0 ? PointStore[0].Normal : default;

    /// <summary>How fast the other one came, seen from the observer, before they hit.</summary>
    public Vector3 RelativeVelocity { get; internal set; }
    /// <summary>What the contact pushed the observer with during the step.</summary>
    public Vector3 Impulse { get; internal set; }
}

/// <summary>One of the points where two colliders touch.</summary>
/// <param name="Normal">From the other one towards the observer.</param>
/// <param name="Gap">Below 0 where the two are inside each other.</param>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal, float Gap);
