/*
 * Carries a full-screen ad through load, show and end, and leaves it to subclasses what to do at
 * each point. Init builds one AdUnit and wires its events, LoadAds fills it, and ShowAds stores
 * the caller's action and shows the ad if it is ready. A close or a failed display goes through
 * End, which loads the next ad into the same unit. The base does not run the stored action: a
 * subclass fetches it with TakeAction in the hook that fits.
 */
namespace Mirthwell;

/// <summary>What the mediation network's interstitial and rewarded ads share: one is always kept ready.</summary>
/// <param name="loadGap">Seconds at least between two loads that requests without a ready ad ask for.</param>
public abstract class MedialinkFullScreenAds(AdFormat format, string what, float loadGap, float longestRetry) : MedialinkAds
{
    Action onShowAdsComplete;
    bool isShowing;
    int retryAttempt;
    /// <summary>
    /// Time of the last load that ShowAds asked for. Loads after a close or a failure do not touch
    /// it.
    /// </summary>
    float lastLoadTime;
    AdUnit unit;

    protected abstract string UnitId { get; }
    protected abstract string LoadFailure { get; }

    public override void Init()
    {
        if (unit is not null) return;

        unit = new(UnitId, format);
        unit.Loaded += () =>
        {
            Say(Capital(what) + " loaded.");
            OnLoaded();
            retryAttempt = 0;
        };
        unit.LoadFailed += message =>
        {
            Warn(LoadFailure + message);
            // The longest wait comes from the subclass: with 32, the fifth failure in a row waits
            // 32 seconds, and so does the sixth.
            AdRetry.After(this, ref retryAttempt, LoadAds, longestRetry);
        };
        unit.DisplayFailed += message => End(() => OnDisplayFailed(message));
        unit.Hidden += () => End(OnHidden);
        // AdUnit raises Rewarded before Hidden, so a subclass can take the action for the reward
        // before End is reached.
        unit.Rewarded += OnRewarded;
        unit.Paid += payment => MedialinkManager.Instance.SendAdRevenueData(UnitId, payment);
    }

    public override void LoadAds()
    {
        if (!ShouldShowAds()) return;

        Say($"Loading {what}...");
        unit?.Load();
    }

    public override bool ShowAds(Action completed)
    {
        // Stored even if no ad is ready, because OnNotReady may want to run it, as MedialinkInter
        // does. It replaces an action that is still waiting.
        onShowAdsComplete = completed;
        if (IsAdsAvailable())
        {
            isShowing = true;
            unit.Show();
            return true;
        }

        Say(Capital(what) + " not ready.");
        OnNotReady();
        // Keeps repeated requests from each starting a load. With a gap of 2, a request at 10.0
        // loads, one at 11.5 does not, and one at 12.5 does again.
        if (Time.Now - lastLoadTime > loadGap)
        {
            LoadAds();
            lastLoadTime = Time.Now;
        }
        return isShowing = false;
    }

    public override bool IsAdsAvailable() => unit is { IsReady: true };
    public override bool IsShowingAds() => isShowing;

    protected abstract void OnLoaded();
    protected abstract void OnDisplayFailed(string message);
    protected abstract void OnHidden();
    protected virtual void OnRewarded() { }
    protected virtual void OnNotReady() { }

    /// <summary>The caller's action, which nobody gets a second time.</summary>
    protected Action TakeAction()
    {
        var action = onShowAdsComplete;
        // Emptied before the action is handed out, so that an action which shows another ad can
        // store a new one without losing it.
        onShowAdsComplete = null;
        return action;
    }

    void End(Action tell)
    {
        // Cleared before the hook, which may run the caller's action; that action then finds the
        // ad over.
        isShowing = false;
        tell();
        LoadAds();
    }

    static string Capital(string text) => char.ToUpperInvariant(text[0]) + text[1..];
}
