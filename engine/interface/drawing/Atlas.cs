namespace Engine;

/// <summary>A piece of an atlas page.</summary>
/// <param name="Uv">Its part of the page.</param>
/// <param name="Area">Where it lies about the point it belongs to, in pixels.</param>
readonly record struct AtlasPiece(Texture Page, Rect Uv, Rect Area);

/// <summary>Letters and the corners of surfaces, made for the pixels on which they show, kept together on few textures.</summary>
static class Atlas
{
    /// <summary>Pixels; between two pieces so many that none shines into its neighbour on boards that are seen from afar.</summary>
    const int PageSize = 1024, MostPages = 4, Gap = 4;

    /// <summary>Pixels of a surface's corner, with whatever it fades out over.</summary>
    public const int LargestCorner = PageSize / 4 - 6;

    /// <summary>Letters begin at one of so many places within a pixel, or they would stand unevenly.</summary>
    public const int Phases = 4;

    sealed class Page
    {
        public readonly Texture Texture = new(new Picture(PageSize, PageSize));
        public int X, Y, RowHeight;
        public bool IsWritten;
    }

    readonly record struct SurfaceKey(float Radius, float Line, float Softness);

    static readonly List<Page> pages = [];
    static readonly Dictionary<long, AtlasPiece> letters = [];
    static readonly Dictionary<SurfaceKey, AtlasPiece> surfaces = [];
    static readonly ShapePainter painter = new();
    static readonly List<OutlinePoint> outline = [];
    static bool isFull;

    /// <summary>Grows when all pieces were thrown away; what shows them has to be painted again.</summary>
    public static int Generation { get; private set; }

    /// <summary>A letter whose origin lies so far, in <see cref="Phases"/>, into its pixel. The area's y counts upwards from the line.</summary>
    public static AtlasPiece Letter(Font font, int shape, float pixelSize, int phase, bool thickened)
    {
        // asked for every letter that is painted, so the key is one number; sizes come in quarters of a pixel
        long key = (((long)font.Number << 16 | (long)shape) << 16 | (long)(ushort)(pixelSize * 4)) << 3 | (long)phase << 1 | (thickened ? 1L : 0);
        if (letters.TryGetValue(key, out var known)) return known;

        font.Outline(shape, outline);
        if (outline.Count == 0) return letters[key] = default;

        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var point in outline) (min, max) = (Vector2.Min(min, point.Place), Vector2.Max(max, point.Place));
        float heavier = thickened ? MathF.Max(pixelSize / 24, .6f) : 0, start = (float)phase / Phases;
        int left = (int)MathF.Floor(min.X * pixelSize + start), top = (int)MathF.Ceiling(max.Y * pixelSize);
        int width = (int)MathF.Ceiling(max.X * pixelSize + start + heavier) - left, height = top - (int)MathF.Floor(min.Y * pixelSize);
        if (width <= 0 || height <= 0 || width > PageSize / 2 || height > PageSize / 2) return letters[key] = default;

        painter.Begin(width, height);
        painter.Add(outline, new(pixelSize, 0, 0, -pixelSize, start - left, top));
        if (heavier > 0) painter.Add(outline, new(pixelSize, 0, 0, -pixelSize, start + heavier - left, top));
        return letters[key] = Keep(width, height, new(left, top - height, width, height), (picture, x, y) => painter.CopyTo(picture, x, y));
    }

    /// <summary>A surface with round corners, so small that its middle is one pixel: to be stretched there. All in pixels.</summary>
    public static AtlasPiece Surface(float radius, float line, float softness)
    {
        // a quarter of a pixel can't be seen
        SurfaceKey key = new(MathF.Round(radius * 4) / 4, MathF.Round(line * 4) / 4, MathF.Round(softness));
        if (surfaces.TryGetValue(key, out var known)) return known;

        return surfaces[key] = PaintSurface(key);
    }

    /// <summary>Before painting: begins anew when there was no room left.</summary>
    public static void MakeRoom()
    {
        if (!isFull) return;

        isFull = false;
        Generation++;
        pages.Clear();
        letters.Clear();
        surfaces.Clear();
    }

    /// <summary>After painting: tells the renderer which pages are new.</summary>
    public static void Publish()
    {
        foreach (var page in pages)
        {
            if (!page.IsWritten) continue;

            page.Texture.Picture = page.Texture.Picture;
            page.IsWritten = false;
        }
    }

    static AtlasPiece PaintSurface(SurfaceKey key)
    {
        int border = (int)MathF.Ceiling(MathF.Max(key.Radius, key.Line) + key.Softness) + 1, outside = (int)key.Softness;
        int size = border * 2 + 1 + outside * 2;
        if (size > PageSize / 2) return default;

        return Keep(size, size, new(-outside, -outside, size, size), (picture, left, top) =>
        {
            Vector2 half = new(size / 2f - outside);
            for (int y = 0; y < size; y++)
                for (int x = 0; x < size; x++)
                {
                    // how far outside the edge the pixel's middle is
                    var past = Vector2.Abs(new Vector2(x + .5f, y + .5f) - new Vector2(size / 2f)) - half + new Vector2(key.Radius);
                    float distance = Vector2.Max(past, Vector2.Zero).Length() + MathF.Min(MathF.Max(past.X, past.Y), 0) - key.Radius;
                    float shown = key.Softness > 0 ? Maths.SmoothStep(.5f - distance / key.Softness / 2) : Math.Clamp(.5f - distance, 0, 1);
                    if (key.Line > 0) shown *= Math.Clamp(.5f + distance + key.Line, 0, 1);
                    picture[left + x, top + y] = Color.White.WithAlpha(shown);
                }
        });
    }

    static AtlasPiece Keep(int width, int height, Rect area, Action<Picture, int, int> paint)
    {
        var page = pages.Count > 0 ? pages[^1] : null;
        if (page is not null && page.X + width + Gap > PageSize)
        {
            page.X = Gap;
            page.Y = page.Y + page.RowHeight + Gap;
            page.RowHeight = 0;
        }
        if (page is null || page.Y + height + Gap > PageSize)
        {
            if (pages.Count == MostPages)
            {
                isFull = true;
                return default;
            }
            pages.Add(page = new() { X = Gap, Y = Gap });
        }

        paint(page.Texture.Picture, page.X, page.Y);
        // pictures begin at the top, textures at the bottom
        Rect uv = new((float)page.X / PageSize, 1 - (float)(page.Y + height) / PageSize, (float)width / PageSize, (float)height / PageSize);
        page.X += width + Gap;
        page.RowHeight = Math.Max(page.RowHeight, height);
        page.IsWritten = true;
        return new(page.Texture, uv, area);
    }
}
