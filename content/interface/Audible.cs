namespace HollowHunt;

/// <summary>Gives all buttons of a screen their sounds.</summary>
public static class AudibleButtons
{
    public static SceneObject Audible(this SceneObject screen)
    {
        foreach (var control in screen.GetAllBelow<Control>(inactiveToo: true)) control.SceneObject.Add(new HoverSound());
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
