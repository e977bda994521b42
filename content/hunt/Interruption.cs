namespace HollowHunt;

/// <summary>The hunt waits while another window is in front.</summary>
public class Interruption : Behaviour
{
    /// <summary>Outlasts the scene: the next one doesn't begin without him either.</summary>
    static readonly object away = new();

    public menuPause menus;

    static Interruption() => GameLoop.FocusChanged += static isInFront =>
    {
        if (isInFront) Time.SetPace(away, 1);
    };

    protected override void OnCreate() => GameLoop.FocusChanged += OnFocusChanged;

    protected override void OnDestroy() => GameLoop.FocusChanged -= OnFocusChanged;

    void OnFocusChanged(bool isInFront)
    {
        if (!menus.dead)
        {
            if (!isInFront) menus.PauseAtOnce();
        }
        // the dead have no pause menu: their countdown stands still until somebody looks at it again
        else if (!isInFront) Time.SetPace(away, 0);
    }
}
