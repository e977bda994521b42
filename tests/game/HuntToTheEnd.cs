namespace HollowHunt.Tests;

/// <summary>Tells how long a hunt lasts. <c>bench/run Escapes</c> plays many of them in every place.</summary>
public abstract class HuntToTheEnd : SceneTest
{
    /// <summary>Seconds in which nobody is sent after the player.</summary>
    protected const float Wandering = 30;

    protected float Play(Map map, bool flees, float atMost, int dice = 5)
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
}
