/*
 * Runs the ad managers together with consent, remote settings and analytics, and checks when an ad
 * is shown and when the caller's action goes on. StartServices builds all of it in a fixed order,
 * after which tests ask AdManagerMedialink for ads and let time pass. AdUnit.Fate decides how an
 * ad ends, and the settings and the player's level decide whether there is one. The last two tests
 * do without the services and look at the journal and the script runner alone.
 */
namespace HollowHunt.Tests;

public class AdTests : SceneTest
{
    /// <summary>
    /// Counts the actions that went on, whether after an ad or without one, so it can be higher
    /// than the number of ads shown.
    /// </summary>
    int given;

    void StartServices(string remote = "{}")
    {
        // Settings, level and consent are there before any manager is added, so each of them
        // starts with these values.
        Files.WriteText(RemoteSettings.File, remote);
        GameSystem.userdata = new() { level = 1 };
        ConsentDesk.Answer = ConsentAnswer.Given;
        Add(new SceneObject("telemetra")
        {
            new TelemetraManager(), new SceneObject("remote") { new RemoteConfigManager() }, new SceneObject("analytics") { new AnalyticsManager() }
        });
        Add(new SceneObject("consent") { new ConsentManager() });
        Add(new SceneObject("adnetix") { new AdnetixManager(), new AdnetixAppOpen(), new MainThreadScriptRunner() });
        Add(new SceneObject("medialink")
        {
            new MedialinkManager(), new MedialinkInter(), new MedialinkReward(), new MedialinkBanner(), new MedialinkMREC(), new MainThreadScriptRunner()
        });
        Add(new SceneObject("policy") { new AdManagerMedialink { showDebug = false } });
        Run(1);
    }

    void AskForReward() => AdManagerMedialink.Instance.ShowRewardedAds(() => given++, "default");

    /// <summary>
    /// An ad that can't be displayed still gives the reward, one closed early doesn't.
    /// </summary>
    [Theory]
    [InlineData(AdFate.Watched, 1)]
    [InlineData(AdFate.ClosedEarly, 0)]
    [InlineData(AdFate.DisplayFails, 1)]
    public void A_reward_is_given_once_and_only_for_an_ad_that_was_watched_or_could_not_be(AdFate fate, int expected)
    {
        StartServices();
        AdUnit.Fate = _ => fate;
        AskForReward();
        Run(1);
        Assert.Equal(expected, given);
        Assert.Equal(1, Time.Scale);

        Run(1);
        // The second request must add exactly one. After ClosedEarly the count goes from 0 to 1;
        // an action left over from the first request would make it 2.
        AdUnit.Fate = _ => AdFate.Watched;
        AskForReward();
        Run(1);
        Assert.Equal(expected + 1, given);
    }

    [Fact]
    public void Without_ads_every_request_goes_on_at_once()
    {
        StartServices("""{ "hien_qc": false }""");
        AskForReward();
        AdManagerMedialink.Instance.ShowInterstitial(() => given++, "default");
        // No frame has run since the requests, so both actions went on within the calls
        // themselves.
        Assert.Equal(2, given);
        Assert.Empty(AdUnit.Shown);
    }

    [Fact]
    public void Full_screen_ads_keep_their_distance()
    {
        // Level 0 is enough here, so only the interval of 10 seconds can refuse. StartServices has
        // used up one second, hence the first request comes at 9 and the second at 11.
        StartServices("""{ "min_level_to_show_ads": 0, "first_time_user_intertistial_interval": 10 }""");
        void Ask() => AdManagerMedialink.Instance.ShowInterstitial(() => given++, "default");
        Run(8);
        Ask(); // too early in the session
        Assert.Equal((1, 0), (given, GameSystem.userdata.countAdsInter));

        Run(2);
        Ask();
        Run(1);
        Ask(); // too soon after the last
        Run(1);
        // Three requests went on, but only the one in the middle showed an ad.
        Assert.Equal((3, 1), (given, GameSystem.userdata.countAdsInter));
        string events = File.ReadAllText(EventJournal.File);
        Assert.Contains("attr_inters_displayed_1", events);
        Assert.Contains("inter_show_success", events);
    }

    [Fact]
    public void Whoever_has_just_come_sees_no_ad_that_he_did_not_ask_for()
    {
        StartServices();
        Run(700);
        AdManagerMedialink.Instance.ShowInterstitial(() => given++, "default");
        AdManagerMedialink.Instance.ShowMrec(null, "default");
        MedialinkManager.banner.ShowAds(null);
        Assert.Equal((1, 0, false), (given, AdUnit.Shown.Count, AdnetixManager.appOpen.CanShowAds()));

        // Nothing but the level changes, and the same request now brings an ad: it was the level
        // that refused before, not the time.
        GameSystem.userdata.level = 3;
        AdManagerMedialink.Instance.ShowInterstitial(() => given++, "default");
        Run(1);
        Assert.Equal((2, 1), (given, GameSystem.userdata.countAdsInter));
    }

    [Fact]
    public void Nothing_is_written_down_without_consent()
    {
        ConsentDesk.Question = answer => answer(false);
        EventJournal.Write("analytics", "too early");
        bool goneOn = false;
        ConsentDesk.AskIfRequired(() => goneOn = true);
        EventJournal.Write("analytics", "refused");
        // Neither the line written before the question nor the one after the refusal may create
        // the file, yet the game goes on.
        Assert.True(goneOn && ConsentDesk.Answer == ConsentAnswer.Refused && !File.Exists(EventJournal.File));
    }

    [Fact]
    public void One_failing_action_of_an_ad_neither_stops_the_others_nor_comes_again()
    {
        MainThreadScriptRunner runner = new();
        Add(new SceneObject("runner") { runner });
        runner.Run(() => throw new InvalidOperationException("on purpose"));
        // Queued behind the one that throws, this must still run, and only once.
        runner.Run(() => given++);
        Run(.1f);
        AssertLogged("on purpose");
        Assert.Equal(1, given);
    }
}
