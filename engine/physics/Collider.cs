namespace Engine;

/// <summary>A shape that others touch.</summary>
public abstract class Collider : Behaviour
{
    /// <summary>Notices others without stopping them.</summary>
    public bool IsTrigger { get; set; }
}
