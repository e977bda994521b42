namespace HollowHunt.Tests;

/// <summary>What one can play with in a place, besides running.</summary>
public class TricksOfPlacesTests : SceneTest
{
    [Fact]
    public void The_audience_looks_at_whoever_runs_and_a_fallen_curtain_hides_him_until_it_is_wound_up()
    {
        Enter(Theatre.Map);
        var player = Scenes.Find<playerController>();
        var rows = Scenes.FindAll<Spectators>();
        Run(1);
        Assert.All(rows, row => Assert.Equal(0, row.Looks));
        player.Transform.Position = new(-12, -1.2f, -5);
        player.Get<playerComponentsManager>().mainPlayerCamera.setLookAngleValue(new(90, 0));
        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.LeftShift);
        Run(1.5f);
        Assert.Contains(rows, row => MathF.Abs(row.Looks) > 30);
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        Run(4);
        Assert.All(rows, row => Assert.Equal(0, row.Looks));

        Assert.False(IsHidden());
        Scenes.Find<StageCurtain>().Fall();
        Run(1.2f);
        Assert.True(IsHidden());
        Run(20);
        Assert.False(IsHidden());

        static bool IsHidden() => Physics.Line(new(0, 1.5f, -12), new(0, 1.5f, 0), GameLayers.Ground, triggers: false);
    }

    [Fact]
    public void Hunters_come_to_see_who_rings_for_the_cage()
    {
        var hunters = HuntOnMapsTests.Enter(SaltMine.Map.Name);
        Scenes.Find<StartOfHunt>().Begin();
        Run(1);
        var cage = Scenes.Find<RattlingCage>();
        var shaft = cage.Transform.Position;
        cage.Ring();
        // whoever only wanders comes past one by one
        int most = 0;
        for (int i = 0; i < 25; i++)
        {
            Run(1);
            most = Math.Max(most, hunters.Count(hunter => Vector3.Distance(hunter.Transform.Position, shaft) < 12));
        }
        Assert.True(most >= 3, $"{most} came");
    }

    static void Enter(Map map)
    {
        Scenes.BuildList.Add(EveryScene.Complete(OnFoot.In(map)));
        Scenes.Load(0);
        RunFrame();
        RunFrame();
    }
}
