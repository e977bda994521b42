namespace HollowHunt;

/// <summary>The hunt waits while another window is in front.</summary>
public class Interruption : Behaviour
{
    public menuPause menus;

    protected override void OnCreate() => GameLoop.FocusChanged += OnFocusChanged;

    protected override void OnDestroy()
    {
        GameLoop.FocusChanged -= OnFocusChanged;
        Standstill.End(this);
    }

    void OnFocusChanged(bool isInFront)
    {
        if (!menus.dead)
        {
            if (!isInFront) menus.PauseAtOnce();
        }
        // the dead have no pause menu: their countdown stands still until somebody looks at it again
        else if (!isInFront) Standstill.Begin(this);
        if (isInFront) Standstill.End(this);
    }
}
