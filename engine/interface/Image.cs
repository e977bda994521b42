namespace Engine;

public enum ImageFill
{
    Whole,
    FromLeft, FromRight, FromBottom, FromTop,
    /// <summary>Like the hand of a clock, from the top.</summary>
    Clockwise, CounterClockwise,
}

/// <summary>A picture, or a plain surface with round or soft edges.</summary>
public sealed class Image : Graphic
{
    public Texture Texture { get; set => Set(ref field, value); }

    /// <summary>The part of the texture that is shown.</summary>
    public Rect Part { get; set => Set(ref field, value); } = Rect.Whole;

    /// <summary>Texture pixels at the left, bottom, right and top that keep their size while the middle is stretched.</summary>
    public Vector4 Border { get; set => Set(ref field, value); }

    /// <summary>Stays in proportion to its texture, in the middle of its pane.</summary>
    public bool KeepsAspect { get; set => Set(ref field, value); }

    public ImageFill Fill { get; set => Set(ref field, value); }

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float FillAmount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Rounds the corners of a surface without texture; half its height and more makes a pill.</summary>
    public float Radius { get; set => Set(ref field, value); }

    /// <summary>Shows only the edge of a surface without texture, this thick.</summary>
    public float Line { get; set => Set(ref field, value); }

    /// <summary>Lets the edge of a surface without texture fade out over this distance to both sides: shadows and glows.</summary>
    public float Softness { get; set => Set(ref field, value); }

    /// <summary>Loses its opacity towards one side; null for the same opacity everywhere.</summary>
    public Direction? FadesTo { get; set => Set(ref field, value); }

    /// <summary>Shows only what lies below a line through its middle, which is turned by so many degrees against the clock; null for all of it.</summary>
    public float? Below { get; set => Set(ref field, value); }

    internal override void Paint(Brush brush, Rect rect)
    {
        if (Fill != ImageFill.Whole && FillAmount <= 0) return;

        var pixels = brush.ToPixels(KeepsAspect && Texture is { Width: > 0, Height: > 0 } ? InProportion(rect) : rect);
        if (pixels is not { Width: > 0, Height: > 0 }) return;

        if (FadesTo is { } side) brush.FadeOut(pixels, side);
        if (Below is { } turn) PaintBelow(brush, pixels, turn);
        else if (Fill >= ImageFill.Clockwise && FillAmount < 1) PaintSector(brush, pixels);
        else if (Texture is not null) PaintPicture(brush, Shown(pixels), Shown(Part));
        else PaintSurface(brush, Shown(pixels), Radius, Line, Softness);
    }

    void PaintPicture(Brush brush, Rect pixels, Rect uv)
    {
        if (Border == default)
        {
            brush.Fill(pixels, Texture, uv);
            return;
        }

        Vector2 size = Vector2.Max(new Vector2(Texture.Width, Texture.Height) * uv.Size, Vector2.One);
        brush.FillStretched(pixels, Texture, uv, Border * brush.Scale, Border / new Vector4(size, size.X, size.Y));
    }

    internal static void PaintSurface(Brush brush, Rect pixels, float radius, float line, float softness)
    {
        radius = MathF.Min(radius * brush.Scale, MathF.Min(pixels.Width, pixels.Height) / 2);
        // a thin line must not vanish on a small screen
        if (line > 0) line = MathF.Max(line * brush.Scale, 1);
        if (brush.IsUpright) line = MathF.Round(line);
        // what is larger than the atlas has room for is painted smaller, and stretched
        softness *= brush.Scale;
        float stretch = MathF.Max((MathF.Max(radius, line) + 2 * softness) / Atlas.LargestCorner, 1);
        var piece = Atlas.Surface(radius / stretch, line / stretch, softness / stretch);
        if (piece.Page is null) return;

        if (radius == 0 && line == 0 && softness == 0 && brush.IsUpright)
        {
            brush.Fill(pixels, piece.Page, White(piece));
            return;
        }

        float outside = -piece.Area.X * stretch, border = (piece.Area.Width - 1) / 2 * stretch;
        Rect around = new(pixels.X - outside, pixels.Y - outside, pixels.Width + 2 * outside, pixels.Height + 2 * outside);
        // in a small one the round corners meet, and what lies beyond them is left out
        Vector2 corner = Vector2.Min(new(border), around.Size / 2);
        Vector4 all = new(corner, corner.X, corner.Y);
        brush.FillStretched(around, piece.Page, piece.Uv, all, all / (piece.Area.Width * stretch));
    }

