using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Whether victims see who kills them, in every place, where it is hardest.</summary>
/// <remarks><c>bench/run LastSights "Mercy Lane"</c> looks in one place; with <c>Porter</c> after it, at one killer in all its spots;
/// and with <c>"" 66</c> at the next 66 deaths, each spot with another killer.</remarks>
sealed class LastSights : Room
{
    /// <summary>Frames after the scream, from when its face has come close until nobody looks any more.</summary>
    static readonly int[] looks = [15, 33, 51, 69, 87];

    const int InEachPlace = 66;

    public override void Measure()
    {
        int deaths = 0, failed = 0;
        var killers = Array.FindAll(Bestiary.Monsters, who => Wishes.Length < 2 || who.Name.Contains(Wishes[1], StringComparison.OrdinalIgnoreCase));
        int first = Wishes.Length > 2 ? int.Parse(Wishes[2]) : 0;
        foreach (var map in Gazetteer.Maps)
        {
            if (Wishes.Length > 0 && !map.Name.Contains(Wishes[0], StringComparison.OrdinalIgnoreCase)) continue;

            Deaths place = new(map);
            for (int i = first; i < first + InEachPlace; i++)
            {
                // in a small place, some spots see two killers
                var (spot, creature) = (place.Spots[i % place.Spots.Count], killers[(i + i / place.Spots.Count) % killers.Length]);
                if (place.Die(spot, creature, i) is not { } killer) continue;

                deaths++;
                var face = killer.Transform.Parent.SceneObject.GetBelow<FaceToFace>();
                if (Hides(face) is not { } flaw) continue;

                failed++;
                Console.WriteLine($"{map.Name} doesn't show {creature.Name} at {spot}: {face.Kill.State}, {flaw}");
            }
        }
        Figure($"of {deaths} deaths, those that don't show the killer's whole face", failed, 0, "");
    }

    /// <returns>What was seen of it when that wasn't enough.</returns>
    static string Hides(FaceToFace face)
    {
        string flaw = null;
        // by then it has begun
        GameLoop.Frame(1 / 60f);
        for (int frame = 2 - (int)(face.Silence * 60); frame <= looks[^1]; frame++)
        {
            GameLoop.Frame(1 / 60f);
            // what comes last needn't be its whole face: see LastLook
            if (looks.Contains(frame) && frame <= (face.Kill.Then?.At ?? float.MaxValue) * 60
                && Sight.Of(face, Camera.Main) is not { Inside: > .99f, Free: > .9f, Lit: true } and var seen)
                flaw ??= $"{frame} frames after the scream {seen}";
        }
        return flaw;
    }
}
