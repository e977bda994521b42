/// <summary>The ad on the title, and when the player comes back to the game.</summary>
public class AdnetixAppOpen : AdnetixAds
{
    public string APPOPEN_ID = "app_open_ad_unit";

    AdUnit appOpenAd;
    /// <summary>
    /// An ad is good for four hours after its load: one loaded at 10:00 is refused from 14:00 on.
    /// </summary>
    DateTime expireTime;
    int retryCount;
    Action onShowAdsCompleted;
    bool available, isShowingAds;

    public bool Available => available;

    /// <summary>For a player who has not been in any map yet.</summary>
    public bool CanShowAdsFirstTime() => GameSystem.userdata.level == 0 && TelemetraManager.remoteConfig is { _hien_qc: true, _show_open_ads_first_open: true };

    /// <summary>
    /// Level 0 goes by the first-open switch above, level 1 and up by this one. While there is no
    /// remote config the pattern does not match, and the answer is no.
    /// </summary>
    public bool CanShowAds() => GameSystem.userdata.level >= 1 && TelemetraManager.remoteConfig is { _hien_qc: true, _show_open_ads: true };

    public override void LoadAds()
    {
        if (!AdnetixManager.Instance.showAds)
        {
            Say("skip by showads = false");
            return;
        }
        if (!AdnetixManager.isReady)
        {
            Complain("adnetix is not ready for load app open!");
            return;
        }

        Say("Loading the app open ad.");
        // Cleared before the new unit takes the old one's place, so that no ad is offered until
        // the new one reports Loaded.
        available = false;
        appOpenAd = new(APPOPEN_ID, AdFormat.AppOpen);
        appOpenAd.Loaded += OnLoaded;
        appOpenAd.LoadFailed += OnLoadFailed;
        appOpenAd.Hidden += OnClosed;
        // An ad that can't be displayed ends like a closed one: the caller's action still runs and
        // the next ad is loaded.
        appOpenAd.DisplayFailed += _ => OnClosed();
        // LogAppOpen takes millionths and divides them back: a revenue of 0.5 goes in as 500000.
        // Anything below one millionth is cut off by the cast.
        appOpenAd.Paid += payment => AdRevenue.LogAppOpen(payment.Network, (long)(payment.Revenue * 1_000_000));
        appOpenAd.Load();
    }

    public void Show() => ShowAds(null);

    public override bool ShowAds(Action completed)
    {
        onShowAdsCompleted = completed;
        if (IsAdsAvailable())
        {
            Say("App Open Showed.");
            // Set before Show, as the action is, because Show can raise DisplayFailed before it
            // returns. Set afterwards, the flag would undo what OnClosed has just cleared.
            isShowingAds = true;
            appOpenAd.Show();
            return true;
        }

        Complain("App open ad is not ready yet.");
        if (available) LoadAds(); // it has grown too old
        // The field is emptied before the action runs, so that an action which shows another ad
        // does not lose the one it stores.
        onShowAdsCompleted = null;
        completed?.Invoke();
        return isShowingAds = false;
    }

    public override bool IsAdsAvailable() => available && appOpenAd is { IsReady: true } && DateTime.Now < expireTime;
    public override bool IsShowingAds() => isShowingAds;

    void OnLoaded()
    {
        Say("App open ad loaded with response : " + APPOPEN_ID);
        expireTime = DateTime.Now.AddHours(4);
        available = true;
        // A success starts the waits over, so the next failure waits 2 seconds again.
        retryCount = 0;
    }

    void OnLoadFailed(string error)
    {
        Log.Error("app open ad failed to load an ad with error : " + error);
        available = false;
        AdRetry.After(this, ref retryCount, LoadAds);
    }

    void OnClosed()
    {
        Say("App open ad full screen content closed.");
        LoadAds();
        // The action is queued for the runner and not run inside the ad's event. Show passes null,
        // which the runner ignores.
        mainThread.Run(onShowAdsCompleted);
        onShowAdsCompleted = null;
        isShowingAds = false;
    }
}
