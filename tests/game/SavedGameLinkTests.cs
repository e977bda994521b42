namespace HollowHunt.Tests;

public class SavedGameLinkTests : SceneTest
{
    [Fact]
    public void Whoever_has_left_a_game_goes_on_with_it_from_the_title_as_he_left_it()
    {
        ConsentDesk.Answer = ConsentAnswer.Given;
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load("Saved games");
        Run(1);
        Play("""
            walk 0 2
            key Escape
            wait .5
            click "On the screen"
            wait .4
            click "Keys"
            wait .3
            key Escape
            wait .4
            click "Back to the menu"
            """);
        Arrive(() => MainMenu.Instance?.mainMenuState == MainMenuState.MainLogo);
        Run(1.5f);
        Tap(KeyCode.F5);
        Arrive(() => Scenes.Current.Name == "Saved games");
        Run(1);
        Assert.InRange(Qorvel_Utils.findMainPlayerOnScene().Transform.Position.Z, 1.5f, 2.5f);
        Assert.Equal(0, Scenes.FindObject("Here").Get<CanvasGroup>().Opacity);
    }

    /// <summary>The next scene is made beside the game, in real time.</summary>
    static void Arrive(Func<bool> isThere) => RunUntil(() =>
    {
        if (Scenes.Current.Name == GameScenes.LoadingScreen) Thread.Sleep(1);
        return isThere();
    }, 300);
}
