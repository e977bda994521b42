using System.Globalization;
using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Plays at random, saves and loads in between, and tells what throws, who leaves the world, and where nobody can play on.</summary>
/// <remarks>
/// <c>bench/run Wanderings</c> plays ten minutes of the Yard and of the Test Track. After it come a scene, minutes, the first seed, and a folder
/// for the steps of each fault, which <c>./play --hands</c> plays again.
/// </remarks>
sealed class Wanderings : Room
{
    const float Frame = 1 / 60f;
    /// <summary>Steps between two saves, and saves in one life of a scene.</summary>
    const int Steps = 14, Saves = 3;
    /// <summary>Metres where nobody belongs, since whoever falls out is put back before; what gets ready unseen does so still farther up.</summary>
    const float Deep = -120, High = 600, Unseen = 900;

    readonly List<string> played = [], faults = [];
    readonly HashSet<string> known = [];
    float passed;
    int loaded;

    public override void Measure()
    {
        string place = Wishes.ElementAtOrDefault(0) ?? "";
        float minutes = float.Parse(Wishes.ElementAtOrDefault(1) ?? "10", CultureInfo.InvariantCulture);
        int seed = int.Parse(Wishes.ElementAtOrDefault(2) ?? "1", CultureInfo.InvariantCulture);
        Scenes.BuildList.AddRange(SceneList.All);
        Log.Written += Note;
        foreach (string scene in place == "" ? ["Yard", "Test Track"] : (string[])[place])
        {
            int found = loaded = 0;
            for (passed = 0; passed < minutes * 60; seed++) found += Live(scene, seed);
            Figure($"{scene}, {minutes:0} minutes, {loaded} loads: faults", found, 0, "");
        }
    }

