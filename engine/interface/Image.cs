namespace Engine;

public enum ImageFill
{
    Whole,
    FromLeft, FromRight, FromBottom, FromTop,
    /// <summary>Like the hand of a clock, from the top.</summary>
    Clockwise, CounterClockwise,
}

/// <summary>A picture, or a plain surface with soft or round corners.</summary>
public sealed class Image : Graphic
{
    public Texture Texture { get; set; }

    /// <summary>The part of the texture that is shown.</summary>
    public Rect Part { get; set; } = Rect.Whole;

    /// <summary>Texture pixels at the left, bottom, right and top that keep their size while the middle is stretched.</summary>
    public Vector4 Border { get; set; }

    /// <summary>Stays in proportion to its texture, in the middle of its pane.</summary>
    public bool KeepsAspect { get; set; }

    public ImageFill Fill { get; set; }

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>Rounds the corners of a surface without texture.</summary>
    public float Radius { get; set; }

    /// <summary>Shows only the edge of a surface without texture, this thick.</summary>
    public float Line { get; set; }

    /// <summary>Lets the edge of a surface without texture fade out over this distance: shadows and glows.</summary>
    public float Softness { get; set; }
}
