namespace HollowHunt.Tests;

public class FairnessTests : HuntToTheEnd
{
    public static TheoryData<string> Names => [.. Gazetteer.Maps.Select(m => m.Name)];

    /// <summary>Each hunt goes another way; what counts is the one in the middle.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Whoever_stands_still_is_found_soon_but_not_at_once(string map)
    {
        float[] lasted = [.. Enumerable.Range(4, 3).Select(dice => Play(Gazetteer.Maps.First(m => m.Name == map), flees: false, 90, dice)).Order()];
        Assert.InRange(lasted[1], 5, 57);
    }

    [Fact]
    public void Another_window_in_front_pauses_the_hunt_and_a_pause_brings_no_hunter_nearer()
    {
        HuntOnMapsTests.Enter(School.Map.Name);
        var start = Scenes.Find<StartOfHunt>();
        var menus = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>().mainPauseManager;
        menus.pauseGame();
        Run(.1f);
        Assert.False(start.SceneObject.GetBelow<Button>().IsUsable, "nobody begins from behind the pause menu");
        menus.pauseGame();
        Run(.1f);
        Assert.Equal(Cursor.Shown, Screen.Cursor);
        start.Begin();
        Run(1);
        Assert.Equal(Cursor.Locked, Screen.Cursor);
        GameLoop.ChangeFocus(false);
        Run(40);
        GameLoop.ChangeFocus(true);
        Assert.Equal(1, Scenes.Find<SurvivalObjective>().survivalTime, .1f);
        menus.pause();
        Run(Wandering - 2);
        Assert.False(Scenes.Find<factionSystemCustom>().isTargetPlayerActive);
        Run(2);
        Assert.True(Scenes.Find<factionSystemCustom>().isTargetPlayerActive);
    }

    [Theory, MemberData(nameof(Names))]
    public void After_another_chance_each_hunter_begins_in_a_place_of_its_own_out_of_sight(string map)
    {
        var hunters = HuntOnMapsTests.Enter(map);
        Scenes.Find<StartOfHunt>().Begin();
        Run(1);
        var player = Qorvel_Utils.findMainPlayerOnScene();
        player.Get<health>().killCharacter();
        Run(1);
        Scenes.Find<Revival>().GiveAnotherChance();
        Run(.1f);
        foreach (var hunter in hunters)
        {
            var there = hunter.Transform.Position;
            Assert.All(hunters,
                other => Assert.True(other == hunter || Vector3.Distance(other.Transform.Position, there) > 5, $"{hunter.Name} and {other.Name} at {there}"));
            Assert.True(Vector3.Distance(there, player.Transform.Position) > 20, $"{hunter.Name} is near");
            Assert.True(Physics.Line(there + Vector3.UnitY * 1.5f, player.Transform.Position + Vector3.UnitY * 1.5f, GameLayers.Ground, triggers: false),
                $"{hunter.Name} is in sight");
        }
    }
}
