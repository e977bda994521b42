namespace Engine;

/// <summary>Cuts off whatever below its object reaches beyond its pane; the pointer doesn't find it there either.</summary>
public sealed class Mask : Element
{
    /// <summary>An oval instead of a rectangle: a circle in a square pane.</summary>
    public bool Round { get; set => Set(ref field, value); }
}
