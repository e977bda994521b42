/// <summary>
/// Loads a banner into one AdUnit and shows or hides it on request. Init builds the unit and wires
/// its events, LoadAds fills it, and the Loaded event sets the flag that ShowAds and IsAdsAvailable
/// go by. A failed load comes back to LoadAds through AdRetry.
/// </summary>
public enum AdnetixBannerPosition { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }

/// <summary>The first network's strip; nothing starts it.</summary>
public class AdnetixAdBanner : AdnetixAds
{
    public string BANNER_ID = "";
    public bool useCollapsible;
    public AdnetixBannerPosition position;

    AdUnit bannerView;
    string uuid = "";
    bool available, isShowingAds;
    int retryCount;

    public string RequestId => useCollapsible ? uuid : null;

    public override void Init()
    {
        bannerView = new(BANNER_ID, AdFormat.Banner);
        bannerView.Loaded += () => available = true;
        bannerView.LoadFailed += OnLoadFailed;
        GenerateNewUUID();
    }

    public override void LoadAds()
    {
        if (!AdnetixManager.Instance.showAds) return;
        if (!AdnetixManager.isReady)
        {
            Complain("adnetix is not ready for load banner");
            return;
        }

        // LoadAds can come before Init; the unit is then built here, with its events wired before
        // the load starts.
        if (bannerView is null) Init();
        bannerView.Load();
    }

    public override bool ShowAds(Action completed)
    {
        // Until a load has succeeded this hides the strip instead of showing it, and the caller
        // learns that from false.
        SetBannerVisible(available);
        return available;
    }

    public void SetBannerVisible(bool visible)
    {
        if (visible) bannerView?.Show();
        else bannerView?.Hide();
        Say(visible ? "Banner Showed" : "Banner Hided");
        isShowingAds = visible;
    }

    public void GenerateNewUUID() => uuid = Guid.NewGuid().ToString();

    public override bool IsAdsAvailable() => available;
    public override bool IsShowingAds() => isShowingAds;

    void OnLoadFailed(string message)
    {
        Say("load banner failed" + message);
        // The count goes in by reference and grows with each failure: 2 seconds after the first, 4
        // after the second, up to 64.
        AdRetry.After(this, ref retryCount, LoadAds);
    }
}
