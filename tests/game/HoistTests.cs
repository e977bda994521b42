namespace HollowHunt.Tests;

public class HoistTests : SceneTest
{
    /// <summary>He has heard of Milo while he stood on it already.</summary>
    [Fact]
    public void It_waits_above_the_player_and_strikes_down_whoever_else_is_in_its_way()
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(MillByDay.Name);
        Run(1);
        foreach (var squatter in Scenes.FindAll<RingFighter>()) squatter.Get<health>().killCharacter();
        Play("""
            at -34 .2 1.2 0
            wait 4
            click "Go on"
            wait .5
            click "All right"
            wait .5
            at -18 0 -2.2 45
            look -17.2 .8 -1.1
            key Quote
            wait .5
            key Mouse1
            wait 1.3
            key Mouse1
            wait 1.5
            at -29.8 0 1.5 90
            wait 2.5
            look -28.5 1.3 1.4
            key E
            wait 1
            at -34 .2 1.2 0
            wait 6
            at -29.8 0 1.5 90
            wait 1
            look -28.5 1.3 1.4
            key E
            wait .3
            at -34 0 1.2 0
            wait 6
            """);
        var platform = Scenes.Find<Hoist>().platform.Transform;
        float Floor() => platform.Position.Y;
        Assert.InRange(Floor(), 1.7f, 2.4f);

        var milo = Scenes.Find<Hoist>().milo;
        Play("walk -34 -1.5");
        milo.Transform.Position = new(-34.4f, 0, 1.4f);
        RunUntil(() => milo.Get<playerController>() is { IsOnHisFeet: false }, 2);
        RunUntil(() => Floor() < .1f, 3);
    }
}
