namespace HollowHunt;

/// <summary>How screens and panels come and go. They move while the game stands still, too.</summary>
public static class ScreenMotion
{
    const float Rise = 24;

    /// <summary>Fades in, rising a little, and can be used at once.</summary>
    public static void Appear(this SceneObject piece)
    {
        var group = GroupOf(piece);
        Tween.StopAll(group);
        bool isNew = !piece.ActiveInScene;
        float from = group.Opacity = isNew ? 0 : group.Opacity;
        group.Interactable = group.TakesPointer = true;
        piece.Active = true;
        Tween.Run(group, Look.Calm, share => group.Opacity = from + (1 - from) * share).WithEase(Ease.OutCubic).InRealTime();
        if (isNew && piece.Get<Canvas>() is null && piece.Get<Pane>() is { } pane) RiseToPlace(pane);
    }

    /// <summary>Fades out and is inactive afterwards; nobody can use it any more meanwhile.</summary>
    public static void Vanish(this SceneObject piece)
    {
        if (!piece.ActiveInScene) return;

        var group = GroupOf(piece);
        Tween.StopAll(group);
        group.Interactable = group.TakesPointer = false;
        float from = group.Opacity;
        Tween.Run(group, Look.Calm / 2, share => group.Opacity = from * (1 - share)).Then(() => piece.Active = false).InRealTime();
    }

    // in steps that add up to the whole way, so that it ends in its place even when it vanishes and appears again meanwhile
    static void RiseToPlace(Pane pane)
    {
        float risen = 0;
        pane.AnchoredPosition -= new Vector2(0, Rise);
        Tween.Run(pane, Look.Calm, share =>
        {
            pane.AnchoredPosition += new Vector2(0, Rise * (share - risen));
            risen = share;
        }).WithEase(Ease.OutCubic).InRealTime();
    }

    static CanvasGroup GroupOf(SceneObject piece) => piece.Get<CanvasGroup>() ?? piece.Add<CanvasGroup>();
}

/// <summary>Lets its object appear softly whenever somebody switches it on.</summary>
public class FadesIn : Behaviour
{
    protected override void OnEnable()
    {
        Get<CanvasGroup>().Opacity = 0;
        SceneObject.Appear();
    }
}

/// <summary>Goes by itself, after so many seconds.</summary>
public class FadesOut : Behaviour
{
    public float after, seconds = 1;

    CanvasGroup group;
    float age;

    protected override void OnCreate() => SceneObject.Add(group = new() { TakesPointer = false });

    protected override void OnFrame() => group.Opacity = Math.Clamp(1 - ((age += Time.FrameTime) - after) / seconds, 0, 1);
}
