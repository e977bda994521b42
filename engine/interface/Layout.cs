namespace Engine;

/// <summary>Places the active children of its object, and knows how much room they need.</summary>
public abstract class Layout : Element
{
    public float Left { get; set => Set(ref field, value); }
    public float Top { get; set => Set(ref field, value); }
    public float Right { get; set => Set(ref field, value); }
    public float Bottom { get; set => Set(ref field, value); }

    /// <summary>Free room on all four sides.</summary>
    public float Margin { init => Left = Top = Right = Bottom = value; }

    /// <summary>Where the children stand when they need less room than there is.</summary>
    public Align Align { get; set => Set(ref field, value); } = Align.TopLeft;

    private protected Vector2 Margins => new(Left + Right, Top + Bottom);

    /// <summary>What the children need with the margins, in an area of this width.</summary>
    internal abstract Vector2 Needs(float width);

    internal abstract void PlaceChildren(Transform parent, Rect area);

    internal bool Holds(SceneObject child) => child.Active && child.Get<Pane>() is not null && child.Get<LayoutSize>() is not { IgnoredByLayout: true };

    /// <summary>What a child would like to measure: what it was told to, else what its text or its own children need, else its pane's size.</summary>
    private protected static Vector2 WishOf(SceneObject child, float width)
    {
        var pane = child.Get<Pane>();
        var wish = pane.AnchorMin == pane.AnchorMax ? pane.Size : default;
        if (child.Get<Layout>() is { Enabled: true } inner) wish = inner.Needs(width);
        else if (child.Get<Label>() is { Enabled: true } label) wish = label.Measure(width);

        if (child.Get<LayoutSize>() is { } told) wish = new(told.Width >= 0 ? told.Width : wish.X, told.Height >= 0 ? told.Height : wish.Y);
        return wish;
    }

    private protected static void Give(SceneObject child, Rect parent, float x, float top, Vector2 size)
    {
        var pane = child.Get<Pane>();
        pane.Given = new(x, parent.Height - top - size.Y, size.X, size.Y);
    }
}

/// <summary>Tells the layout above how much room its object wants, instead of what it holds.</summary>
public sealed class LayoutSize : Element
{
    /// <summary>Below 0 for what it holds.</summary>
    public float Width { get; set => Set(ref field, value); } = -1;
    public float Height { get; set => Set(ref field, value); } = -1;

    /// <summary>Its share of the room that is left over.</summary>
    public float Grows { get; set => Set(ref field, value); }
    public bool IgnoredByLayout { get; set => Set(ref field, value); }
}

/// <summary>Takes the size that its text or the layout of its children needs.</summary>
public sealed class FitContent : Element
{
    public bool Width { get; set => Set(ref field, value); } = true;
    public bool Height { get; set => Set(ref field, value); } = true;

    internal Vector2 SizeOf(Pane pane, Layout layout)
    {
        var label = pane.Get<Label>();
        if (layout is null && label is null) return new(-1);

        pane.Fitted = new(-1);
        float room = Width ? float.PositiveInfinity : pane.FullSize.X;
        var needs = layout is not null ? layout.Needs(room) : label.Measure(room);
        return new(Width ? needs.X : -1, Height ? needs.Y : -1);
    }
}
