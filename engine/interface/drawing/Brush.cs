using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a graphic paints itself with. It measures in the pixels that the graphic covers, so that edges and letters come out sharp.</summary>
sealed class Brush(CanvasDrawing drawing, ClipShapes clips)
{
    const int SmallPixels = 48;

    readonly QuadCorner[] shape = new QuadCorner[256], cut = new QuadCorner[256];
    Matrix3x2 toPixels, toCanvas;
    ClipArea clip;
    Color color;
    Color32 plain;
    Material material;
    Vector2 fadeWay;
    float fadeStart;

    /// <summary>Pixels for one unit of the graphic.</summary>
    public float Scale { get; private set; }

    /// <summary>Neither turned nor mirrored: its edges can lie between pixels.</summary>
    public bool IsUpright { get; private set; }

    /// <summary>Takes the place, the colour and the mask of an object; false when nothing of it could be seen.</summary>
    public bool Take(in Canvas.Node node, float sharpness, bool onScreen)
    {
        var graphic = node.Graphic;
        Opacity = node.Opacity;
        clip = node.Clip;
        material = graphic.Material;
        (fadeWay, fadeStart) = (default, 1);
        Color = graphic.Color * graphic.Tint;
        var matrix = node.ToCanvas;
        Scale = MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())) * sharpness;
        if (Opacity <= 0 || Color.A <= 0 || Scale < .001f) return false;

        IsUpright = onScreen && matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        toPixels = IsUpright ? matrix : Matrix3x2.CreateScale(Scale);
        toCanvas = IsUpright ? Matrix3x2.Identity : Matrix3x2.CreateScale(1 / Scale) * matrix;
        return true;
    }

    float Opacity { get; set; }

    public Color Color
    {
        get;
        set
        {
            field = value;
            color = value.WithAlpha(value.A * Opacity);
            plain = color;
        }
    }

    /// <summary>Lets all that follows lose its opacity on the way over a rectangle.</summary>
    public void FadeOut(Rect pixels, Direction towards)
    {
        var way = towards switch { Direction.Right => Vector2.UnitX, Direction.Left => -Vector2.UnitX, Direction.Up => Vector2.UnitY, _ => -Vector2.UnitY };
        fadeWay = -way / Vector2.Max(pixels.Size, Vector2.One);
        fadeStart = .5f - Vector2.Dot(pixels.Center, fadeWay);
    }

    public Vector2 ToPixels(Vector2 place) => Vector2.Transform(place, toPixels);

    /// <summary>The pixels of a rectangle; an upright one begins and ends between two of them and is never thinner than one.</summary>
    public Rect ToPixels(Rect rect)
    {
        Vector2 min = ToPixels(rect.Min), max = ToPixels(rect.Max);
        if (!IsUpright) return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

        var (x, width) = Sharpen(min.X, max.X);
        var (y, height) = Sharpen(min.Y, max.Y);
        return new(x, y, width, height);

        static (float From, float Length) Sharpen(float from, float to)
        {
            // small things of one kind have to look alike; large ones have to meet their neighbours
            float length = MathF.Max(Round(to - from), to > from ? 1 : 0), middle = (from + to) / 2;
            return length < SmallPixels ? (Round(middle - length / 2), length) : (Round(from), Round(to) - Round(from));
        }

        // halves always upwards, so that a thing stays in the middle of another
        static float Round(float value) => MathF.Floor(value + .5f);
    }

    public void Fill(Rect pixels, Texture texture, Rect uv)
    {
        Vector2 a = pixels.Min, c = pixels.Max, uvA = uv.Min, uvC = uv.Max;
        Fill(texture, (a, uvA), (new(a.X, c.Y), new(uvA.X, uvC.Y)), (c, uvC), (new(c.X, a.Y), new(uvC.X, uvA.Y)));
    }

    /// <summary>Four corners, clockwise from the lower left, in pixels and on the texture.</summary>
    public void Fill(Texture texture, (Vector2 At, Vector2 Uv) a, (Vector2 At, Vector2 Uv) b, (Vector2 At, Vector2 Uv) c, (Vector2 At, Vector2 Uv) d)
    {
        Quad quad = new(Corner(a), Corner(b), Corner(c), Corner(d));
        if (clip.IsEverywhere) Add(texture, quad);
        else AddClipped(texture, quad);
    }

    /// <summary>Keeps the borders of a picture as they are and stretches what lies between them.</summary>
    /// <param name="border">At the left, bottom, right and top: in pixels, and as a share of the part of the texture.</param>
    public void FillStretched(Rect pixels, Texture texture, Rect uv, Vector4 border, Vector4 uvBorder)
    {
        // a small one makes do with parts of its borders
        float wide = border.X + border.Z, high = border.Y + border.W;
        float lessX = wide > pixels.Width ? pixels.Width / wide : 1, lessY = high > pixels.Height ? pixels.Height / high : 1;
        ReadOnlySpan<float> x = [pixels.X, pixels.X + border.X * lessX, pixels.Max.X - border.Z * lessX, pixels.Max.X];
        ReadOnlySpan<float> y = [pixels.Y, pixels.Y + border.Y * lessY, pixels.Max.Y - border.W * lessY, pixels.Max.Y];
        ReadOnlySpan<float> u = [uv.X, uv.X + uvBorder.X * uv.Width, uv.Max.X - uvBorder.Z * uv.Width, uv.Max.X];
        ReadOnlySpan<float> v = [uv.Y, uv.Y + uvBorder.Y * uv.Height, uv.Max.Y - uvBorder.W * uv.Height, uv.Max.Y];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                Rect part = new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (part is { Width: > 0, Height: > 0 }) Fill(part, texture, new(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]));
            }
    }

    QuadCorner Corner((Vector2 At, Vector2 Uv) corner) => new(Vector2.Transform(corner.At, toCanvas), corner.Uv,
        fadeWay == default ? plain : color.WithAlpha(color.A * Math.Clamp(fadeStart + Vector2.Dot(corner.At, fadeWay), 0, 1)));

    void Add(Texture texture, in Quad quad)
    {
        var runs = CollectionsMarshal.AsSpan(drawing.RunList);
        if (runs.Length > 0 && ReferenceEquals(runs[^1].Texture, texture) && ReferenceEquals(runs[^1].Material, material))
            runs[^1] = runs[^1] with { Count = runs[^1].Count + 1 };
        else drawing.RunList.Add(new(texture, material, drawing.QuadList.Count, 1));
        drawing.QuadList.Add(quad);
    }

    void AddClipped(Texture texture, in Quad quad)
    {
        shape[0] = quad.A;
        shape[1] = quad.B;
        shape[2] = quad.C;
        shape[3] = quad.D;
        int count = 4;
        var (from, to) = (shape, cut);
        var around = clips.CornersOf(clip);
        for (int i = 0; i < around.Length && count > 0; i++)
        {
            Vector2 start = around[i], end = around[(i + 1) % around.Length];
            int kept = 0;
            for (int k = 0; k < count; k++)
            {
                ref readonly var a = ref from[k];
                ref readonly var b = ref from[(k + 1) % count];
                float sideA = ClipShapes.Side(start, end, a.Place), sideB = ClipShapes.Side(start, end, b.Place);
                if (sideA >= 0) to[kept++] = a;
                if (sideA * sideB < 0)
                {
                    float share = sideA / (sideA - sideB);
                    to[kept++] = new(Vector2.Lerp(a.Place, b.Place, share), Vector2.Lerp(a.Uv, b.Uv, share), Color32.Lerp(a.Color, b.Color, share));
                }
            }
            (from, to) = (to, from);
            count = kept;
        }
        for (int k = 1; k + 1 < count; k += 2) Add(texture, new(from[0], from[k], from[k + 1], from[Math.Min(k + 2, count - 1)]));
    }
}
