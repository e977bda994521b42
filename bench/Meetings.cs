using System.Diagnostics;
using System.Text.RegularExpressions;
using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Somebody gets into one thing, does another in the middle of it, and leaves both: is he as before, and can he do what he could?</summary>
/// <remarks>
/// <c>bench/run Meetings</c> draws pairs from <c>bench/meetings.txt</c> for some minutes, in several programs. After it come a scene ("" for each),
/// minutes, or "all" for every pair, and the words of a pair: <c>bench/run Meetings Yard all "ladder + hound"</c>.
/// What fails does so a second time in a new scene, and its steps are printed for <c>./play --hands</c>.
/// </remarks>
sealed partial class Meetings : Room
{
    const string Lists = "bench/meetings.txt";
    const int Programs = 3, Seed = 5;
    /// <summary>Minutes for each scene.</summary>
    const float Usually = 4;

    /// <summary>Within what one of several programs tells at once.</summary>
    const char LineEnd = '\v';

    sealed record Deed(string Name, string Steps);

    sealed class Place
    {
        public string Name, Home;
        public readonly List<Deed> Into = [], Meanwhile = [];
    }

    public override void Measure()
    {
        string scene = Wishes.ElementAtOrDefault(0) ?? "", lasts = Wishes.ElementAtOrDefault(1) ?? $"{Usually}", words = Wishes.ElementAtOrDefault(2) ?? "";
        if (Wishes.Length > 3)
        {
            Play(Read().Single(place => place.Name == scene), lasts == "all" ? double.PositiveInfinity : double.Parse(lasts), words, int.Parse(Wishes[3]));
            return;
        }
        foreach (var place in Read().Where(place => place.Name.Contains(scene)))
        {
            int played = 0, failed = 0;
            Share(Programs, part => [place.Name, lasts, words, $"{part}"], line =>
            {
                if (line.StartsWith("played ")) Interlocked.Add(ref played, int.Parse(line[7..]));
                else Console.WriteLine(line.Replace(LineEnd, '\n'));
                if (line.StartsWith("Fails")) Interlocked.Increment(ref failed);
            });
            Figure($"{place.Name}: of {played} pairs, those that leave something behind", failed, 0, "");
        }
    }

    static List<Place> Read()
    {
        List<Place> all = [new()];
        List<Deed>[] lists = [];
        foreach (string line in File.ReadLines(Lists).Where(static line => line is not ("" or ['#', ..])))
            if (line.StartsWith("scene ") && line[6..].Split(", ") is [var name, var home]) all.Add(new() { Name = name, Home = home });
            else if (Row().Match(line) is { Success: true } row)
                foreach (var list in lists) list.Add(new(row.Groups[1].Value, row.Groups[2].Value));
            else
                lists = line switch
                {
                    "into" => [all[^1].Into], "meanwhile" => [all[^1].Meanwhile], "either" => [all[^1].Into, all[^1].Meanwhile], _ => [],
                };
        foreach (var place in all[1..])
        {
            place.Into.AddRange(all[0].Into);
            place.Meanwhile.AddRange(all[0].Meanwhile);
        }
        return all[1..];
    }

    [GeneratedRegex(@"^(.+?)\s{2,}(.+)$")]
    private static partial Regex Row();

    /// <summary>One program's share.</summary>
    static void Play(Place place, double minutes, string words, int part)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        // as hands have it, so that they find the same
        Background.HoldsGame = true;
        var pairs = place.Into.SelectMany(one => place.Meanwhile.Where(other => other != one).Select(other => (Into: one, Meanwhile: other)))
            .Where(pair => $"{pair.Into.Name} + {pair.Meanwhile.Name}".Contains(words)).ToArray();
        new Random(Seed).Shuffle(pairs);
        Visitor visitor = new(place.Name, place.Home);
        visitor.Enter();
        long began = Stopwatch.GetTimestamp();
        int played = 0;
        HashSet<Deed> closed = [];
        for (int i = part; i < pairs.Length && Stopwatch.GetElapsedTime(began).TotalMinutes < minutes; i += Programs)
        {
            var (into, meanwhile) = pairs[i];
            if (closed.Contains(into)) continue;

            played++;
            if (visitor.Meet(into.Steps, meanwhile.Steps) is not { } first) continue;

            // what came before may have had its part in it
            string left = visitor.Enter();
            string fault = left ?? visitor.Meet(into.Steps, meanwhile.Steps);
            if (fault == "") closed.Add(into);
            if (fault == null) continue;

            string what = fault == "" ? $"{into.Name}, which he never got into" : $"{into.Name} + {meanwhile.Name}:{fault}";
            Console.WriteLine($"Fails in {place.Name}: {what}\n  steps:\n{string.Join('\n', visitor.Steps)}".Replace('\n', LineEnd));
            visitor.Enter();
        }
        Console.WriteLine($"played {played}");
    }
}
