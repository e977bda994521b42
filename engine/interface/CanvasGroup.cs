namespace Engine;

/// <summary>Fades, disables or lets through the pointer for everything below its object.</summary>
public sealed class CanvasGroup : Behaviour
{
    /// <summary>From 0 to 1, times that of the groups above. What is at 0 takes no pointer.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether controls below can be used.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether elements below take the pointer, or let it pass to what lies behind.</summary>
    public bool TakesPointer { get; set; } = true;

    public bool IgnoresGroupsAbove { get; set; }
}
