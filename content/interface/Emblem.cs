namespace HollowHunt;

/// <summary>Little pictures drawn with one pen.</summary>
public static class Emblem
{
    const int Size = 96;
    const float Thick = .055f;

    /// <param name="lines">Each a row of points from 0 to 9, across and up: "18 55 81"; one point alone is a dot.</param>
    public static Texture Of(params string[] lines)
    {
        var strokes = lines.SelectMany(line =>
        {
            Vector2[] points = [.. line.Split(' ').Select(point => new Vector2(point[0] - '0', point[1] - '0') / 9)];
            return points.Length == 1 ? [(points[0], points[0])] : points.Zip(points.Skip(1));
        }).ToArray();
        Picture picture = new(Size, Size);
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // with room for the pen at the edges
                var at = (new Vector2(x + .5f, Size - y - .5f) / Size - new Vector2(.08f)) / .84f;
                float away = strokes.Min(stroke => Away(at, stroke.Item1, stroke.Item2));
                picture[x, y] = Color.White.WithAlpha(Math.Clamp((Thick - away) * Size * .84f + .5f, 0, 1));
            }
        return new(picture);
    }

    static float Away(Vector2 at, Vector2 from, Vector2 to)
    {
        var along = to - from;
        float share = along == default ? 0 : Math.Clamp(Vector2.Dot(at - from, along) / along.LengthSquared(), 0, 1);
        return Vector2.Distance(at, from + along * share);
    }
}
