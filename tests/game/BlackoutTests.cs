namespace HollowHunt.Tests;

public class BlackoutTests : HuntToTheEnd
{
    [Theory, InlineData("After the Bell"), InlineData("Dead Freight")]
    public void Once_in_a_hunt_the_light_goes_and_somebody_stands_before_the_player_when_it_comes_back(string map)
    {
        var player = Begin(Gazetteer.Maps.First(m => m.Name == map), 1);
        var (eyes, air) = (player.Get<usingDevicesSystem>().mainCamera, Atmosphere.Current);
        float full = air.Exposure;
        Run(Wandering);
        RunUntil(() => air.Exposure < full * .05f, 30);
        RunUntil(() => air.Exposure == full, 1.5f);
        Assert.Contains(SpawnManager.Instance.monstersSpawned,
            hunter => Prompter.Shows(eyes, hunter.Transform.Position)
                && Vector3.Distance(hunter.Transform.Position, player.Transform.Position) is > 6 and < 22);
        Run(1);
        Assert.False(player.isPlayerDead());
    }
}
