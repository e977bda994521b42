/*
 * Writes events to the journal under "attribution": ads asked for and shown, levels completed, the
 * first opening. The senders are static and work without an instance; the component itself just
 * keeps the first object across scenes and removes later ones. Nothing here waits for
 * TelemetraManager to be ready.
 */
using System.Globalization;
/// <summary>Tells where players come from and what they reach.</summary>
public class AttributaManager : Behaviour
{
    const int LastCountedLevel = 200, LastCountedInterstitial = 20;

    public static AttributaManager instance;

    protected override void OnCreate()
    {
        if (instance != null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        Scenes.Keep(SceneObject);
    }

    public static void SendEventOnclickBtnShowInter() => Send("attr_inters_ad_eligible");

    public static void SendEventShowInter()
    {
        Send("attr_inters_displayed");
        // AdManagerMedialink raises this count before it calls here, so the first ad is number 1.
        // The 20th sends both the general and the numbered event, the 21st the general one alone.
        int shown = GameSystem.userdata.countAdsInter;
        if (shown <= LastCountedInterstitial) Send("attr_inters_displayed_" + shown.ToString(CultureInfo.InvariantCulture));
    }

    public static void SendEventOnclickBtnShowReward() => Send("attr_rewarded_ad_eligible");
    public static void SendEventShowReward() => Send("attr_rewarded_ad_displayed");

    public static void SendEventCompleteLevel()
    {
        // a hunt that was opened without the menu counts for nobody
        if (GameSystem.userdata is { level: <= LastCountedLevel and var level }) Send("completed_level_" + level.ToString(CultureInfo.InvariantCulture));
    }

    public static void SendEventFirstOpen() => Send("first_open");
    public static void SendEventIntersApiCalled() => Send("attr_inters_api_called");
    public static void SendEventRewardedApiCalled() => Send("attr_rewarded_api_called");

    static void Send(string name) => EventJournal.Write("attribution", name);
}
