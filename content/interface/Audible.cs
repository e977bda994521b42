namespace HollowHunt;

/// <summary>Gives all controls of a screen their sounds, and a frame to those that have nothing else to tell that they are chosen.</summary>
public static class AudibleButtons
{
    public static void GetFrame(this Control control)
    {
        control.Highlight = Pieces.Chosen();
        control.SceneObject.Add(Pieces.Frame(control.Highlight, control.Get<Image>()?.Radius ?? 0));
    }

    /// <param name="rustles">It is opened and shut like a book.</param>
    public static SceneObject Audible(this SceneObject screen, bool rustles = false)
    {
        foreach (var control in screen.GetAllBelow<Control>(inactiveToo: true))
        {
            control.SceneObject.Add(new ControlSound());
            if (control.Highlight == null && !control.OnlyForPointer) control.GetFrame();
        }
        screen.Add(new ButtonSound { buttonSound = Signals.Press });
        if (rustles) screen.Add(new Rustles());
        return screen;
    }
}

/// <summary>Something that can be used is chosen, by whatever means, or set.</summary>
public class ControlSound : Behaviour
{
    /// <summary>Seconds between two ticks of a slider that is drawn.</summary>
    const float Ticks = .05f;

    static Control chosen;

    Control control;
    float next;

    protected override void OnStart()
    {
        control = Get<Control>();
        if (control is Slider slider) slider.Changed.AddListener(_ => Set(Signals.Roll));
        else if (control is Toggle toggle) toggle.Changed.AddListener(_ => Set(Signals.Press));
        else if (control is DropDown list) list.Changed.AddListener(_ => Set(Signals.Press));
    }

    protected override void OnFrame()
    {
        if (control == chosen || !control.IsReachedByKeys) return;

        // a screen that opens has chosen for itself
        if (chosen is { ActiveAndEnabled: true }) AudioSystem.Play(Signals.Hover);
        chosen = control;
    }

    protected override void OnPointerEnter(Pointer pointer)
    {
        if (Get<Control>() is { IsUsable: true }) AudioSystem.Play(Signals.Hover);
    }

    /// <summary>By somebody, and not by the game.</summary>
    void Set(Sound sound)
    {
        if (!control.IsSelected || Time.RealNow < next) return;

        next = Time.RealNow + Ticks;
        AudioSystem.Play(sound);
    }
}

/// <summary>A page that is opened, and shut.</summary>
public class Rustles : Behaviour
{
    protected override void OnEnable() => Turn();
    protected override void OnDisable() => Turn();

    // a scene that begins or ends opens nothing
    void Turn()
    {
        if (Time.Now > .5f && Transform.Parent is { SceneObject.ActiveInScene: true }) Sounds.Play(Gestures.Paper, .7f);
    }
}
