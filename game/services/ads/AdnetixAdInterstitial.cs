/// <summary>The first network's ad between two parts of the game; nothing starts it.</summary>
public class AdnetixAdInterstitial() : AdnetixFullScreenAds(AdFormat.Interstitial)
{
    public string INTERTISTIAL_ID = "";

    protected override string UnitId => INTERTISTIAL_ID;

    /// <summary>
    /// The base class comes back here after a failed load and after an ad has ended, so the check
    /// for readiness guards those loads too.
    /// </summary>
    public override void LoadAds()
    {
        if (!AdnetixManager.isReady)
        {
            Complain("adnetix is not ready for load Interstitial");
            return;
        }

        Say("Loading the interstitial ad.");
        LoadAd("load ad inter thanh cong");
    }

    public override bool ShowAds(Action completed)
    {
        // On false the action was not stored and will not run, so the caller has to go on by
        // itself.
        bool shown = ShowAd(completed);
        Say(shown ? "Showing interstitial ad." : "Interstitial ad is not ready yet.");
        return shown;
    }

    protected override void OnLoadFailed(string error) => Log.Error(error);
}
