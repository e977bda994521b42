/*
 * Finds the mediation network's formats, starts them once and passes their payments on to the
 * revenue log. Begin fills the static fields through which other code reaches the formats.
 * AdnetixManager calls Init once consent is settled, and payments come back from the formats
 * through SendAdRevenueData.
 */
namespace Mirthwell;

/// <summary>Starts the mediation network and keeps its formats.</summary>
public class MedialinkManager : LastingService<MedialinkManager>
{
    public bool showAds = true;

    public static bool isReady;

    public static MedialinkBanner banner { get; private set; }
    public static MedialinkInter interstitial { get; private set; }
    public static MedialinkReward rewarded { get; private set; }
    public static MedialinkMREC mrec { get; private set; }

    protected override void Begin()
    {
        banner = GetBelow<MedialinkBanner>();
        interstitial = GetBelow<MedialinkInter>();
        rewarded = GetBelow<MedialinkReward>();
        mrec = GetBelow<MedialinkMREC>();
    }

    public void Init()
    {
        // The flag is static, so a second call does nothing, even on another instance.
        if (isReady) return;

        isReady = true;
        foreach (var format in GetAllBelow<MedialinkAds>())
        {
            // Init has to come first: it builds the unit that LoadAds fills.
            format.Init();
            format.LoadAds();
        }
    }

    /// <summary>
    /// The copy carries the format's own unit id, and the payment that came with the event stays as
    /// it was.
    /// </summary>
    public void LogTelemetraRevenue(string adUnitId, AdPayment payment) => AdRevenue.LogMediationAnalytics(payment with { UnitId = adUnitId });
    public void LogAttributaRevenue(string adUnitId, AdPayment payment) => AdRevenue.LogMediationAttribution(payment with { UnitId = adUnitId });

    public void SendAdRevenueData(string adUnitId, AdPayment payment)
    {
        // Analytics drops the payment while TelemetraManager is not ready; attribution does not
        // wait for that.
        LogTelemetraRevenue(adUnitId, payment);
        LogAttributaRevenue(adUnitId, payment);
    }
}
