/// <summary>A button that knows what it does.</summary>
public abstract class ButtonWithEvent : Behaviour
{
    protected Button button;

    protected override void OnCreate() => button = Get<Button>();
    protected override void OnEnable() => button.Clicked.AddListener(OnClick);
    protected override void OnDisable() => button.Clicked.RemoveListener(OnClick);

    public abstract void OnClick();

    /// <summary>Does it once an ad was watched, if there is something to draw anew.</summary>
    protected static void ForAnAd(bool mayDraw, Action reward)
    {
        if (!mayDraw) return;

        AttributaManager.SendEventOnclickBtnShowReward();
        if (AdManagerMedialink.Instance is { } ads) ads.ShowAds(reward);
        else reward();
    }
}

/// <summary>Draws one monster anew.</summary>
public class ButtonChangeBot : ButtonWithEvent
{
    public int index;
    public PopupRandomMonster popup;

    public override void OnClick() => ForAnAd(popup.IsDone, () => popup.ChangeAtIndex(index));
}

/// <summary>Draws all monsters anew.</summary>
public class ButtonChangeALlBots : ButtonWithEvent
{
    public PopupRandomMonster popup;

    public override void OnClick() => ForAnAd(popup.IsDone, popup.ChangeAll);
}

/// <summary>Draws all maps anew.</summary>
public class ButtonChangeAllMap : ButtonWithEvent
{
    public PopupRandomMap popupRandomMap;

    public override void OnClick() => ForAnAd(popupRandomMap.IsDone, popupRandomMap.ChangeAll);
}
