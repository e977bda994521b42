namespace HollowHunt;

/// <summary>A white sign for a small round picture, drawn with a broad pen. All places lie between -1 and 1, with Y up.</summary>
/// <example><code>new Sigil().Line((-.6f, 0), (.6f, 0)).Arc(0, 0, .8f, 20, 160).Dot(0, .5f, .1f)</code></example>
public sealed class Sigil
{
    const int Size = 160;
    const float Pen = .075f;

    readonly List<(Vector2 From, Vector2 To, float Radius)> strokes = [];
    Texture painted;

    /// <summary>Painted when it is first asked for.</summary>
    public Texture Texture => painted ??= new(Draw());

    public Sigil Line(params ReadOnlySpan<(float X, float Y)> points)
    {
        for (int i = 1; i < points.Length; i++) strokes.Add((At(points[i - 1]), At(points[i]), Pen));
        return this;
    }

    /// <param name="from">Degrees from the right, against the clock.</param>
    public Sigil Arc(float x, float y, float radius, float from = 0, float to = 360)
    {
        int parts = Math.Max(2, (int)(MathF.Abs(to - from) / 10));
        for (int i = 0; i < parts; i++) strokes.Add((On(i), On(i + 1), Pen));
        return this;

        Vector2 On(int part)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * part / parts) / Maths.Degrees);
            return new(x + cos * radius, y + sin * radius);
        }
    }

    public Sigil Dot(float x, float y, float radius = .13f)
    {
        strokes.Add((new(x, y), new(x, y), radius));
        return this;
    }

    static Vector2 At((float X, float Y) point) => new(point.X, point.Y);

    Picture Draw()
    {
        Picture picture = new(Size, Size);
        const float pixel = 2f / Size;
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                Vector2 here = new((x + .5f) * pixel - 1, 1 - (y + .5f) * pixel);
                float nearest = float.PositiveInfinity;
                foreach (var (from, to, radius) in strokes)
                {
                    var way = to - from;
                    float along = way == default ? 0 : Math.Clamp(Vector2.Dot(here - from, way) / way.LengthSquared(), 0, 1);
                    nearest = MathF.Min(nearest, Vector2.Distance(here, from + way * along) - radius);
                }
                picture[x, y] = Color.White.WithAlpha(Math.Clamp(.5f - nearest / pixel, 0, 1));
            }
        return picture;
    }
}
