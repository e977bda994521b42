using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>How long somebody lasts who stands still, who hides and stays there, who runs with good sense, and who runs about without looking.</summary>
/// <remarks><c>bench/run Escapes "Mercy Lane" 30</c> runs thirty times in one place, and tells how each hunt went, and how much was seen of the killer;
/// <c>"Mercy Lane" 30 60</c> draws other lots, from the sixtieth on, <c>"Mercy Lane" 30 0 explorer</c> doesn't look,
/// <c>"Mercy Lane" 30 0 bystander</c> only stands there, and <c>"Mercy Lane" 30 0 obedient Tuft</c> does what that card says;
/// <c>"Mercy Lane" 30 0 runner Porter</c> meets one of them alone, and
/// <c>runner one</c> whoever is drawn. <c>"Mercy Lane" 4 0 rules</c> plays four hunts against each of them alone for one who does what its card says, four
/// for one who doesn't, and four for one who does while three others hunt him as well; with <c>rules "Tuft, Pip"</c> only against these.
/// <c>veteran</c> is a runner who has learnt in the village all that can be learnt.
/// <c>Escapes "" 6</c> plays six hunts in each place.</remarks>
sealed class Escapes : Room
{
    const float Frame = 1 / 60f, Wandering = 30, Longest = 600, Early = 35;

    /// <summary>Metres in which one who means to go on stands in a jam, and seconds from which on that is told.</summary>
    const float Crawls = .25f, Jammed = 1;

    readonly SpawnManager spawner = new();
    readonly Dictionary<AINavMesh, (Vector3 Place, float Since, Transform Goal)> stops = [];
    readonly List<(float Long, float Large, float Early)> killers = [];
    readonly List<Sightings> sights = [];
    readonly List<Holdings.Holding> held = [];
    string jam;
    float longestJam;
    int firstLot;
    MonsterData single;
    bool isInCompany, isBetrayed;

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Current.Add(new("Spawner") { spawner });
        int hunts = Wishes.Length > 1 ? int.Parse(Wishes[1]) : 5;
        if (Wishes.Length > 2) firstLot = int.Parse(Wishes[2]);
        if (Wishes.ElementAtOrDefault(3) == "rules")
        {
            CompareRules(hunts);
            return;
        }

        foreach (var map in Gazetteer.Maps)
            if (Wishes.Length > 0)
            {
                if (map.Name.Contains(Wishes[0], StringComparison.OrdinalIgnoreCase))
                    Tell(map, hunts, Wishes.ElementAtOrDefault(3) switch
                    {
                        null or "runner" => Run, "veteran" => Live(), "explorer" => Explore, "obedient" => Obey, _ => static _ => { }
                    });
            }
            else
            {
                Figure($"{map.Name}: until one who stands still is dead", Median(map, hunts, _ => { }), 35, "s");
                Figure($"{map.Name}: until one who hides is dead", Median(map, hunts, Fugitive.Hide), 100, "s");
                Figure($"{map.Name}: until one who runs is dead", Median(map, hunts, Run), 300, "s");
                Figure($"{map.Name}: until one who runs without looking is dead", Median(map, hunts, Explore), 200, "s");
            }
        if (held.Count == 0) return;