    /// <summary>What it is painted with: its picture, or plain white.</summary>
    (Texture Texture, Rect Uv) Paper() => Texture is not null ? (Texture, Part) : Atlas.Surface(0, 0, 0) is var piece ? (piece.Page, White(piece)) : default;

    void PaintBelow(Brush brush, Rect pixels, float turn)
    {
        var (texture, uv) = Paper();
        if (texture is null) return;

        var (sin, cos) = MathF.SinCos(turn * Maths.Radians);
        ReadOnlySpan<Vector2> corners = [default, Vector2.UnitY, Vector2.One, Vector2.UnitX];
        Span<Vector2> left = stackalloc Vector2[6];
        int count = 0;
        for (int i = 0; i < 4; i++)
        {
            Vector2 from = corners[i], to = corners[(i + 1) % 4];
            float here = Depth(from), there = Depth(to);
            if (here >= 0) left[count++] = from;
            if (here > 0 && there < 0 || here < 0 && there > 0) left[count++] = Vector2.Lerp(from, to, here / (here - there));
        }
        for (int i = 2; i < count; i++) brush.Fill(texture, At(left[0]), At(left[i - 1]), At(left[i]), At(left[i]));

        float Depth(Vector2 share) => Vector2.Dot((share - new Vector2(.5f)) * pixels.Size, new(sin, -cos));
        (Vector2, Vector2) At(Vector2 share) => (pixels.Min + share * pixels.Size, uv.Min + share * uv.Size);
    }

    void PaintSector(Brush brush, Rect pixels)
    {
        var (texture, uv) = Paper();
        if (texture is null) return;

        (Vector2, Vector2) At(Vector2 share) => (pixels.Min + share * pixels.Size, uv.Min + share * uv.Size);

        // the corners of a square lie at eighths of the turn
        var middle = At(new(.5f));
        float from = 0;
        while (from < FillAmount)
        {
            float to = MathF.Min(MathF.Floor(from * 8 + 1.0001f) / 8, FillAmount);
            var end = At(OnEdge(to));
            brush.Fill(texture, middle, At(OnEdge(from)), end, end);
            from = to;
        }
    }

    /// <summary>Plain white lies in the middle of a surface's piece.</summary>
    static Rect White(AtlasPiece piece) => new(piece.Uv.Center.X, piece.Uv.Center.Y, 0, 0);

    /// <summary>The point on the edge of a square of size 1 that lies so much of a turn from the top.</summary>
    Vector2 OnEdge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau * (Fill == ImageFill.Clockwise ? 1 : -1));
        return new Vector2(.5f) + new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)) / 2;
    }

    Rect Shown(Rect whole) => Fill switch
    {
        ImageFill.FromLeft => whole with { Width = whole.Width * FillAmount },
        ImageFill.FromRight => whole with { X = whole.Max.X - whole.Width * FillAmount, Width = whole.Width * FillAmount },
        ImageFill.FromBottom => whole with { Height = whole.Height * FillAmount },
        ImageFill.FromTop => whole with { Y = whole.Max.Y - whole.Height * FillAmount, Height = whole.Height * FillAmount },
        _ => whole,
    };

    Rect InProportion(Rect rect)
    {
        float aspect = Texture.Width * Part.Width / (Texture.Height * Part.Height);
        Vector2 size = rect.Width > rect.Height * aspect ? new(rect.Height * aspect, rect.Height) : new(rect.Width, rect.Width / aspect);
        return new(rect.Center.X - size.X / 2, rect.Center.Y - size.Y / 2, size.X, size.Y);
    }
}
