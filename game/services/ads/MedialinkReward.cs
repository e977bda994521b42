namespace Mirthwell;

/// <summary>The ad that a player watches to be given something.</summary>
public class MedialinkReward : MedialinkAds
{
    const float LoadTimeCapping = 1, LongestRetry = 32;

    public string adUnitId = "rewarded_ad_unit";

    Action onShowAdsComplete;
    bool isShowing;
    int retryAttempt;
    float lastLoadTime;
    MainThreadScriptRunner mainThread;
    AdUnit unit;

    protected override void OnCreate() => mainThread = Get<MainThreadScriptRunner>();

    public override void Init()
    {
        Log.Info("Reward Init");
        if (unit is not null) return;

        unit = new(adUnitId, AdFormat.Rewarded);
        unit.Loaded += OnLoaded;
        unit.LoadFailed += OnLoadFailed;
        unit.DisplayFailed += OnDisplayFailed;
        unit.Hidden += OnHidden;
        unit.Rewarded += OnRewarded;
        unit.Paid += payment => MedialinkManager.Instance.SendAdRevenueData(adUnitId, payment);
    }

    public override void LoadAds()
    {
        if (!ShouldShowAds()) return;

        Say("Loading rewarded ad...");
        unit?.Load();
    }

    /// <summary>The action runs when the reward is earned, or when a ready ad can't be displayed.</summary>
    public override bool ShowAds(Action completed)
    {
        onShowAdsComplete = completed;
        if (IsAdsAvailable())
        {
            isShowing = true;
            unit.Show();
            return true;
        }

        Say("Rewarded ad not ready.");
        if (Time.Now - lastLoadTime > LoadTimeCapping)
        {
            LoadAds();
            lastLoadTime = Time.Now;
        }
        return isShowing = false;
    }

    public override bool IsAdsAvailable() => unit is { IsReady: true };
    public override bool IsShowingAds() => isShowing;

    void OnLoaded()
    {
        Say("Rewarded ad loaded.");
        AttributaManager.SendEventRewardedApiCalled();
        retryAttempt = 0;
    }

    void OnLoadFailed(string message)
    {
        Warn("Load failed: " + message);
        AdRetry.After(this, ref retryAttempt, LoadAds, LongestRetry);
    }

    void OnRewarded()
    {
        Say("User rewarded.");
        isShowing = false;
        GiveReward();
    }

    void OnDisplayFailed(string message)
    {
        Warn("Display failed: " + message);
        isShowing = false;
        GiveReward();
        LoadAds();
    }

    void OnHidden()
    {
        Say("Ad closed (no reward).");
        isShowing = false;
        LoadAds();
    }

    void GiveReward()
    {
        mainThread.Run(onShowAdsComplete);
        onShowAdsComplete = null;
    }
}
