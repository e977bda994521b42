namespace HollowHunt.Tests;

public class ConnectionTests : SceneTest
{
    [Fact]
    public void Every_hunt_is_held_while_nothing_outside_can_be_reached()
    {
        HuntOnMapsTests.Enter("Low Water");
        for (int map = 0; map < 2; map++)
        {
            Scenes.Find<StartOfHunt>().Begin();
            Reachability.IsReachable = false;
            Run(6);
            AssertCounts(false);

            Scenes.Load(0);
            RunFrame();
            RunFrame();
        }
        Scenes.Find<StartOfHunt>().Begin();
        Reachability.IsReachable = true;
        Run(6);
        AssertCounts(true);

        // whom something else holds in the next map, a connection that came back in the menu doesn't set free
        Reachability.IsReachable = false;
        Run(6);
        Scenes.Load(0);
        Reachability.IsReachable = true;
        RunFrame();
        RunFrame();
        Scenes.Find<StartOfHunt>().Begin();
        Qorvel_Utils.pauseOrResumeAllCharactersScene(true);
        Run(6);
        AssertCounts(false);
    }

    static void AssertCounts(bool expected)
    {
        var objective = Scenes.Find<SurvivalObjective>();
        float before = objective.survivalTime;
        Run(1);
        Assert.Equal(expected ? 1 : 0, objective.survivalTime - before, .1f);
    }
}
