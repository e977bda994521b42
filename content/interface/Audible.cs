namespace HollowHunt;

/// <summary>Gives all buttons of a screen their sounds, and a frame to those that have nothing else to tell that they are chosen.</summary>
public static class AudibleButtons
{
    public static void GetFrame(this Control control)
    {
        control.Highlight = Pieces.Chosen();
        control.SceneObject.Add(Pieces.Frame(control.Highlight, control.Get<Image>()?.Radius ?? 0));
    }

    public static SceneObject Audible(this SceneObject screen)
    {
        foreach (var control in screen.GetAllBelow<Control>(inactiveToo: true))
        {
            control.SceneObject.Add(new HoverSound());
            if (control.Highlight == null && !control.OnlyForPointer) control.GetFrame();
        }
        screen.Add(new ButtonSound { buttonSound = Signals.Press });
        return screen;
    }
}

/// <summary>The pointer comes over something that can be used.</summary>
public class HoverSound : Behaviour
{
    protected override void OnPointerEnter(Pointer pointer)
    {
        if (Get<Control>() is { IsUsable: true }) AudioSystem.Instance?.PlaySFX(Signals.Hover);
    }
}
