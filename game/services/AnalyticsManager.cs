/*
 * Turns moments of the game into named entries of the event journal, all under "analytics". The
 * public methods fix the names of events and fields; LogLevel, LogShown and SetProperty give
 * related events a common shape, and everything ends in Send. Send drops what comes before
 * TelemetraManager has set isReady: nothing is queued or sent later.
 */
using System.Globalization;
/// <summary>Names the moments of the game that its makers want to count.</summary>
public class AnalyticsManager : Behaviour
{
    const int LastCountedLevel = 100;

    public void LogLevelStart() => LogLevel("start_level_");
    public void LogLevelPassed() => LogLevel("win_level_");
    /// <summary>
    /// Here the level is a field and comes from the caller, so LastCountedLevel doesn't apply,
    /// unlike for starts and wins.
    /// </summary>
    public void LogLevelFailed(int level, float timeSpent) => Send("level_failed", ("level", (long)level), ("time_spent", (double)timeSpent));

    /// <summary>
    /// The two flags travel as the texts "True" and "False", not as booleans.
    /// </summary>
    public void LogWillShowInterstitial(bool internetAvailable, string placement, bool hasAds) =>
        Send("will_show_interstitial", ("internet_available", internetAvailable.ToString()), ("placement", placement), ("has_ads", hasAds.ToString()));

    public void LogWillShowRewarded(bool internetAvailable, string placement, bool hasAds) =>
        Send("will_show_rewarded", ("internet_available", internetAvailable.ToString()), ("placement", placement), ("has_ads", hasAds.ToString()));

    public void LogUIAppear(string screenName, string name) => Send("ui_appear", ("screen_name", screenName), ("name", name));
    public void LogButtonClick(string screenName, string buttonName) => Send("button_click", ("screen_name", screenName), ("name", buttonName));

    public void LogAdsAppOpenRecorded(string adPlatform, string placement) => LogShown("aoa_show_success", adPlatform, placement);
    public void LogAdsBannerRecorded(string adPlatform, string placement) => LogShown("banner_show_success", adPlatform, placement);
    public void LogAdsCollapsibleBannerRecorded(string adPlatform, string placement) => LogShown("collap_banner_show_success", adPlatform, placement);
    public void LogAdsIntertistialRecorded(string adPlatform, string placement) => LogShown("inter_show_success", adPlatform, placement);
    public void LogAdsRewardedRecorded(string adPlatform, string placement) => LogShown("rewarded_show_success", adPlatform, placement);

    public void SetUserLevelMax(int level) => SetProperty("level_max", Text(level));
    public void SetUserLastLevel(int level) => SetProperty("last_level", Text(level));
    public void SetUserLastPlacement(string placement) => SetProperty("last_placement", placement);
    public void SetUserTotalInterstitialAds(int total) => SetProperty("total_interstitial_ads", Text(total));
    public void SetUserTotalRewardedAds(int total) => SetProperty("total_rewarded_ads", Text(total));

    static void LogLevel(string name)
    {
        // The level is part of the event's name, so the limit keeps the number of names bounded:
        // level 100 sends start_level_100, level 101 sends nothing.
        if (GameSystem.userdata.level <= LastCountedLevel) Send(name + Text(GameSystem.userdata.level));
    }

    static void LogShown(string name, string adPlatform, string placement) => Send(name, ("ad_platform", adPlatform), ("placement", placement));

    /// <summary>
    /// The property's name becomes the only field of a user_property event: SetUserLevelMax(12)
    /// writes level_max with the text "12".
    /// </summary>
    static void SetProperty(string name, string value) => Send("user_property", (name, value));

    static void Send(string name, params ReadOnlySpan<(string, object)> values)
    {
        if (TelemetraManager.isReady) EventJournal.Write("analytics", name, values);
    }

    /// <summary>
    /// Independent of the device's language, so that names and values come out the same for all
    /// players.
    /// </summary>
    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
