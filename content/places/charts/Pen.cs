/*
 * Collects coloured, convex pieces in shared lists, which Build turns into one mesh. Line and Disc
 * work out a shape and pass it to Fill, Outline repeats Line, and Block and Cone add upright faces
 * of their own. Everything ends in Corner, and triangles refer to corners by their index in the
 * lists, so the index of a piece's first corner has to be read before its corners are added.
 * Around stands apart: it makes the convex shapes that Fill and Block expect.
 */
namespace HollowHunt;

/// <summary>Gathers what is drawn on a map into one mesh: flat, or built up for a look from the side. All places are metres to the right and ahead.</summary>
public sealed class Pen
{
    readonly List<Vector3> positions = [], normals = [];
    readonly List<Color> colors = [];
    readonly List<int> triangles = [];

    /// <param name="shape">Convex, against the clock.</param>
    public void Fill(ReadOnlySpan<Vector2> shape, float height, Color color)
    {
        int first = positions.Count;
        foreach (var corner in shape) Corner(new(corner.X, height, corner.Y), Vector3.UnitY, color);
        // A fan from the first corner: four corners give the triangles 0, 2, 1 and 0, 3, 2. Fewer
        // than three give none.
        for (int i = 2; i < shape.Length; i++) triangles.AddRange([first, first + i, first + i - 1]);
    }

    public void Line(Vector2 from, Vector2 to, float width, float height, Color color)
    {
        var along = to - from;
        // A line without length has no direction, and dividing by its length would spoil the mesh.
        if (along == default) return;

        // Now half the width long, it also lengthens both ends, so that the lines of an outline
        // close at the corners. From (0, 0) to (4, 0) with width .2, the strip goes from -.1 to
        // 4.1.
        along *= width / 2 / along.Length();
        Vector2 aside = new(-along.Y, along.X);
        Fill([from - along - aside, to + along - aside, to + along + aside, from - along + aside], height, color);
    }

    /// <summary>Along all edges of a shape.</summary>
    public void Outline(IReadOnlyList<Vector2> shape, float width, float height, Color color)
    {
        for (int i = 0; i < shape.Count; i++) Line(shape[i], shape[(i + 1) % shape.Count], width, height, color);
    }

    public void Disc(Vector2 middle, float radius, float height, Color color, int sides = 9)
    {
        var shape = new Vector2[sides];
        for (int i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            shape[i] = middle + new Vector2(cos, sin) * radius;
        }
        Fill(shape, height, color);
    }

    /// <summary>With walls below its lid.</summary>
    public void Block(ReadOnlySpan<Vector2> shape, float low, float high, Color color)
    {
        Fill(shape, high, color);
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 a = shape[i], b = shape[(i + 1) % shape.Length];
            // Points outwards only if the shape runs against the clock: the edge (0, 0)-(1, 0),
            // with the shape ahead of it, gives (0, 0, -1).
            Vector3 outside = new Vector3(b.Y - a.Y, 0, a.X - b.X).Normalized;
            // Walls share no corners with each other or the lid, as each has its own normal and
            // shade.
            int first = positions.Count;
            foreach (var corner in (ReadOnlySpan<Vector3>)[new(a.X, low, a.Y), new(a.X, high, a.Y), new(b.X, high, b.Y), new(b.X, low, b.Y)])
                Corner(corner, outside, Shaded(color, outside));
            triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
    }

    /// <summary>A tree, from the side.</summary>
    public void Cone(Vector2 middle, float radius, float low, float high, Color color)
    {
        const int sides = 8;
        for (int i = 0; i < sides; i++)
        {
            var ((sin, cos), (nextSin, nextCos)) = (MathF.SinCos(i * MathF.Tau / sides), MathF.SinCos((i + 1) * MathF.Tau / sides));
            // The sum of the directions to both corners points through the middle of the side; .8
            // tilts it up. Shaded brings it to length 1 for itself.
            Vector3 outside = new(cos + nextCos, .8f, sin + nextSin);
            int first = positions.Count;
            Corner(new(middle.X + cos * radius, low, middle.Y + sin * radius), outside, Shaded(color, outside));
            Corner(new(middle.X, high, middle.Y), outside, Shaded(color, outside));
            Corner(new(middle.X + nextCos * radius, low, middle.Y + nextSin * radius), outside, Shaded(color, outside));
            triangles.AddRange([first, first + 1, first + 2]);
        }
    }

    /// <summary>Light falls from the upper left, as on all maps.</summary>
    static Color Shaded(Color color, Vector3 outside) => (color * (.74f + .2f * Vector3.Dot(outside.Normalized, new(-.7f, .3f, .64f)))).WithAlpha(1);

    public Mesh Build()
    {
        // The lists are copied, so drawing on with this pen leaves a mesh already built as it is.
        Mesh mesh = new() { Positions = [.. positions], Normals = [.. normals], Colors = [.. colors], Triangles = [.. triangles] };
        mesh.Changed();
        return mesh;
    }

    /// <summary>The smallest convex shape around some points, against the clock.</summary>
    public static Vector2[] Around(IEnumerable<Vector2> points)
    {
        // Sorted from left to right, the points are walked forth for the near side and back for
        // the far side. At least one point is needed, since a corner is removed after either walk.
        Vector2[] all = [.. points.OrderBy(p => p.X).ThenBy(p => p.Y)];
        List<Vector2> shape = [];
        for (int turn = 0; turn < 2; turn++)
        {
            // Corners before this index belong to the walk before and are not taken back.
            int first = shape.Count;
            foreach (var point in all)
            {
                while (shape.Count > first + 1 && Cross(shape[^1] - shape[^2], point - shape[^1]) < 1e-4f) shape.RemoveAt(shape.Count - 1);
                shape.Add(point);
            }
            // The last point of a walk is the first of the next. For a unit square the first walk
            // leaves (0, 0), (1, 0) and the second adds (1, 1), (0, 1).
            shape.RemoveAt(shape.Count - 1);
            Array.Reverse(all);
        }
        return [.. shape];
    }

    /// <summary>
    /// Above zero if b turns left from a: (1, 0) and (0, 1) give 1. Around drops a corner below
    /// 1e-4, and with it doubled points and those on a straight edge.
    /// </summary>
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    void Corner(Vector3 place, Vector3 normal, Color color)
    {
        // The three lists grow together, so one index means the same corner in all of them.
        positions.Add(place);
        normals.Add(normal);
        colors.Add(color);
    }
}
