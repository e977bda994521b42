namespace Engine;

/// <summary>Two bodies that touch, as one of them sees it.</summary>
public sealed class Contact
{
    public Collider Other { get; internal set; }
}