        Figure($"of {held.Count} who were held, those who hardly saw a face", held.Count(h => h.IsMissed), 0, "");
        Figure("those who were killed by another", held.Count(h => !h.KillsHimself), 0, "");
    }

    void CompareRules(int hunts)
    {
        const float least = 90, most = 180, half = 1.5f;
        string[] places = Wishes[0].Split(',', StringSplitOptions.TrimEntries),
            names = Wishes.ElementAtOrDefault(4)?.Split(',', StringSplitOptions.TrimEntries) ?? [""];
        foreach (var monster in Catalogue.Monsters.Where(monster => names.Any(name => monster.Name.Contains(name, StringComparison.OrdinalIgnoreCase))))
        {
            single = monster;
            List<double> obeying = [], ignoring = [], shared = [];
            int betrayed = 0;
            foreach (var map in Gazetteer.Maps.Where(map => places.Any(place => map.Name.Contains(place, StringComparison.OrdinalIgnoreCase))))
            {
                obeying.AddRange(Enumerable.Range(firstLot, hunts).Select(hunt => Play(map, hunt, Obey, false)));
                ignoring.AddRange(Enumerable.Range(firstLot, hunts).Select(hunt => Play(map, hunt, Run, false)));
                isInCompany = true;
                foreach (int hunt in Enumerable.Range(firstLot, hunts))
                {
                    shared.Add(Play(map, hunt, Obey, false));
                    if (isBetrayed) betrayed++;
                }
                isInCompany = false;
                Console.WriteLine($"  {monster.Name} in {map.Name}: obeying {Listed(obeying)}, ignoring {Listed(ignoring)}, "
                    + $"obeying it among four {Listed(shared)}");
            }
            Within($"{monster.Name}: until one who ignores its card is dead", Middle(ignoring), least, most, "s");
            Within("by how many times one who obeys it lasts longer", Middle(obeying) / Middle(ignoring), half, 9, "");
            Figure($"of {shared.Count} who obey it among four, those whom it kills before its last warning", betrayed, 0, "");

            string Listed(List<double> all) => string.Join(' ', all.TakeLast(hunts).Select(seconds => $"{seconds:0}"));
        }

        static double Middle(List<double> all) => (all.Order().ElementAt(all.Count / 2) + all.Order().ElementAt((all.Count - 1) / 2)) / 2;
    }

    void Tell(Map map, int hunts, Action<playerController> tries)
    {
        killers.Clear();
        sights.Clear();
        var lasted = Enumerable.Range(firstLot, hunts).Select(hunt => Play(map, hunt, tries, true)).Order().ToList();
        Figure($"{map.Name}: until one who runs is dead", lasted[hunts / 2], 300, "s");
        Console.WriteLine($"  {lasted.Count(s => s < 0)} of {hunts} hunts ended before they had begun, {lasted.Count(s => s < Early)} within {Early} s");
        Console.WriteLine($"  the killer was seen for {Middle(k => k.Long):0.0} s of the last ten, as high as {Middle(k => k.Large):0%} of the picture, "
            + $"and first {Middle(k => k.Early):0} s before the end; in {killers.Count(k => k.Long < 1)} hunts for less than a second");
        Console.WriteLine($"  any of them was seen {Middle(s => s.Sights)} times in a hunt, {sights.Min(s => s.Sights)} times at least, "
            + $"one came into sight {sights.Min(s => s.Comings)} to {sights.Max(s => s.Comings)} times "
            + $"and {sights.Min(s => s.Passings)} to {sights.Max(s => s.Passings)} times far away, "
            + $"for {Middle(s => s.Any):0} s together, and nobody for {Middle(s => s.Quiet):0} s on end; "
            + $"before it began, somebody was in {sights.Count(s => s.First < 0)}");
    }

    float Middle(Func<Sightings, float> of) => sights.Select(of).Order().ElementAt(sights.Count / 2);
    float Middle(Func<(float Long, float Large, float Early), float> of) => killers.Select(of).Order().ElementAt(killers.Count / 2);

    /// <summary>He has learnt everything, and goes out with a full pocket: each time with the same.</summary>
    static Action<playerController> Live()
    {
        Scenes.Load(VillageByDay.Name);
        for (int i = 0; i < 60; i++) GameLoop.Frame(Frame);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        foreach (string skill in who.mainPlayerSkillsSystem.skillCategoryInfoList.SelectMany(tree => tree.skillInfoList).Select(skill => skill.Name).ToArray())
            Learning.Learn(who.SceneObject, skill);
        foreach (string thing in (string[])["Spirit", "Bandage"]) who.mainInventoryManager.addObjectAmountToInventoryByName(thing, 3);
        GameLoop.Frame(Frame);
        who.mainSaveGameSystem.saveGameWhenReturningHomeMenu();
        MainMenu.takesAlong = who.mainSaveGameSystem.Newest().saveNumber;
        return static player => Scenes.Current.Add(new("Veteran") { new Veteran { player = player } });
    }

    static void Run(playerController player) => Scenes.Current.Add(new("Fugitive") { new Fugitive { player = player } });
    static void Obey(playerController player) => Scenes.Current.Add(new("Obedient") { new Obedient { player = player } });
    static void Explore(playerController player) => Scenes.Current.Add(new("Explorer") { new Explorer { player = player } });

    double Median(Map map, int hunts, Action<playerController> tries) =>
        Enumerable.Range(firstLot, hunts).Select(hunt => Play(map, hunt, tries, false)).Order().ElementAt(hunts / 2);

    double Play(Map map, int hunt, Action<playerController> tries, bool tells)
    {
        // the same lots each time, so that two houses can be compared
        Chance.Seed(hunt);
        var alone = single ?? (Wishes.Length > 4 ? Catalogue.Monsters.Find(m => m.Name.Contains(Wishes[4], StringComparison.OrdinalIgnoreCase)) : null);
        spawner.monsters = isInCompany ? [alone, .. Lots(hunt).Where(other => other != alone).Take(3)] : alone != null ? [alone]
            : Wishes.ElementAtOrDefault(4) == "one" ? [Lots(hunt + 100 * Array.IndexOf(Gazetteer.Maps, map)).First()]
            : [.. Lots(hunt).Take(4)];
        if (MainMenu.takesAlong >= 0) new saveGameInfoHelper().storeSaveNumberOnPlayerPrefs(MainMenu.takesAlong);
        Scenes.Load(HuntScene.NameOf(map));
        for (int i = 0; i < 30; i++) GameLoop.Frame(Frame);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        tries(player);
        stops.Clear();
        (jam, longestJam) = ("", Jammed);
        float passed = -Wandering;
        Sightings sightings = new(spawner.monstersSpawned);
        Holdings holdings = new(spawner.monstersSpawned);
        var obeyed = spawner.monstersSpawned[0].Get<Mind>();
        bool isWarned = false;
        var eyes = player.Get<usingDevicesSystem>().mainCamera;
        for (; !player.isPlayerDead() && passed < Longest; passed += Frame)
        {
            isWarned = obeyed.HasWarned || obeyed.IsInEarnest;
            GameLoop.Frame(Frame);
            if (!tells) continue;

            LookForJams(passed);
            if (player.isPlayerDead()) continue;

            sightings.Look(eyes, passed, Frame);
            holdings.Look(eyes, Frame);
        }
        // a blow kills before it is known whose it was
        for (int i = 0; i < 10; i++) GameLoop.Frame(Frame);
        isBetrayed = spawner.monsterKilledPlayer == spawner.monsters[0] && !isWarned;
        if (!tells) return passed;

        var killer = spawner.monstersSpawned.Find(h => h.Transform.Parent.Get<MonsterInfo>().data == spawner.monsterKilledPlayer);
        var last = sightings.Of(killer, passed, Frame);
        killers.Add(last);
        sights.Add(sightings);
        holdings.End(killer);
        held.AddRange(holdings.All);
        Console.WriteLine($"{map.Name}, hunt {hunt}: {passed:0} s, died at {player.Transform.Position:0} by {spawner.monsterKilledPlayer?.monsterName}, "
            + $"seen {last.Long:0.0} s, {last.Large:0%}, {last.Early:0} s before; any of them {sightings.Any:0} s"
            + string.Concat(holdings.All.Select(h => $"; {h}")) + jam);
        return passed;
    }

    /// <summary>All of them in an order that depends on nothing else, so that a new one hardly changes the old hunts.</summary>
    public static IEnumerable<MonsterData> Lots(int hunt) =>
        Catalogue.Monsters.OrderBy(monster =>
        {
            ulong lot = (ulong)(hunt * 256 + (int)monster.id + 1) * 0x9E3779B97F4A7C15;
            return (lot ^ lot >> 32) * 0xD6E8FEB86659FD93 >> 32;
        });

    void LookForJams(float passed)
    {
        foreach (var hunter in spawner.monstersSpawned)
        {
            var (legs, here) = (hunter.Get<AINavMesh>(), hunter.Transform.Position);
            var goal = legs.getCurrentTarget();
            var mind = hunter.Get<Mind>();
            // some only turn where they stand, and mean to
            bool goes = legs.currentMovementDirection != default && legs.navSpeed > Pursuit.OnTheSpot && !mind.Now.IsStill
                && !hunter.Get<playerActionSystem>().actionActive;
            // who has arrived and turns round for the next goal is in no jam
            if (!goes || !stops.TryGetValue(legs, out var stop) || stop.Goal != goal || Vector3.Distance(here, stop.Place) > Crawls)
                stops[legs] = stop = (here, passed, goal);
            if (passed < 0 || passed - stop.Since <= longestJam) continue;

            longestJam = passed - stop.Since;
            jam = $"; {mind.creature.Name} ({mind.Now}) stood for {longestJam:0.0} s at {here:0.0}, {passed:0} s into the hunt";
        }
    }
}
