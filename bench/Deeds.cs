using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>What everybody does everywhere, in every scene and from every way in: where does it come out otherwise, and which keys do nothing?</summary>
/// <remarks>That takes some minutes. After <c>bench/run Deeds</c> may come a scene, and a <see cref="Past"/>.</remarks>
sealed class Deeds : Room
{
    const int Programs = 3;

    public override void Measure()
    {
        string place = Wishes.ElementAtOrDefault(0) ?? "", past = Wishes.ElementAtOrDefault(1) ?? "";
        if (Wishes.Length > 2)
        {
            Play([.. Ways(place, past).Where((_, i) => i % Programs == int.Parse(Wishes[2]))]);
            return;
        }
        int done = 0, otherwise = 0;
        Share(Programs, part => [place, past, $"{part}"], line =>
        {
            if (line.StartsWith("done ")) Interlocked.Add(ref done, int.Parse(line[5..]));
            else Console.WriteLine(line);
            if (line.StartsWith("  ")) Interlocked.Increment(ref otherwise);
        });
        Figure($"of {done} deeds, those that come out otherwise", otherwise, 0, "");
    }

    /// <summary>A life leads only into the village, the mill and the night.</summary>
    static IEnumerable<(string Scene, Past Past)> Ways(string place, string past) =>
        from way in Enum.GetValues<Past>()
        where $"{way}".Contains(past)
        from scene in SceneList.Played[1..^1].Select(static recipe => recipe.Name)
        where scene.Contains(place) && (way == Past.None || scene == VillageByDay.Name || scene == MillByDay.Name || scene.EndsWith(" hunt"))
        select (scene, way);

    static void Play((string Scene, Past Past)[] ways)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Background.HoldsGame = true;
        int done = 0;
        foreach (var (scene, past) in ways)
        {
            Everyman who = new(scene, past);
            who.Enter();
            foreach (var deed in Everyman.Deeds)
            {
                done++;
                if (who.Do(deed) is { } otherwise) Console.WriteLine($"  {otherwise}");
            }
            // whoever is hurt has the same keys, and so has whoever has only just learnt them
            if (past is Past.None or Past.Learnt)
                foreach (string key in who.PressAll()) Console.WriteLine($"  {scene}: {key} does nothing");
        }
        Console.WriteLine($"done {done}");
    }
}
