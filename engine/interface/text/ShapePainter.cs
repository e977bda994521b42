using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Turns outlines into pixels that tell how much of each is covered.</summary>
/// <remarks>The inner loops are optimised from their first call: a screen's letters are all painted when it opens,
/// before the compiler would see that they are many.</remarks>
sealed class ShapePainter
{
    float[] areas = [];
    int width, height;

    /// <summary>Begins an empty picture.</summary>
    public void Begin(int width, int height)
    {
        (this.width, this.height) = (width, height);
        // the coverage of a row runs on for one pixel beyond its end
        int size = (width + 2) * height;
        if (areas.Length < size) areas = new float[size];
        Array.Clear(areas, 0, size);
    }

    /// <summary>Adds closed contours; the picture's first row lies at y = 0, later ones below it.</summary>
    public void Add(List<OutlinePoint> points, Matrix3x2 toPicture)
    {
        for (int first = 0, i = 0; i < points.Count; i++)
        {
            if (!points[i].EndsContour) continue;

            Contour(CollectionsMarshal.AsSpan(points)[first..(i + 1)], toPicture);
            first = i + 1;
        }
    }

    /// <summary>Writes how much of each pixel is covered as the opacity of white.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void CopyTo(Picture picture, int left, int top)
    {
        for (int y = 0; y < height; y++)
        {
            var row = MemoryMarshal.Cast<byte, Color32>(picture.Pixels.AsSpan(((top + y) * picture.Width + left) * 4, width * 4));
            var from = areas.AsSpan(y * (width + 2), width);
            float sum = 0;
            for (int x = 0; x < row.Length; x++)
            {
                sum += from[x];
                row[x] = new(255, 255, 255, (byte)(MathF.Min(MathF.Abs(sum), 1) * 255 + .5f));
            }
        }
    }

    void Contour(ReadOnlySpan<OutlinePoint> points, Matrix3x2 toPicture)
    {
        int count = points.Length, begin = 0;
        while (begin < count && !points[begin].OnLine) begin++;
        // between two points that pull lies an unwritten one on the line
        bool allPull = begin == count;
        var start = Vector2.Transform(allPull ? (points[0].Place + points[^1].Place) / 2 : points[begin].Place, toPicture);
        var at = start;
        Vector2? pull = null;
        for (int i = allPull ? 0 : 1; i < count + (allPull ? 0 : 1); i++)
        {
            var point = points[(begin + i) % count];
            var place = Vector2.Transform(point.Place, toPicture);
            if (pull is { } by)
            {
                var to = point.OnLine ? place : (by + place) / 2;
                Bend(at, by, to);
                at = to;
            }
            else if (point.OnLine)
            {
                Edge(at, place);
                at = place;
            }
            pull = point.OnLine ? null : place;
        }
        if (pull is { } last) Bend(at, last, start);
    }

    void Bend(Vector2 from, Vector2 pull, Vector2 to)
    {
        int steps = Math.Clamp((int)(MathF.Sqrt((from - 2 * pull + to).Length()) * 2) + 1, 1, 24);
        var at = from;
        for (int i = 1; i <= steps; i++)
        {
            float t = (float)i / steps;
            var next = Vector2.Lerp(Vector2.Lerp(from, pull, t), Vector2.Lerp(pull, to, t), t);
            Edge(at, next);
            at = next;
        }
    }

    // Each edge adds, to every row that it crosses, the area between itself and the row's right end. A running sum along
    // the row then gives what the whole outline covers.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Edge(Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y) return;

        float direction = from.Y < to.Y ? 1 : -1;
        var (top, bottom) = from.Y < to.Y ? (from, to) : (to, from);
        float slope = (bottom.X - top.X) / (bottom.Y - top.Y);
        for (int y = Math.Max((int)top.Y, 0); y < Math.Min(bottom.Y, height); y++)
        {
            float y0 = MathF.Max(top.Y, y), y1 = MathF.Min(bottom.Y, y + 1);
            float x0 = top.X + (y0 - top.Y) * slope, x1 = top.X + (y1 - top.Y) * slope;
            if (y1 > y0) Row(y, MathF.Min(x0, x1), MathF.Max(x0, x1), (y1 - y0) * direction);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Row(int y, float left, float right, float area)
    {
        (left, right) = (Math.Clamp(left, 0, width), Math.Clamp(right, 0, width));
        int row = y * (width + 2), last = (int)right;
        float perPixel = right - left < 1e-5f ? 0 : area / (right - left);
        for (int x = (int)left; x <= last; x++)
        {
            float from = MathF.Max(left, x), to = MathF.Min(right, x + 1);
            float part = perPixel == 0 ? area : perPixel * (to - from);
            float covered = part * (x + 1 - (from + to) / 2);
            areas[row + x] += covered;
            areas[row + x + 1] += part - covered;
            if (perPixel == 0) break;
        }
    }
}
