namespace Engine;

/// <summary>In cells of one size, row after row from the top.</summary>
public sealed class Grid : Layout
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100);
    public Vector2 Gap { get; set => Set(ref field, value); }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    internal override Vector2 Needs(float width)
    {
        int count = 0;
        foreach (var child in Transform.ChildList)
            if (Holds(child.SceneObject)) count++;

        int columns = Math.Min(ColumnsIn(width - Left - Right), count);
        return Margins + SizeOf(columns, count == 0 ? 0 : (count + columns - 1) / columns);
    }

    internal override void PlaceChildren(Transform parent, Rect area)
    {
        var room = area.Size - Margins;
        int columns = ColumnsIn(room.X), index = 0;
        var left = room - (Needs(area.Width) - Margins);
        var share = Pane.Share(Align);
        foreach (var child in parent.ChildList)
        {
            if (!Holds(child.SceneObject)) continue;

            var at = new Vector2(index % columns, index / columns) * (Cell + Gap);
            Give(child.SceneObject, area, Left + at.X + left.X * share.X, Top + at.Y + left.Y * (1 - share.Y), Cell);
            index++;
        }
    }

    int ColumnsIn(float width)
    {
        if (Columns > 0) return Columns;
        // a grid that may be as wide as it likes stands in one row
        return float.IsInfinity(width) ? int.MaxValue : Math.Max((int)((width + Gap.X + .01f) / MathF.Max(Cell.X + Gap.X, 1)), 1);
    }

    Vector2 SizeOf(int columns, int rows) => Vector2.Max(new Vector2(columns, rows) * (Cell + Gap) - Gap, Vector2.Zero);
}
