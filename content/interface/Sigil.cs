/*
 * Collects strokes and paints them as white shapes whose form lies in the alpha alone. Line, Arc
 * and Dot only add to the list and return the same object, so calls can be chained; Draw turns the
 * list into pixels when Texture is first read. That result is kept, so strokes have to be added
 * before then.
 */
namespace HollowHunt;

/// <summary>A white sign for a small round picture, drawn with a broad pen. All places lie between -1 and 1, with Y up.</summary>
/// <example><code>new Sigil().Line((-.6f, 0), (.6f, 0)).Arc(0, 0, .8f, 20, 160).Dot(0, .5f, .1f)</code></example>
public sealed class Sigil
{
    const int Size = 160;
    const float Pen = .075f, Pixel = 2f / Size;

    readonly List<(Vector2 From, Vector2 To, float Radius)> strokes = [];
    Texture painted;

    /// <summary>Painted when it is first asked for.</summary>
    public Texture Texture => painted ??= new(Draw());

    public Sigil Line(params ReadOnlySpan<(float X, float Y)> points)
    {
        // Joins each point to the one before, so fewer than two points draw nothing.
        for (int i = 1; i < points.Length; i++) strokes.Add((At(points[i - 1]), At(points[i]), Pen));
        return this;
    }

    /// <param name="from">Degrees from the right, against the clock.</param>
    public Sigil Arc(float x, float y, float radius, float from = 0, float to = 360)
    {
        // One straight piece for each 10 degrees, at least two: 20 to 160 gives 14, a full circle
        // 36.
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

    /// <summary>
    /// Rows count downwards while Y goes up. Draw also gets columns from it by passing -x, as 1 + x
    /// counts from the left.
    /// </summary>
    static int RowAt(float height) => Math.Clamp((int)((1 - height) / Pixel), 0, Size - 1);

    Picture Draw()
    {
        var pixels = new byte[Size * Size * 4];
        pixels.AsSpan().Fill(255);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 0;
        foreach (var (from, to, radius) in strokes)
        {
            Vector2 way = to - from, wide = new(radius + 2 * Pixel), least = Vector2.Min(from, to) - wide, most = Vector2.Max(from, to) + wide;
            // A dot has no length; the tiny floor avoids dividing zero by zero.
            float length = MathF.Max(way.LengthSquared(), 1e-9f);
            for (int y = RowAt(most.Y); y <= RowAt(least.Y); y++)
                for (int x = RowAt(-least.X); x <= RowAt(-most.X); x++)
                {
                    Vector2 here = new((x + .5f) * Pixel - 1, 1 - (y + .5f) * Pixel);
                    float along = Math.Clamp(Vector2.Dot(here - from, way) / length, 0, 1);
                    // Alpha is half on the stroke's edge and runs out within half a pixel either
                    // side.
                    float shown = Math.Clamp(.5f - (Vector2.Distance(here, from + way * along) - radius) / Pixel, 0, 1);
                    ref byte alpha = ref pixels[(y * Size + x) * 4 + 3];
                    // The larger value wins, so soft edges don't add up where strokes overlap.
                    alpha = Math.Max(alpha, (byte)(shown * 255 + .5f));
                }
        }
        return new(Size, Size, pixels);
    }
}
