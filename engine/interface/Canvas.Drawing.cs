/*
 * Sets space, camera, layer and world matrix on every call, but repaints the quads only when the
 * layout version or the atlas generation differs from the pair last painted, going through the
 * nodes from back to front.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The quads of the canvas, painted anew only when it was laid out anew.</summary>
partial class Canvas
{
    readonly CanvasDrawing drawing = new();
    Brush brush;
    (int Layout, int Generation) painted = (-1, 0);

    internal CanvasDrawing Draw()
    {
        drawing.Space = Space;
        drawing.Camera = SeenBy;
        drawing.Layer = SceneObject.Layer;
        if (Space == CanvasSpace.World) drawing.ToWorld = Transform.ToWorld;
        if (painted == (layoutVersion, Atlas.Generation)) return drawing;

        painted = (layoutVersion, Atlas.Generation);
        drawing.Clear();
        // Kept for good, as it is bound to this drawing and these clips, which are cleared and
        // never replaced.
        brush ??= new(drawing, clips);
        foreach (ref readonly var node in CollectionsMarshal.AsSpan(nodes))
            if (node.Graphic is not null && brush.Take(node, Space == CanvasSpace.World ? WorldSharpness : 1, Space != CanvasSpace.World))
                node.Graphic.Paint(brush, node.Rect);
        return drawing;
    }
}
