using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>How long somebody lasts who stands still, who hides and stays there, and who runs with good sense.</summary>
/// <remarks><c>bench/run Escapes "Mercy Lane" 30</c> runs thirty times in one place, and tells how each hunt went;
/// <c>"Mercy Lane" 30 60</c> draws other lots, from the sixtieth on.</remarks>
sealed class Escapes : Room
{
    const float Frame = 1 / 60f, Wandering = 30, Longest = 600;

    /// <summary>Metres in which one who means to go on stands in a jam, and seconds from which on that is told.</summary>
    const float Crawls = .25f, Jammed = 1;

    readonly SpawnManager spawner = new();
    readonly Dictionary<AINavMesh, (Vector3 Place, float Since, Transform Goal)> stops = [];
    string jam;
    float longestJam;
    int firstLot;

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Current.Add(new("Spawner") { spawner });
        int hunts = Wishes.Length > 1 ? int.Parse(Wishes[1]) : 5;
        if (Wishes.Length > 2) firstLot = int.Parse(Wishes[2]);
        foreach (var map in Gazetteer.Maps)
            if (Wishes.Length > 0)
            {
                if (map.Name.Contains(Wishes[0], StringComparison.OrdinalIgnoreCase))
                    Figure($"{map.Name}: until one who runs is dead", Median(map, hunts, Run, true), 300, "s");
            }
            else
            {
                Figure($"{map.Name}: until one who stands still is dead", Median(map, hunts, _ => { }), 35, "s");
                Figure($"{map.Name}: until one who hides is dead", Median(map, hunts, Fugitive.Hide), 100, "s");
                Figure($"{map.Name}: until one who runs is dead", Median(map, hunts, Run), 300, "s");
            }
    }

    static void Run(playerController player) => Scenes.Current.Add(new("Fugitive") { new Fugitive { player = player } });

    double Median(Map map, int hunts, Action<playerController> tries, bool tells = false) =>
        Enumerable.Range(firstLot, hunts).Select(hunt => Play(map, hunt, tries, tells)).Order().ElementAt(hunts / 2);

    double Play(Map map, int hunt, Action<playerController> tries, bool tells)
    {
        // the same lots each time, so that two houses can be compared
        Chance.Seed(hunt);
        spawner.monsters = [.. Enumerable.Range(0, 4).Select(i => Catalogue.Monsters[(hunt * 3 + i) % Catalogue.Monsters.Count])];
        Scenes.Load(HuntScene.NameOf(map));
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        tries(player);
        stops.Clear();
        (jam, longestJam) = ("", Jammed);
        float passed = -Wandering;
        for (; !player.isPlayerDead() && passed < Longest; passed += Frame)
        {
            GameLoop.Frame(Frame);
            if (tells) LookForJams(passed);
        }
        if (tells) Console.WriteLine($"{map.Name}, hunt {hunt}: {passed:0} s, died at {player.Transform.Position:0}{jam}");
        return passed;
    }

    void LookForJams(float passed)
    {
        foreach (var hunter in spawner.monstersSpawned)
        {
            var (legs, here) = (hunter.Get<AINavMesh>(), hunter.Transform.Position);
            var goal = legs.getCurrentTarget();
            bool goes = legs.currentMovementDirection != default && !hunter.Get<playerActionSystem>().actionActive;
            // who has arrived and turns round for the next goal is in no jam
            if (!goes || !stops.TryGetValue(legs, out var stop) || stop.Goal != goal || Vector3.Distance(here, stop.Place) > Crawls)
                stops[legs] = stop = (here, passed, goal);
            if (passed - stop.Since <= longestJam) continue;

            longestJam = passed - stop.Since;
            jam = $"; {hunter.Get<Pursuit>().creature.Name} stood for {longestJam:0.0} s at {here:0.0}, {passed:0} s into the hunt";
        }
    }
}
