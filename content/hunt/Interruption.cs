namespace HollowHunt;

/// <summary>The hunt waits while another window is in front.</summary>
public class Interruption : Behaviour
{
    public menuPause menus;

    float scale;

    protected override void OnCreate() => GameLoop.FocusChanged += OnFocusChanged;
    protected override void OnDestroy() => GameLoop.FocusChanged -= OnFocusChanged;

    void OnFocusChanged(bool isInFront)
    {
        if (!menus.dead)
        {
            if (!isInFront && !menus.gamePaused) menus.pause();
        }
        // the dead have no pause menu: their countdown stands still until somebody looks at it again
        else if (!isInFront) (scale, Time.Scale) = (Time.Scale, 0);
        else if (Time.Scale == 0) Time.Scale = scale;
    }
}
