/*
 * Stands between the game and the ad formats of MedialinkManager. A request passes the local
 * switch turnOffAds first; interstitials and rewarded ads then go through the remote switch and
 * IsEligibleForAds, and interstitials also through a minimum time since the last one. The local
 * switch and the eligibility check run the caller's action when they refuse, so the game goes on
 * without an ad. Ads of these two kinds that were shown are reported to analytics and attribution,
 * and the user data is saved.
 */
namespace Mirthwell;

/// <summary>Decides whether an ad may be shown now.</summary>
public class AdManagerMedialink : LastingService<AdManagerMedialink>
{
    public const string FIRST_TIME_USER_KEY = "firstTimeUser";

    public bool turnOffAds;
    public bool showAds = true;
    public bool showDebug = true;

    public static bool isFirstTimeUser;

    /// <summary>
    /// Zero until the first ad, so the interval also counts from the start of the clock: with 25
    /// seconds, none comes before Time.Now reaches 25.
    /// </summary>
    [RunTime] public float lastShowInterstitial;
    [RunTime] public float interCappingTime;

    /// <summary>
    /// Null as long as there is no TelemetraManager, or when it found no settings below it.
    /// </summary>
    static RemoteConfigManager Remote => TelemetraManager.Instance == null ? null : TelemetraManager.remoteConfig;

    protected override void Begin()
    {
        showAds = !turnOffAds;
        // The settings may not exist yet if this object is created first; that is why the requests
        // read the switch again.
        ReadRemoteSwitch();
        // Read before the key is written. The flag then stays true for the whole first run and is
        // false from the second on.
        isFirstTimeUser = !Preferences.Has(FIRST_TIME_USER_KEY);
        if (isFirstTimeUser) Preferences.Set(FIRST_TIME_USER_KEY, 1);
    }

    /// <summary>Whether an ad may come between two screens now, as far as time and level go.</summary>
    public bool IsInterstitialDue => showAds && Remote is { _hien_qc: true } remote && GameSystem.userdata.level >= remote._minLevelToShowAds
        && Time.Now - lastShowInterstitial >= (isFirstTimeUser ? remote._firstTimeUserInterval : remote._timeBetweenAds);

    /// <summary>The action runs when the ad is closed, or at once when none can be shown.</summary>
    public void ShowInterstitial(Action onWatchAdsComplete, string placementName)
    {
        if (IsTurnedOff(onWatchAdsComplete)) return;

        ReadRemoteSwitch();
        AttributaManager.SendEventOnclickBtnShowInter();
        // Past this check Remote and the user data are known to exist, so the lines below use them
        // without asking.
        if (!IsEligibleForAds(onWatchAdsComplete, isRewarded: false)) return;

        interCappingTime = isFirstTimeUser ? Remote._firstTimeUserInterval : Remote._timeBetweenAds;
        if (Time.Now - lastShowInterstitial < interCappingTime)
        {
            Say("Interstitial blocked: capping time not met.");
            onWatchAdsComplete?.Invoke();
            return;
        }

        var format = MedialinkManager.interstitial;
        TelemetraManager.analytics?.LogWillShowInterstitial(Reachability.IsReachable, placementName, format is not null && format.IsAdsAvailable());
        TelemetraManager.analytics?.SetUserLastPlacement(placementName);
        if (format == null)
        {
            onWatchAdsComplete?.Invoke();
            return;
        }

        // From here on the action is in the hands of ShowAds; this method doesn't run it any more,
        // whatever the result.
        if (!format.ShowAds(onWatchAdsComplete))
        {
            Say("Interstitial not ready.");
            return;
        }
        // Set only after an ad was shown, so a failed attempt doesn't start the interval anew.
        lastShowInterstitial = Time.Now;
        // Raised before SendEventShowInter, which puts this count into the event's name.
        GameSystem.userdata.countAdsInter++;
        GameSystem.SaveUserDataToLocal();
        AttributaManager.SendEventShowInter();
        TelemetraManager.analytics?.LogAdsIntertistialRecorded("medialink", placementName);
    }

    /// <summary>The action runs when the reward is earned; at once when ads are off. False when no ad could be shown.</summary>
    public bool ShowRewardedAds(Action onWatchAdsFinished, string placementName)
    {
        if (IsTurnedOff(onWatchAdsFinished)) return false;

        ReadRemoteSwitch();
        // True here means that the action has already run, not that an ad was shown.
        if (!IsEligibleForAds(onWatchAdsFinished, isRewarded: true)) return true;

        var format = MedialinkManager.rewarded;
        TelemetraManager.analytics?.LogWillShowRewarded(Reachability.IsReachable, placementName, format is not null && format.IsAdsAvailable());
        if (format == null || !format.ShowAds(onWatchAdsFinished))
        {
            Say("Rewarded ad not ready.");
            return false;
        }
        GameSystem.SaveUserDataToLocal();
        AttributaManager.SendEventShowReward();
        TelemetraManager.analytics?.LogAdsRewardedRecorded("medialink", placementName);
        return true;
    }

    public void ShowAds(Action actionShowAdsComplete) => ShowRewardedAds(actionShowAdsComplete, "default");

    public void ShowMrec(Action onComplete, string placementName)
    {
        if (IsTurnedOff(onComplete)) return;

        // Only a setting that was read as false blocks; missing settings let the ad through. Level
        // and session time play no part for this format.
        if (Remote is { _show_mrec: false }) Say("MREC ads are disabled by remote config.");
        else if (MedialinkManager.mrec is { } format) Say($"Show MREC, success = {format.ShowAds(onComplete)}");
    }

    bool IsTurnedOff(Action completed)
    {
        if (!turnOffAds) return false;

        Say("Ads are turned off.");
        completed?.Invoke();
        return true;
    }

    void ReadRemoteSwitch()
    {
        // The local switch wins: with turnOffAds set, showAds stays false whatever the settings
        // say. Without settings it keeps its last value.
        if (Remote is { } remote && !turnOffAds) showAds = remote._hien_qc;
    }

    bool IsEligibleForAds(Action onComplete, bool isRewarded)
    {
        // The order counts: Remote and the user data are checked before the lines that read them,
        // and rewarded ads leave the chain before the limits on time and level. With a minimum of
        // 10 seconds, an interstitial at second 8 is refused while a rewarded ad goes on.
        string reason =
            !showAds ? "Ads disabled by remote config."
            : Remote is null || GameSystem.userdata is null ? "Telemetra or Userdata not available."
            : isRewarded ? null
            : Time.Now < Remote._minSessionSecondsToShowAds ? "Session time too short to show interstitial."
            : Remote._minLevelToShowAds > GameSystem.userdata.level ? "User level too low to show interstitial."
            : null;
        if (reason is null) return true;

        Say(reason);
        onComplete?.Invoke();
        return false;
    }

    void Say(string text)
    {
        if (showDebug) Log.Info(text);
    }
}
