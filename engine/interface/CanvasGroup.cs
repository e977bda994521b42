namespace Engine;

/// <summary>Fades, disables or lets through the pointer for everything below its object.</summary>
public sealed class CanvasGroup : Element
{
    /// <summary>From 0 to 1, times that of the groups above. What is at 0 takes no pointer.</summary>
    public float Opacity { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Whether controls below can be used.</summary>
    public bool Interactable { get; set => Set(ref field, value); } = true;

    /// <summary>Whether elements below take the pointer, or let it pass to what lies behind.</summary>
    public bool TakesPointer { get; set => Set(ref field, value); } = true;

    public bool IgnoresGroupsAbove { get; set => Set(ref field, value); }
}
