namespace Engine;

/// <summary>One beside the other, from left to right.</summary>
public sealed class Row : Line
{
    public Row() => FillsHeight = true;

    private protected override bool IsRow => true;
}

/// <summary>One below the other, from the top.</summary>
public sealed class Column : Line
{
    public Column() => FillsWidth = true;

    private protected override bool IsRow => false;
}

public abstract class Line : Layout
{
    readonly List<(SceneObject Child, Vector2 Size, float Grows)> members = [];

    public float Gap { get; set => Set(ref field, value); }

    /// <summary>Gives each child all of the width; in a row, an equal share of it.</summary>
    public bool FillsWidth { get; set => Set(ref field, value); }

    /// <summary>Gives each child all of the height; in a column, an equal share of it.</summary>
    public bool FillsHeight { get; set => Set(ref field, value); }

    private protected abstract bool IsRow { get; }

    internal override Vector2 Needs(float width)
    {
        Vector2 needs = default;
        int count = 0;
        foreach (var child in Transform.ChildList)
        {
            if (!Holds(child.SceneObject)) continue;

            var wish = WishOf(child.SceneObject, IsRow ? float.PositiveInfinity : width - Left - Right);
            needs = IsRow ? new(needs.X + wish.X, MathF.Max(needs.Y, wish.Y)) : new(MathF.Max(needs.X, wish.X), needs.Y + wish.Y);
            count++;
        }
        float gaps = Gap * Math.Max(count - 1, 0);
        return needs + Margins + (IsRow ? new(gaps, 0) : new(0, gaps));
    }

    internal override void PlaceChildren(Transform parent, Rect area)
    {
        var room = Vector2.Max(area.Size - Margins, Vector2.Zero);
        members.Clear();
        float taken = -Gap, growing = 0;
        foreach (var child in parent.ChildList)
        {
            if (!Holds(child.SceneObject)) continue;

            var size = WishOf(child.SceneObject, room.X);
            float grows = child.SceneObject.Get<LayoutSize>()?.Grows ?? 0;
            members.Add((child.SceneObject, size, grows));
            taken += Gap + (IsRow ? size.X : size.Y);
            growing += grows;
        }
        if (members.Count == 0) return;

        float along = IsRow ? room.X : room.Y, rest = along - taken, equal = (along - Gap * (members.Count - 1)) / members.Count;
        bool sharesEqually = IsRow ? FillsWidth : FillsHeight;
        var share = Pane.Share(Align);
        float at = sharesEqually || growing > 0 && rest > 0 ? 0 : rest * (IsRow ? share.X : 1 - share.Y);
        foreach (var (child, wish, grows) in members)
        {
            float length = sharesEqually ? equal : (IsRow ? wish.X : wish.Y) + (growing > 0 ? MathF.Max(rest, 0) * grows / growing : 0);
            if (IsRow)
            {
                float height = FillsHeight ? room.Y : wish.Y;
                Give(child, area, Left + at, Top + (room.Y - height) * (1 - share.Y), new(length, height));
            }
            else
            {
                float width = FillsWidth ? room.X : wish.X;
                Give(child, area, Left + (room.X - width) * share.X, Top + at, new(width, length));
            }
            at += length + Gap;
        }
    }
}
