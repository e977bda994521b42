using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>How soon somebody who has only just begun sees one of those who hunt him, whoever is drawn.</summary>
/// <remarks><c>bench/run FirstSights "Mercy Lane" 12 24</c> plays twelve draws in one place, from the 24th on.</remarks>
sealed class FirstSights : Room
{
    const float Frame = 1 / 60f, Longest = 40, Soonest = 3, Latest = 15;

    readonly SpawnManager spawner = new();
    int hasty;

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Current.Add(new("Spawner") { spawner });
        int draws = Wishes.Length > 1 ? int.Parse(Wishes[1]) : 12, first = Wishes.Length > 2 ? int.Parse(Wishes[2]) : 0;
        foreach (var map in Gazetteer.Maps.Where(map => Wishes.Length == 0 || map.Name.Contains(Wishes[0], StringComparison.OrdinalIgnoreCase)))
        {
            hasty = 0;
            Figure($"{map.Name}: until the first of them is seen, at the latest", Enumerable.Range(first, draws).Max(draw => Begin(map, draw)), Latest, "s");
            Figure($"those who were sent to him within {Soonest} s", hasty, 0, "");
        }
    }

    double Begin(Map map, int draw)
    {
        Chance.Seed(draw);
        // in every other draw the slowest on open ground is among them
        var slow = Catalogue.Monsters.Find(monster => monster.monsterName == Damp.Creature.Title);
        var lots = Escapes.Lots(draw).Where(monster => monster != slow);
        spawner.monsters = draw % 2 == 0 ? [slow, .. lots.Take(3)] : [.. lots.Take(4)];
        Scenes.Load(HuntScene.NameOf(map));
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        Scenes.Find<StartOfHunt>().Begin();
        Beginner beginner = new() { player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>() };
        Scenes.Current.Add(new("Beginner") { beginner });
        float passed = 0;
        for (; passed < Longest && beginner.Seen == null; passed += Frame) GameLoop.Frame(Frame);
        // somebody may wander by far away
        bool isHasty = passed < Soonest && beginner.Seen.Now is Appears;
        if (isHasty) hasty++;
        if (isHasty || passed > Latest)
            Console.WriteLine($"  {map.Name}, draw {draw}: {beginner.Seen?.creature.Name ?? "nobody"} after {passed:0.0} s, "
                + $"{beginner.Seen?.Distance:0} m away, {beginner.Seen?.Now}, of {string.Join(", ", spawner.monsters.Select(one => one.monsterName))}");
        return passed;
    }
}
