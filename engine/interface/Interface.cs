namespace Engine;

/// <summary>Everything that the player reads and presses: what is to be drawn, what lies under a pointer, what is selected.</summary>
public static partial class Interface
{
    /// <summary>What to draw in this frame, back to front; brought up to date by the game loop before drawing.</summary>
    public static ReadOnlySpan<CanvasDrawing> Drawings => [];

    /// <summary>The object that a gamepad or the keyboard acts on; null without one.</summary>
    public static SceneObject Selected { get; private set; }

    public static void Select(SceneObject target) => Selected = target;

    /// <summary>Whether an element that takes the pointer lies at this pixel.</summary>
    public static bool IsAt(Vector2 pixel) => false;

    /// <summary>Whether the pointer, or a finger, is over such an element.</summary>
    public static bool HasPointer => false;

    /// <summary>All elements that take the pointer at this pixel, the foremost first.</summary>
    public static void FindAt(Vector2 pixel, List<SceneObject> found) => found.Clear();
}
