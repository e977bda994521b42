/// <summary>Shows an ad when the player comes back to the game, if the remote settings say so.</summary>
public class AppOpenFlowWhenChangeState : Behaviour
{
    public bool showDebug;

    /// <summary>
    /// Real time at which the focus was lost. It is read again for the sleep time in the log and
    /// has no say in whether an ad is shown.
    /// </summary>
    float gotoBackgroundTime;

    protected override void OnCreate() => GameLoop.FocusChanged += OnFocusChanged;
    /// <summary>
    /// Without this removal the event would keep the object alive and go on calling it after it was
    /// destroyed.
    /// </summary>
    protected override void OnDestroy() => GameLoop.FocusChanged -= OnFocusChanged;

    void OnFocusChanged(bool isInForeground)
    {
        Say("app state changed, app state = " + (isInForeground ? "Foreground" : "Background"));
        // While one of these two ads is showing, a change of focus neither saves a time nor leads
        // to another ad.
        if (AdnetixManager.inter is { } inter && inter.IsShowingAds() || AdnetixManager.reward is { } reward && reward.IsShowingAds()) return;

        if (!isInForeground)
        {
            Say("saving background time = " + Time.Now);
            gotoBackgroundTime = Time.RealNow;
            return;
        }

        Say("try showing app open, sleep time = " + (Time.RealNow - gotoBackgroundTime));
        // Players at level 0 get no ad on their return, nor does anyone while there is no remote
        // config.
        if (TelemetraManager.remoteConfig is { _hien_qc: true, _resume_ads: true } && GameSystem.userdata.level > 0) AdBreak.Instance?.Show(ShowResumeAd);
    }

    /// <summary>
    /// Each way through has to lead to AdBreak's Hide, called directly or handed over as the
    /// completed action; otherwise the break would not be ended from here.
    /// </summary>
    void ShowResumeAd()
    {
        var banner = MedialinkManager.banner;
        // The banner itself led the player out, so this one return goes without an ad. Clearing
        // the flag lets the next return show one again.
        if (banner is { isClicked: true })
        {
            Say("banner is clicked, not showing ad");
            banner.isClicked = false;
            AdBreak.Instance.Hide();
        }
        else if (!TelemetraManager.remoteConfig._show_open_ads_resume)
        {
            // With the resume switch off, the mediation network's interstitial is used; with it
            // on, the first network's app open ad.
            Say("showing interstitial max, available = " + (MedialinkManager.interstitial is { } inter && inter.IsAdsAvailable()));
            AdManagerMedialink.Instance.ShowInterstitial(AdBreak.Instance.Hide, "default");
        }
        else if (AdnetixManager.appOpen is { } appOpen && appOpen.CanShowAds())
        {
            Say("showing app open, available = " + appOpen.Available);
            // Hide runs at once if no ad is ready, otherwise after the ad has closed or failed to
            // display.
            appOpen.ShowAds(AdBreak.Instance.Hide);
        }
        else
        {
            Say("AppOpen ads are disabled by remote config or open app first time.");
            AdBreak.Instance.Hide();
        }
    }

    void Say(string text)
    {
        if (showDebug) Log.Info(text);
    }
}
