/*
 * Keeps one AdUnit for a banner and follows it through its events. MedialinkManager calls Init and
 * then LoadAds, in that order, because LoadAds uses the unit that Init builds. Loaded and
 * LoadFailed set isAvailable, which the showing methods check before they touch the unit. A click
 * leaves a flag that AppOpenFlowWhenChangeState reads and clears when the player returns.
 */
namespace Mirthwell;

public enum BannerPosition { TopLeft, TopCenter, TopRight, Centered, CenterLeft, CenterRight, BottomLeft, BottomCenter, BottomRight }

/// <summary>The strip at the edge of menus.</summary>
public class MedialinkBanner : MedialinkAds
{
    public string adUnitId = "banner_ad_unit";
    public BannerPosition position = BannerPosition.BottomCenter;

    /// <summary>The player has left the game through the banner.</summary>
    [RunTime] public bool isClicked;

    bool isAvailable, isShowing;
    int retryCount;
    AdUnit unit;

    public override void Init()
    {
        // A second unit would take the place of the loaded one, so later calls change nothing.
        if (unit is not null) return;

        unit = new(adUnitId, AdFormat.Banner);
        unit.Loaded += OnLoaded;
        unit.LoadFailed += OnLoadFailed;
        unit.Clicked += OnClicked;
        unit.Paid += payment => MedialinkManager.Instance.SendAdRevenueData(adUnitId, payment);
    }

    public override void LoadAds()
    {
        if (!ShouldShowAds()) return;

        Say("Loading banner ad...");
        unit.Load();
    }

    public override bool ShowAds(Action completed)
    {
        if (!isAvailable)
        {
            Say("Banner ad not available.");
            return false;
        }

        unit.Show();
        isShowing = true;
        TelemetraManager.analytics?.LogAdsBannerRecorded("medialink", position.ToString());
        // A banner has no close to wait for, so the action runs as soon as the strip is shown.
        // With nothing loaded it does not run, and the caller gets false.
        completed?.Invoke();
        return true;
    }

    public void SetBannerVisible(bool visible)
    {
        Say($"Setting banner visibility: {visible}");
        // With nothing loaded, or with ads turned off, hiding is ignored as well as showing, and
        // isShowing keeps its value.
        if (!isAvailable || AdManagerMedialink.Instance is { turnOffAds: true }) return;

        if (visible) unit.Show();
        else unit.Hide();
        isShowing = visible;
    }

    public override bool IsAdsAvailable() => isAvailable;
    public override bool IsShowingAds() => isShowing;

    void OnLoaded()
    {
        Say("Banner loaded successfully.");
        retryCount = 0;
        isAvailable = true;
    }

    void OnLoadFailed(string message)
    {
        Warn("Failed to load banner: " + message);
        isAvailable = false;
        // After three failures in a row the next try waits 8 seconds; a success in OnLoaded sets
        // the count back.
        AdRetry.After(this, ref retryCount, LoadAds);
    }

    void OnClicked()
    {
        Say("Banner ad clicked.");
        isClicked = true;
    }
}
