using System.Globalization;
using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Presses whatever is offered, from eight sides, from behind and through his own eyes, and counts what is dead or holds somebody.</summary>
/// <remarks>
/// <c>bench/run Offers</c> goes through every place that a player reaches, with nobody hunting him; that takes an hour. After it may come a scene,
/// "behind" or "own", how many things of a kind are tried (4), "all" to tell what came of each press, and "1/4" for a quarter of the things.
/// </remarks>
sealed class Offers : Room
{
    const int Sides = 8;
    /// <summary>Metres: before the thing, and from the edge of reach.</summary>
    static readonly float[] steps = [0, .7f];

    public override void Measure()
    {
        Scenes.BuildList.AddRange(SceneList.All);
        string place = Wishes.ElementAtOrDefault(0) ?? "", eyes = Wishes.ElementAtOrDefault(1) ?? "";
        int ofAKind = int.Parse(Wishes.ElementAtOrDefault(2) ?? "4", CultureInfo.InvariantCulture);
        var share = Wishes.FirstOrDefault(static wish => wish.Contains('/'))?.Split('/').Select(int.Parse).ToArray() ?? [1, 1];
        var places = SceneList.Played[1..^1].Select(static recipe => recipe.Name).Where(static name => !name.EndsWith(" hunt"))
            .Concat(Gazetteer.Maps.Select(static map => $"{map.Name} on foot"));
        foreach (string scene in place == "" ? places : [place])
            foreach (bool own in (bool[])[false, true])
            {
                string view = own ? "own" : "behind";
                if (eyes != "" && eyes != view) continue;

                Customer customer = new(scene, own) { Says = Wishes.Contains("all") ? Console.WriteLine : static _ => { }, Share = (share[0] - 1, share[1]) };
                customer.TryAll(ofAKind, Sides, steps);
                foreach (string fault in customer.Faults) Console.WriteLine($"  {scene}, {view}: {fault}");
                Figure($"{scene}, {view}: dead or held, of {customer.Presses} presses", customer.Faults.Count, 0, "");
            }
    }
}
