namespace Engine;

/// <summary>An element that can be seen.</summary>
public abstract class Graphic : Behaviour
{
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether it stops the pointer; what lies behind it then feels nothing.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Null for the common one.</summary>
    public Material Material { get; set; }

    public Pane Pane => Get<Pane>();
}
