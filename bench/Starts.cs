/*
 * Measures how far one gets from each map's start by going straight ahead. Each map is built and
 * loaded in turn, then rays over the navigation mesh are chained across ledges until nothing level
 * or lower follows.
 */
namespace HollowHunt.Bench;

/// <summary>Everybody's first deed is to hold W: what comes of it in each place.</summary>
sealed class Starts : Room
{
    const float Most = 60, Step = .8f;

    public override void Measure()
    {
        foreach (var map in Gazetteer.Maps)
        {
            Scenes.BuildList.Add(new(map.Name, () => map.Build()));
            // The map just added is the last in the list.
            Scenes.Load(Scenes.BuildList.Count - 1);
            for (int i = 0; i < 10; i++) GameLoop.Frame(1 / 60f);
            var start = Scenes.FindObject("PlayerStart").Transform;
            var end = start.Position;
            for (var from = end; ; end = from)
            {
                NavMesh.Raycast(from, from + start.Forward * Most, NavMesh.AllAreas, out var hit);
                end = hit.Position;
                // an edge that one simply walks over
                if (!NavMesh.Sample(end + start.Forward * 1.2f - Vector3.Up * Step, Step, NavMesh.AllAreas, out var below) || below.Position.Y > end.Y) break;
                // Ground was found within .8 m of a point 1.2 m ahead and .8 m down, so the next
                // ray starts there.
                from = below.Position;
            }
            Within($"{map.Name}: free ground straight ahead", Vector3.Distance(start.Position, end), 25, Most + 1, "m");
        }
    }
}
