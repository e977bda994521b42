/*
 * Loads the scene shown to a second game while a first one is running, then checks that it goes on
 * to the main menu once the first has ended, or quits by key, button or click.
 */
namespace HollowHunt.Tests;

public class OpenAlreadyTests : SceneTest
{
    readonly SoleOwner first = new(), second = new();

    public OpenAlreadyTests()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        OpenAlready.owner = second;
        Scenes.Load(OpenAlready.Recipe.Name);
        Run(2);
        Assert.Equal(OpenAlready.Recipe.Name, Scenes.Current.Name);
    }

    public override void Dispose()
    {
        // The first test has disposed this one already, so SoleOwner has to bear a second call.
        first.Dispose();
        second.Dispose();
        base.Dispose();
    }

    [Fact]
    public void The_second_game_begins_as_soon_as_the_first_has_ended()
    {
        first.Dispose();
        RunUntil(() => Scenes.Current.Name == GameScenes.MainMenu);
        Assert.True(second.Keeps);
    }

    [Theory, InlineData("key Escape"), InlineData("pad B"), InlineData("click \"Close\"")]
    public void Whoever_needs_no_second_game_closes_it_in_any_way(string way)
    {
        Play(way);
        Assert.True(GameLoop.IsQuitting);
    }
}
