namespace Engine;

/// <summary>
/// Alone hears the player while it is shown: only controls below it can be chosen, and whoever asks for keys, buttons
/// or the mouse finds them at rest.
/// </summary>
public class Modal : Behaviour
{
    static readonly List<Modal> shown = [];

    /// <summary>Escape, or the button of a gamepad that leads back.</summary>
    public EventList Cancelled = new();

    /// <summary>The one that was shown last.</summary>
    internal static Modal Foremost => shown.Count > 0 ? shown[^1] : null;

    SceneObject selectedBefore;

    protected override void OnEnable()
    {
        shown.Add(this);
        selectedBefore = Interface.Selected;
    }

    protected override void OnDisable()
    {
        shown.Remove(this);
        if (selectedBefore is { IsDestroyed: false, ActiveInScene: true }) Interface.Select(selectedBefore);
    }

    internal bool Holds(SceneObject element) => element != null && element.Transform.IsBelow(Transform);
}
