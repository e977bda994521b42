/// <summary>What the first network's interstitial and rewarded ads share. The game takes both from the mediation network instead.</summary>
public abstract class AdnetixFullScreenAds(AdFormat format) : AdnetixAds
{
    protected Action onShowAdsComplete;

    bool available, isShowingAds;
    int retryCount;
    AdUnit ad;

    protected abstract string UnitId { get; }

    /// <summary>
    /// The flag follows the load events seen here, while IsReady is the unit's own state; both have
    /// to agree before an ad is shown.
    /// </summary>
    public override bool IsAdsAvailable() => available && ad is { IsReady: true };
    public override bool IsShowingAds() => isShowingAds;

    protected void LoadAd(string loaded)
    {
        available = false;
        ad = new(UnitId, format);
        ad.Loaded += () =>
        {
            Say($"{UnitId}{loaded}");
            available = true;
            retryCount = 0;
        };
        ad.LoadFailed += error =>
        {
            OnLoadFailed(error);
            // The retry calls the subclass's LoadAds and not LoadAd, so the subclass's own checks
            // and messages come before the next try as well.
            AdRetry.After(this, ref retryCount, LoadAds);
        };
        ad.Hidden += OnClosed;
        ad.DisplayFailed += _ => OnClosed();
        ad.Rewarded += OnRewarded;
        ad.Load();
    }

    protected bool ShowAd(Action completed)
    {
        if (!IsAdsAvailable()) return false;

        // Stored before Show, because a failed display can reach OnClosed before Show returns.
        onShowAdsComplete = completed;
        isShowingAds = true;
        ad.Show();
        return true;
    }

    protected abstract void OnLoadFailed(string error);
    protected virtual void OnRewarded() { }

    /// <summary>
    /// Hidden and DisplayFailed both end here, so the action runs after a close as well as after a
    /// failed display. The next load is asked for first, and the action follows through the runner.
    /// </summary>
    void OnClosed()
    {
        available = isShowingAds = false;
        LoadAds();
        mainThread.Run(onShowAdsComplete);
        onShowAdsComplete = null;
    }
}
