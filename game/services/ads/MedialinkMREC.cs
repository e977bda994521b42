/*
 * Shows a rectangular ad from a single AdUnit, under the general switches and an optional
 * condition set from outside. MedialinkManager calls Init, which builds the unit and wires its
 * events, and then LoadAds. The events keep isAvailable up to date, and the showing methods go by
 * it.
 */
namespace Mirthwell;

/// <summary>The rectangle that is shown while a map loads.</summary>
public class MedialinkMREC : MedialinkAds
{
    public string adUnitId = "your_mrec_ad_unit_id";
    public BannerPosition position = BannerPosition.BottomCenter;

    /// <summary>
    /// Null means no further condition. The function is asked anew for each load and each loaded ad
    /// that ShowAds is to show, so its answer may change in between.
    /// </summary>
    public Func<bool> canShowAds;

    bool isAvailable, isShowing, isInited;
    int retryCount;
    AdUnit unit;

    public override void Init()
    {
        // Later calls stop here, so the unit keeps its loaded ad and its events are wired once.
        if (isInited) return;

        isInited = true;
        unit = new(adUnitId, AdFormat.MediumRectangle);
        unit.Loaded += OnLoaded;
        unit.LoadFailed += OnLoadFailed;
        unit.Paid += payment => MedialinkManager.Instance.SendAdRevenueData(adUnitId, payment);
    }

    public override void LoadAds()
    {
        if (!IsAllowed()) return;

        Say("Loading MREC ad...");
        unit.Load();
    }

    public override bool ShowAds(Action completed)
    {
        // Permission was needed for the load too, but the switches may have changed since then.
        if (!isAvailable || !IsAllowed())
        {
            Say("Ad not available or not allowed.");
            return false;
        }

        unit.Show();
        isShowing = true;
        TelemetraManager.analytics?.LogAdsBannerRecorded("medialink", "mrec");
        return true;
    }

    public void SetBannerVisible(bool visible)
    {
        Say($"Set visibility: {visible}");
        if (!isAvailable) return;

        if (visible)
        {
            unit.Show();
            TelemetraManager.analytics?.LogAdsBannerRecorded("medialink", "mrec");
        }
        else
        {
            unit.Hide();
            isShowing = false;
        }
    }

    public override bool IsAdsAvailable() => isAvailable;
    public override bool IsShowingAds() => isShowing;

    /// <summary>
    /// The general switches come first; canShowAds is not called if they already forbid ads.
    /// </summary>
    bool IsAllowed() => ShouldShowAds() && (canShowAds is null || canShowAds());

    void OnLoaded()
    {
        Say("MREC ad loaded successfully.");
        retryCount = 0;
        isAvailable = true;
    }

    void OnLoadFailed(string message)
    {
        Warn("Failed to load MREC ad: " + message);
        isAvailable = false;
        // The next try goes through LoadAds and so asks for permission again. The wait doubles
        // from 2 seconds up to 64 until a load succeeds.
        AdRetry.After(this, ref retryCount, LoadAds);
    }
}
