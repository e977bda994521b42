namespace HollowHunt;

/// <summary>Ready-made pieces that the screens of the game are put together from.</summary>
public static class Pieces
{
    /// <summary>A whole screen over the game.</summary>
    public static SceneObject Screen(string name, int order = 0) => new(name) { new Canvas { Order = order }, new CanvasGroup() };

    /// <summary>Darkens what lies behind, and keeps the pointer from it.</summary>
    public static SceneObject Veil() => new("Veil") { Pane.Fill(-4, -4, -4, -4), new Image { Color = Look.Veil } };

    public static SceneObject Title(string text, float size = Look.TitleSize) => new("Title")
    {
        Pane.At(Align.Top, 1600, size * 1.25f),
        new Label { Text = text.ToUpperInvariant(), Font = Look.Titles, Size = size, Spacing = .16f, Color = Look.Bone, TakesPointer = false },
    };

    public static SceneObject Heading(string text) => new("Heading")
    {
        Pane.At(Align.Top, 600, Look.HeadingSize * 1.25f),
        new Label { Text = text.ToUpperInvariant(), Font = Look.Titles, Size = Look.HeadingSize, Spacing = .12f, Color = Look.Bone, Align = Align.Left, TakesPointer = false },
    };

    public static SceneObject Text(string text, Align align = Align.Left, float size = Look.TextSize) => new("Text")
    {
        Pane.At(align, 600, size * 1.25f),
        new Label { Text = text, Font = Look.Texts, Size = size, Color = Look.Ash, Align = align, TakesPointer = false },
    };

    /// <summary>A board with a fine edge and a shadow. Its children stand one below the other.</summary>
    public static SceneObject Panel(string name, Pane place, params SceneObject[] children) => new(name)
    {
        place,
        new SceneObject("Shadow") { Pane.Fill(-6, 0, -6, -18), new Image { Color = Color.Black.WithAlpha(.55f), Softness = 36, Radius = 12, TakesPointer = false } },
        new SceneObject("Board") { Pane.Fill(), new Image { Color = Look.PanelColor, Radius = Look.Radius } },
        new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Hairline, Radius = Look.Radius, Line = 1, TakesPointer = false } },
        new SceneObject("Content") { Pane.Fill(), new Column { Margin = Look.Margin, Gap = Look.Gap }, children },
    };

    /// <summary>A line of a menu: words alone, with an ember beside them while they are chosen.</summary>
    /// <param name="clicked">An operation of a component.</param>
    public static SceneObject Button(string text, Action clicked)
    {
        Label label = new() { Text = text, Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Align = Align.Left };
        Image glow = new() { Color = Look.Ember.WithAlpha(.16f), Radius = Look.Radius, TakesPointer = false };
        return new("Button " + text)
        {
            Pane.At(Align.Center, 420, Look.RowHeight),
            new Image { Color = Color.Clear },
            new Button { Target = label, Highlight = glow, Normal = new(1, 1, 1, .78f), Held = new(1, .8f, .7f), Disabled = new(1, 1, 1, .25f), Clicked = { clicked } },
            new SceneObject("Glow") { Pane.Fill(), glow, },
            new SceneObject("Text") { Pane.Fill(left: 24, right: 24), label },
        };
    }
}
