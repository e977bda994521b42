namespace Engine;

public enum CanvasSpace
{
    /// <summary>Over everything, in the window's pixels.</summary>
    Screen,
    /// <summary>Over what one camera sees.</summary>
    Camera,
    /// <summary>On a board that stands in the world.</summary>
    World,
}

/// <summary>Shows the elements below its object, later ones over earlier ones.</summary>
public sealed class Canvas : Behaviour
{
    public CanvasSpace Space { get; set; }

    /// <summary>The camera it is seen through; in the world the one whose pointer touches it (null for the main one).</summary>
    public Camera Camera { get; set; }

    /// <summary>Canvases with a higher order lie over the others.</summary>
    public int Order { get; set; }

    /// <summary>The screen that the elements are measured for. On others they grow and shrink with it.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>Whether width (0) or height (1) decides how much they grow, or both by a share.</summary>
    public float MatchHeight { get; set; } = 1;

    /// <summary>Pixels for one unit.</summary>
    public float UnitScale => 1;

    /// <summary>In its own units.</summary>
    public Vector2 Size => default;

    /// <summary>The place on it of a point in the world, measured from its centre: what an element in its middle takes as anchored position.</summary>
    public Vector2 PlaceOf(Vector3 worldPoint, Camera seenBy) => default;

    /// <summary>Brings all sizes and places up to date at once, instead of before drawing.</summary>
    public void LayOut() { }
}
