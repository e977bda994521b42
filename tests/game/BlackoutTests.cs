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
        float far = DistanceAfterDarkness(), near = DistanceAfterDarkness();
        // at most 16 when it is chosen, and it settles in the dark
        Assert.InRange(far, 6, 18);
        Assert.InRange(near, 2, 6);
        Assert.True(DistanceAfterDarkness() > 6, "it has gone");
        Run(1);
        Assert.False(player.isPlayerDead());

        float DistanceAfterDarkness()
        {
            RunUntil(() => air.Exposure < full * .05f, 30);
            RunUntil(() => air.Exposure == full, 1.5f);
            return SpawnManager.Instance.monstersSpawned.Where(hunter => Prompter.Shows(eyes, hunter.Transform.Position))
                .Select(hunter => Vector3.Distance(hunter.Transform.Position, player.Transform.Position)).DefaultIfEmpty(float.PositiveInfinity).Min();
        }
    }
}
