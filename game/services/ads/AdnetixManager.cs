/// <summary>The root of all ads: asks for consent, then starts both networks.</summary>
public class AdnetixManager : LastingService<AdnetixManager>
{
    public bool turnOffAds;
    public bool showDebug;

    public static AdnetixAdBanner banner;
    public static AdnetixAppOpen appOpen;
    public static AdnetixAdInterstitial inter;
    public static AdnetixReward reward;
    /// <summary>
    /// Becomes true in Init, once consent is settled. The banner, the interstitial and the app open
    /// ad refuse to load before that.
    /// </summary>
    public static bool isReady;

    [RunTime] public bool showAds = true;

    protected override void Begin()
    {
        banner = GetBelow<AdnetixAdBanner>();
        appOpen = GetBelow<AdnetixAppOpen>();
        reward = GetBelow<AdnetixReward>();
        inter = GetBelow<AdnetixAdInterstitial>();
        showAds = !turnOffAds;
    }

    protected override void OnStart()
    {
        // Only the instance that counts as the one asks, so another copy does not put the question
        // or start the networks from here.
        if (IsTheOne) ConsentManager.Instance?.InitConsent(OnConsentReady, null, null);
    }

    public void Init()
    {
        MedialinkManager.Instance?.Init();
        if (showDebug) Log.Info("init finish with status = ready");
        // Has to come before the app open ad's LoadAds, which gives up while this is false. That
        // ad is the one format of the first network that gets loaded here.
        isReady = true;
        appOpen?.Init();
        appOpen?.LoadAds();
    }

    void OnConsentReady()
    {
        if (showDebug) Log.Info("The consent question is settled");
        Tween.After(this, 0, Init, realTime: true);
    }
}
