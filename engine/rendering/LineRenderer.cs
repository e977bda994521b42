/*
 * Paint hands AddBand a callback that works out place, width, colour and share of the way for each
 * point, and Bounds encloses the same points.
 */
namespace Engine;

/// <summary>A band through some points that always shows its broad side.</summary>
public sealed class LineRenderer : FlatRenderer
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
        set
        {
            // Puts a new array in Points: earlier points stay, added ones lie at zero, and
            // references taken before go stale.
            if (value != Points.Length) Array.Resize(ref Points, value);
        }
    }

    public override Box Bounds
    {
        get
        {
            // Widths run evenly between both ends, so none exceeds the larger.
            var box = Box.Around(Points).Grown(MathF.Max(StartWidth, EndWidth) / 2);
            return InWorld ? box : box.Moved(Transform.ToWorld);
        }
    }

    internal override void Paint(FlatShapes shapes, Vector3 eye) => shapes.AddBand(Points.Length, Closed, eye, at ??= At);

    /// <summary>
    /// Kept, so that painting makes no new delegate each time.
    /// </summary>
    Func<int, (Vector3, float, Color, float)> at;

    (Vector3, float, Color, float) At(int i)
    {
        // Goes by index, not metres: the second of five gets .25. The 1 keeps a single point from
        // dividing 0 by 0.
        float along = i / MathF.Max(Points.Length - 1, 1);
        var place = InWorld ? Points[i] : Transform.ToWorldPoint(Points[i]);
        return (place, StartWidth + (EndWidth - StartWidth) * along, Color.Lerp(StartColor, EndColor, along), along);
    }
}
