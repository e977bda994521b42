namespace Engine;

/// <summary>
/// Something that can be left. Escape, or B on a gamepad, leaves whatever came last of all that is shown, and means nothing
/// else then. What was selected before is selected again.
/// </summary>
public class WayBack : Behaviour
{
    static readonly List<WayBack> shown = [];

    public EventList Taken = new();

    /// <summary>A window that wants an answer first: keys and gamepads choose only what lies in it.</summary>
    public bool HoldsSelection;

    /// <summary>While it is the foremost, keys and buttons neither lead back nor on, and others hear them: somebody may be choosing keys.</summary>
    public bool LeavesButtons;

    /// <summary>Only B leaves it, and Escape means there what it means elsewhere.</summary>
    public bool LeavesEscape;

    /// <summary>Everything else that can be left is left before it.</summary>
    public bool ComesLast;

    SceneObject selectedBefore;

    /// <summary>One step back, for keys that lead back as well.</summary>
    /// <param name="likeEscape">What Escape doesn't leave stays.</param>
    /// <returns>False when there is nothing to leave.</returns>
    public static bool Take(int player = 0, bool likeEscape = false)
    {
        if (Of(Seat.Of(player)) is not { } way || likeEscape && way.LeavesEscape) return false;

        way.Taken.Call();
        return true;
    }

    internal static WayBack Of(Seat seat)
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (Interface.SeatOf(shown[i].SceneObject) == seat && Modal.Foremost?.Holds(shown[i].SceneObject) != false) return shown[i];
        return null;
    }

    /// <summary>Whether a player who has no pointer can come to it now.</summary>
    internal static bool Admits(Seat seat, SceneObject element) =>
        Modal.Foremost?.Holds(element) != false && (Of(seat) is not { HoldsSelection: true } window || window.Holds(element));

    internal bool Holds(SceneObject element) => element != null && element.Transform.IsBelow(Transform);

    protected override void OnEnable()
    {
        if (ComesLast) shown.Insert(0, this);
        else shown.Add(this);
        selectedBefore = Interface.SeatOf(SceneObject).Selected;
    }

    protected override void OnDisable()
    {
        shown.Remove(this);
        bool wasHere = Interface.SeatOf(SceneObject).Selected is not { ActiveInScene: true } selected || selected.Transform.IsBelow(Transform);
        if (wasHere && selectedBefore is { IsDestroyed: false, ActiveInScene: true }) Interface.Select(selectedBefore);
        selectedBefore = null;
    }
}
