using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The quads of the canvas, painted anew only when it was laid out anew.</summary>
partial class Canvas
{
    readonly CanvasDrawing drawing = new();
    Brush brush;
    (int Version, int Generation) painted = (-1, 0);

    internal CanvasDrawing Draw()
    {
        (drawing.Space, drawing.Camera, drawing.Layer) = (Space, SeenBy, SceneObject.Layer);
        if (Space == CanvasSpace.World) drawing.ToWorld = Transform.ToWorld;
        if (painted == (drawing.Version, Atlas.Generation)) return drawing;

        if (painted.Generation != Atlas.Generation) drawing.Version++;
        drawing.QuadList.Clear();
        drawing.RunList.Clear();
        brush ??= new(drawing, clips);
        foreach (ref readonly var node in CollectionsMarshal.AsSpan(nodes))
            if (node.Graphic is not null && brush.Take(node, Space == CanvasSpace.World ? WorldSharpness : 1, Space != CanvasSpace.World)) node.Graphic.Paint(brush, node.Rect);

        painted = (drawing.Version, Atlas.Generation);
        return drawing;
    }
}
