namespace Mirthwell;

/// <summary>The ad that a player watches to be given something. The action runs when the reward is earned, or when a ready ad can't be displayed.</summary>
public class MedialinkReward() : MedialinkFullScreenAds(AdFormat.Rewarded, "rewarded ad", LoadTimeCapping, LongestRetry)
{
    const float LoadTimeCapping = 1, LongestRetry = 32;

    public string adUnitId = "rewarded_ad_unit";

    MainThreadScriptRunner mainThread;

    protected override string UnitId => adUnitId;
    protected override string LoadFailure => "Load failed: ";

    protected override void OnCreate() => mainThread = Get<MainThreadScriptRunner>();

    public override void Init()
    {
        Log.Info("Reward Init");
        base.Init();
    }

    protected override void OnLoaded() => AttributaManager.SendEventRewardedApiCalled();
    protected override void OnHidden() => Say("Ad closed (no reward).");

    protected override void OnRewarded()
    {
        Say("User rewarded.");
        mainThread.Run(TakeAction());
    }

    protected override void OnDisplayFailed(string message)
    {
        Warn("Display failed: " + message);
        mainThread.Run(TakeAction());
    }
}