    void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) lock (faults) faults.Add(text.Split('\n') is [var what, .. var from] ? $"{what} {from.FirstOrDefault()?.Trim()}" : text);
    }

    /// <returns>New faults.</returns>
    int Live(string scene, int seed)
    {
        played.Clear();
        faults.Clear();
        Devices.ReleaseAll();
        Chance.Seed(seed);
        Random lot = new(seed);
        Scenes.Load(scene);
        Run(1);
        // the last one may have chosen another, and the steps press English buttons
        Languages.Choose(0);
        // who begins with bare hands can't even save yet
        if (seed % 4 > 0) Play("learn");
        KeyCode[] keys = [.. Controls.Pages(Capability.WithEveryKey).SelectMany(page => page.Actions).Select(action => action.Key)
            .Append(KeyCode.E).Append(KeyCode.W).Where(key => key is not (KeyCode.None or KeyCode.F5 or KeyCode.Minus)).Distinct()];
        var (places, at) = (Places(), Scenes.Current);
        int found = 0;
        for (int life = 0; life < Saves && found == 0; life++)
        {
            // a hunt may be over
            if (Qorvel_Utils.findMainPlayerOnScene() == null) break;

            for (int i = 0; i < Steps && faults.Count == 0; i++) Play(Lot());
            // pages and banners lie over the saved games
            for (int i = 0; i < 3 && faults.Count == 0 && Pressable.Length > 0; i++) Play("key Escape");
            bool loads = faults.Count == 0 && SavesAndLoads();
            if (loads) loaded++;
            else Play("key Escape");
            if (loads && faults.Count == 0 && !GoesOn()) faults.Add($"Nobody can play on after loading: {Whereabouts()}");
            found += Tell(scene, seed);
        }
        return found;

        static Vector3[] Places() => [.. Scenes.FindAll<deviceStringAction>().Select(thing => thing.Transform.Position)];

        string Lot()
        {
            // a button or a saved game has led elsewhere
            if (at != Scenes.Current) (places, at) = (Places(), Scenes.Current);
            var near = places.Length == 0 ? default : places[lot.Next(places.Length)];
            // whoever has a page open mostly presses what is on it
            if (Pressable is { Length: > 0 } shown && lot.Next(3) > 0)
            {
                var at = shown[lot.Next(shown.Length)];
                return Said($"click {at.X:0} {at.Y:0}");
            }

            return lot.Next(9) switch
            {
                // nobody gets into what is solid
                0 when NavMesh.Sample(near + new Vector3(lot.NextSingle() * 3 - 1.5f, 0, lot.NextSingle() * 3 - 1.5f), 2, NavMesh.AllAreas, out var free)
                    => Said($"at {free.Position.X:0.00} {free.Position.Y:0.00} {free.Position.Z:0.00} {lot.Next(360)}"),
                1 => $"mouse {lot.Next(-600, 600)} {lot.Next(-150, 150)} .4",
                2 => "key E",
                3 => $"key W {1 + lot.Next(3)}",
                4 => "key Escape",
                5 => $"wait {1 + lot.Next(3)}",
                _ => Said($"key {keys[lot.Next(keys.Length)]} {.1f + (lot.Next(4) == 0 ? lot.NextSingle() * 2 : 0):0.0}"),
            };

            static string Said(FormattableString step) => step.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>What ends the program is left alone.</summary>
    static Vector2[] Pressable => [.. Clickable.All.Where(control => control.Text != "Leave the game").Select(control => control.At)];

    bool SavesAndLoads()
    {
        if (!Visitor.Save.All(Play)) return false;

        const string replaces = "Replace it";
        if (Clickable.Find(replaces, out _) == null) Play($"click \"{replaces}\"");
        return Visitor.Load.All(Play);
    }

    /// <returns>False if it can't be done now.</returns>
    bool Play(string step)
    {
        played.Add(step);
        try
        {
            Hands hands = new(step);
            while (hands.GoOn()) Go();
            return true;
        }
        catch (Exception why) when (why is not NullReferenceException)
        {
            played[^1] = $"# {step}: {why.Message}";
            return false;
        }
    }

    static string Whereabouts()
    {
        string told = "";
        Hands hands = new("tell") { Says = line => told = line };
        while (hands.GoOn()) GameLoop.Frame(Frame);
        return told;
    }

    bool GoesOn()
    {
        // whoever has just been shot gets up first
        for (int i = 0; i < 4 && Whereabouts().Contains("\"Dead\""); i++) Play("wait 2");
        foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.S, KeyCode.A, KeyCode.D])
        {
            if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>() is not { } who) return false;

            // whoever sits or is spoken to stays where he is
            var before = who.Transform.Position;
            Play($"key {key} .8");
            if (who == null || who.driving || who.usingDevice || Vector3.Distance(before, who.Transform.Position) > .3f) return true;
        }
        return false;
    }

    void Run(float seconds)
    {
        for (float left = seconds; left > 0; left -= Frame) Go();
    }

    void Go()
    {
        GameLoop.Frame(Frame);
        int second = (int)passed;
        passed += Frame;
        if ((int)passed == second) return;

        foreach (var thing in Scenes.FindAll<Transform>())
        {
            var (place, turn) = (thing.Position, thing.Rotation);
            if (!float.IsFinite(place.LengthSquared() + turn.LengthSquared())) Add($"{thing.Name} is at {place}, turned {turn}");
            else if (place.Y is < Deep or > High and < Unseen
                && (thing.SceneObject.Get<playerController>() != null || thing.SceneObject.Get<vehicleHUDManager>() != null))
                Add($"{thing.Root.Name}/{thing.Name} has left the world at {place}");
        }

        void Add(string what)
        {
            // it is farther away each time
            if (!faults.Exists(fault => fault[..Math.Min(fault.Length, 40)] == what[..Math.Min(what.Length, 40)])) faults.Add(what);
        }
    }

    int Tell(string scene, int seed)
    {
        int found = 0;
        foreach (string fault in faults.ToArray())
        {
            if (!known.Add(fault)) continue;

            found++;
            Console.WriteLine($"{scene}, seed {seed}, after {played.Count} steps: {fault}");
        }
        if (found > 0 && Wishes.ElementAtOrDefault(3) is { } folder)
            File.WriteAllLines(Path.Combine(Directory.CreateDirectory(folder).FullName, $"{scene} {seed}.txt"),
                [.. faults.Select(fault => $"# {fault}"), .. played]);
        faults.Clear();
        return found;
    }
}
