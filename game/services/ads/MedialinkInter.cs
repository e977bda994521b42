namespace Mirthwell;

/// <summary>The full-screen ad between two parts of the game.</summary>
public class MedialinkInter : MedialinkAds
{
    const float LOAD_TIME_CAPPING = 2, MAX_LOAD_DELAY = 64;

    public string adUnitId = "interstitial_ad_unit";

    Action onShowAdsComplete;
    bool isShowing;
    int retryAttempt;
    float lastLoadTime;
    AdUnit unit;

    public override void Init()
    {
        if (unit is not null) return;

        unit = new(adUnitId, AdFormat.Interstitial);
        unit.Loaded += OnLoaded;
        unit.LoadFailed += OnLoadFailed;
        unit.DisplayFailed += message => End("Failed to display interstitial: " + message, isWarning: true);
        unit.Hidden += () => End("Interstitial hidden.", isWarning: false);
        unit.Paid += payment => MedialinkManager.Instance.SendAdRevenueData(adUnitId, payment);
    }

    public override void LoadAds()
    {
        if (!ShouldShowAds()) return;

        Say("Loading interstitial...");
        unit?.Load();
    }

    public override bool ShowAds(Action completed)
    {
        onShowAdsComplete = completed;
        if (IsAdsAvailable())
        {
            isShowing = true;
            unit.Show();
            return true;
        }

        Say("Interstitial not ready.");
        completed?.Invoke();
        if (Time.Now - lastLoadTime > LOAD_TIME_CAPPING)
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
        Say("Interstitial loaded.");
        AttributaManager.SendEventIntersApiCalled();
        retryAttempt = 0;
    }

    void OnLoadFailed(string message)
    {
        Warn("Failed to load interstitial: " + message);
        AdRetry.After(this, ref retryAttempt, LoadAds, MAX_LOAD_DELAY);
    }

    void End(string text, bool isWarning)
    {
        if (isWarning) Warn(text);
        else Say(text);
        isShowing = false;
        var completed = onShowAdsComplete;
        onShowAdsComplete = null;
        completed?.Invoke();
        LoadAds();
    }
}
