namespace Engine;

/// <summary>A band through some points that always shows its broad side.</summary>
public sealed class LineRenderer : Renderer
{
    public Vector3[] Points = [];
    /// <summary>Where the points are measured: in the world, or from the object.</summary>
    public bool InWorld = true;
    public bool Closed;
    public float StartWidth = .1f, EndWidth = .1f;
    public Color StartColor = Color.White, EndColor = Color.White;

    public int PointCount
    {
        get => Points.Length;
        set => Array.Resize(ref Points, value);
    }

    public override Box Bounds
    {
        get
        {
            var box = Box.Around(Points).Grown(MathF.Max(StartWidth, EndWidth) / 2);
            return InWorld ? box : box.Moved(Transform.ToWorld);
        }
    }
}
