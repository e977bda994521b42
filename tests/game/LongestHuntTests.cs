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
}
