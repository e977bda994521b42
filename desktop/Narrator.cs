namespace HollowHunt.Desktop;

/// <summary>Tells in the log what the window shows, whenever that changes, so that a test can play by what it reads.</summary>
/// <remarks>"Shows Low Water hunt through the eyes of Player: Begin at 640 512": the scene, whose camera it is, open
/// popups, and where each button can be clicked, in pixels from the upper left.</remarks>
sealed class Narrator
{
    const float Every = .1f;

    readonly List<SceneObject> under = [];
    string told;
    float next;

    public void Tell()
    {
        if (Time.RealNow < next) return;

        next = Time.RealNow + Every;
        var popups = Scenes.FindAll<Popup>().Where(popup => !popup.IsClosing).Select(popup => popup.GetType().Name);
        var buttons = Scenes.FindAll<Button>().Select(Describe).Where(button => button != null);
        string now = $"Shows {Scenes.Current.Name} through the eyes of {Camera.Main?.Transform.Root.Name}: {string.Join(", ", popups.Concat(buttons))}";
        if (now == told) return;

        told = now;
        Log.Info(now);
    }

    string Describe(Button button)
    {
        if (!button.IsUsable || button.Get<Pane>() is not { } pane) return null;

        Span<Vector3> corners = stackalloc Vector3[4];
        pane.GetCorners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        under.Clear();
        Interface.FindAt(new(middle.X, middle.Y), under);
        if (under.Count == 0 || !under[0].Transform.IsBelow(button.Transform)) return null;

        return FormattableString.Invariant($"{button.SceneObject.GetBelow<Label>()?.Text ?? button.Name} at {middle.X:0} {Screen.Height - 1 - middle.Y:0}");
    }
}
