/*
 * Shows ads on an AdBoard directly, without the managers that decide when one is due, and checks
 * keys, rewards and the flow of time. A test first adds the board to the scene, then gets a loaded
 * unit from Load, shows it and lets frames pass. Units and board meet in static state such as
 * AdUnit.Shown and Time.Scale, which is 0 under a full-screen ad and has to be 1 again after it.
 */
namespace HollowHunt.Tests;

public class AdBoardTests : SceneTest
{
    /// <summary>
    /// The .2 seconds after the request give the ad time to arrive, so callers can show the unit at
    /// once.
    /// </summary>
    static AdUnit Load(AdFormat format)
    {
        AdUnit unit = new("test", format);
        unit.Load();
        Run(.2f);
        return unit;
    }

    static bool Reads(string text) => Scenes.FindAll<Label>().Any(label => label.Text == text);

    /// <summary>
    /// Closed two seconds before Reward the ad gives nothing, half a second after it the reward is
    /// due. These seconds must count although Time.Scale is 0.
    /// </summary>
    [Theory]
    [InlineData(AdBoard.Reward - 2, false)]
    [InlineData(AdBoard.Reward + .5f, true)]
    public void An_ad_rewards_those_who_stay_until_its_end(float seconds, bool rewarded)
    {
        Add(new SceneObject("Ads") { new AdBoard() });
        var unit = Load(AdFormat.Rewarded);
        bool given = false;
        unit.Rewarded += () => given = true;

        unit.Show();
        Assert.Equal(0, Time.Scale);
        Run(seconds);
        Assert.True(Reads("Advertisement"));
        Devices.Press(KeyCode.Return); // the cross is chosen already
        Run(1.5f);

        Assert.False(unit.IsShown);
        Assert.False(Reads("Advertisement"));
        Assert.Equal((rewarded, 1f), (given, Time.Scale));
    }

    [Fact]
    public void A_second_ad_finds_the_screen_taken_and_time_goes_on_after_the_first()
    {
        Add(new SceneObject("Ads") { new AdBoard() });
        AdUnit first = Load(AdFormat.Interstitial), second = Load(AdFormat.Rewarded);
        string refused = null;
        second.DisplayFailed += why => refused = why;
        first.Show();
        second.Show();
        Run(AdBoard.Patience + .5f);
        for (int i = 0; i < 2; i++)
        {
            // Only the first ad is there to be closed. The refused one must neither stay in Shown
            // nor hold time at 0.
            Tap(KeyCode.Escape);
            Run(.1f);
        }
        Assert.Equal(("the screen is taken", 0, 1f), (refused, AdUnit.Shown.Count, Time.Scale));
    }

    [Fact]
    public void An_ad_that_nobody_closes_goes_by_itself_and_time_goes_on_wherever_one_looked_meanwhile()
    {
        Add(new SceneObject("Ads") { new AdBoard() });
        var unit = Load(AdFormat.Rewarded);
        bool given = false;
        unit.Rewarded += () => given = true;
        // another window came in front first
        Time.SetPace(this, 0);
        // The test itself holds time at 0 when the ad begins and lets go while it is shown. An ad
        // that put back the pace it had found would leave time standing.
        unit.Show();
        Time.SetPace(this, 1);
        Assert.Equal(0, Time.Scale);
        Run(AdBoard.Reward + 2);
        Assert.Equal((true, false, 1f), (given, unit.IsShown, Time.Scale));
    }

    [Fact]
    public void A_banner_is_seen_as_long_as_its_place_is_open()
    {
        Add(new SceneObject("Ads") { new AdBoard() });
        AdUnit.Fate = _ => AdFate.Watched;
        var unit = Load(AdFormat.Banner);
        bool IsSeen() => Advertisers.All.Any(who => Reads(who.Name));

        unit.Show();
        Run(.1f);
        Assert.True(IsSeen());
        unit.Hide();
        Run(.1f);
        Assert.False(IsSeen());
    }

    [Fact]
    public void Neither_the_key_that_closes_an_ad_on_the_title_nor_Escape_begins_the_game()
    {
        ConsentDesk.Answer = ConsentAnswer.Given;
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(0);
        RunUntil(() => MainMenu.Instance?.mainMenuState == MainMenuState.MainLogo, 12);
        Run(1.5f);
        Add(new SceneObject("Ads") { new AdBoard() });
        var unit = Load(AdFormat.Interstitial);
        unit.Show();
        Run(AdBoard.Patience + .5f);
        // The key stays down while the ad goes, so the menu sees it held and must not take it for
        // its own.
        Devices.Press(KeyCode.Return);
        Run(.2f);
        Assert.False(unit.IsShown);
        Assert.Equal(MainMenuState.MainLogo, MainMenu.Instance.mainMenuState);

        Devices.Release(KeyCode.Return);
        // The first Escape opens the sub menu and the second closes it; neither may leave the
        // logo.
        foreach (bool opens in (bool[])[true, false])
        {
            Tap(KeyCode.Escape);
            Run(.2f);
            Assert.Equal((MainMenuState.MainLogo, opens), (MainMenu.Instance.mainMenuState, MainMenu.Instance.pages.subMenuActive));
        }
        // Space does begin the game, which proves that the menu was listening all the while.
        Devices.Press(KeyCode.Space);
        Run(.2f);
        Assert.Equal(MainMenuState.PrepareNewGame, MainMenu.Instance.mainMenuState);
    }
}
