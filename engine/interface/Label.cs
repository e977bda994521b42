namespace Engine;

/// <summary>A text. It knows &lt;b&gt;, &lt;br&gt; and &lt;color=#rrggbb&gt;.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>Null for the common one.</summary>
    public Font Font { get; set; }

    /// <summary>Height of the letters from the lowest to the highest, in canvas units.</summary>
    public float Size { get; set; } = 24;
    public bool Bold { get; set; }
    public Align Align { get; set; } = Align.Center;

    /// <summary>Goes on in the next line where the pane ends.</summary>
    public bool Wraps { get; set; } = true;

    /// <summary>Shrinks to this size, if need be, until it fits into its pane; 0 leaves it as it is.</summary>
    public float LeastSize { get; set; }

    /// <summary>From one line to the next; 1 as the font wants it.</summary>
    public float LineHeight { get; set; } = 1;

    /// <summary>Between letters, as a share of the size.</summary>
    public float Spacing { get; set; }

    /// <summary>The room that the text needs when its lines may be this wide.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => default;
}
