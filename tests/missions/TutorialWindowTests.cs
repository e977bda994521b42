namespace HollowHunt.Tests;

public class TutorialWindowTests : SceneTest
{
    /// <summary>With the mouse, and by a step back.</summary>
    [Theory, InlineData("click \"Go on\"\n wait .7\n click \"All right\""), InlineData("key Escape")]
    public void Whoever_takes_his_first_errand_reads_what_it_is_about_and_goes_on(string read)
    {
        foreach (var part in Yard.Build(new Missions(), new Guide())) Add(part);
        Run(1);
        var who = Scenes.Find<GuidedTour>().Get<playerController>();
        Play("at -6.6 0 8 270\n wait 1\n key E\n wait 1\n click \"Take it on\"\n wait .5\n key Escape\n wait 1.2");
        Assert.True(who.playerMenuActive);
        Play(read + "\n wait 1");
        Assert.True(!who.playerMenuActive && who.canMove, $"{who.Claims}");
    }
}
