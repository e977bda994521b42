using System.Text.RegularExpressions;

namespace HollowHunt;

/// <summary>The controls on the screen, by what is written on them.</summary>
public static class Clickable
{
    /// <summary>What shows less than this looks as if it couldn't be used.</summary>
    const float Faint = .5f;

    static readonly List<SceneObject> under = [];

    /// <summary>Those that a click reaches now, with their pixels counted from the upper left.</summary>
    public static IEnumerable<(string Text, Vector2 At)> All =>
        from control in Scenes.FindAll<Control>()
        where Hindrance(control) == null
        select (TextOf(control), new Vector2(control.Pane.Middle.X, Screen.Height - 1 - control.Pane.Middle.Y));

    public static string TextOf(Control control) => control.SceneObject.GetBelow<Label>() is { } label ? Read(label) : control.Name;

    /// <summary>Without its marks for colours and signs.</summary>
    static string Read(Label label) => Regex.Replace(label.Shown, "<[^>]*>|▸", "").Trim();

    /// <returns>Why it can't be clicked, or null.</returns>
    public static string Find(string text, out Vector2 pixel)
    {
        string why = null;
        foreach (var control in Scenes.FindAll<Control>())
        {
            if (!control.SceneObject.GetAllBelow<Label>().Select(Read).Append(control.Name).Contains(text, StringComparer.OrdinalIgnoreCase)) continue;

            pixel = control.Pane.Middle;
            string hindrance = Hindrance(control);
            if (hindrance == null) return null;

            why = $"\"{text}\" {hindrance}";
        }
        pixel = default;
        return why ?? (Screen.Cursor == Cursor.Locked ? $"there is no \"{text}\", and the mouse turns the view"
            : $"there is no \"{text}\", only {string.Join(", ", All.Select(other => $"\"{other.Text}\""))}");
    }

    static string Hindrance(Control control)
    {
        if (control.Pane is not { } pane) return "has no place";
        if (!control.IsUsable) return "can't be used now";
        if (Screen.Cursor == Cursor.Locked) return "can't be pointed at while the mouse turns the view";
        if (!Screen.Area.Contains(pane.Middle)) return "lies outside the screen";

        if (Opacity(control) < Faint) return "is faded";

        under.Clear();
        Interface.FindAt(pane.Middle, under);
        return under.Count == 0 ? "is hidden" : under[0].Transform.IsBelow(control.Transform) ? null : $"is covered by {under[0].Name}";
    }

    static float Opacity(Control control)
    {
        float opacity = 1;
        for (var at = control.Transform; at != null; at = at.Parent)
        {
            if (at.SceneObject.Get<CanvasGroup>() is not { } group) continue;

            opacity *= group.Opacity;
            if (group.IgnoresGroupsAbove) break;
        }
        return opacity;
    }
}
