/// <summary>A screen that fades and grows in when its object is activated, and leaves the same way.</summary>
public class Popup : Behaviour
{
    public const float POPUP_ANIMATION_TIME = .5f, POPUP_START_SCALE = .8f;

    /// <summary>The part that grows.</summary>
    public Transform body;

    /// <summary>The player doesn't want to wait: what is still to come is there at once.</summary>
    [RunTime] public bool isHurried;

    CanvasGroup group;

    public bool IsClosing { get; private set; }

    /// <summary>The screen has made room for a menu: nothing may be heard of what can't be seen, and keys are meant for the menu.</summary>
    protected bool IsCovered => GetAbove<Canvas>() is { Opacity: 0 };

    CanvasGroup Group => group ??= Utils.GetOrCreateComponent<CanvasGroup>(SceneObject);

    protected override void OnCreate() => PopupManager.Instance?.RegisterPopup(this);
    protected override void OnEnable() => Open();

    public virtual void Open()
    {
        FindBody();
        IsClosing = isHurried = false;
        // whoever is shown again while it leaves stays
        Tween.StopAll(Group);
        Group.Interactable = true;
        Tween.Run(Group, 0, 1, POPUP_ANIMATION_TIME, value => Group.Opacity = value);
        Tween.Run(Group, POPUP_START_SCALE, 1, POPUP_ANIMATION_TIME, value => body.LocalScale = new(value)).WithEase(Ease.OutBack);
        Group.Opacity = 0;
        body.LocalScale = new(POPUP_START_SCALE);
    }

    /// <summary>The object is inactive when the animation has ended.</summary>
    public virtual void Close()
    {
        FindBody();
        IsClosing = true;
        Tween.StopAll(Group);
        Group.Interactable = false;
        Tween.Run(Group, Group.Opacity, 0, POPUP_ANIMATION_TIME, value => Group.Opacity = value);
        Tween.Run(Group, body.LocalScale.X, POPUP_START_SCALE, POPUP_ANIMATION_TIME, value => body.LocalScale = new(value))
            .WithEase(Ease.InBack).Then(() => SceneObject.Active = false);
    }

    /// <summary>Lasts until any key is pressed, and from then on no longer at all.</summary>
    protected IEnumerable<Wait> Unhurried(float seconds)
    {
        for (float since = 0; since < seconds && !isHurried; since += Time.FrameTime)
        {
            while (IsCovered) yield return Wait.Frame;
            yield return Wait.Frame;
            // Escape has a menu of its own
            isHurried |= Input.AnythingPressed && !Input.WasPressed(KeyCode.Escape);
        }
    }

    void FindBody()
    {
        if (body != null) return;

        Log.Error("body is not define in " + Name);
        body = Transform.ChildCount > 0 ? Transform.Children[0] : Transform;
    }
}

public class PopupMainLogo : Popup;
public class PopupNew : Popup;
public class PopupPause : Popup;
public class PopupRetry : Popup;
public class PopupTest : Popup;
public class PopupObjectiveGoal : Popup;
public class PopupPauseGame : Popup;
public class PopupRoomSelect : Popup;
