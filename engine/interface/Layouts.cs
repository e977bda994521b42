namespace Engine;

/// <summary>Places the active children of its object.</summary>
public abstract class Layout : Behaviour
{
    public float Left, Top, Right, Bottom;

    /// <summary>Where the children stand when they need less room than there is.</summary>
    public Align Align = Align.TopLeft;

    public float Margin { init => Left = Top = Right = Bottom = value; }
}

/// <summary>One beside the other.</summary>
public sealed class Row : Layout
{
    public float Gap;
    /// <summary>Gives the children all of its height, or all of its width in equal shares.</summary>
    public bool FillsHeight = true, FillsWidth;
}

/// <summary>One below the other.</summary>
public sealed class Column : Layout
{
    public float Gap;
    public bool FillsWidth = true, FillsHeight;
}

/// <summary>In cells of one size, row after row.</summary>
public sealed class Grid : Layout
{
    public Vector2 Cell = new(100), Gap;
    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns;
}

/// <summary>Takes the size that its text, image or children need.</summary>
public sealed class FitContent : Behaviour
{
    public bool Width = true, Height = true;
}

/// <summary>Tells the layout above how much room its object wants, instead of what it holds.</summary>
public sealed class LayoutSize : Behaviour
{
    /// <summary>Below 0 for what it holds.</summary>
    public float Width = -1, Height = -1;
    /// <summary>Its share of the room that is left over.</summary>
    public float GrowsWide, GrowsHigh;
    public bool IgnoredByLayout;
}
