namespace Engine;

/// <summary>A text that stands in the world, about the place of its object.</summary>
public sealed class WorldText : Renderer
{
    public string Text = "";
    /// <summary>Height of a line in metres.</summary>
    public float Size = .2f;
    /// <summary>Metres that a line has at most: a longer one is written smaller. 0 for any length.</summary>
    public float Widest;
    public Color Color = Color.White;
    public Font Font;
    public bool FacesCamera;
    /// <summary>Pixels in the height of a line: enough for a text that is read from nearby.</summary>
    public float Sharpness = 60;

    readonly Label label = new() { Wraps = false };
    readonly CanvasDrawing drawing = new() { Space = CanvasSpace.World };
    Brush brush;
    (string Text, Color Color, Font Font, int Generation) painted;
    (string Text, Color Color, Font Font, float Size, float Widest) laid;

    public override Box Bounds
    {
        get
        {
            Lay();
            var half = label.Measure() * Size / Sharpness / 2;
            return Box.Around([Transform.ToWorldPoint(new(-half, 0)), Transform.ToWorldPoint(new(half, 0)), Transform.ToWorldPoint(new(half.X, -half.Y, 0)),
                Transform.ToWorldPoint(new(-half.X, half.Y, 0))]);
        }
    }

    /// <summary>As the canvases of the interface are drawn.</summary>
    internal CanvasDrawing Draw()
    {
        var scale = Matrix4x4.CreateScale(Size / Sharpness);
        (drawing.Layer, drawing.Owner) = (SceneObject.Layer, this);
        drawing.ToWorld = !FacesCamera || Camera.Main is not { } camera ? scale * Transform.ToWorld
            : scale * Matrix4x4.CreateScale(Transform.Scale) * Matrix4x4.CreateFromQuaternion(camera.Transform.Rotation)
                * Matrix4x4.CreateTranslation(Transform.Position);
        if (painted == (Text, Color, Font, Atlas.Generation)) return drawing;

        painted = (Text, Color, Font, Atlas.Generation);
        Lay();
        drawing.Clear();
        brush ??= new(drawing, null);
        var size = label.Measure();
        Canvas.Node node = new() { Graphic = label, ToCanvas = Matrix3x2.Identity, Opacity = 1, Rect = new(-size.X / 2, -size.Y / 2, size.X, size.Y) };
        if (brush.Take(node, 1, onScreen: false)) label.Paint(brush, node.Rect);
        return drawing;
    }

    internal void SpeakAgain() => (painted, laid) = (default, default);

    protected override void OnEnable()
    {
        base.OnEnable();
        Interface.WorldTexts.Add(this);
    }

    protected override void OnDisable()
    {
        Interface.WorldTexts.Remove(this);
        base.OnDisable();
    }

    void Lay()
    {
        // asked for in every frame
        if (laid == (Text, Color, Font, Size, Widest)) return;

        laid = (Text, Color, Font, Size, Widest);
        label.Text = Text;
        label.Color = Color;
        label.Font = Font;
        label.Size = Sharpness / TextLines.LineStep;
        if (Widest > 0 && label.Measure().X * Size / Sharpness is var width && width > Widest) label.Size *= Widest / width;
    }
}
