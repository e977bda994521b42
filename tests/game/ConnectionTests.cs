/*
 * Checks that a hunt stands still while Reachability.IsReachable is false, and that it goes on
 * only when nothing else holds it. The one test goes through several loads, since the lost
 * connection has to last from one map to the next. After each step AssertCounts lets a second pass
 * and looks at the survival time and at the hunters.
 */
namespace HollowHunt.Tests;

public class ConnectionTests : SceneTest
{
    [Fact]
    public void Every_hunt_is_held_while_nothing_outside_can_be_reached()
    {
        HuntOnMapsTests.Enter("Low Water");
        // The second round begins with the connection already gone, so there the hold can't depend
        // on seeing it go.
        for (int map = 0; map < 2; map++)
        {
            var start = Scenes.Find<StartOfHunt>();
            start.Begin();
            Reachability.IsReachable = false;
            Run(6);
            AssertCounts(false);
            // whoever begins now isn't hunted while he can't move
            start.Begin();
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
        // The connection is back, but this pause is a separate one and must outlast it.
        Qorvel_Utils.pauseOrResumeAllCharactersScene(true);
        Run(6);
        AssertCounts(false);
    }

    static void AssertCounts(bool expected)
    {
        // In one second the survival time grows by one or not at all. While all is held, each
        // hunter may still shift by less than .3 m.
        var objective = Scenes.Find<SurvivalObjective>();
        float before = objective.survivalTime;
        var places = SpawnManager.Instance.monstersSpawned.ConvertAll(m => m.Transform.Position);
        Run(1);
        if (!expected)
            Assert.All(SpawnManager.Instance.monstersSpawned,
                (m, i) => Assert.True(Vector3.Distance(places[i], m.Transform.Position) < .3f, "goes on without him"));
        Assert.Equal(expected ? 1 : 0, objective.survivalTime - before, .1f);
    }
}
