namespace Engine;

/// <summary>
/// Alone hears the player while it is shown: only controls below it can be chosen, and whoever asks for keys, buttons
/// or the mouse finds them at rest.
/// </summary>
public class Modal : WayBack
{
    static readonly List<Modal> shown = [];

    public static bool IsAnyOpen => shown.Count > 0;

    /// <summary>The one that was shown last.</summary>
    internal static Modal Foremost => shown.Count > 0 ? shown[^1] : null;

    protected override void OnEnable()
    {
        base.OnEnable();
        shown.Add(this);
    }

    protected override void OnDisable()
    {
        shown.Remove(this);
        base.OnDisable();
    }
}
