/// <summary>A button that knows what it does.</summary>
public abstract class ButtonWithEvent : Behaviour
{
    protected Button button;

    protected override void OnCreate() => button = Get<Button>();
    protected override void OnEnable() => button.Clicked.AddListener(OnClick);
    protected override void OnDisable() => button.Clicked.RemoveListener(OnClick);

    public abstract void OnClick();
}

/// <summary>Draws one monster anew.</summary>
public class ButtonChangeBot : ButtonWithEvent
{
    public int index;
    public PopupRandomMonster popup;

    public override void OnClick() => popup.ForAnAd(() => popup.ChangeAtIndex(index));
}

/// <summary>Draws all monsters anew.</summary>
public class ButtonChangeALlBots : ButtonWithEvent
{
    public PopupRandomMonster popup;

    public override void OnClick() => popup.ForAnAd(popup.ChangeAll);
}

/// <summary>Draws all maps anew.</summary>
public class ButtonChangeAllMap : ButtonWithEvent
{
    public PopupRandomMap popupRandomMap;

    public override void OnClick() => popupRandomMap.ForAnAd(popupRandomMap.ChangeAll);
}
