namespace Engine;

/// <summary>An element that can be seen.</summary>
public abstract class Graphic : Element
{
    Color tint = Color.White;

    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>Whether it stops the pointer; what lies behind it then feels nothing.</summary>
    public bool TakesPointer { get; set => Set(ref field, value); } = true;

    /// <summary>Null for the common one.</summary>
    public Material Material { get; set => Set(ref field, value); }

    /// <summary>What a control adds to its colour while it is pointed at, held or out of use.</summary>
    internal Color Tint { get => tint; set => Set(ref tint, value); }

    internal abstract void Paint(Brush brush, Rect rect);

    protected override void OnCreate()
    {
        if (Pane is null) SceneObject.Add<Pane>();
    }
}
