namespace HollowHunt.Tests;

public class LongestHuntTests : SceneTest
{
    [Fact]
    public void A_result_tells_how_it_compares_with_the_longest_hunt()
    {
        string Result(float seconds, bool isHurried = false)
        {
            Label words = new();
            LongestHunt compares = new() { objective = new() { survivalTime = seconds }, result = new() { isHurried = isHurried } };
            var result = Add(new("Result") { words, new CanvasGroup(), new AppearEffect(), compares });
            Run(4);
            Assert.Equal(1, result.Get<CanvasGroup>().Opacity);
            return words.Text;
        }

        Assert.Equal("That is the time to beat.", Result(42.7f));
        Assert.Equal("Your longest: 42 s", Result(42.2f, isHurried: true));
        Assert.Equal("Longer than ever before.", Result(61));
        StartAgain();
        Assert.Equal("Your longest: 61 s", Result(3));

        Add(new("Game") { new Revival { LastedAlone = 30 } });
        Assert.Equal("With another chance. Alone you lasted 30 s.", Result(99));
        StartAgain();
        Assert.Equal("Your longest: 61 s", Result(3));
    }

    [Fact]
    public void Whoever_closes_the_window_instead_of_asking_for_the_result_keeps_his_longest_hunt()
    {
        Preferences.Set("Longest hunt", 3);
        HuntOnMapsTests.Enter(School.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        Run(5);
        var player = Qorvel_Utils.findMainPlayerOnScene();
        player.Get<health>().killCharacter();
        RunUntil(() => PopupManager.Instance.GetPopup<PopupCountDownRevive>() is { SceneObject.ActiveInScene: true });
        Assert.Equal(5, Preferences.GetInt("Longest hunt"));

        // another chance doesn't make it longer, and the result still compares it with the one before
        AdManagerMedialink.Instance.turnOffAds = true;
        player.Get<JumpScare>().ResetCamera();
        Run(4);
        player.Get<health>().killCharacter();
        RunUntil(() => Scenes.Find<LongestHunt>() is { SceneObject.ActiveInScene: true }, 15);
        Assert.Equal("With another chance. Alone you lasted 5 s.", Scenes.Find<LongestHunt>().Get<Label>().Text);
        Assert.Equal(5, Preferences.GetInt("Longest hunt"));
    }
}
