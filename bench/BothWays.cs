using System.Globalization;
using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Whether whoever has a graphics card sees what others see, in every place.</summary>
/// <remarks><c>bench/run BothWays "Mercy Lane" /tmp/seen</c> looks at one place, and leaves the pictures in a folder: with a card on the left.</remarks>
sealed class BothWays : Room
{
    const int AtOnce = 4;

    /// <summary>His own sight, and him with his shadow.</summary>
    static readonly string[] usual = ["", "view front 3"];

    static string Folder => Array.Find(Wishes, wish => wish.Contains('/'));

    public override void Measure()
    {
        (string Scene, string[] Views)[] all = [.. Gazetteer.Maps.Select(map => ($"{map.Name} on foot", (string[])[.. usual, Widest(map)])),
            .. new[] { VillageByDay.Recipe, Yard.Recipe, Waterside.Recipe, SideBySide.Recipe }.Select(recipe => (recipe.Name, usual))];
        string wanted = Array.Find(Wishes, wish => wish != Folder) ?? "";
        var places = Array.FindAll(all, place => place.Scene.Contains(wanted, StringComparison.OrdinalIgnoreCase));
        var seen = new TwoWays[places.Length][];
        Parallel.For(0, places.Length, new() { MaxDegreeOfParallelism = AtOnce }, i => seen[i] = TwoWays.Of(places[i].Scene, places[i].Views));
        for (int i = 0; i < places.Length; i++)
        {
            Figure($"{places[i].Scene}: a card's colours differ by", 100 * seen[i].Max(look => look.Mean), 1, "%");
            Figure("the same, how much of a picture looks different", 100 * seen[i].Max(look => look.Different), .5, "%");
            if (Folder != null) Keep(places[i].Scene, seen[i]);
        }
    }

    /// <summary>From where the menu looks at a place, most of it can be seen.</summary>
    static string Widest(Map map)
    {
        var (from, to) = map.Backdrop;
        var turn = Quaternion.Look(to - from).Angles;
        return string.Create(CultureInfo.InvariantCulture, $"view {from.X} {from.Y} {from.Z} {turn.Y} {turn.X}");
    }

    static void Keep(string scene, TwoWays[] looks)
    {
        Picture sheet = new(2 * TwoWays.Width, looks.Length * TwoWays.Height);
        for (int i = 0; i < looks.Length; i++)
        {
            sheet.Paste(looks[i].WithCard, 0, i * TwoWays.Height);
            sheet.Paste(looks[i].Without, TwoWays.Width, i * TwoWays.Height);
        }
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes(Path.Combine(Folder, $"{scene}.png"), sheet.ToPng());
    }
}
