namespace Engine;

/// <summary>What changes the whole picture of the camera that it sits on.</summary>
public sealed class ScreenEffects : Behaviour
{
    /// <summary>From 0 to 1.</summary>
    public float Blur, Noise, Vignette;

    /// <summary>Multiplies the picture.</summary>
    public Color Tint = Color.White;

    /// <summary>Covers the picture as far as its opacity says.</summary>
    public Color Fade = Color.Clear;

    /// <summary>1 as it is, 0 black and white.</summary>
    public float Saturation = 1;

    /// <summary>Splits the colours towards the edges, as a shaken head sees.</summary>
    public float Split;

    /// <summary>The number of squares that the picture is drawn in across its width; 0 for all pixels.</summary>
    public int Blocks;
    /// <summary>An image that each of the squares shows in its own colour.</summary>
    public Texture Tile;
}
