namespace Engine;

/// <summary>A shape that others touch: part of the body on its object or above it, or a static thing without one.</summary>
public abstract class Collider : Behaviour
{
    /// <summary>Notices others without stopping them.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Null for the common one.</summary>
    public PhysicsMaterial Material { get; set; }

    /// <summary>The body that it is a part of; null where it is static.</summary>
    public Body Body => null;

    /// <summary>The box around it in the world; without size while it is switched off.</summary>
    public Box Bounds => default;

    /// <summary>The point itself where it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point) => point;

    /// <summary>Of the box around it; the point itself where it lies inside.</summary>
    public Vector3 ClosestPointOfBounds(Vector3 point) => Vector3.Clamp(point, Bounds.Min, Bounds.Max);

    /// <summary>A ray that sees nothing but this collider.</summary>
    public bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.PositiveInfinity)
    {
        hit = default;
        return false;
    }
}
