namespace Engine;

/// <summary>The part of a canvas where masks let something show: a range of corners in <see cref="ClipShapes"/>; none for everywhere.</summary>
readonly record struct ClipArea(int First, int Count)
{
    public bool IsEverywhere => Count == 0;
}

/// <summary>The outlines of a canvas's masks, each cut already by those around it: convex, counter-clockwise.</summary>
sealed class ClipShapes
{
    const int OvalCorners = 64;

    readonly List<Vector2> corners = [];
    Vector2[] shape = new Vector2[OvalCorners * 2], cut = new Vector2[OvalCorners * 2];

    public void Clear() => corners.Clear();

    public ReadOnlySpan<Vector2> CornersOf(ClipArea area) =>
        System.Runtime.InteropServices.CollectionsMarshal.AsSpan(corners).Slice(area.First, area.Count);

    public bool Contains(ClipArea area, Vector2 place)
    {
        var around = CornersOf(area);
        for (int i = 0; i < around.Length; i++)
            if (!(Side(around[i], around[(i + 1) % around.Length], place) >= 0)) return false;
        return true;
    }

    /// <summary>The area that is left of another one inside a mask's rectangle or oval.</summary>
    public ClipArea Cut(ClipArea area, Rect rect, Matrix3x2 toCanvas, bool round)
    {
        int count = round ? OvalCorners : 4;
        for (int i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var corner = round ? rect.Center + rect.Size / 2 * new Vector2(cos, sin)
                : new(i is 0 or 3 ? rect.X : rect.Max.X, i < 2 ? rect.Y : rect.Max.Y);
            shape[i] = Vector2.Transform(corner, toCanvas);
        }
        // one that is seen from behind runs the other way round
        if (toCanvas.GetDeterminant() < 0) Array.Reverse(shape, 0, count);

        for (int i = 0; i < area.Count; i++)
        {
            var around = CornersOf(area);
            count = Keep(around[i], around[(i + 1) % area.Count], count);
        }

        ClipArea left = new(corners.Count, Math.Max(count, 1));
        // nothing left: a single corner, which contains no place
        if (count == 0) corners.Add(new(float.NaN));
        for (int i = 0; i < count; i++) corners.Add(shape[i]);
        return left;
    }

    /// <summary>Above 0 to the left of the way from one point to another.</summary>
    public static float Side(Vector2 from, Vector2 to, Vector2 place) => (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);

    int Keep(Vector2 from, Vector2 to, int count)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Vector2 a = shape[i], b = shape[(i + 1) % count];
            float sideA = Side(from, to, a), sideB = Side(from, to, b);
            if (cut.Length < kept + 2) Array.Resize(ref cut, cut.Length * 2);
            if (sideA >= 0) cut[kept++] = a;
            if (sideA * sideB < 0) cut[kept++] = a + (b - a) * (sideA / (sideA - sideB));
        }
        (shape, cut) = (cut, shape);
        return kept;
    }
}
