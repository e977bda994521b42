namespace Engine;

/// <summary>The nine places in a rectangle, for anchors and for texts.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>The rectangle of an element: tied to its parent's by anchors, turned and sized about its pivot.</summary>
/// <remarks>Its object's transform follows it, and it follows the transform.</remarks>
public sealed class Pane : Component
{
    /// <summary>The parts of the parent's rectangle that its corners hold on to; 0, 0 is the lower left.</summary>
    public Vector2 AnchorMin { get; set; } = new(.5f);
    public Vector2 AnchorMax { get; set; } = new(.5f);

    /// <summary>The point of its own rectangle that is placed, and that it turns about.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set; }

    /// <summary>What it measures beyond the distance of its anchors: its whole size where they lie together.</summary>
    public Vector2 Size { get; set; } = new(100);

    /// <summary>Its rectangle as it is, measured from its pivot.</summary>
    public Rect Rect => default;

    /// <summary>A rectangle of this size at a corner, an edge or the middle of its parent, moved inwards or along by x and y.</summary>
    public static Pane At(Align place, float x, float y, float width, float height) => new();

    /// <summary>As large as its parent less these margins.</summary>
    public static Pane Fill(float left = 0, float top = 0, float right = 0, float bottom = 0) => new();

    /// <summary>Lower left, upper left, upper right and lower right corner in the world; on a canvas over the screen those are pixels.</summary>
    public void GetCorners(Span<Vector3> corners) { }

    /// <summary>The point on its plane under a pixel, measured from the pivot.</summary>
    public Vector2 PlaceOf(Vector2 pixel) => default;

    public bool Contains(Vector2 pixel) => false;
}
