namespace Engine;

/// <summary>Two colliders that touch, as one of them sees it; renewed at every step while they do.</summary>
public sealed class Contact
{
    const int MostPoints = 8;

    readonly ContactPoint[] points = new ContactPoint[MostPoints];
    int count;

    internal Contact(Collider own, Collider other) => (Own, Other) = (own, other);

    /// <summary>The observer's own collider.</summary>
    public Collider Own { get; }
    public Collider Other { get; }

    /// <summary>The other one's body; null where it is static.</summary>
    public Body Body => Other?.Body;
    /// <summary>The object of the other one's body, or of the collider where it is static.</summary>
    public SceneObject SceneObject => (Body as Component ?? Other)?.SceneObject;

    public ReadOnlySpan<ContactPoint> Points => points.AsSpan(0, count);
    public Vector3 Point => count > 0 ? points[0].Position : default;
    /// <summary>From the other one towards the observer.</summary>
    public Vector3 Normal => count > 0 ? points[0].Normal : default;

    /// <summary>How fast the observer came, before they pushed each other.</summary>
    public Vector3 Velocity { get; internal set; }
    /// <summary>How fast the other one came, seen from the observer, before they pushed each other.</summary>
    public Vector3 RelativeVelocity { get; internal set; }
    /// <summary>What the contact pushed the observer with during the step.</summary>
    public Vector3 Impulse { get; internal set; }

    internal void Renew() => (count, Impulse) = (0, Vector3.Zero);

    internal void Add(ContactPoint point)
    {
        if (count < MostPoints) points[count++] = point;
    }
}

/// <summary>One of the points where two colliders touch.</summary>
/// <param name="Normal">From the other one towards the observer.</param>
/// <param name="Gap">Below 0 where the two are inside each other.</param>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal, float Gap);
