using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>How long somebody lasts who stands still, who hides and stays there, and who runs with good sense.</summary>
sealed class Escapes : Room
{
    const int Hunts = 5;
    const float Frame = 1 / 60f, Wandering = 30, Longest = 600;

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        SpawnManager spawner = new();
        Scenes.Current.Add(new("Spawner") { spawner });
        foreach (var map in Gazetteer.Maps)
        {
            Figure($"{map.Name}: until one who stands still is dead", Median(_ => { }), 35, "s");
            Figure($"{map.Name}: until one who hides is dead", Median(Fugitive.Hide), 100, "s");
            Figure($"{map.Name}: until one who runs is dead", Median(player => Scenes.Current.Add(new("Fugitive") { new Fugitive { player = player } })), 300, "s");

            double Median(Action<playerController> tries) => Enumerable.Range(0, Hunts).Select(hunt => Play(hunt, tries)).Order().ElementAt(Hunts / 2);

            double Play(int hunt, Action<playerController> tries)
            {
                // the same lots each time, so that two houses can be compared
                Chance.Seed(hunt);
                spawner.monsters = [.. Enumerable.Range(0, 4).Select(i => Catalogue.Monsters[(hunt * 3 + i) % Catalogue.Monsters.Count])];
                Scenes.Load(HuntScene.NameOf(map));
                for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
                var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
                Scenes.Find<StartOfHunt>().Begin();
                tries(player);
                float passed = -Wandering;
                for (; !player.isPlayerDead() && passed < Longest; passed += Frame) GameLoop.Frame(Frame);
                return passed;
            }
        }
    }
}
