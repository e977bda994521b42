namespace Engine;

/// <summary>A text that stands in the world.</summary>
public sealed class WorldText : Renderer
{
    public string Text = "";
    /// <summary>Height of a line in metres.</summary>
    public float Size = .2f;
    public Color Color = Color.White;
    public bool FacesCamera;

    public override Box Bounds => default;
}
