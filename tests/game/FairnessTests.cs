namespace HollowHunt.Tests;

/// <summary>How long a hunt lasts. <c>bench/run Escapes</c> plays many of them in every place.</summary>
public class FairnessTests : SceneTest
{
    const float Wandering = 30;

    float Play(Map map, bool flees, float atMost, int dice = 5)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Add(new("Spawner") { new SpawnManager { monsters = [.. Catalogue.Monsters.Take(4)] } });
        Chance.Seed(dice);
        Scenes.Load(HuntScene.NameOf(map));
        Run(.5f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        if (flees) Add(new("Fugitive") { new Fugitive { player = player } });
        RunUntil(player.isPlayerDead, Wandering + atMost);
        return Scenes.Find<SurvivalObjective>().survivalTime - Wandering;
    }

    public static TheoryData<string> Names => [.. Gazetteer.Maps.Select(m => m.Name)];

    [Theory, MemberData(nameof(Names))]
    public void Whoever_stands_still_is_found_soon_but_not_at_once(string map) =>
        Assert.InRange(Play(Gazetteer.Maps.First(m => m.Name == map), flees: false, 60), 5, 45);

    [Fact]
    public void Whoever_runs_well_lasts_longer_but_not_for_ever()
    {
        // one hunt may go wrong early
        List<float> lasted = [];
        for (int dice = 0; dice < 5; dice++)
        {
            lasted.Add(Play(WeavingMill.Map, flees: true, 480, dice));
            StartAgain();
        }
        lasted.Sort();
        Assert.True(lasted[2] > 35, $"lasted {string.Join(", ", lasted)} seconds");
    }
}
