/// <summary>The first network's ad with a reward; nothing starts it.</summary>
public class AdnetixReward() : AdnetixFullScreenAds(AdFormat.Rewarded)
{
    public string REWARD_ID = "";

    protected override string UnitId => REWARD_ID;

    public override void LoadAds()
    {
        Say("Loading the rewarded ad.");
        LoadAd("load reward thanh cong");
    }

    public override bool ShowAds(Action completed) => ShowAd(completed);

    /// <summary>
    /// The reward leaves just a log line; the base class runs the caller's action when the ad has
    /// ended.
    /// </summary>
    protected override void OnRewarded() => Say("Rewarded ad rewarded the user. Type: reward, amount: 1.");
    /// <summary>
    /// The message is enough here, because the base class plans the next try right after this call.
    /// </summary>
    protected override void OnLoadFailed(string error) => Say("error : " + error);
}
