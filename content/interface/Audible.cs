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
            if (control.Get<ControlSound>() == null) control.SceneObject.Add(new ControlSound());
            if (control.Highlight == null && !control.OnlyForPointer) control.GetFrame();
        }
        foreach (var way in screen.GetAllBelow<WayBack>(inactiveToo: true))
            if (way.Get<LeavingSound>() == null) way.SceneObject.Add(new LeavingSound());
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

    /// <summary>Seconds in which one page takes the place of another.</summary>
    const float Changes = .05f;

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

        chosen = control;
        if (control.IsSteppedTo) Touch();
    }

    protected override void OnPointerEnter(Pointer pointer)
    {
        if (control is { IsUsable: true }) Touch();
    }

    /// <summary>What comes under the pointer because a page has changed was touched by nobody.</summary>
    static void Touch()
    {
        if (AudioSystem.SincePlayed > Changes) AudioSystem.Play(Signals.Hover);
    }

    /// <summary>Who presses what can't be used now hears it.</summary>
    protected override void OnPointerDown(Pointer pointer)
    {
        if (control is Button { ActiveAndEnabled: true, IsUsable: false } && pointer.Button == KeyCode.Mouse0) AudioSystem.Play(Signals.Refused);
    }

    /// <summary>By somebody, and not by the game.</summary>
    void Set(Sound sound)
    {
        if (!control.IsSelected || Time.RealNow < next) return;

        next = Time.RealNow + Ticks;
        AudioSystem.Play(sound);
    }
}

/// <summary>One step back, by Escape or on a gamepad.</summary>
public class LeavingSound : Behaviour
{
    protected override void OnCreate() => Get<WayBack>().Taken.AddListener(static () =>
    {
        if (!Rustles.HasTurned) AudioSystem.Play(Signals.Back);
    });
}

/// <summary>A page that is opened, and shut.</summary>
public class Rustles : Behaviour
{
    /// <summary>Seconds in which one page takes the place of another.</summary>
    const float Turns = .1f;

    static float turnedAt;

    public static bool HasTurned => MathF.Abs(Time.RealNow - turnedAt) < Turns;

    protected override void OnEnable() => Turn();
    protected override void OnDisable() => Turn();

    // a scene that begins or ends opens nothing
    void Turn()
    {
        if (Time.Now > .5f && Transform.Parent is { SceneObject.ActiveInScene: true }) Rustle();
    }

    /// <summary>Once, when one page is turned over to the next.</summary>
    public static void Rustle()
    {
        if (HasTurned) return;

        turnedAt = Time.RealNow;
        Sounds.Play(Gestures.Paper, .7f);
    }
}
