namespace HollowHunt.Tests;

/// <summary>Tells how long a hunt lasts. <c>bench/run Escapes</c> plays many of them in every place.</summary>
public abstract class HuntToTheEnd : SceneTest
{
    /// <summary>Seconds in which nobody is sent after the player.</summary>
    protected const float Wandering = 30;

    protected float Play(Map map, bool flees, float atMost, int dice = 5)
    {
        var player = Begin(map, dice);
        if (flees) Add(new("Fugitive") { new Fugitive { player = player } });
        RunUntil(player.isPlayerDead, Wandering + atMost);
        return Scenes.Find<SurvivalObjective>().survivalTime - Wandering;
    }

    /// <param name="hunters">The first four, if nobody is named.</param>
    protected static playerController Begin(Map map, int dice, params string[] hunters)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Add(new("Spawner") { new SpawnManager { monsters = hunters.Length > 0 ? Catalogue.Named(hunters) : [.. Catalogue.Monsters.Take(4)] } });
        Chance.Seed(dice);
        Scenes.Load(HuntScene.NameOf(map));
        Run(.5f);
        Scenes.Find<StartOfHunt>().Begin();
        return Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
    }
}
