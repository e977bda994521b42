namespace HollowHunt.Tests;

public class LivesTests : SceneTest
{
    [Fact]
    public void Whoever_has_left_a_game_goes_on_with_it_from_the_title_as_he_left_it()
    {
        ConsentDesk.Answer = ConsentAnswer.Given;
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(VillageByDay.Name);
        Run(1);
        Play("""
            at 0 0 -26 0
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
        Arrive(() => Scenes.Current.Name == VillageByDay.Name);
        Run(1);
        Assert.InRange(Qorvel_Utils.findMainPlayerOnScene().Transform.Position.Z, -26.5f, -25.5f);
        Assert.Equal(0, Scenes.FindObject("Here").Get<CanvasGroup>().Opacity);
    }

    [Fact]
    public void The_title_leads_into_the_village_and_whoever_leaves_it_finds_the_way_back_over_the_next_draw()
    {
        ConsentDesk.Answer = ConsentAnswer.Given;
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(0);
        Arrive(() => MainMenu.Instance?.mainMenuState == MainMenuState.MainLogo);
        Run(1.5f);
        Play("key Escape; wait .5; key Return".Replace("; ", "\n"));
        Arrive(() => Scenes.Current.Name == VillageByDay.Name);
        Run(1);
        var begun = Qorvel_Utils.findMainPlayerOnScene().Transform.Position;
        Play("key W 1\nkey Escape\nwait .5\nclick \"Back to the menu\"");
        Arrive(() => Scenes.Current.Name == GameScenes.MainMenu);
        RunUntil(() => PopupManager.Instance.GetPopup<PopupRandomMonster>().SceneObject.ActiveInScene);
        Run(.5f);
        Play("key Return");
        Arrive(() => Scenes.Current.Name == VillageByDay.Name);
        Run(1);
        Assert.InRange(Vector3.Distance(begun, Qorvel_Utils.findMainPlayerOnScene().Transform.Position), 1, 6);
    }

    [Fact]
    public void Every_card_of_a_single_game_leads_somewhere() =>
        Assert.Equal([], SingleGames.Scenes.Except(SceneList.Played.Select(scene => scene.Name)));

    /// <summary>The next scene is made beside the game, in real time.</summary>
    static void Arrive(Func<bool> isThere) => RunUntil(() =>
    {
        if (Scenes.Current.Name == GameScenes.LoadingScreen) Thread.Sleep(1);
        return isThere();
    }, 300);
}
