/*
 * Builds a banner of a small heading, a name and an optional further line, stacked in a column
 * over a rounded ground, and hands it back switched off for the caller to show.
 */
namespace HollowHunt;

/// <summary>Says something great for a moment, above everything else.</summary>
static class Banner
{
    public static SceneObject Make(string what, float down, Label name, Label more = null) => Make(what, Pane.At(Align.Top, 0, down, 520, 102), name, more);

    public static SceneObject Make(string what, Pane place, Label name, Label more)
    {
        Label small = Pieces.Words(what, Look.SmallSize, Look.Texts, Look.Flame);
        small.Bold = true;
        // The ground comes first, so the words are drawn over it, and it is kept out of the
        // layout, or the column would give it a row.
        SceneObject banner = new(what)
        {
            place, new Column { Gap = 2, Margin = 8 }, new FitContent { Width = false },
            new CanvasGroup(), new FadesIn(),
            new SceneObject("Ground")
            {
                Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
                new Image { Color = Look.Ground, Radius = Look.Radius * 2, TakesPointer = false }
            },
            new SceneObject("What") { new Pane(), small }, new SceneObject("Name") { new Pane(), name },
        };
        if (more != null) banner.Add(new SceneObject("More") { new Pane(), more });
        banner.Active = false;
        return banner;
    }
}
