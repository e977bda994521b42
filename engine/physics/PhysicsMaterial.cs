namespace Engine;

/// <summary>How a surface holds and throws back what touches it; shared by all colliders made of it.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    /// <summary>Of colliders that have none of their own.</summary>
    internal static readonly PhysicsMaterial Common = new();

    /// <summary>Against what slides on it: 0 for ice; above 1 is possible.</summary>
    public float Friction = .6f;
    /// <summary>From 0, no bounce, to 1, as fast as it came.</summary>
    public float Bounce;
    public Combine FrictionCombine, BounceCombine;
}

/// <summary>What comes of two touching surfaces' values. Where the two disagree, the later in this order holds.</summary>
public enum Combine { Average, Minimum, Multiply, Maximum }
