namespace Engine;

/// <summary>The selected control, which a gamepad or the arrow keys act on.</summary>
partial class Interface
{
    /// <summary>The object that a gamepad or the keyboard acts on, of the player who plays alone; null without one.</summary>
    public static SceneObject Selected => Seat.Of(0).Selected;

    /// <summary>Selects it for the player whose canvas it is on.</summary>
    /// <param name="forKeys">The player goes on from here by keys or gamepad, so it lights up.</param>
    public static void Select(SceneObject target, bool forKeys = false) => SeatOf(target).Select(target, forKeys);

    /// <summary>By the player whose canvas it is on.</summary>
    public static bool IsSelected(SceneObject target) => target != null && SeatOf(target).Selected == target;

    public static Seat SeatOf(SceneObject element) => Seat.Of(PlayerOf(element));

    /// <summary>Whose canvas it is on; 0 for whoever plays alone.</summary>
    public static int PlayerOf(SceneObject element) => element?.GetAbove<Canvas>()?.Owner ?? 0;

    static void SelectByPointer(Pointer pointer)
    {
        var seat = pointer.Seat ?? SeatOf(pointer.Over);
        var control = pointer.Over?.GetAbove<Control>();
        // whoever presses a gamepad's button a moment before there is something to choose still has that
        if (control is null && seat.GamepadInHand) return;

        seat.ShowsSelection = false;
        seat.Select(control?.SceneObject);
    }

    internal static Control FirstControl(Seat seat)
    {
        Control last = null;
        for (int i = Canvases.Count - 1; i >= 0; i--)
        {
            if (!seat.Owns(Canvases[i])) continue;

            foreach (var control in Canvases[i].Controls)
                if (control is { IsUsable: true, OnlyForPointer: false } && !IsCovered(control) && WayBack.Admits(seat, control.SceneObject))
                {
                    if (!control.ComesLast) return control;

                    last ??= control;
                }
            if (last is not null) return last;
        }
        return null;
    }

    /// <summary>Whether something else lies over a control, such as a panel that wants an answer first.</summary>
    internal static bool IsCovered(Control control)
    {
        if (control.SceneObject.GetAbove<Canvas>().Space == CanvasSpace.World) return false;

        // what a list hides for now can be scrolled to
        var pane = control.GetAbove<ScrollView>()?.Pane ?? control.Pane;
        FindOnScreen(pane.Middle, found, onlyFirst: true, SeatOf(control.SceneObject));
        return found.Count > 0 && !found[0].Transform.IsBelow(pane.Transform) && !pane.Transform.IsBelow(found[0].Transform);
    }
}
