namespace HollowHunt;

/// <summary>
/// A line of a page, copied for each thing: its picture, its name with something smaller below, and what stands at its end. Whoever fills the page
/// marks the one that is told about to the right.
/// </summary>
public sealed class Choice
{
    const float High = 68, Emblem = 54;

    /// <summary>Wide, for a heading above what stands at the end of a line that has more than one thing there.</summary>
    public const float Column = 110;

    public readonly Image Picture = new() { KeepsAspect = true, TakesPointer = false };
    public readonly Label Name = Words(Look.TextSize, Look.Bone, Align.Left), Below = Words(Look.SmallSize, Look.Ash, Align.Left),
        More = Words(Look.TextSize, Look.Ash, Align.Right), End = Words(Look.TextSize, Look.Bone, Align.Right);
    public readonly Button Press;
    public readonly SceneObject Mark, Line;

    /// <param name="isRead">It can't be pressed.</param>
    public Choice(bool hasPicture = false, bool hasBelow = false, bool hasMore = false, bool isRead = false)
    {
        var near = Pieces.Chosen();
        Mark = Lit("Mark", .16f);
        Mark.Active = false;
        Line = new("Line")
        {
            Pane.At(Align.Center, Page.List, hasBelow ? High + 12 : High), new Image { Color = Color.Clear, TakesPointer = !isRead },
            new Row { Left = hasPicture ? 12 : Look.RowIndent, Right = Look.RowIndent, Gap = 18 }, new LayoutSize { Height = hasBelow ? High + 12 : High }, Mark
        };
        if (!isRead)
        {
            Line.Add(Press = new() { Target = Name, Highlight = near, FadeTime = Look.Quick });
            Line.Add(new SceneObject("Near") { Pane.Fill(), new LayoutSize { IgnoredByLayout = true }, near, Lit("Glow", .22f) });
        }
        if (hasPicture) Line.Add(new SceneObject("Picture") { Pane.At(Align.Center, Emblem, Emblem), Picture });
        SceneObject words = new("Words") { new Pane(), new Column { Align = Align.Left }, new SceneObject("Name") { new Pane(), Name } };
        if (hasBelow) words.Add(new SceneObject("Below") { new Pane(), Below });
        // long ones become smaller instead of pushing the end away
        words.Add(new LayoutSize { Width = 100, Grows = 1 });
        Line.Add(words);
        if (hasMore) Line.Add(new SceneObject("More") { new Pane(), new LayoutSize { Width = Column }, More });
        SceneObject end = new("End") { new Pane(), End };
        if (hasMore) end.Add(new LayoutSize { Width = Column });
        Line.Add(end);
    }

    /// <summary>Over a whole line.</summary>
    public static SceneObject Lit(string name, float light) => new(name)
    {
        Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
        new SceneObject("Light") { Pane.Fill(), new Image { Color = Look.Ember.WithAlpha(light), FadesTo = Direction.Right, TakesPointer = false } },
        new SceneObject("Edge")
        {
            new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, .5f), Size = new(3, 0) },
            new Image { Color = Look.Ember, TakesPointer = false }
        },
    };

    static Label Words(float size, Color color, Align align) => new()
    {
        Font = Look.Texts, Size = size, LeastSize = size * .6f, Color = color, Align = align, Wraps = false, TakesPointer = false
    };
}
